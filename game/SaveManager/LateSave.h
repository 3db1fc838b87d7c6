#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Object.h"
#include "engine/core/Task.h"

namespace Kelvane::Orvo {

// One write for all changes of a frame. It belongs to what is saved:
//
//     LateSave save{{this, &LandmarksManager::WriteRecord}};
//
// The write comes in the next frame, or earlier when the save manager writes out its queue. All that is asked for in a frame is on the disk
// together or not at all, so what was bought and the money that it cost need no order.
class LateSave final : public engine::Object {
public:
    explicit LateSave(engine::Callback<> write);
    ~LateSave() override;

    void Request();
    void WriteNow();  // what is pending
    // For the owner's Dispose: writes what is pending, and never again.
    void Finish();

private:
    engine::Task<> WriteInNextFrame();

    engine::Callback<> write;
    engine::TaskHandle waiting;
    bool isPending = false, isFinished = false;
};

}  // namespace Kelvane::Orvo
