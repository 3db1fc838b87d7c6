// The five games played by touches: by somebody quick who looks, by somebody slow who does not, and by nobody.
#include <cstdlib>
#include <map>

#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/records/Enum.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Core/Events/EventSystem.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/MiniGames/Games/ArcadeAlien.h"
#include "game/MiniGames/Games/FortuneTellerCardObject.h"
#include "game/MiniGames/Games/MoleObject.h"
#include "game/MiniGames/Games/SwimmingObject.h"
#include "game/MiniGames/MiniGame.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::SceneObject;
using engine::Vector2;

// Plays the bare game objects without the park and its views. PlayAll hands Play one of the
// methods below as the hand, and Play calls it once a frame while the game runs. What a hand must
// remember between frames is kept in the fields at the end, because the hands themselves are
// called afresh each time.
class PlayMiniGamesTest : public ScreenTest {
public:
    enum Player { Good, Poor, Absent };
    using Hand = void (PlayMiniGamesTest::*)(const SceneObject& game, Player player);

    void SetUp() override {
        ScreenTest::SetUp({.draws = makesPictures});
        events = EventSystem::Create({});
        SeasonalManager::Create();
        MiniGamesDatabase::InitializeDatabase(*std::make_shared<EmbeddedProvider>());
    }

    // The good player comes to the last mark with a reward, the poor one not beyond the first, and nobody to none.
    void PlayAll(MiniGameTypeEnum type, Hand hand) {
        // The seed is set once for three games, which then draw on from the same sequence. The
        // declarators below are evaluated from left to right, so good, poor and absent always meet
        // the same luck; another order would change their games.
        for (const uint64_t luck : {1, 2, 3, 4}) {
            engine::Random::Shared().Seed(luck);
            const MiniGameScore good = Play(type, hand, Good), poor = Play(type, hand, Poor), absent = Play(type, hand, Absent);
            EXPECT_EQ(good.GetWinningBracket(), 3) << good.GetPoints();
            EXPECT_LE(poor.GetWinningBracket(), 1) << poor.GetPoints();
            EXPECT_EQ(absent.GetPoints(), 0);
        }
    }
    // Runs one game from its template to its score. The object is made and destroyed here, so that
    // no game sees what is left of the one before.
    MiniGameScore Play(MiniGameTypeEnum type, Hand hand, Player player) {
        const std::string name(engine::NameOf(type));
        SceneObject& object = engine::Assets::Load<engine::Template>("MiniGames/" + name)->Instantiate(canvas.Get());
        MiniGame& game = *object.Get<MiniGame>();
        Frames(5);
        game.Begin(engine::Make<MiniGamesManager>()->GetEmptyScore(type));
        // The loop stops a second before the game's time is over, counted from here, and the test
        // ends the game itself.
        const double end = engine::Clock::TimeAsDouble() + MiniGamesManager::GetSeconds(type) - 1;
        // Counts as done from the start for those who get no picture, so that only a good player's
        // game is saved, and once.
        bool isPictured = player != Good || !makesPictures;
        isHolding = false;
        seen.clear();
        while (engine::Clock::TimeAsDouble() < end) {
            // A touch that is still being played out is finished first; the hand looks again on a
            // later frame.
            if (player != Absent && !Host().HasScript()) (this->*hand)(object, player);
            Frames();
            // The picture waits for the last nine seconds of the loop, when there is something to
            // see.
            if (isPictured || engine::Clock::TimeAsDouble() < end - 9) continue;
            SavePicture("Play_" + name);
            isPictured = true;
        }
        // Shoot keeps its finger down for the whole game; without this it would still be pressed
        // when the next game begins.
        if (isHolding) Host().Release(finger);
        engine::StartTask(game.End());
        Pass(3);
        // The score is copied, since the game goes with its object on the next line.
        const MiniGameScore score = game.GetScore();
        object.Destroy();
        Frames(2);
        return score;
    }

    // A yes also books the next one: asked at 10.0 with a pause of 0.35, it says no until 10.35.
    // So it should be asked only where a touch is meant to follow.
    bool IsTimeAgain(double pause) {
        const double now = engine::Clock::TimeAsDouble();
        if (now < nextTouch) return false;
        nextTouch = now + pause;
        return true;
    }
    static Vector2 MiddleOf(const SceneObject& element) { return element.Rect()->WorldRect().Center(); }
    // Serves as an index too, so count must not be 0; FindPairs leaves before that when no card is
    // face down.
    static int32_t Draw(size_t count) { return engine::Random::Shared().Range(0, static_cast<int32_t>(count)); }

