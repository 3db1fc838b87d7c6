#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/ui/Selectable.h"

namespace engine {

using ClickEvent = CallbackList<>;

// Calls its listeners, in the order they were added, when a touch that began on it ends on it.
class Button : public Selectable, public IClickHandler {
    REFLECTED;

public:
    // Listeners are added with button.OnClick().Add({this, &ShopView::Buy}).
    ClickEvent& OnClick() { return *click; }
    // The event itself can be taken out, replaced and put back later.
    const std::shared_ptr<ClickEvent>& GetClickEvent() const { return click; }
    void SetClickEvent(std::shared_ptr<ClickEvent> event);

    // As if it were touched: nothing happens while it is not interactable.
    void Click();
    void OnPointerClick(const PointerEvent&) override { Click(); }

    bool Listen(const Callback<const Argument&>& listener) override;
    void Dress() override;

private:
    std::shared_ptr<ClickEvent> click = std::make_shared<ClickEvent>();
};

}  // namespace engine
