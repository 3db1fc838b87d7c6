/*
 * Opens the level map from the player level in the HUD and looks at what a player would see and
 * tap there. OpenMapAt sets the level and opens the map, and ShownLevels reads back which pieces
 * of the road are in the scene. Since that list is empty without an active map view, the tests
 * also use it to tell whether the map is open. Open has to come first, as the map is reached by a
 * tap on the HUD.
 */
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/LevelMap/ProgressionMapPopups.h"
#include "game/Player/LevelMap/ProgressionMapView.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class LevelMapTest : public EditorTest {
protected:
    // The level is written straight into the account, so no XP is earned on the way. The HUD must
    // be on top, or the tap has nothing to hit.
    void OpenMapAt(int32_t level) {
        Account::Instance()->playerLevel = level;
        TapElement(View::MainHUDView, "playerLevel");
        Pass(MakesPictures() ? 3 : 0.5);  // portraits are drawn one a frame
    }
    // The levels whose pieces of the road can be seen, from left to right.
    static std::vector<int32_t> ShownLevels() {
        std::vector<int32_t> levels;
        auto* const map = ViewManager::Instance().GetActiveView<BaseView>(View::ProgressionMapView);
        if (!map) return levels;
        // Indices count from 0 and levels from 1: the piece with index 11 is level 12.
        for (const ProgressionMapSet* const set : map->Host().GetAllBelow<ProgressionMapSet>()) levels.push_back(set->GetIndex() + 1);
        return levels;
    }
};

TEST_F(LevelMapTest, OpensAtThePlayersLevel) {
    Open();
    for (const int32_t level : {1, 12, 40}) {
        OpenMapAt(level);
        Picture("LevelMap" + std::to_string(level));
        const auto shown = ShownLevels();
        EXPECT_NE(std::ranges::find(shown, level), shown.end()) << level;
        // The map has to be closed before the next round, which taps the HUD again.
        Host().PressBack();
        PlayScript();
        EXPECT_TRUE(ShownLevels().empty());
    }
}

TEST_F(LevelMapTest, TellsWhatEachThingIs) {
    Open();
    OpenMapAt(12);
    const auto sets = ViewManager::Instance().GetActiveView<BaseView>(View::ProgressionMapView)->Host().GetAllBelow<ProgressionMapSet>();
    // Index 11 is level 12, the one the map was opened at.
    const auto own = std::ranges::find(sets, 11, &ProgressionMapSet::GetIndex);
    ASSERT_NE(own, sets.end());
    const auto things = (*own)->Host().GetAllBelow<ProgressionMapItem>();
    // The first, the second and the last thing are tapped below. With fewer than three, two of
    // these would be the same one.
    ASSERT_GE(things.size(), 3u);
    const auto tap = [this](const engine::Component& thing) {
        const engine::Rect box = thing.Rect()->WorldRect();
        Host().Tap({box.x + box.width / 2, box.y + box.height / 2});
        PlayScript();
    };
    const auto text = [](int32_t view, const char* name) { return FindElement(view, name)->GetBelow<engine::Label>()->GetText(); };
    tap(*things[0]);
    Picture("LevelMapFeature");
    EXPECT_EQ(text(View::ProgressionMapCardInfoPopup, "title"), Localized("feature__Scenarios__name"));
    Host().PressBack();
    PlayScript();
    tap(*things[1]);
    Picture("LevelMapFame");
    EXPECT_EQ(text(View::ProgressionMapCardInfoPopup, "title"), Localized("shop_category__Fame"));
    TapElement(View::ProgressionMapCardInfoPopup, "ok");
    tap(*things.back());
    Pass(MakesPictures() ? 2 : 0);
    Picture("LevelMapMore");
    EXPECT_TRUE(IsOpen(View::ProgressionMapExtraCardMenuView));
    Host().PressBack();
    PlayScript();
    // Levels are still shown, so back has closed the extra cards and left the map beneath them
    // open.
    EXPECT_FALSE(ShownLevels().empty()) << "back closes one screen after the other";

    TapElement(View::ProgressionMapView, "star");
    Picture("LevelMapExperience");
    const auto* const bubble = FindElement(View::ProgressionMapView, "experienceBubble");
    EXPECT_TRUE(bubble->IsActiveInScene());
    Host().Tap({640, 60});
    PlayScript();
    EXPECT_FALSE(bubble->IsActiveInScene());
}

TEST_F(LevelMapTest, GoesFarAtOnce) {
    Open();
    OpenMapAt(12);
    // With five pieces shown this is the third. The map must be open, since an empty list has no
    // middle to index.
    const auto middle = [] { return ShownLevels()[ShownLevels().size() / 2]; };
    const int32_t begin = middle();
    TapElement(View::ProgressionMapView, "fastScrollForwardButton");
    // A jump is 20 levels, give or take one for the piece that counts as the middle. From 12 it
    // may end at 31 to 33, and the way back at 11 to 13.
    EXPECT_NEAR(middle(), begin + 20, 1);
    TapElement(View::ProgressionMapView, "fastScrollBackwardButton");
    EXPECT_NEAR(middle(), begin, 1);
    // Another 20 back from about 12 would pass the beginning of the road, so the map has to stop
    // with level 1 at its left edge.
    TapElement(View::ProgressionMapView, "fastScrollBackwardButton");
    EXPECT_EQ(ShownLevels().front(), 1);
}

}  // namespace
}  // namespace Kelvane::Orvo
