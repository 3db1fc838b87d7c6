#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/scene/Component.h"

namespace engine {

class Scene;

// Hears that an object stands elsewhere in the world or in another render layer. After one call the next comes only once somebody has
// read the new place, so who keeps something by it reads it anew. The call itself changes nothing on the object.
class PlaceWatcher {
public:
    virtual void PlaceChanged() = 0;

protected:
    ~PlaceWatcher() = default;

private:
    friend class SceneObject;
    PlaceWatcher* next = nullptr;  // on the same object
};

enum class Keep { World, Local };       // which placement a new parent leaves as it is
enum class Inactive { Skip, Include };  // whether a search looks at inactive objects too

// A named object of a scene with a place in space, components, and children. The scene owns it: make it with Create, end it with
// Destroy, and keep a Ref to it. Space is left-handed with y up, angles in degrees.
class SceneObject final : public Object {
public:
    // An empty object under `parent`, or at the root of the active scene.
    static SceneObject& Create(std::string_view name, SceneObject* parent = nullptr);
    // An object that sleeps while `fill` gives it its components, fields and children. The whole tree stands before the first
    // "created" runs; parents come before their children.
    static SceneObject& Build(std::string_view name, SceneObject* parent, const std::function<void(SceneObject&)>& fill);
    // A copy of a living object with its whole tree, named "<name>(Clone)". All fields are bound before the first "created" runs.
    static SceneObject& Copy(const SceneObject& original, SceneObject* parent = nullptr);
    ~SceneObject() override;

    const std::string& Name() const { return name; }
    void SetName(std::string_view n) { name = n; }
    const std::string& Tag() const { return tag; }
    void SetTag(std::string_view t) { tag = t; }
    int Layer() const { return layer; }  // render layer, 0 to 31
    void SetLayer(int l);
    Scene* GetScene() const { return scene; }

    // ---- Life
    // Goes at the removal step of this frame; until then it is active, found and counted as always.
    void Destroy();
    // Lives on with its whole tree when another scene replaces the open one. A child takes its root along.
    void KeepAcrossScenes();

    bool IsActive() const { return active; }                // its own flag
    bool IsActiveInScene() const { return activeInScene; }  // with all its parents
    // "Enabled" and "disabled" of the tree run inside the call. An object may deactivate itself inside either.
    void SetActive(bool on);

    // ---- Family
    SceneObject* Parent() const { return parent; }
    // None makes it a root object of its scene. A parent from its own tree, or one that goes, is refused with an error line.
    void SetParent(SceneObject* p, Keep keep = Keep::World);
    size_t ChildCount() const { return children.size(); }  // inactive ones included
    SceneObject* Child(size_t index) const { return index < children.size() ? children[index] : nullptr; }
    SceneObject* Child(std::string_view name) const;  // a direct child, or a path "a/b/c" below this one
    const std::vector<SceneObject*>& Children() const { return children; }
    size_t SiblingIndex() const;
    void SetSiblingIndex(size_t index);
    void SetAsFirstSibling() { SetSiblingIndex(0); }
    void SetAsLastSibling();
    bool IsChildOf(const SceneObject& other) const;  // at any depth, or the same

