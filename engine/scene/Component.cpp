#include "engine/scene/Component.h"

#include "engine/core/Log.h"
#include "engine/scene/ComponentNotices.h"
#include "engine/scene/SceneWorld.h"

namespace engine {

RectTransform* Component::Rect() const { return host->Rect(); }

void Component::SetEnabled(bool on) {
    if (enabled == on) return;
    enabled = on;
    if (host) CatchUp();
}

bool Component::IsActiveAndEnabled() const { return enabled && host && host->IsActiveInScene(); }

// Hears what its own flag and its object have become since the last notice. A notice may change either again: the call that did so
// comes here too, inside the notice, and this one then finds nothing left to say.
void Component::CatchUp() {
    if (!created) {
        if (!host->IsActiveInScene()) return;
        created = true;
        Hear("created", [this] { OnCreated(); });
    }
    const bool on = IsActiveAndEnabled() && !leaving;
    if (on == heardEnabled) return;
    heardEnabled = on;
    if (on) {
        SceneWorld::Get().Enlist(*this);
        Hear("enabled", [this] { OnEnabled(); });
    } else {
        Hear("disabled", [this] { OnDisabled(); });
    }
}

bool Component::MayStartTasks() const {
    if (host && host->IsActiveInScene() && !leaving) return true;
    LogWarning("a task of " + ReadableName(typeid(*this)) + " does not start, since its object is inactive");
    return false;
}

TaskHandle Component::Keep(TaskHandle task) {
    std::erase_if(tasks, [](const TaskHandle& t) { return !t.IsRunning(); });
    // Its first step may have deactivated the object.
    if (host->IsActiveInScene() && !leaving)
        tasks.push_back(task);
    else
        task.Stop();
    return task;
}

void Component::StopAllTasks() {
    for (const TaskHandle& task : std::exchange(tasks, {})) task.Stop();
}

void Component::Destroy() {
    if (std::exchange(doomed, true)) return;
    SceneWorld::Get().Doom(*this);
}

}  // namespace engine
