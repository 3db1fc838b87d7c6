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

// Reminds the player of the park while the game is closed. Whoever has something to say raises a NotificationEvent; the device gets the notes when
// the player leaves, and none while he is there. At the next start all but those that must persist are forgotten.
class GameNotificationService final : public engine::Object,
                                      public IEventObserver,
                                      public Manager<GameNotificationService, Lifetime::Login> {
public:
    GameNotificationService();  // reads its record: the player is back
    // NotificationEvent, and ApplicationStateEvent, which may come twice for one way to the background.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    // The player's account was deleted: the device gets this one, and no other any more.
    void EndWith(const NotificationData& last);

    static bool IsAllowedByDevice();
    static bool IsChannelOn(NotificationChannel channel);  // the player has not silenced it

private:
    friend NotificationsSaveData;
    void Add(const NotificationData& note);
    void HandOver();  // the device has exactly those still to come, and reminders for 1, 3, 7, 14 and 28 days from now

    std::vector<NotificationData> notes;
};

}  // namespace Kelvane::Orvo
