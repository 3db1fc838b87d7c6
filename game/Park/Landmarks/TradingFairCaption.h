#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// A sign that says what the trading fair gives for cards of one rarity.
class TradingFairCaption final : public engine::Component {
public:
    REFLECTED;

private:
    void OnCreated() override;

    CardRarityEnum rarity{};
    engine::Label *inputText = nullptr, *heartText = nullptr, *outputText = nullptr, *description = nullptr;
    engine::Image *inputImage = nullptr, *outputImage = nullptr;
};

}  // namespace Kelvane::Orvo
