#pragma once
#include <memory>
#include <string>

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

class ParkEntity;

// The numbers above entities that tell what one of them does for the others. Each entity has at most one.
namespace InfluenceTooltipFactory {

void CreateDisplayTooltip(ParkEntity& parkEntity, std::shared_ptr<engine::Picture> sprite, const std::string& influenceValue);
void TryHideTooltip(const ParkEntity& parkEntity);

}  // namespace InfluenceTooltipFactory

}  // namespace Kelvane::Orvo
