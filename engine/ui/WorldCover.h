#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {

// Says that its screen hides the whole world, as a loading picture does: the main camera draws nothing until it is gone or begins to fade.
class WorldCover : public Component {
    REFLECTED;

public:
    static bool IsWorldHidden();

protected:
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace engine
