// What those who run the game learn from an hour of play.
#include <filesystem>

#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Backend/UserDataCache.h"
#include "game/Player/Wallet.h"
#include "tests/game/Analytics/Reports.h"
#include "tests/game/Social/SocialTest.h"

namespace Kelvane::Orvo {
namespace {

class ReportsOfPlayTest : public SocialTest {};

TEST_F(ReportsOfPlayTest, TellWhoPlaysAndWhatTheyHaveEarnedButNothingThatAnybodyTyped) {
    Open();
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    PlayerNicknameHandler::SetNewNickname("Annabella");
    UserDataCache::FetchUserData(Meet("Ada Sprocket", 23, 1'250'000), {}, {});
    LookAt({32, 20});
    BuildAt("Flat_Teacups", {32, 18});
    const uint64_t spent = coins - Wallet::Instance()->GetSoftCurrency();
    ASSERT_GT(spent, 0u);
    GoToHub();
    OpenFromHub();
    EXPECT_EQ(Reported<int32_t>("parkLaunch", "playerLevel"), 1);
    EXPECT_EQ(Reported<std::string>("parkLaunch", "currentGameContext"), "MainPark");
    EXPECT_EQ(Reported<int64_t>("parkLaunch", "goldTotalSpent"), static_cast<int64_t>(spent));
    EXPECT_EQ(Reported<int64_t>("parkLaunch", "goldTotalEarned"), static_cast<int64_t>(coins));
    for (const auto& event : Reports())
        for (const auto& [name, value] : event.parameters)
            if (const auto* const text = std::get_if<std::string>(&value)) {
                for (const std::string& secret :
                     {Host().DataFolder(), std::string("Annabella"), std::string("Ada"), std::string("token of")})
                    EXPECT_EQ(text->find(secret), std::string::npos) << event.name << " " << name << ": " << *text;
            }
}

TEST_F(ReportsOfPlayTest, TellHowNewerTablesFail) {
    AllowErrors();
    Open();
    Server().PublishTables("91.3", {{"VIPBonus", R"({"id":"new"})"}});
    Server().SetTitleData("VIPBonus", "{}");
    Reopen();
    EXPECT_EQ(CountReports("databasePostDownloadUpdateFailed"), 1);
    Server().ForgetTitleData({"VersionInfo"});
    Reopen();
    EXPECT_EQ(CountReports("databaseDownloadFailed"), 1);
}

// A device that has kept its settings and nothing else, and a newer version of the tables that can't be read any more.
TEST_F(ReportsOfPlayTest, TellWhatWasLostBetweenTwoVisits) {
    Open();
    Server().PublishTables("91.3", {{"VIPBonus", R"({"id":"new"})"}});
    Reopen();
    const std::filesystem::path device = Host().DataFolder();
    End();
    std::filesystem::resize_file(device / "GameData/VersionInfo.json", 5);
    for (const auto& lost : {device / "SaveFolder", device / "BackupFolder", device.parent_path() / "services/Backend.db"})
        std::filesystem::remove_all(lost);
    ExpectError("The downloaded game data is damaged");
    Open();
    for (const char* const loss : {"loadAccountFailed", "databaseGenericError"}) EXPECT_EQ(CountReports(loss), 1) << loss;
}

}  // namespace
}  // namespace Kelvane::Orvo
