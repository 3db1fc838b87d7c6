// From the card, the box or the park into the player's hand, and what happens there.
#include "game/ParkEditor/EntityPlacement.h"

#include <algorithm>
#include <cmath>
#include <unordered_set>

#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/host/Host.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/spline/Spline.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/ServiceData.h"
#include "game/CoasterBuilder/Track/CoasterLoader.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Entities/ParkEntityGuides.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkDatabase.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/PlacementGrid.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/ParkEditor/EntitySelection.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorView.h"
#include "game/ParkEditor/ParkTouches.h"
#include "game/ParkEditor/PathConnectionCheck.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Simulation/InfluenceSystem.h"
#include "game/Social/SocialTypes.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// Hooked up so that closing the entity's HUD, whichever way that happens, gives up the placement
// through OnViewClosed.
EntityPlacement::EntityPlacement(ParkEditor& editor) : editor(&editor) {
    ViewManager::Instance().onViewClosed.Add({this, &EntityPlacement::OnViewClosed});
}

// True also means that the player has been told, so callers just stop. With a maximum of 300, a
// park of 299 entities lets one more in and a park of 300 does not.
bool EntityPlacement::IsAtParkEntityLimit() {
    if (Park::Instance()->GetTotalParkEntitiesAmount() < ParkDatabase::MaxNumberOfEntities()) return false;
    GameWarningMessageView::ShowGameWarningLocalizedMessage("park_editor__error__max_entities_reached", GameWarningMessageType::Error);
    return true;
}

// The menu has asked before, but what was in the hand may stand since.
static bool IsAtCardLimit(const BaseCardData& card) {
    if (!card.ownedCard || !card.ownedCard->IsAtPlacingLimit()) return false;
    GameWarningMessageView::ShowGameWarningLocalizedMessage("view__error__grey_button__no_instance_remaining",
                                                            GameWarningMessageType::Warning);
    return true;
}

// ---- Into the hand

void EntityPlacement::StartBuildParkEntity(const std::shared_ptr<BaseCardData>& card, engine::Vector2 startPosition,
                                           bool fromDraggingInput) {
    // Only a drag passes the finger's position on as heldAt. Without it, TakeNew looks for a free
    // place near that spot instead of holding the building there.
    TakeNew(card, CameraUtils::ScreenToGround(startPosition), fromDraggingInput ? std::optional(startPosition) : std::nullopt);
}

// The order counts: the old building is put down before the limits are checked, the rotation is
// set before the size is used, and hand.entity is filled before TileAround and FindFreeTile, which
// read it.
void EntityPlacement::TakeNew(const std::shared_ptr<BaseCardData>& card, const engine::Vector3& place,
                              std::optional<engine::Vector2> heldAt, std::optional<RotationAngleMultiplier> rotationOfRow) {
    PutDown();
    if (!card || IsAtParkEntityLimit()) return Finish(true);
    // What lies in the box stays there until it stands.
    const auto boxed = CardInventory::Instance()->PeekParkEntityDataFromBox(card->identificationName);
    // A building from the box is not held to its card's limit, though the park's own limit applies
    // to it too.
    if (!boxed && IsAtCardLimit(*card)) return Finish(true);
    const auto created = boxed ? ParkManager::LoadDataFromSaveData(*boxed, card, {}) : ParkManager::CreateParkEntity(card, {});
    if (boxed && created->IsCoaster()) CoasterLoader::LoadCoasterTrackFromBox(*created);
    if (!boxed && (std::dynamic_pointer_cast<EntertainerData>(card) || card->seasonal == FilterEnum::Glimmet))
        EventSystem::Dispatch<PictureFrameUnlockEvents::SpecificCard>(card->identificationName);
    // Replaces the whole hand, so flags and positions left by the building before fall back to
    // their defaults.
    hand = {.entity = created, .isNew = true, .isFromBox = boxed != nullptr};
    const bool isOneMore = rotationOfRow.has_value();
    if (isOneMore) created->SetRotation(*rotationOfRow);
    // It appears where it will stand: from there its way to the finger is measured.
    const Point chosen = TileAround(place);
    // A held building may start on taken ground, since the player is still moving it; otherwise
    // FindFreeTile picks the tile.
    created->SetPositionInGrid(ClampGridPoint(heldAt ? chosen : FindFreeTile(chosen, isOneMore)));
    PutOnItsTiles(*created);
    ShowInHand();
    if (heldAt) {
        InputSystem::ForceInputStartedOnUI(false, *heldAt);  // the touch that held the card now holds the building
        BeginMoving(*heldAt);                                // also where the land ends and the building can't be below it
        hand.comesFromMenu = true;
    } else if (!isOneMore && created->GetCurrentSizing() == Point{1, 1}) {
        editor->Selection().FocusSelectedEntity();
    } else if (isOneMore ? !IsInView(created->PositionInGrid()) : !IsSeen(created->PositionInGrid())) {
        // For one more of a row the camera moves just when the place is out of view, for other
        // buildings also when something stands in front of it. So it stays calmer while a row is
        // built.
        LookThere();
    }
    if (hand.entity->IsDecoration()) EventSystem::Dispatch<TutorialEvent::Tutorial>("PropPlacing");
    // Answered by OpenParkEntityEditorHUDView, unless a lesson waits for more.
    EventSystem::Dispatch<TutorialEvent::BuildingEntityCreated>();
}

