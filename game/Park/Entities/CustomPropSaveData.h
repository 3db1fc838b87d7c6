#pragma once
#include <string>
#include <vector>

#include "game/Cardulum/Cards/PropData.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class CustomProp;

// How the player set the fireworks of the park, in games before FireworkBrick: an entry for each in the form of its card, of which only the
// entity's id, the speed and the colours count.
struct CustomPropSaveData final : SaveData<Whose::EachPark, CustomProp, CustomPropSaveData> {
    REFLECTED;
    std::vector<PropFireworkData> fireworkDataList;

    std::string SAVE_PATH() const override;
};

}  // namespace Kelvane::Orvo
