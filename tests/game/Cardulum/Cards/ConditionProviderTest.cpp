/*
 * Reads conditions from three small tables and asks whether an entity meets them. The provider
 * turns ids into conditions, and the static check takes two lists: one that must be met in full
 * and one of which a single condition is enough.
 */
#include "game/Cardulum/Cards/ConditionProvider.h"

#include "game/Cardulum/Cards/PropData.h"
#include "game/Park/Entities/ParkEntity.h"
#include "tests/EngineTest.h"
#include "tests/game/GameDatabase/TestTables.h"

using namespace Kelvane::Orvo;

using ConditionProviderTest = EngineTest;

TEST_F(ConditionProviderTest, TellsWhichEntitiesAModifierIsFor) {
    TestTables tables{{"CardIdCondition", R"({"uniqueId":1,"cardId":"7a"})"},
                      {"CardTypeCondition", R"({"uniqueId":2,"cardType":6},{"uniqueId":1,"cardType":5})"},
                      {"FilterCondition", R"({"uniqueId":3,"filter":44})"}};
    ConditionProvider provider(tables);
    ExpectError("CardTypeCondition.json, row 2: condition 1");
    provider.Initialize();

    ParkEntity tree, nothing;
    tree.card = engine::Make<PropData>();
    tree.card->identification = "7a";
    tree.card->cardType = CardTypeEnum::Prop;
    using Ids = std::vector<int32_t>;
    const auto isMet = [&](const ParkEntity& entity, const Ids& all, const Ids& any) {
        return Condition::AreConditionsMet(entity, provider.GetConditions(all), provider.GetConditions(any));
    };
    // Ids without a condition, here -1 and 99, are passed over and do not count as unmet.
    EXPECT_TRUE(isMet(tree, {1, -1, 2, 99}, {}));
    EXPECT_FALSE(isMet(tree, {1, 3}, {}));
    // Condition 3 fails and 2 holds, which is enough for the second list. Where both lists have
    // entries, both must be satisfied, as the next check shows.
    EXPECT_TRUE(isMet(tree, {}, {3, 2}));
    EXPECT_FALSE(isMet(tree, {1}, {3}));
    // An entity without a card meets empty lists, but no condition on the card's type.
    EXPECT_TRUE(isMet(nothing, {}, {}));
    EXPECT_FALSE(isMet(nothing, {2}, {}));
}
