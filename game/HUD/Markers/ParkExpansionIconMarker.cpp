/*
 * Runs the sign on one piece of land: it works out what stands in the way of buying, shows the
 * matching parts, follows the land on the screen and starts the purchase. Initialize comes first,
 * as the texts and the choice of marker read the land. UpdateIconMakerToUse picks the marker and
 * UpdateBubbleVisitibilities turns it into shown and hidden parts. Opening by the icon and closing
 * by a touch go through ParkExpansionIconMarkerManager, which calls back into ShowBuyLandBubble
 * and CloseBuyLandBubble, so that it knows which bubble is open.
 */
#include "game/HUD/Markers/ParkExpansionIconMarker.h"

#include <utility>

#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/QualitySettings.h"
#include "game/HUD/Markers/BubbleRoom.h"
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"
#include "game/L10N/Localization.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Player/Wallet.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ParkExpansionIconMarker, exclamationMarkBubbleButton, buyLandBubble, requiredLevelBubbleContent,
        requiredAdjacentLandContent, confirmBuyBubbleContent, featureDisabledContent, unlockWithTicketsContent, waterParkBuyLandBubble,
        waterParkConfirmBuyBubbleContent, waterParkRequiredAdjacentLandContent, levelRequiredText, priceCoinsText, priceTicketsText,
        waterParkPriceFameText, waterParkPriceTicketsText)
REFLECT_OPERATIONS(Kelvane::Orvo::ParkExpansionIconMarker, UI_ExlamationMarkButton, UI_BuyButton, UI_BuyWithTicketButton)

namespace Kelvane::Orvo {

static constexpr float ICON_MARKER_HEIGHT = 30;

// Both bubbles are hidden before the marker is chosen, because the icon appears only while
// IsBubbleOpen says no.
void ParkExpansionIconMarker::Initialize(ParkExpansion& expansion) {
    parkExpansion = &expansion;
    SetShown(buyLandBubble, false);
    SetShown(waterParkBuyLandBubble, false);
    ShowTexts();
    UpdateIconMakerToUse();
    EventSystem::Register<LocalizationEvent>(this);
}
// The touch handlers and the event registration both point to this object, so they have to go
// before it does.
void ParkExpansionIconMarker::OnDestroyed() {
    ListenToTouches(false);
    EventSystem::UnregisterFromAll(this);
}
void ParkExpansionIconMarker::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == LocalizationEvent::LanguageChanged) ShowTexts();
}

// ---- What it says

void ParkExpansionIconMarker::ShowTexts() {
    const auto amount = [](uint64_t price) { return Localization::Instance()->StringFormatGameCurrency(price); };
    for (engine::Label* const price : {priceCoinsText, waterParkPriceFameText}) SetText(price, amount(parkExpansion->CostToPurchase()));
    for (engine::Label* const price : {priceTicketsText, waterParkPriceTicketsText})
        SetText(price, amount(static_cast<uint64_t>(parkExpansion->CostTicketsToPurchase())));
    if (levelRequiredText)
        SetText(levelRequiredText,
                Localized("park_expansion__bubble_required_level") + " " + std::to_string(parkExpansion->PlayerLevelRequirement()));
}

void ParkExpansionIconMarker::UpdateIconMakerToUse() {
    const ParkExpansion* const land = parkExpansion.Get();
    // Land that is no longer locked keeps its last marker, as there is nothing left to offer.
    if (!land || !land->IsLocked()) return;
    // The first obstacle wins, so the order matters: land that lacks both the level and a
    // neighbour says TooLowLevel, and only names the neighbour once the level is reached.
    SetMarker(!land->HasRequirement()            ? ParkExpansionMarker::FeatureLocked
              : !land->IsRequiredLevelToBuy()    ? ParkExpansionMarker::TooLowLevel
              : !land->HasAdjacentUnlockedArea() ? ParkExpansionMarker::NotAdjacentToUnlockedArea
                                                 : ParkExpansionMarker::ConfirmBuyBubble);
}
void ParkExpansionIconMarker::SetMarker(ParkExpansionMarker marker) {
    currentMarker = marker;
    UpdateBubbleVisitibilities();
}

// Below the level, land beside one's own can still be had for tickets.
void ParkExpansionIconMarker::UpdateBubbleVisitibilities() {
    const auto is = [this](ParkExpansionMarker marker) { return currentMarker == marker; };
    const bool isOnOffer = is(ParkExpansionMarker::ConfirmBuyBubble), isTooLow = is(ParkExpansionMarker::TooLowLevel);
    SetShown(requiredLevelBubbleContent, isTooLow);
    SetShown(requiredAdjacentLandContent, is(ParkExpansionMarker::NotAdjacentToUnlockedArea));
    SetShown(featureDisabledContent, is(ParkExpansionMarker::FeatureLocked));
    SetShown(confirmBuyBubbleContent, isOnOffer);
    SetShown(unlockWithTicketsContent, isOnOffer || (isTooLow && parkExpansion->HasAdjacentUnlockedArea()));
    SetShown(waterParkConfirmBuyBubbleContent, isOnOffer);
    SetShown(waterParkRequiredAdjacentLandContent, is(ParkExpansionMarker::NotAdjacentToUnlockedArea));
    // The icon stands only for land that can be bought right now, and gives way while its bubble
    // is open. This is why the method runs again after closing.
    SetShown(exclamationMarkBubbleButton, isOnOffer && !IsBubbleOpen());
}

