/*
 * Draws the coaster challenge with its goals and next step, and passes button presses on to the
 * manager and other screens. Events merely mark the widget as old; OnUpdate then redraws it
 * through Refresh, which goes on to ShowGoals and ShowNextStep only if there is something to show.
 * Challenge, state and result are read anew from ChallengeManager at each redraw. With isInBuilder
 * set it shows less and claims by a detour through the missions screen.
 */
#include "game/Missions/ChallengeWidget.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterEditEINResultsView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Missions/MissionView.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/Views/ShopButton.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ChallengeGoalRow, name, wanted, reached, slash, met, unmet)
REFLECT(Kelvane::Orvo::ChallengeWidget, isInBuilder, content, title, picture, difficulty, timeLeft, newBadge, endsSoonMark, goals, reward,
        seeCollectionButton, buildOneButton, seeCoasterButton, claimButton, claimedMark, locked, lockedText, coasterPack)
REFLECT_OPERATIONS(Kelvane::Orvo::ChallengeWidget, UI_OpenCloseDetail, UI_BuildOne, UI_SeeCollection, UI_SeeCoaster, UI_ClaimRewards)

namespace Kelvane::Orvo {

void ChallengeGoalRow::Show(const ChallengeGoal& goal, bool isMeasured) {
    SetText(name, goal.name);
    SetText(wanted, goal.wanted);
    SetText(reached, goal.reached);
    // A goal without a reached text, such as the coaster type, shows no slash but still gets its
    // mark once the coaster is measured.
    SetShown(reached, !goal.reached.empty());
    SetShown(slash, !goal.reached.empty());
    SetShown(met, isMeasured && goal.isMet);
    SetShown(unmet, isMeasured && !goal.isMet);
}

void ChallengeWidget::OnEnabled() {
    if (Host().GetAbove<CoasterEditEINResultsView>()) isDetailed = false;  // the ratings come first
    EventSystem::Register<UIEvent, LocalizationEvent>(this);
    // Events are missed while the widget is disabled, so it redraws whenever it comes back.
    isOld = true;
}

void ChallengeWidget::OnDisabled() {
    EventSystem::UnregisterFromAll(this);
    // Having been shown counts as seen, and this is reported on leaving, so the badge for a new
    // challenge can stay while the widget is open. The manager may already be gone when the widget
    // is disabled.
    if (ChallengeManager::HasInstance()) ChallengeManager::Instance()->SetInProgress();
}

void ChallengeWidget::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == UIEvent::MissionsUpdated || gameEvent == LocalizationEvent::LanguageChanged) isOld = true;
}

void ChallengeWidget::OnUpdate() {
    // The flag is cleared before the redraw, so an event raised during Refresh leads to another
    // one in the next frame. Several events before an update cost one redraw.
    if (std::exchange(isOld, false)) Refresh();
}

void ChallengeWidget::Refresh() {
    const ChallengeManager* const manager = ChallengeManager::Instance();
    const auto challenge = manager && manager->State() != ChallengeState::None ? manager->GetCurrentChallenge() : nullptr;
    // In the builder the widget appears only for a coaster of the wanted type, and not after the
    // reward is claimed. Elsewhere a challenge is enough.
    const bool isShown = challenge && (!isInBuilder || (manager->Result().isOfType && manager->State() != ChallengeState::Claimed));
    SetShown(content, isShown);
    SetShown(locked, !challenge && !isInBuilder);
    if (manager) SetText(lockedText, Localization::Instance()->GetFormatted("view__coaster_challenge__come_back", manager->GetLevelMin()));
    // Everything below follows manager and challenge without a check; isShown guarantees that both
    // exist.
    if (!isShown) return;

    SetText(title, Localized(challenge->locId));
    const auto image = engine::Assets::Load<engine::Picture>(challenge->imageId);
    if (picture && image) picture->SetPicture(image);
    for (size_t i = 0; i < difficulty.size(); ++i) SetShown(difficulty[i], i < static_cast<size_t>(challenge->difficulty));
    if (const auto end = manager->GetEnd(); end && timeLeft) timeLeft->CountTo(*end);
    SetShown(endsSoonMark, manager->IsEndingSoon());
    SetShown(newBadge, manager->State() == ChallengeState::New);
    if (reward) reward->Show(challenge->GetReward());
    ShowGoals();
    ShowNextStep();
}

