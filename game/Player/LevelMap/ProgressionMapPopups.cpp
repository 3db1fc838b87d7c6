#include "game/Player/LevelMap/ProgressionMapPopups.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/RowList.h"

REFLECT(Kelvane::Orvo::ProgressionMapCardInfoPopup, title, subTitle, description, icon)
REFLECT_BASE(Kelvane::Orvo::ProgressionMapCardInfoPopup, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ProgressionMapCardInfoPopup, UI_Close)
REFLECT(Kelvane::Orvo::ProgressionMapExtraCardMenuView, unlockLevelText, cards)
REFLECT_BASE(Kelvane::Orvo::ProgressionMapExtraCardMenuView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ProgressionMapExtraCardMenuView, UI_Close)

namespace Kelvane::Orvo {

void ProgressionMapCardInfoPopup::Open(ProgressionRewardDetailsData) { NOT_BUILT_YET(""); }
void ProgressionMapCardInfoPopup::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }

void ProgressionMapExtraCardMenuView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
