#pragma once
#include <ft2build.h>
#include FT_FREETYPE_H
#include <hb.h>

#include "engine/core/Text.h"
#include "engine/render/Font.h"

namespace engine {

// A letter of a word in its place; lengths are shares of the font's size.
struct SetLetter {
    const Font::Faces* face;
    uint32_t glyph;
    bool thickened;  // no bold face has it
    float advance;
    Vector2 offset;
};
struct SetWord {
    std::vector<SetLetter> letters;
    float width = 0;
};

// What FreeType (shapes) and HarfBuzz (places, kerning) hold of a font, and the words that were set in it.
struct Font::Faces {
    explicit Faces(std::string bytes);
    ~Faces();
    Faces(const Faces&) = delete;

    bool Has(char32_t c) const { return face && FT_Get_Char_Index(face, c) != 0; }
    // Stands until the next call of ForgetOldWords.
    const SetWord& Word(const Font& font, std::string_view text, bool bold);
    void ForgetOldWords(const Font& font);

    const std::string bytes;
    const uint32_t number;  // never used twice in a run of the program
    FT_Face face = nullptr;
    hb_font_t* shaper = nullptr;
    bool isBold = false;

private:
    struct Choice {
        const Faces* face;
        bool thickened;
    };
    Choice Choose(const Font& font, char32_t c, bool bold) const;
    const Font* BoldOf(const Font& font) const;
    SetWord SetInLetters(const Font& font, std::string_view text, bool bold) const;

    mutable std::shared_ptr<Font> boldFont;
    mutable bool soughtBold = false;
    struct Hash : std::hash<std::string_view> {
        using is_transparent = void;
    };
    std::unordered_map<std::string, SetWord, Hash, std::equal_to<>> words[2];  // plain, bold
    std::vector<std::shared_ptr<Font>> fallbacksOfWords;
};

}  // namespace engine
