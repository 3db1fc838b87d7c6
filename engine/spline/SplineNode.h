#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {

// Marks a place in a model through which a curve shall run, with its up as the curve's normal.
class SplineNode final : public Component {
public:
    REFLECTED;
};

}  // namespace engine
