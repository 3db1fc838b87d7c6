#pragma once
#include <cstddef>

#include "engine/core/Object.h"
#include "engine/core/Task.h"

namespace Kelvane::Orvo {

// Finds out which entities guests can reach from the entrance, a few each frame. At its end the park counts as changed.
class PathConnectionCheck final : public engine::Object {
public:
    void StartCheckParkEntitiesConnections(bool forceRecalculatePath = false);  // in place of a running one
    void StopCheckParkEntitiesConnections();

private:
    static constexpr size_t ENTITIES_A_FRAME = 4;
    engine::Task<> CheckParkEntitiesConnections();

    engine::TaskHandle checkParkEntitiesConnectionsCoroutine;
};

}  // namespace Kelvane::Orvo
