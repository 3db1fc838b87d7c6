/*
 * Plays one person on two devices against an embedded backend and embedded networks, and checks
 * which player and which park they end up with. The two flags of the fixture decide what
 * PrepareServices sets up, and ChangeDevice swaps the data folders and turns one of the flags.
 * Tests that need a park from before the first connection open the game without networks, then
 * raise hasNetworks and call PrepareServices by hand. Connect and GoToOtherPark then lead through
 * the dialogs as the player would.
 */
#include "game/Social/SignIn/SignInNetworks.h"

#include <filesystem>

#include "game/AI/PeepThoughtData.h"
#include "game/AI/PeepsThoughtsDisplayManager.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Social/SignIn/ChooseSaveGamePopupView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "services/SignIn/SignInNetwork.h"
#include "tests/game/ParkEditor/Belongings.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

using enum SignInNetworkEnum;

// One player with two devices and an account at each of the networks.
class SignInNetworksTest : public EditorTest {
protected:
    void PrepareServices() override {
        // The device id follows isOtherDevice, so it has to be set before the game opens on the
        // device that was changed to.
        Host().device.uniqueId = isOtherDevice ? "tablet" : "phone";
        if (!hasNetworks) return;
        static_cast<services::EmbeddedNetwork<services::GamingNetwork>&>(services::GamingNetwork::Instance()).SetAccount("g1", "Anna");
        SignInAtSocialNetwork("s1", "Anna");
        static_cast<services::EmbeddedNetwork<services::AppleNetwork>&>(services::AppleNetwork::Instance()).SetAccount("a1", "Anna");
    }
    static void SignInAtSocialNetwork(const char* id, const char* name) {
        static_cast<services::EmbeddedNetwork<services::SocialNetwork>&>(services::SocialNetwork::Instance()).SetAccount(id, name);
    }
    static services::EmbeddedPlayFab& Backend() { return static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()); }
    static SignInNetworks& Networks() { return SignInNetworks::Instance(); }
    static std::string Player() { return SocialPlatformsManager::GetPlayerPlayfabId(); }

    // Lays one device aside, with all that is on it, and takes the other, which is new at first.
    void ChangeDevice() {
        // With a data folder "data", the device laid aside lives in "data-other", and "data-aside"
        // exists only during the swap.
        const std::filesystem::path here = Host().DataFolder(), other = here.string() + "-other", aside = here.string() + "-aside";
        // The game must have ended before its folder is moved, or it would go on writing to a
        // place that now belongs to the other device.
        End();
        // The third name is needed because both folders may exist and neither can be renamed onto
        // the other. On the first change there is no other folder yet, so the new device starts
        // with no data at all.
        std::filesystem::rename(here, aside);
        if (std::filesystem::exists(other)) std::filesystem::rename(other, here);
        std::filesystem::rename(aside, other);
        isOtherDevice = !isOtherDevice;
    }
    void Connect(SignInNetworkEnum network) {
        Networks().Connect(network);
        if (network == Social) PressAccept(View::GameDialogView);  // what the game will know from there
        Pass(3);
    }
    void PressAccept(int32_t dialog) {
        // A failed ASSERT leaves only this helper. The test itself goes on and fails again at its
        // next expectation.
        ASSERT_TRUE(PassUntil([=] { return IsOpen(dialog); }, 10));
        Frames(2);
        TapElement(dialog, "acceptButton");
        Frames(2);
    }
    // The other park belongs to the account there: go to it, and keep that one or the one that was here.
    void GoToOtherPark(bool keepsTheirs) {
        PressAccept(View::SocialConfirmationView);
        ASSERT_TRUE(PassUntil([] { return IsOpen(View::ChooseSaveGamePopupView); }, 60));
        Picture("ChooseSaveGame");
        auto* const choice = ViewManager::Instance().GetActiveView<ChooseSaveGamePopupView>(View::ChooseSaveGamePopupView);
        // The choice is made through the view's handlers and not by touch. Either way the game has
        // to come back to a park within the wait below.
        keepsTheirs ? choice->UI_TakeOnlineSave() : choice->UI_TakeLocalSave();
        ASSERT_TRUE(PassUntilInPark());
        Frames(10);
    }

    bool hasNetworks = true, isOtherDevice = false;
};

TEST_F(SignInNetworksTest, ANewDeviceFindsThePlayersParkThroughTheirGamingNetwork) {
    hasNetworks = false;
    Open();
    LookAt({32, 20});
    BuildAt("Flat_MerryGoRound", {30, 20});
    hasNetworks = true;
    PrepareServices();
    Connect(Gaming);
    EXPECT_TRUE(Networks().IsConnected(Gaming));
    EXPECT_EQ(Networks().GetPlayerName(Gaming), "Anna");
    // Counting after a trip to the hub means that the park has already been left and opened once,
    // so the number stands for what survives that and not just for what was built.
    GoToHub();
    OpenFromHub();
    const auto park = Belongings::Count();
    const std::string player = Player();
    ChangeDevice();
    Open();
    EXPECT_EQ(Player(), player);
    EXPECT_EQ(Belongings::Count(), park);
    // Back to the first folder, which still holds what this device knew before the second one
    // joined the account.
    ChangeDevice();
    Open();
    EXPECT_EQ(Player(), player) << "the first device has lost its way to the account";
}

