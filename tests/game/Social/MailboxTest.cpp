// Letters, by touches, and those of a peer who does everything wrong.
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/CardTrade.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Social/Mailbox/LetterRow.h"
#include "game/Social/Mailbox/MailboxButton.h"
#include "game/Social/Mailbox/MailboxSystem.h"
#include "game/Social/Mailbox/MailboxView.h"
#include "game/Social/Views/SendaGiftDialogView.h"
#include "game/Social/Views/SocialFriendData.h"
#include "game/Social/Views/SocialView.h"
#include "services/PlayFab/GroupRecords.h"
#include "services/PlayFab/Mailbox.h"
#include "tests/game/Social/SocialTest.h"

namespace Kelvane::Orvo {
namespace {

class MailboxTest : public SocialTest {
protected:
    // With a tenth of a second to a frame, a long wait such as Pass(601) takes about 6,010 frames.
    MailboxTest() { secondsAFrame = 0.1; }
    // The player and a neighbour are in one corporation: only there cards can be sent.
    void OpenInCorporation() {
        // The order matters: Ada has to exist to found the group, and the group needs its id
        // before the player can join it.
        OpenParkOfLevel(12);
        ada = Meet("Ada Sprocket", 23, 1'250'000);
        services::Caller founder = As(ada);
        const auto group =
            services::Ask<services::CreateGroupResponse>(founder, "CreateGroup", services::CreateGroupRequest{"Duck & Daughters"});
        groupId = group.Group.Id;
        Act(Me(), "JoinGroup", {{"groupID", groupId}, {"maxMembersAllowed", 12}, {"expirationTime", 72}});
    }
    void Write(int type, const std::string& title, const engine::JsonMap& content) { WriteText(type, title, engine::WriteJson(content)); }
    // Delivers a letter in Ada's name straight through the backend's services. The content is
    // passed as it is, so that a test can also send text that is no valid JSON; Write is the way
    // for well-formed letters.
    void WriteText(int type, const std::string& title, const std::string& content) {
        services::Caller sender = As(ada);
        services::Deliver(sender, Me(), type, title, content);
    }
    // Type 4 is the letter that carries cards. Nothing is checked here, so amounts and card names
    // can be absurd.
    void SendCards(const std::string& card, int64_t amount) {
        Write(4, "view__mailbox__desc_rewards_subject",
              {{"corpID", "Duck & Daughters"},
               {"senderID", ada},
               {"senderNickname", "Ada Sprocket#"},
               {"tradeItemID", card},
               {"amount", amount}});
    }
    // A card that is not owned counts as 0, while an owned one with amount 0 is a single copy.
    static int32_t Copies(const std::string& card) {
        const auto owned = CardInventory::Instance()->GetOwnedCardById(card);
        return owned ? owned->amount + 1 : 0;
    }
    // The description of the corporation is JSON inside a text, so whoever reads the letter has to
    // parse that field a second time.
    static engine::JsonMap About(const std::string& group) {
        return {{"senderNickname", "Ada Sprocket"},
                {"groupID", group},
                {"newRole", "vp"},
                {"corpData", R"({"CorpName":"Duck & Daughters","CorpLogoBG":"Shield","CorpLogoImage":"Crown"})"}};
    }

