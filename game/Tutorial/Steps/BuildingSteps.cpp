// Steps on buildings and paths.
#include <algorithm>

#include "engine/render/Camera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ParkEditor/ParkEditorView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Tutorial/TutorialActions.h"
#include "game/Tutorial/TutorialElements.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialPark.h"
#include "game/Tutorial/TutorialStep.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

using Task = engine::Task<>;

constexpr const char* MERRY_GO_ROUND = "Flat_MerryGoRound";

bool IsBuildMenuOpen() { return ViewManager::Instance().IsActiveView(View::ParkEntitySelectionHUDView); }
// HasInstance() is asked first: without an editor there is nothing to hold, and the hand counts as
// empty.
bool IsHandEmpty() { return !ParkEditor::HasInstance() || !ParkEditor::Instance()->Placement().CurrentParkEntity(); }

// The build menu offers one card only, and a hand shows how it is dragged into the park. The building in the player's hand ends the step
// (`isBuildEntitySequence`). Who closes the menu finds it again by the hand.
Task DragCard(TutorialStep& step, std::string card) {
    // An action registered without a card takes the building from the step's own data.
    if (card.empty()) card = step.Row().sequenceCommandData.rideToDrag;
    if (!IsBuildMenuOpen()) {
        MainHUDView::ClearScreen();
        MainHUDView::OpenBuildMenu(false);
    }
    // The loop has no exit of its own and doesn't call Finish(); the step has to be ended from
    // outside.
    while (true) {
        co_await engine::Until([] { return IsBuildMenuOpen(); });
        // Inside the loop, so that the choice is narrowed again whenever the menu has been
        // reopened.
        step.OfferOnly(card);
        // A closed menu alone doesn't mean that the player gave up: it is also closed while the
        // building is being dragged. Only with an empty hand as well does the pointer go to the
        // menu button.
        co_await engine::Until([] { return !IsBuildMenuOpen() && IsHandEmpty(); });
        const engine::SceneObject* const button = TutorialElements::Find("(buildMenuButton)");
        step.Screen().PointAt(button ? button->Rect() : nullptr, true);
    }
}
// To who builds alone by now: closing the menu is a "no, thanks".
Task OfferCard(TutorialStep& step, std::string card) {
    // The same test as in DragCard, but here it leads to Refuse() and not to a hint at the button.
    const auto isRefused = [] { return !IsBuildMenuOpen() && IsHandEmpty(); };
    step.OfferOnly(card);
    do {
        co_await engine::Until(isRefused);
        // The refusal must still hold half a second later. If the menu closes and the building
        // reaches the hand 0.2 seconds after that, the second test fails and the wait begins
        // again.
        co_await engine::Seconds(0.5f);  // the card may be on its way
    } while (!isRefused());
    TutorialManager::Instance()->Refuse();
}
void ShowEntertainers(const std::string&) {
    ParkEntitySelectionView::OpenAt(CategoryEnum::Attraction, SubCategoryEnum::Service, FilterEnum::Entertainers);
}
// One that stands already will do.
Task DragCoaster(TutorialStep& step, std::string card) {
    // With a coaster in the park there is nothing to drag: its customizing screen is opened, the
    // step finished, and then "PlaceCoaster" is announced.
    if (const auto coaster = TutorialPark::FindBuilding(card)) {
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CoasterCustomizeView, .viewParameters = coaster});
        step.Finish();
        EventSystem::Dispatch<TutorialEvent::Tutorial>("PlaceCoaster");
        co_return;
    }
    auto drag = DragCard(step, card);
    // DragCard doesn't return by itself, so there is no Finish() after it.
    co_await drag;
}

