#pragma once
#include <string>

#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// Where the models of a coaster type lie, and which of them it begins with.
struct CoasterResources {
    std::string folder;  // "Coaster/" or "CoasterWater/"
    std::string train, rails;

    static CoasterResources Of(CoasterTypeEnum coasterType);
    std::string TrainPath(const std::string& trainId) const { return folder + "CoasterTrains/" + trainId; }
    std::string StationPath(const std::string& stationId) const { return folder + "CoasterStations/" + stationId; }
};

}  // namespace Kelvane::Orvo
