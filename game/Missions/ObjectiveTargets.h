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

    // Who has days for a mission can do more than what is possible today.
    static bool HasDays(const MissionTable& row);

    static void DrawInRange(const MissionTable& row, Objective& objective);  // any multiple of the row's step, or the end nearest to it
    // As much as the player could do, but at most the maximum. No target where that is less than the minimum; with days for it,
    // one try will do.
    static void DrawUpTo(const MissionTable& row, Objective& objective, uint64_t possible);
    // The same for what can always be done, so that the minimum is the target then.
    static void DrawAbout(const MissionTable& row, Objective& objective, uint64_t possible);
    // For one of several kinds of cards, or those of the season: tries them in random order until one has a target. Lessons mean all cards.
    using Draw = void (*)(const MissionTable& row, Objective& objective);
    static void DrawForCards(const MissionTable& row, Objective& objective, std::span<const MissionParametersEnum> kinds, Draw draw);

    // The same for a kind whose function knows what is possible, or of which cards it may be.
    template <bool (*IS_POSSIBLE)()>
    static void DrawIf(const MissionTable& row, Objective& objective) {
        if (IS_POSSIBLE()) DrawInRange(row, objective);
    }
    template <uint64_t (*GET_POSSIBLE)()>
    static void DrawPossible(const MissionTable& row, Objective& objective) {
        DrawUpTo(row, objective, GET_POSSIBLE());
    }
    template <uint64_t (*GET_POSSIBLE)()>
    static void DrawUsual(const MissionTable& row, Objective& objective) {
        DrawAbout(row, objective, GET_POSSIBLE());
    }
    template <Draw DRAW, const auto& KINDS>
    static void DrawForAnyOf(const MissionTable& row, Objective& objective) {
        DrawForCards(row, objective, KINDS, DRAW);
    }

    static uint64_t RoundDown(const MissionTable& row, uint64_t value);  // to the row's step
    static uint64_t DropPrecision(uint64_t value);                       // three digits are enough to aim at
    // "mission__upgrade__" and "Rare" make "mission__upgrade__rare". All cards have the row's own text.
    template <const char* const& PREFIX>
    static std::string GetKeyForCards(const MissionTable& row, const Objective& objective) {
        return GetKeyForCards(PREFIX, row, objective);
    }

    static bool Matches(const BaseCardData& card, const std::string& param);  // by the name of its rarity, type or season
    static bool HasTags(const BaseCardData& card, const MissionTable& row);   // all that the row asks for
    static uint64_t GetHourlyRevenue();                                       // of the open park with its entrance, in coins

private:
    static std::string GetKeyForCards(const char* prefix, const MissionTable& row, const Objective& objective);
};

}  // namespace Kelvane::Orvo
