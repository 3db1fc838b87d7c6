#pragma once
#include <string>

#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

struct SpinWheelSlot;

// The season that a prize belongs to. None for what belongs to no season.
namespace CasinoUtils {

FilterEnum GetCasinoRewardSeason(const SpinWheelSlot& rewardSlot);
FilterEnum GetCardSeason(const std::string& cardID);
FilterEnum GetCardPackSeason(const std::string& packID);

}  // namespace CasinoUtils

}  // namespace Kelvane::Orvo
