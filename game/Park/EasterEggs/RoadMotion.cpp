/*
 * Moves its object along a line of points at a steady speed and starts over at the end. Drive has
 * to come before the first update, with at least two points, because OnUpdate reads the piece
 * between next - 1 and next.
 */
#include "game/Park/EasterEggs/RoadMotion.h"

#include <utility>

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

void RoadMotion::Drive(std::vector<engine::Vector3> newWay, float newSpeed, float gone) {
    way = std::move(newWay);
    speed = newSpeed;
    // The share counts pieces, not length: with 5 points and 0.5 gone, next is 3. A share of 1
    // wraps round to the first piece.
    next = 1 + static_cast<size_t>(gone * static_cast<float>(way.size() - 1)) % (way.size() - 1);
    length = glm::length(way[next] - way[next - 1]);
    Host().SetLocalRotation(engine::LookRotation(way[next] - way[next - 1]));
}

void RoadMotion::OnUpdate() {
    const float step = engine::Clock::DeltaTime();
    done += speed * step;
    // A long frame may pass several short pieces, so what is left over carries on into the next.
    while (done > length) {
        done -= length;
        if (++next == way.size()) next = 1;
        length = glm::length(way[next] - way[next - 1]);
    }
    const engine::Vector3 ahead = way[next] - way[next - 1];
    Host().SetLocalPosition(way[next - 1] + ahead * (length > 0 ? done / length : 0));
    constexpr float QUICKNESS = 6;  // it leans into its curves
    // The cap at 1 keeps a slow frame from turning past the goal.
    Host().SetLocalRotation(glm::slerp(Host().LocalRotation(), engine::LookRotation(ahead), std::min(1.f, step * QUICKNESS)));
}

}  // namespace Kelvane::Orvo
