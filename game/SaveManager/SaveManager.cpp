/*
 * Turns records into JSON texts, queues at most one for each file and writes the queue in steps.
 * BeginStep() moves the queue into `writing` and gives the work, and FinishStep() notes the
 * outcome and runs the callbacks. HandleQueuedSaves() does this with a worker from frame to frame,
 * WriteQueue() at once on the calling thread. The hashes of the last texts let an unchanged record
 * skip its file. Initialize() starts the task, but requests fail until queue processing is
 * enabled.
 */
#include "game/SaveManager/SaveManager.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/codecs/Base64.h"
#include "engine/codecs/Hash.h"
#include "engine/core/Clock.h"
#include "engine/core/Workers.h"
#include "engine/files/Preferences.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/BackupManager.h"
#include "game/SaveManager/OnlineStorage.h"
#include "game/SaveManager/SaveData.h"
#include "game/Scenario/ScenarioManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr double FLUSH_PERIOD = 2;     // seconds from the begin of one step to that of the next
constexpr double UPLOAD_PERIOD = 300;  // whoever plays on with another device lacks no more than that

std::string HashOf(std::string_view text) { return engine::EncodeBase64(engine::Md5(text)); }

engine::Preferences& Stored() { return engine::Engine::Get().GetPreferences(); }

void RunAll(const std::vector<engine::Callback<>>& actions) {
    for (const auto& action : actions) action();
}

// A friend's park is not the player's own: all that may change there are their cards, and what is theirs everywhere.
bool IsSavedDuringVisits(const SaveRecord& record) {
    return record.Owner() == Whose::Player || record.SAVE_PATH() == FILENAME_CARD_INVENTORY;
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
    for (const auto& folder : {mainAtomicFolder, friendAtomicFolder}) folder->Recover();
}

SaveManager::~SaveManager() = default;

// ---- Its life

void SaveManager::Initialize() {
    // An empty marker stands for no social login. Where the file can't be read, an empty one is
    // written and the flag stays as it was, false at first.
    std::string marker;
    if (files.Read(facebookControlFile, marker))
        facebookControlIsConnected = !marker.empty();
    else
        files.Write(facebookControlFile, "");
    StartQueueTask();
    isInitialized = true;
}

void SaveManager::StartQueueTask() {
    // Two tasks at once could begin a step while `writing` still holds the other's, whose outcome
    // would then be lost.
    if (!queuedSavesHandler.IsRunning()) queuedSavesHandler = engine::StartTask(HandleQueuedSaves());
}

void SaveManager::Start(bool shouldUseLocalSaves, engine::Callback<> next) {
    useLocalSaves = shouldUseLocalSaves;
    Stop();  // nothing is written while the files may still be replaced
    // A choice still under way from an earlier call ends here, so that two never run side by side.
    startHandler.Stop();
    startHandler = engine::StartTask(ChooseSaveAndBegin(std::move(next)));
}

// After a failed write the task had ended; what waits is tried again.
void SaveManager::StartWithoutDownloading() {
    isQueueProcessingEnabled = true;
    if (isInitialized) StartQueueTask();
}

// Only the flag changes: a step that a worker has is still finished, what waits stays in the
// queue, and new requests fail at once in CreateSaveRequest().
void SaveManager::Stop() { isQueueProcessingEnabled = false; }

void SaveManager::Terminate() {
    Stop();
    queuedSavesHandler.Stop();
    startHandler.Stop();
    // An empty path stands for all requests of the folder. Callbacks of requests that only waited
    // don't run, so whoever needs those files calls WriteQueue() first, while the queue is still
    // enabled.
    for (const auto& folder : {mainAtomicFolder, friendAtomicFolder}) DropRequests(*folder, {});
    isInitialized = false;
}

