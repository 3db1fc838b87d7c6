#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// How an operation on files ended. Test it like a bool, or compare it: `if (files.Move(a, b) == FileResult::Exists)`.
class FileResult {
public:
    enum Kind {
        Ok,
        Missing,  // there is no such file or folder
        Exists,   // something stands where the result should go
        Refused,  // the path is not a plain one below the data folder
        NoSpace,
        Failed,
    };
    constexpr FileResult(Kind k) : kind(k) {}
    constexpr explicit operator bool() const { return kind == Ok; }
    constexpr bool operator==(const FileResult&) const = default;
    const char* Name() const;  // for log lines

private:
    Kind kind;
};

// Whether a path stays below the folder it is read from: names with "/" between them, none of them empty, "." or "..", no "\" and no
// zero byte. Everything that takes paths from data, assets too, asks this one test.
bool IsSafePath(std::string_view path);

// The path of `name` below `folder`, with one "/" between them. A `name` that begins with "/" stays below the folder too.
std::string JoinPath(std::string_view folder, std::string_view name);

// The files below one data folder, by paths relative to it. Nothing here throws. Unsafe paths, and paths through a symbolic link, are
// refused with an error line; what the system refuses is logged with its reason; a missing file or an existing target is only answered.
class Files {
public:
    enum class Depth { OneLevel, AllBelow };
    enum class Target { MustBeFree, Overwrite };
    enum class Flush { Later, ToDisk };

    virtual ~Files() = default;

    virtual bool FileExists(std::string_view path) const = 0;
    virtual bool FolderExists(std::string_view path) const = 0;
    virtual std::optional<int64_t> Length(std::string_view path) const = 0;  // in bytes; none without such a file

    // Paths relative to `folder`, sorted. The empty path is the data folder itself; a missing folder lists as empty.
    virtual std::vector<std::string> ListFiles(std::string_view folder, Depth depth = Depth::OneLevel) const = 0;
    virtual std::vector<std::string> ListFolders(std::string_view folder, Depth depth = Depth::OneLevel) const = 0;

    // `content` is the whole file, and empty when the answer is not Ok.
    virtual FileResult Read(std::string_view path, std::string& content) const = 0;

    // Writes the whole file and creates missing folders. An interrupted or failed write can leave a part of it, so what must stay whole
    // is written under another name first and then put in place by Replace.
    virtual FileResult Write(std::string_view path, std::string_view content, Flush flush = Flush::Later) = 0;
    // The same for a copy of a file.
    virtual FileResult Copy(std::string_view from, std::string_view to, Target target = Target::MustBeFree) = 0;

    // Puts the file `from` in the place of `to`, whether there is one or not: flushed to disk first, then renamed. After an interruption
    // at any moment `to` is wholly the old or the new one.
    virtual FileResult Replace(std::string_view from, std::string_view to) = 0;
    // Renames a file or a folder in one step. Nothing may stand at `to`, and its folder must be there.
    virtual FileResult Move(std::string_view from, std::string_view to) = 0;

    virtual FileResult CreateFolder(std::string_view path) = 0;  // with its parents; Ok when it is there
    // Ok also when there was nothing to delete.
    virtual FileResult DeleteFile(std::string_view path) = 0;
    virtual FileResult DeleteFolder(std::string_view path) = 0;  // with all that is in it
};

}  // namespace engine
