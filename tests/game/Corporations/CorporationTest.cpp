/*
 * Drives corporations from two sides: others call the embedded backend directly under their own
 * id, while the player acts by touches on the views. Both use the backend of the player's session,
 * so a group that one of the others founds is there for the player's game to find. An Other gets
 * its id from LogIn, and its calls rest on that id. The touch helpers let the game run on after a
 * touch, so that an answer can arrive before the next step looks for its effect.
 */
#include "tests/game/Corporations/CorporationTest.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Corporations/Views/CorpCreateOrJoinDialogView.h"
#include "game/Corporations/Views/CreateCorpView.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/Groups.h"
#include "services/PlayFab/Mailbox.h"
#include "services/RealtimeDatabase/Tree.h"

namespace Kelvane::Orvo {

// ---- The others

services::Caller CorporationTest::Other::GetCaller() const {
    services::Backend& backend = *Client().GetSession()->backend;
    // The time is read anew for each caller, so a call made after the clock has moved on counts as
    // made at that later time.
    return {backend, id, backend.now()};
}

CorporationTest::Other CorporationTest::LogIn(const std::string& name) {
    // A new session that has only the backend in common with the player's, so this login does not
    // go through the session in which the player is known.
    services::EmbeddedPlayFab client(std::make_shared<services::Session>(services::Session{Client().GetSession()->backend, ""}));
    client.LoginWithCustomID({.CustomId = name, .CreateAccount = true}, {}, {});
    // The login is answered later, and the id stays empty until then. Everything below is done
    // under that id.
    PassUntil([&] { return !client.PlayerId().empty(); });
    Other other{client.PlayerId()};
    other.Call("UpdateUserTitleDisplayName", services::UpdateUserTitleDisplayNameRequest{.DisplayName = name});
    // Level 20 and a park value of 3'000'000 are also what Found writes about its founder in the
    // search entry. Change them in both places, or the two will tell different things about the
    // same person.
    const engine::JsonMap record{{"playerName", name}, {"playerLevel", 20}, {"parkValueUL", 3'000'000}, {"mainParkValue", 3'000'000}};
    other.Call("UpdateUserData",
               services::UpdateUserDataRequest{
                   {{"PlayerBasicInfoSaveData.gd0", engine::WriteJson(record)}}, {}, services::UserDataPermission::Public});
    return other;
}

std::string CorporationTest::Other::Found(const std::string& name, bool isInviteOnly) const {
    // The group has to come first, because the id that the backend gives it is the key for the
    // role, the data and the search entry.
    const auto group = Call<services::CreateGroupResponse>("CreateGroup", services::CreateGroupRequest{name}).Group;
    Call("CreateRole", services::CreateGroupRoleRequest{group, "vp", "VP"});
    // These data are stored twice: as text in the group's object and as a map in the search entry.
    // Building them once keeps the name and the invitation rule the same in both.
    const engine::JsonMap data{
        {"CorpName", name}, {"CorpDescription", "Open when you sleep."}, {"CorpLogoTopper", "Moon"}, {"IsInviteOnly", isInviteOnly}};
    Call("SetObjects", services::SetObjectsRequest{group, {{"CorporationData", engine::WriteJson(data)}}});
    // The founder is the one member, so the count is 1 and the average level is the founder's own
    // 20. Join does not touch this entry itself; it leaves everything to the backend's function.
    services::WriteTree(
        GetCaller().data, "CorpDB/" + group.Id,
        engine::JsonMap{{"CorpID", group.Id},
                        {"CorpName", name},
                        {"MemberCount", 1},
                        {"Members", engine::JsonList{engine::JsonMap{{"PlayfabID", id}, {"PlayerLevel", 20}, {"ParkValue", 3'000'000}}}},
                        {"AveragePlayerLevel", 20},
                        {"CorpData", data}});
    return group.Id;
}
void CorporationTest::Other::Join(const std::string& group) const {
    Run("JoinGroup", {{"groupID", group}, {"maxMembersAllowed", 30}, {"expirationTime", 72}});
}
void CorporationTest::Other::Invite(const std::string& group, const std::string& player) const {
    Call("InviteToGroup", services::InviteToGroupRequest{{group, "group"}, services::EntityOf(player)});
}
void CorporationTest::Other::Write(const std::string& player, MessageTypeEnum type, const std::string& title,
                                   const std::string& group) const {
    services::Caller caller = GetCaller();
    // One body carries the fields for several types of message, so a single helper serves them
    // all. Only the type, the title and the group vary: the corporation is named "Duck &
    // Daughters" here whatever the given group is called.
    services::Deliver(
        caller, player, static_cast<int64_t>(type), title,
        engine::WriteJson(engine::JsonMap{{"senderID", id},
                                          {"senderNickname", "Ada Sprocket"},
                                          {"groupID", group},
                                          {"newRole", "vp"},
                                          {"corpID", "Duck & Daughters"},
                                          {"corpData", R"({"CorpName":"Duck & Daughters","CorpLogoBG":"Shield","CorpLogoImage":"Crown"})"},
                                          {"tradeItemID", "Flat_Teacups"},
                                          {"amount", 3}}));
}
std::string CorporationTest::Other::Role() const {
    const auto answer = Call<services::ListMembershipResponse>("ListMembership", services::ListMembershipRequest{});
    // Tells the role's id and not its display name: who has the role made in Found is "vp of ...",
    // not "VP of ...". Only the first group and its first role are looked at.
    return answer.Groups.empty() ? "" : answer.Groups[0].Roles[0].RoleId + " of " + answer.Groups[0].GroupName;
}

// ---- The player

void CorporationTest::PrepareServices() { Client().GetSession()->backend->hasNeighbours = false; }

void CorporationTest::OpenForCorporations() {
    // A park that is already open is kept, so a test can open it earlier and prepare something
    // before it calls this.
    if (!Park::Instance()) Open();
    Account::Instance()->playerLevel = 16;
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
    // Level and tickets were changed directly on their objects, so the HUD is told to update
    // afterwards and gets a second for it.
    MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);
    Pass(1);
}

