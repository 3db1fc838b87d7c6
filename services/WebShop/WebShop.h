#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "services/Installed.h"

namespace services {

enum class WebShopError : int32_t { None, Internal, Unknown, Unauthorized, Cancelled, Aborted };

struct WebShopPurchase {
    std::string sku, transactionId;  // the sku is the id of the shop pack
    int32_t quantity = 1;
    std::string Receipt() const;  // for reports
};

// The shop on the web. Players buy there in the browser; the game fetches what they have bought, uses it up there and hands it out. Each
// call is answered once, on a later frame.
class WebShop : public Installed<WebShop> {
public:
    struct Answer {
        WebShopError error = WebShopError::None;
        std::string message;                     // where there is an error
        std::vector<WebShopPurchase> purchases;  // of Fetch and Buy
        std::vector<std::string> skus;           // of Start: all that the shop sells
    };
    using Answered = engine::Callback<const Answer&>;

    // The token is that of the backend's function for it, and names the player.
    virtual void Start(const std::string& userId, const std::string& token, Answered answered) = 0;
    virtual void SetToken(const std::string& token, Answered answered) = 0;
    virtual void Fetch(Answered answered) = 0;  // all purchases that are not used up
    virtual void Buy(const std::string& sku, Answered answered) = 0;
    virtual void Consume(const WebShopPurchase& purchase, Answered answered) = 0;  // a second time it succeeds too
    virtual std::string PageAddress() const = 0;                                   // opened with "/?token=" and the token behind it
};

}  // namespace services
