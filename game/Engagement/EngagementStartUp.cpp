// When the start-up makes what has to do with the engagement service.
#include "game/Core/Start/StartUp.h"
#include "game/Engagement/EngagementHandler.h"
#include "game/Engagement/EngagementPopupSystem.h"
#include "game/Engagement/EngagementRewardSystem.h"
#include "game/GameDatabase/EngagementParameterOverrideSystem.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {
namespace {

const bool made = StartUp::Add(LoadingStepId::InitializeOnlineConnectionDependentSystems, 7, [](SystemManager&) {
    EngagementParameterOverrideSystem::Instance()->Dispose();  // what was replaced for the player before
    const auto engagements = EngagementHandler::Create();
    engagements->SetParameterOverrideSystem(EngagementParameterOverrideSystem::Instance());
    engagements->SetPopupSystem(EngagementPopupSystem::Create(ModalPanelsManager::Instance()));
    const auto rewards = EngagementRewardSystem::Create(ModalPanelsManager::Instance());
    rewards->Load();
    engagements->SetRewardSystem(rewards);
});

}  // namespace
}  // namespace Kelvane::Orvo
