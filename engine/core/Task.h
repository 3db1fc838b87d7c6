#pragma once
// Frame-stepped tasks: a coroutine that answers Task<T> waits across frames. Starting it runs its first step inside the call.
//
//   engine::Task<> ShopView::Blink() {
//       co_await engine::Seconds(0.5f);
//       auto fade = FadeOut();    // name a task before waiting for it: awaiting an unnamed one does not compile
//       co_await fade;
//   }
//
// - A method's task belongs to its object: it is dropped, not resumed, once the object is gone. What must go on after that is a
//   static function with all it needs by value.
// - Arguments are values. Keep no reference, iterator or range-for over something shared across a wait: copy the list first.
// - A lambda with captures must outlive its own task; prefer a function.
#include <atomic>
#include <coroutine>
#include <exception>
#include <functional>
#include <optional>

#include "engine/core/Object.h"

namespace engine {

// What a waiter gets from a task that owed a value and was dropped before it had one.
struct TaskStopped : std::runtime_error {
    TaskStopped() : runtime_error("the task waited for was stopped") {}
};

// Anything with an end that a task can wait for: a loading resource, a scene load, a tween.
class Waitable : public Object {
public:
    virtual bool IsDone() const = 0;
};

// One coroutine of a task; it knows the object whose method it is.
struct TaskFrame {
    std::coroutine_handle<> handle;
    Ref<const Object> self;
    bool guarded = false;
    std::exception_ptr failed;
};

class RunningTask;

// A started task. Ask it whether it runs, not whether it is set: a task that never waits has ended before its starter returns.
class TaskHandle {
public:
    TaskHandle() = default;
    explicit TaskHandle(std::shared_ptr<RunningTask> t) : task(std::move(t)) {}
    bool IsRunning() const;
    // Never stepped again, also from inside the task itself. Stopping an ended task does nothing.
    void Stop() const;
    bool operator==(const TaskHandle&) const = default;

private:
    friend struct TaskEnd;
    std::shared_ptr<RunningTask> task;
};

struct TaskPromise : TaskFrame {
    TaskPromise() = default;
    template <class Self, class... A>
    explicit TaskPromise(Self& s, A&...) {
        if constexpr (std::is_base_of_v<Object, Self>) {
            self = Ref<const Object>(static_cast<const Object*>(&s));
            guarded = true;
        }
    }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void unhandled_exception() { failed = std::current_exception(); }
};

template <class T>
struct TaskValue {
    std::optional<T> value;
    template <class U>
    void return_value(U&& v) {
        value.emplace(std::forward<U>(v));
    }
};
template <>
struct TaskValue<void> {
    void return_void() {}
};

// Puts `frame` on top of the running task, so that it is stepped in place of the one that waits for it.
void AwaitFrame(TaskFrame* frame);

template <class T = void>
class [[nodiscard]] Task {
public:
    struct promise_type : TaskPromise, TaskValue<T> {
        using TaskPromise::TaskPromise;
        Task get_return_object() {
            handle = std::coroutine_handle<promise_type>::from_promise(*this);
            return Task{this};
        }
    };
    Task(Task&& o) noexcept : promise(std::exchange(o.promise, nullptr)) {}
    Task& operator=(Task&& o) noexcept {
        std::swap(promise, o.promise);
        return *this;
    }
    ~Task() {
        if (promise) promise->handle.destroy();
    }

    struct Awaiter {
        promise_type* p;
        bool await_ready() const { return p->handle.done(); }
        void await_suspend(std::coroutine_handle<>) const { AwaitFrame(p); }
        T await_resume() const {
            if (p->failed) std::rethrow_exception(p->failed);
            if constexpr (!std::is_void_v<T>) {
                if (!p->value) throw TaskStopped{};
                return std::move(*p->value);
            }
        }
    };
    Awaiter operator co_await() & { return {promise}; }
    Awaiter operator co_await() && = delete;  // name the task first: g++ 12 destroys the temporaries of such a statement twice

