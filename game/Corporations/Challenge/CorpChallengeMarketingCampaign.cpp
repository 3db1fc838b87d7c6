/*
 * Runs a campaign that adds bonus stars for a limited time, and carries it over from one session
 * to the next. Start checks, runs, saves and tells the listeners, while Load resumes a saved
 * campaign without saving or telling anyone. Both set the times and the timer through Run, and the
 * timer ends the campaign through Stop. Only the kind and the start are written to the record,
 * since Run works out the end from the rules.
 */
#include "game/Corporations/Challenge/CorpChallengeMarketingCampaign.h"

#include "engine/core/Numbers.h"
#include "engine/records/Enum.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/Timer.h"
#include "game/Corporations/Challenge/CorpChallengeSaveData.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Shop/SpecialPacks.h"

namespace Kelvane::Orvo {

using enum CorpChallengeMarketingState;

static const bool made =
    StartUp::Add(LoadingStepId::InitializeCorporations, 7, [](SystemManager&) { CorpChallengeMarketingCampaign::Create(); });

// Default rules stand in until Load replaces them, so that the rules can be read before that.
CorpChallengeMarketingCampaign::CorpChallengeMarketingCampaign() : rules(std::make_shared<CorpChallengeMarketingCampaignData>()) {}

void CorpChallengeMarketingCampaign::Load(const CorpChallengeSaveData* record) {
    rules = SystemManager::Instance()->StaticGameDataProvider().GetInstance<CorpChallengeMarketingCampaignData>();
    if (!record || record->currentMarketingState == None) return;
    const auto began = JsonUtilityX::String2DateTime(record->marketingCampaignStartDateTime);
    // A start that cannot be read leaves no campaign running.
    if (began) Run(record->currentMarketingState, std::min(*began, Now()));  // later: the clock was set back
}

void CorpChallengeMarketingCampaign::WriteTo(CorpChallengeSaveData& record) const {
    record.currentMarketingState = running;
    record.marketingCampaignStartDateTime = running == None ? "" : engine::ToText(start);
}

int32_t CorpChallengeMarketingCampaign::GetStarBonusAmount(int32_t stars) const {
    // Rounds down and gives only the extra: a boost of 0.25 on 10 stars brings 2.
    return engine::FloorToInteger(rules->GetStarBoost(running) * static_cast<float>(stars));
}

void CorpChallengeMarketingCampaign::Run(CorpChallengeMarketingState campaign, engine::DateTime from) {
    running = campaign;
    start = from;
    end = from + engine::TimeSpan::FromMinutes(rules->GetMinutes(campaign));
    // The timer gets what is left, not the full length: a campaign of 60 minutes that began at
    // 10:00 and is loaded at 10:45 runs for 15 more.
    timer = Timer::CreateTimer(this, &CorpChallengeMarketingCampaign::Stop, end - Now());
    timer->StartGameplayTimer();
}

bool CorpChallengeMarketingCampaign::Start(CorpChallengeMarketingState campaign) {
    // Without this, a campaign past its end would make the next check refuse the new one.
    if (running != None && end <= Now()) Stop();  // its timer comes with the next frame
    if (running != None || campaign == None || !CorpChallengeService::Instance()->IsEarning()) return false;
    Run(campaign, Now());
    CorpChallengeService::Instance()->Save();
    AnalyticsWrapper::SendEvent("marketingCampaign",
                                {{"marketingType", campaign == Free ? "VideoAdCampaign" : "TicketCampaign"},
                                 {"marketingPlayerLevel", Account::GetPlayerLevel()},
                                 {"marketingParkContext", engine::ToText(SystemManager::Instance()->CurrentGameStatus())}});
    onChanged();
    return true;
}

void CorpChallengeMarketingCampaign::Stop() {
    // Cleared before saving and telling, so that the record and the listeners find no campaign.
    // The end keeps its old value and means something only while one runs.
    running = None;
    timer = nullptr;
    CorpChallengeService::Instance()->Save();
    onChanged();
}

bool CorpChallengeMarketingCampaign::CanStart() {
    // Stricter than Start: a campaign past its end still counts here until it has been stopped.
    return HasInstance() && Instance()->running == None && CorpChallengeService::Instance()->IsEarning();
}
static void StartPremium() { CorpChallengeMarketingCampaign::Instance()->Start(Premium); }
// StartPremium does not look at the result of Start, so it is CanStart that holds the pack back
// while another campaign runs.
static const bool premium = SpecialPacks::Add(CorpChallengeMarketingCampaign::PREMIUM_PACK,
                                              {.canGive = CorpChallengeMarketingCampaign::CanStart, .give = StartPremium});

}  // namespace Kelvane::Orvo
