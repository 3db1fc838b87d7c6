#pragma once
#include <cstdint>
#include <vector>

#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

class ParkEntity;
class WorldBlock;

// Which part of the park each service reaches, by the ReachMap. Outside a park nothing is covered.
class CoverageSystem {
public:
    static bool IsWorldBlockCoveredForType(CoverageTypeEnum type, const WorldBlock& block);
    static ParkEntity* GetFirstParkEntityCoveringBlock(CoverageTypeEnum type, const WorldBlock& block);  // or none
    // Column by column; also those without a path. `without` is left out, as if it stood elsewhere.
    static std::vector<WorldBlock*> GetPathTilesCoveredByService(CoverageTypeEnum type, const ParkEntity* without = nullptr);

    // ---- Shares, from 0 to 1
    // Of the paths, or for booths and seasonal props of the entities that they help. -1 below the player level that unlocks the service.
    static float GetCoverageForType(CoverageTypeEnum type);
    static float GetCoverageForType(CoverageTypeEnum type, const ParkEntity& inHand);  // as if that one already stood where it is held
    static float GetPathCoverageForType(CoverageTypeEnum type);
    static float GetWorldCoverageForType(CoverageTypeEnum type);  // of all the ground
    static float GetThrillAndCoasterCoverage();
};

}  // namespace Kelvane::Orvo
