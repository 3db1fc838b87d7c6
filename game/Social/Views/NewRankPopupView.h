#pragma once
#include <vector>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// Congratulates the player on a place among the best parks.
class NewRankPopupView final : public BaseView {
public:
    REFLECTED;
    void UpdateView(const engine::Data& data) override;  // a ParkRanking::NewRank
    void UI_CloseView();

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }

    engine::Label *titleText = nullptr, *messageText = nullptr;
    std::vector<engine::SceneObject*> rankImages;  // for the first three places and the first ten
    engine::Button* closeButton = nullptr;
};

VIEW_ID(NewRankPopupView)

}  // namespace Kelvane::Orvo
