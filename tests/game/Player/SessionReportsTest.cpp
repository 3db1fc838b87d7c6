// What those who run the game hear of a session, and what they have said of the player.
#include "game/Player/Account.h"
#include "game/Player/CachedStatisticsInformation.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/Analytics/Reports.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

class SessionReportsTest : public ParkTest {
protected:
    static auto& Backend() { return dynamic_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()); }
    // The answer stays -1 when the query yields no row, so a statistic that was never written
    // can't pass for one that is 0.
    static int64_t Ask(const char* sql) {
        int64_t answer = -1;
        Backend().Storage().Query(sql, {}, [&](const services::Database::Row& row) { answer = row.Number(0); });
        return answer;
    }
};

TEST_F(SessionReportsTest, EachParkThatIsEnteredIsReported) {
    OpenPark();
    EXPECT_EQ(CountReports("parkGeneration"), 1);
    EXPECT_EQ(CountReports("parkLaunch"), 1);
    // The pattern pins the beginning of the body: GameVersion has to be its first key, and the
    // quote after the colon shows that its value is a text.
    EXPECT_EQ(Ask("SELECT COUNT(*) FROM events WHERE name='player_loaded_game' AND body LIKE '{\"GameVersion\":\"%'"), 1);
    GoToHub();
    OpenFromHub();
    EXPECT_EQ(CountReports("parkGeneration"), 1) << "only the first of a run";
    EXPECT_EQ(CountReports("parkLaunch"), 2);
}

TEST_F(SessionReportsTest, TheBackendKnowsDevelopersAndWhoIsBanned) {
    OpenPark();
    EXPECT_FALSE(CachedStatisticsInformation::IsBannedFromAnyCorporation());
    EXPECT_EQ(Ask("SELECT COUNT(*) FROM statistics WHERE name='DevPlayer'"), 0);
    Account::Instance()->Set(&AccountSaveData::isDevPlayer, true);
    // The ban goes straight into the backend and nothing here touches the cached value, so the
    // last checks hold only if the next start reads it from there. The developer's mark goes the
    // other way: it is set in the account here, and the backend has to hold it as a 1 in the end.
    Backend().UpdatePlayerStatistics({{{"BanFromAnyCorporation", 1}}}, {}, {});
    Pass(1);
    Reopen();
    Pass(1);
    EXPECT_TRUE(CachedStatisticsInformation::IsBannedFromAnyCorporation());
    EXPECT_EQ(Ask("SELECT value FROM statistics WHERE name='DevPlayer'"), 1);
}

}  // namespace
}  // namespace Kelvane::Orvo
