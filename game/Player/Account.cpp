/*
 * Holds the player's record in memory, answers questions about it and sees that changes are
 * written. LoadAccount fills it once; after that a change goes through Set or edits the record and
 * calls SaveAccount, which asks LateSave to run WriteRecord later. ForceSave writes without that
 * delay. Both ways of writing hand over RememberLevel, which notes the level on the device, and
 * the next load compares that note with the save it gets.
 */
#include "game/Player/Account.h"
#include "game/Engagement/Announcement.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/core/Text.h"
#include "engine/files/Files.h"
#include "engine/files/Preferences.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudScriptRevision.h"
#include "game/Backend/GameServiceFacade.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/ParkEditor/ParkEntitySelectionViewTypes.h"
#include "game/Player/CachedStatisticsInformation.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Player/WalletTypes.h"
#include "game/SaveManager/GameVersionUtils.h"
#include "game/SaveManager/LateSave.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalManager.h"
#include "services/PlayFab/PlayFabRecords.h"

namespace Kelvane::Orvo {
namespace {

// The constant is there for its initialiser, which registers the loading step while the program's
// static objects are set up.
const bool made =
    StartUp::Add(LoadingStepId::InitializeOnlineConnectionDependentSystems, 3, [](SystemManager&) { Account::Create()->LoadAccount(); });

constexpr const char *KEY_PLAYER_LEVEL_CONTROL = "KEY_PLAYER_LEVEL_CONTROL", *KEY_PLAYER_ID_CONTROL = "KEY_PLAYER_ID_CONTROL";
// Each fence is kept as one character counted from this one: fence 3 is '3', fence 12 is '<'.
// Another start would give the fences in existing saves other numbers.
constexpr char FIRST_FENCE = '0';
constexpr int32_t FENCE_TAKEN_BACK_IN_UPDATE_12 = 12, UNRANKED = -1;

engine::Preferences& Preferences() { return engine::Engine::Get().GetPreferences(); }

// Serves the lists of names as well as the fences' characters. It searches from the front, so its
// cost grows with the list.
template <class List, class T>
bool Holds(const List& list, const T& item) {
    return std::ranges::find(list, item) != std::ranges::end(list);
}

}  // namespace

// The kinds of event registered here must cover those that HandleEvent asks for, or its branches
// are not reached.
Account::Account() : lateSave(engine::Make<LateSave>(engine::Callback<>{this, &Account::WriteRecord})) {
    EventSystem::Register<GameplayEvent, ConversionValuesEvents, WalletEvents>(this);
}

// ---- Reading and writing

// Whoever has once played before another backend than the players' is kept out of what is counted of them.
static void CheckIfDevPlayer(Account& account) {
    // A player who is already marked gets past this line on Release too. Set then changes nothing,
    // but the statistic is sent again, which makes up for an earlier failure.
    if (CloudScriptRevision::GetSelectedEnvironment() == SelectedEnvironment::Release && !account.GetRecord().isDevPlayer) return;
    account.Set(&AccountSaveData::isDevPlayer, true);
    GameServiceFacade::SetCurrentPlayerStatistic(
        engine::ToText(PlayerStatistic::DevPlayer), 1, {}, {[](const services::PlayFabError& error) {
            DebugTools::LogError("[Account] - Failed to add Dev statistic to current player. Error: {0}", error.GenerateErrorReport());
        }});
}

// What this device remembers of the level tells whether a save was lost on the way.
void Account::LoadAccount() {
    // The flag is set before anything else, because CheckIfDevPlayer may save further down, and
    // SaveAccount closes the game while the flag is false.
    if (std::exchange(isLoaded, true)) return DebugTools::LogError("Attempting to LoadAccount() on an already loaded instance, ignoring.");
    CachedStatisticsInformation::Reset();
    // Read before a save can replace it. 0 means that this device remembers no level.
    const int32_t knownLevel = Preferences().GetInt(KEY_PLAYER_LEVEL_CONTROL, 0);
    // With nothing loaded, the record is set up for a new player and playerLevel keeps its initial
    // 1. If the device remembers a level all the same, say 14, somebody has played here before,
    // and that is reported.
    if (!AccountSaveData::LoadSaveData(record)) {
        record.hasRescheduledNotifPopup = record.isUsingNewFTUE = true;
        record.hasPerformedRetroactiveLevelUp = record.hasReceivedRetroactiveLevelRewardAquaCoins = true;  // there was nothing to miss
        record.globalRank = record.localRank = UNRANKED;
        record.cardSize = CardSize::Normal;
        if (knownLevel != 0) AnalyticsWrapper::SendEvent("loadAccountFailed");
        CheckIfDevPlayer(*this);
        return SaveAccount();
    }
    CheckIfDevPlayer(*this);
    // A level of 0 or less counts as 1. From here on playerLevel is the one that counts: the copy
    // in the record falls behind with each new level until CompileSaveData brings it up to date.
    playerLevel = std::max(1, record.playerLevel);
    if (GameVersionUtils::IsSavedGameFromUpdate11OrOlderVersion()) record.isParkStateParkEditorMode = false;
    // Takes the character '<' out of the list, so that IsFenceUnlocked(12) answers false until the
    // fence is unlocked again.
    if (GameVersionUtils::IsSavedGameFromUpdate12())
        std::erase(record.allUnlockedFencesID, static_cast<char>(FIRST_FENCE + FENCE_TAKEN_BACK_IN_UPDATE_12));
    // With 14 remembered and 11 loaded the event is sent, and play goes on at 11. A loaded level
    // above the remembered one is nothing unusual, as the player may have gone on elsewhere.
    if (playerLevel < knownLevel)
        AnalyticsWrapper::SendEvent("playerLevelDiscrepancy", {{"playerLevelControl", knownLevel},
                                                               {"playFabIdControl", Preferences().GetText(KEY_PLAYER_ID_CONTROL)}});
}

// A save before the load would put an empty record over the player's real one, so the game is
// closed instead.
void Account::SaveAccount() {
    if (!isLoaded) return SystemManager::Instance()->CloseGame("error_save_before_load", "Account:SaveAccount");
    lateSave->Request();
}
// The ID is noted along with the level, so that a discrepancy found later can be reported with the
// player it belonged to.
static void RememberLevel() {
    Preferences().SetInt(KEY_PLAYER_LEVEL_CONTROL, Account::GetPlayerLevel());
    Preferences().SetText(KEY_PLAYER_ID_CONTROL, PlayerBasicInfo::Instance()->PlayfabId());
}
void Account::WriteRecord() { AccountSaveData::CreateSaveDataObject(*this)->Save({&RememberLevel}); }
// Unlike SaveAccount this doesn't look at isLoaded, so the caller must come after LoadAccount.
void Account::ForceSave() { AccountSaveData::CreateSaveDataObject(*this)->ForceSave({&RememberLevel}); }

AccountSaveData& AccountSaveData::CompileSaveData(Account& account) {
    account.record.playerLevel = account.playerLevel;
    // This changes the account's own record, not just the copy. SetUnlockedBlueprintSlots needs
    // the entries to be there, as it ignores a type beyond the end of the list.
    account.record.blueprintSlotUnlockStates.resize(COASTER_TYPES);
    return *this = account.record;
}

void Account::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // The record is changed directly here, so that one request covers both fields.
    if (gameEvent == GameplayEvent::PlayingOnNewDay) {
        ++record.loggedInDaysCount;
        record.hasDismissedBuildOnPathWarningsForTheDay = false;
        SaveAccount();
    } else if (gameEvent == ConversionValuesEvents::MonetizedAdViewed) {
        // Set asks for a save when the value changes, so from the second video on nothing is
        // written. The same holds for purchases and hearts.
        Set(&AccountSaveData::hasWatchedAnAd, true);
    } else if (gameEvent == ConversionValuesEvents::MadePurchase) {
        Set(&AccountSaveData::hasMadeInAppPurchase, true);
    } else if (gameEvent == WalletEvents::HeartCurrencyChanged) {
        Set(&AccountSaveData::hasReceivedFirstHeart, true);
    }
}

