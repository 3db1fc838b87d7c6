#include "game/UI/Widgets/PooledScroller.h"

#include "engine/resources/Template.h"
#include "engine/ui/Text.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {

class TestLine final : public BasePooledScrollElement<std::string> {
public:
    REFLECTED;
    void PrepareForRevealAt(int32_t i, const std::string& element) override {
        index = i;
        // Inactive objects are included so that the label is found even if the line is switched
        // off while it is prepared.
        Host().GetBelow<engine::Label>(engine::Inactive::Include)->SetText(element);
    }
    int32_t GetIndex() const override { return index; }

private:
    int32_t index = -1;
};
class TestScroller final : public PooledScroller<std::string, TestLine> {
public:
    REFLECTED;
};
REFLECT(TestLine)
REFLECT(TestScroller, prefabTemplate, spacer)

namespace {

constexpr const char* SCREEN = R"(Screen free + Canvas
  list + ScrollView + TestScroller free at=center size=500,250
    content + ColumnLayout anchorMin=0,1 anchorMax=1,1 pivot=0,1 sizeDelta=0,0 anchoredPosition=0,0 spacing=0,0
      spacer
      prefabTemplate free + TestLine size=480,50
        text + Text fill
)";

class PooledScrollerTest : public EngineTest {
protected:
    void Open(int lines) {
        const auto screen = engine::Template::Read("Chat", SCREEN);
        engine::SceneObject& root = static_cast<const engine::Template&>(*screen).Instantiate();
        scroller = root.GetBelow<TestScroller>();
        view = root.GetBelow<engine::ScrollView>();
        for (int i = 0; i < lines; ++i) scroller->AddElementToList("Line " + std::to_string(i));
        ScrollTo(1);
    }
    void ScrollTo(float position) {
        scroller->ScrollTo(position);
        Frames(2);
    }
    // The indices of the lines in their order below each other. Each must stand where its line belongs.
    std::vector<int32_t> Shown() const {
        std::vector<int32_t> indices;
        const engine::Rect window = view->Rect()->WorldRect(), content = view->Content()->WorldRect();
        for (const TestLine* line : view->Host().GetAllBelow<TestLine>()) {
            indices.push_back(line->GetIndex());
            EXPECT_NEAR(content.Max().y - line->Rect()->WorldRect().Max().y, 50.f * static_cast<float>(line->GetIndex()), 0.6f);
            EXPECT_EQ(line->Host().GetBelow<engine::Label>()->GetText(), "Line " + std::to_string(line->GetIndex()));
        }
        EXPECT_FLOAT_EQ(window.height, 250);
        return indices;
    }
    engine::Ref<TestScroller> scroller;
    engine::Ref<engine::ScrollView> view;
};

TEST_F(PooledScrollerTest, ShowsALongListWithFewViews) {
    Open(100);
    using Indices = std::vector<int32_t>;
    EXPECT_EQ(Shown(), (Indices{0, 1, 2, 3, 4, 5}));
    EXPECT_FLOAT_EQ(view->Content()->Height(), 5000);
    ScrollTo(0);
    EXPECT_EQ(Shown(), (Indices{94, 95, 96, 97, 98, 99}));
    ScrollTo(0.5f);
    EXPECT_EQ(Shown(), (Indices{47, 48, 49, 50, 51, 52}));
    ScrollTo(0.49f);
    EXPECT_EQ(Shown().front(), 48);
    ScrollTo(1);
    EXPECT_EQ(Shown().front(), 0);
}

TEST_F(PooledScrollerTest, FollowsAListThatGrowsAndIsEmptied) {
    Open(2);
    EXPECT_EQ(Shown().size(), 2u);
    for (int i = 2; i < 20; ++i) scroller->AddElementToList("Line " + std::to_string(i));
    // No frame has passed since the lines were added, so the views are still the old two.
    EXPECT_EQ(Shown().size(), 2u);
    ScrollTo(0);
    EXPECT_EQ(Shown().back(), 19);
    scroller->Clear();
    ScrollTo(0);
    EXPECT_TRUE(Shown().empty());
    EXPECT_FLOAT_EQ(view->Content()->Height(), 0);
}

}  // namespace
}  // namespace Kelvane::Orvo
