#include "game/SaveManager/SaveManager.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/codecs/Base64.h"
#include "engine/codecs/Hash.h"
#include "engine/core/Clock.h"
#include "engine/core/Workers.h"
#include "engine/files/Preferences.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/BackupManager.h"
#include "game/SaveManager/OnlineStorage.h"
#include "game/SaveManager/SaveData.h"
#include "game/Scenario/ScenarioManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr double FLUSH_PERIOD = 2;       // seconds from the begin of one burst of writes to that of the next
constexpr double REQUEST_PERIOD = 0.25;  // and from one write to the next
constexpr double UPLOAD_PERIOD = 300;    // whoever plays on with another device lacks no more than that

constexpr std::string_view SCENARIO_SPECIFIC_FILES[] = {
    FILENAME_ACHIEVEMENTS, FILENAME_CHALLENGE, FILENAME_MISSION, FILENAME_PARK, FILENAME_PARK_EXPANSIONS_STATES,
    FILENAME_PLAYER_GIFTING_INFO_SAVE_DATA, FILENAME_CUSTOM_GIFT, FILENAME_SHOP, FILENAME_SIMULATION, FILENAME_WORLD,
    FILENAME_CARD_INVENTORY, FILENAME_CUSTOM_PROP,
    // Those above, and the landmarks, are the water park's own too.
    FILENAME_LANDMARKS, FILENAME_SCENARIO_GOAL, FILENAME_SCENARIO, FILENAME_SCENARIO_RESEARCH, FILENAME_MARKETING};
constexpr size_t WATER_PARK_SPECIFIC_FILES = 13;

std::string HashOf(std::string_view text) { return engine::EncodeBase64(engine::Md5(text)); }

engine::Preferences& Stored() { return engine::Engine::Get().GetPreferences(); }

void RunAll(const std::vector<engine::Callback<>>& actions) {
    for (const auto& action : actions) action();
}

// While a friend's park is visited, only what the visit itself changes is saved.
bool IsSavedDuringVisits(std::string_view fileName) {
    return fileName == FILENAME_CARD_INVENTORY || fileName == FILENAME_WALLET || fileName == FILENAME_PLAYER_GIFTING_INFO_SAVE_DATA;
}

}  // namespace

SaveManager::SaveManager(engine::Files& f, std::shared_ptr<BackupManager> backups, std::shared_ptr<SocialPlatformsManager> social,
                         engine::Callback<> saveFailed, const std::string& defaultSavePath, const std::string& friendsSavePath,
                         const std::string& facebookSavePath)
    : files(f),
      backupManager(std::move(backups)),
      socialPlatformsManager(std::move(social)),
      onSaveFailed(std::move(saveFailed)),
      mainAtomicFolder(engine::Make<AtomicFolder>(f, defaultSavePath)),
      friendAtomicFolder(engine::Make<AtomicFolder>(f, friendsSavePath)),
      facebookControlFile(facebookSavePath),
      onlineStorage(engine::Make<OnlineStorage>()) {
    mainAtomicFolder->RecoverReplacement();
}

SaveManager::~SaveManager() = default;

bool SaveManager::IsScenarioSpecific(std::string_view fileName) { return std::ranges::count(SCENARIO_SPECIFIC_FILES, fileName) > 0; }
bool SaveManager::IsWaterParkSpecific(std::string_view fileName) {
    return std::ranges::count(std::span(SCENARIO_SPECIFIC_FILES).first(WATER_PARK_SPECIFIC_FILES), fileName) > 0;
}
bool SaveManager::IsScenarioSaveFile(std::string_view fileName) {
    return fileName == FILENAME_SCENARIO || fileName == FILENAME_SCENARIO_GOAL || fileName == FILENAME_SCENARIO_RESEARCH;
}

// ---- Its life

void SaveManager::Initialize() {
    std::string marker;
    if (files.Read(facebookControlFile, marker))
        facebookControlIsConnected = !marker.empty();
    else
        files.Write(facebookControlFile, "");
    StartQueueTask();
    isInitialized = true;
}

void SaveManager::StartQueueTask() {
    if (!queuedSavesHandler.IsRunning()) queuedSavesHandler = engine::StartTask(HandleQueuedSaves());
}

void SaveManager::Start(bool shouldUseLocalSaves, engine::Callback<> next) {
    useLocalSaves = shouldUseLocalSaves;
    Stop();  // nothing is written while the files may still be replaced
    startHandler.Stop();
    startHandler = engine::StartTask(ChooseSaveAndBegin(std::move(next)));
}

// After a failed write the task had ended; what waits is tried again.
void SaveManager::StartWithoutDownloading() {
    isQueueProcessingEnabled = true;
    if (isInitialized) StartQueueTask();
}

void SaveManager::Stop() { isQueueProcessingEnabled = false; }

void SaveManager::Terminate() {
    Stop();
    queuedSavesHandler.Stop();
    startHandler.Stop();
    for (const auto& folder : {mainAtomicFolder, friendAtomicFolder}) DropRequests(*folder, {});
    isInitialized = false;
}

