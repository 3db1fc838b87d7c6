// What all records have in common: the form of their files, and how they read back what they wrote.
#include <map>
#include <set>
#include <sstream>

#include "engine/records/Values.h"
#include "game/Achievements/AchievementSaveData.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Cardulum/Cards/CardInventorySaveData.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/Corporations/Challenge/CorpChallengeMissionSaveData.h"
#include "game/Corporations/Challenge/CorpChallengeSaveData.h"
#include "game/Corporations/CorporationSaveData.h"
#include "game/Corporations/Mall/CorpMallSaveData.h"
#include "game/DynamicPopups/DynamicPopupSaveData.h"
#include "game/Gfx/PlayerVisualSettingsSaveData.h"
#include "game/MiniGames/MiniGamesSaveData.h"
#include "game/Missions/ChallengeSaveData.h"
#include "game/Missions/MissionSaveData.h"
#include "game/Park/Entities/BillboardSaveData.h"
#include "game/Park/Entities/CustomPropSaveData.h"
#include "game/Park/Landmarks/LandmarksSaveData.h"
#include "game/Park/ParkSaveData.h"
#include "game/Park/World/ParkExpansionManagerSaveData.h"
#include "game/Park/World/WorldSaveData.h"
#include "game/Player/AccountSaveData.h"
#include "game/Player/WalletSaveData.h"
#include "game/SaveManager/SessionSaveData.h"
#include "game/Scenario/ScenarioSaveData.h"
#include "game/Seasonal/SeasonalEventMilestoneTrackerSaveData.h"
#include "game/Seasonal/SeasonalMiniGameSaveData.h"
#include "game/Shop/ShopSaveData.h"
#include "game/Simulation/MarketingCampaignSaveData.h"
#include "game/Simulation/SimulationManagerSaveData.h"
#include "game/Social/Gifts/PlayerGiftingInfoSaveData.h"
#include "game/Tutorial/TutorialSaveData.h"
#include "tests/EngineTest.h"

using namespace Kelvane::Orvo;

// Gives every value something that is not its default, and no two numbers or texts the same.
static void Fill(const engine::Codec& codec, void* value, int& count) {
    using engine::Kind;
    // The kind picks the cast or the access functions for the untyped address, so a codec that
    // doesn't belong to the value would write into foreign memory. Simple kinds are written here,
    // and kinds with parts call Fill again for each part. As count is passed by reference, the
    // numbers go on through all levels: after a nested record that ended at 7, the next field gets
    // 8.
    switch (codec.kind) {
        // Turned round rather than set to true, since a flag whose default is true would otherwise
        // keep it and a lost field wouldn't show.
        case Kind::Flag:
            *static_cast<bool*>(value) = !*static_cast<bool*>(value);
            break;
        // Counts up before it stores, so the first number is 1 and not the usual default 0.
        case Kind::Integer:
            engine::StoreInteger(codec, value, ++count, false);
            break;
        // Takes the second value in the list and leaves count alone, so two enumerations may hold
        // the same. An enumeration with only one value can't be filled this way.
        case Kind::Enumeration:
            engine::StoreInteger(codec, value, codec.enumeration().values[1], false);
            break;
        // One kind stands for both float and double, and only the size tells which of them lies at
        // the address. Count 3 gives the double 0.30000000000000004, so numbers without a short
        // decimal form come up as well.
        case Kind::Float:
            ++count;
            // Both branches are cast to void, so the conditional has one type although one assigns
            // a float and the other a double.
            codec.size == sizeof(float) ? void(*static_cast<float*>(value) = 0.1f * static_cast<float>(count))
                                        : void(*static_cast<double*>(value) = 0.1 * count);
            break;
        case Kind::Text:
            *static_cast<std::string*>(value) = "text " + std::to_string(++count);
            break;
        // A block of floats side by side, whose number follows from its size: 12 bytes are three
        // floats. If count stood at 5, they get about 1.8, 2.1 and 2.4, so exchanged components
        // would be noticed.
        case Kind::Floats:
            for (size_t i = 0; i < codec.size / sizeof(float); ++i) static_cast<float*>(value)[i] = 0.3f * static_cast<float>(++count);
            break;
        // The codec describes the field's type, and In finds the field's place inside this record.
        // A new field is therefore filled as soon as the record's description has it, without a
        // change here.
        case Kind::Record:
            for (const engine::Field& field : codec.record().fields) Fill(*field.codec, field.In(value), count);
            break;
        // Entries that a default list may already have are removed first. Two entries with
        // different numbers then show whether the order is kept and whether more than the first is
        // read.
        case Kind::List:
            codec.items->clear(value);
            // Each entry is filled before the next is added: a list that grows may move its
            // entries, and an address from an earlier add would no longer hold.
            for (int i = 0; i < 2; ++i) Fill(*codec.items->item, codec.items->add(value), count);
            break;
        // std::vector<bool> packs its entries as bits, which have no address of their own. Fill
        // can't be called for them one by one as for a list, so the whole vector is assigned.
        case Kind::Flags:
            *static_cast<std::vector<bool>*>(value) = {true, false};
            break;
        // The length is fixed, so nothing is cleared or added: the entries that are there are
        // filled in place.
        case Kind::Array:
            for (size_t i = 0; i < codec.items->count(value); ++i) Fill(*codec.items->item, codec.items->at(value, i), count);
            break;
        // An empty holder has nothing that could be filled, so add first puts a value into it and
        // returns that value's place.
        case Kind::Holder:
            Fill(*codec.items->item, codec.items->add(value), count);
            break;
        case Kind::Map: {
            // fill takes a function and one untyped pointer, so the lambda can't capture anything.
            // This pair carries what it needs. It holds references: the numbers used up inside the
            // map also count for the fields after it. The pair lives only in this block, long
            // enough for the calls made during fill.
            std::pair<const engine::MapAccess&, int&> context{*codec.map, count};
            codec.map->fill(
                value,
                [](void* c, void* keys, void* values) {
                    auto& [map, number] = *static_cast<std::pair<const engine::MapAccess&, int&>*>(c);
                    // The key takes its numbers before the value does: with count at 4, a text key
                    // becomes "text 5" and an integer beside it 6.
                    Fill(*map.keys, keys, number);
                    Fill(*map.values, values, number);
                },
                &context);
            break;
        }
        // A new kind of field has to get a case above before the tests pass again. FAIL returns
        // only from this call, and only works because Fill returns nothing. The callers go on with
        // the other fields, but the test has failed.
        default:
            FAIL() << "no record has a field of this kind yet";
    }
}

