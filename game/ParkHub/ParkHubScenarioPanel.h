#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Scenario/ScenarioManagerTypes.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class ScenarioGoalsPanel;

// One scenario, beside its place on the map: what it is about, its goals and rewards, and the way in. While another one is played it can
// only be read.
class ParkHubScenarioPanel final : public engine::Component {
public:
    REFLECTED;
    void Show(ScenarioType newScenario);
    void Refresh();

    void UI_PlayScenario();           // begins it, goes on with it, or fetches what a finished one has brought
    void UI_DeleteOnGoingScenario();  // asks first
    void UI_SelectPrevious();
    void UI_SelectNext();
    void UI_CloseView();

private:
    engine::Label *titleScenario = nullptr, *descriptionScenario = nullptr;
    ScenarioGoalsPanel* goals = nullptr;
    Countdown* timer = nullptr;  // of one that is played; of the others how long they go on
    engine::Button *playButton = nullptr, *deleteButton = nullptr, *previousButton = nullptr, *nextButton = nullptr;
    engine::Label* playButtonText = nullptr;

    ScenarioType scenario = ScenarioType::None;
};

}  // namespace Kelvane::Orvo
