/*
 * Keeps a list of pictures and an index into it. Starting, jumping by name and stepping with the
 * arrows all end in UpdateSprite, which writes the counter, sets the picture and tells the
 * listener.
 */
#include "game/UI/Widgets/ImageCycleSelector.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "engine/render/Picture.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ImageCycleSelector, imgSpriteContainer, txtSpriteAmount, spritesToLoad)
REFLECT_OPERATIONS(Kelvane::Orvo::ImageCycleSelector, UI_CycleLeft, UI_CycleRight)

namespace Kelvane::Orvo {

void ImageCycleSelector::Initialize(std::vector<Sprite> sprites, engine::Callback<const Sprite&> onCycled) {
    spritesToLoad = std::move(sprites);
    onImageCycled = std::move(onCycled);
    // Reset before UpdateSprite, since the old index may lie past the end of a shorter list.
    currentSpriteIndex = 0;
    UpdateSprite();
}

void ImageCycleSelector::SetToSpecificSprite(std::string_view spriteName) {
    const auto found = std::ranges::find(spritesToLoad, spriteName, [](const Sprite& sprite) { return sprite->Path(); });
    // An unknown name keeps the index, but the listener still hears of the current picture again.
    if (found != spritesToLoad.end()) currentSpriteIndex = static_cast<size_t>(found - spritesToLoad.begin());
    UpdateSprite();
}
void ImageCycleSelector::UI_CycleLeft() {
    if (currentSpriteIndex == 0) return;
    --currentSpriteIndex;
    UpdateSprite();
}
void ImageCycleSelector::UI_CycleRight() {
    // Adding on the left keeps an empty list harmless: size() - 1 would wrap around.
    if (currentSpriteIndex + 1 >= spritesToLoad.size()) return;
    ++currentSpriteIndex;
    UpdateSprite();
}

void ImageCycleSelector::UpdateSprite() {
    // With no pictures the old text and picture stay, and the listener is not called.
    if (spritesToLoad.empty()) return;
    const Sprite& sprite = spritesToLoad[currentSpriteIndex];
    SetText(txtSpriteAmount, engine::Format("{0}  / {1}", currentSpriteIndex + 1, spritesToLoad.size()));
    if (imgSpriteContainer) imgSpriteContainer->SetPicture(sprite);
    onImageCycled(sprite);
}

}  // namespace Kelvane::Orvo
