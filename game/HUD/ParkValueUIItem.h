#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// A line of the bubble that tells what the park is worth.
class ParkValueUIItem final : public engine::Component {
public:
    REFLECTED;
    void Show();
    void Hide();

private:
    engine::SceneObject *icon = nullptr, *label = nullptr, *amount = nullptr;
};

}  // namespace Kelvane::Orvo
