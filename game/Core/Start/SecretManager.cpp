/*
 * Looks up enciphered values in the settings and deciphers them one at a time. Initialize keeps
 * the parsed settings for the run and has to come before Decrypt, which decodes the Base64 texts
 * and deciphers the bytes into a holder that goes to the caller. A failure is logged and shows in
 * the result as an empty value.
 */
#include "game/Core/Start/SecretManager.h"

#include "engine/codecs/Aes.h"
#include "engine/codecs/Base64.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/records/Json.h"
#include "game/Core/DebugTools.h"

namespace Kelvane::Orvo {
namespace {

// Would otherwise become part of the value: EF BB BF 61 has to give "a".
constexpr std::string_view BYTE_ORDER_MARK = "\xEF\xBB\xBF";

engine::PerRun<engine::Json> settings;

std::optional<std::string> FindBytes(const engine::Json& map, std::string_view key) {
    const auto text = engine::FindText(map, key);
    return text ? engine::DecodeBase64(*text) : std::nullopt;
}

}  // namespace

// Empty text counts as no settings and isn't logged, while unreadable text is. In both cases a
// default Json replaces whatever was read before.
void SecretManager::Initialize(std::string_view text) {
    const auto read = engine::ParseJson(text);
    if (!read && !text.empty()) DebugTools::LogError("The settings of the secrets can't be read");
    *settings = read.value_or(engine::Json());
}

DecryptedSecret SecretManager::Decrypt(std::string_view name) {
    DecryptedSecret secret;
    const engine::Json* const secrets = engine::Find(*settings, "secrets");
    if (!secrets || !engine::Find(*secrets, name)) return secret;  // its service stays off, as all do that nobody has set up
    const auto bytes = FindBytes(*secrets, name), key = FindBytes(*settings, "key"), iv = FindBytes(*settings, "iv");
    // The tests stop at the first part that is missing, so DecryptAes runs only when all three
    // were decoded.
    if (!bytes || !key || !iv || !engine::DecryptAes(*bytes, *key, *iv, secret.secretValue))
        DebugTools::LogError("The secret \"{0}\" can't be deciphered: its service stays off", name);
    else if (secret.Value().starts_with(BYTE_ORDER_MARK))
        secret.secretValue.erase(secret.secretValue.begin(), secret.secretValue.begin() + BYTE_ORDER_MARK.size());
    return secret;
}

void DecryptedSecret::Dispose() { engine::Wipe(secretValue); }

}  // namespace Kelvane::Orvo
