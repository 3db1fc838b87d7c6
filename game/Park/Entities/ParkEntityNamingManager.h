#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace Kelvane::Orvo {

class Park;
class ParkEntity;

// Numbers the entities that stand in the park, so that each can be told by its name. A number is never given again.
class ParkEntityNamingManager {
public:
    static constexpr int32_t PARK_ENTITY_INSTANCE_NUMBER_NOT_ASSIGNED = 0;

    // Every card of that name counts from 1 again.
    static void InitializeFromDatabase(const std::vector<std::string>& cardNames);
    // All saved ones are there, and no track yet. Their numbers are taken, so are those in the box; then who has none gets one.
    static void InitializeFromCurrentParkEntities(const Park& park);
    static void UpdateParkEntityNumberMap(const ParkEntity& parkEntity);  // its number is taken
    static void SetParkEntityInstanceNumber(ParkEntity& parkEntity);      // the next one, unless it has one
    static int32_t GetParkEntityInstanceNextNumber(const std::string& identificationName);
};

}  // namespace Kelvane::Orvo
