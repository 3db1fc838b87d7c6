/*
 * Answers a tap on a single flying object with a sound, a count for the achievements and
 * particles, and lets it fall if it is a bird. The tap has to meet the object's own collider.
 */
#include "game/Park/EasterEggs/FlyingEasterEgg.h"

#include "engine/core/Clock.h"
#include "engine/models/Model.h"
#include "engine/physics/Collider.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/SoundClip.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/EasterEggs/FallingBird.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(FlyingEasterEgg, model, particlesTemplate, particlesOffset, isBird, sound)

void FlyingEasterEgg::OnCreated() {
    // Kept in the parent's space, so that OnDisabled can undo a fall wherever the parent has moved
    // meanwhile.
    home = Host().LocalPosition();
    homeRotation = Host().LocalRotation();
    if (model) model->Build(&Host());
}
void FlyingEasterEgg::OnDisabled() {
    // The base class stops listening for taps here; an override that left this out would stay
    // subscribed.
    TappableEasterEgg::OnDisabled();
    Host().SetLocalPosition(home);
    Host().SetLocalRotation(homeRotation);
}

void FlyingEasterEgg::OnTap(engine::Vector2 screenPoint) {
    if (!CameraUtils::ScreenToCollider(screenPoint, Host().Get<engine::Collider>())) return;
    if (SoundManager* const sounds = SoundManager::Instance()) sounds->PlaySoundFX(sound ? sound : sounds->SoundBank().Shotgun);
    CountFlyingObject();
    if (particlesTemplate) particlesTemplate->Instantiate(Host().Position() + Host().DirectionToWorld(particlesOffset));
    if (isBird) StartTask(HitBird());
}

engine::Task<> FlyingEasterEgg::HitBird() {
    FallingBird fall;
    while (fall.Step(Host(), engine::Clock::DeltaTime())) co_await engine::NextFrame();
}

}  // namespace Kelvane::Orvo
