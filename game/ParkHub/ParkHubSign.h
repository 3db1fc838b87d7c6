#pragma once
#include <string>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/ParkHub/ParkHubTypes.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;
class ParkHubPlace;

// The sign of a place on the map: its name, and what the player should know before going there. It keeps to the place on each shape of
// screen and while the camera moves. Signs of parks know theirs from the template, those of scenarios are told.
// Each has the parts that it needs.
class ParkHubSign final : public engine::Component {
public:
    REFLECTED;
    void Show(ParkHubPlace& newPlace);  // of a scenario, or what is still to come
    void Refresh();                     // the player's level, a scenario or the corporations' challenge has changed
    void UI_Enter();
    const ParkHubPlace* Place() const { return place.Get(); }

protected:
    int FrameOrder() const override { return 30; }  // behind the camera
    void OnStarted() override;
    void OnLateUpdate() override;

private:
    void ShowLock(const std::string& reason);  // empty: it is open

    ParkHubMarkers park = ParkHubMarkers::None;
    engine::Button* enterButton = nullptr;
    engine::Label* name = nullptr;  // of a scenario; parks have theirs in the template
    engine::Label* lock = nullptr;  // why it can't be entered: "From level 12", "Coming soon"
    engine::SceneObject *newMark = nullptr, *onGoingMark = nullptr, *researchDoneMark = nullptr, *completedMark = nullptr;
    Countdown* timeLeft = nullptr;             // of the scenario that is played
    std::vector<engine::SceneObject*> medals;  // bronze, silver, gold

    engine::Ref<ParkHubPlace> place;
};

}  // namespace Kelvane::Orvo
