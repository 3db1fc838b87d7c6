#pragma once
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"
#include "game/L10N/LocalizationTypes.h"

namespace engine {
class Font;
}

namespace Kelvane::Orvo {

// The fonts that stand behind the common one for the characters it lacks. Only those of the player's language are loaded.
class LocalizedFonts final : public engine::Asset {
public:
    REFLECTED;
    static constexpr const char* PATH = "UI/LocalizedFonts";
    struct LocalizedFontAssetPaths {
        REFLECTED;
        Language language = Language::English;
        std::vector<std::string> fontAssetPaths;
    };

    void LoadFonts(Language language);
    void UnloadAllNonCommonFonts();

private:
    std::vector<std::string> commonFallbackFonts;  // always behind the language's own
    std::vector<LocalizedFontAssetPaths> localizedFontAssetPaths;
    std::vector<std::shared_ptr<engine::Font>> activeFallbackAssets;  // the language's own
};

}  // namespace Kelvane::Orvo
