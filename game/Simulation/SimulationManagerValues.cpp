// What the park and the company are worth, and how the park's kinds of buildings compare.
#include <algorithm>
#include <cmath>

#include "engine/core/Numbers.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Player/Account.h"
#include "game/Scenario/ScenarioData.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Shop/ShopBonusData.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

// ---- The value

static std::shared_ptr<const CurrencyConverterData> GetConverter() {
    // Null outside the water park, and there as well if no row takes Fame as its input. Convert
    // then leaves amounts as they are.
    return SimulationParameters::GetCurrencyConverterData(CurrencyTypeEnum::Fame);
}

// Multiplies before it divides, so that a whole-number rate below 1 isn't lost: 100 at 3 for 20
// gives 300 / 20 = 15, while 3 / 20 alone would already be 0. A fraction in the result is dropped.
// An input value of 0 gives 0 instead of a division by zero.
static uint64_t Convert(uint64_t amount, const CurrencyConverterData* converter) {
    if (!converter) return amount;
    return converter->inputValue ? amount * converter->outputValue / converter->inputValue : 0;
}

uint64_t SimulationManager::GetTotalInstanceValue(const ParkEntity& entity) {
    return Convert(entity.GetDefaultTotalValue(), GetConverter().get());
}

// Returns the park's value, but also resets and refills three fields of parkValues on the way, so
// a call isn't without effect.
uint64_t SimulationManager::ComputeParkValue(const Park& park, const CurrencyConverterData* currencyConverter) {
    parkValues.parkValueFromItemsPlaced = 0;
    parkValues.totalValueMax = 0;
    // Below zero means that no entity has been counted yet, which a converted total can't be as it
    // is unsigned. Totals of 300 and 120 make this 300, then 120. It stays -1 in a park where no
    // entity has a card.
    parkValues.totalValueMin = -1;
    for (const auto& entity : park.GetParkEntities()) {
        if (!entity->card) continue;
        parkValues.parkValueFromItemsPlaced += Convert(entity->GetPlacingCost(false), currencyConverter);
        const auto total = static_cast<float>(Convert(entity->GetDefaultTotalValue(), currencyConverter));
        parkValues.totalValueMax = std::max(parkValues.totalValueMax, total);
        parkValues.totalValueMin = parkValues.totalValueMin < 0 ? total : std::min(parkValues.totalValueMin, total);
    }
    const CardInventory& cards = *CardInventory::Instance();
    // Cards count even while they are in the box, so storing a building doesn't take its cost out
    // of the park's value.
    uint64_t value = parkValues.parkValueFromItemsPlaced + cards.TotalPlacingCostInTheBox() + cards.UpgradedCardsTotalValue();
    // Land counts outside scenarios only, and adds nothing while there is no expansion manager.
    if (const auto land = ParkExpansionManager::Instance(); land && !SystemManager::IsPlayingScenario())
        value += land->GetParkExpansionsValue();
    return value;
}

// The order matters: the company's value sums up the park values stored just before, the default
// price is a root of the company's value, the storage is filled at that price, and the amount to
// collect is a part of the storage. The storage also reads parkCapacity, so the run's results must
// be in place before this is called.
void SimulationManager::ComputeParkValuesAndTotalCapacity(Park& park) {
    parkValues.currentParkValue = ComputeParkValue(park, GetConverter().get());
    PlayerBasicInfo* const player = PlayerBasicInfo::Instance();
    if (SystemManager::IsPlayingScenario())
        parkValues.scenarioParkValue = parkValues.currentParkValue;
    else if (player && SystemManager::IsPlayingMainPark())
        player->MainParkValue = parkValues.currentParkValue;
    else if (player && SystemManager::IsPlayingWaterPark())
        player->WaterParkValue = parkValues.currentParkValue;
    UpdateCompanyValue();

    parkValues.parkEntranceDefaultPrice = CalculateDefaultParkEntrancePrice();
    parkValues.parkEntranceStorage = CalculateParkEntranceStorage();
    // The percentage arrives as a fraction, already divided by 100: a setting of 20 with a storage
    // of 5000 gives 0.2 * 5000 = 1000.
    parkValues.parkEntranceStorageToCollect =
        SimulationParameters::GetParkEntranceParameters()->ParkEntranceIconMarkerCollectAmountPercentage *
        static_cast<float>(parkValues.parkEntranceStorage);
    // Where the player can't set prices, the entrance follows the default price at each call.
    if (!ScenarioManager::CanChangeEntitiesPrice())
        park.GetParkEntrance().SetCurrentPrice(engine::RoundToInteger(parkValues.parkEntranceDefaultPrice));
}

