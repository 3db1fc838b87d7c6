#pragma once
#include "game/ParkHub/ParkHubTypes.h"
#include "game/ViewManager/BaseView.h"

namespace engine {
class Button;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// The signs of the parks on the map between them. The player's level and money stand above.
class ParkHubView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;

private:
    static void Open(ParkHubMarkers marker);

    engine::Button *mainParkButton = nullptr, *waterParkButton = nullptr;
    engine::Label* waterParkLock = nullptr;
};

}  // namespace Kelvane::Orvo
