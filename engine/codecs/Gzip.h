#pragma once
#include <string>
#include <string_view>

namespace engine {

// One gzip member. Level 6 is the usual one, 9 packs smaller.
std::string Gzip(std::string_view bytes, int level);

enum class GunzipResult {
    Done,
    NotGzip,  // the bytes do not begin with a whole gzip header
    Damaged,  // they do, and then are cut short, altered, or larger than allowed
};
inline constexpr size_t LARGEST_UNPACKED = size_t{256} << 20;

// Unpacks all members, one behind the other, into `bytes`; it is left alone unless all went well.
GunzipResult Gunzip(std::string_view packed, std::string& bytes, size_t largest = LARGEST_UNPACKED);

}  // namespace engine