// All records of the game, each of them filled.
struct FilledRecord {
    // Kept so that a test can make a second, unfilled object of the same type to read into.
    const engine::Type* type;
    // Owns the record. It is held as the base type because that is what make returns.
    std::unique_ptr<engine::Object> object;
    // The same object as above, seen as a record. It stays valid when the vector grows and moves
    // its entries, since only the pointer moves and not the object it points to.
    SaveRecord& record;
};
// Asks the engine for its types instead of naming the records here, so a new record is tested as
// soon as its type is known there. The result is built anew for each caller, who may keep or
// change it.
static std::vector<FilledRecord> FilledRecords() {
    std::vector<FilledRecord> records;
    for (const engine::Type* type : engine::AllTypes()) {
        // Types that can't be made are passed over, and so are those with another ending, such as
        // parts that only occur inside records. The two types named here take no part in either
        // test that uses this list.
        if (!type->make || !type->name.ends_with("SaveData") || type->name == "ChalkSaveData" || type->name == "TestPurseSaveData")
            continue;
        // Owned from the moment it is made, so an object that turns out not to be a record is
        // freed by the continue below.
        std::unique_ptr<engine::Object> object(type->make());
        auto* const record = dynamic_cast<SaveRecord*>(object.get());
        // The name alone isn't enough: a type may end in SaveData and still not be a SaveRecord.
        // The cast then gives null.
        if (!record) continue;
        // Starts anew for each record, so its values don't depend on which types come before it.
        int count = 0;
        // The cast to void* gives the start of the whole object. The SaveRecord part may lie
        // further inside it if the class has several bases, and fields looked up from there would
        // be at wrong places.
        for (const engine::Field& field : type->fields) Fill(*field.codec, field.In(dynamic_cast<void*>(record)), count);
        // The reference is taken from the plain pointer, which still points to the object after
        // its ownership has moved into the entry.
        records.push_back({type, std::move(object), *record});
    }
    return records;
}

// Adds nothing of its own: what the tests need to be running is set up by EngineTest.
class SaveRecordsTest : public EngineTest {};

// Compares texts and not objects, so the records need no comparison of their own. A field that is
// written but not read keeps its default in the new object, and as Fill chose something else, the
// second text differs.
TEST_F(SaveRecordsTest, FilledRecordsReadBackWhatTheyWrote) {
    for (const FilledRecord& filled : FilledRecords()) {
        const std::string json = filled.record.ToJson();
        // Reads into a new object: in the filled one, a field that FromJson leaves out would still
        // have its old value and look right.
        const std::unique_ptr<engine::Object> read(filled.type->make());
        EXPECT_TRUE(dynamic_cast<SaveRecord&>(*read).FromJson(json)) << filled.type->name;
        EXPECT_EQ(dynamic_cast<SaveRecord&>(*read).ToJson(), json) << filled.type->name;
    }
}

