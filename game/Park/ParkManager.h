#pragma once
#include "engine/core/Object.h"
#include "game/Core/GameStatusEnum.h"

namespace Kelvane::Orvo {

// Opens a park, owns what lives in it while it is open, and closes it again.
class ParkManager final : public engine::Object {
public:
    static ParkManager* Instance();  // none while no park is open
    // Sets the park's size and where the player is, then loads its scene.
    static void LoadPark(GameStatusEnum park);
    void PrepareToExitPark();
};

}  // namespace Kelvane::Orvo
