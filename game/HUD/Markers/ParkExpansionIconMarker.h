#pragma once
#include <cstdint>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class ParkExpansion;
enum class CurrencyTypeEnum : int32_t;

// The icon on a piece of land that can be bought. Its bubble offers it, or says what is missing, and closes with the next touch anywhere.
// The water park has a bubble of its own.
class ParkExpansionIconMarker final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    enum class ParkExpansionMarker : int32_t { None, TooLowLevel, NotAdjacentToUnlockedArea, ConfirmBuyBubble, FeatureLocked };

    void Initialize(ParkExpansion& expansion);
    void UpdateIconMakerToUse();  // the level or the land around it has changed
    void SetMarker(ParkExpansionMarker marker);
    void UpdatePosition();
    void ShowBuyLandBubble();
    void CloseBuyLandBubble();
    const ParkExpansion* Expansion() const { return parkExpansion.Get(); }
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void UI_ExlamationMarkButton();
    void UI_BuyButton();
    void UI_BuyWithTicketButton();

private:
    void OnEnabled() override { UpdatePosition(); }  // else it would be seen in the middle of the screen for a frame
    void OnDestroyed() override;
    int FrameOrder() const override { return 30; }  // behind the camera
    void OnLateUpdate() override;
    engine::SceneObject* Bubble() const;  // the park's kind of
    bool IsBubbleOpen() const;
    void ShowTexts();
    void UpdateBubbleVisitibilities();
    void ListenToTouches(bool on);
    void OnSingleTouchEndedHandler(engine::Vector2 position);
    void Buy(CurrencyTypeEnum currency, uint64_t cost);

    engine::SceneObject* exclamationMarkBubbleButton = nullptr;  // the icon, while the bubble is closed
    engine::SceneObject *buyLandBubble = nullptr, *requiredLevelBubbleContent = nullptr, *requiredAdjacentLandContent = nullptr,
                        *confirmBuyBubbleContent = nullptr, *featureDisabledContent = nullptr, *unlockWithTicketsContent = nullptr;
    engine::SceneObject *waterParkBuyLandBubble = nullptr, *waterParkConfirmBuyBubbleContent = nullptr,
                        *waterParkRequiredAdjacentLandContent = nullptr;
    engine::Label *levelRequiredText = nullptr, *priceCoinsText = nullptr, *priceTicketsText = nullptr, *waterParkPriceFameText = nullptr,
                  *waterParkPriceTicketsText = nullptr;

    engine::Ref<ParkExpansion> parkExpansion;
    ParkExpansionMarker currentMarker = ParkExpansionMarker::None;
    bool isRegistered = false, shouldSkipTouchEndedEventOnce = false;  // the end of the touch that has opened it
};

}  // namespace Kelvane::Orvo
