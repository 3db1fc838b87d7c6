#pragma once
#include <optional>
#include <string>
#include <utility>

#include "game/Player/Reward.h"
#include "game/SaveManager/KeptRows.h"

namespace Kelvane::Orvo {

// What the player has reached, by the names of the rows that pay for it. What was promised at that moment is owed until it is taken,
// whatever becomes of the rows: nothing that was reached is lost, and nothing is paid twice. None in place of a reward: it was taken.
class OwedRewards : public KeptRows<std::optional<Reward>> {
public:
    bool IsReached(const std::string& row) const { return contains(row); }
    bool IsClaimable(const std::string& row) const { return Of(row).has_value(); }
    bool IsClaimed(const std::string& row) const { return IsReached(row) && !IsClaimable(row); }

    void Reach(const std::string& row, Reward promised) { emplace(row, std::move(promised)); }  // once
    // As taken: the caller gives it. None where nothing is owed.
    std::optional<Reward> Take(const std::string& row) {
        const auto kept = find(row);
        return kept == end() ? std::nullopt : std::exchange(kept->second, std::nullopt);
    }
    Reward TakeAll() {
        Reward all;
        for (auto& [row, owed] : *this) all += std::exchange(owed, std::nullopt).value_or(Reward());
        return all;
    }
};

}  // namespace Kelvane::Orvo
