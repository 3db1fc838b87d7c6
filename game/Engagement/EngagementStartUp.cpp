// When the start-up makes what has to do with the engagement service.
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Engagement/EngagementHandler.h"
#include "game/Engagement/EngagementPopupSystem.h"
#include "game/Engagement/EngagementRewardSystem.h"

namespace Kelvane::Orvo {
namespace {

const bool popups = StartUp::Add(StartUpMoment::Construction, 7, [](SystemManager& system) {
    system.engagementPopupSystem = engine::Make<EngagementPopupSystem>(system.modalPanelsManager);
});

// Belongs to one login, so the player's return brings a new one.
const bool handler = StartUp::Add(LoadingStepId::InitializeOnlineConnectionDependentSystems, 7, [](SystemManager& system) {
    if (system.engagementHandler) system.engagementHandler->Dispose();
    system.engagementHandler = engine::Make<EngagementHandler>();
    system.engagementHandler->SetParameterOverrideSystem(system.engagementParameterOverrideSystem);
    system.engagementHandler->SetPopupSystem(system.engagementPopupSystem);
    system.engagementHandler->SetRewardSystem(system.engagementRewardSystem);  // none at the first start
});

const bool rewards = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 15, [](SystemManager& system) {
    system.engagementRewardSystem = engine::Make<EngagementRewardSystem>(system.modalPanelsManager);
    system.engagementHandler->SetRewardSystem(system.engagementRewardSystem);
});

}  // namespace
}  // namespace Kelvane::Orvo
