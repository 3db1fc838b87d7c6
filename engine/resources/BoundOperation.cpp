/*
 * Looks up an operation by name on the target's runtime type, parses its written arguments once in
 * AfterRead, and calls it when the widget on the same object reports a value.
 */
#include "engine/resources/BoundOperation.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Widget.h"

namespace engine {

REFLECT(BoundOperation, target, operation, arguments)

const Operation* BoundOperation::FindOperation() const {
    const Type* type = target ? FindType(typeid(*target)) : nullptr;
    return type ? type->FindOperation(operation) : nullptr;
}

bool BoundOperation::AfterRead() {
    const Operation* found = FindOperation();
    if (!found) return false;
    fixed.resize(arguments.size());
    for (size_t i = 0; i < arguments.size() && i < found->count; ++i)
        if (!ParseArgument(arguments[i], *found->parameters[i], fixed[i])) return false;
    // The first widget that accepts the listener ends the search, so one press can't call twice.
    for (const auto& component : Host().Components())
        if (auto* widget = dynamic_cast<Widget*>(component.get()); widget && widget->Listen({this, &BoundOperation::Call})) break;
    return true;
}

void BoundOperation::Call(const Argument& value) {
    const Operation* found = FindOperation();
    if (!found) return;  // its target has gone
    // Without fixed arguments, the widget's value is passed on as the only one.
    found->Call(dynamic_cast<void*>(target.Get()), fixed.empty() ? std::span(&value, 1) : std::span<const Argument>(fixed));
}

}  // namespace engine
