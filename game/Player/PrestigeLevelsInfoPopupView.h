#pragma once
#include <vector>

#include "game/Player/WalletTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// When the next stamps of a kind come, and how often.
class StampsRewardDisplayElements final : public engine::Component {
public:
    REFLECTED;
    void Show(int32_t nextLevel);  // 0: never again, and it is hidden
    CurrencyTypeEnum stampRarity{};

private:
    engine::Label *nextLevelForRewardLabel = nullptr, *rewardsAmountLabel = nullptr, *rewardDetailsLabel = nullptr;
};

// Tells which of the next prestige levels pay stamps.
class PrestigeLevelsInfoPopupView final : public BaseView {
public:
    REFLECTED;
    void UI_CloseView() { Close(); }

protected:
    void OnStarted() override { RefreshView(); }

private:
    void RefreshView();
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }

    engine::Label *currentRewardsLabel = nullptr, *maxLevelMessage = nullptr;
    std::vector<engine::Ref<StampsRewardDisplayElements>> stampsRewardsElements;
};

VIEW_ID(PrestigeLevelsInfoPopupView)

}  // namespace Kelvane::Orvo
