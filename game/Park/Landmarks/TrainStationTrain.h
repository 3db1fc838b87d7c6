#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The trains and rails that the park's surroundings have. They may come later than the station.
class TrainStationTrain final : public engine::Component {
public:
    REFLECTED;
    std::vector<engine::SceneObject*> trains, stations, tunnels;  // for each train its two places
    engine::SceneObject* peepsPath = nullptr;                     // its children are the way points of those who arrive
};

}  // namespace Kelvane::Orvo
