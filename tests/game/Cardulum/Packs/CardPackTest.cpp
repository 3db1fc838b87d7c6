/*
 * Tests how card packs are filled from their rows and what opening one gives the player. The tests
 * write small tables of cards and packs as JSON, load them with OpenPark and then draw packs by
 * their id, so the tables must be filled before that call. Weights, forced cards, multipliers,
 * totals and seasons are checked with numbers that can be worked out by hand, and the shown odds
 * by drawing thousands of packs. The last test uses the game's own data in place of such tables.
 */
#include "game/Cardulum/Packs/CardPack.h"

#include "engine/core/Format.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Missions/MissionTypes.h"
#include "game/Player/PlayerLevel.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "tests/game/Cardulum/Cards/CardGame.h"

using namespace Kelvane::Orvo;

class CardPackTest : public CardGame {
protected:
    // Packs are loaded after the base has opened the park. A test may change the tables and call
    // this again to start over with other rows.
    void OpenPark() {
        CardGame::OpenPark();
        CardPack::LoadCardPackDatabase(tables);
    }
    // Draws a pack in one go, so it has to be complete on return. The checks are EXPECT and not
    // ASSERT because googletest allows ASSERT just in functions that return nothing; after a
    // failure the drawing goes on.
    static std::shared_ptr<CardPack> Draw(const std::string& id) {
        const auto row = CardPack::GetCardPackOfPackId(id);
        EXPECT_TRUE(row) << id;
        const auto pack = CardPack::CreateCardPack(row);
        EXPECT_TRUE(pack->generated);
        return pack;
    }
    // Name and amount are joined without a gap, so two copies of Legendary0 read "Legendary02 ".
    static std::string ContentOf(const CardPack& pack) {
        std::string content;
        for (const auto& card : pack.GetCards()) content += card.entityData->identificationName + std::to_string(card.amount) + " ";
        return content;
    }
    // Of 100 copies in 10,000 packs as many are of a rarity as the row says, give or take one.
    static void ExpectOdds(const CardPack& row) {
        std::map<CardRarityEnum, double> copies;
        double all = 0;
        for (int i = 0; i < 10000; ++i)
            for (const auto& card : Draw(row.identificationName)->GetCards()) {
                // Copies are counted, not entries: a card that comes three times in a pack adds 3
                // here and 3 to the sum.
                copies[card.entityData->cardRarity] += card.amount;
                all += card.amount;
            }
        const std::pair<CardRarityEnum, float> shown[]{{CardRarityEnum::Common, row.commonRate},
                                                       {CardRarityEnum::Rare, row.rareRate},
                                                       {CardRarityEnum::Epic, row.epicRate},
                                                       {CardRarityEnum::Legendary, row.legendaryRate},
                                                       {CardRarityEnum::Special, row.specialRate}};
        // A rarity that was never drawn is created by the lookup with 0 copies, so a row that
        // promises it by more than the tolerance fails too.
        for (const auto& [rarity, rate] : shown)
            EXPECT_NEAR(copies[rarity] * 100 / all, rate, 1) << row.identificationName << ": " << engine::ToText(rarity);
    }
    // `count` rides of one rarity, named after it.
    static std::string Rides(const std::string& rarity, int number, int count, const std::string& more) {
        // The name is made of the text and a counter, the rarity comes from the number alone:
        // ("Epic", 2, 1) gives one row, Epic0 with cardRarity 2. Doubled braces are how the format
        // string writes single ones.
        std::string rows;
        for (int i = 0; i < count; ++i)
            rows += (i ? "," : "") + engine::Format(R"({{"identificationName":"{0}{1}","isIn":true,"cardRarity":{2},"cardType":5,{3}}})",
                                                    rarity, i, number, more);
        return rows;
    }
};