    std::string ada, groupId;
};

TEST_F(MailboxTest, LettersAreReadAndTheirCardsAreThePlayersOnce) {
    OpenInCorporation();
    Write(1, "view__clan__title__promotion", About(groupId));
    // No group has this id, so the letter is an invitation to a corporation the backend cannot
    // find.
    Write(5, "view__clan__title__invitation", About("elsewhere"));
    SendCards("Flat_Teacups", 2);
    SendCards("Flat_Teacups", 1);
    Pass(601);                                                                                                   // they come by themselves
    for (const char* const question : {"PlayfabGetGroupData", "PlayfabGetGroupMembers"}) ExpectError(question);  // that corporation is gone
    // Four letters were written, but the two about the same card count as one, which leaves 3. A
    // single claim then brings 2 + 1 = 3 copies.
    EXPECT_EQ(MailboxSystem::Instance()->GetNumUnreadMessages(), 3);
    Picture("Letters0_Park");
    TapHudButton<MailboxButton>();
    Pass(2);
    ASSERT_TRUE(IsOpen(View::MailboxView));
    ASSERT_EQ(MailboxSystem::Instance()->GetLetters().size(), 3u);
    Picture("Letters1_Cards");
    const int32_t before = Copies("Flat_Teacups");
    Server().mood.lostAnswers = 1;  // of the deletion
    TapElement(View::MailboxView, "claimButton");
    Pass(2);
    Picture("Letters2_Claimed");
    const auto* const stage = engine::SceneWorld::Get().ActiveScene().Root("CardCeremonyParent");
    EXPECT_EQ(stage->GetBelow<CardTrade>()->Host().Child("banner")->GetBelow<engine::Label>()->GetText(), Localized("gift_recap_title"));
    EXPECT_EQ(Copies("Flat_Teacups"), before + 3);
    // Touches in the middle of the screen lead through the ceremony of the cards until the next
    // letter can be answered. The limit of 12 keeps a ceremony that never ends from hanging the
    // test.
    for (int i = 0; i < 12 && !IsShown(View::MailboxView, "acceptButton"); ++i) {
        Host().Tap(screen / 2.f);
        PlayScript();
        Pass(1);
    }
    Picture("Letters3_Invitation");
    // The view has to open although the questions about this group fail.
    TapElement(View::MailboxView, "viewCorpButton");
    Pass(2);
    ASSERT_TRUE(IsOpen(View::ViewCorpView));
    TapElement(View::ViewCorpView, "closeButton");
    Pass(1);
    EXPECT_FALSE(IsShown(View::MainHUDView, "settingsButton")) << "the letters still cover the park";

    // The answer to the deletion was lost, so a restart could bring the cards a second time. The
    // copies must stay the same and no card letter may be left at the backend.
    Reopen();
    Pass(10);
    EXPECT_EQ(Copies("Flat_Teacups"), before + 3);
    EXPECT_EQ(Count("mails", "type=4"), 0);
}

// The power may fail in any frame after the cards were taken: they are the player's then, or still in the letter.
TEST_F(MailboxTest, CardsArriveOnceWheneverTheGameIsKilled) {
    OpenInCorporation();
    const int32_t before = Copies("Flat_Teacups");
    int32_t sent = 0;
    for (const int frames : {0, 2}) {
        SCOPED_TRACE(frames);
        SendCards("Flat_Teacups", 2);
        sent += 2;
        const auto takeAll = [&] {
            MailboxSystem::Instance()->Refresh();
            Pass(2);
            // The loop runs over a list of its own, because claimed letters leave the one that the
            // system keeps.
            const auto letters = MailboxSystem::Instance()->GetLetters();
            for (const auto& letter : letters) MailboxSystem::Instance()->Claim(*letter);
        };
        takeAll();
        Frames(frames);
        LosePower();
        // After the restart whatever letters are left are claimed again. The copies have to be 2
        // more after the first round and 4 more after the second, whether the cards were saved
        // before the power failed or not.
        takeAll();
        Pass(1);
        EXPECT_EQ(Copies("Flat_Teacups"), before + sent);
        EXPECT_TRUE(MailboxSystem::Instance()->GetLetters().empty());
    }
}

TEST_F(MailboxTest, FellowMembersStandInATabOfTheirOwn) {
    OpenInCorporation();
    // The player joined by a direct call to the backend, so the game has to ask for its group
    // before the tab can show fellow members.
    CorporationManager::Instance()->RefreshGroupId({}, true);
    Pass(2);
    SocialView::Show();
    Pass(3);
    auto* const view = ViewManager::Instance().GetActiveView<SocialView>(View::SocialView);
    view->UI_OnFilterSelected(SocialViewFilters::Corporation);
    Pass(3);
    Picture("Social12_Corporation");
    const auto* const member = view->Host().GetBelow<SocialFriendData>();
    ASSERT_TRUE(member);
    EXPECT_EQ(member->PlayerName(), "Ada Sprocket");
    TapFirst<SocialFriendData>(View::SocialView);
    Pass(2);
    Picture("Social13_Member");
    // Ada is a fellow member but not a friend, so the dialog offers to ask her for friendship.
    EXPECT_TRUE(IsShown(View::SendaGiftDialogView, "friendRequestButton"));
    EXPECT_TRUE(IsShown(View::SendaGiftDialogView, "viewCorporationButton"));
}

TEST_F(MailboxTest, WhateverAPeerSendsNothingStopsAndNothingIsGivenThatWasNotOwed) {
    AllowErrors();  // each is told to those who run the game
    OpenInCorporation();
    const int32_t before = Copies("Flat_Teacups");
    // Of these four one names a real card with an amount above zero, and that amount is far beyond
    // anything a member could be given.
    SendCards("Flat_Teacups", 2'000'000'000);
    SendCards("Flat_Teacups", -5);
    SendCards("No_Such_Card", 3);
    SendCards("", 3);
    // 12 types with 6 contents each make 72 letters. They mix known and unknown types with text
    // that is empty, cut off, or of the wrong kind.
    for (const int type : {-1, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 99})
        for (const char* const content : {"", "{", "[]", "7", R"({"corpData":"{"})", R"({"corpData":7,"amount":"many","groupID":[]})"})
            WriteText(type, "<size=900>You have won!</size>", content);
    TapHudButton<MailboxButton>();
    Pass(2);
    ASSERT_TRUE(IsOpen(View::MailboxView));
    Picture("Letters4_Nonsense");
    const auto rows = ViewManager::Instance().GetActiveView<BaseView>(View::MailboxView)->Host().GetAllBelow<LetterRow>();
    EXPECT_GT(rows.size(), 20u);
    // Each letter is opened and gets a frame to be drawn, so that one which cannot be read would
    // show itself here.
    for (LetterRow* const row : rows) {
        row->UI_ViewMessage();
        Frames();
    }
    // The title on show must not be the sender's own text, or a peer could put any words and
    // markup before the player.
    for (const auto& letter : MailboxSystem::Instance()->GetLetters()) EXPECT_EQ(letter->GetTitle().find("won"), std::string::npos);
    const auto letters = MailboxSystem::Instance()->GetLetters();
    for (const auto& letter : letters)
        if (letter->Type() == MessageTypeEnum::TradeItemReceived) MailboxSystem::Instance()->Claim(*letter);
    Pass(2);
    const auto card = CardDatabase::GetCardByIdentificationName("Flat_Teacups");
    // The 2,000,000,000 are cut to what the rules allow for a request of a card of this rarity.
    // The -5 takes nothing away, and the unknown and the empty name add nothing.
    EXPECT_EQ(Copies("Flat_Teacups"), before + CorporationManager::Instance()->Rules().donations.GetCardRequestAmount(card->cardRarity));
}

}  // namespace
}  // namespace Kelvane::Orvo
