/*
 * Keeps a table of the park's parts, sorted by stage and then by place, and opens and closes them
 * from it. Add and AddTask fill it through Enter. Run goes through one stage in order and waits
 * for each slow part before the next; CloseAll takes back what Run noted in `opened`, the last
 * first.
 */
#include "game/Park/ParkStartUp.h"

#include <algorithm>
#include <map>
#include <stdexcept>
#include <utility>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/ParkManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr float SECONDS_UNTIL_LOGGED = 5, SECONDS_UNTIL_GIVEN_UP = 60;
constexpr float LONGEST_FRAME = 1;  // what a longer one took was no wait: the computer has slept, or the game stood still

// Add sets `open`, AddTask sets `openSlowly` and `name`. Run tells them apart by whether `open` is
// null.
struct Part {
    Parks parks;
    const char* name = nullptr;
    ParkStartUp::Open open = nullptr;
    ParkStartUp::OpenSlowly openSlowly = nullptr;
    ParkStartUp::Close close = nullptr;
};
using Parts = std::map<std::pair<ParkStage, int>, Part>;

// Filled before main, by lines in many sources, whose order means nothing.
Parts& AllParts() {
    // Made at the first call, so it exists for whichever source registers first.
    static auto* parts = new Parts;
    return *parts;
}
engine::PerRun<std::vector<ParkStartUp::Close>> opened;

bool Enter(ParkStage stage, int place, const Part& part) {
    if (AllParts().emplace(std::pair(stage, place), part).second) return true;
    // Looks upwards from the wanted place: with 60 and 61 taken, the message offers 62.
    int free = place;
    while (AllParts().contains({stage, free})) ++free;
    throw std::logic_error(engine::Format("ParkStartUp: place {0} of stage {1} is taken. Try {2}.", place, static_cast<int>(stage), free));
}

}  // namespace

bool ParkStartUp::Add(ParkStage stage, int place, Parks parks, Open open, Close close) {
    return Enter(stage, place, {.parks = parks, .open = open, .close = close});
}
bool ParkStartUp::AddTask(ParkStage stage, int place, Parks parks, const char* name, OpenSlowly open, Close close) {
    return Enter(stage, place, {.parks = parks, .name = name, .openSlowly = open, .close = close});
}

engine::Task<> ParkStartUp::WaitFor(const char* name, std::function<bool()> test) {
    bool isLogged = false;
    // A frame of ten minutes counts as one second, so a sleeping computer does not use up the
    // limit.
    for (float seconds = 0; !test(); seconds += std::min(engine::Clock::UnscaledDeltaTime(), LONGEST_FRAME)) {
        if (seconds > SECONDS_UNTIL_LOGGED && !std::exchange(isLogged, true))
            engine::LogWarning(engine::Format("The park still waits for {0}.", name));
        if (seconds > SECONDS_UNTIL_GIVEN_UP) {
            SystemManager::Instance()->CloseGame("error_load_problem", engine::Format("ParkStartUp:{0}", name));
            // This wait has no end: the caller must not go on with a part that is not ready while
            // the game closes.
            co_await engine::Until([] { return false; });
        }
        co_await engine::NextFrame();
    }
}

engine::Task<> ParkStartUp::Run(ParkStage stage, ParkManager& park) {
    const engine::Ref<ParkManager> opening(&park);
    for (const auto& [place, part] : AllParts()) {
        if (place.first != stage || !SystemManager::IsIn(part.parks)) continue;
        // Noted before the part opens, so `close` may also run for one whose opening has not
        // finished.
        if (part.close) opened->push_back(part.close);
        if (part.open) {
            part.open(*opening);
            continue;
        }
        const auto task = engine::StartTask(part.openSlowly(*opening));
        auto wait = WaitFor(part.name, [task] { return !task.IsRunning(); });
        co_await wait;
    }
}

void ParkStartUp::CloseAll() {
    while (!opened->empty()) {
        // Taken off the list before it runs, so a CloseAll from within goes on with the rest and
        // closes nothing twice.
        const Close close = opened->back();
        opened->pop_back();
        engine::Guarded("closing a part of the park", close);
    }
}

}  // namespace Kelvane::Orvo
