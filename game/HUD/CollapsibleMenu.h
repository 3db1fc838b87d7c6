#pragma once
#include <cstdint>
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class CollapsibleMenuListController;
class CollapsibleMenuListItem;
enum class HUDElementFlag : uint32_t;

// An arrow that unrolls a strip of buttons and rolls it up again. Rolled up, it tells by a dot that one of them has news; without a button
// to show it is hidden itself.
class CollapsibleMenu final : public engine::Component {
public:
    REFLECTED;
    static bool IsAnyOpen();  // of the HUD
    static bool RollUp();     // all of them. False: none was open
    void SetElementWantsToBeEnabled(HUDElementFlag elementType, bool enabled);
    void SetElementForcedHidden(HUDElementFlag elementType, bool hidden);
    void SetElementInteractable(HUDElementFlag elementType, bool interactable);
    void SetArrowButtonSprite(std::shared_ptr<engine::Picture> sprite);

    void UI_ToggleCollapse();
    void UI_CloseImmediately();
    void UI_UpdateNotificationBadge();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void UpdateButtonVisibility();
    void UpdateNotificationBadgeVisibility();

    engine::Image* arrowButton = nullptr;
    engine::SceneObject *defaultButtonImage = nullptr, *notificationBadge = nullptr;  // the first may be none
    CollapsibleMenuListItem* overlayButton = nullptr;  // while it is to be seen it takes the place of the arrow's picture; may be none
    CollapsibleMenuListController* itemsListController = nullptr;
    std::shared_ptr<engine::Picture> iconCollapsed, iconExpanded;

    bool isExpanded = false;
};

}  // namespace Kelvane::Orvo
