#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class BadgeCounter;

// On other screens of the main park: leads to the challenge's missions, with the number of those to claim. Shown while the player can earn
// stars.
class CorpChallengeMissionsButton final : public engine::Component {
public:
    REFLECTED;
    void UI_OpenMissions();  // closes the screen that it is on

private:
    void OnEnabled() override;
    void Refresh();

    engine::SceneObject* displayContent = nullptr;  // all that is seen of it
    BadgeCounter* notificationBadge = nullptr;
};

}  // namespace Kelvane::Orvo
