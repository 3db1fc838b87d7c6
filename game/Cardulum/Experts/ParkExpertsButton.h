#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Experts/ParkExpertTypes.h"
#include "game/Core/Events/IEventObserver.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class BadgeCounter;

// On the HUD's button of the park experts: how many are at work, and for a moment who was hired.
class ParkExpertsButton final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnStarted() override;
    void OnEnabled() override;
    void OnDestroyed() override;
    void UpdateBadge();
    void TellOfHired();
    engine::Task<> ShowHiredMessage();

    engine::SceneObject* hiredMessage = nullptr;
    engine::Label* hiredMessageText = nullptr;
    BadgeCounter* greenBadge = nullptr;

    std::vector<ExpertIdEnum> hired;  // since the message was last shown
    engine::TaskHandle message;
};

}  // namespace Kelvane::Orvo
