/*
 * Sends moles out of free holes, one whenever the delay has passed, and quickens them with each
 * good hit. OnUpdate picks a hole at random and takes the mole's type from a shuffled supply; the
 * hole reports a hit back through onHit. How many holes may be busy and how the supply is mixed
 * depend on the score bracket.
 */
#include "game/MiniGames/Games/WhackAMole.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "game/Core/Containers/ListExtensions.h"
#include "game/MiniGames/MiniGamesDatabase.h"

namespace Kelvane::Orvo {

REFLECT(WhackAMole, moles)
REFLECT_BASE(WhackAMole, MiniGame)

void WhackAMole::OnBegun() {
    const WhackAMoleGameplayData& rules = MiniGamesDatabase::GetWhackAMoleGameplayData();
    currentSpawnDelay = rules.moleDelay;
    currentMoleDuration = rules.moleDuration;
    for (MoleObject* const hole : moles) hole->onHit = {this, &WhackAMole::OnHit};
}

void WhackAMole::OnUpdate() {
    if (!IsRunning()) return;
    untilNext -= engine::Clock::DeltaTime();
    if (untilNext > 0) return;
    std::vector<MoleObject*> free;
    std::ranges::copy_if(moles, std::back_inserter(free), [](const MoleObject* hole) { return !hole->IsHoleBusy(); });
    const auto busy = static_cast<int32_t>(moles.size() - free.size());
    // Holes that still show a hit count as busy. The timer stays run out here, so the next frame
    // tries again, and no mole is drawn from the supply in vain.
    if (free.empty() || busy >= MiniGamesDatabase::GetWhackAMoleScoreData(GetScore().GetBracket()).moleCount) return;
    const WhackAMoleGameplayData& rules = MiniGamesDatabase::GetWhackAMoleGameplayData();
    const int32_t points[]{rules.scoreUpAmount, -rules.scoreDownAmount, rules.goldScoreAmount};  // by MoleType
    const MoleObject::MoleType type = TakeNext();
    free[static_cast<size_t>(engine::Random::Shared().Range(0, static_cast<int32_t>(free.size())))]->Show(
        type, points[static_cast<size_t>(type)], currentMoleDuration);
    untilNext = currentSpawnDelay;
}

void WhackAMole::OnHit(int32_t points) {
    AddPoints(points);
    if (points <= 0) return;
    const WhackAMoleGameplayData& rules = MiniGamesDatabase::GetWhackAMoleGameplayData();
    // With a delay of 1, a decrease of 0.05 and a minimum of 0.3, the first good hit gives 0.95.
    // Moles already up keep their time.
    currentSpawnDelay = std::max(rules.moleMinDelay, currentSpawnDelay - rules.delayDecreaseAmount);
    currentMoleDuration = std::max(rules.moleMinDuration, currentMoleDuration - rules.moleDurationDecreaseAmount);
}

MoleObject::MoleType WhackAMole::TakeNext() {
    if (moleOrder.empty()) {
        // Amounts of 6, 3 and 1 make a supply of ten moles with exactly one golden. A new
        // bracket's mix waits until the old supply is used up.
        const std::vector<int32_t>& amounts = MiniGamesDatabase::GetWhackAMoleScoreData(GetScore().GetBracket()).mole;
        for (size_t type = 0; type < amounts.size(); ++type)
            moleOrder.insert(moleOrder.end(), static_cast<size_t>(amounts[type]), static_cast<MoleObject::MoleType>(type));
        ListExtensions::Shuffle(moleOrder);
    }
    if (moleOrder.empty()) return MoleObject::MoleType::Good;
    const MoleObject::MoleType next = moleOrder.back();
    moleOrder.pop_back();
    return next;
}

}  // namespace Kelvane::Orvo
