#pragma once
#include <memory>
#include <vector>

#include "game/Cardulum/Cards/CardEnums.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class BuildMenuCardUI;
class ShowTextOnButtonClick;
struct BaseCardData;
struct TradingFairData;

// Trades copies of one card, and hearts, for copies of an unknown one of the next rarity. The player drops the card here and chooses how
// many times.
class TradingFairTradePopupView final : public BaseView {
public:
    REFLECTED;
    void TransitionIn() override;
    void UpdateView(const engine::Data& data) override;  // a card

    void UI_SetCardAmount(bool increase);
    void UI_TradeCard();
    void UI_CloseView() { Close(); }

private:
    void OnStarted() override;
    void OnUpdate() override;  // an arrow that is held goes on counting
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void Refresh();
    int32_t GetMostBatches() const;  // for the copies that the player has
    const char* WhyNot() const;      // the key of the reason; none when the trade can be made

    BuildMenuCardUI* currentGivenPEData = nullptr;
    engine::SceneObject* cardAmountGameObject = nullptr;
    engine::Label *cardAmountText = nullptr, *tradeButtonText = nullptr, *mysteryCardAmount = nullptr;
    engine::Button *plusButton = nullptr, *minusButton = nullptr;
    ShowTextOnButtonClick* tradeButton = nullptr;
    engine::SceneObject *mysteryCard = nullptr, *mysteryCardLegendaryBackground = nullptr;
    engine::Image* mysteryCardBackground = nullptr;
    std::vector<std::shared_ptr<engine::Picture>> mysteryCardSprites;  // by the value of the rarity, from common on

    std::shared_ptr<BaseCardData> card;
    std::shared_ptr<const TradingFairData> tradingFairData;  // for its rarity
    int32_t batches = 0;
    double nextStep = 0;
    bool hasCounted = false;  // while an arrow is held
};

VIEW_ID(TradingFairTradePopupView)

}  // namespace Kelvane::Orvo
