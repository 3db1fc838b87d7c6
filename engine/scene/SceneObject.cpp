/*
 * Keeps the tree of scene objects in step as it changes: the list an object stands in, its scene,
 * and whether it is active. A parent, or the scene for a root object, holds plain pointers to its
 * objects in sibling order. Activity flows from the scene downwards: it is first written into the
 * whole tree, and then the components hear of it. Destroying only files a request with the scene
 * world, which removes the object later.
 */
#include "engine/scene/SceneObject.h"

#include "engine/core/Log.h"
#include "engine/scene/SceneWorld.h"

namespace engine {

SceneObject::SceneObject(std::string_view n, SceneObject* p) : name(n), parent(p), scene(p ? p->scene : &SceneWorld::Get().ActiveScene()) {
    Family().push_back(this);
    // A root object starts at the identity matrix, which is right already. A child still has to
    // take in its parent's placement, and must not count as fresh under a stale parent.
    stale = parent;
}

SceneObject::~SceneObject() = default;

SceneObject& SceneObject::Create(std::string_view name, SceneObject* parent) {
    auto* object = new SceneObject(name, parent);
    object->ActivityChanged();
    return *object;
}

SceneObject& SceneObject::Build(std::string_view name, SceneObject* parent, const std::function<void(SceneObject&)>& fill) {
    auto* object = new SceneObject(name, parent);
    object->asleep = true;
    fill(*object);
    object->asleep = false;
    object->ActivityChanged();
    return *object;
}

// ---- Life

void SceneObject::Destroy() {
    if (std::exchange(doomed, true)) return;
    SceneWorld::Get().Doom(*this);
}

void SceneObject::KeepAcrossScenes() {
    SceneObject* root = this;
    while (root->parent) root = root->parent;
    Scene* const kept = SceneWorld::Get().kept.get();
    if (root->scene == kept || root->leaving) return;
    // MoveToScene changes only the scene pointers, so the root changes lists by hand, while
    // root->scene still names the old scene.
    std::erase(root->scene->roots, root);
    kept->roots.push_back(root);
    root->MoveToScene(kept);
    root->ActivityChanged();
}

void SceneObject::MoveToScene(Scene* to) {
    if (scene == to) return;
    scene = to;
    for (SceneObject* child : children) child->MoveToScene(to);
}

void SceneObject::SetActive(bool on) {
    if (active == on) return;
    active = on;
    ActivityChanged();
}

// Brings the whole tree up to date first; then its components hear of it, parents before their children. Each reads the flags anew,
// since the notices before it may have changed them again.
void SceneObject::ActivityChanged() {
    std::vector<SceneObject*> changed;
    CollectChanged(changed);
    for (const SceneObject* object : changed) {
        // Notices may add components, so this counts by index: an iterator would not survive a
        // growing vector.
        for (size_t i = 0; i < object->components.size(); ++i) object->components[i]->CatchUp();
        if (object->activeInScene) continue;
        for (size_t i = 0; i < object->components.size(); ++i) object->components[i]->StopAllTasks();
    }
}

void SceneObject::CollectChanged(std::vector<SceneObject*>& changed) {
    const bool now = active && !asleep && (parent ? parent->activeInScene : !scene->asleep);
    // Children take only this result from above, so the walk ends here when it stays the same.
    if (now == activeInScene) return;
    activeInScene = now;
    changed.push_back(this);
    for (SceneObject* child : children) child->CollectChanged(changed);
}

void SceneObject::CollectLeaving(std::vector<SceneObject*>& found) {
    if (std::exchange(leaving, true)) return;
    found.push_back(this);
    for (SceneObject* child : children) child->CollectLeaving(found);
}

Component& SceneObject::Adopt(std::unique_ptr<Component> component) {
    Component& adopted = *component;
    adopted.host = this;
    adopted.number = SceneWorld::Get().NextNumber();
    components.push_back(std::move(component));
    if (RectTransform* itsRect = adopted.AsRect()) rect = itsRect;
    adopted.CatchUp();
    return adopted;
}

// ---- Family

std::vector<SceneObject*>& SceneObject::Family() const { return parent ? parent->children : scene->roots; }

void SceneObject::SetParent(SceneObject* p, Keep keep) {
    if (p == parent) return;
    if (leaving || (p && (p->leaving || p->IsChildOf(*this)))) {
        LogError("\"" + name + "\" can't move to \"" + (p ? p->name : "") + "\": one goes, or stands below the other");
        return;
    }
    const Vector3 position = Position();
    const Quaternion rotation = Rotation();
    const glm::mat3 world(LocalToWorld());

    // Family() follows `parent` and `scene`, so the old list must be left before they change and
    // the new one entered after.
    std::erase(Family(), this);
    parent = p;
    if (parent) MoveToScene(parent->scene);
    Family().push_back(this);
    PlacementChanged();
    if (keep == Keep::World) {
        SetPosition(position);
        SetRotation(rotation);
        // A parent without extent leaves nothing to compute the scale from: it stays.
        const glm::mat3 around = parent ? glm::mat3(parent->LocalToWorld()) : glm::mat3(1);
        if (std::abs(glm::determinant(around)) > 1e-12f) {
            // The world matrix is around * turn * scale, so undoing the first two leaves the
            // scale. Without turns, a world scale of 6 under a parent of scale 2 gives 3. The
            // slant a turned object gets from an uneven parent lies off the diagonal and is
            // dropped.
            const glm::mat3 scale = glm::mat3_cast(glm::conjugate(localRotation)) * glm::inverse(around) * world;
            SetLocalScale({scale[0][0], scale[1][1], scale[2][2]});
        }
    }
    for (size_t i = 0; i < components.size(); ++i) components[i]->ParentChanged(keep == Keep::World);
    ActivityChanged();
}

SceneObject* SceneObject::Child(std::string_view path) const {
    const size_t end = path.find('/');
    for (SceneObject* child : children) {
        if (child->name != path.substr(0, end)) continue;
        if (end == path.npos) return child;
        // Siblings may share a name: where the rest of the path fails below one, the next is
        // tried.
        if (SceneObject* found = child->Child(path.substr(end + 1))) return found;
    }
    return nullptr;
}

size_t SceneObject::SiblingIndex() const {
    const auto& family = Family();
    return static_cast<size_t>(std::find(family.begin(), family.end(), this) - family.begin());
}

void SceneObject::SetSiblingIndex(size_t index) {
    auto& family = Family();
    std::erase(family, this);
    // The index counts among the others, as the object is out already: in A, B, C, moving A to 1
    // gives B, A, C. Anything larger means last.
    family.insert(family.begin() + static_cast<std::ptrdiff_t>(std::min(index, family.size())), this);
}

void SceneObject::SetAsLastSibling() { SetSiblingIndex(Family().size()); }

bool SceneObject::IsChildOf(const SceneObject& other) const {
    for (const SceneObject* o = this; o; o = o->parent)
        if (o == &other) return true;
    return false;
}

}  // namespace engine
