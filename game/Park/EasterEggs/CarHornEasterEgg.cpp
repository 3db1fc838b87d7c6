/*
 * Makes a car honk when the tap hits it or lands close by. Each enabled car hears the same tap and
 * works out the same hit, and only the one whose object was hit goes on.
 */
#include "game/Park/EasterEggs/CarHornEasterEgg.h"

#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "game/Achievements/AchievementManagerTypes.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(CarHornEasterEgg)

static constexpr int DETECTION_LAYER = 9;
static constexpr float DETECTION_RADIUS = 8;

// The search for the nearest collider in OnTap looks at this layer alone, so without it a near
// miss would not find the car.
void CarHornEasterEgg::OnCreated() { Host().SetLayer(DETECTION_LAYER); }

// A finger is wider than a small car on its way: who just misses one still means it.
void CarHornEasterEgg::OnTap(engine::Vector2 screenPoint) {
    const engine::Collider* hit = CameraUtils::RaycastFromInput(screenPoint);
    if (!hit) hit = engine::Collider::Nearest(CameraUtils::ScreenToGround(screenPoint), DETECTION_RADIUS, 1u << DETECTION_LAYER);
    if (!hit || &hit->Host() != &Host()) return;
    if (SoundManager* const sounds = SoundManager::Instance()) {
        const SoundBank& bank = sounds->SoundBank();
        sounds->PlaySoundFX({bank.CarHorn01, bank.CarHorn02, bank.CarHorn03});
    }
    // The horn sounds in any park, but only honks in the main park count for the achievement.
    if (SystemManager::IsPlayingMainPark())
        EventSystem::Dispatch<AchievementEvents::AchievementGoal>(AchievementGoalData{AchievementGoalEnum::CarHonk, 1});
}

}  // namespace Kelvane::Orvo
