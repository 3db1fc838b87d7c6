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

// The sign on a piece of land that is for sale. Its bubble offers it, or says what is missing, and closes with the next touch anywhere. The
// water park has a bubble of its own.
class ParkExpansionIconMarker final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    enum class ParkExpansionMarker : int32_t { None, TooLowLevel, NotAdjacentToUnlockedArea, ConfirmBuyBubble, FeatureLocked };

    void Initialize(ParkExpansion& expansion);
    void UpdateIconMakerToUse();  // the level or the land around it has changed
    void SetMarker(ParkExpansionMarker marker);
    void UpdatePosition(bool force);
    void ShowBuyLandBubble();
    void CloseBuyLandBubble();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void UI_ExlamationMarkButton();
    void UI_BuyButton();
    void UI_BuyWithTicketButton();

private:
    void SetIconMarkerPosition();
    void UpdateBubbleVisitibilities();
    void DisableAllBubbles();
    void OnSingleTouchEndedHandler(engine::Vector2 position);
    void Buy(CurrencyTypeEnum currency, uint64_t cost);

    engine::SceneObject *exclamationMarkButton = nullptr, *exclamationMarkBubbleButton = nullptr;
    engine::SceneObject *buyLandBubble = nullptr, *requiredLevelBubbleContent = nullptr, *requiredAdjacentLandContent = nullptr,
                        *confirmBuyBubbleContent = nullptr, *featureDisabledContent = nullptr, *unlockWithTicketsContent = nullptr;
    engine::SceneObject *waterParkBuyLandBubble = nullptr, *waterParkConfirmBuyBubbleContent = nullptr,
                        *waterParkRequiredAdjacentLandContent = nullptr;
    engine::Label *levelRequiredText = nullptr, *priceCoinsText = nullptr, *priceTicketsText = nullptr, *waterParkPriceFameText = nullptr,
                  *waterParkPriceTicketsText = nullptr;

    engine::Ref<ParkExpansion> parkExpansion;
    ParkExpansionMarker currentMarker = ParkExpansionMarker::None;
};

}  // namespace Kelvane::Orvo
