// Where the player is, how large the park there is, and which tables hold there.
#include <algorithm>

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/GameDatabase/EngagementParameterOverrideSystem.h"
#include "game/GameDatabase/LayeredProvider.h"
#include "game/GameDatabase/ParameterOverrideProvider.h"
#include "game/GameDatabase/WaterParkDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Park/BigParkConverter.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioDataProviders.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {
namespace {

// Both places are square, so one number answers for width and height alike.
constexpr int32_t WATER_PARK_SIZE = 64, CORP_CHALLENGE_SIZE = 32;

// False as long as there is no manager, so the static questions built on it can be asked before
// the start is done.
bool IsAt(GameStatusEnum status) { return SystemManager::IsInitialized() && SystemManager::Instance()->CurrentGameStatus() == status; }

}  // namespace

// The status being left moves into previousGameStatus: FriendParkVisit followed by MainPark makes
// IsBackFromVisiting true. Setting MainPark a second time overwrites that trace, as both fields
// then hold MainPark.
void SystemManager::SetCurrentGameStatus(GameStatusEnum status) { previousGameStatus = std::exchange(currentGameStatus, status); }

bool SystemManager::IsIn(Parks parks) {
    // Parks is a set of bits, where bit n stands for the status with the number n. With status 3
    // and parks 0b1010 the shift leaves 0b1, so the answer is true; with status 2 it leaves 0b10,
    // whose lowest bit is 0. Statuses have to stay below 32, or the shift is undefined.
    return IsInitialized() && (static_cast<uint32_t>(parks) >> static_cast<uint32_t>(Instance()->currentGameStatus) & 1U) != 0;
}
bool SystemManager::IsInParkHub() { return IsAt(GameStatusEnum::ParkHub); }
bool SystemManager::IsPlayingMainPark() { return IsAt(GameStatusEnum::MainPark); }
bool SystemManager::IsPlayingScenario() { return IsAt(GameStatusEnum::Scenario); }
bool SystemManager::IsVisitingFriendPark() { return IsAt(GameStatusEnum::FriendParkVisit); }
bool SystemManager::IsPlayingWaterPark() { return IsAt(GameStatusEnum::WaterPark); }
bool SystemManager::IsInCorpChallenge() { return IsAt(GameStatusEnum::CorpChallenge); }
// Answers by exclusion, unlike IsPlayingMainPark: it is also true in the hub, on a visit to a
// friend and before the manager exists.
bool SystemManager::IsMainPark() { return !IsPlayingScenario() && !IsPlayingWaterPark() && !IsInCorpChallenge(); }
bool SystemManager::IsBackFromVisiting() {
    return IsPlayingMainPark() && Instance()->previousGameStatus == GameStatusEnum::FriendParkVisit;
}
void SystemManager::ResetBackFromVisitFlag() {
    // Only the trace of the visit is overwritten; the current status stays as it is.
    if (IsInitialized()) Instance()->previousGameStatus = GameStatusEnum::MainPark;
}

bool SystemManager::IsDefaultView() const { return ViewRegistrar::IsNothingOpenBut(&ViewRecord::ofPark); }

// Not a mere question: each call also sends an event with the three facts that the answer is made
// from.
bool SystemManager::CanPlayMainPark() const {
    const bool hasBigPark = PlayerBasicInfo::Instance()->isPlayingBigPark;
    const bool isEnabled = BigParkConverter::IsFeatureActive();
    const RequirementPerFeatureManager* const requirements = RequirementPerFeatureManager::Instance();
    // Without a requirements manager the memory counts as insufficient.
    const bool hasMemory = requirements && requirements->MatchesMemoryRequirement(GameFeatureEnum::BigPark);
    AnalyticsWrapper::SendEvent(
        "biggerParkMainParkStatus",
        {{"biggerParkHasBigPark", hasBigPark}, {"biggerParkFeatureEnabled", isEnabled}, {"biggerParkMeetsDeviceRequirements", hasMemory}});
    // Feature and memory matter only to a player with a big park; lacking either one of them is
    // then enough for a no.
    return !hasBigPark || (isEnabled && hasMemory);
}

