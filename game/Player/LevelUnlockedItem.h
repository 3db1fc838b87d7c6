#pragma once
#include <cstdint>
#include <memory>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Shop/WalletTypes.h"

namespace engine {
class Image;
class Label;
class Material;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

// One thing that a level brings: a card or a currency.
class LevelUnlockedItem final : public engine::Component {
public:
    REFLECTED;
    enum class RewardDataState : int32_t { CardRewardAssigned, CurrencyRewardAssigned, None };

    void UpdateCardRewardIcon(std::shared_ptr<engine::Picture> cardSprite);
    void UpdateBrushColorIcon(std::shared_ptr<engine::Picture> brushColorSprite, const engine::Color& brushColor);
    void UpdateCoasterTypeMarker(std::shared_ptr<engine::Picture> sprite);
    void DisableBrushColorIcon();
    void DisableCoasterTypeMarker();
    void UpdateCurrencyRewardDisplayData(int32_t displayedLevel, CurrencyTypeEnum currencyType);
    void SetCurrencySprite(std::shared_ptr<engine::Picture> sprite);
    void SetMaterialForAllIcons(const std::shared_ptr<engine::Material>& material);  // none: the common one
    void DisplayReward();
    void ResetItemRewards();
    bool HasMainIconReference() const { return icon != nullptr; }
    bool HasCoasterTypeMarkerReference() const { return coasterMarker != nullptr; }
    bool HasRewardDataAssigned() const { return assignedReward != RewardDataState::None; }

    void TryDispatchCurrencyCelebrationEvent();  // stamps fly to the build menu

protected:
    void OnDestroyed() override { TryDispatchCurrencyCelebrationEvent(); }

private:
    engine::Image *icon = nullptr, *brushColorIcon = nullptr, *coasterMarker = nullptr;
    engine::Label* currencyAmountLabel = nullptr;
    CurrencyTypeEnum currencyRewardType{};
    RewardDataState assignedReward = RewardDataState::None;
};

}  // namespace Kelvane::Orvo
