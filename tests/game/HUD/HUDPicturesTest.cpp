/*
 * Takes pictures of the park's screen on each device and in each language. Tour opens a busy park,
 * shows it at rest and at night, and then calls the LookAt methods one after the other. They share
 * one running game, so each has to close what it opened before the next begins. Little is checked
 * directly; the result is the pictures.
 */
#include <string>
#include <utility>

#include "game/AI/GuestPeepComponent.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Gfx/DayNightCycleControllerTypes.h"
#include "game/Gfx/LightSystem.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/PeepView.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "tests/game/HUD/EachDevice.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

// The park's screen in all that it shows.
class HUDPicturesTest : public EachDevice<HUDTest> {
protected:
    // Hides the base's Show to put HUD before each name. The call needs its qualifier, or it would
    // call itself.
    void Show(const std::string& name) { EachDevice::Show("HUD" + name); }
    void LookAtPanels() {
        // Cash has to be waiting, or the first tap would have nothing to collect.
        for (const auto& ride : Park::Instance()->GetParkEntitiesById("Flat_BumperCars")) ride->GetBrick<CollectableBrick>()->FillCash();
        Pass(1);
        Host().Tap(ScreenOf({33, 9}));  // its cash comes first
        while (Host().HasScript()) Frames();
        // The coins are caught in flight, 0.35 and 0.7 seconds after the tap, so these waits can't
        // be lengthened freely.
        Pass(0.35);
        Show("CoinsBurst");
        Pass(0.35);
        Show("CoinsFly");
        Pass(2);
        // The same tile again: with the cash gone, this tap opens the panel.
        TapTile({33, 9});
        Pass(1);
        Show("Panel");
        TapElement(View::InfoPanel, "infoButton");
        Show("PanelStats");
        TapElement(View::InfoPanel, "priceTuningButton");
        Show("PanelPrice");
        TapElement(View::InfoPanel, "closeButton");
        Pass(1);
        ParkEditor::OpenParkEntranceInfoPanel();
        Pass(2);
        Show("Entrance");
        TapElement(View::InfoPanel, "closeButton");
        Pass(1);
        LookAt({32, 14});
        Pass(1);
        // The result is dereferenced at once, so the park must have a guest by now.
        PeepView::Open(*Park::Instance()->GetPeepSpawner().Host().GetBelow<GuestPeepComponent>());
        Pass(1);
        Show("Guest");
        PeepView::CloseView();
        Pass(1);
        // The first touch opens a bar's details and the second closes them, unlike the screens
        // below, which are left with back.
        for (const auto& [bar, name] :
             {std::pair{"parkValueInfoBar", "Value"}, {"peepsInfoBar", "Guests"}, {"happinessInfoBar", "Happiness"}}) {
            Touch(bar);
            Show(name);
            Touch(bar);
        }
        for (const auto& [button, name] : {std::pair{"playerLevel", "Level"}, {"settingsButton", "Settings"}}) {
            Touch(button);
            Pass(1);
            Show(name);
            Host().PressBack();
            PlayScript();
        }
    }
    // Each kind of icon above some of forty buildings.
    void LookAtMarkers() {
        // Runs on over all three corners. The 36 booths share 11 kinds, so each kind occurs at
        // least three times, and kinds 1 to 3 four times.
        int32_t kind = 0;
        for (const Point corner : {Point{21, 9}, {33, 9}, {45, 9}})
            for (int32_t i = 0; i < 12; ++i) {
                // Four columns and three rows, three tiles apart: for i = 5 at corner {21, 9} the
                // offset is {2, 15}, which gives {23, 24}. The corners are 12 tiles apart, so the
                // blocks continue each other without a gap.
                const auto booth = BusyPark::Place("Utilities_Toilets", corner + Point{i % 4 * 3 - 1, 12 + i / 4 * 3});
                ParkEntitiesIconMarkerManager::UpdateAndShowParkEntityIconMarker(*booth, static_cast<ParkEntityMarker>(1 + kind++ % 11));
            }
        CameraUtils::GetParkCamera()->SetZoomDistance(22);
        LookAt({33, 25});
        Show("Markers");
    }
    void LookAtModes() {
        Touch("buildMenuButton");
        Pass(1);
        Show("BuildMenu");
        Host().PressBack();
        PlayScript();
        Touch("more");
        Pass(1);
        Show("More");
        // Sends the event of the button directly instead of pressing it.
        EventSystem::Dispatch<UIEvent::FinanceButtonPressed>();
        Pass(2);
        Show("HeatMaps");
        Host().PressBack();
        PlayScript();
        Pass(1);
        Show("Back");
    }
    void LookAtBrokenRide() {
        const auto ride = EntityOf("Flat_BumperCars");
        ride->GetBrick<BreakableBrick>()->BreakRide(true);
        Pass(3);
        Show("Broken");
    }
};

// The order matters: the broken ride and the added booths stay in the park, so they come after the
// pictures of the panels, and the markers last.
TEST_P(HUDPicturesTest, Tour) {
    Account::Instance()->playerLevel = 24;
    OpenBusyPark();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
    Pass(1);
    Show("Rest");
    Park::Instance()->GetLightSystem().SetDayNightCycleMode(true);
    Park::Instance()->GetLightSystem().SetDayState(DayNightState::Night);
    // Gives the light time to change before the picture; the same wait brings the day back for all
    // that follows.
    Pass(30);
    Show("Night");
    Park::Instance()->GetLightSystem().SetDayState(DayNightState::Day);
    Pass(30);
    LookAtPanels();
    LookAtBrokenRide();
    LookAtModes();
    LookAtMarkers();
}
ON_EACH_DEVICE(HUDPicturesTest);

}  // namespace
}  // namespace Kelvane::Orvo
