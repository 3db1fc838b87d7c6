// What members do with their corporation and with each other, as far as their rank allows.
#include <algorithm>

#include "game/Analytics/AnalyticsEvent.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Backend/UserDataCache.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/Chat/ChatSystem.h"
#include "game/Corporations/CorpGroups.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorpQuestions.h"
#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/CorpSearchIndex.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/Social/Friends/PlayfabIDTools.h"
#include "game/Social/Mailbox/MailboxMessageHandler.h"

namespace Kelvane::Orvo {

// ---- Ranks

namespace {

constexpr const char* CEO = CorpRoles::CEO;

std::string NameOf(const std::string& playerId) {
    // Looks only into the cache and fetches nothing. Without a record, or with an empty name in
    // it, the id stands in for the name.
    const auto record = UserDataCache::GetUserDataFromCache(playerId);
    return record && !record->playerName.empty() ? PlayerNicknameHandler::RemoveRandomIDFromNickname(record->playerName) : playerId;
}

void ReportRank(const MemberData& member, MaybeRefused why) {
    // The member must still carry the role from before the change, because it is sent as the
    // previous one. Someone who isn't in the cache is reported with level 0 and value 0.
    const auto record = UserDataCache::GetUserDataFromCache(member.playfabID);
    AnalyticsEvent::SendCorporationEvent("corpChangePlayerRole", {{"otherPlayerLevel", record ? record->playerLevel : 0},
                                                                  {"otherPlayerParkValue", record ? record->GetParkValue() : 0},
                                                                  {"previousPlayerCorpRole", member.roleID},
                                                                  {"errorMessage", DescribeRefusal(why)}});
}

void Refuse(const MemberData& member, CorpRefusal why, const CorpReply<>& reply) {
    // Reports also what was refused before the backend was asked, so that these attempts show up
    // beside those that ChangeRole and FireMember report.
    ReportRank(member, why);
    reply.Fail(why);
}

// The loaded corporation with one member changed; with none he has gone.
void ReplaceMember(const std::string& playerId, const MemberData* changed) {
    if (!Corporations().Own()) return;
    // Changes a copy and then sets it, so whoever still holds the earlier corporation sees no
    // change under his hands.
    const auto corporation = engine::Make<Corporation>(*Corporations().Own());
    std::erase_if(corporation->members, [&](const MemberData& member) { return member.playfabID == playerId; });
    if (changed) corporation->members.push_back(*changed);
    // Lower values are higher ranks and come first. The changed member was put at the end, so the
    // stable sort places him behind the others of his new rank: with values 0, 1, 1, 2, one who
    // rises from 2 to 1 comes after both who had 1 already.
    std::ranges::stable_sort(corporation->members, {}, [](const MemberData& member) { return CorpRoles::GetRoleAsValue(member.roleID); });
    Corporations().SetOwn(corporation);
}

// Answers why it could not be.
engine::Task<MaybeRefused> ChangeRole(CorporationManager&, MemberData member, std::string role) {
    auto asking = AskTwice([&](auto done, auto failed) { CorpGroups::ChangeRole(member, role, {done, failed}); });
    const auto change = co_await asking;
    const MaybeRefused why = WhyNotDone(change);
    // Has to come before roleID is overwritten below, or the new role would be reported as the
    // previous one.
    ReportRank(member, why);
    if (why) {
        CorpMembership::LoadOwn({});  // somebody else may have changed it
        co_return why;
    }
    // This is the task's own copy. The caller's member keeps the old role, which TellOfNewRank
    // needs for its comparison.
    member.roleID = role;
    ReplaceMember(member.playfabID, &member);
    co_return MaybeRefused();
}

// The others read it in the chat, the member in a letter.
void TellOfNewRank(const MemberData& member, const std::string& role) {
    // The member must come with his old role. A lower value is a higher rank, so going from 2 to 1
    // is a promotion and from 1 to 2 is not.
    const bool isPromoted = CorpRoles::GetRoleAsValue(role) < CorpRoles::GetRoleAsValue(member.roleID);
    // With nothing loaded the letter goes out with default data rather than not at all.
    const CorpData data = Corporations().Own() ? Corporations().Own()->data : CorpData();
    if (ChatSystem* const chat = ChatSystem::Instance()) chat->TellOfNewRank(NameOf(member.playfabID), role, isPromoted);
    (isPromoted ? MailboxMessageHandler::SendPromoteMessage : MailboxMessageHandler::SendDemoteMessage)(member.playfabID, member.groupID,
                                                                                                        data, role);
}

engine::Task<> GiveRole(CorporationManager&, MemberData member, std::string role, CorpReply<> reply) {
    auto changing = ChangeRole(Corporations(), member, role);
    // The other member's change comes first, so a refusal here leaves the player's own rank
    // untouched, and nobody is told of anything.
    if (const MaybeRefused why = co_await changing) co_return reply.Fail(*why);
    TellOfNewRank(member, role);
    // Read after the first change, so it has what ReplaceMember has set. It is held in a variable
    // because the member found below points into it. When the new role isn't CEO, nothing is
    // loaded or the player isn't in the list, there is nobody to step down.
    const CorporationPointer own = Corporations().Own();
    if (const MemberData* const player = role == CEO && own ? own->Find(Player()) : nullptr) {
        auto steppingDown =
            ChangeRole(Corporations(), *player, CorpRoles::GetPrevRole(CEO));  // if that fails there are two, and either may leave
        // A failure is answered although the other one's promotion stands and has been told. The
        // stepping down itself brings neither a chat line nor a letter, only the report in
        // ChangeRole.
        if (const MaybeRefused why = co_await steppingDown) co_return reply.Fail(*why);
    }
    reply.Succeed();
}

engine::Task<> HandOverCorporation(CorporationManager&, MemberData successor, CorpReply<> reply) {
    // Uses ChangeRole and not GiveRole, which would have the player step down first. A successor
    // who is CEO already, after an earlier attempt whose leaving failed, skips straight to
    // leaving.
    if (successor.roleID != CEO) {
        auto changing = ChangeRole(Corporations(), successor, CEO);
        if (const MaybeRefused why = co_await changing) co_return reply.Fail(*why);
        TellOfNewRank(successor, CEO);
    }
    CorpMembership::Leave(std::move(reply));  // with a second CEO there, the first may go
}

engine::Task<> FireMember(CorporationManager&, MemberData member, CorpReply<> reply) {
    // Copied before the first wait, so the letter tells of the corporation as it was when the
    // firing began, whatever is loaded meanwhile.
    const CorpData data = Corporations().Own()->data;
    auto asking = AskTwice([&](auto done, auto failed) { CorpGroups::RemoveMember(member.groupID, member.playfabID, {done, failed}); });
    const auto removal = co_await asking;
    const MaybeRefused why = WhyNotDone(removal);
    ReportRank(member, why);
    if (why) {
        // The list on the screen may be out of date, so it is loaded anew. Nobody waits for that
        // load, and the reply doesn't either.
        CorpMembership::LoadOwn({});
        co_return reply.Fail(*why);
    }
    // Set only once the member is really out: a firing that failed leaves the earlier time as it
    // was.
    Corporations().lastFiringTime = TimeManager::Instance().GetDateTime();
    Corporations().Save();
    CorpSearchIndex::RemoveMember(member.groupID, member.playfabID);
    if (ChatSystem* const chat = ChatSystem::Instance()) chat->TellWhoLeft(NameOf(member.playfabID));
    MailboxMessageHandler::SendFireMessage(member.playfabID, member.groupID, data);
    // Done before the reply, so that whoever gets the answer finds the list without him.
    ReplaceMember(member.playfabID, nullptr);
    reply.Succeed();
}

}  // namespace

void CorpMembership::Promote(const MemberData& member, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotPromote(member)) return Refuse(member, *why, reply);
    // When the next role is CEO, GiveRole also has the player step down.
    engine::StartTask(GiveRole(Corporations(), member, CorpRoles::GetNextRole(member.roleID), std::move(reply)));
}

