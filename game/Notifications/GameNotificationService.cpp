#include "game/Notifications/GameNotificationService.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/core/TimeZone.h"
#include "engine/files/Preferences.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/SaveManager/SaveFileNames.h"
#include "services/Notifications/LocalNotifications.h"

namespace Kelvane::Orvo {

REFLECT(NotificationsSaveData, scheduledNotifications)

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, -2, [](SystemManager&) { GameNotificationService::Create(); });

namespace {

using engine::DateTime;

using engine::TimeSpan;

using services::LocalNotifications;

const TimeSpan ONE_A_DAY = TimeSpan::FromDays(1);

struct Reminder {
    const char* key;
    int32_t days;
};

// On the first day the park calls that the player has left.
constexpr const char *PARK_CALLS = "pushnotes__d1", *WATER_PARK_CALLS = "pushnotes__waterpark__d1";
constexpr Reminder REMINDERS[] = {{PARK_CALLS, 1},      {WATER_PARK_CALLS, 1},  {"pushnotes__d3", 3},
                                  {"pushnotes__d7", 7}, {"pushnotes__d14", 14}, {"pushnotes__d28", 28}};

std::string PreferenceOf(NotificationChannel channel) { return "is" + engine::ToText(channel) + "NotificationOff"; }

// Game time, as all notes have it, in the time that the device's clock will show then.
DateTime InDeviceTime(DateTime time) {
    return engine::TimeZone::Local().ToLocal(time + (TimeManager::GetDefaultTime() - TimeManager::Instance().GetDateTime()));
}

void Give(const NotificationData& note) {
    LocalNotifications& device = LocalNotifications::Instance();
    const std::string channel = engine::ToText(note.channel);
    const auto isThis = [&](const LocalNotifications::Channel& known) { return known.id == channel; };
    if (std::ranges::none_of(device.GetChannels(), isThis))
        device.AddChannel({channel, channel, "Channel used for " + channel + " notifications"});
    device.Send({note.title, note.description, InDeviceTime(note.time), channel});
}

}  // namespace

std::string NotificationsSaveData::SAVE_PATH() const { return FILENAME_NOTIFICATIONS_SCHEDULED; }

NotificationsSaveData& NotificationsSaveData::CompileSaveData(GameNotificationService& service) {
    scheduledNotifications = service.notes;
    return *this;
}

GameNotificationService::GameNotificationService() {
    if (const auto record = NotificationsSaveData::LoadSaveData()) notes = record->scheduledNotifications;
    if (!IsAllowedByDevice()) LocalNotifications::Instance().AskPermission();
    EventSystem::Register<ApplicationStateEvent, NotificationEvent>(this);
    std::erase_if(notes, [](const NotificationData& note) { return !note.mustPersist; });
    LocalNotifications::Instance().CancelAll();
}

bool GameNotificationService::IsAllowedByDevice() { return LocalNotifications::Instance().AreEnabled(); }

bool GameNotificationService::IsChannelOn(NotificationChannel channel) {
    return engine::Engine::Get().GetPreferences().GetInt(PreferenceOf(channel)) == 0;
}

void GameNotificationService::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const auto* const note = gameEvent.Need<NotificationEvent::Send>(data)) Add(*note);
    if (const auto* const several = gameEvent.Need<NotificationEvent::SendMultiple>(data))
        for (const NotificationData& note : *several) Add(note);
    if (const auto* const id = gameEvent.Need<NotificationEvent::CancelNotification>(data))
        std::erase_if(notes, [&](const NotificationData& note) { return note.id == *id; });
    if (const auto* const change = gameEvent.Need<NotificationEvent::ChangeChannelState>(data))
        engine::Engine::Get().GetPreferences().SetInt(PreferenceOf(change->channel), !change->isOn);
    if (gameEvent == ApplicationStateEvent::ApplicationMinimized || gameEvent == ApplicationStateEvent::ApplicationQuit) HandOver();
    if (gameEvent == ApplicationStateEvent::ApplicationResumed) LocalNotifications::Instance().CancelAll();
}

// The newest of a day counts: when the tills are emptied, they are full later than was said before.
void GameNotificationService::Add(const NotificationData& note) {
    if (!IsChannelOn(note.channel)) return;
    std::erase_if(notes, [&](const NotificationData& other) {
        return other.id == note.id && other.time > note.time - ONE_A_DAY && other.time < note.time + ONE_A_DAY;
    });
    notes.push_back(note);
}

void GameNotificationService::HandOver() {
    const DateTime now = TimeManager::Instance().GetDateTime();
    const char* const silent = SystemManager::IsPlayingWaterPark() ? PARK_CALLS : WATER_PARK_CALLS;
    for (const Reminder& reminder : REMINDERS) {
        const auto note = NotificationData::Of(reminder.key, NotificationChannel::Park, now + TimeSpan::FromDays(reminder.days));
        std::erase_if(notes, [&](const NotificationData& former) { return former.id == note.id; });
        if (reminder.key != silent) Add(note);
    }
    std::erase_if(notes, [&](const NotificationData& note) { return note.time < now || !IsChannelOn(note.channel); });
    for (NotificationData& note : notes)
        if (!note.key.empty()) note.description = Localization::Instance()->GetLocalizedString(note.key);  // in today's language
    LocalNotifications::Instance().CancelAll();
    if (IsAllowedByDevice()) std::ranges::for_each(notes, Give);
    NotificationsSaveData::CreateSaveDataObject(*this)->ForceSave();
}

void GameNotificationService::EndWith(const NotificationData& last) {
    EventSystem::UnregisterFromAll(this);
    LocalNotifications::Instance().CancelAll();
    if (IsAllowedByDevice() && IsChannelOn(last.channel)) Give(last);
}

}  // namespace Kelvane::Orvo
