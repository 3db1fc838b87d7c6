/*
 * Enciphers texts with OpenSSL, hands them to the manager as JSON settings together with the key,
 * and checks what it deciphers. Use has to come before Decrypt, as it replaces the settings that
 * Decrypt reads. Missing or damaged settings have to give an empty value.
 */
#include "game/Core/Start/SecretManager.h"

#include <gtest/gtest.h>
#include <openssl/evp.h>

#include "engine/codecs/Base64.h"
#include "engine/core/Format.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

// AES-256 in CBC mode takes a key of 32 bytes and a start block of 16, which are the lengths of
// these two.
const std::string KEY = "0123456789abcdef0123456789abcdef", START = "fedcba9876543210";

std::string Encipher(const std::string& text) {
    // Padding adds 1 to 16 bytes, so 32 more than the text leaves enough room.
    std::vector<unsigned char> bytes(text.size() + 32);
    const auto* in = reinterpret_cast<const unsigned char*>(text.data());
    const auto* key = reinterpret_cast<const unsigned char*>(KEY.data());
    const auto* start = reinterpret_cast<const unsigned char*>(START.data());
    int length = 0, rest = 0;
    EVP_CIPHER_CTX* const context = EVP_CIPHER_CTX_new();
    EVP_EncryptInit_ex(context, EVP_aes_256_cbc(), nullptr, key, start);
    EVP_EncryptUpdate(context, bytes.data(), &length, in, static_cast<int>(text.size()));
    // The last block goes behind what the update wrote, and the size of the result is the sum of
    // both.
    EVP_EncryptFinal_ex(context, bytes.data() + length, &rest);
    EVP_CIPHER_CTX_free(context);
    return engine::EncodeBase64({reinterpret_cast<const char*>(bytes.data()), static_cast<size_t>(length + rest)});
}

class SecretManagerTest : public EngineTest {
protected:
    static void Use(const std::string& value) {
        SecretManager::Initialize("{\"key\":\"" + engine::EncodeBase64(KEY) + "\",\"iv\":\"" + engine::EncodeBase64(START) +
                                  "\",\"secrets\":{\"supportClientId\":\"" + value + "\"}}");
    }
};

TEST_F(SecretManagerTest, DeciphersAndWipes) {
    // An empty text still fills one block with padding, and sixteen letters need a second one. The
    // last text begins with a byte order mark, which is missing from the deciphered value.
    for (const std::string text : {"", "orvo-42", "sixteen letters.", "\xEF\xBB\xBFÄpfel"}) {
        Use(Encipher(text));
        DecryptedSecret secret = SecretManager::Decrypt(Secrets::SUPPORT_CLIENT_ID);
        EXPECT_EQ(secret.Value(), text.starts_with('\xEF') ? "Äpfel" : text);
        secret.Dispose();
        // After disposal the value may keep its length, but it holds nothing except zero bytes.
        EXPECT_EQ(secret.Value().find_first_not_of('\0'), std::string_view::npos);
    }
    for (const std::string& line : LogLines()) EXPECT_EQ(line.find("orvo-42"), std::string::npos);
}

TEST_F(SecretManagerTest, LeavesAServiceOffWithoutAGoodSetting) {
    EXPECT_EQ(SecretManager::Decrypt(Secrets::SUPPORT_CLIENT_ID).Value(), "");
    // The three fail at different points: no valid Base64, 9 bytes that don't fill a block, and a
    // full block that was never enciphered with this key.
    for (const std::string& damaged :
         {std::string("no Base64"), engine::EncodeBase64("too short"), engine::EncodeBase64(std::string(16, 'x'))}) {
        Use(damaged);
        // The error has to name the setting concerned.
        ExpectError("supportClientId");
        EXPECT_EQ(SecretManager::Decrypt(Secrets::SUPPORT_CLIENT_ID).Value(), "");
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
