#pragma once
#include <algorithm>
#include <functional>
#include <utility>
#include <vector>

#include "engine/core/Log.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// The views shown on behalf of one owner, the last opened on top. An element answers GetViewID() and GetViewParameters(). It belongs to the
// stack from the moment when its view opens, or begins to wait for its layer, until that view is closed by whomever.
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
    bool Any(const auto& test) const { return std::ranges::any_of(elements, test); }
    const TStacked* TryPeek() const { return elements.empty() ? nullptr : &elements.back(); }

    void Add(const TStacked& panel) {
        ViewManager& views = ViewManager::Instance();
        const int32_t viewId = panel.GetViewID();
        if (!std::exchange(isListening, true)) views.onViewClosed.Add({this, &DisplayStack::Remove});
        if (!views.AddView(viewId, panel.GetViewParameters()) && !views.IsWaitingView(viewId))
            return engine::LogError("The view " + std::to_string(viewId) + " did not open and is not stacked.");
        elements.push_back(panel);
        onElementAdded(panel);
    }
    // Takes the topmost element with that view out, wherever it stands. Its view stays open: that is the owner's matter.
    void Remove(int32_t viewId) {
        const size_t at = Find(elements, viewId);
        if (at == elements.size()) return;
        const TStacked removed = std::move(elements[at]);
        elements.erase(elements.begin() + static_cast<std::ptrdiff_t>(at));
        onElementRemoved(removed);
    }
    // Closes all views too, or those that `goes` names by their id, the top one first.
    void Clear(const std::function<bool(int32_t)>& goes = {}) {
        const std::vector<TStacked> before = elements;
        for (size_t i = before.size(); i-- > 0;) {
            const int32_t viewId = before[i].GetViewID();
            if (!Holds(viewId) || (goes && !goes(viewId))) continue;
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

    std::vector<TStacked> elements;  // the top one last
    engine::Callback<const TStacked&> onElementAdded, onElementRemoved;
    bool isListening = false;
};

}  // namespace Kelvane::Orvo
