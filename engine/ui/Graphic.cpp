/*
 * Turns an element's shape into coloured vertices on the screen, in two cached steps. Paint has
 * the subclass build the shape in the element's own space, then Project moves and tints a copy of
 * it for the painter. Each step runs again only when something it depends on differs from last
 * time. Fades are worked out from the clock at each painting, so nothing has to tick them.
 */
#include "engine/ui/Graphic.h"

#include "engine/core/Clock.h"
#include "engine/render/Material.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"

namespace engine {

REFLECT(Graphic, color, material, catchesTouches)
REFLECT_BASE(Graphic, Widget)
namespace {

double Now(bool realTime) { return realTime ? Clock::UnscaledTime() : Clock::TimeAsDouble(); }

uint32_t Multiply(uint32_t packed, const Color& by) {
    const float factors[] = {by.r, by.g, by.b, by.a};
    uint32_t result = 0;
    for (int i = 0; i < 4; ++i) {
        const float part = static_cast<float>(packed >> (8 * i) & 255) * std::clamp(factors[i], 0.f, 1.f);
        result |= static_cast<uint32_t>(part + 0.5f) << (8 * i);
    }
    return result;
}

}  // namespace

Color Graphic::Fade::Now() const {
    if (seconds <= 0) return to;
    return Lerp(from, to, static_cast<float>((engine::Now(realTime) - start) / seconds));
}

void Graphic::Fade::To(const Color& target, float duration, bool real) {
    // Must come first: Now still reads the old target, start and length, so a fade begun halfway
    // through another goes on from the colour reached.
    from = Now();
    to = target;
    seconds = duration;
    realTime = real;
    start = engine::Now(real);
}

void Graphic::SetColor(const Color& c) {
    if (c == color) return;
    color = c;
    if (ShapeHasColor()) ShapeChanged();
}

void Graphic::FadeAlpha(float alpha, float seconds, bool realTime) { alphaFade.To({1, 1, 1, alpha}, seconds, realTime); }
void Graphic::FadeTint(const Color& tint, float seconds, bool realTime) { tintFade.To(tint, seconds, realTime); }
Color Graphic::DrawnColor() const { return color * alphaFade.Now() * tintFade.Now(); }

void Graphic::Paint(Painter& painter, float groupAlpha, float pixelsPerUnit) {
    Color shown = DrawnColor();
    shown.a *= groupAlpha;
    // Leaves before shapeIsOld is taken, so a change made while invisible is still known when it
    // shows again.
    if (shown.a <= 0) return;
    const Vector2 size = Rect()->GetRect().Size();
    bool isOld = std::exchange(shapeIsOld, false);
    if (isOld || size != shapeSize || pixelsPerUnit != shapeScale || Rect()->Pivot() != shapePivot) {
        shape.clear();
        BuildShape(shape, pixelsPerUnit);
        shapeSize = size;
        shapePivot = Rect()->Pivot();
        shapeScale = pixelsPerUnit;
        isOld = true;
    }
    // The shape has the graphic's own colour in it already; multiplying by DrawnColor would apply
    // it twice.
    if (ShapeHasColor()) shown = alphaFade.Now() * tintFade.Now() * Color{1, 1, 1, groupAlpha};
    const uint32_t place = Host().PlacementVersion();
    if (isOld || shown != drawnColor || place != drawnPlace) {
        Project(shown);
        drawnColor = shown;
        drawnPlace = place;
    }
    for (const Part& part : drawn) {
        if (part.isTriangles)
            painter.Triangles(part.corners, part.picture.get(), material.get());
        else
            painter.Quads(part.corners, part.picture.get(), material.get());
    }
}

// From the element's own space to the screen.
void Graphic::Project(const Color& multiplied) {
    const Matrix4& m = Host().LocalToWorld();
    const Vector2 x(m[0]), y(m[1]);
    Vector2 origin(m[3]);
    if (StandsOnPixels()) {
        const engine::Rect box = Rect()->GetRect();
        // Shifts the whole element by a fraction of a pixel: a corner at 10.3 moves to 10, and
        // everything else by the same -0.3.
        const Vector2 corner = origin + x * box.x + y * box.y;
        origin += glm::round(corner) - corner;
    }
    drawn = shape;
    for (Part& part : drawn)
        for (PaintVertex& corner : part.corners) {
            corner.position = origin + x * corner.position.x + y * corner.position.y;
            corner.color = Multiply(corner.color, multiplied);
        }
}

}  // namespace engine
