#include <gtest/gtest.h>

#include <map>
#include <set>
#include <sstream>

#include "engine/core/Log.h"
#include "game/GameDatabase/GameDatabaseList.h"
#include "game/GameDatabase/NatgenFixer.h"

using namespace Kelvane::Orvo;

// Row types and the entries that hold their rows. Downloaded data uses the same keys.
static const char TABLES[] = R"(
AchievementLevelUnlockData AchievementLevelUnlock  ArcadeAIData Arcade_AI  ArcadeGameplayData Arcade_Gameplay  ArcadeScoreData
Arcade_Score  ArcadePalaceData ArcadePalace  BiggerParkAnnouncementData BiggerParkAnnouncementConditions  BlueprintSlot
BlueprintSlot  BuildingOnPathLevelUnlockData BuildingOnPathLevelUnlock  BuildMenuMemoryLevelUnlock BuildMenuMemoryUnlock
CalendarShopPackVisibility CalendarShopPackVisibility  ChallengeParameters ChallengeParameters  CardPack CardPackData
CardProgressionData CardProgression  CardRarityToColoredLocKey CardRarityToColoredLocKey  CardRarityToPluralColoredLocKey
CardRarityToPluralColoredLocKey  CardRarityToLocKey CardRarityToLocKey  CardRarityUnlockLevel CardRarityUnlockLevel
CardTypeToLocKey CardTypeToLocKey  CasinoHelpPanelInfo CasinoHelpPanelInfo  CoverageLevelUnlockData CoverageUnlockLevel
CoasterCameraConfigurationData CoasterCameraConfiguration  CoasterCameraLevelUnlock CoasterCamLevelUnlock  CoasterLimitationData
CoasterLimitation  CoasterSimulationEINValuesData SimulationEINValues
CoasterTypeToLocKey CoasterTypeToLocKey  CollectorBubbleData CollectorBubble  ConditionData GameConditions  CardIdCondition
CardIdCondition  CardFamilyCondition CardFamilyCondition  CardTypeCondition CardTypeCondition  FilterCondition FilterCondition
ContextualPopupInfo ContextualPopupInfo  CooldownTimerData CooldownTimer  CorpChatParams CorpChatParams
CorpChallengeHelpPanelInfo CorpChallengeHelpPanelInfo  CorpChallengeMarketingCampaignData CorpChallengeMarketingCampaignData
CorpChallengeElement CorpChallengeElement  CorpChallengeMilestone CorpChallengeMilestones  CorpChallengeMissionTable
CorpChallengeMissionTable  CorpChallengeProgressionData ChallengeProgression  CorpChallengeRewards CorpChallengeRewards
CorpMallDetails CorpMallDetails  CountryPaymentRule CountryPaymentRule  DailyLoginRewardsData DailyLoginReward
DailyRewardConfigurationData DailyLoginConfigurations  DayZeroOfferConditionData DayZeroOfferMinimumLevel  DecoBonusData
DecoBonus  DefaultPriceData DefaultPrice  DefaultPriceResetData EntityDefaultPriceReset  DeviceRequirementPerFeature
DeviceRequirementPerFeature  DoubleXPParameters DoubleXPParameters  DynamicPopupData PopUps  DynamicPopupForShopPack
DynamicPopupForShopPack  DynamicPopupInfo DynamicPopupInfo  EntrancePriceBonusToLocKey EntrancePriceBonusToLocKey
EventCalendarConfigurationData EventCalendarConfiguration  FeatureProgressionData FeatureProgression  FeatureState FeatureStates
FenceTypeLocKey FenceTypeLocKey  FenceLevelUnlock FenceLevelUnlock  FindMinigameEntertainerOnTapRewardData
FindEntertainerOnTapReward  FindEntertainerMiniGameData FindEntertainerMiniGame  FireworkShowData Firework  FirstTimeBonusData
FirstTime  FoodPreferenceBonusData FoPerResto  FoodTypeToLocKey FoodTypeToLocKey  FortuneTellerArtPoolData FortuneTeller_ArtPool
FortuneTellerGameplayData FortuneTeller_Gameplay  FreeCardPackLevelUnlockData FreePackLevelUnlock  FriendPackChancesData
FriendPackChances  FriendCodeSystemData FriendCode  GeneralPeepStatsData GeneralPeepStats  GiftingData Gifting
HammerGameplayData Hammer_Gameplay  HeliportData Helicopter  IAPTriggerPopup IAPTriggerPopup  InfluencedCardTypesData
InfluencedCardTypesData  LeaderboardSettings LeaderboardSettings  LevelUpPack LevelUpPack  MallCost MallCost  MallDropChance
MallDropChance  MallOtherVariables MallOtherVariables  MarketingBonusData Marketing  MaxParkValue MaxParkValue  MiniGameCostData
MiniGameCost  MiniGameEventEndingPopup MiniGameEventEndingPopup  MiniGameEventGracePeriods MiniGameEventGracePeriods
MiniGameEventLeaderboardDescriptions MiniGameEventLeaderboardDescriptions  MiniGameEventLevelUnlock MiniGameEventLevelUnlock
MiniGameEventRewards MiniGameEventRewards  MiniGamesHelpPanelInfo MiniGamesHelpPanelInfo  MiniGameRewardsData MiniGameRewards
MissionConfiguration MissionConfiguration  ModalPanel ModalPanel  ModifierStat StatModifier  NameStatDescription
NameStatDescription  NauseaReductionData ParkEntitySkyDragonTemple  AreaOfEffectDisplayBrickData AreaOfEffectDisplayBrickData
BrickData BrickData  CoasterBrickData CoasterBrickData  CompositeDisplayBrickData CompositeDisplayBrickData  CoverageBrickData
CoverageBrickData  CoverageDisplayBrickData CoverageDisplayBrickData  DisplayTogglingBrickData DisplayTogglingBrickData
HierarchyBrickData HierarchyBrickData  InfluenceAndCoverageDisplayBrickData InfluenceAndCoverageDisplayBrickData
InfluenceBrickData InfluenceBrickData  InfluenceDisplayBrickData InfluenceDisplayBrickData  InfluenceHighlightDisplayBrickData
InfluenceHighlightDisplayBrickData  InfluenceTooltipDisplayBrickData InfluenceTooltipDisplayBrickData  PeepSpawnerBrickData
PeepSpawnerBrickData  StatProviderBrickData StatProviderBrickData  SelfTooltipDisplayBrickData SelfTooltipDisplayBrickData
SimulationCoverageBrickData SimulationCoverageBrickData  Objective Objective  OfficeData Office  OutOfSeasonCardDropData
OutOfSeasonCardDrop  OneTimePopupDisplayData OneTimePopupDisplay  ParkEntitiesLimitation ParkLimitation
ParkEntranceParametersData ParkEntranceParameters  ParkExpansionData ParkExpansion  CollectionExpert CollectionExperts
Configuration ExpertsConfiguration  ParkExpertAd ParkExpertAd  ParkExpertLevelUnlockData ParkExpertLevelUnlock  Slot
ExpertsSlots  ParkExpertHelpPanelInfo ParkExpertHelpPanelInfo  ParkHubLevelUnlockData ParkHubLevelUnlock
ParticlesEmitterColorData ParticlesEmitterColor  ParkStartingResources GameStartResources  ParkValueData ParkValue
PeepActivityOvertimeDecayData ActivityOvertimeDecay  PeepAgeFavoriteIntensityToLocKey PeepAgeFavoriteIntensityToLocKey
PeepAgeTypeToLocKey PeepAgeTypeToLocKey  PeepChoiceListData ChoiceList  PeepGenerationData PeepGeneration
PeepGenerationProfileData PeepGenerationProfile  PeepGenerationFoodPreferenceData PeepGenerationFoodPref  PeepNeedThresholdData
NeedThreshold  PeepPrefIBonusData PrefIBonus  PeepRandomizationParameters PeepRandomizationParameters
PeepSatisfactionWeightData PeepSatisfactionWeightData  PBTriggersCoverage PB_Triggers_Coverage  PBTriggersCritical
PB_Triggers_Critical  PBTriggersDecoration PB_Triggers_Decoration  PBTriggersEntrance PB_Triggers_Entrance  PBTriggersFavorite
PB_Triggers_Favorite  PBTriggersLeaveZero PB_Triggers_LeaveZero  PBTriggersMidLife PB_Triggers_MidLife  PBTriggersRideFull
PB_Triggers_RideFull  PBTriggersRidePrice PB_Triggers_RidePrice  PBTriggerDirty PB_Triggers_Dirty  PBTriggerEntertainerCount
PB_Triggers_Entertainers  PBTriggerEndLifeCount PB_Triggers_LeaveTimeOut  PBTriggerBroken PB_Triggers_RideBroken
PBTriggersRideCantReach PB_Triggers_RideCantReach  PBTriggersCapacity PB_Triggers_Capacity  PBTriggersQuality
PB_Triggers_Quality  PBTriggersRestoBalance PB_Triggers_RestoBalance  PBTriggersPeepTrain PB_Triggers_PeepTrain  PBParameters
PB_Parameters  PeepTrainBoostData PeepTrainBoost  PeepTravelOvertimeDecayData TravelOvertimeDecay  PictureFrameData PictureFrame
PlacementIndicatorData PlacementIndicatorData  PlayerLevelData PlayerLevel  PlayerLevelMultiplierData PlayerLevelMultiplier
PlayerNicknameChangePriceData PlayerNicknameChangePrice  PlayerLevelExtraPackData PlayerLevelExtraPack  PrefabEntityData
PrefabEntity  PropFireworkData PropFireworkData  PushNoteData PushNote  RevenueBoostingPropData ParkEntityRevenueBoostProps
RevenueBoostingRestoData ParkEntityRestoWithRevenueBoost  Reward Reward  RewardData RewardData  RideIntensityToLocKey
RideIntensityToLocKey  RidePriceRatioBonusData PriceRatioBonus  RideTypeLocKey RideTypeLocKey  ScenarioResearchParam
ScenarioResearchParameter  ScenarioData ScenarioTable  ScenarioMedalsValue ScenarioMedalsValue  ScenarioObjectiveLoc
ScenarioObjectiveLoc  ScenarioCardTypeSpecificTwistData ScenarioCardTypeSpecificTwistTable  ScenarioLevelUnlockData
ScenarioLevelUnlock  SeasonalAdData SeasonalAd  SeasonalEventInfoData SeasonalEventInfo  SeasonalMilestoneRewardsData
SeasonalMilestoneRewards  SeasonalMiniGamePeepThoughtData SeasonalMiniGamePeepThoughts  SeasonalMissionLoopData
SeasonalMissionLoop  SeasonCalendarData SeasonCalendar  SeasonEventImages SeasonEventImages  SeasonsLevelUnlock
SeasonsLevelUnlock  SeasonalStatDescription SeasonalStatDescription  SegmentedSettingsConfig SegmentedSettingsConfig
ShopButtonData ShopButton  ShopLevelUnlockData ShopLevelUnlock  ShopPack ShopPack  QuintoraWeekPayToCompleteData
QuintoraWeekPayToComplete  QuintoraFinaleRewards QuintoraFinaleRewards  QuintoraRecoverFlagPrice QuintoraRecoverFlagPrice
SpeedFakingData SpeedFaking  StatDescriptionData StatDescription  StayInRideData StayInRide  ThemeToLocKey ThemeToLocKey
TicketBillboardData TicketBillboard  TrackingSamplingData trackingSampling  TradingFairData TradingFair  TradingFairUnlockData
TradingFairUnlock  TrashLevelUnlockData TrashLevelUnlock  TriggerCondition TriggerCondition  ConditionData TutorialConditions
TutorialSequenceData TutorialSequence  SequenceCommandData SequenceCommand  ValueStatDescription ValueStatDescription
VideoAdRewardData VideoAdReward  VIPBonus VIPBonus  WhackAMoleGameplayData Whack-A-Mole_Gameplay  WhackAMoleScoreData
Whack-A-Mole_Score  WalletCaps WalletCaps  WaterGunGameplayData WaterGun_Gameplay  WaterparkLevelUnlockData WaterparkLevelUnlock
WaterParkVideoAdData WaterParkVideoAd
)";

