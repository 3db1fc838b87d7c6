#pragma once
#include <cstdint>
#include <span>
#include <string>

namespace Kelvane::Orvo {

struct BaseCardData;
struct MissionTable;
struct Objective;
enum class MissionParametersEnum : int32_t;

// What the kinds of objectives draw their targets with.
class ObjectiveTargets {
public:
    // The row's range, scaled for the objective's kind of cards.
    static uint64_t GetMin(const MissionTable& row, const Objective& objective);
    static uint64_t GetMax(const MissionTable& row, const Objective& objective);

    static void DrawInRange(const MissionTable& row, Objective& objective);  // any multiple of the row's step, or the end nearest to it
    // As much as the player could do, but at most the maximum. No target where that is less than the minimum.
    static void DrawUpTo(const MissionTable& row, Objective& objective, uint64_t possible);
    // The same for what can always be done, so that the minimum is the target then.
    static void DrawAbout(const MissionTable& row, Objective& objective, uint64_t possible);
    // For one of several kinds of cards, or those of the season: tries them in random order until one has a target. Lessons mean all cards.
    using Draw = void (*)(const MissionTable& row, Objective& objective);
    static void DrawForCards(const MissionTable& row, Objective& objective, std::span<const MissionParametersEnum> kinds, Draw draw);

    static bool Matches(const BaseCardData& card, const std::string& param);  // by the name of its rarity, type or season
    static bool HasTags(const BaseCardData& card, const MissionTable& row);   // all that the row asks for
    static uint64_t GetHourlyRevenue();                                       // of the open park with its entrance, in coins
};

}  // namespace Kelvane::Orvo