std::string CorporationTest::Player() { return SocialPlatformsManager::GetPlayerPlayfabId(); }
// Tickets are what the wallet calls hard currency: those added in OpenForCorporations count here.
uint64_t CorporationTest::Tickets() { return Wallet::Instance()->GetHardCurrency(); }

// Waits up to ten seconds for the button to show, which lets a test name the next button while its
// view is still opening. A failed assertion leaves only this helper; the calling test goes on with
// its next line.
void CorporationTest::Tap(int32_t view, std::string_view button) {
    ASSERT_TRUE(PassUntil([=] { return IsShown(view, button); }, 10)) << ViewName(view) << " has no " << button;
    Pass(0.5);
    TapElement(view, button);
    Pass(3);
}
void CorporationTest::OpenCorporation() { Tap(View::MainHUDView, "corpsCollapsibleMenu"); }

static const engine::SceneObject* FindBelow(const engine::SceneObject& object, std::string_view name) {
    // The object itself counts too. The search goes down into each child before it turns to the
    // next, so of several objects with this name the first in that order is found.
    if (object.Name() == name) return &object;
    for (const engine::SceneObject* const child : object.Children())
        if (const engine::SceneObject* const found = FindBelow(*child, name)) return found;
    return nullptr;
}

void CorporationTest::TapRow(int32_t view, std::string_view list, const std::string& text, std::string_view button) {
    engine::SceneObject* const all = FindElement(view, list);
    ASSERT_TRUE(all);
    for (engine::SceneObject* const row : all->Children()) {
        const auto labels = row->GetAllBelow<engine::Label>();
        // A row matches if one of its labels has exactly this text: "Cotton Candy" would not find
        // "Cotton Candy Cloud". Rows that are not active are passed over, even with the right
        // text.
        if (!row->IsActiveInScene() || std::ranges::none_of(labels, [&](const engine::Label* label) { return label->GetText() == text; }))
            continue;
        const engine::SceneObject* target = row;
        // Without a button the row itself is touched.
        if (!button.empty()) target = FindBelow(*row, button);
        ASSERT_TRUE(target) << text << " has no " << button;
        TapAndWait(*target);
        return;
    }
    FAIL() << "no row tells of " << text;
}
void CorporationTest::TapAndWait(const engine::SceneObject& object) {
    TapObject(object);
    Pass(3);
}
void CorporationTest::TapBelow(int32_t view, std::string_view part, std::string_view button) {
    const engine::SceneObject* const whole = FindElement(view, part);
    // Unlike Tap, this does not wait: the part must be there already. The search stays within that
    // part, so a button of the same name elsewhere in the view is not hit.
    ASSERT_TRUE(whole && FindBelow(*whole, button));
    TapAndWait(*FindBelow(*whole, button));
}

void CorporationTest::Write(int32_t view, std::string_view field, const std::string& text) {
    // The touch must come first, because Type is not told of any field and relies on the one just
    // chosen.
    Tap(view, field);
    Host().Type(text);
    PlayScript();
}
void CorporationTest::Accept() { Tap(View::GameDialogView, "acceptButton"); }

void CorporationTest::Found(const std::string& name) {
    OpenCorporation();
    // Two buttons have the same name: this one leads to the form, and the one in CreateCorpView at
    // the end sends it off.
    Tap(View::CorpCreateOrJoinDialogView, "createButton");
    Write(View::CreateCorpView, "inputFieldCorpName", name);
    Write(View::CreateCorpView, "inputFieldCorpDescription", "We feed the ducks first, then the guests.");
    Picture("Found-" + name);
    Tap(View::CreateCorpView, "createButton");
}

void CorporationTest::CloseAll() {
    ModalPanelsManager::Instance()->LeavePark();
    Pass(1);
}

}  // namespace Kelvane::Orvo