void EntityPlacement::StartConstructionMode(ParkEntity& placed, std::optional<engine::Vector2> heldAt, bool isPreviewingCoasterBlueprint) {
    if (CurrentParkEntity() == &placed || placed.IsDisposed()) return;
    // Held by a reference of its own before PutDown changes the hand.
    const auto taken = engine::Shared(&placed);
    PutDown();
    editor->ConnectionCheck().StopCheckParkEntitiesConnections();
    placed.parkEntityConstruction->Give(Taking::IntoHand);
    hand = {.entity = taken, .isPreviewingCoasterBlueprint = isPreviewingCoasterBlueprint};
    ShowInHand();
    if (heldAt) StartMoving(*heldAt);
    EventSystem::Dispatch<GameStateEvent::EntityBuildingState>();
    OpenParkEntityEditorHUDView();
}

// The common end of both ways into the hand. The entity must have its grid position by now,
// because the verdict is worked out from it.
void EntityPlacement::ShowInHand() {
    hand.entity->StartedEditing();
    editor->Selection().SetCurrentParkEntity(*hand.entity);
    CheckForValidityChange();
    InfluenceSystem::Instance()->ShowAreaOfInfluence(*hand.entity);
}

// ---- It moves

void EntityPlacement::PutOnItsTiles(ParkEntity& entity) {
    ParkEntityComponent* const looks = entity.GetComponent();
    if (!looks) return;
    looks->Host().SetPosition(ParkUtils::CalculatePosition(entity.PositionInGrid(), entity.GetCurrentSizing()));
    looks->ApplyRotation();
}

// Grabs the building if the touch is on its tiles or on its body, which can cover other tiles on
// the screen. At (10, 4) with size 2 by 3, a touch on tile (11, 6) gives inside (1, 2) and grabs
// it. Tile (12, 4) gives x = 2, which is beside it, so the ray decides. False means that nothing
// has begun to move.
bool EntityPlacement::StartMoving(engine::Vector2 inputPosition) {
    if (!InConstructionMode()) return false;
    const Point size = hand.entity->GetCurrentSizing();
    const Point inside = ParkUtils::CalculateGridPoint(CameraUtils::ScreenToGround(inputPosition)) - hand.entity->PositionInGrid();
    const bool isBeside = inside.x < 0 || inside.y < 0 || inside.x >= size.x || inside.y >= size.y;
    if (isBeside && !hand.entity->GetComponent()->HitBy(CameraUtils::MainCamera()->RayThrough(inputPosition))) return false;
    BeginMoving(inputPosition);
    return true;
}

void EntityPlacement::BeginMoving(engine::Vector2 inputPosition) {
    if (peTween) peTween->Kill();  // it follows the finger now
    waitForSnapping.Stop();
    hand.isMoving = true;
    // Move works from these values of the drag's start and not from its own last step, so rounding
    // never adds up. The distance keeps the building from jumping to the finger.
    hand.moveInputStartPosition = CameraUtils::ScreenToGround(inputPosition);
    hand.distanceToInput = hand.entity->GetComponent()->Host().Position() - hand.moveInputStartPosition;
    hand.startingGridPosition = hand.entity->PositionInGrid();
    // Needs isMoving to be set already: HUDCommand hides the panel and holds back the verdict
    // because of it.
    UpdateHUD();
    MoveParkEntityOffGround(true);  // its event keeps the camera still
}

