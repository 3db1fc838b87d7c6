/*
 * Queues backend calls and sends them from one coroutine. Enqueue first tries to put an update of
 * player data into one that is still waiting; without such a one it splits the update into pieces
 * of at most ten keys. It then starts Update unless that is running already. Update takes requests
 * from the front until the queue is empty and sends them through DispatchRequest, which turns an
 * exception into a failure callback and tells the listeners of RequestSent the id in either case.
 */
#include "game/Backend/PlayFabRequestDispatcher.h"

#include <limits>

#include "engine/core/Clock.h"
#include "engine/core/PerRun.h"
#include "game/Core/DebugTools.h"

namespace Kelvane::Orvo {
namespace {

using UserDataUpdate = PlayFabRequestDispatcher::UserDataUpdate;

engine::PerRun<uint32_t> counter;
engine::PerRun<engine::CallbackList<uint32_t>> requestSent;

// Values that both have are the newer ones; new keys fill up the old call. Answers whether any are left.
bool Merge(UserDataUpdate& old, UserDataUpdate& newer) {
    auto& data = old.Request.Data;
    // Accepted entries leave newer, so what remains is what didn't fit. If old has nine keys, a to
    // i, and newer brings i, j and k in that order, i is overwritten, j becomes the tenth and k
    // stays.
    std::erase_if(newer.Request.Data, [&](const auto& entry) {
        if (!data.contains(entry.first) && data.size() >= PlayFabRequestDispatcher::PLAY_FAB_KEY_LIMIT) return false;
        data[entry.first] = entry.second;
        return true;
    });
    return !newer.Request.Data.empty();
}

// What is too much for one call goes into further ones.
std::vector<std::shared_ptr<UserDataUpdate>> Split(UserDataUpdate& update) {
    std::vector<std::shared_ptr<UserDataUpdate>> pieces;
    auto& data = update.Request.Data;
    if (data.size() <= PlayFabRequestDispatcher::PLAY_FAB_KEY_LIMIT) return pieces;
    // Of 23 keys, ten stay in the update itself and the others go into two siblings with ten and
    // three. The surplus is erased only after copying, because rest points into it.
    const auto rest = std::next(data.begin(), PlayFabRequestDispatcher::PLAY_FAB_KEY_LIMIT);
    for (auto entry = rest; entry != data.end(); ++entry) {
        if (pieces.empty() || pieces.back()->Request.Data.size() == PlayFabRequestDispatcher::PLAY_FAB_KEY_LIMIT)
            pieces.push_back(update.MakeSibling());
        pieces.back()->Request.Data.insert(*entry);
    }
    data.erase(rest, data.end());
    return pieces;
}

}  // namespace

// The modulo keeps the largest uint32_t value from being an id: 4294967295 becomes 0.
BaseRequestContainer::BaseRequestContainer(bool updateable)
    : Id((*counter)++ % std::numeric_limits<uint32_t>::max()), isUpdateable(updateable) {}

PlayFabRequestDispatcher::PlayFabRequestDispatcher(float secondsBetweenRequests, float secondsBetweenUpdates)
    : minSecondsBetweenRequests(secondsBetweenRequests),
      minSecondsBetweenUpdates(secondsBetweenUpdates),
      lastRequestTime(engine::Clock::UnscaledTime()) {}

engine::CallbackList<uint32_t>& PlayFabRequestDispatcher::RequestSent() { return *requestSent; }

std::vector<uint32_t> PlayFabRequestDispatcher::Enqueue(std::shared_ptr<BaseRequestContainer> newRequest) {
    std::vector<uint32_t> ids;
    if (!newRequest) {
        DebugTools::LogError("Trying to queue null request! Ignoring this queue attempt.");
        return ids;
    }
    const auto add = [&](std::shared_ptr<BaseRequestContainer> request) {
        ids.push_back(request->Id);
        requestQueue.push_back(std::move(request));
    };
    const auto update = newRequest->IsUpdateable() ? std::dynamic_pointer_cast<UserDataUpdate>(newRequest) : nullptr;
    const auto existing = update ? FindUpdateWithSpace() : nullptr;
    // Merge changes both updates, so it must run only when there is one to join. Keys it leaves
    // over are queued under the new request's own id.
    if (!update || (existing && Merge(*existing, *update))) {
        add(std::move(newRequest));
    } else if (existing) {
        ids.push_back(existing->Id);
    } else {
        const auto pieces = Split(*update);
        add(std::move(newRequest));
        for (const auto& piece : pieces) add(piece);
    }
    if (!IsRunning() && !requestQueue.empty()) updateTask = engine::StartTask(Update(engine::Shared(this)));
    return ids;
}

// Update removes a request from the queue before sending it, so a call already on its way can't be
// picked.
std::shared_ptr<UserDataUpdate> PlayFabRequestDispatcher::FindUpdateWithSpace() const {
    for (const auto& request : requestQueue) {
        const auto update = request->IsUpdateable() ? std::dynamic_pointer_cast<UserDataUpdate>(request) : nullptr;
        if (update && update->Request.Data.size() < PLAY_FAB_KEY_LIMIT) return update;
    }
    return nullptr;
}

void PlayFabRequestDispatcher::DispatchRequest(BaseRequestContainer& request) {
    try {
        request.Dispatch();
    } catch (const std::exception& e) {
        DebugTools::LogError("A call to the backend could not be made: {0}", e.what());
        request.Fail(e.what());
    }
    RequestSent()(request.Id);
}

engine::Task<> PlayFabRequestDispatcher::Update(std::shared_ptr<PlayFabRequestDispatcher> self) {
    // Gives updates queued in the same frame the chance to be merged.
    co_await engine::NextFrame();
    while (!self->requestQueue.empty()) {
        const double now = engine::Clock::UnscaledTime();
        if (now - self->lastRequestTime > self->minSecondsBetweenRequests) {
            const auto request = self->requestQueue.front();
            self->requestQueue.pop_front();
            if (request->Delay > 0) co_await engine::Seconds(request->Delay);
            self->DispatchRequest(*request);
            self->lastRequestTime = now;  // a delayed call does not hold up the next one
        }
        // The pause also follows the last request, and what is queued during it is sent by this
        // same task.
        co_await engine::Seconds(self->minSecondsBetweenUpdates);
    }
}

}  // namespace Kelvane::Orvo
