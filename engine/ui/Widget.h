#pragma once
#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {

// The base of all interface components. Each can build its own default look and inner objects.
class Widget : public Component {
    REFLECTED;

public:
    // Makes from the theme what is still missing: background, label, handle, size. What is there already stays as it is; so a
    // template calls it once the element's own children stand. Works on inactive objects too.
    virtual void Dress() {}

    // Adds a listener for what the widget is mostly used for, a click or a new value, which it gets as the argument. Templates bind
    // operations with it. False: there is nothing to hear.
    virtual bool Listen(const Callback<const Argument&>& /*listener*/) { return false; }

protected:
    // The element's rectangle knows which parts to draw and to ask. Kinds that override these call them too.
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace engine