void SaveManager::Freeze() {
    // A second call must not note the state that the first one made: it would find the queue
    // stopped, and Unfreeze() would leave it so.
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
    // Asked after the freeze but before the rest, so a forced save passes both PreventSaves() and
    // the limits of a visit.
    if (forceSave) return true;
    return isAllowedToSave && (!SystemManager::IsVisitingFriendPark() || IsSavedDuringVisits(saveData));
}

std::string SaveManager::FolderOfPark() {
    if (SystemManager::IsPlayingScenario()) return ScenarioManager::GetCurrentScenarioIdentificationName();
    return SystemManager::IsPlayingWaterPark() ? WATER_PARK_SAVE_FOLDER_PATH : "";
}

std::string SaveManager::PathOf(const SaveRecord& record) {
    const std::string path = record.SAVE_PATH();
    // Records of the player and of the main park keep their bare name, wherever the player is.
    // Those of a scenario go below its name without a check that one is being played, as they are
    // also used on the map.
    if (record.Owner() == Whose::EachPark) return WithContext(path);
    return record.Owner() == Whose::Scenario ? engine::JoinPath(ScenarioManager::GetCurrentScenarioIdentificationName(), path) : path;
}

void SaveManager::Save(SaveRecord& saveData, bool forceSave, const std::optional<std::string>& rootFolder, engine::Callback<> onSuccess,
                       engine::Callback<> onFail) {
    if (saveData.SAVE_PATH().empty() || !IsAllowedToSave(saveData, forceSave)) {
        onFail();
        return;
    }
    // This only logs: the request is still made, and without a root folder it is for the main
    // park's own file.
    if (saveData.Owner() == Whose::MainPark && SystemManager::IsIn(Parks::Scenario | Parks::Water))
        DebugTools::LogError("{0} belongs to the main park, and another one saves it", saveData.SAVE_PATH());
    std::string path = PathOf(saveData);
    // The root folder goes in front of the park's own: "Backup" and "WaterPark/Park.gd" give
    // "Backup/WaterPark/Park.gd".
    if (rootFolder) path = engine::JoinPath(*rootFolder, path);
    CreateSaveRequest(saveData, mainAtomicFolder, std::move(onSuccess), std::move(onFail), path);
}

void SaveManager::SaveFriend(SaveRecord& saveData) {
    const std::string path = saveData.SAVE_PATH();
    if (path.empty()) return DebugTools::LogError("[SaveFriend] SAVE_PATH is null, not saving (class SaveData).");
    CreateSaveRequest(saveData, friendAtomicFolder, {}, {}, path);
}

void SaveManager::PurgeRequestQueue() {
    // The queue is emptied before the callbacks run, so one that saves again doesn't change the
    // list that is walked here.
    for (const SaveRequest& request : std::exchange(saveRequests, {})) RunAll(request.FailedActions);
}

SaveManager::SaveRequest* SaveManager::FindRequest(const AtomicFolder& folder, const std::string& path) {
    // The queue comes first, as its request is newer than one a worker has. The pointer that is
    // answered holds only until that list changes.
    for (std::vector<SaveRequest>* const requests : {&saveRequests, writing ? &writing->requests : nullptr})
        if (requests)
            for (SaveRequest& request : *requests)
                if (request.IsFor(folder, path)) return &request;
    return nullptr;
}

