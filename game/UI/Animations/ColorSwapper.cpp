/*
 * Blends an image and a text between two colours on each update, or puts a special material on the
 * image while enabled, and restores a resting look when disabled.
 */
#include "game/UI/Animations/ColorSwapper.h"

#include "engine/core/Clock.h"
#include "engine/render/Material.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Kelvane::Orvo {

REFLECT(ColorSwapper, image, text, color1, color2, speed, colorSwapperMaterial, defaultMaterial)

void ColorSwapper::OnCreated() {
    swappedImage = (image ? *image : Host()).Get<engine::Image>();
    swappedText = (text ? *text : Host()).Get<engine::RichText>();
    // If the image already wears the swapper material, the configured default is kept; otherwise
    // disabling would put the swapper material back.
    if (swappedImage && swappedImage->GetMaterial() != colorSwapperMaterial) defaultMaterial = swappedImage->GetMaterial();
}

void ColorSwapper::OnEnabled() {
    if (swappedImage && colorSwapperMaterial) swappedImage->SetMaterial(colorSwapperMaterial);
}

void ColorSwapper::OnUpdate() {
    // With a speed of 0.5 the way from color1 to color2 takes two seconds, and so does the way
    // back.
    const engine::Color color = engine::Lerp(color1, color2, engine::PingPong(speed * engine::Clock::Time(), 1));
    if (swappedImage && !colorSwapperMaterial) swappedImage->SetColor(color);
    if (swappedText) swappedText->SetColor(color);
}

void ColorSwapper::OnDisabled() {
    // Without a material the image returns to color1, not to the colour it had before.
    if (swappedImage) colorSwapperMaterial ? swappedImage->SetMaterial(defaultMaterial) : swappedImage->SetColor(color1);
    if (swappedText) swappedText->SetColor(color1);
}

}  // namespace Kelvane::Orvo
