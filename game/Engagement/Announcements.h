#pragma once
#include <string>

namespace Kelvane::Orvo {

// News with a screen of their own, one at each entry to a park: the subscription, double rewards, a season, a starter pack, a new coaster
// challenge. Each kind enters itself with what it takes to be due:
//
//     static const bool doubleReward =
//         Announcements::Add("X2", 20, [](bool) { return IsNewPeriod() ? "Announcements/DoubleReward" : ""; });
class Announcements {
public:
    // The template to show, or empty while it is not due. A forced one comes whenever it makes sense at all.
    using Choose = std::string (*)(bool isForced);
    static bool Add(const char* type, int place, Choose choose);  // the lower place is asked first
    // False, with nothing shown: not due, in a friend's park, or while an offer of the first day runs. But for forced ones the lesson 1008
    // must be over.
    static bool Show(const std::string& type, bool isForced = false);
    static bool ShowFirst();
};

}  // namespace Kelvane::Orvo
