#pragma once
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"
#include "game/ParkEditor/ParkEditorTypes.h"

namespace Kelvane::Orvo {

// Lets the player build and change the open park.
class ParkEditor final : public engine::Object, public Manager<ParkEditor, Lifetime::Park> {
public:
    bool IsReloadingOrQuitting() const;  // the park is about to close
    static ParkState GetParkState();     // None while no park is open
};

}  // namespace Kelvane::Orvo
