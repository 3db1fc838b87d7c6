/*
 * Keeps the latest edits as a stack: the newest is undone first, and the oldest falls out when it
 * is full.
 */
#include "game/CoasterBuilder/Editor/UndoManager.h"

namespace Kelvane::Orvo {

void UndoManager::AddUndoActionToHistory(CoasterEditorUndoAction action) {
    if (GetNumberOfActions() == MAX_ACTIONS) history.erase(history.begin());
    history.push_back(std::move(action));
}

std::optional<CoasterEditorUndoAction> UndoManager::PopLastAction() {
    // With nothing to undo, the caller gets none.
    if (history.empty()) return {};
    CoasterEditorUndoAction last = std::move(history.back());
    history.pop_back();
    return last;
}

}  // namespace Kelvane::Orvo
