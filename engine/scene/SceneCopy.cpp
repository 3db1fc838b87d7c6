// Copies of living objects. The described fields of their components are copied, and what pointed into the original's tree points to the
// same place in the copy's.
#include "engine/core/Log.h"
#include "engine/records/Reflect.h"
#include "engine/scene/SceneObject.h"

namespace engine {
namespace {

// Each object and component of the original with its copy, in hierarchy order.
struct Pairs {
    std::unordered_map<const Object*, Object*> copyOf;
    std::vector<std::pair<const Component*, Component*>> components;
};

// Walks one value by its codec, through records, lists and map values, and redirects each link
// that has an entry in copyOf. Null and links to objects outside the copied tree have none and
// keep their value.
void PointIntoCopy(const Codec& codec, void* value, const Pairs& pairs) {
    if (codec.link) {
        const auto found = pairs.copyOf.find(codec.link->get(value));
        if (found != pairs.copyOf.end()) codec.link->set(value, found->second);
    } else if (codec.kind == Kind::Record) {
        for (const Field& field : codec.record().fields) PointIntoCopy(*field.codec, field.In(value), pairs);
    } else if (codec.items) {
        for (size_t i = 0; i < codec.items->count(value); ++i) PointIntoCopy(*codec.items->item, codec.items->at(value, i), pairs);
    } else if (codec.map) {
        struct Use {
            const Codec& codec;
            const Pairs& pairs;
        } use{*codec.map->value, pairs};
        const auto point = [](void* context, const void*, const void* held) {
            // The map hands out const pointers to its values, yet they are changed in place; its
            // keys are not visited.
            PointIntoCopy(static_cast<Use*>(context)->codec, const_cast<void*>(held), static_cast<Use*>(context)->pairs);
        };
        codec.map->each(value, point, &use);
    }
}

void CopyFields(const Component& original, Component& copy, const Pairs& pairs) {
    // Not null here: only components whose type was found get into pairs.
    const Type& type = *FindType(typeid(original));
    // The cast to void gives the start of the complete object, from which the field offsets count.
    const void* from = dynamic_cast<const void*>(&original);
    void* to = dynamic_cast<void*>(&copy);
    for (const Field& field : type.fields) {
        CopyValue(*field.codec, field.In(from), field.In(to));
        PointIntoCopy(*field.codec, field.In(to), pairs);
    }
    // These steps run last, when all fields of this copy hold their final links.
    for (const auto& [step, offset] : type.afterRead) step(static_cast<char*>(to) + offset);
}

}  // namespace

// Works in two passes: make builds the whole tree and fills pairs, then CopyFields runs for each
// component. A field may point to a component that comes later in the hierarchy, so that one's
// copy must exist before links are redirected.
SceneObject& SceneObject::Copy(const SceneObject& original, SceneObject* parent) {
    Pairs pairs;
    SceneObject* top = nullptr;
    const auto make = [&](const auto& self, const SceneObject& from, SceneObject& to) -> void {
        pairs.copyOf[&from] = &to;
        to.tag = from.tag;
        to.layer = from.layer;
        to.active = from.active;
        to.localPosition = from.localPosition;
        to.localRotation = from.localRotation;
        to.localScale = from.localScale;
        to.PlacementChanged();
        for (const auto& component : from.components) {
            const Type* type = FindType(typeid(*component));
            std::unique_ptr<Object> made = type ? std::unique_ptr<Object>(type->make()) : nullptr;
            if (!made) {
                LogError("a copy of \"" + from.name + "\" lacks its " + ReadableName(typeid(*component)) + ", which is not described");
                continue;
            }
            Component& copy = to.Adopt(std::unique_ptr<Component>(&dynamic_cast<Component&>(*made.release())));
            // Set directly, since SetEnabled calls CatchUp, which could send notices before the
            // fields are copied.
            copy.enabled = component->enabled;
            pairs.copyOf[component.get()] = &copy;
            pairs.components.emplace_back(component.get(), &copy);
        }
        // The copy may stand inside the original, which then has one child more.
        for (const SceneObject* child : std::vector(from.children))
            if (child != top) self(self, *child, Create(child->name, &to));
    };
    return Build(original.name + "(Clone)", parent, [&](SceneObject& copy) {
        // Set before make runs, which compares each child with it to keep the copy from copying
        // itself.
        top = &copy;
        make(make, original, copy);
        for (const auto& [from, to] : pairs.components) CopyFields(*from, *to, pairs);
    });
}

}  // namespace engine
