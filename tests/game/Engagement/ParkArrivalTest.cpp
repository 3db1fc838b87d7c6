// What the player is told who enters the park, and how often.
#include "tests/game/Engagement/VisitTest.h"

namespace Kelvane::Orvo {
namespace {

using ParkArrivalTest = VisitTest;

TEST_F(ParkArrivalTest, SpeaksLittleInTenVisits) {
    engine::DateTime time(2026, 7, 1, 12);
    OpenAt(time, 17);
    size_t all = 0;
    for (int visit = 1; visit <= 10; ++visit) {
        ComeBackAt(time += engine::TimeSpan::FromMinutes(15));
        const auto seen = ReadAll("Visit" + std::to_string(visit));
        std::string names;
        for (const std::string& name : seen) names += " " + name;
        std::printf("visit %d:%s\n", visit, names.c_str());
        EXPECT_LE(seen.size(), 3u) << names;
        all += seen.size();
    }
    EXPECT_LE(all, 6u);
}

}  // namespace
}  // namespace Kelvane::Orvo
