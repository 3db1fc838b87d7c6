/*
 * Keeps the player's friends, both those by code from the backend and those from a social network,
 * and merges them into one list of ids. Refresh fetches the lists, Take stores them, and OnChanged
 * rebuilds the ids, reports their number and starts asking for names. Adding, accepting,
 * rejecting, withdrawing and removing all go through Ask, which refreshes the lists after an
 * answer before it passes the result on. FriendRefusals turns a reason into a text for the player.
 */
#include "game/Social/Friends/Friends.h"

#include <algorithm>
#include <charconv>

#include "engine/records/Json.h"
#include "engine/scene/SceneObject.h"
#include "game/Achievements/AchievementManagerTypes.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudFunction.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Backend/UserDataCache.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Core/Time/TimeUtils.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

// Runs as a static initialiser: it only leaves the step with StartUp, and the instance is made
// when loading gets there.
static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 1, [](SystemManager&) { Friends::Create()->Initialize(); });

Friends::Friends() { EventSystem::Register<GameStateEvent>(this); }

void Friends::Initialize() {
    // The limits come first, because Refresh sends the time-out from them.
    if (const auto row = SystemManager::Instance()->StaticGameDataProvider().GetInstance<FriendCodeSystemData>()) limits = *row;
    Refresh();
}

void Friends::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Entering again while the loop runs must not start a second one, which would double the
    // calls.
    if (gameEvent == GameStateEvent::ParkEntered && !refreshing.IsRunning()) refreshing = engine::StartTask(RefreshEveryFiveMinutes());
    if (gameEvent == GameStateEvent::ParkExited) refreshing.Stop();
}

engine::Task<> Friends::RefreshEveryFiveMinutes() {
    for (;;) {
        // Waits first, since Initialize has already asked once. 300 seconds are the five minutes,
        // in real time.
        co_await engine::RealSeconds(300);
        Refresh();
    }
}

// The table counts in days, the backend gets milliseconds as text: 7 days are 604800000.
static std::string GetTimeOut(const FriendCodeSystemData& limits) { return TimeUtils::ConvertDaysToMs(limits.requestTimeOut); }

void Friends::Refresh(FriendReply reply) {
    // Each call takes the next number. If call 5 goes out before the answer to call 4 is back,
    // answer 4 is not stored, whichever comes first; its reply still succeeds.
    const auto answered = [this, reply, question = ++questions](const std::string& json) {
        FriendCodeUserData answer;
        if (!engine::ReadRecord(json, answer)) return reply.Fail(FriendCodeErrors::NonRecognizedError);  // the lists stay
        if (question == questions) Take(std::move(answer));  // else a newer answer is here, or on its way
        reply.Succeed();
    };
    const auto failed = [reply](const std::string&) { reply.Fail(FriendCodeErrors::NonRecognizedError); };
    CloudFunction::Call("GetFriendCodeUserData", engine::WriteJson(engine::JsonMap{{"requestTimeOut", GetTimeOut(limits)}}),
                        {{this, answered}, {this, failed}}, CloudScriptRevision::FriendCodeSystemRevision());
}

void Friends::Take(FriendCodeUserData answer) {
    // Replaces all the lists from the backend at once. Network friends are kept apart and stay.
    userData = std::move(answer);
    OnChanged();
}

void Friends::SetNetworkFriends(std::map<std::string, std::shared_ptr<engine::Picture>> faces) {
    networkFriends = std::move(faces);
    OnChanged();
}

void Friends::OnChanged() {
    // Friends by code come first, then network friends not yet in the list, so that nobody counts
    // twice: A and B by code with B and C from the network give A, B, C.
    ids = userData.friends;
    for (const auto& [id, face] : networkFriends)
        if (std::ranges::find(ids, id) == ids.end()) ids.push_back(id);
    EventSystem::Dispatch<AchievementEvents::AchievementGoal>(AchievementGoalData{AchievementGoalEnum::FriendsCount, ids.size()});
    // A device without a social network has no other way to the photo booth.
    if (!ids.empty()) SocialPlatformsManager::GivePhotoBoothCard()(true);
    // One round of questions at a time. The lists are announced right away below, and again once
    // names have come in.
    if (!asking.IsRunning()) asking = engine::StartTask(AskNames());
    onChanged();
}

