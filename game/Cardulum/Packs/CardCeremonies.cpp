#include "game/Cardulum/Packs/CardCeremonies.h"

#include <algorithm>
#include <utility>

#include "engine/core/Clock.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// It has to stand before the first event asks for it, also on the map.
static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 20, [](SystemManager&) { CardCeremonies::Create(); });

CardCeremonies::CardCeremonies() { EventSystem::Register<UIEvent, GameStateEvent>(this); }

void CardCeremonies::Clear() {
    waiting.clear();
    next = nullptr;
    NoteUnseen();
}

void CardCeremonies::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const auto* const bought = gameEvent.Need<UIEvent::PurchaseRecapStarted>(data)) RequestRecap(RewardOrigin::Purchase, *bought);
    if (const auto* const gift = gameEvent.Need<UIEvent::GiftRecapStarted>(data)) RequestRecap(RewardOrigin::Gift, *gift);
    if (const auto* const reward = gameEvent.Need<UIEvent::RewardRecapStarted>(data)) RequestRecap(RewardOrigin::Reward, *reward);
    if (gameEvent == GameStateEvent::ParkEntered && SystemManager::IsIn(Parks::Main)) ShowUnseen();
    if (gameEvent == GameStateEvent::ParkEntered) AskForScreen();  // the request of the park before went with it
    if (gameEvent == GameStateEvent::ParkExited)                   // its cards and buildings go
        std::erase_if(waiting, [](const auto& request) { return request->kind == CeremonyRequest::Kind::Upgrade; });
}
void CardCeremonies::RequestRecap(RewardOrigin origin, const RecapCeremonyParameters& received) {
    const auto request = engine::Make<CeremonyRequest>();
    request->kind = CeremonyRequest::Kind::Recap;
    request->origin = origin;
    request->received = received;
    request->options.isFromWebStore = received.isFromWebStore;
    request->options.answersTouch = origin == RewardOrigin::Purchase;  // over the shop, where the player looks on
    RequestCeremony(request);
    for (const auto& pack : received.packs) CardInventory::StartOpenPackCeremony(pack, request->options);
}

static Turn TurnOf(const CeremonyRequest& request) {
    const bool answersTouch =
        request.options.answersTouch || request.kind == CeremonyRequest::Kind::Upgrade || request.kind == CeremonyRequest::Kind::Trade;
    return answersTouch ? Turn::Upgrade : request.options.waitsForFreeScreen ? Turn::PopUp : Turn::Pack;
}

void CardCeremonies::RequestCeremony(std::shared_ptr<CeremonyRequest> request) {
    request->turn = ScreenTurns::Claim(TurnOf(*request));
    request->isOfMainPark = !SystemManager::IsIn(Parks::Scenario | Parks::Water);
    waiting.push_back(std::move(request));
    NoteUnseen();
    AskForScreen();
}

// Their copies are the player's already, and counted.
void CardCeremonies::ShowUnseen() {
    if (std::exchange(hasShownUnseen, true)) return;
    const auto pack = engine::Make<CardPack>();
    pack->locId = "card_pack__unseen";
    for (const auto& [name, copies] : Account::Instance()->GetRecord().unseenCards)
        if (const auto card = CardDatabase::GetCardByIdentificationName(name); card && card->IsCardOwned()) pack->AddCard(card, copies);
    for (Card& card : pack->cards) {
        card.remainingAmount = card.amount;
        card.amountBefore = std::max(0, card.entityData->ownedCard->amount - card.amount);
        card.isNew = card.amountBefore == 0 && card.entityData->ownedCard->Level() == 1;
    }
    if (!pack->cards.empty()) CardInventory::StartOpenPackCeremony(pack, {.waitsForFreeScreen = true});
    NoteUnseen();
}
// Not before those of the last run are among them.
void CardCeremonies::NoteUnseen() const {
    if (!hasShownUnseen) return;
    std::vector<AccountSaveData::CardCopies> unseen;
    const auto note = [&](const std::shared_ptr<CeremonyRequest>& request) {
        if (!request || !request->pack || !request->isOfMainPark) return;
        for (const Card& card : request->pack->GetCards())
            if (card.remainingAmount > 0) unseen.push_back({card.entityData->identificationName, card.remainingAmount});
    };
    note(shown);
    std::ranges::for_each(waiting, note);
    Account::Instance()->Set(&AccountSaveData::unseenCards, std::move(unseen));
}