void SaveManager::CreateSaveRequest(SaveRecord& saveData, const std::shared_ptr<AtomicFolder>& folder, engine::Callback<> onSuccess,
                                    engine::Callback<> onFail, const std::string& path) {
    if (!isQueueProcessingEnabled || !engine::IsSafePath(path)) {
        onFail();
        return;
    }
    SaveRequest request;
    // The text is made now, not when it is written: later changes to the record need a save of
    // their own.
    request.JsonString = saveData.ToJson();
    request.CheckSum = HashOf(request.JsonString);
    // What counts is the text that the file will hold once all before this one is written.
    SaveRequest* const waiting = FindRequest(*folder, path);
    if (waiting && waiting->CheckSum == request.CheckSum) {
        waiting->SuccessActions.push_back(std::move(onSuccess));
        waiting->FailedActions.push_back(std::move(onFail));
        return;
    }
    // The file's hash counts only when nothing is on its way. Say the file holds A, B waits, and A
    // is saved again: taken as done, B would still be written over it. So A is queued and takes
    // B's place.
    if (!waiting && ReadFileHash(*folder, path) == request.CheckSum) {
        onSuccess();
        return;
    }
    request.SaveFilePath = path;
    request.SavePath = saveData.SAVE_PATH();
    request.Folder = folder;
    request.ShouldUploadOnline = folder == mainAtomicFolder && saveData.ShouldSaveToPlayFab();
    request.SuccessActions.push_back(std::move(onSuccess));
    request.FailedActions.push_back(std::move(onFail));
    QueueSaveRequest(std::move(request));
}

void SaveManager::QueueSaveRequest(SaveRequest request) {
    // Only the queue is searched: a request that a worker has can't be replaced any more, so a
    // file may have one there and a newer one here.
    const auto earlier =
        std::ranges::find_if(saveRequests, [&](const SaveRequest& r) { return r.IsFor(*request.Folder, request.SaveFilePath); });
    if (earlier == saveRequests.end()) {
        saveRequests.push_back(std::move(request));
        return;
    }
    const auto putInFront = [](std::vector<engine::Callback<>>& newer, std::vector<engine::Callback<>>& older) {
        newer.insert(newer.begin(), older.begin(), older.end());
    };
    // Older callbacks run first: [a] waiting and [b] new give [a, b]. All of them hear the outcome
    // of the newest text.
    putInFront(request.SuccessActions, earlier->SuccessActions);
    putInFront(request.FailedActions, earlier->FailedActions);
    *earlier = std::move(request);
}

// ---- From the queue to the files

engine::Task<> SaveManager::HandleQueuedSaves() {
    double lastStep = engine::Clock::UnscaledTime(), lastUpload = lastStep;
    while (true) {
        co_await engine::NextFrame();
        const double now = engine::Clock::UnscaledTime();
        // The period counts from the begin of the last step: after one at 10.0 that took 0.5
        // seconds, the next may begin at 12.0. After a longer pause the first request is written
        // in the next frame.
        if (saveRequests.empty() || !isQueueProcessingEnabled || now < lastStep + FLUSH_PERIOD) continue;
        lastStep = now;
        auto write = WriteStep();
        if (!co_await write) {
            onSaveFailed();  // the player decides how to go on; what waits stays
            co_return;
        }
        // Asked only after a step that was written, so an idle game uploads nothing from here.
        // Where an upload isn't allowed, `lastUpload` stays and the next step asks again.
        if (lastStep > lastUpload + UPLOAD_PERIOD && CanUploadData(false)) {
            lastUpload = lastStep;
            UploadSaves();
        }
    }
}

// Gives the writing of all that waits as closed work for a worker.
std::function<void()> SaveManager::BeginStep() {
    // Must come before the queue is read, so that what the listeners save now is part of this
    // step.
    onWriteQueue();
    std::map<std::shared_ptr<AtomicFolder>, AtomicFolder::Texts> contents;
    for (const SaveRequest& request : saveRequests) contents[request.Folder][request.SaveFilePath] = request.JsonString;
    std::vector<std::function<void()>> works;
    std::vector<std::function<bool()>> notes;
    for (auto& [folder, texts] : contents) {
        // Shared by both closures: the worker fills it, and the note reads it once the worker is
        // done.
        const auto written = std::make_shared<AtomicFolder::Written>();
        works.push_back([written, write = folder->PrepareWrite(std::move(texts))] { *written = write(); });
        notes.push_back([written, folder = folder] { return folder->FinishWrite(*written); });
    }
    // The queue is taken only after its texts were copied, as the requests keep theirs for another
    // try. One folder that fails makes the step fail, but &= still lets the others take note.
    writing = std::make_shared<Step>(Step{std::exchange(saveRequests, {}), [notes] {
                                              bool isWritten = true;
                                              for (const auto& note : notes) isWritten &= note();
                                              return isWritten;
                                          }});
    return [works] {
        for (const auto& work : works) work();
    };
}

