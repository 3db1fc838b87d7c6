#include "game/ParkHub/ParkHubPlace.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"

REFLECT(Kelvane::Orvo::ParkHubPlace, park, scenario, signHeight, radius, built, unbuilt)

namespace Kelvane::Orvo {

ParkHubPlace* ParkHubPlace::Find(ParkHubMarkers) {
    NOT_BUILT_YET("");
    return nullptr;
}
std::vector<ParkHubPlace*> ParkHubPlace::FindScenarios() {
    NOT_BUILT_YET("");
    return {};
}
ParkHubPlace* ParkHubPlace::FindAt(engine::Vector2) {
    NOT_BUILT_YET("");
    return nullptr;
}
void ParkHubPlace::OnStarted() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
