#pragma once
#include <cstdint>
#include <vector>

#include "game/HUD/HideableHUDElement.h"

namespace engine {
class RectTransform;
}

namespace Kelvane::Orvo {

enum class HUDElementFlag : uint32_t;

// A button in a collapsible menu. It is forced hidden while the menu is rolled up, and for good once it was taken out of the list.
class CollapsibleMenuListItem final : public HideableHUDElement {
public:
    REFLECTED;
    HUDElementFlag elementType{};  // None: an empty place
    std::vector<engine::Ref<engine::SceneObject>> notificationBadges;

    void SetHiddenInList(bool hidden);
    bool IsHiddenInList() const { return isHiddenInList || !WantsToBeEnabled(); }
    bool IsHiddenSelf() const { return IsForcedHidden() || !WantsToBeEnabled(); }
    bool IsElementNull() const { return elementType == HUDElementFlag(); }
    void SetForcedHidden(bool hidden) { HideableHUDElement::SetForcedHidden(hidden || isHiddenInList); }
    bool HasNotification() const;  // one of its marks is shown

private:
    bool isHiddenInList = false;
};

}  // namespace Kelvane::Orvo
