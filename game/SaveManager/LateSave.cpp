/*
 * Gathers the write requests of a frame into one call. Request starts a task for the next frame
 * and also puts WriteNow on the save manager's queue; whichever comes first does the write, and
 * isPending makes the other do nothing.
 */
#include "game/SaveManager/LateSave.h"

#include <utility>

#include "game/SaveManager/SaveManager.h"

namespace Kelvane::Orvo {

LateSave::LateSave(engine::Callback<> write) : write(std::move(write)) {}
LateSave::~LateSave() { waiting.Stop(); }

void LateSave::Request() {
    if (isFinished || std::exchange(isPending, true)) return;
    if (SaveManager* const saves = SaveManager::Instance()) saves->onWriteQueue.Add({this, &LateSave::WriteNow});
    waiting = engine::StartTask(WriteInNextFrame());
}

engine::Task<> LateSave::WriteInNextFrame() {
    co_await engine::NextFrame();
    WriteNow();
}

void LateSave::WriteNow() {
    // Cleared before the write, so a call of WriteNow from within it returns at once.
    if (!std::exchange(isPending, false)) return;
    if (SaveManager* const saves = SaveManager::Instance()) saves->onWriteQueue.Remove({this, &LateSave::WriteNow});
    waiting.Stop();
    write();
}

void LateSave::Finish() {
    WriteNow();
    isFinished = true;
}

}  // namespace Kelvane::Orvo
