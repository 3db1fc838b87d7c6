#pragma once
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Object.h"
#include "engine/files/Files.h"

namespace Kelvane::Orvo {

// One save folder below the game's data folder. A write that is interrupted at any moment leaves the previous or the new content, whole.
// It keeps the stored text of each file that it has read or written, and can replace all of its files at once.
class AtomicFolder final : public engine::Object {
public:
    AtomicFolder(engine::Files& files, std::string rootFolder) : files(files), rootFolder(std::move(rootFolder)) {}
    const std::string& RootFolder() const { return rootFolder; }

    // ---- Reading. Texts are as stored (packed), or unpacked on request; an absent file reads as the empty text.
    // False for a file that is no save file.
    bool TryGetText(const std::string& relativePath, bool shouldDecompress, std::string& text);
    std::string GetJsonFileAsString(const std::string& relativePath, bool shouldDecompress);
    std::string LoadBySaveDataName(const std::string& saveDataName);
    bool Exists(const std::string& relativePath) const;

    // ---- Writing
    bool WriteAndCompress(const std::string& content, const std::string& relativePath, bool mustCompress);
    // The same in two halves: the first is closed work for a worker, the second takes note of its outcome on the main thread.
    struct Written {
        engine::FileResult result = engine::FileResult::Failed;
        std::string storedText;
    };
    std::function<Written()> PrepareWrite(std::string content, const std::string& relativePath, bool mustCompress) const;
    bool FinishWrite(const std::string& relativePath, const Written& written);
    bool WriteTextToFile(const std::string& relativePath, const std::string& content);  // plain text, not a save file
    bool TryDeleteIfExists(const std::string& relativePath);
    // The folder then holds exactly these texts by relative path. On failure it holds what it held before.
    bool ReplaceAllLocalSaves(const std::map<std::string, std::string>& newSaves);
    // Finishes or takes back a replacement of the whole folder that was interrupted. Asked once, before anything is read.
    void RecoverReplacement();
    // For whoever changed a file past this folder.
    void ForgetText(const std::string& relativePath) { filesByName.erase(relativePath); }
    void ForgetAllTexts() { filesByName.clear(); }

    // ---- Listing, sorted by name. Leftovers of interrupted writes are no save files.
    std::vector<std::string> GetRootFiles() const;
    std::vector<std::string> GetAllFileNames() const;  // also those of the direct sub-folders, as "folder/name"
    std::map<std::string, std::string> RetrieveFiles();

    static constexpr std::string_view NEW_SAVE_FILE_ENDING = ".temp";
    static constexpr std::string_view OLD_SAVE_FILE_ENDING = ".old";
    static constexpr const char* TEMP_FOLDER_PATH = "TempFolder";

private:
    bool IsRefused(const std::string& relativePath) const;
    std::string FullPath(const std::string& relativePath) const { return engine::JoinPath(rootFolder, relativePath); }
    static engine::FileResult WriteFile(engine::Files& files, const std::string& target, const std::string& storedText);

    engine::Files& files;
    const std::string rootFolder;
    std::map<std::string, std::string> filesByName;
};

}  // namespace Kelvane::Orvo
