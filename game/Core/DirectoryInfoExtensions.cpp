/*
 * Copies folder trees, swaps one folder for another and cuts a file into numbered pieces. Copying
 * and cutting work in the host's data folder, while the swap uses the Files it is handed. A copy
 * or cut ends at the first failure and leaves what it had written by then. The swap parks the old
 * folder under the name from Aside, where RecoverFolder looks for it.
 */
#include "game/Core/DirectoryInfoExtensions.h"

#include "engine/app/Engine.h"
#include "engine/core/Text.h"

namespace Kelvane::Orvo {
namespace {

using engine::FileResult;
using engine::Files;

Files& DataFiles() { return engine::Engine::Get().GetHost().DataFiles(); }

std::string Below(std::string_view folder, std::string_view path) {
    return folder.empty() || path.empty() ? std::string(folder).append(path) : engine::JoinPath(folder, path);
}

}  // namespace

FileResult DirectoryInfoExtensions::CopyTo(std::string_view source, std::string_view target) {
    if (engine::SameIgnoringCase(source, target)) return FileResult::Ok;
    Files& files = DataFiles();
    if (!files.FolderExists(source)) return FileResult::Missing;

    // Listed before anything is copied: the target may lie inside the source.
    std::vector<std::string> folders = files.ListFolders(source, Files::Depth::AllBelow);
    // The empty path stands for the source itself, so its own files are copied too and the target
    // is created first.
    folders.insert(folders.begin(), "");
    for (const std::string& folder : folders) {
        if (const FileResult made = files.CreateFolder(Below(target, folder)); !made) return made;
        for (const std::string& name : files.ListFiles(Below(source, folder))) {
            const std::string path = Below(folder, name);
            const FileResult copied = files.Copy(Below(source, path), Below(target, path), Files::Target::Overwrite);
            if (!copied) return copied;
        }
    }
    return FileResult::Ok;
}

// The old folder steps aside, and the new one takes its name.
static std::string Aside(const std::string& folder) { return folder + ".replaced"; }

FileResult DirectoryInfoExtensions::ReplaceFolder(Files& files, const std::string& from, const std::string& to) {
    // Frees the name for the move below. After an interrupted swap this may be the only old copy,
    // so RecoverFolder must run first.
    files.DeleteFolder(Aside(to));
    if (files.FolderExists(to))
        if (const FileResult moved = files.Move(to, Aside(to)); !moved) return moved;
    const FileResult moved = files.Move(from, to);
    // Undoes the first move; the caller still gets the failure of the second.
    if (!moved) files.Move(Aside(to), to);
    return moved;
}

void DirectoryInfoExtensions::RecoverFolder(Files& files, const std::string& to) {
    if (!files.FolderExists(Aside(to))) return;
    if (files.FolderExists(to))
        files.DeleteFolder(Aside(to));  // the new one had already taken its place
    else
        files.Move(Aside(to), to);
}

FileResult KelvaneFile::SplitFile(std::string_view filePath, size_t chunkSizeBytes,
                                  const std::function<std::string(int32_t)>& nameChunckFunc, int32_t& chunkCount) {
    chunkCount = 0;
    std::string content;
    const FileResult read = DataFiles().Read(filePath, content);
    if (!read) return read;
    // Ten bytes cut by 4 give pieces 0, 1 and 2 of 4, 4 and 2 bytes, and a count of 3. After a
    // failed write the count holds only the pieces written before it.
    for (std::string_view rest = content; !rest.empty(); ++chunkCount) {
        // A size of 0 counts as 1, or the rest would never shrink.
        const std::string_view chunk = rest.substr(0, std::max<size_t>(chunkSizeBytes, 1));
        const FileResult written = DataFiles().Write(nameChunckFunc(chunkCount), chunk);
        if (!written) return written;
        rest.remove_prefix(chunk.size());
    }
    return FileResult::Ok;
}

}  // namespace Kelvane::Orvo