// What stands in the players' files and on the backend, and must be found there again: each record's file, whose it is, who may read it there,
// and all names in it, also those of nested records. What is new does no harm, and is safe once it stands here.
static const char FORMATS[] = R"(
AccountSaveData Account.gd player: activeScenario rewardsClaimed id activeOffers packID startTime scenarioResults scenarioCardsToGive
  allUnlockedFramesID collectivePriceChangeEntitiesIds blueprintSlotUnlockStates cardsSeen playerLevel totalCorpCardsDonated
  playerExperience lastAnnouncementVersionShown globalRank localRank missionsCompletedCount nextProgressionPack loggedInDaysCount
  lastMainParkSessionPlayed lastScenarioSessionPlayed VIPPopup allUnlockedFencesID VIPCard firstCanadaDayOfferPromptDateTime
  firstDay0OfferPromptDateTime scenarioResearchTimeDone lastDailyRewardDateTime lastVideoRewardDateTime lastAquaParkVideoRewardDateTime
  lastSeasonResetDateTime lastAnnouncementTypeShown VIP hasReceivedFirstHeart scenarioPlayerLevelUp dailyRewardVideoShown
  hasConnectedToFacebook newFrameAvailable hasConnectedToGamingNetwork hasAskedForPushNotifications hasDismissedNotifications
  hasDismissedBuildOnPathWarningsForTheDay hasRescheduledNotifPopup isParkStateParkEditorMode isDevPlayer hasPerformedRetroactiveLevelUp
  hasReceivedRetroactiveLevelRewardAquaCoins hasReceivedRetroactiveScenarioRewardAquaCoins canAccessScenario canAccessWaterpark
  hasWatchedAnAd hasMadeInAppPurchase isUsingNewFTUE cardSize levelOfNextPack boughtAway card copies unseenCards scenarioRuns scenarioMedals
  keys values
AchievementSaveData Achievements.gd main-park: achievementsId value values isComplete state startTime flyingObjectsTapped
  coasterBlueprintTypePlaced coasterBlueprintPlaced rewards keys money xp level cardPacks cards name copies skins shopPacks
BillboardSaveData Billboard.gd player: billboardDataKeys billboardDataValues
CardInventorySaveData CardInventory.gd public each-park: parkIDs amounts levels parkEntityNames parkEntityInstanceNumbers identificationName
  currentPrice hasPathTextureBase isOpen mainColorCardIds secondaryColorCardIds detailColorCardIds mainTrackColorCardIds
  secondaryTrackColorCardIds detailTrackColorCardIds mainTrainColorCardIds secondaryTrainColorCardIds detailTrainColorCardIds
  appliedSkinThemeNames appliedSkinIds brickRecords upgradedCardsTotalValue upgradedCardsTotalValueUL
ChallengeSaveData Challenge.gd main-park: currentChallengeId previousChallengeId previousTutoChallengeId previousRegularChallengeId
  failedRegularChallenge currentChallengeEnding currentChallengeState challenge assetName locId imageId tuto difficulty pLevelMin
  pLevelMax week coasterType minInversionCount maxInversionCount minDropCount maxDropCount minAirTimeCount maxAirTimeCount minSpeed
  maxSpeed minAverageSpeed maxAverageSpeed minHeight maxHeight minAverageHeight maxAverageHeight minBank maxBank minAverageBank
  maxAverageBank minLength maxLength minDuration maxDuration minE maxE minI maxI minN maxN minCapacity maxCapacity minInsertCount
  maxInsertCount stationModifier trainModifier requiredSpecialId requiredSpecialAmount cardPack tickets coins rewardXp
CoasterSaveData - each-park: splinePoints _type position x y z color r g b a normal size tangent tangent2 splinePointsD specialtyPieces index
  filename identificationName center isMirrored orientation manualRotation coasterStationModifierDataIDName coasterTrainModifierDataIDName
  closedTrack excitement excitementLayout intensity intensityLayout nausea nauseaLayout maxCapacity storage rotation lenght duration
  avHeight avSpeed avBanking dropCount airTimeCount inversionCount creationDate blueprintSlot
