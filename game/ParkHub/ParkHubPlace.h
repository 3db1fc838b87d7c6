#pragma once
#include <cstdint>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/ParkHub/ParkHubTypes.h"

namespace Kelvane::Orvo {

// Where a park stands on the map, or a scenario on its strip. Its sign follows it, and a tap on it counts as one on the sign.
class ParkHubPlace final : public engine::Component {
public:
    REFLECTED;
    static ParkHubPlace* Find(ParkHubMarkers park);         // or none
    static std::vector<ParkHubPlace*> FindScenarios();      // by their numbers. There may be more places than scenarios
    static ParkHubPlace* FindAt(engine::Vector2 position);  // below a touch, or none

    ParkHubMarkers park = ParkHubMarkers::None;
    int32_t scenario = -1;           // its number, for a place on the strip
    engine::Vector3 sign{0, 10, 0};  // where that stands, seen from the place
    float radius = 40;               // that can be tapped

protected:
    void OnStarted() override;  // a place on the strip shows whether there is a scenario for it

private:
    engine::SceneObject *built = nullptr, *unbuilt = nullptr;
};

}  // namespace Kelvane::Orvo
