#include "game/Analytics/AnalyticsEvent.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/files/Preferences.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/StringExtensions.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Player/Account.h"
#include "game/Player/WalletTypes.h"
#include "game/SaveManager/Compression.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/QuelmIAPManagerTypes.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {
namespace {

// Key of each piece by its index. The length of this array is also the limit on pieces in
// ReportError, so another name here lets one more piece through.
constexpr const char* ERROR_MESSAGE_CHUNKS[] = {"errorMessageChunk0", "errorMessageChunk1", "errorMessageChunk2", "errorMessageChunk3",
                                                "errorMessageChunk4"};
// Shared by both forms of PlayfabCallFailure: the one with a text stores it under this key, the
// other looks for it there.
constexpr const char* RESPONSE_MESSAGE = "onlineCallResponseMessage";

}  // namespace

// The three error keys are always written, with N/A when there is no error, so readers can count
// on them. The failed response is sent in both cases; only the log entry needs an error, for its
// report.
void AnalyticsEvent::PlayfabCallFailure(OnlineCall onlineCall, const services::PlayFabError* error, AnalyticsPayload payload) {
    const auto message = payload.find(RESPONSE_MESSAGE);
    payload["playfabErrorCodeText"] = error ? engine::ToText(static_cast<services::PlayFabErrorCode>(error->Error)) : "N/A";
    payload["httpStatus"] = error ? error->HttpStatus : "N/A";
    payload["apiEndpoint"] = error ? error->ApiEndpoint : "N/A";
    if (error)
        DebugTools::LogError("[{0}][{1}] {2} - {3} and Playfab Error {4}", "AnalyticsEvent", "PlayfabCallFailure",
                             engine::NameOf(onlineCall), message == payload.end() ? "" : message->second.ToText(),
                             error->GenerateErrorReport());
    AnalyticsWrapper::SendOnlineResponse(onlineCall, false, std::move(payload));
}
// Wraps the text in a payload and passes it on. Naming the type AnalyticsPayload is what picks the
// other overload instead of this one.
void AnalyticsEvent::PlayfabCallFailure(OnlineCall onlineCall, const services::PlayFabError* error, std::string_view message) {
    PlayfabCallFailure(onlineCall, error, AnalyticsPayload{{RESPONSE_MESSAGE, message}});
}

// Success is told in the message too: for a decision point "shopOpen" it reads "Engagement with
// DeltaDNA and decision point ( shopOpen ) succeeded!".
void AnalyticsEvent::DeltaDNAEngagementSucceeded(std::string_view decisionPointName) {
    AnalyticsWrapper::SendOnlineResponse(
        OnlineCall::DeltaDNAEngagement, true,
        engine::Format("Engagement with DeltaDNA and decision point ( {0} ) succeeded!", decisionPointName));
}
// The view is made a std::string so that + can join it to the literal.
void AnalyticsEvent::DeltaDNAEngagementFailed(std::string_view errorMessage) {
    AnalyticsWrapper::SendOnlineResponse(
        OnlineCall::DeltaDNAEngagement, false,
        "Engagement with DeltaDNA and decision point failed due to an error! Error: " + std::string(errorMessage));
}

// Gives None when there is no SeasonalManager, so callers need no check of their own and can't
// tell that case from a manager that answers None.
static FilterEnum CurrentSeason() {
    const SeasonalManager* const seasons = SeasonalManager::Instance();
    return seasons ? seasons->CurrentSeason() : FilterEnum::None;
}
// Quantity and season come from the pack itself, the multiplier and the filler amount from its
// data row. A pack without a row sends 0 for those two, and one without a name sends a fixed text,
// so the keys stay the same.
void AnalyticsEvent::CardPackOpened(const CardPack& cardPack, int32_t seasonalCardsReceivedCount) {
    const CardPack* const row = cardPack.cardPackData.get();
    const std::string& name = cardPack.identificationName;
    AnalyticsWrapper::SendEvent("cardPackOpening", {{"cardPackOpeningType", name.empty() ? std::string("Unknown Pack Name") : name},
                                                    {"cardPackOpeningQuantity", cardPack.totalCards},
                                                    {"cardPackOpeningCommonCardMultiplier", row ? row->multiplierCommon : 0},
                                                    {"cardPackOpeningCardTypeQuantity", row ? row->maxFillerAmount : 0},
                                                    {"cardPackSeason", cardPack.season},
                                                    {"currentSeason", CurrentSeason()},
                                                    {"seasonalCardsReceivedAmount", seasonalCardsReceivedCount}});
}
// Sends the card's own season next to the one that is on, so a reader can see whether they match.
void AnalyticsEvent::ReceivedNewCard(const BaseCardData& cardData) {
    AnalyticsWrapper::SendEvent(
        "unlockedNewCard",
        {{"cardID", cardData.identificationName}, {"cardSeason", cardData.seasonal}, {"currentSeason", CurrentSeason()}});
}

