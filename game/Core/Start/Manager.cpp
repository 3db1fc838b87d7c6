/*
 * Keeps, for each lifetime, the functions that let its managers go, and calls them newest first
 * when it ends; joining an ended lifetime throws until it begins again.
 */
#include "game/Core/Start/Manager.h"

#include <map>
#include <vector>

namespace Kelvane::Orvo {
namespace {

struct Living {
    std::vector<void (*)()> managers;  // how each is let go, in the order they were made
    bool hasEnded = false;
};
engine::PerRun<std::map<Lifetime, Living>> lifetimes;

}  // namespace

void BeginLifetime(Lifetime lifetime) { (*lifetimes)[lifetime].hasEnded = false; }

void EndLifetime(Lifetime lifetime) {
    Living& living = (*lifetimes)[lifetime];
    // Set before the loop, so that a manager made by one that is just going throws instead of
    // joining.
    living.hasEnded = true;
    while (!living.managers.empty()) {
        const auto letGo = living.managers.back();
        living.managers.pop_back();
        letGo();
    }
}

void JoinLifetime(Lifetime lifetime, void (*letGo)()) {
    Living& living = (*lifetimes)[lifetime];
    if (living.hasEnded) throw engine::Missing(typeid(Lifetime));
    // A manager made again counts as the newest: after A, B, A the list is B, A, and A goes first.
    std::erase(living.managers, letGo);
    living.managers.push_back(letGo);
}

}  // namespace Kelvane::Orvo
