#pragma once
#include <cstddef>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Switches the children of its object on one after the other, so that they don't all begin in one frame.
class ProgressiveActivator final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnUpdate() override;

private:
    float offsetDuration = -1;  // seconds between two; below 0 one comes each frame
    float offsetTimer = -1;
    size_t child = 0;  // the next one
};

}  // namespace Kelvane::Orvo
