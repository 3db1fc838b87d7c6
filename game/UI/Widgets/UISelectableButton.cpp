/*
 * A press runs the callback given to Init with the stored data, then plays a sound. The look is
 * handled apart from that: Select and Unselect both go through ShowLook, which fades one look in
 * and the other out.
 */
#include "game/UI/Widgets/UISelectableButton.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/Sound/SoundManager.h"

REFLECT_ENUM(Kelvane::Orvo::UI::SelectableButton::FadingTarget, Image, CanvasGroup)

namespace Kelvane::Orvo::UI {

REFLECT(SelectableButton, FadingTargetType, selectedImage, unselectedImage, selectedCanvasGroup, unselectedCanvasGroup, easingType,
        fadeDuration, icon)
REFLECT_BASE(SelectableButton, engine::Button)

void SelectableButton::Init(ClickCallback callback, engine::Data data) {
    onClickCallback = std::move(callback);
    callbackData = std::move(data);
    OnClick().Add({this, &SelectableButton::OnClickAction});
}

void SelectableButton::OnClickAction() {
    // The callback goes first, so a sound effect that it starts can keep the tab sound from
    // playing.
    onClickCallback(callbackData);
    PlayClickSound();
}

void SelectableButton::PlayClickSound() const {
    const SoundManager* const sounds = SoundManager::Instance();
    if (sounds && !sounds->IsSoundFXPlaying()) SoundManager::Play(&SoundBank::TabSelect);
}

void SelectableButton::Select() {
    Button::Select();
    ShowLook(true);
}

void SelectableButton::ShowLook(bool selected) {
    // A look that is not set is skipped, so a tab may have just one of the two.
    const auto fade = [&](const auto& look, bool visible) {
        if (look) engine::FadeTo(*look, visible ? VISIBLE_ALPHA : INVISIBLE_ALPHA, fadeDuration)->SetEase(easingType);
    };
    const bool fadesImages = FadingTargetType == FadingTarget::Image;
    // Images and canvas groups are different types, so the choice is between two calls and not
    // between two arguments. When selected, the first look goes to alpha 1 and the second to 0.
    fadesImages ? fade(selectedImage, selected) : fade(selectedCanvasGroup, selected);
    fadesImages ? fade(unselectedImage, !selected) : fade(unselectedCanvasGroup, !selected);
}

void SelectableButton::SetImage(const std::string& imagePath) {
    if (icon) icon->SetPicture(engine::Assets::Load<engine::Picture>(imagePath));
}

}  // namespace Kelvane::Orvo::UI