// The building hangs over the park. Who puts it back begins the lesson anew.
Task PlaceBuilding(TutorialStep& step, std::string card) {
    if (card.empty()) card = step.Row().sequenceCommandData.rideToDrag;
    // The buttons allowed below belong to the editor's view, so that must be up first. An empty
    // hand ends the wait too, or a building put down or put back very early would leave the step
    // hanging.
    co_await engine::Until([] { return IsHandEmpty() || ViewManager::Instance().IsActiveView(View::ParkEditorHUDView); });
    if (!IsHandEmpty()) {
        step.AllowButtons(View::ParkEditorHUDView, {"confirmButton", "rotateButton", "cancelButton"});
        step.AllowGestures({Gesture::ScreenInput, Gesture::ScreenInputOnUI, Gesture::Drag, Gesture::Pinch, Gesture::Twist, Gesture::Back});
    }
    // Confirming and cancelling both empty the hand. Which of the two it was shows in the park: if
    // the building has been placed, the step is finished, otherwise the lesson is put aside.
    co_await engine::Until([] { return IsHandEmpty(); });
    TutorialPark::HasPlaced(card) ? step.Finish() : TutorialManager::Instance()->PutAside();
}

Task ForcedPlacement(TutorialStep& step, std::string) {
    // Marks the whole footprint, but the test below compares just one tile: the last destination
    // reported must equal Start().
    step.MarkTiles(step.Row().sequenceCommandData.GetFootprint());
    co_await engine::Until([&step] {
        const auto* const place = step.Done().Last(TutorialEvent::LastDestinationPosition).As<Point>();
        // `place` is null as long as no position has been reported. A skip ends the wait as well,
        // since the player may not want to hit the exact tile.
        return step.IsSkipAsked() || (place && *place == step.Row().sequenceCommandData.Start());
    });
    step.Finish();
}
// Whether a path can be drawn straight from there, past all other buildings.
bool IsWayFree(const engine::Vector3& from, const ParkEntity& building) {
    const engine::Vector3 goal = building.GetPositionForIconMarker();
    // Half tiles keep the samples close enough not to jump over a tile on a straight way. A
    // distance of 3 tiles gives a length of 6 and samples at 0, 1/6 and so on up to 5/6. At a
    // distance of 0 the loop doesn't run, so there is no division by zero, and the way counts as
    // free.
    const float length = 2 * glm::distance(from, goal) / ParkConstants::PARK_TILE_SIZE;  // in half tiles
    for (float way = 0; way < length; ++way) {
        const WorldBlock* const tile = World::Instance()->GetBlockAtPosition(engine::Lerp(from, goal, way / length));
        // Must come before the test for paths: the building's own tile is the goal and not an
        // obstacle. Leaving the world, in contrast, counts as blocked.
        if (tile && tile->GetParkEntity() == &building) return true;
        if (!tile || !tile->CanPlacePathOn()) return false;
    }
    return true;
}
// Where the next path would best go on from: the gate, or a path that leads there.
engine::Vector3 FindEndOfPath(const ParkEntity& building) {
    const World& world = *World::Instance();
    const auto badness = [&](const WorldBlock& tile) {
        const engine::Vector3 place = tile.Get3DPosition();
        // Pairs compare their first part first, and false is less than true. So a tile with a free
        // way at distance 10, (false, 10), beats a blocked one at distance 3, (true, 3); the
        // distance decides among equals.
        return std::pair(!IsWayFree(place, building), glm::distance(place, building.GetPositionForIconMarker()));
    };
    // The gate is the first candidate, so there is a result even in a park without paths.
    const WorldBlock* best = world.EntranceBlock();
    auto least = badness(*best);
    for (int32_t y = 0; y < world.Size().y; ++y)
        for (int32_t x = 0; x < world.Size().x; ++x) {
            const WorldBlock* const tile = world.GetBlock({x, y});
            if (!tile || !tile->IsConnectedToEntrance()) continue;
            const auto its = badness(*tile);
            // On a tie the earlier tile stays.
            if (its >= least) continue;
            best = tile;
            least = its;
        }
    return best->Get3DPosition();
}
// A hand draws from there to the building, until the player's finger does. Once a way leads there, it points at the button that opens it.
void ShowWayTo(TutorialStep& step, const std::string& card) {
    const auto building = TutorialPark::FindBuilding(card);
    const engine::Camera* const camera = CameraUtils::MainCamera();
    // While the player's finger is on the screen the hand is taken away, and likewise when there
    // is no building or no camera to show it with.
    if (!building || !camera || InputSystem::HasOngoingOnScreenInput()) return step.Screen().PointAt(nullptr, false);
    World& world = *World::Instance();
    world.RecalculatePathConnections();  // what is painted counts for the guests only when the brush is put away
    const auto tiles = world.GetTilesUnderneathEntity(*building, building->PositionInGrid());
    // One tile of the building with a connected path beside it is enough. From then on the player
    // needs to close the brush, so the hand moves to that button.
    if (std::ranges::any_of(tiles, &WorldBlock::GetFirstWalkableNeighbourConnected)) {
        const engine::SceneObject* const button = TutorialElements::Find("(closeButton)");
        return step.Screen().PointAt(button ? button->Rect() : nullptr, true);
    }
    // Worked out anew at each call, and ValidPlacement calls each frame, so the hand stays in
    // place over the park when the camera moves.
    const auto pixelOf = [&](const engine::Vector3& place) { return engine::Vector2(camera->ToScreen(place)); };
    step.Screen().ShowWay(pixelOf(FindEndOfPath(*building)), pixelOf(building->GetPositionForIconMarker()));
}
Task ValidPlacement(TutorialStep& step, std::string card) {
    if (card.empty()) card = step.Row().sequenceCommandData.rideToDrag;
    // Who puts the brush away too early finds it again.
    const auto isPainting = [] { return ViewManager::Instance().IsActiveView(View::TerraformToolSelectionHUDView); };
    // Remembered from the start of the step. Without a brush at that time, a closed brush menu
    // says nothing about giving up, and the loop just goes on waiting.
    const bool hasBrush = isPainting();
    const auto building = TutorialPark::FindBuilding(card);
    engine::Vector3 pixel{0, 0, 0};
    // The camera moves only if the building's marker is out of view, so a player who already sees
    // it isn't torn away. `pixel` merely receives the result and isn't used further.
    if (building && !CameraUtils::Is2DObjectOnCamera(building->GetPositionForIconMarker(), {}, pixel))
        TutorialPark::LookAt(*building, TutorialPark::ROOMY);
    // A connection alone isn't enough: the brush must be put away too.
    while (!TutorialPark::HasConnected(card) || isPainting()) {
        ShowWayTo(step, card);
        co_await engine::NextFrame();
        // Below this line the step began with a brush and the player has now closed it.
        if (!hasBrush || isPainting()) continue;
        co_await engine::Seconds(1);  // the ride may be about to notice its path
        // Connected after that second, the loop's own condition ends it and the step is finished.
        // Still unconnected, the lesson is put aside.
        if (!TutorialPark::HasConnected(card)) co_return TutorialManager::Instance()->PutAside();
    }
    step.Finish();
}

