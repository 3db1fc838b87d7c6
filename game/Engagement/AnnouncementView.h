#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class Announcement;

// Hosts an announcement: it opens with the path of its template. The account remembers the last one that was seen.
class AnnouncementView final : public BaseView {
public:
    REFLECTED;
    void UpdateView(const engine::Data& data) override;
    void UI_CloseButton();

protected:
    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }

private:
    engine::SceneObject* announcementAnchor = nullptr;
    engine::Ref<Announcement> currentAnnouncement;
};

VIEW_ID(AnnouncementView)

}  // namespace Kelvane::Orvo
