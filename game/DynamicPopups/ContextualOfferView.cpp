/*
 * Looks up the offer and its shop pack by the pop-up's name, fills the screen with them, and runs
 * the purchase. UpdateView has to find both before ShowOffer sets packId, which the purchase
 * button depends on. Measuring the odds and buying are tasks that finish later, while the screen
 * is already up. Closing by button and a completed purchase both end in Leave.
 */
#include "game/DynamicPopups/ContextualOfferView.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Views/CardModelPreview.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Player/Reward.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/PackContentList.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(ContextualOfferView, header, customText, picture, content, price, contentNotGuaranteedText, purchaseButton, closeButton, infoButton,
        odds, oddsLines)
REFLECT_BASE(ContextualOfferView, BaseView)
REFLECT_OPERATIONS(ContextualOfferView, OnClickPurchaseButton, OnClickCloseButton, ToggleInfoDisplay)

static engine::PerRun<int32_t> offersSeen;

int32_t ContextualOfferView::OffersSeenCount() { return *offersSeen; }

void ContextualOfferView::UpdateView(const engine::Data& data) {
    const auto* const request = data.Need<DynamicPopupSystem::Request>();
    if (!request) return Close();
    // Kept for later, as both buttons report their answer under this name.
    popupName = request->popupName;
    const auto rows = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<ContextualPopupInfo>();
    const auto offer = std::ranges::find(rows, popupName, &ContextualPopupInfo::popupName);
    const auto pack = offer == rows.end() ? nullptr : Shop::GetShopPackOfId(offer->packIdentificationName);
    if (!pack) {
        DebugTools::LogError("The pop-up {0} offers a pack that does not exist", popupName);
        return Close();
    }
    // Counted only once the offer and its pack are found, so a pop-up that closes at once doesn't
    // count.
    ++*offersSeen;
    ShowOffer(*offer, *pack);
}

void ContextualOfferView::ShowOffer(const ContextualPopupInfo& offer, const ShopPack& pack) {
    packId = pack.identificationName;
    SetText(header, Localized(offer.headerName));
    SetTextOrHide(customText, offer.customTextLoc.empty() ? "" : Localized(offer.customTextLoc));
    if (picture) picture->SetPicture(offer.GetSprite());
    const auto card = offer.asset3DFileName.empty() ? nullptr : CardDatabase::GetCardByIdentificationName(offer.asset3DFileName);
    // The model is optional: without a 3D name, or without a card of that name, the plain picture
    // stays.
    if (picture && card) model = engine::Make<CardModelPreview>(*card, *picture);
    if (content) content->Show(pack, offer.displayAllCardNamesInPack);
    if (price) price->Show(pack);
    SetShown(contentNotGuaranteedText, offer.showPackContentNotGuaranteed);
    const Reward reward = pack.GetReward();
    SetShown(infoButton, reward.IsDrawn());
    // The odds start hidden, and the info button that reveals them appears only for rewards that
    // are drawn.
    SetShown(odds, false);
    if (reward.IsDrawn()) StartTask(ShowOdds(reward.cardPacks));
}

// Takes the packs by value, because the Reward in ShowOffer is gone before the measuring is done.
engine::Task<> ContextualOfferView::ShowOdds(std::vector<std::string> cardPacks) {
    auto measure = Reward::MeasureOdds(std::move(cardPacks));
    if (oddsLines) oddsLines->Show(co_await measure);
}

void ContextualOfferView::OnClickPurchaseButton() {
    // A second press during a purchase is ignored, so it is neither reported nor bought twice.
    if (packId.empty() || purchase.IsRunning()) return;
    DynamicPopupSystem::ReportAnswer(popupName, true);
    purchase = StartTask(Buy());
}

engine::Task<> ContextualOfferView::Buy() {
    auto sale = PackPurchase::Ask(packId);
    // If the sale doesn't go through, the offer stays open and the button works again; another
    // press then reports a new answer.
    if (co_await sale) Leave();
}

void ContextualOfferView::OnClickCloseButton() {
    DynamicPopupSystem::ReportAnswer(popupName, false);
    Leave();
}

// The event goes out after Close, so listeners hear of it when the screen has already been told to
// close.
void ContextualOfferView::Leave() {
    Close();
    EventSystem::Dispatch<DynamicPopupEvent::OnViewClosed>(true);
}

void ContextualOfferView::ToggleInfoDisplay() {
    SoundManager::Play(&SoundBank::ButtonClick);
    // Shows the odds if they are hidden and hides them if shown; the first test keeps a screen
    // without odds from being asked for its state.
    SetShown(odds, odds && !odds->IsActive());
}

}  // namespace Kelvane::Orvo
