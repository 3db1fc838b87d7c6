#pragma once
#include <memory>
#include <vector>

#include "engine/core/Task.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Button;
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class MallCardUI;

// The mall's five offers, the button for new ones, and how long each is there.
class StandardMallView final : public engine::Component {
public:
    REFLECTED;
    void UI_Purchase(int32_t pos);
    void UI_Reroll();

private:
    void OnStarted() override;
    void OnUpdate() override;
    engine::Task<> Refresh(bool force, bool withoutDelay);
    void RefreshRerollTimer();
    void RefreshWeekendTimer();

    engine::SceneObject* panel = nullptr;
    engine::Label *rerollTimer = nullptr, *rerollCost = nullptr, *weekendTimer = nullptr;
    engine::Button* rerollButton = nullptr;
    engine::SceneObject* rerollCostGroup = nullptr;
    engine::SceneObject *yellowLayer = nullptr, *effectLayer = nullptr, *grayedLayer = nullptr;  // of the weekend's offer

    // One for each slot
    std::vector<MallCardUI*> cards;
    std::vector<engine::Image*> cardBacks;
    std::vector<engine::Label*> costs, stickerTexts;
    std::vector<engine::SceneObject*> costIconHearts, costIconCoins, costIconTickets, stickers, costGroup;
    std::vector<engine::Button*> cardButtons;
    std::shared_ptr<engine::Picture> enabledButton, disabledButton;

    engine::TaskHandle refreshing;
    double nextTime = 0, nextRerollTimerTime = 0, nextWeekendTimerTime = 0;
    bool previousDoubleRewardWeekend = false;
};

}  // namespace Kelvane::Orvo
