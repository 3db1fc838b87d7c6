/*
 * Drives the embedded web shop through one purchase, from login to an expired token. Each request
 * goes through a helper that turns the shop's callback into a returned answer. The steps share one
 * shop and build on each other: the purchase made under Ada's token is the one later hidden,
 * refused and consumed.
 */
#include "services/WebShop/EmbeddedWebShop.h"

#include "tests/services/Players.h"

namespace services {
namespace {

class EmbeddedWebShopTest : public PlayersTest {
protected:
    WebShop::Answer Hear(const std::function<void(WebShop::Answered)>& ask) {
        WebShop::Answer heard;
        int answers = 0;
        // The callback writes to locals by reference, so the answer has to arrive within the three
        // frames below; the count catches a missing or repeated one.
        ask({this, [&](const WebShop::Answer& answer) {
                 heard = answer;
                 ++answers;
             }});
        Frames(3);
        EXPECT_EQ(answers, 1);
        return heard;
    }
};

TEST_F(EmbeddedWebShopTest, APurchaseWaitsUntilItsBuyerUsesItUp) {
    auto ada = LogIn("Ada"), ben = LogIn("Ben");
    const auto token = [](Player& player) { return std::string(player.Read("GetXsollaLoginToken").at("token").as_string()); };
    EmbeddedWebShop shop(ada->client.GetSession());
    const auto fetch = [&] { return Hear([&](auto answered) { shop.Fetch(answered); }); };
    EXPECT_EQ(Hear([&](auto answered) { shop.Start(ben->id, token(*ada), answered); }).error, WebShopError::Unauthorized);
    EXPECT_FALSE(Hear([&](auto answered) { shop.Start(ada->id, token(*ada), answered); }).skus.empty());

    shop.mood.lostAnswers = 1;
    // The buyer sees an error, yet the purchase exists: only the answer was lost, so fetching
    // still finds it.
    EXPECT_NE(Hear([&](auto answered) { shop.Buy("Tickets_Box", answered); }).error, WebShopError::None);
    ASSERT_EQ(fetch().purchases.size(), 1u);
    const WebShopPurchase purchase = fetch().purchases[0];
    Hear([&](auto answered) { shop.SetToken(token(*ben), answered); });
    EXPECT_TRUE(fetch().purchases.empty());
    EXPECT_EQ(Hear([&](auto answered) { shop.Consume(purchase, answered); }).error, WebShopError::Aborted);
    Hear([&](auto answered) { shop.SetToken(token(*ada), answered); });
    // Consuming twice must succeed both times, so a client can repeat the call when unsure.
    for (int i = 0; i < 2; ++i) EXPECT_EQ(Hear([&](auto answered) { shop.Consume(purchase, answered); }).error, WebShopError::None);
    EXPECT_TRUE(fetch().purchases.empty());
    Wait(1.1);
    EXPECT_EQ(fetch().error, WebShopError::Unauthorized) << "a token lasts a day";
}

}  // namespace
}  // namespace services
