// The canvas with its layers, the registration of views, and the dimmer's place.
#include <algorithm>

#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "game/Core/PreloadRequest.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/ViewManager/ViewDimmer.h"
#include "game/ViewManager/ViewManager.h"
#include "game/ViewManager/ViewRegistrar.h"

namespace Kelvane::Orvo {
namespace {

constexpr int LOAD_FRAME_WAIT_DURATION = 10;  // frames for which the task waits for further views

// An object with a canvas of its own that fills its parent.
engine::SceneObject& MakeLayer(engine::SceneObject& parent, const LayerRecord& record) {
    // Siblings are drawn in the order of their creation unless their canvas sorts for itself. A
    // canvasLayer of 0 leaves the new canvas in its parent's order; another value, say 5, takes it
    // out and sorts it at 5.
    engine::SceneObject& object = engine::SceneObject::Create(record.layerName, &parent);
    object.Add<engine::RectTransform>().Fill();
    auto& canvas = object.Add<engine::Canvas>();
    canvas.SetExtraChannels(record.additionalShaderChannels);
    canvas.SetOverridesSorting(record.canvasLayer != 0);
    canvas.SetSortingOrder(record.canvasLayer);
    canvas.SetCatchesTouches(record.isRaycastable);
    return object;
}

// Turns a project path into one that is relative to the resources root and has no extension:
// "Assets/Resources/UI/Shop.prefab" becomes "UI/Shop". A path without "Resources/" comes back
// unchanged, its extension included.
std::string ViewPath(std::string path) {
    constexpr std::string_view ROOT = "Resources/";
    const size_t root = path.find(ROOT);
    if (root == path.npos) return path;
    path.erase(0, root + ROOT.size());
    return path.substr(0, path.find('.'));
}

}  // namespace

// ---- The canvas

void ViewManager::LinkCanvas(engine::Canvas& canvas) {
    if (viewCanvas) logWarning("The View Canvas was already linked. The new canvas will be linked and the old one will be orphaned.");
    if (!canvas.IsRoot()) logWarning("The View Canvas is not in Overlay mode. This may cause issues with rendering.");
    viewCanvas = &canvas;
    engine::SceneObject& root = canvas.Host();
    root.KeepAcrossScenes();
    // Views are made before dialogs, so that as later siblings the dialogs lie in front. Both
    // containers must exist before the layers are built and before the dimmer is made, since its
    // presence tells PlaceDimmer that it can go ahead.
    viewContainer = &MakeLayer(root, {.layerName = "Views"});
    dialogContainer = &MakeLayer(root, {.layerName = "Dialogs"});
    // Layers registered before the canvas came have kept only their name, so they are built with
    // the defaults of a LayerRecord. Sorting order, shader channels and touch setting reach only
    // those registered after the linking.
    for (auto& [id, layer] : layers) BuildLayer(layer, {.layerName = layer.name});
    dimmer = engine::Make<ViewDimmer>(root);
}

void ViewManager::BuildLayer(Layer& layer, const LayerRecord& record) {
    // Assigned before the loop, so that the new object is moved as well. The map runs by ascending
    // id and sends each object to the end in turn: layer 3 built first and layer 1 after it still
    // end up as 1, 3.
    layer.object = &MakeLayer(*viewContainer, record);
    // The highest id lies in front.
    for (auto& [id, other] : layers)
        if (other.object) other.object->SetAsLastSibling();
}

void ViewManager::MakeChildOfMainCanvas(engine::SceneObject& object, bool worldPositionStays) {
    if (viewCanvas) object.SetParent(&viewCanvas->Host(), worldPositionStays ? engine::Keep::World : engine::Keep::Local);
}
void ViewManager::SetMainCanvasActive(bool active) {
    if (viewContainer) viewContainer->SetActive(active);
}
bool ViewManager::IsCanvasActive() const { return viewContainer && viewContainer->IsActive(); }

void ViewManager::ToggleCanvasInput(bool enabled) {
    // An "on" without an "off" before it is dropped, so the counter can't fall below zero. Off,
    // off, on leaves it at 1 and the input locked; one more "on" frees it. Calls made before a
    // canvas is linked aren't counted.
    if (!viewCanvas || (enabled && inputDisableCounter == 0)) return;
    inputDisableCounter += enabled ? -1 : 1;
    if (!canvasGroup) canvasGroup = viewCanvas->Host().Get<engine::CanvasGroup>();
    if (!canvasGroup) canvasGroup = &viewCanvas->Host().Add<engine::CanvasGroup>();
    canvasGroup->SetInteractable(inputDisableCounter == 0);
}

// ---- Registration

void ViewManager::RegisterViews(const ViewRegistrar& registrar) {
    // The index is the layer's id, so a nameless record is skipped but keeps its place: with the
    // second of three nameless, the others get 0 and 2. Overlays are thereby declared in ascending
    // order, which TopmostOverlay relies on.
    for (size_t i = 0; i < registrar.layers.size(); ++i) {
        const LayerRecord& record = registrar.layers[i];
        if (record.layerName.empty()) continue;
        const auto id = static_cast<int32_t>(i);
        RegisterLayer(id, record);
        if (record.isOverlay) DeclareOverlay(id);
    }
    for (const ViewRecord& record : registrar.viewRecords) {
        if (record.viewID.empty()) {
            logWarning("A View in the View Registrar has not been assigned a name. Skipping registration of this View.");
            continue;
        }
        const int32_t id = engine::TextHash(record.viewID);
        // The path counts only with its flag. An empty one makes Register trim the view's path and
        // preload its template.
        const std::string bundle = record.loadedFromBundle ? record.bundlePath : "";
        if (!Register({id, record.layer, record.isDialog, record.keepAlive, record.view, bundle, {}}))
            logWarning(engine::Format("A View with ID {0} has already been registered. This new view will not be registered.", id));
    }
}

void ViewManager::RegisterView(int32_t id, int32_t layerId, bool isDialog, bool keepAlive, const std::string& path,
                               const std::string& bundlePath) {
    // Comes before the layer's registration, so that a duplicate throws without having touched the
    // layers.
    if (!Register({id, layerId, isDialog, keepAlive, path, bundlePath, {}}))
        throw std::logic_error(engine::Format("A View with ID {0} has already been registered. This new view will not be registered.", id));
    if (!isDialog) RegisterLayer(layerId, {.layerName = std::to_string(layerId)});
}

// A known id answers false and changes nothing, so the first registration stays. The path is
// trimmed before Preload reads it, and Preload runs before the info is moved into the map.
bool ViewManager::Register(ViewInfo info) {
    if (registeredViews.contains(info.viewId)) return false;
    if (info.bundlePath.empty()) info.path = ViewPath(std::move(info.path));
    Preload(info);
    registeredViews.emplace(info.viewId, std::move(info));
    return true;
}

void ViewManager::RegisterLayer(int32_t id, const LayerRecord& record) {
    // Creates the entry if the id is new. The first name given stays, and a layer that has its
    // object ignores later records; without a canvas only the name is kept until LinkCanvas builds
    // the rest.
    Layer& layer = layers[id];
    if (layer.object) return;
    if (layer.name.empty()) layer.name = record.layerName;
    if (viewCanvas) BuildLayer(layer, record);
}

// ---- Templates are loaded in the frames after the start, so that no screen has to wait for its own

void ViewManager::Preload(const ViewInfo& info) {
    if (!info.bundlePath.empty()) return;
    // Each new view starts the wait again, so one running task also serves views registered a few
    // frames later. Once it has ended, the next registration starts another.
    loadWaitTimer = LOAD_FRAME_WAIT_DURATION;
    PreloadRequest request(info.path);
    if (info.viewId == View::InterstitialLoadingView) {  // shown while the others load
        request.LoadNow();
        return;
    }
    request.LoadAsync();
    loadRequests.push_back(std::move(request));
    if (!preloading.IsRunning()) preloading = engine::StartTask(PreloadTemplates());
}

engine::Task<> ViewManager::PreloadTemplates() {
    // The timer falls only in frames that leave the list empty. From 10 down to -1 that makes
    // eleven such frames before the task ends.
    while (loadWaitTimer >= 0) {
        co_await engine::NextFrame();
        // Requests are flushed from the front up to the first that isn't ready; those behind it
        // wait, even if they have finished loading.
        size_t done = 0;
        while (done < loadRequests.size() && loadRequests[done].TryFlushing()) ++done;
        loadRequests.erase(loadRequests.begin(), loadRequests.begin() + static_cast<std::ptrdiff_t>(done));
        if (loadRequests.empty()) --loadWaitTimer;
    }
}

// ---- The dimmer

bool ViewManager::IsOverlayOpen() const { return dimmer && dimmer->IsShown(); }
bool ViewManager::IsFading() const { return dimmer && dimmer->IsFading(); }

// Appends without sorting, and the last entry counts as the topmost. Single layers must therefore
// be declared in ascending order, or through DeclareOverlays, which sorts the whole list.
void ViewManager::DeclareOverlay(int32_t layer) {
    if (std::ranges::find(overlayLayers, layer) == overlayLayers.end()) overlayLayers.push_back(layer);
}
void ViewManager::DeclareOverlays(const std::vector<int32_t>& added) {
    for (const int32_t layer : added) DeclareOverlay(layer);
    std::ranges::sort(overlayLayers);
}

// After a view came, or while it goes: the dimmer lies below the topmost dialog, or below the topmost view on an overlay layer.
void ViewManager::PlaceDimmer(const ViewInfo&) {
    if (!dimmer) return;
    // Asked first on each call, as it also renumbers the dialogs. An overlay layer counts only
    // when no dialog is open; with neither, the dimmer is switched off where it lies.
    engine::SceneObject* covering = TopmostDialog();
    if (!covering) covering = TopmostOverlay();
    if (covering) dimmer->PutBelow(*covering);
    dimmer->SetState(covering != nullptr, false);
}

// Also puts the dialogs in order: each has a canvas that lies in front of those before it.
engine::SceneObject* ViewManager::TopmostDialog() const {
    engine::SceneObject* topmost = nullptr;
    // Numbers go up from the container's own: at 0, three open dialogs get 1, 2 and 3. Children
    // that are hidden, leaving, or not the instance held as open for their id get no number and
    // can't be topmost.
    int order = dialogContainer->Get<engine::Canvas>()->SortingOrder();
    for (engine::SceneObject* child : dialogContainer->Children()) {
        IView* const view = child->Get<IView>();
        if (!view || !child->IsActive() || !IsActiveView(view->viewID()) || FindActive(view->viewID()) != view) continue;
        topmost = child;
        auto* canvas = child->Get<engine::Canvas>();
        if (!canvas) canvas = &child->Add<engine::Canvas>();
        canvas->SetOverridesSorting(true);
        canvas->SetSortingOrder(++order);
    }
    return topmost;
}

engine::SceneObject* ViewManager::TopmostOverlay() const {
    // Runs from the back, where the highest layer stands. With overlays 2 and 5 occupied and the
    // view on 5 leaving, layer 2 is the answer, so the dimmer moves down while the other still
    // closes.
    for (size_t i = overlayLayers.size(); i-- > 0;)
        if (const auto occupant = OccupantOf(overlayLayers[i]); occupant && IsActiveView(*occupant))
            return layers.at(overlayLayers[i]).object.Get();
    return nullptr;
}

}  // namespace Kelvane::Orvo
