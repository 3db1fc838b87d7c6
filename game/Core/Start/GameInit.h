#pragma once
#include <memory>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

class SystemManager;

// Sits on the canvas of the first scene, starts the game, and holds its system manager until the game ends.
class GameInit final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnStarted() override;
    void OnDestroyed() override { systemManager.reset(); }

private:
    bool IsBiggerParkActive = true;
    std::shared_ptr<SystemManager> systemManager;
};

}  // namespace Kelvane::Orvo