void SaveManager::Freeze() {
    if (std::exchange(isFrozen, true)) return;
    wasStoppedBeforeFreeze = !isQueueProcessingEnabled;
    Stop();
}

void SaveManager::Unfreeze() {
    if (!std::exchange(isFrozen, false)) return;
    isQueueProcessingEnabled = !wasStoppedBeforeFreeze;
}

// ---- From a record to the queue

bool SaveManager::IsAllowedToSave(const SaveRecord& saveData, bool forceSave) const {
    if (isFrozen) return false;
    if (forceSave) return true;
    return isAllowedToSave && (!SystemManager::IsVisitingFriendPark() || IsSavedDuringVisits(saveData.SAVE_PATH()));
}

std::string SaveManager::ContextFolder(std::string_view fileName) {
    if (SystemManager::IsPlayingScenario() && IsScenarioSpecific(fileName)) return ScenarioManager::GetCurrentScenarioIdentificationName();
    if (SystemManager::IsPlayingWaterPark() && IsWaterParkSpecific(fileName)) return WATER_PARK_SAVE_FOLDER_PATH;
    return {};
}

void SaveManager::Save(SaveRecord& saveData, bool forceSave, const std::optional<std::string>& rootFolder, engine::Callback<> onSuccess,
                       engine::Callback<> onFail) {
    std::string path = saveData.SAVE_PATH();
    if (path.empty() || !IsAllowedToSave(saveData, forceSave)) {
        onFail();
        return;
    }
    const std::string context = IsScenarioSaveFile(path) ? ScenarioManager::GetCurrentScenarioIdentificationName() : ContextFolder(path);
    if (!context.empty()) path = engine::JoinPath(context, path);
    if (rootFolder) path = engine::JoinPath(*rootFolder, path);
    CreateSaveRequest(saveData, mainAtomicFolder, forceSave, std::move(onSuccess), std::move(onFail), path);
}

void SaveManager::SaveFriend(SaveRecord& saveData) {
    const std::string path = saveData.SAVE_PATH();
    if (path.empty()) return DebugTools::LogError("[SaveFriend] SAVE_PATH is null, not saving (class SaveData).");
    CreateSaveRequest(saveData, friendAtomicFolder, false, {}, {}, path);
}

void SaveManager::PurgeRequestQueue() {
    for (const SaveRequest& request : std::exchange(saveRequests, {})) RunAll(request.FailedActions);
}

SaveManager::SaveRequest* SaveManager::FindRequest(const AtomicFolder& folder, const std::string& path) {
    for (SaveRequest& request : saveRequests)
        if (request.Folder.get() == &folder && request.SaveFilePath == path) return &request;
    return nullptr;
}

void SaveManager::CreateSaveRequest(SaveRecord& saveData, const std::shared_ptr<AtomicFolder>& folder, bool forceSave,
                                    engine::Callback<> onSuccess, engine::Callback<> onFail, const std::string& path) {
    if (!isQueueProcessingEnabled) {
        onFail();
        return;
    }
    SaveRequest request;
    request.JsonString = saveData.ToJson();
    request.CheckSum = HashOf(request.JsonString);
    // What counts is the text that the file will hold once all before this one is written.
    SaveRequest* waiting = FindRequest(*folder, path);
    if (!waiting && writing && writing->Folder == folder && writing->SaveFilePath == path) waiting = writing.get();
    if (waiting && waiting->CheckSum == request.CheckSum) {
        waiting->SuccessActions.push_back(std::move(onSuccess));
        waiting->FailedActions.push_back(std::move(onFail));
        return;
    }
    if (!waiting && ReadFileHash(*folder, path) == request.CheckSum) {
        onSuccess();
        return;
    }
    request.SaveFilePath = path;
    request.SavePath = saveData.SAVE_PATH();
    request.Folder = folder;
    request.ShouldUploadOnline = folder == mainAtomicFolder && saveData.ShouldSaveToPlayFab();
    request.ForceSave = forceSave;
    request.SuccessActions.push_back(std::move(onSuccess));
    request.FailedActions.push_back(std::move(onFail));
    QueueSaveRequest(std::move(request));
}

void SaveManager::QueueSaveRequest(SaveRequest request) {
    SaveRequest* const earlier = FindRequest(*request.Folder, request.SaveFilePath);
    if (!earlier) {
        saveRequests.push_back(std::move(request));
        return;
    }
    const auto putInFront = [](std::vector<engine::Callback<>>& newer, std::vector<engine::Callback<>>& older) {
        newer.insert(newer.begin(), older.begin(), older.end());
    };
    putInFront(request.SuccessActions, earlier->SuccessActions);
    putInFront(request.FailedActions, earlier->FailedActions);
    *earlier = std::move(request);
}

// ---- From the queue to the files

