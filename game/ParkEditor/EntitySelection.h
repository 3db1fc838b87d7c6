#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Object.h"

namespace Kelvane::Orvo {

class ParkEntity;

// The entity that the player looks at. In the regular park it stands out, its info panel is open, and the panel's arrows lead to the others
// of its card.
class EntitySelection final : public engine::Object {
public:
    EntitySelection();
    ParkEntity* CurrentParkEntity() const;          // none also when it has left the park
    void SetCurrentParkEntity(ParkEntity& entity);  // in place of the one before; it is only noted, nothing is shown yet
    void UnselectCurrentParkEntity(bool keepsCoasterView = false);
    void Deselect();  // its panel stays, for what comes next

    // The one that is selected, or the first of that card. Its panel leads to the others.
    void StartItemLocatorSelection(const std::string& identificationName, bool focusEntity);
    void LoopThroughLocatedItems(bool isNext);  // and round again
    void ApplyParkEntitySelection(bool showLocatorArrows);

    void FocusSelectedEntity() const;  // the camera goes there
    void FocusSelectedEntityInColorMode() const;
    void HideCoverageAndInfluenceOfCurrentEntity() const;
    static void CloseInfoPanelView(bool keepsCoasterView = false);

private:
    void OnViewClosed(int32_t viewId);  // the selection ends with its panel

    engine::Ref<ParkEntity> currentParkEntity;
    std::vector<engine::Ref<ParkEntity>> itemsToLocate;  // all of its card, by their numbers
    bool canSendLocatorEvent = true;                     // once for each list
};

}  // namespace Kelvane::Orvo
