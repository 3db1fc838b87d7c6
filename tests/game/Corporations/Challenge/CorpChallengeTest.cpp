// The challenge between corporations, from its first day to the next one, by a player whose neighbours give too.
#include <cstdlib>
#include <iostream>
#include <map>

#include "engine/scene/SceneObject.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeContributionView.h"
#include "game/Corporations/Challenge/CorpChallengeEntityProgression.h"
#include "game/Corporations/Challenge/CorpChallengeMarketingCampaign.h"
#include "game/Corporations/Challenge/CorpChallengeMarketingView.h"
#include "game/Corporations/Challenge/CorpChallengeMissionManager.h"
#include "game/Corporations/Challenge/CorpChallengeMissionView.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeRewardsView.h"
#include "game/Corporations/Challenge/CorpChallengeSaveData.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Corporations/CorpMembership.h"
#include "game/DynamicPopups/DynamicPopupView.h"
#include "game/HUD/MainHUDView.h"
#include "game/Missions/Mission.h"
#include "game/Missions/MissionView.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/HelpPanel.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/Corporations/CorporationTest.h"
#include "tests/game/GameDatabase/ChangedTables.h"

namespace Kelvane::Orvo {
namespace {

class CorpChallengeTest : public ChangedTables<CorporationTest> {
protected:
    CorpChallengeTest() { BeginOn({2026, 5, 25, 12}); }  // the first day of a challenge
    void PrepareServices() override {}                   // the neighbours live
    static CorpChallengeProgress& Progress() { return *CorpChallengeProgress::Instance(); }
    static CorpChallengeService& Service() { return *CorpChallengeService::Instance(); }
    static CorpChallengeMissionManager& Missions() { return *CorpChallengeMissionManager::Instance(); }
    static uint64_t Stars() { return Wallet::Instance()->GetCorpChallengeCurrency(); }
    static uint64_t Hearts() { return Wallet::Instance()->GetHeartCurrency(); }
    // What the backend has of the player in the current challenge.
    static uint64_t StarsAtBackend() {
        int64_t stars = 0;
        Client().Storage().Query("SELECT stars FROM challengeStars WHERE player=? AND eventId=?",
                                 {Player(), Service().Current()->challengeId},
                                 [&](const services::Database::Row& row) { stars = row.Number(0); });
        return static_cast<uint64_t>(stars);
    }

