/*
 * Keeps the landmark tables of the open park in one shared set and answers lookups from it.
 * InitializeDatabase has to run first, as it reads the tables from the data provider and replaces
 * the whole set; the static getters only read from it. Lookups by rarity scan the rows at each
 * call. The helicopter's card counts and fetch time are stored as the table gives them and changed
 * by the park's experts when they are asked for, so a change of experts needs no new reading.
 */
#include "game/Park/Landmarks/LandmarkDatabase.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/Park/GlobalStatsManager.h"

namespace Kelvane::Orvo {
namespace {

struct Tables {
    TicketBillboardData ticketBillboard;
    OfficeData office;
    ArcadePalaceData arcadePalace;
    TableRows<MallDropChance> mallDropChances;  // one for each slot
    TableRows<MallCost> mallCosts;
    MallOtherVariables mallOtherVariables;
    TableRows<TradingFairData> tradingFair;
    int32_t tradingFairUnlockLevel = 0;
    std::shared_ptr<CasinoLandmarkData> casino;
    HeliportData heliport;
    FireworkShowData fireworksShow;
};
engine::PerRun<Tables> tables;

// Scans in table order, so the first match wins, and answers null when no row has the rarity. The
// field is a pointer to member, which lets one search serve tables that keep their rarity under
// different names.
template <class Row>
std::shared_ptr<const Row> FindRow(const TableRows<Row>& rows, CardRarityEnum Row::*field, CardRarityEnum rarity) {
    const auto found = std::ranges::find(rows, rarity, field);
    return found == rows.end() ? nullptr : rows.Row(static_cast<size_t>(found - rows.begin()));
}

// Without a stats manager the table's value is returned unchanged.
int32_t WithExperts(int32_t value, StatEnum stat) {
    const GlobalStatsManager* manager = GlobalStatsManager::Instance();
    return manager ? manager->ApplyGlobalExpertModification(value, stat) : value;
}

// Helicopters bring no cards of other rarities.
int32_t OfRarity(CardRarityEnum rarity, int32_t common, int32_t rare, int32_t epic) {
    return rarity == CardRarityEnum::Common ? common : rarity == CardRarityEnum::Rare ? rare : rarity == CardRarityEnum::Epic ? epic : 0;
}

}  // namespace

void LandmarkDatabase::InitializeDatabase(IGameDataProvider& dataProvider) {
    using TableFaults::FirstRow;
    // Read into a local set and moved over in one step at the end, so that the getters never meet
    // rows of two parks side by side and nothing of the previous park stays behind.
    Tables read;
    read.ticketBillboard = FirstRow<TicketBillboardData>(dataProvider);
    read.office = FirstRow<OfficeData>(dataProvider);
    read.arcadePalace = FirstRow<ArcadePalaceData>(dataProvider);
    read.mallDropChances = dataProvider.GetInstances<MallDropChance>();
    read.mallCosts = dataProvider.GetInstances<MallCost>();
    read.mallOtherVariables = FirstRow<MallOtherVariables>(dataProvider);
    read.tradingFair = dataProvider.GetInstances<TradingFairData>();
    read.tradingFairUnlockLevel = FirstRow<TradingFairUnlockData>(dataProvider).unlockLevel;
    read.casino = std::make_shared<CasinoLandmarkData>();
    read.casino->Initialize(dataProvider);
    read.heliport = FirstRow<HeliportData>(dataProvider);
    read.fireworksShow = FirstRow<FireworkShowData>(dataProvider);
    tables = std::move(read);
}

const TicketBillboardData& LandmarkDatabase::GetTicketBillboardData() { return tables->ticketBillboard; }
const OfficeData& LandmarkDatabase::GetOfficeData() { return tables->office; }
const ArcadePalaceData& LandmarkDatabase::GetArcadePalaceData() { return tables->arcadePalace; }
const MallOtherVariables& LandmarkDatabase::GetMallOtherVariables() { return tables->mallOtherVariables; }
const FireworkShowData& LandmarkDatabase::GetFireworksShowData() { return tables->fireworksShow; }
std::shared_ptr<const CasinoLandmarkData> LandmarkDatabase::GetCasinoLandmarkData() { return tables->casino; }
// Answers by value, so that it can fall back to default data while there is no casino.
SpinWheelGeneralData LandmarkDatabase::CasinoGeneralData() { return tables->casino ? tables->casino->generalData : SpinWheelGeneralData(); }
int32_t LandmarkDatabase::GetTradingFairUnlockLevel() { return tables->tradingFairUnlockLevel; }
const HeliportData& LandmarkDatabase::GetHeliportData() { return tables->heliport; }

// A rarity that helicopters do not bring has a base of 0, which still goes through the experts'
// modification.
int32_t LandmarkDatabase::GetHeliportCardCount(CardRarityEnum cardRarity) {
    const HeliportData& data = tables->heliport;
    return WithExperts(OfRarity(cardRarity, data.amountOfCommon, data.amountOfRare, data.amountOfEpic), StatEnum::HelicopterCardAmount);
}
// The price comes straight from the table; experts do not change it.
int32_t LandmarkDatabase::GetHeliportCardHeartCost(CardRarityEnum cardRarity) {
    return OfRarity(cardRarity, tables->heliport.costCommon, tables->heliport.costRare, tables->heliport.costEpic);
}
int32_t LandmarkDatabase::GetHeliportCardFetchTime() { return WithExperts(tables->heliport.fetchTime, StatEnum::HelicopterDeliveryTime); }

// The position counts rows from 0 in table order. The row's own cardSlot is not looked at, so the
// order of the rows decides which slot gets which odds.
std::shared_ptr<const MallDropChance> LandmarkDatabase::GetMallDropChance(int32_t pos) {
    const auto place = static_cast<size_t>(pos);  // a negative one lies far beyond the end
    return place < tables->mallDropChances.size() ? tables->mallDropChances.Row(place) : nullptr;
}
std::shared_ptr<const MallCost> LandmarkDatabase::GetMallCost(CardRarityEnum rarity) {
    return FindRow(tables->mallCosts, &MallCost::rarity, rarity);
}
// Searches by the rarity that the player gives, not by the one that comes out.
std::shared_ptr<const TradingFairData> LandmarkDatabase::GetTradingFairData(CardRarityEnum rarity) {
    return FindRow(tables->tradingFair, &TradingFairData::rarityInput, rarity);
}

}  // namespace Kelvane::Orvo
