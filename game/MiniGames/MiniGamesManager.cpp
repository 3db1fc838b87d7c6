#include "game/MiniGames/MiniGamesManager.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Numbers.h"
#include "engine/resources/Assets.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/MiniGames/Event/MiniGameEventManager.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Shop/Shop.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

void MiniGamesManager::Load() { NOT_BUILT_YET(""); }
void MiniGamesManager::Dispose() { NOT_BUILT_YET(""); }
std::shared_ptr<const BaseCardData> MiniGamesManager::GetRide(MiniGameTypeEnum) {
    NOT_BUILT_YET("");
    return {};
}
MiniGameTypeEnum MiniGamesManager::GetGame(const std::string&) {
    NOT_BUILT_YET("");
    return {};
}
MiniGamesManager::RideState MiniGamesManager::GetRideState(MiniGameTypeEnum) {
    NOT_BUILT_YET("");
    return {};
}
void MiniGamesManager::OpenSelection(MiniGameTypeEnum) { NOT_BUILT_YET(""); }

Price MiniGamesManager::GetPrice(MiniGameTypeEnum game) const {
    const MiniGameCostData& cost = MiniGamesDatabase::GetMiniGameCostData();
    const auto record = records.find(game);
    const int32_t plays = record == records.end() ? 0 : record->second.currentPriceIteration;
    if (plays == 0) return {cost.currencyUsed, 0};
    const float grown = static_cast<float>(cost.startCost) * std::pow(static_cast<float>(cost.increment), static_cast<float>(plays - 1));
    const bool isSound = grown >= 0 && grown <= static_cast<float>(cost.maxCost);  // not for what is no number
    return {cost.currencyUsed, static_cast<uint64_t>(std::max(0, isSound ? engine::RoundToInteger(grown) : cost.maxCost))};
}

bool MiniGamesManager::TryPlay(MiniGameTypeEnum game) {
    BeginDayIfOver();
    if (GetRideState(game) != RideState::Ready) return false;
    const bool isPaid = Wallet::Instance()->Buy({GetPrice(game)}, [&] {
        ++records[game].currentPriceIteration;
        save.Request();
    });
    if (!isPaid) return false;
    const int32_t plays = records[game].currentPriceIteration;
    AnalyticsWrapper::SendEvent(
        "miniGameLaunched",
        {{"miniGameLaunchedName", game}, {"miniGameLaunchedAmount", plays}, {"miniGameLaunchedPlayerLevel", Account::GetPlayerLevel()}});
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::MiniGamesView, .viewParameters = game});
    return true;
}

MiniGamesManager::Result MiniGamesManager::Finish(MiniGameTypeEnum game, const MiniGameScore& score) {
    MiniGameEventManager* const event = MiniGameEventManager::Instance();
    Record& record = records[game];
    Result result{.game = game, .previousBest = record.currentHighScore, .isForEvent = event && event->IsMiniGameSelected(game)};
    const auto& rows = MiniGamesDatabase::GetMiniGameRewardsData(Account::GetPlayerLevel());
    for (size_t mark = 0; mark < static_cast<size_t>(score.GetWinningBracket()) && mark < rows.size(); ++mark)
        result.rewards.push_back(rows[mark].GetReward(result.isForEvent));
    result.mayDouble = !result.rewards.empty() && doubleRewardOffered.insert(game).second;
    Give(result);
    if (score.GetPoints() > record.currentHighScore) {
        record.currentHighScore = score.GetPoints();
        SocialPlatformsManager::Instance()->SavePlayerBasicInfo();  // friends see it
    }
    save.Request();
    EventSystem::Dispatch<ObjectiveEnum::CompleteMiniGame>(1);
    AnalyticsWrapper::SendEvent("miniGameDone", {{"miniGameDoneName", game},
                                                 {"miniGameDoneAmount", record.currentPriceIteration},
                                                 {"miniGameDoneBracket", score.GetWinningBracket()},
                                                 {"miniGameDoneScore", score.GetPoints()},
                                                 {"miniGameDonePlayerLevel", Account::GetPlayerLevel()},
                                                 {"isInChallenge", result.isForEvent}});
    return result;
}

void MiniGamesManager::Give(const Result& result) {
    const Reward won = result.GetSum();
    won.Give(RewardOrigin::OwnScreen);
    if (result.isForEvent && MiniGameEventManager::HasInstance())
        MiniGameEventManager::Instance()->AddScore(static_cast<int32_t>(won.AmountOf(CurrencyTypeEnum::Teddy)));
    if (!result.rewards.empty()) EventSystem::Dispatch<MiniGameEventEvent::MiniGameCompleted>();
}

void MiniGamesManager::GiveAgain(const Result& result) { Give(result); }

engine::DateTime MiniGamesManager::GetNextFreePlay() const {
    NOT_BUILT_YET("");
    return {};
}
MiniGameScore MiniGamesManager::GetEmptyScore(MiniGameTypeEnum) const {
    NOT_BUILT_YET("");
    return {};
}
int32_t MiniGamesManager::GetSeconds(MiniGameTypeEnum) {
    NOT_BUILT_YET("");
    return 0;
}
int32_t MiniGamesManager::GetBestScore(MiniGameTypeEnum) const {
    NOT_BUILT_YET("");
    return 0;
}

Reward MiniGamesManager::Result::GetSum() const {
    Reward sum;
    for (const Reward& reward : rewards) sum += reward;
    return sum;
}

void MiniGamesManager::BeginDayIfOver() { NOT_BUILT_YET(""); }
void MiniGamesManager::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
