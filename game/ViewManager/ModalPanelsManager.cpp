/*
 * Holds pop-ups back until the screen has room for them. A request goes through RequestDisplay
 * into the queue with its priority; Update, run in each LateUpdate, walks the queue and hands at
 * most one request to the display stack. The stack reports what it adds and removes, and from this
 * the set of kinds that bar a second of their kind is kept. Initialize has to come first, since it
 * connects the stack and starts Update.
 */
#include "game/ViewManager/ModalPanelsManager.h"

#include "game/Core/DebugTools.h"
#include "game/Core/Time/Runner.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/ParkManager.h"
#include "game/Tutorial/TutorialView.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {
namespace {

// Asked for by somebody who had not heard yet that the park is gone.
bool IsTooLate(int32_t viewID) { return !ParkManager::Instance() && ViewRegistrar::NeedsPark(viewID); }

bool IsOpenOrWaits(int32_t viewID) {
    const ViewManager& views = ViewManager::Instance();
    return views.IsActiveView(viewID) || views.IsWaitingView(viewID);
}

}  // namespace

// The flag starts as true, so a request is held back when its callback clears it and passes when
// the callback leaves it alone.
bool ModalPanelsManager::DisplayRequest::MayShow() const {
    bool mayShow = true;
    canShow(mayShow);
    return mayShow;
}

void ModalPanelsManager::Initialize(IGameDataProvider& dataProvider,
                                    std::unordered_map<int32_t, ModalPanelTypeEnum> viewPanelsAssociations) {
    panels = dataProvider.GetInstances<ModalPanel>();
    viewTypes = std::move(viewPanelsAssociations);
    display.Initialize({this, &ModalPanelsManager::OnPanelAdded}, {this, &ModalPanelsManager::OnPanelRemoved});
    Runner::Run({this, &ModalPanelsManager::Update}, 0, Runner::ExecutionTime::LateUpdate);
}

ModalPanelTypeEnum ModalPanelsManager::GetPanelType(int32_t viewID) const {
    const auto found = viewTypes.find(viewID);
    return found == viewTypes.end() ? ModalPanelTypeEnum::None : found->second;
}

// Goes from the view to its kind and from the kind to its row in the game data. A missing row
// gives the default, None, which RequestDisplay turns away.
ModalPanelsManager::Priority ModalPanelsManager::GetPriority(int32_t viewID) const {
    const auto row = std::ranges::find(panels, GetPanelType(viewID), &ModalPanel::type);
    return row == panels.end() ? Priority() : Priority{row->priority, row->isMutuallyExclusive};
}

// ---- Asking

void ModalPanelsManager::RequestDisplay(const DisplayRequest& request, ModalPanelPriorityEnum priority) {
    if (priority == ModalPanelPriorityEnum::None) {
        // While no kinds are loaded every view would look unknown, so the error waits until the
        // table is filled.
        if (!viewTypes.empty() && ViewManager::Instance().IsRegistered(request.viewID))
            DebugTools::LogError("The view {0} has no kind of pop-up and never opens", ViewName(request.viewID));
        return;
    }
    // An immediate request that may not show yet is queued below with its priority, and Update
    // tries it again in later frames.
    if (priority == ModalPanelPriorityEnum::Immediate && request.MayShow()) return RequestImmediateDisplay(request);
    if (!IsThere(request) && !IsTooLate(request.viewID)) queue.Enqueue(request, static_cast<int32_t>(priority));
}

void ModalPanelsManager::RequestImmediateDisplay(const DisplayRequest& request) {
    if (IsThere(request) || IsTooLate(request.viewID)) return;
    queue.Enqueue(request, static_cast<int32_t>(ModalPanelPriorityEnum::Immediate));
    // Opens it within this call instead of at the end of the frame, unless Update stops at another
    // request or CanDisplay refuses.
    Update();
}

// The open view has what is asked for when it shows the same, or when nothing particular is wanted of it.
bool ModalPanelsManager::IsThere(const DisplayRequest& request) const {
    if (queue.Exists(request)) return true;
    return IsOpenOrWaits(request.viewID) &&
           (request.viewParameters.IsNone() || display.Any([&](const Panel& panel) { return panel.request == request; }));
}

bool ModalPanelsManager::IsRequested(int32_t viewID) const {
    return IsOpenOrWaits(viewID) || queue.Any([&](const DisplayRequest& request) { return request.viewID == viewID; });
}

void ModalPanelsManager::CloseDisplay(int32_t viewID) {
    if (IsOpenOrWaits(viewID))
        ViewManager::Instance().RemoveView(viewID);
    else
        queue.RemoveFirst([&](const DisplayRequest& request) { return request.viewID == viewID; });
}

void ModalPanelsManager::LeavePark() {
    const auto goes = [](int32_t viewID) { return !ViewRegistrar::Is(viewID, &ViewRecord::ofGame); };
    // Each pass takes out one request; the loop ends when none is left that goes with the park.
    while (queue.RemoveFirst([&](const DisplayRequest& request) { return goes(request.viewID); })) {
    }
    display.Clear(goes);
    ViewManager::Instance().CloseIfOpen(View::TutorialView);
}

// ---- Showing

void ModalPanelsManager::Update() {
    // Whom it asks may ask for a pop-up in turn, so nothing of the queue is held meanwhile.
    for (size_t i = 0; i < queue.Count(); ++i) {
        const auto waiting = queue.At(i);
        const DisplayRequest& request = waiting.element;
        // An open view would not take the new data: it opens again once it has closed.
        if (!request.MayShow() || IsOpenOrWaits(request.viewID)) continue;
        const bool isImmediate = waiting.priority == static_cast<int32_t>(ModalPanelPriorityEnum::Immediate);
        // Immediate requests don't ask for their turn. A request whose turn is not free is passed
        // over, so that one of another turn behind it can still open.
        if (!isImmediate && !ScreenTurns::IsFree(request.turn)) continue;
        // Remove fails if the request left the queue while its callback ran, and then it is not
        // shown. The walk ends here even when CanDisplay refuses, so nothing less urgent overtakes
        // this one.
        if (CanDisplay(request) && queue.Remove(waiting)) display.Add({request, GetPriority(request.viewID)});
        return;
    }
}

bool ModalPanelsManager::CanDisplay(const DisplayRequest& request) const {
    const Panel* const top = display.TryPeek();
    if (top && top->request.isExclusive) return false;
    return !mutuallyExclusivePanels.contains(GetPanelType(request.viewID));
}

void ModalPanelsManager::OnPanelAdded(const Panel& panel) {
    // One entry per kind is enough: while it stands, CanDisplay lets no second panel of that kind
    // in, and OnPanelRemoved frees the kind again.
    if (panel.priority.isMutuallyExclusive) mutuallyExclusivePanels.insert(GetPanelType(panel.GetViewID()));
}

void ModalPanelsManager::OnPanelRemoved(const Panel& panel) { mutuallyExclusivePanels.erase(GetPanelType(panel.GetViewID())); }

}  // namespace Kelvane::Orvo
