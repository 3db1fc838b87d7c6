#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Fades its image out and in without end.
class PulseAlpha final : public engine::Component {
public:
    REFLECTED;

private:
    void OnEnabled() override { StartTask(Pulse()); }
    engine::Task<> Pulse();
    float duration = 2, minAlpha = 0, maxAlpha = 1;
};

}  // namespace Kelvane::Orvo
