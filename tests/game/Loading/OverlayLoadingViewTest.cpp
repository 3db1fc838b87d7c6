/*
 * Tests an overlay shared by several waits: each LoadingOverlay counts as one for as long as it
 * lives, and a dialog can push the cover aside.
 */
#include "game/Loading/OverlayLoadingView.h"

#include <optional>

#include "game/ViewManager/GameDialog.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

class OverlayLoadingViewTest : public ScreenTest {
protected:
    static bool IsCovered() { return Views().IsActiveView(View::OverlayLoadingView); }
};

TEST_F(OverlayLoadingViewTest, StandsUntilTheLastOneHasWaited) {
    // Optionals let the test end each wait when it likes.
    std::optional<LoadingOverlay> first(std::in_place), second(std::in_place);
    EXPECT_TRUE(IsCovered());
    first.reset();
    EXPECT_TRUE(IsCovered());
    second.reset();
    EXPECT_FALSE(IsCovered());
}

TEST_F(OverlayLoadingViewTest, AQuestionThatCameLaterStaysWithinReach) {
    std::optional<LoadingOverlay> before(std::in_place);
    engine::Make<GameDialog>("Really?");
    EXPECT_FALSE(IsCovered());
    { const LoadingOverlay after; }
    EXPECT_FALSE(IsCovered()) << "nobody could answer";

    // The cover comes back only because the first overlay is still waiting; once that is gone, the
    // same call does nothing.
    LoadingOverlay::Return();
    EXPECT_TRUE(IsCovered());
    before.reset();
    EXPECT_FALSE(IsCovered());
    LoadingOverlay::Return();
    EXPECT_FALSE(IsCovered()) << "nobody waits any more";
}

}  // namespace
}  // namespace Kelvane::Orvo
