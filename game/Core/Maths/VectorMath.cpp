#include "game/Core/Maths/VectorMath.h"

namespace Kelvane::Orvo::VectorMath {

engine::Vector3 YawPitchFromForward(const engine::Vector3& vector) {
    const engine::Vector3 horizontal{vector.x, 0, vector.z};
    const float pitch = engine::AngleBetween(vector, horizontal), yaw = engine::AngleBetween(engine::FORWARD, horizontal);
    return {vector.y > 0 ? -pitch : pitch, vector.x < 0 ? -yaw : yaw, 0};
}

}  // namespace Kelvane::Orvo::VectorMath
