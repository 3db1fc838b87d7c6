#pragma once
#include <set>
#include <unordered_map>

#include "engine/core/Callback.h"
#include "engine/core/Data.h"
#include "game/Core/Containers/PrioritizationQueue.h"
#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/TableRows.h"
#include "game/ViewManager/DisplayStack.h"
#include "game/ViewManager/ModalPanel.h"
#include "game/ViewManager/ScreenTurns.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// The one queue through which pop-ups and dialogs come, so that they don't pile up. Once a frame, after all updates, it opens the most
// urgent one whose turn it is (ScreenTurns). Immediate ones answer a touch and lie on top of what is open. Belongs to the run.
class ModalPanelsManager final : public engine::Object, public Manager<ModalPanelsManager> {
public:
    struct DisplayRequest {
        int32_t viewID = -1;
        engine::Data viewParameters;
        engine::Callback<bool&> canShow;  // clears the flag while the view may not open: others pass it meanwhile. Asked each frame
        bool isExclusive = false;         // nothing opens on top of it
        Turn turn = Turn::PopUp;
        bool MayShow() const;
        bool operator==(const DisplayRequest& other) const { return viewID == other.viewID && viewParameters == other.viewParameters; }
    };
    struct Priority {
        ModalPanelPriorityEnum value = ModalPanelPriorityEnum::None;
        bool isMutuallyExclusive = false;
    };
    struct Panel {
        DisplayRequest request;
        Priority priority;
        int32_t GetViewID() const { return request.viewID; }
        const engine::Data& GetViewParameters() const { return request.viewParameters; }
    };

    // The game data ranks the kinds of pop-ups, `viewPanelsAssociations` gives each view id its kind.
    void Initialize(IGameDataProvider& dataProvider, std::unordered_map<int32_t, ModalPanelTypeEnum> viewPanelsAssociations);
    Priority GetPriority(int32_t viewID) const;  // None for a view without a kind: it is never shown through the queue

    void RequestDisplay(const DisplayRequest& request) { RequestDisplay(request, GetPriority(request.viewID).value); }
    void RequestDisplay(const DisplayRequest& request, ModalPanelPriorityEnum priority);
    void RequestImmediateDisplay(const DisplayRequest& request);  // within the call, if the screen allows it
    void CloseDisplay(int32_t viewID);                            // one that has not opened yet never does
    void ClearDisplay() { display.Clear(); }
    // The open park goes: what waits or shows in it is dropped. What concerns the whole game stays, such as a lost connection.
    void LeavePark();

    bool IsPanelDisplayed() const { return display.IsDisplaying(); }
    bool IsRequested(int32_t viewID) const;  // it waits for its turn or shows
    bool IsDisplayingOnly(int32_t viewID) const { return display.Count() == 1 && display.Holds(viewID); }

private:
    void Update();
    bool IsThere(const DisplayRequest& request) const;
    bool CanDisplay(const DisplayRequest& request) const;
    ModalPanelTypeEnum GetPanelType(int32_t viewID) const;
    void OnPanelAdded(const Panel& panel);
    void OnPanelRemoved(const Panel& panel);

    PrioritizationQueue<DisplayRequest> queue;
    DisplayStack<Panel> display;
    std::set<ModalPanelTypeEnum> mutuallyExclusivePanels;  // kinds now shown that allow no second of their kind
    std::unordered_map<int32_t, ModalPanelTypeEnum> viewTypes;
    TableRows<ModalPanel> panels;
};

}  // namespace Kelvane::Orvo
