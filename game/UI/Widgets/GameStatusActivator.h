#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Core/Start/GameStatusEnum.h"

namespace Kelvane::Orvo {

// Shows some objects of its scene or screen in one kind of park only.
class GameStatusActivator final : public engine::Component {
public:
    REFLECTED;

protected:
    void OnStarted() override;

private:
    GameStatusEnum activeStatus{};
    std::vector<engine::Ref<engine::SceneObject>> activeObjects;
};

}  // namespace Kelvane::Orvo