// What a card weighs: without a season, in one, and in that season's own pack.
TEST_F(CardPackTest, WeighsWhatThePlayerCanHave) {
    tables["ParkEntityRides"] = R"({"identificationName":"A","isIn":true,"weight":10},{"identificationName":"B","isIn":true,"weight":30},
        {"identificationName":"Locked","isIn":true,"weight":40,"levelUnlock":5},{"identificationName":"Xmas","isIn":true,"weight":5,"seasonal":19},
        {"identificationName":"Never","isIn":true})";
    OpenPark();
    const auto weights = [](const CardPack* pack) {
        std::string text;
        for (const char* name : {"A", "B", "Locked", "Xmas", "Never"}) text += std::to_string(Card(name)->GetWeight(pack)) + " ";
        return text;
    };
    CardPack xmas;
    xmas.season = FilterEnum::Xmas;
    // Locked asks for level 5 and Xmas for its season, so both weigh nothing. A and B grow from 10
    // and 30 to 15 and 45, which keeps them at one to three.
    EXPECT_EQ(weights(nullptr), "15 45 0 0 0 ");
    // In the season's own pack just the season's card counts, and it takes the whole 60 that A and
    // B shared before.
    EXPECT_EQ(weights(&xmas), "0 0 0 60 0 ");
    EXPECT_EQ(weights(nullptr), "15 45 0 0 0 ") << "nothing stays of the other pack";
    SeasonalManager::Instance()->SetCurrentSeason(FilterEnum::Xmas);
    // In the season its card joins the others; A and B give up some weight but stay at one to
    // three, 13 to 39.
    EXPECT_EQ(weights(nullptr), "13 39 0 9 0 ");
    SeasonalManager::Instance()->SetCurrentSeason(FilterEnum::None);
    Account::Instance()->playerLevel = 5;
    // With Locked within reach, the three cards weigh what their rows say.
    EXPECT_EQ(weights(nullptr), "10 30 40 0 0 ");
    tables["ParkEntityRides"] = R"({"identificationName":"A","isIn":true,"weight":7})";
    OpenPark();
    // Weights worked out for the earlier cards mustn't outlive the new table: A is alone now and
    // has the 7 of its row.
    EXPECT_EQ(Card("A")->GetWeight(nullptr), 7) << "other cards, other weights";
}

TEST_F(CardPackTest, HasWhatItsRowAsksFor) {
    tables["ParkEntityRides"] = Rides("Common", 1, 3, R"("weight":100)") + "," + Rides("Epic", 2, 1, R"("weight":100)") + "," +
                                Rides("Legendary", 3, 1, R"("weight":0)");
    tables["ParkEntityColor"] = R"({"identificationName":"Red","isIn":true,"weight":1,"cardType":4,"levelUnlock":9},
                                   {"identificationName":"Blue","isIn":true,"weight":1,"cardType":4})";
    tables["CardPackData"] = R"(
        {"identificationName":"Forced","forcedCommon":4,"fillerWeightCommon":1,"multiplierCommon":2,"total":8},
        {"identificationName":"TooMuch","forcedEpic":1,"multiplierEpic":1,"fillerWeightEpic":1,"forcedCommon":3,"fillerWeightCommon":1,"multiplierCommon":3,"total":4},
        {"identificationName":"Gift","forcedCardId":["Legendary0","Nowhere"],"multiplierLegendary":2,"total":2},
        {"identificationName":"Pack_Colors","forcedColor":1},
        {"identificationName":"Nothing","forcedEpic":1,"fillerWeightEpic":1,"total":1},{"identificationName":"Forced"})";
    // Rows are counted from one, and the sixth uses the id of the first again. The error has to be
    // announced before OpenPark, which loads the table. The first row stays in force, as the 8
    // cards below show.
    ExpectError("CardPackData.json, row 6: Forced");
    OpenPark();
    // Four forced draws of 2 copies make the 8, and there are just three common cards to spread
    // them over.
    EXPECT_EQ(Draw("Forced")->GetTotalCards(), 8);
    EXPECT_EQ(Draw("Forced")->GetCardsCount(), 3) << "the fourth draw brings more of the same";
    const auto tooMuch = Draw("TooMuch");
    // The row forces 1 epic and 3 times 3 common copies, 10 in all, for a total of 4. The 6 too
    // many are taken from the common ones, which leaves 3 of them beside the epic.
    EXPECT_EQ(tooMuch->GetTotalCards(), 4);
    EXPECT_EQ(tooMuch->GetCardById("Epic0")->amount, 1) << "common cards go first";
    // A card forced by its id comes although its weight is 0, with the 2 copies of its rarity's
    // multiplier. The id that no card has is passed over.
    EXPECT_EQ(ContentOf(*Draw("Gift")), "Legendary02 ");
    EXPECT_EQ(Draw("Pack_Colors")->GetCardsCount(), 2);
    // The row has no multiplier for epic cards, and still the pack reaches its total.
    EXPECT_EQ(Draw("Nothing")->GetTotalCards(), 1);

    const auto pack = Draw("Nothing");
    // Asked for five, it removes the one there is and returns how many really went.
    EXPECT_EQ(pack->RemoveCardsOfRarity(CardRarityEnum::Epic, 5), 1);
    EXPECT_EQ(pack->GetTotalCards(), 0);
    const auto unknown = CardPack::CreateCardPack(CardPack::GetCardPackOfPackId("Unknown"));
    // An id without a row gives a pack that never counts as generated, not a failure.
    EXPECT_FALSE(unknown->generated);
}

