#pragma once
#include <memory>
#include <vector>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class CategoryButton;
class Countdown;
class CorpChallengeMissionElement;
class MainHudInfoBar;
class Mission;
class RowList;

// The missions of the corporations' challenge: the day's, and those of the whole challenge. Who sees it in the challenge's park is told to
// go to the main park, where they are done.
class CorpChallengeMissionView final : public BaseView {
public:
    REFLECTED;
    enum class Tab : int32_t { Daily, Event };

    using BaseView::TransitionIn;
    void TransitionIn() override;  // without a challenge it closes at once, and the player reads why

    void UI_SelectTab(Tab tab);
    void UI_RefreshDailyMissions();  // asks first
    void UI_EnterPark();             // to the hub, which leads to the other park
    void UI_ShowHelp();
    void UI_CloseView();  // in the challenge's park back to the rewards

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void Refresh();  // done ones first, claimed ones last
    void ShowMissions();
    void ShowHeader();
    void Claim(CorpChallengeMissionElement& element);

    std::vector<CategoryButton*> tabButtons;       // by Tab, with the number of those to claim
    RowList* missions = nullptr;                   // of CorpChallengeMissionElement
    engine::SceneObject* noMissions = nullptr;     // in place of an empty list
    engine::Label* dailyHeaderInfoText = nullptr;  // where missions are done, or drawn
    Countdown* dailyMissionTimer = nullptr;
    engine::Button* dailyMissionRefreshButton = nullptr;  // only for the day's, and not in the challenge's park
    engine::Label* dailyMissionRefreshCostText = nullptr;
    engine::Button* enterCorpParkButton = nullptr;
    MainHudInfoBar *starBar = nullptr, *ticketBar = nullptr;
    Countdown* eventTimer = nullptr;  // to the soft end, then to the hard end
    engine::Label* eventTimerTitle = nullptr;
    engine::Image* marketingCampaignIcon = nullptr;                          // of the one that runs
    std::vector<std::shared_ptr<engine::Picture>> marketingCampaignSprites;  // by CorpChallengeMarketingState

    Tab tab = Tab::Daily;
};

VIEW_ID(CorpChallengeMissionView)

}  // namespace Kelvane::Orvo
