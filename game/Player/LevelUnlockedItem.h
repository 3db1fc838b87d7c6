#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Player/WalletTypes.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

struct BaseCardData;

// One thing that the player receives, by a new level or else: a card, a currency, or what else has a picture.
class LevelUnlockedItem final : public engine::Component {
public:
    REFLECTED;
    void ShowCard(const BaseCardData& card, bool isLocked);
    void ShowCurrency(CurrencyTypeEnum currency, int32_t amount);
    void Show(std::shared_ptr<engine::Picture> picture, const std::string& text);
    void ShowNamed(std::shared_ptr<engine::Picture> picture, const std::string& name);
    CurrencyTypeEnum Currency() const { return currencyRewardType; }  // None for a card

private:
    engine::Image* icon = nullptr;
    engine::Label* currencyAmountLabel = nullptr;
    engine::SceneObject* coasterMarker = nullptr;  // the type of coaster that a card belongs to, or the thing's name
    engine::Label* coasterMarkerText = nullptr;
    CurrencyTypeEnum currencyRewardType = CurrencyTypeEnum::None;
};

}  // namespace Kelvane::Orvo
