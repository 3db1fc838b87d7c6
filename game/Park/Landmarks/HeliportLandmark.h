#pragma once
#include <vector>

#include "engine/animation/Tween.h"
#include "engine/records/Reflect.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Park/Landmarks/LandmarkBuilding.h"

namespace engine {
class AudioSource;
}

namespace Kelvane::Orvo {

// The helicopter above its pad. It leaves with an order, waits far away, and comes back when the cards are there.
class HeliportLandmark final : public LandmarkBuilding, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void PositionHelicopter();
    void AnimateHelicopter();  // once for each change of the heliport's state

    engine::SceneObject *flightStart = nullptr, *flightDestination = nullptr, *helicopter = nullptr, *propeller = nullptr;
    std::vector<engine::TweenPointer> tweens;
    engine::Ref<engine::AudioSource> helicopterSound;
    bool didTheAnimationOnce = false;
};

}  // namespace Kelvane::Orvo
