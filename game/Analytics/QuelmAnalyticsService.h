#pragma once
#include <string>

#include "game/Analytics/AnalyticsPayload.h"

namespace Kelvane::Orvo {

// A purchase with money. The price is in whole units of the currency.
struct TransactionData {
    std::string storeType, productId, currency, receipt, signature, transactionId;
    double price = 0;
};

// Brings the game's reports into the form of the hosted analytics service.
class QuelmAnalyticsService {
public:
    explicit QuelmAnalyticsService(const std::string& userId);
    void UploadPendingEvents();
    void RecordEventAndRun(const std::string& eventName, const AnalyticsPayload& payload);  // and uploads it
    void RecordTransactionEvent(const TransactionData& transactionData);
};

}  // namespace Kelvane::Orvo
