/*
 * Gives tests a game whose cards come from small tables in memory instead of the real ones. SetUp
 * builds the services, but reads no cards; a test first puts its rows into the tables and then
 * calls OpenPark, which may be repeated after a change. The other helpers move the clock, start a
 * scenario, hand out cards and turn lists into text. They work on the game's shared instances, so
 * a test sees their effect through the static calls of the database and the inventory.
 */
#pragma once
#include "engine/core/Random.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/EngineTest.h"
#include "tests/game/GameDatabase/TestTables.h"

namespace Kelvane::Orvo {

// A game with cards from tables in memory, in the main park.
class CardGame : public EngineTest {
protected:
    // The services are made one after another, with the status set first and the backend installed
    // before the account loads. A derived fixture calls this before it fills the tables or opens a
    // park.
    void SetUp() override {
        EngineTest::SetUp();
        events = EventSystem::Create({});
        system = engine::Make<SystemManager>();
        system->SetCurrentGameStatus(GameStatusEnum::MainPark);
        // The backend runs inside the test and keeps its file in the host's data folder. It takes
        // the host's clock, so PassDays moves its time along with the game's.
        services::PlayFabClientAPI::Install(
            std::make_unique<services::EmbeddedPlayFab>(Host().DataFolder() + "/backend.db", [this] { return Host().UtcNow(); }));
        Account::Create()->LoadAccount();
        SeasonalManager::Create()->ReadTables(system->StaticGameDataProvider());
        ScenarioManager::Create();
        Wallet::Create();
        CardDatabase::CreateCardDatabase();
        CardInventory::Create()->Initialize();
        // A fixed seed makes the random draws the same in each run.
        engine::Random::Shared().Seed(1);
    }
    // The game's objects are let go while the engine beneath them still stands.
    void TearDown() override {
        system = nullptr;
        events = nullptr;
        EngineTest::TearDown();
    }
    // Clears the static lists as well as the bricks and modifiers, so nothing from an earlier
    // opening mixes with the new rows. The status must be set before, since it decides which
    // tables count.
    void OpenPark() {
        CardDatabase::Instance()->Dispose();
        CardDatabase::Instance()->NonStaticDispose();
        CardDatabase::Instance()->Initialize(tables, tables);
    }
    // The scenario starts at the present time, so days passed later count from this call.
    void PlayScenario() {
        system->SetCurrentGameStatus(GameStatusEnum::Scenario);
        ScenarioManager::Instance()->currentScenario = engine::Make<Scenario>();
        ScenarioManager::Instance()->currentScenario->startTime = TimeManager::Instance().GetDateTime();
    }
    // Sleep takes seconds, so 2 days are 172800. The frames after it let the game run with the new
    // time.
    void PassDays(double days) {
        Host().Sleep(days * 86400);
        Frames(2);
    }
    // An unknown name fails the test with that name, but the test goes on and gets null.
    static std::shared_ptr<BaseCardData> Card(const std::string& name) {
        auto card = CardDatabase::GetCardByIdentificationName(name);
        EXPECT_TRUE(card) << name;
        return card;
    }
    // The level goes into the card as it is, even one beyond the last, which SetLevel would not
    // allow.
    static std::shared_ptr<OwnedCard> Own(const std::string& name, int32_t amount, int32_t level = 1) {
        const auto owned = engine::Make<OwnedCard>(Card(name), amount, level);
        CardInventory::Instance()->AddCard(owned);
        return owned;
    }
    // Spaces stand only between the names, and an empty list gives an empty text.
    template <class T>
    static std::string Names(const std::vector<std::shared_ptr<T>>& cards) {
        std::string names;
        for (const auto& card : cards) names += (names.empty() ? "" : " ") + card->identificationName;
        return names;
    }

    std::shared_ptr<EventSystem> events;
    std::shared_ptr<SystemManager> system;
    // Rarities 1 to 4 have three levels each, and rarity 5 has no row. For a common card, level 2
    // costs 2 copies, 500 coins and 2 stamps, and level 3 takes 4 copies. Tests count on these
    // numbers.
    TestTables tables{
        {"CardPerRarity", R"({"rarity":1,"levelAmount":3,"goldValue":5,"maxStored":10},{"rarity":4,"levelAmount":3,"maxStored":10},
                             {"rarity":2,"levelAmount":3,"maxStored":10},{"rarity":3,"levelAmount":3,"maxStored":10})"},
        {"CommonCardParameter",
         R"({"level":2,"amountToMerge":2,"costToMerge":500,"xpGiven":7,"stampCost":2},{"level":3,"amountToMerge":4})"},
        {"RareCardParameter", "{\"level\":2},{\"level\":3}"},
        {"EpicCardParameter", "{\"level\":2},{\"level\":3}"},
        {"LegendaryCardParameter", "{\"level\":2},{\"level\":3}"}};
};

}  // namespace Kelvane::Orvo
