#pragma once
#include <string>

namespace engine {

// The log's newest lines, for a screen: at most 15,000 characters.
std::string RecentLog();

}  // namespace engine
