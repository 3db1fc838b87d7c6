/*
 * Runs the research of a scenario: one at a time, paid from the wallet, with a card pack at its
 * end. The optional time tells whether there is one at all. Research sets it, Shorten and
 * GiveReward alter the state later, and these steps go through Change, which tells the account the
 * end, requests a save and calls the listeners. Readiness is not stored but worked out from the
 * clock when asked. A video is promised for a research by its Name, so that the reward finds the
 * right one.
 */
#include "game/Scenario/ScenarioResearchManager.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Numbers.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/Now.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Notifications/NotificationTypes.h"
#include "game/Notifications/Reminders.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Scenario/ScenarioSaveData.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Shop/ShopTypes.h"
#include "game/Shop/VideoRewards.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/GameDialog.h"

namespace Kelvane::Orvo {

static const bool opened = ParkStartUp::Add(
    ParkStage::Systems, 88, Parks::Scenario,
    [](ParkManager&) { ScenarioResearchManager::Create()->Load(SystemManager::Instance()->GameDataProvider()); },
    [] { ScenarioResearchManager::Instance()->Dispose(); });

void ScenarioResearchManager::Load(IGameDataProvider& provider) {
    offers = provider.GetInstances<ScenarioResearchTable>();
    const TableRows<ScenarioResearchParam> rows = provider.GetInstances<ScenarioResearchParam>();
    // One row holds the parameters for every offer; further rows are ignored, and without a row
    // the present values stay.
    if (!rows.empty()) parameters = rows[0];
    const auto record = ScenarioResearchSaveData::LoadSaveData();
    if (!record) return;
    pack = record->pack;
    time = JsonUtilityX::String2DateTime(record->time);
    videoWatched = record->videoWatched;
    researchCount = record->researchCount;
    // Sets the account's date again from the record, with the shortening included.
    PublishEnd();
}
void ScenarioResearchManager::Dispose() { save.Finish(); }

void ScenarioResearchManager::WriteRecord() { ScenarioResearchSaveData::CreateSaveDataObject(*this)->Save(); }

// ---- The one that runs

const ScenarioResearchTable* ScenarioResearchManager::GetCurrent() const {
    // The pack's name stays after the reward is given, so time has to be checked too. The result
    // points into offers and is null when today's table has lost the pack.
    const auto offer = std::ranges::find(offers, pack, &ScenarioResearchTable::cardPackId);
    return time && offer != offers.end() ? &*offer : nullptr;
}

std::optional<engine::DateTime> ScenarioResearchManager::GetEnd() const {
    // The stored time stays as it was and the video's minutes are taken off here. With time at
    // 15:00 and a reduction of 30, the end is 14:30 once the video is watched.
    if (!time || !videoWatched) return time;
    return *time - engine::TimeSpan::FromMinutes(parameters.skipTimeReduced);
}

bool ScenarioResearchManager::IsReady() const { return time && *GetEnd() <= Now(); }

// The map shows that a research is done, and the device tells it.
void ScenarioResearchManager::PublishEnd() const { Account::Instance()->SetDate(&AccountSaveData::scenarioResearchTimeDone, GetEnd()); }
// Reads the date from the account, so that the reminder needs no instance of this manager.
static const bool reminder = Reminders::Add("pushnotes__scenario__research_completed", NotificationChannel::Scenario,
                                            [] { return Account::Instance()->GetDate(&AccountSaveData::scenarioResearchTimeDone); });

// Callers set pack, videoWatched and researchCount before this, because the published end depends
// on videoWatched and listeners read the new state at once.
void ScenarioResearchManager::Change(std::optional<engine::DateTime> newTime) {
    time = newTime;
    PublishEnd();
    save.Request();
    onChanged();
}

// ---- Beginning one

engine::TimeSpan ScenarioResearchManager::GetDuration(const ScenarioResearchTable& offer) const {
    // An offer of 60 minutes with 90 saved takes 0, not -30, and is ready at once.
    const int32_t saved = Account::Instance()->IsVIP() ? parameters.VIPTimeReduced : 0;
    return engine::TimeSpan::FromMinutes(std::max(0, offer.duration - saved));
}

// Tickets where the offer names any. Whoever lacks them pays its coins, if it has a price in those too.
static Price PriceOf(const ScenarioResearchTable& offer) {
    const Wallet& wallet = *Wallet::Instance();
    const auto tickets = static_cast<uint64_t>(std::max(0, offer.ticket)), coins = static_cast<uint64_t>(std::max(0, offer.coin));
    // For an offer of 5 tickets or 100 coins, a player with 3 tickets and 100 coins pays coins;
    // with 3 tickets and 50 coins the price stays 5 tickets. An offer without tickets costs coins
    // whatever the wallet holds.
    const bool paysCoins =
        coins > 0 &&
        (tickets == 0 || (!wallet.HasEnough(CurrencyTypeEnum::Ticket, tickets) && wallet.HasEnough(CurrencyTypeEnum::Coin, coins)));
    return paysCoins ? Price{CurrencyTypeEnum::Coin, coins} : Price{CurrencyTypeEnum::Ticket, tickets};
}

bool ScenarioResearchManager::Research(size_t offer) {
    if (time || offer >= offers.size()) return false;
    const ScenarioResearchTable& wanted = offers[offer];
    // Checked before paying, so that nobody pays for a pack that cannot be given.
    if (!CardPack::GetCardPackOfPackId(wanted.cardPackId)) {
        DebugTools::LogError("[Scenario] - The research {0} brings a pack that does not exist: {1}", wanted.title, wanted.cardPackId);
        return false;
    }
    const Price price = PriceOf(wanted);
    // An offer with no price in either currency is refused. The callback refers to locals of this
    // call, so it must not be kept beyond it.
    const bool isPaid = price.amount > 0 && Wallet::Instance()->Buy({price}, [&] {
        pack = wanted.cardPackId;
        videoWatched = false;
        Change(Now() + GetDuration(wanted));
    });
    if (!isPaid) return false;
    SoundManager::Play(&SoundBank::ChaChing3D);

    const auto scenario = ScenarioManager::GetPlayedScenario();
    const auto end = scenario ? scenario->EndTime() : std::nullopt;
    // Without a scenario or an end time this is 0, as it is for one already over. The event rounds
    // up: 2.1 days are sent as 3.
    const double daysLeft = end ? std::max(0.0, (*end - Now()).TotalDays()) : 0;
    AnalyticsWrapper::SendEvent("scenarioResearch", {{"scenarioResearchPlayerLevel", Account::GetPlayerLevel()},
                                                     {"scenarioResearchScenarioID", scenario ? scenario->id : ScenarioType::None},
                                                     {"scenarioResearchPackSlot", static_cast<int32_t>(offer + 1)},
                                                     {"scenarioResearchTimeLeftDays", engine::ToInteger<int32_t>(std::ceil(daysLeft))}});
    return true;
}

// ---- Less time for a video

static bool Runs(const PromisedVideo& video) {
    // The name is the unshortened end time, so a video promised for one research does not shorten
    // a later one with another end.
    return ScenarioResearchManager::HasInstance() && ScenarioResearchManager::Instance()->Name() == video.what;
}
// Also true once the named time has passed, though the research may be gone by then; GiveTime then
// finds no match and changes nothing.
static bool RunsOrIsOver(const PromisedVideo& video) {
    return Runs(video) || Now() >= JsonUtilityX::String2DateTime(video.what).value_or(engine::DateTime());
}
static void GiveTime(const PromisedVideo& video) {
    if (Runs(video)) ScenarioResearchManager::Instance()->Shorten();
}
static const char* const LESS_TIME =
    VideoRewards::Add("Research", {.videoType = RewardVideoType::ScenarioResearch, .canGive = RunsOrIsOver, .give = GiveTime});

bool ScenarioResearchManager::CanShorten() const {
    return time && !videoWatched && !IsReady() && parameters.skipTimeReduced > 0 && RewardVideosManager::Instance().CanPlayVideos();
}

std::string ScenarioResearchManager::GetShortening() const {
    return Localization::Instance()->StringFormatMinutes(parameters.skipTimeReduced);
}

void ScenarioResearchManager::AskToShorten() {
    if (!CanShorten()) return;
    const auto dialog =
        engine::Make<GameDialog>(Localization::Instance()->GetFormatted("view__scenario__research__sponsored_desc", GetShortening()));
    dialog->title = Localized("view__scenario__research__sponsored_title");
    dialog->acceptButtonString = Localized("generic__yes");
    dialog->acceptButtonCallback = {this, [this](const engine::Data&, GameDialogView*) {
                                        // The research may have ended while the dialog was open,
                                        // so time is checked again and the name is taken on
                                        // acceptance.
                                        if (time) engine::StartTask(VideoRewards::Watch({.reward = LESS_TIME, .what = Name()}));
                                    }};
    dialog->Show();
}

// Built from time and not from GetEnd, so the name stays the same after the shortening.
std::string ScenarioResearchManager::Name() const { return time ? JsonUtilityX::DateTime2String(*time) : ""; }

void ScenarioResearchManager::Shorten() {
    // A second reward for the same research changes nothing, nor does one that comes after the
    // end.
    if (videoWatched || IsReady()) return;
    videoWatched = true;
    Change(time);
}

// ---- Its end

void ScenarioResearchManager::GiveReward() {
    if (!IsReady()) return;
    // Copied because the listeners called by Change might begin another research, which would
    // overwrite pack.
    const std::string finished = pack;
    videoWatched = false;
    ++researchCount;
    // Clears the time before the pack is given, so a second call finds nothing ready and one
    // research pays once.
    Change({});
    Reward{.cardPacks = {finished}}.Give(RewardOrigin::Reward, CameraUtils::ScreenCenter());  // another one if that has gone
}

}  // namespace Kelvane::Orvo
