#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/OrderedMap.h"
#include "game/ViewManager/IView.h"

namespace engine {
class Canvas;
class SceneObject;
}  // namespace engine

namespace Kelvane::Orvo {

class ViewRegistrar;
enum class ViewEnum : int32_t;

// The one service through which every screen is opened, given data, asked about and closed, by view id. It owns the canvas's layers,
// which hold one view each, the dialogs that stack above them, and the dimmer below the topmost dialog. Lives for the whole run.
class ViewManager final : public engine::Object {
public:
    static ViewManager& Instance();
    ViewManager();
    ~ViewManager() override;

    // Called once at the start, in this order.
    void LinkCanvas(engine::Canvas& canvas);
    void RegisterViews(const ViewRegistrar& registrar);

    // ---- Opening and closing
    // Answers the open view, or none: it could not be opened, or it opens once the view on its layer has left.
    IView* AddView(int32_t id, const engine::Data& initData = {});
    void RemoveView(int32_t id, engine::Callback<> completeCallback = {}, bool forceRemove = false);
    void UpdateView(int32_t id, const engine::Data& data);
    void AddOrUpdateView(int32_t id, const engine::Data& data);
    void RemoveAllViews(bool forceRemove = false);
    void RemoveAllViews(const std::vector<int32_t>& exemptLayers, bool forceRemove = false);

    // ---- Questions
    bool IsActiveView(int32_t id) const;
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
    std::string GetViewNameOnLayer(int32_t layer) const;
    int32_t GetCurrentDialogID() const;  // -1: none
    std::string GetCurrentDialogName() const;
    static int32_t GetViewIdFromViewEnum(ViewEnum value);

    // ---- The canvas
    void MakeChildOfMainCanvas(engine::SceneObject& object, bool worldPositionStays);
    void SetMainCanvasActive(bool active);
    bool IsCanvasActive() const;
    // Nests: touches come back once every "off" has had its "on".
    void ToggleCanvasInput(bool enabled);

    // ---- The dimmer
    void SetGreyoutState(bool activeState, bool skipAnimation);
    void SetGreyoutAlpha(float alpha);
    bool IsOverlayOpen() const;
    bool IsFading() const;
    void DeclareOverlay(int32_t layer);
    void DeclareOverlays(const std::vector<int32_t>& layers);

    engine::CallbackList<int32_t> onViewOpened, onViewClosed;  // the view's id

private:
    IView* FindActive(int32_t id) const;
    IView* FindKept(int32_t id) const;

    struct State;
    std::unique_ptr<State> state;
};

}  // namespace Kelvane::Orvo
