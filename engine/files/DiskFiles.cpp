/*
 * Reads and changes files below one root folder through POSIX calls and std::filesystem. A path is
 * first checked and joined to the root, and a refused one ends the operation there. Helpers hand
 * errors on as errno values, with 0 for success, and reading and changing operations turn the
 * first one into a FileResult. Replace and a write to disk flush the content before the folder
 * that holds its name.
 */
#include "engine/files/DiskFiles.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <filesystem>
#include <system_error>

#include "engine/core/Log.h"

namespace engine {
namespace {

namespace fs = std::filesystem;

// Logs why the system refused to `act` on the file, unless the answer itself says all.
FileResult Failure(const char* act, std::string_view path, int error) {
    if (error == ENOENT) return FileResult::Missing;
    if (error == EEXIST) return FileResult::Exists;
    LogWarning("Could not " + std::string(act) + " \"" + std::string(path) + "\": " + std::generic_category().message(error));
    const bool full = error == ENOSPC || error == EDQUOT || error == EFBIG;
    return full ? FileResult::NoSpace : FileResult::Failed;
}

// An open file or folder. Its operations answer 0 or the system's error.
class Descriptor {
public:
    // `number` is declared before `error`, so open has run by the time errno is read.
    Descriptor(const std::string& path, int flags) : number(open(path.c_str(), flags | O_CLOEXEC, 0666)), error(number < 0 ? errno : 0) {}
    ~Descriptor() {
        if (number >= 0) close(number);
    }
    Descriptor(const Descriptor&) = delete;
    Descriptor& operator=(const Descriptor&) = delete;

