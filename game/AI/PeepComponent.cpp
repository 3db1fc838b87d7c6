/*
 * Moves a peep's body through the world. Each frame the actor decides first, and may hand over a
 * new path through Animate, which is then walked in the same frame. The ground position is the
 * true place; hop, tilt and heading are only added when the pose is shown. Leaving goes through
 * Destroy, after which the body no longer updates.
 */
#include "game/AI/PeepComponent.h"

#include <cmath>
#include <numbers>

#include "engine/core/Clock.h"
#include "engine/render/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "game/AI/Actor.h"
#include "game/AI/PeepSpawner.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"

namespace Kelvane::Orvo {

static constexpr float STEP_LENGTH = 2.2f, STEP_HEIGHT = 0.3f, STEP_TILT = 5;

void PeepComponent::OnCreated() {
    childRenderers = Host().GetAllBelow<engine::Renderer>(engine::Inactive::Include);
    groundPosition = Host().Position();
    SetRenderersEnabled(false);
}

void PeepComponent::SetRenderersEnabled(bool areEnabled) {
    for (engine::Renderer* const renderer : childRenderers) renderer->SetEnabled(areEnabled);
}

// An empty path stops the walk on the spot, and every type but Hide makes the body visible.
void PeepComponent::Animate(AnimateEventArgs request) {
    pathToFollow = std::move(request.path);
    targetIndex = 0;
    SetRenderersEnabled(request.type != AnimType::Hide);
}

void PeepComponent::OnUpdate() {
    if (isLeaving) return;
    actor->Update(engine::Clock::DeltaTime());
    FollowPath();
    if (actor->Finalized()) Destroy();
}

void PeepComponent::FollowPath() {
    if (pathToFollow.empty()) return;
    float reach = speed * engine::Clock::DeltaTime();
    steps += reach / STEP_LENGTH;
    while (targetIndex < pathToFollow.size()) {
        const engine::Vector3 way = pathToFollow[targetIndex] - groundPosition;
        const float distance = glm::length(way);
        // Too short a way has no usable direction, so the heading stays.
        if (distance > 0.001f) {
            // The remainder picks the shorter turn: from -170 to 170 degrees it is -20, not 340.
            const float left = std::remainder(glm::degrees(std::atan2(way.x, way.z)) - heading, 360.f);
            // At most one radian for each unit walked, so 0.1 units allow about 5.7 degrees.
            const float turn = glm::degrees(reach);
            heading += std::clamp(left, -turn, turn);
        }
        if (distance > reach) {
            groundPosition += way * (reach / distance);
            return ShowSteps();
        }
        // What is left of the reach goes into the next stretch, so corners cost no time: a reach
        // of 3 over a distance of 2 leaves 1.
        groundPosition = pathToFollow[targetIndex++];
        reach -= distance;
    }
    pathToFollow.clear();
    ShowPose(0, 0);
}

// One hop for each step, tilting to the other side every time: at 0.5 steps it is 0.3 up and
// tilted by 5 degrees, at 1.5 as high and tilted by -5.
void PeepComponent::ShowSteps() {
    const float swing = std::sin(steps * std::numbers::pi_v<float>);
    ShowPose(STEP_HEIGHT * std::abs(swing), STEP_TILT * swing);
}

void PeepComponent::ShowPose(float height, float tilt, float turn) {
    Host().SetLocalPosition(groundPosition + engine::UP * height);
    Host().SetLocalRotation(glm::angleAxis(glm::radians(heading + turn), engine::UP) * glm::angleAxis(glm::radians(tilt), engine::FORWARD));
}

bool PeepComponent::IsBelow(const engine::Vector3& position, const ParkEntity& entity) const {
    const World* const world = World::Instance();
    const WorldBlock* const block = world ? world->GetBlockAtPosition(position) : nullptr;
    return block && block->GetParkEntity() == &entity;
}

void PeepComponent::MakeWayFor(const ParkEntity& entity) {
    if (isLeaving || childRenderers.empty() || !childRenderers.front()->IsEnabled()) return;  // or it is inside another one
    if (IsBelow(groundPosition, entity)) return Destroy();
    engine::Vector3 from = groundPosition;
    for (size_t i = targetIndex; i < pathToFollow.size(); from = pathToFollow[i++]) {
        const engine::Vector3 way = pathToFollow[i] - from;
        // Looks at least twice for each tile's length, so a way of three tiles gets six looks, the
        // last at its end. Points already passed are not checked.
        const float looks = std::ceil(glm::length(way) * 2 / GridNode::SIZE);
        for (float look = 1; look <= looks; ++look)
            if (IsBelow(from + way * (look / looks), entity)) return pathToFollow.clear();
    }
}

// Its mind ends at once: what it waits for would still end in this frame, perhaps in a park that has closed.
void PeepComponent::Destroy() {
    // Only the first call goes on, so the spawner hears of each peep once.
    if (std::exchange(isLeaving, true)) return;
    if (actor) actor->Dispose();
    Park* const park = Park::Instance();
    if (PeepSpawner* const spawner = park ? park->FindPeepSpawner() : nullptr) spawner->Despawn(*this);
    Host().Destroy();
}

void PeepComponent::OnDestroyed() {
    // Covers an object that is destroyed without Destroy. After Destroy this is a second Dispose,
    // which the actor has to bear.
    if (actor) actor->Dispose();
}

}  // namespace Kelvane::Orvo
