#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

#include "engine/core/OrderedMap.h"
#include "engine/core/Task.h"
#include "game/Core/Start/Manager.h"
#include "game/ViewManager/IView.h"

namespace engine {
class Canvas;
class CanvasGroup;
class SceneObject;
class Template;
}  // namespace engine

namespace Kelvane::Orvo {

class PreloadRequest;
class ViewDimmer;
class ViewRegistrar;
struct LayerRecord;

// The one service through which every screen is opened, given data, asked about and closed, by view id. It owns the canvas's layers,
// which hold one view each, the dialogs that stack above them, and the dimmer below the topmost dialog. Lives for the whole run.
class ViewManager final : public engine::Object, public ManagerOnDemand<ViewManager> {
public:
    // For a view, those that keep it from opening while they are open.
    using BlockingViews = std::map<int32_t, std::set<int32_t>>;
    // Finds the template of a view that lies in a bundle.
    using OnBundleLoaded = engine::Callback<const std::shared_ptr<engine::Template>&>;
    using BundleLoadMethod = engine::Callback<const std::string&, const OnBundleLoaded&>;
    using LogMethod = engine::Callback<std::string_view>;

    ViewManager();
    ~ViewManager() override;

    // Called once at the start, in this order.
    void LinkCanvas(engine::Canvas& canvas);
    void RegisterViews(const ViewRegistrar& registrar);

    // Single ones. A view that is there already is a mistake of the caller and throws.
    void RegisterView(int32_t id, int32_t layerId, bool isDialog, bool keepAlive, const std::string& path,
                      const std::string& bundlePath = {});
    void RegisterDialog(int32_t id, const std::string& path, bool keepAlive) { RegisterView(id, -1, true, keepAlive, path); }
    void SetBlockingViewsCollection(BlockingViews collection) { blockingViews = std::move(collection); }
    void SetBundleLoadMethod(BundleLoadMethod loader) { bundleLoadMethod = std::move(loader); }
    void SetDebugMethods(LogMethod info, LogMethod warning, LogMethod error);  // in place of the engine's log; none: silence

    // ---- Opening and closing
    // Answers the open view, or none: it could not be opened, or it opens once the view on its layer has left.
    IView* AddView(int32_t id, const engine::Data& initData = {});
    // One that still waits for its layer won't open any more.
    void RemoveView(int32_t id, engine::Callback<> completeCallback = {}, bool forceRemove = false);
    void CloseIfOpen(int32_t id);  // or still waits for its layer; removing another one is told in the log
    void UpdateView(int32_t id, const engine::Data& data);
    void AddOrUpdateView(int32_t id, const engine::Data& data);
    void RemoveAllViews(bool forceRemove = false);  // dialogs stay, those that wait don't open any more
    void RemoveAllViews(const std::vector<int32_t>& exemptLayers, bool forceRemove = false);

    // ---- Questions
    bool IsRegistered(int32_t id) const { return FindInfo(id); }  // else its feature is still to come
    bool IsActiveView(int32_t id) const;                          // open, and not on its way out
    bool IsWaitingView(int32_t id) const;                         // opens once the view on its layer has left
    template <class T>
    T* GetActiveView(int32_t id) const {
        return dynamic_cast<T*>(FindActive(id));
    }
    template <class T>
    T* GetStayAliveView(int32_t id) const {
        return dynamic_cast<T*>(FindKept(id));
    }
    std::vector<int32_t> GetActiveViews() const;  // ids, in the order of their opening
    std::vector<int32_t> GetOccupiedLayers() const;
    int32_t GetViewIDOnLayer(int32_t layer) const;  // -1: none
    int32_t GetCurrentDialogID() const;             // -1: none

    // ---- The canvas
    void MakeChildOfMainCanvas(engine::SceneObject& object, bool worldPositionStays);
    void SetMainCanvasActive(bool active);  // dialogs stay: they may ask about a lost connection
    bool IsCanvasActive() const;
    bool HasCanvas() const { return static_cast<bool>(viewCanvas); }  // dialogs can be shown
    // Nests: touches come back once every "off" has had its "on".
    void ToggleCanvasInput(bool enabled);

    // ---- The dimmer
    bool IsOverlayOpen() const;
    bool IsFading() const;
    void DeclareOverlay(int32_t layer);
    void DeclareOverlays(const std::vector<int32_t>& layers);

    engine::CallbackList<int32_t> onViewOpened,
        onViewClosed;  // the view's id; opened: also when that failed; closed: also when it had only waited

private:
    struct ViewInfo {
        int32_t viewId = 0, layerId = -1;
        bool isDialog = false, keepAlive = false;
        std::string path, bundlePath;
        engine::Ref<IView> kept;
    };
    struct Layer {
        std::string name;
        engine::Ref<engine::SceneObject> object;
        std::optional<int32_t> occupant;
    };
    struct OpenView {
        engine::Ref<IView> view;
        bool isSeen = false;  // it has not closed again while it opened
        bool isLeaving = false;
    };
    struct WaitingView {
        int32_t id;
        engine::Data initData;
    };

    // Registration
    bool Register(ViewInfo info);
    void RegisterLayer(int32_t id, const LayerRecord& record);
    void BuildLayer(Layer& layer, const LayerRecord& record);
    void Preload(const ViewInfo& info);
    engine::Task<> PreloadTemplates();

    // Opening
    bool IsBlocked(int32_t id) const;
    void OpenWaiting(int32_t layerId);
    void Open(const ViewInfo& info, const engine::Data& initData);
    bool CreateView(const ViewInfo& info, const engine::Data& initData);
    IView* Instantiate(const ViewInfo& info, const engine::Template& original, engine::SceneObject& parent);
    void Enter(const ViewInfo& info, IView& view);
    void BecomeSeen(int32_t id);
    void LoadFromBundle(const ViewInfo& info);
    engine::SceneObject* ParentFor(const ViewInfo& info) const;

    // Closing
    void CancelWaiting(int32_t id);
    void FinishRemoval(int32_t id, const engine::Ref<IView>& view, const engine::Callback<>& completed, bool force);

    // The dimmer
    void PlaceDimmer(const ViewInfo& changed);
    engine::SceneObject* TopmostDialog() const;
    engine::SceneObject* TopmostOverlay() const;

    const ViewInfo* FindInfo(int32_t id) const;
    const OpenView* FindOpen(int32_t id) const;
    IView* FindActive(int32_t id) const;
    IView* FindKept(int32_t id) const;
    std::optional<int32_t> OccupantOf(int32_t layerId) const;

    std::map<int32_t, ViewInfo> registeredViews;
    std::map<int32_t, Layer> layers;
    engine::OrderedMap<int32_t, OpenView> activeViews;
    std::vector<WaitingView> viewsAddList;
    BlockingViews blockingViews;
    BundleLoadMethod bundleLoadMethod;
    LogMethod log, logWarning, logError;
    const std::thread::id mainThread = std::this_thread::get_id();

    engine::Ref<engine::Canvas> viewCanvas;
    engine::Ref<engine::SceneObject> viewContainer, dialogContainer;
    engine::Ref<engine::CanvasGroup> canvasGroup;
    int inputDisableCounter = 0;

    std::shared_ptr<ViewDimmer> dimmer;
    std::vector<int32_t> overlayLayers;

    std::vector<PreloadRequest> loadRequests;
    engine::TaskHandle preloading;
    int loadWaitTimer = -1;
};

}  // namespace Kelvane::Orvo
