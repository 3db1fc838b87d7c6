// Opens each screen that the game has, takes a picture of it and taps all its buttons.
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/ViewManager/ViewRegistrar.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

class AllViewsTest : public ScreenTest {
protected:
    void SetUp() override { ScreenTest::SetUp({.draws = true, .secondsAFrame = 0.1}); }
};

TEST_F(AllViewsTest, OpenAndBearATapOnEachButton) {
    const auto registrar = engine::Assets::Load<ViewRegistrar>(ViewRegistrar::PATH);
    for (const ViewRecord& record : registrar->viewRecords) {
        SCOPED_TRACE(record.viewID);
        const int32_t id = engine::TextHash(record.viewID);
        for (size_t button = 0, count = 1; button < count; ++button) {
            auto* const view = dynamic_cast<engine::Component*>(Views().AddView(id));
            ASSERT_TRUE(view);
            Pass(0.5);
            if (button == 0) SavePicture(record.viewID);
            const auto buttons = view->Host().GetAllBelow<engine::Button>();
            count = buttons.size();
            if (button < count) Tap(*buttons[button]);
            Views().RemoveView(id, {}, true);
            Frames(1);
        }
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
