#pragma once
#include <optional>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"

namespace Kelvane::Orvo {

// Lets a task wait for an operation that answers through callbacks. Making one starts the operation:
//
//     Coroutine<LoginResult, PlayFabError> login(
//         [&](auto onSuccess, auto onFailure) { api.LoginWithCustomID(request, onSuccess, onFailure); });
//     co_await login;
//     if (login.HasThrown()) ...                               // it could not even be started
//     else if (login.HasSucceeded()) Use(login.SuccessResult());
//     else Report(login.FailureResult());
//
// Where a callback brings nothing, its result is void; where it brings two values, the result is a pair or a record of both. An operation
// with one callback for every outcome names only that result: Coroutine<ShowResult> video([&](auto onResult) { Show(onResult); });
// An operation that lets go of its callbacks without an answer counts as one that could not be started.
template <class Success = void, class Failure = void>
class [[nodiscard]] Coroutine {
public:
    template <class Operation>
    explicit Coroutine(Operation&& start) {
        const auto promise = std::make_shared<Promise>(answer.get());
        try {
            if constexpr (std::is_invocable_v<Operation, Answer<true>>)
                start(Answer<true>{answer.get(), promise});
            else
                start(Answer<true>{answer.get(), promise}, Answer<false>{answer.get(), promise});
        } catch (const std::exception& e) {
            answer->exception = e.what();
            answer->done = true;
        }
    }

    bool HasThrown() const { return answer->exception.has_value(); }
    const std::string& ExceptionResult() const { return answer->exception.value(); }
    bool HasSucceeded() const { return answer->hasSucceeded; }
    // A result that has not come throws std::bad_optional_access. Of several answers the last one counts.
    const auto& SuccessResult() const { return answer->success.value(); }
    const auto& FailureResult() const { return answer->failure.value(); }

    engine::WaitFor operator co_await() const& { return engine::WaitFor(answer); }
    void operator co_await() && = delete;  // name it first, as with tasks

private:
    struct Nothing {};
    template <class T>
    using Result = std::optional<std::conditional_t<std::is_void_v<T>, Nothing, T>>;

    struct State : engine::Waitable {
        Result<Success> success;
        Result<Failure> failure;
        std::optional<std::string> exception;
        bool done = false, hasSucceeded = false;
        bool IsDone() const override { return done; }
    };

    // Kept by all callbacks together.
    struct Promise {
        explicit Promise(State* s) : state(s) {}
        ~Promise() {
            if (State* const waiting = state.Get(); waiting && !waiting->done) {
                waiting->exception = "nobody will answer any more";
                waiting->done = true;
            }
        }
        engine::Ref<State> state;
    };

    // Stands for a callback with any parameters that the result can be made of. It falls silent once nobody waits any more.
    template <bool SUCCESS>
    struct Answer {
        State* state;
        std::shared_ptr<Promise> promise;
        template <class... A>
        operator engine::Callback<A...>() const {
            return {state, [s = state, promise = promise](A... values) {
                        if constexpr (SUCCESS)
                            Fill(s->success, static_cast<A&&>(values)...);
                        else
                            Fill(s->failure, static_cast<A&&>(values)...);
                        s->hasSucceeded = SUCCESS;
                        s->done = true;
                    }};
        }
    };
    template <class T, class... A>
    static void Fill(std::optional<T>& result, A&&... values) {
        if constexpr (sizeof...(A) > 1)
            result.emplace(T{std::forward<A>(values)...});
        else
            result.emplace(std::forward<A>(values)...);
    }

    std::shared_ptr<State> answer = engine::Make<State>();
};

}  // namespace Kelvane::Orvo
