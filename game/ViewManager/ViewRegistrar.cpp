#include "game/ViewManager/ViewRegistrar.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "engine/resources/Assets.h"
#include "engine/resources/DataAsset.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(LayerRecord, layerName, isOverlay, additionalShaderChannels, canvasLayer, isRaycastable, needsPark)
REFLECT(ViewRecord, viewID, layer, view, isDialog, keepAlive, loadedFromBundle, bundlePath, ofPark, ofGame, building, besideSelection)
REFLECT(ViewRegistrar, layers, viewRecords)

static const bool registered = engine::RegisterDataAsset<ViewRegistrar>();

void ViewRecord::AfterRead() { id = engine::TextHash(viewID); }

// The screen's row, or none, and those of all layers.
static std::pair<const ViewRecord*, std::shared_ptr<const ViewRegistrar>> Find(int32_t view) {
    const auto all = engine::Assets::Load<ViewRegistrar>(ViewRegistrar::PATH);
    if (!all) return {};
    const auto found = std::ranges::find(all->viewRecords, view, &ViewRecord::id);
    return {found == all->viewRecords.end() ? nullptr : &*found, all};
}
bool ViewRegistrar::Is(int32_t view, Trait trait) {
    const auto [record, all] = Find(view);
    return record && record->*trait;
}
bool ViewRegistrar::NeedsPark(int32_t view) {
    const auto [record, all] = Find(view);
    return record && !record->isDialog && all->layers.at(static_cast<size_t>(record->layer)).needsPark;
}
bool ViewRegistrar::IsAnyOpen(Trait trait) {
    return std::ranges::any_of(ViewManager::Instance().GetActiveViews(), [=](int32_t view) { return Is(view, trait); });
}
bool ViewRegistrar::IsNothingOpenBut(Trait trait) {
    return std::ranges::all_of(ViewManager::Instance().GetActiveViews(), [=](int32_t view) { return Is(view, trait); });
}

}  // namespace Kelvane::Orvo
