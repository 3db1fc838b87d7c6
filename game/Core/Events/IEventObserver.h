#pragma once
#include "engine/core/Data.h"
#include "game/Core/Events/Event.h"

namespace Kelvane::Orvo {

// Whoever hears events. Its class is an engine::Object as well, so the bus notices when it goes.
class IEventObserver {
public:
    virtual ~IEventObserver() = default;
    virtual void HandleEvent(const Event& gameEvent, const engine::Data& data) = 0;
};

}  // namespace Kelvane::Orvo
