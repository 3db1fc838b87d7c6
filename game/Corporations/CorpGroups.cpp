/*
 * Turns each group operation into one backend call, and what comes of it into a CorpReply. Ask
 * sends a typed PlayFab request through a dispatcher that all such requests share; Call runs a
 * cloud function and lets a reader take its JSON apart. In both, the caller hears of a failure
 * only as a CorpRefusal, while the details go to analytics. The operations themselves keep nothing
 * between calls: they choose the endpoint, the arguments and the reader.
 */
#include "game/Corporations/CorpGroups.h"

#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "engine/core/Text.h"
#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudFunction.h"
#include "game/Backend/PlayFabRequestDispatcher.h"
#include "game/Backend/RealtimeData.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "services/RealtimeDatabase/RealtimeDatabase.h"

namespace Kelvane::Orvo {

namespace {

using services::PlayFabClientAPI;

using services::PlayFabError;

constexpr float SECONDS_BETWEEN_REQUESTS = 0.4f, SECONDS_BETWEEN_UPDATES = 0.2f;

// Made by the first Ask of a run and then shared, since requests can only be spaced out if they
// pass through the same dispatcher.
engine::PerRun<std::shared_ptr<PlayFabRequestDispatcher>> queue;

// Errors with a meaning of their own for the player are named one by one. Each other code becomes
// NoAnswer, so a caller can't tell an unexpected error from a backend that is out of reach.
CorpRefusal WhyRefused(const PlayFabError& error) {
    switch (error.Error) {
        case services::GroupNameNotAvailable:
            return CorpRefusal::NameTaken;
        case services::EntityIsAlreadyMember:
            return CorpRefusal::InOtherCorporation;
        case services::GroupInvitationNotFound:
            return CorpRefusal::InvitationGone;
        case services::AccountNotFound:
            return CorpRefusal::UnknownPlayer;
        case services::NotAuthorized:
            return CorpRefusal::NotAllowed;
        default:
            return CorpRefusal::NoAnswer;
    }
}

// Takes its turn, reports how it went, and lets `read` make the answer of the result.
template <class Request, class Result, class Success, class Read>
void Ask(OnlineCall kind, void (PlayFabClientAPI::*endpoint)(const Request&, PlayFabClientAPI::Success<Result>, PlayFabClientAPI::Failure),
         const std::type_identity_t<Request>& request, const CorpReply<Success>& reply, Read read) {
    SocialPlatformsManager* const player = SocialPlatformsManager::Instance();  // lives for the run: what was asked is answered
    const auto question = engine::Make<PlayFabRequestContainer<Request, Result>>(endpoint);
    question->Request = request;
    // The callbacks run after Ask has returned, when its reference parameters may be gone. They
    // therefore capture by copy, and a change to capturing by reference would leave them with
    // dangling ones.
    question->SuccessCallback = {player, [=](const Result& result) {
                                     AnalyticsWrapper::SendOnlineResponse(kind, true, engine::ToText(kind) + " succeeded");
                                     read(reply, result);
                                 }};
    question->FailureCallback = {player, [=](const PlayFabError& error) {
                                     AnalyticsEvent::PlayfabCallFailure(kind, &error,
                                                                        engine::ToText(kind) + " failed\n\t" + error.GenerateErrorReport());
                                     reply.Fail(WhyRefused(error));
                                 }};
    if (!*queue) *queue = engine::Make<PlayFabRequestDispatcher>(SECONDS_BETWEEN_REQUESTS, SECONDS_BETWEEN_UPDATES);
    (*queue)->Enqueue(question);
}

// For endpoints whose result holds nothing the caller needs: that an answer came is the success.
constexpr auto IS_DONE = [](const CorpReply<>& reply, const auto&) { reply.Succeed(); };

// PlayFab names an entity by its id and type together. The type is added here, so that the
// operations can be given bare ids.
services::EntityKey Group(const std::string& id) { return {id, "group"}; }

services::EntityKey Player(const std::string& id) { return {id, "title_player_account"}; }  // the backend knows both ids of a player

// Some questions are answered by functions, in JSON that `read` takes apart; it answers false for what it does not understand.
template <class Success, class Read>
void Call(OnlineCall kind, const char* function, const engine::JsonMap& arguments, const CorpReply<Success>& reply, Read read,
          int32_t revision = CloudScriptRevision::SocialPlatformRevision()) {
    SocialPlatformsManager* const player = SocialPlatformsManager::Instance();
    // A reader returns true once it has answered the reply itself, be it with success or a
    // refusal. On false the reply is still open, so the JSON goes to analytics and the caller gets
    // NoAnswer. A reader that answered and then returned false would have the reply answered
    // twice.
    const auto answered = [=](const std::string& json) {
        if (read(json)) return;
        AnalyticsEvent::PlayfabCallFailure(kind, nullptr, engine::ToText(kind) + " answered " + json);
        reply.Fail(CorpRefusal::NoAnswer);
    };
    // The text of the failure is dropped here: for the caller a failed call is the same as an
    // answer that could not be read.
    const auto failed = [reply](const std::string&) { reply.Fail(CorpRefusal::NoAnswer); };
    CloudFunction::CallAndReport(kind, function, arguments, {{player, answered}, {player, failed}}, revision);
}

// Makes the reader for functions that answer with a list of records. Row follows from the type of
// the reply, so callers needn't name it. A list that was read is a success even with no rows in
// it; one that could not be read leaves the reply open for Call to refuse.
template <class Row>
auto ReadRows(const CorpReply<const std::vector<Row>&>& reply) {
    return [reply](const std::string& json) {
        const auto rows = engine::ReadRecords<Row>(json);
        if (rows) reply.Succeed(*rows);
        return rows.has_value();
    };
}

}  // namespace

// The id passed on is what the other operations address the group by; its name serves for nothing
// here but the creation. A name in use comes back as NameTaken.
void CorpGroups::Create(const std::string& name, CorpReply<const std::string&> reply) {
    Ask(OnlineCall::CreateGroup, &PlayFabClientAPI::CreateGroup, {name}, reply,
        [](const auto& to, const services::CreateGroupResponse& result) { to.Succeed(result.Group.Id); });
}

// The reply may be left out, as it is when FoundCorporation clears away a group it could not
// finish.
void CorpGroups::Delete(const std::string& groupId, CorpReply<> reply) {
    Ask(OnlineCall::PlayfabDeleteGroup, &PlayFabClientAPI::DeleteGroup, {Group(groupId)}, reply, IS_DONE);
}

// A role called "VP" gets the id "vp" and keeps "VP" as its name. Members carry the id as their
// roleID, and the checks of rank compare that, not the name.
void CorpGroups::CreateRole(const std::string& groupId, const std::string& roleName, CorpReply<> reply) {
    Ask(OnlineCall::PlayfabCreateGroupRole, &PlayFabClientAPI::CreateRole, {Group(groupId), engine::ToLower(roleName), roleName}, reply,
        IS_DONE);
}

// Touches the name of the group alone. The record that SetObject keeps under CorpData::KEY is not
// rewritten by this.
void CorpGroups::Rename(const std::string& groupId, const std::string& name, CorpReply<> reply) {
    Ask(OnlineCall::PlayfabUpdateGroupName, &PlayFabClientAPI::UpdateGroup, {Group(groupId), name}, reply, IS_DONE);
}

void CorpGroups::SetObject(const std::string& groupId, const std::string& key, const std::string& json, CorpReply<> reply) {
    Ask(OnlineCall::PlayfabUpdateGroupData, &PlayFabClientAPI::SetObjects, {Group(groupId), {{key, json}}}, reply, IS_DONE);
}

// The answer holds the group's objects together, so the wanted one is picked by its key. A missing
// key is a success with an empty string and no refusal, which is how LoadCorporation recognises a
// group that was never described.
void CorpGroups::GetObject(const std::string& groupId, const std::string& key, CorpReply<const std::string&> reply) {
    Ask(OnlineCall::PlayfabGetGroupData, &PlayFabClientAPI::GetObjects, {Group(groupId)}, reply,
        [key](const auto& to, const services::GetObjectsResponse& result) {
            const auto object = result.Objects.find(key);
            to.Succeed(object == result.Objects.end() ? std::string() : object->second.DataObject);
        });
}

// ---- Members

void CorpGroups::FindGroupOf(const std::string& playerId, CorpReply<const std::string&> reply) {
    // The backend answers with a list of groups, of which the first counts. A player without one
    // gets a success with an empty id, so failure keeps its meaning: nobody knows.
    Ask(OnlineCall::PlayfabGetGroupForPlayer, &PlayFabClientAPI::ListMembership, {Player(playerId)}, reply,
        [](const auto& to, const services::ListMembershipResponse& result) {
            to.Succeed(result.Groups.empty() ? std::string() : result.Groups[0].Group.Id);
        });
}

// The backend lists members role by role. This flattens them into one list where each member
// carries its role: a role with two members becomes two entries with the same role id. The order
// is the backend's, and LoadCorporation sorts it by rank.
void CorpGroups::GetMembers(const std::string& groupId, CorpReply<const std::vector<MemberData>&> reply) {
    Ask(OnlineCall::PlayfabGetGroupMembers, &PlayFabClientAPI::ListGroupMembers, {Group(groupId)}, reply,
        [groupId](const auto& to, const services::ListGroupMembersResponse& result) {
            std::vector<MemberData> members;
            for (const services::EntityMemberRole& role : result.Members)
                for (const services::EntityWithLineage& member : role.Members) {
                    // The key of a member holds its title account; the id of the master account
                    // comes only with the lineage. A member without one stays in the list with an
                    // empty id, so that the number of members remains right.
                    const auto account = member.Lineage.find("master_player_account");
                    const std::string id = account == member.Lineage.end() ? std::string() : account->second.Id;
                    members.push_back({groupId, member.Key.Id, role.RoleId, role.RoleName, id});
                }
            to.Succeed(members);
        });
}

void CorpGroups::GetMembersData(const std::string& groupId, const std::vector<std::string>& keys,
                                CorpReply<const GroupMembersUserDataResult&> reply) {
    // Expects objects within an object: player, then key, then text. If player A has info = "x"
    // and count = 3, A gets info, and count is passed over because it is no string. One malformed
    // player thus doesn't cost the others their data; only when UserDataFromMembers is missing or
    // no object is the whole answer refused.
    const auto read = [reply](const std::string& json) {
        const auto answer = engine::ParseJson(json);
        const engine::Json* const members = answer ? engine::Find(*answer, "UserDataFromMembers") : nullptr;
        if (!members || !members->is_object()) return false;
        GroupMembersUserDataResult result;
        for (const auto& [player, entries] : members->get_object())
            if (entries.is_object())
                for (const auto& [key, value] : entries.get_object())
                    if (value.is_string()) result.UserDataFromMembers[player][key] = value.get_string();
        reply.Succeed(result);
        return true;
    };
    // Runs in the revision of the challenge functions instead of the one that Call takes by
    // default.
    Call(OnlineCall::MembersLoaded, "GetAllMembersUserData", {{"groupId", groupId}, {"keys", engine::JsonList(keys.begin(), keys.end())}},
         reply, read, CloudScriptRevision::CorpChallengeRevision());
}

// The request names the role that the member leaves as well as the new one, so member.roleID has
// to be the current role.
void CorpGroups::ChangeRole(const MemberData& member, const std::string& newRole, CorpReply<> reply) {
    Ask(OnlineCall::ChangeMemberRole, &PlayFabClientAPI::ChangeMemberRole,
        {Group(member.groupID), {Player(member.memberID)}, member.roleID, newRole}, reply, IS_DONE);
}

void CorpGroups::RemoveMember(const std::string& groupId, const std::string& playerId, CorpReply<> reply) {
    Ask(OnlineCall::RemoveMember, &PlayFabClientAPI::RemoveMembers, {Group(groupId), {Player(playerId)}}, reply, IS_DONE);
}

// ---- Coming by oneself

void CorpGroups::Join(const std::string& groupId, int32_t maxMembersAllowed, int32_t applicationHours, CorpReply<bool> reply) {
    const std::string player = SocialPlatformsManager::GetPlayerPlayfabId();
    // Three answers are understood, compared as raw JSON with their quotes: "GroupIsFull" refuses
    // with CorporationFull, a bare true succeeds with true, and "ApplicationSent" succeeds with
    // false. Other text leaves the reply unanswered, and IsAnswered tells Call so.
    const auto read = [reply](const std::string& json) {
        if (json == R"("GroupIsFull")")
            reply.Fail(CorpRefusal::CorporationFull);
        else if (json == "true" || json == R"("ApplicationSent")")
            reply.Succeed(json == "true");
        return reply.IsAnswered();
    };
    // The limit of members goes along because the function, not the game, finds out whether the
    // group is full at that moment.
    Call(OnlineCall::JoinCorp, "JoinGroup",
         {{"groupID", groupId},
          {"playerEntityID", player},
          {"autoAcceptOutstandingInvite", false},
          {"maxMembersAllowed", maxMembersAllowed},
          {"playerID", player},
          {"expirationTime", applicationHours}},
         reply, read);
}

// The id sent is the player's own, so this can't be used to ask for the applications of somebody
// else.
void CorpGroups::GetOwnApplications(CorpReply<const std::vector<GroupApplicationData>&> reply) {
    Call(OnlineCall::PlayfabGetGroupApplicationsForPlayer, "GetMembershipOpportunities",
         {{"playerEntityID", SocialPlatformsManager::GetPlayerPlayfabId()}}, reply, ReadRows(reply));
}

void CorpGroups::GetApplicants(const std::string& groupId, CorpReply<const std::vector<PlayfabApplicationData>&> reply) {
    Call(OnlineCall::PlayfabGetPlayersWithApplicationsToGroup, "GetGroupApplications", {{"groupID", groupId}}, reply, ReadRows(reply));
}

void CorpGroups::AcceptApplicant(const std::string& groupId, const std::string& playerId, CorpReply<> reply) {
    // Whatever is not a plain true counts as InvitationGone, even text that makes no sense, so
    // this reader reports nothing as not understood. NoAnswer comes only from a call that failed.
    const auto read = [reply](const std::string& json) {
        json == "true" ? reply.Succeed() : reply.Fail(CorpRefusal::InvitationGone);  // full by now, or withdrawn
        return true;
    };
    Call(OnlineCall::AcceptApplication, "AcceptGroupApplication", {{"groupId", groupId}, {"newMemberID", playerId}}, reply, read);
}

void CorpGroups::RemoveApplication(const std::string& groupId, const std::string& playerId, CorpReply<> reply) {
    // The text of the answer is not looked at. That the function answered is enough, and only a
    // failed call is a refusal.
    const auto read = [reply](const std::string&) {
        reply.Succeed();
        return true;
    };
    Call(OnlineCall::PlayfabRemoveApplicationToGroup, "CancelGroupApplication", {{"groupID", groupId}, {"playerEntityID", playerId}}, reply,
         read);
}

// ---- Coming by invitation

void CorpGroups::Invite(const std::string& groupId, const std::string& playerId, CorpReply<> reply) {
    Ask(OnlineCall::InvitePlayer, &PlayFabClientAPI::InviteToGroup, {Group(groupId), Player(playerId)}, reply, IS_DONE);
}

// Finds the master account as GetMembers does, with an empty id where the lineage has none.
// Invitations are not sifted by their expiry: it goes along for the caller to judge.
void CorpGroups::GetInvited(const std::string& groupId, CorpReply<const std::vector<CorpInvitationData>&> reply) {
    Ask(OnlineCall::PlayfabGetPlayersWithInvitationsToGroup, &PlayFabClientAPI::ListGroupInvitations, {Group(groupId)}, reply,
        [](const auto& to, const services::ListGroupInvitationsResponse& result) {
            std::vector<CorpInvitationData> invited;
            for (const services::GroupInvitation& invitation : result.Invitations) {
                const auto account = invitation.InvitedEntity.Lineage.find("master_player_account");
                const std::string id = account == invitation.InvitedEntity.Lineage.end() ? std::string() : account->second.Id;
                invited.push_back({id, invitation.InvitedEntity.Key.Id, invitation.Expires});
            }
            to.Succeed(invited);
        });
}

// The request is empty because PlayFab then takes it for the player who is logged in. Only the
// invitations of the answer are used, and of them just the group ids; LoadInvitations loads the
// corporations behind them.
void CorpGroups::GetOwnInvitations(CorpReply<const std::vector<std::string>&> reply) {
    Ask(OnlineCall::PlayfabGetGroupInvitesForPlayer, &PlayFabClientAPI::ListMembershipOpportunities, {}, reply,
        [](const auto& to, const services::ListMembershipOpportunitiesResponse& result) {
            std::vector<std::string> groups;
            for (const services::GroupInvitation& invitation : result.Invitations) groups.push_back(invitation.Group.Id);
            to.Succeed(groups);
        });
}

// Names only the group, as one accepts for oneself. RemoveInvitation has to name the player too,
// since the invitation may be someone else's.
void CorpGroups::AcceptInvitation(const std::string& groupId, CorpReply<> reply) {
    Ask(OnlineCall::PlayfabAcceptInvitationToGroup, &PlayFabClientAPI::AcceptGroupInvitation, {Group(groupId)}, reply, IS_DONE);
}

void CorpGroups::RemoveInvitation(const std::string& groupId, const std::string& playerId, CorpReply<> reply) {
    Ask(OnlineCall::PlayfabRefuseInvitationToGroup, &PlayFabClientAPI::RemoveGroupInvitation, {Group(groupId), Player(playerId)}, reply,
        IS_DONE);
}

}  // namespace Kelvane::Orvo
