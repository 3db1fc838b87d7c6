/*
 * Decrypts AES data through OpenSSL's EVP interface, with the key's length choosing the cipher.
 * The text is built in a buffer of its own and handed over only when every step went well.
 */
#include "engine/codecs/Aes.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>

#include <memory>

namespace engine {
namespace {

constexpr size_t BLOCK = 16;

const EVP_CIPHER* CipherFor(size_t keySize) {
    switch (keySize) {
        case 16:
            return EVP_aes_128_cbc();
        case 24:
            return EVP_aes_192_cbc();
        case 32:
            return EVP_aes_256_cbc();
        default:
            return nullptr;
    }
}
const unsigned char* Bytes(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

}  // namespace

bool DecryptAes(std::string_view bytes, std::string_view key, std::string_view iv, std::vector<char>& text) {
    text.clear();
    const EVP_CIPHER* const cipher = CipherFor(key.size());
    // The chained mode works on whole blocks, and the filling adds at least one byte, so even an
    // empty text has one block.
    if (!cipher || iv.size() != BLOCK || bytes.empty() || bytes.size() % BLOCK) return false;
    const std::unique_ptr<EVP_CIPHER_CTX, void (*)(EVP_CIPHER_CTX*)> context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    // OpenSSL may need a block more than the input while it decrypts.
    std::vector<char> plain(bytes.size() + BLOCK);
    auto* const out = reinterpret_cast<unsigned char*>(plain.data());
    int length = 0, rest = 0;
    // The final step checks the filling and writes behind what came before: for 32 bytes that hold
    // 20 of text, `length` is 16 and `rest` 4.
    const bool done = EVP_DecryptInit_ex(context.get(), cipher, nullptr, Bytes(key), Bytes(iv)) &&
                      EVP_DecryptUpdate(context.get(), out, &length, Bytes(bytes), static_cast<int>(bytes.size())) &&
                      EVP_DecryptFinal_ex(context.get(), out + length, &rest);
    if (!done) {
        // Decrypted blocks may already stand here when a later step fails.
        Wipe(plain);
        return false;
    }
    plain.resize(static_cast<size_t>(length + rest));
    // Moving hands over the buffer itself, so no second copy of the text stays behind.
    text = std::move(plain);
    return true;
}

void Wipe(std::span<char> bytes) { OPENSSL_cleanse(bytes.data(), bytes.size()); }

}  // namespace engine
