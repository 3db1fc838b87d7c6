#pragma once
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Object.h"
#include "engine/files/Files.h"

namespace Kelvane::Orvo {

// One save folder below the game's data folder. It writes several files as one step: whenever the process ends, the next start finds all of
// their new contents or all of the previous ones. A second copy of each file lies beside it and stands in for a damaged or lost one.
// A list of what was written last tells of files that are gone, or readable but of an older save.
// The stored text of each file that was read or written is kept in memory.
class AtomicFolder final : public engine::Object {
public:
    AtomicFolder(engine::Files& files, std::string rootFolder) : files(files), rootFolder(std::move(rootFolder)) {}
    const std::string& RootFolder() const { return rootFolder; }

    // ---- Reading. Texts are as stored (packed), or unpacked on request; an absent file reads as the empty text.
    // False for a file that is damaged, and its second copy too.
    bool TryGetText(const std::string& relativePath, bool shouldDecompress, std::string& text);
    std::string GetJsonFileAsString(const std::string& relativePath, bool shouldDecompress);
    std::string LoadBySaveDataName(const std::string& saveDataName);
    bool Exists(const std::string& relativePath) const;

    // ---- Writing
    using Texts = std::map<std::string, std::string>;  // by relative path
    bool WriteAndCompress(const std::string& content, const std::string& relativePath, bool mustCompress);
    // One step in two halves: the first packs and writes all contents, closed work for a worker; the second takes note of its outcome on
    // the main thread. After a failure some files may have their new contents, so the caller tries all of them again.
    struct Written {
        engine::FileResult result = engine::FileResult::Failed;
        Texts storedTexts;
    };
    std::function<Written()> PrepareWrite(Texts contents) const;
    bool FinishWrite(const Written& written);
    bool TryDeleteIfExists(const std::string& relativePath);
    // The folder then holds exactly these texts by relative path, and this note. On failure it holds what it held before.
    bool ReplaceAllLocalSaves(const std::map<std::string, std::string>& newSaves, const std::string& note = {});
    // A text about the folder as a whole, which goes wherever its files go. Empty: none is there.
    std::string ReadNote() const;
    bool WriteNote(const std::string& note);
    // Finishes or takes back what was interrupted. Asked once, before anything is read.
    void Recover();
    // For whoever changed a file past this folder.
    void ForgetAllTexts() { filesByName.clear(); }

    // ---- Damaged and lost files
    // What was written, and neither copy can be read, or none is there.
    std::vector<std::string> FindLost();
    bool WasWrittenLast(const std::string& relativePath, const std::string& storedText) const;
    // Puts another copy in the file's place if that one can be read.
    bool Repair(const std::string& relativePath, const std::string& storedText);
    void SetAside(const std::string& relativePath);  // it stays for whoever can still read it, and counts as lost
    // Whether the file has come back from another copy since this was last asked.
    bool TakeRepaired(const std::string& relativePath) { return repaired.erase(relativePath) > 0; }

    // ---- Listing, sorted by name. Leftovers of interrupted writes are no save files; a lost file with a second copy is there.
    std::vector<std::string> GetRootFiles() const;
    std::vector<std::string> GetAllFileNames() const;  // also those of the direct sub-folders, as "folder/name"
    std::map<std::string, std::string> RetrieveFiles();

    static constexpr std::string_view NEW_SAVE_FILE_ENDING = ".temp";
    static constexpr std::string_view OLD_SAVE_FILE_ENDING = ".old";  // of the second copy, which is written last
    static constexpr std::string_view DAMAGED_FILE_ENDING = ".damaged";
    static constexpr const char* TEMP_FOLDER_PATH = "TempFolder";

private:
    bool IsRefused(const std::string& relativePath) const;
    std::string FullPath(const std::string& relativePath) const { return engine::JoinPath(rootFolder, relativePath); }
    static engine::FileResult WriteStep(engine::Files& files, const std::string& folder, const Texts& storedTexts);
    static engine::FileResult FinishStep(engine::Files& files, const std::string& folder);
    bool IsOlderThanItsCopy(const std::string& relativePath) const;
    std::optional<std::string> ReadStored(const std::string& relativePath);
    std::vector<std::string> ListSaves(const std::string& folder) const;

    engine::Files& files;
    const std::string rootFolder;
    std::shared_ptr<std::mutex> writing = std::make_shared<std::mutex>();  // a worker and the main thread may want to at once
    Texts filesByName;
    std::set<std::string> repaired;
};

}  // namespace Kelvane::Orvo
