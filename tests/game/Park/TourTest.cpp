// A tour through every place and back. What the player has at home is the same, whatever is offered, told or given on the way.
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/BigParkPreviewView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "tests/game/Corporations/CorporationTest.h"
#include "tests/game/Park/Worth.h"

namespace Kelvane::Orvo {
namespace {

// Both tests run Begin once, then Enter and a way home for each place. The helpers return void
// because the ASSERT macros need that.
class TourTest : public CorporationTest {
protected:
    void PrepareServices() override {}  // the neighbours live

    // In the first week of a corporations' challenge, with something built, something in the box and all places open.
    void Begin() {
        hoursLater = -6.5 * 24;
        Open();
        Account::Instance()->playerLevel = 24;
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 500);
        Corporations().SetGroupId(Other{Player()}.Found("Night Owls"), true);
        constexpr Point PLACE{20, 12};
        // Both cards use the same place in turn: each is built and then boxed, which frees the
        // place for the next and at last for the merry-go-round, which stays. Hence a box count of
        // 2 below.
        for (const char* const card : {"Flat_Teacups", "Resto_BurgerStand"}) {  // the challenge's park has them too
            BuildAt(card, PLACE);
            ASSERT_TRUE(ParkEditor::Instance()->Placement().OnParkEntityRemoved(*EntityOf(card)));  // into the box
        }
        ASSERT_EQ(CardInventory::Instance()->GetTotalBoxCount(), 2);
        BuildAt("Flat_MerryGoRound", PLACE);
        PassCelebrations();
        Pass(5);
        CloseAll();
    }
    void Enter(GameStatusEnum place) {
        GoToHub();
        // The scenario has to be running before the hub can open its park, so it is started here
        // and opened below like the other places.
        if (place == GameStatusEnum::Scenario) ScenarioManager::Instance()->StartScenario(ScenarioType::ScenarioSmallBuildings);
        if (place == GameStatusEnum::BigParkPreview) {
            ParkHubManager::Instance()->OpenBigParkPreview();
            // The preview is a view over the hub and not opened through OpenFromHub, so its
            // arrival is awaited here.
            ASSERT_TRUE(PassUntil([] { return IsOpen(View::BigParkPreviewView); }));
        } else {
            OpenFromHub(place);
        }
        ASSERT_EQ(SystemManager::Instance()->CurrentGameStatus(), place);
        Pass(5);
    }
    void GoHome() {
        GoToHub();
        OpenFromHub();
        PassCelebrations();
        Pass(3);
        CloseAll();
    }
};

TEST_F(TourTest, LeavesEverythingAsItWas) {
    Begin();
    // Counted once, before the loop: each return is compared with the same start, so a small loss
    // on one trip also shows after the later ones.
    const Worth before = Worth::Count();
    for (const GameStatusEnum place :
         {GameStatusEnum::BigParkPreview, GameStatusEnum::WaterPark, GameStatusEnum::CorpChallenge, GameStatusEnum::Scenario}) {
        SCOPED_TRACE(engine::NameOf(place));
        Enter(place);
        for (const ShopPack& pack : SystemManager::Instance()->GameDataProvider().GetInstances<ShopPack>()) {
            // A pack not sold here, or without a card pack, gives null and passes. The others must
            // yield at least one card in this place.
            const auto cards = Shop::IsSoldHere(pack) ? CardPack::GetCardPackOfPackId(pack.articlePack) : nullptr;
            EXPECT_TRUE(!cards || CardPack::CreateCardPack(cards)->GetCardsCount() > 0) << pack.identificationName << " is empty here";
        }
        Picture("Tour_" + std::string(engine::NameOf(place)));
        GoHome();
        // Compare gives an empty text when nothing differs, so a failure prints the changed items
        // by name.
        EXPECT_EQ(Worth::Compare(before, Worth::Count()), "");
    }
}

// Each park has cards of its own, and a scenario's go with it, but not what was paid for.
TEST_F(TourTest, BringsHomeWhatWasBoughtAway) {
    Begin();
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 5000);
    for (const GameStatusEnum place : {GameStatusEnum::WaterPark, GameStatusEnum::Scenario}) {
        SCOPED_TRACE(engine::NameOf(place));
        // Counted anew for each place, since what was bought in the one before has already changed
        // what is at home.
        const Worth before = Worth::Count();
        Enter(place);
        for (const auto& pack : Shop::Instance()->GetShopPacks()) {
            // Only packs for tickets that the shop would show here are bought; the tickets added
            // above are there to pay for them.
            if (pack->priceType != CurrencyTypeEnum::Ticket || !Shop::Instance()->ShouldShowPack(*pack)) continue;
            engine::StartTask(PackPurchase::Ask(pack->identificationName));
            Pass(1);
            Picture("BoughtAway_" + pack->identificationName);
            TapElement(View::ShopDialogView, "buy");
            Pass(1);
            PassCelebrations();
            EXPECT_TRUE(Shop::IsPackPurchased(pack->identificationName)) << pack->identificationName;
        }
        std::map<std::string, int32_t> bought;
        // A card may be listed more than once, so copies are added up: entries of 1 and 2 for one
        // card make 3. Read before leaving, while the record still belongs to this stay.
        for (const auto& [card, copies] : Account::Instance()->GetRecord().boughtAway) bought[card] += copies;
        EXPECT_EQ(bought.empty(), place == GameStatusEnum::WaterPark);  // which has all of its cards from the start
        // Taken after buying and before leaving. The money at home must match this count and not
        // the earlier one, or the tickets spent would look like a loss.
        const Worth away = Worth::Count();
        EXPECT_LT(std::stoi(away.items.at("tickets")), std::stoi(before.items.at("tickets"))) << "nothing is sold here";
        GoToHub();
        // Ended from the hub, before home is opened, so the purchases must outlast the scenario
        // itself.
        if (place == GameStatusEnum::Scenario) ScenarioManager::Instance()->CancelScenario();
        OpenFromHub();
        PassCelebrations();
        for (const char* const money : {"coins", "tickets", "fame", "hearts"})
            EXPECT_EQ(Worth::Count().items.at(money), away.items.at(money)) << money;
        for (const auto& [card, copies] : bought) {
            const auto item = before.items.find("card " + card);
            // The text reads like "3 of level 2", and stoi stops after the leading number, so this
            // gives 3. A card not owned before counts as 0. With 2 copies bought, 5 are expected.
            const int32_t had = item == before.items.end() ? 0 : std::stoi(item->second);
            EXPECT_EQ(CardInventory::Instance()->GetOwnedCardById(card)->amount, had + copies) << card;
        }
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
