#include "engine/ui/Button.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Theme.h"

namespace engine {

void Button::SetClickEvent(std::shared_ptr<ClickEvent> event) { click = event ? std::move(event) : std::make_shared<ClickEvent>(); }

void Button::Click() {
    if (!IsInteractable()) return;
    const auto heard = click;  // a listener may replace the event, or remove the button
    (*heard)();
}

void Button::Dress() { Theme::Current().DressButton(*this); }

}  // namespace engine
