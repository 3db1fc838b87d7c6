// Friends, gifts, letters and photos as they look on each device.
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Friends/ParkRanking.h"
#include "game/Social/Gifts/Gifts.h"
#include "game/Social/Gifts/PlayerGiftingInfo.h"
#include "game/Social/Mailbox/Letter.h"
#include "game/Social/Mailbox/LetterRow.h"
#include "game/Social/Mailbox/MailboxView.h"
#include "game/Social/PhotoBooth/ScreenshotHUDView.h"
#include "game/Social/Views/AddFriendCodeDialogView.h"
#include "game/Social/Views/ConnectToFacebookPopupView.h"
#include "game/Social/Views/NewRankPopupView.h"
#include "game/Social/Views/SendaGiftDialogView.h"
#include "game/Social/Views/SocialFriendData.h"
#include "game/Social/Views/SocialGiftView.h"
#include "game/Social/Views/SocialView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/GroupRecords.h"
#include "services/PlayFab/Mailbox.h"
#include "tests/game/HUD/EachDevice.h"
#include "tests/game/Social/SocialTest.h"

namespace Kelvane::Orvo {
namespace {

// Each test here runs once for each device that EachDevice supplies. MeetEverybody fills ada and
// groupId, and Write puts both into its letters, so it has to come first.
class SocialPicturesTest : public EachDevice<SocialTest> {
protected:
    void Close(int32_t view) {
        ModalPanelsManager::Instance()->CloseDisplay(view);
        Pass(1);
    }
    // Friends, somebody who asks, and a corporation with one of them.
    void MeetEverybody() {
        CardInventory::Instance()->GivePhotoBoothCard(false);  // else it comes with the first friend
        ada = Meet("Ada Sprocket", 23, 1'250'000);
        // These four and Ada become friends. Mila and Wim below are left with open requests, one
        // in each direction, so that the requests tab has something to show.
        for (const std::string& name :
             {std::string("Bartholomew Fizzlewick"), std::string("Cleo"), std::string("Dudley Moon"), std::string("Ines")})
            Befriend(Meet(name, 17, 900'000));
        Befriend(ada);
        // The time limit is seven days in milliseconds: 7 * 24 * 3,600,000 = 604,800,000.
        Act(Meet("Mila Puddle", 17, 900'000), "AddFriendRequest",
            {{"friendId", Me()}, {"requestLimit", 50}, {"requestTimeOut", 604'800'000}});
        Act(Me(), "AddFriendRequest", {{"friendId", Meet("Wim", 7, 90'000)}, {"requestLimit", 50}, {"requestTimeOut", 604'800'000}});
        services::Caller founder = As(ada);
        // Serve hands back a std::any, and the cast throws if it holds anything but this response.
        const auto group = std::any_cast<services::CreateGroupResponse>(
            services::Serve(founder, "CreateGroup", services::CreateGroupRequest{"Duck & Daughters"}));
        groupId = group.Group.Id;
        Act(Me(), "JoinGroup", {{"groupID", groupId}, {"maxMembersAllowed", 12}, {"expirationTime", 72}});
        // All of this happened at the backend without the game's knowledge, so it has to ask
        // again. The long wait leaves time for the answers.
        Friends::Instance()->Refresh();
        CorporationManager::Instance()->RefreshGroupId({}, true);
        Pass(20);
    }
    // Takes the content by value because it adds to it. The keys set here replace those of the
    // same name from the caller. corpData is itself JSON, written as text inside the JSON of the
    // letter.
    void Write(int type, const std::string& title, engine::JsonMap content) {
        services::Caller sender = As(ada);
        content["senderID"] = ada;
        content["senderNickname"] = "Ada Sprocket";
        content["groupID"] = groupId;
        content["newRole"] = "vp";
        content["corpData"] = R"({"CorpName":"Duck & Daughters","CorpLogoBG":"Shield","CorpLogoImage":"Crown"})";
        services::Deliver(sender, Me(), type, title, engine::WriteJson(content));
    }

    std::string ada, groupId;
};

TEST_P(SocialPicturesTest, Friends) {
    OpenParkOfLevel(12);
    // Pictured before anybody is met, to have the view with no friends. It is closed and opened
    // again afterwards so that it is built from the new state.
    SocialView::Show();
    Pass(2);
    Show("SocialNobody");
    Close(View::SocialView);
    MeetEverybody();
    SocialView::Show();
    Pass(4);
    Show("SocialFriends");
    auto* const view = ViewManager::Instance().GetActiveView<SocialView>(View::SocialView);
    for (const auto tab : {SocialViewFilters::FriendRequests, SocialViewFilters::GlobalLeaderboard, SocialViewFilters::Corporation}) {
        view->UI_OnFilterSelected(tab);
        Pass(3);
        Show("Social" + engine::ToText(tab));
    }
    SendaGiftDialogView::Show(ada);
    Pass(3);
    Show("SocialGift");
    // Marks Ada as having had her gift, so the same dialog now shows the waiting state.
    PlayerGiftingInfo::Instance()->AddPlayerGifted(ada);
    SendaGiftDialogView::Show(ada);
    Pass(2);
    Show("SocialGiftWait");
    Close(View::SendaGiftDialogView);
    OpenScreen(View::AddFriendCodeDialogView);
    Show("SocialCode");
    Close(View::AddFriendCodeDialogView);
    Close(View::SocialView);
    // The rank is handed to the popup as its data, so nobody has to climb the ranking for the
    // picture.
    OpenScreen(View::NewRankPopupView, ParkRanking::NewRank{7, ParkRanking::Board::Local});
    Show("SocialRank");
    Close(View::NewRankPopupView);
    OpenScreen(View::ConnectToFacebookPopupView);
    Show("SocialConnect");
}

TEST_P(SocialPicturesTest, GiftsLettersAndPhotos) {
    OpenParkOfLevel(12);
    MeetEverybody();
    // Two kinds of gift side by side: one from a friend with a card pack, and one without a sender
    // that rewards a level.
    Gift stamps{.id = "1", .senderId = ada}, level{.id = "2"};
    stamps.reward.AddCardPacks("Pack_Friend");
    level.reward.level = 15;
    OpenScreen(View::SocialGiftView, std::vector<Gift>{stamps, level});
    Show("GiftsReceived");
    Close(View::SocialGiftView);
    OpenScreen(View::MailboxView);
    Show("LettersNone");
    Close(View::MailboxView);
    // Type 4 is written apart from the loop below because it alone needs content about a trade.
    Write(4, "view__mailbox__desc_rewards_subject", {{"corpID", "Duck & Daughters"}, {"tradeItemID", "Flat_Teacups"}, {"amount", 3}});
    // The entry for a type stands at type - 1, so type 5 takes index 4, the invitation. A nullptr
    // makes the loop pass over the type: 4 has been written above, and 6 gets no letter. Changing
    // the order here changes which title goes with which type.
    const char* const titles[]{"view__clan__title__promotion",
                               "view__clan__title__demotion",
                               "view__clan__title__fired",
                               nullptr,
                               "view__clan__title__invitation",
                               nullptr,
                               "view__clan__title__request_accepted",
                               "view__clan__title__request_denied"};
    for (int type = 1; type <= 8; ++type)
        if (titles[type - 1]) Write(type, titles[type - 1], {});
    OpenScreen(View::MailboxView);
    // The rows are gathered once and used throughout the loop, so they must stay alive while one
    // letter after another is opened.
    const auto rows = ViewManager::Instance().GetActiveView<BaseView>(View::MailboxView)->Host().GetAllBelow<LetterRow>();
    for (LetterRow* const row : rows) {
        row->UI_ViewMessage();
        Pass(0.3);
        // The picture is named by the letter's type and not by its row, so type 5 gives "Letter5"
        // wherever it stands in the list.
        Show("Letter" + std::to_string(static_cast<int>(row->GetLetter()->Type())));
    }
    Close(View::MailboxView);
    // The name of the frame goes along as the view's data, which spares the way through the list
    // of frames.
    ViewManager::Instance().AddView(View::ScreenshotHUDView, engine::Data(std::string("Frame_FriendCode")));
    Pass(1);
    Show("PhotoFrames");
    TapElement(View::ScreenshotHUDView, "photoButton");
    Pass(1);
    Show("PhotoTaken");
}
ON_EACH_DEVICE(SocialPicturesTest);

}  // namespace
}  // namespace Kelvane::Orvo
