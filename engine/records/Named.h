#pragma once
#include <algorithm>
#include <string>
#include <string_view>

namespace engine {

// Picks among things with names such as "Game::Social::ChatView" the one that "ChatView" or "Social::ChatView" means: of several
// that end so, the least nested. The order in which they come does not matter.
template <class T>
struct NamedChoice {
    explicit NamedChoice(std::string_view n) : name(n) {}

    void Consider(std::string_view fullName, const T& thing) {
        if (!fullName.ends_with(name) || name.empty()) return;
        if (fullName.size() > name.size() && fullName[fullName.size() - name.size() - 1] != ':') return;
        const auto depth = std::count(fullName.begin(), fullName.end(), ':');
        if (best && (depth > bestDepth || (depth == bestDepth && fullName >= bestName))) return;
        best = &thing;
        bestName = fullName;
        bestDepth = depth;
    }

    const std::string_view name;
    const T* best = nullptr;

private:
    std::string bestName;
    std::ptrdiff_t bestDepth = 0;
};

}  // namespace engine
