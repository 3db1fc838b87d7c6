// The messages on the player's way.
#include "engine/resources/Assets.h"
#include "engine/ui/RectTransform.h"
#include "tests/game/ViewManager/GalleryTest.h"

namespace Kelvane::Orvo::Gallery {
namespace {

class GalleryMessagesTest : public GalleryTest {};

TEST_F(GalleryMessagesTest, Messages) {
    for (const char* const announcement : {"DoubleReward", "VIP"})
        Draw(std::string("AnnouncementView") + announcement, [&] {
            Dim();
            const auto parts = Show("AnnouncementView").GetAllBelow<engine::RectTransform>();
            // Looks for the anchor by the name of its object, not through a component of the view;
            // the projection turns each transform into that name for the comparison.
            const auto anchor = std::ranges::find(parts, "announcementAnchor", [](const auto* part) { return part->Host().Name(); });
            // On failure this leaves only the lambda, so the end iterator is not dereferenced,
            // while Draw goes on and still saves its picture.
            ASSERT_TRUE(anchor != parts.end());
            engine::Assets::Load<engine::Template>(std::string("Announcements/") + announcement)->Instantiate(&(*anchor)->Host());
            Pass(0.5);
        });
}

}  // namespace
}  // namespace Kelvane::Orvo::Gallery
