/*
 * Passes calls on to another Files and makes chosen ones fail. Changing operations share one count
 * of steps, and once it reaches the limit nothing gets through any more, not even a question or a
 * read. Refusal is asked before a step is counted, so a refused operation does not shift the later
 * stops.
 */
#include "engine/files/FaultyFiles.h"

namespace engine {

bool FaultyFiles::Fails(Operation operation, std::string_view path, std::string_view from) const {
    return HasStopped() || (refuses && refuses(operation, path, from));
}

bool FaultyFiles::FileExists(std::string_view path) const { return !HasStopped() && disk.FileExists(path); }
bool FaultyFiles::FolderExists(std::string_view path) const { return !HasStopped() && disk.FolderExists(path); }
std::optional<int64_t> FaultyFiles::Length(std::string_view path) const { return HasStopped() ? std::nullopt : disk.Length(path); }

std::vector<std::string> FaultyFiles::ListFiles(std::string_view folder, Depth depth) const {
    return HasStopped() ? std::vector<std::string>() : disk.ListFiles(folder, depth);
}

std::vector<std::string> FaultyFiles::ListFolders(std::string_view folder, Depth depth) const {
    return HasStopped() ? std::vector<std::string>() : disk.ListFolders(folder, depth);
}

FileResult FaultyFiles::Read(std::string_view path, std::string& content) const {
    content.clear();
    return Fails(Operation::Read, path) ? FileResult::Failed : disk.Read(path, content);
}

FileResult FaultyFiles::Write(std::string_view path, std::string_view content, Flush flush) {
    // For a first write, StopAt(1) leaves the file untouched; StopAt(2) passes here and stops in
    // CutShort, which leaves half; StopAt(3) lets the write through whole.
    if (Fails(Operation::Write, path) || !Step()) return FileResult::Failed;
    return CutShort(path, disk.Write(path, content, flush));
}

FileResult FaultyFiles::Copy(std::string_view from, std::string_view to, Target target) {
    if (Fails(Operation::Copy, to, from) || !Step()) return FileResult::Failed;
    return CutShort(to, disk.Copy(from, to, target));
}

// Takes half of the file that was just written away again if the process ends in its middle or the disk is full.
FileResult FaultyFiles::CutShort(std::string_view path, FileResult written) {
    // Counted even if the write failed, so the number of steps does not depend on its result.
    const bool goesOn = Step();
    if (!written || (goesOn && !full)) return written;
    std::string content;
    // Goes straight to `disk`, so it counts no steps and cannot be refused. Of 5 bytes, 2 remain.
    disk.Read(path, content);
    disk.Write(path, std::string_view(content).substr(0, content.size() / 2));
    return goesOn ? FileResult::NoSpace : FileResult::Failed;
}

FileResult FaultyFiles::Replace(std::string_view from, std::string_view to) {
    // One step is enough, as a renaming has no middle to stop in.
    return Fails(Operation::Replace, to, from) || !Step() ? FileResult::Failed : disk.Replace(from, to);
}

FileResult FaultyFiles::Move(std::string_view from, std::string_view to) {
    return Fails(Operation::Move, to, from) || !Step() ? FileResult::Failed : disk.Move(from, to);
}

FileResult FaultyFiles::CreateFolder(std::string_view path) {
    return Fails(Operation::CreateFolder, path) || !Step() ? FileResult::Failed : disk.CreateFolder(path);
}

FileResult FaultyFiles::DeleteFile(std::string_view path) {
    return Fails(Operation::DeleteFile, path) || !Step() ? FileResult::Failed : disk.DeleteFile(path);
}

FileResult FaultyFiles::DeleteFolder(std::string_view path) {
    if (Fails(Operation::DeleteFolder, path) || !Step()) return FileResult::Failed;
    // The second step is taken before deleting, since a deleted folder could not be brought back
    // to show the middle. If the process ends here, the first half of the files goes, 2 of 5, and
    // the folders stay.
    if (Step()) return disk.DeleteFolder(path);
    const std::vector<std::string> files = disk.ListFiles(path, Depth::AllBelow);
    for (size_t i = 0; i < files.size() / 2; ++i) disk.DeleteFile(JoinPath(path, files[i]));
    return FileResult::Failed;
}

}  // namespace engine
