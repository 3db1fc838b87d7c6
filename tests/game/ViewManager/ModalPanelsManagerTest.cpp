/*
 * Checks which pop-ups the manager lets open, in what order and when. Each test starts with a new
 * manager, set up from a small table of kinds and a list that gives most of the view ids a kind. A
 * test asks for panels, lets frames pass, closes views and compares the list of active views, in
 * which a later one was opened on top of the earlier. Immediate requests have to show within the
 * call, while the others are looked at when a frame passes.
 */
#include "game/ViewManager/ModalPanelsManager.h"

#include "game/Core/Device/TouchHold.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

using P = ModalPanelPriorityEnum;
using enum ModalPanelTypeEnum;

// Serves one table and nothing for all other names. DailyLoginView is the only row whose last
// field is true, and the tests expect that kind not to show twice at once.
class Rows final : public IGameDataProvider {
public:
    std::shared_ptr<const void> FindTable(const RowKind&, std::string_view dataKey) override {
        if (dataKey != "ModalPanel") return nullptr;
        return std::make_shared<const std::vector<ModalPanel>>(std::vector<ModalPanel>{{P::Low, SpecialOfferPopup, false},
                                                                                       {P::Medium, AnnouncementPopup, false},
                                                                                       {P::High, DoubleRewardPopup, false},
                                                                                       {P::P1, GiftsPopup, false},
                                                                                       {P::Immediate, GameplayPopup, false},
                                                                                       {P::Critical, DailyLoginView, true}});
    }
};

class ModalPanelsManagerTest : public ScreenTest {
protected:
    // The views' ids, one for each kind of pop-up but the last two, which are of one kind that never shows twice.
    enum { OFFER = 1, NEWS, REWARD, MAIL, ERROR, LOGIN, LOGIN_AGAIN, UNKNOWN };

    void SetUp() override {
        ScreenTest::SetUp();
        for (const int view : {OFFER, NEWS, REWARD, MAIL, ERROR, LOGIN, LOGIN_AGAIN, UNKNOWN}) RegisterPlainDialog(view);
        popups = ModalPanelsManager::Create();
        // The provider lives only until SetUp ends, so it is there for the manager during
        // Initialize and not later.
        Rows rows;
        // UNKNOWN gets no kind here, so a request for it has to be refused with an error.
        popups->Initialize(rows, {{OFFER, SpecialOfferPopup},
                                  {NEWS, AnnouncementPopup},
                                  {REWARD, DoubleRewardPopup},
                                  {MAIL, GiftsPopup},
                                  {ERROR, GameplayPopup},
                                  {LOGIN, DailyLoginView},
                                  {LOGIN_AGAIN, DailyLoginView}});
    }
    static std::vector<int32_t> Open() { return ViewManager::Instance().GetActiveViews(); }
    // Goes past the manager, unlike CloseDisplay, so the manager has to notice by itself that the
    // view is gone.
    static void CloseByItself(int32_t view) { ViewManager::Instance().RemoveView(view); }
    using Views = std::vector<int32_t>;

    std::shared_ptr<ModalPanelsManager> popups;
};

TEST_F(ModalPanelsManagerTest, AllPrioritiesAskedForInOneFrameAreShownOnceEachMostUrgentFirst) {
    AllowErrors();  // one of them has no kind
    for (const int view : {OFFER, NEWS, LOGIN, REWARD, MAIL, UNKNOWN, ERROR, OFFER}) popups->RequestDisplay({view});
    EXPECT_EQ(Open(), Views{ERROR});  // an immediate one does not wait for the frame's end
    Views shown;
    // The limit of ten ends the loop if a panel keeps coming back.
    while (!Open().empty() && shown.size() < 10) {
        EXPECT_EQ(Open().size(), 1u);
        shown.push_back(Open().front());
        Frames(3);
        CloseByItself(Open().front());
        Frames(1);
    }
    // ERROR opened at once, then they go from Critical through P1, High and Medium to Low. OFFER
    // was asked for twice and comes once, and UNKNOWN never comes.
    EXPECT_EQ(shown, (Views{ERROR, LOGIN, MAIL, REWARD, NEWS, OFFER}));
    EXPECT_FALSE(popups->IsPanelDisplayed());
}

TEST_F(ModalPanelsManagerTest, AnImmediateOneOpensOnTopUnlessTheOneBelowIsExclusive) {
    popups->RequestDisplay({NEWS});
    Frames(1);
    popups->RequestDisplay({ERROR, {}, {}, true});
    EXPECT_EQ(Open(), (Views{NEWS, ERROR}));
    EXPECT_FALSE(popups->IsDisplayingOnly(ERROR));

    // Even an immediate request waits while ERROR, shown with its last argument true, is open.
    // Once ERROR closes, MAIL opens above NEWS.
    popups->RequestImmediateDisplay({MAIL});
    Frames(1);
    EXPECT_EQ(Open(), (Views{NEWS, ERROR}));
    popups->CloseDisplay(ERROR);
    Frames(1);
    EXPECT_EQ(Open(), (Views{NEWS, MAIL}));
    popups->ClearDisplay();
    EXPECT_EQ(Open(), Views{});
}

