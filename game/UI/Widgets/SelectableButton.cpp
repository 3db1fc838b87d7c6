/*
 * Colours two groups of images in opposite ways and makes the button unpressable while selected.
 * OnCreated takes the button on the same object if none was set, and Show applies either state in
 * full.
 */
#include "game/UI/Widgets/SelectableButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"

REFLECT(Kelvane::Orvo::SelectableButton, mainImages, secondaryImages, colorSelected, colorUnselected, button)

namespace Kelvane::Orvo {

void SelectableButton::OnCreated() {
    if (!button) button = Host().Get<engine::Button>();
}

void SelectableButton::Show(bool selected) {
    for (engine::Image* const image : mainImages) image->SetColor(selected ? colorSelected : colorUnselected);
    for (engine::Image* const image : secondaryImages) image->SetColor(selected ? colorUnselected : colorSelected);
    if (button) button->SetInteractable(!selected);
}

}  // namespace Kelvane::Orvo
