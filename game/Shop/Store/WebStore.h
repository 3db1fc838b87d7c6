#pragma once
#include <optional>
#include <string>

#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "services/WebShop/WebShop.h"

namespace Kelvane::Orvo {

// The shop on the web, where it is allowed: players buy there in the browser, and the game fetches what they have bought and hands it to
// PurchaseDelivery, which uses it up there once it is the player's. Tells by WebStoreEvent whether it can be used. It belongs to one login
// of the player, whom its token names.
class WebStore final : public engine::Object, public Manager<WebStore, Lifetime::Login>, public IEventObserver {
public:
    WebStore();
    // Behind the platform's store. Ends in every case; without a token for the player there is no web store in this login.
    engine::Task<> Start();
    bool IsAvailable() const { return isAvailable; }
    void OpenShop();  // its page in the browser, which knows the player by the token. That is neither logged nor sent anywhere else

    // When a park is entered it asks once for purchases, and when the player comes back to the game some more times, until one comes.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    struct Token {
        std::string text;
        engine::DateTime expires;
    };
    engine::Task<std::optional<Token>> RequestToken();  // asks again a few times
    engine::Task<> RenewToken();                        // two hours before it expires, again and again. Never more often than once a minute
    engine::Task<> FetchPurchases(int32_t times);
    void OnFetched(const services::WebShop::Answer& answer);
    void SetAvailable(bool available);
    // The page sends the player back, or asks who they are. Any program can send such an address.
    void OnDeepLink(const std::string& address);

    Token token;
    bool isAvailable = false;
    engine::TaskHandle fetching;
};

}  // namespace Kelvane::Orvo
