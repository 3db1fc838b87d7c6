/*
 * Plays through the experts' screen as a player would: it touches elements by name and compares
 * what the labels say with the state behind them in ExpertsManager, the Wallet and the cards. The
 * player's level, and the cards and tickets that a test needs, are set before the view opens. Time
 * passes between a touch and a look at the screen, so that panels and numbers can follow. Experts
 * are hired and let go, a locked place is bought, and the ways in from the park, out to the shop
 * and through a pack are tried.
 */
#include "game/Cardulum/Experts/ParkExpertsView.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Experts/ExpertSlot.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Shop/Views/ShopView.h"
#include "game/ViewManager/GameDialog.h"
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
    // Read after the gift of 100, so the check on the price doesn't depend on what a new player
    // starts with.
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
    // The cost is cast to the unsigned type of the balance. With 120 tickets before and a cost of
    // 10, exactly 110 must be left.
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets - static_cast<uint64_t>(card->ActivationCost()));
    Pass(3);
    Picture("ExpertsAtWork");
    // The bar is compared as text, in the format that the localization gives to currency, so both
    // a stale number and a differently written one fail.
    EXPECT_EQ(FindElement(View::ParkExpertsView, "ticketBar")->GetBelow<engine::Label>()->GetText(),
              Localization::Instance()->StringFormatGameCurrency(Wallet::Instance()->GetHardCurrency()));

    view->OpenParkExpertsInfoPanel(card->expertId);
    Pass(0.5);
    TapElement(View::ParkExpertsView, "upgradeButton");
    EXPECT_EQ(card->GetLevel(), 2);
    Pass(8);
    Picture("ExpertUpgraded");
    // Touched by position and not by name, so this step depends on the layout of the celebration
    // and on the eight seconds before it.
    Host().Tap({640, 660});  // "OK"
    Pass(2);
    // With the celebration gone, the panel of the same expert has to be there still, as the next
    // two touches use its buttons.
    EXPECT_EQ(FindElement(View::ParkExpertsView, "typeText")->Get<engine::Label>()->GetText(), Localized(card->locTypeId));
    TapElement(View::ParkExpertsView, "displayModeButton");
    Pass(0.5);
    Picture("ExpertInformation");
    // This button only asks; the expert goes when the dialog is accepted.
    TapElement(View::ParkExpertsView, "cancelButton");
    Pass(1);
    Picture("ExpertLetGo");
    TapElement(View::GameDialogView, "acceptButton");
    Pass(1);
    // Letting go empties the slot at once, but the expert doesn't become available with it: the
    // rest comes first, as after a contract that ran out.
    EXPECT_EQ(manager.GetActiveSlotsCount(), 0);
    Picture("ExpertAtRest");
    EXPECT_FALSE(manager.IsExpertAvailable(card->expertId)) << "they rest";
}

TEST_F(ParkExpertsViewTest, AnotherPlaceIsPaidOnce) {
    Open();
    Account::Instance()->playerLevel = 20;
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    ParkExpertsView::Open({});
    Pass(1.5);
    const auto& slots = ExpertsManager::Instance()->Slots();
    const auto locked = std::ranges::find(slots, SlotState::Locked, &ParkExpertSlot::State);
    const auto places = ViewManager::Instance().GetActiveView<ParkExpertsView>(View::ParkExpertsView)->Host().GetAllBelow<ExpertSlot>();
    // The manager's list and the view's widgets are matched by index: if the third slot is the
    // first locked one, the widget with SlotIndex 2 is wanted. Should no slot be locked, the index
    // is the size of the list.
    const auto place = std::ranges::find(places, static_cast<int32_t>(locked - slots.begin()), &ExpertSlot::SlotIndex);
    // Both searches must have found something before either iterator is dereferenced below.
    ASSERT_TRUE(locked != slots.end() && place != places.end());
    Host().Tap((*place)->Button()->Rect()->WorldRect().Center());
    PlayScript();
    TapElement(View::GameDialogView, "acceptButton");
    // The iterator points into the manager's own list, so it shows the new state without a second
    // search.
    EXPECT_EQ(locked->State, SlotState::Available);
    // The exact difference shows a double payment too: at a price of 30, paying twice would give
    // 60.
    EXPECT_EQ(tickets - Wallet::Instance()->GetHardCurrency(), locked->DesignSlot.UnlockingCostAmount);
}

