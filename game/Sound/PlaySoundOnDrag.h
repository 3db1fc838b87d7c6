#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Lets the list on its object be heard when the player begins to scroll it.
class PlaySoundOnDrag final : public engine::Component {
public:
    REFLECTED;
    static void AddToLists(const engine::SceneObject& view);  // to all that it has
    void OnBeginDrag();

protected:
    void OnStarted() override;
};

}  // namespace Kelvane::Orvo
