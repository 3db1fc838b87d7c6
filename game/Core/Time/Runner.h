#pragma once
#include <cstdint>

#include "engine/core/Callback.h"

namespace Kelvane::Orvo {

// Calls plain objects every frame, as the engine does with scene components, whichever scene is open. Lower priorities are called first:
//
//     Runner::Run({this, &ParkCamera::OnLateUpdate}, 20, Runner::ExecutionTime::LateUpdate);
//     Runner::Stop({this, &ParkCamera::OnLateUpdate}, Runner::ExecutionTime::LateUpdate);
class Runner {
public:
    enum class ExecutionTime { Update, LateUpdate };

    // Registered once more, it keeps its place. A priority that does not lie between or above the ones present comes last.
    static void Run(engine::Callback<> method, int32_t priority, ExecutionTime methodType);
    static void Stop(const engine::Callback<>& method, ExecutionTime methodType);

private:
    class SceneletRunner;  // the component that brings the frames
};

}  // namespace Kelvane::Orvo
