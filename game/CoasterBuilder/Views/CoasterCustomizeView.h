#pragma once
#include "game/Core/Time/MultiActionCooldown.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class ParkEntity;

// What to do with a placed coaster: build its track, delete it, or take a blueprint. Opens with the coaster.
class CoasterCustomizeView final : public BaseView {
public:
    REFLECTED;
    void TransitionIn() override;
    using BaseView::TransitionIn;
    void UpdateView(const engine::Data& data) override;

    void UI_CoasterBuilderButton();
    void UI_DeleteCoasterTracksButton();
    void UI_GoToBlueprintView();

private:
    void OnBackButtonPressedCallBack() override;

    engine::Label* parkEntityNameText = nullptr;
    engine::Button* blueprintButton = nullptr;
    engine::Button* editTrackButton = nullptr;
    engine::Button* deleteTrackButton = nullptr;

    MultiActionCooldown multiActionCooldown{0.5f};  // of all three
    engine::Ref<ParkEntity> coasterEntity;
};

VIEW_ID(CoasterCustomizeView)

}  // namespace Kelvane::Orvo
