/*
 * Collects the benchmarks that other sources enter as static objects, runs the chosen ones one
 * after another and prints their results. Report and ReportTime turn a measurement into text and
 * hand it to Print, where a miss is counted. That count decides the exit code of main.
 */
#include "bench/Bench.h"

#include <chrono>
#include <cstdio>
#include <ctime>
#include <exception>
#include <map>
#include <string>

#include "engine/core/Object.h"
#include "engine/core/PerRun.h"

namespace bench {

// Set before any constructor runs, so a Bench in another source may enter itself in whatever order
// the sources are initialized.
static Bench* benches = nullptr;
static int missed = 0;

// The old head goes into next before the body makes this object the head, so the chain leads from
// the last one entered to the first.
Bench::Bench(std::string_view n, void (*r)()) : name(n), run(r), next(benches) { benches = this; }

static double Seconds(const std::function<void()>& work) {
    const auto start = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

// After a first turn of each, the two alternate until their measured times add up to a second, so
// a slow phase of the machine strikes both. The fastest of each count: 6 ms to 2 ms is a ratio of
// 3.00, which still meets a goal of 3.
void Compare(std::string_view name, double goal, const std::function<void()>& work, const std::function<void()>& yardstick) {
    double best = Seconds(work), bestYardstick = Seconds(yardstick);
    for (double spent = 0; spent < 1;) {
        const double time = Seconds(work), yardstickTime = Seconds(yardstick);
        best = std::min(best, time);
        bestYardstick = std::min(bestYardstick, yardstickTime);
        spent += time + yardstickTime;
    }
    char details[64];
    std::snprintf(details, sizeof details, ", %.3f ms to %.3f ms", best * 1e3, bestYardstick * 1e3);
    Report(name, goal, best / bestYardstick, details);
}

// The work runs at least once, even if turns is 0.
double Fastest(int turns, const std::function<void()>& work) {
    double best = Seconds(work);
    for (int turn = 1; turn < turns; ++turn) best = std::min(best, Seconds(work));
    return best;
}

double ThreadSeconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

static void Print(std::string_view name, const std::string& measured, std::string_view details, bool misses) {
    missed += misses;
    // A string_view need not end in a null character, hence the lengths.
    std::printf("%.*s: %s%.*s%s\n", static_cast<int>(name.size()), name.data(), measured.c_str(), static_cast<int>(details.size()),
                details.data(), misses ? "  MISSED" : "");
}
void Report(std::string_view name, double goal, double ratio, std::string_view details) {
    char measured[64];
    std::snprintf(measured, sizeof measured, "ratio %.2f (goal <= %.2f)", ratio, goal);
    Print(name, measured, details, ratio > goal);
}
void ReportTime(std::string_view name, double goal, double seconds, std::string_view details) {
    char measured[64];
    std::snprintf(measured, sizeof measured, "%.2f ms (goal <= %g ms)", seconds * 1e3, goal * 1e3);
    Print(name, measured, details, seconds > goal);
}

}  // namespace bench

// Runs all, or those whose name holds the first argument.
int main(int argc, char** argv) {
    // The map sorts the run by name, whatever the order of the chain, and holds one benchmark for
    // each name.
    std::map<std::string_view, const bench::Bench*> chosen;
    for (const bench::Bench* b = bench::benches; b; b = b->next)
        if (argc < 2 || b->name.find(argv[1]) != b->name.npos) chosen[b->name] = b;
    for (const auto& [name, b] : chosen) {
        try {
            b->run();
        } catch (const std::exception& error) {
            // What is thrown is printed in place of a measurement and counts as a miss, and the
            // remaining benchmarks still run.
            bench::Print(name, error.what(), "", true);
        }
        engine::ResetPerRun();  // the next one may start the game anew
        engine::FreeRetired();
    }
    if (chosen.empty()) std::printf("No benchmark has such a name.\n");
    return bench::missed || chosen.empty() ? 1 : 0;
}
