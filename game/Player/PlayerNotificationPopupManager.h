#pragma once
#include <cstdint>
#include <optional>

#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// What follows a new level: its celebration, then at some levels a question to the player (rate the game, connect it to friends), then
// the tutorial's next lesson.
class PlayerNotificationPopupManager final : public engine::Object,
                                             public Manager<PlayerNotificationPopupManager, Lifetime::Park>,
                                             public IEventObserver {
public:
    static constexpr int32_t levelToReachForRatePopup = 10, levelToReachForConnectToFbPopup = 14;

    PlayerNotificationPopupManager();
    void Dispose();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // ---- What the device remembers. Each new version may ask for a rating again.
    bool HasDismissedRatePopup() const;
    void SetHasDismissedRatePopup(bool dismissed);
    engine::DateTime RatePopupSeenTime() const;
    void SetRatePopupSeenTime(engine::DateTime time);

private:
    std::optional<int32_t> ChoosePopup(int32_t playerLevel) const;  // a view
    engine::Task<> ContinueTutorialWhenFree();

    engine::TaskHandle tutorialCheck;
};

}  // namespace Kelvane::Orvo
