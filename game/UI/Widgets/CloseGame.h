#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Lets a scene close the game with the dialog of a scheduled maintenance.
class CloseGame final : public engine::Component {
public:
    REFLECTED;
    void Close();
};

}  // namespace Kelvane::Orvo
