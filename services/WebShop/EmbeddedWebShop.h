#pragma once
#include <functional>
#include <memory>

#include "services/ServiceMood.h"
#include "services/WebShop/WebShop.h"

namespace services {

struct Session;

// Sells without money what the platform's store sells. Its tokens are those of the game's backend, whose file it shares.
class EmbeddedWebShop final : public WebShop {
public:
    explicit EmbeddedWebShop(std::shared_ptr<Session> s) : session(std::move(s)) {}
    ServiceMood mood;

    void Start(const std::string& userId, const std::string& token, Answered answered) override;
    void SetToken(const std::string& token, Answered answered) override;
    void Fetch(Answered answered) override;
    void Buy(const std::string& sku, Answered answered) override;
    void Consume(const WebShopPurchase& purchase, Answered answered) override;
    std::string PageAddress() const override { return "embedded://webshop"; }

private:
    void Serve(Answered answered, std::function<void(const std::string& player, Answer&)> work);

    std::shared_ptr<Session> session;
    std::string token;
};

}  // namespace services