// ---- Dates

std::optional<engine::DateTime> Account::GetDate(std::string AccountSaveData::*field) const {
    // Dates lie in the record as text. The caller picks one by a pointer to its field, which must
    // be a string that holds a date.
    return JsonUtilityX::String2DateTime(record.*field);
}
void Account::SetDate(std::string AccountSaveData::*field, std::optional<engine::DateTime> date) {
    Set(field, JsonUtilityX::DateTime2String(date));
}
void Account::SetLastDailyRewards(engine::DateTime time) {
    SetDate(&AccountSaveData::lastDailyRewardDateTime, time);
    SetDate(&AccountSaveData::lastVideoRewardDateTime, time);
}
void Account::SetLastSessionPlayed() {
    // When neither kind of park is being played, no date changes.
    if (SystemManager::IsPlayingMainPark())
        SetDate(&AccountSaveData::lastMainParkSessionPlayed, TimeManager::Instance().GetDateTime());
    else if (SystemManager::IsPlayingScenario())
        SetDate(&AccountSaveData::lastScenarioSessionPlayed, TimeManager::Instance().GetDateTime());
}
std::optional<engine::DateTime> Account::TryGetLegacyDay0Offer() {
    const auto date = GetDate(&AccountSaveData::firstDay0OfferPromptDateTime);
    // Cleared once it is read, so that the next call finds no text. A default date counts as none
    // as well.
    record.firstDay0OfferPromptDateTime.clear();
    return date == engine::DateTime() ? std::nullopt : date;
}
std::optional<int32_t> Account::GetAccountAgeDays() const {
    const auto created = DateUtils::StringToDate(SystemManager::Instance()->OnlineProfile.playfabIDCreatedDate);
    if (!created) return std::nullopt;
    // Both times are cut to their dates first, so that calendar days are counted: created at 23:50
    // and asked at 00:10, the account is one day old.
    return static_cast<int32_t>((TimeManager::GetDefaultTime().Date() - created->Date()).TotalDays());
}

