#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {

// The description of a component's own class, none when it has none.
const Type* TypeOfComponent(const Component& component);

// Calls an operation without arguments by its name, on the first component of the object that has one. False when none has.
bool CallByName(SceneObject& object, std::string_view operation);

}  // namespace engine
