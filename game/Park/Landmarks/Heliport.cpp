/*
 * Keeps one card order at a time, from payment through the flight to the claim. The state isn't
 * stored but follows from two members: the card's name says whether there is an order, and the
 * flight timer whether it is still under way. SendHelicopter checks an order and DoSendHelicopter
 * pays for it and starts the timer; OnArrived or SpeedUpTime ends the flight, and ClaimCard hands
 * out the cards and clears the name. The order is saved at each of these steps except the plain
 * arrival, which needs no save because the end time is already in the record.
 */
#include "game/Park/Landmarks/Heliport.h"

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/Timer.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/LandmarksSaveData.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

// ---- Its record

void Heliport::LoadHeliport(const LandmarksSaveData& record) {
    cardIdentificationName = record.heliportCardId;
    cardsBeingFetchedCount = record.cardsBeingFetchedCount;
    heartsPaid = record.heliportHeartsPaid;
    endTime = engine::ParseDate(record.heliportEndTime).value_or(engine::DateTime());  // unreadable: the cards are there
    // An order whose end has passed while the game was closed gets no timer, so CurrentState
    // reports it as ready to claim straight away.
    if (!cardIdentificationName.empty() && endTime > Now()) Fly();
}
void Heliport::WriteTo(LandmarksSaveData& record) const {
    record.heliportCardId = cardIdentificationName;
    record.heliportEndTime = cardIdentificationName.empty() ? "" : engine::ToText(endTime);
    // Writes the count as CardsBeingFetchedCount works it out, so a raised count stays with the
    // order after the next load. Without an order the count and the hearts may be left over from
    // the last one; they mean nothing while the name is empty.
    record.cardsBeingFetchedCount = CardsBeingFetchedCount();
    record.heliportHeartsPaid = heartsPaid;
}

// ---- Where it is

void Heliport::Fly() {
    // The timer's length is worked out from endTime, so endTime must be set, and lie in the
    // future, before this is called.
    flight = Timer::CreateTimer(this, &Heliport::OnArrived, endTime - Now());
    flight->StartGameplayTimer();
}
void Heliport::OnArrived() {
    // Cleared before the event goes out, because observers ask CurrentState, which would still say
    // InProgress while the timer is held.
    flight = nullptr;
    EventSystem::Dispatch<LandmarksEvents::OnHeliportStateChanged>();
}

// The name is tested first: without an order the other members don't count. An order with a timer
// is in progress, and one without a timer has landed.
HeliportViewState Heliport::CurrentState() const {
    if (cardIdentificationName.empty()) return HeliportViewState::ReadyToUse;
    return flight ? HeliportViewState::InProgress : HeliportViewState::ReadyToClaim;
}
std::shared_ptr<BaseCardData> Heliport::GetOrderedCard() const {
    return cardIdentificationName.empty() ? nullptr : CardDatabase::GetCardByIdentificationName(cardIdentificationName);
}
int32_t Heliport::CardsBeingFetchedCount() const {
    const auto card = GetOrderedCard();
    // The larger of the ordered and the present count wins: an order for 2 becomes 3 if the
    // database now gives 3, but never drops below 2. A card that can't be found leaves the stored
    // count.
    return std::max(cardsBeingFetchedCount, card ? LandmarkDatabase::GetHeliportCardCount(card->cardRarity) : 0);
}
std::optional<engine::TimeSpan> Heliport::GetHelicopterEndsIn() const {
    if (!flight) return {};
    // The end may already have passed while the timer is still held; the result is then zero and
    // not negative.
    return std::max(engine::TimeSpan(), endTime - Now());
}

// ---- Orders

bool Heliport::SendHelicopter(const std::shared_ptr<BaseCardData>& card, bool isConfirmed) {
    Wallet& wallet = *Wallet::Instance();
    const auto cost = static_cast<uint64_t>(LandmarkDatabase::GetHeliportCardHeartCost(card->cardRarity));
    // This refuses a second order while one is flying or waiting to be claimed, and rarities for
    // which the database gives no copies.
    if (CurrentState() != HeliportViewState::ReadyToUse || LandmarkDatabase::GetHeliportCardCount(card->cardRarity) < 1) return false;
    if (!wallet.HasEnough(CurrencyTypeEnum::Heart, cost)) {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__helicopter_landmark__error_hearts", GameWarningMessageType::Error);
        return false;
    }
    // Asked only when the player can store no more copies. The method then returns false although
    // nothing has failed, and the order goes on from the dialog.
    if (!isConfirmed && card->GetRemainingStoredSum() < 1) {
        const auto question =
            GameDialog::Notice("view__helicopter_landmark__card_to_gold__title", "view__helicopter_landmark__card_to_gold",
                               {this, [this, card](const engine::Data&, GameDialogView*) {
                                    // The answer goes through the whole method again, since the
                                    // hearts or the state may have changed while the dialog was
                                    // open. Only the question is skipped.
                                    if (SendHelicopter(card, true)) ModalPanelsManager::Instance()->CloseDisplay(View::ParkEntityInfoView);
                                }});
        question->closeButtonEnabled = true;
        question->Show();
        return false;
    }
    return DoSendHelicopter(card);
}

