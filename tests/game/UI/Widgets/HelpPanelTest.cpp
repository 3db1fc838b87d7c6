/*
 * Checks how a help panel gets its pages from a table and how it leafs through them. The fixture
 * fills a provider with rows, InitHelpPanel turns them into a configuration for the view that
 * asks, and the open panel receives that through UpdateView. Arrows, dots and pictures then have
 * to agree on the current page.
 */
#include "game/UI/Widgets/HelpPanel.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Corporations/Challenge/CorpChallengeMissionView.h"
#include "game/Corporations/Challenge/CorpChallengeRewardsView.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

// A data provider that knows a single kind of row and answers null for others.
class Rows : public IGameDataProvider {
public:
    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view) override {
        // The result loses its type on the way out, so the vector must be of exactly the row type
        // that was asked for. It is a copy, and rows added later do not reach it.
        return *kind.type.info == typeid(CorpChallengeHelpPanelInfo) ? std::make_shared<std::vector<CorpChallengeHelpPanelInfo>>(rows)
                                                                     : nullptr;
    }
    // The name serves as text key and as end of the picture path, so a page can be recognised by
    // either.
    void Add(const char* name, int32_t displayIndex, int32_t view, bool isEnabled = true) {
        CorpChallengeHelpPanelInfo row;
        row.textLoc = name;
        row.imageID = std::string("HelpPanels/") + name;
        row.displayIndex = displayIndex;
        row.startingSlide = view;
        row.isEnabled = isEnabled;
        rows.push_back(row);
    }
    std::vector<CorpChallengeHelpPanelInfo> rows;
};

class HelpPanelTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp({.draws = true});
        // The rows are out of order on purpose: sorting by display index must give 0, 1, 2, and
        // the disabled row must vanish although it shares index 1.
        tables.Add("last", 2, View::CorpChallengeMissionView);
        tables.Add("off", 1, View::CorpChallengeRewardsView, false);
        tables.Add("CasinoHelpPanelInfo_1", 0, View::CorpChallengeRewardsView);
        tables.Add("CorpChallengeHelpPanelInfo_1", 1, View::CorpChallengeMissionView);
    }
    HelpPanelConfiguration For(int32_t view) { return HelpPanel::InitHelpPanel<CorpChallengeHelpPanelInfo>(tables, nullptr, view); }
    template <class T>
    static T& Find(const HelpPanel& panel, std::string_view name) {
        for (T* part : panel.Host().GetAllBelow<T>(engine::Inactive::Include))
            if (part->Host().Name() == name) return *part;
        throw engine::Missing(typeid(int));
    }
    Rows tables;
};

TEST_F(HelpPanelTest, OrdersThePagesAndOpensOnTheOneAskedFor) {
    const HelpPanelConfiguration pages = For(View::CorpChallengeMissionView);
    EXPECT_EQ(pages.localizationKeys, (std::vector<std::string>{"CasinoHelpPanelInfo_1", "CorpChallengeHelpPanelInfo_1", "last"}));
    EXPECT_EQ(pages.defaultPageIndex, 1);  // the one that comes last in the table
    EXPECT_EQ(For(View::CorpChallengeRewardsView).defaultPageIndex, 0);
    // No row starts at this view, so the panel falls back to the first page.
    EXPECT_EQ(For(View::HelpPanel).defaultPageIndex, 0);
}

TEST_F(HelpPanelTest, TurnsItsPages) {
    auto* const panel = dynamic_cast<HelpPanel*>(Views().AddView(View::HelpPanel));
    ASSERT_TRUE(panel);
    auto& left = Find<engine::Button>(*panel, "leftArrow");
    auto& right = Find<engine::Button>(*panel, "rightArrow");
    const auto& image = Find<engine::Image>(*panel, "image");
    // Writes the dots as text, O for the lit one, so that "O.." means the first of three pages.
    const auto dots = [&] {
        std::string shown;
        for (const PageDot* dot : panel->Host().GetAllBelow<PageDot>())
            shown += dot->Host().Child("activePageImage")->Get<engine::Image>()->IsEnabled() ? 'O' : '.';
        return shown;
    };
    // The second update must reuse or replace the dots, since adding to them would give six.
    for (int i = 0; i < 2; ++i) Views().UpdateView(View::HelpPanel, For(View::CorpChallengeRewardsView));
    Frames(3);
    EXPECT_EQ(dots(), "O..");  // also after a second update
    Find<engine::Label>(*panel, "descriptionText").SetText("Spin the wheel for a few hearts. It always gives something back.");
    Frames(2);
    SavePicture("HelpPanelPages");
    EXPECT_FALSE(left.Interactable());

    Tap(right);
    const auto second = image.GetPicture();
    EXPECT_EQ(second->Path(), "HelpPanels/CorpChallengeHelpPanelInfo_1");
    Tap(right);
    // With no picture to load, the image keeps the one from the page before.
    EXPECT_EQ(image.GetPicture(), second);  // the last page has no picture of its own
    EXPECT_EQ(dots(), "..O");
    EXPECT_FALSE(right.Interactable());
    Tap(left);
    EXPECT_EQ(dots(), ".O.");

    bool isClosed = false;
    panel->OnPanelClosed = {this, [&] { isClosed = true; }};
    // The back key has to take the same way out as closing the panel: callback first heard, view
    // no longer active.
    PressBack();
    EXPECT_TRUE(isClosed);
    EXPECT_FALSE(Views().IsActiveView(View::HelpPanel));
}

}  // namespace
}  // namespace Kelvane::Orvo
