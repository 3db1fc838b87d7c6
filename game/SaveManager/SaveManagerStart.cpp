// What happens before the first record is read: the save manager settles whether the files on this device are the player's current save or
// whether the backend's copy takes their place. Nothing is given up before its replacement is there.
#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/core/Text.h"
#include "engine/files/Preferences.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/BackupManager.h"
#include "game/SaveManager/Compression.h"
#include "game/SaveManager/GameVersionUtils.h"
#include "game/SaveManager/OnlineStorage.h"
#include "game/SaveManager/SaveManager.h"
#include "game/SaveManager/SaveMetadata.h"
#include "game/SaveManager/SessionSaveData.h"
#include "game/Social/SignIn/ChooseSaveGamePopupView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {
namespace {

constexpr int DOWNLOAD_TRIES = 3;
constexpr const char* TIME_OF_BACKUP = "SaveGameBackupTime";  // of what the backup holds

engine::Preferences& Stored() { return engine::Engine::Get().GetPreferences(); }

void Report(const std::string& text) { AnalyticsWrapper::SendGameError(GameErrorCode::Debug, text); }

// The local save belongs to another account than the one that is logged in.
bool IsSaveOfAnotherAccount() {
    const std::string savedId = SessionSaveData::LoadPlayerId(), id = SocialPlatformsManager::GetPlayerPlayfabId();
    return !savedId.empty() && id != PlayerBasicInfo::UNKNOWN_PLAYER_ID && savedId != id;
}

}  // namespace

engine::Task<> SaveManager::ChooseSaveAndBegin(engine::Callback<> next) {
    auto choice = DownloadServerSave();
    if (!co_await choice) co_return;
    StartWithoutDownloading();
    wasStoppedBeforeFreeze = false;
    next();
}

engine::Task<bool> SaveManager::DownloadServerSave() {
    auto retrieval = RetrievePlayerSaveGameInfo();
    co_await retrieval;
    GameVersionUtils::SetCurrentSaveGameValues(serverSave.label.version);
    if (IsServerSaveTooNew()) co_return false;
    Report("saveGamePlayerId  = \"" + SessionSaveData::LoadPlayerId() + "\"\n " + (IsSaveOfAnotherAccount() ? "DIFFERS" : "SAME") +
           "SPM.PBI.PlayFabId = \"" + SocialPlatformsManager::GetPlayerPlayfabId() + "\"\nplayerSaveGameInfo[Timestamp] = " +
           serverSave.label.timestamp + "\nplayerSaveGameInfo[Checksum]  = " + serverSave.label.checksum);

    SaveChoice choice = SaveChoice::None;
    if (!useLocalSaves && (serverSave.isKnown ? HaveBothGoneOn() : IsSaveOfAnotherAccount())) {
        auto question = AskWhichSaveToKeep();
        choice = co_await question;
        if (choice == SaveChoice::None) {
            SocialPlatformsManager::DispatchPlayerSaveGameLoaded(false);
            co_return false;
        }
    }
    if (choice == SaveChoice::Local) {
        auto replacement = ReplaceServerSave();
        if (!co_await replacement) {
            SystemManager::Instance()->CloseGame("Could not complete operation, please restart game and retry later.");
            co_return false;
        }
        auto secondRetrieval = RetrievePlayerSaveGameInfo();
        co_await secondRetrieval;
    }
    auto download = DownloadIfNeeded(choice == SaveChoice::Online);
    co_return co_await download;
}

// ---- What the backend has

engine::Task<> SaveManager::RetrievePlayerSaveGameInfo() {
    ServerSaveInfo found;
    services::GetUserDataRequest request;
    request.Keys = {SaveMetadata::TIMESTAMP, SaveMetadata::CHECKSUM, SaveMetadata::VERSION, SaveMetadata::FILES_LABEL, SaveMetadata::WHOLE};
    for (int triesLeft = DOWNLOAD_TRIES; triesLeft > 0 && !found.isKnown; --triesLeft) {
        auto turn = SocialPlatformsManager::WaitToGetUserData();
        if (!onlineStorage->isInHaste) co_await turn;
        request.PlayFabId = SocialPlatformsManager::GetPlayerPlayfabId();
        Coroutine<services::GetUserDataResult, services::PlayFabError> answer(
            [&](auto onSuccess, auto onFailure) { services::PlayFabClientAPI::Instance().GetUserData(request, onSuccess, onFailure); });
        co_await answer;
        if (answer.HasSucceeded()) {
            const auto& data = answer.SuccessResult().Data;
            found = {SaveCopy::FindNewest(data), SaveCopy::LabelOfFiles(data), SaveCopy::FindLastWhole(data), true};
            continue;
        }
        const std::string line = answer.HasThrown() ? "Playfab exception: " + answer.ExceptionResult()
                                                    : "PlayFab: error retrieving save game info: " + answer.FailureResult().ErrorMessage;
        DebugTools::LogError(line);
        Report((answer.HasThrown() ? "RetrievePlayerSaveGameInfo thr: " : "RetrievePlayerSaveGameInfo failed: ") + line);
    }
    serverSave = found;
}

