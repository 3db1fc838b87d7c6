#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {

// What shadows may cost on this device, whatever shines.
struct ShadowQuality {
    // Whether their edges are hard, or soft through 4 or 12 looks around each point.
    enum class Edges { Hard, Soft, Softest };
    Edges edges = Edges::Softest;
    float distance = 600;  // from the camera, where the last ones have faded; 0: no shadows
    int pictures = 1;      // that share their shadows; with more, those of what moves lag a little
};

// The sun, shining along its object's forward direction, and the light that comes from all sides. Scenes without one are lit by a sun of
// their own.
class Light : public Component {
    REFLECTED;

public:
    static Light* Main();  // the first that is active and enabled
    static ShadowQuality& Shadows();

    Color color{1.0f, 0.88f, 0.66f, 1};
    float intensity = 0.60f;
    Color ambient{0.56f, 0.595f, 0.72f, 1};
    bool castsShadows = true;
    float softness = 0.6f;  // how far the soft edge of a shadow reaches, in units
    float night = 0;        // how much what glows does, and how bright the lamps are; from 0 to 1
    float snow = 0;         // how much of it lies on all that stands above the ground, looks up and has no picture; from 0 to 1

protected:
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace engine