    // In a corporation of the player's own, or of neighbours.
    void OpenOnDay(double day, const std::string& corporation = "") {
        hoursLater = day * 24;
        if (SystemManager::IsInitialized())
            Reopen();
        else
            Open();
        Account::Instance()->playerLevel = 16;
        if (!Corporations().IsMember() && corporation.empty()) Corporations().SetGroupId(Other{Player()}.Found("Night Owls"), true);
        if (!Corporations().IsMember()) JoinNeighbours(corporation);
        Pass(3);
        CloseAll();
    }
    void JoinNeighbours(const std::string& corporation) {
        std::string group;
        Client().Storage().Query("SELECT id FROM groups WHERE name=?", {corporation}, [&](const auto& row) { group = row.Text(0); });
        Other{Player()}.Join(group);
        Corporations().SetGroupId(group, true);
    }
    void EnterChallenge() {
        GoToHub();
        if (MakesPictures()) Pass(2);
        Picture("CorpChallenge_Hub");
        TapElement(View::ParkHubView, "corporationsButton");
        ASSERT_TRUE(PassUntilInPark());
        ASSERT_TRUE(SystemManager::IsInCorpChallenge());
        Pass(3);
        if (IsOpen(View::HelpPanel)) Tap(View::HelpPanel, "closeButton");
        LetNewsPass();  // which have waited for the help to close
    }
    // Answers what they have paid.
    static uint64_t DoMissions(const CorpChallengeMissionManager::Missions& missions) {
        const uint64_t before = Stars();
        for (const auto& mission : CorpChallengeMissionManager::Missions(missions)) {
            mission->Resolve();
            Missions().Claim(*mission);
            Missions().Claim(*mission);
            EXPECT_EQ(mission->State(), MissionState::Closed);
        }
        return Stars() - before;
    }
    void ReachThreeGifts() {
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpChallengeStar, 280);
        Progress().Contribute({});
        Pass(2);
        ASSERT_EQ(Progress().GetUnclaimedRewardsCount(), 3);
    }
};

TEST_F(CorpChallengeTest, LastsThreeWeeks) {
    uint64_t earned = 0, total = 0;
    int32_t guests = 0;
    std::map<int32_t, int> claimed;  // how often each milestone has paid
    for (const int day : {0, 18}) {
        SCOPED_TRACE(day);
        OpenOnDay(day);
        ASSERT_TRUE(Service().IsEarning());
        EXPECT_EQ(Missions().DailyMissions().size(), 3u);
        EXPECT_EQ(Missions().EventMissions().size(), 5u);
        earned += DoMissions(Missions().DailyMissions());
        if (day > 0) earned += DoMissions(Missions().EventMissions());
        EXPECT_EQ(StarsAtBackend() + Stars(), earned);

        EnterChallenge();
        Picture("CorpChallenge_Park" + std::to_string(day));
        TapElement(View::MainHUDView, "contributeButton");
        Pass(10);
        Picture("CorpChallenge_Given");
        EXPECT_EQ(Stars(), 0u);
        EXPECT_EQ(StarsAtBackend(), earned);
        EXPECT_GE(Progress().GetTotal(), std::max(total, earned));
        EXPECT_GE(CorpChallengeEntityProgression::Instance()->GetPeepCount(), guests);
        total = Progress().GetTotal();
        guests = CorpChallengeEntityProgression::Instance()->GetPeepCount();
        for (const CorpChallengeMilestone& milestone : Progress().Milestones()) {
            claimed[milestone.milestoneId] += Progress().Claim(milestone, RewardTrack::Free);
            claimed[milestone.milestoneId] += Progress().Claim(milestone, RewardTrack::Free);
        }
    }
    EXPECT_GT(total, earned) << "the neighbours give too";
    EXPECT_GT(guests, 0);
    for (const auto& milestone : Progress().Milestones())
        EXPECT_EQ(claimed[milestone.milestoneId], total >= static_cast<uint64_t>(milestone.milestoneValue)) << milestone.milestoneValue;
    RecordProperty("stars of all", static_cast<int>(total));
    RecordProperty("stars of the player", static_cast<int>(earned));

    OpenOnDay(21.5);
    EXPECT_TRUE(Service().IsUsable());
    EXPECT_FALSE(Service().IsEarning());
    EXPECT_FALSE(CorpChallengeMarketingCampaign::Instance()->Start(CorpChallengeMarketingState::Paid)) << "it could bring no star";
    EXPECT_EQ(DoMissions({}), 0u);
    OpenOnDay(28.5);
    EXPECT_TRUE(Service().IsEarning()) << "the next one";
    EXPECT_EQ(StarsAtBackend() + Progress().GetContributed(), 0u);
}

// How far a corporation comes of which the player is the only human: CHALLENGE_PLAYED=1 tells the days.
TEST_F(CorpChallengeTest, TheLastGiftIsHardToReachButPossible) {
    if (!std::getenv("CHALLENGE_PLAYED")) GTEST_SKIP() << "takes minutes";
    struct Way {
        const char *player, *corporation;
        int everyDays, longMissions, videos;
        int firstReached, lastReached;  // on this day at the latest, and not before this one
    };
    for (const Way& way : {Way{"keen", "", 1, 5, 2, 3, 17}, {"keen", "Lantern Lane", 1, 5, 2, 3, 12}, {"casual", "", 3, 1, 0, 3, 22}}) {
        SCOPED_TRACE(std::string(way.player) + " in " + way.corporation);
        Forget();
        std::map<int32_t, int> reached;
        uint64_t earned = 0;
        for (int day = 0; day < 21; ++day) {
            OpenOnDay(day, way.corporation);
            if (day % way.everyDays == 0) {
                earned += DoMissions(Missions().DailyMissions());
                const auto longOnes = Missions().EventMissions();
                for (int i = 0; i < way.longMissions; ++i)
                    if (day == 4 + 3 * i && i < std::ssize(longOnes)) earned += DoMissions({longOnes[static_cast<size_t>(i)]});
                earned += static_cast<uint64_t>(way.videos) * Service().Current()->adStarAmountReward;
                Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpChallengeStar,
                                                      static_cast<uint64_t>(way.videos) * Service().Current()->adStarAmountReward);
                Progress().Contribute({});
            } else {
                Progress().AskParticipants();
            }
            Pass(2);
            for (const auto& milestone : Progress().Milestones())
                if (Progress().IsReached(milestone)) reached.emplace(milestone.milestoneValue, day + 1);
        }
        std::cerr << way.player << " in \"" << way.corporation << "\": " << earned << " of " << Progress().GetTotal() << " stars;";
        for (const auto& [stars, day] : reached) std::cerr << " " << stars << " on day " << day << ",";
        std::cerr << std::endl;
        const int last = Progress().Milestones().back().milestoneValue;
        EXPECT_LE(reached.begin()->second, way.firstReached);
        EXPECT_GE(reached.contains(last) ? reached[last] : 22, way.lastReached);
        EXPECT_EQ(reached.contains(last), std::string(way.player) == "keen");
    }
}

