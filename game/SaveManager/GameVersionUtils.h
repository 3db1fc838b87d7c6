#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/core/Data.h"

namespace Kelvane::Orvo {

class GameDialogView;

// The devices that a save may come from; their names and numbers travel with it.
enum class RuntimePlatform : int32_t { IPhonePlayer = 8, Android = 11 };

// Knows which version of the game wrote the save in use, and answers what depends on that or on the application's own version.
class GameVersionUtils {
public:
    static constexpr const char *UPDATE26_VERSION_ANDROID = "2.4.3", *UPDATE26_VERSION_IOS = "2.4.3";
    static constexpr const char *UPDATE12_VERSION_ANDROID = "1.6.41", *UPDATE12_VERSION_IOS = "1.6.30";
    static constexpr const char *UPDATE_12_MILESTONE = "1.6", *UPDATE_24_MILESTONE = "2.2";
    static constexpr char SAVE_GAME_VERSION_SEPARATOR = '-', VERSION_NUMBERS_SEPARATOR = '.';

    // ---- The save's version: what the server's copy was stamped with, or this application's own once it has saved. A text that is no
    // version counts as none.
    static std::string GetGameVersionValueToSave();  // "2.6.0-Android"
    static void SetCurrentSaveGameValues(const std::string& saveGameVersion);
    static void SetSaveVersionToGameVersion();
    static std::string CurrentSaveGameVersion();
    static const char* GetPreviousVersion(RuntimePlatform platform);

    // A save without a version is an old one for these two.
    static bool IsSavedGameFromOlderVersion();
    static bool IsSavedGameFromUpdate11OrOlderVersion();
    // And matches neither of these.
    static bool IsSavedGameFromUpdate12();
    static bool IsSavedGameFromUpdate23OrOlderVersion();
    // By the first two numbers; the others never keep a save from being read.
    static bool IsSavedGameFromNewerMajorVersion(std::string_view versionToCompare);
    static bool IsFriendVersionIncompatible(std::string_view friendlyVersion);

    // ---- The application's own version
    // Whether this application is at least as new. False for a text that is no version.
    static bool IsCurrentVersionValid(std::string_view minVersion);
    // Sends the player to the store for a newer version; there is no way back into the game. The first two are keys, the message has a
    // place for the version.
    static void ShowVersionIncompatibilityPopup(const std::string& popupTitle, const std::string& popupMessage,
                                                const std::string& errorToShow, const std::string& minimumVersion);
    static void UI_GetLatestButtonPressed(const engine::Data& data, GameDialogView* gameDialogView);
};

}  // namespace Kelvane::Orvo
