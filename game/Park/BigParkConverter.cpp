/*
 * Takes a player from the small park to the bigger one in steps that are saved, so that an
 * interrupted conversion can be taken up or undone. First a preview park is loaded with saving
 * frozen; then the small park's records are copied to a folder and the backend, the main park is
 * opened and saved in the new size, and the saves are uploaded. StartBigParkConversionOrRollback
 * reads the step and chooses what follows. The longer jobs are tasks held in work, one at a time,
 * and RestoreData brings the copy back.
 */
#include "game/Park/BigParkConverter.h"

#include "engine/app/Engine.h"
#include "engine/core/PerRun.h"
#include "engine/files/Preferences.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/GameServiceFacade.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/TitleDataManager.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Park/BigParkPreviewView.h"
#include "game/Park/BiggerParkAnnouncementLogic.h"
#include "game/Park/ConversionStepSave.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkSaveData.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/ParkExpansionManagerSaveData.h"
#include "game/Park/World/WorldSaveData.h"
#include "game/ParkHub/BiggerParkExpansionFailedView.h"
#include "game/ParkHub/BiggerParkExpansionSuccessView.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Player/Settings/CustomerSupportView.h"
#include "game/SaveManager/Compression.h"
#include "game/SaveManager/SaveManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/PlayFabRecords.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* KEY_CURRENT_CONVERSION_STEP = "KEY_CURRENT_CONVERSION_STEP";
constexpr const char* CONVERT_PROBLEM_TITLE = "view__biggerpark__title__convert_problem_occurred";

engine::PerRun<bool> isFeatureActive;
const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 30, [](SystemManager&) { BigParkConverter::Create(); });

template <class Record>
bool IsBig(const std::shared_ptr<Record>& record) {
    // Only the width is compared, and a record that could not be loaded is not big.
    return record && record->worldWidthSize == ParkConstants::LEVEL_SIZE_BIGGER.x;
}

// A missing entry and one that cannot be read both give nullptr; the caller decides whether that
// ends the preview or is replaced by an empty record.
template <class Record>
std::shared_ptr<Record> ReadEntry(const DataEntries& entries, const std::string& key) {
    const auto entry = entries.find(key);
    if (entry == entries.end()) return nullptr;
    auto record = engine::Make<Record>();
    return record->FromJson(Compression::DecompressSaveFileString(entry->second)) ? record : nullptr;
}

Coroutine<> Write(SaveRecord& record, const std::string& folder = {}) {
    record.DoNotSaveToPlayFab();
    return Coroutine<>([&](auto onSuccess, auto onFail) {
        // Without a folder the record goes to its usual place, which is how RestoreData overwrites
        // the current park; SaveCurrentParkData names the backup folder.
        folder.empty() ? record.ForceSave(onSuccess, onFail) : record.ForceSaveToRootFolder(folder, onSuccess, onFail);
    });
}

void Tell(const char* title, const char* message) { GameDialog::Notice(title, message)->Show(); }

}  // namespace

BigParkConverter::BigParkConverter()
    : biggerParkAnnouncementManager(std::make_shared<BiggerParkAnnouncementLogic>(SystemManager::Instance()->StaticGameDataProvider())) {}
// A task uses this object across its waits, so it must stop before the object goes.
BigParkConverter::~BigParkConverter() { work.Stop(); }

bool BigParkConverter::IsFeatureActive() { return *isFeatureActive; }
void BigParkConverter::SetIsFeatureActive(bool isActive) { isFeatureActive = isActive; }
bool BigParkConverter::IsPreviewModeActive() { return HasInstance() && Instance()->isPreviewModeActive; }
// Refused during the preview and in the steps where the park's records are being copied, replaced
// or uploaded. Without a converter nothing stands in the way.
bool BigParkConverter::CanReloadPark() {
    if (!HasInstance()) return true;
    const ConversionStep step = Instance()->ConversionState();
    return !IsPreviewModeActive() && step != ConversionStep::SavingCurrentParkData && step != ConversionStep::UpgradingParkData &&
           step != ConversionStep::BigParkLocallySaved;
}

// ---- The step. Older versions kept it among the preferences.

