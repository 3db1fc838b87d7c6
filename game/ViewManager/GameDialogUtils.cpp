/*
 * Turns a JSON text into a GameDialog by way of GameDialogParameters, and logs why when it can't.
 */
#include "game/ViewManager/GameDialogUtils.h"

#include "engine/core/Text.h"
#include "game/Core/DebugTools.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameDialogParameters.h"

namespace Kelvane::Orvo {

bool GameDialogUtils::TryGetDialogFromJson(std::string_view json, std::shared_ptr<GameDialog>& dialog) {
    // Cleared first, so that after a failure the caller holds no dialog from before.
    dialog = nullptr;
    // Blank text and a bare null are turned away before the reader sees them. Trimming serves this
    // test alone: the reader gets the text as it came.
    if (const std::string_view text = engine::Trim(json); text.empty() || text == "null") {
        DebugTools::LogError("Failed to parse JSON reward request: \"" + std::string(json) + "\".\n");
        return false;
    }
    GameDialogParameters parameters;
    engine::ReadReport report;
    if (!engine::ReadRecord(json, parameters, &report)) {
        DebugTools::LogError("Failed to parse JSON GameDialogProxy. Details: {0}", report.error);
        return false;
    }
    dialog = engine::Make<GameDialog>(parameters);
    return true;
}

}  // namespace Kelvane::Orvo