// Level and remaining amount are read from the card now. To tell the level reached and what is
// left, this must be called after the upgrade has changed the card.
void AnalyticsEvent::CardUpgraded(const OwnedCard& card, CurrencyTypeEnum currency) {
    AnalyticsWrapper::SendEvent("cardLevelUp", {{"cardLevelUpId", card.entityData->identificationName},
                                                {"cardLevelUpCardLevel", card.Level()},
                                                {"remainingAmount", card.amount},
                                                {"cardLevelUpParkContext", SystemManager::Instance()->CurrentGameStatus()},
                                                {"cardLevelUpCurrencyType", currency},
                                                {"cardSeason", card.entityData->seasonal},
                                                {"currentSeason", CurrentSeason()}});
}

// Packs the text first and cuts it afterwards, since the size limit holds for each string as it is
// sent. To read it, join the pieces in the order of their keys and then unpack. Three pieces fill
// chunks 0 to 2 and leave the other keys out.
void AnalyticsEvent::ReportError(const std::string& eventName, std::string_view message) {
    const auto pieces =
        StringExtensions::Subdivide(Compression::Compress64String(message), AnalyticsWrapper::STRING_PARAMETER_MAXIMUM_SIZE);
    AnalyticsPayload payload;
    for (size_t i = 0; i < std::min(pieces.size(), std::size(ERROR_MESSAGE_CHUNKS)); ++i) payload[ERROR_MESSAGE_CHUNKS[i]] = pieces[i];
    AnalyticsWrapper::SendEvent(eventName, std::move(payload));
}

// Assigns its two keys, so it replaces what the caller set under them, unlike
// SendCorporationEvent. Without a manager the season is None and the day 0.
void AnalyticsEvent::SendSeasonEvent(const std::string& eventName, AnalyticsPayload payload) {
    const SeasonalManager* const seasons = SeasonalManager::Instance();
    payload["currentSeason"] = CurrentSeason();
    payload["dayOfSeason"] = seasons ? seasons->GetDayOfCurrentSeason() : 0;
    AnalyticsWrapper::SendEvent(eventName, std::move(payload));
}

// Uses emplace, which leaves a key alone that is already there, so whoever fills the payload first
// wins. The size is cast to int32_t, the same type as the -1 that SendCorporationEvent sends for
// an unknown size.
void AnalyticsEvent::AddCorporation(AnalyticsPayload& payload, const Corporation& corporation) {
    payload.emplace("corpID", corporation.groupId);
    payload.emplace("corpSize", static_cast<int32_t>(corporation.members.size()));
    payload.emplace("corpParamInviteOnly", corporation.data.IsInviteOnly);
    payload.emplace("corpParamRequirementLevel", corporation.data.MinPlayerLevel);
    payload.emplace("corpParamRequirementCompanyValue", corporation.data.MinParkValue);
}

// The order matters: the caller's values stand first, then those of the own corporation, and the
// last two emplace calls only fill what is still open. With a loaded corporation of 12 members
// corpSize is 12 and the -1 is ignored; without one, the id known to the manager goes out with -1.
void AnalyticsEvent::SendCorporationEvent(const std::string& eventName, AnalyticsPayload payload) {
    const CorporationManager* const corporations = CorporationManager::Instance();
    const CorporationPointer own = corporations ? corporations->Own() : nullptr;
    if (own) AddCorporation(payload, *own);
    payload.emplace("corpID", corporations ? corporations->playerGroupID : "");
    payload.emplace("corpSize", -1);
    AnalyticsWrapper::SendEvent(eventName, std::move(payload));
}

// A product that isn't among the shop's packs is still reported, with None as its season.
void AnalyticsEvent::PurchaseMade(const std::string& packId, CurrencyTypeEnum currency, float price, StoreType store) {
    const auto pack = Shop::GetShopPackOfId(packId);  // none for what other shops sell
    AnalyticsWrapper::SendEvent("purchase", {{"purchaseProductID", packId},
                                             {"purchaseCurrency", currency},
                                             {"purchasePrice", price},
                                             {"purchasePlayerLevel", Account::GetPlayerLevel()},
                                             {"purchaseParkContext", SystemManager::Instance()->CurrentGameStatus()},
                                             {"purchasedProductSeason", pack ? pack->seasonal : FilterEnum::None},
                                             {"currentSeason", CurrentSeason()},
                                             {"storeID", store}});
}

}  // namespace Kelvane::Orvo
