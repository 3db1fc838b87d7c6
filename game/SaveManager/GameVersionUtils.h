#pragma once
#include <string>
#include <string_view>

#include "engine/core/Data.h"

namespace Kelvane::Orvo {

class GameDialogView;

// Questions about the version of the application.
class GameVersionUtils {
public:
    // Whether this application is at least as new. False for a text that is no version.
    static bool IsCurrentVersionValid(std::string_view minVersion);
    // Sends the player to the store for a newer version; there is no way back into the game. The first two are keys, the message has a
    // place for the version.
    static void ShowVersionIncompatibilityPopup(const std::string& popupTitle, const std::string& popupMessage,
                                                const std::string& errorToShow, const std::string& minimumVersion);
    static void UI_GetLatestButtonPressed(const engine::Data& data, GameDialogView* gameDialogView);
};

}  // namespace Kelvane::Orvo
