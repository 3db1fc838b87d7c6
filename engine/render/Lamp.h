#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/SceneObject.h"

namespace engine {

// Throws a soft pool of light onto all that stands around it, as bright as the night is dark. Switched off it is dark.
class Lamp final : public Component, public PlaceWatcher {
    REFLECTED;

public:
    static const std::vector<Lamp*>& All();  // that are active and enabled
    static uint32_t Version();               // another number after any of them has changed

    const Color& GetColor() const { return color; }
    void SetColor(const Color& c);
    float GetReach() const { return reach; }  // of the pool, in units of its object
    void SetReach(float r);

    void PlaceChanged() override;

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    Color color{1.0f, 0.91f, 0.64f, 1};
    float reach = 24;
};

}  // namespace engine
