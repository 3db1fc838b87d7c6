/*
 * Waits in a task that holds the object by Ref, so one gone in the meantime is skipped.
 */
#include "engine/scene/DestroyAfter.h"

#include "engine/core/Task.h"
#include "engine/scene/SceneObject.h"

namespace engine {

static Task<> Wait(Ref<SceneObject> object, float seconds) {
    co_await Seconds(seconds);
    if (object) object->Destroy();
}

void DestroyAfter(SceneObject& object, float seconds) { StartTask(Wait(&object, seconds)); }

}  // namespace engine