// It follows the finger freely; its tiles follow in whole steps.
void EntityPlacement::Move(engine::Vector2 inputPosition) {
    const engine::Vector3 ground = CameraUtils::ScreenToGround(inputPosition);
    // Counted in tiles from where the drag began, then rounded: 0.4 of a tile leaves the building
    // on its tiles, 0.6 takes it one tile on, 1.7 two.
    const engine::Vector3 way = (ground - hand.moveInputStartPosition) / static_cast<float>(ParkConstants::PARK_TILE_SIZE);
    hand.entity->GetComponent()->Host().SetPosition(ground + hand.distanceToInput);
    const Point steps{engine::ToInteger<int32_t>(engine::Round(way.x)), engine::ToInteger<int32_t>(engine::Round(way.z))};
    const Point target = ClampGridPoint(hand.startingGridPosition + steps);
    if (target != hand.entity->PositionInGrid()) SetGridPosition(target);
}

// The verdict is known from here on. Also after a turn, which takes other tiles at the same place.
void EntityPlacement::SetGridPosition(Point gridPosition) {
    // Clamped here too, because a turn can swap the sides: what fitted at the edge as 1 by 3 may
    // stick out as 3 by 1.
    hand.entity->SetPositionInGrid(ClampGridPoint(gridPosition));
    CheckForValidityChange();
    InfluenceSystem::Instance()->CreatePathInfluenceArea(*hand.entity);
    EventSystem::Dispatch<ParkEditorEvent::EntityMoved>(hand.entity);
}

void EntityPlacement::RotateCurrentParkEntity() {
    if (!InConstructionMode()) return;
    SoundManager::Play(&SoundBank::Rotate);
    // The entity turns at once and the tween only catches up, so SetGridPosition already judges
    // the new tiles. At rest it also snaps, as the middle of its tiles may have shifted; on the
    // finger, Move sets the position.
    hand.entity->Rotate();
    TurnToRotation();
    SetGridPosition(hand.entity->PositionInGrid());
    if (!hand.isMoving) SnapParkEntityPosition();
}

void EntityPlacement::TurnToRotation() {
    if (turnTween) turnTween->Kill();
    // An absolute angle, not a step from the present one, so a turn cut short by the next tap
    // still ends at the right rotation.
    const float angle = ParkConstants::ConvertRotationAngleMultiplierToAngle(hand.entity->GetRotation());
    turnTween = engine::TurnTo(hand.entity->GetComponent()->GetVisualComponentsParent(), engine::AngleAxis(angle, engine::UP), TWEEN_TIME);
    turnTween->SetEase(engine::Ease::OutSine);
}

void EntityPlacement::StopMoving() {
    if (!hand.isMoving) return;
    hand.isMoving = false;
    hand.restsSince = engine::Clock::Time();
    // Comes first, as it may choose other tiles and renew the verdict. The snap then goes to those
    // tiles, and the effect on landing follows the final verdict. The HUD hears of it from
    // WaitForSnapping.
    ComeIntoSight();
    SnapParkEntityPosition();
    MoveParkEntityToGround(hand.isValidPlacement);
    EventSystem::Dispatch<ParkEditorEvent::MovingParkEntityEnded>();
}

bool EntityPlacement::HasJustMoved() const {
    constexpr float UNTIL_BUTTONS_ARE_BACK = 0.6f;
    // A negative restsSince counts as not having moved. After coming to rest at second 10, this is
    // true until 10.6.
    return hand.restsSince >= 0 && engine::Clock::Time() - hand.restsSince < UNTIL_BUTTONS_ARE_BACK;
}

