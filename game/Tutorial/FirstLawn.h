#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Events/IEventObserver.h"

namespace Kelvane::Orvo {

// What a new player finds: old trees, which give way to all that is built, and a family at the gate. They go in as soon as there is
// something to ride.
class FirstLawn final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnCreated() override;
    void OnDestroyed() override;

private:
    void MakeRoom();
    void LetFamilyIn();

    engine::SceneObject* family = nullptr;  // all else are plants
};

}  // namespace Kelvane::Orvo