CorpChallengeMissionSaveData CorpChallengeMission.gd player: dailyMissions missionId state xp coin ticket cardPackId hasNewBadge
  startDateTime counter1 objective1 objective2 param row minLevel maxLevel timer completeCost locId icon objective minObjective1
  maxObjective1 minObjective2 maxObjective2 roundObjective customParameters setSpecific nextMissionTrigger isTutorial feature
  corpChallengeId corpChallengeCurrencyAmount eventMissions
CorpChallengeSaveData CorpChallenge.gd player: corpChallengeId groupId starsContributed starsUnderWay claimedRewardsId
  claimedPaidTrackRewardsId lastSeasonalAdClaimTime currentMarketingState marketingCampaignStartDateTime endedChallenges challengeId gifts
  keys values money xp level cardPacks cards name copies skins shopPacks hasGivenShare challengeEnd
CorpMallSaveData CorpMall.gd main-park: corpMallCards corpMallCardAmounts corpMallGenerationTime rerollCount
CorporationSaveData Corporations.gd player: playerGroupID unpaidGroupID gifts donationID groupID requesterID tradeItemID amount taken lastRequestTime firstDonationTime
  numCardsDonated lastFiringTime donatedPlayers numCardsDonatedByPlayer firstDonationTimeForPlayers
CustomPropSaveData CustomProp.gd public each-park: fireworkDataList weight brickIds isIn releaseDate showIfOwnedOnly index identification
  identificationName customImage locNameId locDescId locInfoId levelUnlock dayUnlock dayMax achievementUnlock cardRarity category
  subCategory filter seasonal theme relatedShopPack miniGame excludeFromPacks excludeFromLandmarks isColorCustomizable cardType cardFamily
  feature use3DcardRender tag availableOnStart red green blue removeFromCollectionCalculation length width height bubbleHeight
  pathTexturedBase placingCost placingLimitation range decoration emitStep totalSteps isParticlesColorCustomizable saveStep saveColors r g
  b a id excitementBonus
DailyLoginSaveData DailyLogin.gd player: uninterruptedDailyLoginCount unlockedRewardsCount lastLoginDate ClaimedRewards lastLoginDay
  dailyLoginCount rewards id type amount packName rewardBgImg rewardFgImg
DynamicPopupSaveData DynamicPopups.gd player: dynamicPopupsID timesViewed totalTimesViewed lastViewedTime
EngagementRewardsSaveData EngagementRewards.gd player: requests amount cardPackIdentificationName rewardType popupValue
LandmarksSaveData Landmarks.gd each-park: casinoSaveData slotRewards slotValues slotIdentificationNames slotIsUsed dayEndsInTime heliportCardId
  heliportEndTime cardsBeingFetchedCount heliportHeartsPaid currentMarketingCampaign marketingCampaignStartDateTime
  marketingCampaignEndDateTime isTrainStationCampaignOn trainStationStartDateTime trainStationEndDateTime mallCards mallCostIndexes mallRerollCostIndexes mallDayEndsInTime mallDoubleRewardEventInTime officeCooldownStartDateTime
  fireworksShowStartDateTime
LevelPacksSaveData LevelPacks.gd player: levels
MallSaveData Mall.gd each-park: cards costIndexes rerollCostIndexes dayEndsInTime doubleRewardEventInTime
MarketingCampaignSaveData Marketing.gd each-park: currentMarketingCampaign marketingCampaignStartDateTime isTrainStationCampaignOn
  trainStationStartDateTime
MiniGameEventLeaderboardSaveData MiniGameEventLeaderboard.gd main-park: HasPlayedInLatestEvent HasEarnedVozivud LastPlayedEventVersion
  LastSelectedMiniGame
MiniGamesSaveData MiniGames.gd main-park: priceIterations scores dayEndsInTime
MissionSaveData Mission.gd main-park: missions missionId state xp coin ticket cardPackId hasNewBadge startDateTime counter1 objective1
  objective2 param row minLevel maxLevel timer completeCost locId icon objective minObjective1 maxObjective1 minObjective2 maxObjective2
  roundObjective customParameters setSpecific nextMissionTrigger isTutorial feature nextTutorialMission
