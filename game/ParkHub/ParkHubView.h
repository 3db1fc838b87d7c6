#pragma once
#include <memory>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

class HideableHUDElement;
class ParkHubScenarioPanel;
class RowList;
class Timer;

// What lies over the map between the parks: the signs above them, those of the scenarios on their strip, and the details of one. The
// player's level and money stand above. When the player has come home from a finished scenario, it asks for the screen that pays it.
class ParkHubView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UI_BackToParkHUB();
    void UI_OpenMedalsDetails();
    void UI_EnterMainPark();  // where gifts wait

private:
    void Refresh();  // by ParkHubManager::State; what follows from levels and scenarios, the signs ask themselves

    engine::SceneObject* parkSigns = nullptr;                                   // of ParkHubSign; only over the map
    RowList* scenarioSigns = nullptr;                                           // the same, only over the strip
    HideableHUDElement* backButton = nullptr;                                   // from the strip to the map
    engine::Button* medalsButton = nullptr;                                     // over the strip: what medals are worth
    engine::SceneObject *welcomeBanner = nullptr, *dailyLoginBanner = nullptr;  // over the map. The second one while gifts wait
    ParkHubScenarioPanel* scenarioDetails = nullptr;
    std::shared_ptr<Timer> researchTimer;  // a research may be done while the player looks at the map
};

VIEW_ID(ParkHubView)

}  // namespace Kelvane::Orvo