engine::Task<> SaveManager::HandleQueuedSaves() {
    double lastBurst = engine::Clock::UnscaledTime(), lastWrite = lastBurst, lastUpload = lastBurst;
    while (true) {
        if (saveRequests.empty() || !isQueueProcessingEnabled) {
            co_await engine::NextFrame();
            continue;
        }
        co_await engine::RealSeconds(static_cast<float>(lastBurst + FLUSH_PERIOD - engine::Clock::UnscaledTime()));
        lastBurst = engine::Clock::UnscaledTime();
        while (!saveRequests.empty() && isQueueProcessingEnabled) {
            co_await engine::RealSeconds(static_cast<float>(lastWrite + REQUEST_PERIOD - engine::Clock::UnscaledTime()));
            if (saveRequests.empty() || !isQueueProcessingEnabled) break;
            lastWrite = engine::Clock::UnscaledTime();
            auto write = TryExecuteSaveRequest();
            if (co_await write) continue;
            onSaveFailed();  // the player decides how to go on; what waits stays
            co_return;
        }
        if (lastBurst > lastUpload + UPLOAD_PERIOD && CanUploadData(false)) {
            lastUpload = lastBurst;
            UploadSaves();
        }
    }
}

engine::Task<bool> SaveManager::TryExecuteSaveRequest() {
    const auto request = std::make_shared<SaveRequest>(std::move(saveRequests.front()));
    saveRequests.pop_front();
    writing = request;
    const auto announce = Stored().PrepareFlush([&] { AnnounceChange(*request->Folder, request->SaveFilePath); });
    const auto written = std::make_shared<AtomicFolder::Written>();
    request->TakeOutcome = [r = request.get(), written] { return r->Folder->FinishWrite(r->SaveFilePath, *written); };
    auto write = engine::InBackground([=, work = request->Folder->PrepareWrite(request->JsonString, request->SaveFilePath, true)] {
        announce();
        *written = work();
    });
    co_await write;
    co_return writing != request || FinishWriting();
}

// Whoever comes first, the task or a call that could not wait for it.
bool SaveManager::FinishWriting() {
    const auto request = std::exchange(writing, nullptr);
    return !request || FinishSaveRequest(*request, request->TakeOutcome());
}

bool SaveManager::FinishSaveRequest(const SaveRequest& request, bool wasWritten) {
    if (wasWritten) {
        StoreFileHash(*request.Folder, request.SaveFilePath, request.CheckSum);
        if (request.Folder == mainAtomicFolder)
            engine::Workers::Run([store = Stored().PrepareFlush([&] { StageWrittenFile(request); })] { store(); });
        RunAll(request.SuccessActions);
        return true;
    }
    DebugTools::LogError("Failed to save \"" + request.SavePath + "\".");
    // It waits behind the others for another try, when the player goes on or the game ends. A newer one takes its place.
    if (!FindRequest(*request.Folder, request.SaveFilePath)) {
        SaveRequest& again = saveRequests.emplace_back(request);
        again.SuccessActions = again.FailedActions = {};
        again.TakeOutcome = {};
    }
    RunAll(request.FailedActions);
    return false;
}

void SaveManager::WriteQueue() {
    if (!isQueueProcessingEnabled) return;
    onWriteQueue();
    engine::Workers::Finish();
    bool areAllWritten = FinishWriting();  // first: one that waits may be newer than the one being written
    // Each once: one that fails goes back into the queue and holds up none of the others.
    for (size_t left = saveRequests.size(); left && !saveRequests.empty(); --left) {
        const SaveRequest request = std::move(saveRequests.front());
        saveRequests.pop_front();
        AnnounceChange(*request.Folder, request.SaveFilePath);
        areAllWritten &= FinishSaveRequest(request, request.Folder->WriteAndCompress(request.JsonString, request.SaveFilePath, true));
    }
    if (!areAllWritten) onSaveFailed();
}

// A deleted file must not come back from a write that was still under way.
void SaveManager::DropRequests(const AtomicFolder& folder, const std::string& path) {
    std::erase_if(saveRequests,
                  [&](const SaveRequest& r) { return r.Folder.get() == &folder && (path.empty() || r.SaveFilePath == path); });
    if (!writing || writing->Folder.get() != &folder || (!path.empty() && writing->SaveFilePath != path)) return;
    engine::Workers::Finish();
    writing->Folder->ForgetText(writing->SaveFilePath);
    foldersFileHashes[&folder].erase(writing->SaveFilePath);
    writing = nullptr;
}

// ---- What the files hold

std::string SaveManager::ReadFileHash(const AtomicFolder& folder, const std::string& path) const {
    const auto hashes = foldersFileHashes.find(&folder);
    if (hashes == foldersFileHashes.end()) return {};
    const auto hash = hashes->second.find(path);
    return hash == hashes->second.end() ? std::string() : hash->second;
}

void SaveManager::StoreFileHash(const AtomicFolder& folder, const std::string& path, const std::string& hash) {
    foldersFileHashes[&folder][path] = hash;
}

}  // namespace Kelvane::Orvo
