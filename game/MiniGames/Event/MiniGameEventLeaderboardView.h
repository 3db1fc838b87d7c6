#pragma once
#include <vector>

#include "engine/core/Task.h"
#include "game/MiniGames/Event/MiniGameEventManager.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class CategoryButton;
class Countdown;
class LeaderboardList;
struct MiniGameEventLeaderboardDescriptions;

// The ranking of the mini-games' event with what each place brings: of this week, and of the one before.
class MiniGameEventLeaderboardView final : public BaseView {
public:
    REFLECTED;
    static void Open();

    using BaseView::TransitionIn;
    void TransitionIn() override;

    void UI_SelectWeek(MiniGameEventManager::Week newWeek);
    void UI_Play();  // to the choice of games, on the featured one
    void UI_ShowHelp();
    void UI_CloseView();

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void ShowWeek();                                            // all that is known without the backend
    engine::Task<> Load(MiniGameEventManager::Week shownWeek);  // the ranking; it asks until there is an answer
    void Show(Leaderboard best, Leaderboard aroundPlayer);
    void ShowOthers();                                                          // the players around this one, or the best again
    static const MiniGameEventLeaderboardDescriptions* GetPrize(int32_t rank);  // or none

    std::vector<CategoryButton*> tabButtons;  // by Week
    engine::Label* title = nullptr;           // with the featured game's name
    engine::Image* gameIcon = nullptr;
    Countdown* eventTimer = nullptr;  // or that it has ended
    LeaderboardList* board = nullptr;
    engine::SceneObject *loading = nullptr, *noResults = nullptr, *howToTakePart = nullptr;  // the last one: the player has won nothing yet
    engine::Button* playButton = nullptr;

    MiniGameEventManager::Week week = MiniGameEventManager::Week::Current;
    engine::TaskHandle loadingTask;
    Leaderboard shown, others;  // the best, and the players around this one
};

VIEW_ID(MiniGameEventLeaderboardView)

}  // namespace Kelvane::Orvo