ConversionStep BigParkConverter::ConversionState() {
    // Unset means not read yet in this run. The record wins; the preference counts only where
    // there is no record.
    if (conversionState != ConversionStep::Unset) return conversionState;
    const auto record = ConversionStepSave::LoadSaveData();
    const int32_t older = engine::Engine::Get().GetPreferences().GetInt(KEY_CURRENT_CONVERSION_STEP);
    return conversionState = record ? record->step : static_cast<ConversionStep>(older);
}
// During the preview nothing is saved: a game that ends there has never begun with it.
void BigParkConverter::SetConversionState(ConversionStep step) {
    // In memory first, as the record is made from this object. The upload starts from the callback
    // of the local save, and the old preference is deleted so that it cannot speak for a step long
    // past.
    conversionState = step;
    engine::Engine::Get().GetPreferences().Delete(KEY_CURRENT_CONVERSION_STEP);
    ConversionStepSave::CreateSaveDataObject(*this)->ForceSave([] { SaveManager::Instance()->UploadSaves(); });
    AnalyticsWrapper::SendEvent("biggerParkConversionStep", {{"biggerParkConversionStep", engine::ToText(step)}});
}
void BigParkConverter::DeleteConversionState() {
    engine::Engine::Get().GetPreferences().Delete(KEY_CURRENT_CONVERSION_STEP);
    ConversionStepSave().Delete();
}

// ---- The preview

void BigParkConverter::EnterPreviewMode() {
    // Waiting writes belong to the player's own park and have to go out before Freeze, which keeps
    // the preview from being saved over it.
    SaveManager::Instance()->WriteQueue();  // the game may end in the preview
    isPreviewModeActive = true;
    SaveManager::Instance()->Freeze();
}
void BigParkConverter::ExitPreviewMode() {
    // Several branches call this without knowing whether a preview is on; exchange makes further
    // calls do nothing, so Unfreeze runs only after an EnterPreviewMode.
    if (!std::exchange(isPreviewModeActive, false)) return;
    SaveManager::Instance()->Unfreeze();
    worldSaveData = nullptr;
    parkSaveData = nullptr;
    parkExpansionManagerSaveData = nullptr;
    coasterSaveDatas.clear();
}

void BigParkConverter::LoadTitleDataPreview(const std::string& previewPlayFabId) {
    EnterPreviewMode();
    const auto loaded = [=, this](const std::string&, const DataEntries& entries) {
        AnalyticsWrapper::SendOnlineResponse(OnlineCall::LoadTitleData, true,
                                             "[BigParkConverter] - " + previewPlayFabId + " Title Data Loaded Properly");
        ReadPreview(entries);
    };
    const auto failed = [=, this](ServerError, const services::PlayFabError& error) {
        AnalyticsEvent::PlayfabCallFailure(
            OnlineCall::LoadTitleData, &error,
            "[BigParkConverter] - Title Data of " + previewPlayFabId + " load failed - error " + error.GenerateErrorReport());
        ReturnFromPreview();
    };
    GameServiceFacade::GetCloudUserDataset(previewPlayFabId, {}, {this, loaded}, {this, failed});
}
void BigParkConverter::ReadPreview(const DataEntries& entries) {
    worldSaveData = ReadEntry<WorldSaveData>(entries, "World.gd0");
    // Without a world there is no preview. The park and the land may be missing and are then empty
    // records, so later code finds no null.
    if (!worldSaveData) return ReturnFromPreview();
    parkSaveData = ReadEntry<ParkSaveData>(entries, "Park.gd0");
    if (!parkSaveData) parkSaveData = engine::Make<ParkSaveData>();
    parkExpansionManagerSaveData = ReadEntry<ParkExpansionManagerSaveData>(entries, "ParkExpansionStates.gd0");
    if (!parkExpansionManagerSaveData) parkExpansionManagerSaveData = engine::Make<ParkExpansionManagerSaveData>();
    // A coaster's entry is its name with 1.gd0 behind it: a marked name X is looked up as X1.gd0.
    // One that is missing or unreadable is left out, and GetCoasterSaveData gives nullptr for it.
    for (const std::string& name : parkSaveData->identificationName)
        if (name.find(CoasterSaveData::FILE_MARK) != std::string::npos)
            if (auto coaster = ReadEntry<CoasterSaveData>(entries, name + "1.gd0")) coasterSaveDatas[name] = std::move(coaster);
    // Set before the park loads: if the preview never opens, the hub finds LoadingPreview and
    // treats it as failed.
    SetConversionState(ConversionStep::LoadingPreview);
    ParkHubManager::Instance()->LoadPark(GameStatusEnum::BigParkPreview);
}
// There is no park to look at. The hub is still there.
void BigParkConverter::ReturnFromPreview() {
    // Unfreezes first, as NotStarted would otherwise fall into the time when nothing is saved.
    ExitPreviewMode();
    SetConversionState(ConversionStep::NotStarted);
    ViewManager::Instance().AddView(View::ParkHubView);
    Tell("view__biggerpark__title__preview_problem_occurred", "bigger_park__no_preview");
}
std::shared_ptr<CoasterSaveData> BigParkConverter::GetCoasterSaveData(const std::string& identificationName) const {
    const auto found = coasterSaveDatas.find(identificationName);
    return found == coasterSaveDatas.end() ? nullptr : found->second;
}