TEST_F(CorpChallengeTest, IsPlayedByTouches) {
    OpenOnDay(3);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::MissionView});
    Pass(1);
    Picture("CorpChallenge_Tab");
    Tap(View::MissionView, "stars");
    ASSERT_TRUE(IsOpen(View::CorpChallengeMissionView));
    Picture("CorpChallenge_Missions");
    for (const size_t tab : {1, 0}) {
        const engine::SceneObject& screen = ViewManager::Instance().GetActiveView<BaseView>(View::CorpChallengeMissionView)->Host();
        TapAndWait(*screen.GetAllBelow<CategoryButton>().at(tab)->Host().Child("unselected"));
        if (tab == 1) Picture("CorpChallenge_LongMissions");
        EXPECT_EQ(FindElement(View::CorpChallengeMissionView, "dailyMissionRefreshButton")->IsActive(), tab == 0);
    }
    const auto mission = Missions().DailyMissions().front();
    mission->Resolve();
    Pass(0.5);
    Picture("CorpChallenge_Done");
    TapElement(View::CorpChallengeMissionView, "claimButton");
    Pass(0.7);
    Picture("CorpChallenge_Claiming");
    Pass(3);
    EXPECT_EQ(Stars(), static_cast<uint64_t>(CorpChallengeMissionManager::GetStars(*mission)));
    Picture("CorpChallenge_Claimed");
    const uint64_t tickets = Tickets();
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 30);
    Tap(View::CorpChallengeMissionView, "dailyMissionRefreshButton");
    Picture("CorpChallenge_Others");
    Accept();
    EXPECT_EQ(Tickets(), tickets + 27);
    EXPECT_EQ(Missions().DailyMissions().size(), 3u);
    EXPECT_NE(Missions().DailyMissions().front(), mission);
    Tap(View::CorpChallengeMissionView, "closeButton");

    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpChallengeStar, 20);
    EnterChallenge();
    Tap(View::MainHUDView, "corpChallengeRewardsButton");
    Picture("CorpChallenge_TooFewGiven");
    Tap(View::CorpChallengeRewardsView, "closeButton");
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpChallengeStar, 200);
    TapElement(View::MainHUDView, "contributeButton");
    for (int moment = 0; moment < 10; ++moment) {
        Picture("CorpChallenge_Giving" + std::to_string(moment));
        Pass(0.8);
    }
    Pass(3);
    Tap(View::MainHUDView, "corpChallengeRewardsButton");
    Picture("CorpChallenge_Rewards");
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapElement(View::CorpChallengeRewardsView, "freeButton");
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
    Pass(2);
    Picture("CorpChallenge_Claim");
    Tap(View::CorpChallengeRewardsView, "giversButton");
    Picture("CorpChallenge_Givers");
    Tap(View::CorpChallengeContributionView, "closeButton");
    Tap(View::CorpChallengeRewardsView, "goalsViewButton");
    Picture("CorpChallenge_MissionsElsewhere");
    Tap(View::CorpChallengeMissionView, "infoButton");
    Picture("CorpChallenge_Help");
    Tap(View::HelpPanel, "closeButton");
    Tap(View::CorpChallengeMissionView, "closeButton");
    Tap(View::CorpChallengeRewardsView, "closeButton");
    Picture("CorpChallenge_Recap");
    Host().Tap({640, 644});
    PlayScript();
    Pass(2);

    Tap(View::MainHUDView, "corpChallengeMarketingButton");
    Picture("CorpChallenge_Campaigns");
    const uint64_t before = Tickets();
    TapElement(View::CorpChallengeMarketingView, "price");  // the first one is that in tickets
    Pass(1);
    Picture("CorpChallenge_CampaignRuns");
    EXPECT_EQ(Tickets(), before - 15);
    EXPECT_EQ(CorpChallengeMarketingCampaign::Instance()->GetRunning(), CorpChallengeMarketingState::Paid);
}

