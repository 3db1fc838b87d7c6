#pragma once
#include <vector>

#include "engine/core/Log.h"
#include "game/ViewManager/IClosable.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// The views now shown on behalf of one owner, the last opened on top. An element answers GetViewID() and GetViewParameters(). One whose
// view closes by itself leaves the stack; one whose view must wait for its layer enters it when the view opens.
template <class TStacked>
class DisplayStack final : public engine::Object {
public:
    void Initialize(engine::Callback<const TStacked&> elementAdded, engine::Callback<const TStacked&> elementRemoved) {
        onElementAdded = std::move(elementAdded);
        onElementRemoved = std::move(elementRemoved);
    }
    size_t Count() const { return elements.size(); }
    bool IsDisplaying() const { return !elements.empty(); }
    bool Holds(int32_t viewId) const { return Find(elements, viewId) != elements.size(); }
    const TStacked* TryPeek() const { return elements.empty() ? nullptr : &elements.back(); }

    void Add(const TStacked& panel) {
        ViewManager& views = ViewManager::Instance();
        const int32_t viewId = panel.GetViewID();
        if (views.AddView(viewId, panel.GetViewParameters())) return Push(panel);
        if (!views.IsWaitingView(viewId))
            return engine::LogError("The view " + std::to_string(viewId) + " did not open and is not stacked.");
        waiting.push_back(panel);
        if (waiting.size() == 1) views.onViewOpened.Add({this, &DisplayStack::OnViewOpened});
    }
    // Takes the topmost element with that view out, wherever it stands. Its view stays open: that is the owner's matter.
    void Remove(int32_t viewId) {
        const size_t at = Find(elements, viewId);
        if (at == elements.size()) return;
        const TStacked removed = std::move(elements[at]);
        elements.erase(elements.begin() + static_cast<std::ptrdiff_t>(at));
        onElementRemoved(removed);
    }
    // Closes all views too, the top one first.
    void Clear() {
        while (!elements.empty()) {
            const int32_t viewId = elements.back().GetViewID();
            Remove(viewId);
            ViewManager::Instance().RemoveView(viewId);
        }
    }

private:
    static size_t Find(const std::vector<TStacked>& list, int32_t viewId) {
        for (size_t i = list.size(); i-- > 0;)
            if (list[i].GetViewID() == viewId) return i;
        return list.size();
    }
    void Push(const TStacked& panel) {
        const int32_t viewId = panel.GetViewID();
        auto* const view = ViewManager::Instance().GetActiveView<IClosable>(viewId);
        if (!view) return engine::LogError("The view " + std::to_string(viewId) + " does not tell when it closes and is not stacked.");
        view->RegisterOnCloseComponent({this, [this, viewId] { Remove(viewId); }});
        elements.push_back(panel);
        onElementAdded(panel);
    }
    void OnViewOpened(int32_t viewId) {
        const size_t at = Find(waiting, viewId);
        if (at == waiting.size()) return;
        const TStacked opened = std::move(waiting[at]);
        waiting.erase(waiting.begin() + static_cast<std::ptrdiff_t>(at));
        if (waiting.empty()) ViewManager::Instance().onViewOpened.Remove({this, &DisplayStack::OnViewOpened});
        if (ViewManager::Instance().IsActiveView(viewId)) Push(opened);
    }

    std::vector<TStacked> elements;  // the top one last
    std::vector<TStacked> waiting;
    engine::Callback<const TStacked&> onElementAdded, onElementRemoved;
};

}  // namespace Kelvane::Orvo
