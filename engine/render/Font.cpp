/*
 * Loads font files and turns words into placed letters, measured in parts of the font size. Faces
 * holds the file's bytes with a FreeType face and a HarfBuzz shaper over them. Word looks a word
 * up in its cache or has SetInLetters make it, which asks Choose for a face for each character and
 * shapes neighbours of the same face together.
 */
#include "engine/render/Font.h"

#include "engine/core/Log.h"
#include "engine/records/Enum.h"
#include "engine/render/FontFaces.h"
#include "engine/resources/Assets.h"

namespace engine {
namespace {

std::shared_ptr<Asset> ReadFont(std::string_view path, std::string bytes) {
    auto font = Make<Font>(std::move(bytes));
    if (font->GetFaces().face) return font;
    LogError("the font " + std::string(path) + " can't be read");
    return nullptr;
}
// Runs when the program's globals are set up, which ties the three endings to ReadFont.
const bool registered[] = {Assets::Register<Font>(".ttf", ReadFont), Assets::Register<Font>(".otf", ReadFont),
                           Assets::Register<Font>(".ttc", ReadFont)};

// Never closed, since fonts may outlive everything else.
FT_Library Library() {
    static const FT_Library library = [] {
        FT_Library made = nullptr;
        FT_Init_FreeType(&made);
        return made;
    }();
    return library;
}

uint32_t NextNumber() {
    static uint32_t last = 0;
    return ++last;
}

constexpr size_t MOST_WORDS = 8000;

}  // namespace

Font::Font(std::string bytes) : faces(std::make_unique<Faces>(std::move(bytes))) {}
Font::~Font() = default;

bool Font::HasCharacter(char32_t c) const {
    return faces->Has(c) || std::any_of(fallbacks.begin(), fallbacks.end(), [c](const auto& f) { return f->faces->Has(c); });
}

Font::Faces::Faces(std::string b) : bytes(std::move(b)), number(NextNumber()) {
    const auto* data = reinterpret_cast<const FT_Byte*>(bytes.data());
    // Neither FreeType nor the blob below copies the data, so `bytes` must stay unchanged for as
    // long as the face and the shaper exist.
    if (FT_New_Memory_Face(Library(), data, static_cast<FT_Long>(bytes.size()), 0, &face) != 0) {
        face = nullptr;
        return;
    }
    isBold = face->style_flags & FT_STYLE_FLAG_BOLD;
    hb_blob_t* blob = hb_blob_create(bytes.data(), static_cast<unsigned>(bytes.size()), HB_MEMORY_MODE_READONLY, nullptr, nullptr);
    hb_face_t* file = hb_face_create(blob, 0);
    shaper = hb_font_create(file);  // measures in the font's own units
    // The shaper holds its own reference to the face, and the face one to the blob, so these two
    // can be let go here.
    hb_face_destroy(file);
    hb_blob_destroy(blob);
}

Font::Faces::~Faces() {
    if (shaper) hb_font_destroy(shaper);
    if (face) FT_Done_Face(face);
}

const Font* Font::Faces::BoldOf(const Font& font) const {
    constexpr std::string_view REGULAR = "-Regular";
    // The search happens once, and a failure is remembered too. A path ending in "X-Regular" leads
    // to "X-Bold"; for other paths the result stays null.
    if (!std::exchange(soughtBold, true) && font.Path().ends_with(REGULAR))
        boldFont = Assets::Load<Font>(font.Path().substr(0, font.Path().size() - REGULAR.size()) + "-Bold");
    return boldFont.get();
}

Font::Faces::Choice Font::Faces::Choose(const Font& font, char32_t c, bool bold) const {
    const auto choose = [&](const Font& candidate) -> Choice {
        const Faces& faces = candidate.GetFaces();
        // The regular face decides whether a font has the character. Its bold file is asked after
        // that, and if it lacks the character, the regular letter is thickened.
        if (!faces.Has(c)) return {};
        if (!bold || faces.isBold) return {&faces, false};
        const Font* bolder = faces.BoldOf(candidate);
        return bolder && bolder->GetFaces().Has(c) ? Choice{&bolder->GetFaces(), false} : Choice{&faces, true};
    };
    Choice choice = choose(font);
    // The first fallback that has the character wins; fallbacks of fallbacks are not searched.
    for (size_t i = 0; !choice.face && i < font.fallbacks.size(); ++i) choice = choose(*font.fallbacks[i]);
    return choice.face ? choice : Choice{this, false};  // its sign for "missing"
}

// Letters of one face are placed together, so that pairs are kerned and marks stand over their letters.
SetWord Font::Faces::SetInLetters(const Font& font, std::string_view text, bool bold) const {
    SetWord word;
    const auto place = [&](std::string_view part, const Choice& choice) {
        hb_buffer_t* buffer = hb_buffer_create();
        hb_buffer_add_utf8(buffer, part.data(), static_cast<int>(part.size()), 0, static_cast<int>(part.size()));
        hb_buffer_guess_segment_properties(buffer);
        hb_shape(choice.face->shaper, buffer, nullptr, 0);
        unsigned count = 0;
        const hb_glyph_info_t* glyphs = hb_buffer_get_glyph_infos(buffer, &count);
        const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer, &count);
        // Font units become parts of the font size: an advance of 1024 in a font of 2048 units is
        // 0.5.
        const float unit = 1.f / static_cast<float>(choice.face->face->units_per_EM);
        for (unsigned i = 0; i < count; ++i) {
            // Thickened letters get 1/36 of the font size more room, which is one pixel at size
            // 36.
            const float advance = static_cast<float>(places[i].x_advance) * unit + (choice.thickened ? 1 / 36.f : 0);
            const Vector2 offset = Vector2(places[i].x_offset, places[i].y_offset) * unit;
            // After shaping, `codepoint` is the glyph's index in this face and no longer a
            // character, so it has to be stored together with the face.
            word.letters.push_back({choice.face, glyphs[i].codepoint, choice.thickened, advance, offset});
            word.width += advance;
        }
        hb_buffer_destroy(buffer);
    };
    size_t partStart = 0;
    Choice partChoice{};
    for (size_t at = 0; at < text.size();) {
        const size_t start = at;
        const Choice choice = Choose(font, NextCharacter(text, at), bold);
        // A change of face or of thickening ends the part before this character: when a fallback
        // supplies the middle letter of three, three parts are shaped.
        if (partChoice.face && (choice.face != partChoice.face || choice.thickened != partChoice.thickened)) {
            place(text.substr(partStart, start - partStart), partChoice);
            partStart = start;
        }
        partChoice = choice;
    }
    // The loop places a part when the next one begins, so the last is still open here. Empty text
    // has none and gives a word of width 0.
    if (partChoice.face) place(text.substr(partStart), partChoice);
    return word;
}

const SetWord& Font::Faces::Word(const Font& font, std::string_view text, bool bold) {
    // A face that is bold itself looks the same either way, so both requests share one cache
    // entry.
    bold |= isBold;
    const auto known = words[bold].find(text);
    if (known != words[bold].end()) return known->second;
    return words[bold].emplace(text, SetInLetters(font, text, bold)).first->second;
}

void Font::Faces::ForgetOldWords(const Font& font) {
    // Cached letters point to the faces chosen for them, so other fallbacks make them outdated.
    // The limit is tested here and not in Word, so the cache can grow past it between calls.
    // Clearing ends the references that Word returned, so none may be in use at this point.
    if (words[0].size() + words[1].size() < MOST_WORDS && fallbacksOfWords == font.fallbacks) return;
    fallbacksOfWords = font.fallbacks;
    for (auto& known : words) known.clear();
}

}  // namespace engine

REFLECT_ENUM(engine::TextAnchor, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter,
             LowerRight)
