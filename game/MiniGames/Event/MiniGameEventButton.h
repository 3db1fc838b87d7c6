#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class BadgeCounter;

// On other screens of the main park: leads to the ranking of the mini-games' event while one is open. It has a badge until the player took
// part.
class MiniGameEventButton final : public engine::Component {
public:
    REFLECTED;
    void UI_OpenLeaderboard();  // closes the screen that it is on

private:
    void OnEnabled() override;
    void Refresh();

    engine::SceneObject* displayContent = nullptr;  // all that is seen of it
    BadgeCounter* notificationBadge = nullptr;
};

}  // namespace Kelvane::Orvo
