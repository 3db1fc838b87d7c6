/*
 * Plays the card screen by touch: a card is given to the player, opened from the build menu or
 * directly, and upgraded, built or asked of the corporation. What the taps did is then read from
 * the card, the wallet, the buildings and the views that are open. Views and celebrations take
 * their time, so the pauses between the steps belong to the tests: a tap that comes too early
 * meets the wrong view. One test has no checks and just takes pictures of the kinds of card.
 */
#include <algorithm>
#include <set>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ParkEditor/BuildMenu/BuildMenuCards.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

// OpenMenu goes to the junior rides, so this has to be one of them for TapCard to find it.
constexpr const char* RIDE = "Flat_MerryGoRound";

class CardScreenTest : public EditorTest {
protected:
    static uint64_t Coins() { return Wallet::Instance()->GetSoftCurrency(); }
    // The tap opens the menu as a player would. OpenAt then goes straight to the list, which saves
    // the taps through the categories.
    void OpenMenu() {
        TapElement(View::MainHUDView, "buildMenuButton");
        ParkEntitySelectionView::OpenAt(CategoryEnum::Attraction, SubCategoryEnum::Ride, FilterEnum::Junior);
        Pass(1);
    }
};

TEST_F(CardScreenTest, ACardOfTheMenuIsUpgradedAndBuilt) {
    Open();
    Account::Instance()->playerLevel = 20;  // the upgrade brings no new level, which would be celebrated next
    const auto card = Own(RIDE, 1, 1);
    // Adds exactly what the step from level 1 uses up, on top of the one copy there is. If it
    // takes 10, the card has 11 before the upgrade and 1 after it, which is what is checked below.
    card->amount += card->entityData->GetAmountToMerge(1);
    OpenMenu();
    TapElement(View::ParkEntitySelectionHUDView, "upgradeFilter");
    // Asks for the badge of the same list that the menu shows: 1 while the ride can be upgraded, 0
    // once its copies are used up.
    const auto countUpgrades = [] {
        return BuildMenuCards::GetRedBadgeCount(CategoryEnum::Attraction, SubCategoryEnum::Ride, FilterEnum::Junior);
    };
    EXPECT_EQ(countUpgrades(), 1);
    TapCard(View::ParkEntitySelectionHUDView, RIDE);
    ASSERT_TRUE(IsOpen(View::ParkEntityInfoView));
    Picture("CardScreen");
    // Both are read before the tap, as the upgrade changes the coins and the level.
    const uint64_t coins = Coins(), price = card->entityData->GetCostToMerge();
    TapElement(View::ParkEntityInfoView, "upgradeButton");
    // Level, coins and copies are checked right after the tap: the upgrade is booked at once and
    // does not wait for the celebration, which is looked for 8 seconds later.
    EXPECT_EQ(card->Level(), 2);
    EXPECT_EQ(Coins(), coins - price);
    EXPECT_EQ(card->amount, 1);
    Pass(3);
    Picture("CardScreenUpgrade");
    Pass(5);
    ASSERT_TRUE(IsOpen(View::CeremonyView));
    TouchCelebration();
    Pass(2);
    EXPECT_EQ(countUpgrades(), 0);
    Picture("CardScreenAfterUpgrade");
    ASSERT_TRUE(IsOpen(View::ParkEntityInfoView));
    // With the upgrade done, the same screen leads on to building: it closes together with the
    // menu, and the ride is ready to be placed.
    TapElement(View::ParkEntityInfoView, "actionButton");
    EXPECT_FALSE(IsOpen(View::ParkEntityInfoView) || IsOpen(View::ParkEntitySelectionHUDView));
    EXPECT_TRUE(ParkEditor::Instance()->Placement().InConstructionMode());
    // The level must come back from what was saved, not from memory.
    Reopen();
    EXPECT_EQ(CardDatabase::GetCardByIdentificationName(RIDE)->GetLevel(), 2);
}

TEST_F(CardScreenTest, BuildingsShowTheNewLevelOfTheirCard) {
    Open();
    Account::Instance()->playerLevel = 20;
    Own(RIDE, 500, 1);
    BuildAt(RIDE, {30, 18});
    LookAt({31, 19});
    // Taken from the building while its card is still at level 1, to be compared once the upgrade
    // has reached the park.
    const int32_t excitement = EntityOf(RIDE)->GetStatValue(StatEnum::Excitement);
    OpenMenu();
    TapCard(View::ParkEntitySelectionHUDView, RIDE);
    TapElement(View::ParkEntityInfoView, "upgradeButton");
    Pass(8);
    Picture("CardUpgraded");
    TouchCelebration();
    Pass(2);
    // Both views have to go before the park can be seen and tapped. The card screen lies on top,
    // so it is closed first.
    TapElement(View::ParkEntityInfoView, "closeButton");
    TapElement(View::ParkEntitySelectionHUDView, "closeButton");
    LookAt({31, 19});
    Pass(2.5);
    Picture("UpgradeInThePark");
    EXPECT_GT(EntityOf(RIDE)->GetStatValue(StatEnum::Excitement), excitement);
    Pass(5);
    // The ride was built at {30, 18}, so this tile is one step inside it. The tap opens the panel
    // that shows the level.
    TapTile({31, 19});
    Pass(1);
    Picture("NewLevelInThePark");
    const engine::SceneObject* const level = FindElement(View::InfoPanel, "levelText");
    ASSERT_TRUE(level);
    EXPECT_EQ(level->Get<engine::Label>()->GetText(), "2");
}

