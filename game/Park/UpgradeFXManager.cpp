/*
 * Starts upgrade effects in the order of asking while fewer than ten play; each one that ends
 * frees its place and calls PlayNext for the next.
 */
#include "game/Park/UpgradeFXManager.h"

#include <algorithm>

#include "game/Park/Entities/ParkEntityEffects.h"

namespace Kelvane::Orvo {

static constexpr size_t MAX_SIMULTANEOUS_PLAYING = 10;

void UpgradeFXManager::AddUpgradedEntity(ParkEntityEffects& entity) {
    const auto isEntity = [&](const auto& other) { return other == &entity; };
    if (std::ranges::any_of(waiting, isEntity) || std::ranges::any_of(playing, isEntity)) return;
    waiting.emplace_back(&entity);
    PlayNext();
}

// Sold ones give their place to others.
void UpgradeFXManager::PlayNext() {
    std::erase_if(playing, [](const auto& entity) { return !entity; });
    while (playing.size() < MAX_SIMULTANEOUS_PLAYING && !waiting.empty()) {
        const engine::Ref<ParkEntityEffects> next = waiting.front();
        waiting.pop_front();
        if (!next) continue;
        // Listed before it starts, so the callback finds it to erase even if it were called at
        // once. The callback holds its own copy of the reference.
        playing.push_back(next);
        next->StartingUpgradeVFX({this, [this, next](int32_t) {
                                      std::erase(playing, next);
                                      PlayNext();
                                  }});
    }
}

}  // namespace Kelvane::Orvo