// Who pulls a card out of the menu lets go near the upper edge, where the building would stand behind buttons and texts.
void EntityPlacement::ComeIntoSight() {
    const engine::Camera* const camera = CameraUtils::MainCamera();
    // The test itself clears the flag, so the place is corrected at the first release after the
    // menu and not after later drags.
    if (!std::exchange(hand.comesFromMenu, false) || !camera) return;
    const engine::Vector2 screen = engine::Engine::Get().GetHost().ScreenSize();
    const engine::Vector3 place = ParkUtils::CalculatePosition(hand.entity->PositionInGrid(), hand.entity->GetCurrentSizing());
    const engine::Vector2 share = engine::Vector2(camera->ToScreen(place)) / screen;
    if (engine::Rect{0.05f, 0.05f, 0.9f, 0.65f}.Contains(share)) return;  // it stands where the player wants it
    // Shares of the screen, pulled towards its middle: (0.5, 0.9) becomes (0.5, 0.5), and (0.97,
    // 0.3) becomes (0.85, 0.3). The search for a free tile starts on the ground below that point.
    const engine::Vector2 seen(std::clamp(share.x, 0.15f, 0.85f), std::clamp(share.y, 0.15f, 0.5f));
    SetGridPosition(FindFreeTile(TileAround(CameraUtils::ScreenToGround(seen * screen))));
    if (IsSeen(hand.entity->PositionInGrid())) return;
    // The body still hangs where the finger left it, and LookThere aims at the body, so it goes to
    // its tiles first.
    PutOnItsTiles(*hand.entity);
    LookThere();
}
// From as far as before.
void EntityPlacement::LookThere() const {
    const engine::Vector3 place = hand.entity->GetComponent()->Host().Position();
    CameraUtils::GetParkCamera()->SetDestinationPosition({place.x, place.z});
}

// Only for the eye: the verdict is known before it begins, so nothing else has to wait for its end.
void EntityPlacement::SnapParkEntityPosition() {
    if (peTween) peTween->Kill();
    engine::SceneObject& body = hand.entity->GetComponent()->Host();
    const engine::Vector3 to = ParkUtils::CalculatePosition(hand.entity->PositionInGrid(), hand.entity->GetCurrentSizing());
    peTween = engine::MoveInWorld(body, to, TWEEN_TIME);
    peTween->SetEase(engine::Ease::OutSine);
    waitForSnapping.Stop();
    waitForSnapping = engine::StartTask(WaitForSnapping());
    EventSystem::Dispatch<TutorialEvent::Tutorial>(TutorialReport{TutorialEvent::LastDestinationPosition, hand.entity->PositionInGrid()});
    if (hand.isValidPlacement)
        EventSystem::Dispatch<TutorialEvent::Tutorial>(
            TutorialReport{TutorialEvent::IsPlacementValid, InfluenceSystem::Instance()->IsInfluencer()});
}

engine::Task<> EntityPlacement::WaitForSnapping() {
    co_await engine::WaitFor(peTween);
    // The hand may be empty by the end of the tween, so this is asked again. After a drag, this
    // update brings the panel back.
    if (InConstructionMode()) UpdateHUD();
}

void EntityPlacement::MoveParkEntityOffGround(bool playSound) {
    Lift(DIST_OFF_GROUND_MOVING);
    if (playSound) SoundManager::Play(&SoundBank::Lift);
    EventSystem::Dispatch<ParkEditorEvent::MovingParkEntityStart>();
}
void EntityPlacement::MoveParkEntityToGround(bool playPlacedVFX) {
    Lift(0);
    if (playPlacedVFX) hand.entity->PlayPlacedVFX();
}
// Moves the visuals within the body, while the finger or the snap moves the body itself, so both
// can go on at once. The height is absolute: 0 is back on the ground, however far an earlier lift
// came.
void EntityPlacement::Lift(float height) {
    if (liftTween) liftTween->Kill();
    ParkEntityComponent* const looks = hand.entity->GetComponent();
    if (looks) liftTween = engine::MoveTo(looks->GetVisualComponentsParent(), {0, height, 0}, TWEEN_TIME);
}

// At once: what is built on it now, such as a coaster's supports, must fit where it stands.
void EntityPlacement::Settle() {
    // A running tween would carry the building off again in the next frames, so all three end
    // first. The visuals are then set to zero, because a lift may have stopped halfway.
    for (const engine::TweenPointer& tween : {peTween, liftTween, turnTween})
        if (tween) tween->Kill();
    PutOnItsTiles(*hand.entity);
    if (ParkEntityComponent* const looks = hand.entity->GetComponent()) looks->GetVisualComponentsParent().SetLocalPosition({0, 0, 0});
}

// ---- Where it may stand

Point EntityPlacement::ClampGridPoint(Point gridPoint) const {
    // Keeps the whole footprint on the map, not just its first tile. On a map 50 wide, a building
    // 3 wide goes from x = 49 to 47, and from -2 to 0.
    const World& world = *World::Instance();
    const Point size = hand.entity->GetCurrentSizing();
    return {std::min(std::max(gridPoint.x, 0), world.WorldWidthSize() - size.x),
            std::min(std::max(gridPoint.y, 0), world.WorldHeightSize() - size.y)};
}

