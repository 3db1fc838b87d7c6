/*
 * Puts texts into the backend's title data and checks what TitleDataManager makes of them. Load
 * turns its two callbacks into one outcome, where None means that neither came, as happens when
 * the game closes instead of going on. Some unreadable texts are tolerated and leave a default,
 * while others must stop the start.
 */
#include "game/Backend/TitleDataManager.h"

#include "engine/core/Text.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/ZelCorpUtils.h"
#include "tests/game/Backend/OnlineTest.h"

namespace Kelvane::Orvo {
namespace {

class TitleDataManagerTest : public OnlineTest {
protected:
    enum class Outcome { None, Loaded, Failed };
    Outcome Load() {
        // The outcome is shared with the callbacks, because one that came after the wait had run
        // out would otherwise write to a variable that is gone.
        const auto outcome = std::make_shared<Outcome>(Outcome::None);
        Manager().LoadInformationKeys({this, [outcome] { *outcome = Outcome::Loaded; }},
                                      {this, [outcome](const std::string&) { *outcome = Outcome::Failed; }});
        PassUntil([&] { return *outcome != Outcome::None; }, 3);
        return *outcome;
    }
    TitleDataManager& Manager() { return *TitleDataManager::Instance(); }
};

TEST_F(TitleDataManagerTest, AppliesWhatTheBackendBeginsWith) {
    ASSERT_TRUE(LogIn());
    EXPECT_EQ(Load(), Outcome::Loaded);
    EXPECT_EQ(Manager().FeatureStates().size(), 30u);
    EXPECT_EQ(Manager().WebStoreFeatureControls().size(), 1u);
    EXPECT_TRUE(Manager().IsBigParkEnabled());
    backend->SetTitleData("Seasonal", "Spring");
    // Unreadable texts do not stop this load: "soon" leaves a start time of 0, and "no list"
    // empties the controls, which held one entry before.
    backend->SetTitleData("SeasonStartTime", "soon");
    backend->SetTitleData("isBigParkEnabled", "no");
    backend->SetTitleData("CorporationUserDataRequestDelay", "0.5");
    backend->SetTitleData("WebStoreCountryAccess", "no list");
    backend->SetTitleData("resetToEmbeddedDB", "nonsense");
    EXPECT_EQ(Load(), Outcome::Loaded);
    EXPECT_EQ(Manager().SeasonalValue(), "Spring");
    EXPECT_EQ(Manager().SeasonStartTimeValue(), 0);
    EXPECT_FALSE(Manager().IsBigParkEnabled());
    EXPECT_EQ(ZelCorpUtils::UserDataRequestDelay(), 0.5f);
    EXPECT_TRUE(Manager().WebStoreFeatureControls().empty());
}

// The start waits for this step: it must go on, or the game must close.
TEST_F(TitleDataManagerTest, ClosesTheGameWhenATextForbidsToGoOn) {
    AllowErrors();
    const std::pair<const char*, const char*> cases[]{{"DatabaseVersion", "new"},
                                                      {"cloudScriptRevision", ""},
                                                      {"FeatureStates", ""},
                                                      {"WebStoreCountryAccess", ""},
                                                      {"androidMinVersion", "any"}};
    for (const auto& [key, value] : cases) {
        TearDown();  // the last case has ended the game
        SetUp();
        ASSERT_TRUE(LogIn());
        backend->SetTitleData(key, value);
        EXPECT_EQ(Load(), Outcome::None) << key;
        // The missing callback alone could also mean a start that hangs. That no further frame
        // runs shows that the game has really ended.
        EXPECT_FALSE(Engine().Frame()) << key;
    }
}

TEST_F(TitleDataManagerTest, AsksWhoTriesTheBiggerParkForANewerVersion) {
    AllowErrors();
    ASSERT_TRUE(LogIn());
    const std::string id = SocialPlatformsManager::GetPlayerPlayfabId();
    backend->SetTitleData("isBigParkEnabled", "false");
    backend->SetTitleData("bigParkBetaMinVersion", "999.0");
    backend->SetTitleData("BiggerParkBetaPlayers", R"({"playerIds":["1234"]})");
    EXPECT_EQ(Load(), Outcome::Loaded) << "another player";
    // The id is written in lower case, with "00" before it and a space behind it, so the
    // comparison has to see past all three to find this player.
    backend->SetTitleData("BiggerParkBetaPlayers", R"({"playerIds":["1234","00)" + engine::ToLower(id) + R"( "]})");
    EXPECT_EQ(Load(), Outcome::None);
    backend->SetTitleData("isBigParkEnabled", "true");
    EXPECT_EQ(Load(), Outcome::Loaded) << "everybody may have it";
}

TEST_F(TitleDataManagerTest, TellsWhenTheBackendDoesNotAnswer) {
    AllowErrors();
    ASSERT_TRUE(LogIn());
    // Offline only from here on, so that the login succeeds and the load alone meets the lost
    // connection.
    backend->mood.offline = true;
    EXPECT_EQ(Load(), Outcome::Failed);
}

TEST_F(TitleDataManagerTest, ClosesTheGameWithoutAnyTitleData) {
    AllowErrors();
    ASSERT_TRUE(LogIn());
    // Here the backend can still be reached but has nothing to give, which closes the game,
    // whereas a lost connection is reported as Failed.
    backend->ForgetTitleData({});
    EXPECT_EQ(Load(), Outcome::None);
    EXPECT_TRUE(HasClosed("TitleDataManager:LoadMinVersion"));
}

TEST_F(TitleDataManagerTest, HashesAsTheBackendDoes) { EXPECT_EQ(TitleDataManager::ComputeHash("abc"), "qZk+NkcGgWq6PiVxeFDCbJzQ2J0="); }

}  // namespace
}  // namespace Kelvane::Orvo
