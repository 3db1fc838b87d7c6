#pragma once
#include <cstdint>
#include <deque>
#include <memory>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Backend/PlayFabRequestContainer.h"

namespace Kelvane::Orvo {

// Sends queued calls to the backend one at a time and never too close together, because the backend refuses players who ask too often. It
// does not wait for the answers. One whose owner has gone still sends what it has. Updates of the player's data are merged and split, since
// the backend takes ten keys a call.
class PlayFabRequestDispatcher final : public engine::Object {
public:
    static constexpr size_t PLAY_FAB_KEY_LIMIT = 10;
    using UserDataUpdate = PlayFabRequestContainer<services::UpdateUserDataRequest, services::UpdateUserDataResult>;

    // The least time between two calls, and between two looks at the queue.
    PlayFabRequestDispatcher(float secondsBetweenRequests, float secondsBetweenUpdates);

    // Answers the ids of what was queued, or of the call that took the new one in. Nothing is sent before the next frame.
    std::vector<uint32_t> Enqueue(std::shared_ptr<BaseRequestContainer> newRequest);
    void DispatchRequest(BaseRequestContainer& request);  // now, past the queue
    bool IsRunning() const { return updateTask.IsRunning(); }

    static engine::CallbackList<uint32_t>& RequestSent();  // of all dispatchers: hears the id

private:
    static engine::Task<> Update(std::shared_ptr<PlayFabRequestDispatcher> self);
    std::shared_ptr<UserDataUpdate> FindUpdateWithSpace() const;

    const float minSecondsBetweenRequests, minSecondsBetweenUpdates;
    std::deque<std::shared_ptr<BaseRequestContainer>> requestQueue;
    double lastRequestTime;
    engine::TaskHandle updateTask;
};

}  // namespace Kelvane::Orvo
