#include "game/Park/Bricks/ParkEntityConstruction.h"

#include <algorithm>

#include "game/Core/NotBuiltYet.h"
#include "game/Park/Bricks/BrickData.h"

namespace Kelvane::Orvo {

void ParkEntityConstruction::AddBrick(BrickType brickType, std::shared_ptr<BaseCardData> card, const std::string& sourceNameId) {
    NOT_BUILT_YET("the bricks of entities: only listed");
    bricks.push_back({brickType, std::move(card), sourceNameId, nullptr});
}
void ParkEntityConstruction::AddBrick(std::shared_ptr<BrickData> brickData, std::shared_ptr<StatModifier>,
                                      std::shared_ptr<BaseCardData> card, const std::string& sourceNameId) {
    bricks.push_back({BrickType::None, std::move(card), sourceNameId, std::move(brickData)});
}
void ParkEntityConstruction::RemoveBrick(const BrickData& brickData, const std::string& sourceNameId) {
    std::erase_if(bricks, [&](const Installed& b) { return b.data.get() == &brickData && b.sourceNameId == sourceNameId; });
}
void ParkEntityConstruction::RemoveBricks(BrickType brickType) {
    std::erase_if(bricks, [&](const Installed& b) { return b.type == brickType; });
}
bool ParkEntityConstruction::HasBrick(BrickType brickType) const {
    return std::ranges::any_of(bricks, [&](const Installed& b) { return b.type == brickType; });
}

}  // namespace Kelvane::Orvo