Task HoldProp(TutorialStep& step, std::string) {
    step.AllowGestures({Gesture::Hold});
    // Which object is held doesn't matter: one such event is enough.
    co_await engine::Until([&step] { return step.Done().Count(TutorialEvent::LastHoldEntity) > 0; });
    step.Finish();
}
Task TapBuilding(TutorialStep& step, std::string card) {
    // The reference turns empty when the building is destroyed. The loop then ends and the step
    // finishes, as it does at once if there was no such building to begin with.
    const engine::Ref<ParkEntity> building = TutorialPark::FindBuilding(card);
    if (building) TutorialPark::LookAt(*building);
    while (building && step.Done().Last(TutorialEvent::LastTapEntity).As<ParkEntity>() != building.Get()) co_await engine::NextFrame();
    step.Finish();
}
// Its panel opens.
void SelectBuilding(const std::string& card) {
    // Comes before the search, so the screen is cleared even when the building isn't found.
    MainHUDView::ClearScreen();
    const auto building = TutorialPark::FindBuilding(card);
    if (!building) return;
    TutorialPark::LookAt(*building);
    EventSystem::Dispatch<ParkEditorEvent::ParkEntitySelected>(building);
}
// Any that can be painted will do.
Task WaitSelectValidBuilding(TutorialStep& step, std::string) {
    co_await engine::Until([] { return TutorialElements::Find("(colorSelectionButton)") != nullptr; });
    step.Finish();
}

