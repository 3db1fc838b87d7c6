#include "game/Corporations/CorpMembership.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Backend/UserDataCache.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/Chat/ChatSystem.h"
#include "game/Corporations/CorpGroups.h"
#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/CorpSearchIndex.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/Corporations/Donations/CardDonations.h"
#include "game/Player/CachedStatisticsInformation.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/Compression.h"
#include "game/Social/Friends/PlayfabIDTools.h"
#include "game/Social/Mailbox/MailboxMessageHandler.h"

namespace Kelvane::Orvo {

using Right = CorpRoles::Right;

static CorporationManager& Corporations() { return *CorporationManager::Instance(); }
static std::string Player() { return SocialPlatformsManager::GetPlayerPlayfabId(); }

// ---- What would stand in the way now

MaybeRefused CorpMembership::WhyNotJoin() {
    if (Corporations().IsMember()) return CorpRefusal::InCorporation;
    if (CachedStatisticsInformation::IsBannedFromAnyCorporation()) return CorpRefusal::Banned;
    return {};
}

MaybeRefused CorpMembership::WhyNotFound() {
    if (const MaybeRefused why = WhyNotJoin()) return why;
    if (CorpSearchIndex::GetPlayer().PlayerLevel < Corporations().Rules().details.corpCreationMinLevel)
        return CorpRefusal::LevelTooLowToFound;
    return {};
}

MaybeRefused CorpMembership::WhyNotJoin(const CorpData& data, int32_t memberCount) {
    if (const MaybeRefused why = WhyNotJoin()) return why;
    if (memberCount >= Corporations().Rules().details.maxNumMembers) return CorpRefusal::CorporationFull;
    const CorpMemberSearchData player = CorpSearchIndex::GetPlayer();
    const bool isWorthEnough = data.MinParkValue < 0 || player.ParkValue >= static_cast<uint64_t>(data.MinParkValue);
    if (!isWorthEnough || player.PlayerLevel < data.MinPlayerLevel) return CorpRefusal::UnderRequirements;
    return {};
}

MaybeRefused CorpMembership::WhyNotInvite() {
    const CorporationPointer& own = Corporations().Own();
    if (!own) return CorpRefusal::NotInCorporation;
    if (!CorpRoles::May(Corporations().OwnRole(), Right::Invite)) return CorpRefusal::NotAllowed;
    if (static_cast<int32_t>(own->members.size()) >= Corporations().Rules().details.maxNumMembers)
        return CorpRefusal::CorporationFullForInvitations;
    return {};
}

namespace {

// How a refusal by the tables is explained, by both ranks.
struct Explanation {
    const char *role, *target;  // none: any
    CorpRefusal refusal;
};
CorpRefusal Explain(const std::string& role, const std::string& target, std::initializer_list<Explanation> explanations) {
    for (const Explanation& one : explanations)
        if ((!one.role || role == one.role) && (!one.target || target == one.target)) return one.refusal;
    return CorpRefusal::NotAllowed;
}

constexpr const char *CEO = CorpRoles::CEO, *VP = CorpRoles::VICE_PRESIDENT, *MANAGER = CorpRoles::MANAGER;

}  // namespace

MaybeRefused CorpMembership::WhyNotPromote(const MemberData& member) {
    const std::string role = Corporations().OwnRole();
    if (!CorpRoles::May(role, Right::Promote, member.roleID))
        return Explain(
            role, member.roleID,
            {{MANAGER, nullptr, CorpRefusal::ManagerPromotes}, {VP, VP, CorpRefusal::PromoteOtherVP}, {VP, CEO, CorpRefusal::PromoteCEO}});
    if (member.roleID == MANAGER && Corporations().Own()->CountOf(VP) >= Corporations().Rules().details.numVP)
        return CorpRefusal::TooManyVPs;
    return {};
}

MaybeRefused CorpMembership::WhyNotDemote(const MemberData& member) {
    const std::string role = Corporations().OwnRole();
    if (CorpRoles::May(role, Right::Demote, member.roleID)) return {};
    return Explain(role, member.roleID,
                   {{MANAGER, nullptr, CorpRefusal::ManagerDemotes},
                    {nullptr, MANAGER, CorpRefusal::DemoteManager},
                    {VP, VP, CorpRefusal::DemoteOtherVP},
                    {VP, CEO, CorpRefusal::DemoteCEO}});
}

MaybeRefused CorpMembership::WhyNotFire(const MemberData& member) {
    const std::string role = Corporations().OwnRole();
    const engine::TimeSpan sinceLast = TimeManager::Instance().GetDateTime() - Corporations().lastFiringTime;
    if (role == VP && sinceLast < engine::TimeSpan::FromHours(Corporations().Rules().details.vpFiringCooldown))
        return CorpRefusal::FiredLately;
    if (CorpRoles::May(role, Right::Fire, member.roleID)) return {};
    return Explain(
        role, member.roleID,
        {{MANAGER, nullptr, CorpRefusal::ManagerFires}, {VP, VP, CorpRefusal::FireOtherVP}, {nullptr, CEO, CorpRefusal::FireCEO}});
}

// ---- Asking the backend. Each task is the manager's first of all: it ends with the login that it belongs to.

namespace {

// A question to the backend that a task waits for.
template <class Success = void>
using Question = Coroutine<Success, CorpRefusal>;

template <class Success>
CorpRefusal WhyFailed(const Question<Success>& question) {
    return question.HasThrown() ? CorpRefusal::NoAnswer : question.FailureResult();
}

// Asks once more when no answer came. If it was only the answer that was lost, the backend tells the same again: it does nothing twice.
template <class Success = void, class Start>
engine::Task<Question<Success>> AskTwice(Start start) {
    Question<Success> question(start);
    co_await question;
    if (question.HasSucceeded() || WhyFailed(question) != CorpRefusal::NoAnswer) co_return question;
    question = Question<Success>(start);
    co_await question;
    co_return question;
}

engine::PerRun<std::weak_ptr<Deposit>> foundingPayment;  // while a corporation is founded

// ---- Looking

void CacheMembersData(const Corporation& corporation, const GroupMembersUserDataResult& told) {
    for (const MemberData& member : corporation.members) {
        const std::string* const text = told.Find(member.playfabID, PlayerBasicInfo::PLAYER_BASIC_INFO_KEY_PLAYFAB);
        const auto record = engine::Make<PlayerBasicInfoSaveData>();
        if (text && record->FromJson(Compression::DecompressSaveFileString(*text))) UserDataCache::Add(member.playfabID, record);
    }
}

engine::Task<> LoadCorporation(CorporationManager&, std::string groupId, CorpReply<const CorporationPointer&> reply) {
    const bool isOwn = groupId == Corporations().playerGroupID;
    Question<std::string> object([&](auto done, auto failed) { CorpGroups::GetObject(groupId, CorpData::KEY, {done, failed}); });
    Question<std::vector<MemberData>> list([&](auto done, auto failed) { CorpGroups::GetMembers(groupId, {done, failed}); });
    Question<GroupMembersUserDataResult> told([&](auto done, auto failed) {  // only members may ask for it at once
        if (isOwn) CorpGroups::GetMembersData(groupId, {PlayerBasicInfo::PLAYER_BASIC_INFO_KEY_PLAYFAB}, {done, failed});
    });
    co_await object;
    co_await list;
    co_await told;
    if (!object.HasSucceeded()) co_return reply.Fail(WhyFailed(object));
    if (!list.HasSucceeded()) co_return reply.Fail(WhyFailed(list));

    const auto corporation = engine::Make<Corporation>();
    corporation->groupId = groupId;
    if (!object.SuccessResult().empty())
        engine::ReadRecord(object.SuccessResult(), corporation->data);  // who can't tell of itself is there all the same
    corporation->members = list.SuccessResult();
    std::ranges::stable_sort(corporation->members, {}, [](const MemberData& member) { return CorpRoles::GetRoleAsValue(member.roleID); });
    if (told.HasSucceeded()) CacheMembersData(*corporation, told.SuccessResult());
    if (isOwn && !corporation->Find(Player())) Corporations().RefreshGroupId({}, true);  // sent away meanwhile
    if (isOwn && object.SuccessResult().empty() && corporation->members.size() == 1 && foundingPayment->expired()) {
        // Its founding was cut off before it had a name, and nobody has paid for it.
        CorpGroups::Delete(groupId);
        Corporations().SetGroupId("");
        co_return reply.Succeed(CorporationPointer());
    }
    Corporations().SetOwn(corporation);
    reply.Succeed(corporation);
}

engine::Task<> LoadInvitations(CorporationManager&, CorpReply<const std::vector<CorporationPointer>&> reply) {
    Question<std::vector<std::string>> groups([](auto done, auto failed) { CorpGroups::GetOwnInvitations({done, failed}); });
    co_await groups;
    if (!groups.HasSucceeded()) co_return reply.Fail(WhyFailed(groups));
    std::vector<Question<CorporationPointer>> loading;
    for (const std::string& groupId : groups.SuccessResult())
        loading.emplace_back([&](auto done, auto failed) { CorpMembership::Load(groupId, {done, failed}); });
    std::vector<CorporationPointer> invitations;
    for (const auto& one : loading) {
        co_await one;
        if (one.HasSucceeded()) invitations.push_back(one.SuccessResult());  // one that can't be read is left out
    }
    reply.Succeed(invitations);
}

}  // namespace

void CorpMembership::Load(const std::string& groupId, CorpReply<const CorporationPointer&> reply) {
    engine::StartTask(LoadCorporation(Corporations(), groupId, std::move(reply)));
}

void CorpMembership::LoadOwn(CorpReply<const CorporationPointer&> reply) {
    const auto load = [reply](const std::string& groupId) { groupId.empty() ? reply.Succeed(CorporationPointer()) : Load(groupId, reply); };
    Corporations().RefreshGroupId({&Corporations(), load}, true);
}

void CorpMembership::GetInvitations(CorpReply<const std::vector<CorporationPointer>&> reply) {
    engine::StartTask(LoadInvitations(Corporations(), std::move(reply)));
}

void CorpMembership::GetOwnApplications(CorpReply<const std::vector<GroupApplicationData>&> reply) {
    CorpGroups::GetOwnApplications(std::move(reply));
}

// ---- Coming

namespace {

void ReportFounding(const CorpData& data, const std::string& groupId, MaybeRefused why) {
    AnalyticsEvent::SendCorporationEvent("corpCreation", {{"corpID", groupId},
                                                          {"corpCreateSuccess", !why},
                                                          {"corpNameAlreadyTaken", why == CorpRefusal::NameTaken},
                                                          {"corpParamInviteOnly", data.IsInviteOnly},
                                                          {"corpParamRequirementLevel", data.MinPlayerLevel},
                                                          {"corpParamRequirementCompanyValue", data.MinParkValue},
                                                          {"corpParamLogoBackground", data.CorpLogoBG},
                                                          {"corpParamLogoImage", data.CorpLogoImage},
                                                          {"corpParamLogoTopper", data.CorpLogoTopper}});
}

engine::Task<> FoundCorporation(CorporationManager&, CorpData data, std::shared_ptr<Deposit> payment, CorpReply<> reply) {
    const auto fail = [&](CorpRefusal why) {
        ReportFounding(data, "", why);
        reply.Fail(why);
    };
    auto creating = AskTwice<std::string>([&](auto done, auto failed) { CorpGroups::Create(data.CorpName, {done, failed}); });
    const auto creation = co_await creating;
    if (!creation.HasSucceeded()) co_return fail(WhyFailed(creation));
    const std::string groupId = creation.SuccessResult();

    // A corporation without one of these is none.
    auto makingRole = AskTwice([&](auto done, auto failed) { CorpGroups::CreateRole(groupId, "VP", {done, failed}); });
    auto describing = AskTwice([&](auto done, auto failed) {
        CorpGroups::SetObject(groupId, CorpData::KEY, engine::WriteRecord(data), {done, failed});
    });
    auto step = co_await makingRole;
    if (step.HasSucceeded()) step = co_await describing;
    if (!step.HasSucceeded()) {
        CorpGroups::Delete(groupId);
        co_return fail(WhyFailed(step));
    }

    payment->Pay();
    CorpSearchIndex::Create(groupId, data);
    Corporations().SetGroupId(groupId, true);  // chat and challenge follow
    ReportFounding(data, groupId, {});
    reply.Succeed();
}

engine::Task<> JoinCorporation(CorporationManager&, std::string groupId, CorpReply<CorpMembership::Joined> reply) {
    const CorpDetailsData details = Corporations().Rules().details;
    auto asking = AskTwice<bool>([&](auto done, auto failed) {
        CorpGroups::Join(groupId, details.maxNumMembers, details.applicationExpiration, {done, failed});
    });
    const auto joining = co_await asking;
    if (!joining.HasSucceeded()) {
        if (WhyFailed(joining) == CorpRefusal::NoAnswer) Corporations().RefreshGroupId({}, true);  // perhaps he is in it, or in another one
        co_return reply.Fail(WhyFailed(joining));
    }
    if (!joining.SuccessResult()) co_return reply.Succeed(CorpMembership::Joined::Applied);
    Corporations().SetGroupId(groupId);
    reply.Succeed(CorpMembership::Joined::AsMember);
}

// ---- Leaving

engine::Task<> LeaveCorporation(CorporationManager&, CorpReply<> reply) {
    // Only members may give cards, or mail them.
    CardDonations::Instance().Send();
    co_await engine::Until([] { return !CardDonations::Instance().IsSending(); });
    // Somebody may have joined, or risen, since the page was loaded.
    Question<CorporationPointer> load([](auto done, auto failed) { CorpMembership::LoadOwn({done, failed}); });
    co_await load;
    if (!load.HasSucceeded()) co_return reply.Fail(WhyFailed(load));
    const CorporationPointer own = load.SuccessResult();
    if (!own) co_return reply.Fail(CorpRefusal::NotInCorporation);
    const bool isLast = own->members.size() < 2;
    if (!isLast && own->RoleOf(Player()) == CEO && own->CountOf(CEO) < 2) co_return reply.Fail(CorpRefusal::SuccessorNeeded);

    if (ChatSystem* const chat = ChatSystem::Instance(); chat && !isLast)
        chat->TellWhoLeft(SocialPlatformsManager::Instance()->GetPlayerName());
    AnalyticsEvent::SendCorporationEvent("corpLeft", {{"corpSize", static_cast<int32_t>(own->members.size()) - 1}});
    auto asking = AskTwice([&](auto done, auto failed) {
        if (isLast)
            CorpGroups::Delete(own->groupId, {done, failed});
        else
            CorpGroups::RemoveMember(own->groupId, Player(), {done, failed});
    });
    const auto leaving = co_await asking;
    if (!leaving.HasSucceeded()) {
        Corporations().RefreshGroupId({}, true);
        co_return reply.Fail(WhyFailed(leaving));
    }
    if (isLast)
        CorpSearchIndex::Delete(own->groupId);
    else
        CorpSearchIndex::RemoveMember(own->groupId, Player());
    Corporations().SetGroupId("");
    reply.Succeed();
}

// ---- Ranks

std::string NameOf(const std::string& playerId) {
    const auto record = UserDataCache::GetUserDataFromCache(playerId);
    return record && !record->playerName.empty() ? PlayerNicknameHandler::RemoveRandomIDFromNickname(record->playerName) : playerId;
}

void ReportRank(const MemberData& member, MaybeRefused why) {
    const auto record = UserDataCache::GetUserDataFromCache(member.playfabID);
    AnalyticsEvent::SendCorporationEvent("corpChangePlayerRole", {{"otherPlayerLevel", record ? record->playerLevel : 0},
                                                                  {"otherPlayerParkValue", record ? record->GetParkValue() : 0},
                                                                  {"previousPlayerCorpRole", member.roleID},
                                                                  {"errorMessage", why ? engine::ToText(*why) : std::string()}});
}

// The loaded corporation with one member changed; with none he has gone.
void ReplaceMember(const std::string& playerId, const MemberData* changed) {
    if (!Corporations().Own()) return;
    const auto corporation = engine::Make<Corporation>(*Corporations().Own());
    std::erase_if(corporation->members, [&](const MemberData& member) { return member.playfabID == playerId; });
    if (changed) corporation->members.push_back(*changed);
    std::ranges::stable_sort(corporation->members, {}, [](const MemberData& member) { return CorpRoles::GetRoleAsValue(member.roleID); });
    Corporations().SetOwn(corporation);
}

// Answers why it could not be.
engine::Task<MaybeRefused> ChangeRole(CorporationManager&, MemberData member, std::string role) {
    auto asking = AskTwice([&](auto done, auto failed) { CorpGroups::ChangeRole(member, role, {done, failed}); });
    const auto change = co_await asking;
    const MaybeRefused why = change.HasSucceeded() ? MaybeRefused() : WhyFailed(change);
    ReportRank(member, why);
    if (why) {
        CorpMembership::LoadOwn({});  // somebody else may have changed it
        co_return why;
    }
    member.roleID = role;
    ReplaceMember(member.playfabID, &member);
    co_return MaybeRefused();
}

// The others read it in the chat, the member in a letter.
void TellOfNewRank(const MemberData& member, const std::string& role) {
    const bool isPromoted = CorpRoles::GetRoleAsValue(role) < CorpRoles::GetRoleAsValue(member.roleID);
    const CorpData data = Corporations().Own() ? Corporations().Own()->data : CorpData();
    if (ChatSystem* const chat = ChatSystem::Instance()) chat->TellOfNewRank(NameOf(member.playfabID), role, isPromoted);
    (isPromoted ? MailboxMessageHandler::SendPromoteMessage : MailboxMessageHandler::SendDemoteMessage)(member.playfabID, member.groupID,
                                                                                                        data, role);
}

engine::Task<> GiveRole(CorporationManager&, MemberData member, std::string role, CorpReply<> reply) {
    auto changing = ChangeRole(Corporations(), member, role);
    if (const MaybeRefused why = co_await changing) co_return reply.Fail(*why);
    TellOfNewRank(member, role);
    const CorporationPointer own = Corporations().Own();
    if (const MemberData* const player = role == CEO && own ? own->Find(Player()) : nullptr) {
        auto steppingDown =
            ChangeRole(Corporations(), *player, CorpRoles::GetPrevRole(CEO));  // if that fails there are two, and either may leave
        if (const MaybeRefused why = co_await steppingDown) co_return reply.Fail(*why);
    }
    reply.Succeed();
}

engine::Task<> HandOverCorporation(CorporationManager&, MemberData successor, CorpReply<> reply) {
    if (successor.roleID != CEO) {
        auto changing = ChangeRole(Corporations(), successor, CEO);
        if (const MaybeRefused why = co_await changing) co_return reply.Fail(*why);
        TellOfNewRank(successor, CEO);
    }
    auto leaving = LeaveCorporation(Corporations(), std::move(reply));  // with a second CEO there, the first may go
    co_await leaving;
}

engine::Task<> FireMember(CorporationManager&, MemberData member, CorpReply<> reply) {
    const CorpData data = Corporations().Own()->data;
    auto asking = AskTwice([&](auto done, auto failed) { CorpGroups::RemoveMember(member.groupID, member.playfabID, {done, failed}); });
    const auto removal = co_await asking;
    const MaybeRefused why = removal.HasSucceeded() ? MaybeRefused() : WhyFailed(removal);
    ReportRank(member, why);
    if (why) {
        CorpMembership::LoadOwn({});
        co_return reply.Fail(*why);
    }
    Corporations().lastFiringTime = TimeManager::Instance().GetDateTime();
    Corporations().Save();
    CorpSearchIndex::RemoveMember(member.groupID, member.playfabID);
    if (ChatSystem* const chat = ChatSystem::Instance()) chat->TellWhoLeft(NameOf(member.playfabID));
    MailboxMessageHandler::SendFireMessage(member.playfabID, member.groupID, data);
    ReplaceMember(member.playfabID, nullptr);
    reply.Succeed();
}

// ---- Editing

void ReportEdit(const CorpData& before, const CorpData& now, bool hasSucceeded) {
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
        CorpGroups::SetObject(own->groupId, CorpData::KEY, engine::WriteRecord(data), {done, failed});
    });
    MaybeRefused why;
    if (data.CorpName != own->data.CorpName)
        if (const auto step = co_await renaming; !step.HasSucceeded()) why = WhyFailed(step);
    if (!why)
        if (const auto step = co_await describing; !step.HasSucceeded()) why = WhyFailed(step);
    ReportEdit(own->data, data, !why);
    if (why) co_return reply.Fail(*why);
    CorpSearchIndex::Change(own->groupId, data);
    const auto edited = engine::Make<Corporation>(Corporations().Own() ? *Corporations().Own() : *own);
    edited->data = data;
    Corporations().SetOwn(edited);
    reply.Succeed();
}

