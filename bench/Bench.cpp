#include "bench/Bench.h"

#include <chrono>
#include <cstdio>
#include <ctime>

#include "engine/core/Object.h"
#include "engine/core/PerRun.h"

namespace bench {

static Bench* benches = nullptr;
static int missed = 0;

Bench::Bench(std::string_view n, void (*r)()) : name(n), run(r), next(benches) { benches = this; }

static double Seconds(const std::function<void()>& work) {
    const auto start = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

void Compare(std::string_view name, double goal, const std::function<void()>& work, const std::function<void()>& yardstick) {
    // The fastest turn of each is the one that the rest of the machine disturbed least.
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

double ThreadSeconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_nsec) * 1e-9;
}

void Report(std::string_view name, double goal, double ratio, std::string_view details) {
    const bool misses = ratio > goal;
    missed += misses;
    std::printf("%.*s: ratio %.2f (goal <= %.2f)%.*s%s\n", static_cast<int>(name.size()), name.data(), ratio, goal,
                static_cast<int>(details.size()), details.data(), misses ? "  MISSED" : "");
}

}  // namespace bench

// Runs all, or those whose name holds the first argument.
int main(int argc, char** argv) {
    std::map<std::string_view, const bench::Bench*> chosen;
    for (const bench::Bench* b = bench::benches; b; b = b->next)
        if (argc < 2 || b->name.find(argv[1]) != b->name.npos) chosen[b->name] = b;
    for (const auto& [name, b] : chosen) {
        b->run();
        engine::ResetPerRun();  // the next one may start the game anew
        engine::FreeRetired();
    }
    if (chosen.empty()) std::printf("No benchmark has such a name.\n");
    return bench::missed || chosen.empty() ? 1 : 0;
}
