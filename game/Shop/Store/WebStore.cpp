/*
 * Gets a token that names the player, starts the web shop with it and then keeps that token fresh
 * in a task of its own. Entering a park or coming back to the game starts a round of fetching, and
 * each purchase found goes to PurchaseDelivery with a callback that uses it up at the shop.
 * isAvailable guards both the page and the fetching, and turns true only after the token, the
 * shop's start and its list of goods have all passed. The platform's store must know its products
 * before Start runs, since the list is checked against them.
 */
#include "game/Shop/Store/WebStore.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/codecs/Base64.h"
#include "engine/core/Numbers.h"
#include "engine/host/Host.h"
#include "engine/records/Enum.h"
#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudFunction.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/Configuration.h"
#include "game/Core/Start/DeepLinkManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/Park/Park.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Shop/QuelmIAPManagerTypes.h"
#include "game/Shop/Store/QuelmIAPManager.h"

namespace Kelvane::Orvo {

static constexpr int TOKEN_REQUESTS = 5;
static constexpr int32_t FETCHES_AFTER_RETURN = 8;  // the shop needs a moment to note a purchase
// A full round after a return is 8 fetches with 7 pauses between them, so 10.5 seconds and the
// time of the answers.
static constexpr float SECONDS_BETWEEN_FETCHES = 1.5f;

static engine::DateTime Now() { return TimeManager::Instance().GetServerTime(); }

WebStore::WebStore() { EventSystem::Register<GameStateEvent, ApplicationStateEvent>(this); }

void WebStore::SetAvailable(bool available) {
    // Listeners are told each time, even if the value stays the same. So a start that fails is
    // heard too, though the flag was false before.
    isAvailable = available;
    EventSystem::Dispatch<WebStoreEvent::AvailabilityUpdated>(available);
}

static void ReportError(const services::WebShop::Answer& answer) {
    AnalyticsWrapper::SendGameError(GameErrorCode::WebShop, answer.message);
    if (answer.error == services::WebShopError::Internal) return;  // it mends itself
    // The analytics get the shop's own message; the player reads a translated sentence with the
    // error's name in it.
    const std::string message = Localization::Instance()->GetFormatted("xsolla_error_code", engine::ToText(answer.error));
    EventSystem::Dispatch<WebStoreEvent::ErrorHandled>(WebStoreErrorData{message, "generic__error"});
}

// One answer of the web shop, which comes on a later frame.
template <class Ask>
static engine::Task<services::WebShop::Answer> AnswerOf(WebStore& owner, Ask ask) {
    // The callback and this task both own the place for the answer, so it still exists if the
    // answer comes after the task was stopped. `ask` has to lead to an answer, as nothing else
    // here ends the wait.
    const auto answer = std::make_shared<std::optional<services::WebShop::Answer>>();
    ask(services::WebShop::Answered{&owner, [answer](const services::WebShop::Answer& given) { *answer = given; }});
    co_await engine::Until([&answer] { return answer->has_value(); });
    co_return **answer;
}

// ---- The token, which names the player

// When it ends, as its middle part says. Only the web shop can check its signature.
static std::optional<engine::DateTime> ReadExpiry(const std::string& token) {
    // In "aa.bbbb.cc" the dots are at 2 and 7, so 4 characters from place 3 are read: "bbbb".
    // Without a first dot the second search begins at 0 and finds none either, and there is no
    // expiry.
    const size_t first = token.find('.'), second = token.find('.', first + 1);
    if (first == token.npos || second == token.npos) return {};
    const auto text = engine::DecodeBase64Url(std::string_view(token).substr(first + 1, second - first - 1));
    const auto claims = text ? engine::ParseJson(*text) : std::nullopt;
    const engine::Json* const expiry = claims && claims->is_object() ? claims->get_object().if_contains("exp") : nullptr;
    if (!expiry || !expiry->is_int64()) return {};
    // The token counts in seconds and DateTime wants milliseconds: 1700000000 becomes
    // 1700000000000. A missing expiry, or one that isn't a whole number, was refused above.
    return engine::DateTime::FromUnixMilliseconds(expiry->get_int64() * 1000);
}

engine::Task<std::optional<WebStore::Token>> WebStore::RequestToken() {
    for (int request = 0; request < TOKEN_REQUESTS; ++request) {
        // Each request has a place of its own, so a late answer to an earlier one can't be taken
        // for this one. A failed call fills it as well, which ends the wait and leads to the next
        // request.
        const auto answer = std::make_shared<std::optional<std::string>>();
        const auto read = [answer](const std::string& json) {
            const auto found = engine::ParseJson(json);
            const engine::Json* const text = found && found->is_object() ? found->get_object().if_contains("token") : nullptr;
            *answer = text && text->is_string() ? std::string(text->get_string()) : "";
        };
        CloudFunction::Call("GetXsollaLoginToken", std::string("{}"),
                            {{this, read}, {this, [answer](const std::string&) { *answer = ""; }}}, CloudScriptRevision::WebShopRevision());
        co_await engine::Until([&answer] { return answer->has_value(); });
        const auto expires = ReadExpiry(**answer);
        // Taken only if its expiry can be read, lies after the server's time and the text differs
        // from the token in use. A renewal that brings the same token again would gain nothing, so
        // it counts as a failed request.
        if (expires && *expires > Now() && **answer != token.text) co_return Token{**answer, *expires};
    }
    AnalyticsWrapper::SendGameError(GameErrorCode::WebShop, "There is no valid token for the web shop.");
    co_return std::nullopt;
}

engine::Task<> WebStore::RenewToken() {
    for (;;) {
        const double life = (token.expires - Now()).TotalSeconds();
        // With 24 hours left it waits 22, with 3 hours left one and a half. At exactly 4 hours
        // both rules give 2, so there is no jump between them. The minute at least keeps a token
        // that is short-lived or already over from causing one request after another.
        co_await engine::RealSeconds(static_cast<float>(std::max(60.0, life > 4 * 3600 ? life - 2 * 3600 : life / 2)));
        auto request = RequestToken();
        const auto renewed = co_await request;
        if (!renewed) break;
        // Stored before the shop is told, because the call below reads it from the member. Pages
        // opened from now on carry the new one as well.
        token = *renewed;
        auto update = AnswerOf(*this, [this](auto answered) { services::WebShop::Instance().SetToken(token.text, std::move(answered)); });
        const auto answer = co_await update;
        if (answer.error == services::WebShopError::None) continue;
        ReportError(answer);
        break;
    }
    // Reached when no new token came or the shop refused it. The page and the fetching are closed
    // from here on.
    SetAvailable(false);
}

engine::Task<> WebStore::Start() {
    // Once the store is available another call changes nothing, so the links aren't subscribed to
    // twice and no second renewal runs.
    if (isAvailable) co_return;
    auto request = RequestToken();
    const auto found = co_await request;
    if (!found) co_return SetAvailable(false);
    token = *found;
    auto start = AnswerOf(*this, [this](auto answered) {
        services::WebShop::Instance().Start(PlayerBasicInfo::Instance()->PlayfabId(), token.text, std::move(answered));
    });
    const services::WebShop::Answer answer = co_await start;
    if (answer.error != services::WebShopError::None) {
        ReportError(answer);
        co_return SetAvailable(false);
    }
    const auto isKnown = [](const std::string& sku) { return QuelmIAPManager::Instance()->GetProduct(sku) != nullptr; };
    // A single unknown product keeps the whole store closed, since a player could pay there for
    // something the game can't give. An empty list passes.
    if (!std::ranges::all_of(answer.skus, isKnown)) {
        AnalyticsWrapper::SendGameError(GameErrorCode::WebShop, "The web shop sells what the game does not know.");
        co_return SetAvailable(false);
    }
    DeepLinkManager::Instance()->Subscribe(*this, {this, &WebStore::OnDeepLink});
    // The renewal waits for a minute at least before it touches the token. Availability is told
    // last, so that a listener who opens the page at once finds everything ready.
    StartTask(RenewToken());
    SetAvailable(true);
}

// ---- Its page

void WebStore::OpenShop() {
    if (!isAvailable) return;
    AnalyticsWrapper::SendEvent("webStoreOpenedFromApp");
    // Tokens have only characters that stand in addresses as they are.
    engine::Engine::Get().GetHost().OpenAddress(services::WebShop::Instance().PageAddress() + "/?token=" + token.text);
}

void WebStore::OnDeepLink(const std::string& address) {
    // The return is only counted here; the fetching comes from ApplicationResumed. It has to match
    // as a whole, while the address below is compared by its beginning, and what follows that
    // isn't read.
    if (address == Configuration::Xsolla::RETURNING_FROM_WEB_SHOP_URL) AnalyticsWrapper::SendEvent("webStoreReturnedToGame");
    if (!address.starts_with(Configuration::Xsolla::AUTHORIZE_USER_URL)) return;
    // Whoever asks gets no answer but the shop's own page, opened for this player.
    AnalyticsWrapper::SendEvent("webStoreAuthenticatingWebUser");
    OpenShop();
}

// ---- What was bought there

void WebStore::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Coming back outside a park starts nothing, as entering the next park fetches anyway.
    const bool hasReturned = gameEvent == ApplicationStateEvent::ApplicationResumed && Park::IsCurrentlyInPark();
    if (!isAvailable || (gameEvent != GameStateEvent::ParkEntered && !hasReturned)) return;
    // The round before is stopped first, so two never ask side by side. A new return begins again
    // with its full number of fetches.
    fetching.Stop();
    fetching = StartTask(FetchPurchases(hasReturned ? FETCHES_AFTER_RETURN : 1));
}

