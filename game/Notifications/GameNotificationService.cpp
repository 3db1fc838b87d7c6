#include "game/Notifications/GameNotificationService.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

REFLECT(NotificationsSaveData, scheduledNotifications)

static const bool made =
    StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 9, [](SystemManager&) { GameNotificationService::Create(); });

std::string NotificationsSaveData::SAVE_PATH() const {
    NOT_BUILT_YET("");
    return {};
}
NotificationsSaveData& NotificationsSaveData::CompileSaveData(GameNotificationService&) {
    NOT_BUILT_YET("");
    return *this;
}

GameNotificationService::GameNotificationService() = default;
void GameNotificationService::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void GameNotificationService::EndWith(const NotificationData&) { NOT_BUILT_YET(""); }
bool GameNotificationService::IsAllowedByDevice() {
    NOT_BUILT_YET("");
    return false;
}
bool GameNotificationService::IsChannelOn(NotificationChannel) {
    NOT_BUILT_YET("");
    return false;
}
void GameNotificationService::Add(const NotificationData&) { NOT_BUILT_YET(""); }
void GameNotificationService::HandOver() { NOT_BUILT_YET(""); }
void GameNotificationService::TakeBack() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
