#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class RectTransform;
}

namespace Kelvane::Orvo {

class CollapsibleMenuListAnimator;
class CollapsibleMenuListItem;
enum class HUDElementFlag : uint32_t;

// The strip of a collapsible menu: its buttons side by side, without gaps for those that are hidden. Buttons it does not have are passed
// over.
class CollapsibleMenuListController final : public engine::Component {
public:
    REFLECTED;
    void SetElementWantsToBeEnabled(HUDElementFlag elementType, bool enabled);
    void SetElementForcedHidden(HUDElementFlag elementType, bool hidden);  // it comes back when the menu is unrolled next
    void SetElementInteractable(HUDElementFlag elementType, bool interactable);
    bool HasVisibleElementsInside() const { return visibleItemsCount > 0; }
    bool DoesAnyItemHaveANotification() const;

    void ExpandList();
    void CollapseList();
    void CloseImmediately();

    const std::vector<engine::Ref<CollapsibleMenuListItem>>& Items() const { return items; }
    engine::RectTransform* ExtensibleBackground() const { return extensibleBackground; }
    float GetListWidth() const { return listWidth; }

protected:
    void OnStarted() override;

private:
    CollapsibleMenuListItem* Find(HUDElementFlag elementType) const;
    void OrganizeItemsLayout();

    CollapsibleMenuListAnimator* listAnimator = nullptr;
    engine::RectTransform* extensibleBackground = nullptr;
    std::vector<engine::Ref<CollapsibleMenuListItem>> items;
    float spacing = 0, paddingStart = 0, paddingEnd = 0;
    engine::Vector2 expansionDirection{1, 0};

    float listWidth = 0;
    int32_t visibleItemsCount = 0;
};

}  // namespace Kelvane::Orvo
