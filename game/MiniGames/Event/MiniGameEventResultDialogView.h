#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class PackContentList;

// Hands over the prize of a week that is over. It opens with the backend's item, a services::ItemInstance, which goes through
// PurchaseDelivery as all that waits there: the prize comes once, whatever answer is lost.
class MiniGameEventResultDialogView final : public BaseView {
public:
    REFLECTED;
    void UpdateView(const engine::Data& data) override;
    void UI_ClaimRewards();  // the back button does the same

private:
    void OnBackButtonPressedCallBack() override { UI_ClaimRewards(); }
    void ShowPosition(std::optional<int32_t> position);
    engine::Task<> LearnPosition();

    engine::Image* gameIcon = nullptr;  // of the one that was featured
    engine::Label* finalPositionText = nullptr;
    std::vector<engine::SceneObject*> trophies;  // of the first three places
    PackContentList* prize = nullptr;
    engine::SceneObject *advisorProud = nullptr, *advisor = nullptr;  // with a trophy, and without

    std::string itemId, itemInstanceId;  // empty once it was claimed
};

VIEW_ID(MinigameEventResultsPopupView)

}  // namespace Kelvane::Orvo