    int OpenError() const { return error; }
    int Read(std::string& content) const {
        struct stat status;
        if (fstat(number, &status) != 0) return errno;
        size_t length = 0;
        content.resize(static_cast<size_t>(status.st_size) + 1);  // the byte more finds the end without growing
        while (true) {
            const ssize_t got = read(number, content.data() + length, content.size() - length);
            if (got < 0 && errno == EINTR) continue;
            if (got < 0) return errno;
            if (got == 0) break;
            length += static_cast<size_t>(got);
            // A read into no room would answer 0 and pass for the end, so a full buffer grows
            // first. This happens when the file holds more than fstat told: with 10 bytes told and
            // 11 found, the buffer goes from 11 to 22.
            if (length == content.size()) content.resize(length * 2);
        }
        content.resize(length);
        return 0;
    }
    int Write(std::string_view content) const {
        while (!content.empty()) {
            const ssize_t put = write(number, content.data(), content.size());
            if (put < 0 && errno == EINTR) continue;
            if (put < 0) return errno;
            content.remove_prefix(static_cast<size_t>(put));
        }
        return 0;
    }
    int Flush() const { return fsync(number) == 0 ? 0 : errno; }
    // The number is given up before close answers, so the destructor does not close it again even
    // after an error. A writer needs this answer, as some file systems report a failed write only
    // here.
    int Close() { return close(std::exchange(number, -1)) == 0 ? 0 : errno; }

private:
    int number;
    int error;
};

int FlushFile(const std::string& path) {
    // fsync works on the file, not on this descriptor's own writes, so opening it for reading is
    // enough to flush what was written earlier.
    const Descriptor file(path, O_RDONLY);
    return file.OpenError() ? file.OpenError() : file.Flush();
}

// Makes a renaming in the folder of `path` last. Some file systems cannot flush a folder, and need not.
int FlushFolderOf(const std::string& path) {
    const Descriptor folder(path.substr(0, path.rfind('/')), O_RDONLY | O_DIRECTORY);
    const int error = folder.OpenError() ? folder.OpenError() : folder.Flush();
    return error == EINVAL ? 0 : error;
}

// An error may also come from the flush, when the new name already stands.
int Rename(const std::string& from, const std::string& to) {
    if (rename(from.c_str(), to.c_str()) != 0) return errno;
    return FlushFolderOf(to);
}

// Looks at a link itself, not at its target. A missing file gives `not_found`; other errors give
// `none`, which counts neither as a file or folder nor as a free place.
fs::file_type TypeOf(const std::string& path) {
    std::error_code ignored;
    return fs::symlink_status(path, ignored).type();
}

int CreateFolders(const std::string& path) {
    std::error_code error;
    fs::create_directories(path, error);
    // EEXIST would reach the caller as FileResult::Exists; ENOTDIR makes it a logged failure.
    return error.value() == EEXIST ? ENOTDIR : error.value();  // a file stands in the way
}

template <class Iterator>
std::vector<std::string> List(const std::string& folder, fs::file_type type) {
    std::vector<std::string> names;
    std::error_code error;
    for (Iterator at(folder, error), end; !error && at != end; at.increment(error)) {
        std::error_code gone;
        // Links and entries that vanished meanwhile have another type and are left out. For the
        // folder "/data", "/data/sub/a.txt" becomes "sub/a.txt".
        if (at->symlink_status(gone).type() == type) names.push_back(at->path().native().substr(folder.size() + 1));
    }
    if (error) {
        // Called for its log only; a missing folder gives an empty list in silence.
        Failure("list", folder, error.value());
        names.clear();
    }
    std::sort(names.begin(), names.end());
    return names;
}

std::vector<std::string> List(const std::optional<std::string>& folder, Files::Depth depth, fs::file_type type) {
    if (!folder) return {};
    if (depth == Files::Depth::OneLevel) return List<fs::directory_iterator>(*folder, type);
    return List<fs::recursive_directory_iterator>(*folder, type);
}

}  // namespace

// Slashes at the end go because FullPath adds its own and List cuts off exactly one.
DiskFiles::DiskFiles(std::string r) : root(std::move(r)) {
    std::error_code error;
    if (const fs::path whole = fs::absolute(root, error); !error) root = whole.native();  // whatever the working folder becomes
    while (root.ends_with('/')) root.pop_back();
}

// The path on the disk, none for one that may lead out of the data folder.
std::optional<std::string> DiskFiles::FullPath(std::string_view path) const {
    std::string full = root;
    bool safe = IsSafePath(path);
    // Tests every step of the way, for "a/b" first "a" and then "a/b", since a link at either
    // could lead elsewhere. Parts that do not exist yet pass, so new files can be made.
    for (size_t at = 0; safe && at < path.size();) {
        const size_t end = std::min(path.find('/', at), path.size());
        full.append("/").append(path.substr(at, end - at));
        safe = TypeOf(full) != fs::file_type::symlink;
        at = end + 1;
    }
    if (safe) return full;
    LogError("Refused the path \"" + std::string(path) + "\": it is not a plain path below the data folder");
    return std::nullopt;
}

bool DiskFiles::FileExists(std::string_view path) const {
    const auto full = FullPath(path);
    return full && TypeOf(*full) == fs::file_type::regular;
}

bool DiskFiles::FolderExists(std::string_view path) const {
    const auto full = FullPath(path);
    return full && TypeOf(*full) == fs::file_type::directory;
}

std::optional<int64_t> DiskFiles::Length(std::string_view path) const {
    if (!FileExists(path)) return std::nullopt;
    std::error_code error;
    const auto length = fs::file_size(*FullPath(path), error);
    return error ? std::nullopt : std::optional(static_cast<int64_t>(length));
}

std::vector<std::string> DiskFiles::ListFiles(std::string_view folder, Depth depth) const {
    // The empty path means the data folder itself and does not go through FullPath.
    return List(folder.empty() ? root : FullPath(folder), depth, fs::file_type::regular);
}

std::vector<std::string> DiskFiles::ListFolders(std::string_view folder, Depth depth) const {
    return List(folder.empty() ? root : FullPath(folder), depth, fs::file_type::directory);
}

FileResult DiskFiles::Read(std::string_view path, std::string& content) const {
    content.clear();
    const auto full = FullPath(path);
    if (!full) return FileResult::Refused;
    const Descriptor file(*full, O_RDONLY);
    const int error = file.OpenError() ? file.OpenError() : file.Read(content);
    if (!error) return FileResult::Ok;
    // Drops what was read before the error, so the caller does not get part of a file.
    content.clear();
    return Failure("read", path, error);
}

FileResult DiskFiles::Write(std::string_view path, std::string_view content, Flush flush) {
    const auto full = FullPath(path);
    if (!full) return FileResult::Refused;
    if (const int error = CreateFolders(full->substr(0, full->rfind('/')))) return Failure("create the folder of", path, error);
    // O_TRUNC empties an old file at once, so a failure further down leaves it cut short. Each
    // later step runs only if those before it worked, and the first error is the one reported.
    Descriptor file(*full, O_WRONLY | O_CREAT | O_TRUNC);
    int error = file.OpenError();
    if (!error) error = file.Write(content);
    if (!error && flush == Flush::ToDisk) error = file.Flush();
    if (!error) error = file.Close();
    // A new file's name is an entry of its folder, which flushing the file alone need not save.
    if (!error && flush == Flush::ToDisk) error = FlushFolderOf(*full);
    return error ? Failure("write", path, error) : FileResult::Ok;
}

FileResult DiskFiles::Copy(std::string_view from, std::string_view to, Target target) {
    const auto fullTo = FullPath(to);
    if (!fullTo) return FileResult::Refused;
    if (target == Target::MustBeFree && TypeOf(*fullTo) != fs::file_type::not_found) return FileResult::Exists;
    std::string content;
    // Reading comes first, so a missing or unreadable source leaves the target untouched.
    const FileResult read = Read(from, content);
    return read ? Write(to, content) : read;
}

FileResult DiskFiles::Replace(std::string_view from, std::string_view to) {
    const auto fullFrom = FullPath(from), fullTo = FullPath(to);
    if (!fullFrom || !fullTo) return FileResult::Refused;
    // Without this flush the new name could reach the disk before the bytes, and a loss of power
    // could leave neither the old content nor the whole new one. A missing source ends here, with
    // the target as it was.
    int error = FlushFile(*fullFrom);
    if (!error) error = Rename(*fullFrom, *fullTo);
    return error ? Failure("replace", to, error) : FileResult::Ok;
}

FileResult DiskFiles::Move(std::string_view from, std::string_view to) {
    const auto fullFrom = FullPath(from), fullTo = FullPath(to);
    if (!fullFrom || !fullTo) return FileResult::Refused;
    // rename would replace an existing file without a word. The target's folder is not created: if
    // it does not exist, the answer is Missing.
    if (TypeOf(*fullTo) != fs::file_type::not_found) return FileResult::Exists;
    const int error = Rename(*fullFrom, *fullTo);
    return error ? Failure("move", from, error) : FileResult::Ok;
}

FileResult DiskFiles::CreateFolder(std::string_view path) {
    const auto full = FullPath(path);
    if (!full) return FileResult::Refused;
    const int error = CreateFolders(*full);
    return error ? Failure("create the folder", path, error) : FileResult::Ok;
}

FileResult DiskFiles::DeleteFile(std::string_view path) {
    const auto full = FullPath(path);
    if (!full) return FileResult::Refused;
    // A file that is already gone counts as deleted, so a repeated call succeeds.
    if (unlink(full->c_str()) == 0 || errno == ENOENT) return FileResult::Ok;
    return Failure("delete", path, errno);
}

FileResult DiskFiles::DeleteFolder(std::string_view path) {
    const auto full = FullPath(path);
    if (!full) return FileResult::Refused;
    const fs::file_type type = TypeOf(*full);
    if (type == fs::file_type::not_found) return FileResult::Ok;
    // remove_all would delete a single file too, so anything but a folder is turned away first.
    if (type != fs::file_type::directory) return Failure("delete the folder", path, ENOTDIR);
    std::error_code error;
    fs::remove_all(*full, error);
    return error ? Failure("delete the folder", path, error.value()) : FileResult::Ok;
}

}  // namespace engine
