// When the start-up reads the settings and the tables.
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/ConditionProvider.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/GameDataManager.h"
#include "game/GameDatabase/Settings.h"
#include "game/GameDatabase/SettingsProvider.h"
#include "game/Loading/LoadingTipsDatabase.h"
#include "game/Scenario/RewardDatabase.h"
#include "game/Scenario/ScenariosDatabase.h"

namespace Kelvane::Orvo {
namespace {

void ReadScenarios(SystemManager& system) {
    ScenariosDatabase::InitScenarios(system.StaticGameDataProvider());
    RewardDatabase::InitRewards(system.StaticGameDataProvider());
}
void ReadConditions(SystemManager& system) { ConditionProvider::Create(system.GameDataProvider())->Initialize(); }

const bool downloaded = StartUp::Add(StartUpMoment::Initialization, 0, [](SystemManager&) { GameDataManager::Initialize(); });
const bool scenarios = StartUp::Add(StartUpMoment::Construction, 9, ReadScenarios);
const bool tables = StartUp::Add(StartUpMoment::Initialization, 10, [](SystemManager& system) {
    ReadConditions(system);
    LoadingTipsDatabase::InitializeDatabase(system.StaticGameDataProvider());
});
// Where there are newer tables they serve from here on, and what was read before is read again.
const bool newer = StartUp::Add(LoadingStepId::InitializeGameDatabaseOnlineProviders, 0, [](SystemManager& system) {
    const auto updatedTables = GameDataManager::UseUpdatedTables();
    system.SetOnlineGameData(updatedTables);
    if (!updatedTables) return;
    ReadScenarios(system);
    ReadConditions(system);
    LoadingTipsDatabase::ReadAgain(system.StaticGameDataProvider());
});

const bool settings = StartUp::Add(StartUpMoment::Initialization, 1, [](SystemManager&) { Settings::Create()->LoadSettings(); });

const bool device = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 1, [](SystemManager&) {
    SettingsProvider::Create();
    (void)SettingsProvider::Instance()->Initialize();  // without the file it has said so, and all settings are empty
});
const bool cards =
    StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 18, [](SystemManager&) { CardDatabase::CreateCardDatabase(); });

}  // namespace
}  // namespace Kelvane::Orvo
