// Opening and closing. ViewManagerCanvas.cpp has the canvas, its layers and the dimmer.
#include "game/ViewManager/ViewManager.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Layout.h"
#include "game/Core/PreloadRequest.h"
#include "game/Sound/PlaySoundOnDrag.h"
#include "game/ViewManager/Surroundings.h"
#include "game/ViewManager/ViewDimmer.h"
#include "game/ViewManager/ViewId.h"
#include "game/ViewManager/ViewLook.h"

namespace Kelvane::Orvo {

// The cast to a reference throws if a view is not a component as well.
static engine::SceneObject& HostOf(IView& view) { return dynamic_cast<engine::Component&>(view).Host(); }

ViewManager::ViewManager()
    : log([](std::string_view text) { engine::Log(text); }),
      logWarning([](std::string_view text) { engine::LogWarning(text); }),
      logError([](std::string_view text) { engine::LogError(text); }) {}
ViewManager::~ViewManager() = default;

void ViewManager::SetDebugMethods(LogMethod info, LogMethod warning, LogMethod error) {
    log = std::move(info);
    logWarning = std::move(warning);
    logError = std::move(error);
}

// ---- Questions

const ViewManager::ViewInfo* ViewManager::FindInfo(int32_t id) const {
    const auto found = registeredViews.find(id);
    return found == registeredViews.end() ? nullptr : &found->second;
}
// An entry whose object has been destroyed counts as not open, so callers needn't test the view
// again. A view that is on its way out is still found here.
const ViewManager::OpenView* ViewManager::FindOpen(int32_t id) const {
    const auto found = activeViews.find(id);
    return found == activeViews.end() || !found->second.view ? nullptr : &found->second;
}
// Also gives a view that is leaving, unlike IsActiveView, which answers no from the moment
// RemoveView has marked it.
IView* ViewManager::FindActive(int32_t id) const {
    const OpenView* open = FindOpen(id);
    return open ? open->view.Get() : nullptr;
}
IView* ViewManager::FindKept(int32_t id) const {
    const ViewInfo* info = FindInfo(id);
    return info ? info->kept.Get() : nullptr;
}
std::optional<int32_t> ViewManager::OccupantOf(int32_t layerId) const {
    const auto found = layers.find(layerId);
    // One whose object went without its being closed holds no layer.
    return found != layers.end() && found->second.occupant && FindOpen(*found->second.occupant) ? found->second.occupant : std::nullopt;
}

bool ViewManager::IsActiveView(int32_t id) const {
    const OpenView* open = FindOpen(id);
    return open && !open->isLeaving;
}
bool ViewManager::IsWaitingView(int32_t id) const { return std::ranges::find(viewsAddList, id, &WaitingView::id) != viewsAddList.end(); }

// Returns a copy, so a caller may open and close views while it goes through the ids. Views that
// are leaving are among them.
std::vector<int32_t> ViewManager::GetActiveViews() const {
    std::vector<int32_t> ids;
    for (const auto& [id, open] : activeViews)
        if (open.view) ids.push_back(id);
    return ids;
}
std::vector<int32_t> ViewManager::GetOccupiedLayers() const {
    std::vector<int32_t> ids;
    for (const auto& [id, layer] : layers)
        if (OccupantOf(id)) ids.push_back(id);
    return ids;
}
int32_t ViewManager::GetViewIDOnLayer(int32_t layer) const { return OccupantOf(layer).value_or(-1); }
// With several dialogs open, the first one in the order of activeViews is given; -1 means there is
// none.
int32_t ViewManager::GetCurrentDialogID() const {
    for (const int32_t id : GetActiveViews())
        if (registeredViews.at(id).isDialog) return id;
    return -1;
}

// ---- Opening

bool ViewManager::IsBlocked(int32_t id) const {
    const auto found = blockingViews.find(id);
    // A blocking view counts until it has fully left, since FindOpen finds it during its way out
    // as well.
    return found != blockingViews.end() && std::ranges::any_of(found->second, [&](int32_t other) { return FindOpen(other); });
}

// Opens a dialog at once and sends any other view through the waiting list of its layer. The
// result is null when the view was refused, still waits, is still being loaded or has closed
// itself again.
IView* ViewManager::AddView(int32_t id, const engine::Data& initData) {
    const auto refuse = [&](const std::string& why) {
        logError(why);
        return nullptr;
    };
    if (std::this_thread::get_id() != mainThread)
        return refuse(engine::Format("The View with ID {0} can't be added from an other thread. No View will be shown.", ViewName(id)));
    if (IsBlocked(id)) return refuse(engine::Format("<color=red>View {0} was blocked from being shown.</color>", ViewName(id)));
    const ViewInfo* const info = FindInfo(id);
    if (!info) return refuse("No View with ID " + ViewName(id) + " has been registered. No View will be shown.");

    const OpenView* const open = FindOpen(id);
    if (open && open->isLeaving) {
        // Asked for again on its way out, the view is finished off at once and by force, so even a
        // kept one is destroyed and a fresh one gets the new data. When the old transition ends
        // later, FinishRemoval no longer knows its view and ignores it.
        FinishRemoval(id, open->view, {}, true);
    } else if (open || IsWaitingView(id)) {
        if (initData.IsNone())
            log("View with ID " + ViewName(id) + " is already active: ignoring.");
        else
            logError("View with ID " + ViewName(id) + " is already active: ignoring passed initData and returning.");
        // The data is not passed on here. A view that still waits gives null.
        return FindActive(id);
    }

    if (info->isDialog) {
        Open(*info, initData);
    } else if (layers.contains(info->layerId)) {
        // Even with the layer free, the view goes through the list, so that those which came
        // earlier open first.
        viewsAddList.push_back({id, initData});
        OpenWaiting(info->layerId);
    } else {
        return refuse(engine::Format("{0} does not have a valid layer ({1})", info->path, info->layerId));
    }
    return FindActive(id);
}

// Each in its turn: one that came meanwhile is asked to leave again, so that whoever waits for it hears of its end.
void ViewManager::OpenWaiting(int32_t layerId) {
    const auto waits = [&](const WaitingView& view) { return registeredViews.at(view.id).layerId == layerId; };
    while (true) {
        const auto next = std::ranges::find_if(viewsAddList, waits);
        if (next == viewsAddList.end()) return;
        if (const auto occupant = OccupantOf(layerId)) {
            RemoveView(*occupant);  // opens what waits, once it has left
            // Its transition still runs, or another view has taken the layer. FinishRemoval calls
            // this method again once the layer is free.
            if (OccupantOf(layerId)) return;
            // The removal ended within the call and may have changed the list, so the iterator is
            // no longer good and the search starts anew.
            continue;
        }
        // Copied and taken off the list before it opens, because Open calls listeners that may add
        // further views to the same list.
        const WaitingView view = *next;
        viewsAddList.erase(next);
        Open(registeredViews.at(view.id), view.initData);
    }
}

void ViewManager::Open(const ViewInfo& info, const engine::Data& initData) {
    const bool isConsumed = CreateView(info, initData);
    if (info.bundlePath.empty() && !FindOpen(info.viewId)) return;  // closed already, and whoever listens has heard so
    onViewOpened(info.viewId);
    // TransitionIn has answered that it did not take the data, so it is handed over this way.
    if (!initData.IsNone() && !isConsumed) UpdateView(info.viewId, initData);
}

engine::SceneObject* ViewManager::ParentFor(const ViewInfo& info) const {
    return info.isDialog ? dialogContainer.Get() : layers.at(info.layerId).object.Get();
}

// Answers whether the view took its data.
bool ViewManager::CreateView(const ViewInfo& info, const engine::Data& initData) {
    engine::SceneObject* const parent = ParentFor(info);
    IView* view = info.kept.Get();
    // Loading only starts here; the view enters later, in the callback of LoadFromBundle.
    if (!view && !info.bundlePath.empty()) return LoadFromBundle(info), false;
    if (!view) {
        const auto original = PreloadRequest(info.path).LoadNow();
        if (!original) {
            logError("Trying to instantiate null prefab at /" + info.path +
                     "/. Please fix the ViewPath. Make sure it is in a /Resources/ folder");
            return false;
        }
        view = parent ? Instantiate(info, *original, *parent) : nullptr;
        if (!view) return false;
    }
    // Entered before its transition, so that a view which closes itself inside TransitionIn is
    // found by RemoveView.
    Enter(info, *view);
    const bool isConsumed = view->TransitionIn(initData);
    BecomeSeen(info.viewId);
    PlaceDimmer(info);
    return isConsumed;
}

IView* ViewManager::Instantiate(const ViewInfo& info, const engine::Template& original, engine::SceneObject& parent) {
    engine::SceneObject& object = original.Instantiate(&parent);
    IView* const view = object.Get<IView>();
    if (!view) {
        logError(engine::Format("The view object you attempted to add is not of type IView: {0}", info.viewId));
        object.Destroy();
        return nullptr;
    }
    ArrangeView(object, info.isDialog);
    PlaySoundOnDrag::AddToLists(object);
    // The next opening takes this instance instead of making a new one. The record is reached
    // through the map, since info is constant here.
    if (info.keepAlive) registeredViews.at(info.viewId).kept = view;
    return view;
}

// From here on the view counts as open.
void ViewManager::Enter(const ViewInfo& info, IView& view) {
    engine::SceneObject& object = HostOf(view);
    // The last sibling is drawn over the others of the same parent.
    object.SetAsLastSibling();
    if (!info.isDialog) layers.at(info.layerId).occupant = info.viewId;
    activeViews.erase(info.viewId);
    activeViews[info.viewId] = {&view};
    view.SetViewID(info.viewId);
    object.SetActive(true);
    engine::Layout::Update();  // a view that moves in knows its resting places
}

void ViewManager::BecomeSeen(int32_t id) {
    // A view that closed within TransitionIn is never marked as seen. RemoveView asks for the same
    // mark, so the surroundings hear of a closing just when they heard of the opening.
    if (!IsActiveView(id)) return;
    activeViews[id].isSeen = true;
    Surroundings::OnOpened(id);
}

void ViewManager::LoadFromBundle(const ViewInfo& info) {
    // Keeps the id and looks the record up again, since the call may come long after info was
    // handed in.
    const auto onLoaded = [this, id = info.viewId](const std::shared_ptr<engine::Template>& original) {
        const ViewInfo& loaded = registeredViews.at(id);
        engine::SceneObject* const parent = ParentFor(loaded);
        IView* const view = original && parent ? Instantiate(loaded, *original, *parent) : nullptr;
        if (!view) return;
        Enter(loaded, *view);
        view->TransitionIn();
        BecomeSeen(id);
    };
    if (!bundleLoadMethod(info.bundlePath, {this, onLoaded}))
        logError("The bundle load method has not been set, bundles cannot be loaded by the View manager.");
}

// ---- Closing

void ViewManager::RemoveView(int32_t id, engine::Callback<> completeCallback, bool forceRemove) {
    const ViewInfo* const info = FindInfo(id);
    if (!info) {
        logWarning(engine::Format("No View with ID {0} has been registered. No View will be removed.", ViewName(id)));
        return;
    }
    // It never opened, so there is no transition to wait for, but listeners and the caller still
    // hear of its end.
    if (IsWaitingView(id)) {
        CancelWaiting(id);
        completeCallback();
        return;
    }
    if (!info->isDialog && !OccupantOf(info->layerId)) {
        logWarning(engine::Format("Unable to remove view with ID {0}, {1}", ViewName(id), "instance of view does not exist."));
        return;
    }
    const auto open = activeViews.find(id);
    // A second request during the way out changes nothing, and its callback is not called.
    if (open == activeViews.end() || !open->second.view || open->second.isLeaving) return;
    // Set before TransitionOut, which may answer within the call: FinishRemoval turns away a view
    // that isn't marked as leaving.
    open->second.isLeaving = true;
    if (open->second.isSeen) Surroundings::OnClosing(id);
    const engine::Ref<IView> view = open->second.view;
    view->TransitionOut({this, [=, this] { FinishRemoval(id, view, completeCallback, forceRemove); }});
}

void ViewManager::CloseIfOpen(int32_t id) {
    if (IsActiveView(id) || IsWaitingView(id)) RemoveView(id);
}

void ViewManager::CancelWaiting(int32_t id) {
    std::erase_if(viewsAddList, [&](const WaitingView& view) { return view.id == id; });
    onViewClosed(id);
}

// The second half of RemoveView, run when the transition has ended, or at once by AddView. The
// layer is freed and the entry erased before anybody is told, so a listener can open the same view
// or layer again. What waits for the layer comes last.
void ViewManager::FinishRemoval(int32_t id, const engine::Ref<IView>& view, const engine::Callback<>& completed, bool force) {
    const OpenView* const open = FindOpen(id);
    if (!open || !open->isLeaving || !(open->view == view)) return;  // a late answer of one that was replaced
    // A reference of its own, since AddView passes the one stored in activeViews, and that entry
    // is erased below.
    const engine::Ref<IView> leaving = view;
    ViewInfo& info = registeredViews.at(id);
    if (!info.isDialog) layers.at(info.layerId).occupant.reset();
    // Destroyed, it would still be found and get its update until the end of the frame.
    HostOf(*leaving).SetActive(false);
    // A view that is kept alive stays behind inactive, for CreateView to take up again.
    if (!info.keepAlive || force) {
        info.kept = nullptr;
        HostOf(*leaving).Destroy();
    }
    PlaceDimmer(info);
    leaving->DestroyView();
    activeViews.erase(id);
    onViewClosed(id);
    completed();
    if (!info.isDialog) OpenWaiting(info.layerId);
}

// The waiting views go first; otherwise each layer that comes free would open the next of them.
void ViewManager::RemoveAllViews(bool forceRemove) {
    while (!viewsAddList.empty()) CancelWaiting(viewsAddList.front().id);
    RemoveAllViews(std::vector<int32_t>(), forceRemove);
    if (dimmer) dimmer->Hide();
}

// Goes by layers, so dialogs, which hold none, are not touched.
void ViewManager::RemoveAllViews(const std::vector<int32_t>& exemptLayers, bool forceRemove) {
    // The layers are listed beforehand, but each occupant is asked for anew, because a removal may
    // already have changed the others.
    for (const int32_t layer : GetOccupiedLayers())
        if (const auto occupant = OccupantOf(layer); occupant && std::ranges::find(exemptLayers, layer) == exemptLayers.end())
            RemoveView(*occupant, {}, forceRemove);
}

// ---- Data

void ViewManager::UpdateView(int32_t id, const engine::Data& data) {
    if (!activeViews.contains(id))
        return void(logWarning("The view you attempted to update is not present in the ViewCanvas, have you called AddView yet?"));
    IView* const view = FindActive(id);
    // The view has to carry the id it was entered with, or the data would reach the wrong one.
    if (!view || view->viewID() != id) return void(logWarning("The view you attempted to update is not currently active or null."));
    view->UpdateView(data);
}

void ViewManager::AddOrUpdateView(int32_t id, const engine::Data& data) {
    // A view on its way out counts as not active, so AddView replaces it with a fresh one.
    if (!IsActiveView(id))
        AddView(id, data);
    else if (!data.IsNone())
        UpdateView(id, data);
}

}  // namespace Kelvane::Orvo
