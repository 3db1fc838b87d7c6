#include "game/Corporations/CorpMembership.h"

#include <algorithm>

#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Corporations/Chat/ChatSystem.h"
#include "game/Corporations/CorpGroups.h"
#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/CorpSearchIndex.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Donations/CardDonations.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

MaybeRefused CorpMembership::WhyNotFound() {
    NOT_BUILT_YET("");
    return {};
}
MaybeRefused CorpMembership::WhyNotJoin(const CorpData&, int32_t) {
    NOT_BUILT_YET("");
    return {};
}
MaybeRefused CorpMembership::WhyNotInvite() {
    NOT_BUILT_YET("");
    return {};
}
MaybeRefused CorpMembership::WhyNotPromote(const MemberData&) {
    NOT_BUILT_YET("");
    return {};
}
MaybeRefused CorpMembership::WhyNotDemote(const MemberData&) {
    NOT_BUILT_YET("");
    return {};
}
MaybeRefused CorpMembership::WhyNotFire(const MemberData&) {
    NOT_BUILT_YET("");
    return {};
}
void CorpMembership::Load(const std::string&, CorpReply<const CorporationPointer&>) { NOT_BUILT_YET(""); }
void CorpMembership::LoadOwn(CorpReply<const CorporationPointer&>) { NOT_BUILT_YET(""); }
void CorpMembership::GetInvitations(CorpReply<const std::vector<CorporationPointer>&>) { NOT_BUILT_YET(""); }
void CorpMembership::GetOwnApplications(CorpReply<const std::vector<GroupApplicationData>&>) { NOT_BUILT_YET(""); }

namespace {

// A question to the backend that a task waits for.
template <class Success = void>
using Question = Coroutine<Success, CorpRefusal>;

template <class Success>
CorpRefusal WhyFailed(const Question<Success>& question) {
    return question.HasThrown() ? CorpRefusal::NoAnswer : question.FailureResult();
}

std::string Player() { return SocialPlatformsManager::GetPlayerPlayfabId(); }

engine::Task<> FoundCorporation(CorpData data, std::shared_ptr<Deposit> payment, CorpReply<> reply) {
    const auto create = [&](auto done, auto failed) { CorpGroups::Create(data.CorpName, {done, failed}); };
    Question<std::string> creation(create);
    co_await creation;
    if (!creation.HasSucceeded() && WhyFailed(creation) == CorpRefusal::NoAnswer) {
        creation = Question<std::string>(create);  // if only the answer was lost, the backend tells the same group again
        co_await creation;
    }
    if (!creation.HasSucceeded()) co_return reply.Fail(WhyFailed(creation));
    const std::string groupId = creation.SuccessResult();

    // Side by side; a corporation without one of them is none.
    Question<> role([&](auto done, auto failed) { CorpGroups::CreateRole(groupId, "VP", {done, failed}); });
    Question<> object([&](auto done, auto failed) {
        CorpGroups::SetObject(groupId, CorpData::KEY, engine::WriteRecord(data), {done, failed});
    });
    co_await role;
    co_await object;
    if (!role.HasSucceeded() || !object.HasSucceeded()) {
        CorpGroups::Delete(groupId);
        co_return reply.Fail(WhyFailed(role.HasSucceeded() ? object : role));
    }

    payment->Pay();
    CorpSearchIndex::Create(groupId, data);
    CorporationManager::Instance()->SetGroupId(groupId,
                                               true);  // chat and challenge follow
    reply.Succeed();
}

engine::Task<> JoinCorporation(std::string groupId, CorpReply<CorpMembership::Joined> reply) {
    const CorpDetailsData details = CorporationManager::Instance()->Rules().details;
    Question<bool> joining([&](auto done, auto failed) {
        CorpGroups::Join(groupId, details.maxNumMembers, details.applicationExpiration, {done, failed});
    });
    co_await joining;
    if (!joining.HasSucceeded()) {
        if (WhyFailed(joining) == CorpRefusal::NoAnswer) CorporationManager::Instance()->RefreshGroupId({}, true);
        co_return reply.Fail(WhyFailed(joining));
    }
    if (!joining.SuccessResult()) co_return reply.Succeed(CorpMembership::Joined::Applied);
    CorporationManager::Instance()->SetGroupId(groupId);
    reply.Succeed(CorpMembership::Joined::AsMember);
}

engine::Task<> LeaveCorporation(CorpReply<> reply) {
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
    if (!isLast && own->RoleOf(Player()) == CorpRoles::CEO && own->CountOf(CorpRoles::CEO) < 2)
        co_return reply.Fail(CorpRefusal::SuccessorNeeded);

    if (ChatSystem* const chat = ChatSystem::Instance(); chat && !isLast)
        chat->TellWhoLeft(SocialPlatformsManager::Instance()->GetPlayerName());
    Question<> leaving([&](auto done, auto failed) {
        if (isLast)
            CorpGroups::Delete(own->groupId, {done, failed});
        else
            CorpGroups::RemoveMember(own->groupId, Player(), {done, failed});
    });
    co_await leaving;
    if (!leaving.HasSucceeded()) {
        // Perhaps only the answer was lost: then the manager finds out.
        CorporationManager::Instance()->RefreshGroupId({}, true);
        co_return reply.Fail(WhyFailed(leaving));
    }
    if (isLast)
        CorpSearchIndex::Delete(own->groupId);
    else
        CorpSearchIndex::RemoveMember(own->groupId, Player());
    CorporationManager::Instance()->SetGroupId("");
    reply.Succeed();
}

engine::Task<> HandOverCorporation(MemberData successor, CorpReply<> reply) {
    if (successor.roleID != CorpRoles::CEO) {
        Question<> promotion([&](auto done, auto failed) { CorpGroups::ChangeRole(successor, CorpRoles::CEO, {done, failed}); });
        co_await promotion;
        if (!promotion.HasSucceeded()) co_return reply.Fail(WhyFailed(promotion));
    }
    auto leaving = LeaveCorporation(std::move(reply));  // with a second CEO there, the first may go
    co_await leaving;
}

}  // namespace

void CorpMembership::Found(const CorpData& data, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotFound()) return reply.Fail(*why);
    const CorpDetailsData& details = CorporationManager::Instance()->Rules().details;
    auto payment = Wallet::Instance()->SetAside({{details.currencyToCreate, static_cast<uint64_t>(std::max(0, details.costToCreate))}});
    if (!payment) return reply.Fail(CorpRefusal::NotEnoughCurrency);
    engine::StartTask(FoundCorporation(data, std::move(payment), std::move(reply)));
}

void CorpMembership::Join(const std::string& groupId, CorpReply<Joined> reply) {
    engine::StartTask(JoinCorporation(groupId, std::move(reply)));
}

void CorpMembership::Leave(CorpReply<> reply) { engine::StartTask(LeaveCorporation(std::move(reply))); }

void CorpMembership::HandOverAndLeave(const MemberData& successor, CorpReply<> reply) {
    engine::StartTask(HandOverCorporation(successor, std::move(reply)));
}

void CorpMembership::AcceptInvitation(const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::RefuseInvitation(const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::CancelApplication(const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::Edit(const CorpData&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::Promote(const MemberData&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::Demote(const MemberData&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::Fire(const MemberData&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::Invite(const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::GetInvited(CorpReply<const std::vector<CorpInvitationData>&>) { NOT_BUILT_YET(""); }
void CorpMembership::GetApplicants(CorpReply<const std::vector<PlayfabApplicationData>&>) { NOT_BUILT_YET(""); }
void CorpMembership::AnswerApplicant(const std::string&, bool, CorpReply<>) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