void CorpMembership::Demote(const MemberData& member, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotDemote(member)) return Refuse(member, *why, reply);
    engine::StartTask(GiveRole(Corporations(), member, CorpRoles::GetPrevRole(member.roleID), std::move(reply)));
}

void CorpMembership::Fire(const MemberData& member, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotFire(member)) return Refuse(member, *why, reply);
    engine::StartTask(FireMember(Corporations(), member, std::move(reply)));
}

void CorpMembership::HandOverAndLeave(const MemberData& successor, CorpReply<> reply) {
    // Asks no WhyNot function first: what stands in the way comes from ChangeRole, or from Leave,
    // which looks at the freshly loaded members.
    engine::StartTask(HandOverCorporation(Corporations(), successor, std::move(reply)));
}

// ---- What it says of itself

namespace {

void ReportEdit(const CorpData& before, const CorpData& now, bool hasSucceeded) {
    // Sent for failed edits too; then the values without BeforeEdit are those that were wished
    // for, not those in force.
    AnalyticsEvent::SendCorporationEvent("corpEdit", {{"corpEditSuccess", hasSucceeded},
                                                      {"corpParamInviteOnly", now.IsInviteOnly},
                                                      {"corpParamInviteOnlyBeforeEdit", before.IsInviteOnly},
                                                      {"corpParamRequirementLevel", now.MinPlayerLevel},
                                                      {"corpParamRequirementLevelBeforeEdit", before.MinPlayerLevel},
                                                      {"corpParamRequirementCompanyValue", now.MinParkValue},
                                                      {"corpParamRequirementCompanyValueBeforeEdit", before.MinParkValue},
                                                      {"corpParamLogoBackground", now.CorpLogoBG},
                                                      {"corpParamLogoBackgroundBeforeEdit", before.CorpLogoBG},
                                                      {"corpParamLogoImage", now.CorpLogoImage},
                                                      {"corpParamLogoImageBeforeEdit", before.CorpLogoImage},
                                                      {"corpParamLogoTopper", now.CorpLogoTopper},
                                                      {"corpParamLogoTopperBeforeEdit", before.CorpLogoTopper}});
}

engine::Task<> EditCorporation(CorporationManager&, CorporationPointer own, CorpData data, CorpReply<> reply) {
    auto renaming = AskTwice([&](auto done, auto failed) { CorpGroups::Rename(own->groupId, data.CorpName, {done, failed}); });
    auto describing = AskTwice([&](auto done, auto failed) {
        // All of the data is written as one record, so even a change to a single field sends the
        // others along.
        CorpGroups::SetObject(own->groupId, CorpData::KEY, engine::WriteRecord(data), {done, failed});
    });
    MaybeRefused why;
    // The name is a step of its own and is awaited only if it differs. If it fails, for instance
    // because it is taken, the edit stops there with that reason.
    if (data.CorpName != own->data.CorpName)
        if (const auto step = co_await renaming; !step.HasSucceeded()) why = WhyFailed(step);
    if (!why)
        if (const auto step = co_await describing; !step.HasSucceeded()) why = WhyFailed(step);
    ReportEdit(own->data, data, !why);
    ReportDeed(OnlineCall::GroupUpdated, why, own->groupId);
    if (why) co_return reply.Fail(*why);
    CorpSearchIndex::Change(own->groupId, data);
    // Members may have changed during the waits, so the copy is made from what is loaded now, and
    // only its data is replaced. The corporation from the start serves if nothing is loaded any
    // more.
    const auto edited = engine::Make<Corporation>(Corporations().Own() ? *Corporations().Own() : *own);
    edited->data = data;
    Corporations().SetOwn(edited);
    reply.Succeed();
}

}  // namespace

