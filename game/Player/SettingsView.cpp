/*
 * Shows switches for sounds and music and a row of quality buttons, all read from their owners.
 * Each operation changes the owner and then calls Refresh, which draws the whole state again, so
 * nothing is remembered here that could differ from it. Entering takes the focus from the main HUD
 * and leaving gives it back.
 */
#include "game/Player/SettingsView.h"

#include "engine/scene/SceneObject.h"
#include "game/Gfx/QualitySettings.h"
#include "game/Gfx/QualitySettingsButton.h"
#include "game/HUD/MainHUDView.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(SettingsView, sfxOn, musicOn, qualitySettingsButtons)
REFLECT_BASE(SettingsView, BaseView)
REFLECT_OPERATIONS(SettingsView, UI_ToggleSfx, UI_ToggleMusic, UI_SetQuality, UI_CloseView)

void SettingsView::TransitionIn() {
    // Needs its counterpart GainFocus in TransitionOut, or the HUD would be left without focus.
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::LoseFocus);
    SoundManager::Play(&SoundBank::MenuOpen);
    Refresh();
    BaseView::TransitionIn();
}
void SettingsView::TransitionOut(ViewTransitionComplete onOutComplete) {
    SoundManager::Play(&SoundBank::MenuClose);
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::GainFocus);
    BaseView::TransitionOut(std::move(onOutComplete));
}

// What is too much for the device is not offered.
void SettingsView::Refresh() {
    const SoundManager* const sounds = SoundManager::Instance();
    // Without a sound manager both ticks hide, as if all were muted.
    SetShown(sfxOn, sounds && !sounds->IsSfxMuted());
    SetShown(musicOn, sounds && !sounds->IsMusicMuted());
    const QualitySettings* const quality = QualitySettings::Instance();
    for (size_t i = 0; i < qualitySettingsButtons.size(); ++i) {
        // A button's place in the list is its level. Empty places are passed over but still count,
        // so the buttons after them keep their numbers.
        const auto level = static_cast<QualityLevel>(i);
        QualitySettingsButton* const button = qualitySettingsButtons[i].Get();
        if (!button) continue;
        SetShown(button, quality && level <= quality->MaxPermittedQualityLevel());
        quality && quality->GetQualityLevel() == level ? button->Select() : button->Deselect();
    }
}

void SettingsView::UI_ToggleSfx() {
    if (SoundManager* const sounds = SoundManager::Instance()) sounds->SetIsSfxMuted(!sounds->IsSfxMuted());
    // Played after the switch, so under the new setting.
    SoundManager::Play(&SoundBank::TabSelect);
    Refresh();
}
void SettingsView::UI_ToggleMusic() {
    if (SoundManager* const sounds = SoundManager::Instance()) sounds->SetIsMusicMuted(!sounds->IsMusicMuted());
    Refresh();
}
void SettingsView::UI_SetQuality(QualityLevel level) {
    // Refresh marks the level that holds after the attempt, whether or not it is the one asked
    // for.
    if (QualitySettings* const quality = QualitySettings::Instance()) quality->TryChangeSettings(level);
    Refresh();
}

}  // namespace Kelvane::Orvo