TEST_F(CardPackTest, IsDrawnOverSeveralFrames) {
    tables["ParkEntityRides"] = Rides("Common", 1, 40, R"("weight":100)");
    tables["CardPackData"] =
        R"({"identificationName":"Large","forcedCommon":20,"multiplierCommon":1,"fillerWeightCommon":1,"maxFillerAmount":9,"total":25})";
    OpenPark();
    const auto pack = engine::Make<CardPack>();
    pack->Generate(CardPack::GetCardPackOfPackId("Large"), true);
    // The first cards are there when Generate returns; the other 21 come from the coroutine while
    // frames pass.
    EXPECT_EQ(pack->GetCardsCount(), 4);
    EXPECT_TRUE(PassUntil([&] { return pack->generated; }, 2));
    // Entries are counted here, and 25 entries for a total of 25 copies mean that no card was
    // drawn twice.
    EXPECT_EQ(pack->GetCardsCount(), 25);
    EXPECT_FALSE(pack->generateCoroutine.IsRunning());
}

TEST_F(CardPackTest, PaysForCopiesThatThePlayerCantUse) {
    struct Missions final : engine::Object, IEventObserver {
        std::string heard;
        void HandleEvent(const Event& event, const engine::Data& data) override {
            // Surplus copies turn into coins, which may be reported as well. Coins are left out,
            // so the text holds what was said about cards and packs.
            if (event == ObjectiveEnum::GatherCoins) return;
            heard += event.Name() + " ";
            if (const auto card = data.As<ObjectiveCardData>()) heard += std::to_string(card->amount) + " ";
        }
    };
    const auto missions = engine::Make<Missions>();
    EventSystem::Register<ObjectiveEnum>(missions.get());
    tables["ParkEntityRides"] = Rides("Common", 1, 1, R"("weight":1)");
    OpenPark();
    CardPack pack;
    pack.AddCard(Card("Common0"), 20);
    pack.OpenPack(true, *CardInventory::Instance());
    // Of 20 copies 16 are kept and 4 are turned into 20 coins, 5 for each.
    EXPECT_EQ(Card("Common0")->ownedCard->amount, 16);
    EXPECT_TRUE(pack.GetCards().front().isNew);
    EXPECT_EQ(pack.totalConvertedCoins, 20u);
    EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Coin), 20u);
    // Opening a pack tells the observers nothing yet; the events arrive in later frames. Code that
    // reacts to them can't count on having run when OpenPack returns.
    EXPECT_EQ(missions->heard, "");
    Frames(3);
    // The 20 are the copies that came, including the 4 that became coins.
    EXPECT_EQ(missions->heard, "ObjectiveEnum.AcquireCard 20 ObjectiveEnum.AcquireCardType ObjectiveEnum.OpenPack ");
    CardPack another;
    another.AddCard(Card("Common0"), 1);
    another.OpenPack(true, *CardInventory::Instance());
    EXPECT_FALSE(another.GetCards().front().isNew) << "though it is still at its first level and was never built";
}

