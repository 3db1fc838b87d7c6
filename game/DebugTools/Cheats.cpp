/*
 * Gathers functions that return cheats and calls them anew on each GetAll, which sorts the result
 * by group and then by name.
 */
#include "game/DebugTools/Cheats.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

// A static inside a function is made on first use, so Add works from static initialisers of other
// files in whatever order they run.
static std::vector<Cheats::List>& Lists() {  // filled before the program begins
    static std::vector<Cheats::List> lists;
    return lists;
}

bool Cheats::Add(List list) { return Lists().push_back(list), true; }

static engine::PerRun<bool> areAllowed;
void Cheats::Allow() { areAllowed = true; }
bool Cheats::AreAllowed() { return *areAllowed || SystemManager::IsDebugAllowedToGiveCard(); }

std::vector<Cheat> Cheats::GetAll() {
    std::vector<Cheat> all;
    for (const List list : Lists()) std::ranges::copy(list(), std::back_inserter(all));
    std::ranges::stable_sort(all, {}, [](const Cheat& cheat) { return std::pair(cheat.group, cheat.name); });
    return all;
}

}  // namespace Kelvane::Orvo