// ---- Lists and counters

void Account::AddActiveOffer(const std::string& packID) {
    record.activeOffers.push_back({packID, DateUtils::DateTimeToString(TimeManager::Instance().GetDateTime())});
    SaveAccount();
}
bool Account::IsOfferActive(const std::string& packID) const {
    return std::ranges::any_of(record.activeOffers, [&](const auto& offer) { return offer.packID == packID; });
}

bool Account::IsFenceUnlocked(int32_t fenceID) const { return Holds(record.allUnlockedFencesID, static_cast<char>(FIRST_FENCE + fenceID)); }
void Account::AddUnlockedFence(int32_t fenceID) {
    if (IsFenceUnlocked(fenceID)) return;
    record.allUnlockedFencesID.push_back(static_cast<char>(FIRST_FENCE + fenceID));
    SaveAccount();
}
bool Account::IsFrameUnlocked(const std::string& frameID) const { return Holds(record.allUnlockedFramesID, frameID); }
bool Account::AddUnlockedFrame(const std::string& frameID) {
    // The result lets the caller tell a new frame from one the player had, and in the second case
    // nothing is saved.
    if (IsFrameUnlocked(frameID)) return false;
    record.allUnlockedFramesID.push_back(frameID);
    SaveAccount();
    return true;
}

// A scenario's cards are others than those at home, though they are called the same.
static std::string NameOfSeen(const std::string& card) {
    // In a scenario the park's folder is put before the card's name, so a card seen at home is
    // still new there. Marking and asking must both go through here, or they would look for
    // different names.
    return SystemManager::IsPlayingScenario() ? engine::JoinPath(SaveManager::FolderOfPark(), card) : card;
}
void Account::MarkAsSeen(const std::string& cardIdentificationName) {
    const std::string name = NameOfSeen(cardIdentificationName);
    if (Holds(record.cardsSeen, name)) return;
    record.cardsSeen.push_back(name);
    SaveAccount();
}
bool Account::HasBeenSeenBefore(const BaseCardData& card) const {
    if (Holds(record.cardsSeen, NameOfSeen(card.identificationName))) return true;
    // For these two types the list alone decides. Any other card also counts as seen when it
    // stands in the park, even if it was never marked.
    if (card.cardType == CardTypeEnum::SeasonPass || card.cardType == CardTypeEnum::ParkExpert) return false;
    const OwnedCard* const owned = card.ownedCard.Get();
    return owned && owned->IsCardPlaced();
}

void Account::AddScenarioCardsToGive(std::span<const std::string> cards) {
    // The check runs against the growing list, so a card that comes twice in the same call is
    // added once.
    for (const std::string& card : cards)
        if (!Holds(record.scenarioCardsToGive, card)) record.scenarioCardsToGive.push_back(card);
    SaveAccount();
}
void Account::ClearScenarioCardsToGive() { Set(&AccountSaveData::scenarioCardsToGive, {}); }
void Account::OweCardOrPack(const std::string& name, int32_t copies) {
    // Each debt gets an entry of its own with its copies, and the same name may stand here more
    // than once.
    record.boughtAway.push_back({name, copies});
    SaveAccount();
}