engine::Task<bool> SaveManager::WriteStep() {
    auto write = engine::InBackground(BeginStep());
    const auto step = writing;
    co_await write;
    // While this waited, WriteQueue() or DropRequests() may have finished the step. Then `writing`
    // is empty or holds another one, which is not this task's to finish, and the outcome was dealt
    // with there.
    co_return writing != step || FinishStep();
}

// Whoever comes first, the task or a call that could not wait for it.
bool SaveManager::FinishStep() {
    // Taken out first, so a step is finished once only, and FindRequest() below sees nothing but
    // the queue.
    const std::shared_ptr<Step> step = std::exchange(writing, nullptr);
    if (!step) return true;
    const bool isWritten = step->finish();
    for (const SaveRequest& request : step->requests) {
        // After a failure the hash is emptied: no text has that one, so saving the same text again
        // isn't mistaken for done.
        StoreFileHash(*request.Folder, request.SaveFilePath, isWritten ? request.CheckSum : "");
        if (isWritten) continue;
        DebugTools::LogError("Failed to save \"" + request.SavePath + "\".");
        AnalyticsWrapper::SendEvent("saveFailed", {{"savePath", request.SavePath}, {"isForceSave", false}});
        // It waits for another try, when the player goes on or the game ends, unless a newer one does.
        if (FindRequest(*request.Folder, request.SaveFilePath)) continue;
        SaveRequest& again = saveRequests.emplace_back(request);
        // The callbacks hear of the failure below; kept here too, they would run a second time
        // after the next try.
        again.SuccessActions = again.FailedActions = {};
    }
    if (isWritten) engine::Workers::Run([store = Stored().PrepareFlush([&] { StageWrittenFiles(step->requests); })] { store(); });
    // Last of all, so that a callback that saves again finds the hashes and the queue up to date.
    for (const SaveRequest& request : step->requests) RunAll(isWritten ? request.SuccessActions : request.FailedActions);
    return isWritten;
}

void SaveManager::WriteQueue() {
    if (!isQueueProcessingEnabled) return;
    // The worker must be through before FinishStep() reads its outcome.
    engine::Workers::Finish();
    FinishStep();  // what fails here is tried once more
    // The first call moves the queue into `writing`, the second writes it right here.
    BeginStep()();
    if (!FinishStep()) onSaveFailed();
}

// A deleted file must not come back from a write that was still under way.
void SaveManager::DropRequests(const AtomicFolder& folder, const std::string& path) {
    const auto isDropped = [&](const SaveRequest& r) { return path.empty() ? r.Folder.get() == &folder : r.IsFor(folder, path); };
    if (writing && std::ranges::any_of(writing->requests, isDropped)) {
        engine::Workers::Finish();
        FinishStep();
    }
    // Comes after FinishStep(), which may have put a failed request for this file back into the
    // queue.
    std::erase_if(saveRequests, isDropped);
}

// ---- What the files hold

std::string SaveManager::ReadFileHash(const AtomicFolder& folder, const std::string& path) const {
    // Empty for a file whose hash was not stored in this run, which makes its next save write it.
    const auto hashes = foldersFileHashes.find(&folder);
    if (hashes == foldersFileHashes.end()) return {};
    const auto hash = hashes->second.find(path);
    return hash == hashes->second.end() ? std::string() : hash->second;
}

void SaveManager::StoreFileHash(const AtomicFolder& folder, const std::string& path, const std::string& hash) {
    foldersFileHashes[&folder][path] = hash;
}

}  // namespace Kelvane::Orvo
