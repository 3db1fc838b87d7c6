// Pop-ups of all kinds, asked for at once in an open park: each opens once or never, none blocks another, and the player gets rid of all.
#include <map>
#include <set>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/Park/Landmarks/CasinoView.h"
#include "game/Park/Landmarks/HeliportView.h"
#include "game/Park/Landmarks/MallView.h"
#include "game/Park/Landmarks/TradingFairView.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/FenceDialogView.h"
#include "game/Player/PrestigeLevelsInfoPopupView.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Simulation/HeatmapsView.h"
#include "game/Simulation/MarketingCampaignsView.h"
#include "game/UI/Widgets/HelpPanel.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class ManyPopupsTest : public EditorTest {
protected:
    using Request = ModalPanelsManager::DisplayRequest;
    static ModalPanelsManager& Popups() { return *ModalPanelsManager::Instance(); }
    static ViewManager& Views() { return ViewManager::Instance(); }

    // Builds 19 requests: six dialogs, a seventh with another message, the help panel, the message
    // pop-up and ten plain views. GameDialogView occurs twice, so an id alone does not identify a
    // request.
    static std::vector<Request> AllKinds() {
        std::vector<Request> all;
        for (const int32_t dialog : {View::GameDialogView, View::GameDialogView_NonScroll, View::ScrollableGameDialogView,
                                     View::GameOverDialogView, View::SocialConfirmationView, View::InternetConnectionCheckView})
            all.push_back({dialog, GameDialog::Notice("generic__error", "generic__error_message")});
        all.push_back({View::GameDialogView, GameDialog::Notice("generic__error", "error_saving_desc")});  // the same view, another message
        all.push_back({View::HelpPanel, HelpPanel::InitHelpPanel<MiniGamesHelpPanelInfo>(SystemManager::Instance()->GameDataProvider(),
                                                                                         nullptr, View::HelpPanel)});
        all.push_back({View::BrisellaMessagePopupView,
                       BrisellaMessagePopupView::MessageConfig{.titleId = "generic__error", .messageId = "generic__error_message"}});
        for (const int32_t view :
             {View::SettingsView, View::MarketingCampaignsView, View::ParkExpertsView, View::PrestigeLevelsInfoPopupView,
              View::HeatmapsView, View::CasinoView, View::MallView, View::HeliportView, View::TradingFairView, View::FenceDialogView})
            all.push_back({view});
        return all;
    }

    // Sends the whole list twice, to show that an identical request is not shown again. The
    // priorities go round by position: requests 0 to 4 get Low, P1, Critical, Medium and High, and
    // request 5 starts again at Low. Both rounds give a request the same priority.
    void Ask(const std::vector<Request>& requests) {
        constexpr ModalPanelPriorityEnum PRIORITIES[]{ModalPanelPriorityEnum::Low, ModalPanelPriorityEnum::P1,
                                                      ModalPanelPriorityEnum::Critical, ModalPanelPriorityEnum::Medium,
                                                      ModalPanelPriorityEnum::High};
        // Removing the handler first keeps a repeated Ask from counting each opening twice.
        Views().onViewOpened.Remove({this, &ManyPopupsTest::CountOpened});
        Views().onViewOpened.Add({this, &ManyPopupsTest::CountOpened});
        // Cleared before the first request, so views opened earlier do not count.
        opened.clear();
        for (int twice = 0; twice < 2; ++twice)
            for (size_t i = 0; i < requests.size(); ++i) Popups().RequestDisplay(requests[i], PRIORITIES[i % std::size(PRIORITIES)]);
    }
    void CountOpened(int32_t view) { ++opened[view]; }

    // With the back button, or else with one of its own.
    void Leave(int32_t view) {
        SCOPED_TRACE(ViewName(view));
        Host().PressBack();
        PlayScript();
        // Tries the buttons in turn while the view stays open. The list is read anew each time, as
        // a tap may have changed the view, but the index goes on: with three buttons, 0, 1 and 2
        // are tapped, and at 3 the test fails.
        for (size_t i = 0; Views().IsActiveView(view); ++i) {
            const auto buttons = Views().GetActiveView<BaseView>(view)->Host().GetAllBelow<engine::Button>();
            ASSERT_LT(i, buttons.size()) << "there is no way out";
            Host().Tap(buttons[i]->Rect()->WorldRect().Center());
            PlayScript();
        }
    }
    // Runs one round for each request, half a second apart, so that waiting pop-ups can open in
    // between. The fixed number of rounds ends the loop even if a view keeps coming back. A fatal
    // failure in Leave returns only from Leave, which is why the loop asks for it.
    void LeaveAll(const std::vector<Request>& requests) {
        for (size_t left = requests.size(); left > 0 && !HasFatalFailure(); --left) {
            Pass(0.5);
            for (const Request& request : requests)
                if (Views().IsActiveView(request.viewID)) Leave(request.viewID);
        }
        // Leaving the views is not enough: the manager must hold no panel as displayed, and the
        // game must be back at its default view.
        EXPECT_FALSE(Popups().IsPanelDisplayed());
        EXPECT_TRUE(SystemManager::Instance()->IsDefaultView());
    }
    std::map<int32_t, int> opened;
};

