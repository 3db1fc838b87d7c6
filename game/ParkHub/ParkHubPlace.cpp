/*
 * Finds places by searching the scene anew on each call, so no list has to be kept up to date. The
 * number in scenario tells the two kinds apart: below 0 it is a park on the map, from 0 on a place
 * on the strip.
 */
#include "game/ParkHub/ParkHubPlace.h"

#include <algorithm>

#include "engine/scene/SceneWorld.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Scenario/ScenariosDatabase.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ParkHubPlace, park, scenario, sign, radius, built, unbuilt)

namespace Kelvane::Orvo {

ParkHubPlace* ParkHubPlace::Find(ParkHubMarkers park) {
    const auto places = engine::SceneWorld::Get().FindAll<ParkHubPlace>();
    const auto found = std::ranges::find_if(places, [=](const ParkHubPlace* place) { return place->scenario < 0 && place->park == park; });
    return found == places.end() ? nullptr : *found;
}

std::vector<ParkHubPlace*> ParkHubPlace::FindScenarios() {
    std::vector<ParkHubPlace*> places = engine::SceneWorld::Get().FindAll<ParkHubPlace>();
    std::erase_if(places, [](const ParkHubPlace* place) { return place->scenario < 0; });
    // Callers rely on this order: the last one marks the end of the strip.
    std::ranges::stable_sort(places, {}, &ParkHubPlace::scenario);
    return places;
}

ParkHubPlace* ParkHubPlace::FindAt(engine::Vector2 position) {
    for (ParkHubPlace* const place : engine::SceneWorld::Get().FindAll<ParkHubPlace>()) {
        const engine::Vector3 middle = place->Host().Position(), touched = CameraUtils::ScreenToGround(position, middle.y);
        // Height does not count. With a radius of 40, a touch 30 and 20 away hits, as the distance
        // is about 36. Where circles overlap, the first one found wins.
        if (std::hypot(touched.x - middle.x, touched.z - middle.z) <= place->radius) return place;
    }
    return nullptr;
}

void ParkHubPlace::OnStarted() {
    const bool isThere = scenario < 0 || ScenariosDatabase::GetScenarioDataByID(scenario);
    SetShown(built, isThere);
    SetShown(unbuilt, !isThere);
}

}  // namespace Kelvane::Orvo