// The game then stays on the dialog that leads to the store.
bool SaveManager::IsServerSaveTooNew() {
    const std::string version = GameVersionUtils::CurrentSaveGameVersion();
    if (useLocalSaves || !GameVersionUtils::IsSavedGameFromNewerMajorVersion(version)) return false;
    Report("DownloadServerSave: save from newer major version.");
    PurgeRequestQueue();
    GameVersionUtils::ShowVersionIncompatibilityPopup("popup__newer_version__title", "popup__newer_version__message",
                                                      "SocialPlatformsManager::LoadUserData", version);
    return true;
}

// ---- The player's choice

// None when the other save can't be shown. The loading screen steps aside for the question.
engine::Task<SaveManager::SaveChoice> SaveManager::AskWhichSaveToKeep() {
    const bool isLoadingShown = ViewManager::Instance().IsActiveView(View::InterstitialLoadingView);
    if (isLoadingShown) ViewManager::Instance().RemoveView(View::InterstitialLoadingView);
    Coroutine<bool> choice([&](auto onChosen, auto onFailed) {
        ChooseSaveGamePopupView::UserSelectionCallback() = onChosen;
        SocialPlatformsManager::Instance()->GetPlayfabBasicUserInformation(SocialPlatformsManager::GetPlayerPlayfabId(), onFailed);
    });
    co_await choice;
    ChooseSaveGamePopupView::UserSelectionCallback() = {};
    if (isLoadingShown) InterstitialLoadingView::Open(SystemManager::Instance()->CurrentGameStatus(), FilterEnum::None);
    if (!choice.HasSucceeded()) co_return SaveChoice::None;
    co_return choice.SuccessResult() ? SaveChoice::Online : SaveChoice::Local;
}

// ---- The rule. Clocks have no say in it: a copy knows which one it goes on from.

// An older version of the game has noted it elsewhere.
SaveLabel SaveManager::LabelOfLocalSave() const {
    SaveLabel label;
    if (engine::ReadRecord(mainAtomicFolder->ReadNote(), label)) return label;
    const std::string name = Stored().GetText(SaveMetadata::LAST_UPLOAD);
    const size_t end = std::min(name.find('/'), name.size());
    return {name.substr(0, end), name.substr(std::min(end + 1, name.size()))};
}

// All that the backend has. Where its time is no date, nobody can tell what it has, and the files stay that the player sees here. The note
// may tell of a copy that has not arrived: then the one is still there that it goes on from.
bool SaveManager::IsServerSaveHere() const {
    const SaveLabel &server = serverSave.label, local = LabelOfLocalSave();
    if (server.checksum.empty() || !engine::ParseDate(server.timestamp)) return true;
    if (server.uploads.empty()) return server.Name() == local.Name() || server.Name() == local.filesBefore;
    return local.GoesOnFrom(server);
}

// The backend's copy takes the place of the files here if another device has played on from them, or if nothing here can be read.
bool SaveManager::IsLocalSaveInvalid() const {
    const SaveLabel& server = serverSave.label;
    const std::string folderChecksum = CalculateFolderChecksum();
    const bool isInvalid = !server.checksum.empty() && (!IsServerSaveHere() || folderChecksum.empty());
    Report("IsLocalSaveInvalid:\nlFChecksum = " + folderChecksum + "\npSGIChecksum = " + server.checksum + "\npSGITimestamp = " +
           server.timestamp + "\nlSTimestamp = " + GetSaveTimeStamp() + engine::Format("\nshouldDownload = {0}", isInvalid));
    return isInvalid;
}

