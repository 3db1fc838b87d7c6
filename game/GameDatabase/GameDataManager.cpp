/*
 * Looks after the downloaded version of the game data on the device. Initialize checks what
 * earlier runs left, UseUpdatedTables offers it to the game, and DownloadUpdate fetches a newer
 * version, builds it in the cache folder and swaps it in for the valid one. The versions are
 * shared state that decides whether tables are used or fetched, while a count of failed starts in
 * the preferences can bar them from use. Errors found before analytics is ready wait in a queue
 * for SendReports.
 */
#include "game/GameDatabase/GameDataManager.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/app/Engine.h"
#include "engine/core/PerRun.h"
#include "engine/files/Preferences.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/GameServiceFacade.h"
#include "game/Backend/TitleDataManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/DirectoryInfoExtensions.h"
#include "game/Core/Time/Coroutine.h"
#include "game/GameDatabase/PathTransformingProvider.h"
#include "game/GameDatabase/UserSettingsData.h"
#include "game/GameDatabase/VersionInfoSaveData.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/SaveManager/Compression.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/PlayFabRecords.h"

namespace Kelvane::Orvo {
namespace {

// Both hold a version: the list of its tables, and a folder with a JSON file for each.
constexpr const char *VALID_FOLDER = "GameData", *CACHE_FOLDER = "CacheData";  // in use, and being put together
constexpr const char* VERSION_INFO = "VersionInfo";

constexpr const char* FAILED_STARTS = "DownloadedDataFailedStarts";
constexpr int32_t MOST_FAILED_STARTS = 3;

const Version& NonDownloadedVersion() {
    // Stands for "nothing downloaded". Its major number differs from that of the embedded version,
    // so Fits refuses it without a case of its own.
    static const Version version = *Version::Parse("0.0");
    return version;
}
struct Versions {
    Version validated = NonDownloadedVersion(), validatedAtStart = NonDownloadedVersion();
    std::optional<Version> online;
};
engine::PerRun<Versions> versions;

struct Report {
    const char* eventName;
    std::string message;
};
engine::PerRun<std::vector<Report>> reports;  // made before the login, when nobody can hear them

void ReportError(const char* eventName, const std::string& message) {
    // Queued first in any case, so that once analytics is ready the earlier reports go out before
    // this one.
    reports->push_back({eventName, message});
    if (const AnalyticsWrapper* const analytics = AnalyticsWrapper::Instance(); analytics && analytics->WasInitialized())
        GameDataManager::SendReports();
}

engine::Files& DataFiles() { return engine::Engine::Get().GetHost().DataFiles(); }

std::optional<std::string> ReadFile(std::string_view path) {
    std::string text;
    return DataFiles().Read(path, text) ? std::optional(std::move(text)) : std::nullopt;
}
std::string ListOf(const char* folder) { return engine::JoinPath(folder, VERSION_INFO) + ".json"; }
// Keys come from outside; the files refuse a path that leads out of their folder.
std::string PathOf(const char* folder, std::string_view key) {
    // The path has no ending: code here that reads or writes files adds ".json" itself, while
    // UseUpdatedTables hands the bare path to its provider.
    return PathTransformingProvider::Join(std::string(folder) + "/Tables", GameDatabaseList::GetNormalizedEntryKey(key));
}

std::optional<VersionInfoSaveData> ReadVersionInfo(const std::string& text) {
    VersionInfoSaveData info(*TitleDataManager::Instance());
    // An empty list must fail here, because IsStorageComplete would find nothing missing in it and
    // call it complete. The hash shows whether the list itself is as it was published.
    const bool isWhole = engine::ReadRecord(text, info) && !info.IndexedEntries().empty() && info.Hash() == info.ComputeHash();
    return isWhole ? std::optional(std::move(info)) : std::nullopt;
}

bool HasTable(const char* folder, const VersionInfoSaveData::Entry& entry) {
    const auto text = ReadFile(PathOf(folder, entry.key) + ".json");
    // The hash is taken of the plain text, so FillCache has to store the tables decompressed.
    return text && TitleDataManager::ComputeHash(*text) == entry.hash;
}

bool IsStorageComplete(const char* folder, const VersionInfoSaveData& info) {
    std::string missing;
    // Goes through all entries instead of stopping at the first bad one, so that one report names
    // every missing table.
    for (const auto& [key, entry] : info.IndexedEntries())
        if (!HasTable(folder, entry)) missing += "\n" + key;
    if (missing.empty()) return true;
    DebugTools::LogError("Game data: tables are missing or not the published ones:" + missing);
    ReportError("databaseLogError", "missing entries: " + missing);
    return false;
}

// Puts a version together from the tables that have come and those of the version before.
bool FillCache(const VersionInfoSaveData& info, const DataEntries& received) {
    // Leftovers of an interrupted attempt would otherwise mix with the new version.
    DataFiles().DeleteFolder(CACHE_FOLDER);
    for (const auto& [key, entry] : info.IndexedEntries()) {
        const auto table = received.find(key);
        // A table that did not come is taken from the version in use. If it isn't there either, or
        // is out of date, the loop goes on regardless; the check at the end compares each hash and
        // turns the cache down.
        const auto text = table == received.end() ? ReadFile(PathOf(VALID_FOLDER, key) + ".json")
                                                  : std::optional(Compression::Decompress64String(table->second));
        if (text && !DataFiles().Write(PathOf(CACHE_FOLDER, key) + ".json", *text)) return false;
    }
    // The list is written after its tables, and all of them are then read back from the files, so
    // a table that was stored wrongly is noticed before the swap.
    return DataFiles().Write(ListOf(CACHE_FOLDER), engine::WriteRecord(info)) && IsStorageComplete(CACHE_FOLDER, info);
}

bool Fits(const Version& version) {
    const Version& embedded = GameDataManager::EmbeddedDatabaseVersion();
    // A download must share the major number and be newer than the embedded tables. With 91.2
    // embedded, 91.3 fits, while 91.2 and 92.0 do not.
    return UserSettingsData::GetDatabaseSource() == DatabaseSource::Online && version.Major() == embedded.Major() && version > embedded;
}

std::vector<std::string> KeysOf(const auto& entries) {
    std::vector<std::string> keys;
    for (const auto& entry : entries) keys.push_back(entry.first);
    return keys;
}

// Tables may be as published and still bring the game down. When it did not get as far as a park with them several times in a row, the ones
// that come with the game serve until others are published.
int32_t FailedStarts() { return engine::Engine::Get().GetPreferences().GetInt(FAILED_STARTS); }
void SetFailedStarts(int32_t count) {
    engine::Preferences& preferences = engine::Engine::Get().GetPreferences();
    preferences.SetInt(FAILED_STARTS, count);
    // Written out at once: the count has to outlive a crash in the seconds that follow.
    preferences.Flush();
}

engine::Task<> CountStart() {
    // The start counts as failed in advance and is cleared once loading is over. If the game ends
    // while loading three times in a row, the count stays at 3 and the fourth start does without
    // the downloaded tables.
    SetFailedStarts(FailedStarts() + 1);
    // The loading view has to be up when the wait begins; otherwise the condition holds straight
    // away and the count is cleared too early.
    co_await engine::Until([] { return !ViewManager::Instance().IsActiveView(View::InterstitialLoadingView); });
    SetFailedStarts(0);
}

}  // namespace

// ---- Versions

const Version& GameDataManager::EmbeddedDatabaseVersion() {
    static const Version version = *Version::Parse("91.2");
    return version;
}
const Version& GameDataManager::ValidatedDatabaseVersion() { return versions->validated; }
const Version& GameDataManager::ValidatedDatabaseVersionAtStart() { return versions->validatedAtStart; }
const std::optional<Version>& GameDataManager::OnlineDatabaseVersion() { return versions->online; }
void GameDataManager::SetOnlineDatabaseVersion(const Version& version) { versions->online = version; }

std::string GameDataManager::GetVersionInformation() {
    // A download ends before anybody can ask, so none is cached.
    return "Ebd=" + EmbeddedDatabaseVersion().ToString() + ", Vld=" + ValidatedDatabaseVersion().ToString() + ", Chd=none";
}

// ---- The tables on the device

void GameDataManager::Initialize() {
    DirectoryInfoExtensions::RecoverFolder(DataFiles(), VALID_FOLDER);
    // Having no folder is the normal state before a first download: the version stays 0.0 and
    // nothing is reported.
    if (!DataFiles().FolderExists(VALID_FOLDER)) return;
    // A list that can't be read becomes empty text, which ReadVersionInfo refuses, so it ends in
    // the same branch as a damaged one.
    const auto info = ReadVersionInfo(ReadFile(ListOf(VALID_FOLDER)).value_or(""));
    if (info && IsStorageComplete(VALID_FOLDER, *info)) {
        versions->validated = versions->validatedAtStart = *info->DatabaseVersion();
    } else {
        constexpr const char* REASON = "The downloaded game data is damaged and goes.";
        DebugTools::LogError(REASON);
        ReportError("databaseGenericError", REASON);
        ClearValidated();
    }
}

void GameDataManager::SendReports() {
    // The queue is emptied before the first report is sent, so none goes out twice, and a report
    // made meanwhile lands in the new queue.
    for (const Report& report : std::exchange(*reports, {})) AnalyticsEvent::ReportError(report.eventName, report.message);
}

void GameDataManager::ClearValidated() {
    for (const char* const folder : {VALID_FOLDER, CACHE_FOLDER}) DataFiles().DeleteFolder(folder);
    // The version at start stays as it was, so the status report can still tell both.
    versions->validated = NonDownloadedVersion();
}

std::shared_ptr<IGameDataProvider> GameDataManager::UseUpdatedTables() {
    // Giving up leaves the count untouched, as CountStart isn't started then. It stays at the
    // limit until DownloadUpdate resets it.
    if (!Fits(versions->validated) || FailedStarts() >= MOST_FAILED_STARTS) return nullptr;
    engine::StartTask(CountStart());
    return std::make_shared<PathTransformingProvider>([](std::string_view key) { return PathOf(VALID_FOLDER, key); },
                                                      std::make_shared<QuelmResourceProvider>(&ReadFile));
}

// ---- Downloading

bool GameDataManager::IsUpdatePublished() { return versions->online && Fits(*versions->online) && *versions->online > versions->validated; }

// Whatever goes wrong, the game goes on with the tables that it has, and tries again at the next start.
static bool Refuse(void (*report)(), const std::string& reason) {
    DebugTools::LogError("The newer game data is not taken: " + reason);
    AnalyticsEvent::ReportError("databaseStatusUploadReport", reason);
    report();
    return false;
}

engine::Task<bool> GameDataManager::DownloadUpdate(bool withAllTables) {
    using Answer = Coroutine<DataEntries, services::PlayFabError>;
    // Needs a published version, so ask IsUpdatePublished first. It is copied because the shared
    // value may be set anew while this task waits for the backend.
    const Version version = *versions->online;
    Answer list([](auto onSuccess, auto onFail) { GameServiceFacade::GetCloudDataset({VERSION_INFO}, onSuccess, onFail); });
    co_await list;
    if (!list.HasSucceeded()) co_return Refuse(&AnalyticsEvent::DatabaseDownloadFailed, "no answer to the question for its list");
    const auto text = list.SuccessResult().find(VERSION_INFO);
    const auto published = text == list.SuccessResult().end() ? std::nullopt : ReadVersionInfo(text->second);
    if (!published) co_return Refuse(&AnalyticsEvent::DatabaseDownloadFailed, "its list of tables is missing, empty or damaged");

    // The list is made anew with the version taken above, so that the stored file tells the next
    // start's Initialize the same version as the one set below.
    const VersionInfoSaveData info(version, published->IndexedEntries(), *TitleDataManager::Instance());
    const std::vector<std::string> all = KeysOf(info.IndexedEntries());
    std::vector<std::string> wanted = all;
    // Tables whose stored text already has the published hash are left out. If 2 of 40 have
    // changed, 2 are asked for and FillCache copies the other 38 from the version in use.
    if (!withAllTables)
        std::erase_if(wanted, [&](const std::string& key) { return HasTable(VALID_FOLDER, info.IndexedEntries().find(key)->second); });
    AnalyticsEvent::DatabaseKeyDownloadRequest(wanted, all);
    Answer tables([&](auto onSuccess, auto onFail) { GameServiceFacade::GetCloudDataset(wanted, onSuccess, onFail); });
    co_await tables;
    if (!tables.HasSucceeded()) co_return Refuse(&AnalyticsEvent::DatabaseDownloadFailed, "no answer to the question for its tables");

    AnalyticsEvent::DatabaseKeyDownloadReceived(KeysOf(tables.SuccessResult()), all);
    // The order matters: the folder in use is touched only after the cache has proved complete, so
    // a failure while filling it leaves the old version as it was.
    if (!FillCache(info, tables.SuccessResult()) || !DirectoryInfoExtensions::ReplaceFolder(DataFiles(), CACHE_FOLDER, VALID_FOLDER))
        co_return Refuse(&AnalyticsEvent::DatabasePostDownloadUpdateFailed, "it can't be stored as it was published");
    // Set after the swap, so the version never runs ahead of the files. The version at start is
    // left alone.
    versions->validated = version;
    // Failures with the old tables say nothing about the new ones, which get their full number of
    // tries.
    SetFailedStarts(0);
    AnalyticsEvent::DatabaseConfirmUpdate();
    co_return true;
}

}  // namespace Kelvane::Orvo
