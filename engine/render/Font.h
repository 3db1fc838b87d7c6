#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/render/Painter.h"
#include "engine/resources/Asset.h"

namespace engine {

// Where a line of text begins inside its box; the numbers are those that data names.
enum class TextAnchor { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight };

// A font file with an ordered list of fallbacks, asked for characters that it lacks. A file "X-Bold" beside "X-Regular" is its bold face;
// without one, and for italics, the letters are thickened and slanted.
class Font : public Asset {
public:
    explicit Font(std::string bytes);
    ~Font() override;
    std::vector<std::shared_ptr<Font>> fallbacks;
    bool HasCharacter(char32_t c) const;  // here or in a fallback

    struct Faces;
    Faces& GetFaces() const { return *faces; }

private:
    std::unique_ptr<Faces> faces;
};

struct TextStyle {
    std::shared_ptr<Font> font;
    float size = 24;  // pixels from line to line are 1.2 times that
    bool bold = false, italic = false;
    Color color{1, 1, 1, 1};
    TextAnchor anchor = TextAnchor::MiddleCenter;
    bool wraps = true;
    bool rich = false;        // understands <b>, <i>, <color=#rrggbbaa>, <size=n>
    float pixelsPerUnit = 1;  // what the n of <size=n> counts
    float blankWidth = 1;     // times the font's own
    float shrinksTo = 0;      // when the text is too large for its box, sizes down to this are tried; 0: none
};

// A text set in lines: its size and its quads.
struct TextLayout {
    Vector2 size{0, 0};
    float fontSize = 0;  // after shrinking
    struct Run {
        std::vector<PaintVertex> corners;        // relative to the box's bottom-left corner
        std::shared_ptr<const Picture> picture;  // a page of letters; it keeps them while somebody holds it
    };
    std::vector<Run> runs;
};
// Width 0: as wide as the text wants. Breaks between words, and between any two characters of Japanese and Chinese; Korean at blanks. A
// word wider than the box breaks between its letters.
TextLayout LayOutText(std::string_view text, const TextStyle& style, Vector2 box);
// Only the size that it would have at this width.
Vector2 MeasureText(std::string_view text, const TextStyle& style, float width = 0);

}  // namespace engine
