#include "game/SaveManager/AtomicFolder.h"

#include "engine/codecs/TextRecord.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "game/Core/DirectoryInfoExtensions.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/SaveManager/Compression.h"

namespace Kelvane::Orvo {
namespace {

bool IsLeftover(std::string_view name) {
    return name.ends_with(AtomicFolder::NEW_SAVE_FILE_ENDING) || name.ends_with(AtomicFolder::OLD_SAVE_FILE_ENDING);
}

// The player can do something about a full disk only. The others end in the save manager's dialog.
void ReportFailedWrite(engine::FileResult result) {
    const std::string message = engine::Format("Atomic Folder - Failed trying to Create File {0}.", result.Name());
    DebugTools::LogError(message);
    AnalyticsWrapper::SendGameError(GameErrorCode::Save, message);
    if (SystemManager* system = SystemManager::Instance(); system && result == engine::FileResult::NoSpace)
        system->CloseGame("error_not_enough_storage", std::string("SaveManager:Save:") + result.Name());
}

}  // namespace

bool AtomicFolder::IsRefused(const std::string& relativePath) const {
    if (engine::IsSafePath(relativePath) && relativePath.find("/.") == relativePath.npos) return false;
    const std::string message = "File contains '/.' characters. RootFolder: " + rootFolder + ", Filename: " + relativePath + ".";
    DebugTools::LogError(message);
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, message);
    return true;
}

// ---- Reading

bool AtomicFolder::TryGetText(const std::string& relativePath, bool shouldDecompress, std::string& text) {
    text.clear();
    if (relativePath.empty() || IsRefused(relativePath)) return true;
    auto known = filesByName.find(relativePath);
    if (known == filesByName.end()) {
        std::string bytes;
        if (!files.Read(FullPath(relativePath), bytes) || bytes.empty()) return true;
        const std::optional<std::string> stored = engine::ReadTextRecord(bytes);
        if (!stored) return false;
        known = filesByName.emplace(relativePath, *stored).first;
    }
    text = shouldDecompress ? Compression::DecompressSaveFileString(known->second) : known->second;
    return true;
}

std::string AtomicFolder::GetJsonFileAsString(const std::string& relativePath, bool shouldDecompress) {
    std::string text;
    if (!TryGetText(relativePath, shouldDecompress, text)) DebugTools::LogError("The save file \"" + relativePath + "\" is damaged.");
    return text;
}

std::string AtomicFolder::LoadBySaveDataName(const std::string& saveDataName) { return GetJsonFileAsString(saveDataName, true); }

bool AtomicFolder::Exists(const std::string& relativePath) const { return files.FileExists(FullPath(relativePath)); }

// ---- Writing

// The new content is written and flushed under another name, then takes the target's place in one step of the file system.
engine::FileResult AtomicFolder::WriteFile(engine::Files& files, const std::string& target, const std::string& storedText) {
    const std::string temp = target + std::string(NEW_SAVE_FILE_ENDING);
    engine::FileResult result = files.Write(temp, engine::WriteTextRecord(storedText));
    if (result) result = files.Replace(temp, target);
    if (!result) files.DeleteFile(temp);
    return result;
}

std::function<AtomicFolder::Written()> AtomicFolder::PrepareWrite(std::string content, const std::string& relativePath,
                                                                  bool mustCompress) const {
    return [&files = files, target = FullPath(relativePath), content = std::move(content), mustCompress] {
        Written written;
        written.storedText = mustCompress ? Compression::Compress64String(content) : content;
        written.result = WriteFile(files, target, written.storedText);
        return written;
    };
}

bool AtomicFolder::FinishWrite(const std::string& relativePath, const Written& written) {
    if (written.result) {
        filesByName[relativePath] = written.storedText;
        return true;
    }
    ReportFailedWrite(written.result);
    return false;
}

bool AtomicFolder::WriteAndCompress(const std::string& content, const std::string& relativePath, bool mustCompress) {
    if (IsRefused(relativePath)) return false;
    return FinishWrite(relativePath, PrepareWrite(content, relativePath, mustCompress)());
}

bool AtomicFolder::WriteTextToFile(const std::string& relativePath, const std::string& content) {
    return static_cast<bool>(files.Write(FullPath(relativePath), content, engine::Files::Flush::ToDisk));
}

bool AtomicFolder::TryDeleteIfExists(const std::string& relativePath) {
    if (IsRefused(relativePath)) return false;
    if (const engine::FileResult result = files.DeleteFile(FullPath(relativePath)); !result) {
        DebugTools::LogError(engine::Format("Failed to Delete file at path: {0} with exception of : \n{1}", relativePath, result.Name()));
        return false;
    }
    filesByName.erase(relativePath);
    return true;
}

// ---- The whole folder at once: the new files are collected in a folder beside, which then takes its place.

bool AtomicFolder::ReplaceAllLocalSaves(const std::map<std::string, std::string>& newSaves) {
    files.DeleteFolder(TEMP_FOLDER_PATH);
    const auto fail = [&](const std::string& why) {
        DebugTools::LogError("Failed to Replace All Local Saves: " + why);
        files.DeleteFolder(TEMP_FOLDER_PATH);
        return false;
    };
    if (!files.CreateFolder(TEMP_FOLDER_PATH)) return fail("no staging folder");
    for (const auto& [path, text] : newSaves) {
        if (IsRefused(path)) return fail("a path was refused");
        const std::string stored = Compression::IsStringCompressed(text) ? text : Compression::Compress64String(text);
        if (!WriteFile(files, engine::JoinPath(TEMP_FOLDER_PATH, path), stored)) return fail("could not write " + path);
    }
    if (!DirectoryInfoExtensions::ReplaceFolder(files, TEMP_FOLDER_PATH, rootFolder)) return fail("the old folder stays where it is");
    filesByName.clear();
    return true;
}

void AtomicFolder::RecoverReplacement() { DirectoryInfoExtensions::RecoverFolder(files, rootFolder); }

// ---- Listing

std::vector<std::string> AtomicFolder::GetRootFiles() const {
    std::vector<std::string> names = files.ListFiles(rootFolder);
    std::erase_if(names, IsLeftover);
    return names;
}

std::vector<std::string> AtomicFolder::GetAllFileNames() const {
    std::vector<std::string> names = GetRootFiles();
    for (const std::string& folder : files.ListFolders(rootFolder))
        for (const std::string& name : files.ListFiles(FullPath(folder)))
            if (!IsLeftover(name)) names.push_back(engine::JoinPath(folder, name));
    return names;
}

std::map<std::string, std::string> AtomicFolder::RetrieveFiles() {
    std::map<std::string, std::string> texts;
    for (const std::string& name : GetAllFileNames()) texts[name] = GetJsonFileAsString(name, false);
    return texts;
}

}  // namespace Kelvane::Orvo
