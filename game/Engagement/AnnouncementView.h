#pragma once
#include <cstdint>

#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

class Announcement;

// Shows an announcement that designers made. Its updates bring the Announcement, or a command.
class AnnouncementView final : public BaseView {
public:
    REFLECTED;
    enum class ViewCommand : int32_t { None, CloseView, GoToShop };

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;
    void UI_CloseButton();

protected:
    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }

private:
    engine::SceneObject* announcementAnchor = nullptr;
    engine::Ref<Announcement> currentAnnouncement;
    bool isGoingToShop = false;
};

}  // namespace Kelvane::Orvo
