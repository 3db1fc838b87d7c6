/*
 * Runs the mini-games around the play itself: whether a game's ride is ready, what a play costs,
 * what it brings, and the record of plays and best scores. TryPlay takes the price, counts the
 * play and opens the game. During the play GiveMarks may hand out rewards early, and Finish gives
 * the rest and returns the whole result for the screen. The two share givenMarks, which TryPlay
 * resets, so that no mark is paid twice. The number of plays falls back to 0 at local midnight,
 * which makes the next one free.
 */
#include "game/MiniGames/MiniGamesManager.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Numbers.h"
#include "engine/core/TimeZone.h"
#include "engine/records/Enum.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/MiniGames/Event/MiniGameEventManager.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/MiniGames/MiniGamesSaveData.h"
#include "game/MiniGames/MiniGamesSelectionView.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Tutorial/TutorialConditions.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// Registered while the program starts, before any park is open. The condition holds as soon as one
// of the games can be played.
static const bool canTeach = TutorialConditions::Add("CanPlayGame", [](const std::string&) {
    return std::ranges::any_of(MiniGamesManager::GAMES, [](MiniGameTypeEnum game) {
        return MiniGamesManager::GetRideState(game) == MiniGamesManager::RideState::Ready;
    });
});

// Load follows Create at once, so the record is there before anyone can ask the manager for a
// price or a best score.
static const bool miniGames = ParkStartUp::Add(
    ParkStage::Systems, 60, Parks::Main, [](ParkManager&) { MiniGamesManager::Create()->Load(); },
    [] { MiniGamesManager::Instance()->Dispose(); });

// The rides by the games that are played at them.
static constexpr std::array RIDES{"Flat_WackAMole", "Flat_HammerGame", "Flat_JoystickArcade", "Flat_FortuneTeller", "Flat_WaterGun"};

static engine::DateTime ToLocal(engine::DateTime gameTime) { return engine::TimeZone::Local().ToLocal(gameTime); }
// At 15:30 local time on the 4th this is 0:00 on the 5th, still in local time.
static engine::DateTime NextMidnight() { return ToLocal(TimeManager::Instance().GetDateTime()).Date() + engine::TimeSpan::FromDays(1); }

// Hands the rules of a game to the given function. They differ in type from game to game, so the
// function must be generic and return the same type for each of them.
template <class Answer>
static auto AskRules(MiniGameTypeEnum game, Answer answer) {
    switch (game) {
        case MiniGameTypeEnum::WhackAMole:
            return answer(MiniGamesDatabase::GetWhackAMoleGameplayData());
        case MiniGameTypeEnum::Hammer:
            return answer(MiniGamesDatabase::GetHammerGameplayData());
        case MiniGameTypeEnum::FortuneTeller:
            return answer(MiniGamesDatabase::GetFortuneTellerGameplayData());
        case MiniGameTypeEnum::WaterGun:
            return answer(MiniGamesDatabase::GetWaterGunGameplayData());
        // Arcade comes here, and so do All and Count, which have no rules of their own.
        default:
            return answer(MiniGamesDatabase::GetArcadeGameplayData());
    }
}

// ---- Its record

void MiniGamesManager::Load() {
    MiniGamesSaveData record;
    MiniGamesSaveData::LoadSaveData(record);
    // A saved list may be shorter than the number of games; what it lacks counts as 0.
    const auto at = [](const std::vector<int32_t>& list, size_t i) { return i < list.size() ? list[i] : 0; };
    for (size_t i = 0; i < MiniGamesSaveData::MINI_GAMES_COUNT; ++i)
        records[static_cast<MiniGameTypeEnum>(i)] = {at(record.priceIterations, i), at(record.scores, i)};
    // A date that can't be read becomes the earliest one. The day then counts as over, and the
    // next line begins a new one.
    dayEndsInTime = engine::ParseDate(record.dayEndsInTime).value_or(engine::DateTime::MIN_VALUE);
    BeginDayIfOver();
}
void MiniGamesManager::Dispose() { save.Finish(); }
void MiniGamesManager::WriteRecord() { MiniGamesSaveData::CreateSaveDataObject(*this)->Save(); }

// Both sides are local times, since dayEndsInTime comes from NextMidnight.
bool MiniGamesManager::IsDayOver() const { return ToLocal(TimeManager::Instance().GetDateTime()) >= dayEndsInTime; }
void MiniGamesManager::BeginDayIfOver() {
    if (!IsDayOver()) return;
    dayEndsInTime = NextMidnight();
    // Only the plays are reset; the best scores stay.
    for (auto& [game, record] : records) record.currentPriceIteration = 0;
    save.Request();
}
// The midnight is found in local time and turned back into universal time for the countdown.
engine::DateTime MiniGamesManager::GetNextFreePlay() const { return engine::TimeZone::Local().ToUniversal(NextMidnight()); }

// ---- The rides

