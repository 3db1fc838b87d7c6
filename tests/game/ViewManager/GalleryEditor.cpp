/*
 * Names the fields of StatTooltip and HeatmapsView for the engine's reflection, and the operations
 * of HeatmapsView, so they can be reached by name.
 */
#include "tests/game/ViewManager/GalleryEditor.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"

namespace Kelvane::Orvo::Gallery {

REFLECT(StatTooltip, bubble, tooltipName, tooltipDescription)


REFLECT(HeatmapsView, gradientImage, gradientArea, categoryList, categoryToggle, heatmapsTypeSprites, questionMark, categoryButtons,
        totalAmountLabelText, totalAmountValueText, loadingOverlay)
REFLECT_OPERATIONS(HeatmapsView, UI_CloseButton, UI_ShowHeatmapTooltip)

}  // namespace Kelvane::Orvo::Gallery
