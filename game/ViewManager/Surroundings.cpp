/*
 * Plays the sound of a screen that opens or closes and has the HUD and the park's markers arranged
 * anew when its row takes something from them. Nothing is stored about who took what: the getters
 * go through the open views each time they are asked.
 */
#include "game/ViewManager/Surroundings.h"

#include <algorithm>

#include "engine/core/Later.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/Markers/ParkMarkers.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {
namespace {

// The clips are named by pointers to members of SoundBank, so this table can be constant and the
// clip is looked up when it is played.
struct {
    ScreenSounds kind;
    SoundManager::Clip SoundBank::*opening;
    SoundManager::Clip SoundBank::*closing;
} constexpr SOUNDS[]{{ScreenSounds::Popup, &SoundBank::PopupOpen, &SoundBank::PopupClose},
                     {ScreenSounds::Menu, &SoundBank::MenuOpen, &SoundBank::MenuClose},
                     {ScreenSounds::Level, &SoundBank::LevelUp, &SoundBank::PopupClose}};

void Play(const ViewRecord& screen, bool opens) {
    const auto* const pair = std::ranges::find(SOUNDS, screen.sounds, [](const auto& sounds) { return sounds.kind; });
    // A screen whose kind of sound has no row here stays silent.
    if (pair != std::end(SOUNDS)) SoundManager::Play(opens ? pair->opening : pair->closing);
}

void Arrange() {
    // OnClosing puts this call off to the next frame, and the view manager may be gone by then.
    if (!ViewManager::HasInstance()) return;
    if (ViewManager::Instance().IsActiveView(View::MainHUDView)) MainHUDView::UpdateMainHUDView(UpdateViewCommand::RevertToLastCommand);
    ParkMarkers::Arrange();
}

// A larger enumerator counts as leaving less, so the maximum over the open screens wins. With no
// screen open the answer is All.
template <class Left>
Left Least(Left ViewRecord::*part) {
    const ViewManager& views = ViewManager::Instance();
    Left least = Left::All;
    // The list still holds views that are leaving, so each is tested again and a closing screen
    // takes nothing any more.
    for (const int32_t view : views.GetActiveViews())
        if (const auto screen = ViewRegistrar::Find(view); screen && views.IsActiveView(view)) least = std::max(least, (*screen).*part);
    return least;
}

bool ChangesPark(const ViewRecord& screen) { return screen.hud != HudLeft::All || screen.markers != MarkersLeft::All; }

}  // namespace

void Surroundings::OnOpened(int32_t view) {
    const auto screen = ViewRegistrar::Find(view);
    if (!screen) return;
    Play(*screen, true);
    if (ChangesPark(*screen)) Arrange();
}

// What it gives back comes in the next frame, since another screen often follows that takes it anew.
void Surroundings::OnClosing(int32_t view) {
    const auto screen = ViewRegistrar::Find(view);
    if (!screen) return;
    Play(*screen, false);
    if (ChangesPark(*screen)) engine::Later(&Arrange);
}

HudLeft Surroundings::GetHudLeft() { return Least(&ViewRecord::hud); }
MarkersLeft Surroundings::GetMarkersLeft() { return Least(&ViewRecord::markers); }

}  // namespace Kelvane::Orvo
