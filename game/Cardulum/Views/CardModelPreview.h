#pragma once
#include <memory>

#include "engine/core/Object.h"
#include "engine/core/Task.h"

namespace engine {
class Image;
class SceneObject;
}  // namespace engine

namespace Kelvane::Orvo {

struct BaseCardData;

// A card's model, moving and turning before a camera of its own, in place of the card's picture. It goes with this object.
class CardModelPreview final : public engine::Object {
public:
    static bool IsUsedBy(const BaseCardData& card);
    CardModelPreview(const BaseCardData& card, engine::Image& picture);
    ~CardModelPreview() override;

private:
    static engine::Task<> Show(std::string model, engine::Ref<CardModelPreview> preview);

    engine::Ref<engine::Image> picture;
    engine::Ref<engine::SceneObject> stage;
    engine::TaskHandle loading;
};

}  // namespace Kelvane::Orvo
