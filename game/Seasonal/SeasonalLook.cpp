/*
 * Looks up how a season looks in a set loaded from a data file, and puts its pictures on images
 * and its names into texts.
 */
#include "game/Seasonal/SeasonalLook.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/resources/DataAsset.h"
#include "engine/ui/Image.h"
#include "game/L10N/Localization.h"
#include "game/UI/DataSets/LoadedDataSet.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalLook, season, color, logo, background, banner, pack, pass, entertainer, loadingScreen, theme, entertainers, lawn, meadow,
        snow)
REFLECT(SeasonalLooks, looks)

static const bool registered = engine::RegisterDataAsset<SeasonalLooks>();
static engine::PerRun<std::shared_ptr<SeasonalLooks>> loadedLooks;

// The caller gets a reference in either case: to an entry of the loaded set, or to one shared
// default look with white colours, no snow and empty paths.
const SeasonalLook& SeasonalLook::Of(FilterEnum season) {
    static const SeasonalLook NONE;
    const SeasonalLook* const found = FindEntry(GetLoadedCopy(loadedLooks, "DataSets/SeasonalLooks").looks, &SeasonalLook::season, season,
                                                "There is no look for the season ");
    return found ? *found : NONE;
}

void SeasonalLook::Show(engine::Image* logoImage, engine::Image* backgroundImage, engine::Image* bannerImage) const {
    Show(logoImage, logo);
    Show(backgroundImage, background);
    Show(bannerImage, banner);
}
void SeasonalLook::Show(engine::Image* image, const std::string& picture) {
    // Screens pass null for an image they lack; then no picture is loaded either.
    if (image) image->SetPicture(engine::Assets::Load<engine::Picture>(picture));
}

// Both names are keys themselves, so they are translated before they go into the text.
std::string SeasonalLook::Format(const std::string& key) const {
    return Localization::Instance()->GetFormatted(key, Localized(theme), Localized(entertainers));
}

}  // namespace Kelvane::Orvo
