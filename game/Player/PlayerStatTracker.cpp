#include "game/Player/PlayerStatTracker.h"

#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::PlayerStatsSaveData, TotalSoftCurrencyEarned, TotalSoftCurrencyPurchased, TotalSoftCurrencySpent,
        TotalHardCurrencyEarned, TotalHardCurrencyPurchased, TotalHardCurrencySpent, TotalHeartsEarned, TotalHeartsPurchased,
        TotalHeartsSpent, TotalAquaCoinsEarned, TotalAquaCoinsPurchased, TotalAquaCoinsSpent)

namespace Kelvane::Orvo {

std::string PlayerStatsSaveData::SAVE_PATH() const {
    NOT_BUILT_YET("");
    return {};
}
PlayerStatsSaveData& PlayerStatsSaveData::CompileSaveData(PlayerStatTracker&) {
    NOT_BUILT_YET("");
    return *this;
}

PlayerStatTracker::PlayerStatTracker() = default;
void PlayerStatTracker::Count(CurrencyTypeEnum, Way, uint64_t) { NOT_BUILT_YET(""); }
void PlayerStatTracker::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
