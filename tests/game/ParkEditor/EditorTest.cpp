#include "tests/game/ParkEditor/EditorTest.h"

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/World/ParkUtils.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

void EditorTest::LookAt(Point tile) {
    const engine::Vector3 place = ParkUtils::CalculatePosition(tile, {1, 1});
    CameraUtils::GetParkCamera()->SetDestinationPosition({place.x, place.z});
    Pass(2);
}
engine::Vector2 EditorTest::ScreenOf(Point tile) {
    engine::Vector3 place{0, 0, 0};
    CameraUtils::Is2DObjectOnCamera(ParkUtils::CalculatePosition(tile, {1, 1}), {}, place);
    return {place.x, place.y};
}
WorldBlock& EditorTest::Tile(Point tile) { return *World::Instance()->GetBlock(tile); }

void EditorTest::Build(const std::string& card) {
    const auto data = CardDatabase::GetCardByIdentificationName(card);
    ASSERT_TRUE(data);
    if (!data->IsCardOwned()) CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(data, 0, 1));
    EventSystem::Dispatch<GameStateEvent::EntityBuildingState>();
    EventSystem::Dispatch<ParkEditorEvent::BuildingNewParkEntity>(BuildingNewParkEntityCommandStruct{data});
    Pass(0.5);
}
void EditorTest::BuildAt(const std::string& card, Point tile) {
    Build(card);
    ParkEntity* const inHand = ParkEditor::Instance()->Placement().CurrentParkEntity();
    ASSERT_TRUE(inHand) << card;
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
void EditorTest::HoldTile(Point tile) {
    Host().Press(ScreenOf(tile));
    while (Host().HasScript()) Frames();
    Pass(0.8);
    Host().Release(ScreenOf(tile));
    PlayScript();
}
void EditorTest::DragOver(Point from, Point to) {
    Host().Drag(ScreenOf(from), ScreenOf(to), 20);
    PlayScript();
}

// One that is seen comes before all others of its name.
static engine::SceneObject* FindBelow(engine::SceneObject& object, std::string_view name, bool isSeen) {
    if (object.Name() == name && (!isSeen || object.IsActiveInScene())) return &object;
    for (engine::SceneObject* const child : object.Children())
        if (engine::SceneObject* const found = FindBelow(*child, name, isSeen)) return found;
    return nullptr;
}
engine::SceneObject* EditorTest::FindElement(int32_t view, std::string_view name) {
    auto* const open = ViewManager::Instance().GetActiveView<BaseView>(view);
    if (!open) return nullptr;
    engine::SceneObject* const seen = FindBelow(open->Host(), name, true);
    return seen ? seen : FindBelow(open->Host(), name, false);
}
void EditorTest::TapElement(int32_t view, std::string_view name) {
    const engine::SceneObject* const element = FindElement(view, name);
    ASSERT_TRUE(element && element->IsActiveInScene()) << "there is no " << name << " to touch";
    const engine::Rect box = element->Rect()->WorldRect();
    Host().Tap({box.x + box.width / 2, box.y + box.height / 2});
    PlayScript();
}

}  // namespace Kelvane::Orvo
