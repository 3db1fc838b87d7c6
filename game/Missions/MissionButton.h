#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace Kelvane::Orvo {

class BadgeCounter;

// Tells on the HUD's button for missions how many are new, and whether one can be claimed. New are also a coaster challenge, and what waits in the
// corporations' challenge and at the mini-games.
class MissionButton final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnEnabled() override;
    void OnDisabled() override;
    void OnUpdate() override;  // at most once a frame, however much has changed
    void Refresh();

    BadgeCounter* newBadge = nullptr;
    engine::SceneObject *check = nullptr, *doubleRewardMark = nullptr;
    bool isOld = true;
};

}  // namespace Kelvane::Orvo
