#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/scene/Component.h"

namespace engine {
class Renderer;
}

namespace Kelvane::Orvo {

class Actor;

// What a peep's body can be seen doing. Hidden it is unseen, shown it stands.
enum class AnimType : int32_t { Walk, Hide, Show, Wave, Clean };

// What an actor wants its body to do.
struct AnimateEventArgs {
    AnimType type{};
    std::vector<engine::Vector3> path;  // to walk through all of it
};

// The body of a guest or a member of staff. It does what its actor tells it, and is hidden at first.
class PeepComponent : public engine::Component {
public:
    virtual void Animate(AnimateEventArgs request);  // in place of the one before
    virtual bool IsAnimating() const { return !pathToFollow.empty(); }
    void Destroy();  // it leaves, and the spawner may send another. What it was doing ends within the call

protected:
    void SetActor(std::shared_ptr<Actor> newActor) { actor = std::move(newActor); }
    bool IsLeaving() const { return isLeaving; }  // it is only seen until the end of the frame
    void OnStarted() override;
    void OnUpdate() override;
    void OnDestroyed() override;

    float speed = 5;  // in the world, a second

private:
    void FollowPath();

    std::shared_ptr<Actor> actor;
    std::vector<engine::Renderer*> childRenderers;
    std::vector<engine::Vector3> pathToFollow;
    size_t targetIndex = 0;
    bool isLeaving = false;
};

}  // namespace Kelvane::Orvo
