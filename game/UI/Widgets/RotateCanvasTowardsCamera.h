#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/ui/Text.h"

namespace Kelvane::Orvo {

// Keeps a panel that stands in the world parallel to the screen.
class RotateCanvasTowardsCamera : public engine::Component {
public:
    REFLECTED;

private:
    void OnUpdate() override;
};

// The same for a label.
class RotateTextTowardsCamera final : public RotateCanvasTowardsCamera {
public:
    REFLECTED;
    engine::RichText* text = nullptr;
};

}  // namespace Kelvane::Orvo
