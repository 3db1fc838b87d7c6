/*
 * Shows short notices in the HUD one after another. Tell puts them in a queue and starts ShowAll
 * if it isn't running; that coroutine waits for a free screen, shows the first notice, and removes
 * it when its time is over. The notice on show stays at the front of the queue meanwhile, so a tap
 * or Forget ends it simply by taking it out.
 */
#include "game/Player/TaskNotice.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/HUD/CollapsibleMenu.h"
#include "game/HUD/MainHUDView.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ScreenTurns.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::TaskNoticeBubble, bubble, picture, title, text, progressText, progress, reward)
REFLECT_OPERATIONS(Kelvane::Orvo::TaskNoticeBubble, UI_Tapped)

namespace Kelvane::Orvo {

static TaskNoticeBubble* OfHUD() {
    const MainHUDView* const hud = MainHUDView::Instance();
    // Inactive ones count too, so a notice can be queued while the bubble is hidden.
    return hud ? hud->Host().GetBelow<TaskNoticeBubble>(engine::Inactive::Include) : nullptr;
}

void TaskNoticeBubble::Tell(TaskNotice notice) {
    TaskNoticeBubble* const hud = OfHUD();
    // Drops a notice that is already waiting or was the last one shown. As lastId outlives the
    // showing, A can't follow itself, but after A and B another A is let in.
    if (!hud || notice.id == hud->lastId || std::ranges::find(hud->waiting, notice.id, &TaskNotice::id) != hud->waiting.end()) return;
    const auto isNews = [](const TaskNotice& one) { return !one.isReminder; };
    if (notice.isReminder && std::ranges::any_of(hud->waiting, isNews)) return;
    // News drives out reminders, and a reminder isn't let in while news waits, so the queue never
    // holds both kinds. If a reminder on show is removed here, ShowAll finds it no longer first
    // and hides it.
    if (!notice.isReminder) std::erase_if(hud->waiting, std::not_fn(isNews));
    hud->waiting.push_back(std::move(notice));
    // One coroutine serves the whole queue, so a notice added while it runs is reached by its
    // loop.
    if (!hud->showing.IsRunning()) hud->showing = CoroutineRunner::RunCoroutine(hud->ShowAll());
}

void TaskNoticeBubble::Forget(const std::string& id) {
    if (TaskNoticeBubble* const hud = OfHUD()) std::erase_if(hud->waiting, [&](const TaskNotice& notice) { return notice.id == id; });
}
void TaskNoticeBubble::ForgetAll() {
    if (TaskNoticeBubble* const hud = OfHUD()) hud->waiting.clear();
}

void TaskNoticeBubble::UI_Tapped() {
    if (waiting.empty()) return;
    // Copied, since pop_front destroys the notice that holds it. The notice is gone before the
    // call, so the callback finds the queue without it.
    const auto onTapped = waiting.front().onTapped;
    waiting.pop_front();
    onTapped();
}

// Its buttons are hidden wherever something else has the screen, and a menu unrolls where it stands.
bool TaskNoticeBubble::HasScreen() const {
    return Host().IsActiveInScene() && !CollapsibleMenu::IsAnyOpen() && ScreenTurns::IsFree(Turn::Notice);
}

// Not under a finger, nor under a warning, which has the same place.
bool TaskNoticeBubble::CanBegin() const {
    return HasScreen() && !InputSystem::HasOngoingOnScreenInput() && !ViewManager::Instance().IsActiveView(View::GameWarningMessageView);
}

engine::Task<> TaskNoticeBubble::ShowAll() {
    while (!waiting.empty()) {
        co_await engine::Until([this] { return waiting.empty() || CanBegin(); });
        // The wait also ends when the queue is emptied, and front() needs an entry.
        if (waiting.empty()) break;
        lastId = waiting.front().id;
        Show(waiting.front());
        // News ends at the least time; a reminder stays REMINDER_SECONDS longer, and in that
        // stretch any touch ends it. Were the two constants 4 and 6, a reminder begun at 100 could
        // be touched away from 104 on and would end at 110.
        const float least = engine::Clock::Time() + SECONDS, end = waiting.front().isReminder ? least + REMINDER_SECONDS : least;
        const auto isFirst = [this] { return !waiting.empty() && waiting.front().id == lastId; };
        // A finger may be on its way to what has been there until now.
        auto* const touches = Host().Get<engine::CanvasGroup>();
        if (touches) touches->SetCatchesTouches(false);
        co_await engine::Seconds(SECONDS_ASIDE);
        if (touches) touches->SetCatchesTouches(true);
        co_await engine::Until([=, this] {
            const float now = engine::Clock::Time();
            return now >= end || !isFirst() || !HasScreen() || (now >= least && InputSystem::HasOngoingOnScreenInput());
        });
        SetShown(bubble, false);
        // After a tap or Forget the front is already another notice, which popping without this
        // test would lose. One cut short because the screen was taken is removed as well and
        // doesn't come back.
        if (isFirst()) waiting.pop_front();
    }
}

void TaskNoticeBubble::Show(const TaskNotice& notice) {
    SetTextOrHide(title, notice.title);
    SetTextOrHide(text, notice.text);
    SetShown(picture, notice.picture != nullptr);
    if (picture) picture->SetPicture(notice.picture);
    SetShown(progress, !notice.progressText.empty());
    SetText(progressText, notice.progressText);
    if (progress) progress->SetProgressBarFill(notice.progress);
    SetShown(reward, !notice.reward.IsEmpty());
    // Without a plain reward, the same reward is passed for both.
    if (reward) reward->Show(notice.reward, notice.plainReward.IsEmpty() ? notice.reward : notice.plainReward);
    // Comes after the filling, so the contents of the notice before aren't seen.
    SetShown(bubble, true);
    if (notice.sound) SoundManager::Play(notice.sound);
}

}  // namespace Kelvane::Orvo
