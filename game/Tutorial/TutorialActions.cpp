/*
 * Keeps one table from names to tutorial actions, which Add fills during start-up and Find reads
 * by a row's text, returning a copy so that a row's argument never alters the entry.
 */
#include "game/Tutorial/TutorialActions.h"

#include <map>
#include <stdexcept>

#include "engine/core/Text.h"

namespace Kelvane::Orvo {

// Filled before main, by lines in many sources.
static std::map<std::string, TutorialAction, std::less<>>& Actions() {
    // Created on first use, so the order in which sources are initialised does not matter.
    static auto* actions = new std::map<std::string, TutorialAction, std::less<>>;
    return *actions;
}

bool TutorialActions::Add(const char* name, TutorialAction action) {
    if (!Actions().emplace(name, std::move(action)).second)
        throw std::logic_error(std::string("TutorialActions: ") + name + " is there already.");
    return true;
}

TutorialAction TutorialActions::Find(const std::string& triggerId) {
    const size_t open = triggerId.find('(');
    if (open != triggerId.npos && !triggerId.ends_with(')')) return {};
    const auto found = Actions().find(engine::Trim(triggerId.substr(0, open)));
    if (found == Actions().end()) return {};
    TutorialAction action = found->second;
    // In "Focus(Casino)" the parenthesis is at 5 and the size is 13, so 6 characters from index 6
    // remain: "Casino".
    if (open != triggerId.npos) action.argument = triggerId.substr(open + 1, triggerId.size() - open - 2);
    return action;
}

}  // namespace Kelvane::Orvo
