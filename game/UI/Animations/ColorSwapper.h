#pragma once
#include <memory>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Material;
class RichText;
}  // namespace engine

namespace Kelvane::Orvo {

// Lets the colour of an image and a text go to and fro between two. With a material of its own the image leaves that to it.
class ColorSwapper final : public engine::Component {
public:
    REFLECTED;

private:
    void OnCreated() override;
    void OnEnabled() override;
    void OnUpdate() override;
    void OnDisabled() override;

    engine::Ref<engine::SceneObject> image, text;  // what has them; none: its own object
    engine::Color color1, color2;
    float speed = 0;
    std::shared_ptr<engine::Material> colorSwapperMaterial, defaultMaterial;

    engine::Ref<engine::Image> swappedImage;
    engine::Ref<engine::RichText> swappedText;
};

}  // namespace Kelvane::Orvo
