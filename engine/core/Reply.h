#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Later.h"

namespace engine {

// The answer that an operation with one outcome owes its caller. Copies share one answer: the first given counts, a second is
// logged. Dropped unanswered, it answers failure on the next frame, so no caller waits for an answer that never comes.
template <class Success = void, class Failure = void>
class Reply {
public:
    Reply() = default;  // nobody is to be answered
    Reply(CallbackFor<Success> succeeded, CallbackFor<Failure> failed)
        : state(std::make_shared<State>(State{std::move(succeeded), std::move(failed), false})) {}

    template <class... V>
    void Succeed(V&&... value) const {
        if (Take()) (void)state->succeeded(std::forward<V>(value)...);
    }
    template <class... V>
    void Fail(V&&... reason) const {
        if (Take()) (void)state->failed(std::forward<V>(reason)...);
    }
    // Ends it in silence, where nobody is to be answered any more.
    void Forget() const {
        if (state) state->answered = true;
    }
    bool IsAnswered() const { return !state || state->answered; }

private:
    struct State {
        CallbackFor<Success> succeeded;
        CallbackFor<Failure> failed;
        bool answered;

        State(CallbackFor<Success> s, CallbackFor<Failure> f, bool a) : succeeded(std::move(s)), failed(std::move(f)), answered(a) {}
        State(State&& o) noexcept
            : succeeded(std::move(o.succeeded)), failed(std::move(o.failed)), answered(std::exchange(o.answered, true)) {}
        ~State() {
            if (answered || !failed) return;
            Later([failed = std::move(failed)] {
                if constexpr (std::is_void_v<Failure>)
                    failed();
                else
                    failed(std::decay_t<Failure>{});
            });
        }
    };

    bool Take() const {
        if (!state) return false;
        if (state->answered) {
            LogError("an operation answered twice; the first answer counts");
            return false;
        }
        return state->answered = true;
    }
    std::shared_ptr<State> state;
};

}  // namespace engine
