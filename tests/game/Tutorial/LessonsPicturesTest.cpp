/*
 * Pictures the advisor's text box at its fullest, first over the park and then over the open
 * builder. The test plays up to a real lesson, waits with Says until its text is open, and then
 * puts the longest text into the active TutorialView through Say. The lesson must be open first,
 * since Say writes straight into that view.
 */
#include <algorithm>

#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/EachDevice.h"
#include "tests/game/Tutorial/LessonsTest.h"

namespace Kelvane::Orvo {
namespace {

class LessonsPicturesTest : public EachDevice<LessonsTest> {
protected:
    // In the player's language, of all lessons or of one.
    static std::string FindLongestText(int32_t sequence = 0) {
        // Holds the key, not the words. Both are localized for the comparison, and of equally long
        // ones the first found stays.
        std::string longest;
        for (const TutorialSequenceData& step : SystemManager::Instance()->GameDataProvider().GetNonNullInstances<TutorialSequenceData>())
            for (const std::string& text : step.text)
                if ((sequence == 0 || step.sequence == sequence) && Localized(text).size() > Localized(longest).size()) longest = text;
        return longest;
    }
    static void Say(const std::string& key) { ViewManager::Instance().GetActiveView<TutorialView>(View::TutorialView)->ShowText(key); }
};

TEST_P(LessonsPicturesTest, LeaveRoomForTheLongestText) {
    ASSERT_TRUE(Says("lesson__gate"));
    Say(FindLongestText());
    Pass(0.2);
    Show("LessonLongest");
    Skip();
    ReturnToPark();
    // With 8001 and 8002 done, the builder opens with the lesson whose longest text is then taken,
    // 8003.
    TutorialManager::CompleteSequences({8001, 8002});
    Account::Instance()->playerLevel = 4;
    OpenBuilder();
    ASSERT_TRUE(Says("lesson__track_pull"));
    Say(FindLongestText(8003));
    Pass(0.2);
    Show("LessonTrack");
}
ON_EACH_DEVICE(LessonsPicturesTest);

}  // namespace
}  // namespace Kelvane::Orvo
