#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/SceneObject.h"

namespace engine {
class LineRenderer;
}

namespace Kelvane::Orvo {

// Keeps lines stretched between two objects each, such as ropes.
class LineRendererController final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnUpdate() override;

private:
    std::vector<engine::LineRenderer*> LineRenderers;
    std::vector<engine::SceneObject*> LinerenderBottomPosition, LinerenderTopPosition;  // of the line at the same place
};

}  // namespace Kelvane::Orvo
