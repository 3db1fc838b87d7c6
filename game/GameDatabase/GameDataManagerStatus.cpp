// The report of the downloaded game data: a folder packed into one file, which travels in pieces.
#include "engine/app/Engine.h"
#include "engine/codecs/Base64.h"
#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Backend/GameServiceFacade.h"
#include "game/Core/DirectoryInfoExtensions.h"
#include "game/Core/Time/Coroutine.h"
#include "game/GameDatabase/GameDataManager.h"
#include "game/SaveManager/Compression.h"

namespace Kelvane::Orvo {
namespace {

// The status folder lies inside the work folder, so deleting the latter removes the copy, the
// archive and its pieces together.
constexpr const char *WORK_FOLDER = "StatusUploadWork", *STATUS_FOLDER = "StatusUploadWork/Status", *GAME_DATA = "GameData";
constexpr size_t USER_DATA_ENTRY_MAX_SIZE_BYTES = 204800;

engine::Files& DataFiles() { return engine::Engine::Get().GetHost().DataFiles(); }

std::string Describe(const std::string& playerId, const std::map<std::string, std::string>& informationEntries) {
    const std::optional<Version>& online = GameDataManager::OnlineDatabaseVersion();
    engine::JsonList entries;
    for (const auto& [key, value] : informationEntries) entries.push_back(engine::JsonMap{{"key", key}, {"value", value}});
    // A missing online version goes out as the text "null", not as a JSON null, so each of these
    // values is a string.
    const engine::JsonMap versions{{"embeddedDatabaseVersion", GameDataManager::EmbeddedDatabaseVersion().ToString()},
                                   {"serverDbVersionCachedAtStart", GameDataManager::ValidatedDatabaseVersionAtStart().ToString()},
                                   {"serverDbVersionLocal", GameDataManager::ValidatedDatabaseVersion().ToString()},
                                   {"onlineDatabaseVersion", online ? online->ToString() : "null"}};
    return engine::WriteJson(engine::JsonMap{
        {"playerId", playerId}, {"informationEntries", entries}, {"versions", versions}, {"isInitialUpload", !informationEntries.empty()}});
}

// Builds the archive step by step and stops at the first step that fails.
bool Pack(const std::string& description, const std::string& archive) {
    engine::Files& files = DataFiles();
    const std::string tables = engine::JoinPath(STATUS_FOLDER, GAME_DATA);
    const auto read = [&](const std::string& path) {
        std::string text;
        files.Read(path, text);
        return text;
    };
    // The old work folder goes first, or files of an earlier report would be packed again. Without
    // downloaded tables the copy is skipped and the description travels alone. The archive is
    // written beside the packed folder, not into it, so it can't take itself in.
    return files.DeleteFolder(WORK_FOLDER) && files.Write(engine::JoinPath(STATUS_FOLDER, "status.json"), description) &&
           (!files.FolderExists(GAME_DATA) || DirectoryInfoExtensions::CopyTo(GAME_DATA, tables)) &&
           Compression::ArchiveDirectory(files, STATUS_FOLDER, archive, read);
}

}  // namespace

// Both arguments are taken by value because the task goes on after its caller, and references
// could dangle across the waits.
engine::Task<> GameDataManager::UploadStatus(std::string playerId, std::map<std::string, std::string> informationEntries) {
    // Two names keep the later report from overwriting the pieces of the first. The test matches
    // the one behind isInitialUpload, so change them together.
    const std::string name = informationEntries.empty() ? "status.archive" : "initial-status.archive";
    const std::string archive = engine::JoinPath(WORK_FOLDER, name);
    // Splitting, reading and uploading share this ending, so a piece is found again under the name
    // it was written with.
    const auto ending = [](int32_t piece) { return "." + std::to_string(piece); };
    int32_t count = 0;
    bool isWell = Pack(Describe(playerId, informationEntries), archive) &&
                  KelvaneFile::SplitFile(
                      archive, USER_DATA_ENTRY_MAX_SIZE_BYTES, [&](int32_t piece) { return archive + ending(piece); }, count);
    // The pieces go one after another, each waiting for the one before, and the first failure ends
    // the loop. When packing or splitting has failed, nothing is sent. An archive of 500000 bytes
    // needs three pieces, with the endings .0, .1 and .2.
    for (int32_t piece = 0; isWell && piece < count; ++piece) {
        std::string bytes;
        DataFiles().Read(archive + ending(piece), bytes);
        Coroutine<> upload([&](auto onSuccess, auto onFail) {
            GameServiceFacade::UploadUserData({{name + ending(piece), engine::EncodeBase64(bytes)}}, onSuccess, onFail);
        });
        co_await upload;
        isWell = upload.HasSucceeded();
    }
    // Success goes out under the same event as failure; the message tells them apart.
    AnalyticsEvent::ReportError("databaseStatusUploadReport", isWell ? "Succeeded to upload chunks" : "Failed to upload chunks");
    // No path leaves the task early, so the work folder is deleted after a failure too.
    DataFiles().DeleteFolder(WORK_FOLDER);
}

}  // namespace Kelvane::Orvo
