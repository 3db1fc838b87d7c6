/*
 * Declares a button that carries data for its callback and has two looks, one fading in while the
 * other fades out. FadingTargetType decides whether the images or the canvas groups are used, so
 * only that pair has to be set.
 */
#pragma once
#include "engine/animation/Tween.h"
#include "engine/core/Data.h"
#include "engine/ui/Button.h"

namespace engine {
class CanvasGroup;
class Image;
}  // namespace engine

namespace Kelvane::Orvo::UI {

// A tab that fades between a selected and an unselected look.
class SelectableButton final : public engine::Button {
public:
    REFLECTED;
    enum class FadingTarget : int32_t { Image, CanvasGroup };
    static constexpr float VISIBLE_ALPHA = 1, INVISIBLE_ALPHA = 0;
    using ClickCallback = engine::Callback<const engine::Data&>;

    void Init(ClickCallback onClickCallback, engine::Data data);
    void OnClickAction();
    void PlayClickSound() const;
    void Select() override;
    // Changes the look only; Select also calls the base class.
    void Unselect() { ShowLook(false); }
    void SetImage(const std::string& imagePath);

    // Read at each press, so a value put here after Init is what the callback gets.
    engine::Data callbackData;

private:
    // Clears the whole click list, including listeners that others added.
    void OnDestroyed() override { OnClick().Clear(); }
    void ShowLook(bool selected);

    FadingTarget FadingTargetType = FadingTarget::Image;
    engine::Ref<engine::Image> selectedImage, unselectedImage;
    engine::Ref<engine::CanvasGroup> selectedCanvasGroup, unselectedCanvasGroup;
    engine::Ease easingType = engine::Ease::Linear;
    float fadeDuration = 0.15f;
    engine::Ref<engine::Image> icon;
    ClickCallback onClickCallback;
};

}  // namespace Kelvane::Orvo::UI