    TaskFrame* Frame() const { return promise; }

private:
    explicit Task(promise_type* p) : promise(p) {}
    promise_type* promise;
};

// ---- Waits. All are asked on the main thread inside a task.

struct FrameWait {
    enum class Kind { NextFrame, ScaledSeconds, RealSeconds, EndOfFrame } kind;
    double seconds = 0;
    bool await_ready() const { return false; }
    void await_suspend(std::coroutine_handle<>) const;
    void await_resume() const {}
};
inline FrameWait NextFrame() { return {FrameWait::Kind::NextFrame}; }
inline FrameWait Seconds(float s) { return {FrameWait::Kind::ScaledSeconds, s}; }    // of scaled frame time; 0 or less: the next frame
inline FrameWait RealSeconds(float s) { return {FrameWait::Kind::RealSeconds, s}; }  // the same on real time
inline FrameWait EndOfFrame() { return {FrameWait::Kind::EndOfFrame}; }

// Goes on once the test holds. It is asked at once and then once a frame.
struct Until {
    std::function<bool()> test;
    template <class F>
    explicit Until(F f) : test(f) {
        static_assert(std::is_trivially_destructible_v<F>, "capture plain values and references only, or wait for a Waitable");
    }
    bool await_ready() const { return test(); }
    void await_suspend(std::coroutine_handle<>) const;
    void await_resume() const {}
};

// Goes on when `what` is done, or gone. None counts as done.
struct WaitFor {
    const Waitable* what;
    template <class W>
    explicit WaitFor(const std::shared_ptr<W>& w) : what(w.get()) {}
    template <class W>
    explicit WaitFor(const Ref<W>& w) : what(w.Get()) {}
    bool await_ready() const { return !what || what->IsDone(); }
    void await_suspend(std::coroutine_handle<>) const;
    void await_resume() const {}
};

// Goes on in the same frame as the started task ends or is stopped.
struct TaskEnd {
    RunningTask* task;
    explicit TaskEnd(const TaskHandle& h) : task(h.task.get()) {}
    bool await_ready() const;
    void await_suspend(std::coroutine_handle<>) const;
    void await_resume() const {}
};

// Closed work on values of its own, done by a worker. It neither takes nor gives objects of the game.
//   auto packed = engine::InBackground([text] { return Pack(text); });
//   std::string bytes = co_await packed;
void RunInBackground(std::function<void()> work);  // `work` must not throw
template <class T>
class [[nodiscard]] Background {
public:
    template <class F>
    explicit Background(F work) : result(Make<Result>()) {
        RunInBackground([work = std::move(work), outcome = result->outcome] {
            try {
                if constexpr (std::is_void_v<T>)
                    work();
                else
                    outcome->value.emplace(work());
            } catch (...) {
                outcome->failed = std::current_exception();
            }
            outcome->done.store(true, std::memory_order_release);
        });
    }
    auto operator co_await() & {
        struct Wait : WaitFor {
            Background& work;
            explicit Wait(Background& b) : WaitFor(b.result), work(b) {}
            T await_resume() const { return work.Take(); }
        };
        return Wait(*this);
    }
    void operator co_await() && = delete;  // name it first, as with tasks

private:
    struct Nothing {};
    struct Outcome {
        std::optional<std::conditional_t<std::is_void_v<T>, Nothing, T>> value;
        std::exception_ptr failed;
        std::atomic<bool> done = false;
    };
    struct Result : Waitable {
        std::shared_ptr<Outcome> outcome = std::make_shared<Outcome>();  // the worker holds only this, never an Object
        bool IsDone() const override { return outcome->done.load(std::memory_order_acquire); }
    };
    T Take() {
        if (result->outcome->failed) std::rethrow_exception(result->outcome->failed);
        if constexpr (!std::is_void_v<T>) return std::move(*result->outcome->value);
    }
    std::shared_ptr<Result> result;
};
template <class F>
auto InBackground(F work) {
    return Background<std::invoke_result_t<F>>(std::move(work));
}

// ---- The runner. One for the whole run; components start theirs through Component::StartTask, which ends them with the component.

TaskHandle StartTask(std::shared_ptr<void> task, TaskFrame* frame);
template <class T>
TaskHandle StartTask(Task<T> task) {
    auto keep = std::make_shared<Task<T>>(std::move(task));
    TaskFrame* frame = keep->Frame();
    return StartTask(std::move(keep), frame);
}

// The engine's own side of it.
void StepTasks();            // those whose wait is over, in order of their start
void StepEndOfFrameTasks();  // those that waited for the end of the frame
void StopAllTasks();
size_t RunningTaskCount();

}  // namespace engine