void BigParkConverter::NotifyPreviewParkWasEntered() {
    SetConversionState(ConversionStep::PreviewLoaded);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::BigParkPreviewView});
}
void BigParkConverter::NotifyPreviewWasCompleted(bool hasPreviewSucceeded) {
    SetConversionState(hasPreviewSucceeded ? ConversionStep::PreviewCompleted : ConversionStep::PreviewFailed);
}

// ---- Who may have it

bool BigParkConverter::IsUpgradeToBiggerParkPossible() {
    const RequirementPerFeatureManager& requirements = *RequirementPerFeatureManager::Instance();
    return IsFeatureActive() && TitleDataManager::Instance()->IsBigParkEnabled() && !PlayerBasicInfo::Instance()->isPlayingBigPark &&
           !HasBiggerParkPreviewProcessStarted() && requirements.MatchesPlayerRequirement(GameFeatureEnum::BigPark) &&
           requirements.MatchesMemoryRequirement(GameFeatureEnum::BigPark);
}

bool BigParkConverter::ShouldShowBiggerParkAnnouncement() {
    if (!IsFeatureActive() || !TitleDataManager::Instance()->IsBigParkEnabled()) return false;
    const RequirementPerFeatureManager& requirements = *RequirementPerFeatureManager::Instance();
    // Read before the attempt is marked below, so the event tells how things stood when the
    // question was asked.
    const bool hasBigPark = PlayerBasicInfo::Instance()->isPlayingBigPark, hasStarted = HasBiggerParkPreviewProcessStarted(),
               meetsPlayer = requirements.MatchesPlayerRequirement(GameFeatureEnum::BigPark),
               meetsDevice = requirements.MatchesMemoryRequirement(GameFeatureEnum::BigPark),
               hasTried = biggerParkAnnouncementManager->HasAttemptedToShowThisLaunch();
    bool shouldShow = false;
    if (IsUpgradeToBiggerParkPossible() && !hasTried) {
        shouldShow = biggerParkAnnouncementManager->ShouldShowThisLaunch();
        // The attempt counts even if the answer was no: a second call in the same launch finds
        // hasTried set and returns false.
        biggerParkAnnouncementManager->SetAsAttemptedToShowThisLaunch();
    }
    AnalyticsWrapper::SendEvent("biggerParkShowAnnouncement", {{"biggerParkHasBigPark", hasBigPark},
                                                               {"biggerParkHasPreviewStarted", hasStarted},
                                                               {"biggerParkMeetsPlayerRequirements", meetsPlayer},
                                                               {"biggerParkMeetsDeviceRequirements", meetsDevice},
                                                               {"biggerParkHasAlreadyTriedThisLaunch", hasTried},
                                                               {"biggerParkShouldShowAnnouncement", shouldShow}});
    return shouldShow;
}

void BigParkConverter::OpenBiggerParkFAQPage() {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CustomerSupportView});
}

// ---- Whenever the hub opens

