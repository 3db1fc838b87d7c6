#pragma once
#include <cstdint>
#include <vector>

#include "game/Shop/WalletTypes.h"
#include "game/ViewManager/BaseView.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// Tells which of the next prestige levels pay stamps.
class PrestigeLevelsInfoPopupView final : public BaseView {
public:
    REFLECTED;
    struct StampsRewardDisplayElements {  // the line of one kind of stamps
        REFLECTED;
        CurrencyTypeEnum stampRarity{};
        engine::SceneObject* elementContainerForHide = nullptr;
        engine::Label *nextLevelForRewardLabel = nullptr, *rewardsAmountLabel = nullptr, *rewardDetailsLabel = nullptr;
    };
    void UpdateContent();
    void UI_CloseView() { Close(); }

protected:
    void OnStarted() override { RefreshView(); }

private:
    void RefreshView();
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }

    engine::SceneObject *maxLevelMessage = nullptr, *contentContainerForHide = nullptr;
    engine::Label* currentRewardsLabel = nullptr;
    std::vector<StampsRewardDisplayElements> stampsRewardsElements;
    int32_t cachedNextLevelForCommonStamps = 0, cachedNextLevelForRareStamps = 0, cachedNextLevelForEpicStamps = 0;
};

}  // namespace Kelvane::Orvo
