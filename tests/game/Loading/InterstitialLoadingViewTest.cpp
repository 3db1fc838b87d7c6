/*
 * Opens the full-screen loading view and drives it through the static LoadingBar and through
 * loading events, then reads back pictures, texts and progress. The fixture fills the tips
 * database from rows built in memory and creates the event system, because the tips begin with an
 * event. Widgets are found by object name below the view, and Pass moves the time between checks.
 * Two tests need no loading view: one measures how long a frame has been working, the other how
 * long the splash stands.
 */
#include "game/Loading/InterstitialLoadingView.h"

#include <thread>

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Loading/LoadingBar.h"
#include "game/Loading/LoadingTipsDatabase.h"
#include "game/Loading/SplashView.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

class Tips final : public IGameDataProvider {
    // The rows leave here as const void, so the row type built for a key must be the one its
    // reader expects. Any other key yields null.
    std::shared_ptr<const void> FindTable(const RowKind&, std::string_view key) override {
        constexpr auto DEFAULT = LoadingScreenEnum::Default;
        if (key == "DefaultTipList")
            return Rows<TipListData>({{DEFAULT, 1, {"Water your flowers", "Clean paths please guests", "Coasters sell"}}});
        // Levels 0 to 99 lead to list 1, the id of the one list above.
        if (key == "DefaultTipListLevel") return Rows<TipListLevelData>({{DEFAULT, 0, 99, 1}});
        // MainPark has no tips of its own here; this row sends it to the default list.
        if (key == "DefaultTipListConfig") return Rows<DefaultTipListConfig>({{LoadingScreenEnum::MainPark, true}});
        return nullptr;
    }
    template <class T>
    static std::shared_ptr<const void> Rows(std::vector<T> rows) {
        return std::make_shared<const std::vector<T>>(std::move(rows));
    }
};

class InterstitialLoadingViewTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        Tips tips;
        // The provider lives only until SetUp returns, so nothing may ask it for a table later.
        LoadingTipsDatabase::InitializeDatabase(tips);
        events =
            EventSystem::Create({{&engine::EnumOf<LoadingEvents>(), "LoadingEvents"}, {&engine::EnumOf<SeasonalEvent>(), "SeasonalEvent"}});
    }
    void TearDown() override {
        events.reset();
        ScreenTest::TearDown();
    }
    template <class T>
    static T* Find(InterstitialLoadingView& view, std::string_view name) {
        // Inactive objects are searched too, since a part may be hidden at that moment. The first
        // match wins; an unknown name gives null.
        for (T* part : view.Host().GetAllBelow<T>(engine::Inactive::Include))
            if (part->Host().Name() == name) return part;
        return nullptr;
    }
    std::shared_ptr<EventSystem> events;
};

