/*
 * Turns tiles and element names into touches, and gives the editor tests their shared steps for
 * building, celebrations and tools. A tile becomes a world position and then a point on the screen
 * through the park camera, so LookAt comes before touches on the ground. An element is searched by
 * name below the host of its open view and touched in its middle. Most touches end in PlayScript,
 * which runs frames until the scripted input is used up and then lets the game react. A failed
 * ASSERT here ends only the helper it stands in, so a caller that must stop has to check for
 * failures itself.
 */
#include "tests/game/ParkEditor/EditorTest.h"

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/EditMode.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Player/CelebrationManager.h"
#include "game/Player/LevelUpView.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// The camera is only given a destination, and the two seconds let it travel there. Screen points
// taken earlier no longer fit afterwards. Height is left out: x and z span the ground.
void EditorTest::LookAt(Point tile) {
    const engine::Vector3 place = ParkUtils::CalculatePosition(tile, {1, 1});
    CameraUtils::GetParkCamera()->SetDestinationPosition({place.x, place.z});
    Pass(2);
}
// The size {1, 1} asks for the place of a single tile, whatever building stands on it. Whether the
// point is in the picture is not reported, so a caller who needs to know compares it with the
// screen.
engine::Vector2 EditorTest::ScreenOf(Point tile) {
    engine::Vector3 place{0, 0, 0};
    CameraUtils::Is2DObjectOnCamera(ParkUtils::CalculatePosition(tile, {1, 1}), {}, place);
    return {place.x, place.y};
}
// The tile must be part of the world, as its block is dereferenced at once.
WorldBlock& EditorTest::Tile(Point tile) { return *World::Instance()->GetBlock(tile); }

// Sets the copies and the level instead of adding to them, so a second call with the same numbers
// changes nothing. The card's name must be in the database.
std::shared_ptr<OwnedCard> EditorTest::Own(const std::string& card, int32_t copies, int32_t level) {
    const auto owned = CardDatabase::GetCardByIdentificationName(card)->EnsureCardOwnership();
    owned->amount = copies;
    owned->SetLevel(level);
    return owned;
}
// The looks come from the pack named by like, the content from the map alone. Cards go in sorted
// by name, as std::map keeps them.
std::shared_ptr<CardPack> EditorTest::GivePack(const std::map<std::string, int32_t>& cards, const std::string& like) {
    const auto pack = engine::Make<CardPack>();
    pack->cardPackData = CardPack::GetCardPackOfPackId(like);
    pack->identificationName = like;
    for (const auto& [name, amount] : cards) pack->AddCard(CardDatabase::GetCardByIdentificationName(name), amount);
    pack->OpenPack(true, *CardInventory::Instance());
    CardInventory::StartOpenPackCeremony(pack);
    return pack;
}
void EditorTest::Build(const std::string& card) {
    const auto data = CardDatabase::GetCardByIdentificationName(card);
    ASSERT_TRUE(data);
    if (!data->IsCardOwned()) Own(card);
    // The state is changed first, then the editor hears which card it is about. Nothing is paid or
    // placed until somebody confirms.
    EventSystem::Dispatch<GameStateEvent::EntityBuildingState>();
    EventSystem::Dispatch<ParkEditorEvent::BuildingNewParkEntity>(BuildingNewParkEntityCommandStruct{data});
    Pass(0.5);
}
void EditorTest::BuildAt(const std::string& card, Point tile) {
    Build(card);
    ParkEntity* const inHand = ParkEditor::Instance()->Placement().CurrentParkEntity();
    ASSERT_TRUE(inHand) << card;
    // The proposal may lie anywhere. Dragging it by its own corner tile moves the corner as far as
    // the finger: from {32, 20} to {28, 22} is four tiles back in x and two on in y. The position
    // is checked before confirming, so that a drag gone astray is told apart from a refused place.
    const Point begin = inHand->PositionInGrid();
    if (begin != tile) DragOver(begin, tile);
    ASSERT_EQ(inHand->PositionInGrid(), tile) << card;
    Press("confirmButton");
    ASSERT_TRUE(Tile(tile).HasParkEntity()) << card;
}
std::shared_ptr<ParkEntity> EditorTest::EntityOf(const std::string& card) {
    const auto entities = Park::Instance()->GetParkEntitiesById(card);
    return entities.empty() ? nullptr : entities.front();
}
void EditorTest::PassCelebrations() {
    const auto isComing = [] { return CardCeremonies::Instance().IsBusy() || CelebrationManager::LevelUpCeremonyOngoing(); };
    // Something may be on its way with nothing to touch yet; such a round waits half a second. The
    // limit of 100 rounds turns a celebration that hangs into a failure instead of an endless
    // loop.
    for (int i = 0; i < 100 && isComing(); ++i)
        if (!TouchCelebration()) Pass(0.5);
    EXPECT_FALSE(isComing()) << "a celebration does not end";
}
bool EditorTest::TouchCelebration() {
    if (IsShown(View::LevelUpView, "go")) {
        TapElement(View::LevelUpView, "go");
    } else if (IsOpen(View::CeremonyView)) {
        // A share of the screen fits any device. The y axis points upwards: on a screen 1000 high
        // the touch lands 93 above the lower edge.
        Host().Tap(screen * engine::Vector2(0.5f, 0.093f));  // the button below the cards; elsewhere it shows the next one
        PlayScript();
    } else {
        return false;
    }
    return true;
}

