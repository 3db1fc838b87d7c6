#include "engine/core/Task.h"

#include <algorithm>
#include <queue>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/core/Workers.h"

namespace engine {

// A started task: a stack of coroutines, of which the innermost is resumed.
class RunningTask : public std::enable_shared_from_this<RunningTask> {
public:
    std::shared_ptr<void> coroutine;  // owns the outermost one, which owns the others
    std::vector<TaskFrame*> stack;
    uint64_t order = 0;
    bool stopped = false, waiting = false;
    int64_t since = 0;  // the frame in which the wait began: none goes on twice in one frame
    std::function<bool()> test;
    std::vector<std::shared_ptr<RunningTask>> waiters;

    bool Ended() const { return stopped || stack.empty(); }
    void Step();

private:
    bool DropOrphans();
};

namespace {

using TaskPointer = std::shared_ptr<RunningTask>;

struct Alarm {
    double time;
    TaskPointer task;
    bool operator<(const Alarm& o) const { return time > o.time; }  // the earliest stands on top
};
using Alarms = std::priority_queue<Alarm>;

struct Runner {
    uint64_t started = 0;
    size_t running = 0;
    std::vector<TaskPointer> polled;  // next frame, or until their test holds
    std::vector<TaskPointer> endOfFrame;
    std::vector<TaskPointer> woken;  // what they waited for has ended: still in this frame
    Alarms scaled, real;
};
PerRun<Runner> runner;
RunningTask* current = nullptr;

void TakeDue(Alarms& alarms, double now, std::vector<TaskPointer>& due) {
    while (!alarms.empty() && alarms.top().time <= now) {
        due.push_back(alarms.top().task);
        alarms.pop();
    }
}

void StepInOrder(std::vector<TaskPointer> due) {
    std::sort(due.begin(), due.end(), [](const auto& a, const auto& b) { return a->order < b->order; });
    for (const TaskPointer& task : due) task->Step();
}

void StepWoken() {
    while (!runner->woken.empty()) StepInOrder(std::exchange(runner->woken, {}));
}

// The coroutines' own objects may end much with them, so they go at the end of the frame, not inside the call that stopped them.
void End(RunningTask& task) {
    --runner->running;
    task.stack.clear();
    task.test = nullptr;
    if (task.coroutine)
        Retire([](void* p) { delete static_cast<std::shared_ptr<void>*>(p); }, new std::shared_ptr<void>(std::move(task.coroutine)));
    for (TaskPointer& waiter : std::exchange(task.waiters, {})) runner->woken.push_back(std::move(waiter));
}

RunningTask& BeginWait() {
    current->waiting = true;
    current->since = Clock::FrameCount();
    return *current;
}

}  // namespace

// A method's coroutine counts as ended once its object is gone. Answers whether any is left.
bool RunningTask::DropOrphans() {
    const auto orphan = std::find_if(stack.begin(), stack.end(), [](const TaskFrame* f) { return f->guarded && !f->self; });
    const bool dropped = orphan != stack.end();
    stack.erase(orphan, stack.end());
    if (dropped) test = nullptr;  // it was the dropped one's wait and may look at the object
    return !stack.empty();
}

void RunningTask::Step() {
    if (Ended()) return;
    const auto keep = shared_from_this();
    if (!DropOrphans()) return End(*this);
    if (test) {
        // Taken out while it runs, since it may stop this very task.
        std::function<bool()> asked = std::exchange(test, nullptr);
        bool holds = false;
        const bool failed = !Guarded("a task's wait", [&] { holds = asked(); });
        if (Ended()) return;
        if (failed) return End(*this);
        if (!holds) {
            test = std::move(asked);
            since = Clock::FrameCount();
            runner->polled.push_back(keep);
            return;
        }
    }
    waiting = false;
    RunningTask* const before = std::exchange(current, this);
    while (!waiting && !stopped && DropOrphans()) {
        TaskFrame* const frame = stack.back();
        frame->handle.resume();
        if (!frame->handle.done()) continue;
        stack.pop_back();
        if (!stack.empty() || !frame->failed) continue;
        Guarded("a task", [&] { std::rethrow_exception(frame->failed); });
    }
    current = before;
    if (Ended()) End(*this);
}

void AwaitFrame(TaskFrame* frame) { current->stack.push_back(frame); }

void FrameWait::await_suspend(std::coroutine_handle<>) const {
    const TaskPointer task = BeginWait().shared_from_this();
    if (kind == Kind::EndOfFrame) {
        runner->endOfFrame.push_back(task);
        return;
    }
    const bool scaled = kind == Kind::ScaledSeconds;
    const double now = scaled ? Clock::TimeAsDouble() : Clock::UnscaledTime(), end = now + seconds;
    if (end > now)
        (scaled ? runner->scaled : runner->real).push({end, task});
    else
        runner->polled.push_back(task);
}

void Until::await_suspend(std::coroutine_handle<>) const {
    RunningTask& task = BeginWait();
    task.test = test;
    runner->polled.push_back(task.shared_from_this());
}

void WaitFor::await_suspend(std::coroutine_handle<>) const {
    RunningTask& task = BeginWait();
    task.test = [waited = Ref<const Waitable>(what)] { return !waited || waited->IsDone(); };
    runner->polled.push_back(task.shared_from_this());
}

bool TaskEnd::await_ready() const { return !task || task->Ended(); }
void TaskEnd::await_suspend(std::coroutine_handle<>) const { task->waiters.push_back(BeginWait().shared_from_this()); }

bool TaskHandle::IsRunning() const { return task && !task->Ended(); }

void TaskHandle::Stop() const {
    if (!IsRunning()) return;
    task->stopped = true;
    // One that is being stepped ends when that step returns.
    if (task->waiting) End(*task);
}

void RunInBackground(std::function<void()> work) { Workers::Run(std::move(work)); }

TaskHandle StartTask(std::shared_ptr<void> coroutine, TaskFrame* frame) {
    const auto task = std::make_shared<RunningTask>();
    task->coroutine = std::move(coroutine);
    task->stack.push_back(frame);
    task->order = ++runner->started;
    ++runner->running;
    task->Step();
    return TaskHandle(task);
}

void StepTasks() {
    std::vector<TaskPointer> due, later;
    for (TaskPointer& task : std::exchange(runner->polled, {}))
        (task->since < Clock::FrameCount() ? due : later).push_back(std::move(task));
    runner->polled = std::move(later);
    TakeDue(runner->scaled, Clock::TimeAsDouble(), due);
    TakeDue(runner->real, Clock::UnscaledTime(), due);
    StepInOrder(std::move(due));
    StepWoken();
}

void StepEndOfFrameTasks() {
    StepInOrder(std::exchange(runner->endOfFrame, {}));
    StepWoken();
}

void StopAllTasks() {
    std::vector<TaskPointer> all;
    const auto take = [&](Alarms& alarms) { TakeDue(alarms, std::numeric_limits<double>::infinity(), all); };
    for (auto* list : {&runner->polled, &runner->endOfFrame, &runner->woken})
        for (TaskPointer& task : std::exchange(*list, {})) all.push_back(std::move(task));
    take(runner->scaled);
    take(runner->real);
    for (size_t i = 0; i < all.size(); ++i) {
        for (const TaskPointer& waiter : all[i]->waiters) all.push_back(waiter);
        TaskHandle(all[i]).Stop();
    }
    runner->woken.clear();
}

size_t RunningTaskCount() { return runner->running; }

}  // namespace engine