TEST_F(InterstitialLoadingViewTest, ShowsProgressTheDestinationAndWhoPlays) {
    InterstitialLoadingView& view = *InterstitialLoadingView::Open(GameStatusEnum::WaterPark, FilterEnum::None);
    const auto* background = Find<engine::Image>(view, "loadingScreenBackgroundImage");
    const auto waterPark = background->GetPicture();
    EXPECT_EQ(Find<engine::Label>(view, "playerId")->GetText(), InterstitialLoadingView::PLAYER_ID_NOT_CONNECTED_YET);
    LoadingBar::StartProgress();
    // Completing a step replaces its 0.7 instead of adding to it: each of the three shows 100
    // below. Together they fill 0.3 of the bar, of which SystemInit alone is 0.1, as the end of
    // this test shows.
    for (const auto step : {LoadingBarStep::SystemInit, LoadingBarStep::SceneLoading, LoadingBarStep::ParkInit}) {
        LoadingBar::Progress(step, 0.7f);
        LoadingBar::SetStepAsComplete(step);
    }
    EXPECT_NEAR(Find<engine::Slider>(view, "loadingBar")->NormalizedValue(), 0.3f, 1e-6);
    EXPECT_EQ(LoadingBar::ToString(), "Loading progress: dur 0m 0s\n0 Sys-100 Scn-100 Pre0-0 Pre1-0 Prk-100 Ent-0 Cov0-0 Cov1-0 Coa-0");

    // Opening while a view still stands returns that same view, and the new destination doesn't
    // clear its picture.
    EXPECT_EQ(InterstitialLoadingView::Open(GameStatusEnum::Scenario, FilterEnum::None), &view) << "one load follows another";
    EXPECT_TRUE(Find<engine::Image>(view, "loadingScreenBackgroundImageWithFadeIn")->GetPicture()) << "still the water park";

    view.Close();
    InterstitialLoadingView& next = *InterstitialLoadingView::Open(GameStatusEnum::MainPark, FilterEnum::None);
    EXPECT_NE(Find<engine::Image>(next, "loadingScreenBackgroundImage")->GetPicture(), waterPark);
    const auto* const bar = Find<engine::Slider>(next, "loadingBar");
    // The three steps completed before the close no longer count for the new view.
    EXPECT_EQ(bar->NormalizedValue(), 0);
    LoadingBar::CompleteProgress();
    // The bar reads 0.1 rather than 0.4 or 1, so neither the old steps nor the completed run are
    // carried over.
    LoadingBar::SetStepAsComplete(LoadingBarStep::SystemInit);
    EXPECT_NEAR(bar->NormalizedValue(), 0.1f, 1e-6) << "the next park begins anew";
}

// A park of 500 buildings once took nine minutes, one building a picture.
TEST_F(InterstitialLoadingViewTest, SlowPicturesTakeNoTimeFromTheLoading) {
    for (int picture = 0; picture < 3; ++picture) {
        EXPECT_FALSE(LoadingBar::IsFrameFull());
        // The 60 milliseconds are really slept, which is enough to fill a frame. Pass then begins
        // a new one, so each round finds room again.
        std::this_thread::sleep_for(std::chrono::milliseconds(60));
        EXPECT_TRUE(LoadingBar::IsFrameFull());
        Pass(0.1);
    }
}

TEST_F(InterstitialLoadingViewTest, TipsStartOnceTurnByThemselvesAndByTheArrows) {
    InterstitialLoadingView& view = *InterstitialLoadingView::Open(GameStatusEnum::MainPark, FilterEnum::None);
    const auto* const tip = Find<engine::Label>(view, "tipMessage");
    // This loading event doesn't start the tips; PreparingPark does.
    EventSystem::Dispatch<LoadingEvents::SetQuality>();
    EXPECT_EQ(tip->GetText(), "");
    EventSystem::Dispatch<LoadingEvents::PreparingPark>();
    const std::string first = tip->GetText();
    EXPECT_NE(first, "");
    // A second starting event must neither change the tip nor begin another one.
    EventSystem::Dispatch<LoadingEvents::ShouldShowTips>();
    Pass(4.5);
    EXPECT_EQ(tip->GetText(), first);
    view.UI_MoveNext();
    const std::string second = tip->GetText();
    EXPECT_NE(second, first);
    // Nine seconds have gone by since the first tip, but only 4.5 since the arrow, so the second
    // one still stands.
    Pass(4.5);
    EXPECT_EQ(tip->GetText(), second) << "an arrow gives the tip its full time";
    view.UI_MovePrevious();
    EXPECT_EQ(tip->GetText(), first);
    // A tip turns somewhere between 4.5 and 5.2 seconds, and it goes to the same neighbour as the
    // arrow did.
    Pass(5.2);
    EXPECT_EQ(tip->GetText(), second);
}

TEST_F(InterstitialLoadingViewTest, TheSplashStaysForASecondOfRealTime) {
    // At ten times the speed, 0.9 real seconds are nine scaled ones. The splash would be long gone
    // if it counted scaled time.
    engine::Clock::SetTimeScale(10);
    Views().AddView(View::SplashView);
    Pass(0.9);
    EXPECT_TRUE(Views().IsActiveView(View::SplashView));
    Pass(0.2);
    EXPECT_FALSE(Views().IsActiveView(View::SplashView));
}

}  // namespace
}  // namespace Kelvane::Orvo
