#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class Countdown;

// Says that rewards count double now, and for how long. Part of the missions' screen; not there otherwise.
class DoubleRewardWidget final : public engine::Component {
public:
    REFLECTED;

private:
    void OnEnabled() override;

    engine::Label* titleText = nullptr;  // another one for weekends than for single days
    Countdown* endsIn = nullptr;
};

}  // namespace Kelvane::Orvo
