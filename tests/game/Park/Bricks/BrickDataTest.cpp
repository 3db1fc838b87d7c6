/*
 * Checks how brick records turn into usable data: a row is read, registered in a card database and
 * then linked by Initialize to the modifier or the displays that it names by id. What a brick
 * refers to must therefore be registered before that brick is initialized. Rows that can be
 * decomposed are split into a composite of simpler displays. Wrong references are expected to give
 * an error and a shorter list, while the other parts stay. The last test turns to the static
 * registry of kinds, which must refuse a number that is taken.
 */
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/AreaOfEffectDisplayBrick.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/DisplayBrickData.h"

#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Park/Bricks/InfluenceHighlightDisplayBrick.h"
#include "game/Park/Bricks/InfluenceTooltipDisplayBrick.h"
#include "game/Park/Bricks/PlainBricks.h"
#include "game/Park/Bricks/SelfTooltipDisplayBrick.h"
#include "game/Park/Bricks/TimerBrick.h"
#include "tests/EngineTest.h"

using namespace Kelvane::Orvo;

class BrickDataTest : public EngineTest {
protected:
    // A record as its table's row.
    template <class T>
    std::shared_ptr<T> Register(const std::string& row) {
        const auto brick = std::make_shared<T>();
        EXPECT_TRUE(engine::ReadRecord(row, *brick));
        cards->RegisterBrickData(brick);
        // Handed back before Initialize, so that a test can still set fields such as modifierId,
        // or register further bricks that this one refers to.
        return brick;
    }
    // The kinds of the displays that a record was made into, in their order.
    std::vector<BrickType> Parts(const IDecomposableBrickData& row) {
        // The result lands in the database under the row's own id, which is how it is found again
        // below. The tests take the same row apart repeatedly, so a later result has to replace
        // the earlier one.
        row.Decompose(*cards);
        std::shared_ptr<BrickData> composite;
        EXPECT_TRUE(cards->TryGetBrickData(row.uniqueId, composite));
        composite->Initialize(*cards);
        std::vector<BrickType> kinds;
        // The cast is unchecked and relies on Decompose having registered a composite under this
        // id.
        for (const auto& brick : static_cast<const CompositeDisplayBrickData&>(*composite).displayBricks) {
            // Parts get ids from 100000 upwards, which keeps them apart from the small ids that
            // the rows here use.
            EXPECT_GE(brick->uniqueId, 100000);
            kinds.push_back(BrickKinds::Find(*brick)->type);
        }
        return kinds;
    }
    const std::shared_ptr<CardDatabase> cards = CardDatabase::CreateCardDatabase();
};

