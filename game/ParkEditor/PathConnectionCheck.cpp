/*
 * Rechecks the path connection of the park's entities in a task spread over frames, then announces
 * the change. A new start replaces the running task, so an interrupted pass announces nothing.
 */
#include "game/ParkEditor/PathConnectionCheck.h"

#include "game/Core/Events/EventSystem.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/World.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

void PathConnectionCheck::StartCheckParkEntitiesConnections(bool forceRecalculatePath) {
    // Must come before the entities are asked, as they would otherwise answer from the old
    // connections.
    if (forceRecalculatePath) World::Instance()->RecalculatePathConnections();
    StopCheckParkEntitiesConnections();
    checkParkEntitiesConnectionsCoroutine = engine::StartTask(CheckParkEntitiesConnections());
}
void PathConnectionCheck::StopCheckParkEntitiesConnections() { checkParkEntitiesConnectionsCoroutine.Stop(); }

engine::Task<> PathConnectionCheck::CheckParkEntitiesConnections() {
    const ParkEntityList entities = Park::Instance()->GetParkEntities();  // a copy: rides come and go meanwhile
    for (size_t i = 0; i < entities.size(); ++i) {
        const bool isInHand = ParkEditor::Instance()->Placement().CurrentParkEntity() == entities[i].get();  // it is nowhere now
        // Both conditions are tested anew for each entity, since between frames one may be
        // disposed of or picked up.
        if (!entities[i]->IsDisposed() && !isInHand) entities[i]->CheckConnectionToPath({.forceUpdate = true, .applyVisualState = true});
        // With 10 entities the task pauses after indexes 3 and 7, then does the last two and
        // finishes.
        if (i % ENTITIES_A_FRAME == ENTITIES_A_FRAME - 1) co_await engine::NextFrame();
    }
    // A preview park skips this event, but the tutorial is told either way.
    if (!ParkManager::Instance()->IsPreviewPark()) EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
    EventSystem::Dispatch<TutorialEvent::Tutorial>(TutorialReport{TutorialEvent::ParkChanged});
}

}  // namespace Kelvane::Orvo
