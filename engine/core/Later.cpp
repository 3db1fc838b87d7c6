#include "engine/core/Later.h"

#include <mutex>
#include <utility>
#include <vector>

#include "engine/core/Log.h"

namespace engine {
namespace {

struct Queue {
    std::mutex lock;
    std::vector<std::function<void()>> calls;
    bool stopped = false;
};

// Left standing at exit, since static objects may still drop unanswered replies.
Queue& TheQueue() {
    static auto* queue = new Queue;
    return *queue;
}

std::vector<std::function<void()>> Take(bool stop) {
    const std::lock_guard guard(TheQueue().lock);
    TheQueue().stopped |= stop;
    return std::exchange(TheQueue().calls, {});
}

}  // namespace

void Later(std::function<void()> call) {
    const std::lock_guard guard(TheQueue().lock);
    if (!TheQueue().stopped) TheQueue().calls.push_back(std::move(call));
}

void RunLater() {
    for (const auto& call : Take(false)) Guarded("an answer", call);
}

void StopLater() {
    // Freed outside the lock: what the calls hold may answer and ask again.
    while (!Take(true).empty()) {
    }
}

void ResumeLater() {
    const std::lock_guard guard(TheQueue().lock);
    TheQueue().stopped = false;
}

}  // namespace engine
