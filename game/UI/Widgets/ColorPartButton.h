#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class PopAnim;
enum class EntityColorParts : int32_t;

// A tab for one part of a building that has its own colour, with a swatch of it.
class ColorPartButton final : public engine::Component {
public:
    REFLECTED;
    void SetColorPartInformation(std::string_view title, EntityColorParts part, const std::shared_ptr<engine::Picture>& picture);
    void SetColorFeedback(const std::shared_ptr<engine::Picture>& swatch, std::optional<engine::Color> color);
    void Refresh(bool isSelected, bool isEmpty);
    PopAnim* GetPopAnim() const { return popAnim; }

private:
    std::vector<engine::Image*> buttonImages, colorFeedbacks;
    engine::Label* titleText = nullptr;
    engine::SceneObject* unselected = nullptr;
    engine::SceneObject* selected = nullptr;
    engine::SceneObject* empty = nullptr;
    PopAnim* popAnim = nullptr;
    EntityColorParts colorPart{};
};

}  // namespace Kelvane::Orvo
