/*
 * Decides whether the player may join, found, invite, promote, demote or fire, and runs the longer
 * work of founding and loading. The checks answer at once from what is at hand: the first reason
 * against it, or nothing. Founding and loading are coroutines that put several questions to
 * CorpGroups and await the answers. They are tied together by unpaidGroupID and foundingPayment:
 * when a founding is cut off, the next load of the player's own group pays for it or deletes it.
 */
#include "game/Corporations/CorpMembership.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/UserDataCache.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorpGroups.h"
#include "game/Corporations/CorpQuestions.h"
#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/CorpSearchIndex.h"
#include "game/Player/CachedStatisticsInformation.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/Compression.h"
#include "game/SaveManager/SaveManager.h"

namespace Kelvane::Orvo {

using Right = CorpRoles::Right;

// ---- What would stand in the way now

MaybeRefused CorpMembership::WhyNotJoin() {
    // The order decides which reason is told when several hold: a banned member hears of the
    // membership, not of the ban.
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
    // A negative MinParkValue means no limit. It has to be tested before the cast, because -1 as
    // uint64_t is the highest number there is, and nobody could join.
    const bool isWorthEnough = data.MinParkValue < 0 || player.ParkValue >= static_cast<uint64_t>(data.MinParkValue);
    if (!isWorthEnough || player.PlayerLevel < data.MinPlayerLevel) return CorpRefusal::UnderRequirements;
    return {};
}

MaybeRefused CorpMembership::WhyNotInvite() {
    const CorporationPointer& own = Corporations().Own();
    // Comes first because the members are counted below. A player whose corporation isn't loaded
    // is refused like one who has none.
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
// Takes the first line that fits both ranks, so the order of the lines matters. It is asked only
// after the tables of CorpRoles have said no: it finds the words for a refusal and doesn't decide
// on one. Without a fitting line the answer is NotAllowed.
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
    // A promoted manager becomes a VP, so the limit holds for this step alone. With numVP at 2 and
    // two VPs in office a manager is refused, while lower ranks can still rise.
    if (member.roleID == MANAGER && Corporations().Own()->CountOf(VP) >= Corporations().Rules().details.numVP)
        return CorpRefusal::TooManyVPs;
    return {};
}

MaybeRefused CorpMembership::WhyNotDemote(const MemberData& member) {
    const std::string role = Corporations().OwnRole();
    if (CorpRoles::May(role, Right::Demote, member.roleID)) return {};
    // A manager who tries to demote another manager fits the first two lines and hears
    // ManagerDemotes. If the second line stood first, the answer would be DemoteManager, as it is
    // for other ranks.
    return Explain(role, member.roleID,
                   {{MANAGER, nullptr, CorpRefusal::ManagerDemotes},
                    {nullptr, MANAGER, CorpRefusal::DemoteManager},
                    {VP, VP, CorpRefusal::DemoteOtherVP},
                    {VP, CEO, CorpRefusal::DemoteCEO}});
}

MaybeRefused CorpMembership::WhyNotFire(const MemberData& member) {
    const std::string role = Corporations().OwnRole();
    const engine::TimeSpan sinceLast = TimeManager::Instance().GetDateTime() - Corporations().lastFiringTime;
    const bool isKnown = sinceLast >= engine::TimeSpan();  // else the clock was wrong then
    // Binds VPs only, and is tested before the table, so a VP within the cooldown hears
    // FiredLately whoever the target is. With 24 hours, a firing 5 hours ago still blocks; after
    // exactly 24 it no longer does.
    if (role == VP && isKnown && sinceLast < engine::TimeSpan::FromHours(Corporations().Rules().details.vpFiringCooldown))
        return CorpRefusal::FiredLately;
    if (CorpRoles::May(role, Right::Fire, member.roleID)) return {};
    return Explain(
        role, member.roleID,
        {{MANAGER, nullptr, CorpRefusal::ManagerFires}, {VP, VP, CorpRefusal::FireOtherVP}, {nullptr, CEO, CorpRefusal::FireCEO}});
}

// ---- Founding

namespace {

// Weak, so that it expires by itself when the coroutine lets go of the deposit, however the
// founding ended. LoadCorporation takes an expired one to mean that no founding is under way.
engine::PerRun<std::weak_ptr<Deposit>> foundingPayment;  // while a corporation is founded

// An empty why stands for success. Failures come with an empty groupId, even if a group had
// already been made by then.
void ReportFounding(const CorpData& data, const std::string& groupId, MaybeRefused why) {
    ReportDeed(OnlineCall::CorpCreated, why, groupId);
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

// A negative cost is raised to 0 first, because the cast to an unsigned type would turn -1 into an
// enormous price.
std::vector<Price> GetPrice() {
    const CorpDetailsData& details = Corporations().Rules().details;
    return {{details.currencyToCreate, static_cast<uint64_t>(std::max(0, details.costToCreate))}};
}

// Ends a founding, either straight from FoundCorporation or later from EndFounding. Clearing
// unpaidGroupID and saving that is what keeps the next load from charging for the same group
// again.
void PayFor(const std::string& groupId, const CorpData& data, Deposit& payment) {
    payment.Pay();
    Corporations().unpaidGroupID.clear();
    Corporations().Save();
    CorpSearchIndex::Create(groupId, data);
    ReportFounding(data, groupId, {});
}

// Takes data, payment and reply by value, since it goes on after Found has returned. A reference
// to them would dangle after the first co_await.
engine::Task<> FoundCorporation(CorporationManager&, CorpData data, std::shared_ptr<Deposit> payment, CorpReply<> reply) {
    const auto fail = [&](CorpRefusal why) {
        ReportFounding(data, "", why);
        reply.Fail(why);
    };
    auto creating = AskTwice<std::string>([&](auto done, auto failed) { CorpGroups::Create(data.CorpName, {done, failed}); });
    const auto creation = co_await creating;
    if (!creation.HasSucceeded()) co_return fail(WhyFailed(creation));
    const std::string groupId = creation.SuccessResult();
    // From the next step on it may stand without anybody's hearing of it, and is paid for when it is next loaded.
    Corporations().unpaidGroupID = groupId;
    // The id has to be in the save before more is asked. Kept only in memory it would be lost if
    // the game ended here, and EndFounding could not tell that this group is still unpaid.
    Corporations().Save();
    SaveManager::Instance()->WriteQueue();

    // A corporation without one of these is none.
    auto makingRole = AskTwice([&](auto done, auto failed) { CorpGroups::CreateRole(groupId, "VP", {done, failed}); });
    // Made before the role is awaited, as neither of the two needs the answer of the other.
    auto describing = AskTwice([&](auto done, auto failed) {
        CorpGroups::SetObject(groupId, CorpData::KEY, engine::WriteRecord(data), {done, failed});
    });
    auto step = co_await makingRole;
    // The description is awaited only if the role was made, so step holds the first failure and
    // its reason is the one told.
    if (step.HasSucceeded()) step = co_await describing;
    if (!step.HasSucceeded()) {
        // Goes out without a reply, because the founding has failed whatever comes of it. Pay has
        // not been called yet at this point.
        CorpGroups::Delete(groupId);
        co_return fail(WhyFailed(step));
    }

    // The deposit is spent only now that role and description stand. The reply comes last, so
    // whoever waits for it finds the group id already set.
    PayFor(groupId, data, *payment);
    Corporations().SetGroupId(groupId, true);  // chat and challenge follow
    reply.Succeed();
}

}  // namespace

void CorpMembership::Found(const CorpData& data, CorpReply<> reply) {
    if (const MaybeRefused why = WhyNotFound()) return reply.Fail(*why);
    // Set aside before the first question goes out, so a player who can't pay is refused before a
    // group exists.
    auto payment = Wallet::Instance()->SetAside(GetPrice());
    if (!payment) return reply.Fail(CorpRefusal::NotEnoughCurrency);
    // Has to be noted before the task starts, or a load of the own corporation during the founding
    // would take it for one that was cut off.
    foundingPayment = payment;
    engine::StartTask(FoundCorporation(Corporations(), data, std::move(payment), std::move(reply)));
}

// ---- Looking

namespace {

// Its founding was cut off. Answers whether it has a name: else nobody has paid for it, and it goes.
bool EndFounding(const Corporation& corporation, bool hasName) {
    // Without a name means that the group has no object under CorpData::KEY. Such a group goes
    // only while it has a single member; with more it is kept.
    if (!hasName && corporation.members.size() == 1) {
        CorpGroups::Delete(corporation.groupId);
        Corporations().SetGroupId("");
        return false;
    }
    const auto [currency, amount] = GetPrice().front();
    // Only the group noted as unpaid is charged, and PayFor clears the note. If the currency
    // doesn't suffice, corporation and note both stay, and the next load tries again. HasEnough
    // must come first, since the result of SetAside is used without a test.
    if (corporation.groupId == Corporations().unpaidGroupID && Wallet::Instance()->HasEnough(currency, amount))
        PayFor(corporation.groupId, corporation.data, *Wallet::Instance()->SetAside(GetPrice()));
    return true;
}

void CacheMembersData(const Corporation& corporation, const GroupMembersUserDataResult& told) {
    for (const MemberData& member : corporation.members) {
        const std::string* const text = told.Find(member.playfabID, PlayerBasicInfo::PLAYER_BASIC_INFO_KEY_PLAYFAB);
        const auto record = engine::Make<PlayerBasicInfoSaveData>();
        // A member who published nothing, or something that can't be read, is passed over without
        // harm to the others.
        if (text && record->FromJson(Compression::DecompressSaveFileString(*text))) UserDataCache::Add(member.playfabID, record);
    }
}

engine::Task<> LoadCorporation(CorporationManager&, std::string groupId, CorpReply<const CorporationPointer&> reply) {
    // Settled before the first co_await, because playerGroupID may change while the answers are
    // awaited.
    const bool isOwn = groupId == Corporations().playerGroupID;
    Question<std::string> object([&](auto done, auto failed) { CorpGroups::GetObject(groupId, CorpData::KEY, {done, failed}); });
    Question<std::vector<MemberData>> list([&](auto done, auto failed) { CorpGroups::GetMembers(groupId, {done, failed}); });
    // For another corporation nothing is asked, told brings no result, and no member data is
    // cached below.
    Question<GroupMembersUserDataResult> told([&](auto done, auto failed) {  // only members may ask for it at once
        if (isOwn) CorpGroups::GetMembersData(groupId, {PlayerBasicInfo::PLAYER_BASIC_INFO_KEY_PLAYFAB}, {done, failed});
    });
    co_await object;
    co_await list;
    co_await told;
    // Object and list are both needed, and if both fail the object's reason is told. Failing to
    // get the members' data is no reason to refuse.
    const MaybeRefused why = !object.HasSucceeded() ? WhyFailed(object) : !list.HasSucceeded() ? WhyFailed(list) : MaybeRefused();
    ReportDeed(OnlineCall::CorpLoaded, why, groupId);
    if (why) co_return reply.Fail(*why);

    const auto corporation = engine::Make<Corporation>();
    corporation->groupId = groupId;
    if (!object.SuccessResult().empty())
        engine::ReadRecord(object.SuccessResult(), corporation->data);  // who can't tell of itself is there all the same
    corporation->members = list.SuccessResult();
    // Sorts by the value of the role, lowest first. Being stable, it leaves members of equal rank
    // in the backend's order.
    std::ranges::stable_sort(corporation->members, {}, [](const MemberData& member) { return CorpRoles::GetRoleAsValue(member.roleID); });
    if (told.HasSucceeded()) CacheMembersData(*corporation, told.SuccessResult());
    if (isOwn && !corporation->Find(Player())) Corporations().RefreshGroupId({}, true);  // sent away meanwhile
    // While the deposit lives, the founding is still under way, and its group may lack a
    // description for the moment; without this test it would be deleted in the making. When
    // EndFounding gives a group up, the caller gets a success with an empty pointer.
    if (isOwn && foundingPayment->expired() && !EndFounding(*corporation, !object.SuccessResult().empty()))
        co_return reply.Succeed(CorporationPointer());
    Corporations().SetOwn(corporation);
    reply.Succeed(corporation);
}

engine::Task<> LoadInvitations(CorporationManager&, CorpReply<const std::vector<CorporationPointer>&> reply) {
    Question<std::vector<std::string>> groups([](auto done, auto failed) { CorpGroups::GetOwnInvitations({done, failed}); });
    co_await groups;
    if (!groups.HasSucceeded()) co_return reply.Fail(WhyFailed(groups));
    std::vector<Question<CorporationPointer>> loading;
    // The loads are all in the list before the first is awaited. The invitations keep the order of
    // the ids, whichever answer comes first.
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
    // No group is a success with an empty pointer, the same as when EndFounding gives one up, so
    // callers have a single case for both. Load runs only from this callback, once the group id
    // has been asked for anew.
    const auto load = [reply](const std::string& groupId) { groupId.empty() ? reply.Succeed(CorporationPointer()) : Load(groupId, reply); };
    Corporations().RefreshGroupId({&Corporations(), load}, true);
}

void CorpMembership::GetInvitations(CorpReply<const std::vector<CorporationPointer>&> reply) {
    engine::StartTask(LoadInvitations(Corporations(), std::move(reply)));
}

void CorpMembership::GetOwnApplications(CorpReply<const std::vector<GroupApplicationData>&> reply) {
    CorpGroups::GetOwnApplications(std::move(reply));
}

}  // namespace Kelvane::Orvo