std::shared_ptr<const BaseCardData> MiniGamesManager::GetRide(MiniGameTypeEnum game) {
    const auto place = static_cast<size_t>(game);
    // All and Count lie behind the last ride and have none. Callers must expect null.
    return place < RIDES.size() ? CardDatabase::GetCardByIdentificationName(RIDES[place]) : nullptr;
}
// The reverse of GetRide: the place in RIDES is the number of the game, so both must keep the same
// order. A name that is not in the list gives Arcade.
MiniGameTypeEnum MiniGamesManager::GetGame(const std::string& identificationName) {
    const auto found = std::ranges::find(RIDES, identificationName);
    return found == RIDES.end() ? MiniGameTypeEnum::Arcade : static_cast<MiniGameTypeEnum>(found - RIDES.begin());
}
std::string MiniGamesManager::GetName(MiniGameTypeEnum game) {
    const auto ride = GetRide(game);
    // Without a ride, as for All, the name for all games is used.
    return Localized(ride ? ride->locNameId : "minigames__all_games");
}
std::shared_ptr<engine::Picture> MiniGamesManager::GetPicture(MiniGameTypeEnum game) {
    return engine::Assets::Load<engine::Picture>("MiniGames/" + std::string(engine::NameOf(game)));
}
// Goes from the park backwards: a ride that stands there decides alone, whether or not the card is
// owned. Only without one do the card, the level and the box matter.
MiniGamesManager::RideState MiniGamesManager::GetRideState(MiniGameTypeEnum game) {
    const auto card = GetRide(game);
    if (!card) return RideState::Locked;
    const auto rides = Park::Instance()->GetParkEntitiesById(card->identificationName);
    // One connected ride is enough, even if others of its kind have no path.
    if (!rides.empty())
        return std::ranges::any_of(rides, [](const auto& ride) { return ride->ConnectedToEntrance(); }) ? RideState::Ready
                                                                                                        : RideState::NotConnected;
    // A card that is not owned is Locked below its level, and NotOwned from that level on.
    if (!card->IsCardOwned()) return Account::GetPlayerLevel() < card->levelUnlock ? RideState::Locked : RideState::NotOwned;
    const bool isInBox = CardInventory::Instance()->GetParkEntityAmountAvailableFromBox(card->identificationName) > 0;
    return isInBox ? RideState::InBox : RideState::NotPlaced;
}

// ---- Playing

void MiniGamesManager::OpenSelection(MiniGameTypeEnum game) {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::MinigamesSelectionView, .viewParameters = game});
}

// The first play of a day is free, and the price then grows by a factor up to maxCost. With
// startCost 10, increment 2 and maxCost 50, the plays cost 0, 10, 20, 40 and then 50, because 80
// is above the limit.
Price MiniGamesManager::GetPrice(MiniGameTypeEnum game) const {
    const MiniGameCostData& cost = MiniGamesDatabase::GetMiniGameCostData();
    const auto record = records.find(game);
    // GetPrice is const and can't begin a new day itself, so a day that is over counts as one
    // without plays.
    const int32_t plays = record == records.end() || IsDayOver() ? 0 : record->second.currentPriceIteration;
    if (plays == 0) return {cost.currencyUsed, 0};
    const float grown = static_cast<float>(cost.startCost) * std::pow(static_cast<float>(cost.increment), static_cast<float>(plays - 1));
    // Checked before rounding, since the power can outgrow an integer. A NaN fails both
    // comparisons and so ends at maxCost too.
    const bool isSound = grown >= 0 && grown <= static_cast<float>(cost.maxCost);  // not for what is no number
    return {cost.currencyUsed, static_cast<uint64_t>(std::max(0, isSound ? engine::RoundToInteger(grown) : cost.maxCost))};
}

// False when the ride is not ready or the price was not paid; then nothing is counted and no game
// opens.
bool MiniGamesManager::TryPlay(MiniGameTypeEnum game) {
    // Comes first, so that the price and the count belong to the same day.
    BeginDayIfOver();
    if (GetRideState(game) != RideState::Ready) {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("minigames__no_path", GameWarningMessageType::Normal);
        return false;
    }
    // The price is worked out before Buy is called, so it rests on the plays before this one. The
    // play is counted only in the callback.
    const bool isPaid = Wallet::Instance()->Buy({GetPrice(game)}, [&] {
        ++records[game].currentPriceIteration;
        save.Request();
    });
    if (!isPaid) return false;
    // A new play has not been paid for any mark yet.
    givenMarks = 0;
    const int32_t plays = records[game].currentPriceIteration;
    AnalyticsWrapper::SendEvent(
        "miniGameLaunched",
        {{"miniGameLaunchedName", game}, {"miniGameLaunchedAmount", plays}, {"miniGameLaunchedPlayerLevel", Account::GetPlayerLevel()}});
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::MiniGamesView, .viewParameters = game});
    return true;
}

// Works out the rewards for the first marks without giving them. Marks beyond the rows for the
// player's level bring nothing. During the event the rows are asked for their event reward.
MiniGamesManager::Result MiniGamesManager::GetPrize(MiniGameTypeEnum game, size_t marks) {
    const MiniGameEventManager* const event = MiniGameEventManager::Instance();
    Result result{.game = game, .isForEvent = event && event->IsMiniGameSelected(game)};
    const auto& rows = MiniGamesDatabase::GetMiniGameRewardsData(Account::GetPlayerLevel());
    for (size_t mark = 0; mark < marks && mark < rows.size(); ++mark) result.rewards.push_back(rows[mark].GetReward(result.isForEvent));
    return result;
}

