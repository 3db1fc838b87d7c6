/*
 * Checks a stack that opens a view for each panel and reports what comes and goes, which the test
 * writes down as "+1" or "-1" with the panel's ID. A panel may leave because its view closed or
 * because its owner took it out, and either way it is reported once.
 */
#include "game/ViewManager/DisplayStack.h"

#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

// What the stack asks of its elements: an ID to open and the parameters for it.
struct Panel {
    int32_t id = 0;
    int32_t GetViewID() const { return id; }
    engine::Data GetViewParameters() const { return {}; }
};

class DisplayStackTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        for (int32_t id = 1; id <= 4; ++id) RegisterPlainDialog(id);
        stack.Initialize({this, [this](const Panel& p) { heard += "+" + std::to_string(p.id); }},
                         {this, [this](const Panel& p) { heard += "-" + std::to_string(p.id); }});
    }
    DisplayStack<Panel> stack;
    std::string heard;
};

TEST_F(DisplayStackTest, FollowsItsViewsWhoeverClosesThem) {
    for (int32_t id = 1; id <= 4; ++id) stack.Add({id});
    Views().RemoveView(2);  // by itself
    stack.Remove(3);        // by its owner, who closes it afterwards
    Views().RemoveView(3);
    // It is no longer there, so nothing is reported again.
    stack.Remove(3);
    EXPECT_EQ(heard, "+1+2+3+4-2-3");
    EXPECT_EQ(stack.TryPeek()->id, 4);
    heard.clear();
    stack.Clear();
    // Panels 1 and 4 are left, and the stack is emptied from the top.
    EXPECT_EQ(heard, "-4-1");
    EXPECT_FALSE(stack.IsDisplaying());
    EXPECT_TRUE(Views().GetActiveViews().empty());
}

TEST_F(DisplayStackTest, OnlyHoldsWhatOpened) {
    // Just 1 to 4 are registered, so 99 fails to open. The errors are announced before the call
    // that causes them.
    ExpectError("has been registered");
    ExpectError("did not open");
    stack.Add({99});
    EXPECT_EQ(heard, "");
    EXPECT_EQ(stack.TryPeek(), nullptr);
}

}  // namespace
}  // namespace Kelvane::Orvo
