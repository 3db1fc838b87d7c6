/*
 * Runs a ceremony from the darkening of the park to the return to it. Begin stores the request,
 * dims the light and starts PlayAndClose, which awaits the subclass's Play and then calls
 * UI_Close, as okButton does too. Taps set isHurried, which Pause watches. CardCeremonies is told
 * of the end by UI_Close or by OnDestroyed, and isClosed keeps it to one of them.
 */
#include "game/Cardulum/Views/CardCeremony.h"

#include <utility>

#include "engine/animation/Tween.h"
#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Device/MemoryCleaner.h"
#include "game/Gfx/LightSystem.h"
#include "game/Park/Park.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CardCeremony, title, okButton, skipButton, webstoreMarker)

namespace {

constexpr float STATIC_LIGHT_INTENSITY = 0.15f;
constexpr float SHAKE_TIME = 0.4f;

}  // namespace

void CardCeremony::Begin(std::shared_ptr<CeremonyRequest> whatToShow, CeremonyView& host) {
    request = std::move(whatToShow);
    view = &host;
    if (okButton) okButton->OnClick().Add({this, &CardCeremony::UI_Close});
    SetShown(webstoreMarker, request->options.isFromWebStore);
    SaveManager::Instance()->UploadSaves();  // the player looks on for a while
    Park::Instance()->PrepareToGoAwayFromPark();
    Park::Instance()->GetLightSystem().SetStaticLightIntensity(STATIC_LIGHT_INTENSITY);
    StartTask(PlayAndClose());
}

engine::Task<> CardCeremony::PlayAndClose() {
    auto play = Play();
    co_await play;
    UI_Close();
}

void CardCeremony::UI_Close() {
    // Reached from the button and from the end of Play, so isClosed lets just one call do the
    // work. If MayClose says no when Play ends, the ceremony stays until UI_Close is called again.
    if (isClosed || !MayClose()) return;
    isClosed = true;
    SoundManager::Play(&SoundBank::MenuClose);
    Park::Instance()->GetLightSystem().ResetStaticLightIntensity();
    Park::Instance()->GoToPark();
    if (view) view->Close();
    CardCeremonies::Instance().End();
    OnClosed();
    Host().Destroy();
    MemoryCleaner::CleanMemory();
}

// The park was left in the middle of it: nobody may wait for this ceremony any more.
void CardCeremony::OnDestroyed() {
    if (!isClosed && CardCeremonies::HasInstance()) CardCeremonies::Instance().End();
}

// ---- The player's taps

void CardCeremony::OnEnabled() {
    // Touches on the UI come as an event of their own; both are needed for a tap on either to
    // hurry things on.
    InputSystem::Events().onSingleTouchEnded.Add({this, &CardCeremony::OnSingleTouchEndedHandler});
    InputSystem::Events().onUiSingleTouchEnded.Add({this, &CardCeremony::OnSingleTouchEndedHandler});
}
void CardCeremony::OnDisabled() {
    InputSystem::Events().onSingleTouchEnded.Remove({this, &CardCeremony::OnSingleTouchEndedHandler});
    InputSystem::Events().onUiSingleTouchEnded.Remove({this, &CardCeremony::OnSingleTouchEndedHandler});
}

engine::Task<> CardCeremony::WaitForClickCallback(float atMostSeconds) {
    // Runs at the call, not at the await, as this method isn't a coroutine itself: an earlier tap
    // doesn't count, one between call and await does.
    isHurried = false;
    return Pause(atMostSeconds);
}
engine::Task<> CardCeremony::Pause(float seconds) {
    const double end = engine::Clock::Time() + seconds;
    co_await engine::Until([this, end] { return isHurried || engine::Clock::Time() >= end; });
}

// Weaker up and down than sideways: a strength of 10 gives 10 by 4 units.
void CardCeremony::Shake(float strength) { engine::Shake(Host(), engine::Vector3(1, 0.4f, 0) * strength, SHAKE_TIME); }

}  // namespace Kelvane::Orvo