int32_t Account::GetUnlockedBlueprintSlots(CoasterTypeEnum coasterType) const {
    const auto index = static_cast<size_t>(coasterType);
    // A type beyond the end of the list has no slots. A negative type becomes a huge index and
    // ends up there too.
    return index < record.blueprintSlotUnlockStates.size() ? record.blueprintSlotUnlockStates[index] : 0;
}
void Account::SetUnlockedBlueprintSlots(CoasterTypeEnum coasterType, int32_t count) {
    const auto index = static_cast<size_t>(coasterType);
    if (index >= record.blueprintSlotUnlockStates.size() || record.blueprintSlotUnlockStates[index] == count) return;
    record.blueprintSlotUnlockStates[index] = count;
    SaveAccount();
}

void Account::RegisterCompletedMission() { Set(&AccountSaveData::missionsCompletedCount, record.missionsCompletedCount + 1); }
void Account::IncrementTotalCorpCardsDonated(int32_t amount) {
    Set(&AccountSaveData::totalCorpCardsDonated, record.totalCorpCardsDonated + amount);
}
void Account::SetNewRank(int32_t globalRank, int32_t localRank) {
    Set(&AccountSaveData::globalRank, globalRank);
    Set(&AccountSaveData::localRank, localRank);
}
void Account::SetNextProgressionPack(int32_t index) {
    // With 4 reached, a call with 2 stays at 4, and Set finds no change to save.
    Set(&AccountSaveData::nextProgressionPack, std::max(index, record.nextProgressionPack));
}
// Once bought it stays so until the season ends, also where its card is missing in today's tables.
void Account::SetHasSeasonPass(bool value) {
    // The pass is noted before it is asked for. Told false while the season has one noted, value
    // turns true again, and the exchange below finds no change.
    if (SeasonalManager* const seasons = SeasonalManager::Instance()) {
        if (value) seasons->NotePass();
        value |= seasons->HasPass();
    }
    // Just the step from no pass to a pass reaches the event. A repeated call ends here, and the
    // loss of a pass on the next line.
    if (std::exchange(hasSeasonPass, value) == value) return;
    if (!value || !SeasonalManager::HasInstance()) return;
    const SeasonalEventMilestoneTracker* const milestones = SeasonalManager::Instance()->EventMilestoneTracker();
    AnalyticsEvent::SendSeasonEvent("seasonPassActivation",
                                    {{"seasonalMilestoneIndex", milestones ? milestones->GetHighestMilestoneNumberCompleted() : 0}});
}
// At once, or the main park would take the list over again.
void Account::ResetCollectivePriceChangeEntitiesIds() {
    record.collectivePriceChangeEntitiesIds.clear();
    // The record must be written with the list already empty, so the order of these two lines
    // matters.
    ForceSave();
}

// ---- Where the player may go

bool Account::CanAccessWaterpark() {
    if (record.canAccessWaterpark) return true;
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    // Without the manager the level can't be judged and counts as not reached. The saves may still
    // open the way.
    const bool isReached = requirements && playerLevel >= requirements->GetWaterparkPlayerLevelRequirement();
    const SaveManager& saves = *SaveManager::Instance();
    // A longer list with true is taken as the sign of a saved waterpark: 3 files against 2 give
    // access, 2 against 2 don't.
    const bool hasBeenThere = saves.GetScenarioSaveFiles(true).size() > saves.GetScenarioSaveFiles(false).size();
    if (isReached || hasBeenThere) Set(&AccountSaveData::canAccessWaterpark, true);
    return record.canAccessWaterpark;
}
bool Account::CanAccessScenario() {
    if (record.canAccessScenario) return true;
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    const bool isReached = requirements && playerLevel >= requirements->GetScenarioPlayerLevelRequirement();
    const bool hasCompletedOne = !record.scenarioMedals.empty();
    // A player below the required level gets in with a medal or a saved scenario. The files are
    // looked up last, when neither level nor medals suffice, and once the flag is set they are not
    // asked for again.
    if (isReached || hasCompletedOne || !SaveManager::Instance()->GetScenarioSaveFiles(false).empty())
        Set(&AccountSaveData::canAccessScenario, true);
    return record.canAccessScenario;
}

void Account::StoreLastSeenAnnouncement(const Announcement& announcement) {
    // Type and version belong together as the mark of one announcement, so they are set in the
    // same call.
    Set(&AccountSaveData::lastAnnouncementTypeShown, announcement.GetAnnouncementType());
    Set(&AccountSaveData::lastAnnouncementVersionShown, announcement.GetAnnouncementVersionNumber());
}

}  // namespace Kelvane::Orvo