int32_t SystemManager::GetTargetParkWidth() const {
    // A played scenario brings its own size and goes before whatever the status says.
    if (const auto scenario = ScenarioManager::GetPlayedScenario()) return scenario->GetLevelSize().x;
    return IsPlayingWaterPark() ? WATER_PARK_SIZE : IsInCorpChallenge() ? CORP_CHALLENGE_SIZE : targetParkSize.x;
}
int32_t SystemManager::GetTargetParkHeight() const {
    if (const auto scenario = ScenarioManager::GetPlayedScenario()) return scenario->GetLevelSize().y;
    return IsPlayingWaterPark() ? WATER_PARK_SIZE : IsInCorpChallenge() ? CORP_CHALLENGE_SIZE : targetParkSize.y;
}

// ---- Game data: special tables on top of general ones, and what was replaced for this player on top of all

void SystemManager::BuildProviders() {
    // One set of overrides is shared by all the providers made here, so a replaced value is the
    // same in each of them.
    const auto overrides = EngagementParameterOverrideSystem::Create();
    const auto withOverrides = [&](std::shared_ptr<IGameDataProvider> source) {
        return std::make_shared<ParameterOverrideProvider>(std::move(source), overrides);
    };
    embeddedProvider = std::make_shared<EmbeddedProvider>();
    // Kept as a member because SetOnlineGameData exchanges its layers later;
    // staticGameDataProvider wraps this same object and so needs no rebuilding.
    updatedLayeredProvider = std::make_shared<LayeredProvider>(LayeredProvider::Layers{embeddedProvider},
                                                               LayeredProvider::NotFoundAction{this, &SystemManager::OnDataEntryNotFound});
    staticGameDataProvider = withOverrides(updatedLayeredProvider);

    const LayeredProvider waterPark({std::make_shared<WaterParkDataProvider>()});
    // Nothing lies beneath here, so an entry that the water park lacks isn't sought in the general
    // tables. The provider on the next line has the embedded ones at the bottom for that.
    waterParkDataProviderNoFallback = withOverrides(waterPark.CreateFromExpandBottom({}));
    waterParkDataProvider = withOverrides(waterPark.CreateFromExpandBottom({embeddedProvider}));

    // The order matters: the scenario's specific tables lie above those common to scenarios.
    const LayeredProvider scenario({std::make_shared<ScenarioSpecificDataProvider>(), std::make_shared<ScenarioCommonDataProvider>()});
    scenarioDataProviderNoFallback = withOverrides(scenario.CreateFromExpandBottom({}));
    scenarioDataProvider = withOverrides(scenario.CreateFromExpandBottom({embeddedProvider}));
}

void SystemManager::SetOnlineGameData(std::shared_ptr<IGameDataProvider> newer) {
    // Has to be noted before the move below, which leaves the pointer empty.
    const bool hasNewer = newer != nullptr;
    updatedLayeredProvider->SetProviders(hasNewer ? LayeredProvider::Layers{std::move(newer), embeddedProvider}
                                                  : LayeredProvider::Layers{embeddedProvider});
    // A null provider means going back to the embedded tables alone, without reloading texts and
    // events.
    if (!hasNewer) return;
    // Both reloads have to follow the change of layers, or they would read the former tables.
    Localization::Instance()->ReloadCurrentLanguage();
    AnalyticsWrapper::ReloadEventDatabase();
}

// Without one of the general tables the game can't go on.
void SystemManager::OnDataEntryNotFound(const engine::Type&, const std::string& dataKey) {
    CloseGame("error_database_problem", dataKey);
    AnalyticsWrapper::SendGameError(GameErrorCode::Database, dataKey);
}

IGameDataProvider& SystemManager::GameDataProvider() const {
    // BuildProviders must have run, as the pointers are dereferenced unchecked. The hub, visits
    // and corporation challenges share the general tables with the main park.
    return IsPlayingScenario() ? *scenarioDataProvider : IsPlayingWaterPark() ? *waterParkDataProvider : *staticGameDataProvider;
}
// Differs from GameDataProvider only in a scenario and in the water park; elsewhere both return
// the same provider.
IGameDataProvider& SystemManager::GameDataProviderNoFallback() const {
    return IsPlayingScenario()    ? *scenarioDataProviderNoFallback
           : IsPlayingWaterPark() ? *waterParkDataProviderNoFallback
                                  : *staticGameDataProvider;
}

}  // namespace Kelvane::Orvo
