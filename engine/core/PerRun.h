#pragma once
#include <functional>
#include <memory>

namespace engine {

// State at namespace scope that lives for one run of the game. ResetPerRun gives all of it its first value again, which
// is how a test starts a fresh game in the same process.
class PerRunState {
public:
    PerRunState(const PerRunState&) = delete;
    PerRunState& operator=(const PerRunState&) = delete;

protected:
    PerRunState();
    virtual ~PerRunState();
    virtual void Reset() = 0;

private:
    friend void ResetPerRun();
    PerRunState* next;
};

void ResetPerRun();

template <class T>
class PerRun final : public PerRunState {
public:
    PerRun() : make([] { return std::make_unique<T>(); }), value(make()) {}
    explicit PerRun(T first) : make([first = std::move(first)] { return std::make_unique<T>(first); }), value(make()) {}

    T& operator*() { return *value; }
    T* operator->() { return value.get(); }
    PerRun& operator=(T v) {
        *value = std::move(v);
        return *this;
    }

private:
    void Reset() override { value = make(); }
    std::function<std::unique_ptr<T>()> make;
    std::unique_ptr<T> value;
};

}  // namespace engine
