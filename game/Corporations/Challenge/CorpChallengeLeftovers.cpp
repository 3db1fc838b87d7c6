/*
 * Keeps a list of ended challenges and pays out what they still owe. Keep adds an entry and Load
 * brings back the saved ones; each time the main park is entered, the participants of every entry
 * are asked for, and the answer goes to Give. Give works out the gifts, removes the entry, saves
 * and pays. Until then the entry stays, so an answer that never comes only delays the gifts.
 */
#include "game/Corporations/Challenge/CorpChallengeLeftovers.h"

#include <algorithm>

#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeSaveData.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/Park.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 9, [](SystemManager&) { CorpChallengeLeftovers::Create(); });

void CorpChallengeLeftovers::Load(const CorpChallengeSaveData* record) {
    EventSystem::Register<GameStateEvent>(this);
    if (record) owing = record->endedChallenges;
}

void CorpChallengeLeftovers::WriteTo(CorpChallengeSaveData& record) const { record.endedChallenges = owing; }

void CorpChallengeLeftovers::Keep(EndedCorpChallenge ended) {
    owing.push_back(std::move(ended));
    // Saving comes before the request, which may stay unanswered.
    CorpChallengeService::Instance()->Save();
    AskInMainPark();
}

void CorpChallengeLeftovers::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkEntered) AskInMainPark();
}

// Without an answer it asks again when the park is next entered.
void CorpChallengeLeftovers::AskInMainPark() {
    if (!SystemManager::IsPlayingMainPark() || !Park::IsCurrentlyInPark()) return;
    // The loop runs over a copy, because an answer that came at once would let Give erase from the
    // list during the loop.
    const auto asked = owing;
    for (const EndedCorpChallenge& ended : asked)
        CorpChallengeProgress::Instance()->AskParticipants(
            ended.groupId, ended.challengeId,
            {{this, [this, ended](const CorpChallengeProgress::Participants& participants) { Give(ended, participants); }}, {}});
}

void CorpChallengeLeftovers::Give(const EndedCorpChallenge& ended, const CorpChallengeProgress::Participants& participants) {
    // Entering the park twice can send two requests for one challenge. The second answer finds no
    // entry any more, which keeps the gifts from being paid twice.
    const auto found = std::ranges::find(owing, ended.challengeId, &EndedCorpChallenge::challengeId);
    if (found == owing.end() || !SystemManager::IsPlayingMainPark() || !Park::IsCurrentlyInPark()) return;  // given meanwhile, or later
    // The player's own stars stay 0 if they are not among the participants.
    uint64_t total = 0, own = 0;
    for (const auto& participant : participants) {
        total += participant.starsContributed;
        if (participant.playerId == SocialPlatformsManager::GetPlayerPlayfabId()) own = participant.starsContributed;
    }
    // Gifts already kept in the entry are owed whatever the share below says.
    OwedRewards gifts = ended.gifts;
    const auto least = CorpChallengeService::Instance()->GetLeastContribution(ended.challengeId);
    // With a least contribution of 50, 50 stars open the milestones and 49 do not, unless the
    // share was already noted as given. If no least contribution is known, only that note counts.
    if (ended.hasGivenShare || (least && own >= *least))
        for (const CorpChallengeMilestone& milestone : CorpChallengeProgress::ReadMilestones(ended.challengeId)) {
            const CorpChallengeRewards* const row = CorpChallengeProgress::Instance()->GetRow(milestone);
            const bool isClaimed = std::ranges::find(ended.claimedRewardsId, milestone.rewardId) != ended.claimedRewardsId.end();
            if (row && milestone.IsReachedBy(total) && !isClaimed) gifts.Reach(milestone.Name(), row->GetReward(RewardTrack::Free));
        }
    const Reward owed = gifts.TakeAll();
    // What cannot be given now stays in the list and is tried again with the next request.
    if (!owed.CanBeGiven()) return;
    // The entry goes before anything is given, so a later answer cannot pay it again. An entry
    // that owes nothing is removed too, without a pop-up.
    owing.erase(found);
    CorpChallengeService::Instance()->Save();
    if (owed.IsEmpty()) return;
    // Before the ceremonies of what it tells of, which are as urgent and come behind it.
    if (!DynamicPopupSystem::Instance()->ShowDynamicPopup({.popupName = "Challenge_Rewards", .turn = Turn::Pack},
                                                          ModalPanelPriorityEnum::Critical))
        DebugTools::LogError("There is no pop-up for the gifts of a challenge that is over");
    owed.Give(RewardOrigin::Reward);
}

}  // namespace Kelvane::Orvo
