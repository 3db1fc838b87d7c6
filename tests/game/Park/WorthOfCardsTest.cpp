/*
 * Measures what a card adds to a running park and fails where it adds too little. The first test
 * builds a park, counts it once, then places one decoration or service at a time, counts again and
 * takes it away, so that every card is held against the same park. Cards that gain too little in
 * coins, endurance or tills are put aside and tried again for the hearts and corporation coins of
 * a day. The second test does without those counts: it fits trains and stations to a coaster and
 * compares its capacity and storage with those it was placed with.
 */
#include <cstdio>
#include <cstdlib>
#include <optional>

#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/BaseParkEntityData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/SimulationManager.h"
#include "tests/game/AI/BusyParkTest.h"
#include "tests/game/Park/PretendPlayer.h"

namespace Kelvane::Orvo {
namespace {

class WorthOfCardsTest : public BusyParkTest {
protected:
    static constexpr Point CENTER{36, 6};  // beside a street, with rides and stalls around it
    // Means something only as the difference of two counts: what the rest of the park earns is in
    // both and drops out.
    struct Worth {
        double coins = 0;       // a minute
        int32_t endurance = 0;  // minutes that all full rides together wait for their player
        int tills = 0;          // that one tap empties
    };
    // Guests come by what the run before has found: some more bring the park up to date.
    Worth Count() {
        // At the 1.1 seconds a frame that the first test sets, three frames are 3.3 seconds, so a
        // change that is counted a second later is in before the next run starts.
        for (int run = 0; run < 3; ++run) {
            SimulationManager::Instance()->StartSimulation();
            Frames(3);
        }
        Worth worth;
        for (const auto& entity : Park::Instance()->GetParkEntities()) {
            // The flow is divided by 60 to get from an hour to a minute: 1200 adds 20 coins.
            if (const auto* const brick = entity->GetBrick<BasicBrick>()) worth.coins += brick->GetSimulation().cashFlowPresimulation / 60;
            if (entity->HasDurability()) worth.endurance += entity->GetStatValue(StatEnum::Durability);
            if (const auto* const till = entity->GetBrick<CollectableBrick>()) worth.tills += till->IsInfluencedByCollectorBooth();
        }
        return worth;
    }
    // Hearts and the like that a day brings.
    uint64_t CountDay(ParkEntity& entity) {
        // One sum of both currencies, so a card passes whichever of the two it brings.
        const auto count = [] {
            return Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Heart) +
                   Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::CorpCoin);
        };
        Host().Sleep(24 * 60 * 60);
        Frames(2);
        // Counted after the day has passed, not before it. What came into the wallet meanwhile
        // from elsewhere is then in both counts, and the difference is what Give hands over.
        const uint64_t before = count();
        entity.parkEntityConstruction->Give(Taking::BySign);
        return count() - before;
    }
};

// One more of each in its place, in a small park that still lacks much. TELL=1 prints what it brings. What rides, shops and restaurants
// earn stands in their tables.
TEST_F(WorthOfCardsTest, EachDecorationAndServiceIsGoodForSomething) {
    secondsAFrame = 1.1;  // the park is counted a second after a change
    OpenPark();
    Account::Instance()->playerLevel = 20;
    Spawner().ActivatePeeps(false);
    BuildPark();
    // Counted once for the whole loop, which holds because each round removes its entity again
    // before the next one.
    const Worth without = Count();
    std::vector<std::shared_ptr<BaseParkEntityData>> others;
    int earning = 0;
    for (const auto& card : CardDatabase::Catalogue().placeableDatabase) {
        if (card->weight <= 0 || (card->cardType != CardTypeEnum::Prop && card->cardType != CardTypeEnum::Utilities)) continue;
        // This one serves just to ask where such a card fits. It is disposed of before the real
        // one is placed, so that it neither takes the site nor gets into the count. Services skip
        // the search and go to CENTER, where there are rides and stalls for them to work on.
        const auto model = ParkManager::CreateParkEntity(card, {});
        const std::optional<Point> site = card->cardType == CardTypeEnum::Utilities ? CENTER : PretendPlayer::FindSite(*model);
        model->Dispose();
        ASSERT_TRUE(site) << card->identificationName;
        const auto entity = Place(card->identificationName, *site);
        const Worth with = Count();
        ParkManager::Instance()->RemoveParkEntity(*entity, false, true);
        if (getenv("TELL"))
            std::printf("%-30s %+8.2f coins a minute, pays for itself in %.0f minutes; rides hold out %+d minutes, %+d tills at a tap\n",
                        card->identificationName.c_str(), with.coins - without.coins,
                        static_cast<double>(card->GetPlacingCost(false)) / (with.coins - without.coins), with.endurance - without.endurance,
                        with.tills - without.tills);
        // Over half a coin a minute counts as earning. Below that a card still passes with 600
        // more minutes of endurance or three more tills. One with 0.3 coins, 590 minutes and 2
        // tills goes to the others and has to prove itself by what it gives in a day.
        if (with.coins > without.coins + 0.5)
            ++earning;
        else if (with.endurance < without.endurance + 600 && with.tills < without.tills + 3)
            others.push_back(card);
    }
    // At least 26 cards have to pay in coins. Without this bound the test would hold even if they
    // all brought nothing but hearts.
    EXPECT_GT(earning, 25);
    for (const auto& card : others) {
        const auto entity = Place(card->identificationName, CENTER);
        EXPECT_GT(CountDay(*entity), 0u) << card->identificationName;
        ParkManager::Instance()->RemoveParkEntity(*entity, false, true);
    }
}

TEST_F(WorthOfCardsTest, EachTrainAndStationMakesItsCoasterEarnMore) {
    OpenPark();
    const CardCatalogue& cards = CardDatabase::Catalogue();
    size_t found = 0;
    for (const auto& card : cards.byoCoasterDatabase) {
        const auto entity = Place(card->identificationName, {40, 20});
        CoasterBrick& coaster = *entity->GetBrick<CoasterBrick>();
        // Read before a part is fitted, so each train and station is measured against the coaster
        // as placed, not against the part tried before it.
        const int32_t guests = coaster.MaxCapacity(), storage = coaster.Storage();
        ASSERT_GT(guests, 0) << card->identificationName;
        for (const auto& train : cards.coasterTrainModifierDatabase)
            if (train->coasterType == card->coasterType && coaster.ChangeTrainModifier(train)) {
                ++found;
                // More than five percent: a coaster for 20 guests must take at least 22 with the
                // train, as 21 is not above 1.05 * 20.
                EXPECT_GT(coaster.MaxCapacity(), 1.05 * guests) << train->identificationName;
            }
        for (const auto& station : cards.coasterStationModifierDatabase)
            if (station->coasterType == card->coasterType && coaster.ChangeStationModifier(station)) {
                ++found;
                EXPECT_GT(coaster.Storage(), 1.05 * storage) << station->identificationName;
            }
        ParkManager::Instance()->RemoveParkEntity(*entity, false, true);
    }
    // Each part must have been fitted exactly once. One that matches no coaster or is refused
    // leaves the sum too small, one that fits two coasters makes it too large.
    EXPECT_EQ(found, cards.coasterTrainModifierDatabase.size() + cards.coasterStationModifierDatabase.size());
}

}  // namespace
}  // namespace Kelvane::Orvo
