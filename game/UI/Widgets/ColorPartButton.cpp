/*
 * Fills a tab with its title, picture and colour swatch, and shows it as empty, selected or
 * unselected. Each Refresh goes by its arguments alone, so an earlier empty state doesn't linger,
 * and empty wins over selected.
 */
#include "game/UI/Widgets/ColorPartButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/ParkEditor/ColorSelectionHUDViewTypes.h"
#include "game/UI/Animations/PopAnim.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ColorPartButton, buttonImages, colorFeedbacks, titleText, unselected, selected, empty, popAnim)

namespace Kelvane::Orvo {

void ColorPartButton::SetColorPartInformation(std::string_view title, EntityColorParts part,
                                              const std::shared_ptr<engine::Picture>& picture) {
    colorPart = part;
    // The title is a localization key, not the text to show.
    SetText(titleText, Localized(std::string(title)));
    if (picture)
        for (engine::Image* const image : buttonImages) image->SetPicture(picture);
}
void ColorPartButton::SetColorFeedback(const std::shared_ptr<engine::Picture>& swatch, std::optional<engine::Color> color) {
    // Swatch and colour are independent: whichever is not given stays as it was.
    for (engine::Image* const image : colorFeedbacks) {
        if (swatch) image->SetPicture(swatch);
        if (color) image->SetColor(*color);
    }
}

void ColorPartButton::Refresh(bool isSelected, bool isEmpty) {
    // Worked out before the looks change, as it asks whether the tab was not yet shown as
    // selected; refreshing a selected tab again doesn't replay the pop.
    const bool pops = isSelected && !isEmpty && selected && !selected->IsActive() && Host().IsActiveInScene();
    SetShown(empty, isEmpty);
    SetShown(selected, !isEmpty && isSelected);
    SetShown(unselected, !isEmpty && !isSelected);
    if (pops && popAnim) popAnim->Replay();
}

}  // namespace Kelvane::Orvo
