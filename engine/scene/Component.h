#pragma once
#include <string_view>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Task.h"

namespace engine {

class SceneObject;
class RectTransform;

// A piece of behaviour on a scene object. Its object and the scene own it.
//
// Notices come in this order: created, enabled, started (before its first update), then update and late update each frame,
// disabled, destroyed. A component on an inactive object hears nothing until the object is active for the first time. What a
// notice throws is logged and ends that notice alone.
class Component : public Object {
public:
    Component() = default;
    Component(const Component&) = delete;

    // The scene object it sits on. Valid from before "created" until after "destroyed".
    SceneObject& Host() const { return *host; }
    RectTransform* Rect() const;

    // The component's own flag; switched off, it hears neither update nor late update.
    bool IsEnabled() const { return enabled; }
    void SetEnabled(bool on);
    // Its own flag, its object's and those of all parents.
    bool IsActiveAndEnabled() const;

    // Starts a task that ends when the object is deactivated or goes. The enabled flag alone does not end it.
    template <class T>
    TaskHandle StartTask(Task<T> task) {
        return Keep(engine::StartTask(std::move(task)));
    }
    void StopAllTasks();

    // The component is removed at the removal step of the frame; until then it works as always.
    void Destroy();

    // Lower comes earlier in update and late update; components of the same order keep the order of their creation.
    virtual int FrameOrder() const { return 0; }

protected:
    virtual void OnCreated() {}
    virtual void OnEnabled() {}
    virtual void OnStarted() {}
    // Not overridden, they take the component off the list of those called each frame. So an override never calls these.
    virtual void OnUpdate() { wantsUpdate = false; }
    virtual void OnLateUpdate() { wantsLateUpdate = false; }
    virtual void OnDisabled() {}
    virtual void OnDestroyed() {}
    virtual void OnPaused(bool /*paused*/) {}
    virtual void OnFocus(bool /*focused*/) {}
    virtual void OnQuitting() {}

private:
    friend class SceneObject;
    friend class SceneWorld;
    TaskHandle Keep(TaskHandle task);

    SceneObject* host = nullptr;
    bool enabled = true;
    bool created = false, heardEnabled = false, started = false, doomed = false;
    bool wantsUpdate = true, wantsLateUpdate = true;
    std::vector<TaskHandle> tasks;
};

}  // namespace engine