// The screen of the colours ends it. Who closes that one without a choice begins anew.
Task WaitChangeColor(TutorialStep&, std::string) {
    // The colour screen must be open when this starts, or the wait ends immediately and the lesson
    // is put aside.
    co_await engine::Until([] { return !ViewManager::Instance().IsActiveView(View::ColorVariationSelectionHUDView); });
    TutorialManager::Instance()->PutAside();
}

// The ride has earned something. The player takes it, by the ride or by the coins above it.
Task EmptyTill(TutorialStep& step, std::string card) {
    const engine::Ref<ParkEntity> building = TutorialPark::FindBuilding(card);
    if (auto* const till = building ? building->GetBrick<CollectableBrick>() : nullptr) {
        // Makes sure that there is something to collect, however short a time the ride has been
        // running.
        till->FillCash();
        TutorialPark::LookAt(*building, TutorialPark::ROOMY);
        // The building is tested before its till, because the till goes with it. Less than one
        // coin counts as empty: a rest of 0.4 ends the loop. A building that is missing or has no
        // till finishes the step without a wait.
        while (building && till->Cash() >= 1) {
            step.Screen().PointAt(TutorialPark::FindIcon(*building), true);
            co_await engine::NextFrame();
        }
    }
    step.Finish();
}
Task RepairRide(TutorialStep& step, std::string) {
    engine::Ref<ParkEntity> ride;
    const auto isBroken = [](const ParkEntity& entity) {
        const auto* const brick = entity.GetBrick<BreakableBrick>();
        // Something without this brick can't break down and counts as whole.
        return brick && brick->IsBroken();
    };
    // Takes the first broken ride and keeps to it; others that are broken play no part in the
    // step. If none is broken, the step finishes at once.
    for (const auto& each : Park::Instance()->GetAllFlatRides())
        if (!ride && isBroken(*each)) ride = each;
    if (ride) TutorialPark::LookAt(*ride);
    while (ride && isBroken(*ride)) {
        // The icon is looked up in each frame, so the hand follows it when the camera moves.
        step.Screen().PointAt(TutorialPark::FindIcon(*ride), true);
        co_await engine::NextFrame();
    }
    step.Finish();
}
void FillMerryGoRound(const std::string&) {
    const auto ride = TutorialPark::FindBuilding(MERRY_GO_ROUND);
    if (auto* const till = ride ? ride->GetBrick<CollectableBrick>() : nullptr) till->FillCash();
    // Sent in either case, even if there was no ride or no till to fill.
    EventSystem::Dispatch<TutorialEvent::Tutorial>("CoinCollection");
}

Task ForcedPath(TutorialStep& step, std::string) {
    // A copy of its own, as it is read again after each wait.
    const std::vector<Point> path = step.Row().sequenceCommandData.GetPath();
    step.KeepPathMenuOpen();
    step.MarkTiles(path);
    EventSystem::Dispatch<ParkEditorEvent::ForcedPathStarted>(path);
    // Set up before the first wait, so that the end of the forced path is announced when the step
    // ends by a skip as well as by a finished path.
    step.AtEnd([] { EventSystem::Dispatch<ParkEditorEvent::ForcedPathEnded>(); });
    const auto isPaved = [](Point tile) {
        const WorldBlock* const block = ParkManager::Instance()->GetWorld()->GetBlock(tile);
        // A tile outside the world can't be paved. It counts as done, or the loop would wait for
        // it for ever.
        return !block || block->IsWalkablePath();
    };
    while (!step.IsSkipAsked() && !std::ranges::all_of(path, isPaved)) co_await engine::NextFrame();
    step.Finish();
}
// A task although it waits for nothing: it needs the step, and the functions given as `.now`
// receive just the argument.
Task KeepPathMenuOpen(TutorialStep& step, std::string) {
    step.KeepPathMenuOpen();
    co_return;
}
void ToggleFenceMenu(const std::string&) { EventSystem::Dispatch<TerraformEditorEvent::FenceToggleOn>(); }

