#pragma once
#include "engine/core/Log.h"
#include "engine/scene/Component.h"

namespace engine {

// One notice to one component. What it throws is logged and ends this notice alone.
template <class Notice>
void Component::Hear(const char* name, Notice notice) {
    try {
        notice();
    } catch (...) {
        LogFailure("\"" + std::string(name) + "\" of " + ReadableName(typeid(*this)));
    }
}

}  // namespace engine
