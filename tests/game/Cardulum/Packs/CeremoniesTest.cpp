// What the player sees when cards come. The cards themselves are the player's before.
#include "game/Cardulum/Packs/CardCeremonies.h"

#include <algorithm>
#include <functional>
#include <map>
#include <numeric>

#include "engine/animation/Animator.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/sound/SoundMixer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/CardPackScenery.h"
#include "game/Cardulum/Views/CardParent.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Missions/MissionView.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

// Common ground for the ceremony tests: what the player owns is compared apart from what the
// screen shows, since cards are given before their ceremony begins. Owned takes a snapshot, and
// the other helpers let the ceremony appear or touch it.
class CeremoniesTest : public EditorTest {
protected:
    using Copies = std::map<std::string, int32_t>;
    static Copies Owned() {
        Copies copies;
        for (const auto& card : CardInventory::Instance()->Cards()) copies[card->entityData->identificationName] = card->amount;
        return copies;
    }
    // The earlier snapshot is passed by value and raised by the gain; a card not owned before
    // starts at 0. Whole maps are compared, so a card that changed without being named fails as
    // well. With 2 teacups before and 4 gained, 6 must be there and the rest as it was.
    static void ExpectGain(Copies before, const Copies& gained, const std::string& when) {
        for (const auto& [name, amount] : gained) before[name] += amount;
        EXPECT_EQ(Owned(), before) << when;
    }
    static float MusicVolume() { return engine::Assets::Load<engine::SoundMixer>("Sounds/Mixer")->Volume("musicVolume"); }
    bool PassUntilShown() {
        return PassUntil([] { return IsOpen(View::CeremonyView); }, 20);
    }
    // Touches the middle of the screen and runs frames until the touch has been played, so the
    // caller can look at its effect right away.
    void Tap() {
        Host().Tap({640, 360});
        while (Host().HasScript()) Frames();
    }
};

// It may never draw the end of the pouch's fall.
TEST_F(CeremoniesTest, APackFallsIntoPlaceOnASlowDeviceToo) {
    // Five frames a second: the 1.6 seconds below are just 8 steps, and the fall may end between
    // two of them.
    secondsAFrame = 0.2;
    Open();
    GivePack({{"Flat_Teacups", 4}});
    ASSERT_TRUE(PassUntilShown());
    Pass(1.6);
    const auto pouches = engine::SceneWorld::Get().FindAll<CardPackScenery>();
    ASSERT_FALSE(pouches.empty());
    // The animated part is compared with the scenery that holds it. If the last position of the
    // fall were left out, the two heights would differ.
    const engine::SceneObject& foil = pouches.front()->Host().GetBelow<engine::Animator>()->Host();
    EXPECT_NEAR(foil.Rect()->WorldRect().Center().y, pouches.front()->Rect()->WorldRect().Center().y, 10);
}

TEST_F(CeremoniesTest, APackIsOpenedByTouches) {
    Open();
    Account::Instance()->playerLevel = 20;
    const Copies before = Owned();
    const Copies cards{
        {"Flat_GoldenCarousel", 1}, {"Flat_GrandWheel", 2}, {"Flat_BooManor", 3}, {"Flat_Teacups", 4}, {"Trophy_AllJunior", 1}};
    const auto pack = GivePack(cards);
    ExpectGain(before, cards, "before anything is seen");
    // Read while it is quiet, before the ceremony turns the music down; at the end the volume must
    // be back at this very value.
    const float loud = MusicVolume();
    ASSERT_TRUE(PassUntilShown());
    Pass(0.25);
    EXPECT_LT(MusicVolume(), loud) << "it steps back";
    Picture("PackFalls");
    Pass(1.3);
    Picture("PackTrembles");
    Tap();
    Pass(0.2);
    Picture("PackTorn");
    Pass(0.25);
    Picture("PackCardsFly");
    Pass(1);
    Picture("PackFan");
    // One touch for each entry, not for each copy: there are 5 cards here, though their copies add
    // up to 11.
    for (int i = 0; i < pack->GetCardsCount(); ++i) {
        Tap();
        Pass(0.9);
        Picture("PackCard" + std::to_string(i) + "a");
        Pass(1.1);
        Picture("PackCard" + std::to_string(i) + "b");
    }
    Tap();
    Pass(1.5);
    Picture("PackRecap");
    TouchCelebration();
    EXPECT_FALSE(IsOpen(View::CeremonyView));
    EXPECT_EQ(MusicVolume(), loud);
    ExpectGain(before, cards, "afterwards");
}

