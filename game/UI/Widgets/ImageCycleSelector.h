#pragma once
#include <cstddef>
#include <memory>
#include <string_view>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

// Steps through pictures with two arrows, and stops at the ends.
class ImageCycleSelector final : public engine::Component {
public:
    REFLECTED;
    using Sprite = std::shared_ptr<engine::Picture>;
    void Initialize(std::vector<Sprite> sprites, engine::Callback<const Sprite&> onImageCycled);  // called for the first one too
    void SetToSpecificSprite(std::string_view spriteName);                                        // an unknown one changes nothing
    void UI_CycleLeft();
    void UI_CycleRight();
    void UpdateSprite();

private:
    engine::Image* imgSpriteContainer = nullptr;
    engine::Label* txtSpriteAmount = nullptr;
    std::vector<Sprite> spritesToLoad;
    size_t currentSpriteIndex = 0;
    engine::Callback<const Sprite&> onImageCycled;
};

}  // namespace Kelvane::Orvo
