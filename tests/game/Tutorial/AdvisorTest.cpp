// What the advisor says is so, and she stands in nobody's way.
#include <algorithm>

#include "engine/render/Material.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "tests/game/Tutorial/LessonsTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::Vector2;
using engine::Vector3;

class AdvisorTest : public LessonsTest {
protected:
    // A test passes one of these to OpenParkWithout and then waits for what that lesson says.
    static constexpr int32_t LESSON_ON_PRICES = 14, LESSON_ON_TRACKS = 8003, LESSON_ON_THE_MAP = 64;
    static constexpr const char* RIDE = "Flat_MerryGoRound";

    // Each frame counts for a tenth of a second, so waits of up to 60 seconds take few frames.
    AdvisorTest() { secondsAFrame = 0.1; }
};

TEST_F(AdvisorTest, PraisesThePriceThatTheFingerLeaves) {
    OpenParkWithout(LESSON_ON_PRICES);
    BuildAt(RIDE, {30, 2});
    // Starts from a price of nothing, so the lesson can't be satisfied before the slider is
    // touched.
    EntityOf(RIDE)->GetBrick<CollectableBrick>()->SetCurrentPrice(0);
    EventSystem::Dispatch<TutorialEvent::Tutorial>("OpenLargeInfoPanel");
    ASSERT_TRUE(PassUntil([] { return !Shown().empty(); }, 60));
    ASSERT_TRUE(Says("lesson__price_look"));
    TapElement(View::InfoPanel, "priceTuningButton");
    ASSERT_TRUE(Says("lesson__price_set"));
    const engine::Rect slider = FindElement(View::InfoPanel, "priceSlider")->Rect()->WorldRect();
    // Turns a share of the slider's width into a point at half its height. For a slider at x = 100
    // that is 200 wide, a share of 0.95 gives x = 290.
    const auto at = [&](float share) { return Vector2(slider.x + slider.width * share, slider.Center().y); };
    // The finger passes over the fair prices and lets go far beyond them, so praise would show
    // that the lesson looks at the price during the drag. The second drag lets go at a third of
    // the width, which is fair.
    Host().Drag(at(0.05f), at(0.95f), 30);
    PlayScript();
    Pass(2);
    EXPECT_EQ(Shown(), Localized("lesson__price_set")) << "the fair prices were only passed";
    Host().Drag(at(0.95f), at(1.f / 3), 30);
    PlayScript();
    EXPECT_TRUE(Says("lesson__price_done"));
}

TEST_F(AdvisorTest, KnowsWhenAClosedTrackIsTooLong) {
    OpenParkWithout(LESSON_ON_TRACKS);
    OpenBuilder();
    ASSERT_TRUE(Says("lesson__track_pull"));
    // The corners run once around a large rectangle and end at z = -2, just short of the start,
    // where the track closes. It has to be this large to exceed the allowed length.
    for (const Vector3& corner : {Vector3(0, 0, 110), {-80, 0, 110}, {-80, 0, -60}, {0, 0, -60}, {0, 0, -2}}) {
        LayTrack({corner});
        Pass(1);
    }
    ASSERT_TRUE(Track().Track().IsClosed());
    // Closed but not finished is the very case in question. The message gives both lengths in case
    // the limits change.
    ASSERT_FALSE(Track().IsFinished()) << Track().Track().Length() << " of " << Track().Limits().maxLength;
    EXPECT_TRUE(Says("tutorial__coaster__coasterLengthText"));
    // Taking off the last node opens the circuit again, so the advice must change from the length
    // to completing the track.
    TapElement(View::CoasterBuilderHUDView, "removeLastNodeButton");
    Pass(0.5);
    ASSERT_TRUE(Says("tutorial__coaster__coasterTrackCompletionText"));
    // Selecting the last node brings up the handles that the advisor's panel must not cover.
    Track().SelectLastSuperNode();
    Pass(2);
    Picture("AdvisorBesideHandles");
    const engine::Rect text = FindElement(View::TutorialView, "panel")->Rect()->WorldRect();
    for (const char* const handle : {"moveWidget", "heightWidget"})
        EXPECT_FALSE(text.Overlaps(FindElement(View::CoasterNodeEditorView, handle)->Rect()->WorldRect())) << handle;
}

