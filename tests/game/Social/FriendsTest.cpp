// Friends and gifts, by touches.
#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Player/Wallet.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Gifts/PlayerGiftingInfo.h"
#include "game/Social/Views/AddFriendCodeDialogView.h"
#include "game/Social/Views/SendaGiftDialogView.h"
#include "game/Social/Views/SocialFriendData.h"
#include "game/Social/Views/SocialGiftView.h"
#include "game/Social/Views/SocialView.h"
#include "game/Social/Views/SocialViewButton.h"
#include "game/ViewManager/GameDialog.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/Social/SocialTest.h"

namespace Kelvane::Orvo {
namespace {

class FriendsTest : public SocialTest {
protected:
    static int64_t CountCards() {
        int64_t count = 0;
        for (const auto& card : CardInventory::Instance()->Cards())
            if (card->entityData->identificationName != CardDatabase::PARK_ENTITY_PHOTO_BOOTH_ID) count += card->amount + 1;  // that comes with a friend
        return count;
    }
};

TEST_F(FriendsTest, AFriendIsMadeByCodeGetsAGiftAndIsLetGo) {
    OpenParkOfLevel(12);
    const std::string ada = Meet("Ada Sprocket", 23, 1'250'000);
    TapHudButton<SocialViewButton>();
    ASSERT_TRUE(IsOpen(View::SocialView));
    Picture("Social1_Nobody");
    TapElement(View::SocialView, "addFriendButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::AddFriendCodeDialogView));
    TapElement(View::AddFriendCodeDialogView, "inputText");
    Host().Type(engine::ToLower(ada.substr(0, 4)) + "-" + engine::ToLower(ada.substr(4)));
    PlayScript();
    Picture("Social2_Code");
    TapElement(View::AddFriendCodeDialogView, "sendButton");
    Pass(2);
    EXPECT_FALSE(IsOpen(View::AddFriendCodeDialogView));
    ASSERT_EQ(Friends::Instance()->SentRequests().size(), 1u);
    TapElement(View::SocialView, "closeButton");
    Pass(1);

    Act(ada, "AcceptFriendRequest", {{"friendId", Me()}});
    TapHudButton<SocialViewButton>();
    Pass(3);
    ASSERT_TRUE(Friends::Instance()->IsFriend(ada));
    Picture("Social3_Friend");
    TapFirst<SocialFriendData>(View::SocialView);
    Pass(2);
    ASSERT_TRUE(IsOpen(View::SendaGiftDialogView));
    Picture("Social4_Gift");
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapElement(View::SendaGiftDialogView, "sendButton");
    Pass(2);
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins - 500);
    EXPECT_EQ(Count("items", "player='" + ada + "' AND annotation='" + Me() + "'"), 1);
    EXPECT_FALSE(IsOpen(View::SendaGiftDialogView));
    Picture("Social5_Sent");
    TapFirst<SocialFriendData>(View::SocialView);
    Pass(2);
    EXPECT_FALSE(IsShown(View::SendaGiftDialogView, "sendButton"));
    Picture("Social6_Wait");
    TapElement(View::SendaGiftDialogView, "removeFriendButton");
    Pass(1);
    Picture("Social7_Remove");
    TapElement(View::GameDialogView, "acceptButton");
    Pass(2);
    EXPECT_FALSE(Friends::Instance()->IsFriend(ada));
    EXPECT_TRUE(IsShown(View::SocialView, "noPeople"));
}

TEST_F(FriendsTest, GiftsArriveOnceWhateverIsLost) {
    OpenParkOfLevel(12);
    const std::string ada = Meet("Ada Sprocket", 23, 1'250'000), ben = Meet("Ben Marble", 12, 250'000);
    Befriend(ada);
    Act(ada, "GiftCardPack", {{"TargetPlayerID", Me()}});
    Act(ben, "GiftCardPack", {{"TargetPlayerID", Me()}});
    Server().Storage().Run("INSERT INTO items(id, player, itemId, annotation, time) VALUES('T5', ?, 'Gift_Tickets_5', 'Granted via Game Manager', 1)",
                           {Me()});
    GoToHub();
    OpenFromHub();
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::SocialGiftView); }));
    Pass(6);
    Picture("Gifts1");
    const int64_t cards = CountCards();
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    Server().mood.lostAnswers = 1;
    TapElement(View::SocialGiftView, "claimAllButton");
    Pass(3);
    Picture("Gifts2_Recap");
    EXPECT_GT(CountCards(), cards);
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5);
    const int64_t now = CountCards();
    // The backend has not heard of it: all of them come again.
    Server().Storage().Run("UPDATE items SET uses=1", {});
    Reopen();
    Pass(20);
    EXPECT_FALSE(IsOpen(View::SocialGiftView));
    EXPECT_EQ(CountCards(), now);
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5);
    EXPECT_EQ(Count("items", "uses>0"), 0) << "they are used up now";
}

}  // namespace
}  // namespace Kelvane::Orvo
