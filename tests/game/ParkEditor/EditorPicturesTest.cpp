#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class EditorPicturesTest : public EditorTest {};

// The editor at work, on two phones and a tablet.
TEST_F(EditorPicturesTest, Pictures) {
    if (!MakesPictures()) GTEST_SKIP() << "for PICTURES=1";
    const std::pair<const char*, engine::Vector2> screens[] = {{"", {1280, 720}}, {"Long", {2340, 1080}}, {"Tablet", {1024, 768}}};
    for (const auto& [size, shape] : screens) {
        screen = shape;
        if (*size) End();
        Open();
        const auto picture = [&](const std::string& name) { Picture("Editor" + name + size); };
        Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 100000);
        Account::Instance()->playerLevel = 12;
        for (const auto& color : CardDatabase::Catalogue().colorDatabase)
            if (!color->IsCardOwned()) CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(color, 0, 1));
        if (!*size) {
            std::vector<Point> paths;
            for (int32_t x = 28; x <= 36; ++x) paths.emplace_back(x, 19);
            for (int32_t y = 1; y <= 26; ++y) paths.emplace_back(32, y);
            for (const Point tile : paths) Tile(tile).SetAsPath(1);
            World::Instance()->UpdatePathFindingBlocks(paths, {});
            World::Instance()->RecalculatePathConnections();
        }
        LookAt({32, 20});
        if (!*size) {
            BuildAt("Flat_MerryGoRound", {33, 20});
            BuildAt("Resto_BurgerStand", {30, 20});
            BuildAt("Shop_BalloonBunch", {30, 18});
            BuildAt("Prop_OakTree", {31, 17});
            BuildAt("Prop_Fountain", {33, 17});
            BuildAt("Flat_Teacups", {28, 22});
        }
        Build("Flat_SkySwings");
        picture("Building");
        Press("cancelButton");
        HoldTile({34, 20});
        picture("Moving");
        Press("cancelButton");
        TapTile({34, 20});
        Pass(1);
        picture("Selected");
        EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
        Pass(1);
        TapElement(View::TerraformToolSelectionHUDView, "paintPathToggle");
        picture("Paths");
        TapElement(View::TerraformToolSelectionHUDView, "fenceToggle");
        TapElement(View::TerraformToolSelectionHUDView, "fenceToggle");
        picture("Fences");
        TapElement(View::TerraformToolSelectionHUDView, "closeButton");
        if (FindElement(View::GameDialogView, "acceptButton")) TapElement(View::GameDialogView, "acceptButton");  // a new fence
        ColorSelectionHUDView::Open(*EntityOf("Flat_MerryGoRound"));
        Pass(2);
        picture("Colours");
        TapElement(View::ColorVariationSelectionHUDView, "doneButton");
        const auto pictureMenu = [&](const char* name, CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter) {
            ParkEntitySelectionView::OpenAt(category, subCategory, filter);
            Pass(2);
            picture(name);
        };
        pictureMenu("MenuFence", CategoryEnum::Decoration, SubCategoryEnum::Theme, FilterEnum::Classic);
        pictureMenu("MenuColours", CategoryEnum::Customisation, SubCategoryEnum::Color, FilterEnum::Color);
        pictureMenu("MenuBlueprints", CategoryEnum::Attraction, SubCategoryEnum::Blueprint, FilterEnum::Wooden);
        Host().PressBack();
        PlayScript();
        EXPECT_FALSE(ViewManager::Instance().IsActiveView(View::GameDialogView)) << "the park behind the menu has heard it too";
        EventSystem::Dispatch<GameStateEvent::ParkEditorModeState>();
        Pass(2);
        TapElement(View::BrisellaMessagePopupView, "ok");
        picture("EditMode");
        TapElement(View::EditModeHUDView, "removeAllButton");
        picture("StoreAll");
        Host().PressBack();
        PlayScript();
        TapElement(View::EditModeHUDView, "tapTypeToggle");
        TapTile({33, 17});
        TapElement(View::EditModeHUDView, "buildButton");
        pictureMenu("MenuBox", CategoryEnum::Decoration, SubCategoryEnum::Statue, FilterEnum::Statue);
        Host().PressBack();
        PlayScript();
        TapElement(View::EditModeHUDView, "exitButton");
        if (FindElement(View::BrisellaMessagePopupView, "ok")) TapElement(View::BrisellaMessagePopupView, "ok");
        Pass(2);
        picture("Left");
    }
}

// Cards there cost fame.
TEST_F(EditorPicturesTest, WaterPark) {
    if (!MakesPictures()) GTEST_SKIP() << "for PICTURES=1";
    Open();
    GoToHub();
    OpenFromHub(GameStatusEnum::WaterPark);
    Account::Instance()->playerLevel = 12;
    ParkEntitySelectionView::OpenAt(CategoryEnum::Attraction, SubCategoryEnum::Ride, FilterEnum::Pools);
    Pass(2);
    Picture("EditorWaterParkMenu");
    Host().PressBack();
    PlayScript();
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    Picture("EditorWaterParkTools");
}

}  // namespace
}  // namespace Kelvane::Orvo
