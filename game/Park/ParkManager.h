#pragma once
#include <memory>

#include "game/Park/World.h"

namespace Kelvane::Orvo {

// Owns what belongs to one open park. Lives as long as the park is open.
class ParkManager final : public engine::Object {
public:
    ParkManager();
    static ParkManager* Instance();  // none when no park is open

    void UnselectCurrentParkEntity();

    std::shared_ptr<World> worldObject;
};

}  // namespace Kelvane::Orvo