// There is a shorter way, but a fountain stands in it.
TEST_F(AdvisorTest, DrawsNoPathThroughBuildings) {
    constexpr int32_t LESSON_ON_MORE_PATHS = 1014;
    OpenParkWithout(LESSON_ON_MORE_PATHS);
    std::vector<Point> paths;
    // Paints three arms in one loop: (32, 0) to (32, 3), then (32, 3) to (24, 3), then (24, 3) to
    // (24, 11). From i = 3 on, the first arm repeats its last tile because of the min.
    for (int32_t i = 0; i <= 8; ++i) paths.insert(paths.end(), {{32, std::min(i, 3)}, {32 - i, 3}, {24, 3 + i}});
    ParkBuilder::PaintPaths(paths);
    // On the straight line between the end of the first arm at (32, 3) and the stand at (32, 9).
    BuildAt("Prop_Fountain", {32, 6});
    BuildAt("Resto_BurgerStand", {32, 9});
    ASSERT_TRUE(PassUntil([] { return !Shown().empty(); }, 60));
    TapElement(View::MainHUDView, "terraformButton");
    ASSERT_TRUE(Says("lesson__path_more"));
    Picture("AdvisorPath");
    const engine::SceneObject& hand = *FindElement(View::TutorialView, "markers");
    // The hand moves, so its place is checked over several frames and not once.
    for (int frame = 0; frame < 12; ++frame) {
        Frames(1);
        const WorldBlock* const tile = World::Instance()->GetBlockAtPosition(CameraUtils::ScreenToGround(Vector2(hand.Position())));
        // Ground without a building is allowed, and so is the stand itself, where the path is
        // meant to lead. The tile may be null when the hand points outside the world.
        EXPECT_FALSE(tile && tile->GetParkEntity() && tile->GetParkEntity() != EntityOf("Resto_BurgerStand").get());
    }
}

// Also when the menu closes with the card in the player's hand.
TEST_F(AdvisorTest, LetsWhatTheOfferedCardLocksLookLocked) {
    constexpr int32_t LESSON_ON_JANITORS = 24;
    // A part counts as locked when at least one image below it wears the "off" material.
    const auto looksOff = [](const char* part) {
        const auto off = engine::Assets::Load<engine::Material>("VFX/UI_Off");
        const auto images = FindElement(View::ParkEntitySelectionHUDView, part)->GetAllBelow<engine::Image>();
        return std::ranges::any_of(images, [&](const auto* image) { return image->GetMaterial() == off; });
    };
    OpenParkWithout(LESSON_ON_JANITORS);
    Own("Utilities_Janitor");
    ASSERT_TRUE(PassUntil([] { return !Shown().empty(); }, 60));
    TapElement(View::MainHUDView, "buildMenuButton");
    ASSERT_TRUE(Says("lesson__card_drag"));
    for (const char* const part : {"categories", "filters", "upgradeFilter", "cards"}) EXPECT_TRUE(looksOff(part)) << part;
    EXPECT_FALSE(looksOff("closeButton"));
    // The card is dragged out and then cancelled, so the menu closes without the lesson being
    // fulfilled. The locked look must not outlast that.
    DragCard("Utilities_Janitor", {640, 360});
    Press("cancelButton");
    Pass(1);
    TapElement(View::MainHUDView, "buildMenuButton");
    Pass(1);
    for (const char* const part : {"categories", "filters", "upgradeFilter", "cards"}) EXPECT_FALSE(looksOff(part)) << part;
}

// Who has once touched something else than the lesson asks for finds all free from then on.
TEST_F(AdvisorTest, DarkensThePlayersWayOnlyOnce) {
    OpenParkWithout(LESSON_ON_THE_MAP);
    ASSERT_TRUE(PassUntil([] { return !Shown().empty(); }, 60));
    TapElement(View::MainHUDView, "settingsButton");
    Pass(1);
    EXPECT_FALSE(IsOpen(View::SettingsView)) << "the first touch only clears the dark";
    // Two rounds, because the advisor speaks again after the settings close. The second shows that
    // her return does not bring the dark back with it.
    for (const char* const time : {"first", "second"}) {
        TapElement(View::MainHUDView, "settingsButton");
        EXPECT_TRUE(PassUntil([] { return IsOpen(View::SettingsView); }, 1)) << time;
        ModalPanelsManager::Instance()->CloseDisplay(View::SettingsView);
        ASSERT_TRUE(PassUntil([] { return !Shown().empty(); }, 10)) << time;
        Pass(1);
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
