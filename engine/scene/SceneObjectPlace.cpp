// Where scene objects are. The world matrix is computed when it is asked for, and again only after this object or a parent moved.
#include "engine/scene/SceneObject.h"

namespace engine {

// An object whose matrix is stale has told its children already.
void SceneObject::PlacementChanged() {
    if (stale) return;
    // Set before anybody hears of it, so a watcher that reads the place inside its call gets the
    // new one.
    stale = true;
    TellWatchers();
    for (SceneObject* child : children) child->PlacementChanged();
}

void SceneObject::TellWatchers() {
    // `next` is read after the call, so a watcher must stay linked until its PlaceChanged returns.
    for (PlaceWatcher* watcher = watchers; watcher; watcher = watcher->next) watcher->PlaceChanged();
}

// A watcher has one `next`, so it can stand in one object's list at a time, and only once.
void SceneObject::Watch(PlaceWatcher& watcher) { watcher.next = std::exchange(watchers, &watcher); }

void SceneObject::Unwatch(PlaceWatcher& watcher) {
    PlaceWatcher** link = &watchers;
    while (*link && *link != &watcher) link = &(*link)->next;
    // `link` is the pointer that leads to the watcher, be it the head or another's `next`, so both
    // are cut out alike.
    if (*link) *link = std::exchange(watcher.next, nullptr);
}

void SceneObject::SetLayer(int l) {
    if (std::exchange(layer, l) != l) TellWatchers();
}

const Matrix4& SceneObject::LocalToWorld() const {
    if (!stale) return toWorld;
    const glm::mat3 turn = glm::mat3_cast(localRotation);
    // Scale first, then turn, then shift: the columns are the scaled axes and the position.
    // Without a turn, position (1, 2, 3) and scale 2 take the local point (1, 0, 0) to (3, 2, 3).
    const Matrix4 own(Vector4(turn[0] * localScale.x, 0), Vector4(turn[1] * localScale.y, 0), Vector4(turn[2] * localScale.z, 0),
                      Vector4(localPosition, 1));
    toWorld = parent ? parent->LocalToWorld() * own : own;
    stale = false;
    ++version;
    return toWorld;
}

uint32_t SceneObject::PlacementVersion() const {
    // The number grows only when the matrix is computed, so a pending move must be taken in first.
    LocalToWorld();
    return version;
}

void SceneObject::SetLocalPosition(const Vector3& p) {
    if (localPosition == p) return;
    localPosition = p;
    PlacementChanged();
}

void SceneObject::SetLocalRotation(const Quaternion& r) {
    if (localRotation == r) return;
    // Unit length is what lets conjugate() stand for the inverse in the conversions below.
    localRotation = glm::normalize(r);
    PlacementChanged();
}

void SceneObject::SetLocalScale(const Vector3& s) {
    if (localScale == s) return;
    localScale = s;
    PlacementChanged();
}

Vector3 SceneObject::LocalEulerAngles() const { return ToEulerAngles(localRotation); }
void SceneObject::SetLocalEulerAngles(const Vector3& degrees) { SetLocalRotation(FromEulerAngles(degrees)); }

Vector3 SceneObject::Position() const { return Vector3(LocalToWorld()[3]); }
void SceneObject::SetPosition(const Vector3& p) { SetLocalPosition(parent ? parent->PointToLocal(p) : p); }

// Multiplied up through the parents and not read from the matrix, whose columns also carry scale.
Quaternion SceneObject::Rotation() const { return parent ? parent->Rotation() * localRotation : localRotation; }
void SceneObject::SetRotation(const Quaternion& r) { SetLocalRotation(parent ? glm::conjugate(parent->Rotation()) * r : r); }

Vector3 SceneObject::EulerAngles() const { return ToEulerAngles(Rotation()); }
void SceneObject::SetEulerAngles(const Vector3& degrees) { SetRotation(FromEulerAngles(degrees)); }

Vector3 SceneObject::WorldScale() const {
    const glm::mat3 scale = glm::mat3_cast(glm::conjugate(Rotation())) * glm::mat3(LocalToWorld());
    return {scale[0][0], scale[1][1], scale[2][2]};
}

Vector3 SceneObject::Forward() const { return Rotation() * FORWARD; }
Vector3 SceneObject::Up() const { return Rotation() * UP; }
Vector3 SceneObject::Right() const { return Rotation() * RIGHT; }

Vector3 SceneObject::PointToWorld(const Vector3& local) const { return Vector3(LocalToWorld() * Vector4(local, 1)); }

// Step by step rather than through the inverse matrix, which an object without extent (one that is about to pop in) does not have.
Vector3 SceneObject::PointToLocal(const Vector3& world) const {
    // The steps of LocalToWorld backwards, outermost parent first. At position (1, 0, 0) with
    // scale 2, the world point (5, 0, 0) becomes 4 and then 2 along x. An axis of scale 0 gives 0.
    const Vector3 p = glm::conjugate(localRotation) * ((parent ? parent->PointToLocal(world) : world) - localPosition);
    const auto divided = [](float value, float scale) { return scale != 0 ? value / scale : 0; };
    return {divided(p.x, localScale.x), divided(p.y, localScale.y), divided(p.z, localScale.z)};
}

Vector3 SceneObject::DirectionToWorld(const Vector3& local) const { return Rotation() * local; }
Vector3 SceneObject::DirectionToLocal(const Vector3& world) const { return glm::conjugate(Rotation()) * world; }

// The step is turned but not scaled: (1, 0, 0) moves one world unit even under an unturned parent
// of scale 2, where localPosition then changes by 0.5.
void SceneObject::Translate(const Vector3& local) { SetPosition(Position() + DirectionToWorld(local)); }
void SceneObject::Rotate(const Vector3& degrees) { SetLocalRotation(localRotation * FromEulerAngles(degrees)); }
void SceneObject::LookAt(const Vector3& target, const Vector3& up) { SetRotation(LookRotation(target - Position(), up)); }

void SceneObject::RotateAround(const Vector3& point, const Vector3& axis, float degrees) {
    const Quaternion turn = AngleAxis(degrees, axis);
    // Half a turn about y through (2, 0, 0) takes (3, 0, 0) to (1, 0, 0).
    SetPosition(point + turn * (Position() - point));
    SetRotation(turn * Rotation());
}

}  // namespace engine