TEST_F(BrickDataTest, GivesTheStatOfItsModifier) {
    const auto modifier = std::make_shared<ModifierStat>();
    // Entry 0 belongs to level 1: level 1 gives 5, level 2 gives 10 and level 3 gives 20. Levels
    // outside are held to the ends, so 0 gives 5 and 7 gives 20.
    modifier->level = {5, 10, 20};
    modifier->affectedStat = StatEnum::Durability;
    modifier->name = "name";
    // The id is known only after registration, so it can't stand in the rows below and is set by
    // hand before Initialize.
    const int32_t id = cards->RegisterModifierData(modifier);
    const auto provider = Register<StatProviderBrickData>(R"({"uniqueId":1,"shouldBeDisplayed":true})");
    const auto influence = Register<InfluenceBrickData>(R"({"uniqueId":2,"effectDisplayColor":"#ff0000","effectDisplayPriority":4})");
    influence->influencingStat = StatEnum::Fun;
    // A braced list needs one element type, hence the cast of the influence to its base.
    for (StatProviderBrickData* brick : {provider.get(), static_cast<StatProviderBrickData*>(influence.get())}) {
        brick->modifierId = id;
        brick->Initialize(*cards);
    }
    int32_t value = 0;
    for (const auto& [level, expected] : {std::pair{0, 5}, {1, 5}, {3, 20}, {7, 20}}) {
        EXPECT_TRUE(provider->TryGetStatValue(StatEnum::Durability, level, value));
        EXPECT_EQ(value, expected) << "level " << level;
    }
    // A stat that the brick doesn't give also resets the output: value was 20 after the loop and
    // is 0 now.
    EXPECT_FALSE(provider->TryGetStatValue(StatEnum::Fun, 1, value));
    EXPECT_EQ(value, 0);
    EXPECT_TRUE(provider->ShouldBeDisplayed(StatEnum::Durability));

    // An influence shows the stat by which it is known and installs the modifier on others.
    EXPECT_TRUE(influence->TryGetStatValue(StatEnum::Fun, 2, value));
    EXPECT_EQ(value, 10);
    EXPECT_FALSE(influence->TryGetStatValue(StatEnum::Durability, 2, value));
    StatDisplayParameters parameters;
    EXPECT_TRUE(influence->TryGetStatDisplayParameters(StatEnum::Fun, parameters));
    EXPECT_EQ(parameters.statName, "name");
    EXPECT_EQ(engine::ToText(parameters.color), "#FF0000");
    EXPECT_EQ(parameters.displayPriority, 4);
    std::shared_ptr<StatModifier> installed;
    // The level is passed as a function, and the fixture itself serves as owner, to be recognised
    // again by its address.
    ASSERT_TRUE(influence->TryGetStatModifier(
        this, [] { return 3; }, installed));
    // Compares pointers: the installed modifier refers to the registered object, not to an equal
    // copy.
    EXPECT_EQ(installed->modifierStat, modifier);
    EXPECT_EQ(installed->GetLevel(), 3);
    EXPECT_EQ(installed->GetOwner(), this);
}

TEST_F(BrickDataTest, DoesNothingWithoutItsModifier) {
    const auto influence = Register<InfluenceBrickData>(R"({"uniqueId":7,"modifierId":99})");
    // Announced before Initialize, which is the call that raises it.
    ExpectError("the modifier 99 of brick 7 is missing");
    influence->Initialize(*cards);
    int32_t value = 1;
    std::shared_ptr<StatModifier> installed;
    EXPECT_FALSE(influence->TryGetStatValue(StatEnum::None, 1, value));
    EXPECT_FALSE(influence->TryGetStatModifier(this, {}, installed));
}

TEST_F(BrickDataTest, TakesRowsApart) {
    constexpr BrickType TOOLTIP = SelfTooltipDisplayBrick::TYPE, HIGHLIGHT = InfluenceHighlightDisplayBrick::TYPE,
                        INFLUENCE_TOOLTIP = InfluenceTooltipDisplayBrick::TYPE, AREA = AreaOfEffectDisplayBrick::TYPE;
    using Kinds = std::vector<BrickType>;
    // The influence row further down names this brick by its id.
    Register<InfluenceBrickData>(R"({"uniqueId":1})");
    InfluenceAndCoverageDisplayBrickData both;
    both.uniqueId = 2;
    // This row yields a tooltip and an area before any option is set, whereas the coverage row
    // below starts with no part at all.
    EXPECT_EQ(Parts(both), (Kinds{TOOLTIP, AREA}));
    both.highlightInfluencedEntities = true;
    both.influencePlacementIndicatorIconPath = "icon";
    // The flag adds the highlight and the icon path adds the influence tooltip. Both go between
    // the two parts from before, as the order of the parts is fixed.
    EXPECT_EQ(Parts(both), (Kinds{TOOLTIP, HIGHLIGHT, INFLUENCE_TOOLTIP, AREA}));

    CoverageDisplayBrickData coverage;
    coverage.uniqueId = 3;
    EXPECT_EQ(Parts(coverage), Kinds());
    coverage.showPathCoverage = true;
    coverage.selfPlacementIndicatorIconPath = "icon";
    // The tooltip comes first although the path coverage was set before the icon.
    EXPECT_EQ(Parts(coverage), (Kinds{TOOLTIP, AREA}));

    InfluenceDisplayBrickData influence;
    influence.uniqueId = 4;
    influence.influenceBrickId = 1;
    influence.showAreaOfEffect = influence.highlightInfluencedEntities = true;
    EXPECT_EQ(Parts(influence), (Kinds{HIGHLIGHT, AREA}));
    // Id 3 exists, but Parts(coverage) has left a composite there, not an influence. The area
    // needs the influence and drops out with an error; the highlight stays.
    influence.influenceBrickId = 3;
    ExpectError("Brick of ID \"4\" and type InfluenceDisplayBrickData is facing a dependency issue.");
    EXPECT_EQ(Parts(influence), Kinds{HIGHLIGHT});
    // With -1 the row names no influence at all. Nothing is made although both flags are still
    // set, and no error is announced for it.
    influence.influenceBrickId = -1;
    EXPECT_EQ(Parts(influence), Kinds());
}

TEST_F(BrickDataTest, LeavesOutWhatIsNoDisplay) {
    Register<SelfTooltipDisplayBrickData>(R"({"uniqueId":1})");
    Register<CoasterBrickData>(R"({"uniqueId":2})");
    Register<AreaOfEffectDisplayBrickData>(R"({"uniqueId":3})");
    // Id 2 is no display and id 9 doesn't exist, so bricks 1 and 3 remain. Paths belong to the
    // places in displayBrickIds, not to those in the result: "a" goes to brick 1, "b" is dropped
    // with brick 2, and brick 3 in third place has no path left.
    const auto toggle =
        Register<DisplayTogglingBrickData>(R"({"uniqueId":4,"displayBrickIds":[1,2,3,9],"toggleButtonImagePaths":["a","b"]})");
    ExpectError("It is referencing an ID \"2\" which is expected to by of type \"DisplayBrickData\"");
    ExpectError("It is referencing an ID \"9\" that doesn't exist in the Database.");
    toggle->Initialize(*cards);
    ASSERT_EQ(toggle->displayBricks.size(), 2u);
    EXPECT_EQ(toggle->displayBricks[0].toggleButtonImagePath, "a");
    EXPECT_EQ(toggle->displayBricks[1].displayBrick->uniqueId, 3);
    EXPECT_EQ(toggle->displayBricks[1].toggleButtonImagePath, "") << "the path is missing";
}

// Else its display would never end.
TEST_F(BrickDataTest, NeverShowsItself) {
    // The circle runs 1, 3, 1. Brick 1 drops brick 3, which leads back to it, and keeps brick 2.
    const auto outer = Register<CompositeDisplayBrickData>(R"({"uniqueId":1,"displayBrickIds":[2,3]})");
    Register<SelfTooltipDisplayBrickData>(R"({"uniqueId":2})");
    Register<CompositeDisplayBrickData>(R"({"uniqueId":3,"displayBrickIds":[2,1]})");
    ExpectError("the brick 1 would show itself through the brick 3");
    outer->Initialize(*cards);
    EXPECT_EQ(outer->displayBricks.size(), 1u);
}

struct SecondBrick final : Brick {
    // Not constant, unlike what a real kind would need, so that the test can try several taken
    // numbers with one class.
    static inline BrickType TYPE{};
    using Brick::Brick;
};

// Whether that one has a class, only says what an entity is, or has others that derive from it. The new one would stand in its buildings.
TEST(BrickKindsTest, NoKindTakesTheNumberOfAnother) {
    for (const BrickType taken : {CollectableBrick::TYPE, PlainBricks::RestoBrick, TimerBrick::TYPE}) {
        // Set before Add, which has to see the taken number when it registers the class.
        SecondBrick::TYPE = taken;
        EXPECT_THROW(BrickKinds::Add<SecondBrick>(), std::logic_error) << static_cast<int32_t>(taken);
    }
}
