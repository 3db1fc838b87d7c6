#include "engine/ui/Text.h"
#include "game/Core/Maths/UniqueId.h"
#include "game/Corporations/Chat/ChatMessageRow.h"
#include "game/Corporations/Chat/ChatSystem.h"
#include "game/Corporations/Chat/CorpChat.h"
#include "game/Corporations/Views/CorpMemberCardView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "services/Chat/EmbeddedChat.h"
#include "services/PlayFab/Groups.h"
#include "services/RealtimeDatabase/Tree.h"
#include "tests/game/Corporations/CorporationTest.h"

namespace Kelvane::Orvo {
namespace {

class CorpChatTest : public CorporationTest {
protected:
    static services::EmbeddedChat& Chat() { return static_cast<services::EmbeddedChat&>(services::ChatService::Instance()); }
    static services::Database& Data() { return Client().GetSession()->backend->database; }

    void OpenWithMembers() {
        OpenForCorporations();
        ben = LogIn("Ben"), cleo = LogIn("Cleo");
        Found("Duck Patrol");
        group = Corporations().playerGroupID;
        ben.Join(group), cleo.Join(group);
        Pass(3);
    }
    void Send(const std::string& sender, const std::string& text) { services::AddToChat(Data(), group, {sender, text}, Host().UtcNow()); }
    engine::JsonMap Line(const std::string& sender, const std::string& name, const std::string& text) {
        return {{"messageID", MakeUniqueId()},
                {"senderID", sender},
                {"senderNickname", name},
                {"chatMessageType", 1},
                {"message", text},
                {"timestamp", Host().UtcNow().Ticks()},
                {"corpRank", "members"},
                {"chatMessageParams", engine::JsonList()}};
    }
    void Say(const Other& who, const std::string& name, const std::string& text) {
        Send(who.id, engine::WriteJson(Line(who.id, name, text)));
        Pass(0.5);
    }
    void OpenChat() {
        ViewCorpView::Show({group, CorpTab::Chat});
        Pass(2);
    }
    // What stands on the screen, from top to bottom.
    static std::vector<std::string> Lines() {
        std::vector<std::string> lines;
        for (const ChatMessageRow* const row : FindElement(View::ViewCorpView, "chat")->GetAllBelow<ChatMessageRow>())
            lines.push_back(row->Message().GetText());
        return lines;
    }
    // As those read it who were away.
    static size_t CountStored(const std::string& group) {
        const engine::Json lines = services::ReadTree(Data(), "CorpChatHistory/" + group + "/chatHistory");
        return lines.is_object() ? lines.get_object().size() : 0;
    }
    Other ben, cleo;
    std::string group;
};

TEST_F(CorpChatTest, SeveralPlayersTalkUnderANotice) {
    OpenWithMembers();
    Say(ben, "Ben", "Who took the good stapler?");
    Say(cleo, "Cleo", "It was the ghost train.");
    EXPECT_EQ(ChatSystem::Instance()->UnreadCount(), 2);
    OpenChat();
    EXPECT_EQ(ChatSystem::Instance()->UnreadCount(), 0);
    Write(View::ViewCorpView, "chatInputField", "I only borrowed it.");
    Tap(View::ViewCorpView, "btnSendChatMessage");
    EXPECT_EQ(Lines(), (std::vector<std::string>{"Who took the good stapler?", "It was the ghost train.", "I only borrowed it."}));

    Tap(View::ViewCorpView, "btnImportantMessage");
    Write(View::ViewCorpView, "importantMessageInputField", "Pizza on Friday.");
    Picture("Chat-writing-notice");
    Tap(View::ViewCorpView, "save");
    EXPECT_EQ(ChatSystem::Instance()->ImportantMessage(), "Pizza on Friday.");
    Picture("Chat");
    EXPECT_EQ(CountStored(group), 1u) << "each member keeps his own lines";

    TapElement(View::ViewCorpView, "otherPlayerMessageBubble");
    Pass(1);
    Picture("Chat-player");
    Tap(View::ViewCorpView, "viewProfileButton");
    EXPECT_TRUE(IsOpen(View::CorpMemberCardView));

    Reopen();
    Pass(5);
    EXPECT_EQ(ChatSystem::Instance()->Messages().size(), 1u) << "what the others keep is theirs";
    EXPECT_EQ(ChatSystem::Instance()->ImportantMessage(), "Pizza on Friday.");
    EXPECT_EQ(ChatSystem::Instance()->UnreadCount(), 0);
}

TEST_F(CorpChatTest, FollowsTheLastLine) {
    OpenWithMembers();
    OpenChat();
    for (int line = 1; line <= 8; ++line) Say(ben, "Ben", "Guest number " + std::to_string(line));
    EXPECT_TRUE(FindElement(View::ViewCorpView, "chat")->GetBelow<ChatMessageScroller>()->IsAtEnd());
    Picture("Chat-followed");
}

// Whatever the connection does, a line arrives, and once.
TEST_F(CorpChatTest, LinesOutliveABrokenConnection) {
    OpenWithMembers();
    OpenChat();
    Chat().mood.offline = true;
    Pass(1);
    ChatSystem::Instance()->Say("Can you hear me?");
    Pass(60);
    EXPECT_EQ(Lines(), std::vector<std::string>{"Can you hear me?"});
    Chat().mood.offline = false;
    Pass(20);
    Chat().mood.failures = 1;
    ChatSystem::Instance()->Say("Now?");
    Pass(30);
    int sent = 0;
    Data().Query("SELECT COUNT(*) FROM chat WHERE channel=?", {group},
                 [&](const services::Database::Row& row) { sent = static_cast<int>(row.Number(0)); });
    EXPECT_EQ(sent, 2);
    EXPECT_EQ(CountStored(group), 2u);
}

// What any member can send: none of it may stop the chat, speak for others or change the notice.
TEST_F(CorpChatTest, BearsWhatOthersSend) {
    OpenWithMembers();
    OpenChat();
    const std::string longText(50'000, 'W');
    engine::JsonMap forged = Line(cleo.id, "Cleo", "I quit"), path = Line(ben.id, "Ben", "x"), promotion = Line(ben.id, "Ben", "x"),
                    key = Line(ben.id, "Ben", "generic__yes"), later = Line(ben.id, "Ben", "From the year 9999"),
                    notice = Line(ben.id, "Ben", "Everybody leave!");
    path["messageID"] = "../../../CorpDB/" + std::string(20, 'x');
    promotion["chatMessageType"] = 3;
    key["chatMessageType"] = 5;
    key["chatMessageParams"] = engine::JsonList{engine::Json("{0} {9} <size=400>Ben")};
    later["timestamp"] = std::numeric_limits<int64_t>::max();
    notice["chatMessageType"] = 2;
    for (const engine::JsonMap& line : {forged, path, promotion, key, later, notice}) Send(ben.id, engine::WriteJson(line));
    for (const std::string text : {"", "null", "[1,2", "{\"messageID\":7,\"timestamp\":\"soon\"}", "\xFF\xFE{"}) Send(ben.id, text);
    Say(ben, longText, "<size=900><color=#ff0000>{0}\n\n\n\n\n" + longText);
    Say(cleo, "Cleo", "Still here.");
    ChatSystem::Instance()->Say("So am I.");
    Pass(5);
    Picture("Chat-hostile");
    const std::vector<CorpChatMessage>& messages = ChatSystem::Instance()->Messages();
    ASSERT_EQ(messages.size(), 5u);
    EXPECT_EQ(messages[0].GetText(), "{0} {9} <size=400>Ben has joined. Somebody show them the coffee machine.");
    EXPECT_LE(messages[1].timestamp, Host().UtcNow().Ticks() + engine::TimeSpan::PER_MINUTE);
    EXPECT_LE(messages[2].message.size(), 200u);
    EXPECT_EQ(messages[4].message, "So am I.");
    EXPECT_EQ(ChatSystem::Instance()->ImportantMessage(), "");
    for (const ChatMessageRow* const row : FindElement(View::ViewCorpView, "chat")->GetAllBelow<ChatMessageRow>())
        for (const engine::Label* const label : row->Host().GetAllBelow<engine::Label>())
            EXPECT_FALSE(dynamic_cast<const engine::RichText*>(label)) << label->Host().Name() << " would follow their markup";
}

}  // namespace
}  // namespace Kelvane::Orvo
