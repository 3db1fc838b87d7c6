// What players do at the landmarks.
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Park/Landmarks/CasinoUtils.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/SpinWheel.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalManager.h"

namespace Kelvane::Orvo {

// Gives None while there is no SeasonalManager, so the events below can be sent without one.
static FilterEnum CurrentSeason() {
    const SeasonalManager* const seasons = SeasonalManager::Instance();
    return seasons ? seasons->CurrentSeason() : FilterEnum::None;
}

// The hearts come in as a parameter, but the given card's amount is read from the card during this
// call. It is the amount before the trade only if this runs before the trade changes the card.
void AnalyticsEvent::TradingFairUsed(const TradingFairData& tradingFairData, const BaseCardData& tradedCard, int32_t receivedCardsAmount,
                                     uint64_t previousHeartsAmount) {
    // The cost is the whole price and not that of one card: 3 cards at 50 hearts each are reported
    // as 150. The amount of a card that isn't owned is sent as 0, since ownedCard may be read only
    // for an owned one.
    AnalyticsWrapper::SendEvent("tradingFairLandmarkUsed",
                                {{"fairPlayerLevel", Account::GetPlayerLevel()},
                                 {"fairCost", receivedCardsAmount * tradingFairData.heartCost},
                                 {"fairCardAmountReceived", receivedCardsAmount},
                                 {"fairCardRarityReceived", tradingFairData.rarityOutput},
                                 {"fairGivenCardId", tradedCard.identificationName},
                                 {"fairGivenCardLevel", tradedCard.GetLevel()},
                                 {"fairPreviousGivenCardAmount", tradedCard.IsCardOwned() ? tradedCard.ownedCard->amount : 0},
                                 {"fairHeartsWallet", previousHeartsAmount},
                                 {"cardSeason", tradedCard.seasonal},
                                 {"currentSeason", CurrentSeason()}});
}

// The three wallets are passed in by the caller, and all of them are reported whichever currency
// paid. The card's level and amount are read here, so they describe the time before the purchase
// only if the card hasn't been added yet.
void AnalyticsEvent::MallUsed(int32_t cost, CurrencyTypeEnum currencyUsed, int32_t slotIndex, const BaseCardData& purchasedCard,
                              uint64_t previousCoinsAmount, uint64_t previousTicketsAmount, uint64_t previousHeartsAmount) {
    // Guards the reading of ownedCard below. A card the player doesn't own is reported with level
    // 0 and amount 0, which sets a first copy apart from a further one.
    const bool isOwned = purchasedCard.IsCardOwned();
    // Slots are counted from 0 in the game and from 1 in the event, so slotIndex 0 is sent as 1.
    AnalyticsWrapper::SendEvent("mallLandmarkUsed", {{"mallPlayerLevel", Account::GetPlayerLevel()},
                                                     {"mallCost", cost},
                                                     {"mallCurrency", currencyUsed},
                                                     {"mallSlotNumber", slotIndex + 1},
                                                     {"mallCardRarity", purchasedCard.cardRarity},
                                                     {"mallCardType", purchasedCard.cardType},
                                                     {"mallCardLevel", isOwned ? purchasedCard.GetLevel() : 0},
                                                     {"mallPreviousCardAmount", isOwned ? purchasedCard.ownedCard->amount : 0},
                                                     {"mallCoinsWallet", previousCoinsAmount},
                                                     {"mallTicketsWallet", previousTicketsAmount},
                                                     {"mallHeartsWallet", previousHeartsAmount},
                                                     {"cardSeason", purchasedCard.seasonal},
                                                     {"currentSeason", CurrentSeason()}});
}

// The wheel is read as it stands at the call: casinoLaunchNumber is whatever NumberSlotsUsed
// returns then, so it matters whether the caller reports before or after marking the slot as used.
void AnalyticsEvent::CasinoWheelSpun(const SpinWheel& spinWheel, size_t rewardIndex, uint64_t previousHeartAmount,
                                     uint64_t previousTicketsAmount) {
    // rewardIndex counts from 0 and must name an existing slot; at() throws for one beyond the
    // end, before any event is built.
    const SpinWheelSlot& won = spinWheel.Slots().at(rewardIndex);
    // The slot is sent counted from 1, as in the mall's event: rewardIndex 2 becomes
    // casinoRewardSlot 3.
    AnalyticsWrapper::SendEvent("casinoLandmarkUsed", {{"casinoPlayerLevel", Account::GetPlayerLevel()},
                                                       {"casinoLaunchNumber", spinWheel.NumberSlotsUsed()},
                                                       {"casinoRewardType", won.rewardType},
                                                       {"casinoRewardSlot", static_cast<int32_t>(rewardIndex) + 1},
                                                       {"casinoSpecialPack", spinWheel.SpecialPackIdentificationName()},
                                                       {"casinoHeartsWallet", previousHeartAmount},
                                                       {"casinoTicketsWallet", previousTicketsAmount},
                                                       {"casinoRewardSeason", CasinoUtils::GetCasinoRewardSeason(won)},
                                                       {"currentSeason", CurrentSeason()}});
}

}  // namespace Kelvane::Orvo
