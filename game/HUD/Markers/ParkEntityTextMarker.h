#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// The value that an entity has in a heat map. It stands above all icons.
class ParkEntityTextMarker final : public engine::Component {
public:
    REFLECTED;
    engine::Label* labelText = nullptr;
};

}  // namespace Kelvane::Orvo
