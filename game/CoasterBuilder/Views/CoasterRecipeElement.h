#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

// The picture of one card in the list of what a blueprint is made of.
class CoasterRecipeElement final : public engine::Component {
public:
    REFLECTED;
    void AssignSprite(const std::shared_ptr<engine::Picture>& sprite);  // none: it keeps the one that it has

private:
    engine::Image* image = nullptr;
};

}  // namespace Kelvane::Orvo
