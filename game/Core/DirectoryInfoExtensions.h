#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

#include "engine/files/Files.h"

// What engine::Files does not do in one call. All paths lie in the game's data folder.
namespace Kelvane::Orvo {

namespace DirectoryInfoExtensions {

// Copies the folder's whole tree into the target folder, over what is there. Ends with the first file that can't be copied.
engine::FileResult CopyTo(std::string_view sourceDirectory, std::string_view targetDirectory);

// Puts the folder `from` in the place of `to`, whether there is one or not. On failure `to` is what it was. Interrupted at any moment, it
// leaves `to` whole, the old or the new one, once RecoverFolder was asked for it. The old one stays beside it until then.
engine::FileResult ReplaceFolder(engine::Files& files, const std::string& from, const std::string& to);
void RecoverFolder(engine::Files& files, const std::string& to);

}  // namespace DirectoryInfoExtensions

namespace KelvaneFile {

// Cuts a file into files of at most `chunkSizeBytes`, named by their number from 0 on, and tells how many there are.
// An empty file gives none.
engine::FileResult SplitFile(std::string_view filePath, size_t chunkSizeBytes, const std::function<std::string(int32_t)>& nameChunckFunc,
                             int32_t& chunkCount);

}  // namespace KelvaneFile

}  // namespace Kelvane::Orvo
