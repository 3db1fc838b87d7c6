#pragma once
#include <string_view>
#include <vector>

namespace Kelvane::Orvo {

// The names of the keys and ids that outside services give to this game.
namespace Secrets {
inline constexpr const char *SUPPORT_DOMAIN_NAME = "supportDomainName", *SUPPORT_APPLICATION_ID = "supportApplicationId",
                            *SUPPORT_CLIENT_ID = "supportClientId", *ATTRIBUTION_KEY = "attributionKey",
                            *ATTRIBUTION_APPLICATION_ID = "attributionApplicationId", *SURVEY_TOKEN = "surveyToken",
                            *OFFERWALL_KEY = "offerwallKey", *AD_MEDIATION_KEY = "adMediationKey", *AD_UNIT_KEY = "adUnitKey",
                            *WEB_SHOP_MERCHANT_ID = "webShopMerchantId", *WEB_SHOP_PROJECT_ID = "webShopProjectId",
                            *WEB_SHOP_LOGIN_ID = "webShopLoginId", *PLATFORM_API_KEY = "platformApiKey";
}  // namespace Secrets

// A deciphered value, which is wiped when its holder goes. It can be handed on but not copied; pass it to its service at once.
class DecryptedSecret {
public:
    DecryptedSecret() = default;
    DecryptedSecret(DecryptedSecret&& other) noexcept = default;
    DecryptedSecret(const DecryptedSecret&) = delete;
    DecryptedSecret& operator=(const DecryptedSecret&) = delete;
    ~DecryptedSecret() { Dispose(); }

    std::string_view Value() const { return {secretValue.data(), secretValue.size()}; }  // empty when the settings don't have it
    void Dispose();                                                                      // its length stays

private:
    friend class SecretManager;
    std::vector<char> secretValue;
};

// Gives out what the settings file holds enciphered. No value stands in the sources or in the log. The file is the asset
// "Settings/Secrets.json", which is never checked in: {"key": ..., "iv": ..., "secrets": {name: ...}}, all in Base64, enciphered with AES
// in cipher-block chaining. What it lacks leaves its service switched off.
class SecretManager {
public:
    static void Initialize(std::string_view settings);  // the file's text
    static DecryptedSecret Decrypt(std::string_view name);
};

}  // namespace Kelvane::Orvo
