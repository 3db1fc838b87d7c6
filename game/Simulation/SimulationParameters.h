#pragma once
#include <cstdint>
#include <memory>
#include <optional>

#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/GameDatabase/TableRows.h"
#include "game/Simulation/SimulationTypes.h"

namespace Kelvane::Orvo {

struct CurrencyConverterData;
struct EntrancePriceBonusData;
struct JanitorModifierData;
struct MarketingBonusData;
struct ParkEntranceParametersData;
struct PeepActivityOvertimeDecayData;
struct PeepNeedThresholdData;
struct PeepRandomizationParameters;
struct PeepSatisfactionWeightData;
struct PeepTrainBoostData;
struct PeepTravelOvertimeDecayData;
struct PushNoteData;
enum class CurrencyTypeEnum : int32_t;
enum class PeepNeedState : int32_t;
enum class RidePreferenceEnum : int32_t;

// How guests find a ride's price, and what that makes of their fun.
struct RidePriceRatioBonusInfo {
    EntrancePriceBonusTypeEnum status{};
    float priceRatioBonus = 1;
};

// The tuning values of the simulation, from the tables that fit where the player is. Each has a default for a missing table.
class SimulationParameters {
public:
    // The one row of a table, of zeros where there is none. What only one class needs is read there.
    template <class T>
    static std::shared_ptr<const T> Row() {
        auto row = SystemManager::IsInitialized() ? SystemManager::Instance()->GameDataProvider().GetInstance<T>() : nullptr;
        return row ? row : std::make_shared<const T>();
    }

    // ---- Guests
    // The last band of the guests' satisfaction, from 0 to 1, whose threshold the value reaches; the first one for all below.
    static int32_t GetPeepOverallSatisfactionIndex(float satisfaction);
    static PeepNeedState GetPeepNeedGaugeIndex(float need);  // the same for a single need
    static float GetPeepNeedGaugeValue(PeepNeedState band, bool higherLimit);
    static std::shared_ptr<const PeepNeedThresholdData> GetPeepNeedThresholdData();
    static std::shared_ptr<const PeepSatisfactionWeightData> GetPeepSatisfactionWeightData();  // their sum is at least 1
    static std::shared_ptr<const PeepRandomizationParameters> GetPeepRandomizationParameters();
    static std::shared_ptr<const PeepTravelOvertimeDecayData> GetPeepTravelOvertimeDecayData();
    static std::shared_ptr<const PeepActivityOvertimeDecayData> GetPeepActivityOvertimeDecayData();
    static int32_t GetPeepParkKnowledge();  // in tiles
    static float GetPeepMaxStayingTimeInSeconds();
    static int32_t GetMaxPeepActivities();
    static float GetPresimTimeInEntityInSeconds();
    static float GetRandonVisualTimeInEntityInSeconds();  // what is seen of it: longer at each call, then from the shortest again
    static int32_t GetFirstTimeBonusValue();
    static int32_t GetFoodPreferenceBonusValue();
    static TableRows<JanitorModifierData> GetJanitorModifierDatas();

    // ---- Rides
    // Excitement, intensity and nausea have a scale each; the first one is for all of them together.
    static RidePreferenceEnum GetRideStatType(float stat);
    static RidePreferenceEnum GetRideExcitementType(float excitement);
    static RidePreferenceEnum GetRideIntensityType(float intensity);
    static RidePreferenceEnum GetRideNauseaType(float nausea);
    static int32_t GetIPrefBonusValue(float intensity, RidePreferenceEnum peepPreference);  // for a ride as wild as the guest likes
    static float GetHygieneBonusValue(float nausea);
    static float GetDecoBonusValue();

    // ---- Prices and coins
    // The row for a price's distance to the default one, as a ratio. None without a table.
    static std::shared_ptr<const EntrancePriceBonusData> GetEntrancePriceBonus(float priceRatio);
    static std::shared_ptr<const EntrancePriceBonusData> GetEntrancePriceBonusByType(EntrancePriceBonusTypeEnum state);
    static std::optional<RidePriceRatioBonusInfo> GetRidePriceBonus(float priceDifference);  // in coins, to the default price
    static constexpr EntrancePriceBonusTypeEnum GetBestEntrancePriceBonusEnumValue() { return EntrancePriceBonusTypeEnum::VeryCheap; }
    static std::shared_ptr<const ParkEntranceParametersData> GetParkEntranceParameters();
    static float GetDefaultEntranceRootValue();
    static int32_t GetMaxBasePriceValue();
    static int32_t GetDefaultStartingPriceValue();
    static int32_t GetMedalsBonus(int32_t tier);  // for the water park's entrance
    static std::shared_ptr<const MarketingBonusData> GetMarketingBonusValue();
    static std::shared_ptr<const PeepTrainBoostData> GetPeepTrainBoostValue();
    static float GetFillToCollectValue(int32_t cardLevel);  // how full a building must be before it can be emptied, from 0 to 1
    static std::shared_ptr<const CurrencyConverterData> GetCurrencyConverterData(CurrencyTypeEnum input);  // none outside the water park

    // ---- Waits
    static constexpr float GetInternetConnectionCheckTimeInMinutes() { return 2; }
    static std::shared_ptr<const PushNoteData> GetPushNoteData();

    // ---- What VIPs have more of
    static float GetDailyRewardTimeIntervalInHours();
    static float GetVIPDurabilityBonus();             // 0 for others
    static float GetVIPMissionXPBonus();              // a factor; 1 for others
    static float GetVIPWaterParkLegendaryDiscount();  // the factor on prices; 1 for others and elsewhere
};

}  // namespace Kelvane::Orvo
