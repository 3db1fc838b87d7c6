// What is told of newer game data. These events leave for every player, whatever the allow-list and the sampling say.
#include <algorithm>

#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/GameDatabase/GameDataManager.h"

namespace Kelvane::Orvo {
namespace {

// Adds the four versions to the given payload, in place of entries of the same names.
AnalyticsPayload WithVersions(AnalyticsPayload payload = {}) {
    const std::optional<Version>& online = GameDataManager::OnlineDatabaseVersion();
    payload["databaseCachedVersion"] = GameDataManager::ValidatedDatabaseVersionAtStart().ToString();
    // The online version may not be known yet; the parameter is sent even so, with "unset" as its
    // value.
    payload["databaseOnlineVersion"] = online ? online->ToString() : "unset";
    payload["databaseDownloadedVersion"] = GameDataManager::ValidatedDatabaseVersion().ToString();
    payload["databaseEmbeddedVersion"] = GameDataManager::EmbeddedDatabaseVersion().ToString();
    return payload;
}

// Hundreds of keys in a short text: a bit for each of the reference's sorted keys, from the lowest one of each byte on, in hexadecimal.
std::string ComputeEncodedKeys(const std::vector<std::string>& keys, std::vector<std::string> referenceKeys) {
    // Sorting makes a key's bit depend only on the set of reference keys and not on their order.
    // Whoever decodes the text needs that same set.
    std::ranges::sort(referenceKeys);
    // Rounded up to whole bytes: 8 keys take one byte, 9 take two.
    std::vector<uint8_t> bytes((referenceKeys.size() + 7) / 8);
    // With ten reference keys, of which the first, third and tenth are in keys, the first byte
    // gets bits 0 and 2, which is 5, and the second gets bit 1, which is 2. The text is "0502". A
    // key missing from the reference leaves no trace.
    for (size_t i = 0; i < referenceKeys.size(); ++i)
        if (std::ranges::count(keys, referenceKeys[i])) bytes[i / 8] |= static_cast<uint8_t>(1 << i % 8);
    std::string text;
    // Two digits for each byte, the high half first and zeros kept, so a key's place in the text
    // is fixed.
    for (const uint8_t byte : bytes) text.append({"0123456789ABCDEF"[byte >> 4], "0123456789ABCDEF"[byte & 15]});
    return text;
}

}  // namespace

void AnalyticsEvent::DatabaseGameStartState() { AnalyticsWrapper::ForceSendRawEvent("databaseGameStartState", WithVersions()); }
void AnalyticsEvent::DatabaseWillDownload(bool willDownload) {
    AnalyticsWrapper::ForceSendRawEvent("databaseWillDownload", WithVersions({{"databaseWillDownload", willDownload}}));
}
void AnalyticsEvent::DatabaseKeyDownloadRequest(const std::vector<std::string>& requestedKeys, std::vector<std::string> referenceKeys) {
    AnalyticsWrapper::ForceSendRawEvent("databaseDownloadRequest",
                                        {{"databaseRequestedKeys", ComputeEncodedKeys(requestedKeys, std::move(referenceKeys))}});
}
// Its text can be compared digit by digit with that of the request only if both were given the
// same reference keys.
void AnalyticsEvent::DatabaseKeyDownloadReceived(const std::vector<std::string>& receivedKeys, std::vector<std::string> referenceKeys) {
    AnalyticsWrapper::ForceSendRawEvent("databaseDownloadReceived",
                                        {{"databaseReceivedKeys", ComputeEncodedKeys(receivedKeys, std::move(referenceKeys))}});
}
void AnalyticsEvent::DatabaseDownloadFailed() { AnalyticsWrapper::ForceSendRawEvent("databaseDownloadFailed", WithVersions()); }
void AnalyticsEvent::DatabasePostDownloadUpdateFailed() {
    AnalyticsWrapper::ForceSendRawEvent("databasePostDownloadUpdateFailed", WithVersions());
}
void AnalyticsEvent::DatabaseConfirmUpdate() { AnalyticsWrapper::ForceSendRawEvent("databaseConfirmUpdate", {}); }

}  // namespace Kelvane::Orvo
