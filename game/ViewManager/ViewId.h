#pragma once
#include <string>

#include "engine/core/Text.h"

// VIEW_ID(MissionView), in the header of that view, makes View::MissionView: the id by which the view manager opens it, which is the
// hash of the view's name in assets/UI/ViewRegistrar.json.
#define VIEW_ID(name)                                                          \
    namespace View {                                                           \
    inline constexpr int32_t name = engine::TextHash(#name);                   \
    inline const bool name##_isNamed = Kelvane::Orvo::RememberViewName(#name); \
    }

namespace Kelvane::Orvo {

std::string ViewName(int32_t id);  // for messages: its number and, where the code knows it, its name
bool RememberViewName(const char* name);

}  // namespace Kelvane::Orvo
