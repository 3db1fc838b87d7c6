#pragma once
#include <string_view>

// What this build tells outside services.
namespace Kelvane::Orvo::Configuration {

// Where newer versions of the game are.
inline constexpr std::string_view STORE_PAGE = "https://store.example/games/orvo";

// What buyers of the subscription agree to.
inline constexpr std::string_view SUBSCRIPTION_TERMS_PAGE = "https://store.example/terms";
// Where they end it.
inline constexpr std::string_view SUBSCRIPTIONS_PAGE = "https://store.example/subscriptions";

namespace Xsolla {
// The web shop opens this address to bring the player back into the game.
inline constexpr std::string_view RETURNING_FROM_WEB_SHOP_URL = "orvo://ReturningFromWebShop";
// And this one to ask who the player is. What follows is for the shop alone.
inline constexpr std::string_view AUTHORIZE_USER_URL = "orvo://authorizeWebShopUser?operationPayload=";
}  // namespace Xsolla

namespace Facebook {
// What the game asks to read at the login.
inline constexpr std::string_view PERMISSIONS[] = {"public_profile", "user_friends"};
inline constexpr std::string_view PAGE = "https://friends.example/orvo";
}  // namespace Facebook

namespace Twitter {
inline constexpr std::string_view PAGE = "https://news.example/orvo";
}  // namespace Twitter

// Another game of ours, for devices too small for this one.
inline constexpr std::string_view SIBLING_STORE_PAGE = "https://store.example/games/orvo-pocket-fair";

}  // namespace Kelvane::Orvo::Configuration
