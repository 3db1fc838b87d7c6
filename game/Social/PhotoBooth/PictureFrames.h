#pragma once
#include <memory>
#include <string>
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

class ParkEntity;
struct PictureFrameData;

// The frames for the player's photos. Seasons, buildings and some events unlock them, once there is a photo booth in the park, and a marker
// above it tells of a new one. The account remembers what was unlocked.
class PictureFrames final : public engine::Object, public IEventObserver, public Manager<PictureFrames, Lifetime::Park> {
public:
    // The frames that the photo mode shows itself in its own way: with the level, or with the player's friend code.
    static constexpr const char *LEVEL = "Frame_Level", *FRIEND_CODE = "Frame_FriendCode";

    PictureFrames();
    void Dispose();

    using Row = std::shared_ptr<const PictureFrameData>;
    std::vector<Row> GetOffered() const;  // the unlocked ones first. Locked ones of another season are not among them
    bool IsFrameLocked(const PictureFrameData& frame) const;
    std::string GetLastFrameUnlocked() const;  // its id; empty: none yet

    void UnlockWhatIsEarned();  // by owned cards of a season, and by what stands in the open park

    static bool IsNewFrameAvailable();
    void HideNewFrameMarker();  // the player has seen it
    void OnNewFrameBubbleTapped();

    // ParkEntered, PictureFrameUnlockEvents. Not in a friend's park.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void Unlock(const std::string& frameId);
    static ParkEntity* FindPhotoBooth();  // or none

    std::vector<Row> frames;
};

}  // namespace Kelvane::Orvo
