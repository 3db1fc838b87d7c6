#pragma once
#include <vector>

#include "engine/core/Object.h"

namespace Kelvane::Orvo {

class ParkEntity;

// Shows the paths below entities while an editing mode is open.
class PathTextureBaseSwitchHelper {
public:
    void ShowUnderPathOnAllEntities(std::vector<engine::Ref<ParkEntity>> entities);
    void ShowUnderPathOnAllEntities() const;      // once more, for what has changed
    void ApplyGoodUnderPathValueToAllEntities();  // as their cards want it again

private:
    std::vector<engine::Ref<ParkEntity>> currentListOfEntities;
};

}  // namespace Kelvane::Orvo