// ---- Invitations and applications

void ReportInvitation(const std::string& playerId, MaybeRefused why) {
    const auto record = UserDataCache::GetUserDataFromCache(playerId);
    AnalyticsEvent::SendCorporationEvent("corpInvitationSent", {{"otherPlayerLevel", record ? record->playerLevel : 0},
                                                                {"otherPlayerParkValue", record ? record->GetParkValue() : 0},
                                                                {"errorMessage", why ? engine::ToText(*why) : std::string()}});
}

// Answers why the player can't be invited.
engine::Task<MaybeRefused> TryToInvite(CorporationManager&, CorporationPointer own, std::string playerId) {
    if (playerId.empty()) co_return CorpRefusal::NoFriendCode;
    if (own->Find(playerId)) co_return CorpRefusal::AlreadyMember;
    Question<std::vector<CorpInvitationData>> invited([](auto done, auto failed) { CorpMembership::GetInvited({done, failed}); });
    co_await invited;
    if (!invited.HasSucceeded()) co_return WhyFailed(invited);
    if (std::ranges::count(invited.SuccessResult(), playerId, &CorpInvitationData::playerPlayfabID) > 0)
        co_return CorpRefusal::AlreadyInvited;

    struct Known {
        std::string id;
        UserDataCache::Record record;
    };
    Coroutine<Known, ServerError> knowing([&](auto done, auto failed) { UserDataCache::FetchUserData(playerId, done, failed); });
    co_await knowing;
    if (!knowing.HasSucceeded())
        co_return knowing.HasThrown() || knowing.FailureResult() != ServerError::CouldNotGetEntryError ? CorpRefusal::UnknownPlayer
                                                                                                       : CorpRefusal::PlayerWithoutRecord;
    auto asking = AskTwice([&](auto done, auto failed) { CorpGroups::Invite(own->groupId, playerId, {done, failed}); });
    const auto invitation = co_await asking;
    co_return invitation.HasSucceeded() ? MaybeRefused() : WhyFailed(invitation);
}

