// Opens each screen that the game has, takes a picture of it and taps all its buttons.
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewRegistrar.h"
#include "game/Views/InterstitialLoadingView.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

// Runs with drawing switched on, as the pictures need it, and with frames of a tenth of a second.
class AllViewsTest : public ScreenTest {
protected:
    // What fills a screen as in the game, so that its picture tells something.
    static engine::Data DataFor(int32_t id) {
        if (id == View::GameWarningMessageView) return "Your guests need a bench here";
        if (id == View::OverlayLoadingView) return "Please wait...";
        if (id == View::InterstitialLoadingView) return InterstitialLoadingView::OpeningParameters{GameStatusEnum::MainPark, {}};
        const auto dialog = engine::Make<GameDialog>("The old carousel still has its fans.\nSell it all the same?");
        dialog->title = "Sell the carousel";
        dialog->cost = "1,250";
        dialog->coinIconEnabled = true;
        dialog->acceptButtonString = "Sell";
        // The text of the id decides: views with "Dialog" in it get the dialog above, and so does
        // SkipTutoPopupView, whose name lacks the word. The rest open with empty data.
        const bool isDialog = engine::ToText(static_cast<ViewEnum>(id)).find("Dialog") != std::string::npos;
        return isDialog || id == View::SkipTutoPopupView ? engine::Data(dialog) : engine::Data();
    }
    void SetUp() override { ScreenTest::SetUp({.draws = true, .secondsAFrame = 0.1}); }
};

TEST_F(AllViewsTest, OpenAndBearATapOnEachButton) {
    const auto registrar = engine::Assets::Load<ViewRegistrar>(ViewRegistrar::PATH);
    for (const ViewRecord& record : registrar->viewRecords) {
        SCOPED_TRACE(record.viewID);
        const int32_t id = engine::TextHash(record.viewID);
        // The count starts at 1 so that the first round runs before the buttons are known, and
        // each round sets it anew from the view just opened. A view with 3 buttons is opened 3
        // times, one without buttons once, for its picture.
        for (size_t button = 0, count = 1; button < count; ++button) {
            auto* const view = dynamic_cast<engine::Component*>(Views().AddView(id, DataFor(id)));
            ASSERT_TRUE(view);
            Pass(0.5);
            if (button == 0) SavePicture(record.viewID);
            const auto buttons = view->Host().GetAllBelow<engine::Button>();
            count = buttons.size();
            // Checked again because the view may have no buttons, or fewer than in the round
            // before.
            if (button < count) Tap(*buttons[button]);
            Views().RemoveView(id, {}, true);
            Frames(1);
        }
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
