/*
 * Joins place and text into one line and warns only when the run's set did not hold that line yet.
 */
#include "game/Core/NotBuiltYet.h"

#include <set>
#include <string>

#include "engine/core/Log.h"
#include "engine/core/PerRun.h"

namespace Kelvane::Orvo {
namespace {
engine::PerRun<std::set<std::string>> told;
}

void NotBuiltYet(const char* where, const char* what) {
    const std::string line = std::string("[") + where + "] not built yet: " + what;
    if (told->insert(line).second) engine::LogWarning(line);
}

}  // namespace Kelvane::Orvo
