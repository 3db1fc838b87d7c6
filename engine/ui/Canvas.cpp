/*
 * Keeps the enabled canvases and the screen size of a run, and turns the object trees below the
 * canvases into one flat list of elements, lowest first. Collector makes that list anew for each
 * call, handing alpha, touchability and clip down from parent to child. PaintAll goes through it
 * forward and HitsAt backward, so what is painted last is hit first. Root canvases scale
 * themselves to the screen when they are enabled, get another parent or the screen size changes.
 */
#include "engine/ui/Canvas.h"

#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"

namespace engine {

REFLECT(Canvas, sortingOrder, overridesSorting, catchesTouches, extraChannels)
REFLECT_BASE(Canvas, Widget)
namespace {

// The units that fit on every screen.
constexpr Vector2 REFERENCE_SIZE{1280, 720};

struct State {
    std::vector<Canvas*> canvases;
    Vector2 screen = REFERENCE_SIZE;
};
PerRun<State> state;

// What an element takes over from those above it.
struct Inherited {
    float alpha = 1;
    // Two flags, because a group that ignores its parents overrides the first but not the second,
    // which comes from the nearest canvas.
    bool touchable = true, canvasTouchable = true;
    std::optional<Rect> clip;
};

struct Element {
    Graphic* graphic;
    RectTransform* rect;
    Inherited from;
    float pixelsPerUnit;
    // False for the graphic of a mask that does not show it; it stays in the list, as it can still
    // be touched.
    bool painted;
};

// A tree with a sorting order of its own.
struct Layer {
    Canvas* canvas;
    int order;
    Inherited from;
    std::vector<Element> elements;
};

Rect Intersection(const Rect& a, const Rect& b) {
    const Vector2 min = glm::max(a.Min(), b.Min());
    // Rectangles that do not meet give an empty one, not one turned inside out: from 0 to 2 and
    // from 5 to 7, the upper end 2 is raised to 5.
    return Rect::FromCorners(min, glm::max(glm::min(a.Max(), b.Max()), min));
}

// Lists the visible elements in the order in which they lie on each other.
class Collector {
public:
    std::vector<Element> Collect() {
        for (Canvas* canvas : state->canvases)
            if (canvas->IsRoot()) layers.push_back({canvas, canvas->SortingOrder(), {}, {}});
        for (size_t i = 0; i < layers.size(); ++i) {  // the walk finds further ones
            // An index and no reference, since Visit may append to the layers and so move them in
            // memory.
            current = i;
            pixelsPerUnit = layers[i].canvas->ScaleFactor();
            const Inherited from = layers[i].from;
            Visit(layers[i].canvas->Host(), from, layers[i].canvas);
        }
        // Stable, so that layers of equal order stay as they were found: roots in the order they
        // were enabled, then nested canvases, which thus lie above a root of the same order.
        std::stable_sort(layers.begin(), layers.end(), [](const Layer& a, const Layer& b) { return a.order < b.order; });
        std::vector<Element> all;
        for (Layer& layer : layers) all.insert(all.end(), layer.elements.begin(), layer.elements.end());
        return all;
    }

private:
    void Visit(SceneObject& object, Inherited from, const Canvas* root = nullptr) {
        RectTransform* rect = object.Rect();
        // Ends the whole branch: children below such an object are not visited either.
        if (!object.IsActive() || !rect) return;
        const auto& parts = rect->GetParts();
        if (parts.canvas) {
            if (!parts.canvas->IsEnabled()) return;
            // A canvas with its own order waits for a walk of its own, with what it inherits so
            // far; its group is applied only then, and so just once. Without the comparison with
            // root, that walk would put it off again without end.
            if (parts.canvas != root && parts.canvas->OverridesSorting()) {
                layers.push_back({parts.canvas, parts.canvas->SortingOrder(), from, {}});
                return;
            }
            from.canvasTouchable = parts.canvas->CatchesTouches();
        }
        if (const CanvasGroup* group = parts.group) {
            // Half of a half is 0.25, but a group of 0.5 that ignores its parents stays at 0.5.
            from.alpha = group->Alpha() * (group->IgnoresParents() ? 1 : from.alpha);
            from.touchable = group->CatchesTouches() && (group->IgnoresParents() || from.touchable);
        }
        const auto* mask = dynamic_cast<const Mask*>(parts.mask);
        for (Graphic* graphic : parts.graphics)
            layers[current].elements.push_back({graphic, rect, from, pixelsPerUnit, !mask || mask->ShowsGraphic()});
        // Set after the object's own graphics were listed: a mask cuts off its children, not
        // itself. Nested masks leave only what lies within all of them.
        if (parts.mask) from.clip = from.clip ? Intersection(*from.clip, rect->WorldRect()) : rect->WorldRect();
        for (SceneObject* child : object.Children()) Visit(*child, from);
    }