engine::Task<> Friends::AskNames() {
    // A copy, because OnChanged may rebuild ids while this waits, which would break a loop over
    // them.
    const std::vector<std::string> all = ids;
    bool hasLearnt = false;
    for (const std::string& id : all) {
        if (!UserDataCache::IsWorthAsking(id)) continue;
        Coroutine<UserDataCache::Record, ServerError> question([&](auto done, auto failed) {
            UserDataCache::FetchUserData(
                id,
                {this, [done](const std::string&,
                              const UserDataCache::Record& r) { static_cast<engine::Callback<const UserDataCache::Record&>>(done)(r); }},
                failed);
        });
        // The next player is asked only after this answer or failure, so there is one call at a
        // time.
        co_await question;  // who tells nothing of themselves stays in the lists with their id
        hasLearnt |= question.HasSucceeded();
    }
    if (hasLearnt) onChanged();  // lists stand by the value of the parks
}

std::vector<std::string> Friends::GetNames() {
    std::vector<std::string> names;
    // Can be called before the instance exists, and then gives an empty list. Friends whose record
    // is not cached or has no name are left out, so there may be fewer names than ids.
    if (HasInstance())
        for (const std::string& id : Instance()->GetIds())
            if (const auto record = UserDataCache::GetUserDataFromCache(id); record && !record->playerName.empty())
                names.push_back(PlayerNicknameHandler::RemoveRandomIDFromNickname(record->playerName));
    return names;
}

bool Friends::IsByCode(const std::string& playerId) const {
    // Network friends who are not also friends by code don't count here, unlike in IsFriend.
    return std::ranges::find(userData.friends, playerId) != userData.friends.end();
}

bool Friends::IsFriend(const std::string& playerId) const { return std::ranges::find(ids, playerId) != ids.end(); }

int32_t Friends::GetTotalOfFriendsAndSentRequests() const {
    // Friends known only from the network take up no room under the limit.
    return static_cast<int32_t>(userData.friends.size() + userData.sentRequests.size());
}

FriendCodeErrors Friends::WhyNotAdd(const std::string& playerId) const {
    const auto names = [&](const FriendRequestInfoItem& request) { return request.friendId == playerId; };
    using enum FriendCodeErrors;
    // The order decides which reason is told when several fit. The player's own id is treated like
    // a code that nobody has.
    if (playerId.empty() || playerId == SocialPlatformsManager::GetPlayerPlayfabId()) return InvalidPlayfabId;
    // Stands before the check of the limit, so a player with a full list still learns that this
    // person has already asked.
    if (std::ranges::any_of(userData.receivedRequests, names)) return AlreadyHasReceivedRequestFromUser;
    if (std::ranges::any_of(userData.sentRequests, names)) return SentRequestAlreadyExists;
    if (IsByCode(playerId)) return AlreadyFriends;
    // With a limit of 50, a total of 49 leaves room for one more and 50 leaves none.
    return GetTotalOfFriendsAndSentRequests() >= limits.friendCountMax ? HasTooManyFriends : NoError;
}

