/*
 * Shows the event's ranking for this week or the previous one. Choosing a tab does two things:
 * ShowWeek fills in at once what the manager knows by itself, and Load asks the backend for two
 * lists, the best and the players around this one. Show puts the first list on the board and keeps
 * both, so that ShowOthers can switch between them without asking again. Closing leads back to the
 * choice of games.
 */
#include "game/MiniGames/Event/MiniGameEventLeaderboardView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/L10N/Localization.h"
#include "game/MiniGames/MiniGameEventLeaderboardDescriptions.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Social/Friends/LeaderboardList.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/HelpPanel.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT_ENUM(Kelvane::Orvo::MiniGameEventManager::Week, Current, Previous)

namespace Kelvane::Orvo {

REFLECT(MiniGameEventLeaderboardView, tabButtons, title, gameIcon, eventTimer, board, loading, noResults, howToTakePart, playButton)
REFLECT_BASE(MiniGameEventLeaderboardView, BaseView)
REFLECT_OPERATIONS(MiniGameEventLeaderboardView, UI_SelectWeek, UI_Play, UI_ShowHelp, UI_CloseView)

using Week = MiniGameEventManager::Week;

void MiniGameEventLeaderboardView::Open() {
    if (MiniGameEventManager::HasInstance())
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::MiniGameEventLeaderboardView});
}

void MiniGameEventLeaderboardView::TransitionIn() {
    BaseView::TransitionIn();
    // The board gets its callbacks before UI_SelectWeek starts to fill it.
    if (board) {
        board->prizeOf = &GetPrize;
        board->onOwnRowPressed = {this, &MiniGameEventLeaderboardView::ShowOthers};
    }
    // When the countdown ends, ShowWeek runs again and finds the event closed: the timer then
    // tells that it is over, and the play button goes.
    if (eventTimer) eventTimer->onOver.Add({this, &MiniGameEventLeaderboardView::ShowWeek});
    UI_SelectWeek(Week::Current);
}

void MiniGameEventLeaderboardView::UI_SelectWeek(Week newWeek) {
    week = newWeek;
    ShowWeek();
    // The old question must stop first, or its late answer could put the other week's ranking
    // under the new tab.
    loadingTask.Stop();
    loadingTask = StartTask(Load(week));
}

void MiniGameEventLeaderboardView::ShowWeek() {
    const MiniGameEventManager* const event = MiniGameEventManager::Instance();
    if (!event) return;
    const bool isOpen = week == Week::Current && event->HasAnActiveEvent();
    const MiniGameTypeEnum game = event->GetFeaturedGame(week);
    // A tab's place in the list has to match the value of Week: 0 is the current week, 1 the
    // previous one.
    for (size_t i = 0; i < tabButtons.size(); ++i) tabButtons[i]->Refresh(i == static_cast<size_t>(week), false);
    SetText(title, MiniGamesManager::GetName(game));
    if (gameIcon) gameIcon->SetPicture(MiniGamesManager::GetPicture(game));
    if (eventTimer && isOpen) eventTimer->CountTo(event->GetEnd());
    if (eventTimer && !isOpen) eventTimer->ShowText(Localized("minigames__over"));
    SetShown(playButton, isOpen);
}

engine::Task<> MiniGameEventLeaderboardView::Load(Week shownWeek) {
    if (board) board->Clear();
    SetShown(loading, true);
    SetShown(noResults, false);
    SetShown(howToTakePart, false);
    // The pause stands in the loop's step, so the first try comes at once and each later one after
    // 3 seconds. The manager is fetched anew for every try, as it may be gone after a wait; the
    // loop then ends.
    for (const MiniGameEventManager* event = nullptr; (event = MiniGameEventManager::Instance()); co_await engine::RealSeconds(3)) {
        Coroutine<Leaderboard> best([&](auto done, auto failed) { event->AskTop(shownWeek, {done, failed}); });
        Coroutine<Leaderboard> aroundPlayer([&](auto done, auto failed) { event->AskAroundPlayer(shownWeek, {done, failed}); });
        co_await best;
        co_await aroundPlayer;
        // Both lists have to come from the same try. If one fails, both are asked for again.
        if (best.HasSucceeded() && aroundPlayer.HasSucceeded()) co_return Show(best.SuccessResult(), aroundPlayer.SuccessResult());
    }
}

void MiniGameEventLeaderboardView::Show(Leaderboard best, Leaderboard aroundPlayer) {
    const std::string player = SocialPlatformsManager::GetPlayerPlayfabId();
    // The player's name is replaced in both lists, since either can be on the board. Entries are
    // matched by id, so Find below still works.
    for (Leaderboard* const list : {&best, &aroundPlayer})
        for (LeaderboardEntry& entry : list->entries)
            if (entry.playerId == player) entry.name = Localized("minigames__you");
    const LeaderboardEntry* const own = aroundPlayer.Find(player);
    // A score of 0 is not taking part here: the player then gets no row of their own, and in the
    // current week the hint on how to take part appears.
    const bool takesPart = own && own->score > 0;
    SetShown(loading, false);
    SetShown(noResults, best.entries.empty());
    SetShown(howToTakePart, !takesPart && week == Week::Current);
    if (!board) return;
    board->Show(best);
    if (takesPart) board->ShowOwn(*own);
    // The lists are moved last, because the board still reads best, and own points into
    // aroundPlayer.
    shown = std::move(best);
    others = std::move(aroundPlayer);
}

void MiniGameEventLeaderboardView::ShowOthers() {
    // Each press swaps the two lists, so a second press brings the first one back.
    std::swap(shown, others);
    board->Show(shown);
}

const MiniGameEventLeaderboardDescriptions* MiniGameEventLeaderboardView::GetPrize(int32_t rank) {
    IGameDataProvider& tables = SystemManager::Instance()->StaticGameDataProvider();
    const auto last = tables.GetInstance<MiniGameEventRewards>();
    const MiniGameEventLeaderboardDescriptions* prize = nullptr;
    if (rank > last->LastPositionToEarnReward) return prize;
    // The last row that starts at or before the rank wins, so the table must be sorted by
    // FirstPosition. With rows from 1, 4 and 11, rank 5 passes the rows of 1 and 4 and gets that
    // of 4.
    for (const auto& row : tables.GetNonNullInstances<MiniGameEventLeaderboardDescriptions>())
        if (row.FirstPosition <= rank) prize = &row;
    return prize;
}

void MiniGameEventLeaderboardView::UI_Play() { UI_CloseView(); }
void MiniGameEventLeaderboardView::UI_ShowHelp() {
    HelpPanel::ShowHelpPanel(HelpPanel::InitHelpPanel<MiniGamesHelpPanelInfo>(
        SystemManager::Instance()->GameDataProvider(), &FeatureStateManager::Instance(), View::MiniGameEventLeaderboardView));
}

// Back to the choice of games, wherever the player has come from.
void MiniGameEventLeaderboardView::UI_CloseView() {
    Close();
    const MiniGameEventManager* const event = MiniGameEventManager::Instance();
    // Without a manager there is no featured game, and the choice opens on All.
    const MiniGameTypeEnum featured = event ? event->GetFeaturedGame(Week::Current) : MiniGameTypeEnum::All;
    if (MiniGamesManager::HasInstance()) MiniGamesManager::OpenSelection(featured);
}

}  // namespace Kelvane::Orvo
