// What the player has reached in the main park, while the tables that promised something for it change.
#include "game/Achievements/AchievementManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/DailyLogin/DailyLoginManager.h"
#include "game/Missions/MissionManager.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalEventMilestoneTrackerSaveData.h"
#include "game/Seasonal/SeasonalManager.h"
#include "tests/game/Engagement/VisitTest.h"
#include "tests/game/GameDatabase/ChangedTables.h"

namespace Kelvane::Orvo {
namespace {

// Gathers what can be claimed as plain text before and after the tables change, so that one
// comparison of two maps finds a reward that was lost, added or altered.
class OwedRewardsTest : public ChangedTables<VisitTest> {
protected:
    using Owed = std::map<std::string, std::string>;
    static SeasonalManager& Seasons() { return *SeasonalManager::Instance(); }
    // The count is raised in full before the single event goes out, so whoever listens sees the
    // final number at once and not a step of it.
    static void DoMissions(int32_t count) {
        for (int32_t i = 0; i < count; ++i) Account::Instance()->RegisterCompletedMission();
        EventSystem::Dispatch(Event(GameplayEvent::MissionCompleted));
    }
    // By what can be claimed, and what it pays.
    static Owed FindOwed() {
        // The key says what is claimable and the value is the written reward. A reward that keeps
        // its name but pays another sum makes the maps differ too.
        Owed owed;
        if (const auto* const way = Seasons().EventMilestoneTracker())
            for (const RewardTrack track : {RewardTrack::Free, RewardTrack::Paid})
                for (const int32_t number : way->GetUnclaimed(track))
                    owed["milestone " + std::to_string(number) + (track == RewardTrack::Paid ? " of the pass" : "")] =
                        engine::WriteRecord(way->GetReward(number, track));
        // A place in the list may be empty, hence the check before the mission is asked anything.
        for (const auto& mission : MissionManager::Instance()->Missions())
            if (mission && mission->IsClaimable())
                owed["mission " + mission->Row().missionId] = engine::WriteRecord(MissionManager::Instance()->GetPlainReward(*mission));
        const AchievementManager& achievements = *AchievementManager::Instance();
        for (const AchievementData& one : achievements.Achievements())
            if (achievements.GetProgress(one).state == AchievementState::Resolved)
                owed["achievement " + one.assetName] = engine::WriteRecord(achievements.GetReward(one));
        // Days count from 0 here, so the gift of the second day is "day 1".
        const DailyLoginManager& days = *DailyLoginManager::Instance();
        for (size_t day = 0; day < days.Rewards().size(); ++day)
            if (days.StateOf(day) == DailyLoginManager::State::Claimable)
                owed["day " + std::to_string(day)] = engine::WriteRecord(days.Rewards()[day].GetReward());
        return owed;
    }
    // Publish comes first, so that the game finds the changed tables when it comes back. The hours
    // passed in grow from call to call and stay within one day, so no further daily gift becomes
    // due and the maps stay comparable.
    void Return(int32_t hour) {
        Publish();
        ComeBackAt({2026, 7, 2, hour});
        ReadAll();
    }
    // Both sides of a promise are among these: the tables that say what must be reached and those
    // that say what it pays.
    static constexpr const char* TABLES[]{"SeasonCalendar",    "SeasonalMilestoneRewards", "Objective",   "Reward",
                                          "MissionTable",      "TutorialMission",          "Achievement", "DailyLoginReward",
                                          "SeasonsLevelUnlock"};
};

TEST_F(OwedRewardsTest, StayAsTheyWerePromisedAndComeOnce) {
    AllowErrors();  // of all that the tables lack
    OpenAt({2026, 7, 1, 12}, 8);
    // A day after the first start, so day 0 and day 1 can both be claimed.
    ComeBackAt({2026, 7, 2, 8});  // the second gift of the days
    ReadAll();
    DoMissions(120);
    // Taken before the snapshot, so it is not among what is owed. The end of the test asks whether
    // it still counts as taken.
    ASSERT_TRUE(Seasons().EventMilestoneTracker()->Claim(2, RewardTrack::Free));
    MissionManager::Instance()->GetMission(0)->Resolve();
    // One large step towards the goal, so that at least one achievement is resolved. The check
    // below makes sure of it.
    EventSystem::Dispatch<AchievementEvents::AchievementGoal>(AchievementGoalData{AchievementGoalEnum::PeepBubble, 1'000'000});
    const Owed owed = FindOwed();
    // Two empty maps would be equal as well. Each kind of reward must be there before the
    // comparison means something.
    for (const char* const kind : {"milestone 1", "milestone 1 of the pass", "mission ", "achievement ", "day 0", "day 1"})
        ASSERT_TRUE(std::ranges::any_of(owed, [&](const auto& one) { return one.first.starts_with(kind); })) << kind;

    for (const char* const table : TABLES)
        Change(table, [](Rows& rows) {  // in another order, dearer to reach, and they pay less
            // Whatever was remembered by the position of its row would now point to another one. A
            // needed amount of 10 becomes 30, and a prize of 500 coins becomes 1. What was reached
            // before must be judged and paid by the old rows.
            std::ranges::reverse(rows);
            for (engine::Json& row : rows)
                for (auto& [name, value] : row.as_object())
                    if (value.is_int64() && (name == "amount" || name == "unlockLevel"))
                        value = value.as_int64() * 3;
                    else if (value.is_int64() && (name == "intAmount" || name == "coin" || name == "xp" || name == "ticketReward"))
                        value = 1;
        });
    Return(9);
    EXPECT_EQ(FindOwed(), owed) << "with dearer tables";
    // The game runs once with these tables empty. What is owed is not compared in that state, but
    // it must survive it and be the same after the rows return.
    for (const char* const table : TABLES) Change(table, [](Rows& rows) { rows.clear(); });
    Return(10);
    Restore();
    Return(11);
    EXPECT_EQ(FindOwed(), owed) << "after a time without the rows";
    // The claim made at the start has outlived the dearer tables and the empty ones, so this gift
    // can't be taken twice.
    EXPECT_TRUE(Seasons().EventMilestoneTracker()->IsClaimed(2, RewardTrack::Free));
}

TEST_F(OwedRewardsTest, OfASeasonComeAtItsEndThoughItsRowsHaveGone) {
    AllowErrors();
    OpenAt({2026, 7, 1, 12}, 8);
    ReadAll();
    // With the pass owned, the paid track has something to claim too, and both tracks go into the
    // sum below.
    Own("SeasonPass_Summer_2026_06", 1);
    DoMissions(120);
    Pass(1);
    // Added up while the rows are still there, since after the change the tables can no longer say
    // what was promised.
    Reward owed;
    for (const RewardTrack track : {RewardTrack::Free, RewardTrack::Paid})
        for (const int32_t number : Seasons().EventMilestoneTracker()->GetUnclaimed(track))
            owed += Seasons().EventMilestoneTracker()->GetReward(number, track);
    // Read before the return, so that the differences below are what the end of the season paid.
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency(), hearts = Wallet::Instance()->GetHeartCurrency();
    // The calendar, the gifts and the pass lose their rows together, so the payment has to come
    // from what the game kept itself.
    for (const char* const table : {"SeasonCalendar", "SeasonalMilestoneRewards", "SeasonPass"})
        Change(table, [](Rows& rows) { rows.clear(); });
    Publish();
    ComeBackAt({2026, 8, 1});
    // The sums must match exactly: a gift paid twice fails here just as a missing one does.
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + owed.AmountOf(CurrencyTypeEnum::Ticket));
    EXPECT_EQ(Wallet::Instance()->GetHeartCurrency(), hearts + owed.AmountOf(CurrencyTypeEnum::Heart));
    // Without this the test would pass with nothing owed, as a sum of 0 matches an unchanged
    // wallet.
    EXPECT_GT(owed.AmountOf(CurrencyTypeEnum::Ticket), 0u);
}

// Each names the next. One whose row is missing lets others come meanwhile, and is not forgotten.
TEST_F(OwedRewardsTest, BeginnersMissionsGoOnOnceTheirRowsAreBack) {
    AllowErrors();
    Open();
    // The ids in the order of the list, each followed by a space. Empty places add nothing, so the
    // text starts with the first mission there is.
    const auto current = [] {
        std::string all;
        for (const auto& mission : MissionManager::Instance()->Missions()) all += mission ? mission->Row().missionId + " " : "";
        return all;
    };
    ASSERT_EQ(current().find("Tuto_Ride"), 0u) << current();
    // Tuto_Path follows Tuto_Ride. Its row is taken away before Tuto_Ride is claimed, so the chain
    // has no next link to go to.
    Change("TutorialMission", [](Rows& rows) { Remove(rows, "missionId", "Tuto_Path"); });
    Publish();
    Reopen();
    MissionManager::Instance()->GetMission(0)->Resolve();
    EXPECT_TRUE(MissionManager::Instance()->Claim(MissionManager::Instance()->GetMission(0), {}));
    // The chain has stopped, and no other beginner's mission has stepped in for the missing one.
    EXPECT_EQ(current().find("Tuto"), std::string::npos) << current();
    Restore();
    Publish();
    Reopen();
    // The first mission is no longer one of the beginners' now. Claiming it frees a place, and
    // Tuto_Path, whose row is back, has to take it.
    MissionManager::Instance()->GetMission(0)->Resolve();
    EXPECT_TRUE(MissionManager::Instance()->Claim(MissionManager::Instance()->GetMission(0), {}));
    EXPECT_NE(current().find("Tuto_Path"), std::string::npos) << current();
}

// It asked for fewer missions then: nine milestones were reached, and two of their gifts taken.
TEST_F(OwedRewardsTest, OfAnOlderVersionsSeasonAreFoundAgain) {
    OpenAt({2026, 12, 25, 12}, 8);
    DoMissions(49);
    Pass(1);
    // An older record is written by hand over the current state: nine milestones reached, whatever
    // today's rows would make of 49 missions.
    SeasonalEventMilestoneTrackerSaveData older(FilterEnum::Xmas, 10);
    older.seasonalCompletedBracket = 9;
    // The flags count from 0 and the milestones from 1, so these two are milestones 1 and 5.
    older.seasonalClaimedMilestones[0] = older.seasonalClaimedMilestones[4] = true;
    older.Save();
    // Coming back makes the game read the record just saved, so Save has to be done before this.
    ComeBackAt({2026, 12, 26});
    const SeasonalEventMilestoneTracker& way = *Seasons().EventMilestoneTracker();
    EXPECT_EQ(Seasons().GetCompletedMissionsCount(), 49);
    EXPECT_EQ(way.GetHighestMilestoneNumberCompleted(), 9);
    // Of 1 to 9, milestones 1 and 5 were taken, which leaves these seven.
    EXPECT_EQ(way.GetUnclaimed(RewardTrack::Free), std::vector<int32_t>({2, 3, 4, 6, 7, 8, 9}));
}

}  // namespace
}  // namespace Kelvane::Orvo
