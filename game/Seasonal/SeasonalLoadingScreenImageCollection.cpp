/*
 * Marks the lookup of a season's loading picture as not built yet; there is none to return.
 */
#include "game/Seasonal/SeasonalLoadingScreenImageCollection.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

std::shared_ptr<engine::Picture> SeasonalLoadingScreenImageCollection::GetSeasonalLoadingScreen(FilterEnum) {
    NOT_BUILT_YET("the loading pictures of the seasons");
    return nullptr;
}

}  // namespace Kelvane::Orvo
