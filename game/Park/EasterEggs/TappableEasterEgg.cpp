/*
 * Passes taps from the input system on to the derived class, but only while the park is in its
 * regular mode. Listening lasts from OnEnabled to OnDisabled, so a class that overrides either has
 * to call this one too.
 */
#include "game/Park/EasterEggs/TappableEasterEgg.h"

#include "engine/scene/SceneObject.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Achievements/AchievementManagerTypes.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorTypes.h"

namespace Kelvane::Orvo {

void TappableEasterEgg::OnEnabled() { InputSystem::Events().onTap.Add({this, &TappableEasterEgg::HearTap}); }
void TappableEasterEgg::OnDisabled() { InputSystem::Events().onTap.Remove({this, &TappableEasterEgg::HearTap}); }

// Who builds taps at the ground below it.
void TappableEasterEgg::HearTap(engine::Vector2 screenPoint) {
    if (ParkEditor::GetCurrentParkState() == ParkState::RegularMode) OnTap(screenPoint);
}

void TappableEasterEgg::CountFlyingObject() {
    const bool isNew = AchievementManager::AddFlyingObjectNames(Host().Name());
    EventSystem::Dispatch<AchievementEvents::AchievementGoal>(AchievementGoalData{AchievementGoalEnum::TouchFlyingOne, 1});
    // Each touch counts for TouchFlyingOne, but this goal grows by 1 only when the name was new,
    // and by 0 otherwise. Objects that share a name therefore count once here.
    EventSystem::Dispatch<AchievementEvents::AchievementGoal>(AchievementGoalData{AchievementGoalEnum::TouchFlyingAll, isNew ? 1u : 0u});
}

}  // namespace Kelvane::Orvo
