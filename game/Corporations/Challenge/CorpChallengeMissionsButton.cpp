/*
 * Shows a button for the challenge's missions while stars can be earned and corporations are
 * unlocked, and counts on its badge the missions to claim. OnEnabled subscribes Refresh to both
 * the challenge service and the mission manager, so a change in either redraws it. A tap checks
 * again before it opens the missions, since things may have changed since the last Refresh.
 */
#include "game/Corporations/Challenge/CorpChallengeMissionsButton.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Corporations/Challenge/CorpChallengeMissionManager.h"
#include "game/Corporations/Challenge/CorpChallengeMissionView.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Corporations/CorporationManager.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpChallengeMissionsButton, displayContent, notificationBadge)
REFLECT_OPERATIONS(CorpChallengeMissionsButton, UI_OpenMissions)

void CorpChallengeMissionsButton::OnEnabled() {
    if (CorpChallengeService::HasInstance()) CorpChallengeService::Instance()->onChanged.Add({this, &CorpChallengeMissionsButton::Refresh});
    if (const auto missions = CorpChallengeMissionManager::Instance())
        missions->onChanged.Add({this, &CorpChallengeMissionsButton::Refresh});
    // The callbacks tell only of later changes, so the present state has to be drawn here.
    Refresh();
}

void CorpChallengeMissionsButton::Refresh() {
    const bool isOn = CorpChallengeService::HasInstance() && CorpChallengeService::Instance()->IsEarning();
    SetShown(displayContent, isOn && CorporationManager::AreCorporationsUnlocked());
    if (isOn && notificationBadge)
        notificationBadge->RefreshTextValue(CorpChallengeMissionManager::Instance()->GetClaimableMissionsCount());
}

void CorpChallengeMissionsButton::UI_OpenMissions() {
    if (!FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::Corporation_Challenge_Missions))
        return FeatureStateManager::DisplayUnavailableFeatureErrorMessage();
    if (!CorpChallengeService::CheckUsable()) return;
    // The screen closes only after both checks, so a refused tap leaves it open.
    if (BaseView* const screen = Host().GetAbove<BaseView>()) screen->Close();
    ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::CorpChallengeMissionView});
}

}  // namespace Kelvane::Orvo
