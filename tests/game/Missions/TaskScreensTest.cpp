// The player's way to missions, the coaster challenge and achievements, by touches.
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Achievements/AchievementsView.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/HUD/MainHUDView.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Missions/MissionManager.h"
#include "game/Missions/MissionView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

class TaskScreensTest : public HUDTest {
protected:
    void OpenParkOfLevel(int32_t level) {
        OpenBusyPark();
        Account::Instance()->playerLevel = level;
        EventSystem::Dispatch<GameStateEvent::LevelUp>();
        EventSystem::Dispatch<GameStateEvent::NormalGameState>();
        Pass(3);
    }
    static std::string TextOf(std::string_view element) {
        const engine::SceneObject* const notice = FindElement(View::MainHUDView, "taskNotice");
        for (const engine::Label* const label : notice->GetAllBelow<engine::Label>())
            if (label->Host().Name() == element) return label->GetText();
        return "";
    }
    static MissionManager& Missions() { return *MissionManager::Instance(); }
};

TEST_F(TaskScreensTest, AMissionIsDoneAndClaimed) {
    OpenParkOfLevel(12);
    Picture("Tasks1_Park");
    Touch("more");
    Pass(1);
    Picture("Tasks2_Menu");
    Touch("items");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::MissionView));
    Picture("Tasks3_Missions");
    TapElement(View::MissionView, "closeButton");
    Pass(1);
    EXPECT_EQ(Missions().GetNewCount(), 0);
    const auto mission = Missions().GetMission(0);
    ASSERT_TRUE(mission);
    mission->Resolve();
    Pass(1);
    const auto isTold = [&] { return TextOf("text") == mission->GetDisplayName(); };
    ASSERT_TRUE(PassUntil(isTold)) << "achievements may come first";
    Picture("Tasks4_Done");
    Pass(1);
    TapElement(View::MainHUDView, "bubble");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::MissionView));
    Picture("Tasks5_Claim");
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapElement(View::MissionView, "claimButton");
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
    EXPECT_EQ(mission->State(), MissionState::Closed);
    Pass(1);
    Picture("Tasks6_Claimed");
    TapElement(View::MissionView, "challengeTab");
    Pass(1);
    Picture("Tasks7_Challenge");
}

TEST_F(TaskScreensTest, AnAchievementIsClaimed) {
    OpenParkOfLevel(12);
    AchievementsView::Open();
    Pass(1);
    Picture("Tasks8_Achievements");
}

}  // namespace
}  // namespace Kelvane::Orvo