NotificationsSaveData NotificationsScheduled.gd player: scheduledNotifications id key title description channelId date
ParkExpansionManagerSaveData ParkExpansionStates.gd public each-park: parkExpansionSaveDatas parkExpansionID isLocked bottomLeftX bottomLeftY
ParkExpertsSaveData ParkExperts.gd main-park: SlotIsLocked SlotExpertIds SlotHiringDates ExpertTerminationDates ExpertIds LastAdClaimTime
ParkSaveData Park.gd public each-park: parkEntranceSaveData currentPrice lastCashCollectDateTimeString till cash flow perHour withoutCampaigns
  storage creditedUntil fullSince dataVersion worldWidthSize worldHeightSize parkEntityInstanceNumbers identificationName position x y rotation peepsPerHourPresimulation numRequestsPresimulation
  cashFlowPresimulation avgSatisfaction lastHeartCollectDateTimeString currencyGenerationTimeRemainingInSeconds
  lastCorpCoinCollectDateTimeString mainColorCardIds secondaryColorCardIds detailColorCardIds mainTrackColorCardIds
  secondaryTrackColorCardIds detailTrackColorCardIds mainTrainColorCardIds secondaryTrainColorCardIds detailTrainColorCardIds
  loadPresimulation parkEntityIds splinePoints specialtyPieces coasterStationModifiers coasterTrainModifiers appliedSkinThemeNames
  appliedSkinIds collectivePriceChangeEntitiesIds entityIsOpen entityHasPathTextureBase brickRecords guid isOpen
  hasPathTextureBase
PlayerBasicInfoSaveData PlayerBasicInfoSaveData.gd public player: parkValue coins tickets parkValueUL waterParkValueUL mainParkValue
  scenarioGoldMedalsParkValue scenarioSilverMedalsParkValue scenarioBronzeMedalsParkValue coinsUL ticketsUL playerLevel VIP playerName
  hasCustomNickname miniGamesScore totalCorpCardsDonated isPlayingBigPark totalOwnedParkExpansions biggerParkAnnouncementLaunchCount
PlayerGiftingInfoSaveData PlayerGiftingInfoSaveData.gd player: playerID dateTimes playerIDGifting dateTimesGifting visitedFriendID
  nbOfRewardReceivedByFriend visitRewardDateTime nbOfRewardsReceivedTotal hasReceivedVisitingCards playerIDUnderWay
  dateTimesUnderWay
PlayerStatsSaveData PlayerStats.gd player: TotalSoftCurrencyEarned TotalSoftCurrencyPurchased TotalSoftCurrencySpent TotalHardCurrencyEarned
  TotalHardCurrencyPurchased TotalHardCurrencySpent TotalHeartsEarned TotalHeartsPurchased TotalHeartsSpent TotalAquaCoinsEarned
  TotalAquaCoinsPurchased TotalAquaCoinsSpent
PlayerVisualSettingsSaveData PlayerVisualSettings.gd player: qualityLevel
PurchaseSaveData Purchases.gd player: deliveredTransactions
ScenarioGoalSaveData ScenarioGoal.gd scenario: listOfScenarioGoal goalStatus listOfGoalCriteria criteriaHash goal secondGoal goalProgress
  isNoMoreThanValueGoal rewards rewardID type value card
ScenarioResearchSaveData ScenarioResearch.gd scenario: pack time videoWatched researchCount
ScenarioSaveData Scenario.gd scenario: startTime status isEarlyClaimed
SeasonalEventMilestoneTrackerSaveData SeasonalEventMilestones.gd player: eventSeason seasonalClaimedMilestones seasonalCompletedBracket
  seasonPassClaimedMilestones seasons keys values season end missionsBefore hasPass milestones money xp level cardPacks cards name copies
  skins shopPacks paidMilestones
SeasonalEventSaveData SeasonalEvent.gd player: seasonalMissionsTrackingInitialValue lastSeasonalAdClaimTime lastPlayedSeason lastPlayedSeasonTime
SeasonalMiniGameSaveData EntertainersMiniGame.gd public main-park: spawnPositions position x y z eulerAngles numberOfEntertainersCollected
  isMiniGameActive hasRewardBeenClaimed miniGameRestartTime season
SessionSaveData Session.gd player: LastLoginLocation PreviousPlayerIDs
ShopSaveData Shop.gd player: purchasedPack purchasedPacksDates offerDurationPackKey offerDurationPackValue offerEnds keys values progressionPackStart coasterPackStart
  levelPackStart themePackStart currentThemePack starterPackStart progressionPack1Start progressionPack2Start progressionPack3Start
SimulationManagerSaveData Simulation.gd public each-park: parkValue parkValueUL parkCapacity peepSatisfactionFinalValue
  peepFunSatisfactionFinalValue peepHygieneSatisfactionFinalValue peepSatietySatisfactionFinalValue peepsInTheParkFinalValue
  revenuePerHourMax revenuePerHourMin totalValueMax totalValueMin
TutorialSaveData Tutorial.gd player: finishedTutorialSeq seq step askForSkipConfirmation tutorialLastOpened refusedOffers
  currentHUDElementsDisplayed_ParkHub currentHUDElementsDisplayed_MainPark currentHUDElementsDisplayed_Scenario currentHUDElementsDisplayed_FriendParkVisit
  currentHUDElementsDisplayed_WaterPark currentHUDElementsDisplayed_CorpChallenge
