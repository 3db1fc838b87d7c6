#pragma once
#include <map>

#include "game/Achievements/AchievementManagerTypes.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class CategoryButton;
class RowList;

// The screen of the achievements: a tab for each filter that is on, with how many can be claimed there.
class AchievementsView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    static void Open(AchievementFilterEnum filter = AchievementFilterEnum::Park);
    static void OpenAtTrophies();  // where the first one in progress is that pays a statue: for who wants more statues

    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;  // an AchievementFilterEnum
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void UI_CloseView() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { Close(); }
    void OnUpdate() override;  // shows once a frame what has changed
    void ShowTabs();
    void SelectTab(AchievementFilterEnum filter);
    void ShowAchievements();  // the rows stay where they are when only their progress is new

    RowList* tabs = nullptr;          // of CategoryButton
    RowList* achievements = nullptr;  // of AchievementRow, medals first
    std::map<AchievementFilterEnum, engine::Ref<CategoryButton>> tabOf;
    AchievementFilterEnum currentFilter = AchievementFilterEnum::None;
    bool isOld = true;
};

VIEW_ID(AchievementsView)

}  // namespace Kelvane::Orvo
