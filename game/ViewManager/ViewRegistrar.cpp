/*
 * Describes the records of layers and screens for reading from a data asset, and answers questions
 * about a view by its id. The lookups go through Find, which searches the loaded list, so an id
 * without a record has no trait. The questions about open views combine these records with the
 * ViewManager's list of active ids.
 */
#include "game/ViewManager/ViewRegistrar.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "engine/records/Enum.h"
#include "engine/resources/Assets.h"
#include "engine/resources/DataAsset.h"
#include "game/ViewManager/ViewManager.h"

REFLECT_ENUM(Kelvane::Orvo::ScreenSounds, Popup, Menu, Level, None)
REFLECT_ENUM(Kelvane::Orvo::HudLeft, All, AllButIcons, Values, Nothing)
REFLECT_ENUM(Kelvane::Orvo::MarkersLeft, All, AllButThoughts, Nothing)

namespace Kelvane::Orvo {

// The id of a ViewRecord isn't listed, because AfterRead derives it from viewID.
REFLECT(LayerRecord, layerName, isOverlay, additionalShaderChannels, canvasLayer, isRaycastable, needsPark)
REFLECT(ViewRecord, viewID, layer, view, isDialog, keepAlive, loadedFromBundle, bundlePath, ofPark, ofGame, building, besideSelection,
        sounds, hud, markers)
REFLECT(ViewRegistrar, layers, viewRecords)

static const bool registered = engine::RegisterDataAsset<ViewRegistrar>();

// Must be the same hash that ViewManager::RegisterViews uses, or Find would miss the registered
// views.
void ViewRecord::AfterRead() { id = engine::TextHash(viewID); }

// With its list, which lives as long as it does.
std::shared_ptr<const ViewRecord> ViewRegistrar::Find(int32_t view) {
    const auto all = engine::Assets::Load<ViewRegistrar>(PATH);
    if (!all) return nullptr;
    const auto found = std::ranges::find(all->viewRecords, view, &ViewRecord::id);
    return found == all->viewRecords.end() ? nullptr : std::shared_ptr<const ViewRecord>(all, &*found);
}
bool ViewRegistrar::Is(int32_t view, Trait trait) {
    const auto record = Find(view);
    return record && (*record).*trait;
}
bool ViewRegistrar::NeedsPark(int32_t view) {
    const auto record = Find(view);
    // Dialogs are ruled out first: their layer may be -1, for which at() would throw.
    return record && !record->isDialog &&
           engine::Assets::Load<ViewRegistrar>(PATH)->layers.at(static_cast<size_t>(record->layer)).needsPark;
}
bool ViewRegistrar::IsAnyOpen(Trait trait) {
    return std::ranges::any_of(ViewManager::Instance().GetActiveViews(), [=](int32_t view) { return Is(view, trait); });
}
// Also true when nothing is open; one open view without a record makes it false.
bool ViewRegistrar::IsNothingOpenBut(Trait trait) {
    return std::ranges::all_of(ViewManager::Instance().GetActiveViews(), [=](int32_t view) { return Is(view, trait); });
}

}  // namespace Kelvane::Orvo
