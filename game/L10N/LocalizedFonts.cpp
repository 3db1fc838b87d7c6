/*
 * Loads the fallback fonts of one language and hangs them behind the theme's common font.
 * LoadFonts adds to the list of active fonts without emptying it, so UnloadAllNonCommonFonts has
 * to run before another language is loaded.
 */
#include "game/L10N/LocalizedFonts.h"

#include "engine/render/Font.h"
#include "engine/resources/DataAsset.h"
#include "engine/ui/Theme.h"

namespace Kelvane::Orvo {

REFLECT(LocalizedFonts::LocalizedFontAssetPaths, language, fontAssetPaths)
REFLECT(LocalizedFonts, commonFallbackFonts, localizedFontAssetPaths)
static const bool registered = engine::RegisterDataAsset<LocalizedFonts>();

namespace {

// The common font is the theme's; it knows its bold letters itself.
void SetFallbacks(const std::vector<std::shared_ptr<engine::Font>>& fallbacks) {
    if (const auto common = engine::Theme::Current().LoadFont()) common->fallbacks = fallbacks;
}

}  // namespace

void LocalizedFonts::LoadFonts(Language language) {
    for (const LocalizedFontAssetPaths& entry : localizedFontAssetPaths)
        if (entry.language == language)
            for (const std::string& path : entry.fontAssetPaths)
                if (auto font = engine::Assets::Load<engine::Font>(path)) activeFallbackAssets.push_back(std::move(font));
    // A copy, so that the common fallbacks stay out of the list that is unloaded later. The
    // language's own fonts come first.
    auto fallbacks = activeFallbackAssets;
    for (const std::string& path : commonFallbackFonts)
        if (auto font = engine::Assets::Load<engine::Font>(path)) fallbacks.push_back(std::move(font));
    SetFallbacks(fallbacks);
}

void LocalizedFonts::UnloadAllNonCommonFonts() {
    // The common font lets go of its fallbacks before they are unloaded. The exchange empties the
    // list, so a second call unloads nothing.
    SetFallbacks({});
    for (const auto& font : std::exchange(activeFallbackAssets, {})) engine::Assets::Unload(font);
}

}  // namespace Kelvane::Orvo
