#pragma once
#include "engine/core/Callback.h"
#include "game/Cardulum/Views/BaseCardUI.h"

namespace Kelvane::Orvo {

// A card drawn from a pack or got in a trade. Copies that the player has no use for count up as coins.
class OpeningCardUI final : public BaseCardUI {
public:
    REFLECTED;
    void InitializeCardOpeningReward(std::shared_ptr<BaseCardData> card, engine::Callback<> onTapped);
    void UI_ButtonTapped() override { ClickCallbackDirectly(); }

    void StartConvertToCoins();
    void RefreshConvertToCoins(float coins);
    void FinishConvertToCoins();

private:
    engine::SceneObject* convertToCoinsParent = nullptr;
    engine::Label* convertToCoins = nullptr;
    engine::Callback<> ClickCallbackDirectly;
    bool wasGaugeShown = true;
};

}  // namespace Kelvane::Orvo