engine::Task<> InvitePlayer(CorporationManager&, CorporationPointer own, std::string playerId, CorpReply<> reply) {
    auto inviting = TryToInvite(Corporations(), own, playerId);
    const MaybeRefused why = co_await inviting;
    ReportInvitation(playerId, why);
    if (why) co_return reply.Fail(*why);
    MailboxMessageHandler::SendInviteToCorpMessage(playerId, own->groupId, own->data);
    reply.Succeed();
}

engine::Task<> AcceptOwnInvitation(CorporationManager&, std::string groupId, CorpReply<> reply) {
    auto asking = AskTwice([&](auto done, auto failed) { CorpGroups::AcceptInvitation(groupId, {done, failed}); });
    const auto acceptance = co_await asking;
    const MaybeRefused why = acceptance.HasSucceeded() ? MaybeRefused() : WhyFailed(acceptance);
    AnalyticsEvent::SendCorporationEvent(
        "corpInvitationReplied",
        {{"corpID", groupId}, {"consentRequestResponse", "Accepted"}, {"errorMessage", why ? engine::ToText(*why) : std::string()}});
    if (why) {
        if (*why == CorpRefusal::NoAnswer) Corporations().RefreshGroupId({}, true);
        co_return reply.Fail(*why);
    }
    Corporations().SetGroupId(groupId);
    reply.Succeed();
}