TEST_F(CeremoniesTest, APackOfTheChallengeLeadsBackToIt) {
    Open();
    Account::Instance()->playerLevel = 20;
    Pass(1);
    MissionView::Open(MissionView::Tab::CoasterChallenge);
    Pass(1);
    Reward reward;
    reward.AddCardPacks("CardPack_02");
    // The position of the touch is given along with the reward, here the middle of the screen.
    reward.Give(RewardOrigin::Reward, engine::Vector3(640, 360, 0));  // touched there
    ASSERT_TRUE(PassUntilShown());
    PassCelebrations();
    Pass(1);
    const auto* const missions = ViewManager::Instance().GetActiveView<MissionView>(View::MissionView);
    ASSERT_TRUE(missions);
    // It isn't enough that the missions are open again: the tab that the player came from has to
    // be selected too.
    EXPECT_EQ(missions->SelectedTab(), MissionView::Tab::CoasterChallenge);
}

// Whatever comes between, each card arrives once.
TEST_F(CeremoniesTest, NothingThatInterruptsThemCostsOrDoublesACard) {
    Open();
    const struct {
        const char* name;
        // Tells whether the interruption itself gives cards. If so, the inventory may grow while
        // it happens; if not, it must stay as it was.
        bool bringsCards;
        std::function<void()> happens;
    } interruptions[] = {{"another pack", true,
                          [&] {
                              GivePack({{"Flat_SkySwings", 2}});
                          }},
                         {"a new level", true, [] { Account::Instance()->AddXP(PlayerLevel::GetXpNeeded(Account::GetPlayerLevel())); }},
                         {"the way to the map and back", false, [this] { GoToHub(), OpenFromHub(); }},
                         {"the closed window", false, [this] { Reopen(); }}};
    for (const auto& interruption : interruptions) {
        SCOPED_TRACE(interruption.name);
        // Taken anew in each round, as the cards of the earlier rounds stay with the player.
        const Copies before = Owned(), cards{{"Flat_BooManor", 3}, {"Flat_Teacups", 4}};
        GivePack(cards);
        ExpectGain(before, cards, "at once");
        ASSERT_TRUE(PassUntilShown());
        Pass(1.5);
        // Taken in the middle of the ceremony, so that a change can be blamed on the interruption
        // and not on the pack.
        const Copies shown = Owned();
        interruption.happens();
        const Copies after = Owned();
        if (!interruption.bringsCards) {
            EXPECT_EQ(after, shown);
        }
        PassCelebrations();
        // Whatever is shown after the interruption must not be given a second time, so the numbers
        // stay as they were right after it.
        EXPECT_EQ(Owned(), after);
    }
}