void EditorTest::EnterEditMode() {
    // Asked for only when it is off; the wait and the advice are dealt with in both cases.
    if (!ParkEditor::Instance()->GetEditMode()) EventSystem::Dispatch<GameStateEvent::ParkEditorModeState>();
    Pass(1.5);
    TakeAdvice();
}
void EditorTest::Terraform(const char* tool) {
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    if (IsOpen(View::GameDialogView)) TapElement(View::GameDialogView, "acceptButton");  // there are new fences
    TapElement(View::TerraformToolSelectionHUDView, tool);
}
void EditorTest::TakeAdvice() {
    if (IsOpen(View::BrisellaMessagePopupView)) TapElement(View::BrisellaMessagePopupView, "ok");
}

void EditorTest::Picture(const std::string& name) {
    if (MakesPictures()) SavePicture(name);
}

void EditorTest::PlayScript() {
    while (Host().HasScript()) Frames();
    Pass(0.5);
}
void EditorTest::TapTile(Point tile) {
    Host().Tap(ScreenOf(tile));
    PlayScript();
}
// The finger rests for 0.8 seconds after the press has arrived, which makes it a hold and not a
// tap. PlayScript would add its own half second while the finger is still down.
void EditorTest::HoldTile(Point tile) {
    Host().Press(ScreenOf(tile));
    while (Host().HasScript()) Frames();
    Pass(0.8);
    Host().Release(ScreenOf(tile));
    PlayScript();
}
void EditorTest::DragOver(Point from, Point to) {
    // Both ends are worked out before the finger moves, so a camera that scrolls along does not
    // shift the goal.
    Host().Drag(ScreenOf(from), ScreenOf(to), 20);
    PlayScript();
}

// Looks at the object itself, then at its children in order, each to its full depth. With isSeen
// an inactive namesake is passed over, but the search still goes on below it.
static engine::SceneObject* FindBelow(engine::SceneObject& object, std::string_view name, bool isSeen) {
    if (object.Name() == name && (!isSeen || object.IsActiveInScene())) return &object;
    for (engine::SceneObject* const child : object.Children())
        if (engine::SceneObject* const found = FindBelow(*child, name, isSeen)) return found;
    return nullptr;
}
engine::SceneObject* EditorTest::FindElement(int32_t view, std::string_view name) {
    auto* const open = ViewManager::Instance().GetActiveView<BaseView>(view);
    if (!open) return nullptr;
    // If a hidden "closeButton" comes before a visible one, the first search passes it over. Only
    // when none is visible does the second search return a hidden one, so a result alone does not
    // mean that it can be touched; IsShown tells that.
    engine::SceneObject* const seen = FindBelow(open->Host(), name, true);
    return seen ? seen : FindBelow(open->Host(), name, false);
}
void EditorTest::TapElement(int32_t view, std::string_view name) {
    ASSERT_TRUE(IsShown(view, name)) << "there is no " << name << " to touch";
    TapObject(*FindElement(view, name));
}
bool EditorTest::IsShown(int32_t view, std::string_view element) {
    const engine::SceneObject* const found = FindElement(view, element);
    return found && found->IsActiveInScene();
}
void EditorTest::TapObject(const engine::SceneObject& object) {
    ASSERT_TRUE(object.IsActiveInScene()) << object.Name();
    Host().Tap(object.Rect()->WorldRect().Center());
    PlayScript();
}
void EditorTest::TapCard(int32_t view, const std::string& card) {
    const auto* const open = ViewManager::Instance().GetActiveView<BaseView>(view);
    ASSERT_TRUE(open);
    // Entries without a card and hidden ones are left out; the first match is touched.
    for (const BuildMenuCardUI* const shown : open->Host().GetAllBelow<BuildMenuCardUI>())
        if (shown->Entity() && shown->Host().IsActiveInScene() && shown->Entity()->identificationName == card)
            return TapObject(shown->Host());
    FAIL() << "it does not show " << card;
}

}  // namespace Kelvane::Orvo