engine::Task<> AnswerApplication(CorporationManager&, std::string playerId, bool accepts, CorpReply<> reply) {
    const std::string groupId = Corporations().playerGroupID;
    auto asking = AskTwice([&](auto done, auto failed) {
        (accepts ? CorpGroups::AcceptApplicant : CorpGroups::RemoveApplication)(groupId, playerId, {done, failed});
    });
    const auto answer = co_await asking;
    CorpMembership::GetApplicants({});  // who waits now
    if (!answer.HasSucceeded()) co_return reply.Fail(WhyFailed(answer));
    const CorpData data = Corporations().Own() ? Corporations().Own()->data : CorpData();
    (accepts ? MailboxMessageHandler::SendApplicationAcceptedMessage : MailboxMessageHandler::SendApplicationRejectedMessage)(
        playerId, groupId, data);
    if (accepts) CorpMembership::LoadOwn({});
    reply.Succeed();
}

}  // namespace

void CorpMembership::Found(const CorpData& data, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotFound()) return reply.Fail(*why);
    const CorpDetailsData& details = Corporations().Rules().details;
    auto payment = Wallet::Instance()->SetAside({{details.currencyToCreate, static_cast<uint64_t>(std::max(0, details.costToCreate))}});
    if (!payment) return reply.Fail(CorpRefusal::NotEnoughCurrency);
    foundingPayment = payment;
    engine::StartTask(FoundCorporation(Corporations(), data, std::move(payment), std::move(reply)));
}

