#pragma once
#include <memory>

#include "engine/core/Object.h"

namespace engine {
class Camera;
class Image;
class SceneObject;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

struct BaseCardData;

// A card's model, turning in front of a camera of its own, as the picture on the card. It goes with this object.
class CardModelPreview final : public engine::Object {
public:
    static bool IsUsedBy(const BaseCardData& card);
    CardModelPreview(const BaseCardData& card, const engine::Template& cameraTemplate, engine::Image& picture);
    ~CardModelPreview() override;

private:
    engine::Ref<engine::SceneObject> model;
    engine::Ref<engine::Camera> camera;
};

}  // namespace Kelvane::Orvo
