#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Turns steadily, to show that the game is at work.
class LoadingSpinner final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnUpdate() override;
};

}  // namespace Kelvane::Orvo
