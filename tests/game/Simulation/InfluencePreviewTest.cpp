#include <algorithm>

#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Park/World/ParkUtils.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/Player/Account.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/InfluenceSystem.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class InfluencePreviewTest : public BusyParkTest {
protected:
    // As the build menu does; the building appears in the middle of the screen.
    const ParkEntity& Hold(const std::string& card) {
        EventSystem::Dispatch<GameStateEvent::EntityBuildingState>();
        EventSystem::Dispatch<ParkEditorEvent::BuildingNewParkEntity>(
            BuildingNewParkEntityCommandStruct{CardDatabase::GetCardByIdentificationName(card)});
        Pass(1.5);
        return *ParkEditor::Instance()->Placement().CurrentParkEntity();
    }
    void Cancel() {
        ParkEditor::Instance()->Placement().OnParkEntityEditionCanceled();
        Pass(1);
    }
};

TEST_F(InfluencePreviewTest, ABuildingInTheHandShowsWhatItWouldBring) {
    OpenPark(true);
    Account::Instance()->playerLevel = 12;
    BuildPark();
    const engine::Vector3 place = ParkUtils::CalculatePosition({38, 6}, {1, 1});
    CameraUtils::GetParkCamera()->SetDestinationPosition({place.x, place.z});
    CameraUtils::GetParkCamera()->SetZoomDistance(250);
    Pass(4);

    const int32_t reached = InfluenceSystem::GetCoverage(Hold("Utilities_Janitor"));
    SavePicture("PreviewJanitor");
    EXPECT_TRUE(reached > 20 && reached < 80) << reached;
    Cancel();
    EXPECT_EQ(CoverageSystem::GetCoverageForType(CoverageTypeEnum::Janitor), 0);

    const ParkEntityList rides = Park::Instance()->GetAllFlatRides();
    const auto countHelped = [&] {
        return std::ranges::count_if(rides, [](const auto& ride) { return ride->HasStatModifier(StatEnum::Durability); });
    };
    Hold("Utilities_Maintenance");
    SavePicture("PreviewMaintenance");
    EXPECT_GE(countHelped(), 2);
    Cancel();
    EXPECT_EQ(countHelped(), 0);
}

}  // namespace
}  // namespace Kelvane::Orvo
