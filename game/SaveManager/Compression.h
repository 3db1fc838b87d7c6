#pragma once
#include <functional>
#include <string>
#include <string_view>

namespace engine {
class Files;
}

namespace Kelvane::Orvo {

// The text form of every save: the trimmed text as UTF-8, packed by gzip at its best level, written as Base64. The same text lies in the
// files on the device and in the player's data on the backend.
class Compression {
public:
    static std::string Compress64String(std::string_view input);
    // The unpacked text, or `input` itself when it is no packed text: saves from before packing are plain JSON. Damaged data is logged.
    static std::string Decompress64String(std::string_view input);
    // Whether the text is Base64 of at least one byte.
    static bool IsStringCompressed(std::string_view input);
    // Whether a stored text is a whole record, packed or plain.
    static bool HoldsRecord(std::string_view storedText);
    // The same as Decompress64String for values that may begin with "1", the count of their parts, as old ones on the backend do.
    static std::string DecompressSaveFileString(std::string_view input);

    // Packs all files below a folder into one: for each its path and its content, both with their length in four bytes before them.
    // `loadFileContent` gives the text that stands for a file. False when the archive can't be written.
    static bool ArchiveDirectory(engine::Files& files, std::string_view sourceDirectoryPath, std::string_view targetFile,
                                 const std::function<std::string(const std::string& path)>& loadFileContent);
};

}  // namespace Kelvane::Orvo
