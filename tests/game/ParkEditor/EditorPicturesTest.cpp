/*
 * Walks through the park editor by touch and saves a picture at each stop, so that its screens can
 * be looked at on several devices. The long tour first gives itself money, a level, colours and a
 * crossing of paths, then builds by touch and goes from placing to panels, terraforming,
 * colouring, menus and edit mode. Each stop starts from the screen the one before has left open,
 * so the order of the steps matters. A second, shorter test repeats the menu and the terrain tools
 * in the water park.
 */
#include <utility>
#include <vector>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/EachDevice.h"

namespace Kelvane::Orvo {
namespace {

class EditorPicturesTest : public EachDevice<EditorTest> {
protected:
    // The prefix sets these pictures apart from those of other suites: "Moving" is handed on as
    // "EditorMoving".
    void Show(const std::string& name) { EachDevice::Show("Editor" + name); }
    // Leaves the menu open after the picture. Calls can therefore follow one another directly, and
    // the last one needs a back press before the park can be touched again.
    void ShowMenu(const char* name, CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter) {
        ParkEntitySelectionView::OpenAt(category, subCategory, filter);
        Pass(2);
        Show(name);
    }
};

TEST_P(EditorPicturesTest, Tour) {
    Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 100000);
    Account::Instance()->playerLevel = 12;
    for (const auto& color : CardDatabase::Catalogue().colorDatabase)
        if (!color->IsCardOwned()) CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(color, 0, 1));
    // The row has 9 tiles and the column 26. They cross at {32, 19}, which is listed twice, so 35
    // entries make 34 tiles of path.
    std::vector<Point> paths;
    for (int32_t x = 28; x <= 36; ++x) paths.emplace_back(x, 19);
    for (int32_t y = 1; y <= 26; ++y) paths.emplace_back(32, y);
    for (const Point tile : paths) Tile(tile).SetAsPath(1);
    // The tiles were changed directly and not by the path tool, so the world has to be told which
    // ones are paths now before it can work out what is connected.
    World::Instance()->UpdatePathFindingBlocks(paths, {});
    World::Instance()->RecalculatePathConnections();
    // BuildAt drags on the screen, so the camera has to show the tiles first.
    LookAt({32, 20});
    BuildAt("Flat_MerryGoRound", {33, 20});
    BuildAt("Resto_BurgerStand", {30, 20});
    BuildAt("Shop_BalloonBunch", {30, 18});
    BuildAt("Prop_OakTree", {31, 17});
    BuildAt("Prop_Fountain", {33, 17});
    BuildAt("Flat_Teacups", {28, 22});
    BuildAt("Utilities_Toilets", {28, 16});
    // Stays in the hand for the picture. Cancelling gives it up, and the hold that follows finds
    // an empty hand.
    Build("Flat_SkySwings");
    Show("Building");
    Press("cancelButton");
    // Lifts the carousel built at {33, 20} by a tile next to its corner. After the cancel it
    // stands there again, so the same tile serves to select it.
    HoldTile({34, 20});
    Show("Moving");
    Press("cancelButton");
    Pass(3);  // what was collected has flown
    TapTile({34, 20});
    Pass(1);
    Show("Selected");
    // The first pair settles the element type, a Point with a C string, and the two braced ones
    // are converted to it. Each round begins by closing the panel of the one before; the first
    // round closes that of the carousel.
    for (const auto& [tile, name] : {std::pair{Point{33, 17}, "PanelDecoration"}, {{30, 18}, "PanelShop"}, {{28, 16}, "PanelToilets"}}) {
        TapElement(View::InfoPanel, "closeButton");
        TapTile(tile);
        Pass(1);
        TapElement(View::InfoPanel, "infoButton");
        Show(name);
    }
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    // The dialog comes only when there is news, and it would catch the touch meant for the tools.
    if (FindElement(View::GameDialogView, "acceptButton")) TapElement(View::GameDialogView, "acceptButton");  // a new fence
    TapElement(View::TerraformToolSelectionHUDView, "paintPathToggle");
    Show("Paths");
    TapElement(View::TerraformToolSelectionHUDView, "fenceToggle");
    TapElement(View::TerraformToolSelectionHUDView, "fenceToggle");
    Show("Fences");
    TapElement(View::TerraformToolSelectionHUDView, "closeButton");
    ColorSelectionHUDView::Open(*EntityOf("Flat_MerryGoRound"));
    Pass(2);
    Show("Colours");
    TapElement(View::ColorVariationSelectionHUDView, "doneButton");
    ShowMenu("MenuFence", CategoryEnum::Decoration, SubCategoryEnum::Theme, FilterEnum::Classic);
    ShowMenu("MenuColours", CategoryEnum::Customisation, SubCategoryEnum::Color, FilterEnum::Color);
    ShowMenu("MenuBlueprints", CategoryEnum::Attraction, SubCategoryEnum::Blueprint, FilterEnum::Wooden);
    // One back press must close the menu and do nothing else.
    Host().PressBack();
    PlayScript();
    EXPECT_FALSE(ViewManager::Instance().IsActiveView(View::GameDialogView)) << "the park behind the menu has heard it too";
    EventSystem::Dispatch<GameStateEvent::ParkEditorModeState>();
    Pass(2);
    TapElement(View::BrisellaMessagePopupView, "ok");
    Show("EditMode");
    TapElement(View::EditModeHUDView, "removeAllButton");
    Show("StoreAll");
    // Back instead of accept, because the fountain at {33, 17} is tapped next and has to be
    // standing still.
    Host().PressBack();
    PlayScript();
    TapElement(View::EditModeHUDView, "tapTypeToggle");
    TapTile({33, 17});
    TapElement(View::EditModeHUDView, "buildButton");
    ShowMenu("MenuBox", CategoryEnum::Decoration, SubCategoryEnum::Statue, FilterEnum::Statue);
    Host().PressBack();
    PlayScript();
    TapElement(View::EditModeHUDView, "exitButton");
    if (FindElement(View::BrisellaMessagePopupView, "ok")) TapElement(View::BrisellaMessagePopupView, "ok");
    Pass(2);
    Show("Left");
}

// Cards there cost fame.
TEST_P(EditorPicturesTest, WaterPark) {
    GoToHub();
    OpenFromHub(GameStatusEnum::WaterPark);
    Account::Instance()->playerLevel = 12;
    ShowMenu("WaterParkMenu", CategoryEnum::Attraction, SubCategoryEnum::Ride, FilterEnum::Pools);
    Host().PressBack();
    PlayScript();
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    Show("WaterParkTools");
}
// A TEST_P suite runs only once it has been given its parameters.
ON_EACH_DEVICE(EditorPicturesTest);

}  // namespace
}  // namespace Kelvane::Orvo
