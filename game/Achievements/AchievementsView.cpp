/*
 * Shows the achievements of one filter as rows, with a tab for each active filter. Open asks for
 * the screen with a filter, and TransitionIn takes that filter and registers for events. Events
 * and tab changes merely set isOld; OnUpdate then rebuilds tabs and rows from the manager, so
 * several changes in a frame cost one rebuild. Tabs and rows are reused where possible.
 */
#include "game/Achievements/AchievementsView.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/Achievements/AchievementFilter.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Achievements/AchievementRow.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/LocalizationTypes.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ModalPanelsManager.h"

REFLECT(Kelvane::Orvo::AchievementsView, tabs, achievements)
REFLECT_BASE(Kelvane::Orvo::AchievementsView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::AchievementsView, UI_CloseView)

namespace Kelvane::Orvo {

void AchievementsView::Open(AchievementFilterEnum filter) {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    PeepThoughtBubbleComponent::DismissThoughtBubbleText();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::AchievementsView, .viewParameters = filter});
}

// Goes by the order of the achievements' table: the first active one in progress that has a statue
// decides the tab. Without any, the Park tab opens.
void AchievementsView::OpenAtTrophies() {
    const AchievementManager& manager = *AchievementManager::Instance();
    const auto isOpenTrophy = [&](const AchievementData& one) {
        return one.IsActive() && manager.GetStatue(one) && manager.GetProgress(one).state == AchievementState::InProgress;
    };
    const auto found = std::ranges::find_if(manager.Achievements(), isOpenTrophy);
    Open(found == manager.Achievements().end() ? AchievementFilterEnum::Park : found->filter);
}

bool AchievementsView::TransitionIn(const engine::Data& data) {
    // Opening at the trophies, the badges and the rows all read from the manager, so the screen
    // does not open without one.
    if (!AchievementManager::HasInstance()) return Refuse();
    EventSystem::Dispatch<GameStateEvent::CleanUIGameState>();
    EventSystem::Register<AchievementEvents, LocalizationEvent>(this);
    const auto* const filter = data.As<AchievementFilterEnum>();
    currentFilter = filter ? *filter : AchievementFilterEnum::Park;
    // isOld starts as true, so a new screen is filled here, before the base class begins its
    // transition.
    OnUpdate();
    return BaseView::TransitionIn(data);
}

void AchievementsView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Comes before the base class's transition, so that no event reaches the screen while it is
    // leaving.
    EventSystem::UnregisterFromAll(this);
    BaseView::TransitionOut(std::move(onOutComplete));
}

// The kind of event does not matter: new progress and a changed language both lead to the same
// rebuild.
void AchievementsView::HandleEvent(const Event&, const engine::Data&) { isOld = true; }

void AchievementsView::OnUpdate() {
    // The flag is cleared before the rebuild, not after it, so a change that arrives meanwhile is
    // kept for the next update.
    if (!std::exchange(isOld, false) || !AchievementManager::HasInstance()) return;
    ShowTabs();
    ShowAchievements();
}

static std::shared_ptr<engine::Picture> GetTabPicture(AchievementFilterEnum filter) {
    // Indexed by the filter's number, so the order must follow AchievementFilterEnum: None takes
    // the first name, Coaster as 2 takes RideCoaster, MixedScenario as 7 takes Globe. The
    // remainder keeps a number beyond the table inside it: 8 would take the first name again.
    constexpr const char* NAMES[]{"Achievements", "ParkValue", "RideCoaster",   "Feature_Office",
                                  "CardPack",     "Social",    "Feature_Wheel", "Globe"};
    return engine::Assets::Load<engine::Picture>(std::string("UI/Pictures/") + NAMES[static_cast<size_t>(filter) % std::size(NAMES)]);
}

void AchievementsView::ShowTabs() {
    if (!tabs) return;
    for (const AchievementFilter& row : SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<AchievementFilter>()) {
        if (!row.isActive) continue;
        // The first access makes an empty entry, and the tab created below is stored through this
        // reference. Later calls find it and renew just its name, selection and badge.
        engine::Ref<CategoryButton>& tab = tabOf[row.filter];
        if (!tab) {
            tab = tabs->Add<CategoryButton>();
            tab->SetImage(GetTabPicture(row.filter));
            tab->SetOnSelectCategory({this, [this, filter = row.filter] { SelectTab(filter); }});
        }
        // Set again on each rebuild, so that a change of language reaches tabs that already exist.
        tab->SetName(GetStringForAchievementFilter(row.filter));
        tab->Refresh(row.filter == currentFilter, false);
        tab->UpdateRedBadgeUI(AchievementManager::Instance()->GetClaimableCount(row.filter));
    }
}

void AchievementsView::SelectTab(AchievementFilterEnum filter) {
    currentFilter = filter;
    // Removes the old rows at once; the new filter's rows follow with the next OnUpdate.
    if (achievements) achievements->Clear();  // the list begins at its top again
    isOld = true;
}

void AchievementsView::ShowAchievements() {
    if (!achievements) return;
    // A local list of the rows, used from the front. With 5 rows and 3 achievements, three rows
    // are filled anew and two are removed; with 7 achievements, two rows are added. Rows that stay
    // keep their place, so the list does not jump when just progress has changed.
    std::vector<AchievementRow*> rows = achievements->Rows<AchievementRow>();
    size_t shown = 0;
    for (const AchievementData* const achievement : AchievementManager::Instance()->GetShown(currentFilter)) {
        if (shown == rows.size()) rows.push_back(achievements->Add<AchievementRow>());
        rows[shown++]->Show(*achievement);
    }
    for (; shown < rows.size(); ++shown) achievements->Remove(*rows[shown]);
}

}  // namespace Kelvane::Orvo
