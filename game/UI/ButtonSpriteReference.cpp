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
    const std::shared_ptr<engine::Picture> white = engine::Theme::Current().ButtonPicture();
    auto tinted = engine::Make<engine::Picture>(white->Width(), white->Height());
    tinted->border = white->border;
    for (int y = 0; y < white->Height(); ++y)
        for (int x = 0; x < white->Width(); ++x) {
            const uint32_t p = white->Pixels()[static_cast<size_t>(y * white->Width() + x)];
            const auto part = [p](int byte) { return static_cast<float>(p >> (8 * byte) & 0xFF) / 255; };
            tinted->SetPixel(x, y, engine::Color{part(0), part(1), part(2), part(3)} * color);
        }
    tinted->Apply();
    return tinted;
}

}  // namespace

const ButtonSpriteReference& ButtonSpriteReference::GetLoadedReference() {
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
