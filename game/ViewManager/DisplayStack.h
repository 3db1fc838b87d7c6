#pragma once
#include <vector>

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
        ViewManager::Instance().onViewOpened.Add({this, &DisplayStack::OnViewOpened});
        ViewManager::Instance().onViewClosed.Add({this, &DisplayStack::OnViewClosed});
    }
    size_t Count() const { return elements.size(); }
    bool IsDisplaying() const { return !elements.empty(); }
    bool Holds(int32_t viewId) const { return Find(elements, viewId) != elements.size(); }
    const TStacked* TryPeek() const { return elements.empty() ? nullptr : &elements.back(); }

    void Add(TStacked panel) {
        const int32_t viewId = panel.GetViewID();
        const engine::Data parameters = panel.GetViewParameters();
        opening.push_back(std::move(panel));
        ViewManager::Instance().AddView(viewId, parameters);
        if (ViewManager::Instance().IsActiveView(viewId)) OnViewOpened(viewId);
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
    void OnViewOpened(int32_t viewId) {
        const size_t at = Find(opening, viewId);
        if (at == opening.size()) return;
        const TStacked opened = std::move(opening[at]);
        opening.erase(opening.begin() + static_cast<std::ptrdiff_t>(at));
        elements.push_back(opened);
        onElementAdded(opened);
    }
    void OnViewClosed(int32_t viewId) { Remove(viewId); }

    std::vector<TStacked> elements;  // the top one last
    std::vector<TStacked> opening;
    engine::Callback<const TStacked&> onElementAdded, onElementRemoved;
};

}  // namespace Kelvane::Orvo
