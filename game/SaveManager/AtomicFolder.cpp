/*
 * Changes save files in whole steps. A write puts the new contents beside the files under other
 * names, then a list of their digests; once that list exists, FinishStep moves each file into
 * place, renews its second copy, updates the contents list and drops the step list. Recover runs
 * the same finishing after an interruption, so it has to come before any reading. Reads try the
 * texts in memory, then the file, then its second copy, and the contents list settles whether a
 * readable file is older than its copy.
 */
#include "game/SaveManager/AtomicFolder.h"

#include "engine/codecs/Hash.h"
#include "engine/codecs/TextRecord.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "game/Core/DirectoryInfoExtensions.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/SaveManager/Compression.h"

namespace Kelvane::Orvo {
namespace {

// The files of a step that is decided and may not be finished: in each line the digest of the new content and the path.
constexpr const char* STEP_LIST = "Step.temp";
// The same of all files, as they were written last. Its first line tells it from lists of older versions, which name deleted files too.
constexpr const char *CONTENT_LIST = "Contents.temp", *FIRST_LINE = "written\n";
// Like the two lists, it ends in NEW_SAVE_FILE_ENDING, so ListSaves passes over it and it isn't
// taken for a save file.
constexpr const char* NOTE = "Note.temp";

std::string DigestOf(std::string_view bytes) { return engine::ToHex(engine::Md5(bytes)); }
std::string NewNameOf(const std::string& path) { return path + std::string(AtomicFolder::NEW_SAVE_FILE_ENDING); }
std::string SecondCopyOf(const std::string& path) { return path + std::string(AtomicFolder::OLD_SAVE_FILE_ENDING); }

// By path
std::map<std::string, std::string> DigestsOf(std::string_view list) {
    // Each line is cut at its first space, so a path may contain spaces itself. A line without a
    // space, such as FIRST_LINE, is skipped.
    std::map<std::string, std::string> digests;
    for (const std::string& line : engine::Split(list, "\n"))
        if (const size_t space = line.find(' '); space != line.npos) digests[line.substr(space + 1)] = line.substr(0, space);
    return digests;
}

std::map<std::string, std::string> ReadContents(const engine::Files& files, const std::string& folder) {
    const std::string path = engine::JoinPath(folder, CONTENT_LIST);
    std::string list;
    if (files.FileExists(path)) files.Read(path, list);
    // An absent list and one without the marker both give an empty map, which callers take as
    // knowing nothing about any file.
    return list.starts_with(FIRST_LINE) ? DigestsOf(list) : std::map<std::string, std::string>();
}

bool PutInPlace(engine::Files& files, const std::string& path, const std::string& text) {
    // The text is complete under the other name before it takes the place, so a write that fails
    // leaves the present file untouched.
    return files.Write(NewNameOf(path), text) && files.Replace(NewNameOf(path), path);
}

// Files that were deleted have no digest. Where the list can't be written there is none: an old one would bring back old files.
void NoteContents(engine::Files& files, const std::string& folder, std::map<std::string, std::string> changes) {
    const std::string path = engine::JoinPath(folder, CONTENT_LIST);
    // merge keeps the entries that changes already has, so new digests win over listed ones. With
    // {a: ""} as the change and a and b in the list, a keeps its empty digest and is left out
    // below, while b is carried over.
    changes.merge(ReadContents(files, folder));
    std::string list = FIRST_LINE;
    for (const auto& [file, digest] : changes)
        if (!digest.empty()) list += digest + " " + file + "\n";
    if (!PutInPlace(files, path, list)) files.DeleteFile(path);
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
    // Besides unsafe paths this turns down any part after a slash that begins with a dot, as in
    // "park/.hidden". The message is the same for both reasons.
    if (engine::IsSafePath(relativePath) && relativePath.find("/.") == relativePath.npos) return false;
    const std::string message = "File contains '/.' characters. RootFolder: " + rootFolder + ", Filename: " + relativePath + ".";
    DebugTools::LogError(message);
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, message);
    return true;
}

// ---- Reading

bool AtomicFolder::TryGetText(const std::string& relativePath, bool shouldDecompress, std::string& text) {
    text.clear();
    // An empty or refused path counts as an absent file: the result is true and the text empty.
    if (relativePath.empty() || IsRefused(relativePath)) return true;
    auto known = filesByName.find(relativePath);
    if (known == filesByName.end()) {
        if (!Exists(relativePath)) return true;
        const std::optional<std::string> stored = ReadStored(relativePath);
        if (!stored) return false;
        // Kept as stored and unpacked on each request, so one entry serves both kinds of reading.
        // If ReadStored has just repaired the file, FinishWrite has already entered the same text,
        // and emplace returns that entry.
        known = filesByName.emplace(relativePath, *stored).first;
    }
    text = shouldDecompress ? Compression::DecompressSaveFileString(known->second) : known->second;
    return true;
}

std::optional<std::string> AtomicFolder::ReadStored(const std::string& relativePath) {
    const auto read = [&](const std::string& path) {
        std::string bytes;
        files.Read(path, bytes);
        std::optional<std::string> text = engine::ReadTextRecord(bytes);
        return text && Compression::HoldsRecord(*text) ? text : std::nullopt;
    };
    const std::string path = FullPath(relativePath);
    std::optional<std::string> text = read(path);
    // The file itself is preferred. Its copy is looked at only when the file can't be read or the
    // contents list shows it to be outdated.
    if (text && !IsOlderThanItsCopy(relativePath)) return text;
    std::optional<std::string> copy = read(SecondCopyOf(path));
    if (copy) Repair(relativePath, *copy);
    // The copy's text is returned even if writing it back failed. Without a readable copy an
    // outdated text is still better than none.
    return copy ? copy : text;
}

// As after a part of the folder was put back from elsewhere.
bool AtomicFolder::IsOlderThanItsCopy(const std::string& relativePath) const {
    const std::string path = FullPath(relativePath);
    std::string bytes, copy;
    if (!files.FileExists(SecondCopyOf(path)) || !files.Read(path, bytes) || !files.Read(SecondCopyOf(path), copy) || bytes == copy)
        return false;
    // Between the Replace and NoteContents of FinishStep the file is new, while the copy and the
    // contents list may still describe the old text. That would look just like an outdated file,
    // and the repair would undo the write.
    if (files.FileExists(FullPath(STEP_LIST))) return false;  // it is being written
    const auto digests = ReadContents(files, rootFolder);
    const auto newest = digests.find(relativePath);
    // Only a copy that matches the last written digest proves the file outdated. A copy that
    // merely lags behind doesn't match, and a file that isn't listed is taken as it is.
    return newest != digests.end() && newest->second == DigestOf(copy);
}

std::vector<std::string> AtomicFolder::FindLost() {
    std::set<std::string> names;
    for (const auto& [name, digest] : ReadContents(files, rootFolder)) names.insert(name);
    for (std::string& name : GetAllFileNames()) names.insert(std::move(name));
    std::string text;
    // Exists has to be asked as well, since TryGetText also returns true for an absent file. This
    // reading fills filesByName and may repair files on the way.
    std::erase_if(names, [&](const std::string& name) { return Exists(name) && TryGetText(name, false, text); });
    return {names.begin(), names.end()};
}

bool AtomicFolder::WasWrittenLast(const std::string& relativePath, const std::string& storedText) const {
    const auto digests = ReadContents(files, rootFolder);
    const auto newest = digests.find(relativePath);
    // The list holds digests of the bytes on disk, so the stored text is wrapped as a record
    // before it is compared.
    return newest != digests.end() && newest->second == DigestOf(engine::WriteTextRecord(storedText));
}

// The text must be packed already, as it is written unchanged. It goes through a full step, which
// also renews the second copy and the digest. That step locks the writing mutex, which isn't
// recursive, so a caller must not hold it, and neither may a caller of ReadStored.
bool AtomicFolder::Repair(const std::string& relativePath, const std::string& storedText) {
    if (!Compression::HoldsRecord(storedText) || !WriteAndCompress(storedText, relativePath, false)) return false;
    engine::LogWarning("The damaged save file \"" + relativePath + "\" was replaced by a good copy.");
    repaired.insert(relativePath);
    return true;
}

void AtomicFolder::SetAside(const std::string& relativePath) {
    const std::string path = FullPath(relativePath), aside = path + std::string(DAMAGED_FILE_ENDING);
    files.DeleteFile(aside);
    files.Move(path, aside);
    // Comes after the move, since it deletes the file at the path. It also clears the second copy,
    // the list entry and the text in memory, from which the file would otherwise come back.
    TryDeleteIfExists(relativePath);
}

std::string AtomicFolder::GetJsonFileAsString(const std::string& relativePath, bool shouldDecompress) {
    std::string text;
    if (!TryGetText(relativePath, shouldDecompress, text)) DebugTools::LogError("The save file \"" + relativePath + "\" is damaged.");
    return text;
}

std::string AtomicFolder::LoadBySaveDataName(const std::string& saveDataName) { return GetJsonFileAsString(saveDataName, true); }

bool AtomicFolder::Exists(const std::string& relativePath) const {
    return files.FileExists(FullPath(relativePath)) || files.FileExists(SecondCopyOf(FullPath(relativePath)));
}

// ---- Writing

// The new contents are flushed under other names. Then their list appears, which decides the step, and all take their places.
engine::FileResult AtomicFolder::WriteStep(engine::Files& files, const std::string& folder, const Texts& storedTexts) {
    const std::string listPath = engine::JoinPath(folder, STEP_LIST);
    std::string list;
    engine::FileResult result = engine::FileResult::Ok;
    for (auto text = storedTexts.begin(); result && text != storedTexts.end(); ++text) {
        const std::string bytes = engine::WriteTextRecord(text->second);
        // Flushed before the step list is written, or after a power cut the list could name
        // contents that never reached the disk.
        result = files.Write(NewNameOf(engine::JoinPath(folder, text->first)), bytes, engine::Files::Flush::ToDisk);
        list += DigestOf(bytes) + " " + text->first + "\n";
    }
    if (result) result = files.Write(NewNameOf(listPath), list);
    // This is the moment of decision. Before it the previous files are all untouched and the step
    // can be dropped; after it the step is only ever carried forward.
    if (result) result = files.Replace(NewNameOf(listPath), listPath);
    if (result) return FinishStep(files, folder);
    files.DeleteFile(NewNameOf(listPath));
    // Not decided, so the new contents are cleared away, including names that the loop didn't
    // reach.
    for (const auto& [path, text] : storedTexts) files.DeleteFile(NewNameOf(engine::JoinPath(folder, path)));
    return result;
}

// May find any part of it done already.
engine::FileResult AtomicFolder::FinishStep(engine::Files& files, const std::string& folder) {
    const std::string listPath = engine::JoinPath(folder, STEP_LIST);
    if (!files.FileExists(listPath)) return engine::FileResult::Ok;
    std::string list;
    engine::FileResult result = files.Read(listPath, list);
    const auto digests = DigestsOf(list);
    for (const auto& [name, digest] : digests) {
        const std::string path = engine::JoinPath(folder, name);
        std::string bytes;
        // The digest tells whether the new content is at a place, so a leftover from another step
        // isn't mistaken for it.
        const auto isNew = [&](const std::string& at) {
            return files.FileExists(at) && files.Read(at, bytes) && DigestOf(bytes) == digest;
        };
        if (isNew(NewNameOf(path)))
            if (const engine::FileResult replaced = files.Replace(NewNameOf(path), path); !replaced) result = replaced;
        // Checks the file in its final place, whether it was moved just now or in an earlier run,
        // and reads its bytes again for the copy. The second copy is thus overwritten only once
        // the file itself holds the new content.
        if (isNew(path)) files.Write(SecondCopyOf(path), bytes);
    }
    // The step list stays after a failure, so that Recover can finish the step later.
    if (!result) return result;
    NoteContents(files, folder, digests);
    // Deleted last: if the process ends before this, the next FinishStep finds the list and
    // repeats the remaining work with the same outcome.
    files.DeleteFile(listPath);
    return result;
}

std::function<AtomicFolder::Written()> AtomicFolder::PrepareWrite(Texts contents) const {
    // The closure holds copies of the folder name and contents and a share in the mutex, but not
    // this object, so it may run on a worker. It does refer to files, which must outlive it.
    // Packing happens before the lock, to keep the lock short.
    return [&files = files, folder = rootFolder, writing = writing, contents = std::move(contents)] {
        Written written;
        for (const auto& [path, content] : contents) written.storedTexts[path] = Compression::Compress64String(content);
        const std::lock_guard alone(*writing);
        written.result = WriteStep(files, folder, written.storedTexts);
        return written;
    };
}

bool AtomicFolder::FinishWrite(const Written& written) {
    for (const auto& [path, text] : written.storedTexts) {
        if (written.result)
            filesByName[path] = text;
        else
            filesByName.erase(path);
    }
    if (!written.result) ReportFailedWrite(written.result);
    return static_cast<bool>(written.result);
}

bool AtomicFolder::WriteAndCompress(const std::string& content, const std::string& relativePath, bool mustCompress) {
    if (IsRefused(relativePath)) return false;
    const Texts stored{{relativePath, mustCompress ? Compression::Compress64String(content) : content}};
    const std::lock_guard alone(*writing);
    return FinishWrite({WriteStep(files, rootFolder, stored), stored});
}

bool AtomicFolder::TryDeleteIfExists(const std::string& relativePath) {
    if (IsRefused(relativePath)) return false;
    const std::lock_guard alone(*writing);
    // These first, or they would bring the file back.
    if (ReadContents(files, rootFolder).contains(relativePath)) NoteContents(files, rootFolder, {{relativePath, ""}});
    // Goes before the file itself: a copy left alone by an interruption would make Exists true and
    // be read as the file.
    files.DeleteFile(SecondCopyOf(FullPath(relativePath)));
    if (const engine::FileResult result = files.DeleteFile(FullPath(relativePath)); !result) {
        DebugTools::LogError(engine::Format("Failed to Delete file at path: {0} with exception of : \n{1}", relativePath, result.Name()));
        return false;
    }
    filesByName.erase(relativePath);
    return true;
}

// ---- The whole folder at once: the new files are collected in a folder beside, which then takes its place.

bool AtomicFolder::ReplaceAllLocalSaves(const std::map<std::string, std::string>& newSaves, const std::string& note) {
    // Clears what an interrupted run may have left, which would otherwise end up among the new
    // saves.
    files.DeleteFolder(TEMP_FOLDER_PATH);
    const auto fail = [&](const std::string& why) {
        DebugTools::LogError("Failed to Replace All Local Saves: " + why);
        files.DeleteFolder(TEMP_FOLDER_PATH);
        return false;
    };
    if (!files.CreateFolder(TEMP_FOLDER_PATH)) return fail("no staging folder");
    Texts stored;
    for (const auto& [path, text] : newSaves) {
        if (IsRefused(path)) return fail("a path was refused");
        // Texts may come packed or plain; packed ones are kept as they are, so that nothing is
        // packed twice.
        stored[path] = Compression::IsStringCompressed(text) ? text : Compression::Compress64String(text);
    }
    // A full step inside the staging folder also makes the second copies and the contents list, so
    // the folder is complete before it takes the old one's place.
    if (!WriteStep(files, TEMP_FOLDER_PATH, stored) || !PutInPlace(files, engine::JoinPath(TEMP_FOLDER_PATH, NOTE), note))
        return fail("could not write the files");
    if (!DirectoryInfoExtensions::ReplaceFolder(files, TEMP_FOLDER_PATH, rootFolder)) return fail("the old folder stays where it is");
    // The texts in memory belong to the folder that was just replaced.
    filesByName.clear();
    return true;
}

std::string AtomicFolder::ReadNote() const {
    std::string note;
    if (files.FileExists(FullPath(NOTE))) files.Read(FullPath(NOTE), note);
    return note;
}
bool AtomicFolder::WriteNote(const std::string& note) {
    return note.empty() ? static_cast<bool>(files.DeleteFile(FullPath(NOTE))) : PutInPlace(files, FullPath(NOTE), note);
}

void AtomicFolder::Recover() {
    // Goes first, because FinishStep works on whichever folder is then at rootFolder.
    DirectoryInfoExtensions::RecoverFolder(files, rootFolder);
    FinishStep(files, rootFolder);
}

// ---- Listing

std::vector<std::string> AtomicFolder::ListSaves(const std::string& folder) const {
    std::set<std::string> names;
    for (std::string& name : files.ListFiles(folder)) {
        if (name.ends_with(NEW_SAVE_FILE_ENDING) || name.ends_with(DAMAGED_FILE_ENDING)) continue;
        // A file and its second copy give one name in the set: "a" and "a.old" become "a", and
        // "b.old" alone still gives "b".
        if (name.ends_with(OLD_SAVE_FILE_ENDING)) name.resize(name.size() - OLD_SAVE_FILE_ENDING.size());
        names.insert(std::move(name));
    }
    return {names.begin(), names.end()};
}

std::vector<std::string> AtomicFolder::GetRootFiles() const { return ListSaves(rootFolder); }

std::vector<std::string> AtomicFolder::GetAllFileNames() const {
    std::vector<std::string> names = GetRootFiles();
    for (const std::string& folder : files.ListFolders(rootFolder))
        for (const std::string& name : ListSaves(FullPath(folder))) names.push_back(engine::JoinPath(folder, name));
    return names;
}

std::map<std::string, std::string> AtomicFolder::RetrieveFiles() {
    std::map<std::string, std::string> texts;
    // A damaged file is logged and appears with an empty text, so the map still has an entry for
    // it.
    for (const std::string& name : GetAllFileNames()) texts[name] = GetJsonFileAsString(name, false);
    return texts;
}

}  // namespace Kelvane::Orvo
