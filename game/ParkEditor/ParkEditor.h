#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Lets the player build and change the open park.
class ParkEditor final : public engine::Object {
public:
    static ParkEditor* Instance();  // none while no park is open
    bool IsReloadingOrQuitting() const;  // the park is about to close
};

}  // namespace Kelvane::Orvo
