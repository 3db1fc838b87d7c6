#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class ParticleSystem;
}

namespace Kelvane::Orvo {

// The colours and the pace of a firework, which the player sets for each. A change is shown at once, and saved by who makes it.
class FireworkEmitters final : public engine::Component {
public:
    REFLECTED;
    void Initialize();  // once its model is there: from the tables, then as the player has set it

    bool isInSync = false;  // all of its card burn alike, until the park is left

    int32_t CurrentParticlesSpeedStep() const { return currentParticlesSpeedStep; }  // 0: off
    void SetCustomParticlesStep(int32_t step);                                       // up to the card's totalSteps, the fastest
    const std::vector<engine::Color>& CustomParticlesColors() const { return customParticlesColors; }  // one for each emitter
    const std::vector<engine::Color>& CustomParticlesDefaultsColors() const { return customParticlesDefaultsColors; }
    void SetCustomParticlesColors(std::vector<engine::Color> colors);  // missing ones are the default
    void SetCustomParticlesColors(const engine::Color& color, size_t particlesIndex);
    void SaveCustomProp() const;

private:
    void Apply();

    std::vector<engine::Ref<engine::ParticleSystem>> customParticlesEmitters;
    std::vector<engine::Color> customParticlesColors, customParticlesDefaultsColors;
    int32_t currentParticlesSpeedStep = 1;
};

}  // namespace Kelvane::Orvo