void CorpMembership::Edit(const CorpData& data, CorpReply<> reply) {
    if (!CorpRoles::May(Corporations().OwnRole(), CorpRoles::Right::EditCorpInfo)) return reply.Fail(CorpRefusal::NotAllowed);
    // The corporation is handed over as it is now, to be what the edit is compared with and
    // reported against.
    engine::StartTask(EditCorporation(Corporations(), Corporations().Own(), data, std::move(reply)));
}

// ---- Who may come in

namespace {

void ReportInvitation(const std::string& playerId, CorpMembership::Source source, MaybeRefused why) {
    // An invitation can be refused before the player's record was fetched; then level and value
    // may go out as 0.
    const auto record = UserDataCache::GetUserDataFromCache(playerId);
    AnalyticsEvent::SendCorporationEvent(
        "corpInvitationSent",
        {{"otherPlayerLevel", record ? record->playerLevel : 0},
         {"otherPlayerParkValue", record ? record->GetParkValue() : 0},
         {"corpInvitationSource", source == CorpMembership::Source::FriendList ? "Direct Friend Invite" : "Player ID"},
         {"errorMessage", DescribeRefusal(why)}});
}

// Answers why the player can't be invited.
engine::Task<MaybeRefused> TryToInvite(CorporationManager&, CorporationPointer own, std::string playerId) {
    // The checks go from cheap to costly: first what is known here, then who is invited already,
    // then the player's record, and only then the invitation itself. The first that fails gives
    // the reason.
    if (playerId.empty()) co_return CorpRefusal::NoFriendCode;
    if (own->Find(playerId)) co_return CorpRefusal::AlreadyMember;
    Question<std::vector<CorpInvitationData>> invited([](auto done, auto failed) { CorpMembership::GetInvited({done, failed}); });
    co_await invited;
    // Without the list nobody can tell whether he is invited already, so the invitation isn't
    // tried.
    if (!invited.HasSucceeded()) co_return WhyFailed(invited);
    if (std::ranges::count(invited.SuccessResult(), playerId, &CorpInvitationData::playerPlayfabID) > 0)
        co_return CorpRefusal::AlreadyInvited;

    struct Known {
        std::string id;
        UserDataCache::Record record;
    };
    // Only whether a record comes matters here; its contents aren't used.
    Coroutine<Known, ServerError> knowing([&](auto done, auto failed) { UserDataCache::FetchUserData(playerId, done, failed); });
    co_await knowing;
    // HasThrown is asked first, so that FailureResult is read only when nothing was thrown. Only
    // CouldNotGetEntryError means a player without a record; any other failure makes him unknown.
    if (!knowing.HasSucceeded())
        co_return knowing.HasThrown() || knowing.FailureResult() != ServerError::CouldNotGetEntryError ? CorpRefusal::UnknownPlayer
                                                                                                       : CorpRefusal::PlayerWithoutRecord;
    auto asking = AskTwice([&](auto done, auto failed) { CorpGroups::Invite(own->groupId, playerId, {done, failed}); });
    const auto invitation = co_await asking;
    co_return WhyNotDone(invitation);
}

engine::Task<> InvitePlayer(CorporationManager&, CorporationPointer own, std::string playerId, CorpMembership::Source source,
                            CorpReply<> reply) {
    auto inviting = TryToInvite(Corporations(), own, playerId);
    const MaybeRefused why = co_await inviting;
    // Each outcome of TryToInvite passes here, so refusals are reported as well; the letter below
    // goes out only after a success.
    ReportInvitation(playerId, source, why);
    if (why) co_return reply.Fail(*why);
    MailboxMessageHandler::SendInviteToCorpMessage(playerId, own->groupId, own->data);
    reply.Succeed();
}

engine::Task<> AnswerApplication(CorporationManager&, std::string playerId, bool accepts, CorpReply<> reply) {
    // Copied once, so that both askings and the letter mean the same group even if the player's
    // changes meanwhile.
    const std::string groupId = Corporations().playerGroupID;
    auto asking = AskTwice([&](auto done, auto failed) {
        (accepts ? CorpGroups::AcceptApplicant : CorpGroups::RemoveApplication)(groupId, playerId, {done, failed});
    });
    const auto answer = co_await asking;
    // Asked after a failure too. The reply is empty, but GetApplicants sends RefreshApplications
    // with the new number, and that is how listeners learn of it.
    CorpMembership::GetApplicants({});  // who waits now
    if (!answer.HasSucceeded()) co_return reply.Fail(WhyFailed(answer));
    const CorpData data = Corporations().Own() ? Corporations().Own()->data : CorpData();
    (accepts ? MailboxMessageHandler::SendApplicationAcceptedMessage : MailboxMessageHandler::SendApplicationRejectedMessage)(
        playerId, groupId, data);
    // Only an acceptance adds a member. The load isn't waited for, so the reply may come before
    // the newcomer is in the list.
    if (accepts) CorpMembership::LoadOwn({});
    reply.Succeed();
}

}  // namespace

