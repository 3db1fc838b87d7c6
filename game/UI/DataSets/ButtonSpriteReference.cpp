/*
 * Reads five button looks from a data asset, each as a colour text and a material path. AfterRead
 * turns these into the picture and the material that callers use, so it needs both texts to be
 * filled in before it runs.
 */
#include "game/UI/DataSets/ButtonSpriteReference.h"

#include "engine/render/Material.h"
#include "engine/render/Picture.h"
#include "engine/resources/DataAsset.h"
#include "engine/ui/Theme.h"
#include "game/UI/DataSets/LoadedDataSet.h"

namespace Kelvane::Orvo {

// The path goes by the name "fontMaterial" in the data, while the member of that name holds the
// loaded material.
REFLECT(ButtonSpriteReference::SpriteMaterial, color, materialPath)
REFLECT_NAME(ButtonSpriteReference::SpriteMaterial, materialPath, "fontMaterial")
REFLECT(ButtonSpriteReference, greenButton, redButton, blueButton, greyButton, darkPurpleButton)

static const bool registered = engine::RegisterDataAsset<ButtonSpriteReference>();
static engine::PerRun<std::shared_ptr<ButtonSpriteReference>> loadedReference;

const ButtonSpriteReference& ButtonSpriteReference::GetLoadedReference() { return GetLoadedCopy(loadedReference, BUTTON_SPRITE_REFERENCE); }

void ButtonSpriteReference::SpriteMaterial::AfterRead() {
    // A text that is no colour counts as white, which leaves the theme's picture unchanged.
    const engine::Color tint = engine::ParseColor(color).value_or(engine::Color::WHITE);
    const std::shared_ptr<engine::Picture> white = engine::Theme::Current().ButtonPicture();
    sprite = engine::Make<engine::Picture>(white->Width(), white->Height());
    sprite->border = white->border;
    // Multiplying keeps the shading: a channel of 0.5 under a tint of 0.8 becomes 0.4.
    for (int y = 0; y < white->Height(); ++y)
        for (int x = 0; x < white->Width(); ++x) sprite->SetPixel(x, y, white->Pixel(x, y) * tint);
    sprite->Apply();
    if (!materialPath.empty()) fontMaterial = engine::Assets::Load<engine::Material>(materialPath);
}

}  // namespace Kelvane::Orvo
