/*
 * Plays the first minutes of a new player: the first pack has to hold a ride that is owned at
 * once, outlasts a restart and can be looked up in the build menu.
 */
#include "engine/ui/UiEvents.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

class NewPlayerTest : public ParkTest {};

TEST_F(NewPlayerTest, FindsTheFirstCardsInTheBuildMenuAndKeepsThem) {
    // Has to be set before the park opens, as the pack comes with the opening.
    seesFirstPack = true;
    OpenPark(true);
    Pass(3);
    EXPECT_TRUE(CardCeremonies::Instance().IsCeremonyActive());
    SavePicture("NewPlayerPack");
    EXPECT_TRUE(CardInventory::Instance()->Contains("Flat_MerryGoRound"));
    // Nobody has touched the ceremony yet, so the card must have been kept without it.
    Reopen();
    EXPECT_TRUE(CardInventory::Instance()->Contains("Flat_MerryGoRound"));
    Pass(3);
    EventSystem::Dispatch<UIEvent::BuildButtonPressed>();
    Pass(1);
    SavePicture("NewPlayerMenu");
    ParkEntitySelectionView::OpenAt(CategoryEnum::Attraction, SubCategoryEnum::Ride, FilterEnum::Junior);
    Pass(1);
    SavePicture("NewPlayerRides");
}

}  // namespace
}  // namespace Kelvane::Orvo
