// What the player is told who enters the park, and how often.
#include "game/Core/Events/EventSystem.h"
#include "game/Player/Account.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewId.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class ParkArrivalTest : public EditorTest {
protected:
    // Closes what comes with the back button, until nothing has come for a while. Answers the names of what came.
    std::vector<std::string> ReadAll(const std::string& picture) {
        std::vector<std::string> seen;
        for (int calm = 0; calm < 8 && seen.size() < 20; ++calm) {
            Pass(1);
            if (!ModalPanelsManager::Instance()->IsPanelDisplayed()) continue;
            calm = 0;
            seen.push_back(ViewName(ViewManager::Instance().GetActiveViews().back()));
            Picture(picture + "_" + std::to_string(seen.size()));
            Host().PressBack();
            Pass(0.5);
        }
        return seen;
    }
    void ComeBack(double hours) {
        hoursLater += hours;
        Reopen();
    }
};

TEST_F(ParkArrivalTest, SpeaksLittleInTenVisits) {
    Open();
    Account::Instance()->playerLevel = 17;
    Account::Instance()->SaveAccount();
    hoursLater = 30 * 24;
    size_t all = 0;
    for (int visit = 1; visit <= 10; ++visit) {
        ComeBack(0.25);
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
