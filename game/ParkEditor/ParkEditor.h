#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/ParkEditor/ParkEditorTypes.h"

namespace Kelvane::Orvo {

class CoasterEditor;
class EditMode;
class EntityPlacement;
class EntitySelection;
class OwnedCard;
class ParkTouches;
class PathConnectionCheck;
class TerrainPainter;

// Lets the player build and change the open park. It follows the park's modes, which screens begin and end by events, and owns what works
// in them. Made once the world and the park stand; touches count from `ParkEntered` on.
class ParkEditor final : public engine::Object, public Manager<ParkEditor, Lifetime::Park>, public IEventObserver {
public:
    ParkEditor();
    void Initialize();
    void StopEditing();  // the park is about to close: what was begun goes back to where it was, and no touch counts any more
    void Dispose();      // it goes, behind its last save: what is in hand is gone, and nobody hears of it
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    static ParkState GetCurrentParkState();  // None while no park is open
    bool IsReloadingOrQuitting() const;      // the park is about to close: all events are passed over

    // Brings the saved entities back while the park opens. Those of unknown cards, and more of a card than it allows, stay away. It ends
    // when all stand in the park, know whether guests can reach them, and the coasters have their tracks. Then it raises
    // EntityLoadingFinished, on which influence, simulation and experts begin, also in an empty park.
    engine::Task<> LoadParkEntities(std::vector<ParkEntitySaveData> parkEntitySaveDatas, bool isFriendly);

    // ---- What works in its modes
    EntitySelection& Selection() const { return *selection; }
    EntityPlacement& Placement() const { return *placement; }
    TerrainPainter& Painter() const { return *painter; }
    PathConnectionCheck& ConnectionCheck() const { return *connectionCheck; }
    ParkTouches& Touches() const { return *touches; }
    CoasterEditor* GetCoasterEditor() const { return coasterEditor.get(); }  // none before the first coaster is built on
    bool IsBuildingCoaster() const;
    EditMode* GetEditMode() const { return editMode.get(); }  // none outside the mode

    ParkEntity* CurrentParkEntity() const;  // selected or in the hand, or none
    void UnselectCurrentParkEntity();
    static void OpenParkEntranceInfoPanel();
    // The player is done with a screen or an edit that covered the park: the edit mode's buttons come back,
    // or all that the regular park shows.
    void ReturnToPark(bool isNewCoaster = false) const;

private:
    void OnGameState(const Event& gameEvent, const engine::Data& data);
    void OnRequest(const Event& gameEvent, const engine::Data& data);
    void OnTerraforming(const Event& gameEvent, const engine::Data& data);
    void OnHUDButton(const Event& gameEvent, const engine::Data& data);
    void OnParkEntered();
    void SetCurrentParkState(ParkState newState);
    void Enter(ParkState mode);  // with nothing selected
    void OpenPathTools();
    void StartEditMode();
    void ReturnToRegularMode();
    void EnterCoasterBuilderMode(ParkEntity& coaster);  // its state follows by CoasterBuildingState, when the builder has opened
    void LeaveCoasterBuilder() const;
    void OnScenarioEnded();
    void Tint(std::optional<engine::Color> color) const;  // the land around the park; none: as it is
    engine::Task<> OnCardUpgraded(std::shared_ptr<OwnedCard> cardData);
    static void PlayUpgradeVFX(const OwnedCard& cardData);  // on all coasters of its type for a coaster's part
    void StartSwapEntity(const SwapEntityData& cards);

    ParkState currentParkState = ParkState::None;
    bool isReloadingOrQuitting = false;
    std::shared_ptr<EntitySelection> selection;
    std::shared_ptr<EntityPlacement> placement;
    std::shared_ptr<TerrainPainter> painter;
    std::shared_ptr<PathConnectionCheck> connectionCheck;
    std::shared_ptr<ParkTouches> touches;
    std::shared_ptr<CoasterEditor> coasterEditor;
    std::shared_ptr<EditMode> editMode;
};

}  // namespace Kelvane::Orvo
