/*
 * Declares a component that holds pairs of objects and works through them once per late update.
 */
#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Keeps objects turned towards others.
class ObjectTargeting final : public engine::Component {
public:
    REFLECTED;
    struct Settings {
        REFLECTED;
        engine::Ref<engine::SceneObject> eye, target;
    };

protected:
    void OnLateUpdate() override;

private:
    // Filled through reflection; the class offers no setter.
    std::vector<Settings> targetSettings;
};

}  // namespace Kelvane::Orvo
