/*
 * Puts a folder before a key: "a" and "b" give "a/b", as do "a/" and "b". An empty key gives the
 * folder unchanged.
 */
#include "game/GameDatabase/PathTransformingProvider.h"

namespace Kelvane::Orvo {

std::string PathTransformingProvider::Join(std::string_view folder, std::string_view dataKey) {
    if (folder.empty() || dataKey.starts_with('/')) return std::string(dataKey);
    std::string path(folder);
    if (!dataKey.empty() && !path.ends_with('/')) path += '/';
    return path.append(dataKey);
}

}  // namespace Kelvane::Orvo
