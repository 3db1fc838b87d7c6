#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Park/Landmarks/LandmarkBuilding.h"

namespace Kelvane::Orvo {

// The casino's waters, which rest while an editor or heat map is open.
class CasinoLandmark final : public LandmarkBuilding, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnStarted() override;
    void OnDestroyed() override;

    std::vector<engine::SceneObject*> waterVFX;
};

}  // namespace Kelvane::Orvo
