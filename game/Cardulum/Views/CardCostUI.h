#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class CardUI;

// What a card costs to build, or how many of it wait in the box. It stands on the same object as the card, which refreshes it.
class CardCostUI final : public engine::Component {
public:
    REFLECTED;
    void Initialize(const CardUI& card, bool isOpeningCard);
    void HideCost();

private:
    engine::SceneObject* costGroup = nullptr;
    engine::Label* cost = nullptr;
    engine::Image* costIcon = nullptr;
    std::shared_ptr<engine::Picture> costHeartSprite;
    engine::SceneObject* boxButtonParent = nullptr;
    engine::Label* boxLabel = nullptr;
};

}  // namespace Kelvane::Orvo
