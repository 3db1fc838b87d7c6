/*
 * Loads the template at the given path, puts it under the anchor and has the account note the
 * announcement in it. Closing goes through the announcement, so that the answer is reported and
 * the next pop-up may follow.
 */
#include "game/Engagement/AnnouncementView.h"

#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/Engagement/Announcement.h"
#include "game/HUD/MainHUDViewTypes.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {

REFLECT(AnnouncementView, announcementAnchor)
REFLECT_BASE(AnnouncementView, BaseView)
REFLECT_OPERATIONS(AnnouncementView, UI_CloseButton)

void AnnouncementView::UpdateView(const engine::Data& data) {
    const auto* const path = data.Need<std::string>();
    const auto announcement = path ? engine::Assets::Load<engine::Template>(*path) : nullptr;
    // With nothing to show or no place for it, the view closes again instead of staying empty.
    if (!announcement || !announcementAnchor) return Close();
    currentAnnouncement = announcement->Instantiate(announcementAnchor).Get<Announcement>();
    if (currentAnnouncement) Account::Instance()->StoreLastSeenAnnouncement(*currentAnnouncement);
}

void AnnouncementView::UI_CloseButton() {
    // A template may hold no Announcement; then the view just closes itself.
    if (currentAnnouncement)
        currentAnnouncement->UI_Generic_Close_AnnouncementView_Function_Button();
    else
        Close();
}

}  // namespace Kelvane::Orvo
