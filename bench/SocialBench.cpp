// Long lists of players: what a frame costs while one scrolls.
#include <algorithm>

#include "bench/Bench.h"
#include "bench/NoPainter.h"
#include "engine/app/Engine.h"
#include "engine/host/TestHost.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollView.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/UserDataCache.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/L10N/Localization.h"
#include "game/Social/Friends/LeaderboardList.h"
#include "game/Social/Friends/Leaderboards.h"
#include "game/Social/Views/SocialFriendData.h"
#include "game/UI/Widgets/RowList.h"

using namespace Kelvane::Orvo;

namespace {

// Scrolls from the top nearly to the bottom in 300 steps and reports a slow frame rather than the
// average. A timed frame covers setting the position, the engine's frame and painting the
// canvases.
void Scroll(engine::Engine& engine, const char* name, engine::SceneObject& list) {
    // The caller may pass a row inside a scroll view, as for the friends, or something that has
    // the view below it. One of the two must be there.
    auto* const scroll = list.GetAbove<engine::ScrollView>() ? list.GetAbove<engine::ScrollView>() : list.GetBelow<engine::ScrollView>();
    bench::NoPainter painter;
    std::vector<double> frames;
    for (int i = 0; i < 300; ++i) {
        const double before = bench::ThreadSeconds();
        // 1 is the top; the last step reaches 1 - 299 / 300, just above 0.
        scroll->SetVerticalNormalizedPosition(1 - static_cast<float>(i) / 300);
        engine.Frame();
        engine::Canvas::PaintAll(painter);
        frames.push_back(bench::ThreadSeconds() - before);
    }
    std::ranges::sort(frames);
    // Of the 300 sorted frames 14 come after this one, so a few disturbed ones do not decide the
    // result.
    bench::ReportTime(name, 2e-3, frames[285]);  // the slowest of twenty
}

void ScrollPlayers() {
    engine::Assets::SetFolders({ORVO_ASSETS, ORVO_FONTS});
    engine::TestHost host;
    engine::Engine engine(host);
    const auto tables = std::make_shared<EmbeddedProvider>();
    Localization::Create(tables, tables, nullptr, nullptr)->Initialize();
    engine::SceneObject& canvas = engine::SceneObject::Create("Canvas");
    canvas.Add<engine::Canvas>();
    engine::SceneObject& screen = engine::Assets::Load<engine::Template>("UI/Views/SocialView")->Instantiate(&canvas);
    engine.Frame();

    Leaderboard board;
    // Makes all 200 rows at once; row i shows the player with number i.
    const std::vector<SocialFriendData*> friends = screen.GetBelow<RowList>()->Resize<SocialFriendData>(200);
    for (size_t i = 0; i < friends.size(); ++i) {
        const std::string id = "Player" + std::to_string(i);
        const auto record = engine::Make<PlayerBasicInfoSaveData>();
        record->playerName = "Player Number " + std::to_string(i);
        // Four players share a level: the first four have 1, the last four 199 / 4 + 1 = 50.
        record->playerLevel = static_cast<int32_t>(i) / 4 + 1;
        record->parkValueUL = 1'234'567 * (i + 1);
        // Must come before ShowPlayer, which is given only the id and so has to get the name and
        // the level from elsewhere.
        UserDataCache::Add(id, record);
        friends[i]->ShowPlayer(id);
        // The board takes the first 100 players, with ranks from 1 to 100 and scores falling by
        // one from 1,000,000 to 999,901, so rank and score agree.
        if (i < 100)
            board.entries.push_back({id, record->playerName, static_cast<int32_t>(i) + 1, 1'000'000 - static_cast<int32_t>(i), 12, false});
    }
    // Ten frames outside the measurement, so that what the new rows cause at first is not taken
    // for the cost of scrolling.
    for (int i = 0; i < 10; ++i) engine.Frame();
    Scroll(engine, "a frame while 200 friends scroll, to 2 ms", friends.front()->Host());

    // The leaderboard may still be inactive at this point, and a plain search could pass it over;
    // it is switched on below, before it is shown.
    auto* const best = screen.GetBelow<LeaderboardList>(engine::Inactive::Include);
    // Empties the friends' list before the second measurement. The pointers in friends are not
    // used after this.
    screen.GetBelow<RowList>()->Clear();
    best->Host().SetActive(true);
    best->Show(board);
    for (int i = 0; i < 10; ++i) engine.Frame();
    Scroll(engine, "a frame while a leaderboard of 100 scrolls, to 2 ms", best->Host());
}
const bench::Bench players("players", ScrollPlayers);

}  // namespace
