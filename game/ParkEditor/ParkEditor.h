#pragma once
#include "engine/core/Object.h"
#include "game/ParkEditor/ParkEditorTypes.h"

namespace Kelvane::Orvo {

// Lets the player build and change the open park.
class ParkEditor final : public engine::Object {
public:
    static ParkEditor* Instance();       // none while no park is open
    bool IsReloadingOrQuitting() const;  // the park is about to close
    static ParkState GetParkState();     // None while no park is open
};

}  // namespace Kelvane::Orvo
