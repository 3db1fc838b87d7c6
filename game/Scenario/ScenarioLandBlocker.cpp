// The scenery that stands in the way in a scenario's park. Nothing can be built below it.
#include <string>

#include "engine/models/Model.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Scenario/ScenarioData.h"

namespace Kelvane::Orvo {
namespace {

// Both corners belong to it: from (2, 3) to (4, 3) three tiles are locked. Places without a tile
// are passed over, and a corner pair in the wrong order locks nothing.
void Lock(const World& world, const ScenarioLandBlockerData& row) {
    for (int32_t x = row.bottomLeftXIndex; x <= row.topRightXIndex; ++x)
        for (int32_t y = row.bottomLeftYIndex; y <= row.topRightYIndex; ++y)
            if (WorldBlock* const tile = world.GetBlock({x, y})) tile->Lock();
}

// They are tinted with all else around the park while the player builds.
void PlaceLandBlockers(ParkManager&) {
    const auto rows = SystemManager::Instance()->GameDataProvider().GetInstances<ScenarioLandBlockerData>();
    if (rows.empty()) return;
    engine::SceneObject& blockers = engine::SceneObject::Create("LandBlockers");
    blockers.SetTag("ParkSurroundings");
    for (const ScenarioLandBlockerData& row : rows) {
        // Locked before the model is looked for, so a missing model leaves the ground blocked,
        // only without its scenery.
        Lock(*World::Instance(), row);
        const auto model = engine::Assets::Load<engine::Model>("Models/" + row.landBlockerName);
        if (!model) {
            DebugTools::LogError("[Scenario] - There is no model of the land blocker {0}.", row.landBlockerName);
            continue;
        }
        model->Build(&blockers).SetPosition(
            ParkUtils::GetPositionOnWorld({row.bottomLeftXIndex, row.bottomLeftYIndex}, {row.topRightXIndex, row.topRightYIndex}));
    }
    // Has to follow the loop: the surroundings are gathered anew once the models stand below the
    // tagged parent, or the tint would miss them.
    Park::Instance()->LoadParkSurroundingsObjectsAndRenderers();
}

// The tiles must exist before they can be locked, hence the stage. The constant is there for its
// initialization, which registers the step for scenario parks.
const bool placed = ParkStartUp::Add(ParkStage::WorldLoaded, 15, Parks::Scenario, PlaceLandBlockers);

}  // namespace
}  // namespace Kelvane::Orvo
