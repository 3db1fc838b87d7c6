/*
 * Makes the five button looks at run time by multiplying the theme's button picture with a colour
 * each. The first call of GetLoadedReference fills the store, and later ones return the same looks
 * without drawing them again.
 */
#include "game/UI/ButtonSpriteReference.h"

#include <optional>

#include "engine/core/PerRun.h"
#include "engine/render/Picture.h"
#include "engine/ui/Theme.h"

namespace Kelvane::Orvo {
namespace {

engine::PerRun<std::optional<ButtonSpriteReference>> loadedReference;

// The theme's button in another colour.
std::shared_ptr<engine::Picture> Tinted(const engine::Color& color) {
    // The tint goes into a new picture, since the theme's own one is shared and must stay as it
    // is.
    const std::shared_ptr<engine::Picture> white = engine::Theme::Current().ButtonPicture();
    auto tinted = engine::Make<engine::Picture>(white->Width(), white->Height());
    tinted->border = white->border;
    // Pixel by pixel, so shading survives: a channel of 0.5 under a tint of 0.6 becomes 0.3.
    for (int y = 0; y < white->Height(); ++y)
        for (int x = 0; x < white->Width(); ++x) tinted->SetPixel(x, y, white->Pixel(x, y) * color);
    tinted->Apply();
    return tinted;
}

}  // namespace

const ButtonSpriteReference& ButtonSpriteReference::GetLoadedReference() {
    // The theme's colours are read only while the store is empty, so a later change of theme does
    // not reach pictures already made.
    if (!*loadedReference) {
        const engine::Theme& theme = engine::Theme::Current();
        *loadedReference = {.greenButton = {Tinted(theme.buttonColor)},
                            .redButton = {Tinted(theme.warningButtonColor)},
                            .blueButton = {Tinted(theme.secondButtonColor)},
                            .greyButton = {Tinted({0.6f, 0.6f, 0.62f, 1})},
                            .darkPurpleButton = {Tinted({0.33f, 0.17f, 0.45f, 1})}};
    }
    return **loadedReference;
}

}  // namespace Kelvane::Orvo