TEST_F(ModalPanelsManagerTest, AKindThatExcludesItselfNeverShowsTwice) {
    popups->RequestImmediateDisplay({LOGIN});
    // Another view but the same kind as LOGIN, so it stays in the queue until LOGIN is closed.
    popups->RequestImmediateDisplay({LOGIN_AGAIN});
    Frames(2);
    EXPECT_EQ(Open(), Views{LOGIN});
    CloseByItself(LOGIN);
    Frames(1);
    EXPECT_EQ(Open(), Views{LOGIN_AGAIN});
}

TEST_F(ModalPanelsManagerTest, ASecondDialogInTheSameViewWaitsForTheFirst) {
    popups->RequestImmediateDisplay({ERROR, "no connection"});
    popups->RequestImmediateDisplay({ERROR, "no storage"});
    // The same view with the same text as the request before it, so it is dropped. Only "no
    // storage" is left to follow, and after it nothing.
    popups->RequestImmediateDisplay({ERROR, "no storage"});
    CloseByItself(ERROR);
    EXPECT_EQ(Open(), Views{});
    Frames(1);
    EXPECT_EQ(Open(), Views{ERROR});
    CloseByItself(ERROR);
    Frames(1);
    EXPECT_EQ(Open(), Views{});
}

TEST_F(ModalPanelsManagerTest, OneThatIsClosedBeforeItOpenedNeverOpens) {
    popups->RequestDisplay({NEWS});
    Frames(1);
    popups->RequestDisplay({MAIL});
    EXPECT_TRUE(popups->IsRequested(MAIL));
    popups->CloseDisplay(MAIL);
    EXPECT_FALSE(popups->IsRequested(MAIL));
    CloseByItself(NEWS);
    Frames(2);
    EXPECT_EQ(Open(), Views{});
}

TEST_F(ModalPanelsManagerTest, OneWhoseViewIsOpenHoldsUpNobodyAndDoesNotComeTwice) {
    // ERROR opens with 1.5. The equal request and the one without data add nothing, while 2.5
    // differs and waits for the view to be free. MAIL needs another view and doesn't wait behind
    // it.
    popups->RequestImmediateDisplay({ERROR, 1.5f});
    popups->RequestImmediateDisplay({ERROR, 1.5f});
    popups->RequestImmediateDisplay({ERROR});
    popups->RequestImmediateDisplay({ERROR, 2.5f});
    popups->RequestImmediateDisplay({MAIL});
    EXPECT_EQ(Open(), (Views{ERROR, MAIL}));
    CloseByItself(MAIL);
    CloseByItself(ERROR);
    Frames(1);
    EXPECT_EQ(Open(), Views{ERROR}) << "the one with other data";
    CloseByItself(ERROR);
    Frames(1);
    EXPECT_EQ(Open(), Views{});
}

TEST_F(ModalPanelsManagerTest, WhoNeedsThePlayersTouchesHoldsBackAllButImmediateOnes) {
    // The hold lasts as long as this object, so reset() below is what lets LOGIN open.
    auto touches = std::make_unique<TouchHold>();
    popups->RequestDisplay({LOGIN});
    Frames(2);
    EXPECT_EQ(Open(), Views{});
    popups->RequestDisplay({ERROR});
    EXPECT_EQ(Open(), Views{ERROR});
    CloseByItself(ERROR);
    touches.reset();
    Frames(1);
    EXPECT_EQ(Open(), Views{LOGIN});
}

TEST_F(ModalPanelsManagerTest, OneThatMayNotShowIsPassedUntilItMay) {
    bool mayShow = false;
    // The answer goes back through the reference. The callback also adds a request while the
    // manager is choosing, so the manager has to bear a queue that grows under it.
    const engine::Callback<bool&> canShow(this, [&](bool& can) {
        can = mayShow;
        popups->RequestDisplay({NEWS});  // whoever is asked may ask in turn
    });
    popups->RequestDisplay({MAIL, 1.5f, canShow});
    popups->RequestDisplay({ERROR, {}, canShow});  // not even an immediate one
    popups->RequestDisplay({OFFER});
    Frames(1);
    EXPECT_EQ(Open(), Views{NEWS});
    CloseByItself(NEWS);
    Frames(3);
    // NEWS was asked for again by the callback and goes before OFFER, Medium against Low, while
    // MAIL and ERROR are still refused.
    EXPECT_EQ(Open(), Views{NEWS});
    mayShow = true;
    Frames(1);
    EXPECT_EQ(Open(), (Views{NEWS, ERROR}));
    // Closes the open panels but keeps what waits, so MAIL opens in the next frame, ahead of NEWS
    // and OFFER.
    popups->ClearDisplay();
    Frames(1);
    EXPECT_EQ(Open(), Views{MAIL});
}

}  // namespace
}  // namespace Kelvane::Orvo