// A friend's park keeps that of its own company.
void SimulationManager::UpdateCompanyValue() {
    if (SystemManager::IsVisitingFriendPark()) return;
    // At least 1, even for a player who owns nothing yet. Without a player's info the former value
    // stays.
    if (PlayerBasicInfo* const player = PlayerBasicInfo::Instance())
        parkValues.companyValue = std::max<uint64_t>(1, ComputeCompanyValueAndUpdatePlayerInfo(*player));
}

// The medals come first because the sum reads the three fields that they fill. The total is both
// stored in ParkValue and returned. A scenario's own park isn't part of it; scenarios count
// through their medals.
uint64_t SimulationManager::ComputeCompanyValueAndUpdatePlayerInfo(PlayerBasicInfo& playerBasicInfo) {
    PlayerBasicInfo& player = playerBasicInfo;
    CalculateScenarioMedalsValue(player);
    return player.ParkValue = player.MainParkValue + player.WaterParkValue + player.ScenarioGoldMedalsParkValue +
                              player.ScenarioSilverMedalsParkValue + player.ScenarioBronzeMedalsParkValue;
}

// Whoever has a medal has the lesser ones too.
void SimulationManager::CalculateScenarioMedalsValue(PlayerBasicInfo& playerBasicInfo) {
    const Account* const account = Account::Instance();
    const auto medals = SystemManager::Instance()->GameDataProvider().GetInstances<ScenarioMedalsValue>();
    // Tiers 1 to 3 read rows 0 to 2, so fewer than three rows would be read past their end. In
    // that case, or without an account, the player's former values stay.
    if (!account || medals.size() < 3) return;
    const auto value = [&](int32_t tier) {
        // Counts the scenarios won at this tier or a higher one. With tiers 3, 1 and 2 won, bronze
        // counts 3, silver 2 and gold 1, so a gold medal brings the values of all three rows.
        const auto count =
            std::ranges::count_if(account->GetRecord().scenarioMedals, [tier](const auto& won) { return won.second >= tier; });
        return static_cast<uint64_t>(count) * static_cast<uint64_t>(medals[static_cast<size_t>(tier - 1)].parkValue) *
               ScenarioMedalsValue::ParkValueMultiplier;
    };
    playerBasicInfo.ScenarioBronzeMedalsParkValue = value(1);
    playerBasicInfo.ScenarioSilverMedalsParkValue = value(2);
    playerBasicInfo.ScenarioGoldMedalsParkValue = value(3);
}

// ---- The entrance

// It follows the company's value; in the water park the medals that the player has won.
float SimulationManager::CalculateDefaultParkEntrancePrice() const {
    // Each scenario adds the bonus of its own tier alone: a starting price of 10 with bonuses of 2
    // and 5 gives 17. Without an account it is the starting price.
    if (SystemManager::IsPlayingWaterPark()) {
        int32_t price = SimulationParameters::GetDefaultStartingPriceValue();
        if (const Account* const account = Account::Instance())
            for (const auto& [scenario, medals] : account->GetRecord().scenarioMedals)
                price += SimulationParameters::GetMedalsBonus(medals);
        return static_cast<float>(std::max(1, price));
    }
    // Takes the root of the company's value, so the price grows far more slowly than the value:
    // with a root of 4, a value of 1,000,000 gives about 31.6. The result is then held between 1
    // and the highest base price. Without a table both the root and the cap are 1, and so is the
    // price.
    const double price = std::pow(static_cast<double>(parkValues.companyValue),
                                  1 / static_cast<double>(SimulationParameters::GetDefaultEntranceRootValue()));
    return std::max(1.f, std::min(static_cast<float>(price), static_cast<float>(SimulationParameters::GetMaxBasePriceValue())));
}

