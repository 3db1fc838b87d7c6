#include "game/Cardulum/Experts/ParkExpertsView.h"

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Player/Account.h"
#include "game/Shop/Wallet.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class ParkExpertsViewTest : public EditorTest {};

TEST_F(ParkExpertsViewTest, HiresAndLetsGo) {
    Open();
    Account::Instance()->playerLevel = 20;
    const ExpertsManager& manager = *ExpertsManager::Instance();
    ASSERT_GE(manager.Experts().size(), 3u);
    for (size_t i = 0; i < 3; ++i) manager.Experts()[i].ExpertCard->EnsureCardOwnershipAndLevel(40, 1);
    const auto card = manager.Experts()[0].ExpertCard;
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();

    ParkExpertsView::Open({});
    Pass(1.5);
    Picture("Experts");
    ParkExpertsView* const view = ViewManager::Instance().GetActiveView<ParkExpertsView>(View::ParkExpertsView);
    ASSERT_TRUE(view);
    view->GoToMode(ParkExpertsViewMode::Collection);
    Pass(0.5);
    Picture("ExpertsCollection");
    view->OpenParkExpertsInfoPanel(card->expertId);
    Pass(0.5);
    Picture("ExpertDetails");
    TapElement(View::ParkExpertsView, "hireButton");
    EXPECT_EQ(manager.GetActiveSlotsCount(), 1);
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets - static_cast<uint64_t>(card->ActivationCost()));
    Pass(0.5);
    Picture("ExpertsAtWork");
    view->OpenParkExpertsInfoPanel(card->expertId);
    TapElement(View::ParkExpertsView, "cancelButton");
    Pass(1);
    Picture("ExpertLetGo");
}

}  // namespace
}  // namespace Kelvane::Orvo
