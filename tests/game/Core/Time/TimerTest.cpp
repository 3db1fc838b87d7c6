/*
 * Checks when timers and updaters call back, in which order, and when they fall silent. Callbacks
 * append to one string, so a single comparison shows who was called, how often and in what
 * sequence. The clock moves first and one explicit update follows, so several ends can fall into
 * the same update. The tests hold the pointers that keep their timers alive, and the last test
 * lets go of a pointer and of owners.
 */
#include "game/Core/Time/Timer.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/TimerManager.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::TimeSpan;

class TimerTest : public EngineTest {
protected:
    std::shared_ptr<Timer> After(double seconds, char name) {
        auto timer = Timer::CreateTimer(
            this, [=, this] { story += name; }, TimeSpan::FromSeconds(seconds));
        timer->StartGameplayTimer();
        return timer;
    }
    // The clock is offline throughout, so the timers run only when the test says so.
    void PassAndUpdate(double seconds) {
        // Time must pass first, because the update is given the clock's new reading.
        Pass(seconds);
        TimerManager::Update(TimeManager::Instance().GetDateTime());
    }
    std::string story;
};

TEST_F(TimerTest, FiresOnceInOrderOfTheirEndsAndEqualOnesInOrderOfTheirStart) {
    // At 0.9 seconds nothing is due. At 3.9 the ends 1, 3 and 3 have all passed, and c precedes d
    // because it was started first. At 4.9 nobody is called again.
    const auto c = After(3, 'c'), a = After(1, 'a'), b = After(3, 'd'), never = After(9, 'x');
    PassAndUpdate(0.9);
    EXPECT_EQ(story, "");
    PassAndUpdate(3);
    PassAndUpdate(1);
    EXPECT_EQ(story, "acd");
    EXPECT_FALSE(a->IsActive());
    EXPECT_TRUE(never->IsActive());
}

TEST_F(TimerTest, ALongerOneLetsTheOthersPass) {
    const auto a = After(1, 'a'), b = After(2, 'b'), c = After(3, 'c');
    // Moves the end of a running timer from 1 to 5 seconds, so at 4 only b and c are due.
    a->SetNewDuration(TimeSpan::FromSeconds(5));
    PassAndUpdate(4);
    EXPECT_EQ(story, "bc");
    PassAndUpdate(1.1);
    EXPECT_EQ(story, "bca");
}

TEST_F(TimerTest, OneThatRestartsItselfHoldsUpNobody) {
    std::shared_ptr<Timer> again;
    // The callback holds the variable by reference, since it is filled only when CreateTimer
    // returns.
    again = Timer::CreateTimer(
        this, [&] { story += 'r', again->StartGameplayTimer(); }, TimeSpan::FromSeconds(10));
    again->StartGameplayTimer();
    again->StartGameplayTimer();  // started twice, it is still one timer
    const auto later = After(11, 'l');
    // It fires at 10.1 and starts anew for ten seconds, so the update at 11.1 finds only the other
    // one due.
    PassAndUpdate(10.1);
    EXPECT_EQ(story, "r");
    PassAndUpdate(1);
    EXPECT_EQ(story, "rl");
    again->Interrupt();
    PassAndUpdate(100);
    EXPECT_EQ(story, "rl");
}

TEST_F(TimerTest, AnOverdueStartFiresWithinTheCall) {
    const auto now = TimeManager::Instance().GetDateTime();
    const auto timer = Timer::CreateTimer(
        this, [&](engine::DateTime time) { story += time == now ? "now" : "wrong"; }, TimeSpan::FromSeconds(5));
    // Five seconds ago plus a duration of five is exactly now, and an end equal to now counts as
    // reached.
    timer->StartTimer(now - TimeSpan::FromSeconds(5));
    EXPECT_EQ(story, "now");
    EXPECT_FALSE(timer->IsActive());
}

TEST_F(TimerTest, UpdatersAreCalledUntilInterruptedAlsoByAnother) {
    // In the first update, first interrupts second before its turn, and third starts it again too
    // late to be called. In the next, first interrupts it once more, which leaves "131".
    std::shared_ptr<Timer> first, second, third;
    first = Timer::CreateUpdater(this, [&] {
        story += '1';
        second->Interrupt();
    });
    second = Timer::CreateUpdater(this, [&] { story += '2'; });
    third = Timer::CreateUpdater(this, [&] {
        story += '3';
        third->Interrupt();
        second->StartGameplayTimer();
    });
    for (const auto& timer : {first, second, third}) timer->StartGameplayTimer();
    PassAndUpdate(1);
    EXPECT_EQ(story, "13");
    PassAndUpdate(1);
    EXPECT_EQ(story, "131");
}

TEST_F(TimerTest, OneThatFailsHoldsUpNobody) {
    const auto fail = [] { throw std::runtime_error("broken"); };
    const auto updater = Timer::CreateUpdater(this, fail), due = Timer::CreateTimer(this, fail, TimeSpan::FromSeconds(1));
    const auto next = Timer::CreateUpdater(this, [this] { story += 'n'; });
    for (const auto& timer : {updater, due, next}) timer->StartGameplayTimer();
    const auto later = After(1, 'l');
    // There is one update, so the failing updater and the failing timer throw once each.
    ExpectError("broken");
    ExpectError("broken");
    PassAndUpdate(2);
    EXPECT_EQ(story, "nl");
}

class Sign final : public engine::Component {};

TEST_F(TimerTest, WhatNobodyHoldsAnyMoreStaysSilent) {
    After(1, 'x').reset();  // its maker let it go
    auto owner = engine::Make<Timer>(Timer::TimerParameters{});
    const auto ownerless = Timer::CreateTimer(
        owner.get(), [this] { story += 'y'; }, TimeSpan::FromSeconds(1));
    ownerless->StartGameplayTimer();
    owner.reset();

    engine::SceneObject& object = engine::SceneObject::Create("Sign");
    const auto forgotten = Timer::CreateUpdater(&object.Add<Sign>(), [this] { story += 'z'; });
    forgotten->StartGameplayTimer();
    object.Destroy();
    ExpectError("You probably forgot to interrupt a timer.");
    // Two updates with a single expected error: the updater of the destroyed component is reported
    // once and is then inactive.
    PassAndUpdate(2);
    PassAndUpdate(1);
    EXPECT_EQ(story, "");
    EXPECT_FALSE(forgotten->IsActive());
    EXPECT_FALSE(ownerless->IsActive());
}

}  // namespace
}  // namespace Kelvane::Orvo
