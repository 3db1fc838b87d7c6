// The small pop-ups and views.
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/HUD/CoinsCollectedUIFeedback.h"
#include "game/HUD/UIFeedbackView.h"
#include "game/L10N/Localization.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/EmptyPopupView.h"
#include "game/ViewManager/GenericPopupView.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

class PopupsTest : public ScreenTest {
protected:
    // Builds objects from the text of a template and puts them on the test's canvas. Deeper
    // indentation makes a child, as with the badge below.
    engine::SceneObject& Make(std::string_view text) {
        return std::dynamic_pointer_cast<engine::Template>(engine::Template::Read("Test", text))->Instantiate(canvas.Get());
    }
};

TEST_F(PopupsTest, AFrameFitsItsContentAndTellsItsEndAfterwards) {
    engine::SceneObject& rules = engine::SceneObject::Create("Rules", canvas.Get());
    rules.Add<engine::RectTransform>().SetSize({500, 300});
    // Starts as true, so the test also fails if the callback never runs.
    bool wasOpen = true;
    Views().AddView(View::EmptyPopupView, EmptyPopupView::EmptyPopupViewContents{
                                              &rules, "Rules", {this, [&] { wasOpen = Views().IsActiveView(View::EmptyPopupView); }}});
    auto* const view = Views().GetActiveView<EmptyPopupView>(View::EmptyPopupView);
    // The content was made on the canvas, and the frame has to take it over as its own child.
    EXPECT_TRUE(rules.IsChildOf(view->Host()));
    PressBack();
    EXPECT_FALSE(wasOpen);
}

TEST_F(PopupsTest, ACloseButtonMayComeLater) {
    engine::SceneObject& popup = Make("GenericPopupView useDelayBeforeCloseButtonAppears=true");
    Frames(1);
    // The button is still hidden, and a search without Inactive::Include would pass it by.
    auto* const button = popup.GetBelow<engine::Button>(engine::Inactive::Include);
    // Still hidden after 1.9 and there 0.2 later, so the delay has to end between the two.
    Pass(1.9);
    EXPECT_FALSE(button->Host().IsActive());
    Pass(0.2);
    EXPECT_TRUE(button->Host().IsActive());
    int closed = 0;
    popup.Get<GenericPopupView>()->SetOnClickCallback({this, [&] { ++closed; }});
    // The reference becomes empty when the object is destroyed, so it can still be asked after the
    // click, when `popup` must not be touched any more.
    const engine::Ref<engine::SceneObject> object = &popup;
    button->Click();
    Frames(1);
    EXPECT_EQ(closed, 1);
    EXPECT_FALSE(object);
}

TEST_F(PopupsTest, CollectedCoinsReuseTheLabelsThatAreFree) {
    // Counts the hidden labels too, since a hidden one is what may be used again.
    const auto labels = [] {
        return Views()
            .GetActiveView<UIFeedbackView>(View::UIFeedbackView)
            ->Host()
            .GetAllBelow<CoinsCollectedUIFeedback>(engine::Inactive::Include);
    };
    const auto tables = std::make_shared<EmbeddedProvider>();
    Localization::Create(tables, tables, nullptr, nullptr);
    // None is free during these calls, so each makes a label of its own. Hiding the third then
    // frees it, and the seventh call has to show that one and leave the count at six.
    for (int i = 0; i < 6; ++i) UIFeedbackView::AddCoinsCollectedUIElement({0, 0, 0}, 10, true);
    EXPECT_EQ(labels().size(), 6u);
    labels()[2]->Host().SetActive(false);
    UIFeedbackView::AddCoinsCollectedUIElement({0, 0, 0}, 10, false);
    EXPECT_EQ(labels().size(), 6u);
    EXPECT_TRUE(labels()[2]->Host().IsActive());
}

TEST_F(PopupsTest, ABadgeHidesWhenThereIsNothingToCount) {
    engine::SceneObject& object = Make("BadgeCounter\n  badge\n    badgeText\n");
    auto* const counter = object.Get<BadgeCounter>();
    // Zero and negative counts both have to hide the badge.
    for (const int32_t count : {1500, 1, 0, -3}) {
        counter->RefreshTextValue(count);
        EXPECT_EQ(object.Child("badge")->IsActive(), count > 0) << count;
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
