// Opens each screen of an open park and taps all its buttons.
#include "engine/core/Text.h"
#include "engine/resources/Assets.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/CoasterBuilder/Views/BlueprintSlotSelectionView.h"
#include "game/CoasterBuilder/Views/BlueprintsSelectionView.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterCameraView.h"
#include "game/CoasterBuilder/Views/SaveBlueprintPopupView.h"
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/Landmarks/TradingFairTradePopupView.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

// Records from this layer upwards are passed over, so layers 0 to 9 are opened.
constexpr int32_t FIRST_LAYER_WITHOUT_PARK = 10;

// Keeps the coaster that Show hands to the views as their data. It has to be placed before the
// first Show, which dereferences it.
class ParkViewsTest : public BusyParkTest {
protected:
    void Show(int32_t id) const {
        // This view is opened by its own call, which needs the coaster and a type of card, and not
        // by AddView.
        if (id == View::SpecialInsertSelectionView) return SpecialInsertSelectionView::OpenView(*coaster, ViewCardType::SPECIAL_INSERTS);
        if (IsOpen(id)) return;  // always there
        // The data has to be of the type each view reads: the saving pop-up gets a struct with a
        // plain pointer, the trade pop-up a card, and the others the shared coaster.
        const engine::Data data = id == View::SaveBlueprintPopupView
                                      ? engine::Data(SaveBlueprintPopupView::BlueprintSavingInfo{.coasterEntity = coaster.get()})
                                  : id == View::TradingFairTradePopupView ? engine::Data(coaster->card)
                                                                          : engine::Data(coaster);
        ViewManager::Instance().AddView(id, data);
    }
    // A tap may have led anywhere, so this closes all views, leaves the editor's mode and, if the
    // tap led out of the park, opens it again from the hub.
    void BackToPark() {
        ViewManager::Instance().RemoveAllViews();
        ParkEditor::Instance()->ReturnToPark();
        if (!Park::IsCurrentlyInPark()) OpenFromHub();
        Frames(2);
    }
    std::shared_ptr<ParkEntity> coaster;
};

TEST_F(ParkViewsTest, OpenAndBearATapOnEachButton) {
    OpenPark();
    BuildPark();
    coaster = Place("Wooden_BYO", {40, 20});
    Pass(10);
    const auto registrar = engine::Assets::Load<ViewRegistrar>(ViewRegistrar::PATH);
    for (const ViewRecord& record : registrar->viewRecords) {
        if (record.layer < 0 || record.viewID == "ParkHubView" || record.layer >= FIRST_LAYER_WITHOUT_PARK) continue;
        SCOPED_TRACE(record.viewID);
        const int32_t id = engine::TextHash(record.viewID);
        // The count starts at 1 so that the first round runs and can find out how many buttons
        // there are. With three buttons the view is opened three times, once for each tap; with
        // none, just once.
        for (size_t button = 0, count = 1; button < count; ++button) {
            Show(id);
            Pass(0.3);
            const auto* const view = ViewManager::Instance().GetActiveView<BaseView>(id);
            if (!view) break;  // it has nothing to show, and closed
            const auto buttons = view->Host().GetAllBelow<engine::Button>();
            count = buttons.size();
            // The view is new in each round and may have fewer buttons than before, so the index
            // is checked again before it is used.
            SCOPED_TRACE(button < count ? buttons[button]->Host().Name() : "no button");
            // Taps a point on the screen and not the button itself, so what lies over the button's
            // middle gets the touch.
            if (button < count) Host().Tap(buttons[button]->Rect()->WorldRect().Center());
            while (Host().HasScript()) Frames();
            Pass(0.3);
            BackToPark();
        }
    }
}

// Nobody is left in front of a dead screen.
TEST_F(ParkViewsTest, WithoutWhatTheyAreForTheyAreGoneAtOnce) {
    OpenPark();
    for (const int32_t id : {View::BlueprintSlotSelectionView, View::BlueprintsSelectionView, View::SaveBlueprintPopupView,
                             View::CoasterBuilderHUDView, View::CoasterCameraView}) {
        // No data is passed, so AddView has to return nothing, and soon after the default view has
        // to be the current one again.
        EXPECT_FALSE(ViewManager::Instance().AddView(id)) << ViewName(id);
        Pass(0.5);
        EXPECT_TRUE(SystemManager::Instance()->IsDefaultView()) << ViewName(id);
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