void BigParkConverter::StartBigParkConversionOrRollback() {
    // The hub may open again while a task still waits; the running one must not be replaced.
    if (work.IsRunning()) return;
    switch (ConversionState()) {
        case ConversionStep::NotStarted:
            // The records are already big but the player's info does not say so: only the flag and
            // the upload are left to do.
            if (IsLocalParkBigButStatusIsSmall()) work = engine::StartTask(UploadBigParkChanges());
            break;
        case ConversionStep::PreviewCompleted:
            // Saving has to work again before the success view's callback starts
            // SaveCurrentParkData.
            ExitPreviewMode();
            ModalPanelsManager::Instance()->RequestImmediateDisplay(
                {View::BiggerParkExpansionSuccess, engine::Callback<>{this, &BigParkConverter::BeginSaveDataConversionToBigPark}});
            break;
        case ConversionStep::LoadingPreview:
        case ConversionStep::PreviewLoaded:
            // At the hub these steps mean that the preview was left, or its loading stopped,
            // before a result was reported.
            ExitPreviewMode();
            ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::BiggerParkFail});
            // Both steps are set because each call sends an analytics event: PreviewFailed gets
            // reported, NotStarted is what remains.
            SetConversionState(ConversionStep::PreviewFailed);
            SetConversionState(ConversionStep::NotStarted);
            break;
        case ConversionStep::PreviewFailed:
            ExitPreviewMode();
            Tell("view__biggerpark__title__preview_problem_occurred", "view__biggerpark__desc__preview_problem_occurred");
            SetConversionState(ConversionStep::NotStarted);
            break;
        case ConversionStep::SavingCurrentParkData:
        case ConversionStep::SavingCurrentParkDataFailed:
            // Nothing of the small park has been overwritten yet, since the copy goes to its own
            // folder, so the player can simply begin again.
            SetConversionState(ConversionStep::NotStarted);
            Tell(CONVERT_PROBLEM_TITLE, "view__biggerpark__desc__convert_problem_occurred");
            break;
        case ConversionStep::UpgradingParkData:
            // If both local records are big, the save went through and only the flag and the
            // upload are missing. Otherwise the upgrade stopped halfway and the copy is put back.
            work = engine::StartTask(IsLocalDataBigPark() ? FinishUpload() : RestoreData());
            break;
        case ConversionStep::Failed:
        case ConversionStep::Unrecoverable:
            // Unrecoverable comes here too: RestoreData sees that step and closes the game again
            // instead of writing.
            work = engine::StartTask(RestoreData());
            break;
        case ConversionStep::BigParkLocallySaved:
        case ConversionStep::PlayerBasicInfoSaveFailed:
        case ConversionStep::UploadSaveFailed:
            // The park is saved big, but the flag or the upload did not get through. Going back to
            // UpgradingParkData lets the main park open for another try, or the next visit to the
            // hub finish the upload.
            SetConversionState(ConversionStep::UpgradingParkData);
            ParkHubManager::Instance()->OpenMainPark();
            break;
        case ConversionStep::Completed:
            DeleteConversionState();
            break;
        case ConversionStep::Unset:
            break;
    }
}

// Both must be big. If the game ended after the world was written and before the park was, this is
// false and the hub restores the copy.
bool BigParkConverter::IsLocalDataBigPark() { return IsBig(WorldSaveData::LoadSaveData()) && IsBig(ParkSaveData::LoadSaveData()); }
bool BigParkConverter::IsLocalParkBigButStatusIsSmall() { return !PlayerBasicInfo::Instance()->isPlayingBigPark && IsLocalDataBigPark(); }

// ---- Over to the bigger park: first a copy of the small one, here and at the backend

void BigParkConverter::BeginSaveDataConversionToBigPark() {
    if (!work.IsRunning()) work = engine::StartTask(SaveCurrentParkData());
}

engine::Task<> BigParkConverter::SaveCurrentParkData() {
    // Noted before the first write: a game that ends during the copy finds this step and starts
    // over.
    SetConversionState(ConversionStep::SavingCurrentParkData);
    const auto world = WorldSaveData::LoadSaveData();
    const auto park = ParkSaveData::LoadSaveData();
    auto land = ParkExpansionManagerSaveData::LoadSaveData();
    if (!land) land = engine::Make<ParkExpansionManagerSaveData>();
    // Without a world or a park the loop and the upload are both skipped, so the null records are
    // never touched.
    bool isSafe = world && park;
    const std::vector<std::shared_ptr<SaveRecord>> records{world, park, land};
    for (size_t i = 0; i < records.size() && isSafe; ++i) {
        const auto written = Write(*records[i], BIG_PARK_CONVERSION_BACKUP_FOLDER);
        co_await written;
        isSafe = written.HasSucceeded();
    }
    if (isSafe) {
        const std::map<std::string, std::string> entries{{"world_small", Compression::Compress64String(world->ToJson())},
                                                         {"park_small", Compression::Compress64String(park->ToJson())},
                                                         {"expansion_small", Compression::Compress64String(land->ToJson())}};
        const Coroutine<> upload([&](auto onSuccess, auto onFail) { SaveManager::Instance()->UploadUserData(entries, onSuccess, onFail); });
        co_await upload;
        isSafe = upload.HasSucceeded();
        AnalyticsWrapper::SendOnlineResponse(
            OnlineCall::UploadData, isSafe,
            isSafe ? "[BigParkConverter] - Data Uploaded successfully" : "[BigParkConverter] - SaveCurrentParkData() failed");
    }
    // The main park opens in the step UpgradingParkData only when both copies exist, the local one
    // and the one at the backend; RestoreData reads just the local one.
    SetConversionState(isSafe ? ConversionStep::UpgradingParkData : ConversionStep::SavingCurrentParkDataFailed);
    if (!isSafe)
        ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::BiggerParkFail});
    else if (ParkHubManager* const hub = ParkHubManager::Instance())
        hub->OpenMainPark();
}

