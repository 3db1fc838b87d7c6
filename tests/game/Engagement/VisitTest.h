#pragma once
#include <string>
#include <vector>

#include "game/Core/Time/TimeManager.h"
#include "game/Player/Account.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewId.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {

// A player who comes back again and again, and reads what the game has to say.
class VisitTest : public EditorTest {
protected:
    VisitTest() {
        BeginOn();
        seesNews = true;
        secondsAFrame = 0.1;  // who only reads needs no smooth pictures
    }
    static engine::DateTime Now() { return TimeManager::Instance().GetDateTime(); }

    // A player of this level, who knows the game, at this time.
    void OpenAt(engine::DateTime time, int32_t level) {
        Open();
        Account::Instance()->playerLevel = level;
        Account::Instance()->SaveAccount();
        ComeBackAt(time);
    }
    void ComeBackAt(engine::DateTime time) {
        hoursLater = (time - firstStart).TotalHours();
        Reopen();
    }
    void SleepUntil(engine::DateTime time) {  // with the game open
        Host().Sleep((time - Now()).TotalSeconds());
        Pass(3);
    }

    // Closes all that comes, until nothing has come for some seconds. Answers the names of the screens.
    std::vector<std::string> ReadAll(const std::string& picture = {}) {
        std::vector<std::string> seen;
        for (int calm = 0; calm < 6 && seen.size() < 20; ++calm) {
            Pass(1);
            if (!ModalPanelsManager::Instance()->IsPanelDisplayed()) continue;
            calm = 0;
            seen.push_back(ViewName(ViewManager::Instance().GetActiveViews().back()));
            if (!picture.empty()) Picture(picture + "_" + std::to_string(seen.size()));
            Host().PressBack();
            Pass(0.5);
        }
        return seen;
    }
};

}  // namespace Kelvane::Orvo