void CorpMembership::Join(const std::string& groupId, CorpReply<Joined> reply) {
    if (const MaybeRefused why = WhyNotJoin()) return reply.Fail(*why);
    engine::StartTask(JoinCorporation(Corporations(), groupId, std::move(reply)));
}

void CorpMembership::AcceptInvitation(const std::string& groupId, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotJoin()) return reply.Fail(*why);
    engine::StartTask(AcceptOwnInvitation(Corporations(), groupId, std::move(reply)));
}

void CorpMembership::RefuseInvitation(const std::string& groupId, CorpReply<> reply) {
    // One that is gone already is refused, too.
    const auto failed = [reply](CorpRefusal why) { why == CorpRefusal::InvitationGone ? reply.Succeed() : reply.Fail(why); };
    CorpGroups::RemoveInvitation(groupId, Player(), {{&Corporations(), [reply] { reply.Succeed(); }}, {&Corporations(), failed}});
}

void CorpMembership::CancelApplication(const std::string& groupId, CorpReply<> reply) {
    CorpGroups::RemoveApplication(groupId, Player(), std::move(reply));
}

void CorpMembership::Leave(CorpReply<> reply) { engine::StartTask(LeaveCorporation(Corporations(), std::move(reply))); }

void CorpMembership::HandOverAndLeave(const MemberData& successor, CorpReply<> reply) {
    engine::StartTask(HandOverCorporation(Corporations(), successor, std::move(reply)));
}