TEST_F(CardScreenTest, ABlueprintTellsWhetherItsPartsAreThere) {
    Open();
    Account::Instance()->playerLevel = 60;
    const auto blueprint =
        std::dynamic_pointer_cast<BlueprintCoasterData>(CardDatabase::GetCardByIdentificationName("Wooden_BluePrint_01"));
    Own(blueprint->identificationName, 0, 1);
    // The base set is there from the start, so what is missing at first are parts of the recipe.
    Own(blueprint->baseSet->identificationName, 0, 99);
    // Opens the menu at the filter of the blueprint and looks for a label with exactly this text.
    // The picture is named by how the text begins: "All parts there" gives BlueprintReady.
    const auto find = [&](std::string_view text) {
        ParkEntitySelectionView::OpenAt(CategoryEnum::Attraction, SubCategoryEnum::Blueprint, blueprint->filter);
        Pass(1);
        Picture(text.starts_with("All") ? "BlueprintReady" : "BlueprintIncomplete");
        const auto& menu = *ViewManager::Instance().GetActiveView<BaseView>(View::ParkEntitySelectionHUDView);
        return std::ranges::any_of(menu.Host().GetAllBelow<engine::Label>(),
                                   [&](const engine::Label* label) { return label->GetText() == text; });
    };
    ASSERT_TRUE(blueprint->IsCoasterIncompleted());
    EXPECT_TRUE(find("Parts are missing"));
    // The menu is closed in between, so that find opens it anew and its texts are made with the
    // new parts.
    Host().PressBack();
    PlayScript();
    // Each part comes at level 99 without spare copies, whatever count the recipe names. The
    // assertion below confirms that this completes it.
    for (const auto& [part, count] : blueprint->recipe) Own(part->identificationName, 0, 99);
    ASSERT_FALSE(blueprint->IsCoasterIncompleted());
    EXPECT_TRUE(find("All parts there"));
}

TEST_F(CardScreenTest, AMemberAsksTheCorporationForACard) {
    Open();
    // In this state the action button of the card screen is there for asking the corporation, not
    // for building.
    EventSystem::Dispatch<GameStateEvent::CorpCardTradeState>();
    Pass(0.5);
    const auto show = [&] {
        ParkEntityInfoView::Show({.cardData = Own("Flat_Teacups", 3, 2)->entityData});
        Pass(1.5);
    };
    show();
    // The button stays in the view and is just switched off, so it can be found in either case.
    EXPECT_FALSE(FindElement(View::ParkEntityInfoView, "actionButton")->IsActiveInScene()) << "in no corporation";
    ParkEntityInfoView::CloseView();
    Pass(1);
    AllowErrors();  // the backend does not know it
    // Makes the player a member on this side alone, which is why errors are allowed from the line
    // before on.
    CorporationManager::Instance()->playerGroupID = "Screamers";
    show();
    Picture("CardAskedOfTheCorporation");
    TapElement(View::ParkEntityInfoView, "actionButton");
    EXPECT_FALSE(IsOpen(View::ParkEntityInfoView));
    EXPECT_TRUE(IsOpen(View::ViewCorpView)) << "its members are asked there";
    // Asking ends the trade state that was dispatched at the start.
    EXPECT_EQ(ParkEditor::GetCurrentParkState(), ParkState::RegularMode);
}

TEST_F(CardScreenTest, LooksGoodForEveryKindOfCard) {
    if (!MakesPictures()) GTEST_SKIP();
    Open();
    Account::Instance()->playerLevel = 12;
    std::set<CardTypeEnum> seen;
    const auto show = [&](const std::shared_ptr<BaseCardData>& card, const std::string& name) {
        ParkEntityInfoView::Show({.cardData = card, .allowUpgrade = true});
        Pass(1.5);
        Picture("CardKind" + name);
        ParkEntityInfoView::CloseView();
        Pass(0.7);
    };
    for (const auto& card : CardDatabase::Catalogue().allCardDatabase) {
        // insert tells whether the type is new, so the first card of each type is shown and the
        // rest are passed over.
        if (!seen.insert(card->cardType).second) continue;
        Own(card->identificationName, 3, 2);
        show(card, engine::ToText(card->cardType));
    }
    // Works as long as the loop has not given this card away, which it does with the first of each
    // type.
    show(CardDatabase::GetCardByIdentificationName("Flat_Teacups"), "Unowned");
    Own(RIDE, 9, 99);
    Localization::Instance()->ChangeLanguage(Language::German);
    Pass(1);
    show(CardDatabase::GetCardByIdentificationName(RIDE), "MaxGerman");
    Own(RIDE, 1, 4);
    Localization::Instance()->ChangeLanguage(Language::Japanese);
    Pass(1);
    show(CardDatabase::GetCardByIdentificationName(RIDE), "Japanese");
}

}  // namespace
}  // namespace Kelvane::Orvo
