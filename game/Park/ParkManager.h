#pragma once
#include <memory>

#include "game/Core/Start/GameStatusEnum.h"
#include "game/Core/Start/Manager.h"
#include "game/Park/World/World.h"

namespace Kelvane::Orvo {

class PlayerBasicInfo;

// Opens a park, owns what belongs to it while it is open, and closes it again.
class ParkManager final : public engine::Object, public Manager<ParkManager, Lifetime::Park> {
public:
    // Sets the park's size and where the player is, then loads its scene.
    static void LoadPark(GameStatusEnum park);
    void PrepareToExitPark();
    void UnselectCurrentParkEntity();
    void WriteValues(PlayerBasicInfo& player) const;  // what the park is worth, and the scores in its mini-games
    void ShowMarkers();                               // and the thought bubbles, after a screen that had hidden them

    std::shared_ptr<World> worldObject;
};

}  // namespace Kelvane::Orvo
