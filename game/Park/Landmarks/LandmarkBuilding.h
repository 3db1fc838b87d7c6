#pragma once
#include <memory>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Park/Landmarks/LandmarksManagerTypes.h"

namespace engine {
class Model;
}

namespace Kelvane::Orvo {

// A building around the park. A tap on it opens the bubble of its marker.
class LandmarkBuilding : public engine::Component {
public:
    REFLECTED;
    LandmarkMarkerEnum LandmarkType() const { return landmarkType; }
    engine::Vector3 IconPosition() const;  // below its marker

protected:
    void OnCreated() override;
    void OnStarted() override;
    void OnDestroyed() override;

private:
    void OnTapHandler(engine::Vector2 tapPosition);

    LandmarkMarkerEnum landmarkType = LandmarkMarkerEnum::Count;
    std::shared_ptr<engine::Model> model;
};

}  // namespace Kelvane::Orvo
