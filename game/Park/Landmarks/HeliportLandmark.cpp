/*
 * Moves the helicopter model between its pad and a far point, following the state of Heliport. One
 * number, the seconds flown, describes the whole way: OnUpdate moves it towards 19 while an order
 * is in progress and towards 0 otherwise, and ShowHelicopter derives position, lean, propeller
 * speed and visibility from it. The return is thus the departure played backwards, except for the
 * heading and the cargo, which depend on the state.
 */
#include "game/Park/Landmarks/HeliportLandmark.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/core/Clock.h"
#include "engine/models/BuiltModel.h"
#include "engine/sound/AudioSource.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/HeliportView.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Park.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(HeliportLandmark, helicopterModel, flightStart, flightDestination)
REFLECT_BASE(HeliportLandmark, LandmarkBuilding)

// The propeller turns, it rises, and flies away before it is all the way up.
static constexpr float LIFT_OFF = 1, RISE_SECONDS = 5, DEPARTURE = 4, WAY_SECONDS = 15, FLIGHT_SECONDS = DEPARTURE + WAY_SECONDS;
static constexpr float HELICOPTER_OFFSET_Y = 63, CARGO_HEIGHT = 7.4f, LEAN = 14, DEGREES_A_SECOND = 70, ON_PAD = 180;

// Eases from 0 to 1 along half a cosine wave, flat at both ends. From 4 over 15 seconds it gives 0
// up to second 4, 0.5 at 11.5 and 1 from 19 on.
static float Share(float seconds, float from, float length) {
    return 0.5f - 0.5f * std::cos(std::numbers::pi_v<float> * std::clamp((seconds - from) / length, 0.f, 1.f));
}

void HeliportLandmark::OnCreated() {
    LandmarkBuilding::OnCreated();
    if (helicopterModel) helicopter = helicopterModel->Build(&Host()).Get<engine::BuiltModel>();
}

void HeliportLandmark::OnStarted() {
    LandmarkBuilding::OnStarted();
    if (!helicopter) return;
    if (SoundManager* const sounds = SoundManager::Instance()) {
        helicopterSound = &sounds->AddSfxObject(true);
        helicopterSound->Host().SetParent(&helicopter->Host(), engine::Keep::Local);
        helicopterSound->clip = sounds->SoundBank().Helicopter;
        helicopterSound->loops = true;
    }
    const LandmarksManager* const landmarks = LandmarksManager::Instance();
    const HeliportViewState state = landmarks ? landmarks->GetHeliport().CurrentState() : HeliportViewState::ReadyToUse;
    flight = state == HeliportViewState::ReadyToUse ? 0 : FLIGHT_SECONDS;  // with cards it comes while the player looks
    heading = ON_PAD;
    // OnUpdate returns early while the helicopter rests, so it has to be placed once here.
    ShowHelicopter(state);
}

void HeliportLandmark::OnUpdate() {
    const LandmarksManager* const landmarks = LandmarksManager::Instance();
    if (!helicopter || !landmarks || !Park::IsCurrentlyInPark()) return;
    const HeliportViewState state = landmarks->GetHeliport().CurrentState();
    const float goal = state == HeliportViewState::InProgress ? FLIGHT_SECONDS : 0;
    const bool isFlying = flight > 0 && flight < FLIGHT_SECONDS;
    // At rest there is nothing to do once the goal is reached, and a new flight waits until the
    // heliport's screen is closed. A flight already under way goes on behind the screen.
    if (!isFlying && (flight == goal || ViewManager::Instance().IsActiveView(View::HeliportView))) return;
    if (!isFlying && helicopterSound) helicopterSound->Play();
    flight = engine::MoveTowards(flight, goal, engine::Clock::DeltaTime());
    ShowHelicopter(state);
    if (flight == goal && helicopterSound) helicopterSound->Stop();
}

void HeliportLandmark::ShowHelicopter(HeliportViewState state) {
    const bool hasCargo = state == HeliportViewState::ReadyToClaim;
    // The speed is a curve over the way, 0 at both ends and 1 in the middle (4 × 0.5 × 0.5), so
    // the helicopter leans most halfway and is level when it starts and stops.
    const float way = Share(flight, DEPARTURE, WAY_SECONDS), speed = 4 * way * (1 - way);
    engine::Vector3 place = engine::Lerp(flightStart, flightDestination, way);
    // The rise is finished at second 6, when the way has begun at second 4. The factor (1 - way)
    // takes the added height away again until the destination's own height is reached. Without
    // cargo the body sits 7.4 lower.
    place.y += HELICOPTER_OFFSET_Y * Share(flight, LIFT_OFF, RISE_SECONDS) * (1 - way) - (hasCargo ? 0 : CARGO_HEIGHT);

    const engine::Vector3 ahead = (flightDestination - flightStart) * (hasCargo ? -1.f : 1.f);
    const float wanted = flight <= LIFT_OFF ? ON_PAD : glm::degrees(std::atan2(ahead.x, ahead.z));
    const float turn = DEGREES_A_SECOND * engine::Clock::DeltaTime();
    // The remainder picks the shorter turn: from 180 to -90 the difference of -270 becomes 90,
    // which takes about 1.3 seconds. Out of sight at the far end the heading is set at once, so
    // the helicopter comes back already facing the pad.
    heading += flight == FLIGHT_SECONDS ? wanted - heading : std::clamp(std::remainder(wanted - heading, 360.f), -turn, turn);

    engine::SceneObject& body = helicopter->Host();
    body.SetActive(flight < FLIGHT_SECONDS);
    body.SetLocalPosition(place);
    body.SetLocalEulerAngles({LEAN * speed, heading, 0});
    helicopter->speed = std::min(1.f, flight / LIFT_OFF);
    if (engine::SceneObject* const cargo = body.Child("Cargo")) cargo->SetActive(hasCargo);
}

}  // namespace Kelvane::Orvo
