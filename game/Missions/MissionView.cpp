/*
 * The screen with the missions on one tab and the coaster challenge on the other. Open asks for it
 * to be displayed and sends the wanted tab along as a number, which TransitionIn reads back. While
 * it is open, events only mark it as old, and OnUpdate then redraws rows and badges together.
 * TransitionOut ends the listening and marks the missions as seen.
 */
#include "game/Missions/MissionView.h"

#include "engine/scene/SceneObject.h"
#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/LocalizationTypes.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Missions/ChallengeWidget.h"
#include "game/Missions/MissionManager.h"
#include "game/Missions/MissionRow.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::MissionView, missionsTab, challengeTab, missionsPage, missions, doubleReward, challenge)
REFLECT_BASE(Kelvane::Orvo::MissionView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::MissionView, UI_CloseView)

namespace Kelvane::Orvo {

// Both features must be on, or the player gets a message. Outside the main park nothing happens,
// without a message.
void MissionView::Open(Tab tab) {
    const FeatureStateManager& features = FeatureStateManager::Instance();
    if (!features.IsFeatureActive(FeatureEnum::MissionSystem_UI) || !features.IsFeatureActive(FeatureEnum::MissionSystem_Logic))
        return FeatureStateManager::DisplayUnavailableFeatureErrorMessage();
    if (!SystemManager::IsPlayingMainPark()) return;
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    PeepThoughtBubbleComponent::DismissThoughtBubbleText();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::MissionView, .viewParameters = static_cast<int32_t>(tab)});
}

void MissionView::CloseIfOpen() { ModalPanelsManager::Instance()->CloseDisplay(View::MissionView); }

bool MissionView::TransitionIn(const engine::Data& data) {
    EventSystem::Dispatch<GameStateEvent::CleanUIGameState>();
    EventSystem::Register<UIEvent, LocalizationEvent>(this);
    if (missionsTab) missionsTab->SetOnSelectCategory({this, [this] { SelectTab(Tab::Missions); }});
    if (challengeTab) challengeTab->SetOnSelectCategory({this, [this] { SelectTab(Tab::CoasterChallenge); }});
    SetShown(challengeTab, ChallengeManager::IsChallengeTabVisible());
    SelectTab(data);
    // Comes after registering, so that a change raised here can reach this view, and before
    // OnUpdate, so that the first rows already show the refilled slots.
    if (MissionManager::HasInstance()) MissionManager::Instance()->UpdateMissions();
    OnUpdate();
    return BaseView::TransitionIn(data);
}

// The player may be on the way out of the park, and its missions gone.
void MissionView::TransitionOut(ViewTransitionComplete onOutComplete) {
    EventSystem::UnregisterFromAll(this);
    if (MissionManager::HasInstance()) MissionManager::Instance()->MarkAsSeen();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void MissionView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Redrawing is left to OnUpdate, so several changes in a row cost one redraw.
    if (gameEvent == UIEvent::MissionsUpdated || gameEvent == LocalizationEvent::LanguageChanged) isOld = true;
}

void MissionView::OnUpdate() {
    // The flag is cleared before drawing, not after. A change that arrives while the rows are
    // being built sets it again and is drawn next time instead of being lost.
    if (!std::exchange(isOld, false)) return;
    ShowMissions();
    ShowBadges();
}

void MissionView::SelectTab(const engine::Data& data) {
    const int32_t* const tab = data.As<int32_t>();
    // No number, another tab's number or a hidden challenge tab all lead to the missions.
    const bool isChallenge = tab && *tab == static_cast<int32_t>(Tab::CoasterChallenge) && ChallengeManager::IsChallengeTabVisible();
    SelectTab(isChallenge ? Tab::CoasterChallenge : Tab::Missions);
}

void MissionView::SelectTab(Tab tab) {
    selectedTab = tab;
    if (missionsTab) missionsTab->Refresh(tab == Tab::Missions, false);
    if (challengeTab) challengeTab->Refresh(tab == Tab::CoasterChallenge, false);
    SetShown(missionsPage, tab == Tab::Missions);
    SetShown(challenge, tab == Tab::CoasterChallenge);
}

void MissionView::ShowMissions() {
    SetShown(doubleReward, true);
    if (!missions || !MissionManager::HasInstance()) return;
    std::vector<MissionRow*> rows = missions->Rows<MissionRow>();
    size_t shown = 0;
    // Rows are reused from the top. The counter follows the missions drawn, not the slots, so an
    // empty slot or a claimed mission leaves no gap: A, none, B fills rows 0 and 1.
    for (const auto& mission : MissionManager::Instance()->Missions()) {
        if (!mission || mission->State() == MissionState::Closed) continue;
        // Only when the existing rows are used up: three missions on two rows add one.
        if (shown == rows.size()) rows.push_back(missions->Add<MissionRow>());
        rows[shown++]->Show(mission);
    }
    // What is left over from a longer list goes: with three rows and two missions, the third is
    // removed.
    for (; shown < rows.size(); ++shown) missions->Remove(*rows[shown]);
}

void MissionView::ShowBadges() {
    const MissionManager* const manager = MissionManager::Instance();
    const ChallengeManager* const challenges = ChallengeManager::Instance();
    const bool hasNews = challenges && (challenges->State() == ChallengeState::New || challenges->State() == ChallengeState::Resolved);
    // New and claimable missions are added up, so two new ones and one to claim show 3. The
    // challenge's badge only tells whether there is news.
    if (missionsTab && manager) missionsTab->UpdateRedBadgeUI(manager->GetNewCount() + manager->GetClaimableCount());
    if (challengeTab) challengeTab->UpdateRedBadgeUI(hasNews);
}

}  // namespace Kelvane::Orvo