// The world has laid the small park into the bigger grid as it opened: all that is missing are records of that size.
void BigParkConverter::CommitBigParkUpgrade() {
    if (!work.IsRunning()) work = engine::StartTask(UpgradePark());
}
engine::Task<> BigParkConverter::UpgradePark() {
    // The park is saved before the land, and the land only if that worked and its manager exists.
    const Coroutine<> saved([](auto onSuccess, auto onFail) { ParkManager::SavePark({onSuccess, onFail}); });
    co_await saved;
    bool isSaved = saved.HasSucceeded();
    if (ParkExpansionManager* const land = ParkExpansionManager::Instance(); land && isSaved) {
        const Coroutine<> landSaved([land](auto onSuccess, auto onFail) { land->SaveExpansions(onSuccess, onFail); });
        co_await landSaved;
        isSaved = landSaved.HasSucceeded();
    }
    if (!isSaved) {
        SetConversionState(ConversionStep::Failed);
        AnalyticsWrapper::SendEvent("biggerParkConversionFailure");
        co_return;
    }
    auto upload = UploadBigParkChanges();
    co_await upload;
}

engine::Task<> BigParkConverter::UploadBigParkChanges() {
    AnalyticsWrapper::SendEvent("biggerParkConversionLoaded");
    PlayerBasicInfo& player = *PlayerBasicInfo::Instance();
    // Set before Save, which writes it. If Save fails the flag stays true in memory, and the step
    // sends the hub back to try again.
    player.isPlayingBigPark = true;
    const Coroutine<> saved([&](auto onSuccess, auto onFail) { player.Save(true, onSuccess, onFail); });
    co_await saved;
    SetConversionState(saved.HasSucceeded() ? ConversionStep::BigParkLocallySaved : ConversionStep::PlayerBasicInfoSaveFailed);
    if (!saved.HasSucceeded()) co_return;
    const Coroutine<> upload([](auto onSuccess, auto onFail) { SaveManager::Instance()->UploadAllLocalSaves(onSuccess, onFail); });
    co_await upload;
    // Only here does the conversion end. A failed upload leaves UploadSaveFailed, from which the
    // hub opens the main park again.
    SetConversionState(upload.HasSucceeded() ? ConversionStep::Completed : ConversionStep::UploadSaveFailed);
}

engine::Task<> BigParkConverter::FinishUpload() {
    const LoadingOverlay overlay;
    auto upload = UploadBigParkChanges();
    co_await upload;
}

// ---- Back to the small park

engine::Task<> BigParkConverter::RestoreData() {
    const auto world = WorldSaveData::LoadSaveData(false, BIG_PARK_CONVERSION_BACKUP_FOLDER);
    const auto park = ParkSaveData::LoadSaveData(false, BIG_PARK_CONVERSION_BACKUP_FOLDER);
    const auto land = ParkExpansionManagerSaveData::LoadSaveData(false, BIG_PARK_CONVERSION_BACKUP_FOLDER);
    // No way back: the copy lacks its world or park, the copy itself is already big, or an earlier
    // restore has failed. Missing land is tolerated.
    if (!world || !park || IsBig(world) || ConversionState() == ConversionStep::Unrecoverable) {
        CloseAsUnrecoverable();
        co_return;
    }
    std::vector<std::shared_ptr<SaveRecord>> records{world, park};
    if (land) records.push_back(land);
    for (size_t i = 0; i < records.size(); ++i) {
        const auto written = Write(*records[i]);
        co_await written;
        if (written.HasSucceeded()) continue;
        // Records written so far are of the small park and the rest may still be big; with such a
        // mixture the game is closed.
        CloseAsUnrecoverable();
        co_return;
    }
    // Changed last, once all records are back, so the flag does not say small while big ones are
    // still there.
    PlayerBasicInfo::Instance()->isPlayingBigPark = false;
    PlayerBasicInfo::Instance()->Save(true);
    AnalyticsWrapper::SendEvent("biggerParkOriginalRestorationSuccess");
    SetConversionState(ConversionStep::NotStarted);
    Tell(CONVERT_PROBLEM_TITLE, "view__biggerpark__desc__convert_success");
}

void BigParkConverter::CloseAsUnrecoverable() {
    // Stored before the game closes, so the next visit to the hub ends here again through
    // RestoreData.
    SetConversionState(ConversionStep::Unrecoverable);
    AnalyticsWrapper::SendEvent("biggerParkOriginalRestorationFailure");
    SystemManager::Instance()->CloseGameWithTitleMessage(CONVERT_PROBLEM_TITLE, "view__biggerpark__desc__convert_failed");
}

}  // namespace Kelvane::Orvo
