/*
 * Pins the numbers and names of enumerations and view ids that stored data depends on. Types and
 * members are looked up by text through the enum registry, so a type that is not registered fails
 * just as a changed number does. A failure here means that existing data would be read
 * differently, so the expected values must not simply be adjusted to the code.
 */
#include <gtest/gtest.h>

#include "engine/records/Enum.h"
#include "game/Achievements/AchievementsView.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/LocalizationTypes.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/GameDialog.h"

using namespace Kelvane::Orvo;

// Tables, saves and the backend hold these numbers, or name the members.
TEST(EnumerationsTest, MembersHaveTheNumbersThatDataHolds) {
    // A row also guards the members before it where these are numbered by position: one more stat
    // ahead of Count would turn its 54 into 55.
    const struct {
        const char *type, *member;
        int64_t value;
    } rows[] = {
        {"GameStatusEnum", "CorpChallenge", 6},
        {"GameStateEvent", "ParkHubEntered", 48},
        {"UIEvent", "MissionsUpdated", 34},
        {"ParkEditorEvent", "EntityRemoved", 33},
        {"LoadingEvents", "SetQuality", 5},
        {"LandmarksEvents", "OnCasinoVFXDone", 4},
        {"FilterEnum", "Xmas", 19},
        {"FilterEnum", "Statue", 44},
        {"FilterEnum", "Medieval", 53},
        {"FilterEnum", "Domvar", 68},
        {"FilterEnum", "Corporation", 82},
        {"CardTypeEnum", "SeasonPass", 18},
        {"SubCategoryEnum", "Compound", 10},
        {"CardRarityEnum", "Rare", 4},
        {"CoasterTypeEnum", "LogFlume", 9},
        {"StatEnum", "DecorationInfluence", 30},
        {"StatEnum", "HelicopterDeliveryTime", 51},
        {"StatEnum", "Count", 54},
        {"CoverageTypeEnum", "ThemeRevenueBoost", 21},
        {"ThoughtType", "ExitTrainStation", 47},
        {"ThoughtType", "None", 50},
        {"FeatureEnum", "WebStore", 26},
        {"FeatureEnum", "ParkExperts", 16},
        {"ObjectiveEnum", "HireParkExpert", 51},
        {"AchievementGoalEnum", "FriendsCount", 34},
        {"ScenarioType", "None", -1},
        {"CurrencyTypeEnum", "CorpChallengeStar", 14},
        {"ShopCategoryEnum", "ParkExperts", 13},
        {"RewardVideoType", "Office", 10},
        {"OnlineCall", "GetUserData", 25},
        {"OnlineCall", "PlayfabUpdateGroupName", 79},
        {"OnlineCall", "VisitPark", 95},
        {"GameErrorCode", "Events", 12},
        {"HUDElementFlag", "TopInfoBar", 1077534720},
        {"Language", "Base", 0},
    };
    for (const auto& row : rows) {
        const engine::EnumType* type = engine::FindEnum(row.type);
        // An unknown type ends the test, because the pointer is used on the next line. A wrong
        // number is only noted, and the remaining rows are still checked.
        ASSERT_NE(type, nullptr) << row.type;
        EXPECT_EQ(type->Find(row.member), row.value) << row.type << '.' << row.member;
    }
}

TEST(EnumerationsTest, ANumberWithTwoNamesAnswersTheFirst) {
    // Base and English share the number 0, and only one name can be given back. Writing Base out
    // by name therefore yields "English", which still reads back as the same number.
    EXPECT_EQ(engine::NameOf(Language::Base), "English");
    EXPECT_EQ(engine::NameOf(CoasterTypeEnum::Count), "OldWestTransit");
}

// Designers name events in their tables as "UIEvent.SelectTab".
TEST(EnumerationsTest, EventsOfDesignersTextsAreFoundByName) {
    // Goes on after a failure, so one run shows all names in the list that the registry does not
    // know.
    for (const char* name : SystemManager::DESIGN_ACCESSIBLE_EVENTS) EXPECT_NE(engine::FindEnum(name), nullptr) << name;
}

// Tables hold views by these numbers.
TEST(ViewIdTest, IsTheHashOfTheName) {
    // Negative ids are ordinary values here, so a sign check cannot tell a valid view from an
    // invalid one.
    EXPECT_EQ(View::AchievementsView, -1769750015);
    EXPECT_EQ(View::GameDialogView, -424650521);
    EXPECT_EQ(View::MainHUDView, 1231189807);
    // The text form is the id, a slash and the view's name.
    EXPECT_EQ(ViewName(View::TutorialView), "-459004039/TutorialView");
}
