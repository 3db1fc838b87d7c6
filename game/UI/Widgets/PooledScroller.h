#pragma once
#include <cstdint>
#include <vector>

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"

namespace Kelvane::Orvo {

// Shows one element of a list. It is used again for another one when it has left the window.
template <class T>
class BasePooledScrollElement : public engine::Component {
public:
    virtual void PrepareForRevealAt(int32_t index, const T& element) = 0;
    virtual int32_t GetIndex() const = 0;
};

// Knows which elements are in the window, whatever they are.
class BasePooledScroller : public engine::Component {
public:
    // Shows the list as it is now and moves it: 1 is the top or the right end, 0 the bottom or the left.
    void ScrollTo(float scrollPosition);
    void Refresh() { OnScroll({}); }  // the list has changed

protected:
    static constexpr int32_t HARDCODED_HEIGHT = 120;  // of a template without one

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    void ClearPooledPrefabs();

    // The derived class describes the last two, and the others when it does not sit on the scroll view itself.
    engine::Ref<engine::ScrollView> scrollRect;  // its content has no gaps
    engine::Ref<engine::RectTransform> scrollRectTransform;
    engine::Ref<engine::SceneObject> prefabTemplate;  // what is copied for each element in the window
    engine::Ref<engine::RectTransform> spacer;        // stands for those scrolled past, first in the content

private:
    enum class RepurposeMethod { TopGoesToBottom, BottomGoesToTop };

    virtual int32_t ElementCount() const = 0;
    virtual void Reveal(engine::SceneObject& view, int32_t index) = 0;

    void OnScroll(engine::Vector2);
    void CalculateTemplateSize();
    void InitializeElements(int32_t requiredElementsInList, int32_t numElementsCulledAbove);
    engine::SceneObject& CreateNewElement();
    void RepurposeElement(RepurposeMethod repurposeMethod, int32_t numElementsCulledAbove);
    void AdjustSpacer(float size);
    void AdjustContentSize(float size);
    float GetScrollRectNormalizedPosition() const;
    int Axis() const { return scrollRect->IsVertical() ? 1 : 0; }

    std::vector<engine::Ref<engine::SceneObject>> pooledPrefabs;  // in the order they are shown
    int32_t lastCulledAbove = -1;
    float prefabTemplateSize = -1;  // along the list; not yet measured
};

// A long list of T that has only as many views Y as fit into the window, and one more.
template <class T, class Y>
class PooledScroller : public BasePooledScroller {
public:
    // It appears at the next scrolling.
    void AddElementToList(T element) { allElements.push_back(std::move(element)); }
    void Clear() {
        ClearPooledPrefabs();
        allElements.clear();
    }

protected:
    int32_t ElementCount() const override { return static_cast<int32_t>(allElements.size()); }

private:
    void Reveal(engine::SceneObject& view, int32_t index) override {
        if (Y* const element = view.Get<Y>()) element->PrepareForRevealAt(index, allElements[static_cast<size_t>(index)]);
    }
    std::vector<T> allElements;
};

}  // namespace Kelvane::Orvo
