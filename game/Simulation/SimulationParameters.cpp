/*
 * Looks up the simulation's settings in the game's data tables and turns rows into the values that
 * the simulation works with. Before SystemManager is initialized Rows gives an empty table, and
 * the lookups built on it fall back to a default, null or 0. FindBand searches by upper ends and
 * FindIndex by lower thresholds, so their tables must be in ascending order. Getters that work out
 * extra fields do so on a copy of the row. Some answers also depend on whether the player is a VIP
 * or in the water park.
 */
#include "game/Simulation/SimulationParameters.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "game/AI/PeepTypes.h"
#include "game/Player/Account.h"
#include "game/Shop/ShopBonusData.h"
#include "game/Simulation/SimulationData.h"

namespace Kelvane::Orvo {

namespace {

template <class T>
TableRows<T> Rows() {
    return SystemManager::IsInitialized() ? SystemManager::Instance()->GameDataProvider().GetInstances<T>() : TableRows<T>{};
}

// The row as it is, or one that says what holds without a table.
template <class T>
T RowOr(T otherwise) {
    // Reads the first row only. Callers fill in just the one field of the fallback that they read,
    // so no other field of the result should be relied on.
    const TableRows<T> rows = Rows<T>();
    return rows.empty() ? otherwise : rows[0];
}

// The first row whose upper end reaches the value, and above them all the last one. None without rows.
template <class T, class End>
std::shared_ptr<const T> FindBand(const TableRows<T>& rows, float value, End T::*end) {
    // An end belongs to its own row: with ends of 10, 20 and 50, a value of 20 finds the second
    // row, while 21 and 80 both find the third.
    for (size_t i = 0; i < rows.size(); ++i)
        if (static_cast<float>(rows[i].*end) >= value) return rows.Row(i);
    return rows.empty() ? nullptr : rows.Row(rows.size() - 1);
}

// The last row whose threshold the share reaches. The tables count in per cent.
template <class T>
int32_t FindIndex(float share) {
    const TableRows<T> rows = Rows<T>();
    int32_t index = 0;
    // Starts at the second row, so a share below all thresholds still gets index 0, as does an
    // empty table. With thresholds of 0, 25 and 50, a share of 0.3 counts as 30 and gives 1. The
    // search ends at the first threshold missed.
    for (size_t i = 1; i < rows.size() && share * 100 >= rows[i].satisfactionTresholdMin; ++i) index = static_cast<int32_t>(i);
    return index;
}

// The row's number becomes the class, so the table's order must match the enum. Both ends belong
// to a row, and where two rows share an end the earlier one wins. A value that no row covers gives
// Extreme, as does an empty table.
RidePreferenceEnum GetClass(float stat, int32_t RideEINChartData::*min, int32_t RideEINChartData::*max) {
    const auto rows = Rows<RideEINChartData>();
    for (size_t i = 0; i < rows.size(); ++i)
        if (stat >= static_cast<float>(rows[i].*min) && stat <= static_cast<float>(rows[i].*max)) return static_cast<RidePreferenceEnum>(i);
    return RidePreferenceEnum::Extreme;
}

// Without an account the player counts as no VIP.
bool IsVIP() { return Account::HasInstance() && Account::Instance()->IsVIP(); }

// The position in the series of visual times, shared by all callers, so that one guest's call
// moves the next guest on.
engine::PerRun<int32_t> visualInRideTimeIndex;

}  // namespace

// ---- Guests

int32_t SimulationParameters::GetPeepOverallSatisfactionIndex(float satisfaction) {
    return FindIndex<PeepOverallSatisfactionData>(satisfaction);
}
// Takes a share such as 0.3, whereas GetPeepNeedGaugeValue returns the table's per cent, such as
// 25.
PeepNeedState SimulationParameters::GetPeepNeedGaugeIndex(float need) {
    return static_cast<PeepNeedState>(FindIndex<PeepNeedGaugeData>(need));
}
float SimulationParameters::GetPeepNeedGaugeValue(PeepNeedState band, bool higherLimit) {
    const auto rows = Rows<PeepNeedGaugeData>();
    if (rows.empty()) return 0;
    // A band below 0 reads the first row and one past the end reads the last, so each enum value
    // gets an answer.
    const PeepNeedGaugeData& row = rows[std::min(static_cast<size_t>(std::max(0, static_cast<int32_t>(band))), rows.size() - 1)];
    return higherLimit ? row.satisfactionTresholdMax : row.satisfactionTresholdMin;
}

std::shared_ptr<const PeepNeedThresholdData> SimulationParameters::GetPeepNeedThresholdData() {
    // A copy, because the factors are written into it and the table's row must stay as it is.
    auto data = std::make_shared<PeepNeedThresholdData>(*Row<PeepNeedThresholdData>());
    // The factor stretches the threshold to 100: a threshold of 25 gives 4. At 0 or less the
    // factor keeps what the row had, so nothing is divided by zero.
    if (data->food > 0) data->foodFactor = 100 / data->food;
    if (data->hygiene > 0) data->hygieneFactor = 100 / data->hygiene;
    return data;
}
std::shared_ptr<const PeepSatisfactionWeightData> SimulationParameters::GetPeepSatisfactionWeightData() {
    auto data = std::make_shared<PeepSatisfactionWeightData>(*Row<PeepSatisfactionWeightData>());
    // Kept at 1 or more so that it can be divided by. Weights of 2, 1 and 1 give 4; three zeros
    // give 1.
    data->sumSatisfactionWeight =
        std::max(1, data->funSatisfactionWeight + data->satietySatisfactionWeight + data->hygieneSatisfactionWeight);
    return data;
}
std::shared_ptr<const PeepRandomizationParameters> SimulationParameters::GetPeepRandomizationParameters() {
    return Row<PeepRandomizationParameters>();
}
std::shared_ptr<const PeepTravelOvertimeDecayData> SimulationParameters::GetPeepTravelOvertimeDecayData() {
    return Row<PeepTravelOvertimeDecayData>();
}
std::shared_ptr<const PeepActivityOvertimeDecayData> SimulationParameters::GetPeepActivityOvertimeDecayData() {
    return Row<PeepActivityOvertimeDecayData>();
}

int32_t SimulationParameters::GetPeepParkKnowledge() { return RowOr(GeneralPeepStatsData{.parkKnowledge = 1}).parkKnowledge; }
// The table counts in minutes: 15 becomes 900 seconds. Without a table it is a single second, not
// a minute.
float SimulationParameters::GetPeepMaxStayingTimeInSeconds() {
    const auto rows = Rows<GeneralPeepStatsData>();
    return rows.empty() ? 1 : static_cast<float>(rows[0].maxStayingTime) * 60;
}
int32_t SimulationParameters::GetMaxPeepActivities() { return RowOr(StayInRideData{.activitiesMax = 30}).activitiesMax; }
float SimulationParameters::GetPresimTimeInEntityInSeconds() { return RowOr(StayInRideData{.inRideTime = 1}).inRideTime; }
// Steps through a fixed series and draws nothing at random. From 2 to 4 in steps of 1, successive
// calls give 2, 3, 4, then 2 again.
float SimulationParameters::GetRandonVisualTimeInEntityInSeconds() {
    const StayInRideData times = RowOr(StayInRideData{.visualInRideTimeMin = 1});
    const float next = times.visualInRideTimeMin + static_cast<float>((*visualInRideTimeIndex)++) * times.visualInRideTimeIncrement;
    // Past the maximum the series starts over. The index goes to 1 and not 0, as this call already
    // returns the minimum and the next must go a step further. Without a positive increment each
    // call returns the minimum.
    if (times.visualInRideTimeIncrement > 0 && next <= times.visualInRideTimeMax) return next;
    *visualInRideTimeIndex = 1;
    return times.visualInRideTimeMin;
}
int32_t SimulationParameters::GetFirstTimeBonusValue() { return Row<FirstTimeBonusData>()->firstTimeBonus; }
int32_t SimulationParameters::GetFoodPreferenceBonusValue() { return Row<FoodPreferenceBonusData>()->foodPrefBonus; }
TableRows<JanitorModifierData> SimulationParameters::GetJanitorModifierDatas() { return Rows<JanitorModifierData>(); }

// ---- Rides

RidePreferenceEnum SimulationParameters::GetRideStatType(float stat) {
    return GetClass(stat, &RideEINChartData::scaleTresholdMin, &RideEINChartData::scaleTresholdMax);
}
RidePreferenceEnum SimulationParameters::GetRideExcitementType(float excitement) {
    return GetClass(excitement, &RideEINChartData::eScaleTresholdMin, &RideEINChartData::eScaleTresholdMax);
}
RidePreferenceEnum SimulationParameters::GetRideIntensityType(float intensity) {
    return GetClass(intensity, &RideEINChartData::iScaleTresholdMin, &RideEINChartData::iScaleTresholdMax);
}
RidePreferenceEnum SimulationParameters::GetRideNauseaType(float nausea) {
    return GetClass(nausea, &RideEINChartData::nScaleTresholdMin, &RideEINChartData::nScaleTresholdMax);
}

// The liked class is a row number, and one outside the table gives no bonus. Both ends count as
// liked: with a range of 3 to 5, an intensity of 2 is under, 5 is on and 6 is over.
int32_t SimulationParameters::GetIPrefBonusValue(float intensity, RidePreferenceEnum peepPreference) {
    const auto rows = Rows<RideEINChartData>();
    const auto liked = static_cast<size_t>(peepPreference);
    if (liked >= rows.size()) return 0;
    const auto bonus = Row<PeepPrefIBonusData>();
    if (intensity < static_cast<float>(rows[liked].scaleTresholdMin)) return bonus->underIPrefBonus;
    if (intensity > static_cast<float>(rows[liked].scaleTresholdMax)) return bonus->overIPrefBonus;
    return bonus->onIPrefBonus;
}
// Nausea above the last end still gets the last row's bonus. Without rows it is 1.
float SimulationParameters::GetHygieneBonusValue(float nausea) {
    const auto row = FindBand(Rows<HygienePerRideData>(), nausea, &HygienePerRideData::intensityTresholdMax);
    return row ? row->hygieneNBonus : 1;
}
float SimulationParameters::GetDecoBonusValue() { return Row<DecoBonusData>()->decoBonusMulti; }

// ---- Prices and coins

std::shared_ptr<const EntrancePriceBonusData> SimulationParameters::GetEntrancePriceBonus(float priceRatio) {
    return FindBand(Rows<EntrancePriceBonusData>(), priceRatio, &EntrancePriceBonusData::parkPriceRatioTresholdMax);
}
std::shared_ptr<const EntrancePriceBonusData> SimulationParameters::GetEntrancePriceBonusByType(EntrancePriceBonusTypeEnum state) {
    const auto rows = Rows<EntrancePriceBonusData>();
    for (size_t i = 0; i < rows.size(); ++i)
        if (rows[i].state == state) return rows.Row(i);
    return nullptr;
}
std::optional<RidePriceRatioBonusInfo> SimulationParameters::GetRidePriceBonus(float priceDifference) {
    const auto rows = Rows<RidePriceRatioBonusData>();
    const auto row = FindBand(rows, priceDifference, &RidePriceRatioBonusData::priceDiffTresholdMax);
    if (!row) return {};
    // The type comes from the row's position, counted from 1, so the table's order must follow the
    // enum. The subtraction holds only while the row points into this same table, which is why the
    // search is given rows and not a table of its own.
    return RidePriceRatioBonusInfo{static_cast<EntrancePriceBonusTypeEnum>(row.get() - rows.begin() + 1), row->priceRatioBonus};
}

std::shared_ptr<const ParkEntranceParametersData> SimulationParameters::GetParkEntranceParameters() {
    auto data = std::make_shared<ParkEntranceParametersData>(*Row<ParkEntranceParametersData>());
    // Turns per cent into a fraction, 20 into 0.2, on a copy of the row.
    data->ParkEntranceIconMarkerCollectAmountPercentage = static_cast<float>(data->ParkEntranceIconMarkerCollectAmount) / 100;
    return data;
}
float SimulationParameters::GetDefaultEntranceRootValue() { return RowOr(DefaultPriceData{.rootValue = 1}).rootValue; }
int32_t SimulationParameters::GetMaxBasePriceValue() { return RowOr(DefaultPriceData{.maxBasePrice = 1}).maxBasePrice; }
int32_t SimulationParameters::GetDefaultStartingPriceValue() { return RowOr(DefaultPriceData{.startingPrice = 1}).startingPrice; }
// Looks for exactly this tier; one without a row adds nothing.
int32_t SimulationParameters::GetMedalsBonus(int32_t tier) {
    for (const MedalsBonusData& row : Rows<MedalsBonusData>())
        if (row.tiers == tier) return row.valueBonus;
    return 0;
}
std::shared_ptr<const MarketingBonusData> SimulationParameters::GetMarketingBonusValue() { return Row<MarketingBonusData>(); }
std::shared_ptr<const PeepTrainBoostData> SimulationParameters::GetPeepTrainBoostValue() { return Row<PeepTrainBoostData>(); }
float SimulationParameters::GetFillToCollectValue(int32_t cardLevel) {
    const auto rows = Rows<FillToCollectData>();
    if (rows.empty()) return 0.1f;
    // Levels count from 1 and rows from 0. Level 0 or less reads the first row, and a level beyond
    // the table reads the last.
    return rows[std::min(static_cast<size_t>(std::max(0, cardLevel - 1)), rows.size() - 1)].fillToCollect;
}
// Null tells callers to leave amounts unconverted, as outside the water park. Inside it, the first
// row for this input is used.
std::shared_ptr<const CurrencyConverterData> SimulationParameters::GetCurrencyConverterData(CurrencyTypeEnum input) {
    if (!SystemManager::IsPlayingWaterPark()) return nullptr;
    const auto rows = Rows<CurrencyConverterData>();
    for (size_t i = 0; i < rows.size(); ++i)
        if (rows[i].input == input) return rows.Row(i);
    return nullptr;
}

std::shared_ptr<const PushNoteData> SimulationParameters::GetPushNoteData() {
    auto data = std::make_shared<PushNoteData>(*Row<PushNoteData>());
    // A trigger of zero or less counts as not set and gets a default, so a notification can't be
    // switched off with 0.
    if (data->pNBrokenTrigger <= 0) data->pNBrokenTrigger = 0.25f;
    if (data->pNFullRideTrigger <= 0) data->pNFullRideTrigger = 0.5f;
    return data;
}

// ---- What VIPs have more of

float SimulationParameters::GetDailyRewardTimeIntervalInHours() { return IsVIP() ? RowOr(VIPBonus{.freePackTimer = 4}).freePackTimer : 4; }
// A bonus to add, so 0 means none, unlike the factor below, where 1 means none.
float SimulationParameters::GetVIPDurabilityBonus() { return IsVIP() ? Row<VIPBonus>()->durabilityBonus : 0; }
// A table value of 0.2 gives a factor of 1.2.
float SimulationParameters::GetVIPMissionXPBonus() { return IsVIP() ? 1 + Row<VIPBonus>()->missionXPBonus : 1; }
// Needs both a VIP and the water park; otherwise it is 1.
float SimulationParameters::GetVIPWaterParkLegendaryDiscount() {
    return IsVIP() && SystemManager::IsPlayingWaterPark() ? RowOr(VIPBonus{.waterParkLegendaryDiscount = 1}).waterParkLegendaryDiscount : 1;
}

}  // namespace Kelvane::Orvo
