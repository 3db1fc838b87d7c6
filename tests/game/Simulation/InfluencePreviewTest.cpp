/*
 * Checks what the player is told about influence, for a building still in the hand and for a ride
 * that is selected. Hold brings a card's building into the hand through the editor's events and
 * Cancel drops it again, so the first test can compare coverage and modifiers between the two. The
 * second compares the text of the ride's tooltip with its revenue before an expert is hired, while
 * he works and after he has left.
 */
#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/InfluenceTooltipView.h"
#include "game/Park/World/ParkUtils.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/CoverageSystem.h"
#include "game/Simulation/InfluenceSystem.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

class InfluencePreviewTest : public BusyParkTest {
protected:
    // As the build menu does; the building appears in the middle of the screen.
    const ParkEntity& Hold(const std::string& card) {
        // The game state changes before the card is sent. The Pass that follows gives the building
        // time to appear, as the current entity is dereferenced right after it.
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
    // Where the camera looks decides what the held building reaches, so it is moved over tile {38,
    // 6} before anything is held.
    const engine::Vector3 place = ParkUtils::CalculatePosition({38, 6}, {1, 1});
    CameraUtils::GetParkCamera()->SetDestinationPosition({place.x, place.z});
    CameraUtils::GetParkCamera()->SetZoomDistance(250);
    Pass(4);

    // Measured while the janitor is only held. Both bounds below are exclusive, so 21 to 79 pass.
    const int32_t reached = InfluenceSystem::GetCoverage(Hold("Utilities_Janitor"));
    SavePicture("PreviewJanitor");
    EXPECT_TRUE(reached > 20 && reached < 80) << reached;
    Cancel();
    // What the preview counted must be gone again. Zero also needs a park that has no janitor of
    // its own in effect.
    EXPECT_EQ(CoverageSystem::GetCoverageForType(CoverageTypeEnum::Janitor), 0);

    // Fetched once, while countHelped asks each ride anew, so the same rides are counted during
    // the preview and after it.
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

TEST_F(InfluencePreviewTest, AnExpertChangesWhatASelectedRideSaysItEarns) {
    OpenPark();
    Account::Instance()->playerLevel = 20;
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
    ExpertsManager& experts = *ExpertsManager::Instance();
    experts.GetExpertFromId(ExpertIdEnum::Ride)->ExpertCard->EnsureCardOwnershipAndLevel(200, 10);
    BuildPark();
    Pass(30);

    ParkEntity& ride = *Park::Instance()->GetAllFlatRides().front();
    InfluenceSystem::Instance()->ShowAreaOfInfluence(ride);
    // A tooltip view that is not open, or one without a label, gives "none", so the comparison
    // fails with a readable text instead of a null access.
    const auto shown = [] {
        const auto* const tooltips = ViewManager::Instance().GetActiveView<BaseView>(View::InfluenceTooltipsView);
        const auto* const label = tooltips ? tooltips->Host().GetBelow<engine::Label>() : nullptr;
        return label ? label->GetText() : "none";
    };
    const auto earned = [&ride] {
        const int32_t revenue = ride.GetBrick<CollectableBrick>()->GetHourlyRevenue();
        return Localization::Instance()->StringFormatGameCurrency(static_cast<float>(revenue)) + " /h";
    };
    const std::string alone = earned();
    EXPECT_EQ(shown(), alone);
    ASSERT_TRUE(experts.TryToHire(ExpertIdEnum::Ride));
    Pass(20);
    const std::string helped = earned();
    // Without this the next check would also pass if the expert had no effect and the label never
    // changed.
    EXPECT_NE(helped, alone);
    EXPECT_EQ(shown(), helped);
    ASSERT_TRUE(experts.TryToUnHire(ExpertIdEnum::Ride));
    Pass(20);
    // Compared with a fresh figure and not with the first one, so the revenue need not return to
    // exactly what it was.
    EXPECT_EQ(shown(), earned());
}

}  // namespace
}  // namespace Kelvane::Orvo
