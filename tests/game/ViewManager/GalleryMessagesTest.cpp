// The messages on the player's way.
#include "engine/resources/Assets.h"
#include "tests/game/ViewManager/GalleryMessages.h"
#include "tests/game/ViewManager/GalleryTest.h"

namespace Kelvane::Orvo::Gallery {
namespace {

class GalleryMessagesTest : public GalleryTest {};

TEST_F(GalleryMessagesTest, Messages) {
    for (const char* const announcement : {"DoubleReward", "VIP"})
        Draw(std::string("AnnouncementView") + announcement, [&] {
            Dim();
            engine::Assets::Load<engine::Template>(std::string("Announcements/") + announcement)
                ->Instantiate(Show("AnnouncementView").Get<AnnouncementView>()->announcementAnchor);
            Pass(0.5);
        });
    Draw("PushNotificationsPopupView", [&] {
        Dim();
        Show("PushNotificationsPopupView");
        Pass(0.5);
    });
}

}  // namespace
}  // namespace Kelvane::Orvo::Gallery
