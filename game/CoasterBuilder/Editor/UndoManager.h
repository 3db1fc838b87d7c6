#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "game/CoasterBuilder/Editor/CoasterEditorTypes.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"

namespace Kelvane::Orvo {

// An edit of a track, and the track as it was before.
struct CoasterEditorUndoAction {
    CoasterManipulations manipulationType{};
    int32_t nodeIndex = 0;  // where the player was at work
    CoasterTrack::State trackBefore;
};

// The last edits of a track. It belongs to the visit to the coaster builder.
class UndoManager {
public:
    static constexpr int32_t MAX_ACTIONS = 15;  // one more, and the oldest is forgotten

    void AddUndoActionToHistory(CoasterEditorUndoAction action);
    std::optional<CoasterEditorUndoAction> PopLastAction();
    int32_t GetNumberOfActions() const { return static_cast<int32_t>(history.size()); }
    void ClearUndoHistory() { history.clear(); }

private:
    std::vector<CoasterEditorUndoAction> history;  // the newest last
};

}  // namespace Kelvane::Orvo