// Where it begins when its middle is there.
Point EntityPlacement::TileAround(const engine::Vector3& middle) const {
    // Goes back from the middle by half of the size less one. A 3 by 3 building goes back one tile
    // each way, so a middle in tile (10, 10) gives (9, 9); a 1 by 1 building is not shifted.
    const engine::Vector2 half = engine::Vector2(hand.entity->GetCurrentSizing() - Point{1, 1}) * (ParkConstants::PARK_TILE_SIZE / 2.f);
    return ParkUtils::CalculateGridPoint(middle - engine::Vector3(half.x, 0, half.y));
}

// Where trains run, at any height: nobody wants them through a roof.
static std::unordered_set<Point> FindTilesBelowTracks() {
    constexpr float STEP = 2, HALF_TRAIN = 2;
    std::unordered_set<Point> tiles;
    for (const auto& coaster : Park::Instance()->GetAllBYOCoasters()) {
        const CoasterTrack* const track = coaster->GetBrick<CoasterBrick>()->track.Get();
        if (!track) continue;
        const engine::Spline& curve = track->Curve();
        // Walks along the curve in steps and marks the tiles to its left and right, so that the
        // width of a train counts and not just the line it follows.
        for (float way = 0; way < curve.Length(); way += STEP) {
            const engine::SplineSample here = curve.At(way);
            const engine::Vector3 aside = glm::cross(here.direction, here.normal) * HALF_TRAIN;
            tiles.insert(ParkUtils::CalculateGridPoint(here.position + aside));
            tiles.insert(ParkUtils::CalculateGridPoint(here.position - aside));
        }
    }
    return tiles;
}

// Nearest to the chosen one on free ground, and on no path. A coaster needs room around its station too. What the player sees comes first,
// then what lies farther off, and what stands below a track only where nothing else is free. One more of a row stands in line with it, also
// behind the one before.
Point EntityPlacement::FindFreeTile(Point chosen, bool isOneMore) const {
    const Point place = ClampGridPoint(chosen), world = World::Instance()->Size();
    const std::unordered_set<Point> belowTracks = FindTilesBelowTracks();
    const auto isFree = [this](Point at) {
        const PlacementGrid grid = GetAvailableTiles(at);
        const bool needsRoom = hand.entity->card->cardType == CardTypeEnum::BYO;
        if (needsRoom && !World::Instance()->AreSafeTilesAvailable(*hand.entity, at).isFree) return false;
        // GetAvailableTiles marks a path that may be covered as Safe and still calls the grid
        // free. The player may choose such a place, but the search does not pick it on its own.
        return grid.isFree && std::ranges::none_of(grid.tiles, [](const auto& tile) { return tile.state == TileState::Safe; });
    };
    const auto isClear = [&](Point at) {
        return isFree(at) &&
               std::ranges::none_of(GetAvailableTiles(at).tiles, [&](const auto& tile) { return belowTracks.contains(tile.index); });
    };
    // Tries rings of growing distance, the four straight directions first. With away = 2, the
    // columns x = -2 and 2 try all five y, the inner ones just -2 and 2. With away = 0 the step is
    // 1, since x equals away, and not 0, which would never end. A place that clamping would change
    // sticks out of the map and is passed over.
    const auto findNearest = [&](Point to, int32_t farthest, const auto& isGood) -> std::optional<Point> {
        const auto isFound = [&](Point at) { return ClampGridPoint(at) == at && isGood(at); };
        for (int32_t away = 0; away <= farthest; ++away) {
            for (const Point side : {Point{away, 0}, Point{-away, 0}, Point{0, away}, Point{0, -away}})
                if (isFound(to + side)) return to + side;
            for (int32_t x = -away; x <= away; ++x)
                for (int32_t y = -away; y <= away; y += std::abs(x) == away ? 1 : 2 * away)
                    if (isFound(to + Point{x, y})) return to + Point{x, y};
        }
        return {};
    };
    if (isOneMore && isClear(place)) return place;
    constexpr int32_t NEAR = 8, BEHIND_GATE = 4;  // whose arch would hide it
    // The wide searches start at least 4 tiles in: a wish for y = 1 begins at y = 4. They can
    // still reach the rows in front when nothing nearer is free.
    const Point inside{place.x, std::max(place.y, BEHIND_GATE)};
    const int32_t everywhere = std::max(world.x, world.y);
    std::optional<Point> found = findNearest(place, NEAR, [&](Point at) { return isClear(at) && IsSeen(at); });
    if (!found) found = findNearest(inside, everywhere, isClear);
    if (!found) found = findNearest(inside, everywhere, isFree);
    // With nothing found it stays at the wished place, and the verdict tells whether it can stand
    // there.
    return found.value_or(place);
}