bool Heliport::DoSendHelicopter(const std::shared_ptr<BaseCardData>& card) {
    Wallet& wallet = *Wallet::Instance();
    const auto cost = static_cast<uint64_t>(LandmarkDatabase::GetHeliportCardHeartCost(card->cardRarity));
    const uint64_t hearts = wallet.GetHeartCurrency();
    // The callback takes its locals by reference, so it has to run before Buy returns. The order
    // is set up in it, and the sound, events and analytics follow only when Buy reports success.
    const bool isPaid = wallet.Buy({{CurrencyTypeEnum::Heart, cost}}, [&] {
        cardIdentificationName = card->identificationName;
        cardsBeingFetchedCount = LandmarkDatabase::GetHeliportCardCount(card->cardRarity);
        // Kept with the order so that a refund in ClaimCard returns what was paid, even if the
        // price has changed since.
        heartsPaid = static_cast<int32_t>(cost);
        endTime = Now() + engine::TimeSpan::FromMinutes(LandmarkDatabase::GetHeliportCardFetchTime());
        // Fly needs the end time set just above, and the save comes last so that it writes the
        // complete order.
        Fly();
        LandmarksManager::Instance()->SaveLandmarks();
    });
    if (!isPaid) return false;
    SoundManager::Play(&SoundBank::ChaChing3D);
    EventSystem::Dispatch<LandmarksEvents::OnHeliportStateChanged>();
    EventSystem::Dispatch<ObjectiveEnum::Helicopter>();
    AnalyticsWrapper::SendEvent("helicopterLandmarkUsed", {{"helicopterPlayerLevel", Account::GetPlayerLevel()},
                                                           {"helicopterCardNameOrdered", card->identificationName},
                                                           {"helicopterCardRarity", std::string(engine::NameOf(card->cardRarity))},
                                                           {"helicopterCardType", std::string(engine::NameOf(card->cardType))},
                                                           {"helicopterCardLevel", card->GetLevel()},
                                                           {"helicopterCardAmount", card->IsCardOwned() ? card->ownedCard->amount : 0},
                                                           {"helicopterHeartsWallet", static_cast<int64_t>(hearts)}});
    return true;
}

bool Heliport::SpeedUpTime() {
    const HeliportData& data = LandmarkDatabase::GetHeliportData();
    return flight && Wallet::Instance()->Buy({{CurrencyTypeEnum::Ticket, static_cast<uint64_t>(data.costToSkip)}}, [&] {
        endTime -= engine::TimeSpan::FromMinutes(data.timeSkipped);
        // With 90 minutes left and 60 skipped, a new timer runs for the remaining 30. With 50 left
        // the end is already past, so the arrival is handled here and no timer gets a negative
        // length. Only that second case raises the state event.
        endTime > Now() ? Fly() : OnArrived();
        LandmarksManager::Instance()->SaveLandmarks();
    });
}

// The cards are in the inventory before the ceremony shows them, so the order may be forgotten at once.
void Heliport::ClaimCard() {
    if (CurrentState() != HeliportViewState::ReadyToClaim) return;
    const std::shared_ptr<BaseCardData> card = GetOrderedCard();
    const int32_t count = CardsBeingFetchedCount();
    // Card and count are read before this, since both depend on the name. Once it is empty the
    // state is ReadyToUse, so a second claim returns at the top and gives nothing.
    cardIdentificationName.clear();
    if (!card) {
        // Older records don't tell the price.
        const int32_t price = heartsPaid > 0 ? heartsPaid : LandmarkDatabase::GetHeliportCardHeartCost(CardRarityEnum::Epic);
        // The card is gone from the database, and its rarity with it. An order without a recorded
        // price is therefore refunded at the epic price.
        Reward{.money = {{CurrencyTypeEnum::Heart, static_cast<uint64_t>(price)}}}.Give(RewardOrigin::OwnScreen);
    } else if (count > 0) {
        const auto pack = engine::Make<CardPack>();
        pack->identificationName = "heliport";
        pack->AddCard(card, count);
        pack->OpenPack(true, *CardInventory::Instance());
        CardInventory::StartOpenPackCeremony(pack);
    }
    LandmarksManager::Instance()->SaveLandmarks();
    EventSystem::Dispatch<LandmarksEvents::OnHeliportStateChanged>();
}

}  // namespace Kelvane::Orvo
