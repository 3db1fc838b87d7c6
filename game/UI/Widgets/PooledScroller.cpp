/*
 * Shows a long list with few views. OnScroll finds the first row in the window, sizes the content
 * for the whole list, lets the spacer fill the room of the rows before it, and then rebuilds or
 * shifts the views. The derived class supplies the count and fills a view in Reveal. pooledPrefabs
 * and lastCulledAbove describe the same window and must change together. scrollRect has to be set
 * before the first OnScroll, by the derived class or by OnEnabled.
 */
#include "game/UI/Widgets/PooledScroller.h"

#include "engine/core/Numbers.h"

namespace Kelvane::Orvo {

void BasePooledScroller::OnCreated() {
    if (prefabTemplate) prefabTemplate->SetActive(false);
}

void BasePooledScroller::OnEnabled() {
    if (!scrollRect) {
        scrollRect = Host().Get<engine::ScrollView>();
        scrollRectTransform = Rect();
    }
    scrollRect->OnValueChanged().Add({this, &BasePooledScroller::OnScroll});
}

void BasePooledScroller::OnDisabled() {
    if (scrollRect) scrollRect->OnValueChanged().Remove({this, &BasePooledScroller::OnScroll});
}

void BasePooledScroller::ScrollTo(float scrollPosition) {
    // Comes first, so that the content has its present length when the position is applied to it.
    OnScroll({});
    Axis() == 1 ? scrollRect->SetVerticalNormalizedPosition(scrollPosition) : scrollRect->SetHorizontalNormalizedPosition(scrollPosition);
}

// From 0 at the start of the list to 1 at its end.
float BasePooledScroller::GetScrollRectNormalizedPosition() const {
    const engine::Vector2 position = scrollRect->NormalizedPosition();
    // The vertical position is 1 at the top, so it is turned round to grow with the row index.
    return std::clamp(Axis() == 1 ? 1 - position.y : position.x, 0.f, 1.f);
}

void BasePooledScroller::OnScroll(engine::Vector2) {
    if (prefabTemplateSize <= 0) CalculateTemplateSize();
    if (prefabTemplateSize <= 0) return;
    const int32_t count = ElementCount();
    AdjustContentSize(prefabTemplateSize * static_cast<float>(count));
    const int32_t visible = engine::CeilToInteger(scrollRectTransform->GetRect().Size()[Axis()] / prefabTemplateSize);
    // One more, since a window between two rows shows a part of both ends. Window 500, rows of
    // 120, 20 elements: 5 visible, 6 required.
    const int32_t required = visible + 1;
    const int32_t wanted = engine::FloorToInteger(GetScrollRectNormalizedPosition() * static_cast<float>(count - visible));
    // In that example the middle gives floor(0.5 * 15) = 7, and the end gives 15, cut to 14 so
    // that 14 + 6 stays within 20. A list shorter than the window gives 0.
    const int32_t first = std::clamp(wanted, 0, std::max(0, count - required));
    AdjustSpacer(prefabTemplateSize * static_cast<float>(first));

    const int32_t shown = std::min(required, count);
    if (shown != static_cast<int32_t>(pooledPrefabs.size())) {
        InitializeElements(shown, first);
    } else if (shown >= 1) {
        // One step per row, so each view passes through the right index: from 3 to 5 it runs for 4
        // and 5. At most one loop runs, and neither if the first row is unchanged.
        for (int32_t f = lastCulledAbove + 1; f <= first; ++f) RepurposeElement(RepurposeMethod::TopGoesToBottom, f);
        for (int32_t f = lastCulledAbove - 1; f >= first; --f) RepurposeElement(RepurposeMethod::BottomGoesToTop, f);
    }
    lastCulledAbove = first;
}

void BasePooledScroller::CalculateTemplateSize() {
    // Measures a live copy; CreateNewElement puts it into the pool, so clearing the pool removes
    // it again.
    const engine::Vector2 size = CreateNewElement().Rect()->GetRect().Size();
    prefabTemplateSize = size[Axis()];
    if (Axis() == 1 && prefabTemplateSize == 0) prefabTemplateSize = HARDCODED_HEIGHT;
    ClearPooledPrefabs();
}

// ---- The views

void BasePooledScroller::InitializeElements(int32_t requiredElementsInList, int32_t numElementsCulledAbove) {
    ClearPooledPrefabs();
    // The second parameter doubles as the index of the next row to fill.
    for (int32_t i = 0; i < requiredElementsInList && numElementsCulledAbove < ElementCount(); ++i)
        Reveal(CreateNewElement(), numElementsCulledAbove++);
}

engine::SceneObject& BasePooledScroller::CreateNewElement() {
    engine::SceneObject& view = engine::SceneObject::Copy(*prefabTemplate, &scrollRect->Content()->Host());
    view.SetActive(true);
    pooledPrefabs.emplace_back(&view);
    return view;
}

void BasePooledScroller::ClearPooledPrefabs() {
    // A view may already have been destroyed elsewhere, which leaves an empty reference.
    for (const auto& view : pooledPrefabs)
        if (view) {
            view->SetActive(false);  // it takes no room in this frame any more
            view->Destroy();
        }
    pooledPrefabs.clear();
}

// Moves the window by one row: the view that left it is put to the other end.
void BasePooledScroller::RepurposeElement(RepurposeMethod repurposeMethod, int32_t numElementsCulledAbove) {
    auto& pool = pooledPrefabs;
    if (repurposeMethod == RepurposeMethod::BottomGoesToTop) {
        // The pool is rotated along with the siblings, so its order stays the shown one.
        std::rotate(pool.begin(), pool.end() - 1, pool.end());
        // Takes the place of the former first view, which keeps it behind the spacer.
        if (pool.size() > 1) pool.front()->SetSiblingIndex(pool[1]->SiblingIndex());
        Reveal(*pool.front(), numElementsCulledAbove);
    } else {
        std::rotate(pool.begin(), pool.begin() + 1, pool.end());
        if (pool.size() > 1)
            pool.back()->SetSiblingIndex(pool[pool.size() - 2]->SiblingIndex());  // behind it, since it comes from the front
        // The last row in the window: 8 culled and 6 views give 13.
        Reveal(*pool.back(), numElementsCulledAbove + static_cast<int32_t>(pool.size()) - 1);
    }
}

// ---- The room around them

void BasePooledScroller::AdjustSpacer(float size) { Axis() == 1 ? spacer->SetHeight(size) : spacer->SetWidth(size); }

void BasePooledScroller::AdjustContentSize(float size) {
    engine::RectTransform& content = *scrollRect->Content();
    engine::Vector2 delta = content.SizeDelta();
    // Changes the length along the list and keeps the other side.
    delta[Axis()] = size;
    content.SetSizeDelta(delta);
}

}  // namespace Kelvane::Orvo
