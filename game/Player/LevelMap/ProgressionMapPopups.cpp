/*
 * Fills the two panels that a tap on the map of levels can open: the details of one thing, and the
 * list of cards that found no place there. The data travels as view parameters through
 * ModalPanelsManager and arrives in UpdateView as engine::Data. There it is asked for by its exact
 * type, and data of another type leaves the panel as it was.
 */
#include "game/Player/LevelMap/ProgressionMapPopups.h"

#include <utility>
#include <vector>

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/L10N/Localization.h"
#include "game/Player/LevelMap/ProgressionMapSet.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ProgressionMapCardInfoPopup, title, subTitle, description, icon)
REFLECT_BASE(Kelvane::Orvo::ProgressionMapCardInfoPopup, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ProgressionMapCardInfoPopup, UI_Close)

REFLECT(Kelvane::Orvo::ProgressionMapExtraCardMenuView, unlockLevelText, cards)
REFLECT_BASE(Kelvane::Orvo::ProgressionMapExtraCardMenuView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ProgressionMapExtraCardMenuView, UI_Close)

namespace Kelvane::Orvo {

void ProgressionMapCardInfoPopup::Open(ProgressionRewardDetailsData details) {
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {.viewID = View::ProgressionMapCardInfoPopup, .viewParameters = std::move(details)});
}
void ProgressionMapCardInfoPopup::UpdateView(const engine::Data& data) {
    const auto* const details = data.As<ProgressionRewardDetailsData>();
    if (!details) return;
    if (icon && details->picture) icon->SetPicture(details->picture);
    // The icon is hidden where there is no picture, since the check above leaves whatever picture
    // the icon held before.
    SetShown(icon, details->picture != nullptr);
    SetText(title, details->title);
    SetTextOrHide(subTitle, details->subTitle);
    SetText(description, details->description);
}

void ProgressionMapExtraCardMenuView::UpdateView(const engine::Data& data) {
    const auto* const shown = data.As<std::vector<std::shared_ptr<BaseCardData>>>();
    if (!shown || shown->empty() || !cards) return;
    // The first card's level stands for the whole list, which the map fills from a single level. A
    // levelUnlock of 0 is shown as level 1.
    SetText(unlockLevelText, Localization::Instance()->GetFormatted("view__park_entity_selection__level_required",
                                                                    std::max(1, shown->front()->levelUnlock)));
    const auto items = cards->Resize<ProgressionMapItem>(shown->size());
    for (size_t i = 0; i < items.size(); ++i) items[i]->ShowCard((*shown)[i]);
}

}  // namespace Kelvane::Orvo
