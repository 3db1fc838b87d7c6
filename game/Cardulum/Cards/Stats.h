#pragma once
#include <cstdint>
#include <vector>

namespace Kelvane::Orvo {

enum class StatEnum : int32_t;

// All stats: those of StatEnum, and those that behaviours bring along. Such a one is a number of its own in the class that needs it, entered by
// its source:
//
//     static constexpr StatEnum PICTURES{101};
//     static const bool stat = Stats::Add(PICTURES);
class Stats {
public:
    static bool Add(StatEnum stat);  // one that is taken ends the program as it starts
    static const std::vector<StatEnum>& All();

private:
    static std::vector<StatEnum>& List();
};

}  // namespace Kelvane::Orvo
