/*
 * Runs a web shop on the backend's own database. A player's token comes from the backend function
 * GetXsollaLoginToken, which stores it with its expiry; Start or SetToken then hands it to the
 * shop. The shop's calls pass through Serve, which looks the token up, runs the call's work for
 * the player found there in one transaction and sends a single answer. A purchase is inserted by
 * Buy, listed by Fetch while unused and marked by Consume.
 */
#include "services/WebShop/EmbeddedWebShop.h"

#include <algorithm>

#include "engine/codecs/Base64.h"
#include "services/PlayFab/Backend.h"

namespace services {
namespace {

// Both tables hang on `players`: deleting a player takes tokens and purchases along, as Database
// turns foreign keys on for its connection.
const Tables tables(
    "WebShop", {"CREATE TABLE webTokens(token TEXT PRIMARY KEY, player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE,"
                " expires INTEGER NOT NULL)",
                "CREATE TABLE webPurchases(id INTEGER PRIMARY KEY AUTOINCREMENT,"
                " player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, sku TEXT NOT NULL, isUsed INTEGER NOT NULL DEFAULT 0)"});

// Base64 in its form for URLs, without padding: "ab+/cQ==" becomes "ab-_cQ". Without a "=", find
// gives npos and substr keeps the whole text.
std::string ToUrlText(const engine::Json& json) {
    std::string text = engine::EncodeBase64(engine::WriteJson(json));
    std::ranges::replace(text, '+', '-');
    std::ranges::replace(text, '/', '_');
    return text.substr(0, text.find('='));
}
// A web token whose signature is known to the file alone.
engine::Json GetXsollaLoginToken(Caller& caller, const engine::Json&) {
    const engine::DateTime expires = caller.now + engine::TimeSpan(engine::TimeSpan::PER_DAY);
    // The token holds its expiry in seconds, so 1700000000500 ms gives 1700000000, while the table
    // holds ticks, which Serve compares. Serve doesn't decode the token: it counts as a whole, as
    // the key of its row.
    const std::string token = ToUrlText(engine::JsonMap{{"alg", "none"}, {"typ", "JWT"}}) + "." +
                              ToUrlText(engine::JsonMap{{"sub", caller.player}, {"exp", expires.UnixMilliseconds() / 1000}}) + "." +
                              MakeId();
    caller.data.Run("DELETE FROM webTokens WHERE expires<?", {caller.now.Ticks()});
    caller.data.Run("INSERT INTO webTokens VALUES(?, ?, ?)", {token, caller.player, expires.Ticks()});
    return engine::JsonMap{{"token", token}};
}
const Functions functions({{"GetXsollaLoginToken", GetXsollaLoginToken}});

std::vector<std::string> ReadSkus() {
    std::vector<std::string> skus;
    const engine::Json products = ReadTable("StoreProducts");
    if (products.is_array())
        for (const engine::Json& product : products.get_array()) skus.push_back(Text(product, "id"));
    return skus;
}

}  // namespace

std::string WebShopPurchase::Receipt() const {
    return engine::WriteJson(engine::JsonMap{{"transactionId", transactionId}, {"sku", sku}, {"quantity", quantity}});
}

void EmbeddedWebShop::Serve(Answered answered, std::function<void(const std::string& player, Answer&)> work) {
    // The token is copied now, so a SetToken before the answer comes doesn't change whose request
    // this is.
    mood.Answer([=, session = session, token = token](Outcome outcome) {
        Answer answer;
        Database& data = session->backend->database;
        // After Lost the work stays done and its answer is replaced below, so a purchase made this
        // way turns up in the next Fetch.
        if (outcome == Outcome::Answered || outcome == Outcome::Lost) {
            std::string player;
            data.Query("SELECT player FROM webTokens WHERE token=? AND expires>?", {token, session->backend->now().Ticks()},
                       [&](const Database::Row& row) { player = row.Text(0); });
            // No row matched: the token is unknown or has expired, and the caller is told the same
            // for both.
            if (player.empty())
                answer = {WebShopError::Unauthorized, "The token is not valid", {}, {}};
            else if (!data.Together([&] { work(player, answer); }))
                answer = {WebShopError::Internal, "The data can't be reached", {}, {}};
        }
        if (outcome != Outcome::Answered) answer = {WebShopError::Unknown, "The web shop can't be reached", {}, {}};
        answered(answer);
    });
}

void EmbeddedWebShop::Start(const std::string& userId, const std::string& newToken, Answered answered) {
    token = newToken;
    Serve(std::move(answered), [userId](const std::string& player, Answer& answer) {
        if (player == userId)
            answer.skus = ReadSkus();
        else
            answer = {WebShopError::Unauthorized, "The token is another player's", {}, {}};
    });
}
void EmbeddedWebShop::SetToken(const std::string& newToken, Answered answered) {
    token = newToken;
    Serve(std::move(answered), [](const std::string&, Answer&) {});
}
void EmbeddedWebShop::Fetch(Answered answered) {
    Serve(std::move(answered), [session = session](const std::string& player, Answer& answer) {
        session->backend->database.Query("SELECT sku, id FROM webPurchases WHERE player=? AND isUsed=0 ORDER BY id", {player},
                                         [&](const Database::Row& row) {
                                             answer.purchases.push_back({row.Text(0), row.Text(1)});
                                         });
    });
}
void EmbeddedWebShop::Buy(const std::string& sku, Answered answered) {
    Serve(std::move(answered), [sku, session = session](const std::string& player, Answer& answer) {
        if (std::ranges::count(ReadSkus(), sku) == 0) {
            answer = {WebShopError::Aborted, "There is no such item", {}, {}};
            return;
        }
        Database& data = session->backend->database;
        data.Run("INSERT INTO webPurchases(player, sku) VALUES(?, ?)", {player, sku});
        // Still in the same transaction and connection, so this is the id of the row above. Had
        // the insert been refused, Serve would replace the answer.
        data.Query("SELECT last_insert_rowid()", {}, [&](const Database::Row& row) { answer.purchases.push_back({sku, row.Text(0)}); });
    });
}
void EmbeddedWebShop::Consume(const WebShopPurchase& purchase, Answered answered) {
    Serve(std::move(answered), [purchase, session = session](const std::string& player, Answer& answer) {
        Database& data = session->backend->database;
        // Starts as a refusal, which a matching row clears. isUsed isn't asked for, so a repeat
        // after a lost answer succeeds again instead of aborting.
        answer = {WebShopError::Aborted, "There is no such purchase", {}, {}};
        data.Query("SELECT 1 FROM webPurchases WHERE id=? AND player=? AND sku=?", {purchase.transactionId, player, purchase.sku},
                   [&](const Database::Row&) { answer = {}; });
        if (answer.error == WebShopError::None) data.Run("UPDATE webPurchases SET isUsed=1 WHERE id=?", {purchase.transactionId});
    });
}

}  // namespace services

REFLECT_ENUM(services::WebShopError, None, Internal, Unknown, Unauthorized, Cancelled, Aborted)