VideoRewardsSaveData VideoRewards.gd player: earned reward what number park
WalletSaveData Wallet.gd player: softCurrency hardCurrency softCurrencyUL hardCurrencyUL heartCurrency fameCurrency stampsCurrencyCommon
  stampsCurrencyRare stampsCurrencyEpic corpCoins corpChallengeCurrency quintoraTokens
WorldSaveData World.gd public each-park: worldWidthSize worldHeightSize worldBlockInfo worldBlockPathInfo worldBlockFenceInfo)";

// Works in two steps: it collects the names that the records write now, under the same heading
// that FORMATS uses, and then looks up each name of FORMATS there. It is only checked in this
// direction, so additional names pass.
TEST_F(SaveRecordsTest, FilesKeepTheirFormat) {
    std::map<std::string, std::set<std::string>> written;
    for (const auto& [type, object, record] : FilledRecords()) {
        const std::string json = record.ToJson(), file = record.SAVE_PATH();
        // The place in this list is the number of the owner as Owner() returns it, so the order
        // must be that of the enumeration. A new owner needs its text here, or the index runs past
        // the end.
        constexpr const char* OWNERS[]{"player", "main-park", "each-park", "scenario"};
        // Gives for example "ParkSaveData Park.gd public each-park", and must match the text
        // before the colon in FORMATS letter by letter. A record without a file of its own has "-"
        // in its place.
        auto& names = written[std::string(type->name) + " " + (file.empty() ? "-" : file) +
                              (PublicSaveFile::IsPublic(file) ? " public " : " ") + OWNERS[static_cast<size_t>(record.Owner())]];
        // A quote followed by a colon ends a name. In {"till":5} it is found at 6, the quote
        // before it at 1, so the name is the 4 characters from 2 on. This relies on there being no
        // space before the colon, and on values without this pair of characters, as Fill writes
        // them. Names of nested records are found in the same way and go into the same set.
        for (size_t end = 0; (end = json.find("\":", end + 1)) != json.npos;) {
            const size_t start = json.rfind('"', end - 1) + 1;
            names.insert(json.substr(start, end - start));
        }
    }
    std::istringstream formats(FORMATS);
    std::string record, lost;
    for (std::string line; std::getline(formats, line);) {
        // A line with a colon begins a record, and one without it goes on with the names of the
        // record before. The colon may therefore stand only after a heading. The text begins with
        // a line break, but that first, blank line has no names to look up.
        if (const size_t colon = line.find(':'); colon != line.npos) {
            record = line.substr(0, colon);
            line.erase(0, colon + 1);
        }
        std::istringstream names(line);
        // Spaces and indentation between names don't matter. If a record's file, owner or
        // visibility has changed, its old heading isn't among those written: the lookup then makes
        // an empty set for it, and all its names are reported as lost.
        for (std::string name; names >> name;)
            if (!written[record].contains(name)) lost += record + ": " + name + "\n";
    }
    // Checked once at the end, so that one run shows all lost names and not just the first.
    EXPECT_TRUE(lost.empty()) << "older files have this, and it isn't found there any more:\n" << lost;
}

