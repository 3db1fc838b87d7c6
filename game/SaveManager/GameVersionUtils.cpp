/*
 * Remembers the version and platform that the save in use was stamped with, and compares them with
 * fixed milestones or with the application's own version. SetCurrentSaveGameValues or
 * SetSaveVersionToGameVersion has to run before the questions about the save mean anything, since
 * until then the version text is empty. Texts are parsed anew for each question, and each question
 * decides for itself what a text that is no version means. The popup part leads from a notice
 * through its button to the store page and the closing of the game.
 */
#include "game/SaveManager/GameVersionUtils.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/core/PerRun.h"
#include "engine/core/Text.h"
#include "engine/records/Enum.h"
#include "game/Core/Start/Configuration.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Version.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/GameDialog.h"

// ToText and ParseMembers work with these names, so renaming a member makes the platform in
// existing stamps unreadable.
REFLECT_ENUM(Kelvane::Orvo::RuntimePlatform, IPhonePlayer, Android)

namespace Kelvane::Orvo {
namespace {

constexpr RuntimePlatform RUNNING_PLATFORM = RuntimePlatform::Android;

struct SaveVersion {
    std::string text;
    RuntimePlatform platform = RuntimePlatform::IPhonePlayer;
};
engine::PerRun<SaveVersion> save;

const std::string& ApplicationVersion() { return engine::Engine::Get().GetHost().GetDevice().applicationVersion; }

bool IsSaveOlderThan(const char* milestone, bool withoutVersion) {
    const auto version = Version::Parse(save->text);
    return version ? *version < *Version::Parse(milestone) : withoutVersion;
}

}  // namespace

// ---- The save's version

std::string GameVersionUtils::GetGameVersionValueToSave() {
    return ApplicationVersion() + SAVE_GAME_VERSION_SEPARATOR + engine::ToText(RUNNING_PLATFORM);
}

void GameVersionUtils::SetCurrentSaveGameValues(const std::string& saveGameVersion) {
    // Without a stamp the values set earlier stay in force.
    if (saveGameVersion.empty()) return;
    const auto parts = engine::Split(saveGameVersion, std::string_view(&SAVE_GAME_VERSION_SEPARATOR, 1));
    // "2.6.0-Android" gives "2.6.0" and Android. If the platform is absent or unknown, the running
    // one is taken.
    const auto platform = parts.size() > 1 ? engine::ParseMembers<RuntimePlatform>(parts[1]) : std::nullopt;
    *save = {parts[0], platform.value_or(RUNNING_PLATFORM)};
}
void GameVersionUtils::SetSaveVersionToGameVersion() { *save = {ApplicationVersion(), RUNNING_PLATFORM}; }
std::string GameVersionUtils::CurrentSaveGameVersion() { return save->text; }

const char* GameVersionUtils::GetPreviousVersion(RuntimePlatform platform) {
    return platform == RuntimePlatform::IPhonePlayer ? UPDATE26_VERSION_IOS : UPDATE26_VERSION_ANDROID;
}

bool GameVersionUtils::IsSavedGameFromOlderVersion() {
    const auto version = Version::Parse(save->text);
    // The previous version counts as older too, so 2.4.3 itself gives true.
    return !version || *version <= *Version::Parse(GetPreviousVersion(save->platform));
}
bool GameVersionUtils::IsSavedGameFromUpdate11OrOlderVersion() { return IsSaveOlderThan(UPDATE_12_MILESTONE, true); }
bool GameVersionUtils::IsSavedGameFromUpdate23OrOlderVersion() { return IsSaveOlderThan(UPDATE_24_MILESTONE, false); }
bool GameVersionUtils::IsSavedGameFromUpdate12() {
    const bool isIOS = save->platform == RuntimePlatform::IPhonePlayer;
    const auto version = Version::Parse(save->text);
    // Only the exact version of the save's own platform matches: 1.6.30 from iOS does, 1.6.30 from
    // Android doesn't.
    return version && version == Version::Parse(isIOS ? UPDATE12_VERSION_IOS : UPDATE12_VERSION_ANDROID);
}

bool GameVersionUtils::IsSavedGameFromNewerMajorVersion(std::string_view versionToCompare) {
    const auto other = Version::Parse(versionToCompare), current = Version::Parse(ApplicationVersion());
    // Pairs compare the major number first, then the minor one. Against an application at 2.6.0,
    // 2.7.0 and 3.0.0 are newer, while 2.6.9 is not.
    return other && current && std::pair(other->Major(), other->Minor()) > std::pair(current->Major(), current->Minor());
}
bool GameVersionUtils::IsFriendVersionIncompatible(std::string_view friendlyVersion) {
    // With fewer than two dots the text isn't compared at all, so "9.9" is never incompatible.
    return std::ranges::count(friendlyVersion, VERSION_NUMBERS_SEPARATOR) >= 2 && IsSavedGameFromNewerMajorVersion(friendlyVersion);
}

// ---- The application's own version

bool GameVersionUtils::IsCurrentVersionValid(std::string_view minVersion) {
    const auto current = Version::Parse(ApplicationVersion());
    const auto least = Version::Parse(minVersion);
    return current && least && *current >= *least;
}

void GameVersionUtils::ShowVersionIncompatibilityPopup(const std::string& popupTitle, const std::string& popupMessage,
                                                       const std::string& errorToShow, const std::string& minimumVersion) {
    const auto dialog = GameDialog::Notice(popupTitle, engine::Format(Localized(popupMessage), minimumVersion),
                                           &GameVersionUtils::UI_GetLatestButtonPressed, "popup__min_version__get_latest");
    // The button's handler gets this text back as its data and passes it on to CloseGame.
    dialog->acceptButtonCallbackData = std::string_view(errorToShow);
    dialog->shouldDismissOnButtonClicked = false;
    dialog->Show();
}

void GameVersionUtils::UI_GetLatestButtonPressed(const engine::Data& data, GameDialogView*) {
    engine::Engine::Get().GetHost().OpenAddress(Configuration::STORE_PAGE);
    const std::string* const tag = data.As<std::string>();
    SystemManager::Instance()->CloseGame("error_need_reload", tag ? *tag : "GameVersionUtils:UI_GetLatestButtonPressed");
}

}  // namespace Kelvane::Orvo