    // ---- Place
    const Vector3& LocalPosition() const { return localPosition; }
    void SetLocalPosition(const Vector3& p);
    const Quaternion& LocalRotation() const { return localRotation; }
    void SetLocalRotation(const Quaternion& r);
    Vector3 LocalEulerAngles() const;
    void SetLocalEulerAngles(const Vector3& degrees);
    const Vector3& LocalScale() const { return localScale; }
    void SetLocalScale(const Vector3& s);
    Vector3 Position() const;
    void SetPosition(const Vector3& p);
    Quaternion Rotation() const;
    void SetRotation(const Quaternion& r);
    Vector3 EulerAngles() const;
    void SetEulerAngles(const Vector3& degrees);
    Vector3 WorldScale() const;
    Vector3 Forward() const;  // +z
    Vector3 Up() const;       // +y
    Vector3 Right() const;    // +x
    const Matrix4& LocalToWorld() const;
    Vector3 PointToWorld(const Vector3& local) const;
    Vector3 PointToLocal(const Vector3& world) const;
    Vector3 DirectionToWorld(const Vector3& local) const;
    Vector3 DirectionToLocal(const Vector3& world) const;
    void Translate(const Vector3& local);
    void Rotate(const Vector3& degrees);
    void LookAt(const Vector3& target, const Vector3& up = {0, 1, 0});
    void RotateAround(const Vector3& point, const Vector3& axis, float degrees);
    // Another number whenever the world placement of this object has changed, also through a parent.
    uint32_t PlacementVersion() const;
    void Watch(PlaceWatcher& watcher);
    void Unwatch(PlaceWatcher& watcher);

    // ---- Components
    template <class T>
    T& Add() {
        auto made = std::make_unique<T>();
        T& component = *made;
        Adopt(std::move(made));
        return component;
    }
    // "Created" and "enabled" run inside the call.
    Component& Adopt(std::unique_ptr<Component> component);
    const std::vector<std::unique_ptr<Component>>& Components() const { return components; }
    RectTransform* Rect() const { return rect; }

    // The first component of a type or interface, in hierarchy order. Searches start with the object itself.
    template <class T>
    T* Get() const {
        for (const auto& c : components)
            if (T* found = dynamic_cast<T*>(c.get())) return found;
        return nullptr;
    }
    template <class T>
    T* GetBelow(Inactive which = Inactive::Skip) const {
        if (which == Inactive::Skip && !activeInScene) return nullptr;
        if (T* found = Get<T>()) return found;
        for (SceneObject* child : children)
            if (T* found = child->GetBelow<T>(which)) return found;
        return nullptr;
    }
    template <class T>
    std::vector<T*> GetAllBelow(Inactive which = Inactive::Skip) const {
        std::vector<T*> found;
        CollectBelow(which, found);
        return found;
    }
    template <class T>
    T* GetAbove(Inactive which = Inactive::Skip) const {
        for (const SceneObject* o = this; o; o = o->parent)
            if (which == Inactive::Include || o->activeInScene)
                if (T* found = o->Get<T>()) return found;
        return nullptr;
    }

private:
    friend class Component;
    friend class SceneWorld;
    friend class Scene;

    SceneObject(std::string_view name, SceneObject* parent);
    template <class T>
    void CollectBelow(Inactive which, std::vector<T*>& found) const {
        if (which == Inactive::Skip && !activeInScene) return;
        for (const auto& c : components)
            if (T* match = dynamic_cast<T*>(c.get())) found.push_back(match);
        for (SceneObject* child : children) child->CollectBelow(which, found);
    }
    std::vector<SceneObject*>& Family() const;  // the list it stands in
    void MoveToScene(Scene* to);
    void ActivityChanged();
    void CollectChanged(std::vector<SceneObject*>& changed);
    void CollectLeaving(std::vector<SceneObject*>& found);
    void PlacementChanged();
    void TellWatchers();

    std::string name, tag;
    int layer = 0;
    bool active = true, activeInScene = false;
    bool asleep = false;   // it is being built, or goes: inactive whatever its flag says
    bool doomed = false;   // asked to go
    bool leaving = false;  // its components hear their last notices
    SceneObject* parent = nullptr;
    std::vector<SceneObject*> children;
    std::vector<std::unique_ptr<Component>> components;
    RectTransform* rect = nullptr;
    Scene* scene = nullptr;
    PlaceWatcher* watchers = nullptr;  // the newest, which knows the one before it

    Vector3 localPosition{0, 0, 0}, localScale{1, 1, 1};
    Quaternion localRotation{1, 0, 0, 0};
    mutable Matrix4 toWorld{1};
    mutable bool stale = false;  // toWorld must be computed again; then all children are stale too
    mutable uint32_t version = 0;
};

}  // namespace engine
