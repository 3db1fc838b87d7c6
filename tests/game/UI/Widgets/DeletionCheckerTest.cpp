/*
 * Checks the view that asks for a typed word before something is deleted. The fixture opens it
 * through the view manager with a callback as its data, types and taps as a player would, and
 * collects the answers in one string, so that their order and number are checked together.
 */
#include "game/UI/Widgets/DeletionChecker.h"

#include "engine/scene/SceneObject.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

class DeletionCheckerTest : public ScreenTest {
protected:
    DeletionChecker& Open(const engine::Data& data) {
        auto* view = dynamic_cast<DeletionChecker*>(Views().AddView(View::ConfirmationView, data));
        Frames(2);
        return *view;
    }
    // Looks through inactive parts too, since not all stages of the view need be showing. A
    // missing name throws.
    template <class T>
    static T& Find(DeletionChecker& view, std::string_view name) {
        for (T* part : view.Host().GetAllBelow<T>(engine::Inactive::Include))
            if (part->Host().Name() == name) return *part;
        throw engine::Missing(typeid(int));
    }
    void Type(DeletionChecker& view, const char* word) {
        Find<engine::InputField>(view, "inputField").SetText(word);
        Tap(Find<engine::Button>(view, "deleteButton"));
        Pass(0.3);
    }
    std::string heard;
};

TEST_F(DeletionCheckerTest, OnlyTheWordConfirms) {
    DeletionChecker& view = Open(engine::Callback<bool>{this, [this](bool confirmed) { heard += confirmed ? "yes " : "no "; }});
    Type(view, "");
    Type(view, "delet");
    EXPECT_EQ(heard, "");
    // Upper and lower case do not matter, but the word has to be complete.
    Type(view, "DeLeTe");
    EXPECT_EQ(heard, "yes ");
    Tap(Find<engine::Button>(view, "cancelButton"));
    EXPECT_EQ(heard, "yes no ");

    view.ShowSecondStageMessage(false);
    view.OnFailureProceed = {this, [this] { heard += "went on"; }};
    Pass(0.3);
    Tap(Find<engine::Button>(view, "actionFailedButton"));
    EXPECT_EQ(heard, "yes no went on");
}

TEST_F(DeletionCheckerTest, WithoutSomebodyToAnswerItOnlyShowsItself) {
    // The data is a text and not a callback, so confirming has nobody to call and must still go
    // through.
    DeletionChecker& view = Open("a text");
    Type(view, "delete");
    Views().RemoveView(View::ConfirmationView);
}

}  // namespace
}  // namespace Kelvane::Orvo
