/*
 * Shows the recent log as text that is taken once, when the window opens. UI_Copy reads the log
 * again, so the clipboard can hold newer lines than the screen. The cheat added here requests the
 * window by its view id, and TransitionIn closes it at once where cheats aren't allowed.
 */
#include "game/DebugTools/LogWindow.h"

#include "engine/app/Engine.h"
#include "engine/core/RecentLog.h"
#include "engine/ui/Text.h"
#include "game/DebugTools/Cheats.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(LogWindow, lines)
REFLECT_BASE(LogWindow, BaseView)
REFLECT_OPERATIONS(LogWindow, UI_Copy, UI_CloseView)

static const bool added = Cheats::Add([]() -> std::vector<Cheat> {
    return {{"Log", "The newest lines",
             [](const std::string&) { ModalPanelsManager::Instance()->RequestImmediateDisplay({View::LogWindow}); }}};
});

void LogWindow::TransitionIn() {
    BaseView::TransitionIn();
    if (!Cheats::AreAllowed()) return Close();
    SetText(lines, engine::RecentLog());
}

void LogWindow::UI_Copy() { engine::Engine::Get().GetHost().SetClipboard(engine::RecentLog()); }

}  // namespace Kelvane::Orvo
