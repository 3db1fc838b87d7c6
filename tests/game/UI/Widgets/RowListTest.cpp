/*
 * Builds a screen from a template in which the item of a list is the pattern for its rows, then
 * adds, reads, removes and clears rows. Frames pass after each change before the tree is searched.
 */
#include "game/UI/Widgets/RowList.h"

#include "engine/resources/Template.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {

class TestRow final : public engine::Component {
public:
    REFLECTED;
    engine::Label* name = nullptr;
    bool wasEnabled = false;
    void OnEnabled() override { wasEnabled = true; }
};
REFLECT(TestRow, name)

class TestScreen final : public engine::Component {
public:
    REFLECTED;
    // Filled from the object of the same name in the template; the test stops if it is still null.
    RowList* members = nullptr;
};
REFLECT(TestScreen, members)

class RowListTest : public EngineTest {};

TEST_F(RowListTest, HasARowForEachThing) {
    const auto read = engine::Template::Read("Screen", R"(Screen free + Canvas + TestScreen
  members column wide
    item + TestRow row
      name text="?"
)");
    engine::SceneObject& root = static_cast<const engine::Template&>(*read).Instantiate();
    auto* const screen = root.Get<TestScreen>();
    ASSERT_TRUE(screen && screen->members);
    Frames(2);
    EXPECT_TRUE(root.GetAllBelow<TestRow>().empty()) << "the item itself is not seen";
    for (const char* name : {"Ada", "Ben", "Cem"}) {
        TestRow* const row = screen->members->Add<TestRow>();
        ASSERT_TRUE(row && row->name);
        row->name->SetText(name);
    }
    Frames(2);
    auto rows = screen->members->Rows<TestRow>();
    ASSERT_EQ(rows.size(), 3u);
    EXPECT_EQ(rows[1]->name->GetText(), "Ben");
    // World y grows upwards, so the earlier row has the higher top edge.
    EXPECT_GT(rows[0]->Rect()->WorldRect().Max().y, rows[1]->Rect()->WorldRect().Max().y);
    // The label is handed over, not the row: the list has to find the row it belongs to.
    screen->members->Remove(*rows[1]->name);
    Frames(2);
    // The old vector still holds the removed row, so it is fetched again.
    rows = screen->members->Rows<TestRow>();
    ASSERT_EQ(rows.size(), 2u);
    EXPECT_EQ(rows[1]->name->GetText(), "Cem");
    EXPECT_EQ(root.GetAllBelow<TestRow>().size(), 2u);
    screen->members->Clear();
    Frames(2);
    EXPECT_TRUE(root.GetAllBelow<TestRow>().empty());
}

}  // namespace Kelvane::Orvo
