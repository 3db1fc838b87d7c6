/*
 * Tries the rules of groups, both in the PlayFab calls and in the cloud functions that work on
 * groups: who may do what, what strangers see, how one gets in, and how donations and stars are
 * counted. SetUp leaves an open group with Ada as its administrator and an extra role "vp", while
 * Ben and Cleo are still outside. Several tests lose an answer on purpose and ask again, as a
 * request that was carried out must not count twice. A refusal is an error code in a PlayFab call;
 * cloud functions answer with a failure, a special value or an Error in their JSON.
 */
#include "services/PlayFab/Groups.h"

#include "services/RealtimeDatabase/Tree.h"
#include "tests/services/Players.h"

namespace services {
namespace {

class PlayFabGroupsTest : public PlayersTest {
protected:
    void SetUp() override {
        PlayersTest::SetUp();
        ada = LogIn("Ada");
        ben = LogIn("Ben");
        cleo = LogIn("Cleo");
        group = ada->Ask(&PlayFabClientAPI::CreateGroup, {"Night Owls"}).result->Group;
        ada->Ask(&PlayFabClientAPI::CreateRole, {group, "vp", "VP"});
        SetInviteOnly(false);
    }
    // Writes both objects each time. The first says whether the group is open; with the second, a
    // test can tell what members see from what strangers see.
    void SetInviteOnly(bool isInviteOnly) {
        const std::string data = engine::WriteJson(engine::JsonMap{{"CorpName", "Night Owls"}, {"IsInviteOnly", isInviteOnly}});
        EXPECT_TRUE(ada->Ask(&PlayFabClientAPI::SetObjects, {group, {{"CorporationData", data}, {"ImportantMessage", "Hoot"}}}).result);
    }
    // The limit on members comes from the caller. The answer is JSON text: true for a new member,
    // or a quoted word such as "ApplicationSent" or "GroupIsFull".
    std::string Join(Player& player, int most = 50) {
        return player.Run("JoinGroup", {{"groupID", group.Id}, {"maxMembersAllowed", most}, {"expirationTime", 24}});
    }
    int ChangeRole(Player& by, Player& of, const char* from, const char* to) {
        return by.Ask(&PlayFabClientAPI::ChangeMemberRole, {group, {EntityOf(of.id)}, from, to}).error;
    }
    // Roles with their members' names, in the backend's order.
    std::string Members() {
        // A caller without a player, which serves only to look up names in the database.
        Caller caller{*backend, "", backend->now()};
        std::string text;
        // Ben asks, who is a member by the time any of the tests calls this.
        const auto list = ben->Ask(&PlayFabClientAPI::ListGroupMembers, {group});
        for (const EntityMemberRole& role : list.result->Members) {
            text += role.RoleId + ":";
            for (const EntityWithLineage& member : role.Members)
                text += " " + NameOf(caller, member.Lineage.at("master_player_account").Id);
            // A role without members still shows, as "members:; " for example.
            text += "; ";
        }
        return text;
    }
    std::unique_ptr<Player> ada, ben, cleo;
    EntityKey group;
};

TEST_F(PlayFabGroupsTest, NobodyTakesARoleThatHeWasNotGiven) {
    EXPECT_EQ(Join(*ben), "true");
    EXPECT_EQ(Join(*cleo), "true");
    // A plain member can neither raise himself nor others, nor touch the administrator, the
    // objects or the group itself.
    EXPECT_EQ(ChangeRole(*ben, *ben, "members", "admins"), NotAuthorized);
    EXPECT_EQ(ChangeRole(*ben, *cleo, "members", "vp"), NotAuthorized);
    EXPECT_EQ(ben->Ask(&PlayFabClientAPI::RemoveMembers, {group, {EntityOf(ada->id)}}).error, NotAuthorized);
    EXPECT_EQ(ben->Ask(&PlayFabClientAPI::SetObjects, {group, {{"ImportantMessage", "Mine"}}}).error, NotAuthorized);
    EXPECT_EQ(ben->Ask(&PlayFabClientAPI::DeleteGroup, {group}).error, NotAuthorized);
    EXPECT_EQ(ChangeRole(*ada, *ada, "admins", "members"), InvalidParams) << "a group needs an administrator";

    EXPECT_EQ(ChangeRole(*ada, *ben, "members", "vp"), 0);
    EXPECT_EQ(ChangeRole(*ben, *ben, "vp", "admins"), NotAuthorized);
    EXPECT_EQ(ChangeRole(*ada, *cleo, "members", "vp"), 0);
    // One vp can't remove another. The same call succeeds below, once Cleo is a plain member
    // again.
    EXPECT_EQ(ben->Ask(&PlayFabClientAPI::RemoveMembers, {group, {EntityOf(cleo->id)}}).error, NotAuthorized);
    EXPECT_EQ(ChangeRole(*ada, *cleo, "vp", "members"), 0);
    EXPECT_EQ(ben->Ask(&PlayFabClientAPI::RemoveMembers, {group, {EntityOf(cleo->id)}}).error, 0);
    EXPECT_EQ(Members(), "admins: Ada; vp: Ben; members:; ");

    // Who goes without handing over leaves the group to the next, and nothing of themselves.
    const std::string entry = "CorpDB/" + group.Id, lines = "CorpChatHistory/" + group.Id + "/chatHistory";
    // The search index and the chat are written by hand, with one entry for each of the two, so
    // that the deletion has something of Ada's to remove and something of Ben's to spare.
    WriteTree(backend->database, entry + "/Members",
              engine::JsonList{engine::JsonMap{{"PlayfabID", ada->id}}, engine::JsonMap{{"PlayfabID", ben->id}}});
    WriteTree(backend->database, lines,
              engine::JsonMap{{"a", engine::JsonMap{{"senderID", ada->id}}}, {"b", engine::JsonMap{{"senderID", ben->id}}}});
    EXPECT_EQ(ada->Read("DeletePlayerMasterAccount").at("hasSucceeded"), true);
    // Ada was the only administrator, so the role passes to Ben, who was vp.
    EXPECT_EQ(Members(), "admins: Ben; vp:; members:; ");
    const std::string rest = engine::WriteJson(ReadTree(backend->database, entry)) + engine::WriteJson(ReadTree(backend->database, lines));
    EXPECT_EQ(rest.find(ada->id), rest.npos) << rest;
    // The first and the last place where Ben's id is found differ, so it is still there at least
    // twice.
    EXPECT_NE(rest.rfind(ben->id), rest.find(ben->id)) << rest;
    // Ben is the only administrator now, as Ada was when she couldn't step down, but he is also
    // the last member, so he may go and the group goes with him.
    EXPECT_EQ(ben->Ask(&PlayFabClientAPI::RemoveMembers, {group, {EntityOf(ben->id)}}).error, 0);
    EXPECT_EQ(ben->Ask(&PlayFabClientAPI::ListGroupMembers, {group}).error, ProfileDoesNotExist) << "an empty group goes";
}

TEST_F(PlayFabGroupsTest, StrangersSeeWhatTheyNeedToJoinAndNoMore) {
    // One of the two objects that SetInviteOnly wrote; the message is for members and appears
    // below once Cleo has joined.
    EXPECT_EQ(cleo->Ask(&PlayFabClientAPI::GetObjects, {group}).result->Objects.size(), 1u);
    EXPECT_EQ(cleo->Ask(&PlayFabClientAPI::GetGroup, {group}).error, NotAuthorized);
    EXPECT_EQ(cleo->Ask(&PlayFabClientAPI::ListGroupInvitations, {group}).error, NotAuthorized);
    EXPECT_EQ(cleo->Run("GetGroupApplications", {{"groupID", group.Id}}), "failed: JavascriptException");
    EXPECT_EQ(cleo->Run("GetTradeRequests", {{"sharedGroupId", group.Id}}), "failed: JavascriptException");
    // This function reports a refusal as an Error in its answer, while the two above fail as a
    // whole.
    EXPECT_TRUE(
        cleo->Read("GetAllMembersUserData", {{"groupId", group.Id}, {"keys", engine::JsonList{"a"}}}).as_object().contains("Error"));
    Join(*cleo);
    EXPECT_EQ(cleo->Ask(&PlayFabClientAPI::GetObjects, {group}).result->Objects.at("ImportantMessage").DataObject, "Hoot");
    EXPECT_EQ(cleo->Ask(&PlayFabClientAPI::GetGroup, {group}).result->GroupName, "Night Owls");
}

TEST_F(PlayFabGroupsTest, AClosedGroupTakesTheInvitedAndThoseItAccepts) {
    SetInviteOnly(true);
    EXPECT_EQ(Join(*ben), R"("ApplicationSent")");
    EXPECT_EQ(Join(*cleo), R"("ApplicationSent")");
    EXPECT_EQ(ben->Read("GetMembershipOpportunities").as_array().size(), 1u);
    // Ben applied before Cleo, so he comes first in the list.
    EXPECT_EQ(ada->Read("GetGroupApplications", {{"groupID", group.Id}}).at(0).at("playerID"), engine::Json(ben->id));
    EXPECT_EQ(ben->Run("AcceptGroupApplication", {{"groupId", group.Id}, {"newMemberID", ben->id}}), "failed: JavascriptException");
    EXPECT_EQ(ada->Run("AcceptGroupApplication", {{"groupId", group.Id}, {"newMemberID", ben->id}}), "true");
    EXPECT_EQ(ada->Run("AcceptGroupApplication", {{"groupId", group.Id}, {"newMemberID", ben->id}}), "true") << "the first answer was lost";
    // Two days outlast the applications, which Join sends with an expiration time of 24.
    Wait(2);
    EXPECT_EQ(ada->Run("AcceptGroupApplication", {{"groupId", group.Id}, {"newMemberID", cleo->id}}), "false") << "it has run out";

    // Having applied is not the same as being invited: this call needs an invitation from the
    // group.
    EXPECT_EQ(cleo->Ask(&PlayFabClientAPI::AcceptGroupInvitation, {group}).error, GroupInvitationNotFound);
    EXPECT_EQ(ada->Ask(&PlayFabClientAPI::InviteToGroup, {group, EntityOf(cleo->id)}).error, 0);
    EXPECT_EQ(cleo->Ask(&PlayFabClientAPI::ListMembershipOpportunities).result->Invitations.at(0).Group.Id, group.Id);
    EXPECT_EQ(cleo->Ask(&PlayFabClientAPI::AcceptGroupInvitation, {group}).error, 0);
    EXPECT_EQ(ada->Ask(&PlayFabClientAPI::InviteToGroup, {group, EntityOf(cleo->id)}).error, EntityIsAlreadyMember);
    EXPECT_EQ(Members(), "admins: Ada; vp:; members: Ben Cleo; ");
}

TEST_F(PlayFabGroupsTest, WhoHearsNoAnswerCanAskAgain) {
    // The request is carried out but its answer doesn't arrive, so Cleo sees a failed connection
    // although her group exists. Asking again must return that group and not complain that the
    // name is taken.
    cleo->client.mood.lostAnswers = 1;
    EXPECT_EQ(cleo->Ask(&PlayFabClientAPI::CreateGroup, {"Early Birds"}).error, ConnectionError);
    const auto again = cleo->Ask(&PlayFabClientAPI::CreateGroup, {"Early Birds"});
    ASSERT_TRUE(again.result);
    EXPECT_EQ(cleo->Ask(&PlayFabClientAPI::ListMembership).result->Groups.at(0).Group.Id, again.result->Group.Id);
    // The name is taken as well, but Cleo's membership in another group is what gets reported.
    EXPECT_EQ(cleo->Ask(&PlayFabClientAPI::CreateGroup, {"Night Owls"}).error, EntityIsAlreadyMember);

    // Ada alone fills a group of one.
    EXPECT_EQ(Join(*ben, 1), R"("GroupIsFull")");
    // Names that differ only in upper and lower case count as the same.
    EXPECT_EQ(ben->Ask(&PlayFabClientAPI::CreateGroup, {"night owls"}).error, GroupNameNotAvailable);
    ben->client.mood.lostAnswers = 1;
    EXPECT_EQ(Join(*ben), "failed: 2");
    // The lost request has already made Ben a member, so the group is full at two. He still gets
    // true, which means that his membership has to be looked at before the limit.
    EXPECT_EQ(Join(*ben, 2), "true");
}

TEST_F(PlayFabGroupsTest, ObjectsAreNotOverwrittenByWhoKnowsAnOlderVersion) {
    const int32_t version = ada->Ask(&PlayFabClientAPI::GetObjects, {group}).result->ProfileVersion;
    EXPECT_TRUE(ada->Ask(&PlayFabClientAPI::SetObjects, {group, {{"a", "1"}}, version}).result);
    // The write before has raised the version, so the number read at the start is out of date.
    // SetUp writes without a version and isn't held to one.
    EXPECT_EQ(ada->Ask(&PlayFabClientAPI::SetObjects, {group, {{"a", "2"}}, version}).error, InvalidParams);
    EXPECT_EQ(ada->Ask(&PlayFabClientAPI::GetObjects, {group}).result->Objects.at("a").DataObject, "1");
}

// ---- What members do together

TEST_F(PlayFabGroupsTest, DonationsStopAtWhatWasAskedForAndCountOnce) {
    Join(*ben);
    const engine::JsonMap request{{"sharedGroupId", group.Id}, {"itemID", "Flat_Teacups"}, {"amount", 5}};
    EXPECT_EQ(ada->Run("CreateTradeRequest", request), "true");
    // A request is known by the id of whoever made it, so Ada's id serves as sender and as
    // request. The donation's own id is what lets a repeated one be recognised.
    const auto donate = [&](Player& by, int amount, const char* id) {
        return by.Run("DonateItem", {{"sharedGroupId", group.Id},
                                     {"senderID", ada->id},
                                     {"tradeRequestID", ada->id},
                                     {"tradeItemID", "Flat_Teacups"},
                                     {"amount", amount},
                                     {"donationID", id}});
    };
    // Nobody can donate to their own request; the bare number is the refusal.
    EXPECT_EQ(donate(*ada, 1, "x"), "1");
    ben->client.mood.lostAnswers = 1;
    donate(*ben, 2, "first");
    // The first try was counted although its answer was lost. The same id once more gives the same
    // 2 cards and doesn't make them 4.
    EXPECT_EQ(donate(*ben, 2, "first"), R"({"requesterID":")" + ada->id + R"(","tradeItemID":"Flat_Teacups","amountDonated":2})");
    EXPECT_EQ(ada->Run("CreateTradeRequest", request), "true") << "the same request once more keeps what it has got";
    // Of the 5 asked for, 2 have been given, so only 3 of these 99 are taken.
    EXPECT_EQ(engine::ParseJson(donate(*ben, 99, "second"))->at("amountDonated"), 3);
    // The request is full now, which is answered by another number than a donation to oneself.
    EXPECT_EQ(donate(*ben, 1, "third"), "2");
    EXPECT_EQ(donate(*cleo, 1, "fourth"), "failed: JavascriptException");
    const auto letters = [&] { return ada->Read("GetUserMessages").at("receivedMessages").as_array().size(); };
    for (int i = 0; i < 201; ++i) cleo->Run("SendMessage", {{"playerID", ada->id}, {"messageType", 1}, {"title", "t"}, {"content", "{}"}});
    EXPECT_EQ(letters(), 202u) << "no other letters push out those with cards";
    // A fresh request of somebody else can't be taken away.
    EXPECT_EQ(ben->Run("RemoveTradeRequest", {{"sharedGroupId", group.Id}, {"keys", engine::JsonList{engine::Json(ada->id)}}}), "true");
    // The removal answered true without removing anything, so the request has to be looked at: it
    // still holds its 2 and 3 cards.
    EXPECT_EQ(ben->Read("GetTradeRequests", {{"sharedGroupId", group.Id}}).at(0).at("amountDonated"), 5);
}

TEST_F(PlayFabGroupsTest, StarsOnlyGrowAndBelongToTheirMember) {
    // Sends the member's whole total, not what was added, and returns whether it was accepted.
    const auto contribute = [&](Player& by, int total) {
        return !by.Read("UpdateMemberStarContribution", {{"groupId", group.Id}, {"eventId", "spring"}, {"starContribution", total}})
                    .as_object()
                    .contains("Error");
    };
    EXPECT_EQ(ada->Run("GetCorpChallengeEventData", {{"groupId", group.Id}, {"eventId", "spring"}}), "{}");
    EXPECT_TRUE(contribute(*ada, 7));
    // The same total once more is accepted and changes nothing, so a lost answer can be made up
    // for by asking again. A smaller one is refused.
    EXPECT_TRUE(contribute(*ada, 7));
    EXPECT_FALSE(contribute(*ada, 6));
    // Ben hasn't joined in this test, so his stars are refused and Ada stays the only participant
    // below.
    EXPECT_FALSE(contribute(*ben, 1));
    const engine::Json data = ada->Read("GetCorpChallengeEventData", {{"groupId", group.Id}, {"eventId", "spring"}}).at("Data");
    EXPECT_EQ(data.at("participantDataById").as_object().size(), 1u);
    EXPECT_EQ(data.at("participantDataById").at(ada->id).at("starsContributed"), 7);
}

}  // namespace
}  // namespace services
