#pragma once
#include <cstdint>
#include <vector>

namespace Kelvane::Orvo {

enum class StatEnum : int32_t;

// All stats: those of StatEnum, and those that behaviours bring along, each by a line beside its class (see engine/records/EnumMember.h):
//
//     ENUM_MEMBER(StatEnum, Pictures, 101)
//
// An entity has its value from the bricks that stand in it (Brick::FindStat), else from its card: there from the rows of the card's bricks
// (BrickData::TryGetStatValue), else from its kind (BaseCardData::FindStat). So a stat of all cards of a kind is a field of their class, which
// tools/tables/make.py fills, and one that few cards have comes with a behaviour. How it is shown, and whether, is in its row of the table
// StatDescription.
class Stats {
public:
    static const std::vector<StatEnum>& All();
};

}  // namespace Kelvane::Orvo