void ChallengeWidget::ShowGoals() {
    if (!goals) return;
    const ChallengeResult& result = ChallengeManager::Instance()->Result();
    // In the builder the goals start out folded or not by isDetailed, but their rows are filled
    // either way, so UI_OpenCloseDetail only has to show or hide them.
    SetShown(goals, !isInBuilder || isDetailed);
    goals->Clear();
    for (const ChallengeGoal& goal : result.goals)
        if (auto* const row = goals->Add<ChallengeGoalRow>()) row->Show(goal, result.isMeasured);
}

void ChallengeWidget::ShowNextStep() {
    const ChallengeManager& manager = *ChallengeManager::Instance();
    const auto card = manager.GetCoasterData();
    const bool isClaimed = manager.State() == ChallengeState::Claimed, isMet = manager.State() == ChallengeState::Resolved;
    // Without a card any coaster will do, so no parts are lacking and the build button is offered.
    const bool hasCoaster = manager.GetCoaster() != nullptr, lacksParts = card && card->IsCoasterIncompleted();
    SetShown(claimedMark, isClaimed);
    SetShown(claimButton, isMet);
    SetShown(seeCoasterButton, hasCoaster && !isMet && !isClaimed);
    // These two exclude each other: while there is no coaster, missing parts lead to the
    // collection, otherwise to building.
    SetShown(seeCollectionButton, !hasCoaster && lacksParts && !isClaimed);
    SetShown(buildOneButton, !hasCoaster && !lacksParts && !isClaimed);
    // The half-price pack takes precedence while the shop would show it. The usual one is the
    // fallback and has to pass the same test below.
    const auto pack = Shop::GetShopPackOfId(ShopOffers::COASTERS_HALF_PRICE), usual = Shop::GetShopPackOfId(ShopOffers::COASTERS);
    const auto offered = pack && Shop::Instance()->ShouldShowPack(*pack) ? pack : usual;
    SetShown(coasterPack, offered && !isClaimed && Shop::Instance()->ShouldShowPack(*offered));
    if (coasterPack && offered) coasterPack->Show(offered);
}

// ---- Its buttons

void ChallengeWidget::UI_OpenCloseDetail() {
    isDetailed = !isDetailed;
    SoundManager::Play(isDetailed ? &SoundBank::PopupOpen : &SoundBank::PopupClose);
    SetShown(goals, isDetailed);
    CoasterEditEINResultsView* const ratings = Host().GetAbove<CoasterEditEINResultsView>();
    // Outside the results view there are no ratings to make room for, and unfolding the goals is
    // all there is to do.
    if (!ratings) return;
    ratings->UI_CloseEINResultsMoreInfoButton();
    ratings->ShowEINResults(!isDetailed);  // which lie where the goals unfold
}

void ChallengeWidget::UI_BuildOne() {
    const auto card = ChallengeManager::Instance()->GetCoasterData();
    MissionView::CloseIfOpen();
    ParkEntitySelectionView::OpenAt(CategoryEnum::Attraction, SubCategoryEnum::Coaster, card ? card->filter : FilterEnum::None);
}

// Both buttons open the same selection; they differ only in when ShowNextStep shows them.
void ChallengeWidget::UI_SeeCollection() { UI_BuildOne(); }

void ChallengeWidget::UI_SeeCoaster() {
    const CoasterBrick* const coaster = ChallengeManager::Instance()->GetCoaster();
    // The coaster may have gone since the button was last drawn.
    if (!coaster) return;
    MissionView::CloseIfOpen();
    MainHUDView::ClearScreen();
    EventSystem::Dispatch<ParkEditorEvent::CoasterBuilderEnter>(engine::Shared(&coaster->Entity()));
}

// The reward flies to the counters of the main HUD, which the builder has hidden.
static engine::Task<> ClaimOutside() {
    // A free coroutine that touches nothing of the widget, since leaving the builder may end the
    // widget before the reward is paid.
    if (CoasterBuildingView* const builder = CoasterBuildingView::Shown()) builder->ValidateButtonPressed(true);
    co_await engine::NextFrame();
    MissionView::Open(MissionView::Tab::CoasterChallenge);
    co_await engine::Seconds(0.5f);
    // The manager is looked up again after the waits, as the park may have been left meanwhile. If
    // the challenge was claimed by then, ClaimRewards pays nothing.
    if (ChallengeManager::HasInstance()) ChallengeManager::Instance()->ClaimRewards(CameraUtils::ScreenCenter());
}

void ChallengeWidget::UI_ClaimRewards() {
    if (isInBuilder) return (void)CoroutineRunner::RunCoroutine(ClaimOutside());
    // The reward starts from its panel, or from the widget itself if it has none.
    ChallengeManager::Instance()->ClaimRewards((reward ? reward->Host() : Host()).Position());
}

}  // namespace Kelvane::Orvo