TEST_F(ManyPopupsTest, EachOpensOnceAndCanBeLeft) {
    Open();
    const auto requests = AllKinds();
    // Opened before Ask subscribes and clears the counts, so this opening is not counted.
    Views().AddView(View::SettingsView);  // the player has opened it before
    Ask(requests);
    std::map<int32_t, int> expected;
    // Counts each entry of the list once although Ask sends it twice. GameDialogView comes to 2
    // because of its two messages.
    for (const Request& request : requests) ++expected[request.viewID];
    for (const int32_t view : {View::HelpPanel, View::CasinoView, View::GameOverDialogView}) {  // closed while they wait
        Popups().CloseDisplay(view);
        expected.erase(view);
    }
    // A view that is already open must not be opened again by its request, so none is expected.
    expected.erase(View::SettingsView);
    LeaveAll(requests);
    // Reading a missing key from a map gives 0, so the erased views are required not to have
    // opened at all.
    for (const Request& request : requests) EXPECT_EQ(opened[request.viewID], expected[request.viewID]) << ViewName(request.viewID);
}

// But for what concerns the whole game.
TEST_F(ManyPopupsTest, AReloadDropsThemAndTheNextOneOpens) {
    Open();
    const auto requests = AllKinds();
    Ask(requests);
    // Lets one pop-up open while others still wait, so that the reload meets both.
    Frames(3);
    EXPECT_TRUE(Popups().IsPanelDisplayed());
    // From here on only openings after the start of the reload count.
    opened.clear();
    SystemManager::Instance()->ReloadGame();
    // MallView is also in the list, so the check below covers this late request too: it has to be
    // dropped like the earlier ones.
    Popups().RequestDisplay({View::MallView}, ModalPanelPriorityEnum::High);  // by somebody who does not know yet
    // Waits first until the old park is left; otherwise the wait for the park could be met by the
    // one that is about to go.
    ASSERT_TRUE(PassUntil([] { return !Park::IsCurrentlyInPark(); }));
    ASSERT_TRUE(PassUntilInPark());
    LeaveAll(requests);
    for (const Request& request : requests) {
        // These two may open after the reload but need not; the other views must not.
        const bool isOfTheGame = request.viewID == View::InternetConnectionCheckView || request.viewID == View::GameOverDialogView;
        EXPECT_TRUE(isOfTheGame || !opened.contains(request.viewID)) << ViewName(request.viewID);
    }
    // Shows that the reload has not left the manager stuck: a new request opens within two frames.
    Popups().RequestDisplay({View::MarketingCampaignsView});
    Frames(2);
    EXPECT_TRUE(Views().IsActiveView(View::MarketingCampaignsView));
}

}  // namespace
}  // namespace Kelvane::Orvo
