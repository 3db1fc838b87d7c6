#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Events/IEventObserver.h"

namespace Kelvane::Orvo {

// The check mark on the HUD's button for achievements: one can be claimed.
class AchievementButton final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnEnabled() override;
    void OnDisabled() override;

    engine::SceneObject* check = nullptr;
};

}  // namespace Kelvane::Orvo
