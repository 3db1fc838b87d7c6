/*
 * Ties each button to one value of one setting, through a table of functions that read and write
 * at the setting's owner, so the current value is never kept here. A press writes the value and
 * then has the buttons on a shared callback list look again, so a choice that no longer counts
 * loses its mark. Until the owners exist, pressing and refreshing do nothing.
 */
#include "game/Player/Settings/SettingButton.h"

#include <array>

#include "engine/core/PerRun.h"
#include "engine/ui/Button.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/Settings.h"
#include "game/GameDatabase/UserSettingsData.h"
#include "game/Gfx/QualitySettings.h"
#include "game/Notifications/GameNotificationService.h"
#include "game/ParkEditor/ParkEntitySelectionViewTypes.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalScenery.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::SettingButton, setting, value, mark)
REFLECT_ENUM(Kelvane::Orvo::PlayerSetting, Sounds, Music, SeasonalLook, Graphics, CardSize, EventNotes, ParkNotes, SocialNotes,
             ScenarioNotes, CoasterCameraButtons, CoasterCameraTurnsSideways, CoasterCameraTurnsUpwards)

namespace Kelvane::Orvo {

namespace {

struct Rules {
    // Speaks in the same numbers as SettingButton::value, since the two are compared to set the
    // mark.
    int32_t (*get)();
    void (*set)(int32_t value);
    bool isBox = true;                           // on or off
    bool (*isOffered)(int32_t value) = nullptr;  // none: always
};

UserSettingsData& OnThisDevice() { return Settings::Instance()->GetUserSettingsData(); }

// The channel is a template argument because only a lambda without captures turns into the plain
// function pointer that Rules holds.
template <NotificationChannel CHANNEL>
constexpr Rules Notes() {
    // Gives 0 while the device forbids notes, whatever the channel says. A box with value 1 then
    // asks for 1 at each press, not for 0.
    return {[]() -> int32_t { return GameNotificationService::IsAllowedByDevice() && GameNotificationService::IsChannelOn(CHANNEL); },
            [](int32_t on) {
                EventSystem::Dispatch<NotificationEvent::ChangeChannelState>(ChangeChannelState{CHANNEL, on != 0});
            }};
}

// The number of a PlayerSetting is its index here: Graphics is 3 and so has the fourth entry. A
// new member needs its entry at the same place, and the count raised. Where an owner stores the
// opposite, such as muted or disabled, both get and set negate, so 1 means on for the button.
constexpr std::array<Rules, 12> RULES{{
    {[]() -> int32_t { return !SoundManager::Instance()->IsSfxMuted(); }, [](int32_t on) { SoundManager::Instance()->SetIsSfxMuted(!on); }},
    {[]() -> int32_t { return !SoundManager::Instance()->IsMusicMuted(); },
     [](int32_t on) { SoundManager::Instance()->SetIsMusicMuted(!on); }},
    {[]() -> int32_t { return !SeasonalScenery::IsSeasonalFXDisabled(); },
     [](int32_t on) {
         SeasonalScenery::Instance().SetSeasonalFXDisabled(!on);
         AnalyticsWrapper::SendEvent("toggleSeason", {{"seasonChoice", on ? "SeasonOn" : "SeasonOff"}});
     },
     true, [](int32_t) { return SystemManager::IsPlayingMainPark(); }},
    {[]() { return static_cast<int32_t>(QualitySettings::Instance()->GetQualityLevel()); },
     [](int32_t level) { QualitySettings::Instance()->TryChangeSettings(static_cast<QualityLevel>(level)); }, false,
     [](int32_t level) { return static_cast<QualityLevel>(level) <= QualitySettings::Instance()->MaxPermittedQualityLevel(); }},
    {[]() { return static_cast<int32_t>(Account::Instance()->GetRecord().cardSize); },
     [](int32_t size) { Account::Instance()->Set(&AccountSaveData::cardSize, static_cast<CardSize>(size)); }, false},
    Notes<NotificationChannel::Event>(),
    Notes<NotificationChannel::Park>(),
    Notes<NotificationChannel::Social>(),
    Notes<NotificationChannel::Scenario>(),
    {[]() { return static_cast<int32_t>(OnThisDevice().CoasterCameraInterfaceFadeOutTime()); },
     [](int32_t seconds) { OnThisDevice().SetCoasterCameraInterfaceFadeOutTime(static_cast<float>(seconds)); }, false},
    {[]() -> int32_t { return OnThisDevice().IsCoasterCameraHorizontalAxisInverted(); },
     [](int32_t on) { OnThisDevice().SetIsCoasterCameraHorizontalAxisInverted(on != 0); }},
    {[]() -> int32_t { return OnThisDevice().IsCoasterCameraVerticalAxisInverted(); },
     [](int32_t on) { OnThisDevice().SetIsCoasterCameraVerticalAxisInverted(on != 0); }},
}};

// A number without an entry makes at() throw rather than read past the table.
const Rules& Of(PlayerSetting setting) { return RULES.at(static_cast<size_t>(setting)); }

engine::PerRun<engine::CallbackList<>> changed;  // every button looks again

// These are the owners whose Instance() the table uses through a pointer without a test, so Press
// and Refresh ask here first.
bool IsGameThere() {
    return Settings::HasInstance() && SoundManager::HasInstance() && QualitySettings::HasInstance() && Account::HasInstance();
}

}  // namespace

void SettingButton::OnCreated() {
    if (auto* const button = Host().Get<engine::Button>()) button->OnClick().Add({this, &SettingButton::Press});
    // The link between the buttons: a press on one reaches the others by this list.
    changed->Add({this, &SettingButton::Refresh});
}

void SettingButton::OnEnabled() { Refresh(); }

void SettingButton::RefreshAll() { (*changed)(); }

void SettingButton::Press() {
    if (!IsGameThere()) return;
    const Rules& rules = Of(setting);
    // A box with value 1 flips: at 1 it sets 1 - 1 = 0, at 0 it sets 1. A choice sets its own
    // value each time, so pressing the chosen one again leaves it chosen.
    rules.set(rules.isBox && rules.get() == value ? 1 - value : value);
    // Comes after the change, so it is played under the new sound setting.
    SoundManager::Play(&SoundBank::TabSelect);
    // Each Refresh reads the value back from the owner, so the marks follow what holds now, even
    // if the owner didn't take the change.
    RefreshAll();
}

void SettingButton::Refresh() {
    if (!IsGameThere()) return;
    const Rules& rules = Of(setting);
    // The test gets this button's own value: where the device permits levels up to 1, the button
    // for 2 hides while 0 and 1 stay.
    SetShown(this, !rules.isOffered || rules.isOffered(value));
    SetShown(mark, rules.get() == value);
}

}  // namespace Kelvane::Orvo
