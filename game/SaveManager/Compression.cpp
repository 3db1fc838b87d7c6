/*
 * Turns save text into Base64 of gzip data and back, and packs a folder into one gzip file.
 * Reading is lenient: text that doesn't decode comes back as it was given, so packed and plain
 * saves go through the same calls. HoldsRecord builds on this and looks only at the outermost
 * braces.
 */
#include "game/SaveManager/Compression.h"

#include "engine/codecs/Base64.h"
#include "engine/codecs/Gzip.h"
#include "engine/core/Text.h"
#include "engine/files/Files.h"
#include "game/Core/DebugTools.h"

namespace Kelvane::Orvo {

std::string Compression::Compress64String(std::string_view input) { return engine::EncodeBase64(engine::Gzip(engine::Trim(input), 9)); }

std::string Compression::Decompress64String(std::string_view input) {
    const std::optional<std::string> packed = engine::DecodeBase64(engine::Trim(input));
    if (!packed) return std::string(input);
    std::string text;
    switch (engine::Gunzip(*packed, text)) {
        case engine::GunzipResult::Done:
            // A UTF-8 byte order mark, three bytes long, would otherwise stand before the first
            // brace.
            return text.starts_with("\xEF\xBB\xBF") ? text.substr(3) : text;
        case engine::GunzipResult::NotGzip:
            // Plain text can happen to be valid Base64, so this is no error and isn't logged.
            break;
        case engine::GunzipResult::Damaged:
            DebugTools::LogError("Could not decompress base 64 string,\nstring = \"" + std::string(input) + "\"\nException: damaged data");
    }
    return std::string(input);
}

bool Compression::IsStringCompressed(std::string_view input) {
    const std::optional<std::string> bytes = engine::DecodeBase64(engine::Trim(input));
    return bytes && !bytes->empty();
}

std::string Compression::DecompressSaveFileString(std::string_view input) {
    // Base64 of gzip data begins with "H4s" and a JSON object with a brace, so a leading "1"
    // belongs to neither.
    return Decompress64String(input.starts_with('1') ? input.substr(1) : input);
}

bool Compression::HoldsRecord(std::string_view storedText) {
    const std::string text = DecompressSaveFileString(storedText);
    const std::string_view json = engine::Trim(text);
    return json.starts_with('{') && json.ends_with('}');
}

static void AppendWithLength(std::string& bytes, std::string_view text) {
    // The lowest byte goes first: a length of 300 becomes 2c 01 00 00.
    for (int shift = 0; shift < 32; shift += 8) bytes += static_cast<char>(text.size() >> shift & 0xff);
    bytes += text;
}

bool Compression::ArchiveDirectory(engine::Files& files, std::string_view sourceDirectoryPath, std::string_view targetFile,
                                   const std::function<std::string(const std::string& path)>& loadFileContent) {
    std::string bytes;
    for (const std::string& path : files.ListFiles(sourceDirectoryPath, engine::Files::Depth::AllBelow)) {
        AppendWithLength(bytes, path);
        AppendWithLength(bytes, loadFileContent(engine::JoinPath(sourceDirectoryPath, path)));
    }
    return static_cast<bool>(files.Write(targetFile, engine::Gzip(bytes, 6)));
}

}  // namespace Kelvane::Orvo
