// What a player meets in the first hours beside the park itself.
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Editor/TrackEditor.h"
#include "game/CoasterBuilder/Views/BlueprintSlotSelectionView.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterCustomizeView.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/LevelUpView.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/CoasterBuilder/CoasterTest.h"
#include "tests/game/HUD/EachDevice.h"

namespace Kelvane::Orvo {
namespace {

// Walks through the screens and takes a picture of each under its own name. The cases hold no
// EXPECT of their own: the pictures are the result. The Pass before a Show lets the screen get as
// far as the picture needs, so its length matters.
class ScreensPicturesTest : public EachDevice<CoasterTest> {
protected:
    // Makes a card owned, or changes the one already owned: amount and level are set either way,
    // so the end state is the same. The name must be in CardDatabase, as the card is used without
    // a check for null.
    static std::shared_ptr<BaseCardData> Own(const std::string& name, int32_t copies, int32_t level) {
        const auto card = CardDatabase::GetCardByIdentificationName(name);
        if (!card->IsCardOwned()) CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(card, copies, level));
        card->ownedCard->amount = copies;
        card->ownedCard->SetLevel(level);
        return card;
    }
    void ShowMenu(const char* name, CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter) {
        ParkEntitySelectionView::OpenAt(category, subCategory, filter);
        Pass(2);
        Show(name);
    }
    // Taps the middle of the screen and runs frames only until the tap is played, so the caller
    // decides by Pass how far the screen gets.
    void Tap() {
        Host().Tap(screen / 2.f);
        while (Host().HasScript()) Frames();
    }
    void Back() {
        Host().PressBack();
        PlayScript();
        Pass(1);
    }
};

TEST_P(ScreensPicturesTest, Cards) {
    Account::Instance()->playerLevel = 20;
    Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 1'000'000);
    for (const char* const name :
         {"Flat_Teacups", "Flat_SkySwings", "Flat_BumperCars", "Flat_GoldenCarousel", "Metallic_BYO", "Wooden_BYO"})
        Own(name, 2, 3);
    // Level 1 with 500 copies, against level 3 with 2 copies for the cards above, because this one
    // is upgraded below.
    const auto ride = Own("Flat_MerryGoRound", 500, 1);
    ShowMenu("CardsRides", CategoryEnum::Attraction, SubCategoryEnum::Ride, FilterEnum::Junior);
    ShowMenu("CardsCoasters", CategoryEnum::Attraction, SubCategoryEnum::Coaster, FilterEnum::Metallic);
    Host().PressBack();
    PlayScript();
    ParkEntityInfoView::Show({.cardData = ride, .allowUpgrade = true});
    Pass(1.5);
    Show("Card");
    TapElement(View::ParkEntityInfoView, "upgradeButton");
    Pass(8);
    Show("CardUpgraded");
    Tap();
    Pass(2);
    // The card view may or may not have closed by now, so it is closed only while it is active.
    if (ViewManager::Instance().IsActiveView(View::ParkEntityInfoView)) ParkEntityInfoView::CloseView();
    Pass(1);

    // The pack is filled by hand, so the pictures show the same five cards each time instead of
    // drawn ones.
    const auto pack = engine::Make<CardPack>();
    pack->cardPackData = CardPack::GetCardPackOfPackId("CardPack_03");
    pack->identificationName = "CardPack_03";
    for (const char* const name : {"Flat_GoldenCarousel", "Flat_GrandWheel", "Flat_BooManor", "Flat_Teacups", "Wooden_HellixDown"})
        pack->AddCard(CardDatabase::GetCardByIdentificationName(name), 2);
    pack->OpenPack(true, *CardInventory::Instance());
    CardInventory::StartOpenPackCeremony(pack);
    PassUntil([] { return ViewManager::Instance().IsActiveView(View::CeremonyView); }, 20);
    Pass(1.5);
    Show("PackOpening");
    Tap();
    Pass(1.5);
    // One tap for each card. Only the first gets a picture, but the rest must be tapped through to
    // reach the recap.
    for (int i = 0; i < pack->GetCardsCount(); ++i) {
        Tap();
        Pass(2);
        if (i == 0) Show("PackCard");
    }
    Tap();
    Pass(1.5);
    Show("PackRecap");
}

