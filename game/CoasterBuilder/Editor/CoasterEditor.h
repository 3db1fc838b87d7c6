#pragma once
#include <memory>

#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "game/CoasterBuilder/Editor/CoasterEditorTypes.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/SaveManager/LateSave.h"

namespace Kelvane::Orvo {

class CoasterBrick;
class CoasterSurroundings;
class ParkEntity;
class TrackEditor;
class TrackHandles;
class TrackTouches;
struct BaseCardData;
struct CoasterEditorUndoAction;

// The coaster builder: opens on a placed coaster, lets the player build, runs tests and closes again. What it is asked to do meanwhile
// comes as CoasterBuildingEvents. The park editor owns it.
class CoasterEditor final : public engine::Object, public IEventObserver {
public:
    // False: the track can't be shown. The player was told, and is back in the park.
    bool EnterCoasterBuilderMode(ParkEntity& coasterUnderConstruction);
    // From building and from a test run. A finished track is open to guests from here on, any other closes the ride; either is saved.
    void ExitCoasterBuilderMode();
    void ExitCoasterEditModeToRunTestMode();
    void ExitRunTestModeToCoasterEditMode();
    // The park goes, behind its last save, which has the track. Nobody hears of it.
    void Dispose();

    bool IsOpen() const { return trackEditor != nullptr; }
    bool InCoasterRunTestMode() const { return inCoasterRunTestMode; }
    // None while it is closed
    ParkEntity* CoasterUnderConstruction() const { return coasterUnderConstruction.Get(); }
    CoasterBrick* GetCoasterBrick() const;
    TrackEditor* GetTrackEditor() const { return trackEditor.get(); }

    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // Each once, and not again while a warning is shown.
    static void ShowHeightWarningMessage(NodeHeightChangeResult limitReached);
    static void ShowMaxLengthWarningMessage();  // nobody may ride it so
    static void ShowMaxAngleWarningMessage();
    static void ShowNoRoomWarningMessage();
    static void ShowTrackWarningMessage(const char* why);  // one of TrackFaults

private:
    void StartBuilding();
    void StopBuilding();  // does nothing during a test run
    void Close();
    void Report(const CoasterEditorUndoAction& edit) const;  // to ear and eye, the tutorial and analytics
    void ShowForChallenge() const;
    void DeleteTrack();
    void ChangeStationModifier(const std::shared_ptr<BaseCardData>& card);
    void ChangeTrainModifier(const std::shared_ptr<BaseCardData>& card);
    engine::Task<> FollowTrain();  // until the player looks elsewhere
    void StopFollowingTrain();
    void OnDragInTestRun(engine::Vector2 from, engine::Vector2 to);
    static void CelebrateOpening(const ParkEntity& coaster);
    void SaveTrack();

    engine::Ref<ParkEntity> coasterUnderConstruction;
    std::shared_ptr<TrackEditor> trackEditor;
    std::shared_ptr<TrackTouches> touches;
    std::shared_ptr<TrackHandles> handles;
    std::shared_ptr<CoasterSurroundings> surroundings;
    std::shared_ptr<LateSave> lateSave;
    bool inCoasterRunTestMode = false, isFollowingTrain = false;
    bool wasOpen = false;  // to guests, before the builder was
};

}  // namespace Kelvane::Orvo
