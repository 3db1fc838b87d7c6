// When the start-up makes what has to do with the engagement service.
#include "game/Core/Start/StartUp.h"
#include "game/Engagement/EngagementHandler.h"
#include "game/Engagement/EngagementPopupSystem.h"
#include "game/Engagement/EngagementRewardSystem.h"
#include "game/GameDatabase/EngagementParameterOverrideSystem.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {
namespace {

const bool popups =
    StartUp::Add(StartUpMoment::Construction, 7, [](SystemManager&) { EngagementPopupSystem::Create(ModalPanelsManager::Instance()); });

// Belongs to one login, so the player's return brings a new one.
const bool handler = StartUp::Add(LoadingStepId::InitializeOnlineConnectionDependentSystems, 7, [](SystemManager&) {
    if (EngagementHandler::HasInstance()) EngagementHandler::Instance()->Dispose();
    const auto engagements = EngagementHandler::Create();
    engagements->SetParameterOverrideSystem(EngagementParameterOverrideSystem::Instance());
    engagements->SetPopupSystem(EngagementPopupSystem::Instance());
    engagements->SetRewardSystem(EngagementRewardSystem::Instance());  // none at the first start
});

const bool rewards = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 15, [](SystemManager&) {
    EngagementHandler::Instance()->SetRewardSystem(EngagementRewardSystem::Create(ModalPanelsManager::Instance()));
});

}  // namespace
}  // namespace Kelvane::Orvo
