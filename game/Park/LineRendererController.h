#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

// Keeps lines stretched between two objects each, such as ropes. A line is an object that reaches one unit along its own z.
class LineRendererController final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnUpdate() override;

private:
    std::vector<engine::Ref<engine::SceneObject>> lines, bottoms, tops;  // of the line at the same place
};

}  // namespace Kelvane::Orvo
