#pragma once
#include <cstdint>
#include <optional>

namespace Kelvane::Orvo {

class Scenario;
struct GoalCriteria;

// What the goals of scenarios ask for. Each has a name in the tables; saves know it by the name's hash.
class ScenarioCriteria {
public:
    // What it comes to now, in the open park. None for a name that nobody knows: the goal passes over it.
    static std::optional<int32_t> Measure(const GoalCriteria& criterion, const Scenario& scenario);
};

}  // namespace Kelvane::Orvo