// Each answer brings one of the backend's numbers. Whatever it is, the lists are asked for anew before the player hears it: also what was
// refused shows that they were out of date.
void Friends::Ask(const char* function, const std::string& playerId, FriendReply reply) {
    engine::JsonMap arguments{{"friendId", playerId}};
    // The string_view makes this compare the text; two char pointers would compare by address.
    const bool isRequest = function == std::string_view("AddFriendRequest");
    if (isRequest) {
        arguments["playerNickname"] = SocialPlatformsManager::Instance()->GetFullPlayerName();
        arguments["requestLimit"] = std::to_string(limits.receivedRequestsCountMax);
        arguments["requestTimeOut"] = GetTimeOut(limits);
    }
    const auto answered = [this, reply, isRequest](const std::string& json) {
        // Stays -1 when the answer does not begin with a number, since from_chars then leaves it
        // alone. "2" becomes AlreadyFriends; "11" and above, like -1, become NonRecognizedError.
        int number = -1;
        std::from_chars(json.data(), json.data() + json.size(), number);
        const bool isKnown = number >= 0 && number < static_cast<int>(FriendCodeErrors::NonRecognizedError);
        auto error = isKnown ? static_cast<FriendCodeErrors>(number) : FriendCodeErrors::NonRecognizedError;
        // WhyNotAdd has checked the player's own limit before a request goes out, so here the
        // number 10 is taken to mean the other player's.
        if (isRequest && error == FriendCodeErrors::HasTooManyFriends) error = FriendCodeErrors::HasTooManyRequests;
        const auto tell = [reply, error] { error == FriendCodeErrors::NoError ? reply.Succeed() : reply.Fail(error); };
        // Both outcomes of the refresh lead to the same tell: a failed refresh does not change
        // what became of the request.
        Refresh({{this, tell}, {this, [tell](FriendCodeErrors) { tell(); }}});
    };
    const auto failed = [reply](const std::string& reason) {
        // A call that fails with this error is told as a code that nobody has; other failures stay
        // unrecognized. Neither refreshes the lists.
        const bool isNobody = reason.starts_with("CloudScriptAPIRequestError");
        reply.Fail(isNobody ? FriendCodeErrors::InvalidPlayfabId : FriendCodeErrors::NonRecognizedError);
    };
    CloudFunction::Call(function, engine::WriteJson(arguments), {{this, answered}, {this, failed}},
                        CloudScriptRevision::FriendCodeSystemRevision());
}

void Friends::Add(const std::string& playerId, FriendReply reply) {
    // What the lists already rule out is refused without a call, and without the event.
    const FriendCodeErrors why = WhyNotAdd(playerId);
    if (why != FriendCodeErrors::NoError) return reply.Fail(why);
    AnalyticsWrapper::SendEvent("friendRequestSent");
    Ask("AddFriendRequest", playerId, std::move(reply));
}

// Accepting has no check against the lists: the backend decides, and its refusal comes back
// through Ask.
void Friends::Accept(const std::string& playerId, FriendReply reply) {
    AnalyticsWrapper::SendEvent("friendRequestAccepted");
    Ask("AcceptFriendRequest", playerId, std::move(reply));
}

void Friends::Reject(const std::string& playerId, FriendReply reply) {
    AnalyticsWrapper::SendEvent("friendRequestRejected");
    Ask("RejectFriendRequest", playerId, std::move(reply));
}

// Takes back a request that the player has sent; Reject is for those received.
void Friends::Withdraw(const std::string& playerId, FriendReply reply) { Ask("DeleteFriendRequest", playerId, std::move(reply)); }

void Friends::Remove(const std::string& playerId, FriendReply reply) { Ask("RemoveFriend", playerId, std::move(reply)); }

std::string FriendRefusals::GetTextKey(FriendCodeErrors reason) {
    using enum FriendCodeErrors;
    // There is no default case, so a compiler can warn when a new reason has no text. Those that
    // break out share the general server error.
    switch (reason) {
        case NoError:
            // No refusal, so no text: the key is empty.
            return {};
        case InvalidPlayfabId:
            return "view__social__friends_code__error_2";
        case AlreadyFriends:
            return "view__social__friends_code__error_1";
        case SentRequestAlreadyExists:
            return "view__social__friends_code__error_3";
        case AlreadyHasReceivedRequestFromUser:
            return "view__social__friends_code__error_9";
        case DeleteFriendRequestAlreadyAccepted:
            return "view__social__friends_code__error_6";
        case RequestNoLongerExists:
        case AcceptFriendRequestAlreadyCancelled:
            return "view__social__friends_code__error_5";
        case HasTooManyFriends:
            return "view__social__friends_code__error_8";
        case HasTooManyRequests:
            return "view__social__friends_code__error_10";
        case NotFriendsWithPlayer:
        case InvalidArguments:
        case NonRecognizedError:
            break;
    }
    return "generic__error_server";
}

void FriendRefusals::Show(FriendCodeErrors reason) {
    GameWarningMessageView::ShowGameWarningLocalizedMessage(GetTextKey(reason), GameWarningMessageType::Warning);
}

std::shared_ptr<engine::Picture> Friends::GetPicture(const std::string& playerId) const {
    // Only friends from the network are looked up; one known by code alone gives null.
    const auto found = networkFriends.find(playerId);
    return found == networkFriends.end() ? nullptr : found->second;
}

}  // namespace Kelvane::Orvo
