#pragma once
#include <map>
#include <vector>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class ParkEntity;
class ParkEntityInfluenceTooltip;

// The layer of the numbers above entities. It keeps those that are hidden for the next ones.
class InfluenceTooltipView final : public BaseView {
public:
    REFLECTED;
    static InfluenceTooltipView* Open();                                      // or finds the open one; none while no view may open
    ParkEntityInfluenceTooltip& CreateTooltip(const ParkEntity& parkEntity);  // its own, where it has one
    void HideTooltip(const ParkEntity& parkEntity);

private:
    ParkEntityInfluenceTooltip* tooltipTemplate = nullptr;
    std::map<int32_t, engine::Ref<ParkEntityInfluenceTooltip>> activeTooltips;  // by the entity's unique id
    std::vector<engine::Ref<ParkEntityInfluenceTooltip>> availableTooltips;
};

VIEW_ID(InfluenceTooltipsView)

}  // namespace Kelvane::Orvo
