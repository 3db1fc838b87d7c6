/*
 * Sends links from the host to subscribers and records who heard them in which order. Links that
 * come before the start are kept and then delivered one after the other, each to all subscribers.
 * Later ones are delivered as the frames run.
 */
#include "game/Core/Start/DeepLinkManager.h"

#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class DeepLinkManagerTest : public EngineTest {
public:
    void Hear(const std::string& url) { story += url + " "; }
    void HearToo(const std::string& url) {
        // Throws before anything is recorded, so a failed delivery leaves no trace in the story.
        if (url == "bad") throw std::runtime_error("not for me");
        story += "+" + url + " ";
    }
    std::string story;
};

TEST_F(DeepLinkManagerTest, AddressesWaitForTheStartAndThenComeAtOnce) {
    const auto links = DeepLinkManager::Create();
    const engine::Object shop, account;
    Host().OpenLink("a");
    Host().OpenLink("b");
    Frames(2);
    links->Subscribe(shop, {this, &DeepLinkManagerTest::HearToo});
    // The same owner and method again adds nothing: "+a" comes once for each link.
    links->Subscribe(shop, {this, &DeepLinkManagerTest::HearToo});
    links->Subscribe(account, {this, &DeepLinkManagerTest::Hear});
    links->Start();
    EXPECT_EQ(story, "+a a +b b ");

    story.clear();
    Host().OpenLink("bad");  // the first subscriber throws: the second does not get it
    Host().OpenLink("c");
    Frames(2);
    EXPECT_EQ(story, "+c c ");

    story.clear();
    // Starting again neither repeats old links nor loses or doubles the subscribers.
    links->Start();  // the game was loaded again
    Host().OpenLink("e");
    Frames(1);
    EXPECT_EQ(story, "+e e ");

    story.clear();
    links->Unsubscribe(shop, {this, &DeepLinkManagerTest::HearToo});
    // Removing what is already removed does no harm to the other subscriber.
    links->Unsubscribe(shop, {this, &DeepLinkManagerTest::HearToo});
    Host().OpenLink("d");
    Frames(1);
    EXPECT_EQ(story, "d ");
}

}  // namespace
}  // namespace Kelvane::Orvo