TEST_F(SignInNetworksTest, GuestsNameThePlayerOnceTheSocialNetworkKnowsThem) {
    Open();
    const auto isNamed = [] {
        // One message that names the player is enough for true, while false means that none of a
        // hundred did. A single draw could miss such a message by chance.
        for (int i = 0; i < 100; ++i)
            if (PeepsThoughtsDisplayManager::Instance()->GetMessageToDisplay({.type = ThoughtType::ReachedEuphoric})->useFacebook)
                return true;
        return false;
    };
    EXPECT_FALSE(isNamed());
    Connect(Social);
    EXPECT_TRUE(isNamed());
}

// Both were played: nothing of either goes unasked.
TEST_F(SignInNetworksTest, WhoHasTwoParksKeepsTheOneTheyChoose) {
    for (const bool keepsTheirs : {true, false}) {
        SCOPED_TRACE(keepsTheirs);
        hasNetworks = false;
        Open();
        hasNetworks = true;
        PrepareServices();
        LookAt({32, 20});
        BuildAt("Flat_MerryGoRound", {30, 20});
        Connect(Social);
        ASSERT_TRUE(Networks().IsConnected(Social));
        GoToHub();
        OpenFromHub();
        const auto first = Belongings::Count();
        const std::string player = Player();

        ChangeDevice();
        hasNetworks = false;
        Open();
        hasNetworks = true;
        PrepareServices();
        EXPECT_NE(Player(), player);
        LookAt({32, 20});
        // Something else than on the first device, so that the two counts can tell which park was
        // kept.
        BuildAt("Resto_BurgerStand", {36, 22});
        const auto second = Belongings::Count();
        Connect(Social);
        GoToOtherPark(keepsTheirs);
        // The account is the network's in both rounds. Only the belongings follow the player's
        // choice.
        EXPECT_EQ(Player(), player);
        EXPECT_EQ(Belongings::Count(), keepsTheirs ? first : second);
        // Starts the second round afresh within the same test. The fixture object stays the same,
        // so isOtherDevice keeps its value: round one begins as "phone", round two as "tablet".
        TearDown();
        SetUp();
    }
}

// Her account has not been linked to her network yet, though she is shown as connected, when Ben goes to his park on her phone.
TEST_F(SignInNetworksTest, WhoLendsTheirPhoneFindsTheWayBack) {
    hasNetworks = false;
    Open();
    hasNetworks = true;
    PrepareServices();
    // Replaces the account that PrepareServices has just set, so this first device belongs to Ben.
    SignInAtSocialNetwork("s2", "Ben");
    Connect(Social);
    GoToHub();
    OpenFromHub();
    const std::string ben = Player();

    ChangeDevice();
    Open();
    Pass(3);
    const std::string anna = Player();
    ASSERT_TRUE(Networks().IsConnected(Gaming));
    // Removes the link at the backend only. The device goes on believing that it is connected, as
    // the assertion above has made sure.
    Backend().Storage().Run("DELETE FROM identities WHERE kind='google'");  // as if the call had failed
    // Needed once more, because PrepareServices signs Anna in at the social network whenever it
    // runs with hasNetworks set.
    SignInAtSocialNetwork("s2", "Ben");
    Connect(Social);
    GoToOtherPark(true);
    EXPECT_EQ(Player(), ben);
    // With the link gone, only this second connection can lead from Ben's park back to Anna's.
    Connect(Gaming);
    GoToOtherPark(true);
    EXPECT_EQ(Player(), anna);
}

// Whatever the backend does meanwhile, the player is in a park of their own afterwards and may try again.
TEST_F(SignInNetworksTest, NoConnectionAndLostAnswersLeaveThePlayerInTheirPark) {
    AllowErrors();
    hasNetworks = false;
    Open();
    hasNetworks = true;
    PrepareServices();
    const std::string player = Player();
    for (const SignInNetworkEnum network : {Gaming, Social, Apple})
        for (int step = 0; step < 3; ++step) {
            SCOPED_TRACE(testing::Message() << "network " << static_cast<int>(network) << ", step " << step);
            auto& mood = Backend().mood;
            // Step 0 has no connection at all, step 1 lets one call fail, and step 2 loses one
            // answer.
            mood.offline = step == 0;
            if (step == 1) mood.failures = 1;
            if (step == 2) mood.lostAnswers = 1;
            Connect(network);
            // Clears the trouble before the second attempt, which has to succeed.
            mood = {};
            Pass(5);                                                              // until the connection has been found again
            if (IsOpen(View::GameDialogView)) PressAccept(View::GameDialogView);  // "Oops"
            EXPECT_FALSE(IsOpen(View::OverlayLoadingView));
            // The first attempt may have worked in spite of the trouble, so it is repeated only
            // where it did not.
            if (!Networks().IsConnected(network)) Connect(network);
            EXPECT_TRUE(Networks().IsConnected(network));
            // Leaves the network unconnected, so that the next step starts from the same state as
            // this one.
            Networks().Disconnect(network);
            PressAccept(View::SocialConfirmationView);
            Pass(2);
            EXPECT_FALSE(Networks().IsConnected(network));
        }
    EXPECT_EQ(Player(), player);
}

}  // namespace
}  // namespace Kelvane::Orvo
