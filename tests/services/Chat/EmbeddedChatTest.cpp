/*
 * Lets two players talk over the embedded chat, each through the session of their own client. The
 * chat reports through callbacks, which must wait until it is serviced, and each callback adds a
 * word to the talker's text. Hear runs frames, services the chat and hands that text over, so that
 * a test compares all events and their order at once. Membership of the group decides who may
 * subscribe, publish and listen.
 */
#include "services/Chat/EmbeddedChat.h"

#include "tests/services/Players.h"

namespace services {
namespace {

class EmbeddedChatTest : public PlayersTest {
protected:
    // One player at the chat, with all that he is told.
    struct Talker {
        EmbeddedChatTest& test;
        std::unique_ptr<Player> player;
        // Built from the player's session, so it has to be declared after the player. It is also
        // destroyed before him.
        EmbeddedChat chat{player->client.GetSession()};
        std::string heard;

        void Connect() {
            chat.Connect({.connected = {&test, [this] { heard += "connected "; }},
                          .disconnected = {&test, [this] { heard += "disconnected "; }},
                          .subscribed = {&test, [this](const std::string&, bool may) { heard += may ? "subscribed " : "refused "; }},
                          .received = {&test,
                                       [this](const std::string&, const std::vector<ChatMessage>& messages) {
                                           for (const ChatMessage& m : messages)
                                               heard += (m.sender == player->id ? "me:" : "other:") + m.text + " ";
                                       }},
                          .failed = {&test, [this](const std::string&) { heard += "not taken "; }}});
        }
    };
    // The talker is moved into its place here, before Connect gives its address to the callbacks.
    // After that it must stay where it is.
    std::unique_ptr<Talker> Make(const std::string& name) { return std::make_unique<Talker>(Talker{*this, LogIn(name)}); }
    // What was told in a few frames, each of which services it.
    std::string Hear(Talker& talker) {
        for (int i = 0; i < 4; ++i) {
            Frames();
            talker.chat.Service();
        }
        // Empties the text as well, so the next Hear returns only what is new.
        return std::exchange(talker.heard, "");
    }
};

TEST_F(EmbeddedChatTest, MembersTalkAndNobodyElseHears) {
    auto ada = Make("Ada"), ben = Make("Ben");
    const std::string group = ada->player->Ask(&PlayFabClientAPI::CreateGroup, {"Owls"}).result->Group.Id;
    for (Talker* const talker : {ada.get(), ben.get()}) {
        talker->Connect();
        Frames(3);
        EXPECT_EQ(talker->heard, "") << "it speaks only when it is serviced";
        EXPECT_EQ(Hear(*talker), "connected ");
        talker->chat.Subscribe(group);
    }
    EXPECT_EQ(Hear(*ada), "subscribed ");
    EXPECT_EQ(Hear(*ben), "refused ");
    ada->chat.Publish(group, "early");
    ben->chat.Publish(group, "let me in");
    EXPECT_EQ(Hear(*ada), "me:early ");
    EXPECT_EQ(Hear(*ben), "not taken ");

    ben->player->Run("JoinGroup", {{"groupID", group}});
    ben->chat.Subscribe(group);
    EXPECT_EQ(Hear(*ben), "subscribed ");
    ben->chat.Publish(group, "hello");
    EXPECT_EQ(Hear(*ada), "other:hello ");
    EXPECT_EQ(Hear(*ben), "me:hello ");
    // Ben is still subscribed at this point; losing his membership alone must keep the next
    // message from him.
    ada->player->Ask(&PlayFabClientAPI::RemoveMembers, {{group, "group"}, {EntityOf(ben->player->id)}});
    ada->chat.Publish(group, "secret");
    EXPECT_EQ(Hear(*ben), "");
}

TEST_F(EmbeddedChatTest, ALostConnectionIsToldAndCanBeMadeAgain) {
    auto ada = Make("Ada");
    ada->chat.mood.offline = true;
    ada->Connect();
    EXPECT_EQ(Hear(*ada), "disconnected ");
    ada->chat.mood.offline = false;
    ada->Connect();
    EXPECT_EQ(Hear(*ada), "connected ");
    ada->chat.mood.offline = true;
    EXPECT_EQ(Hear(*ada), "disconnected ");
    EXPECT_EQ(ada->chat.GetState(), ChatService::State::Disconnected);
    ada->chat.mood.offline = false;
    ada->Connect();
    ada->chat.Disconnect();
    // Whoever disconnects himself isn't told so, and the "connected" that was still due is dropped
    // too.
    EXPECT_EQ(Hear(*ada), "");
}

}  // namespace
}  // namespace services
