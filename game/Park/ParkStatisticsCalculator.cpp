/*
 * Fills both halves of `parkStatistics`: the most that is possible from the card catalogue, and
 * the current values from the entities of a park. Each of the two methods resets its own fields
 * first and leaves the other's alone, so they can run in either order and repeatedly without
 * adding up. The counters kept beside the current sums are what the averages in ParkStatistics
 * divide by.
 */
#include "game/Park/ParkStatisticsCalculator.h"

#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/Cardulum/Cards/ServiceData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/DecoratedBrick.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Park.h"

namespace Kelvane::Orvo {

// How many may stand in the end.
static float MostPlaced(const BaseCardData& card) {
    // The last limit is the final one: 1, 2, 4 gives 4. A card with no limits gives 0 and so adds
    // nothing to the maximum values.
    const std::vector<int32_t>* const limits = card.PlacingLimitation();
    return limits && !limits->empty() ? static_cast<float>(limits->back()) : 0;
}

void ParkStatisticsCalculator::CalculateMaxCapacityValues() {
    ParkStatistics& s = parkStatistics;
    s.maxToiletCapacity = s.maxRestoCapacity = s.maxRideCapacity = s.maxShopCapacity = s.maxRideFun = s.maxShopFun = s.maxFood = 0;
    const CardCatalogue& cards = CardDatabase::Catalogue();
    // A card that may stand 4 times with a capacity of 50 adds 200.
    const auto add = [](float& sum, const BaseCardData& card, int32_t value) { sum += MostPlaced(card) * static_cast<float>(value); };
    for (const auto& card : cards.collectibleDatabase) {
        // Seasonal cards do not raise the maximum. The current values make no such test, so a
        // seasonal building that stands in the park counts there, and a current sum is not bound
        // by its maximum.
        if (card->seasonal != FilterEnum::None) continue;
        // Both the class and the card type must fit, here and in the branches below. A card that
        // fits none adds nothing.
        if (const auto* const shop = dynamic_cast<const ShopData*>(card.get()); shop && card->cardType == CardTypeEnum::Shop) {
            add(s.maxShopCapacity, *card, shop->GetMaxCapacityNoModifier());
            add(s.maxShopFun, *card, shop->GetMaxFunNoModifier());
        } else if (const auto* const resto = dynamic_cast<const RestoData*>(card.get()); resto && card->cardType == CardTypeEnum::Resto) {
            add(s.maxRestoCapacity, *card, resto->GetMaxCapacityNoModifier());
            add(s.maxFood, *card, resto->GetMaxFoodNoModifier());
        } else if (const auto* const ride = dynamic_cast<const RideData*>(card.get()); ride && card->cardType == CardTypeEnum::FlatRide) {
            add(s.maxRideCapacity, *card, ride->GetMaxCapacityNoModifier());
            add(s.maxRideFun, *card, ride->GetMaxExcitementNoModifier());
        }
    }
    for (const auto& coaster : cards.byoCoasterDatabase) {
        add(s.maxRideCapacity, *coaster, coaster->maxCapacityTotal);
        // A coaster without a base set still adds its capacity, but no fun.
        if (coaster->baseSet) add(s.maxRideFun, *coaster, coaster->baseSet->GetMaxExcitementNoModifier());
    }
    for (const auto& card : cards.bathroomDatabase) {
        int32_t capacity = 0;
        // The capacity of a bathroom is a stat looked up for a level, and the lookup can fail;
        // such a card is left out.
        if (card->seasonal == FilterEnum::None && card->TryGetStatValue(StatEnum::MaxCapacity, card->GetLevelAmount(), capacity))
            add(s.maxToiletCapacity, *card, capacity);
    }
}

// Room counts for all that was placed, what guests get out of it only where they can come. A coaster takes long to build: until somebody
// can ride it, nobody misses anything because of it.
void ParkStatisticsCalculator::RecalculateAllParkStatisticsValues(const Park& park) {
    ParkStatistics& s = parkStatistics;
    s.currentToiletCapacity = s.currentRestoCapacity = s.currentRideCapacity = s.currentShopCapacity = 0;
    s.currentRideFun = s.currentShopFun = s.currentFood = 0;
    s.currentNauseaTotal = s.currentDegradeHygieneTotal = s.currentImproveHygieneTotal = s.currentDecorationBonus = 0;
    s.nauseaAndHygieneCounter = s.influenceableRideCount = 0;
    for (const auto& entity : park.GetParkEntities()) {
        // An entity without a card gets the type None, which matches none of the sums below.
        const CardTypeEnum type = entity->card ? entity->card->cardType : CardTypeEnum::None;
        // Leaves the coaster out of everything, its room and decoration included. A flat ride that
        // is closed or cut off still adds its capacity below.
        if (type == CardTypeEnum::BYO && !(entity->IsOpen() && entity->ConnectedToEntrance())) continue;
        const auto stat = [&](StatEnum which) { return static_cast<float>(entity->GetStatValue(which)); };
        const bool isRide = type == CardTypeEnum::FlatRide || type == CardTypeEnum::BYO;
        if (isRide) s.currentRideCapacity += stat(StatEnum::MaxCapacity);
        if (type == CardTypeEnum::Resto) s.currentRestoCapacity += stat(StatEnum::MaxCapacity);
        if (type == CardTypeEnum::Shop) s.currentShopCapacity += stat(StatEnum::MaxCapacity);
        if (type == CardTypeEnum::Utilities) s.currentToiletCapacity += stat(StatEnum::MaxCapacity);
        // Counted before the test for a way to the entrance, so a flat ride without one takes part
        // in the average. A ride with no decoration bonus counts too and lowers it: bonuses of 40
        // and 0 give 40 / 2 / 100 = 0.2.
        if (const auto* const decorated = isRide ? entity->GetBrick<DecoratedBrick>() : nullptr) {
            ++s.influenceableRideCount;
            s.currentDecorationBonus += static_cast<float>(decorated->Decoration());
        }
        if (!entity->ConnectedToEntrance()) continue;

        // Adds to a sum that hygiene is made of, if the entity has such a stat at all.
        const auto addToHygiene = [&](float& sum, StatEnum which) {
            // The counter goes up only with a stat that exists, but also when its value is 0. With
            // nausea 50, a restaurant's 30 and a toilet's 20, the average is (50 + 30 - 20) / 3 /
            // 100 = 0.2.
            int32_t value = 0;
            if (!entity->TryGetStatValue(which, value)) return;
            sum += static_cast<float>(value);
            ++s.nauseaAndHygieneCounter;
        };
        if (isRide) {
            s.currentRideFun += stat(StatEnum::Excitement);
            addToHygiene(s.currentNauseaTotal, StatEnum::Nausea);
        } else if (type == CardTypeEnum::Resto) {
            s.currentFood += stat(StatEnum::Food);
            addToHygiene(s.currentDegradeHygieneTotal, StatEnum::Hygiene);
        } else if (type == CardTypeEnum::Shop) {
            // Shops add nothing to nausea or hygiene and leave the counter alone, so more shops do
            // not thin out that average.
            s.currentShopFun += stat(StatEnum::Fun);
        } else if (type == CardTypeEnum::Utilities) {
            // The same stat as for restaurants, but kept in a sum that GetAverageNauseaAndHygiene
            // subtracts. A toilet therefore works twice: it makes the total smaller and the
            // divisor larger.
            addToHygiene(s.currentImproveHygieneTotal, StatEnum::Hygiene);
        }
    }
}

}  // namespace Kelvane::Orvo
