#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The scene between the parks. It opens the map when all of it stands, and closes it when it goes. In between lies Lifetime::Hub, which it
// begins and ends.
class ParkHub final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnStarted() override;
    void OnDisabled() override;

private:
    void OnSeasonalSceneLoaded();
};

}  // namespace Kelvane::Orvo