// Then only the player knows which of the two is missed more. Older versions of the game have saved after their last upload too, so of
// theirs the later one counts. Uploads tell nothing of another account's park: the same device has counted them.
bool SaveManager::HaveBothGoneOn() const {
    const SaveLabel &server = serverSave.label, local = LabelOfLocalSave();
    const std::string folderChecksum = CalculateFolderChecksum();
    if (folderChecksum.empty() || server.checksum.empty()) return false;
    if (IsSaveOfAnotherAccount()) return true;
    if (IsServerSaveHere()) return false;
    const bool isOfOlderVersion = !local.checksum.empty() && local.uploads.empty();
    const bool hasGoneOnHere =
        isOfOlderVersion ? engine::ParseDate(GetSaveTimeStamp()) > engine::ParseDate(server.timestamp) : folderChecksum != local.checksum;
    const bool isReplacedThere = !serverSave.whole.GoesOnFrom(local);  // or this device's last copy has not arrived
    return hasGoneOnHere || isReplacedThere;
}

// ---- Single files that are lost. Each comes from where its last content lies, else from the newer copy. Its second one was tried already.

engine::Task<> SaveManager::ReplaceLostFiles() {
    std::vector<std::string> lost = mainAtomicFolder->FindLost();
    const auto takeLast = [this](const std::string& name, const std::optional<std::string>& copy) {
        return copy && mainAtomicFolder->WasWrittenLast(name, *copy) && mainAtomicFolder->Repair(name, *copy);
    };
    std::erase_if(lost, [&](const std::string& name) { return takeLast(name, backupManager->Find(name)); });
    if (lost.empty()) co_return;
    auto download = DownloadSaves();
    const auto saves = co_await download;
    const auto backupDate = engine::ParseDate(Stored().GetText(TIME_OF_BACKUP)), serverDate = engine::ParseDate(serverSave.label.timestamp);
    const bool isBackupNewer = backupDate && serverDate && *backupDate > *serverDate;
    for (const std::string& name : lost) {
        std::optional<std::string> copies[]{std::nullopt, backupManager->Find(name)};
        if (const auto online = saves.find(name); online != saves.end()) copies[0] = online->second;
        if (takeLast(name, copies[0])) continue;
        if (isBackupNewer) std::swap(copies[0], copies[1]);
        if (std::ranges::any_of(copies, [&](const auto& copy) { return copy && mainAtomicFolder->Repair(name, *copy); })) continue;
        if (mainAtomicFolder->Exists(name)) continue;  // who loads it keeps aside what is left of it
        TellOfLostFile(name, "No Backup");
        mainAtomicFolder->TryDeleteIfExists(name);
    }
}

// The whole save lacks what couldn't be read when it was made. Its last good copy still has an entry of its own.
engine::Task<std::map<std::string, std::string>> SaveManager::DownloadSaves() {
    std::map<std::string, std::string> saves;
    if (!serverSave.isKnown) co_return saves;
    auto download = onlineStorage->GetPlayfabUserData(DOWNLOAD_TRIES, {});
    const auto data = co_await download;
    if (!data) co_return saves;
    saves = PrepareToSavePackets(*data);
    saves.merge(ReadSingleFiles(*data));
    co_return saves;
}

void SaveManager::BackupGameSave() {
    std::vector<std::string> sound;
    for (const auto& [path, hash] : foldersFileHashes[mainAtomicFolder.get()])
        if (!hash.empty() && mainAtomicFolder->Exists(path)) sound.push_back(path);
    backupManager->BackupGameSave(*mainAtomicFolder, sound);
    Stored().SetText(TIME_OF_BACKUP, GetSaveTimeStamp());
}

// ---- Taking the backend's copy

