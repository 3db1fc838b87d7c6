#pragma once
#include <functional>
#include <string_view>

namespace bench {

// One measurement, entered by a line in its own source: `static const Bench rows("records", [] { Compare(...); });`
struct Bench {
    Bench(std::string_view name, void (*run)());
    const std::string_view name;
    void (*const run)();
    Bench* const next;
};

// Runs both pieces of work in turns and prints how many times as long the first one takes, beside the goal.
void Compare(std::string_view name, double goal, const std::function<void()>& work, const std::function<void()>& yardstick);

// Prints a ratio that was counted rather than timed, beside its goal.
void Report(std::string_view name, double goal, double ratio, std::string_view details = {});

// The time that this thread has worked: the rest of the machine does not count.
double ThreadSeconds();

// Keeps the compiler from leaving out work whose result nobody reads.
template <class T>
void Keep(const T& result) {
    asm volatile("" : : "r"(&result) : "memory");
}

}  // namespace bench