// Whichever answer gets lost: that to the question of before, that to the stars themselves, or that to the last question.
TEST_F(CorpChallengeTest, NoStarIsLostOrCountsTwice) {
    AllowErrors();
    OpenOnDay(1);
    const auto contribute = [this](int frames, int lostAnswers) {
        Progress().Contribute({});
        Frames(frames);
        Client().mood.lostAnswers = lostAnswers;
        ASSERT_TRUE(PassUntil([] { return !Progress().IsContributing(); }, 10));
        Client().mood = {};
    };
    uint64_t earned = 0;
    for (int frames = 0; frames < 8; ++frames) {
        SCOPED_TRACE(frames);
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpChallengeStar, 3);
        earned += 3;
        contribute(frames, 1);
        EXPECT_GE(StarsAtBackend() + Stars(), earned);
        if (frames % 3 == 1) Progress().AskParticipants();  // another screen asks too
        if (frames == 4) {
            Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpChallengeStar, 5);
            earned += 5;
            OpenOnDay(1.1);
        }
        contribute(0, 0);
        EXPECT_EQ(StarsAtBackend(), earned);
        EXPECT_EQ(Progress().GetContributed(), earned);
        EXPECT_EQ(Stars(), 0u);
    }
}

TEST_F(CorpChallengeTest, ANewDayBringsNewMissionsAndPaysForForgottenOnes) {
    OpenOnDay(3.4985);  // two minutes before midnight
    const auto before = Missions().DailyMissions();
    const auto longOnes = Missions().EventMissions();
    before.front()->Resolve();
    const auto stars = static_cast<uint64_t>(CorpChallengeMissionManager::GetStars(*before.front()));
    Pass(3);
    EXPECT_EQ(Missions().DailyMissions(), before);
    ASSERT_TRUE(PassUntil([&] { return Missions().DailyMissions() != before; }, 1000));
    EXPECT_EQ(Stars(), stars);
    EXPECT_EQ(Missions().EventMissions(), longOnes);
}

TEST_F(CorpChallengeTest, AnotherCorporationBeginsAtNothingButGiftsStayTaken) {
    OpenOnDay(2);
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpChallengeStar, 50);
    Progress().Contribute({});
    Pass(2);
    const CorpChallengeMilestone first = Progress().Milestones().front();
    EXPECT_TRUE(Progress().Claim(first, RewardTrack::Free));
    const auto done = Missions().DailyMissions()[0], open = Missions().DailyMissions()[1];
    done->Resolve();
    Missions().Claim(*done);
    open->Resolve();

    CorpMembership::Leave({});
    Pass(2);
    EXPECT_FALSE(Service().IsUsable());
    EXPECT_EQ(Stars(), 0u) << "they were for the others";
    const auto ben = LogIn("Ben");
    const std::string group = ben.Found("Early Birds");
    Other{Player()}.Join(group);
    Corporations().SetGroupId(group);
    Pass(2);
    EXPECT_TRUE(Service().IsEarning());
    EXPECT_EQ(Progress().GetContributed(), 0u);
    EXPECT_EQ(done->State(), MissionState::Closed);
    EXPECT_TRUE(open->IsOpen());
    ben.Run("UpdateMemberStarContribution", {{"groupId", group}, {"eventId", Service().Current()->challengeId}, {"starContribution", 100}});
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpChallengeStar, 50);
    Progress().Contribute({});
    Pass(2);
    EXPECT_EQ(Progress().GetTotal(), 150u);
    EXPECT_FALSE(Progress().Claim(first, RewardTrack::Free));
    EXPECT_EQ(Progress().GetUnclaimedRewardsCount(), 1);
}