TEST_F(ParkExpertsViewTest, HoursAreHoursAlsoOnTheExpertsPage) {
    Open();
    Account::Instance()->playerLevel = 20;
    const auto card = ExpertsManager::Instance()->GetExpertCardFromId(ExpertIdEnum::Maintenance);
    card->EnsureCardOwnershipAndLevel(1, 1);
    ParkExpertsView::Open({.expertId = ExpertIdEnum::Maintenance});
    Pass(1.5);
    Picture("ExpertOfRepairs");
    // This expert's value is a length of time, so the label needs the unit; a bare "+10" would
    // fail.
    EXPECT_EQ(FindElement(View::ParkExpertsView, "valueLabel")->Get<engine::Label>()->GetText(), "+10h");
}

// The park's screen tells who came to work, and how many are there.
TEST_F(ParkExpertsViewTest, TheParkTellsWhoIsAtWork) {
    Open();
    Account::Instance()->playerLevel = 20;
    const Expert& expert = ExpertsManager::Instance()->Experts()[0];
    expert.ExpertCard->EnsureCardOwnershipAndLevel(40, 1);
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
    ParkExpertsView::Open({});
    Pass(1.5);
    TapElement(View::ParkExpertsView, "backButton");  // the park's screen has the new level's buttons
    Pass(1.5);
    TapElement(View::MainHUDView, "parkExpertsButton");
    Pass(1.5);
    // The view is fetched here since this time the park's button opened it, not a call to Open.
    ParkExpertsView* const view = ViewManager::Instance().GetActiveView<ParkExpertsView>(View::ParkExpertsView);
    ASSERT_TRUE(view);
    view->OpenParkExpertsInfoPanel(expert.ExpertCard->expertId);
    Pass(0.5);
    TapElement(View::ParkExpertsView, "hireButton");
    Pass(1);
    TapElement(View::ParkExpertsView, "backButton");
    Pass(1.5);
    Picture("ExpertInThePark");
    EXPECT_TRUE(FindElement(View::MainHUDView, "greenBadge")->IsActiveInScene());
    EXPECT_TRUE(FindElement(View::MainHUDView, "hiredMessage")->IsActiveInScene());
    ParkExpertsView::Open({});
    Pass(1);
    TapElement(View::ParkExpertsView, "shopButton");
    Pass(1);
    EXPECT_TRUE(IsOpen(View::ShopView)) << "others can be had there";
}

// The screen itself gives a pack for a video.
TEST_F(ParkExpertsViewTest, AnExpertFromAPackCanBeHiredAtOnce) {
    Open();
    Account::Instance()->playerLevel = 20;
    const auto expert = ExpertsManager::Instance()->Experts()[0].ExpertCard;
    ASSERT_FALSE(expert->IsCardOwned());
    ParkExpertsView::Open({.viewMode = ParkExpertsViewMode::Collection});
    Pass(1.5);
    // Finds the expert's card among those in the view and looks for a label with the localized
    // word for "available". It starts from the active view at each call, so it sees the widgets as
    // they are at that moment. An expert without a card in the view counts as not free.
    const auto isFree = [&] {
        const auto* const view = ViewManager::Instance().GetActiveView<ParkExpertsView>(View::ParkExpertsView);
        const auto cards = view->Host().GetAllBelow<BuildMenuCardUI>();
        const auto card = std::ranges::find(cards, expert, &BuildMenuCardUI::Entity);
        return card != cards.end() && std::ranges::any_of((*card)->Host().GetAllBelow<engine::Label>(), [](const engine::Label* text) {
                   return text->GetText() == Localized("park_experts__ui_available");
               });
    };
    ASSERT_FALSE(isFree());
    const auto pack = engine::Make<CardPack>();
    pack->AddCard(expert, 1);
    // The pack is opened into the inventory first; the ceremony after it shows cards that the
    // player has already.
    pack->OpenPack(true, *CardInventory::Instance());
    CardInventory::StartOpenPackCeremony(pack, {.answersTouch = true});
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::CeremonyView); }, 20));
    PassCelebrations();
    // Asked without opening the screen again: it has to notice by itself that the expert is now
    // owned.
    EXPECT_TRUE(isFree());
}

}  // namespace
}  // namespace Kelvane::Orvo