engine::Task<> WebStore::FetchPurchases(int32_t times) {
    for (; times > 0; --times) {
        auto fetch = AnswerOf(*this, [](auto answered) { services::WebShop::Instance().Fetch(std::move(answered)); });
        const services::WebShop::Answer answer = co_await fetch;
        OnFetched(answer);
        // The first purchase or error ends the round; only an empty answer without an error leads
        // to another try.
        if (!answer.purchases.empty() || answer.error != services::WebShopError::None) co_return;
        if (times > 1) co_await engine::RealSeconds(SECONDS_BETWEEN_FETCHES);
    }
}

void WebStore::OnFetched(const services::WebShop::Answer& answer) {
    if (answer.error != services::WebShopError::None) return ReportError(answer);
    for (const services::WebShopPurchase& bought : answer.purchases) {
        // Holds its own copy of the purchase, since PurchaseDelivery may call it long after the
        // answer is gone. Nothing is used up in this loop itself.
        const auto settle = [bought] { services::WebShop::Instance().Consume(bought, {}); };
        PurchaseDelivery::Deliver({.transactionId = "web:" + bought.transactionId,  // both stores count theirs
                                   .packId = bought.sku,
                                   .receipt = bought.Receipt(),
                                   .isFromWebStore = true,
                                   .settle = {this, settle}});
    }
}

}  // namespace Kelvane::Orvo
