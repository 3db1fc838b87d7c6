/*
 * Puts results into words for the log and works on paths as plain text, without asking the disk
 * whether anything is there.
 */
#include "engine/files/Files.h"

namespace engine {

const char* FileResult::Name() const {
    switch (kind) {
        case Ok:
            return "Ok";
        case Missing:
            return "Missing";
        case Exists:
            return "Exists";
        case Refused:
            return "Refused";
        case NoSpace:
            return "NoSpace";
        case Failed:
            break;
    }
    return "Failed";
}

bool IsSafePath(std::string_view path) {
    if (path.find('\\') != path.npos || path.find('\0') != path.npos) return false;
    // Takes one name off the front each round. "a//b" fails at the empty name in the middle, "a/"
    // at the empty one after its last slash, and the empty path at once.
    while (true) {
        const size_t end = path.find('/');
        const std::string_view name = path.substr(0, end);
        if (name.empty() || name == "." || name == "..") return false;
        if (end == path.npos) return true;
        path.remove_prefix(end + 1);
    }
}

std::string JoinPath(std::string_view folder, std::string_view name) {
    while (folder.ends_with('/')) folder.remove_suffix(1);
    while (name.starts_with('/')) name.remove_prefix(1);
    while (name.ends_with('/')) name.remove_suffix(1);
    std::string path(folder);
    // With one part empty no slash is added: an empty folder gives "name", not "/name".
    if (!folder.empty() && !name.empty()) path += '/';
    return path.append(name);
}

}  // namespace engine
