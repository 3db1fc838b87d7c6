// The player has begun something, and the game is loaded again before it is answered: nothing breaks,
// and they have what they would have had.
#include <functional>

#include "engine/ui/InputField.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Chat/CorpChatHistory.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Park/Park.h"
#include "game/Player/Wallet.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/Store/QuelmIAPManager.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/Social/EditPlayerNicknameView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "services/RealtimeDatabase/EmbeddedRealtimeDatabase.h"
#include "services/Store/PlatformStore.h"
#include "tests/game/Corporations/CorporationTest.h"

namespace Kelvane::Orvo {
namespace {

// Runs each deed with slow services, reloads the game while answers are still on their way, and
// then compares the player's state with what an undisturbed deed would have left.
class LateAnswersTest : public CorporationTest {
protected:
    // Long frames of a tenth of a second keep the many reloads short.
    LateAnswersTest() { secondsAFrame = 0.1; }
    // One thing the player does: prepare sets up what it needs, begin starts it without waiting
    // for the end, and expect checks the state after the reload.
    struct Deed {
        const char* name;
        std::function<void()> prepare, begin, expect;
    };
    static services::EmbeddedStore& Store() { return static_cast<services::EmbeddedStore&>(services::PlatformStore::Instance()); }
    // Sets the delay of the backend, the realtime database and the store. The store takes twice as
    // long, so its answer can still be missing when the others have come.
    static void LetAnswersTake(float seconds) {
        Client().mood.seconds = seconds;
        static_cast<services::EmbeddedRealtimeDatabase&>(services::RealtimeDatabase::Instance()).mood.seconds = seconds;
        Store().mood.seconds = 2 * seconds;
    }
    static std::string Name() { return PlayerBasicInfo::Instance()->PlayerName(); }
    void ChooseName(const std::string& name) {
        ModalPanelsManager::Instance()->RequestImmediateDisplay({View::EditPlayerNicknameView});
        Pass(0.5);
        FindElement(View::EditPlayerNicknameView, "userNameInputField")->Get<engine::InputField>()->SetText(name);
        // Gives the view two frames to take in the new text before the button is tapped.
        Frames(2);
        TapElement(View::EditPlayerNicknameView, "confirmButton");
    }
    // Whatever the game tells is read.
    void PassDialogs() {
        // Twenty turns of half a second give late dialogs ten seconds to appear, and each one is
        // removed as soon as it is seen.
        for (int i = 0; i < 20; ++i) {
            Pass(0.5);
            if (IsOpen(View::GameDialogView)) ViewManager::Instance().RemoveView(View::GameDialogView);
        }
        PassCelebrations();
        CloseAll();  // the news
    }

    // The amount just before the current deed begins; the expectations are relative to it.
    uint64_t tickets = 0;
    // Grows by one letter with every use, as in "Annaa" and then "Annaaa", so that each round asks
    // for a name the player doesn't have yet.
    std::string nextName = "Anna";
};

TEST_F(LateAnswersTest, ReachThePlayerWhoIsBack) {
    OpenForCorporations();
    // The same pack is bought once in each of the three rounds, which a limit of one sale a day
    // would prevent.
    Store().sellsOnceADay = false;
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 1000);
    // Using up the free change here makes every later one cost the 50 tickets that the deed
    // expects.
    ChooseName("First");  // this one is free
    Pass(3);
    const Deed deeds[]{
        {"tickets for money", [] {},
         [this] {
             engine::StartTask(PackPurchase::Ask("Tickets_Roll"));
             Pass(0.5);
             TapElement(View::ShopDialogView, "buy");
         },
         [this] { EXPECT_EQ(Tickets(), tickets + 40); }},
        {"purchases that are restored", [] {}, [] { QuelmIAPManager::Instance()->RestorePurchases(); },
         [this] { EXPECT_EQ(Tickets(), tickets); }},
        {"another name", [] {}, [this] { ChooseName(nextName += "a"); },
         [this] {
             EXPECT_EQ(Name(), nextName);
             EXPECT_EQ(Tickets(), tickets - 50);
         }},
        {"a long chat", [] {}, [] { CorpChatHistory::PruneIfLong("Ducks"); }, [] {}},
        {"leaving the corporation",
         [this] {
             // An earlier round may have ended the membership, so a corporation is founded only
             // when there is no role left.
             if (Role().empty()) Found("Duck Patrol");
             CloseAll();
         },
         [] { CorpMembership::Leave({}); }, [] { EXPECT_EQ(Corporations().IsMember(), !Role().empty()); }},
    };
    for (const auto& [name, prepare, begin, expect] : deeds)
        for (const double secondsUntilReload : {0.2, 1.2, 2.7}) {
            SCOPED_TRACE(std::string(name) + ", loaded again after " + std::to_string(secondsUntilReload));
            prepare();
            // Counted after the preparation, so that whatever this costs isn't taken for a part of
            // the deed.
            tickets = Tickets();
            LetAnswersTake(1);
            begin();
            Pass(secondsUntilReload);
            SystemManager::Instance()->ReloadGame();
            // The old park has to be left first; otherwise the next wait could be satisfied before
            // the reload has begun.
            ASSERT_TRUE(PassUntil([] { return !Park::IsCurrentlyInPark(); }, 10));
            ASSERT_TRUE(PassUntilInPark());
            LetAnswersTake(0);
            PassDialogs();
            expect();
            // The rounds build on each other's state, so the first failure ends the test instead
            // of causing misleading ones.
            if (HasFailure()) return;
        }
}

}  // namespace
}  // namespace Kelvane::Orvo
