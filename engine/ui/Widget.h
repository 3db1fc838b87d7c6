#pragma once
#include "engine/scene/Component.h"

namespace engine {

// The base of all interface components. Each can build its own default look and inner objects.
class Widget : public Component {
public:
    // Makes from the theme what is still missing: background, label, handle, size. What is there already stays as it is; so a
    // template calls it once the element's own children stand. Works on inactive objects too.
    virtual void Dress() {}

protected:
    // The element's rectangle knows which parts to draw and to ask. Kinds that override these call them too.
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace engine
