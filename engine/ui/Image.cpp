#include "engine/ui/Image.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Theme.h"

namespace engine {

REFLECT(Image, picture, fillMethod, fillAmount, fillReversed, keepsAspect, crops)
REFLECT_BASE(Image, Graphic)
namespace {

constexpr uint32_t WHITE = 0xFFFFFFFF;

// A stretch of the picture on one axis: where it lies in the element and in the picture.
struct Stretch {
    float from, to, uvFrom, uvTo;
};

// An edge: its length in the element and its share of the picture.
struct Edge {
    float length, share;
};

// Three stretches with edges of their own size, or one; less what lies outside `shown`.
std::vector<Stretch> Cut(float from, float to, Edge first, Edge last, float shownFrom, float shownTo) {
    std::vector<Stretch> stretches{{from, to, 0, 1}};
    if (first.length + last.length > 0) {
        const float a = from + first.length, b = std::max(to - last.length, a);
        stretches = {{from, a, 0, first.share}, {a, b, first.share, 1 - last.share}, {b, to, 1 - last.share, 1}};
    }
    for (Stretch& s : stretches) {
        const float length = s.to - s.from;
        if (length <= 0) continue;
        const float first = std::clamp((shownFrom - s.from) / length, 0.f, 1.f), last = std::clamp((shownTo - s.from) / length, 0.f, 1.f);
        s = {s.from + length * first, s.from + length * last, s.uvFrom + (s.uvTo - s.uvFrom) * first,
             s.uvFrom + (s.uvTo - s.uvFrom) * last};
    }
    std::erase_if(stretches, [](const Stretch& s) { return s.to <= s.from; });
    return stretches;
}

}  // namespace

void Image::SetPicture(std::shared_ptr<Picture> p) {
    if (p == picture) return;
    picture = std::move(p);
    ShapeChanged();
}

void Image::SetFillAmount(float share) {
    share = std::clamp(share, 0.f, 1.f);
    if (share == fillAmount) return;
    fillAmount = share;
    ShapeChanged();
}

void Image::SetFillMethod(FillMethod method) {
    fillMethod = method;
    ShapeChanged();
}

void Image::SetFillReversed(bool on) {
    fillReversed = on;
    ShapeChanged();
}

void Image::Dress() {
    if (picture || color != Color::WHITE) return;  // also a plain area has its look
    SetPicture(Theme::Current().InsetPicture());
    SetColor(Theme::Current().insetColor);
}

// The element's rectangle, or the largest part in its middle that has the picture's proportions.
engine::Rect Image::Box() const {
    const engine::Rect all = Rect()->GetRect();
    if (!keepsAspect || !picture || picture->Width() <= 0 || picture->Height() <= 0) return all;
    const Vector2 pictureSize(picture->Width(), picture->Height());
    const Vector2 size = pictureSize * std::min(all.width / pictureSize.x, all.height / pictureSize.y);
    return engine::Rect::FromCorners(all.Center() - size * 0.5f, all.Center() + size * 0.5f);
}

// How much of the picture is seen in an element of this size.
Vector2 Image::ShownShare(Vector2 size) const {
    if (!crops || !picture || picture->border != Vector4(0, 0, 0, 0)) return {1, 1};
    const float stretch = size.x * static_cast<float>(picture->Height()) / (size.y * static_cast<float>(picture->Width()));
    return {std::min(stretch, 1.f), std::min(1 / stretch, 1.f)};
}

void Image::BuildShape(std::vector<Part>& parts, float) const {
    const engine::Rect box = Box();
    if (box.width <= 0 || box.height <= 0 || fillAmount <= 0) return;
    Part part{{}, picture, false};
    if (fillMethod == FillMethod::Radial && fillAmount < 1)
        BuildRadial(part, box);
    else
        BuildQuads(part, box);
    if (const Vector2 share = ShownShare(box.Size()); share != Vector2(1, 1))
        for (PaintVertex& corner : part.corners) corner.uv = Vector2(0.5f, 0.5f) + (corner.uv - Vector2(0.5f, 0.5f)) * share;
    parts.push_back(std::move(part));
}

void Image::BuildQuads(Part& part, const engine::Rect& whole) const {
    // What stretches keeps its ends: a bar becomes shorter. Any other picture is cut off.
    const int axis = fillMethod == FillMethod::Vertical ? 1 : 0;
    const float hidden = whole.Size()[axis] * (1 - fillAmount);
    const bool shortens = picture && picture->border != Vector4(0, 0, 0, 0);
    Vector2 shownFrom = whole.Min(), shownTo = whole.Max();
    (fillReversed ? shownFrom[axis] += hidden : shownTo[axis] -= hidden);
    const engine::Rect box = shortens ? engine::Rect::FromCorners(shownFrom, shownTo) : whole;

    const float density = picture ? picture->density : 1;
    const Vector4 border = picture ? picture->border / density : Vector4(0, 0, 0, 0);
    const Vector4 outset = picture ? picture->outset / density : Vector4(0, 0, 0, 0);
    const Vector2 pictureSize = picture ? Vector2(picture->Width(), picture->Height()) / density : Vector2(1, 1);
    // In an element too small for them the edges shrink together, so that round corners stay round.
    const Vector4 corners = border - outset;
    const float shrink =
        std::min({1.f, box.width / std::max(corners.x + corners.z, 0.001f), box.height / std::max(corners.y + corners.w, 0.001f)});
    const Vector2 from = box.Min() - Vector2(outset) * shrink, to = box.Max() + Vector2(outset.z, outset.w) * shrink;

    if (shortens) shownFrom = from, shownTo = to;
    const auto edge = [&](int side) { return Edge{border[side] * shrink, border[side] / pictureSize[side % 2]}; };
    const auto columns = Cut(from.x, to.x, edge(0), edge(2), shownFrom.x, shownTo.x);
    const auto rows = Cut(from.y, to.y, edge(1), edge(3), shownFrom.y, shownTo.y);
    for (const Stretch& row : rows)
        for (const Stretch& column : columns) {
            part.corners.push_back({{column.from, row.from}, {column.uvFrom, row.uvFrom}, WHITE});
            part.corners.push_back({{column.from, row.to}, {column.uvFrom, row.uvTo}, WHITE});
            part.corners.push_back({{column.to, row.to}, {column.uvTo, row.uvTo}, WHITE});
            part.corners.push_back({{column.to, row.from}, {column.uvTo, row.uvFrom}, WHITE});
        }
}

// A fan of triangles around the middle that runs along the box's edge.
void Image::BuildRadial(Part& part, const engine::Rect& box) const {
    part.isTriangles = true;
    const float end = 360 * fillAmount;
    const auto corner = [&](float degrees) {
        const float angle = glm::radians(fillReversed ? -degrees : degrees);
        Vector2 direction(std::sin(angle), std::cos(angle));
        direction /= std::max(std::abs(direction.x), std::abs(direction.y));
        return PaintVertex{box.Center() + direction * box.Size() * 0.5f, Vector2(0.5f, 0.5f) + direction * 0.5f, WHITE};
    };
    const PaintVertex middle{box.Center(), {0.5f, 0.5f}, WHITE};
    float from = 0;
    for (const float boxCorner : {45.f, 135.f, 225.f, 315.f, 360.f}) {
        const float to = std::min(boxCorner, end);
        if (to <= from) break;
        part.corners.insert(part.corners.end(), {middle, corner(from), corner(to)});
        from = to;
    }
}

}  // namespace engine

REFLECT_ENUM(engine::FillMethod, Horizontal, Vertical, Radial)
