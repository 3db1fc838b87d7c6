#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "game/Core/Maths/Point.h"
#include "game/Park/ParkConstantsTypes.h"

namespace Kelvane::Orvo {

class ParkEntity;
struct BaseCardData;

// Builds in the open park without touches, prices and limits: for tests, benches, and whoever wants to see a park at once.
namespace ParkBuilder {

void UnlockLand();
void PaintPaths(const std::vector<Point>& tiles, TileTextureType type = TileTextureType::Path);
std::shared_ptr<ParkEntity> Place(const std::shared_ptr<BaseCardData>& card, Point tile);
std::shared_ptr<ParkEntity> Place(const std::string& card, Point tile);
// With a track and running trains. They need COASTER_SIZE tiles around COASTER_STATION.
std::shared_ptr<ParkEntity> PlaceCoaster(const std::shared_ptr<BaseCardData>& card, Point tile);
inline constexpr Point COASTER_SIZE{6, 13}, COASTER_STATION{4, 2};

// Two streets by the gate, an avenue, a place with a fountain between them, a promenade, and trees wherever there is room.
void BuildSmallPark();

struct Plan {
    int32_t entities = 0;  // 0: one of each card
    int32_t coasters = 0;  // of them; 0: one of each kind
    int32_t width = 0;     // in tiles, on both sides of the gate together; 0: the whole park
    int32_t gap = 0;       // between buildings
};
// All that can be placed, in rows along streets: the deepest first, the coasters behind them. What is left over after one of each is small.
void BuildEverything(const Plan& plan);

}  // namespace ParkBuilder
}  // namespace Kelvane::Orvo
