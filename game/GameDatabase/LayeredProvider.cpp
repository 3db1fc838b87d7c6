/*
 * Looks a table up in a list of providers, from front to back. FindTable hands the compactor a
 * callback that asks one more layer per call, so the compactor decides how far down the search
 * goes.
 */
#include "game/GameDatabase/LayeredProvider.h"

namespace Kelvane::Orvo {

std::shared_ptr<const void> FirstNonNullFoundCompactor::Compact(const RowKind&, const NextLayer& next) {
    std::shared_ptr<const void> table;
    // The test of the table comes first, so no layer behind the first hit is asked. If the second
    // of three layers answers, the third is left alone.
    while (!table && next(table)) {
    }
    return table;
}

LayeredProvider::LayeredProvider(Layers layers, NotFoundAction action, std::unique_ptr<IGameDataCompactor> compactor)
    : providers(std::move(layers)), notFoundAction(std::move(action)), layerCompactor(std::move(compactor)) {}

std::shared_ptr<LayeredProvider> LayeredProvider::CreateFromExpandBottom(const Layers& more, NotFoundAction action) const {
    Layers layers = providers;
    // The added layers go to the end and so are asked last. The new provider gets the default
    // compactor and the action passed in, not this one's.
    layers.insert(layers.end(), more.begin(), more.end());
    return std::make_shared<LayeredProvider>(std::move(layers), std::move(action));
}

std::shared_ptr<const void> LayeredProvider::FindTable(const RowKind& kind, std::string_view dataKey) {
    size_t asked = 0;
    auto table = layerCompactor->Compact(kind, [&](std::shared_ptr<const void>& answer) {
        if (asked == providers.size()) return false;
        answer = providers[asked++]->FindTable(kind, dataKey);
        return true;
    });
    if (!table) notFoundAction(kind.type, std::string(dataKey));
    return table;
}

}  // namespace Kelvane::Orvo