// May be called again and again during a play, as it gives only what is new. With one mark given
// and three reached, the first reward is dropped, the other two are given, and givenMarks goes
// from 1 to 3.
void MiniGamesManager::GiveMarks(MiniGameTypeEnum game, const MiniGameScore& score) {
    Result won = GetPrize(game, static_cast<size_t>(score.GetWinningBracket()));
    if (won.rewards.size() <= givenMarks) return;
    won.rewards.erase(won.rewards.begin(), won.rewards.begin() + static_cast<std::ptrdiff_t>(givenMarks));
    givenMarks += won.rewards.size();
    Give(won);
}

MiniGamesManager::Result MiniGamesManager::Finish(MiniGameTypeEnum game, const MiniGameScore& score) {
    Record& record = records[game];
    // The result holds the whole prize, even what GiveMarks has paid before, because the screen
    // shows all of it.
    Result result = GetPrize(game, static_cast<size_t>(score.GetWinningBracket()));
    // Must be read before the new best replaces it below, or the screen could not tell that there
    // is a record.
    result.previousBest = record.currentHighScore;
    // The insert stands last on purpose: it succeeds once per game, and that one offer is used up
    // only if there is a reward and a video can be played.
    result.mayDouble =
        !result.rewards.empty() && RewardVideosManager::Instance().CanPlayVideos() && doubleRewardOffered.insert(game).second;
    GiveMarks(game, score);
    // GiveMarks returns early when there is nothing to give, so this can't count a play twice.
    if (result.rewards.empty()) Give(result);  // it counts for the event all the same
    if (score.GetPoints() > record.currentHighScore) {
        record.currentHighScore = score.GetPoints();
        SocialPlatformsManager::Instance()->SavePlayerBasicInfo();  // friends see it
    }
    save.Request();
    AnalyticsWrapper::SendEvent("miniGameDone",
                                {{"miniGameDoneName", game},
                                 {"miniGameDoneAmount", record.currentPriceIteration},
                                 {"miniGameDoneBracket", score.GetWinningBracket()},
                                 {"miniGameDoneScore", score.GetPoints()},
                                 {"miniGameDonePlayerLevel", Account::GetPlayerLevel()},
                                 {"isInChallenge", result.isForEvent},
                                 {"teddybearsWon", static_cast<int32_t>(result.GetSum().AmountOf(CurrencyTypeEnum::Teddy))}});
    return result;
}

// Teddies also count as points for the event, if the play belongs to it. MiniGameCompleted is sent
// only when there was a reward, so an empty result passes silently.
void MiniGamesManager::Give(const Result& result, RewardOrigin shown) {
    const Reward won = result.GetSum();
    won.Give(shown);
    if (result.isForEvent && MiniGameEventManager::HasInstance())
        MiniGameEventManager::Instance()->AddScore(static_cast<int32_t>(won.AmountOf(CurrencyTypeEnum::Teddy)));
    if (!result.rewards.empty()) EventSystem::Dispatch<MiniGameEventEvent::MiniGameCompleted>();
}

// The game's own screen shows it, as long as it is there.
void MiniGamesManager::GiveAgain(MiniGameTypeEnum game, size_t marks) {
    // Gives the prize of the first marks a second time, past givenMarks, and so does not belong
    // into the normal course of a play.
    Give(GetPrize(game, marks), ViewManager::Instance().IsActiveView(View::MiniGamesView) ? RewardOrigin::OwnScreen : RewardOrigin::Reward);
}

// A score with the marks of the game and no points yet.
MiniGameScore MiniGamesManager::GetEmptyScore(MiniGameTypeEnum game) const {
    return AskRules(game, [](const auto& rules) { return MiniGameScore(rules.scoreBracket); });
}
int32_t MiniGamesManager::GetSeconds(MiniGameTypeEnum game) {
    return AskRules(game, [](const auto& rules) { return rules.timeAllowed; });
}
int32_t MiniGamesManager::GetBestScore(MiniGameTypeEnum game) const {
    const auto record = records.find(game);
    // A game without a record has 0 as its best.
    return record == records.end() ? 0 : record->second.currentHighScore;
}

// In the order of the enum, which is also how Load reads the list of scores.
std::vector<int32_t> MiniGamesManager::GetBestScores() const {
    std::vector<int32_t> scores;
    for (size_t i = 0; i < MiniGamesSaveData::MINI_GAMES_COUNT; ++i) scores.push_back(GetBestScore(static_cast<MiniGameTypeEnum>(i)));
    return scores;
}

Reward MiniGamesManager::Result::GetSum() const {
    Reward sum;
    for (const Reward& reward : rewards) sum += reward;
    return sum;
}

}  // namespace Kelvane::Orvo
