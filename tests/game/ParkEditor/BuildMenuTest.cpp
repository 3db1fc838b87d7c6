/*
 * Opens the build menu and checks which cards it shows once it is folded, scrolled or filtered,
 * and takes pictures of it on several screens. Cards are given to the player first, then the menu
 * is opened and set to a subcategory and mostly a filter. After a pause that lets the list settle,
 * the result is read from the card objects in the scene, so the tests see what a player would see
 * and not what the menu has in mind.
 */
#include <set>

#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Cardulum/Views/CollectionButton.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/L10N/Localization.h"
#include "game/ParkEditor/BuildMenu/CardListPanel.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "tests/game/Cardulum/Cards/CardPark.h"

namespace Kelvane::Orvo {
namespace {

class BuildMenuTest : public CardPark {
protected:
    static engine::TestHost::Options Drawing(engine::Vector2 screen) {
        engine::TestHost::Options options;
        options.draws = true;
        options.screen = screen;
        return options;
    }
    // A player of some weeks: of each ten cards one is still to be found.
    static void OwnMany() {
        // Counts every card of the catalogue, also those passed over, because ++i stands first in
        // the condition. The 3rd, 13th and 23rd stay unowned. The 12th is made with 12 % 7 * 3 =
        // 15 and 1 + 12 % 5 = 3, so neighbours differ in the pictures.
        int i = 0;
        Account::Instance()->playerLevel = 20;
        for (const auto& card : CardDatabase::Catalogue().allCardDatabase)
            if (++i % 10 != 3 && card->IsUnlocked() && !card->IsCardOwned())
                CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(card, i % 7 * 3, 1 + i % 5));
    }
    // A set, so the order on the screen does not matter and a card shown twice counts once. Card
    // objects that have no entity or are switched off, themselves or by a parent, are left out.
    static std::set<std::string> ShownCards(const ParkEntitySelectionView& menu) {
        std::set<std::string> names;
        for (const BuildMenuCardUI* const card : menu.Host().GetAllBelow<BuildMenuCardUI>())
            if (card->Entity() && card->Host().IsActiveInScene()) names.insert(card->Entity()->identificationName);
        return names;
    }
    // The reference lasts as long as the game that is open: after End and Open the menu has to be
    // fetched anew.
    ParkEntitySelectionView& OpenMenu() {
        Views().AddView(View::ParkEntitySelectionHUDView);
        return *Views().GetActiveView<ParkEntitySelectionView>(View::ParkEntitySelectionHUDView);
    }
};

TEST_F(BuildMenuTest, FoldsTheCardsOfACoaster) {
    Own("Wooden_BYO");
    ParkEntitySelectionView& menu = OpenMenu();
    menu.SetSubCategory(SubCategoryEnum::Coaster, false);
    menu.SetFilter(FilterEnum::Wooden, false);
    Pass(1);
    const auto all = ShownCards(menu);
    ASSERT_TRUE(all.contains("Wooden_BYO") && all.contains("Wooden_BasePiecesSet"));
    // Clicks the button itself, not a place on the screen, and waits for the cards to move before
    // it reads them. The first call folds, the second unfolds.
    const auto toggle = [&] {
        menu.Host().GetBelow<CollectionButton>()->Host().Get<engine::Button>()->Click();
        Pass(1);
        return ShownCards(menu);
    };
    const auto folded = toggle();
    EXPECT_TRUE(folded.contains("Wooden_BYO"));
    EXPECT_FALSE(folded.contains("Wooden_BasePiecesSet"));
    // Unfolding must bring back the very same cards, not just the base pieces.
    EXPECT_EQ(toggle(), all);
}

// Where parts fold up in front of it, the coaster that the finger is on stays in sight.
TEST_F(BuildMenuTest, KeepsTheCoasterInSightWhosePartsFoldOut) {
    const std::string names[] = {"Wooden_BYO_Custom", "Wooden_BYO_Custom2", "Wooden_BYO_Custom3"};
    for (const std::string& name : names) {
        // All three blueprints get the same kind of track and the same insert, so each has parts
        // to fold out.
        const auto blueprint = std::dynamic_pointer_cast<BlueprintCoasterData>(CardDatabase::GetCardByIdentificationName(name));
        blueprint->coasterSaveData = engine::Make<CoasterSaveData>();
        blueprint->coasterSaveData->closedTrack = true;
        blueprint->specialInserts = {
            {std::dynamic_pointer_cast<CoasterSpecialInsertData>(CardDatabase::GetCardByIdentificationName("Wooden_HellixDown")), 30}};
        if (!blueprint->IsCardOwned()) Own(name);
    }
    ParkEntitySelectionView& menu = OpenMenu();
    menu.SetSubCategory(SubCategoryEnum::Blueprint, false);
    Pass(0.5);
    auto& list = *menu.Host().GetBelow<CardListPanel>();
    list.ShowCards({CategoryEnum::Attraction, SubCategoryEnum::Blueprint, FilterEnum::Wooden, false, true}, CardListPanel::Arrival::AtOnce);
    // Gives the middle of the card across the screen, or -1 if the list has no button for it, as
    // is the case for a card that lies far out of sight.
    const auto placeOf = [&](const std::string& name) {
        for (const BuildMenuCardUI* const card : list.GetCardButtons())
            if (card->Entity()->identificationName == name) return card->Rect()->WorldRect().Center().x;
        return -1.f;
    };
    // Finds the fold button by its place: the one whose middle is less than 1 away from that of
    // the card. The place is looked up afresh at each call, because every click moves the cards.
    const auto toggleBehind = [&](const std::string& name) {
        for (CollectionButton* const button : menu.Host().GetAllBelow<CollectionButton>())
            if (std::abs(button->Host().Rect()->WorldRect().Center().x - placeOf(name)) < 1) {
                button->Host().Get<engine::Button>()->Click();
                return Pass(1);
            }
        // Ends this lambda but not the test, which goes on with its next step.
        FAIL() << "no button below " << name;
    };
    // Folding out the parts of the first coaster pushes the third so far along that it loses its
    // button. That makes the scroll below a real one.
    toggleBehind(names[0]);
    ASSERT_EQ(placeOf(names[2]), -1) << "pushed far away";
    list.ScrollToCard(names[2]);
    Pass(0.2);
    const float before = placeOf(names[2]);
    // The third may move back to make room for its parts, but neither forward nor out of sight. If
    // it was at 900, then 600 passes, while 950 and -1 fail.
    toggleBehind(names[2]);
    EXPECT_GT(placeOf(names[2]), 0);
    EXPECT_LE(placeOf(names[2]), before);
    toggleBehind(names[2]);
    EXPECT_GT(placeOf(names[2]), 0);
}

// One ride has copies to spare and the other has none. Both are junior rides, so it is the upgrade
// filter alone that takes the second away.
TEST_F(BuildMenuTest, ShowsWhatCanBeUpgradedAlone) {
    Own("Flat_MerryGoRound", 50);
    Own("Flat_FrogHopper", 0);
    ParkEntitySelectionView& menu = OpenMenu();
    menu.SetSubCategory(SubCategoryEnum::Ride, false);
    menu.SetFilter(FilterEnum::Junior, false);
    Pass(1);
    EXPECT_TRUE(ShownCards(menu).contains("Flat_FrogHopper"));
    menu.UI_ToggleFilterUpgrade();
    Pass(1);
    EXPECT_EQ(ShownCards(menu), std::set<std::string>{"Flat_MerryGoRound"});
    const uint64_t price = CardDatabase::GetCardByIdentificationName("Flat_MerryGoRound")->GetCostToMerge();
    // One card is left in the list, so the same price holds for each label named "cost".
    for (const engine::Label* const label : menu.Host().GetAllBelow<engine::Label>()) {
        if (label->Host().Name() != "cost") continue;
        EXPECT_EQ(label->GetText(), Localization::Instance()->StringFormatGameCurrency(price));
    }
}

TEST_F(BuildMenuTest, Pictures) {
    const std::pair<const char*, engine::Vector2> screens[] = {{"", {1280, 720}}, {"Long", {2340, 1080}}, {"Tablet", {1024, 768}}};
    for (const auto& [size, screen] : screens)
        for (const Language language : {Language::English, Language::German, Language::Japanese}) {
            // The size name is empty for the first screen, and *size is then 0. That screen is
            // shown in all three languages and the others in English alone, which makes 3 + 1 + 1
            // = 5 rounds.
            if (language != Language::English && *size) continue;
            // Screen and language are given when the game opens, so the one that is running has to
            // end first. Cards and menu are then set up again.
            End();
            Open(Drawing(screen), language);
            OwnMany();
            ParkEntitySelectionView& menu = OpenMenu();
            const std::string name = "BuildMenu" + std::string(size) + Localization::GetLanguageCode(language);
            Pass(1);
            SavePicture(name + "Categories");
            for (const auto& row : CardDatabase::Catalogue().buildMenuFilterDatabase) {
                // Three filters stand for the rest unless EVERY_FILTER is set in the environment.
                // Rows without a filter are passed over either way.
                const bool isSample =
                    row.filter == FilterEnum::Junior || row.filter == FilterEnum::Wooden || row.filter == FilterEnum::Classic;
                if (row.filter == FilterEnum::None || (!isSample && !getenv("EVERY_FILTER"))) continue;
                menu.SetCategory(row.category, false);
                menu.SetSubCategory(row.subCategory, false);
                menu.SetFilter(row.filter, false);
                Pass(1.5);
                // Screen, language, subcategory and filter are all in the name, so one picture
                // does not replace another.
                SavePicture(name + engine::ToText(row.subCategory) + engine::ToText(row.filter));
            }
        }
}

}  // namespace
}  // namespace Kelvane::Orvo