// Weak devices move it more rarely.
void ParkExpansionIconMarker::OnLateUpdate() {
    const QualitySettings* const quality = QualitySettings::Instance();
    // With 2 frames to skip, it moves on the frames that 3 divides. The added 1 keeps the divisor
    // from being 0 when none is skipped.
    if (engine::Clock::FrameCount() % (1 + (quality ? quality->GetFramesToSkip() : 0)) == 0) UpdatePosition();
}

void ParkExpansionIconMarker::UpdatePosition() {
    const engine::Camera* const camera = CameraUtils::MainCamera();
    if (!camera || !parkExpansion) return;
    const engine::Vector3 point = camera->ToScreen(parkExpansion->GetMiddlePosition() + engine::Vector3(0, ICON_MARKER_HEIGHT, 0));
    // Behind the camera the sign is put far outside the screen and not switched off, so the next
    // update can bring it back without anything having to wake it.
    Host().SetPosition(point.z > 0 ? engine::Vector3(point.x, point.y, 0) : engine::Vector3(-10000, 0, 0));
}

// ---- Its bubble

// That of the water park has its own prices, but no words for a missing level or feature.
engine::SceneObject* ParkExpansionIconMarker::Bubble() const {
    const bool isPriced =
        currentMarker == ParkExpansionMarker::ConfirmBuyBubble || currentMarker == ParkExpansionMarker::NotAdjacentToUnlockedArea;
    return SystemManager::IsPlayingWaterPark() && isPriced ? waterParkBuyLandBubble : buyLandBubble;
}
bool ParkExpansionIconMarker::IsBubbleOpen() const {
    // Asks both bubbles and not Bubble(), since the marker may have changed while one was open and
    // Bubble() would then name the other.
    return (buyLandBubble && buyLandBubble->IsActive()) || (waterParkBuyLandBubble && waterParkBuyLandBubble->IsActive());
}

void ParkExpansionIconMarker::ShowBuyLandBubble() {
    SetShown(exclamationMarkBubbleButton, false);
    SetShown(Bubble(), true);
    // The signs share one parent, so the last sibling is drawn over its neighbours and the bubble
    // is not covered by them.
    Host().SetAsLastSibling();
    StartTask(MakeRoomForBubble(Bubble()));
    SoundManager::Play(&SoundBank::PopupOpen);
    ListenToTouches(true);
}
void ParkExpansionIconMarker::CloseBuyLandBubble() {
    // Comes before the early return, so that the handlers are taken off even if no bubble is
    // showing.
    ListenToTouches(false);
    if (!IsBubbleOpen()) return;
    SetShown(buyLandBubble, false);
    SetShown(waterParkBuyLandBubble, false);
    SoundManager::Play(&SoundBank::PopupClose);
    // Only now, with both bubbles hidden, does IsBubbleOpen let the icon return.
    UpdateBubbleVisitibilities();
}

void ParkExpansionIconMarker::ListenToTouches(bool on) {
    // The exchange gives back the former state, so asking twice for the same one changes nothing
    // and no handler is added twice.
    if (std::exchange(isRegistered, on) == on) return;
    shouldSkipTouchEndedEventOnce = on;
    InputSystem::Gestures& touches = InputSystem::Events();
    for (auto* const ends : {&touches.onSingleTouchEnded, &touches.onUiSingleTouchEnded}) {
        // Built anew on each call from the same object and method, so that Remove is given the
        // equal of what Add was given.
        const engine::Callback<engine::Vector2> handler{this, &ParkExpansionIconMarker::OnSingleTouchEndedHandler};
        on ? ends->Add(handler) : ends->Remove(handler);
    }
}
void ParkExpansionIconMarker::OnSingleTouchEndedHandler(engine::Vector2) {
    // The first touch to end after opening only clears the flag; the second closes the bubble. It
    // closes through the manager, which forgets the open sign as well.
    if (std::exchange(shouldSkipTouchEndedEventOnce, false) || !IsBubbleOpen()) return;
    ParkExpansionIconMarkerManager::CloseCurrentlyOpenedIconMarker();
}

// ---- Its buttons

void ParkExpansionIconMarker::UI_ExlamationMarkButton() {
    // The manager closes the bubble of any other land before it opens this one.
    if (parkExpansion) ParkExpansionIconMarkerManager::Instance()->OpenIconMarkerBubbles(*parkExpansion);
}
void ParkExpansionIconMarker::UI_BuyButton() {
    if (parkExpansion) Buy(Wallet::GetParkCurrency(), parkExpansion->CostToPurchase());
}
void ParkExpansionIconMarker::UI_BuyWithTicketButton() {
    if (parkExpansion) Buy(CurrencyTypeEnum::Ticket, static_cast<uint64_t>(parkExpansion->CostTicketsToPurchase()));
}
void ParkExpansionIconMarker::Buy(CurrencyTypeEnum currency, uint64_t cost) {
    // Holds the land on its own, because the purchase may remove this sign and parkExpansion with
    // it. Land that has been unlocked in the meantime is not paid for again.
    const engine::Ref<ParkExpansion> land = parkExpansion;
    if (land->IsLocked()) Wallet::Instance()->Buy({{currency, cost}}, [&] { land->CallBuyEventHandler(currency); });  // and this goes
}

}  // namespace Kelvane::Orvo
