#pragma once
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/ui/Widget.h"

namespace engine {

class Graphic;
class Painter;
class RectTransform;

// The ground that interface elements are drawn on. One at the root of a scene covers the whole screen; its units are chosen so that
// a phone held sideways shows about 1280 by 720 of them. One further down gives its tree a sorting order of its own.
class Canvas : public Widget {
    REFLECTED;

public:
    // Higher lies in front. Below another canvas it counts only when it overrides that one's.
    int SortingOrder() const { return sortingOrder; }
    void SetSortingOrder(int order) { sortingOrder = order; }
    bool OverridesSorting() const { return overridesSorting; }
    void SetOverridesSorting(bool on) { overridesSorting = on; }
    // Whether touches can hit anything on it.
    bool CatchesTouches() const { return catchesTouches; }
    void SetCatchesTouches(bool on) { catchesTouches = on; }
    // The vertex data that materials may ask for beyond position, colour and picture point.
    uint32_t ExtraChannels() const { return extraChannels; }
    void SetExtraChannels(uint32_t channels) { extraChannels = channels; }

    bool IsRoot() const;
    const Canvas& Root() const;
    Vector2 PixelSize() const;  // of its rectangle on the screen
    float ScaleFactor() const;  // pixels in one unit

    void ParentChanged(bool keepsWorldPlace) override;

    static Vector2 ScreenSize();
    // The engine tells it at the start and whenever the window's size changes; all canvases follow at once.
    static void SetScreenSize(Vector2 pixels);

    static void PaintAll(Painter& painter);
    struct Hit {
        RectTransform* rect;
        Graphic* graphic;
    };
    // The elements at a screen point that catch touches, topmost first.
    static std::vector<Hit> HitsAt(Vector2 point);

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void FitScreen();

    int sortingOrder = 0;
    bool overridesSorting = false, catchesTouches = true;
    bool fitsScreen = false;
    uint32_t extraChannels = 0;
};

}  // namespace engine
