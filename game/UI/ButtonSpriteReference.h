#pragma once
#include <memory>

namespace engine {
class Material;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

// The looks of the game's buttons: a ground and the material of the label on it (none: the default one).
struct ButtonSpriteReference {
    struct SpriteMaterial {
        std::shared_ptr<engine::Picture> sprite;
        std::shared_ptr<engine::Material> fontMaterial;
    };
    SpriteMaterial greenButton, redButton, blueButton, greyButton, darkPurpleButton;

    static const ButtonSpriteReference& GetLoadedReference();
};

}  // namespace Kelvane::Orvo