// Columns that belong together and don't fit each other would mix up what they say: such a file counts as damaged.
TEST_F(SaveRecordsTest, UnequalColumnsAreRefusedAndChangeNothing) {
    // Entries at the same index belong together. A column that is absent can count as empty: one
    // playerID alone is refused. WorldSaveData is measured by width times height: 2 by 2 needs 4
    // characters, so "010" is too short. 65536 by 65536 is 4294967296, which becomes 0 in 32 bits,
    // so the product mustn't be computed that narrowly. "1é" has two characters but three bytes in
    // UTF-8, while 2 by 1 needs 2.
    const std::pair<std::shared_ptr<SaveRecord>, const char*> cases[] = {
        {engine::Make<CardInventorySaveData>(), R"({"parkIDs":["A","B"],"amounts":[1],"levels":[1,2]})"},
        {engine::Make<CorpMallSaveData>(), R"({"corpMallCards":["A","B"],"corpMallCardAmounts":[1]})"},
        {engine::Make<CorporationSaveData>(), R"({"donatedPlayers":["A"],"numCardsDonatedByPlayer":[1],"firstDonationTimeForPlayers":[]})"},
        {engine::Make<DynamicPopupSaveData>(), R"({"dynamicPopupsID":["A","B"],"timesViewed":[1,2],"lastViewedTime":[""]})"},
        {engine::Make<DynamicPopupSaveData>(),
         R"({"dynamicPopupsID":["A","B"],"timesViewed":[1,2],"totalTimesViewed":[1],"lastViewedTime":["",""]})"},
        {engine::Make<PlayerGiftingInfoSaveData>(), R"({"playerID":["A"]})"},
        {engine::Make<PlayerGiftingInfoSaveData>(), R"({"dateTimesGifting":["A"]})"},
        {engine::Make<PlayerGiftingInfoSaveData>(), R"({"visitedFriendID":["A"],"nbOfRewardReceivedByFriend":[1,2]})"},
        {engine::Make<ShopSaveData>(), R"({"offerDurationPackKey":["A","B"],"offerDurationPackValue":[""]})"},
        {engine::Make<TutorialSaveData>(), R"({"seq":[1,2],"step":[1]})"},
        {engine::Make<WorldSaveData>(), R"({"worldWidthSize":2,"worldHeightSize":2,"worldBlockInfo":"010"})"},
        {engine::Make<WorldSaveData>(), R"({"worldWidthSize":2,"worldHeightSize":2,"worldBlockInfo":"0101","worldBlockFenceInfo":"000"})"},
        {engine::Make<WorldSaveData>(), R"({"worldWidthSize":65536,"worldHeightSize":65536,"worldBlockInfo":""})"},
        {engine::Make<WorldSaveData>(), R"({"worldWidthSize":2,"worldHeightSize":1,"worldBlockInfo":"01","worldBlockPathInfo":"1é"})"},
    };
    for (const auto& [record, json] : cases) {
        // Taken before reading, as the text of the untouched record.
        const std::string before = record->ToJson();
        EXPECT_FALSE(record->FromJson(json)) << json;
        // The refusal alone isn't enough: a reader that had already stored parkIDs when it found
        // amounts too short would return false as well, but leave a half-changed record behind.
        EXPECT_EQ(record->ToJson(), before) << json;
    }
}

// Values that were kept in another way once: what older files say must still count.
TEST_F(SaveRecordsTest, OlderFilesKeepTheirValues) {
    // Takes the record by value, so each call works on its own one and returns it for the check.
    // EXPECT is used because ASSERT would have to return nothing, which a function with a result
    // can't do.
    const auto read = [](auto record, const char* json) {
        EXPECT_TRUE(record.FromJson(json)) << json;
        // Has to come after FromJson, as it works on what the file has brought in.
        record.ConvertFromLegacySaveData();
        return record;
    };
    // Amounts were once kept with fractions. They are cut off and not rounded: 250.9 becomes 250.
    EXPECT_EQ(read(WalletSaveData(), R"({"softCurrency":250.9,"hardCurrency":7})").GetSoftCurrency(), 250u);
    EXPECT_EQ(read(WalletSaveData(), R"({"softCurrency":250.9,"hardCurrency":7})").GetHardCurrency(), 7u);
    // If both forms are in the file, the whole number counts. This one is 2 to the power of 64
    // less 1, which a double can't hold, so it mustn't take the way through one.
    EXPECT_EQ(read(WalletSaveData(), R"({"softCurrency":250.9,"softCurrencyUL":18446744073709551615})").GetSoftCurrency(), UINT64_MAX);
    EXPECT_EQ(read(PlayerBasicInfoSaveData(), R"({"parkValue":999.7})").GetParkValue(), 999u);
    // Below zero becomes 0. C++ doesn't define what converting -5.5 to an unsigned number gives,
    // so the limit has to be applied before that.
    EXPECT_EQ(read(PlayerBasicInfoSaveData(), R"({"coins":-5.5})").GetCoins(), 0u);
    // The same at the upper end: 64 bits reach to about 1.8e19, so 1e30 becomes the largest value.
    EXPECT_EQ(read(SimulationManagerSaveData(), R"({"parkValue":1e30})").GetParkValue(), UINT64_MAX);
    // A file that says nothing about this field leaves it at -1, which can be told from an index
    // of 0.
    EXPECT_EQ(read(LandmarksSaveData(), "{}").mallRerollCostIndexes, -1);

    const std::vector<int32_t> noTotals{0, 0, 0}, onlyTheLast{0, 0, 0, 0, 0, 0, 7}, asTheyWere{1, 2, 3, 4, 5};
    // Files without totalTimesViewed are accepted, and the column is filled with a zero for each
    // of the three popups, so it is as long as the others again. If it is there but too short, the
    // file is refused, as the test above shows.
    EXPECT_EQ(read(DynamicPopupSaveData(), R"({"dynamicPopupsID":["A","B","C"],"timesViewed":[1,2,3],"lastViewedTime":["","",""]})")
                  .totalTimesViewed,
              noTotals);
    // Of seven scores the first six are set to 0 and only the last one stays, in its place. Five
    // scores, in the next check but one, aren't touched.
    EXPECT_EQ(read(MiniGamesSaveData(), R"({"scores":[1,2,3,4,5,6,7]})").scores, onlyTheLast);
    EXPECT_EQ(read(MiniGamesSaveData(), R"({"scores":[1,2,3,4,5]})").scores, asTheyWere);

    // Here a shorter column isn't a reason to refuse the file: two achievements with one
    // isComplete give {true, false}. The text has no state at all, and yet state has an entry for
    // each of the two afterwards.
    const AchievementSaveData achievements =
        read(AchievementSaveData(), R"({"achievementsId":["A","B"],"value":[2.5,3],"isComplete":[true]})");
    EXPECT_TRUE(achievements.IsUsingOldSaveFormat());
    EXPECT_EQ(achievements.state.size(), 2u);
    EXPECT_EQ(achievements.isComplete, std::vector<bool>({true, false}));
}

