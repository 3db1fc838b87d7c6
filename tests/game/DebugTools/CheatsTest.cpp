// What developers have, in versions that no player gets.
#include "game/DebugTools/Cheats.h"

#include <gmock/gmock.h>

#include <algorithm>

#include "engine/core/Log.h"
#include "game/DebugTools/DebugPanel.h"
#include "game/DebugTools/LogWindow.h"
#include "game/Social/Friends/Friends.h"
#include "tests/game/Social/SocialTest.h"

namespace Kelvane::Orvo {
namespace {

class CheatsTest : public SocialTest {
protected:
    void Press(const std::string& name) {
        const std::vector<Cheat> cheats = Cheats::GetAll();
        const auto cheat = std::ranges::find(cheats, name, &Cheat::name);
        ASSERT_NE(cheat, cheats.end()) << name;
        cheat->run(cheat->name);
        Pass(2);
    }
};

TEST_F(CheatsTest, ShowTheLogAndFindFriends) {
    OpenParkOfLevel(12);
    Host().device.applicationVersion = "3.51.0";
    Meet("Ada Sprocket", 23, 1'250'000);
    ViewManager::Instance().AddView(View::DebugPanel);
    Pass(1);
    Picture("DebugPanel");
    TapElement(View::DebugPanel, "closeButton");
    engine::Log("The merry-go-round squeaks");
    Press("The newest lines");
    ASSERT_TRUE(IsOpen(View::LogWindow));
    Picture("LogWindow");
    TapElement(View::LogWindow, "copy");
    EXPECT_THAT(Host().clipboard, ::testing::HasSubstr("The merry-go-round squeaks"));
    TapElement(View::LogWindow, "closeButton");
    Press("Ask the best players");
    EXPECT_EQ(Friends::Instance()->SentRequests().size(), 1u);
    Picture("FriendsAsked");
}

}  // namespace
}  // namespace Kelvane::Orvo