void CorpMembership::Invite(const std::string& playerId, Source source, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotInvite()) return reply.Fail(*why);
    // The id is cleaned before the task begins, so that the comparisons with members and
    // invitations, the backend's call and the letter all use the same form.
    engine::StartTask(
        InvitePlayer(Corporations(), Corporations().Own(), PlayfabIDTools::GetCleanPlayfabID(playerId), source, std::move(reply)));
}

void CorpMembership::GetInvited(CorpReply<const std::vector<CorpInvitationData>&> reply) {
    CorpGroups::GetInvited(Corporations().playerGroupID, std::move(reply));
}

void CorpMembership::GetApplicants(CorpReply<const std::vector<PlayfabApplicationData>&> reply) {
    const auto answered = [reply](const std::vector<PlayfabApplicationData>& applicants) {
        // Comes before the reply and also with 0, so that a count shown elsewhere can go back to
        // nothing. After a failure no event is sent, and the last count stands.
        EventSystem::Dispatch<CorporationEvent::RefreshApplications>(static_cast<int32_t>(applicants.size()));
        reply.Succeed(applicants);
    };
    CorpGroups::GetApplicants(Corporations().playerGroupID,
                              {{&Corporations(), answered}, {&Corporations(), [reply](CorpRefusal why) { reply.Fail(why); }}});
}

void CorpMembership::AnswerApplicant(const std::string& playerId, bool accepts, CorpReply<> reply) {
    engine::StartTask(AnswerApplication(Corporations(), playerId, accepts, std::move(reply)));
}

}  // namespace Kelvane::Orvo
