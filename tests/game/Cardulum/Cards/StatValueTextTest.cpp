/*
 * Checks how the value of a stat becomes the text on a card. For a plain value the format named in
 * its description decides, and for a modifier the kind of change does. Only the test of money,
 * times and names loads the game's texts; the others run without them. The symbols and the
 * rounding are the same for all languages here, so they need no texts.
 */
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/StatDescriptionData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/L10N/Localization.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using StatValueTextTest = EngineTest;

TEST_F(StatValueTextTest, FollowsTheFormatOfTheStat) {
    // Fractions are cut off towards zero, so -2.9 gives -2 and not -3. Without loaded texts the
    // key itself appears, which shows that 1 takes the singular and 0 the plural. Format names
    // must match in case: percent gives an empty text, as None does.
    const std::tuple<const char*, float, const char*> cases[] = {{"Default", 2.9f, "2"},
                                                                 {"Default", -2.9f, "-2"},
                                                                 {"Percent", 2.9f, "2%"},
                                                                 {"Multiplication", 3, "×3"},
                                                                 {"Degree", 1, "1 coaster_editor_view__degrees_label_singular"},
                                                                 {"Degree", 0, "0 coaster_editor_view__degrees_label"},
                                                                 {"None", 5, ""},
                                                                 {"percent", 5, ""},
                                                                 {"", 5, ""}};
    for (const auto& [format, value, text] : cases) {
        StatDescriptionData description;
        description.statFormat = format;
        EXPECT_EQ(BaseCardData::GetStatValueText(value, false, ModificationTypeEnum::None, description), text) << format;
    }
}

TEST_F(StatValueTextTest, WritesMoneyTimesAndNamesInThePlayersLanguage) {
    EventSystem::Create({});
    const auto tables = std::make_shared<EmbeddedProvider>();
    const auto localization = Localization::Create(tables, tables, nullptr, nullptr);
    localization->Initialize();
    // Two frames let the texts load before any is asked for.
    Frames(2);
    // Money and metres lose their fraction, but a time keeps it: 1.5 minutes become 1min 30s. For
    // QualityPrice the number picks a word.
    const std::tuple<const char*, float, const char*> cases[] = {{"Money", 12345.9f, "12,345"},
                                                                 {"HourlyRevenue", 12345.9f, "12,345"},
                                                                 {"Metric", 40.5f, "40 m"},
                                                                 {"Time", 1.5f, "1min 30s"},
                                                                 {"QualityPrice", 2, "Cheap"}};
    for (const auto& [format, value, text] : cases) {
        StatDescriptionData description;
        description.statFormat = format;
        EXPECT_EQ(BaseCardData::GetStatValueText(value, false, ModificationTypeEnum::None, description), text) << format;
    }
}

TEST_F(StatValueTextTest, ModifiersShowTheirSign) {
    // The value is 5.7 throughout and is cut to 5. The kind of change sets the sign in front, and
    // a percentage also gets one behind. With None the bare number stays.
    const std::pair<ModificationTypeEnum, const char*> cases[] = {{ModificationTypeEnum::Addition, "+5"},
                                                                  {ModificationTypeEnum::Subtraction, "-5"},
                                                                  {ModificationTypeEnum::Multiplication, "×5"},
                                                                  {ModificationTypeEnum::Division, "÷5"},
                                                                  {ModificationTypeEnum::IncreaseByPercentage, "+5%"},
                                                                  {ModificationTypeEnum::None, "5"}};
    // The true marks the value as a modifier. The description is left at its defaults, so it is
    // the type that makes the difference.
    for (const auto& [type, text] : cases) EXPECT_EQ(BaseCardData::GetStatValueText(5.7f, true, type, {}), text);
}

}  // namespace
}  // namespace Kelvane::Orvo
