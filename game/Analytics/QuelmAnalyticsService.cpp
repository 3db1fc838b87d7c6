/*
 * Passes the game's events and purchases to the analytics service, converting values to types and
 * units it takes. Creating the object starts the service for the user, so this comes before
 * anything recorded through it. Ordinary events are flushed at once, while a purchase is only
 * recorded.
 */
#include "game/Analytics/QuelmAnalyticsService.h"

#include <cmath>

#include "engine/core/Numbers.h"

namespace Kelvane::Orvo {
namespace {

using services::AnalyticsService;

// The service knows no unsigned numbers: those from 2^63 on arrive as negative ones.
services::AnalyticsValue Typed(const services::AnalyticsValue& value) {
    // Values of other types pass through unchanged. An unsigned 5 stays 5, and 2^64 - 1 becomes
    // -1.
    const auto* number = std::get_if<uint64_t>(&value);
    return number ? static_cast<int64_t>(*number) : value;
}

// How often a currency is divided by ten down to its smallest unit.
int DecimalsOf(std::string_view currency) {
    for (const std::string_view whole : {"CLP", "ISK", "JPY", "KRW", "PYG", "UGX", "VND", "XAF", "XOF", "XPF"})
        if (currency == whole) return 0;
    for (const std::string_view fine : {"BHD", "IQD", "JOD", "KWD", "LYD", "OMR", "TND"})
        if (currency == fine) return 3;
    // Also the answer for a code in neither list, an empty one included. The comparison is exact,
    // so codes must come in capitals.
    return 2;
}

}  // namespace

QuelmAnalyticsService::QuelmAnalyticsService(const std::string& userId) { AnalyticsService::Instance().Start(userId); }
void QuelmAnalyticsService::UploadPendingEvents() { AnalyticsService::Instance().Flush(); }

void QuelmAnalyticsService::RecordEventAndRun(const std::string& eventName, const AnalyticsPayload& payload) {
    AnalyticsService::Parameters parameters;
    for (const auto& [name, value] : payload) parameters.emplace_back(name, Typed(value.Get()));
    AnalyticsService::Instance().Record(eventName, parameters);
    UploadPendingEvents();
}

void QuelmAnalyticsService::RecordTransactionEvent(const TransactionData& transactionData) {
    // A price of 4.99 USD becomes 499, 500 JPY stays 500 and 1.25 KWD becomes 1250. Rounding
    // matters because a product such as 4.99 * 100 needn't be exact in binary.
    const auto amount = engine::RoundToInteger<int64_t>(transactionData.price * std::pow(10, DecimalsOf(transactionData.currency)));
    AnalyticsService::Parameters parameters{
        {"transactionName", "transaction"},
        {"transactionType", "PURCHASE"},
        {"transactionID", transactionData.transactionId},
        {"transactionServer", "GOOGLE"},
        {"storeID", transactionData.storeType},
        {"productID", transactionData.productId},
        {"spentCurrencyType", transactionData.currency},
        {"spentCurrencyAmount", amount},  // in the currency's smallest unit
        {"transactionReceipt", transactionData.receipt},
    };
    if (!transactionData.signature.empty()) parameters.emplace_back("transactionReceiptSignature", transactionData.signature);
    AnalyticsService::Instance().Record("transaction", parameters);
}

}  // namespace Kelvane::Orvo
