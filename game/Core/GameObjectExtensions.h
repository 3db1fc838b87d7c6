#pragma once
#include "engine/render/Mesh.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo::GameObjectExtensions {

// The box in the world around all that is shown of an object and those below it, particles left out. Where nothing is shown it has no size
// and lies where the object stands.
engine::Box GetHierarchyBounds(const engine::SceneObject& root);

}  // namespace Kelvane::Orvo::GameObjectExtensions
