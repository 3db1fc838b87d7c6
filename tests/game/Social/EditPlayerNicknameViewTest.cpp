/*
 * Plays the change of a nickname through its dialog: a first name costs nothing, a failed attempt
 * leaves name and tickets as they were, and a later name costs 50 tickets. Choose types and
 * confirms, and the test compares Name and Tickets after each attempt.
 */
#include "game/Social/EditPlayerNicknameView.h"

#include "engine/ui/InputField.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class EditPlayerNicknameViewTest : public EditorTest {
protected:
    void Choose(const std::string& name) {
        // A dialog still open from a failed attempt is used again instead of being requested
        // twice.
        if (!IsOpen(View::EditPlayerNicknameView)) ModalPanelsManager::Instance()->RequestImmediateDisplay({View::EditPlayerNicknameView});
        Frames(5);
        FindElement(View::EditPlayerNicknameView, "userNameInputField")->Get<engine::InputField>()->SetText(name);
        Frames(2);
        Picture("Nickname-" + name);
        TapElement(View::EditPlayerNicknameView, "confirmButton");
        Pass(2);
    }
    static uint64_t Tickets() { return Wallet::Instance()->GetHardCurrency(); }
    static std::string Name() { return PlayerBasicInfo::Instance()->PlayerName(); }
};

TEST_F(EditPlayerNicknameViewTest, TheFirstNameIsFreeAndTheNextIsPaidOnceItIsTheirs) {
    Open();
    // The 100 cover the price of 50, so no attempt can fail for want of tickets.
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
    const uint64_t tickets = Tickets();
    Choose("Anna");
    EXPECT_EQ(Name(), "Anna");
    EXPECT_EQ(Tickets(), tickets);

    AllowErrors();
    auto& mood = static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()).mood;
    // The failures stay on for the whole attempt and end with the reset of mood, so the next Bella
    // meets a backend that answers.
    mood.failures = 100;
    Choose("Bella");
    mood = {};
    Pass(10);  // until the sign "No connection" has gone
    EXPECT_EQ(Name(), "Anna");
    EXPECT_EQ(Tickets(), tickets);
    Choose("Bella");
    EXPECT_EQ(Name(), "Bella");
    EXPECT_EQ(Tickets(), tickets - 50);
    EXPECT_FALSE(IsOpen(View::EditPlayerNicknameView));
}

}  // namespace
}  // namespace Kelvane::Orvo
