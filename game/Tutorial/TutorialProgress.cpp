/*
 * Keeps which lessons and steps are done and which HUD parts are hidden in each kind of park.
 * Changes to visibility are both stored in `hidden` and sent as requests, so that TellNewHUD can
 * repeat them later. Read restores everything from the saved record, which lists the shown parts
 * where this class lists the hidden ones.
 */
#include "game/Tutorial/TutorialProgress.h"

#include <algorithm>

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Tutorial/TutorialSaveData.h"
#include "game/Tutorial/TutorialSequences.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

// ---- Lessons

bool TutorialProgress::IsCompleted(int32_t sequence) const { return std::ranges::find(completed, sequence) != completed.end(); }
bool TutorialProgress::IsFinished(int32_t sequence, int32_t step) const {
    // A completed lesson answers for all its steps: if it was completed after step 2, step 4
    // counts as finished too.
    return IsCompleted(sequence) || finishedSteps.contains({sequence, step});
}
bool TutorialProgress::Complete(int32_t sequence) {
    // Keeps a lesson from being listed twice, which the vector wouldn't prevent by itself.
    if (IsCompleted(sequence)) return false;
    completed.push_back(sequence);
    return true;
}
void TutorialProgress::Finish(const TutorialSequenceData& step) { finishedSteps.emplace(step.sequence, step.step); }
void TutorialProgress::BeginAnew(int32_t sequence) {
    if (!IsCompleted(sequence)) std::erase_if(finishedSteps, [sequence](const auto& step) { return step.first == sequence; });
}

// ---- The HUD

void TutorialProgress::ChangeHUD(const TutorialSequenceData& step) {
    // Hiding comes before showing, so a part that a step names in both ends up shown.
    if (step.hides != HUDElementFlag::None) HideInHUD(step.hides);
    if (step.shows != HUDElementFlag::None) {
        HUDElementFlag& mask = hidden[SystemManager::Instance()->CurrentGameStatus()];
        // With A and B hidden, a step that shows B leaves just A in the mask.
        mask = mask & ~step.shows;
        EventSystem::Dispatch<TutorialRequest::EnableHUDElements>(step.shows);
    }
    // Locks are sent but not stored, so they don't get into the record.
    if (step.locks != HUDElementFlag::None) EventSystem::Dispatch<TutorialRequest::HUDElementsUninteractable>(step.locks);
    if (step.unlocks != HUDElementFlag::None) EventSystem::Dispatch<TutorialRequest::HUDElementsInteractable>(step.unlocks);
}
void TutorialProgress::HideInHUD(HUDElementFlag elements) {
    HUDElementFlag& mask = hidden[SystemManager::Instance()->CurrentGameStatus()];
    mask = mask | elements;
    EventSystem::Dispatch<TutorialRequest::HideHUDElements>(elements);
}
void TutorialProgress::TellNewHUD(HUDElementFlag toCome) const {
    const auto mask = hidden.find(SystemManager::Instance()->CurrentGameStatus());
    // With A and B hidden and B and C to come, the request names B alone. A kind of park without
    // an entry has nothing to hide.
    if (mask == hidden.end() || (mask->second & toCome) == HUDElementFlag::None) return;
    EventSystem::Dispatch<TutorialRequest::HideHUDElements>(mask->second & toCome);
}

// ---- The record

void TutorialProgress::Read(const TutorialSaveData& record, const TutorialSequences& lessons) {
    completed = record.finishedTutorialSeq;
    // Takes step by the index of seq and so needs lists of equal length, which
    // TutorialSaveData::AfterRead checks.
    for (size_t i = 0; i < record.seq.size(); ++i) finishedSteps.emplace(record.seq[i], record.step[i]);
    asksBeforeSkipping = record.askForSkipConfirmation;
    lastOpened = record.tutorialLastOpened;
    refused = {record.refusedOffers.begin(), record.refusedOffers.end()};
    // Has to run before the steps are erased below. Say steps 1 and 2 of an open lesson are
    // finished: if one of them has skipSequenceOnReload, the lesson becomes completed and keeps
    // both; if neither has, both are erased and it starts at step 1 again.
    for (const auto& [sequence, number] : std::set(finishedSteps)) {
        if (IsCompleted(sequence)) continue;
        const auto step = lessons.Find(sequence, number);
        if (step && step->skipSequenceOnReload) Complete(sequence);
    }
    std::erase_if(finishedSteps, [&](const auto& step) { return !IsCompleted(step.first); });  // interrupted: they begin anew
    hidden = {{GameStatusEnum::ParkHub, ~record.currentHUDElementsDisplayed_ParkHub},
              {GameStatusEnum::MainPark, ~record.currentHUDElementsDisplayed_MainPark},
              {GameStatusEnum::Scenario, ~record.currentHUDElementsDisplayed_Scenario},
              {GameStatusEnum::WaterPark, ~record.currentHUDElementsDisplayed_WaterPark},
              {GameStatusEnum::CorpChallenge, ~record.currentHUDElementsDisplayed_CorpChallenge}};
}

}  // namespace Kelvane::Orvo