TEST(RowTypes, HaveTheKeysOfTheirTables) {
    std::map<std::string, std::set<std::string>> keys;
    std::istringstream words(TABLES);
    for (std::string type, key; words >> type >> key;) keys[type].insert(key);
    for (const engine::Type* type : GameDatabaseList::Types()) {
        const auto known = keys.find(std::string(type->name));
        if (known == keys.end()) continue;
        EXPECT_TRUE(known->second.contains(std::string(type->row.table))) << type->name << ": " << type->row.table;
    }
    EXPECT_TRUE(NatgenFixer::AreGameDatabaseListTypesFixed());
}

// A value that is not the one that an empty record has, in the form that records are written in.
static std::string Sample(const engine::Codec& codec, int& number) {
    std::string text;
    switch (codec.kind) {
        case engine::Kind::Flag:
            return "true";
        case engine::Kind::Integer:
            return std::to_string(++number % 100 + 1);
        case engine::Kind::Float:
            return std::to_string(++number) + ".5";
        case engine::Kind::Text:
            return "\"text " + std::to_string(++number) + "\"";
        case engine::Kind::Enumeration:
            return std::to_string(codec.enumeration().values[codec.enumeration().count - 1]);
        case engine::Kind::Flags:
            return "[true,false]";
        case engine::Kind::List:
            text = Sample(*codec.items->item, number);
            return "[" + text + "," + Sample(*codec.items->item, number) + "]";
        case engine::Kind::Holder:
            return Sample(*codec.items->item, number);
        case engine::Kind::Map:
            text = Sample(*codec.map->key, number);
            return "{\"keys\":[" + text + "],\"values\":[" + Sample(*codec.map->value, number) + "]}";
        case engine::Kind::Floats:
            for (const char part : codec.parts)
                text += (text.empty() ? "\"" : ",\"") + std::string(1, part) + "\":" + std::to_string(++number) + ".5";
            return "{" + text + "}";
        case engine::Kind::Record:
            for (const engine::Field& field : codec.record().fields)
                text += (text.empty() ? "\"" : ",\"") + std::string(field.jsonName) + "\":" + Sample(*field.codec, number);
            return "{" + text + "}";
        default:
            ADD_FAILURE() << "no sample for a field of this kind";
            return "null";
    }
}

TEST(RowTypes, WriteARowAsTheyReadIt) {
    int count = 0, number = 0;
    for (const engine::Type* type : engine::AllTypes()) {
        if (!type->row.read) continue;
        std::string text;
        for (const engine::Field& field : type->fields)
            text += (text.empty() ? "\"" : ",\"") + std::string(field.jsonName) + "\":" + Sample(*field.codec, number);
        text = "{" + text + "}";
        engine::ReadReport report;
        const std::shared_ptr<void> rows = type->row.read(text, &report);
        ASSERT_TRUE(rows) << type->name << ": " << report.error;
        EXPECT_EQ(report.problems, std::vector<std::string>()) << type->name;
        // The one row is all that the vector holds, so its first pointer leads to it.
        EXPECT_EQ(engine::WriteRecord(*type, *static_cast<void**>(rows.get())), text) << type->name;
        ++count;
    }
    EXPECT_GT(count, 80);
}
