#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "game/Analytics/AnalyticsPayload.h"
#include "game/Analytics/AnalyticsTypes.h"

namespace services {
struct PlayFabError;
}

namespace Kelvane::Orvo {

class CardPack;
class CoasterBrick;
class Corporation;
class OwnedCard;
class ParkEntity;
class SpecialtyPiece;
class SpinWheel;
enum class CurrencyTypeEnum : int32_t;
enum class StoreType : int32_t;
struct BaseCardData;
struct CoasterEditEINResultsInfo;
struct ShopPack;
struct TradingFairData;

// The game's named events. Their names and keys are a contract with those who read them. What only its sender knows is sent where it
// happens, by AnalyticsWrapper::SendEvent. Here stands what tells more than that.
class AnalyticsEvent {
public:
    // A call to the backend has failed. Without an error the payload says so.
    static void PlayfabCallFailure(OnlineCall onlineCall, const services::PlayFabError* error, AnalyticsPayload payload);
    static void PlayfabCallFailure(OnlineCall onlineCall, const services::PlayFabError* error, std::string_view message);
    // An event of the season that is on: adds its name and day.
    static void SendSeasonEvent(const std::string& eventName, AnalyticsPayload payload = {});
    // An event of the player's corporation: adds its id, its size and whom it lets in, but for what the payload says itself.
    static void SendCorporationEvent(const std::string& eventName, AnalyticsPayload payload = {});
    static void AddCorporation(AnalyticsPayload& payload, const Corporation& corporation);  // the same, of any
    // How a question to the engagement service ended.
    static void DeltaDNAEngagementSucceeded(std::string_view decisionPointName);
    static void DeltaDNAEngagementFailed(std::string_view errorMessage);
    // What packs bring
    static void CardPackOpened(const CardPack& cardPack, int32_t seasonalCardsReceivedCount);
    static void ReceivedNewCard(const BaseCardData& cardData);
    static void CardUpgraded(const OwnedCard& card, CurrencyTypeEnum currency);  // "cardLevelUp"
    // A pack of the shop was paid for in the game, or is asked for at a store.
    static void PurchaseMade(const std::string& packId, CurrencyTypeEnum currency, float price, StoreType store);
    // What landmarks are used for. The amounts are those before it was paid, the card is as it was before the purchase or trade.
    static void CasinoWheelSpun(const SpinWheel& spinWheel, size_t rewardIndex, uint64_t previousHeartAmount,
                                uint64_t previousTicketsAmount);
    static void MallUsed(int32_t cost, CurrencyTypeEnum currencyUsed, int32_t slotIndex, const BaseCardData& purchasedCard,
                         uint64_t previousCoinsAmount, uint64_t previousTicketsAmount, uint64_t previousHeartsAmount);
    static void TradingFairUsed(const TradingFairData& tradingFairData, const BaseCardData& tradedCard, int32_t receivedCardsAmount,
                                uint64_t previousHeartsAmount);
    // How players build their coasters. Nodes are told by the index of their point, their counts are those before the edit.
    static void CoasterEditorStartEdit(const CoasterBrick& coasterBrick);
    static void CoasterEditorCompleted(const ParkEntity& coasterEntity);  // it has opened
    static void CoasterEditorValidateEdit(const CoasterEditEINResultsInfo& coasterStats);
    static void CoasterEditorNodeSelected(const CoasterBrick& coasterBrick, int32_t nodeIndex);
    static void CoasterEditorRemoveNode(const CoasterBrick& coasterBrick, int32_t nodeIndex);
    static void CoasterEditorRemoveLastNode(const CoasterBrick& coasterBrick, int32_t previousNodesCount, std::string_view nodeID);
    static void CoasterEditorDeleteTracks(const CoasterBrick& coasterBrick, int32_t nodesCountBeforeEdit);
    static void CoasterEditorAddSpecialButtonClicked(const CoasterBrick& coasterBrick);
    static void CoasterEditorAddSpecialConfirmed(const CoasterBrick& coasterBrick, const SpecialtyPiece& specialtyPiece);
    static void CoasterEditorRemoveSpecial(const CoasterBrick& coasterBrick, const SpecialtyPiece& specialtyPiece,
                                           int32_t nodesCountBeforeEdit);
    static void CoasterEditorChangeTrainButtonClicked(const CoasterBrick& coasterBrick);
    static void CoasterEditorChangeTrainConfirmed(const CoasterBrick& coasterBrick, std::string_view previousTrainID);
    static void CoasterEditorChangeStationButtonClicked(const CoasterBrick& coasterBrick);
    static void CoasterEditorChangeStationConfirmed(const CoasterBrick& coasterBrick, std::string_view previousStationID);
    // How the download of newer game data goes. Its tables are told by their keys, among those of the whole version.
    static void DatabaseGameStartState();
    static void DatabaseWillDownload(bool willDownload);
    static void DatabaseKeyDownloadRequest(const std::vector<std::string>& requestedKeys, std::vector<std::string> referenceKeys);
    static void DatabaseKeyDownloadReceived(const std::vector<std::string>& receivedKeys, std::vector<std::string> referenceKeys);
    static void DatabaseDownloadFailed();
    static void DatabasePostDownloadUpdateFailed();  // it came, and could not be taken
    static void DatabaseConfirmUpdate();
    // A long text, packed and in pieces. What goes beyond five of them is lost.
    static void ReportError(const std::string& eventName, std::string_view message);
};

}  // namespace Kelvane::Orvo
