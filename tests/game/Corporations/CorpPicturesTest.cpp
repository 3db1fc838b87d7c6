// The corporations' screens as they look on each device.
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Corporations/Chat/ChatSystem.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/Corporations/Donations/CorpCardDonationView.h"
#include "game/Corporations/Mall/CorpMallView.h"
#include "game/Corporations/Views/ChooseNewCEOView.h"
#include "game/Corporations/Views/CorpCreateOrJoinDialogView.h"
#include "game/Corporations/Views/CorpMemberCardView.h"
#include "game/Corporations/Views/CorpSearchFilterView.h"
#include "game/Corporations/Views/CorpSearchView.h"
#include "game/Corporations/Views/CreateCorpView.h"
#include "game/Corporations/Views/EditCorpView.h"
#include "game/Corporations/Views/InviteToCorpView.h"
#include "game/Corporations/Views/ViewCorpInvitesView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "tests/game/Corporations/CorporationTest.h"
#include "tests/game/HUD/EachDevice.h"

namespace Kelvane::Orvo {
namespace {

// Runs on the devices that EachDevice supplies. Show pictures whatever is on the screen, so the
// tests first bring about the state that a screen needs and let time pass for the answers.
class CorpPicturesTest : public EachDevice<CorporationTest> {
protected:
    // Closes the view after its picture and lets a moment pass, so that it doesn't lie over the
    // next one. Without data the view is opened with an empty value.
    void ShowOnly(const std::string& name, int32_t view, engine::Data data = {}) {
        OpenScreen(view, std::move(data));
        Show(name);
        ModalPanelsManager::Instance()->CloseDisplay(view);
        Pass(1);
    }
};

TEST_P(CorpPicturesTest, WithoutOne) {
    OpenForCorporations();
    const Other ben = LogIn("Ben"), cleo = LogIn("Cleo");
    const std::string owls = ben.Found("Night Owls"), ducks = cleo.Found("Ducks Only", true);
    ShowOnly("CorpNone", View::CorpCreateOrJoinDialogView);
    OpenScreen(View::CreateCorpView);
    Show("CorpFound");
    for (const char* const help : {"logoHelp", "nameHelp", "inviteHelp"}) {
        // The help is pictured while it is up. The tap near the corner dismisses it, or it would
        // cover the next picture.
        TapElement(View::CreateCorpView, help);
        Pass(0.5);
        Show(std::string("CorpFound_") + help);
        Host().Tap({5, 5});
        PlayScript();
    }
    TapElement(View::CreateCorpView, "logoButton");
    Pass(1);
    Show("CorpLogo");
    CloseAll();
    CorpSearchView::Show();
    Pass(3);
    Show("CorpSearch");
    ShowOnly("CorpFilter", View::CorpSearchFilterView);
    ViewCorpView::AddOnTop(owls);
    Pass(3);
    Show("CorpOther");
    CloseAll();
    // Ducks Only takes invited players, so this leaves an application, and opening the corporation
    // then leads to the pending screen.
    CorpMembership::Join(ducks, {});
    Pass(3);
    CorpUIManager::OpenCorp();
    Pass(4);
    Show("CorpPending");
    CloseAll();
    ben.Invite(owls, Player());
    // The view is opened from the callback, because there is no list to show until the invitations
    // have been answered.
    CorpMembership::GetInvitations({{this, [](const std::vector<CorporationPointer>& all) { ViewCorpInvitesView::Show(all); }}, {}});
    Pass(4);
    Show("CorpInvites");
    CloseAll();
    // An application and an invitation don't make a member, so the mall appears here as it does to
    // a stranger.
    ShowOnly("CorpMallClosed", View::CorpMallView);
}

TEST_P(CorpPicturesTest, WithOne) {
    OpenForCorporations();
    const Other ben = LogIn("Ben"), cleo = LogIn("Bartholomew Fizzlewick"), dora = LogIn("Dora"), emil = LogIn("Emil");
    CorpData data{"Duck Patrol",
                  "We feed the ducks first, then the guests. Whoever brings bread is welcome, and who brings cake may stay."};
    data.MinPlayerLevel = 16;
    CorpMembership::Found(data, {});
    Pass(5);
    const std::string group = Corporations().playerGroupID;
    ben.Join(group), cleo.Join(group);
    // Set after Ben and Cleo have joined and stored by Edit below, so Dora's later Join leaves an
    // application. Together with Emil's invitation it gives the Invitations tab something to show.
    data.IsInviteOnly = true;
    CorpMembership::LoadOwn({});
    Pass(3);
    CorpMembership::Edit(data, {});
    Pass(3);
    dora.Join(group);
    CorpMembership::Invite(emil.id, CorpMembership::Source::FriendCode, {});
    for (const char* const card : {"Flat_Teacups", "Flat_SkySwings"}) {
        const auto known = CardDatabase::GetCardByIdentificationName(card);
        // A card that isn't owned is added first, because the amount is set through ownedCard. The
        // 9 copies lie between the amounts that the two requests below ask for, 10 and 1.
        if (!known->IsCardOwned()) CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(known, 0, 1));
        known->ownedCard->amount = 9;
    }
    ben.Run("CreateTradeRequest", {{"sharedGroupId", group}, {"playerName", "Ben"}, {"itemID", "Flat_Teacups"}, {"amount", 10}});
    cleo.Run("CreateTradeRequest",
             {{"sharedGroupId", group}, {"playerName", "Bartholomew Fizzlewick"}, {"itemID", "Flat_SkySwings"}, {"amount", 1}});
    ChatSystem::Instance()->Say("I only borrowed the stapler.");
    ChatSystem::Instance()->TellOfNewRank("Bartholomew Fizzlewick", "vp", true);
    Pass(3);
    for (const auto& [name, tab] :
         {std::pair("Info", CorpTab::Information), std::pair("Members", CorpTab::Members), std::pair("Chat", CorpTab::Chat),
          std::pair("Cards", CorpTab::Donations), std::pair("Door", CorpTab::Invitations)}) {
        ViewCorpView::Show({group, tab});
        Pass(4);
        Show(std::string("Corp") + name);
        // The other tabs are done after one picture; the donations have a second one, reached
        // through brings.
        if (tab != CorpTab::Donations) continue;
        TapElement(View::ViewCorpView, "brings");
        Pass(0.5);
        Show("CorpCardsToday");
    }
    ViewCorpView::Show({group});
    Pass(1);
    // The question is pictured but not accepted, since the views below still need the player as
    // CEO of a standing corporation.
    TapElement(View::ViewCorpView, "btnLeaveCorp");
    Pass(1);
    Show("CorpLeave");
    CloseAll();
    ShowOnly("CorpEdit", View::EditCorpView);
    ShowOnly("CorpInvite", View::InviteToCorpView);
    ShowOnly("CorpSuccessor", View::ChooseNewCEOView);
    // The view gets a string_view into cleo.id, which stays valid because cleo lives to the end of
    // the test.
    ShowOnly("CorpMember", View::CorpMemberCardView, std::string_view(cleo.id));
    ShowOnly("CorpMall", View::CorpMallView);
    OpenScreen(View::CorpCardDonationView);
    Show("CorpChoose");
}
// Tests written with TEST_P run for the parameters they are instantiated with, and this supplies
// the devices for both tests above.
ON_EACH_DEVICE(CorpPicturesTest);

}  // namespace
}  // namespace Kelvane::Orvo
