#include "engine/ui/Text.h"

#include "engine/ui/Layout.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Theme.h"

namespace engine {

REFLECT(Label, text, font, fontSize, smallestFontSize, outline, outlineColor, alignment, bold, wraps)
REFLECT_BASE(Label, Graphic)
REFLECT(Text)
REFLECT_BASE(Text, Label)
REFLECT(RichText)
REFLECT_BASE(RichText, Label)

void Label::TextChanged() {
    ShapeChanged();
    oneLine = {-1, -1};
    wrappedAt = -1;
    Layout::Changed(Rect());
}

void Label::SetText(std::string_view t) {
    if (text == t) return;
    text = t;
    TextChanged();
}

void Label::SetFontSize(float size) { Set(fontSize, size); }
void Label::SetAlignment(TextAnchor a) { Set(alignment, a); }
void Label::SetBold(bool on) { Set(bold, on); }
void Label::SetWraps(bool on) { Set(wraps, on); }
void Label::SetSmallestFontSize(float size) { Set(smallestFontSize, size); }

bool Label::ShapeHasColor() const { return outline > 0 || (IsRich() && text.find('<') != std::string::npos); }

TextStyle Label::Style() const {
    TextStyle style;
    style.font = font ? font : Theme::Current().LoadFont();
    style.size = fontSize;
    style.bold = bold;
    style.color = ShapeHasColor() ? color : Color::WHITE;
    style.anchor = alignment;
    style.wraps = wraps;
    style.rich = IsRich();
    style.shrinksTo = smallestFontSize;
    if (outline > 0) style.blankWidth = 1.6f;  // the line around the letters takes up some of it
    return style;
}

// Both rounded up, so that the text still fits when it gets exactly this.
float Label::PreferredWidth() const {
    if (oneLine.x < 0) oneLine = glm::ceil(MeasureText(text, Unshrunk()));
    return oneLine.x;
}

float Label::PreferredHeight() const {
    const float width = Rect()->Width();
    if (!wraps || width <= 0 || width >= PreferredWidth()) return PreferredWidth() > 0 ? oneLine.y : 0;
    if (width != wrappedAt) {
        wrappedAt = width;
        wrappedHeight = std::ceil(MeasureText(text, Unshrunk(), width).y);
    }
    return wrappedHeight;
}

Vector2 Label::PreferredSize() const {
    constexpr float READABLE = 22;  // lines much longer than this many times the letters' height are hard to follow
    return {wraps ? std::min(PreferredWidth(), READABLE * fontSize) : PreferredWidth(), PreferredHeight()};
}

TextStyle Label::Unshrunk() const {
    TextStyle style = Style();
    style.shrinksTo = 0;
    return style;
}

void Label::BuildShape(std::vector<Part>& parts, float pixelsPerUnit) const {
    if (text.empty() || pixelsPerUnit <= 0) return;
    // Set in pixels, so that the letters are sharp whatever the canvas's scale is.
    TextStyle style = Style();
    style.size *= pixelsPerUnit;
    style.shrinksTo *= pixelsPerUnit;
    style.pixelsPerUnit = pixelsPerUnit;
    const engine::Rect box = Rect()->GetRect();
    auto runs = LayOutText(text, style, box.Size() * pixelsPerUnit).runs;
    for (auto& run : runs)
        for (PaintVertex& corner : run.corners) corner.position = box.Min() + corner.position / pixelsPerUnit;
    if (outline > 0)
        for (const auto& run : runs) parts.push_back({Outlined(run.corners), run.picture, false});
    for (auto& run : runs) parts.push_back({std::move(run.corners), run.picture, false});
}

// The letters in the outline's colour, moved a little in all directions, and further down for a soft shadow.
std::vector<PaintVertex> Label::Outlined(const std::vector<PaintVertex>& letters) const {
    constexpr int DIRECTIONS = 12;
    const uint32_t packed = PackColor(outlineColor.WithAlpha(outlineColor.a * color.a));
    std::vector<PaintVertex> all;
    all.reserve(letters.size() * DIRECTIONS);
    for (int i = 0; i < DIRECTIONS; ++i) {
        const float angle = glm::radians(360.f * static_cast<float>(i) / DIRECTIONS);
        const Vector2 by = Vector2(std::cos(angle), std::sin(angle) - 0.3f) * outline;
        for (const PaintVertex& corner : letters) all.push_back({corner.position + by, corner.uv, packed});
    }
    return all;
}

void Label::Dress() { Theme::Current().DressLabel(*this); }

}  // namespace engine
