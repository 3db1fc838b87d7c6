/*
 * Sets up the services that screens of cards need, on top of the test of screens, with the
 * embedded tables and a loaded language. All the work is in Open, and SetUp only calls it with
 * defaults, so a derived fixture can open with other options or another language. Cards can be
 * looked up as soon as it returns, and Own puts them into the inventory.
 */
#pragma once
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {

// The main park's screens of cards, with the game's own tables and texts. The park itself stays closed.
class CardPark : public ScreenTest {
protected:
    void SetUp() override { Open({}); }
    void TearDown() override {
        system = nullptr;
        events = nullptr;
        ScreenTest::TearDown();
    }
    // This also runs the set-up of ScreenTest, so a fixture that calls it must not do that itself.
    void Open(engine::TestHost::Options options, Language language = Language::English) {
        ScreenTest::SetUp(std::move(options));
        events = EventSystem::Create({});
        system = engine::Make<SystemManager>();
        system->SetCurrentGameStatus(GameStatusEnum::MainPark);
        Account::Create();
        SeasonalManager::Create();
        ScenarioManager::Create();
        Wallet::Create();
        tables = std::make_shared<EmbeddedProvider>();
        texts = Localization::Create(tables, tables, nullptr, nullptr);
        texts->Initialize();
        texts->ChangeLanguage(language);
        // Loading a language goes on over several frames. Waiting here means that a test finds the
        // texts ready.
        PassUntil([this] { return !texts->IsLoadingLanguage(); });
        // The cards come before the inventory, which looks them up by name when it loads what is
        // owned.
        CardDatabase::CreateCardDatabase()->Initialize(*tables, *tables);
        CardInventory::Create()->Initialize();
    }
    // The name must be one from the loaded tables; unlike in CardGame, nothing here reports an
    // unknown one.
    static std::shared_ptr<OwnedCard> Own(const std::string& name, int32_t amount = 1, int32_t level = 1) {
        const auto owned = engine::Make<OwnedCard>(CardDatabase::GetCardByIdentificationName(name), amount, level);
        CardInventory::Instance()->AddCard(owned);
        return owned;
    }

    std::shared_ptr<EventSystem> events;
    std::shared_ptr<SystemManager> system;
    std::shared_ptr<EmbeddedProvider> tables;
    std::shared_ptr<Localization> texts;
};

}  // namespace Kelvane::Orvo
