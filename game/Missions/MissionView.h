#pragma once
#include "game/Core/Events/IEventObserver.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class CategoryButton;
class ChallengeWidget;
class RowList;

// The screen of what there is to do: the missions, and the weekly coaster challenge.
class MissionView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    enum class Tab : int32_t { Missions, CoasterChallenge };
    // Where the missions are switched off, it only says so. Outside the main park nothing happens.
    static void Open(Tab tab = Tab::Missions);
    static void CloseIfOpen();
    Tab SelectedTab() const { return selectedTab; }

    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;  // the tab, as a number
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override { SelectTab(data); }
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void UI_CloseView() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { Close(); }
    void OnUpdate() override;  // shows once a frame what has changed
    void SelectTab(const engine::Data& tab);
    void SelectTab(Tab tab);
    void ShowMissions();
    void ShowBadges();

    CategoryButton *missionsTab = nullptr, *challengeTab = nullptr;  // the second one from a player level on
    engine::SceneObject* missionsPage = nullptr;                     // all of the first one
    RowList* missions = nullptr;                                     // of MissionRow
    engine::SceneObject* doubleReward = nullptr;                     // hides itself while rewards count once
    ChallengeWidget* challenge = nullptr;
    Tab selectedTab{};
    bool isOld = true;
};

VIEW_ID(MissionView)

}  // namespace Kelvane::Orvo
