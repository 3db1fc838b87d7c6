#pragma once
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace engine {
class Image;
}

namespace Kelvane::Orvo {

// What makes a season look and sound like itself. All texts of the seasons are common to them and put these two names in.
struct SeasonalLook {
    REFLECTED;
    FilterEnum season{};
    // ---- On screens. Gauges take the colour, the rest are paths of pictures.
    engine::Color color{1, 1, 1, 1};
    std::string logo, background, banner, pack, pass, entertainer, loadingScreen;
    std::string theme, entertainers;  // localization keys: "Christmas", "snowmen"
    // ---- In parks. The ground's own colours are multiplied with them.
    engine::Color lawn{1, 1, 1, 1}, meadow{1, 1, 1, 1};
    float snow = 0;  // from 0 to 1, on roofs and trees

    // One that looks like nothing, with an error line, for a season that has none.
    static const SeasonalLook& Of(FilterEnum season);
    void Show(engine::Image* logo, engine::Image* background, engine::Image* banner) const;  // on a screen that has them
    static void Show(engine::Image* image, const std::string& picture);
    std::string Format(const std::string& key) const;  // the text of the key with {0} theme and {1} entertainers
};

// The looks of all seasons, in the file "DataSets/SeasonalLooks".
class SeasonalLooks final : public engine::Asset {
public:
    REFLECTED;
    std::vector<SeasonalLook> looks;
};

}  // namespace Kelvane::Orvo
