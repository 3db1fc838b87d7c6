#pragma once
#include <cstdint>
#include <set>

#include "engine/core/Object.h"
#include "engine/core/Vectors.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

class InputFeedbackTimer;
class ParkEditor;
class ParkEntity;

// What touches on the open park mean: they collect, repair, select, pick up, move and paint, by the mode that the editor is in.
class ParkTouches final : public engine::Object {
public:
    using Point2 = engine::Vector2;
    explicit ParkTouches(ParkEditor& editor);
    ~ParkTouches() override;

    void RegisterInputEvents();
    void UnregisterInputEvents();
    void DeactivateOnHoldSymbol();
    void LetGo();  // whatever a finger holds or paints is put down: it may have left without a word
    // What lies over the park without a mode of its own. Until it is gone, taps and holds mean nothing.
    enum class Cover : int32_t { ColorVariation, ScreenShot, BlueprintSelection, Tutorial };
    void SetCovered(Cover by, bool on);

private:
    void OnScreenInputHandler(Point2 inputPosition);
    void OnTapHandler(Point2 tapPosition);
    void OnHoldStarted(Point2 holdPosition);
    void OnHoldEnded(Point2 holdPosition);
    void OnHoldHandler(Point2 holdPosition);
    void OnDragHandler(Point2 prevDragPos, Point2 curDragPos);
    void OnSingleTouchEndedHandler(Point2 position);
    void OnMultiTouchEnded();

    void TapOnPark(Point2 tapPosition);
    static void OpenSignOf(const engine::SceneObject& object);
    bool TapOnEntrance(Point2 tapPosition) const;
    // Picks up what is there, or in the edit mode puts it into the box.
    void StartParkEntityEdition(Point2 tapPosition);

    engine::Ref<ParkEditor> editor;
    engine::Ref<InputFeedbackTimer> inputFeedbackTimer;
    bool eventsRegistered = false, holdAlreadyStarted = false;
    std::set<Cover> covers;
};

}  // namespace Kelvane::Orvo