// The three starts belong to CardPack_Welcome, CardPack_Progression_01 and
// CardPack_Progression_02, in this order. An offer already there wins over the older entry: "kept"
// stays and "second" is dropped. The others are added behind it.
TEST_F(SaveRecordsTest, PacksOfTheProgressBecomeOffersOnce) {
    ShopSaveData shop;
    ASSERT_TRUE(shop.FromJson(R"({"offerDurationPackKey":["CardPack_Progression_01"],"offerDurationPackValue":["kept"],
                                 "progressionPackStart":["first","second","third"]})"));
    // The second round converts what is already converted. It must find the packs among the offers
    // and add none again, so both lists stay at three entries.
    for (int i = 0; i < 2; ++i) {
        shop.ConvertFromLegacySaveData();
        EXPECT_EQ(shop.offerDurationPackKey,
                  std::vector<std::string>({"CardPack_Progression_01", "CardPack_Welcome", "CardPack_Progression_02"}));
        EXPECT_EQ(shop.offerDurationPackValue, std::vector<std::string>({"kept", "first", "third"}));
    }
}

TEST_F(SaveRecordsTest, MissionSlotsWithoutMissionKeepTheirPlace) {
    MissionSaveData missions;
    // Makes three empty slots, of which only the middle one gets a mission. Were empty slots left
    // out of the file, "Tap" would come back in slot 0.
    missions.missions.resize(3);
    missions.missions[1].emplace().missionId = "Tap";
    MissionSaveData read;
    ASSERT_TRUE(read.FromJson(missions.ToJson()));
    // Stops the test if the number is wrong, since the lines below would reach past the end. The
    // same goes for the check of slot 1 before its mission is used.
    ASSERT_EQ(read.missions.size(), 3u);
    EXPECT_FALSE(read.missions[0]);
    ASSERT_TRUE(read.missions[1]);
    EXPECT_EQ(read.missions[1]->missionId, "Tap");
    EXPECT_FALSE(read.missions[2]);
}

// Season and number must both fit: each of the two refusals changes just one of them.
TEST_F(SaveRecordsTest, MilestonesCountOnlyInTheirSeason) {
    SeasonalEventMilestoneTrackerSaveData milestones(FilterEnum::Xmas, 3);
    EXPECT_TRUE(milestones.IsValidData(FilterEnum::Xmas, 3));
    EXPECT_FALSE(milestones.IsValidData(FilterEnum::Easter, 3));
    EXPECT_FALSE(milestones.IsValidData(FilterEnum::Xmas, 4));
    // Season and number fit again in the check after this, so its refusal comes from the bracket
    // alone.
    milestones.seasonalCompletedBracket = 4;
    EXPECT_FALSE(milestones.IsValidData(FilterEnum::Xmas, 3));
}

// The functions are called without an object, so the id has to be kept somewhere outside of one.
// The order matters: the first check counts on no id being left from before, and the deletion at
// the end has to bring back that same state.
TEST_F(SaveRecordsTest, TheSavesAccountOutlivesTheRun) {
    EXPECT_EQ(SessionSaveData::LoadPlayerId(), "");
    SessionSaveData::StorePlayerId("A1B2");
    EXPECT_EQ(SessionSaveData::LoadPlayerId(), "A1B2");
    SessionSaveData::DeletePlayerId();
    EXPECT_EQ(SessionSaveData::LoadPlayerId(), "");
}
