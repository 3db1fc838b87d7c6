/*
 * Reads a record of enciphered secrets and deciphers one at a time, when asked by name. Initialize
 * has to come first, as Decrypt takes the key, the iv and the secret from the run's settings,
 * decodes all three from Base64 and passes them to AES. The caller gets the plain bytes and wipes
 * them with Dispose.
 */
#include "game/Core/SecretManager.h"

#include <map>
#include <string>

#include "engine/codecs/Aes.h"
#include "engine/codecs/Base64.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/records/Reflect.h"
#include "game/Core/DebugTools.h"

namespace Kelvane::Orvo {
namespace {

// Decrypt cuts this off the front, or it would count as part of the secret.
constexpr std::string_view BYTE_ORDER_MARK = "\xEF\xBB\xBF";

struct Settings {
    REFLECTED;
    std::string key, iv;
    std::map<std::string, std::string> secrets;
};
REFLECT(Settings, key, iv, secrets)
engine::PerRun<Settings> settings;

}  // namespace

void SecretManager::Initialize(std::string_view text) {
    // Emptied first, so that nothing of an earlier text remains. An empty text is no error and
    // leaves no secrets.
    settings = {};
    if (!text.empty() && !engine::ReadRecord(text, *settings)) DebugTools::LogError("The settings of the secrets can't be read");
}

DecryptedSecret SecretManager::Decrypt(std::string_view name) {
    DecryptedSecret secret;
    const auto found = settings->secrets.find(std::string(name));
    // A name without a setting only gets a plain log line; one that can't be deciphered is an
    // error.
    if (found == settings->secrets.end()) {
        engine::Log("There is no setting for the secret \"" + std::string(name) + "\": its service stays off");
        return secret;
    }
    const auto bytes = engine::DecodeBase64(found->second), key = engine::DecodeBase64(settings->key),
               iv = engine::DecodeBase64(settings->iv);
    if (!bytes || !key || !iv || !engine::DecryptAes(*bytes, *key, *iv, secret.secretValue))
        DebugTools::LogError("The secret \"{0}\" can't be deciphered: its service stays off", name);
    else if (secret.Value().starts_with(BYTE_ORDER_MARK))
        secret.secretValue.erase(secret.secretValue.begin(), secret.secretValue.begin() + BYTE_ORDER_MARK.size());
    return secret;
}

void DecryptedSecret::Dispose() { engine::Wipe(secretValue); }

}  // namespace Kelvane::Orvo
