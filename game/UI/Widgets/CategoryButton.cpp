/*
 * Shows one of three looks, empty, selected or unselected, and passes a press on to the callback
 * that the screen has set. A press doesn't change the look by itself: the screen has to call
 * Refresh for that.
 */
#include "game/UI/Widgets/CategoryButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Animations/PopAnim.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CategoryButton, nameLabel, images, unselected, selected, empty, redBadge, popAnim)

namespace Kelvane::Orvo {

void CategoryButton::OnCreated() {
    // Hides the badge until the screen reports a count.
    UpdateRedBadgeUI(0);
    // A PopAnim set in the data comes first; otherwise the one on the same object serves, if there
    // is one.
    if (!popAnim) popAnim = Host().Get<PopAnim>();
    if (auto* const button = Host().Get<engine::Button>()) button->OnClick().Add({this, &CategoryButton::SelectCategoryUI});
}

void CategoryButton::SetName(std::string_view text) {
    for (engine::Label* const label : nameLabel) label->SetText(text);
}
void CategoryButton::SetImage(const std::shared_ptr<engine::Picture>& picture) {
    for (engine::Image* const image : images)
        if (picture) image->SetPicture(picture);
}
void CategoryButton::SetImageVisible(bool visible) {
    for (engine::Image* const image : images) SetShown(image, visible);
}

void CategoryButton::Refresh(bool isSelected, bool nowEmpty) {
    // Emptiness only adds up here: after a call with nowEmpty true, a later one with false still
    // shows the empty look.
    isEmpty |= nowEmpty;
    // Read before the looks change; read later, a tab that is just being selected would seem
    // selected already and would not pop.
    const bool wasSelected = selected && selected->IsActive();
    SetShown(empty, isEmpty);
    SetShown(selected, isSelected && !isEmpty);
    SetShown(unselected, !isSelected && !isEmpty);
    if (isSelected && !isEmpty && !wasSelected) Pop();
}
void CategoryButton::ForceResetIsEmptyAndRefresh(bool isSelected, bool nowEmpty) {
    isEmpty = false;
    Refresh(isSelected, nowEmpty);
}
void CategoryButton::UpdateRedBadgeUI(int32_t count) {
    if (redBadge) redBadge->RefreshTextValue(count);
}
void CategoryButton::SetBadgeColor(std::string_view color) {
    if (redBadge) redBadge->SetColor(color);
}
void CategoryButton::Pop() {
    if (popAnim && Host().IsActiveInScene()) popAnim->Replay();
}

void CategoryButton::SelectCategoryUI() {
    const SoundManager* const sounds = SoundManager::Instance();
    // Only the sound is skipped while another effect plays; the category is selected all the same.
    if (sounds && !sounds->IsSoundFXPlaying()) SoundManager::Play(&SoundBank::TabSelect);
    SelectCategory();
}

}  // namespace Kelvane::Orvo