    void Whack(const SceneObject& game, Player player) {
        if (!IsTimeAgain(player == Good ? 0.35 : 2)) return;
        for (const MoleObject* const hole : game.GetAllBelow<MoleObject>()) {
            // The mole's second child marks those that cost points to hit. The good player leaves
            // them alone, the poor one hits them as well.
            const bool isBad = hole->Host().Child("window/mole")->Child(1)->IsActive(), isHit = hole->Host().Child("scoreFX")->IsActive();
            // One tap for each pause, on the first hole that suits. If none does, the pause is
            // spent all the same.
            if (hole->IsHoleBusy() && !isHit && (player == Poor || !isBad)) return Host().Tap(MiddleOf(hole->Host()));
        }
    }
    void Strike(const SceneObject& game, Player player) {
        // The angle runs round from 360 to 0, so nearness to the top is measured from both sides:
        // 355 is 5 away and counts, 20 does not. The good player waits for that, the poor one
        // strikes every 2.3 seconds wherever the arrow is.
        const float turn = game.Child("dial/arrow")->LocalEulerAngles().z;
        if (player == Good ? std::min(turn, 360 - turn) < 9 : IsTimeAgain(2.3)) Host().Tap({400, 300});
    }
    void Shoot(const SceneObject& game, Player player) {
        // Pressed once and then only moved, as the finger both steers and shoots while it is down.
        if (!isHolding) Host().Press(finger = {120, 360});
        isHolding = true;
        // Among the flying aliens beyond x 260 the leftmost is the nearest; those further left are
        // past aiming at.
        const ArcadeAlien* nearest = nullptr;
        for (const ArcadeAlien* const alien : game.GetAllBelow<ArcadeAlien>())
            if (alien->IsFlying() && MiddleOf(alien->Host()).x > 260 && (!nearest || MiddleOf(alien->Host()).x < MiddleOf(nearest->Host()).x)) nearest = alien;
        if (player == Poor || !nearest) return;  // the poor one stays where it is
        // At most 25 a frame, like a real finger: from 360 to 460 takes four frames.
        finger.y = engine::MoveTowards(finger.y, MiddleOf(nearest->Host()).y, 25);
        Host().Move(finger);
    }
    void FindPairs(const SceneObject& game, Player player) {
        std::vector<const FortuneTellerCardObject*> faceDown;
        const FortuneTellerCardObject* turned = nullptr;
        for (const FortuneTellerCardObject* const card : game.GetAllBelow<FortuneTellerCardObject>()) {
            // A card shows its back, its face or neither; with neither it has been won and must be
            // forgotten, or it would be taken for a partner.
            const bool showsBack = card->Host().Child("backImage")->IsActive(), showsFace = card->Host().Child("frontImage")->IsActive();
            if (showsBack) faceDown.push_back(card);
            if (showsFace) seen[card] = card->Index();
            if (showsFace) turned = card;
            if (!showsBack && !showsFace) seen.erase(card);
        }
        // Only now is the pause asked for: the faces above are noted on every frame, also on those
        // without a touch.
        if (faceDown.empty() || !IsTimeAgain(player == Good ? 0.45 : 1.2)) return;
        const FortuneTellerCardObject* choice = faceDown[static_cast<size_t>(Draw(faceDown.size()))];
        if (player == Good) {
            // Later choices replace earlier ones: a random card gives way to one not seen yet, and
            // that to a known pair below.
            for (const auto* const card : faceDown)
                if (!seen.contains(card)) choice = card;
            // With a card of index 3 turned, only a face-down card remembered as 3 is chosen. With
            // none turned, any card whose partner has been seen will do, and its partner follows
            // on the next touch.
            for (const auto* const card : faceDown)
                for (const auto& [other, index] : seen)
                    if (other != card && seen.contains(card) && seen[card] == index && (!turned || other == turned)) choice = card;
        }
        Host().Tap(MiddleOf(choice->Host()));
    }
    void Splash(const SceneObject& game, Player player) {
        if (!IsTimeAgain(player == Good ? 0.4 : 1.5)) return;
        // One turn in three goes to a random place at height 200, which may hit nothing.
        if (player == Poor && Draw(3) == 0) return Host().Tap({static_cast<float>(100 + Draw(1000)), 200});
        for (const SwimmingObject* const target : game.GetAllBelow<SwimmingObject>())
            if (target->IsTappable()) return Host().Tap(MiddleOf(target->Host()));
    }

    // Any value of the variable will do, even an empty one. Without it nothing is drawn, which
    // SetUp asks for through the same flag.
    const bool makesPictures = std::getenv("PICTURES") != nullptr;
    std::shared_ptr<EventSystem> events;
    double nextTouch = 0;
    bool isHolding = false;
    Vector2 finger{0, 0};
    // The last index seen for each card. The keys point into the current game, so Play clears them
    // before the next one.
    std::map<const FortuneTellerCardObject*, int32_t> seen;
};

TEST_F(PlayMiniGamesTest, WhackAMole) { PlayAll(MiniGameTypeEnum::WhackAMole, &PlayMiniGamesTest::Whack); }
TEST_F(PlayMiniGamesTest, Hammer) { PlayAll(MiniGameTypeEnum::Hammer, &PlayMiniGamesTest::Strike); }
TEST_F(PlayMiniGamesTest, Arcade) { PlayAll(MiniGameTypeEnum::Arcade, &PlayMiniGamesTest::Shoot); }
TEST_F(PlayMiniGamesTest, FortuneTeller) { PlayAll(MiniGameTypeEnum::FortuneTeller, &PlayMiniGamesTest::FindPairs); }
TEST_F(PlayMiniGamesTest, WaterGun) { PlayAll(MiniGameTypeEnum::WaterGun, &PlayMiniGamesTest::Splash); }

TEST(MiniGameScoreTest, KeepsTheMarksThatWereReached) {
    MiniGameScore score({10, 20, 40, 80});
    // Points never fall below zero.
    score.Add(-5);
    EXPECT_EQ(score.GetPoints(), 0);
    score.Add(20);
    score.Add(-15);
    // 20 less 15 leaves 5, which is below the first mark of 10. The marks 10 and 20 were reached
    // before that, and they stay won.
    EXPECT_EQ(score.GetBracket(), 0);
    EXPECT_EQ(score.GetWinningBracket(), 2);
    // Each of the four steps fills a quarter, however many points it spans. 5 is half of the first
    // step and gives 0.125; 30 lies halfway from 20 to 40 and gives 0.5 + 0.125. Beyond the last
    // mark it stays full.
    for (const auto& [points, fill] : std::map<int32_t, float>{{0, 0.f}, {5, 0.125f}, {20, 0.5f}, {30, 0.625f}, {80, 1.f}, {500, 1.f}})
        EXPECT_FLOAT_EQ(score.GetFill(points), fill) << points;
}

}  // namespace
}  // namespace Kelvane::Orvo
