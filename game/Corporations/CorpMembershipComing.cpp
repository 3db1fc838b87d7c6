// Coming into corporations that are there already, and leaving them.
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Corporations/Chat/ChatSystem.h"
#include "game/Corporations/CorpGroups.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorpQuestions.h"
#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/CorpSearchIndex.h"
#include "game/Corporations/Donations/CardDonations.h"

namespace Kelvane::Orvo {
namespace {

// Tells also whom the corporation lets in, which only its page knows.
void ReportAnswer(const std::string& groupId, const char* answer, const MaybeRefused& why = {}) {
    // Built before the load starts and kept by copy in the callback, since the arguments are
    // references that may be gone when the page arrives. Without a refusal the error text is
    // empty.
    const AnalyticsPayload told{{"corpID", groupId}, {"consentRequestResponse", answer}, {"errorMessage", DescribeRefusal(why)}};
    const auto send = [told](const CorporationPointer& corporation) {
        AnalyticsPayload payload = told;
        if (corporation) AnalyticsEvent::AddCorporation(payload, *corporation);
        AnalyticsEvent::SendCorporationEvent("corpInvitationReplied", std::move(payload));
    };
    // The event waits for the page but doesn't depend on it: when loading fails, it goes out with
    // the same answer, only without what AddCorporation would add.
    CorpMembership::Load(groupId, {{&Corporations(), send}, {&Corporations(), [send](CorpRefusal) { send(nullptr); }}});
}

engine::Task<> JoinCorporation(CorporationManager&, std::string groupId, CorpReply<CorpMembership::Joined> reply) {
    const CorpDetailsData details = Corporations().Rules().details;
    // The lambda holds groupId and details by reference. Both live in this task, which waits for
    // the answer, so a second asking uses the same values as the first.
    auto asking = AskTwice<bool>([&](auto done, auto failed) {
        CorpGroups::Join(groupId, details.maxNumMembers, details.applicationExpiration, {done, failed});
    });
    const auto joining = co_await asking;
    if (!joining.HasSucceeded()) {
        if (WhyFailed(joining) == CorpRefusal::NoAnswer) Corporations().RefreshGroupId({}, true);  // perhaps he is in it, or in another one
        co_return reply.Fail(WhyFailed(joining));
    }
    // Success has two meanings here: true is a new member, false an application that now waits.
    // For the latter the group id stays as it was and no answer is reported.
    if (!joining.SuccessResult()) co_return reply.Succeed(CorpMembership::Joined::Applied);
    Corporations().SetGroupId(groupId);
    ReportAnswer(groupId, "Accepted");
    reply.Succeed(CorpMembership::Joined::AsMember);
}

engine::Task<> AcceptOwnInvitation(CorporationManager&, std::string groupId, CorpReply<> reply) {
    auto asking = AskTwice([&](auto done, auto failed) { CorpGroups::AcceptInvitation(groupId, {done, failed}); });
    const auto acceptance = co_await asking;
    const MaybeRefused why = WhyNotDone(acceptance);
    if (why) {
        // Unlike a failed joining, a failed acceptance is reported too, with its reason.
        ReportAnswer(groupId, "Accepted", why);
        if (*why == CorpRefusal::NoAnswer) Corporations().RefreshGroupId({}, true);
        co_return reply.Fail(*why);
    }
    Corporations().SetGroupId(groupId);
    ReportAnswer(groupId, "Accepted");
    reply.Succeed();
}

// The order matters: cards go out while the player still is a member, then a fresh load decides
// whether he may go and how. The loaded copy is kept to the end, because the index and the event
// need it after the backend has let him go.
engine::Task<> LeaveCorporation(CorporationManager&, CorpReply<> reply) {
    // Only members may give cards, or mail them.
    CardDonations::Instance().Send();
    co_await engine::Until([] { return !CardDonations::Instance().IsSending(); });
    // Somebody may have joined, or risen, since the page was loaded.
    auto loading = AskTwice<CorporationPointer>([](auto done, auto failed) { CorpMembership::LoadOwn({done, failed}); });
    const auto load = co_await loading;
    if (!load.HasSucceeded()) co_return reply.Fail(WhyFailed(load));
    const CorporationPointer own = load.SuccessResult();
    if (!own) co_return reply.Fail(CorpRefusal::NotInCorporation);
    // A lone member dissolves the corporation, even as CEO. With a CEO and one other there are 2
    // members and 1 CEO, so a successor is needed; with 2 CEOs either may leave.
    const bool isLast = own->members.size() < 2;
    if (!isLast && own->RoleOf(Player()) == CorpRoles::CEO && own->CountOf(CorpRoles::CEO) < 2)
        co_return reply.Fail(CorpRefusal::SuccessorNeeded);

    if (ChatSystem* const chat = ChatSystem::Instance(); chat && !isLast)
        chat->TellWhoLeft(SocialPlatformsManager::Instance()->GetPlayerName());
    auto asking = AskTwice([&](auto done, auto failed) {
        if (isLast)
            CorpGroups::Delete(own->groupId, {done, failed});
        else
            CorpGroups::RemoveMember(own->groupId, Player(), {done, failed});
    });
    const auto leaving = co_await asking;
    ReportDeed(OnlineCall::LeaveGroup, WhyNotDone(leaving), own->groupId);
    if (!leaving.HasSucceeded()) {
        // After any failure, not just silence, the group id is asked anew, as he may be out
        // already.
        Corporations().RefreshGroupId({}, true);
        co_return reply.Fail(WhyFailed(leaving));
    }
    if (isLast)
        CorpSearchIndex::Delete(own->groupId);
    else
        CorpSearchIndex::RemoveMember(own->groupId, Player());
    // Counts those who stay: 5 members give 4, and the last one gives 0.
    AnalyticsPayload left{{"corpSize", static_cast<int32_t>(own->members.size()) - 1}};
    AnalyticsEvent::AddCorporation(left, *own);
    AnalyticsEvent::SendCorporationEvent("corpLeft", std::move(left));
    Corporations().SetGroupId("");
    reply.Succeed();
}

}  // namespace

void CorpMembership::Join(const std::string& groupId, CorpReply<Joined> reply) {
    // What is known beforehand is answered within this call; all else is answered by the task.
    if (const MaybeRefused why = WhyNotJoin()) return reply.Fail(*why);
    // The task has its own copy of groupId, as the caller's may be gone when it goes on.
    engine::StartTask(JoinCorporation(Corporations(), groupId, std::move(reply)));
}

void CorpMembership::AcceptInvitation(const std::string& groupId, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotJoin()) return reply.Fail(*why);
    engine::StartTask(AcceptOwnInvitation(Corporations(), groupId, std::move(reply)));
}

void CorpMembership::RefuseInvitation(const std::string& groupId, CorpReply<> reply) {
    const auto refused = [reply, groupId] {
        ReportAnswer(groupId, "Refused");
        reply.Succeed();
    };
    // Asked only once, without AskTwice. An invitation that no longer exists counts as success and
    // is reported without an error.
    const auto failed = [reply, groupId, refused](CorpRefusal why) {
        if (why == CorpRefusal::InvitationGone) return refused();  // that is refused, too
        ReportAnswer(groupId, "Refused", why);
        reply.Fail(why);
    };
    CorpGroups::RemoveInvitation(groupId, Player(), {{&Corporations(), refused}, {&Corporations(), failed}});
}

void CorpMembership::CancelApplication(const std::string& groupId, CorpReply<> reply) {
    CorpGroups::RemoveApplication(groupId, Player(), std::move(reply));
}

void CorpMembership::Leave(CorpReply<> reply) { engine::StartTask(LeaveCorporation(Corporations(), std::move(reply))); }

}  // namespace Kelvane::Orvo
