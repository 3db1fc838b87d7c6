#pragma once
#include <functional>
#include <string_view>

namespace bench {

// One measurement, entered by a line in its own source: `static const Bench rows("records", [] { Compare(...); });`
// Where nothing can be measured it throws what is missing, which counts as a missed goal.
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
// Prints a time beside its goal, both in seconds.
void ReportTime(std::string_view name, double goal, double seconds, std::string_view details = {});

// How long the work takes, also what other threads do of it: the fastest of so many turns, which the rest of the machine disturbed least.
double Fastest(int turns, const std::function<void()>& work);

// The time that this thread has worked: neither others nor the rest of the machine count.
double ThreadSeconds();

// Keeps the compiler from leaving out work whose result nobody reads.
template <class T>
void Keep(const T& result) {
    asm volatile("" : : "r"(&result) : "memory");
}

}  // namespace bench
