#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// A page of the park experts' help: the path of its picture and the key of its text.
struct ParkExpertHelpPanelInfo {
    REFLECTED;
    std::string imageID, textLoc;
    bool isEnabled = false;
    int32_t displayIndex = 0;
};

// The pages of the park experts' help in their order. Each help panel makes one of its own.
class ParkExpertHelpPanelDatabase {
public:
    // Adds the enabled pages.
    void InitializeDatabase(IGameDataProvider& dataProvider);
    const std::vector<ParkExpertHelpPanelInfo>& GetParkExpertsHelpPanelInfo() const { return parkExpertsHelpInfo; }

private:
    std::vector<ParkExpertHelpPanelInfo> parkExpertsHelpInfo;
};

}  // namespace Kelvane::Orvo
