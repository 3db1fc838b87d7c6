#pragma once
#include <string>
#include <string_view>

#include "game/Analytics/AnalyticsPayload.h"
#include "game/Analytics/AnalyticsTypes.h"

namespace services {
struct PlayFabError;
}

namespace Kelvane::Orvo {

class CardPack;
struct BaseCardData;

// The game's named events. Their names and keys are a contract with those who read them.
class AnalyticsEvent {
public:
    // A call to the backend has failed. Without an error the payload says so.
    static void PlayfabCallFailure(OnlineCall onlineCall, const services::PlayFabError* error, AnalyticsPayload payload);
    static void PlayfabCallFailure(OnlineCall onlineCall, const services::PlayFabError* error, std::string_view message);
    // How a question to the engagement service ended.
    static void DeltaDNAEngagementSucceeded(std::string_view decisionPointName);
    static void DeltaDNAEngagementFailed(std::string_view errorMessage);
    // What packs bring
    static void CardPackOpened(const CardPack& cardPack, int32_t seasonalCardsReceivedCount);
    static void ReceivedNewCard(const BaseCardData& cardData);
    // A long text, packed and in pieces. What goes beyond five of them is lost.
    static void ReportError(const std::string& eventName, std::string_view message);
};

}  // namespace Kelvane::Orvo
