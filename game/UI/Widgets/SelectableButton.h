#pragma once
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
}  // namespace engine

namespace Kelvane::Orvo {

// A tab that changes its colours, and cannot be pressed while it is chosen. UI::SelectableButton is another one.
class SelectableButton final : public engine::Component {
public:
    REFLECTED;
    void SetSelected() { Show(true); }
    void SetUnselected() { Show(false); }

private:
    void OnCreated() override;
    void Show(bool selected);

    std::vector<engine::Image*> mainImages, secondaryImages;
    engine::Color colorSelected, colorUnselected;
    engine::Button* button = nullptr;
};

}  // namespace Kelvane::Orvo
