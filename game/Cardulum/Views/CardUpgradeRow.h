#pragma once
#include <memory>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class OwnedCard;
class StampSpriteSwapper;
struct BaseCardData;

// The upgrade button below a large card, with its price, its stamps and the experience that it brings. Without a next level it says so.
class CardUpgradeRow final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void InitUpgradeRelatedElements(std::shared_ptr<BaseCardData> card);
    // Heard with the card once it is upgraded and paid for. One that can't be upgraded explains itself.
    engine::Callback<const std::shared_ptr<OwnedCard>&> onUpgraded;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // the player has another amount of money

private:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void UI_UpgradeButtonClick();
    bool IsOffered() const;
    bool LacksSomething() const;  // then it is greyed out, and can be pressed all the same

    engine::Button* upgradeButton = nullptr;
    engine::Label* upgradeCost = nullptr;
    engine::Image* upgradeCostIcon = nullptr;
    engine::Label* maxLevel = nullptr;
    StampSpriteSwapper* stampSpriteSwapper = nullptr;
    engine::Label* stampsUpgradeCostText = nullptr;
    engine::SceneObject* xpGroup = nullptr;  // without it the button takes its place too
    engine::Label* xpAdd = nullptr;

    std::shared_ptr<BaseCardData> card;
};

}  // namespace Kelvane::Orvo
