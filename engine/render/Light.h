#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {

// The sun, shining along its object's forward direction, and the light that comes from all sides. Scenes without one are lit by a sun of
// their own.
class Light : public Component {
    REFLECTED;

public:
    static Light* Main();  // the first that is active and enabled

    Color color{1.0f, 0.94f, 0.80f, 1};
    float intensity = 0.48f;
    Color ambient{0.61f, 0.63f, 0.70f, 1};
    bool castsShadows = true;

protected:
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace engine
