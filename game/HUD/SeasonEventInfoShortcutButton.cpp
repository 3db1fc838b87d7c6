/*
 * Keeps the season's button up to date and opens the season's view when it is pressed. OnEnabled
 * and a choice of game events lead to RefreshDisplay, which sets picture, caption, countdown and
 * badge from the current season. Both the refresh and the press first ask IsSeasonEventActive; the
 * refresh relies on it before it uses SeasonalManager.
 */
#include "game/HUD/SeasonEventInfoShortcutButton.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DynamicPopups/DynamicPopupTypes.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/PeepView.h"
#include "game/L10N/Localization.h"
#include "game/L10N/TranslatableText.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonShorcutDisplayData.h"
#include "game/Seasonal/SeasonalEventInfoView.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalMiniGameManager.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(SeasonEventInfoShortcutButton, picture, caption, timer, notificationBadge)
REFLECT_BASE(SeasonEventInfoShortcutButton, HideableHUDElement)
REFLECT_OPERATIONS(SeasonEventInfoShortcutButton, UI_OpenSeasonEventInfoPanel)

bool SeasonEventInfoShortcutButton::IsSeasonEventActive() {
    // HasInstance has to come first, because the next condition dereferences the manager.
    return SeasonalManager::HasInstance() && SeasonalManager::Instance()->CurrentSeason() != FilterEnum::None &&
           ViewManager::Instance().IsRegistered(View::SeasonalEventView);
}

void SeasonEventInfoShortcutButton::OnCreated() {
    EventSystem::Register<LocalizationEvent, SeasonalEvent, SeasonalMiniGameEvent, GameplayEvent, DynamicPopupEvent>(this);
}
void SeasonEventInfoShortcutButton::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Registration covers whole groups, so the events that matter are picked here. Of the
    // mini-game group each event counts, of the others just the named ones.
    if (gameEvent == LocalizationEvent::LanguageChanged || gameEvent == SeasonalEvent::SeasonUpdated ||
        gameEvent == GameplayEvent::TenMinutesPassed || gameEvent == GameplayEvent::MissionCompleted ||
        gameEvent == DynamicPopupEvent::OnViewClosed || gameEvent.Is<SeasonalMiniGameEvent>())
        RefreshDisplay();
}

// Needs an existing SeasonalManager, which RefreshDisplay has checked before it calls this.
int32_t SeasonEventInfoShortcutButton::GetNotificationsCount() {
    const SeasonalManager& seasons = *SeasonalManager::Instance();
    const SeasonalEventMilestoneTracker* const milestones = seasons.EventMilestoneTracker();
    size_t count = milestones ? milestones->GetUnclaimed(RewardTrack::Free).size() : 0;
    // Rewards of the paid track count only for a player with a season pass.
    if (milestones && Account::Instance()->HasSeasonPass()) count += milestones->GetUnclaimed(RewardTrack::Paid).size();
    // The video and the finished search add at most 1 each: three unclaimed rewards and a video to
    // watch give 4.
    return static_cast<int32_t>(count) + seasons.CanWatchSeasonalAd() + SeasonalMiniGameManager::IsRewardWaiting();
}

void SeasonEventInfoShortcutButton::RefreshDisplay() {
    // In the hub or without an active event nothing is touched, and the button keeps its last
    // look.
    if (!IsSeasonEventActive() || SystemManager::IsInParkHub()) return;
    ShowLook();
    const SeasonRun& season = SeasonalManager::Instance()->Current();
    SetShown(timer, !season.isOrdered);  // no date ends that one
    if (timer) timer->CountTo(season.end);
    if (notificationBadge) notificationBadge->RefreshTextValue(GetNotificationsCount());
}

// A season without a row of its own looks as the template has it.
void SeasonEventInfoShortcutButton::ShowLook() {
    const auto rows =
        SystemManager::Instance()->GameDataProvider().GetNonNullInstances<SeasonShorcutDisplayData>("SeasonMainHUDShortcutDisplay");
    // Finds the first row of the season. The result points into `rows`, which is therefore a named
    // variable and has to outlive it.
    const auto row = std::ranges::find(rows, SeasonalManager::Instance()->CurrentSeason(), &SeasonShorcutDisplayData::season);
    if (row == rows.end()) return;
    // What is set is the id on the TranslatableText beside the label, not the wording. Rows
    // without showBanner leave the caption alone.
    if (auto* const text = caption ? caption->Host().Get<TranslatableText>() : nullptr; text && row->showBanner)
        text->SetLocalizedStringId(row->bannerTextStringID);
    const auto icon = engine::Assets::Load<engine::Picture>(row->seasonIconPath);
    // The picture in place stays when the new one can't be loaded; the caption has been set by
    // then.
    if (!icon) return DebugTools::LogError("Season Icon {0} was not found", row->seasonIconPath);
    if (picture) picture->SetPicture(icon);
}

void SeasonEventInfoShortcutButton::UI_OpenSeasonEventInfoPanel() {
    for (const int32_t view : {View::PeepView, View::InfoPanel}) ViewManager::Instance().CloseIfOpen(view);
    // The event can end while the button is still to be seen. A press then withdraws the button
    // and opens nothing.
    if (!IsSeasonEventActive()) return SetWantsToBeEnabled(false);
    SeasonalEventInfoView::Show();
}

}  // namespace Kelvane::Orvo
