#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

#include "engine/animation/Tween.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

class ParkEditor;
class ParkEntity;
enum class ParkEditorViewCommand : int32_t;
enum class RotationAngleMultiplier : int32_t;
struct BaseCardData;
struct ParkEditorViewCommandObject;
struct PlacementGrid;

// The park editor's construction mode: an entity is in the player's hand, new from a card, out of the box, or picked up in the park. Its
// models hang in the air, it moves by whole tiles, and the park keeps it where it was until this ends. At most one is in hand.
class EntityPlacement final : public engine::Object {
public:
    explicit EntityPlacement(ParkEditor& editor);

    // ---- Into the hand. What was in it is put down first.
    // From the box when it holds one of that card, and else a new one.
    void StartBuildParkEntity(const std::shared_ptr<BaseCardData>& card, engine::Vector2 startPosition, bool fromDraggingInput);
    // One that stands in the park: at a finger, or from a panel. With a blueprint on trial it can be neither stored nor sold.
    void StartConstructionMode(ParkEntity& placed, std::optional<engine::Vector2> heldAt = {}, bool isPreviewingCoasterBlueprint = false);
    void BuildMoreParkEntity(const std::shared_ptr<BaseCardData>& card);
    static bool IsAtParkEntityLimit();              // then it also tells the player
    static void PutOnItsTiles(ParkEntity& entity);  // its scene object

    // ---- In the hand
    bool InConstructionMode() const { return hand.entity != nullptr; }
    ParkEntity* CurrentParkEntity() const { return hand.entity.get(); }  // or none
    bool IsValidPlacement() const { return hand.isValidPlacement; }      // no tile is taken, locked or off the map
    bool IsOverWalkablePath() const { return !hand.coveredWalkablePaths.empty(); }
    void OpenParkEntityEditorHUDView();

    bool IsMovingParkEntity() const { return hand.isMoving; }  // a finger does
    bool StartMoving(engine::Vector2 inputPosition);           // false beside the entity
    void Move(engine::Vector2 inputPosition);
    void StopMoving();
    bool HasJustMoved() const;  // its buttons are still on their way back
    void RotateCurrentParkEntity();

    // ---- Out of it. Unless the player goes back to normal, the next entity or screen follows at once.
    bool OnParkEntityEditionConfirmed(bool isGoingBackToNormal = true);  // refused where the entity must not stand
    void OnParkEntityEditionCanceled(bool isGoingBackToNormal = true);   // a new one goes, another one returns to its place
    void PutDown();  // for the next one: confirms where that goes without a question, else cancels
    void Abandon();  // another screen has taken the place of this one: cancels, and nobody goes back to anything
    void Dispose();  // the park goes, and with it what is in the hand
    // Also of one that is not in the hand. What the player gets for it, in the box or as money, is made before it goes. False, and it
    // stays, when the box does not take it.
    bool OnParkEntityRemoved(ParkEntity& entity, bool isFastRemoval = false, bool sell = false);

    bool shouldReopenMiniGamePopup = false;  // when it ends

private:
    static constexpr float TWEEN_TIME = 0.15f, DIST_OFF_GROUND_MOVING = 5;

    // All that belongs to one edit. It leaves as a whole, before anybody hears of its end.
    struct Hand {
        std::shared_ptr<ParkEntity> entity;  // a new one has no other owner
        bool isNew = false, isFromBox = false, isPreviewingCoasterBlueprint = false, isMoving = false;
        bool isValidPlacement = false, isSafePlacement = true;
        bool comesFromMenu = false;  // until the finger lets go
        float restsSince = -1;
        std::vector<Point> coveredWalkablePaths;
        engine::Vector3 moveInputStartPosition{0, 0, 0}, distanceToInput{0, 0, 0};
        Point startingGridPosition;
    };
    struct Placed {
        std::shared_ptr<BaseCardData> card;
        Point tile;
    };
    // Its middle comes there, or where there is room near by. A finger that has pulled it out of the menu goes on holding it; one more of a
    // row stands as the others do.
    void TakeNew(const std::shared_ptr<BaseCardData>& card, const engine::Vector3& place, std::optional<engine::Vector2> heldAt,
                 std::optional<RotationAngleMultiplier> rotationOfRow = {});
    void ShowInHand();
    Hand Release();
    void Finish(bool isGoingBackToNormal, const std::shared_ptr<ParkEntity>& newCoaster = {});
    static void PutIntoPark(const Hand& placed);
    static void TellOfNew(const Hand& placed, uint64_t cost);
    static void ReportPlacement(ParkEntity& entity);        // to the tutorial
    static void UpdateParkEntityPrice(ParkEntity& entity);  // that of the others, where the player set one for all
    static void OpenMiniGameSelectionView();
    void OnViewClosed(int32_t viewId);  // nothing stays in the hand without its buttons

    Point TileAround(const engine::Vector3& middle) const;
    Point FindFreeTile(Point chosen, bool isOneMore = false) const;
    bool IsInView(Point gridPosition) const;
    bool IsSeen(Point gridPosition) const;
    bool IsBesidePath() const;
    Point ClampGridPoint(Point gridPoint) const;
    void BeginMoving(engine::Vector2 inputPosition);
    void SetGridPosition(Point gridPosition);
    void SnapParkEntityPosition();
    engine::Task<> WaitForSnapping();  // the HUD learns the verdict after it
    void MoveParkEntityOffGround(bool playSound);
    void MoveParkEntityToGround(bool playPlacedVFX);
    void ComeIntoSight();
    void LookThere() const;
    void Lift(float height);
    void TurnToRotation();
    void Settle();
    void RotateBackToPreviousRotation();

    void CheckForValidityChange();
    PlacementGrid GetAvailableTiles(Point position) const;  // Safe is a path that it would cover
    bool IsTrackOnOwnLand() const;                          // a coaster takes its track along
    void ShowTrackInRed(bool on) const;                     // it lies on land that is not the player's
    void UpdateHUD() const;                                 // a new verdict, or that nothing is in the hand any more
    ParkEditorViewCommandObject HUDCommand(ParkEditorViewCommand type) const;

    engine::Ref<ParkEditor> editor;
    Hand hand;
    Placed lastNew;
    engine::TweenPointer peTween, liftTween, turnTween;
    engine::TaskHandle waitForSnapping;
};

}  // namespace Kelvane::Orvo