TEST_F(CorpChallengeTest, OneCampaignRunsAtATimeAndOutlivesTheGame) {
    using enum CorpChallengeMarketingState;
    OpenOnDay(2);
    const auto campaign = [] { return CorpChallengeMarketingCampaign::Instance(); };
    EXPECT_EQ(campaign()->GetStarBonusAmount(5), 0);
    EXPECT_TRUE(campaign()->Start(Paid));
    EXPECT_EQ(campaign()->GetStarBonusAmount(5), 2);
    EXPECT_FALSE(campaign()->Start(Free));
    Pass(1);
    OpenOnDay(2 + 3.9 / 24);
    EXPECT_EQ(campaign()->GetRunning(), Paid);
    OpenOnDay(2 + 4.1 / 24);
    EXPECT_EQ(campaign()->GetRunning(), None);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpChallengeMarketingView});
    Pass(1);
    TapBelow(View::CorpChallengeMarketingView, "freeCampaign", "startButton");
    ASSERT_TRUE(PassUntil([&] { return campaign()->GetRunning() == Free; }, 60)) << "for a video";
    Pass(1);
    EXPECT_FALSE(IsOpen(View::CorpChallengeMarketingView));
}

TEST_F(CorpChallengeTest, VideosAndMoneyBringMoreStars) {
    using enum CorpChallengeMarketingState;
    OpenOnDay(2);
    EnterChallenge();
    Tap(View::MainHUDView, "corpParkAdButton");
    const uint64_t stars = Service().Current()->adStarAmountReward;
    ASSERT_TRUE(PassUntil([&] { return Stars() == stars; }, 60));
    Pass(4);
    Picture("CorpChallenge_Video");
    TapElement(View::MainHUDView, "corpParkAdButton");
    Pass(0.5);
    Picture("CorpChallenge_VideoWaits");
    EXPECT_TRUE(IsOpen(View::GameWarningMessageView)) << "the next one comes in eight hours";

    Tap(View::MainHUDView, "corpChallengeMarketingButton");
    TapBelow(View::CorpChallengeMarketingView, "premiumCampaign", "startButton");
    Picture("CorpChallenge_Premium");
    Tap(View::ShopDialogView, "buy");
    ASSERT_TRUE(PassUntil([] { return CorpChallengeMarketingCampaign::Instance()->GetRunning() == Premium; }, 60));
    Pass(3);
    Picture("CorpChallenge_PremiumRuns");
    EXPECT_FALSE(IsOpen(View::CorpChallengeMarketingView));
}

TEST_F(CorpChallengeTest, GiftsThatNobodyTookComeByThemselvesOnce) {
    OpenOnDay(2);
    ReachThreeGifts();
    EXPECT_TRUE(Progress().Claim(Progress().Milestones()[0], RewardTrack::Free));
    Pass(2);
    const uint64_t before = Hearts();
    GoToHub();
    EXPECT_TRUE(FindElement(View::ParkHubView, "gifts")->Child("badge")->IsActiveInScene()) << "nothing tells of the other two";
    if (MakesPictures()) Pass(2);
    Picture("CorpChallenge_HubBadge");
    hoursLater = 28.5 * 24;
    seesNews = true;
    Reopen();
    ASSERT_TRUE(PassUntil([&] { return Hearts() > before; }, 30)) << "none of them comes";
    EXPECT_TRUE(PassUntil([] { return IsOpen(View::DynamicPopupView); }, 30)) << "nothing says what it is";
    EXPECT_EQ(Hearts(), before + 15);
    Pass(1);
    Picture("CorpChallenge_Leftovers");
    seesNews = false;
    OpenOnDay(28.6);
    Pass(5);
    EXPECT_EQ(Hearts(), before + 15);
}

