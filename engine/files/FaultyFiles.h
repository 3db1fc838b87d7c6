#pragma once
#include <atomic>
#include <functional>
#include <limits>

#include "engine/files/Files.h"

namespace engine {

// Files that fail as a test asks: refused operations, a full disk, a process that ends in the middle.
//
//   for (int step = 1;; ++step) {              // ends the process at every step of Save in turn
//       DiskFiles disk(freshFolder());
//       FaultyFiles files(disk);
//       files.StopAt(step);
//       Save(files);
//       if (!files.HasStopped()) break;        // Save has no such step: all were tried
//       ...                                    // look at what remains through `disk`
//   }
class FaultyFiles final : public Files {
public:
    enum class Operation { Read, Write, Copy, Replace, Move, CreateFolder, DeleteFile, DeleteFolder };

    explicit FaultyFiles(Files& disk) : disk(disk) {}

    // Operations for which it answers true fail and change nothing. `from` is the source of a copy, replace or move, else empty.
    std::function<bool(Operation operation, std::string_view path, std::string_view from)> refuses;

    // No space is left: writes and copies fail and leave half of the bytes, everything else works.
    bool full = false;

    // From the n-th changing step on nothing happens any more and everything fails, as if the process had ended there. What does not
    // happen at once (writing, copying, deleting a folder) has two steps: before it, and in its middle with half of it done.
    void StopAt(int n) { stopAt = n; }
    bool HasStopped() const { return steps >= stopAt; }

    bool FileExists(std::string_view path) const override;
    bool FolderExists(std::string_view path) const override;
    std::optional<int64_t> Length(std::string_view path) const override;
    std::vector<std::string> ListFiles(std::string_view folder, Depth depth = Depth::OneLevel) const override;
    std::vector<std::string> ListFolders(std::string_view folder, Depth depth = Depth::OneLevel) const override;
    FileResult Read(std::string_view path, std::string& content) const override;
    FileResult Write(std::string_view path, std::string_view content, Flush flush = Flush::Later) override;
    FileResult Copy(std::string_view from, std::string_view to, Target target = Target::MustBeFree) override;
    FileResult Replace(std::string_view from, std::string_view to) override;
    FileResult Move(std::string_view from, std::string_view to) override;
    FileResult CreateFolder(std::string_view path) override;
    FileResult DeleteFile(std::string_view path) override;
    FileResult DeleteFolder(std::string_view path) override;

private:
    bool Fails(Operation operation, std::string_view path, std::string_view from = {}) const;
    bool Step() { return ++steps < stopAt; }  // answers false when the process ends here
    FileResult CutShort(std::string_view path, FileResult written);

    Files& disk;
    std::atomic<int> steps = 0;
    int stopAt = std::numeric_limits<int>::max();
};

}  // namespace engine
