#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// A button that leads to one sub-category of the build menu. It is dark when there is nothing behind it.
class ParkEntityDataFilterButton final : public engine::Component {
public:
    REFLECTED;
    void Darken();
    void LightUp();
    bool IsEmpty() const;  // it is not lit
    void UI_ButtonTapped();

private:
    engine::Image* filterIcon = nullptr;
    engine::Label* hiddenTitleText = nullptr;
    SubCategoryEnum subCategory{};
};

}  // namespace Kelvane::Orvo
