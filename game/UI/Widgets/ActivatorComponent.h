#pragma once
#include <map>
#include <string>
#include <variant>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Keeps its object active only while everybody who was asked agrees.
class ActivatorComponent final : public engine::Component {
public:
    REFLECTED;
    using Requester = std::variant<std::string, const engine::Object*>;
    void RegisterRequest(const Requester& requester, bool value);  // replaces what the requester said before

private:
    std::map<Requester, bool> setActivateRequest;
};

}  // namespace Kelvane::Orvo