TEST_F(CorpChallengeTest, WhatIsOpenStaysOpenWhateverTheTablesAsk) {
    AllowErrors();
    OpenOnDay(2);
    ReachThreeGifts();
    EXPECT_TRUE(Progress().Claim(Progress().Milestones()[0], RewardTrack::Free));
    const auto done = Missions().DailyMissions().front();
    const std::string mission = done->Row().missionId;
    const int32_t pay = CorpChallengeMissionManager::GetStars(*done);
    done->Resolve();
    Pass(1);

    Change("CorpChallengeMilestones", [](Rows& rows) {
        for (engine::Json& row : rows)
            for (const char* const name : {"milestoneValue", "rewardId"}) row.as_object()[name] = row.as_object()[name].as_int64() + 100;
    });
    Change("CorpChallengeRewards", [](Rows& rows) {
        for (engine::Json& row : rows) row.as_object()["id"] = row.as_object()["id"].as_int64() + 100;
    });
    Change("CorpChallenge", [](Rows& rows) {
        for (engine::Json& row : rows) row.as_object()["minimalContributionForRewards"] = 500;
    });
    Change("CorpChallengeDailyMissions", [&](Rows& rows) { Remove(rows, "missionId", mission); });
    Publish();
    OpenOnDay(2.1);
    Pass(2);
    EXPECT_EQ(Progress().GetUnclaimedRewardsCount(), 2);
    EXPECT_EQ(Progress().GetStarsMissingForRewards(), 0);
    const uint64_t stars = Stars();
    Missions().Claim(*Missions().DailyMissions().front());
    EXPECT_EQ(Stars(), stars + static_cast<uint64_t>(pay)) << "the mission that has gone";

    for (const char* const table : {"CorpChallenge", "CorpChallengeMilestones", "CorpChallengeRewards"})
        Change(table, [](Rows& rows) { rows.clear(); });
    Publish();
    OpenOnDay(3);
    Restore();
    Publish();
    OpenOnDay(3.1);
    Pass(2);
    EXPECT_EQ(Progress().GetUnclaimedRewardsCount(), 2) << "it waits for its row";
    EXPECT_EQ(Stars(), stars + static_cast<uint64_t>(pay));
    const uint64_t before = Hearts();
    for (const char* const table : {"CorpChallenge", "CorpChallengeMilestones"}) Change(table, [](Rows& rows) { rows.clear(); });
    Publish();
    OpenOnDay(28.5);
    EXPECT_TRUE(PassUntil([&] { return Hearts() > before; }, 30)) << "it is over, and its row has gone";
    EXPECT_EQ(Hearts(), before + 15);
}

// Somebody who stays on the map until the next challenge is over too.
TEST_F(CorpChallengeTest, GiftsOfSeveralChallengesAreAllOwed) {
    OpenOnDay(2);
    const uint64_t before = Hearts();
    GoToHub();
    for (int challenge = 0; challenge < 2; ++challenge) {
        ReachThreeGifts();
        Host().Sleep(28 * 24 * 3600);
        ASSERT_TRUE(PassUntil([] { return IsOpen(View::ParkHubView); }, 60));
        Pass(3);
    }
    EXPECT_EQ(Hearts(), before);
    OpenFromHub();
    EXPECT_TRUE(PassUntil([&] { return Hearts() == before + 2 * 15; }, 30)) << Hearts() - before;
}

// They know what was taken by its reward only, and would pay it again.
TEST_F(CorpChallengeTest, OlderVersionsKnowTheTakenGiftsOfAnEndedChallenge) {
    OpenOnDay(2);
    ReachThreeGifts();
    const CorpChallengeMilestone taken = Progress().Milestones()[1];
    EXPECT_TRUE(Progress().Claim(taken, RewardTrack::Free));
    GoToHub();
    Host().Sleep(28 * 24 * 3600);
    ASSERT_TRUE(PassUntil([] { return !CorpChallengeSaveData::LoadSaveData()->endedChallenges.empty(); }, 60));
    EXPECT_EQ(CorpChallengeSaveData::LoadSaveData()->endedChallenges[0].claimedRewardsId, std::vector<int32_t>{taken.rewardId});
}

TEST_F(CorpChallengeTest, ItsEndLeadsOutOfItsPark) {
    OpenOnDay(27.4985);
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpChallengeStar, 5);
    EnterChallenge();
    Picture("CorpChallenge_ClaimOnly");
    EXPECT_FALSE(FindElement(View::MainHUDView, "contributeButton")->IsActiveInScene());
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::GameDialogView); }, 1000));
    Picture("CorpChallenge_End");
    EXPECT_EQ(Stars(), 0u);
    Accept();
    ASSERT_TRUE(PassUntil([] { return SystemManager::IsInParkHub(); }));
}

}  // namespace
}  // namespace Kelvane::Orvo