// The window was closed, or the phone lay in a pocket.
TEST_F(CeremoniesTest, CardsThatTheGameHadNoTimeToShowComeAfterTheNextStart) {
    Open();
    seesFirstPack = true;
    // Waits until the park is gone and then until it is back. With the second wait alone the old
    // park, which may still be there just after the call, would pass for the new one.
    const auto loadAgain = [this] {
        SystemManager::Instance()->ReloadGame();
        ASSERT_TRUE(PassUntil([] { return !Park::IsCurrentlyInPark(); }));
        ASSERT_TRUE(PassUntil(&Park::IsCurrentlyInPark));
    };
    const std::function<void()> starts[]{[this] { Reopen(); }, loadAgain};
    for (const auto& start : starts) {
        GivePack({{"Flat_BooManor", 3}});
        // The second pack is given before the first has been seen, so after the start both are
        // still owed to the player.
        GivePack({{"Flat_Teacups", 4}});
        ASSERT_TRUE(PassUntilShown());
        Pass(1.5);
        const Copies owned = Owned();
        start();
        ASSERT_TRUE(PassUntilShown());
        Pass(1);
        Picture("PackUnseen");
        Tap();
        Pass(1);
        const auto cards = engine::SceneWorld::Get().FindAll<CardParent>();
        // Two cards show at once: what was left of both packs comes together in one ceremony, a
        // single entry for the 3 copies and another for the 4.
        EXPECT_EQ(std::ranges::count_if(cards, [](const CardParent* card) { return card->Host().IsActiveInScene(); }), 2);
        PassCelebrations();
        EXPECT_EQ(Owned(), owned);
    }
    Reopen();
    // Once seen, the cards are struck off. The check waits its full time and nothing may appear.
    EXPECT_FALSE(PassUntilShown()) << "they come again";
}

// The water park has cards of its own.
TEST_F(CeremoniesTest, CardsThatTheGameHadNoTimeToShowWaitForTheParkThatHasThem) {
    Open();
    GoToHub();
    OpenFromHub(GameStatusEnum::WaterPark);
    GivePack({{CardInventory::Instance()->Cards().front()->entityData->identificationName, 2}});
    EXPECT_TRUE(Account::Instance()->GetRecord().unseenCards.empty()) << "the main park hasn't got them";
    // Gets the ceremony of the water park's own pack out of the way, so it can't be taken for the
    // one expected at the end.
    PassCelebrations();
    // Written straight into the record while the player is in the water park, as if the main park
    // had left a card unseen. Starting again there mustn't use the entry up, because the ceremony
    // is expected in the main park.
    Account::Instance()->Set(&AccountSaveData::unseenCards, {{"Flat_MerryGoRound", 1}});
    Reopen();
    GoToHub();
    seesFirstPack = true;
    OpenFromHub();
    EXPECT_TRUE(PassUntilShown());
}

TEST_F(CeremoniesTest, APackWaitsUntilTheBuildingInTheHandIsPlaced) {
    Open();
    Build("Prop_OakTree");
    GivePack({{"Flat_Teacups", 2}, {"Flat_SkySwings", 1}});
    Pass(3);
    // The pack has had three seconds and still holds back, since the tree is in the player's hand.
    EXPECT_FALSE(IsOpen(View::CeremonyView));
    // Giving the tree up frees the way just as placing it would; the pack then comes without
    // another call.
    Press("cancelButton");
    EXPECT_TRUE(PassUntilShown());
    PassCelebrations();
}

TEST_F(CeremoniesTest, ARecapShowsWhatCameAndThenThePackInIt) {
    Open();
    const auto pack = engine::Make<CardPack>();
    pack->AddCard(CardDatabase::GetCardByIdentificationName("Flat_Teacups"), 3);
    pack->OpenPack(true, *CardInventory::Instance());
    // Read after the pack was opened, because surplus copies can turn into coins and would blur
    // the comparison below.
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    // These amounts are for show: the 12,500 coins appear in the recap and the balance stays the
    // same.
    EventSystem::Dispatch<UIEvent::PurchaseRecapStarted>(RecapCeremonyParameters{.packs = {pack},
                                                                                 .money = {{CurrencyTypeEnum::Coin, 12500},
                                                                                           {CurrencyTypeEnum::Ticket, 20},
                                                                                           {CurrencyTypeEnum::Heart, 3},
                                                                                           {CurrencyTypeEnum::StampRare, 2}},
                                                                                 .xp = 40});
    ASSERT_TRUE(PassUntilShown());
    Tap();  // too early to mean it
    Pass(0.5);
    EXPECT_TRUE(IsOpen(View::CeremonyView));
    Pass(3);
    Picture("Recap");
    Tap();
    Pass(2);
    Picture("RecapThenPack");
    EXPECT_TRUE(CardCeremonies::Instance().IsShowing()) << "the pack follows";
    PassCelebrations();
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins) << "who asks for a recap has paid out already";

    Reward{.money = {{CurrencyTypeEnum::Coin, 500}}}.Give(RewardOrigin::Reward);
    // Here the reward pays by itself, and does so before its recap appears.
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins + 500);
    ASSERT_TRUE(PassUntilShown());
    Pass(2.5);
    Picture("RecapOfCoins");
    PassCelebrations();
}

