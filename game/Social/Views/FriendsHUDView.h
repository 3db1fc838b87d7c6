#pragma once
#include "game/ViewManager/BaseView.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class PlayerRow;

// Stands in for the main HUD while the player is in the park of another one: whose it is, how it does, and the way back.
class FriendsHUDView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void ReturnToPark();

private:
    PlayerRow* player = nullptr;
    engine::Label *peepsAmountText = nullptr, *peepSatisfactionText = nullptr;
    engine::Image* peepSatisfactionIcon = nullptr;
    engine::Button* returnButton = nullptr;
};

}  // namespace Kelvane::Orvo
