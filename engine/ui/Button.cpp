#include "engine/ui/Button.h"

#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/AnyClick.h"
#include "engine/ui/Theme.h"

namespace engine {

REFLECT(Button)
REFLECT_BASE(Button, Selectable)

void Button::SetClickEvent(std::shared_ptr<ClickEvent> event) { click = event ? std::move(event) : std::make_shared<ClickEvent>(); }

static PerRun<CallbackList<>> anyClick;
CallbackList<>& OnAnyClick() { return *anyClick; }

void Button::Click() {
    if (!IsInteractable()) return;
    const auto heard = click;  // a listener may replace the event, or remove the button
    (*heard)();
    (*anyClick)();
}

bool Button::Listen(const Callback<const Argument&>& listener) {
    click->Add({this, [=] { listener({}); }});
    return true;
}

void Button::Dress() {
    Theme::Current().DressButton(*this);
    ShowState(true);  // on what was just made, too
}

}  // namespace engine
