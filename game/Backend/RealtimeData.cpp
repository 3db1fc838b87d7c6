/*
 * Puts every question to the realtime database through Answer, which ties its reply to a timer.
 * The database's callback and the timer share that reply, and whichever comes first settles it.
 * The public methods differ in the call they make and in what they take from the answer, while
 * FailureOf carries the reason of a failure to their caller.
 */
#include "game/Backend/RealtimeData.h"

#include "engine/core/Log.h"
#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudFunction.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "services/RealtimeDatabase/RealtimeDatabase.h"

namespace Kelvane::Orvo {

namespace {

using services::DataAnswer;

using services::RealtimeDatabase;

constexpr float TIMEOUT_SECONDS = 20;

// Both parameters are taken by value, because the task sleeps long after its caller has returned.
engine::Task<> FailLate(engine::Reply<const DataAnswer&, const std::string&> reply, std::string path) {
    co_await engine::RealSeconds(TIMEOUT_SECONDS);
    // The timer is not stopped by an answer. It sleeps to its end and then finds the reply
    // settled: an answer after 19 seconds wins, one after 21 is dropped.
    if (reply.IsAnswered()) co_return;
    AnalyticsWrapper::SendOnlineResponse(OnlineCall::FirebaseQuery, false, "No answer in time about " + path);
    reply.Fail("no answer in time");
}

// What to call with the answer. One that comes too late is dropped.
template <class Succeed>
RealtimeDatabase::Answered Answer(const std::string& path, const engine::Callback<const std::string&>& onFailed, Succeed succeed) {
    SocialPlatformsManager* const player = SocialPlatformsManager::Instance();  // lives for the run
    const engine::Reply<const DataAnswer&, const std::string&> reply({player, succeed}, onFailed);
    // Answer runs while the arguments of the database call are made, so the time starts to count
    // just before the question goes out.
    engine::StartTask(FailLate(reply, path));
    return {player, [reply, path](const DataAnswer& answer) {
                // Without this a late answer would report success and call the caller again after
                // it was told of the failure.
                if (reply.IsAnswered()) return;
                if (answer.status == DataAnswer::Status::Succeeded) {
                    AnalyticsWrapper::SendOnlineResponse(OnlineCall::FirebaseQuery, true, "Firebase query succeeded");
                    return reply.Succeed(answer);
                }
                engine::Log("The realtime database refused " + path + ": " + answer.error);
                AnalyticsWrapper::SendOnlineResponse(OnlineCall::FetchData, false, path + ": " + answer.error);
                reply.Fail(answer.error);
            }};
}

// The success types of the replies differ, so Answer is given only this failure half, which has
// the same type for all of them.
template <class Success>
engine::Callback<const std::string&> FailureOf(const engine::Reply<Success, const std::string&>& reply) {
    return {SocialPlatformsManager::Instance(), [reply](const std::string& reason) { reply.Fail(reason); }};
}

}  // namespace

// Takes the first child alone. No children is a success with an empty text, not a failure.
void RealtimeData::Get(const std::string& path, engine::Reply<const std::string&, const std::string&> reply) {
    const auto succeed = [reply](const DataAnswer& answer) {
        reply.Succeed(answer.children.empty() ? std::string() : answer.children[0].json);
    };
    RealtimeDatabase::Instance().Get(path, Answer(path, FailureOf(reply), succeed));
}

// Hands on the JSON of the children in the order of the answer, without their names. Nothing found
// is a success with an empty list.
void RealtimeData::Find(const services::DataQuery& query, engine::Reply<const std::vector<std::string>&, const std::string&> reply) {
    const auto succeed = [reply](const DataAnswer& answer) {
        std::vector<std::string> found;
        for (const services::DataChild& child : answer.children) found.push_back(child.json);
        reply.Succeed(found);
    };
    RealtimeDatabase::Instance().Find(query, Answer(query.path, FailureOf(reply), succeed));
}

void RealtimeData::Set(const std::string& path, const std::string& json, engine::Reply<void, const std::string&> reply) {
    RealtimeDatabase::Instance().Set(path, json, Answer(path, FailureOf(reply), [reply](const DataAnswer&) { reply.Succeed(); }));
}

void RealtimeData::Remove(const std::string& path, engine::Reply<void, const std::string&> reply) {
    RealtimeDatabase::Instance().Remove(path, Answer(path, FailureOf(reply), [reply](const DataAnswer&) { reply.Succeed(); }));
}

// Searches first, then removes each child found with a question of its own: child "a1" under
// "chat" goes as "chat/a1". Each removal has its own timer and may fail while others succeed. What
// is added after the search stays.
void RealtimeData::RemoveFound(const services::DataQuery& query) {
    const auto succeed = [path = query.path](const DataAnswer& answer) {
        for (const services::DataChild& child : answer.children) Remove(path + "/" + child.name);
    };
    RealtimeDatabase::Instance().Find(query, Answer(query.path, {}, succeed));
}

}  // namespace Kelvane::Orvo
