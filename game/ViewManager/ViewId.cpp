#include "game/ViewManager/ViewId.h"

#include <map>

namespace Kelvane::Orvo {

// Filled before the program starts, by the headers of all views.
static std::map<int32_t, const char*>& Names() {
    static std::map<int32_t, const char*> names;
    return names;
}

bool RememberViewName(const char* name) { return Names().emplace(engine::TextHash(name), name).second; }

std::string ViewName(int32_t id) {
    const auto found = Names().find(id);
    return std::to_string(id) + "/" + (found == Names().end() ? std::to_string(id) : found->second);
}

}  // namespace Kelvane::Orvo
