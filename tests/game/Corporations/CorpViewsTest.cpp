// Opens each screen of the corporations and taps all its buttons, as a member and as a player without one.
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "game/Corporations/Views/ChooseNewCEOView.h"
#include "game/Corporations/Views/CorpApplicationPendingView.h"
#include "game/Corporations/Views/CorpLogoCreatorView.h"
#include "game/Corporations/Views/CorpMemberCardView.h"
#include "game/Corporations/Views/CorpView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"
#include "tests/game/Corporations/CorporationTest.h"

namespace Kelvane::Orvo {
namespace {

class CorpViewsTest : public CorporationTest {
protected:
    engine::Data DataFor(int32_t view) {
        if (view == View::ViewCorpView) return ViewCorpView::Opening{group};
        if (view == View::CorpMemberCardView) return std::string_view(ben.id);
        if (view == View::CorpApplicationPendingView) return GroupApplicationData{group, "1780400000000"};
        return {};
    }
    void OpenEach() {
        ViewManager& views = ViewManager::Instance();
        const auto registrar = engine::Assets::Load<ViewRegistrar>(ViewRegistrar::PATH);
        for (const ViewRecord& record : registrar->viewRecords) {
            const int32_t id = engine::TextHash(record.viewID);
            if (record.viewID.find("Corp") == std::string::npos && id != View::ChooseNewCEOView) continue;
            for (size_t button = 0, count = 1; button < count; ++button) {
                views.AddView(id, DataFor(id));
                const auto* const view = views.GetActiveView<CorpView>(id);
                ASSERT_TRUE(view) << record.viewID;
                Pass(2);
                if (!views.IsActiveView(id)) break;  // it has nothing to show, and closed
                const auto buttons = view->Host().GetAllBelow<engine::Button>();
                count = buttons.size();
                SCOPED_TRACE(record.viewID + ", " + (button < count ? buttons[button]->Host().Name() : "no button"));
                if (button < count) Host().Tap(buttons[button]->Rect()->WorldRect().Center());
                PlayScript();
                CloseAll();
                views.RemoveAllViews();
                views.RemoveView(id, {}, true);
                Frames(2);
            }
        }
    }
    Other ben;
    std::string group;
};

TEST_F(CorpViewsTest, OpenAndBearATapOnEachButton) {
    OpenForCorporations();
    ben = LogIn("Ben");
    group = ben.Found("Night Owls");
    OpenEach();
    if (Role().empty()) Other{Player()}.Join(group);
    Corporations().RefreshGroupId({}, true);
    Pass(2);
    OpenEach();
}

}  // namespace
}  // namespace Kelvane::Orvo