    std::vector<Layer> layers;
    size_t current = 0;
    float pixelsPerUnit = 1;
};

}  // namespace

void Canvas::OnCreated() {
    // FitScreen and PixelSize use the rectangle without asking whether there is one.
    if (!Rect()) Host().Add<RectTransform>();
}

void Canvas::OnEnabled() {
    Widget::OnEnabled();
    state->canvases.push_back(this);
    FitScreen();
}

void Canvas::OnDisabled() {
    Widget::OnDisabled();
    std::erase(state->canvases, this);
}

// Inactive canvases count too, so switching off one above does not turn this one into a screen.
bool Canvas::IsRoot() const { return !Host().Parent() || !Host().Parent()->GetAbove<Canvas>(Inactive::Include); }

const Canvas& Canvas::Root() const {
    const Canvas* root = this;
    for (const SceneObject* o = Host().Parent(); o; o = o->Parent())
        if (const Canvas* canvas = o->Get<Canvas>()) root = canvas;
    return *root;
}

// x stands for both directions, as FitScreen gives x and y the same scale.
float Canvas::ScaleFactor() const { return Root().Host().LocalScale().x; }
Vector2 Canvas::PixelSize() const { return Rect()->GetRect().Size() * ScaleFactor(); }
Vector2 Canvas::ScreenSize() { return state->screen; }

void Canvas::SetScreenSize(Vector2 pixels) {
    if (pixels == state->screen || pixels.x <= 0 || pixels.y <= 0) return;  // a minimised window has no size
    state->screen = pixels;
    for (Canvas* canvas : state->canvases) canvas->FitScreen();
}

// A screen made by itself may be put below another canvas: then it is one of its elements.
void Canvas::ParentChanged(bool) {
    if (!IsActiveAndEnabled()) return;
    FitScreen();
    // The flag is cleared on the way, so scale and size are reset once, when a screen becomes an
    // element; a canvas that was nested before keeps its own.
    if (IsRoot() || !std::exchange(fitsScreen, false)) return;
    Host().SetLocalScale({1, 1, 1});
    Rect()->Fill();
}

void Canvas::FitScreen() {
    if (!IsRoot()) return;
    fitsScreen = true;
    // The smaller ratio makes the reference size fit both ways, and the other direction gains
    // units: 1920 x 1200 pixels give a scale of 1.5 and a size of 1280 x 800.
    const float scale = std::min(state->screen.x / REFERENCE_SIZE.x, state->screen.y / REFERENCE_SIZE.y);
    Host().SetLocalScale({scale, scale, 1});
    Rect()->SetSize(state->screen / scale);
    // Puts the pivot at its share of the screen, so that the rectangle starts at 0: a pivot of 0.5
    // on 1920 pixels goes to 960.
    Rect()->SetAnchoredPosition(state->screen * Rect()->Pivot());
}

void Canvas::PaintAll(Painter& painter) {
    std::optional<engine::Rect> clip;
    // Neighbours with the same clip share one push. At most one is pushed at a time, as each is
    // already the intersection of those above it; the last call after the loop pops what is left.
    const auto setClip = [&](const std::optional<engine::Rect>& next) {
        if (next == clip) return;
        if (clip) painter.PopClip();
        if (next) painter.PushClip(*next);
        clip = next;
    };
    for (const Element& element : Collector().Collect()) {
        if (!element.painted || element.from.alpha <= 0) continue;
        if (element.from.clip && !element.from.clip->Overlaps(element.rect->WorldRect())) continue;
        setClip(element.from.clip);
        element.graphic->Paint(painter, element.from.alpha, element.pixelsPerUnit);
    }
    setClip(std::nullopt);
}

std::vector<Canvas::Hit> Canvas::HitsAt(Vector2 point) {
    std::vector<Hit> hits;
    const auto elements = Collector().Collect();
    for (auto element = elements.rbegin(); element != elements.rend(); ++element) {
        const Inherited& from = element->from;
        // Alpha is not asked here: an element that is fully transparent still takes touches.
        if (!from.touchable || !from.canvasTouchable || !element->graphic->CatchesTouches()) continue;
        if (from.clip && !from.clip->Contains(point)) continue;
        // Graphics of one object follow each other in the list, so looking at the last hit is
        // enough to report the object once, with its uppermost graphic that takes touches.
        if (!hits.empty() && hits.back().rect == element->rect) continue;
        if (element->rect->Contains(point)) hits.push_back({element->rect, element->graphic});
    }
    return hits;
}

}  // namespace engine
