// The five games played by touches: by somebody quick who looks, by somebody slow who does not, and by nobody.
#include <cstdlib>
#include <map>
#include <memory>

#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/records/Enum.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/MiniGames/MiniGame.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "tests/game/MiniGames/MiniGameHand.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::SceneObject;

class PlayMiniGamesTest : public ScreenTest {
public:
    using enum MiniGameHand::Player;

    void SetUp() override {
        ScreenTest::SetUp({.draws = makesPictures});
        events = EventSystem::Create({});
        SeasonalManager::Create();
        MiniGamesDatabase::InitializeDatabase(*std::make_shared<EmbeddedProvider>());
    }

    // The good player comes to the last mark with a reward, the poor one not beyond the first, and nobody to none.
    void PlayAll(MiniGameTypeEnum type) {
        for (const uint64_t luck : {1, 2, 3, 4}) {
            engine::Random::Shared().Seed(luck);
            const MiniGameScore good = Play(type, Good), poor = Play(type, Poor), absent = Play(type, Absent);
            EXPECT_EQ(good.GetWinningBracket(), 3) << good.GetPoints();
            EXPECT_LE(poor.GetWinningBracket(), 1) << poor.GetPoints();
            EXPECT_EQ(absent.GetPoints(), 0);
        }
    }
    MiniGameScore Play(MiniGameTypeEnum type, MiniGameHand::Player player) {
        const std::string name(engine::NameOf(type));
        SceneObject& object = engine::Assets::Load<engine::Template>("MiniGames/" + name)->Instantiate(canvas.Get());
        MiniGame& game = *object.Get<MiniGame>();
        Frames(5);
        game.Begin(engine::Make<MiniGamesManager>()->GetEmptyScore(type));
        const double end = engine::Clock::TimeAsDouble() + MiniGamesManager::GetSeconds(type) - 1;
        bool isPictured = player != Good || !makesPictures;
        auto hand = std::make_unique<MiniGameHand>(Host(), type, player);
        while (engine::Clock::TimeAsDouble() < end) {
            hand->Play(object);
            Frames();
            if (isPictured || engine::Clock::TimeAsDouble() < end - 9) continue;
            SavePicture("Play_" + name);
            isPictured = true;
        }
        hand.reset();  // it lets go
        engine::StartTask(game.End());
        Pass(3);
        const MiniGameScore score = game.GetScore();
        object.Destroy();
        Frames(2);
        return score;
    }

    const bool makesPictures = std::getenv("PICTURES") != nullptr;
    std::shared_ptr<EventSystem> events;
};

TEST_F(PlayMiniGamesTest, WhackAMole) { PlayAll(MiniGameTypeEnum::WhackAMole); }
TEST_F(PlayMiniGamesTest, Hammer) { PlayAll(MiniGameTypeEnum::Hammer); }
TEST_F(PlayMiniGamesTest, Arcade) { PlayAll(MiniGameTypeEnum::Arcade); }
TEST_F(PlayMiniGamesTest, FortuneTeller) { PlayAll(MiniGameTypeEnum::FortuneTeller); }
TEST_F(PlayMiniGamesTest, WaterGun) { PlayAll(MiniGameTypeEnum::WaterGun); }

TEST(MiniGameScoreTest, KeepsTheMarksThatWereReached) {
    MiniGameScore score({10, 20, 40, 80});
    score.Add(-5);
    EXPECT_EQ(score.GetPoints(), 0);
    score.Add(20);
    score.Add(-15);
    EXPECT_EQ(score.GetBracket(), 0);
    EXPECT_EQ(score.GetWinningBracket(), 2);
    for (const auto& [points, fill] : std::map<int32_t, float>{{0, 0.f}, {5, 0.125f}, {20, 0.5f}, {30, 0.625f}, {80, 1.f}, {500, 1.f}})
        EXPECT_FLOAT_EQ(score.GetFill(points), fill) << points;
}

}  // namespace
}  // namespace Kelvane::Orvo
