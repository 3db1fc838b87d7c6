#pragma once
#include <cstdint>
#include <string>

namespace Kelvane::Orvo {

class ParkEntity;
enum class CoasterTypeEnum : int32_t;

// Follows what the player reaches in the open park.
class AchievementManager {
public:
    static bool IsAtLastTier(const std::string& achievement);
    static bool IsVisible(const std::string& /*achievement*/) { return true; }  // the player is told of it. Until there are achievements

    // ---- What the player has done. Nothing follows from it yet.
    static void CheckCoasterAchievementsData(const ParkEntity&) {}                                       // its track was tested, or is done
    static void UpdateAchievementLists(const ParkEntity&, bool /*isAdding*/, bool /*isFastRemoval*/) {}  // it came or went
    static void UpdateAverageDecorationData() {}                                                         // props and rides stand otherwise
    static void CheckCustomizedBuildings() {}                                                            // some have other colours
    static void CheckBrokenRideAchievementsData() {}                                                     // one has just broken
    static bool AddFlyingObjectNames(const std::string& /*name*/) { return false; }  // true for one that was never touched before
    static void UpdateBlueprintAchievementsLists(const std::string& /*blueprintId*/, CoasterTypeEnum) {}  // one of the game's was accepted
};

}  // namespace Kelvane::Orvo
