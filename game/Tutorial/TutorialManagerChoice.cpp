// Which lesson begins, and when.
#include <algorithm>

#include "engine/core/Clock.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Tutorial/TutorialConditions.h"
#include "game/Tutorial/TutorialElements.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialPark.h"

namespace Kelvane::Orvo {

constexpr int32_t LESSON_IN_EDIT_MODE = 27;

// Elsewhere nothing is saved, and nothing is the player's own.
bool TutorialManager::MayTeach() {
    return !SystemManager::IsVisitingFriendPark() && !(ParkManager::HasInstance() && ParkManager::Instance()->IsPreviewPark());
}

void TutorialManager::OnTrigger(const std::string& trigger) {
    if (IsNeeded(trigger) && std::ranges::find(triggers, trigger) == triggers.end()) triggers.push_back(trigger);
    looksAt = 0;
}

// The first step of a lesson can always come, a later one as long as its lesson runs.
bool TutorialManager::IsNeeded(std::string_view trigger) const {
    return std::ranges::any_of(lessons.StepsOn(trigger), [&](const Step& step) {
        if (step->step == 1) return !progress.IsCompleted(step->sequence);
        return currentSequence == step->sequence && last->step < step->step && !progress.IsFinished(step->sequence, step->step);
    });
}

// A new trigger is looked at in its own frame. Those that wait for something else than a trigger have time.
engine::Task<> TutorialManager::WatchTriggers() {
    constexpr double SECONDS = 0.25;
    while (true) {
        co_await engine::EndOfFrame();
        if (awaited || !MayTeach() || engine::Clock::UnscaledTime() < looksAt) continue;
        looksAt = engine::Clock::UnscaledTime() + SECONDS;
        std::erase_if(triggers, [&](const std::string& trigger) { return !IsNeeded(trigger); });
        for (const std::string& trigger : triggers)
            if (const Step next = Choose(trigger)) {
                Follow(next);
                break;
            }
    }
}

void TutorialManager::Follow(Step next) {
    if (current) {  // who has done more than was asked for goes on from there
        for (; last->step + 1 < next->step; last = lessons.Find(last->sequence, last->step + 1)) progress.Finish(*last);
        return FinishStep(false);
    }
    if (next->step == 1 && IsBuiltAlready(next->sequence)) return CompleteSequence(next->sequence);
    if (next->step == 1) progress.BeginAnew(next->sequence);
    Begin(next);
}

TutorialManager::Step TutorialManager::Choose(std::string_view trigger) const {
    for (const Step& step : lessons.StepsOn(trigger)) {
        const bool isNext = currentSequence == step->sequence && last && last->step < step->step;
        if ((step->step == 1 ? CanStart(*step) : isNext) && TutorialConditions::IsHere(*step) && TutorialConditions::IsMet(*step))
            return step;
    }
    return nullptr;
}

bool TutorialManager::CanStart(const TutorialSequenceData& first) const {
    constexpr double LONGER_ASIDE = 10;  // than the usual pause
    constexpr double BREATH = 1.5;       // in which the player sees what came of the lesson before
    const double now = engine::Clock::UnscaledTime();
    const auto aside = putAsideAt.find(first.sequence);
    if (aside != putAsideAt.end() && now < aside->second + LONGER_ASIDE * first.pause) return false;
    return currentSequence == 0 && !progress.IsCompleted(first.sequence) && now >= endedAt + std::max<double>(first.pause, BREATH) &&
           FeatureStateManager::Instance().IsFeatureActive(first.feature) &&
           (ParkEditor::GetCurrentParkState() != ParkState::EditorMode || first.sequence == LESSON_IN_EDIT_MODE) &&
           (TutorialConditions::IsAboutOpenScreen(first) || TutorialElements::IsPlayerAtLeisure()) && CanBuild(first.sequence);
}

// Nobody is asked to build what can't be built.
bool TutorialManager::CanBuild(int32_t sequence) const {
    return std::ranges::all_of(lessons.StepsOf(sequence), [](const Step& step) {
        return !step->isBuildEntitySequence || TutorialPark::CanPlace(step->CardToBuild());
    });
}

TutorialManager::Step TutorialManager::ChooseWithoutTrigger() const {
    if (currentSequence != 0) return nullptr;
    for (const int32_t sequence : lessons.Numbers()) {
        if (progress.IsCompleted(sequence)) continue;
        const Step first = lessons.StepsOf(sequence).front();
        const bool begins = first->checkTriggerConditionOnLoad && CanStart(*first) && TutorialConditions::IsHere(*first) &&
                            TutorialConditions::IsMet(*first);
        return begins ? first : nullptr;
    }
    return nullptr;
}

bool TutorialManager::IsBuiltAlready(int32_t sequence) const {
    const Park* const park = Park::Instance();
    return park && std::ranges::any_of(lessons.StepsOf(sequence), [&](const Step& step) {
               return step->isBuildEntitySequence && !step->CardToBuild().empty() && park->HasPlacedItem(step->CardToBuild());
           });
}

}  // namespace Kelvane::Orvo