TEST_P(ScreensPicturesTest, Managing) {
    Account::Instance()->playerLevel = 20;
    // A third of what level 20 needs, so that the player stands between two levels in the picture.
    Account::Instance()->AddXP(PlayerLevel::GetXpNeeded(20) / 3);
    TapElement(View::MainHUDView, "playerLevel");
    Pass(1);
    Show("Level");
    Back();
    TapElement(View::MainHUDView, "marketingButton");
    Pass(1);
    Show("Campaigns");
    Back();
    const ExpertsManager& manager = *ExpertsManager::Instance();
    // The first three experts become owned, so the view has something to show and the first can be
    // opened below.
    for (size_t i = 0; i < 3; ++i) manager.Experts()[i].ExpertCard->EnsureCardOwnershipAndLevel(40, 1);
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
    ParkExpertsView::Open({});
    Pass(1.5);
    Show("Experts");
    ParkExpertsView* const view = ViewManager::Instance().GetActiveView<ParkExpertsView>(View::ParkExpertsView);
    view->GoToMode(ParkExpertsViewMode::Collection);
    Pass(0.5);
    Show("ExpertsCollection");
    view->OpenParkExpertsInfoPanel(manager.Experts()[0].ExpertCard->expertId);
    Pass(0.5);
    Show("Expert");
    // One step back may close only a part of the view, so it takes up to three. The check stops
    // them once the view is gone, before a further press reaches the HUD.
    for (int i = 0; i < 3 && ViewManager::Instance().IsActiveView(View::ParkExpertsView); ++i) Back();

    // Adds just what is missing: with a need of 300 and 100 already held, 200 bring the level up.
    Account::Instance()->AddXP(PlayerLevel::GetXpNeeded(20) - Account::Instance()->PlayerXP());
    PassUntil([] { return ViewManager::Instance().IsActiveView(View::LevelUpView); }, 10);
    Pass(2.5);
    Show("LevelUp");
}

TEST_P(ScreensPicturesTest, Land) {
    Account::Instance()->playerLevel = 4;
    // The level was written straight into its field, so the markers are told to catch up.
    ParkExpansionIconMarkerManager::Instance()->UpdateAllParkExpansionIconMarkerBubbles();
    Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 50000);
    LookAt({32, 34});
    Show("Land");
    TapTile({37, 36});
    Pass(1);
    Show("LandOffered");
    GoToHub();
    Pass(3);
    Show("Hub");
}

TEST_P(ScreensPicturesTest, Coaster) {
    Account::Instance()->playerLevel = 20;
    Own("Wooden_HellixDown", 0, 1);
    LookAt({32, 20});
    PlaceCoaster();
    Show("CoasterPlaced");
    TapElement(View::CoasterCustomizeView, "editTrackButton");
    Pass(1.5);
    Show("CoasterStation");
    LayTrack();
    Track().SelectNode(9);
    Pass(1);
    Show("CoasterNode");
    TapElement(View::CoasterBuilderHUDView, "addSpecialButton");
    Pass(1);
    Show("CoasterPieces");
    Back();
    TapElement(View::CoasterBuilderHUDView, "unselectNodeButton");
    TapElement(View::CoasterBuilderHUDView, "runTestButton");
    Pass(1);
    Tap();  // has seen enough
    PlayScript();
    Pass(1);
    Show("CoasterResults");
    TapElement(View::CoasterBuilderHUDView, "saveBlueprintButton");
    Pass(1);
    Show("CoasterBlueprints");
    TapElement(View::BlueprintSlotSelectionView, "closeButton");
    // The tile is asked of the coaster itself, so the tap hits it wherever PlaceCoaster put it.
    TapTile(Coaster().Entity().PositionInGrid());
    Pass(1);
    Show("CoasterPanel");
    TapElement(View::InfoPanel, "infoButton");
    Show("CoasterPanelStats");
}
// The TEST_P cases above run only once they are instantiated, which is done here.
ON_EACH_DEVICE(ScreensPicturesTest);

}  // namespace
}  // namespace Kelvane::Orvo
