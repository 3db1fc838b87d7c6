// Weeks of somebody who does whatever comes to mind, in a game that is killed, closed, put to sleep or cut off at any moment. Each time the
// player has what they had, and can go on. SEED=n VISITS=n plays others and longer, TELL=1 tells all of it.
#include <cstdio>
#include <cstdlib>
#include <deque>
#include <limits>
#include <random>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Mall/CorpMall.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/LevelUpView.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioGoalRewardView.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Social/Mailbox/MailboxSystem.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "services/SignIn/SignInNetwork.h"
#include "services/Store/PlatformStore.h"
#include "tests/game/Park/DiskPhotograph.h"
#include "tests/game/Park/Errands.h"
#include "tests/game/Park/PretendPlayer.h"
#include "tests/game/Park/RandomPlayerTest.h"
#include "tests/game/Park/Whims.h"
#include "tests/game/Park/Worth.h"

namespace Kelvane::Orvo {
namespace {

// Note writes down what the player has, whenever it changes. After some deeds Interrupt breaks the
// run in one of four ways, and Resume compares what is found afterwards with those notes and
// begins new ones.
class RandomWeeksTest : public RandomPlayerTest {
protected:
    // What the player had from this time on, until the next moment in the history.
    struct Moment {
        double time;
        GameStatusEnum place;
        Worth worth;
    };
    static constexpr double NEVER = std::numeric_limits<double>::max();
    static constexpr double LONGEST_LOSS = 4;  // seconds of play that a sudden end may cost, or since the disk is full

    // The base has already seeded the dice in its own constructor; this seeds them anew with SEED,
    // or 1. The member seed is set before this body runs, though it is declared below.
    RandomWeeksTest() { LeaveToChance(static_cast<uint32_t>(seed)); }

    // ---- What the player had lately
    static GameStatusEnum Place() { return SystemManager::Instance()->CurrentGameStatus(); }
    // Keeps the moments that a loss of LONGEST_LOSS could lead back to. With moments at 10, 12 and
    // 17 and now 20, the limit is 16: the one at 10 goes, as 12 is before the limit too, but 12
    // stays, because it still held at 16. When the disk is full since 15, the limit is 11 and the
    // one at 10 stays as well.
    void Note() override {
        if (!IsSomewhere()) return;
        const double now = Host().SteadySeconds();
        Moment moment{now, Place(), Worth::Count()};
        // An unchanged state is not added, so the last moment keeps the time at which it began.
        if (!history.empty() && history.back().place == moment.place && history.back().worth == moment.worth) return;
        if (getenv("TELL") && !history.empty() && history.back().place == moment.place)
            std::cerr << "    " << Worth::Compare(history.back().worth, moment.worth);
        while (history.size() > 1 && history[1].time < std::min(now, fullSince) - LONGEST_LOSS) history.pop_front();
        history.push_back(std::move(moment));
    }

    // ---- The world outside
    static services::ServiceMood& Backend() { return static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()).mood; }
    static services::ServiceMood& Store() { return static_cast<services::EmbeddedStore&>(services::PlatformStore::Instance()).mood; }
    static void BeOffline(bool isOffline) { Backend().offline = Store().offline = isOffline; }
    // Only the change from room to full sets the time. Room on the disk does not take it back:
    // until Resume sets it to NEVER, the run counts as one that could not save.
    void FillDisk(bool isFull) {
        if (isFull && !Host().Faults().full) fullSince = Host().SteadySeconds();
        Host().Faults().full = isFull;
    }

    void PrepareServices() override {
        static_cast<services::EmbeddedNetwork<services::GamingNetwork>&>(services::GamingNetwork::Instance()).SetAccount("g1", "Anna");
        static_cast<services::EmbeddedNetwork<services::SocialNetwork>&>(services::SocialNetwork::Instance()).SetAccount("s1", "Anna");
        ListenForFaults();
    }

    // ---- Deeds
    std::string Act();
    std::string Travel();
    std::string PlayScenario();
    std::string MeetOthers();

    // ---- Interruptions, each with what must be there afterwards
    void Interrupt();
    void Kill();
    void Close();
    void Sleep();
    void Reload();
    bool Begin();  // whether time has passed
    void Resume(bool mayBeOlder, bool wasAway);
    void ExpectSame(bool mayBeOlder, bool wasAway);

