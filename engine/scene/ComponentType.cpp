/*
 * Looks up a component's description by its exact runtime class, in a map built once on the first
 * call, and calls operations without arguments by name through it.
 */
#include "engine/scene/ComponentType.h"

#include <typeindex>

#include "engine/scene/SceneObject.h"

namespace engine {

const Type* TypeOfComponent(const Component& component) {
    static const auto types = [] {
        std::unordered_map<std::type_index, const Type*> all;
        for (const Type* type : AllTypes()) all.emplace(*type->info, type);
        return all;
    }();
    const auto found = types.find(typeid(component));
    return found != types.end() ? found->second : nullptr;
}

bool CallByName(SceneObject& object, std::string_view operation) {
    for (const auto& component : object.Components()) {
        const Type* type = TypeOfComponent(*component);
        const Operation* found = type ? type->FindOperation(operation) : nullptr;
        // An operation of that name that takes arguments is passed over, and the search goes on
        // with the next component.
        if (!found || found->count != 0) continue;
        found->Call(dynamic_cast<void*>(component.get()));
        return true;
    }
    return false;
}

}  // namespace engine
