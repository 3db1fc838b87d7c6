#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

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
    void UpdateView(const engine::Data& data) override;  // the id of the other player
    void ReturnToPark();

private:
    PlayerRow* player = nullptr;
    engine::Label *peepsAmountText = nullptr, *peepSatisfactionText = nullptr;
    engine::Image* peepSatisfactionIcon = nullptr;
    engine::Button* returnButton = nullptr;
};

VIEW_ID(FriendsHUDView)

}  // namespace Kelvane::Orvo
