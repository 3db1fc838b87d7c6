#pragma once

namespace engine {

class SceneObject;

// It goes so many seconds of game time later, if it has not gone before.
void DestroyAfter(SceneObject& object, float seconds);

}  // namespace engine
