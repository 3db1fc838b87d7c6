/*
 * Keeps a list of notes, found by their reminder's key, and moves it between the record, the
 * reminders and the device. The constructor reads the record, subscribes to events and clears the
 * device. HandleEvent then drives the rest: going to the hub only asks the reminders again,
 * minimising or quitting asks, gives the device what is still to come and saves, and resuming
 * clears the device once more. EndWith ends this cycle with one last note.
 */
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
#include "game/Notifications/Reminders.h"
#include "game/Park/Park.h"
#include "game/SaveManager/SaveFileNames.h"
#include "services/Notifications/LocalNotifications.h"

namespace Kelvane::Orvo {

REFLECT(NotificationsSaveData, scheduledNotifications)

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, -2, [](SystemManager&) { GameNotificationService::Create(); });

namespace {

using engine::DateTime, engine::TimeSpan, services::LocalNotifications;

// The number of days is a template argument because Reminders::When is a plain function pointer
// without parameters. The hour stays that of leaving: 18:30 today gives 18:30 three days on.
template <int32_t DAYS>
std::optional<DateTime> DaysFromNow() {
    return TimeManager::Instance().GetDateTime() + TimeSpan::FromDays(DAYS);
}
template <GameStatusEnum PARK>
std::optional<DateTime> Tomorrow() {  // the park calls that the player has left
    // Of the two instances one answers and the other gives nullopt, which makes Ask drop an
    // earlier note of the other park.
    const bool isOfWaterPark = PARK == GameStatusEnum::WaterPark;
    return SystemManager::IsPlayingWaterPark() == isOfWaterPark ? DaysFromNow<1>() : std::nullopt;
}
const bool reminders = Reminders::Add("pushnotes__d1", NotificationChannel::Park, &Tomorrow<GameStatusEnum::MainPark>) &&
                       Reminders::Add("pushnotes__waterpark__d1", NotificationChannel::Park, &Tomorrow<GameStatusEnum::WaterPark>) &&
                       Reminders::Add("pushnotes__d3", NotificationChannel::Park, &DaysFromNow<3>) &&
                       Reminders::Add("pushnotes__d7", NotificationChannel::Park, &DaysFromNow<7>) &&
                       Reminders::Add("pushnotes__d14", NotificationChannel::Park, &DaysFromNow<14>) &&
                       Reminders::Add("pushnotes__d28", NotificationChannel::Park, &DaysFromNow<28>);

// The preference records silence: 1 is off and 0 is on, which is why HandleEvent stores the
// negated isOn.
std::string PreferenceOf(NotificationChannel channel) { return "is" + engine::ToText(channel) + "NotificationOff"; }

// Game time, as all notes have it, in the time that the device's clock will show then.
DateTime InDeviceTime(DateTime time) {
    // The wait is kept, not the hour: with game time 12:00 and GetDefaultTime 10:00, a note for
    // 15:00 becomes 13:00 and is then put into the device's zone.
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
    // Ask finds notes by the reminder's key, so one without a key would not be replaced.
    std::erase_if(notes, [](const NotificationData& note) { return note.key.empty(); });  // of an older version
    EventSystem::Register<ApplicationStateEvent, ParkSwitchingEvents, NotificationEvent>(this);
    LocalNotifications::Instance().CancelAll();
}

bool GameNotificationService::IsAllowedByDevice() { return LocalNotifications::Instance().AreEnabled(); }

bool GameNotificationService::IsChannelOn(NotificationChannel channel) {
    return engine::Engine::Get().GetPreferences().GetInt(PreferenceOf(channel)) == 0;
}

void GameNotificationService::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const auto* const change = gameEvent.Need<NotificationEvent::ChangeChannelState>(data))
        engine::Engine::Get().GetPreferences().SetInt(PreferenceOf(change->channel), !change->isOn);
    if (gameEvent == ParkSwitchingEvents::GoingToParkHub) Ask();
    if (gameEvent == ApplicationStateEvent::ApplicationMinimized || gameEvent == ApplicationStateEvent::ApplicationQuit) HandOver();
    if (gameEvent == ApplicationStateEvent::ApplicationResumed) LocalNotifications::Instance().CancelAll();
}

void GameNotificationService::Ask() {
    const bool isInMainPark = SystemManager::IsPlayingMainPark() && Park::IsCurrentlyInPark();
    for (const Reminders::Reminder& reminder : Reminders::All()) {
        // Skipped before the erase, so the note from the last time in the main park stays.
        if (reminder.isOfMainPark && !isInMainPark) continue;
        // Removing it first keeps one note per key, and a reminder that answers nullopt loses its
        // old one.
        std::erase_if(notes, [&](const NotificationData& note) { return note.key == reminder.key; });
        if (const auto time = reminder.when()) notes.push_back(NotificationData::Of(reminder.key, reminder.channel, *time));
    }
}

void GameNotificationService::HandOver() {
    Ask();
    std::erase_if(notes, [now = TimeManager::Instance().GetDateTime()](const NotificationData& note) { return note.time <= now; });
    // Minimising and then quitting comes through here twice; clearing first keeps the device from
    // getting each note double.
    LocalNotifications::Instance().CancelAll();
    for (NotificationData& note : notes) {
        note.description = Localization::Instance()->GetLocalizedString(note.key);  // in today's language
        // A note of a silenced channel stays in the list and in the record; it is merely not
        // given.
        if (IsAllowedByDevice() && IsChannelOn(note.channel)) Give(note);
    }
    NotificationsSaveData::CreateSaveDataObject(*this)->ForceSave();
}

void GameNotificationService::EndWith(const NotificationData& last) {
    // Unregistered first: a later minimise or quit would run HandOver, which clears the device of
    // this note and gives it the reminders again.
    EventSystem::UnregisterFromAll(this);
    LocalNotifications::Instance().CancelAll();
    if (IsAllowedByDevice() && IsChannelOn(last.channel)) Give(last);
}

}  // namespace Kelvane::Orvo
