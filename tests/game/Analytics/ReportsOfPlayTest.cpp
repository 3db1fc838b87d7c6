// What those who run the game learn from an hour of play.
#include <filesystem>
#include <set>

#include "game/Analytics/EventDatabase.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Player/Wallet.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/Analytics/Reports.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

// Reads single parameters out of the reported events, so that a test can compare them with what
// the player did.
class ReportsOfPlayTest : public EditorTest {
protected:
    using Event = services::EmbeddedAnalytics::Event;
    // A parameter that isn't there reads as T(), which is 0 or an empty text, so only an expected
    // value other than that proves its presence. One of another type makes std::get throw.
    template <class T>
    static T Value(const Event& event, std::string_view name) {
        const auto found =
            std::ranges::find(event.parameters, name, [](const auto& parameter) { return std::string_view(parameter.first); });
        return found == event.parameters.end() ? T() : std::get<T>(found->second);
    }
};

TEST_F(ReportsOfPlayTest, TellWhoPlaysAndWhatTheyHaveEarnedButNothingTheyTyped) {
    Open();
    // Noted before anything is bought, since the totals are checked against it.
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    PlayerNicknameHandler::SetNewNickname("Annabella");
    LookAt({32, 20});
    BuildAt("Flat_Teacups", {32, 18});
    const uint64_t spent = coins - Wallet::Instance()->GetSoftCurrency();
    ASSERT_GT(spent, 0u);
    GoToHub();
    OpenFromHub();
    ASSERT_FALSE(Reports().empty());
    // The reports run from the oldest to the newest, so searching from the back finds the launch
    // that followed the purchase.
    const Event& last = *std::ranges::find(Reports().rbegin(), Reports().rend(), "parkLaunch", &Event::name);
    EXPECT_EQ(Value<int32_t>(last, "playerLevel"), 1);
    EXPECT_EQ(Value<std::string>(last, "currentGameContext"), "MainPark");
    // With 1000 coins at first and 900 after building, this would be 100 and the total earned
    // 1000: spending doesn't lessen what was earned.
    EXPECT_EQ(Value<int64_t>(last, "goldTotalSpent"), static_cast<int64_t>(spent));
    EXPECT_EQ(Value<int64_t>(last, "goldTotalEarned"), static_cast<int64_t>(coins));
    for (const Event& event : Reports())
        for (const auto& [name, value] : event.parameters)
            if (const auto* const text = std::get_if<std::string>(&value)) {
                // Goes through the text parameters of all events so far, since a path or a typed
                // name could slip into any of them, error messages above all.
                EXPECT_EQ(text->find(Host().DataFolder()), std::string::npos) << event.name << " " << name << ": " << *text;
                EXPECT_EQ(text->find("Annabella"), std::string::npos) << event.name << " " << name << ": " << *text;
                EXPECT_EQ(text->find("token of"), std::string::npos) << event.name << " " << name << ": " << *text;
            }
}

// A device that has kept its settings and nothing else, and a newer version of the tables that can't be read any more.
TEST_F(ReportsOfPlayTest, TellWhatWasLostBetweenTwoVisits) {
    Open();
    static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance())
        .PublishTables("91.3", {{"VIPBonus", R"({"id":"new"})"}});
    // The game runs once more with the new tables published, before its files are damaged.
    Reopen();
    // Asked for while the game still runs, because the steps after End() need the path.
    const std::filesystem::path device = Host().DataFolder();
    End();
    // Five bytes leave a file that exists but breaks off in the middle.
    std::filesystem::resize_file(device / "GameData/VersionInfo.json", 5);
    // The save, its backup and the backend's database all go, so the account can't be restored
    // from one of the others. remove_all() accepts a path that doesn't exist.
    for (const auto& lost : {device / "SaveFolder", device / "BackupFolder", device.parent_path() / "services/Backend.db"})
        std::filesystem::remove_all(lost);
    ExpectError("The downloaded game data is damaged");
    Open();
    for (const char* const loss : {"loadAccountFailed", "databaseGenericError"}) EXPECT_EQ(CountReports(loss), 1) << loss;
}

}  // namespace
}  // namespace Kelvane::Orvo
