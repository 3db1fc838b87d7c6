#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "game/Park/Entities/ParkEntityTypes.h"

namespace Kelvane::Orvo {

class StatModifier;
struct BaseCardData;
struct BrickData;

// The behaviours of an entity, each under the name of the card that brought it.
class ParkEntityConstruction final : public engine::Object {
public:
    struct Installed {
        BrickType type{};
        std::shared_ptr<BaseCardData> card;
        std::string sourceNameId;
        std::shared_ptr<BrickData> data;  // none for what a card's kind brings
    };

    void AddBrick(BrickType brickType, std::shared_ptr<BaseCardData> card, const std::string& sourceNameId);
    // From a table. Some make no brick.
    void AddBrick(std::shared_ptr<BrickData> brickData, std::shared_ptr<StatModifier> modifier, std::shared_ptr<BaseCardData> card,
                  const std::string& sourceNameId);
    void RemoveBrick(const BrickData& brickData, const std::string& sourceNameId);
    void RemoveBricks(BrickType brickType);
    bool HasBrick(BrickType brickType) const;
    const std::vector<Installed>& Bricks() const { return bricks; }

private:
    std::vector<Installed> bricks;
};

}  // namespace Kelvane::Orvo
