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
    void ShowOffers();
    void ShowOffer(int32_t slot);
    void ShowTimers();

    engine::SceneObject* panel = nullptr;
    engine::Label *rerollTimer = nullptr, *rerollCost = nullptr, *weekendTimer = nullptr;
    engine::Button* rerollButton = nullptr;
    engine::SceneObject* rerollCostGroup = nullptr;
    engine::SceneObject *yellowLayer = nullptr, *effectLayer = nullptr, *grayedLayer = nullptr;  // of the weekend's offer

    // One for each slot
    std::vector<MallCardUI*> cards;
    std::vector<engine::Image*> cardBacks;
    std::vector<engine::Label*> costs, stickerTexts;
    std::vector<engine::SceneObject*> costIconHearts, costIconCoins, costIconTickets, stickers;
    std::vector<engine::Button*> cardButtons;

    double nextTime = 0;
    bool previousDoubleRewardWeekend = false;
};

}  // namespace Kelvane::Orvo