// A grown player has a dozen friends, each morning.
TEST_F(CeremoniesTest, WhatManyFriendsSendIsOpenedAsOnePack) {
    Open();
    // Adds up the copies of all cards, so the difference of two calls is what came in between.
    const auto countCards = [] {
        const Copies copies = Owned();
        return std::transform_reduce(copies.begin(), copies.end(), 0, std::plus(), [](const auto& card) { return card.second; });
    };
    const int32_t before = countCards();
    Reward reward;
    reward.AddCardPacks("Pack_Friend", 12);
    reward.Give(RewardOrigin::Gift);
    ASSERT_TRUE(PassUntilShown());
    Pass(1);
    std::string texts;
    for (const auto* const label : engine::SceneWorld::Get().FindAll<engine::Label>()) texts += label->GetText() + "\n";
    // The count is looked for as a label of its own, with a line break on both sides. Otherwise
    // "36 cards" would also be found in "136 cards".
    EXPECT_NE(texts.find("\n" + std::to_string(countCards() - before) + " cards\n"), std::string::npos) << texts;
    // Twelve packs were given, but no second one waits behind the first.
    EXPECT_FALSE(CardCeremonies::Instance().IsPackNext());
}

// ---- Cards that are neither bought nor drawn

TEST_F(CeremoniesTest, GiftsComeOnce) {
    Open();
    CardInventory* inventory = CardInventory::Instance();
    inventory->GivePhotoBoothCard(true);
    inventory->GivePhotoBoothCard(true);
    // A second call finds the card owned and adds no copy.
    EXPECT_EQ(inventory->GetOwnedCardById("Utilities_PhotoBooth")->amount, 1);

    const std::string skins[] = {"Prop_OakTree", "Flat_SkySwings", "Skin_OfAnotherPark"};
    Account::Instance()->AddScenarioCardsToGive(skins);
    inventory->GiveSkinCards();
    inventory->GiveSkinCards();
    EXPECT_EQ(inventory->GetOwnedCardById("Flat_SkySwings")->amount, 1);
    // The two skins that this park has are given and leave the list. The third has no card here
    // and stays for a park that has it, so calling twice neither loses nor doubles one.
    EXPECT_EQ(Account::Instance()->GetRecord().scenarioCardsToGive, std::vector<std::string>{"Skin_OfAnotherPark"});
    PassCelebrations();

    const Copies before = Owned();
    CardInventory::GiveMonthlyVIPPack(false, false);
    // The pack's cards are drawn, so the test compares the inventory before and after and names no
    // card.
    const Copies after = Owned();
    EXPECT_NE(after, before);
    CardInventory::GiveMonthlyVIPPack(false, true);
    EXPECT_EQ(Owned(), after) << "forced once at the most";
    Reopen();
    CardInventory::GiveMonthlyVIPPack(false, false);
    // That this month's pack was given has to be remembered beyond the session, or each start
    // would bring another.
    EXPECT_EQ(Owned(), after) << "one a month";
    // No month has more than 31 days, so 32 days lead into another one from whatever day the test
    // runs on.
    Host().Sleep(32 * 86400);
    Pass(1);
    CardInventory::GiveMonthlyVIPPack(false, false);
    const Copies later = Owned();
    EXPECT_NE(later, after);
    Host().Sleep(32 * 86400);
    Pass(1);
    CardInventory::GiveMonthlyVIPPack(false, false);
    // No start lies between this pack and the last, so the change of month must be noticed while
    // the game runs.
    EXPECT_NE(Owned(), later) << "the game has stayed open";
}

}  // namespace
}  // namespace Kelvane::Orvo
