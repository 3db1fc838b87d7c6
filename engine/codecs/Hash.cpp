/*
 * Computes MD5 and SHA-1 digests through OpenSSL and writes bytes as hexadecimal text. Digests
 * come back as raw bytes, so the two steps are combined by the caller.
 */
#include "engine/codecs/Hash.h"

#include <openssl/evp.h>

#include <stdexcept>

namespace engine {
namespace {

std::string Digest(std::string_view bytes, const EVP_MD* kind) {
    // Room for the largest digest; `size` then tells the true length, 16 bytes for MD5 and 20 for
    // SHA-1.
    unsigned char digest[EVP_MAX_MD_SIZE];
    unsigned size = 0;
    if (!EVP_Digest(bytes.data(), bytes.size(), digest, &size, kind, nullptr)) throw std::runtime_error("The digest is not available");
    return {reinterpret_cast<const char*>(digest), size};
}

std::string Hex(std::string_view bytes, std::string_view digits) {
    std::string text;
    text.reserve(bytes.size() * 2);
    for (const char c : bytes) {
        // Without the cast, a byte from 0x80 up could be negative as a char and give an index
        // outside the digits.
        text += digits[static_cast<unsigned char>(c) >> 4];
        text += digits[c & 15];
    }
    return text;
}

}  // namespace

std::string Md5(std::string_view bytes) { return Digest(bytes, EVP_md5()); }
std::string Sha1(std::string_view bytes) { return Digest(bytes, EVP_sha1()); }
std::string ToHex(std::string_view bytes) { return Hex(bytes, "0123456789abcdef"); }
std::string ToUpperHex(std::string_view bytes) { return Hex(bytes, "0123456789ABCDEF"); }

}  // namespace engine
