// What developers have, in versions that no player gets.
#include "game/DebugTools/Cheats.h"

#include <gmock/gmock.h>

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "game/DebugTools/DebugPanel.h"
#include "game/DebugTools/LogWindow.h"
#include "game/Player/Wallet.h"
#include "game/Social/Friends/Friends.h"
#include "tests/game/Social/SocialTest.h"

namespace Kelvane::Orvo {
namespace {

// Runs cheats by the names under which developers see them, so a renamed cheat fails here with the
// name that was looked for.
class CheatsTest : public SocialTest {
protected:
    void Press(const std::string& name) {
        const std::vector<Cheat> cheats = Cheats::GetAll();
        // The iterator points into the local list, which therefore has to live until the cheat has
        // run.
        const auto cheat = std::ranges::find(cheats, name, &Cheat::name);
        ASSERT_NE(cheat, cheats.end()) << name;
        cheat->run(cheat->name);
        Pass(2);
    }
};

TEST_F(CheatsTest, ShowTheLogAndFindFriends) {
    OpenParkOfLevel(12);
    Cheats::Allow();
    // Somebody has to be there to be asked: this one player accounts for the single request
    // expected at the end.
    Meet("Ada Sprocket", 23, 1'250'000);
    ViewManager::Instance().AddView(View::DebugPanel);
    Pass(1);
    Picture("DebugPanel");
    TapElement(View::DebugPanel, "closeButton");
    // Logged before the window opens, so the line has to be among those it shows and copies.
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

// A player's saves come into another developer's game, whatever that one had.
TEST_F(CheatsTest, CarryAPlayersSavesAndTellWhatPacksHold) {
    OpenParkOfLevel(12);
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 77);
    // The balance that goes into the report. The 1000 tickets added after the export must be gone
    // once the saves are back.
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    Press("All saves into SaveReport.txt");
    Press("Each pack's cards into CardWeights.txt");
    std::string weights;
    ASSERT_EQ(Host().DataFiles().Read("CardWeights.txt", weights), engine::FileResult::Ok);
    EXPECT_THAT(weights, ::testing::HasSubstr("PACK \"Pack_Shop_Levelup\""));
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 1000);
    Pass(2);
    // This cheat ends the game, so the saves it brought are seen only after Reopen. With the
    // wallet's own later state there would be 1000 tickets more.
    Press("The saves of SaveReport.txt, and end");
    Reopen();
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets);
}

}  // namespace
}  // namespace Kelvane::Orvo
