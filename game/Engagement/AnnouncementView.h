#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class Announcement;

// Hosts an announcement: it opens with the path of its template. The account remembers the last one that was seen.
class AnnouncementView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;
    void UI_CloseButton();
    void GoToShop();  // closes it; the HUD comes back only after the shop

protected:
    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }

private:
    engine::SceneObject* announcementAnchor = nullptr;
    engine::Ref<Announcement> currentAnnouncement;
    bool isGoingToShop = false;
};

VIEW_ID(AnnouncementView)

}  // namespace Kelvane::Orvo
