#pragma once
#include <memory>
#include <string>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/resources/Asset.h"

namespace engine {
class Material;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

// The looks of the game's buttons: a ground and the material of the label on it (none: the default one).
class ButtonSpriteReference final : public engine::Asset {
public:
    REFLECTED;
    // The ground is the theme's button in the style's colour, so that it fits the buttons that have no style.
    struct SpriteMaterial {
        REFLECTED;
        std::shared_ptr<engine::Picture> sprite;
        std::shared_ptr<engine::Material> fontMaterial;
        void AfterRead();

    private:
        std::string color, materialPath;
    };
    static constexpr const char* BUTTON_SPRITE_REFERENCE = "DataSets/ButtonSpriteReference";
    static const ButtonSpriteReference& GetLoadedReference();

    SpriteMaterial greenButton, redButton, blueButton, greyButton, darkPurpleButton;
};

}  // namespace Kelvane::Orvo
