/*
 * Checks a group that shows or hides items by the filters switched on. Items are registered under
 * one or more filters, and those under None are what is seen while no filter is on. Toggling a
 * filter calls Filter or Unfilter on the items, which the fixture reads back as a string of
 * letters. The group also greys the buttons of filters without items.
 */
#include "game/UI/Widgets/FilterGroup.h"

#include "engine/scene/SceneObject.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {

// Each filter is a bit of its own, so that several can be on in one number: Messages and Requests
// together are 3.
enum class TestFilter : uint32_t { None = 0, Messages = 1, Requests = 2, Empty = 4 };

}  // namespace Kelvane::Orvo

REFLECT_ENUM(Kelvane::Orvo::TestFilter, None, Messages, Requests, Empty)

namespace Kelvane::Orvo {
namespace {

// Stands for a list entry and remembers whether the group last showed or hid it.
class Item final : public engine::Object, public IFilterable {
public:
    void Filter() override { isShown = true; }
    void Unfilter() override { isShown = false; }
    bool isShown = true;
};

class FilterGroupTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        std::map<TestFilter, FilterButton*> byFilter;
        for (const auto filter : {TestFilter::Messages, TestFilter::Requests, TestFilter::Empty}) {
            engine::SceneObject& object = engine::SceneObject::Create(engine::NameOf(filter));
            buttons[filter] = &object.Add<engine::Button>();
            byFilter[filter] = &object.Add<FilterButton>();
        }
        group = std::make_unique<FilterGroup<TestFilter>>(byFilter);
        group->Initialize();
        // All four items go under None, and other only there, so it disappears as soon as a filter
        // is on.
        for (Item* item : {&message, &request, &both, &other}) group->AddFilterItem(TestFilter::None, *item);
        for (Item* item : {&message, &both}) group->AddFilterItem(TestFilter::Messages, *item);
        for (Item* item : {&request, &both}) group->AddFilterItem(TestFilter::Requests, *item);
    }
    // The letters come in a fixed order, whatever order the group touched the items in.
    std::string Shown() const {
        std::string names;
        const std::pair<const Item*, char> all[] = {{&message, 'm'}, {&request, 'r'}, {&both, 'b'}, {&other, 'o'}};
        for (const auto& [item, name] : all)
            if (item->isShown) names += name;
        return names;
    }
    std::map<TestFilter, engine::Button*> buttons;
    Item message, request, both, other;
    std::unique_ptr<FilterGroup<TestFilter>> group;
};

TEST_F(FilterGroupTest, ShowsWhatBelongsToOneOfTheFiltersThatAreOn) {
    // The steps build on each other. The filters on after each are 1, 3, 2, 0 and 4, and at 0 the
    // items under None return.
    const std::pair<TestFilter, const char*> steps[] = {{TestFilter::Messages, "mb"},
                                                        {TestFilter::Requests, "mrb"},
                                                        {TestFilter::Messages, "rb"},  // off again; one item has another filter still on
                                                        {TestFilter::Requests, "mrbo"},
                                                        {TestFilter::Empty, ""}};
    for (const auto& [filter, shown] : steps) {
        group->ToggleFilter(filter);
        EXPECT_EQ(Shown(), shown) << engine::NameOf(filter);
    }
    EXPECT_EQ(group->CurrentFilter(), 4u);
}

TEST_F(FilterGroupTest, GreysTheButtonsOfEmptyFilters) {
    // The buttons are all enabled first, so a grey one is the work of the next call.
    group->EnableAllFilters();
    group->DisableUnusedFilters();
    EXPECT_TRUE(buttons[TestFilter::Messages]->Interactable());
    EXPECT_FALSE(buttons[TestFilter::Empty]->Interactable());
    group->RemoveFilterItem(message);
    EXPECT_TRUE(buttons[TestFilter::Messages]->Interactable());
    // The item both was the last one under Messages, so removing it greys the button without
    // another call to DisableUnusedFilters.
    group->RemoveFilterItem(both);
    EXPECT_FALSE(buttons[TestFilter::Messages]->Interactable());
    group->ToggleFilter(TestFilter::Requests);
    EXPECT_TRUE(request.isShown);
    EXPECT_EQ(group->CurrentFilter(), 2u);
}

}  // namespace
}  // namespace Kelvane::Orvo
