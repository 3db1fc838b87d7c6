#pragma once
#include "engine/scene/Component.h"

namespace engine {

// The base of all interface components. Each can build its own default look and inner objects.
class Widget : public Component {
public:
    // Makes from the theme what is still missing: background, label, handle, size. What is there already stays as it is, so it
    // may be called before or after a template's own lines were read, on inactive objects too.
    virtual void Dress() {}
};

}  // namespace engine
