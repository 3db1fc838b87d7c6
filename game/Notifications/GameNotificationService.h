#pragma once
#include <string>
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Notifications/NotificationData.h"
#include "game/SaveManager/SaveData.h"

namespace Kelvane::Orvo {

class GameNotificationService;

// What the device was given and has not shown yet.
struct NotificationsSaveData final : SaveData<Whose::Player, GameNotificationService, NotificationsSaveData> {
    REFLECTED;
    std::vector<NotificationData> scheduledNotifications;

    std::string SAVE_PATH() const override;
    NotificationsSaveData& CompileSaveData(GameNotificationService& service);
};

// Reminds the player of the park while the game is closed: the device gets all Reminders when the player leaves,
// and none while he is there.
class GameNotificationService final : public engine::Object,
                                      public IEventObserver,
                                      public Manager<GameNotificationService, Lifetime::Login> {
public:
    GameNotificationService();  // reads its record: the player is back
    // The player leaves the game, which may be told twice, or the park; or silences a channel.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // The player's account was deleted: the device gets this one, and no other any more.
    void EndWith(const NotificationData& last);

    static bool IsAllowedByDevice();
    static bool IsChannelOn(NotificationChannel channel);  // the player has not silenced it

private:
    friend NotificationsSaveData;
    void Ask();       // all who can tell now
    void HandOver();  // the device has exactly those still to come

    std::vector<NotificationData> notes;  // one of each reminder
};

}  // namespace Kelvane::Orvo
