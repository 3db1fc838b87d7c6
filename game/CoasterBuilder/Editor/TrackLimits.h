#pragma once
#include <cstdint>

#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

class ParkEntity;

// What a coaster's track may be like: by its type, its station and the player's parts.
struct TrackLimits {
    CoasterTypeEnum coasterType{};
    bool hangs = false;  // its trains do, and lean the other way
    float minTrackHeight = 0, maxTrackHeight = 0;
    float stationHeight = 0;  // up to its roof
    float maxBankingAngle = 0;
    int32_t maxLength = 0, maxDrawingLength = 0;  // that guests ride; that can be built at all
    float minDistanceToMergeNodes = 0;            // nodes nearer than half of it become one
    float maxDistanceBetweenNodesToAdd = 0;       // longer stretches get nodes of their own

    static TrackLimits Of(const ParkEntity& coaster);
    bool OnlyFalls() const { return coasterType == CoasterTypeEnum::Aquatube; }  // no node above the one before, but for the first
};

}  // namespace Kelvane::Orvo
