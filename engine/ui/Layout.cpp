/*
 * Gives the elements of layouts their sizes and places. Changed only notes an element; Update then
 * finds the outermost layout it can affect and arranges that from the top down, first along x,
 * then along y. Arrange fits an element to its content, lets its LayoutGroup arrange, and goes on
 * to the children. Wanted sizes come from the components through Ask, where -1 stands for no
 * answer. The shared state holds the waiting elements and the known groups.
 */
#include "engine/ui/Layout.h"

#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Theme.h"

namespace engine {
namespace {

struct State {
    std::vector<Ref<const RectTransform>> changed;
    // Bare pointers that Update follows, so a group must Leave before it is destroyed.
    std::vector<LayoutGroup*> groups;
    bool again = false;
    bool arranging = false;  // all below is visited anyway, so what changes on the way needs no second visit
};
PerRun<State> state;

// What changes in a layout step may want another one; more rounds than this mean that two elements contradict each other.
constexpr int MOST_ROUNDS = 4;

int Depth(const RectTransform& rect) {
    int depth = 0;
    for (const SceneObject* o = rect.Host().Parent(); o; o = o->Parent()) ++depth;
    return depth;
}

bool ArrangesItself(const RectTransform& rect) { return rect.GetParts().layout || rect.GetParts().fitter; }

// For each axis the answer of the highest priority, the largest among equals, or -1.
Vector2 Ask(const RectTransform& rect, Vector2 (ILayoutElement::*question)() const) {
    Vector2 answer(-1, -1);
    int priority[2] = {std::numeric_limits<int>::min(), std::numeric_limits<int>::min()};
    for (const auto& component : rect.Host().Components()) {
        const auto* element = component->IsEnabled() ? dynamic_cast<const ILayoutElement*>(component.get()) : nullptr;
        if (!element) continue;
        const Vector2 size = (element->*question)();
        for (int axis = 0; axis < 2; ++axis) {
            // Each axis is judged alone, and a negative size is no answer. With 50 and 80 at
            // priority 0 and 30 at priority 1 the answer is 30; without the last it is 80.
            if (size[axis] < 0 || element->LayoutPriority() < priority[axis]) continue;
            answer[axis] = element->LayoutPriority() > priority[axis] ? size[axis] : std::max(answer[axis], size[axis]);
            priority[axis] = element->LayoutPriority();
        }
    }
    return answer;
}

}  // namespace

void Layout::Enter(LayoutGroup& group) { state->groups.push_back(&group); }
void Layout::Leave(LayoutGroup& group) { std::erase(state->groups, &group); }

void Layout::Changed(const RectTransform* rect) {
    // The flag keeps an element from being noted twice; Update clears it.
    if (!rect || state->arranging || rect->awaitsLayout) return;
    rect->awaitsLayout = true;
    state->changed.emplace_back(rect);
}

// The layout furthest up whose sizes depend on this element's.
RectTransform* Layout::Outermost(const RectTransform& rect) {
    RectTransform* outermost = ArrangesItself(rect) ? rect.Host().Rect() : nullptr;
    // A parent with neither layout nor fitter ends the climb, even if a layout lies above it.
    for (RectTransform* parent = rect.ParentRect(); parent && ArrangesItself(*parent); parent = parent->ParentRect()) outermost = parent;
    return outermost;
}

void Layout::Update() {
    for (int round = 0; round < MOST_ROUNDS; ++round) {
        // A member list that differs from last time counts as a change too, without anybody
        // calling Changed.
        for (LayoutGroup* group : state->groups)
            if (auto members = group->Members(); members != group->lastMembers) {
                group->lastMembers = std::move(members);
                Changed(group->Rect());
            }
        if (state->changed.empty()) return;

        std::vector<std::pair<int, RectTransform*>> outermost;
        // The list is taken out and each flag cleared before anything is arranged, so that an
        // element can be noted again for the next round. One that is gone by now is skipped.
        for (const auto& changed : std::exchange(state->changed, {})) {
            if (!changed) continue;
            changed->awaitsLayout = false;
            RectTransform* rect = Outermost(*changed);
            if (rect && rect->Host().IsActiveInScene()) outermost.emplace_back(Depth(*rect), rect);
        }
        std::sort(outermost.begin(), outermost.end());  // outer ones give the inner ones their room
        outermost.erase(std::unique(outermost.begin(), outermost.end()), outermost.end());
        for (const auto& [depth, rect] : outermost) Now(*rect);
    }
}

void Layout::Now(RectTransform& rect) {
    // Put back at the end rather than set to false, so a call made during another layout does not
    // end that one's arranging.
    const bool wasArranging = std::exchange(state->arranging, true);
    Guarded("a layout", [&] {
        for (int round = 0; round < MOST_ROUNDS; ++round) {
            state->again = false;
            // Widths first: the height of a text depends on its width.
            Arrange(rect, 0);
            Arrange(rect, 1);
            if (!state->again) break;
        }
    });
    state->arranging = wasArranging;
}

void Layout::ArrangeAgain() { state->again = true; }

// What is in it decides its size, but it stays on the screen, unless it lies in the window of a list.
Vector2 Layout::FittedSize(const RectTransform& rect) {
    const RectTransform* outermost = &rect;
    for (const RectTransform* parent = rect.ParentRect(); parent; parent = parent->ParentRect()) {
        if (parent->GetParts().mask) return PreferredSize(rect);
        outermost = parent;
    }
    const Vector2 preferred = PreferredSize(rect);
    if (outermost == &rect) return preferred;
    const float margin = Theme::Current().spacing;
    // With 1280 of room and a spacing of 10, a preferred width of 1400 becomes 1260.
    return glm::min(preferred, outermost->GetRect().Size() - 2 * margin);
}

void Layout::Arrange(RectTransform& rect, int axis) {
    const auto& parts = rect.GetParts();
    // A size driven by the parent's layout wins over the element's own fitter.
    const bool isDriven = rect.driven[axis] && rect.ParentRect() && rect.ParentRect()->GetParts().layout;
    if (parts.fitter && !isDriven && (axis == 0 ? parts.fitter->FitsWidth() : parts.fitter->FitsHeight())) {
        // Adds what is lacking, which works for any anchors: 200 wide with a sizeDelta of -20 and
        // 250 wanted gives 30. This comes before the element's own layout runs, so that it works
        // with the new size.
        rect.sizeDelta[axis] += FittedSize(rect)[axis] - rect.GetRect().Size()[axis];
        rect.Place();
    }
    if (parts.layout) parts.layout->Arrange(axis);
    for (const SceneObject* child : rect.Host().Children())
        if (child->Rect() && child->IsActive()) Arrange(*child->Rect(), axis);
}

void Layout::Drive(RectTransform& rect, int axis, float edge, float size) {
    if (!rect.driven[axis]) {
        // Kept before the first change, since afterwards the rectangle only tells what it was
        // given here; GivenSize answers with this.
        rect.ownSize[axis] = rect.GetRect().Size()[axis];
        rect.driven[axis] = true;
    }
    rect.TakeOverMove();
    const float pivot = rect.pivot[axis];
    // With both anchors on the left or top edge, sizeDelta is the size itself. On y the edge
    // counts downwards from the top: edge 10, size 100 and pivot 0.5 give 60 for x and -60 for y.
    rect.anchorMin[axis] = rect.anchorMax[axis] = axis == 0 ? 0.f : 1.f;
    rect.sizeDelta[axis] = size;
    rect.anchoredPosition[axis] = axis == 0 ? edge + pivot * size : -edge - (1 - pivot) * size;
    rect.Place();
}

Vector2 Layout::GivenSize(const RectTransform& rect) {
    Vector2 size = rect.GetRect().Size();
    for (int axis = 0; axis < 2; ++axis)
        if (rect.driven[axis]) size[axis] = rect.ownSize[axis];
    return size;
}

Vector2 Layout::OwnSize(const RectTransform& rect) {
    Vector2 size = GivenSize(rect);
    if (const SizeFitter* fitter = rect.GetParts().fitter) {
        const Vector2 fitted = FittedSize(rect);
        if (fitter->FitsWidth()) size.x = fitted.x;
        if (fitter->FitsHeight()) size.y = fitted.y;
    }
    return size;
}

// Only what names a least size may be made smaller than it wants to be.
Vector2 Layout::LeastSize(const RectTransform& rect) {
    const Vector2 least = Ask(rect, &ILayoutElement::LeastSize), preferred = Ask(rect, &ILayoutElement::PreferredSize);
    const Vector2 given = GivenSize(rect);
    Vector2 size;
    for (int axis = 0; axis < 2; ++axis) size[axis] = least[axis] >= 0 ? least[axis] : preferred[axis] >= 0 ? preferred[axis] : given[axis];
    return size;
}

Vector2 Layout::PreferredSize(const RectTransform& rect) {
    const Vector2 least = Ask(rect, &ILayoutElement::LeastSize), preferred = Ask(rect, &ILayoutElement::PreferredSize);
    const Vector2 given = GivenSize(rect);
    Vector2 size;
    // A least size above the preferred one wins: 120 and 80 give 120.
    for (int axis = 0; axis < 2; ++axis) size[axis] = std::max(least[axis], preferred[axis] >= 0 ? preferred[axis] : given[axis]);
    return size;
}

// An axis without an answer gives 0 here, not -1.
Vector2 Layout::FlexibleSize(const RectTransform& rect) { return glm::max(Ask(rect, &ILayoutElement::FlexibleSize), Vector2(0, 0)); }

}  // namespace engine