void CorpMembership::Edit(const CorpData& data, CorpReply<> reply) {
    if (!CorpRoles::May(Corporations().OwnRole(), Right::EditCorpInfo)) return reply.Fail(CorpRefusal::NotAllowed);
    engine::StartTask(EditCorporation(Corporations(), Corporations().Own(), data, std::move(reply)));
}

void CorpMembership::Promote(const MemberData& member, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotPromote(member)) return reply.Fail(*why);
    engine::StartTask(GiveRole(Corporations(), member, CorpRoles::GetNextRole(member.roleID), std::move(reply)));
}
void CorpMembership::Demote(const MemberData& member, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotDemote(member)) return reply.Fail(*why);
    engine::StartTask(GiveRole(Corporations(), member, CorpRoles::GetPrevRole(member.roleID), std::move(reply)));
}
void CorpMembership::Fire(const MemberData& member, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotFire(member)) return reply.Fail(*why);
    engine::StartTask(FireMember(Corporations(), member, std::move(reply)));
}

void CorpMembership::Invite(const std::string& playerId, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotInvite()) return reply.Fail(*why);
    engine::StartTask(InvitePlayer(Corporations(), Corporations().Own(), PlayfabIDTools::GetCleanPlayfabID(playerId), std::move(reply)));
}

void CorpMembership::GetInvited(CorpReply<const std::vector<CorpInvitationData>&> reply) {
    CorpGroups::GetInvited(Corporations().playerGroupID, std::move(reply));
}

void CorpMembership::GetApplicants(CorpReply<const std::vector<PlayfabApplicationData>&> reply) {
    const auto answered = [reply](const std::vector<PlayfabApplicationData>& applicants) {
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
