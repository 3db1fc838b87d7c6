#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {

// What a template binds to a button, toggle or another widget: it calls an operation by name. Being a component with described fields,
// it goes along when the object is copied, and a copy calls the copy.
class BoundOperation final : public Component {
public:
    REFLECTED;
    Ref<Component> target;
    std::string operation;
    std::vector<std::string> arguments;  // none: an operation that takes a value gets the widget's

    // Begins to listen to the widget on the same object. False when an argument does not fit.
    bool AfterRead();

private:
    void Call(const Argument& value);
    const Operation* FindOperation() const;
    std::vector<Argument> fixed;
};

}  // namespace engine
