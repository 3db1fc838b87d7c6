#pragma once
#include <memory>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/render/Painter.h"
#include "engine/ui/Widget.h"

namespace engine {

// Something visible on a canvas, and what touches hit. Even with alpha 0 it catches them, unless told not to.
class Graphic : public Widget {
    REFLECTED;

public:
    const Color& GetColor() const { return color; }
    void SetColor(const Color& c);
    void SetAlpha(float alpha) { SetColor(color.WithAlpha(alpha)); }
    // None: the default one.
    const std::shared_ptr<Material>& GetMaterial() const { return material; }
    void SetMaterial(std::shared_ptr<Material> m) { material = std::move(m); }
    bool CatchesTouches() const { return catchesTouches; }
    void SetCatchesTouches(bool on) { catchesTouches = on; }

    // Fades what is drawn over a time and leaves the colour as it is.
    void FadeAlpha(float alpha, float seconds, bool realTime = false);
    void FadeTint(const Color& tint, float seconds, bool realTime = false);
    Color DrawnColor() const;

    // Draws its triangles; the shape is only computed again when it changed. The canvas calls it.
    void Paint(Painter& painter, float groupAlpha, float pixelsPerUnit);

protected:
    // Triangles of one picture in the element's own space, in white or colours of their own.
    struct Part {
        std::vector<PaintVertex> corners;
        std::shared_ptr<const Picture> picture;
        bool isTriangles = false;  // else quads
    };
    // `pixelsPerUnit` says how large a unit is on the screen, for text that shall be sharp.
    virtual void BuildShape(std::vector<Part>& parts, float pixelsPerUnit) const = 0;
    // The next painting computes the shape anew.
    void ShapeChanged() { shapeIsOld = true; }
    // Whether the shape has this graphic's colour in it already; else it is white and coloured when drawn.
    virtual bool ShapeHasColor() const { return false; }
    // Whether it must begin on a whole pixel to be sharp.
    virtual bool StandsOnPixels() const { return false; }

    Color color{1, 1, 1, 1};
    std::shared_ptr<Material> material;
    bool catchesTouches = true;

private:
    struct Fade {
        Color from{1, 1, 1, 1}, to{1, 1, 1, 1};
        double start = 0;
        float seconds = 0;
        bool realTime = false;
        Color Now() const;
        void To(const Color& target, float duration, bool real);
    };
    Fade alphaFade, tintFade;

    bool shapeIsOld = true;
    void Project(const Color& multiplied);
    std::vector<Part> shape, drawn;  // in its own space, and on the screen
    Vector2 shapeSize{0, 0}, shapePivot{0, 0};
    float shapeScale = 0;
    uint32_t drawnPlace = 0;
    Color drawnColor{0, 0, 0, 0};
};

}  // namespace engine
