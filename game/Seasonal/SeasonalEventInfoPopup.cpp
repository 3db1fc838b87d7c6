/*
 * Shows a short notice whenever an entertainer is collected. HandleEvent fills it from the event's
 * ready-made text and starts the time, OnUpdate runs the time down, and Hide ends it, whether by
 * time or by tap. While the notice is up secondsLeft is above zero.
 */
#include "game/Seasonal/SeasonalEventInfoPopup.h"

#include "engine/core/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Seasonal/SeasonalLook.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalEventInfoPopup, popupViewObject, entertainer, goalText, progressText)

static constexpr float SECONDS_SHOWN = 4;

void SeasonalEventInfoPopup::OnCreated() {
    EventSystem::Register<SeasonalMiniGameEvent>(this);
    if (popupViewObject) popupViewObject->OnClick().Add({this, &SeasonalEventInfoPopup::Hide});
    // Not through Hide, which would play the closing sound at creation.
    SetShown(popupViewObject, false);
}

void SeasonalEventInfoPopup::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    const auto* const progress = gameEvent.Need<SeasonalMiniGameEvent::EntertainerCollected, std::string>(data);
    if (!progress) return;
    const SeasonalLook& look = SeasonalLook::Of(SeasonalManager::Instance()->CurrentSeason());
    SeasonalLook::Show(entertainer, look.entertainer);
    SetText(goalText, look.Format("view__find_entertainer__found"));
    SetText(progressText, *progress);
    // Another find while the notice is open starts the four seconds again.
    secondsLeft = SECONDS_SHOWN;
    SoundManager::Play(&SoundBank::MenuOpen);
    SetShown(popupViewObject, true);
}

void SeasonalEventInfoPopup::OnUpdate() {
    // At zero the first test fails, so Hide doesn't run on every frame. With 0.01 left and a frame
    // of 0.02 it runs once.
    if (secondsLeft > 0 && (secondsLeft -= engine::Clock::DeltaTime()) <= 0) Hide();
}

void SeasonalEventInfoPopup::Hide() {
    // Stops the time after a tap too, or the notice would close a second time, with its sound.
    secondsLeft = 0;
    SoundManager::Play(&SoundBank::MenuClose);
    SetShown(popupViewObject, false);
}

}  // namespace Kelvane::Orvo
