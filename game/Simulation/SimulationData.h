#pragma once
#include <cstdint>
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

// The park's default entrance price.
struct DefaultPriceData {
    REFLECTED;
    float rootValue = 0;
    int32_t startingPrice = 0, maxBasePrice = 0;
};

// Whether saves of older versions go back to the default prices.
struct DefaultPriceResetData {
    REFLECTED;
    bool resetDefaultPrice = false;
};

// What the park entrance earns and holds until it is collected.
struct ParkEntranceParametersData {
    REFLECTED;
    int64_t ParkEntranceStorageAmount = 0, ParkEntranceIconMarkerCollectAmount = 0;
    int32_t ParkEntranceTimeToFill = 0;
    float ParkEntranceIconMarkerCollectAmountPercentage = 0;
};

// How much decorations add to what is near them.
struct DecoBonusData {
    REFLECTED;
    float decoBonusMulti = 0;
};

// What a guest's favourite food adds.
struct FoodPreferenceBonusData {
    REFLECTED;
    int32_t foodPrefBonus = 0;
};

// What a ride adds for a guest who has not had it yet.
struct FirstTimeBonusData {
    REFLECTED;
    int32_t firstTimeBonus = 0;
};

// What a ride below, at or above the intensity that a guest likes adds.
struct PeepPrefIBonusData {
    REFLECTED;
    int32_t underIPrefBonus = 0, onIPrefBonus = 0, overIPrefBonus = 0;
};

// The length of a guest's list of choices.
struct PeepChoiceListData {
    REFLECTED;
    int32_t amountPerList = 0;
};

// What a guest's needs lose for each tile walked.
struct PeepTravelOvertimeDecayData {
    REFLECTED;
    float funPerTileDecay = 0, foodPerTileDecay = 0, hygienePerTileDecay = 0;
    int32_t maxFunPerTileDecay = 0, maxFoodPerTileDecay = 0, maxHygienePerTileDecay = 0;
};

// What a guest's needs lose in each activity.
struct PeepActivityOvertimeDecayData {
    REFLECTED;
    int32_t funPerActivityDecay = 0, foodPerActivityDecay = 0, hygienePerActivityDecay = 0;
};

// How long a guest stays in a ride, in the simulation and for the eye.
struct StayInRideData {
    REFLECTED;
    float inRideTime = 0, visualInRideTimeMin = 0, visualInRideTimeMax = 0, visualInRideTimeIncrement = 0;
    int32_t activitiesMax = 0;
    std::vector<float> visualInRideTimes;
};

// The value that things lose by being placed.
struct ParkValueData {
    REFLECTED;
    float ridePlacedPenality = 0, propPlacedPenality = 0, shopPlacedPenality = 0;
};

// The free, paid and premium marketing campaigns.
struct MarketingBonusData {
    REFLECTED;
    int32_t freeTimer = 0;
    float freePeepBoost = 0, freeCoinBoost = 0;
    int32_t paidTimer = 0;
    float paidPeepBoost = 0, paidCoinBoost = 0, paidPrice = 0;
    int32_t premiumTimer = 0;
    float premiumPeepBoost = 0, premiumCoinBoost = 0, premiumPrice = 0;
    int32_t redWarning = 0, levelUnlock = 0;
};

// The guest train: what it costs and brings.
struct PeepTrainBoostData {
    REFLECTED;
    float peepBoost = 0, coinBoost = 0;
    int32_t boostDuration = 0, boostCost = 0, redWarning = 0, levelUnlock = 0, heartUnlock = 0, heartDropMax = 0;
    float doubleHeartDrop = 0;
};

// What all guests have in common.
struct GeneralPeepStatsData {
    REFLECTED;
    int32_t walkingSpeed = 0, parkKnowledge = 0, maxStayingTime = 0;
    float maxStayingTimeInHours = 0;
};

// How far guests differ from one another.
struct PeepRandomizationParameters {
    REFLECTED;
    float timeAliveLeftFactor = 0, funChangingFactor = 0, satietyChangingFactor = 0, hygieneChangingFactor = 0;
};

// From where on hunger and hygiene count, and how much.
struct PeepNeedThresholdData {
    REFLECTED;
    float food = 0, hygiene = 0, foodFactor = 0, hygieneFactor = 0;
};

// How much each need counts in a guest's satisfaction.
struct PeepSatisfactionWeightData {
    REFLECTED;
    int32_t funSatisfactionWeight = 0, satietySatisfactionWeight = 0, hygieneSatisfactionWeight = 0;
    int32_t sumSatisfactionWeight = 0;
};

// The shares of full and of broken rides that a notification tells of.
struct PushNoteData {
    REFLECTED;
    float pNFullRideTrigger = 0, pNBrokenTrigger = 0;
};

// One step of the scale of overall satisfaction.
struct PeepOverallSatisfactionData {
    REFLECTED;
    float satisfactionTresholdMin = 0, satisfactionTresholdMax = 0;
};

// One step of the gauges of needs.
struct PeepNeedGaugeData {
    REFLECTED;
    float satisfactionTresholdMin = 0, satisfactionTresholdMax = 0;
};

// How guests take an entrance price, by its ratio to what the park is worth.
struct EntrancePriceBonusData {
    REFLECTED;
    EntrancePriceBonusTypeEnum state{};
    float parkPriceRatioTresholdMin = 0, parkPriceRatioTresholdMax = 0, entrancePriceBonus = 0;
};

// What a ride takes from hygiene, by its intensity.
struct HygienePerRideData {
    REFLECTED;
    int32_t intensityTresholdMin = 0, intensityTresholdMax = 0;
    float hygieneNBonus = 0;
};

// One step of the scales of excitement, intensity and nausea.
struct RideEINChartData {
    REFLECTED;
    int32_t scaleTresholdMin = 0, scaleTresholdMax = 0, eScaleTresholdMin = 0, eScaleTresholdMax = 0;
    int32_t iScaleTresholdMin = 0, iScaleTresholdMax = 0, nScaleTresholdMin = 0, nScaleTresholdMax = 0;
};

// How full a building must be before it can be collected: a row for each card level.
struct FillToCollectData {
    REFLECTED;
    float fillToCollect = 0;
};

// One step of how full a ride looks.
struct RideVisualLoadData {
    REFLECTED;
    float loadTresholdMin = 0, loadTresholdMax = 0;
};

// How janitors keep the park around them clean.
struct JanitorModifierData {
    REFLECTED;
    float coverageFactor = 0, janitorHygieneValue = 0, spawnRate = 0, despawnRate = 0;
    int32_t areaAroundCheck = 0;
};

// What each tier of medals adds.
struct MedalsBonusData {
    REFLECTED;
    int32_t tiers = 0, valueBonus = 0;
};

// What guests make of a ride's price, by its distance to the fair one.
struct RidePriceRatioBonusData {
    REFLECTED;
    int32_t priceDiffTresholdMin = 0, priceDiffTresholdMax = 0;
    float priceRatioBonus = 0;
};

// The seconds before a building shows that it can be collected.
struct CollectorBubbleData {
    REFLECTED;
    float bubbleDelay = 0;
};

// The player levels that unlock the services with a range.
struct CoverageLevelUnlockData {
    REFLECTED;
    int32_t janitorLevelUnlock = 0, infoboothLevelUnlock = 0, maintenanceLevelUnlock = 0, entertainerLevelUnlock = 0;
};

}  // namespace Kelvane::Orvo
