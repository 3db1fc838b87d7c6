#pragma once
#include <functional>
#include <utility>
#include <vector>

#include "engine/core/Callback.h"

namespace Kelvane::Orvo {

// Sets a value for the length of a scope; at its end the one before is back in force.
//     auto scoper = Push<float>::CreateScoper({this, &Clock::SetSpeed}, [this] { return speed; });
//     const auto fast = scoper.Push(2);
template <class T>
class Push {
public:
    // What all pushes of one value share. It outlives them.
    class Scoper {
    public:
        Scoper(engine::Callback<T> setter, std::function<T()> getter) : setter(std::move(setter)), getter(std::move(getter)) {}
        [[nodiscard]] Orvo::Push<T> Push(T value) { return {*this, std::move(value)}; }

    private:
        friend class Orvo::Push<T>;
        void PushValue(T value) {
            if (values.empty()) values.push_back(getter());
            values.push_back(value);
            setter(std::move(value));
        }
        void PopValue() {
            values.pop_back();
            const T before = values.back();
            if (values.size() == 1) values.clear();
            setter(before);
        }

        std::vector<T> values;  // while any push is in force: the value before the first one, then every pushed one
        engine::Callback<T> setter;
        std::function<T()> getter;  // called only inside Push
    };
    static Scoper CreateScoper(engine::Callback<T> setter, std::function<T()> getter) { return {std::move(setter), std::move(getter)}; }

    Push(Scoper& associatedScoper, T value) : scoper(associatedScoper) { scoper.PushValue(std::move(value)); }
    Push(const Push&) = delete;
    Push& operator=(const Push&) = delete;
    ~Push() { Dispose(); }
    // Ends it before its scope does.
    void Dispose() {
        if (!std::exchange(isDisposed, true)) scoper.PopValue();
    }

private:
    Scoper& scoper;
    bool isDisposed = false;
};

}  // namespace Kelvane::Orvo