// Works out what the entrance takes in over its filling time, to the nearest hundred, on top of a
// fixed amount. A price of 12, a capacity of 340 and a time of 2 give 8160, which becomes 8200
// before the fixed amount is added.
int64_t SimulationManager::CalculateParkEntranceStorage() const {
    const auto entrance = SimulationParameters::GetParkEntranceParameters();
    const double filled =
        static_cast<double>(parkValues.parkEntranceDefaultPrice) * presimulationResults.parkCapacity * entrance->ParkEntranceTimeToFill;
    return entrance->ParkEntranceStorageAmount + 100 * engine::RoundToInteger<int64_t>(filled / 100);
}

// Needs an open park, as its entrance is asked for the price.
std::shared_ptr<const EntrancePriceBonusData> SimulationManager::GetEntrancePriceBonus() const {
    return GetEntrancePriceBonus(Park::Instance()->GetParkEntrance().GetCurrentPrice());
}
std::shared_ptr<const EntrancePriceBonusData> SimulationManager::GetEntrancePriceBonus(int32_t price) const {
    const float usual = parkValues.parkEntranceDefaultPrice, asked = static_cast<float>(price);
    // The distance is relative: with a default of 20, a price of 25 gives 0.25 and one of 15 gives
    // -0.25. While the default is 0 the price itself is looked up, which avoids dividing by zero.
    return SimulationParameters::GetEntrancePriceBonus(usual > 0 ? (asked - usual) / usual : asked);
}
EntrancePriceBonusTypeEnum SimulationManager::GetEntrancePriceBonusStatus() const {
    return GetEntrancePriceBonusStatus(Park::Instance()->GetParkEntrance().GetCurrentPrice());
}
EntrancePriceBonusTypeEnum SimulationManager::GetEntrancePriceBonusStatus(int32_t price) const {
    const auto bonus = GetEntrancePriceBonus(price);
    return bonus ? bonus->state : EntrancePriceBonusTypeEnum::None;
}

// ---- Kinds of buildings

static constexpr float NO_RATIO = -1;

// Divides the kind's share of the park by its share of the largest park. 30 out of 100 now,
// against 200 out of 1000 at most, gives 0.3 / 0.2 = 1.5, so above 1 the kind has more than its
// usual part. An empty park, or a maximum of 0, gives 0, which differs from NO_RATIO.
static float GetRatio(const ParkStatistics& park, float current, float maximum) {
    const float capacity = park.GetCurrentParkCapacity();
    return capacity > 0 && maximum > 0 ? current / capacity * (park.GetParkMaxCapacity() / maximum) : 0;
}

// The entity must have a card. Both ratio methods rely on that too.
static bool IsForFun(const ParkEntity& entity) {
    const CardTypeEnum type = entity.card->cardType;
    return type == CardTypeEnum::Blueprint || type == CardTypeEnum::BYO || type == CardTypeEnum::FlatRide || type == CardTypeEnum::Shop;
}

// Rides and shops are weighed together, so each of them gets the same ratio. Restaurants and
// bathrooms have one each.
float SimulationManager::GetCapacityRatioByType(const ParkEntity& entity) const {
    if (!statistics) return NO_RATIO;
    const ParkStatistics& park = *statistics;
    if (IsForFun(entity))
        return GetRatio(park, park.currentRideCapacity + park.currentShopCapacity, park.maxRideCapacity + park.maxShopCapacity);
    if (entity.card->cardType == CardTypeEnum::Resto) return GetRatio(park, park.currentRestoCapacity, park.maxRestoCapacity);
    return entity.IsBathroom() ? GetRatio(park, park.currentToiletCapacity, park.maxToiletCapacity) : NO_RATIO;
}

// Sets fun or food, not capacity, against the park's capacity, so the ratio tells how good the
// kind is for the park's size. Bathrooms have no such figure and get NO_RATIO.
float SimulationManager::GetQualityRatioByType(const ParkEntity& entity) const {
    if (!statistics) return NO_RATIO;
    const ParkStatistics& park = *statistics;
    if (IsForFun(entity)) return GetRatio(park, park.currentRideFun + park.currentShopFun, park.maxRideFun + park.maxShopFun);
    return entity.card->cardType == CardTypeEnum::Resto ? GetRatio(park, park.currentFood, park.maxFood) : NO_RATIO;
}

}  // namespace Kelvane::Orvo