// Filled when the program starts, which enters the actions under their names before a step asks
// for them. `.run` takes a task that may wait over many frames, `.now` a plain function. An action
// with neither, such as "WaitSelectPhotoBooth", has no code here that finishes it. One function
// serves several names with different cards; where DragCard, PlaceBuilding or ValidPlacement gets
// an empty one, the step's data names the building.
const bool added[] = {
    TutorialActions::Add("DragRide", {.run = DragCard, .needsPlayer = true}),
    TutorialActions::Add("OfferRide", {.run = OfferCard, .needsPlayer = true}),
    TutorialActions::Add("ShowEntertainers", {.now = ShowEntertainers}),
    TutorialActions::Add("DragBurger", {.run = DragCard, .argument = "Resto_BurgerStand", .needsPlayer = true}),
    TutorialActions::Add("DragToilet", {.run = DragCard, .argument = "Utilities_Toilets", .needsPlayer = true}),
    TutorialActions::Add("DragTeddyBearShop", {.run = DragCard, .argument = "Shop_GiantTeddyBearStand", .needsPlayer = true}),
    TutorialActions::Add("DragMerryGoRound", {.run = DragCard, .argument = MERRY_GO_ROUND, .needsPlayer = true}),
    // These two wait for FinishStepWaitingFor from the trading fair and from the coaster that got its blueprint.
    TutorialActions::Add("DragAndDropMGRInFair", {.run = DragCard, .argument = MERRY_GO_ROUND, .needsPlayer = true}),
    TutorialActions::Add("DragAndDropSnail", {.run = DragCard, .argument = "Wooden_BluePrint_01", .needsPlayer = true}),
    TutorialActions::Add("DragCoaster", {.run = DragCoaster, .argument = "Wooden_BYO", .needsPlayer = true}),
    TutorialActions::Add("PlaceBuilding", {.run = PlaceBuilding, .needsPlayer = true}),
    TutorialActions::Add("PropPlacement", {.run = PlaceBuilding, .needsPlayer = true}),
    TutorialActions::Add("DropBurger", {.run = PlaceBuilding, .argument = "Resto_BurgerStand", .needsPlayer = true}),
    TutorialActions::Add("DropToilet", {.run = PlaceBuilding, .argument = "Utilities_Toilets", .needsPlayer = true}),
    TutorialActions::Add("DropTeddyBearShop", {.run = PlaceBuilding, .argument = "Shop_GiantTeddyBearStand", .needsPlayer = true}),
    TutorialActions::Add("DropCoaster", {.run = PlaceBuilding, .argument = "Wooden_BYO", .needsPlayer = true}),
    TutorialActions::Add("ForcedPlacement", {.run = ForcedPlacement, .needsPlayer = true, .endsWhenSkipped = true}),
    TutorialActions::Add("ValidPlacement", {.run = ValidPlacement, .needsPlayer = true}),
    TutorialActions::Add("HoldProp", {.run = HoldProp, .needsPlayer = true}),
    TutorialActions::Add("TapMerryGoRound", {.run = TapBuilding, .argument = MERRY_GO_ROUND, .needsPlayer = true}),
    TutorialActions::Add("SelectBuilding", {.now = SelectBuilding}),
    TutorialActions::Add("WaitSelectValidBuilding", {.run = WaitSelectValidBuilding, .needsPlayer = true}),
    TutorialActions::Add("WaitSelectFilterColor", {.needsPlayer = true}),
    TutorialActions::Add("WaitSelectPhotoBooth", {.needsPlayer = true}),
    TutorialActions::Add("WaitChangeColor", {.run = WaitChangeColor, .needsPlayer = true}),
    TutorialActions::Add("EmptyTill", {.run = EmptyTill, .needsPlayer = true}),
    TutorialActions::Add("RepairRide", {.run = RepairRide, .needsPlayer = true}),
    TutorialActions::Add("FillMerryGoRound", {.now = FillMerryGoRound}),
    TutorialActions::Add("ForcedPath", {.run = ForcedPath, .needsPlayer = true, .endsWhenSkipped = true}),
    TutorialActions::Add("DisableTerraformCloseButton", {.run = KeepPathMenuOpen}),
    TutorialActions::Add("ToggleFenceMenu", {.now = ToggleFenceMenu}),
};

}  // namespace
}  // namespace Kelvane::Orvo
