#pragma once
#include <cstdint>
#include <vector>

#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

class QualitySettingsButton;
enum class QualityLevel : int32_t;

// What the player sets on this device: sounds, music, the quality of the pictures and the language.
class SettingsView final : public BaseView {
public:
    REFLECTED;
    void UI_ToggleSfx();
    void UI_ToggleMusic();
    void UI_SetQuality(QualityLevel level);
    void UI_CloseView() { Close(); }

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void Refresh();

    engine::SceneObject *sfxOn = nullptr, *musicOn = nullptr;  // their ticks
    std::vector<engine::Ref<QualitySettingsButton>> qualitySettingsButtons;  // from the lowest on
};

}  // namespace Kelvane::Orvo
