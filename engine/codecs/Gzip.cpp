/*
 * Packs and unpacks gzip data with libdeflate. Gunzip checks the header itself, to tell data that
 * is no gzip from data that is damaged, and uses the same check to find out whether another member
 * follows.
 */
#include "engine/codecs/Gzip.h"

#include <libdeflate.h>

#include <algorithm>
#include <memory>
#include <new>

namespace engine {
namespace {

// Whether the bytes begin with a whole header.
bool HasHeader(std::string_view packed) {
    constexpr unsigned char CHECKSUM = 2, EXTRA = 4, NAME = 8, COMMENT = 16, RESERVED = 0xE0;
    if (packed.size() < 10 || !packed.starts_with("\x1F\x8B\x08")) return false;
    const auto flags = static_cast<unsigned char>(packed[3]);
    if (flags & RESERVED) return false;
    size_t at = 10;
    if (flags & EXTRA) {
        if (packed.size() < at + 2) return false;
        // The extra field's length has its low byte first: 4 and 1 mean 260 bytes. `at` may now
        // lie beyond the end, which the search below or the last line notices.
        at += 2 + static_cast<unsigned char>(packed[at]) + 256 * static_cast<unsigned char>(packed[at + 1]);
    }
    // The name comes before the comment, and each ends with a zero byte.
    for (const auto flag : {NAME, COMMENT}) {
        if (!(flags & flag)) continue;
        const size_t end = packed.find('\0', at);
        if (end == packed.npos) return false;
        at = end + 1;
    }
    // The header's checksum is stepped over, not compared.
    if (flags & CHECKSUM) at += 2;
    return at <= packed.size();
}

}  // namespace

std::string Gzip(std::string_view bytes, int level) {
    const std::unique_ptr<libdeflate_compressor, decltype(&libdeflate_free_compressor)> compressor(libdeflate_alloc_compressor(level),
                                                                                                   libdeflate_free_compressor);
    if (!compressor) throw std::bad_alloc();
    // Room for the worst case at this size, cut down afterwards to what was written.
    std::string packed(libdeflate_gzip_compress_bound(compressor.get(), bytes.size()), '\0');
    packed.resize(libdeflate_gzip_compress(compressor.get(), bytes.data(), bytes.size(), packed.data(), packed.size()));
    return packed;
}

GunzipResult Gunzip(std::string_view packed, std::string& bytes, size_t largest) {
    if (!HasHeader(packed)) return GunzipResult::NotGzip;
    const std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> decompressor(libdeflate_alloc_decompressor(),
                                                                                                         libdeflate_free_decompressor);
    if (!decompressor) throw std::bad_alloc();
    std::string unpacked;
    size_t done = 0;
    // A first guess, never above the limit: 1000 packed bytes get room for 4256.
    size_t room = std::min(largest, packed.size() * 4 + 256);
    while (HasHeader(packed)) {  // what follows the last member without being one is no part of the data
        unpacked.resize(done + room);
        size_t read = 0, written = 0;
        const auto result =
            libdeflate_gzip_decompress_ex(decompressor.get(), packed.data(), packed.size(), unpacked.data() + done, room, &read, &written);
        // Too little room means the same member is unpacked again from its beginning with four
        // times as much, 17024 after 4256. Once the limit is reached, the same result counts as
        // damaged.
        if (result == LIBDEFLATE_INSUFFICIENT_SPACE && done + room < largest) {
            room = std::min(largest - done, room * 4);
            continue;
        }
        if (result != LIBDEFLATE_SUCCESS) return GunzipResult::Damaged;
        done += written;
        // Brings the next member, if there is one, to the front for the loop's check.
        packed.remove_prefix(read);
        room = std::min(largest - done, room);
    }
    unpacked.resize(done);
    bytes = std::move(unpacked);
    return GunzipResult::Done;
}

}  // namespace engine
