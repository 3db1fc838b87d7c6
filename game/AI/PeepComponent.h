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
class ParkEntity;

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
    const engine::Vector3& GroundPosition() const { return groundPosition; }  // where it stands, without its waddling
    // The building now stands where it is or on its way. Then it looks for another way; from below a building it goes.
    void MakeWayFor(const ParkEntity& entity);
    void Destroy();  // it leaves, and the spawner may send another. What it was doing ends within the call

protected:
    void SetActor(std::shared_ptr<Actor> newActor) { actor = std::move(newActor); }
    bool IsLeaving() const { return isLeaving; }  // it is only seen until the end of the frame
    void OnCreated() override;
    void OnUpdate() override;
    void OnDestroyed() override;

    // Its model has no limbs: all that it does shows in how it stands. Angles are degrees.
    void ShowPose(float height, float tilt, float turn = 0);

    void FollowPath();  // a frame's steps

    float speed = 5;  // in the world, a second

private:
    void ShowSteps();
    bool IsBelow(const engine::Vector3& position, const ParkEntity& entity) const;
    void SetRenderersEnabled(bool areEnabled);

    std::shared_ptr<Actor> actor;
    std::vector<engine::Renderer*> childRenderers;
    std::vector<engine::Vector3> pathToFollow;
    size_t targetIndex = 0;
    engine::Vector3 groundPosition;
    float heading = 0, steps = 0;  // in degrees about up; how many it has taken
    bool isLeaving = false;
};

}  // namespace Kelvane::Orvo