// What stands there. Not so beside the middle of the screen, where the buttons are.
bool EntityPlacement::IsInView(Point gridPosition) const {
    const engine::Camera* const camera = CameraUtils::MainCamera();
    if (!camera) return true;
    const engine::Vector3 place = ParkUtils::CalculatePosition(gridPosition, hand.entity->GetCurrentSizing());
    const engine::Vector2 onScreen =
        engine::Vector2(camera->ToScreen(place)) / engine::Vector2(engine::Engine::Get().GetHost().ScreenSize());
    return engine::Rect{0.15f, 0.15f, 0.7f, 0.6f}.Contains(onScreen);
}
// Nor behind another building.
bool EntityPlacement::IsSeen(Point gridPosition) const {
    const engine::Camera* const camera = CameraUtils::MainCamera();
    const engine::Vector3 place = ParkUtils::CalculatePosition(gridPosition, hand.entity->GetCurrentSizing());
    // Looks from the place towards the camera; a building hit on that way hides it.
    return IsInView(gridPosition) && (!camera || !Park::Instance()->GetFirstHitBy({place, camera->Host().Position() - place}));
}

static bool MayCoverPaths() {
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    return requirements && requirements->IsBuildingOnPathActive(Park::Instance()->CanBuildOnPath());
}

PlacementGrid EntityPlacement::GetAvailableTiles(Point position) const {
    const ParkEntity& entity = *hand.entity;
    const World& world = *World::Instance();
    const bool mayCoverPaths = MayCoverPaths();
    PlacementGrid available =
        world.GetAvailableTiles(entity, position, 0, [mayCoverPaths](const WorldBlock& tile, const ParkEntity& inHand) {
            // True means that the tile blocks. The entity's own tiles do not, so it can move by a
            // single tile or go back. Paths block unless they may be covered; then the tiles that
            // the player cannot edit block instead.
            if ((tile.HasParkEntity() && tile.GetParkEntity() != &inHand) || tile.HasFence() || tile.IsLocked()) return true;
            return mayCoverPaths ? !tile.IsUserEditable() : tile.IsWalkablePath();
        });
    // Free tiles with a path on them become Safe afterwards, while isFree stays true: the building
    // may stand there, and CheckForValidityChange collects them as the paths it would cover.
    if (mayCoverPaths)
        for (PlacementGrid::Tile& tile : available.tiles)
            if (const WorldBlock* const block = world.GetBlock(tile.index);
                tile.state == TileState::Free && block && block->IsWalkablePath())
                tile.state = TileState::Safe;
    return available;
}

void EntityPlacement::CheckForValidityChange() {
    ParkEntity& entity = *hand.entity;
    const PlacementGrid available = GetAvailableTiles(entity.PositionInGrid());
    const bool isOwnCoaster = entity.card->cardType == CardTypeEnum::BYO;
    const PlacementGrid safe = isOwnCoaster ? World::Instance()->AreSafeTilesAvailable(entity, entity.PositionInGrid()) : PlacementGrid();
    hand.isValidPlacement = available.isFree && (!isOwnCoaster || IsTrackOnOwnLand());
    // Red means that the track alone is to blame: the station and the room around it are free, yet
    // a point of the track lies off the own land. In other cases the highlight is taken away.
    if (isOwnCoaster) ShowTrackInRed(available.isFree && safe.isFree && !hand.isValidPlacement);
    hand.isSafePlacement = safe.isFree;
    hand.coveredWalkablePaths.clear();
    for (const PlacementGrid::Tile& tile : available.tiles)
        if (tile.state == TileState::Safe) hand.coveredWalkablePaths.push_back(tile.index);
    entity.ParkEntityMoved(available, safe);
}

