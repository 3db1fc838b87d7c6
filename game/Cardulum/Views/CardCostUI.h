#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class CardUI;
enum class CurrencyTypeEnum : int32_t;

// What a card costs to build, or how many of it wait in the box; among the upgrades of the build menu, what its upgrade costs. It stands on
// the same object as the card, which refreshes it.
class CardCostUI final : public engine::Component {
public:
    REFLECTED;
    void Initialize(const CardUI& card, bool isOpeningCard);
    void HideCost();

private:
    void ShowPrice(CurrencyTypeEnum currency, uint64_t price);

    engine::SceneObject* costGroup = nullptr;
    engine::Label* cost = nullptr;
    engine::Image* costIcon = nullptr;
    engine::SceneObject* boxButtonParent = nullptr;
    engine::Label* boxLabel = nullptr;
};

}  // namespace Kelvane::Orvo
