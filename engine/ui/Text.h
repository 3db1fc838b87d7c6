#pragma once
#include <string>
#include <string_view>

#include "engine/records/Reflect.h"
#include "engine/render/Font.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/LayoutElement.h"

namespace engine {

// What both kinds of text have in common.
class Label : public Graphic, public ILayoutElement {
    REFLECTED;

public:
    const std::string& GetText() const { return text; }
    void SetText(std::string_view t);
    // None: the theme's.
    const std::shared_ptr<Font>& GetFont() const { return font; }
    float FontSize() const { return fontSize; }
    void SetFontSize(float size);
    TextAnchor Alignment() const { return alignment; }
    void SetAlignment(TextAnchor a);
    bool IsBold() const { return bold; }
    void SetBold(bool on);
    bool Wraps() const { return wraps; }
    void SetWraps(bool on);
    // A line around the letters, for texts that stand on the park itself; 0: none.
    float Outline() const { return outline; }
    // A text too large for its box shrinks down to this size; 0: it does not.
    float SmallestFontSize() const { return smallestFontSize; }
    void SetSmallestFontSize(float size);

    float PreferredWidth() const;   // on one line
    float PreferredHeight() const;  // at the width it has

    void Dress() override;

    Vector2 LeastSize() const override { return {0, PreferredHeight()}; }
    Vector2 PreferredSize() const override;

protected:
    void BuildShape(std::vector<Part>& parts, float pixelsPerUnit) const override;
    bool ShapeHasColor() const override;
    bool StandsOnPixels() const override { return true; }
    virtual bool IsRich() const = 0;

private:
    template <class T>
    void Set(T& field, T value) {
        if (field == value) return;
        field = std::move(value);
        TextChanged();
    }
    void TextChanged();
    TextStyle Style() const;
    TextStyle Unshrunk() const;
    std::vector<PaintVertex> Outlined(const std::vector<PaintVertex>& letters) const;

    std::string text;
    std::shared_ptr<Font> font;
    float fontSize = 24, smallestFontSize = 0, outline = 0;
    Color outlineColor{0.17f, 0.13f, 0.30f, 1};
    TextAnchor alignment = TextAnchor::MiddleCenter;
    bool bold = false, wraps = true;

    mutable Vector2 oneLine{-1, -1};  // its size without breaks
    mutable float wrappedAt = -1, wrappedHeight = 0;
};

// Shows its text as it is.
class Text : public Label {
    REFLECTED;

protected:
    bool IsRich() const override { return false; }
};

// Understands <b>, <i>, <size=n> and <color=#rrggbbaa>.
class RichText : public Label {
    REFLECTED;

protected:
    bool IsRich() const override { return true; }
};

}  // namespace engine
