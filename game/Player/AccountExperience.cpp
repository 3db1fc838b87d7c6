// How the account gathers experience, and what follows from a new level.
#include "engine/core/Later.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/LightSystem.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/LevelUpRewardManager.h"
#include "game/Player/PlayerLevel.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Simulation/SimulationManager.h"

namespace Kelvane::Orvo {

static constexpr int32_t REPORTED_LEVEL = 5;

// Levels may cost less than when the player was here last.
static const bool cheaperLevels = ParkStartUp::Add(ParkStage::Entered, 32, Parks::Own, [](ParkManager&) {
    if (Account::Instance()->WillPlayerLevelUp(0)) Account::Instance()->AddXP(0);
});

bool Account::WillPlayerLevelUp(int32_t xp) const {
    return !SystemManager::IsPlayingScenario() && playerLevel < PlayerLevel::GetMaxPlayerLevel() &&
           int64_t{record.playerExperience} + xp >= PlayerLevel::GetXpNeeded(playerLevel);
}

void Account::AddXP(int32_t xp) {
    const bool reachesLevel = WillPlayerLevelUp(xp);
    AddAndProcessXP(xp);
    if (reachesLevel) DispatchLevelUpEvents();
}
void Account::AddXPFromCustomerCare(int32_t xp) {
    const bool reachesLevel = WillPlayerLevelUp(xp);
    AddAndProcessXP(xp);
    if (!reachesLevel) return;
    PlayerLevel::GivePlayerLevelCurrencyReward(playerLevel);
    EventSystem::Dispatch<UIEvent::AddLevelEvent>(playerLevel);
}

// At the highest level it is kept: a later table may add levels.
void Account::AddAndProcessXP(int32_t xp) {
    if (SystemManager::IsPlayingScenario()) return;
    progressBefore = {playerLevel, record.playerExperience, PlayerLevel::GetXpNeeded(playerLevel)};
    int64_t experience = int64_t{record.playerExperience} + xp;
    while (playerLevel < PlayerLevel::GetMaxPlayerLevel() && experience >= PlayerLevel::GetXpNeeded(playerLevel))
        experience -= PlayerLevel::GetXpNeeded(playerLevel++);
    record.playerExperience = static_cast<int32_t>(std::min<int64_t>(experience, INT32_MAX));
    if (playerLevel > progressBefore.playerLevel) PostLevelUpActions();
    SaveAccount();
}

void Account::PostLevelUpActions() {
    // Levels that were passed over pay as well; the last one pays with its events.
    for (int32_t level = progressBefore.playerLevel + 1; level < playerLevel; ++level) PlayerLevel::GivePlayerLevelCurrencyReward(level);
    EventSystem::Dispatch<GameStateEvent::LevelUp>();
    if (Park* const park = Park::Instance(); park && playerLevel >= ParkConstants::MinPlayerLevelForDayAndNightCycles)
        park->GetLightSystem().SetDayNightCycleMode(true);
    if (SystemManager::IsInParkHub()) Set(&AccountSaveData::scenarioPlayerLevelUp, true);
    PlayerBasicInfo::Instance()->Save(false);
}

// All that the level brings is the player's before it is celebrated: the game may end, or the park be left, before its screen comes.
void Account::DispatchLevelUpEvents() {
    PlayerLevel::GivePlayerLevelCurrencyReward(playerLevel);
    if (record.levelOfNextPack == 0) record.levelOfNextPack = progressBefore.playerLevel + 1;
    LevelUpRewardManager::Instance().GivePacks();
    // All of it is uploaded, and with it what has brought the level: who is paid notes that only afterwards.
    engine::Later([] {
        SaveManager::Instance()->WriteQueue();
        SaveManager::Instance()->UploadSaves();
    });
    EventSystem::Dispatch<UIEvent::AddLevelEvent>(playerLevel);
    ReportLevel();
    if (playerLevel == REPORTED_LEVEL) EventSystem::Dispatch<ConversionValuesEvents::ReachedLevelFive>();
    if (SystemManager::IsPlayingMainPark()) EventSystem::Dispatch<ObjectiveEnum::PlayerLevel>(playerLevel);
}

void Account::ReportLevel() const {
    const SimulationManager* const simulation = SimulationManager::Instance();
    AnalyticsWrapper::SendEvent("playerLevelUp", {{"playerLevelUpLevel", playerLevel},
                                                  {"lvlUpPeepcount", ParkManager::GetCurrentPeepCount()},
                                                  {"lvlUpPeepHappiness", simulation ? SimulationManager::GetPeepsSatisfaction() : 0},
                                                  {"lvlUpParkValue", simulation ? simulation->GetParkValues().companyValue : uint64_t{0}}});
    AnalyticsWrapper::SendAppsFlyerEvent("playerLevelUp", {{"playerLevelUpLevel", std::to_string(playerLevel)}});
}

}  // namespace Kelvane::Orvo
