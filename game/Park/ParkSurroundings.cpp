// What lies around the open park, and what of it is seen while the player does something else than look at it.
#include "engine/render/Renderer.h"
#include "engine/scene/SceneWorld.h"
#include "game/Camera/CameraTargetAnimationController.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/LightSystem.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Seasonal/SeasonalScenery.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

using Objects = std::vector<engine::Ref<engine::SceneObject>>;

// CarEasterEgg is also the tag that CountryRoads.cpp gives its cars, so both spellings have to
// stay the same.
constexpr const char *TAG_PARK_SURROUNDINGS = "ParkSurroundings", *TAG_VFX_MARKER = "VFX", *TAG_PARK_ENTITY_EXTRA = "ParkEntityExtra",
                     *TAG_PROP_LIGHTS = "PropLightVFX", *TAG_CAR_EASTER_EGG = "CarEasterEgg", *TAG_FLYING_OBJECT = "FlyingObject";

void SetActive(const Objects& objects, bool isActive) {
    for (const auto& object : objects)
        if (object) object->SetActive(isActive);
}

}  // namespace

// Those that stand when the park opens. What comes with a building belongs to it.
void Park::LoadParkSurroundingsObjectsAndRenderers() {
    // In a friend's park nothing is collected, so as long as the lists are empty the other methods
    // switch and tint none of these objects.
    if (SystemManager::IsVisitingFriendPark()) return;
    // Cleared first, so that loading again doesn't double the entries. Inactive objects are
    // searched too, since the methods below may have switched them off before.
    const auto collect = [this](Objects& list, const char* tag) {
        list.clear();
        for (engine::SceneObject* const object : engine::SceneWorld::Get().FindTagged(tag, engine::Inactive::Include))
            if (!object->IsChildOf(*entitiesParent)) list.emplace_back(object);
    };
    collect(parkSurroundings, TAG_PARK_SURROUNDINGS);
    collect(waterJets, TAG_PARK_ENTITY_EXTRA);
    collect(propLights, TAG_PROP_LIGHTS);
    collect(disableWhenAwayFromPark, TAG_CAR_EASTER_EGG);
    collect(offOnOtherParkModes, TAG_FLYING_OBJECT);  // tinted, they would cross the screen as dark blots
}

static void Tint(const Objects& surroundings, const engine::Color& color) {
    for (const auto& object : surroundings) {
        if (!object) continue;
        // The search is for a part of the tag, so a renderer tagged PropLightVFX is left untinted
        // as well.
        for (auto* const renderer : object->GetAllBelow<engine::MeshRenderer>(engine::Inactive::Include))
            if (renderer->Host().Tag().find(TAG_VFX_MARKER) == std::string::npos) renderer->SetHighlight(color);
    }
}
// The light enters static mode before the tint comes and leaves it after the tint is gone.
// SetAwayFromParkStatus switches the same mode, so the last call decides.
void Park::TintParkSurroundings(const engine::Color& colorToTint) {
    if (lightSystem) lightSystem->SetStaticMode(true);
    Tint(parkSurroundings, colorToTint);
}
void Park::RemoveParkSurroundingsTint() {
    Tint(parkSurroundings, engine::Color::CLEAR);
    if (lightSystem) lightSystem->SetStaticMode(false);
}

void Park::SetMarketingPlaneVisibility(bool isVisible) {
    if (tutorialMarketingPlane) tutorialMarketingPlane->SetActive(isVisible);
}

void Park::SetOtherModeStatus(bool isNormal) {
    SetMarketingPlaneVisibility(isNormal);
    // Needs both: in another mode the night light is off even at night, and back in normal mode it
    // comes on only if it is night by then.
    parkEntrance->SetNightLightState(isNormal && IsNightTime());
    SeasonalScenery::Instance().SetShown(isNormal);
    for (const Objects* const list : {&offOnOtherParkModes, &waterJets, &propLights}) SetActive(*list, isNormal);
}

void Park::PrepareToGoAwayFromPark() {
    // Sets the flag and reads its old value in one step, so a second call in a row ends here and
    // changes nothing. GoToPark does the same in reverse.
    if (std::exchange(isAwayFromPark, true)) return;
    ViewManager::Instance().SetMainCanvasActive(false);
    SetAwayFromParkStatus(true);
    // Comes after the call above, which has just put the light into static mode.
    if (lightSystem) lightSystem->ResetStaticLightIntensity();
}
void Park::GoToPark() {
    if (!std::exchange(isAwayFromPark, false)) return;
    ViewManager::Instance().SetMainCanvasActive(true);
    SetAwayFromParkStatus(false);
}
void Park::SetAwayFromParkStatus(bool isAway) {
    parkEntrance->Host().SetActive(!isAway);
    if (lightSystem) {
        lightSystem->SetStaticMode(isAway);
    }
    cameraTargetAnimationController->Host().SetActive(!isAway);
    SetActive(disableWhenAwayFromPark, !isAway);
}

}  // namespace Kelvane::Orvo
