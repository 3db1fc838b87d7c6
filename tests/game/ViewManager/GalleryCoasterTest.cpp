// Building coasters, the player's levels and the messages on the way.
#include "engine/resources/Assets.h"
#include "engine/ui/ScrollView.h"
#include "tests/game/ViewManager/GalleryCoaster.h"
#include "tests/game/ViewManager/GalleryTest.h"

namespace Kelvane::Orvo::Gallery {
namespace {

constexpr Sample PARTS[] = {
    {"Looping", "PartLoop", "2,400", 3, "1/2", "rare"},      {"Corkscrew", "PartCorkscrew", "5,200", 2, "0/1", "epic"},
    {"Camel Humps", "PartHills", "900", 6, "2/4", "common"}, {"Big Splash", "PartSplash", "3,100", 1, "0/1", "rare"},
    {"Snail", "PartHelix", "1,600", 4, "1/3", "common"},     {"Looping", "PartLoop", "2,400", 3, "1/2", "legendary"},
};
constexpr Sample BLUEPRINTS[] = {
    {"First Flight", "PartHills", "2,000", 1, "", "common"},         {"Red Comet", "RideCoaster", "9,500", 3, "", "rare"},
    {"Loop the Loop", "PartLoop", "14,000", 5, "", "epic"},          {"Wet Socks", "PartSplash", "11,000", 4, "", "rare"},
    {"Purple Screw", "PartCorkscrew", "26,000", 8, "", "legendary"},
};

class GalleryCoasterTest : public GalleryTest {
protected:
    static void AddCards(engine::SceneObject& list, std::span<const Sample> samples) {
        for (const Sample& sample : samples) {
            engine::SceneObject& card = engine::Assets::Load<engine::Template>("UI/Parts/BuildMenuCardUI")->Instantiate(&list);
            Fill(*card.Get<BuildMenuCardUI>(), sample);
        }
    }
};

TEST_F(GalleryCoasterTest, Messages) {
    // The lambda captures the loop variable by reference, which holds because Draw runs it to the
    // end before returning. The joined name gives each announcement its own pictures, such as
    // those for AnnouncementViewVIP.
    for (const char* const announcement : {"DoubleReward", "VIP"})
        Draw(std::string("AnnouncementView") + announcement, [&] {
            // Made before the view, so that it comes first of the two below the canvas.
            Dim();
            // The view is created while the argument is worked out; the announcement is then
            // instantiated below the anchor of that very view.
            engine::Assets::Load<engine::Template>(std::string("Announcements/") + announcement)
                ->Instantiate(Show("AnnouncementView").Get<AnnouncementView>()->announcementAnchor);
            // With the second that Draw adds, 1.5 seconds go by before the picture is saved, which
            // gives opening movements time to end.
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