// Equal requests count once, so it may ask as often as it likes: the pop-up queue tests each frame whether one may come.
void CardCeremonies::AskForScreen() {
    if (waiting.empty() || shown) return;
    ModalPanelsManager& panels = *ModalPanelsManager::Instance();
    ModalPanelsManager::DisplayRequest request{
        .viewID = View::CeremonyView, .canShow = {this, &CardCeremonies::ChooseNext}, .turn = Turn::Pack};
    const bool answersTouch = std::ranges::any_of(waiting, [](const auto& each) { return *each->turn == Turn::Upgrade; });
    if (!answersTouch) return panels.RequestDisplay(request);
    // It comes also while the build menu is open or a pack waits.
    request.viewParameters = answersTouch;
    panels.RequestDisplay(request, ModalPanelPriorityEnum::Immediate);
}
void CardCeremonies::ChooseNext(bool& mayShow) {
    next = FindNext();
    mayShow = next != nullptr;
}

std::shared_ptr<CeremonyRequest> CardCeremonies::FindNext() const {
    if (!Park::IsCurrentlyInPark() || shown) return nullptr;
    const auto found = std::ranges::find_if(waiting, [](const auto& request) { return ScreenTurns::IsFree(*request->turn); });
    return found == waiting.end() ? nullptr : *found;
}

std::shared_ptr<CeremonyRequest> CardCeremonies::BeginNext() {
    shown = std::exchange(next, nullptr);
    std::erase(waiting, shown);
    if (shown && shown->kind == CeremonyRequest::Kind::Pack)
        EventSystem::Dispatch<UIEvent::OpenPackPressed>(OpenPackCeremonyParameters{shown->pack});
    if (SoundManager* const sounds = SoundManager::Instance(); sounds && shown && shown->kind == CeremonyRequest::Kind::Recap)
        sounds->GiveWayToCeremony();  // not when it was asked for: it may have waited long
    return shown;
}

// Music that stepped back, cards on the screen and lessons wait for these ends. So they come even if the player has seen nothing.
void CardCeremonies::End() {
    const auto ended = std::exchange(shown, nullptr);
    if (!ended) return;
    ended->turn = nullptr;
    NoteUnseen();
    lastEnd = engine::Clock::FrameCount();
    AskForScreen();
    switch (ended->kind) {
        case CeremonyRequest::Kind::Pack:
            if (!IsPackNext()) EventSystem::Dispatch<UIEvent::OpenPackEnded>();
            break;
        case CeremonyRequest::Kind::Upgrade:
            EventSystem::Dispatch<UIEvent::CardUpgradeEnded>();
            break;
        case CeremonyRequest::Kind::Trade:
            EventSystem::Dispatch<UIEvent::OpenTradingFairPackEnded>();
            break;
        case CeremonyRequest::Kind::Recap:
            EventSystem::Dispatch<UIEvent::PurchaseRecapEnded>();
            break;
    }
}

bool CardCeremonies::IsPackNext() const {
    const auto following = FindNext();
    return following && following->kind == CeremonyRequest::Kind::Pack;
}
// What something else holds back does not count: that may wait for this.
bool CardCeremonies::IsBusy() const { return IsCeremonyActive() || FindNext(); }
bool CardCeremonies::IsCeremonyActive() const { return shown || engine::Clock::FrameCount() <= lastEnd + 10; }
engine::Task<> CardCeremonies::UntilOver() {
    co_await engine::Until([this] { return !IsBusy(); });
}

}  // namespace Kelvane::Orvo