// As it will lie when the station has come to rest on its tiles.
bool EntityPlacement::IsTrackOnOwnLand() const {
    const ParkEntity& entity = *hand.entity;
    const auto* const coaster = entity.GetBrick<CoasterBrick>();
    if (!coaster || !coaster->track) return true;
    const World& world = *World::Instance();
    const engine::SceneObject& station = entity.GetComponent()->GetVisualComponentsParent();
    const engine::Vector3 place = ParkUtils::CalculatePosition(entity.PositionInGrid(), entity.GetCurrentSizing());
    const engine::Quaternion turn =
        engine::AngleAxis(ParkConstants::ConvertRotationAngleMultiplierToAngle(entity.GetRotation()), engine::UP);
    // Each point is taken into the station's own space and out again at the place and rotation it
    // will have. So the answer is the same while the station hangs on the finger, is lifted or is
    // half turned.
    return std::ranges::all_of(coaster->track->Points(), [&](const engine::SplinePoint& point) {
        return world.IsTileAvailable(ParkUtils::CalculateGridPoint(place + turn * station.PointToLocal(point.position)));
    });
}
void EntityPlacement::ShowTrackInRed(bool on) const {
    ParkEntityComponent* const looks = hand.entity->GetComponent();
    if (!looks) return;
    on ? looks->Guides().StartRedCoasterTrackHighlightAnimation() : looks->Guides().StopRedCoasterTrackHighlightAnimation();
}

// Where guests could come in. Decorations need no way.
bool EntityPlacement::IsBesidePath() const {
    if (hand.entity->IsDecoration()) return true;
    const auto tiles = World::Instance()->GetTilesUnderneathEntity(*hand.entity, hand.entity->PositionInGrid());
    // One tile beside a connected path is enough. This goes to the HUD and plays no part in
    // isValidPlacement.
    return std::ranges::any_of(tiles, [](const WorldBlock* tile) { return tile->GetFirstWalkableNeighbourConnected() != nullptr; });
}

// ---- Its buttons

// The first command tells the HUD whose buttons it shows; later ones only bring another verdict.
void EntityPlacement::OpenParkEntityEditorHUDView() {
    if (!InConstructionMode()) return;  // it was put down before a lesson answered
    ModalPanelsManager& panels = *ModalPanelsManager::Instance();
    panels.CloseDisplay(View::EditModeHUDView);
    // isNew is asked first, so a new coaster opens as a new entity and not as an existing coaster.
    const auto command = HUDCommand(hand.isNew                                         ? ParkEditorViewCommand::CreatingNewParkEntity
                                    : hand.entity->card->cardType == CardTypeEnum::BYO ? ParkEditorViewCommand::EditingExistingCoaster
                                                                                       : ParkEditorViewCommand::EditingExistingParkEntity);
    if (ViewManager::Instance().IsActiveView(View::ParkEditorHUDView))
        ViewManager::Instance().UpdateView(View::ParkEditorHUDView, command);
    else
        panels.RequestImmediateDisplay({.viewID = View::ParkEditorHUDView, .viewParameters = command});
}

void EntityPlacement::UpdateHUD() const {
    // Nothing is sent while the HUD is closed, as when a new building is dragged out of the menu.
    // The command that opens the HUD then brings the state of that moment.
    if (ViewManager::Instance().IsActiveView(View::ParkEditorHUDView))
        ViewManager::Instance().UpdateView(View::ParkEditorHUDView, HUDCommand(ParkEditorViewCommand::UpdatePlacementValidity));
}

ParkEditorViewCommandObject EntityPlacement::HUDCommand(ParkEditorViewCommand type) const {
    // On the finger both verdicts go out as false and the panel hides, so a building in mid-air is
    // not offered as ready to stand. Without anything in the hand isBesidePath is true, because
    // IsBesidePath would need the entity.
    return {.type = type,
            .parkEntity = hand.entity.get(),
            .placementValidity = hand.isValidPlacement && !hand.isMoving,
            .placementSafety = hand.isSafePlacement && !hand.isMoving,
            .canBoxEntity = !hand.isPreviewingCoasterBlueprint,
            .shouldHidePanel = hand.isMoving,
            .isOverWalkablePath = IsOverWalkablePath(),
            .isBesidePath = !InConstructionMode() || IsBesidePath()};
}

void EntityPlacement::OnViewClosed(int32_t viewId) {
    // With an empty hand there is nothing to give up. If the HUD is active again by now, it serves
    // what is in the hand, which must then stay there.
    if (viewId == View::ParkEditorHUDView && InConstructionMode() && !ViewManager::Instance().IsActiveView(viewId)) Abandon();
}

}  // namespace Kelvane::Orvo