engine::Task<bool> SaveManager::DownloadIfNeeded(bool mustDownload) {
    if (useLocalSaves) co_return true;
    // A device without a save must not begin a new game over one that it could not see.
    if (!serverSave.isKnown && !mustDownload && mainAtomicFolder->GetAllFileNames().empty()) {
        SocialPlatformsManager::DispatchPlayerSaveGameLoaded(false);
        co_return false;
    }
    if (!mustDownload && !IsLocalSaveInvalid()) {
        auto repair = ReplaceLostFiles();
        co_await repair;
        // What an earlier run has not brought there goes with the next upload.
        if (serverSave.files.checksum != CalculateFolderChecksum()) StageFiles(GetAllLocalSaves());
        co_return true;
    }
    AnalyticsWrapper::SendEvent("localSaveChecksumInvalid", {{"localChecksum", GetLocalStoredChecksum()}});
    auto download = onlineStorage->GetPlayfabUserData(DOWNLOAD_TRIES, {});
    const auto data = co_await download;
    if (!data || !TakeServerSave(*data, mustDownload)) {
        SocialPlatformsManager::DispatchPlayerSaveGameLoaded(false);
        co_return false;
    }
    ComputeAndStoreSaveGameInfo();
    if (LabelOfLocalSave().uploads.empty() || SaveCopy::LabelOfFiles(*data).checksum != CalculateFolderChecksum())
        StageFiles(GetAllLocalSaves());
    auto upload = UploadInBatchesAsync();
    if (!co_await upload) DebugTools::LogError("UploadAllLocalSaves Failed");  // it stays staged
    co_return true;
}

// Without a single file in the data, those on the device stay, unless the player has chosen the other account's save.
bool SaveManager::TakeServerSave(const std::map<std::string, services::UserDataRecord>& dataRecords, bool isChosen) {
    const auto saves = PrepareToSavePackets(dataRecords);
    if (saves.empty()) {
        DebugTools::LogError("GetPlayfabUserData: No playfab user data available,\nresult.Data is null");
        if (isChosen) PurgeLocalSaves();
        return true;
    }
    if (std::ranges::none_of(saves, [](const auto& save) { return Compression::HoldsRecord(save.second); })) {
        DebugTools::LogError("The backend's copy of the save can't be read.");
        return false;
    }
    const bool wasEmpty = mainAtomicFolder->GetAllFileNames().empty();
    if (!ReplaceAllLocalSaves(saves, SaveCopy::FindNewest(dataRecords))) return false;
    if (isChosen)
        backupManager->DeleteScenarioSaveFilesBackup(true);  // of the other account's parks
    else if (!wasEmpty)
        GameDialog::Notice("save__newer_copy__title", "save__newer_copy__message")->Show();
    if (SocialPlatformsManager* const account = SocialPlatformsManager::Instance()) account->CopyPlayerBasicInfoFromUserSave();
    return true;
}

bool SaveManager::ReplaceAllLocalSaves(const std::map<std::string, std::string>& newSaves, const SaveLabel& label) {
    // What waits to be uploaded is of the files that go, and perhaps of another account.
    DropRequests(*mainAtomicFolder, {});
    onlineStorage->ForgetStaged();
    foldersFileHashes.erase(mainAtomicFolder.get());
    return mainAtomicFolder->ReplaceAllLocalSaves(newSaves, engine::WriteRecord(label));
}

std::map<std::string, std::string> SaveManager::PrepareToSavePackets(const std::map<std::string, services::UserDataRecord>& dataRecords) {
    const std::map<std::string, std::string> files = SaveCopy::ReadWhole(dataRecords);
    return files.empty() ? ReadSingleFiles(dataRecords) : files;
}

// Older versions of the game split long values: the first part then begins with the number of parts.
std::map<std::string, std::string> SaveManager::ReadSingleFiles(const std::map<std::string, services::UserDataRecord>& dataRecords) {
    std::map<std::string, std::string> files;
    for (const auto& [key, record] : dataRecords) {
        const std::string file = key.substr(0, key.size() - std::min<size_t>(key.size(), 1));
        const bool isInOwnPlace = engine::IsSafePath(file) && std::ranges::count(file, '/') <= 1;
        if (!key.ends_with('0') || !file.ends_with(LOCAL_FILE_TYPE) || !isInOwnPlace) continue;
        std::string text = record.Value;
        int partCount = 1;
        if (!text.empty() && text[0] >= '0' && text[0] <= '9') {
            partCount = text[0] - '0';
            text.erase(0, 1);
        }
        for (int part = 1; part < partCount; ++part) {
            const auto next = dataRecords.find(file + std::to_string(part));
            if (next == dataRecords.end()) {
                DebugTools::LogError("MergeDownloadedPackets --- Error reading packets for: {0} - missing part {1}", file, part + 1);
                AnalyticsWrapper::SendCorruptedSaveEvent(key, "Merge Missing Part");
                break;
            }
            text += next->second.Value;
        }
        files[file] = std::move(text);
    }
    return files;
}

}  // namespace Kelvane::Orvo
