#pragma once
#include <string>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Puts the landmarks where a park's surroundings want them, as soon as they are there.
class LandmarkLocator final : public engine::Component {
public:
    REFLECTED;

private:
    void OnUpdate() override;  // until all have their place

    std::string landmarkDatasName = "LandmarkDatas";  // the object that holds the buildings
    engine::SceneObject* locationParent = nullptr;    // its children mark the places, by the prefix and a building's name
    std::string locationPrefix = "Transform_";
};

}  // namespace Kelvane::Orvo
