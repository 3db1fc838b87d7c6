/*
 * Runs given work on a few threads that share one queue. While work is held back it goes into a
 * second list instead, with a number of frames to wait, and later passes through the same queue
 * one piece at a time. A count of what is queued or running tells the blocking calls when all has
 * ended.
 */
#include "engine/core/Workers.h"

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>
#include <utility>
#include <vector>

#include "engine/core/Lateness.h"
#include "engine/core/Log.h"

namespace engine {
namespace {

class Pool {
public:
    Pool() {
        // hardware_concurrency answers 0 when it does not know, which gives 2 threads; 16 gives 4.
        const unsigned count = std::clamp(std::thread::hardware_concurrency(), 2u, 4u);
        for (unsigned i = 0; i < count; ++i) threads.emplace_back([this] { Work(); });
    }
    ~Pool() {
        {
            const std::lock_guard guard(lock);
            ending = true;
        }
        given.notify_all();
        for (std::thread& thread : threads) thread.join();
    }

    void Run(std::function<void()> work) {
        {
            const std::lock_guard guard(lock);
            if (isHeldBack) {
                held.push_back({Lateness::Frames(), std::move(work)});
                return;
            }
            queue.push_back(std::move(work));
            ++unfinished;
        }
        given.notify_one();
    }
    // Held work may give more, which is held back again, so this goes on until a round leaves
    // nothing. Frames still to wait do not count here.
    void Finish() {
        WaitForAll();
        while (!held.empty()) RunAlone(std::exchange(held, {}));
    }
    void HoldBack(bool isHeld) {
        // Nothing given under the old mode is left when the mode changes.
        Finish();
        isHeldBack = isHeld;
    }
    void LetGo() {
        // Counts the frames down once per call and moves work at 0 behind the rest, both groups in
        // their old order: 2 frames means the third call. Due work leaves `held` before it runs,
        // since it may add to that list.
        const auto due = std::ranges::stable_partition(held, [](Held& work) { return work.frames-- > 0; });
        std::vector<Held> works(std::move_iterator(due.begin()), std::move_iterator(due.end()));
        held.erase(due.begin(), due.end());
        RunAlone(std::move(works));
    }

private:
    struct Held {
        int frames;  // until it is due
        std::function<void()> work;
    };

    void WaitForAll() {
        std::unique_lock guard(lock);
        finished.wait(guard, [this] { return unfinished == 0; });
    }
    // What these give is held back in its turn.
    void RunAlone(std::vector<Held> works) {
        for (Held& each : works) {
            {
                const std::lock_guard guard(lock);
                queue.push_back(std::move(each.work));
                ++unfinished;
            }
            given.notify_one();
            WaitForAll();
        }
    }
    // Each thread: takes work until the program ends and none is left.
    void Work() {
        std::unique_lock guard(lock);
        while (true) {
            given.wait(guard, [this] { return ending || !queue.empty(); });
            if (queue.empty()) return;
            std::function<void()> work = std::move(queue.front());
            queue.pop_front();
            guard.unlock();
            Guarded("background work", work);
            work = nullptr;  // what it holds is freed before it counts as finished
            guard.lock();
            // Work that gives more to the queue has raised the count before its own is taken off,
            // so 0 cannot show too early.
            if (--unfinished == 0) finished.notify_all();
        }
    }

    std::mutex lock;
    std::condition_variable given, finished;
    std::deque<std::function<void()>> queue;
    int unfinished = 0;  // waiting or running
    std::vector<Held> held;
    bool isHeldBack = false;
    bool ending = false;
    std::vector<std::thread> threads;
};

Pool& ThePool() {
    static Pool pool;
    return pool;
}

}  // namespace

void Workers::Run(std::function<void()> work) { ThePool().Run(std::move(work)); }
void Workers::Finish() { ThePool().Finish(); }
void Workers::HoldBack(bool isHeldBack) { ThePool().HoldBack(isHeldBack); }
void Workers::LetGo() { ThePool().LetGo(); }

}  // namespace engine
