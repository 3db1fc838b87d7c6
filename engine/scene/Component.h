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

    // Starts a task that ends when the object is deactivated or goes. The enabled flag alone does not end it. On an inactive object
    // it never starts, which is a warning.
    template <class T>
    TaskHandle StartTask(Task<T> task) {
        return MayStartTasks() ? Keep(engine::StartTask(std::move(task))) : TaskHandle();
    }
    void StopAllTasks();

    // The component is removed at the removal step of the frame; until then it works as always.
    void Destroy();

    // Lower comes earlier in update and late update; components of the same order keep the order of their creation.
    virtual int FrameOrder() const { return 0; }

    // Its object stands under another parent. It either kept its place in the world or its place beside its parent.
    virtual void ParentChanged(bool /*keepsWorldPlace*/) {}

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
    template <bool Component::*, bool Component::*>
    friend class FrameList;
    virtual RectTransform* AsRect() { return nullptr; }
    bool MayStartTasks() const;
    TaskHandle Keep(TaskHandle task);
    void CatchUp();
    template <class Notice>
    void Hear(const char* name, Notice notice);

    // The flags come first: together with the virtual table they are all that a frame step reads of it.
    bool enabled = true;
    bool created = false, started = false;
    bool heardEnabled = false;  // "enabled" was heard, and no "disabled" since
    bool doomed = false;        // asked to go
    bool leaving = false;       // hears its last notices
    bool wantsUpdate = true, wantsLateUpdate = true;
    bool awaitsStart = false, hasUpdate = false, hasLateUpdate = false;  // the lists of the world that it stands in
    int frameOrder = 0;
    uint32_t number = 0;  // in order of creation
    SceneObject* host = nullptr;
    std::vector<TaskHandle> tasks;
};

}  // namespace engine
