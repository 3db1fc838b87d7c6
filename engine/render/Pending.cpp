// Keeps the programs linking until pictures and fonts are merged; it goes with that merge.
#include "engine/records/Enum.h"
#include "engine/render/Font.h"
#include "engine/render/Picture.h"

namespace engine {
Picture::Picture(int w, int h, std::vector<uint32_t> p) : width(w), height(h), pixels(std::move(p)) {}
Picture::~Picture() = default;
void Picture::SetPixel(int, int, Color) {}
void Picture::Apply() {}
struct Font::Faces {};
Font::Font(std::string) {}
Font::~Font() = default;
// Letters half as wide as high, and nothing to see: enough for layouts to have numbers to work with.
TextLayout LayOutText(std::string_view text, const TextStyle& style, Vector2 box) {
    const float letter = style.size / 2;
    float width = 0, widest = 0, lines = 1;
    for (size_t i = 0; i < text.size();) {
        const size_t end = std::min(text.find(' ', i), text.size() - 1) + 1;
        const float word = letter * static_cast<float>(end - i);
        if (style.wraps && box.x > 0 && width > 0 && width + word > box.x) width = 0, ++lines;
        widest = std::max(widest, width += word);
        i = end;
    }
    return {{widest, lines * style.size * 1.2f}, style.size, {}};
}
}  // namespace engine
REFLECT_ENUM(engine::TextAnchor, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter,
             LowerRight)
