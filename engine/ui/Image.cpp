#include "engine/ui/Image.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Theme.h"

namespace engine {

REFLECT(Image, picture, fillMethod, fillAmount, fillReversed, keepsAspect)
REFLECT_BASE(Image, Graphic)
namespace {

constexpr uint32_t WHITE = 0xFFFFFFFF;

// A stretch of the picture on one axis: where it lies in the element and in the picture.
struct Stretch {
    float from, to, uvFrom, uvTo;
};

// Three stretches with edges of their own size, or one; less what lies outside `shown`.
std::vector<Stretch> Cut(float from, float to, float firstEdge, float lastEdge, float pictureSize, float shownFrom, float shownTo) {
    std::vector<Stretch> stretches;
    const float shrink = std::min(1.f, (to - from) / std::max(firstEdge + lastEdge, 0.001f));
    if (firstEdge + lastEdge <= 0) {
        stretches = {{from, to, 0, 1}};
    } else {
        const float a = from + firstEdge * shrink, b = to - lastEdge * shrink;
        const float uvA = firstEdge / pictureSize, uvB = 1 - lastEdge / pictureSize;
        stretches = {{from, a, 0, uvA}, {a, b, uvA, uvB}, {b, to, uvB, 1}};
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

void Image::SetKeepsAspect(bool on) {
    keepsAspect = on;
    ShapeChanged();
}

void Image::SetNativeSize() {
    if (picture) Rect()->SetSize({picture->Width(), picture->Height()});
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

void Image::BuildShape(std::vector<Part>& parts, float) const {
    const engine::Rect box = Box();
    if (box.width <= 0 || box.height <= 0 || fillAmount <= 0) return;
    Part part{{}, picture, false};
    if (fillMethod == FillMethod::Radial && fillAmount < 1)
        BuildRadial(part, box);
    else
        BuildQuads(part, box);
    parts.push_back(std::move(part));
}

void Image::BuildQuads(Part& part, const engine::Rect& box) const {
    const Vector4 border = picture ? picture->border : Vector4(0, 0, 0, 0);
    const Vector2 pictureSize = picture ? Vector2(picture->Width(), picture->Height()) : Vector2(1, 1);
    Vector2 from = box.Min(), to = box.Max();
    const int axis = fillMethod == FillMethod::Vertical ? 1 : 0;
    const float length = (to[axis] - from[axis]) * fillAmount;
    if (fillReversed)
        from[axis] = to[axis] - length;
    else
        to[axis] = from[axis] + length;
    const auto columns = Cut(box.x, box.Max().x, border.x, border.z, pictureSize.x, from.x, to.x);
    const auto rows = Cut(box.y, box.Max().y, border.y, border.w, pictureSize.y, from.y, to.y);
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
