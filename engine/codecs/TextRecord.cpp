/*
 * Wraps a single text in a small binary record and takes it out again. The record is a header with
 * four integers, then the text with its id and length, then an end mark. Reading accepts just this
 * shape, and Reader remembers a failed read so that the caller can check once at the end.
 */
#include "engine/codecs/TextRecord.h"

#include <cstdint>

namespace engine {
namespace {

constexpr char STREAM_HEADER = 0, TEXT = 6, STREAM_END = 11;

void AppendInteger(std::string& bytes, int32_t value) {
    // Lowest byte first. The cast makes the shift one of unsigned bits, so -1 becomes four bytes
    // of 0xFF.
    for (int shift = 0; shift < 32; shift += 8) bytes += static_cast<char>(static_cast<uint32_t>(value) >> shift);
}

// Reads from the front. After a read beyond the end all further ones fail too.
class Reader {
public:
    explicit Reader(std::string_view bytes) : rest(bytes) {}

    std::string_view Take(size_t size) {
        if (size > rest.size()) good = false;
        if (!good) return {};
        const std::string_view taken = rest.substr(0, size);
        rest.remove_prefix(size);
        return taken;
    }
    uint8_t Byte() {
        const std::string_view taken = Take(1);
        return taken.empty() ? 0 : static_cast<uint8_t>(taken[0]);
    }
    int32_t Integer() {
        uint32_t value = 0;
        for (int shift = 0; shift < 32; shift += 8) value |= uint32_t{Byte()} << shift;
        return static_cast<int32_t>(value);
    }
    // Seven bits a byte, the lowest first; the high bit says that more follow.
    size_t Length() {
        uint64_t length = 0;
        // Five bytes at most; if the fifth still says that more follow, the read fails. 300 is
        // stored as 0xAC 0x02: 44 + 2 * 128.
        for (int shift = 0; shift < 35; shift += 7) {
            const uint8_t byte = Byte();
            length |= uint64_t{byte & 0x7Fu} << shift;
            if (byte < 0x80) return length;
        }
        good = false;
        return 0;
    }
    bool Good() const { return good; }

private:
    std::string_view rest;
    bool good = true;
};

}  // namespace

std::string WriteTextRecord(std::string_view text) {
    std::string bytes;
    // 23 bytes of fixed parts and up to five for the length.
    bytes.reserve(text.size() + 28);
    bytes += STREAM_HEADER;
    for (const int32_t value : {1, -1, 1, 0}) AppendInteger(bytes, value);  // root, header, version 1.0
    bytes += TEXT;
    AppendInteger(bytes, 1);  // the root
    size_t length = text.size();
    for (; length >= 0x80; length >>= 7) bytes += static_cast<char>(0x80 | (length & 0x7F));
    bytes += static_cast<char>(length);
    bytes += text;
    bytes += STREAM_END;
    return bytes;
}

std::optional<std::string> ReadTextRecord(std::string_view bytes) {
    Reader reader(bytes);
    // A failed read also gives 0, so empty input passes here; it is turned away below, where the
    // version must be 1.
    if (reader.Byte() != STREAM_HEADER) return std::nullopt;
    const int32_t root = reader.Integer();
    reader.Integer();  // the header's id means nothing without a header
    // The reads run from left to right and stop at the first mismatch. The text's id has to match
    // the root's, whatever number that is.
    if (reader.Integer() != 1 || reader.Integer() != 0 || reader.Byte() != TEXT || reader.Integer() != root) return std::nullopt;
    const std::string_view text = reader.Take(reader.Length());
    if (reader.Byte() != STREAM_END || !reader.Good()) return std::nullopt;
    // Copied, since `text` only points into the caller's bytes.
    return std::string(text);
}

}  // namespace engine
