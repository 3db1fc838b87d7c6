/*
 * Checks that the view of a guest leaves the park's buttons free, on several screen shapes. OpenAt
 * starts a game at one shape and opens the view for a guest, and ExpectFreeButtons then compares
 * the boxes of the view and the HUD, once as it opens and once with its details unfolded.
 */
#include "game/HUD/PeepView.h"

#include <string>
#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/AI/GuestPeepComponent.h"
#include "game/AI/PeepSpawner.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

class PeepViewTest : public HUDTest {
protected:
    static engine::Rect BoxOf(int32_t view, std::string_view element) {
        const engine::SceneObject* const found = FindElement(view, element);
        return found ? found->Rect()->WorldRect() : engine::Rect{};
    }
    void OpenAt(engine::Vector2 shape) {
        // The shape is set before the game opens. Open is called here and not left to
        // OpenBusyPark, so that the level is in place before the park is built.
        screen = shape;
        Open();
        Account::Instance()->playerLevel = 24;
        OpenBusyPark();
        MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);
        // Needs at least one guest below the spawner already.
        PeepView::Open(*Park::Instance()->GetPeepSpawner().Host().GetBelow<GuestPeepComponent>());
        Pass(1);
    }
    void ExpectFreeButtons(const std::string& when) {
        const engine::Rect panel = ViewManager::Instance().GetActiveView<BaseView>(View::PeepView)->Rect()->WorldRect();
        for (const char* const button : {"marketingButton", "parkExpertsButton", "terraformButton", "buildMenuButton", "parkHubButton"}) {
            // A hidden button would have no meaningful box, so being shown comes first.
            ASSERT_TRUE(IsShown(View::MainHUDView, button)) << button;
            const engine::Rect box = BoxOf(View::MainHUDView, button);
            EXPECT_FALSE(panel.Overlaps(box) || BoxOf(View::PeepView, "closeButton").Overlaps(box)) << button << " is covered " << when;
        }
        EXPECT_FALSE(BoxOf(View::PeepView, "portrait").Overlaps(BoxOf(View::MainHUDView, "money"))) << when;
    }
};

// The park's buttons work on while the player reads about a guest.
TEST_F(PeepViewTest, LeavesTheParksButtonsFree) {
    const std::pair<const char*, engine::Vector2> screens[] = {{"", {1280, 720}}, {"Long", {2340, 1080}}, {"Tablet", {1024, 768}}};
    for (const auto& [size, shape] : screens) {
        // Only the first entry has an empty size, so 1280 by 720 is checked on every run and the
        // others only when pictures are made.
        if (*size && !MakesPictures()) break;  // the smallest is the hardest
        if (*size) End();
        OpenAt(shape);
        ExpectFreeButtons("at first");
        Picture(std::string("Guest") + size);
        TapElement(View::PeepView, "infoButton");
        ExpectFreeButtons("with all details");
        Picture(std::string("GuestDetails") + size);
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