// The odds that the shop shows: of 100 cards so many of each rarity.
TEST_F(CardPackTest, KeepsTheOddsThatItShows) {
    tables["ParkEntityRides"] = Rides("Common", 1, 12, R"("weight":1000)") + "," + Rides("Rare", 4, 6, R"("weight":1000)") + "," +
                                Rides("Epic", 2, 4, R"("weight":1000)") + "," + Rides("Legendary", 3, 2, R"("weight":1000)") + "," +
                                Rides("Xmas", 1, 4, R"("weight":1000,"seasonal":19)") + "," +
                                Rides("XmasEpic", 2, 1, R"("weight":1000,"seasonal":19)");
    // The weight of a rarity is that of its cards: 12 * 4, 6 * 4, 4 * 5 and 2 * 4 of 100.
    tables["CardPackData"] = R"(
        {"identificationName":"One","fillerWeightCommon":4,"fillerWeightRare":4,"fillerWeightEpic":5,"fillerWeightLegendary":4,"multiplierCommon":1,
         "multiplierRare":1,"multiplierEpic":1,"multiplierLegendary":1,"maxFillerAmount":1,"total":1,"commonRate":48,"rareRate":24,"epicRate":20,"legendaryRate":8},
        {"identificationName":"Sure","forcedRare":1,"fillerWeightCommon":4,"fillerWeightRare":4,"fillerWeightEpic":5,"fillerWeightLegendary":4,"multiplierCommon":3,
         "multiplierRare":1,"total":4,"forcedCommon":1,"commonRate":75,"rareRate":25},
        {"identificationName":"Season","season":19,"fillerWeightCommon":1,"fillerWeightEpic":1,"multiplierCommon":1,"multiplierEpic":1,"maxFillerAmount":1,
         "total":1,"commonRate":80,"epicRate":20})";
    OpenPark();
    // In the first row a single card is drawn by weight. The second forces 3 common copies and 1
    // rare one, hence 75 and 25. The third has four common cards and one epic of equal weight to
    // choose from, hence 80 and 20.
    for (const auto& row : CardPack::CardPackDatabase()) {
        ExpectOdds(*row);
        // Two truths are compared, so it holds both ways: a seasonal pack has nothing but cards of
        // its season, and the other packs have none of them.
        for (const auto& card : Draw(row->identificationName)->GetCards())
            EXPECT_EQ(card.entityData->seasonal == FilterEnum::Xmas, row->season == FilterEnum::Xmas);
    }
    SeasonalManager::Instance()->SetCurrentSeason(FilterEnum::Xmas);
    int seasonal = 0;
    // A hundred draws keep chance out of it: if one card in ten were seasonal, none would turn up
    // in about 3 of 100,000 runs.
    for (int i = 0; i < 100; ++i) seasonal += Draw("One")->GetCards().at(0).entityData->seasonal == FilterEnum::Xmas;
    EXPECT_GT(seasonal, 0) << "they come in their season";
}

// The game's own packs, for a player who may have all cards and has none yet.
TEST_F(CardPackTest, FillsAllPacksOfTheGame) {
    IGameDataProvider& provider = system->GameDataProvider();
    const auto features = provider.GetNonNullInstances<FeatureState>();
    FeatureStateManager::Instance().Initialize(provider, {features.begin(), features.end()});
    PlayerLevel::LoadPlayerLevelDatabase(provider);
    // The highest level is known only after the level table has been loaded, and the level has to
    // be set before packs are drawn for it.
    Account::Instance()->playerLevel = PlayerLevel::GetMaxPlayerLevel();
    CardDatabase::Instance()->Initialize(provider, system->GameDataProviderNoFallback());
    CardPack::LoadCardPackDatabase(provider);
    // Without this check an empty database would pass, as the loop would have nothing to do.
    ASSERT_FALSE(CardPack::CardPackDatabase().empty());
    for (const auto& row : CardPack::CardPackDatabase()) {
        const float multiplier = PlayerLevel::GetCardAmountMultiplierForPlayerLevel(row.get(), -1);
        // The total of the row grows with the player's level and is rounded up: 5 cards at a
        // multiplier of 1.5 are 7.5, so 8 must come.
        EXPECT_EQ(Draw(row->identificationName)->GetTotalCards(), std::ceil(multiplier * static_cast<float>(row->total)))
            << row->identificationName;
    }
}
