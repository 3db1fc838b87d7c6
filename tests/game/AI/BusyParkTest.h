#pragma once
#include <memory>
#include <string>
#include <vector>

#include "game/AI/PeepSpawner.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstantsTypes.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {

class GuestPeepComponent;

// An open park with streets, rides and guests, built without its editor.
class BusyParkTest : public ParkTest {
protected:
    static void PaintPaths(const std::vector<Point>& tiles, TileTextureType type = TileTextureType::Path);
    static std::vector<Point> Streets();  // from the gate, with a ring
    static std::shared_ptr<ParkEntity> Place(const std::string& card, Point tile);
    static void BuildPark();  // streets with rides, restaurants, toilets and a shop
    static PeepSpawner& Spawner() { return Park::Instance()->GetPeepSpawner(); }
    static std::vector<GuestPeepComponent*> Guests();
};

}  // namespace Kelvane::Orvo