    const int32_t seed = Setting("SEED", 1);
    std::deque<Moment> history;
    // Times by kind, and under "compared" how often there was a moment to compare with. Printed at
    // the end.
    std::map<std::string, int> interruptions;
    double fullSince = NEVER;
    Errands errands;
};

std::string RandomWeeksTest::Act() {
    // One draw from 0 to 27 goes down the list. A 6 with a full disk, or an 11 that does not touch
    // the disk, falls through to the later lines.
    const size_t what = Random(28);
    if (what < 2 || !IsInPark()) return PressSomething(dice);
    if (what < 5) return PressInFront();
    if (what == 5) return Host().PressBack(), "back";
    if (what == 6 && fullSince == NEVER) return Travel();  // else the game says that it has to close
    if (what == 7) return Host().Sleep(static_cast<double>(Random(500))), "waits";
    if (what == 8) return Backend().lostAnswers = 1 + static_cast<int>(Random(3)), "a lost answer";
    // The comma lets the change happen first, so the name tells the new state.
    if (what == 9) return BeOffline(!Backend().offline), Backend().offline ? "offline" : "online";
    if (what == 10) return PretendPlayer(PretendPlayer::Habit::Greedy).Look(), "builds";
    if (what == 11 && Random(3) == 0) return FillDisk(!Host().Faults().full), Host().Faults().full ? "full disk" : "room on the disk";
    // In a scenario this takes 12 to 17, and the 6 and 11 that were left over.
    if (SystemManager::IsPlayingScenario() && what < 18) return PlayScenario();
    if (!SystemManager::IsPlayingMainPark()) return PressSomething(dice);
    if (what < 14) return MeetOthers();
    if (what < 19) return Whims::Follow(dice);
    return what < 24 ? errands.RunOne(dice()) : PressInFront();
}
std::string RandomWeeksTest::Travel() {
    ParkManager::Instance()->GoToParkHub(false);
    // One time in four it stops half-way, so that the next deeds or an interruption meet the game
    // while it loads.
    if (Random(4) == 0) return Live(0.1 * static_cast<double>(Random(30))), "is on the way to the map";
    // Fatal assertions need a method that returns nothing, so here the failure is only added, and
    // the test asks HasFailure after the deed.
    if (!PassUntil(&IsInHub)) ADD_FAILURE() << "the map does not open. " << Story();
    // ExpectSame compares only moments of the same place, so the map needs one of its own before
    // something happens there.
    Note();
    ScenarioManager& scenarios = *ScenarioManager::Instance();
    if (scenarios.IsReadyToClaim() && Random(2)) return scenarios.ClaimScenario({}), "is paid for a scenario";
    if (Random(3) == 0) return "map";
    const GameStatusEnum park =
        std::array{GameStatusEnum::MainPark, GameStatusEnum::WaterPark, GameStatusEnum::Scenario, GameStatusEnum::CorpChallenge}[Random(4)];
    if (park == GameStatusEnum::CorpChallenge && !CorpChallengeService::Instance()->IsUsable()) return "map";
    if (park == GameStatusEnum::Scenario && !scenarios.currentScenario) scenarios.StartScenario(static_cast<ScenarioType>(Random(16)));
    if (park == GameStatusEnum::Scenario && !scenarios.currentScenario) return "map";
    ParkHubManager::Instance()->LoadPark(park);
    if (!PassUntil(&IsInPark)) ADD_FAILURE() << "the park does not open from the map. " << Story();
    Note();
    return "goes to place " + std::to_string(static_cast<int>(park));
}
std::string RandomWeeksTest::PlayScenario() {
    ScenarioManager& scenarios = *ScenarioManager::Instance();
    if (!scenarios.currentScenario) return "no scenario";
    if (Random(3) == 0) return scenarios.TakeHome(), "takes the coins home";
    // The chosen goal has its targets set to 0 instead of being played for. The scenario must have
    // at least three goals.
    for (GoalCriteria& criterion : scenarios.currentScenario->goals[Random(3)].listOfGoalCriteria) criterion.goal = 0;
    return "a goal";
}
std::string RandomWeeksTest::MeetOthers() {
    if (MailboxSystem::HasInstance() && Random(3) == 0) {
        // Held in a list of its own, so that claiming does not change what the loop walks through,
        // and the number told is that from before.
        const auto letters = MailboxSystem::Instance()->GetLetters();
        for (const auto& letter : letters) MailboxSystem::Instance()->Claim(*letter);
        return std::to_string(letters.size()) + " letters";
    }
    if (!CorporationManager::Instance()->IsMember()) {
        Errands::JoinCorporation();
        return "joins a corporation";
    }
    if (Random(6) == 0) return CorpMembership::Leave({}), "leaves the corporation";
    CorpMall* const mall = CorpMall::Instance();
    if (!mall) return "no mall";
    // Called for what it does, before the slots are counted; its answer is not used.
    mall->HasBeenDailyReset();
    return mall->Purchase(Random(mall->Slots().size())) ? "corporation's card" : "no corporation's card";
}

// With mayBeOlder any moment kept for this place may match, otherwise only the last one. The first
// that matches ends the search. If the history has none for this place, nothing is compared and
// nothing fails.
void RandomWeeksTest::ExpectSame(bool mayBeOlder, bool wasAway) {
    const GameStatusEnum place = Place();
    Worth found = Worth::Count();
    std::string nearest;
    bool isKnown = false;
    for (Moment& moment : history) {
        // Stands before the filter, so moments of other places are passed over as well.
        moment.worth.PassOverNews(found, wasAway);
        if (moment.place != place || (!mayBeOlder && &moment != &history.back())) continue;
        // Counts the interruption once, however many moments are tried.
        if (!std::exchange(isKnown, true)) ++interruptions["compared"];
        const std::string changes = Worth::Compare(moment.worth, found);
        if (changes.empty()) return;
        // The shortest list of differences is taken for the nearest moment, and is the one shown.
        if (nearest.empty() || changes.size() < nearest.size()) nearest = changes;
    }
    EXPECT_FALSE(isKnown) << "changed without a deed:\n" << nearest << Story();
}
// What was before counts no more: the clock has begun anew, too.
void RandomWeeksTest::Resume(bool mayBeOlder, bool wasAway) {
    if (HasFailure()) return;
    ExpectSame(mayBeOlder, wasAway);
    history.clear();
    fullSince = NEVER;
    // What was just loaded is the first moment of the new history.
    Note();
}
bool RandomWeeksTest::Begin() {
    // Half of the time no hours pass by this draw, otherwise 0 to 29.
    const double away = Random(2) ? 0 : static_cast<double>(Random(30));
    hoursLater = (EndOfLastRun() - firstStart).TotalHours() + away;
    const bool clockIsMoved = Random(6) == 0;
    // Drawing 0 puts the clock right again after an earlier shift. That may be a jump as well, so
    // it counts as time that has passed.
    if (clockIsMoved) clockIsAhead = std::array{-30., 0., 30.}[Random(3)];
    // One start in four is broken off, and the next may be too: two in a row come once in sixteen
    // times. End stands in the loop's step, so each of them is ended before the next start.
    for (; Random(4) == 0; End()) {  // interrupted before it has begun
        StartGame(true);
        for (size_t frames = Random(300); frames > 0 && !IsSomewhere(); --frames) Frames();
        Tell("interrupted while it starts");
        if (Random(2)) Host().CloseWindow(), Frames(10);
    }
    StartGame(true);
    EXPECT_TRUE(PassUntil(&IsSomewhere)) << "the game does not start. " << Story();
    return away > 0 || clockIsMoved;
}
void RandomWeeksTest::Kill() {
    // Taken before End and put back after it, so that whatever is written while the game ends is
    // undone, as if the process had stopped here. The last seconds may be lost, hence the true
    // below.
    const DiskPhotograph photograph(Host());
    End();
    photograph.PutBack();
    Resume(true, Begin());
}
void RandomWeeksTest::Close() {
    Host().CloseWindow();
    // Returns as soon as the game has ended; 30 seconds are the most it gets.
    Live(30);
    // Read before Resume sets fullSince back. With room on the disk, closing must keep the very
    // last moment; without it an older one will do.
    const bool couldWrite = fullSince == NEVER;
    End();
    Resume(!couldWrite, Begin());
}
void RandomWeeksTest::Sleep() {
    // If the game was already loading, the loop below can't see it leave a place, and the first
    // assertion has to allow for that.
    const bool wasOnTheWay = !IsSomewhere();
    Host().Minimise();
    Live(1);
    BeOffline(false);
    // At least 660 seconds, the absence after which the game is loaded again.
    Host().Sleep(660 + static_cast<double>(Random(100'000)));
    Host().Restore();
    Frames(2);
    // Short steps, so that the moment in which the place is gone is not missed.
    for (int i = 0; i < 600 && (IsSomewhere()); ++i) Live(0.01);
    ASSERT_TRUE(wasOnTheWay || !IsSomewhere()) << "nothing is loaded again. " << Story();
    ASSERT_TRUE(PassUntil(&IsSomewhere)) << "the game is not loaded again. " << Story();
    Resume(false, true);
}
// While answers are slow: what the player has just begun is answered when nobody is logged in.
void RandomWeeksTest::Reload() {
    BeOffline(false);
    Backend().lostAnswers = 0;  // a login without an answer ends the game
    Backend().seconds = 1;
    for (size_t deeds = 1 + Random(3); deeds > 0; --deeds) {
        Tell(SystemManager::IsPlayingMainPark() && Random(2) ? MeetOthers() : PressInFront());
        // The player has left the game by a button, so there is nothing to reload and it counts as
        // closed.
        if (!Live(0.1 * static_cast<double>(Random(12)))) return Close();
    }
    SystemManager::Instance()->ReloadGame();
    // The old place must be gone first. Otherwise the next wait would be content with it at once,
    // and the comparison would see what had never been reloaded.
    ASSERT_TRUE(PassUntil([] { return !IsSomewhere(); }, 10)) << "nothing is loaded again. " << Story();
    ASSERT_TRUE(PassUntil(&IsSomewhere)) << "the game is not loaded again. " << Story();
    Backend().seconds = 0;
    // A deed that was still waiting for its answer may be missing, so older moments count. No
    // absence lies between.
    Resume(true, false);
}
void RandomWeeksTest::Interrupt() {
    const struct {
        const char* name;
        void (RandomWeeksTest::*happen)();
    } KINDS[]{{"killed", &RandomWeeksTest::Kill},
              {"closed", &RandomWeeksTest::Close},
              {"slept", &RandomWeeksTest::Sleep},
              {"loaded again", &RandomWeeksTest::Reload}};
    // With a full disk only the first two are drawn, so the kinds that end the game must stand
    // first.
    const auto& kind = KINDS[Random(fullSince == NEVER ? 4 : 2)];  // the game has said that it has to close
    ++interruptions[kind.name];
    Tell(kind.name);
    (this->*kind.happen)();
}

TEST_F(RandomWeeksTest, NothingIsLostDoubledOrStuck) {
    // LESSONS=0 or 1 overrides this; without it the seeds 3, 6, 9 and so on play a new player.
    seesLessons = seesFirstPack = Setting("LESSONS", seed % 3 == 0);  // then the player is new, and looks at all that comes
    OpenPark(true);
    if (HasFailure()) return;
    if (!seesLessons) Account::Instance()->playerLevel = 5 + static_cast<int32_t>(Random(25));
    Reward{.money = {{CurrencyTypeEnum::Coin, 200'000},
                     {CurrencyTypeEnum::Ticket, 500},
                     {CurrencyTypeEnum::Heart, 100},
                     {CurrencyTypeEnum::CorpCoin, 500}}}
        .Give(RewardOrigin::OwnScreen);
    for (int visit = 0; visit < Setting("VISITS", 3) && !HasFailure(); ++visit) {
        BeOffline(false);
        ExpectToGoOn();
        if (HasFailure()) break;
        bool isOpen = true;  // the player may leave the game too
        // From 3 to 17 deeds, fewer when one of them leaves the game.
        for (size_t deeds = 3 + Random(15); isOpen && deeds > 0; --deeds) {
            Tell(Act());
            // Before any further frame, so that a deed's result is in the history even if the game
            // ends in the next one.
            Note();
            if (HasFailure()) return;
            if (!Live(0.1 * static_cast<double>(Random(20)))) isOpen = false;
        }
        // A game that was left by a deed takes the way of Close, which ends it and starts the next
        // run.
        isOpen ? Interrupt() : Close();
    }
    // In the game's time, with all absences: 21 days after the first start print as 3.0 weeks.
    std::printf("seed %d: %.1f weeks", seed, (Host().UtcNow() - firstStart).TotalDays() / 7);
    for (const auto& [kind, times] : interruptions) std::printf(", %d times %s", times, kind.c_str());
    std::printf("\n");
}

}  // namespace
}  // namespace Kelvane::Orvo
