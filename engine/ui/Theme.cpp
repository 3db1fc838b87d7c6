/*
 * Reads a theme from text, paints the pictures its shapes describe, and loads its font. Current
 * reads the theme's file on first use unless one was set before; both ways go through Set, which
 * also drops the pictures and the font of the theme before. Pictures are painted when first asked
 * for and then come from the cache in the shared state, where their name is the key.
 */
#include "engine/ui/Theme.h"

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "engine/core/Text.h"
#include "engine/resources/Assets.h"

namespace engine {

// ReadShape and ReadLine look fields up by these names, so they are also the words a theme's text
// may use.
REFLECT(GroundShape, radius, edge, edgeShade, gloss, shadow, rim, rimColor, isSunk)
REFLECT(Theme, font, fallbackFonts, panelColor, panelHeaderColor, insetColor, dimColor, buttonColor, secondButtonColor, warningButtonColor,
        offColor, handleColor, accentColor, textColor, textOnColor, textSize, titleSize, buttonTextSize, smallestTextSize, spacing,
        panelPadding, buttonSize, rowHeight, controlSize)
namespace {

struct State {
    Theme theme;
    bool isChosen = false;  // read from its file, or set
    std::map<std::string, std::shared_ptr<Picture>> pictures;
    std::shared_ptr<Font> font;
};
PerRun<State> state;

// A box in the units of the interface, and how a point lies to it.
struct Box {
    Vector2 min, max;
    float radius;

    float Distance(Vector2 p) const {  // negative inside
        // A radius above half the shorter side would make the corners' circles overlap.
        const float r = std::min({radius, (max.x - min.x) / 2, (max.y - min.y) / 2});
        // Symmetry lets one corner stand for all four; outside is measured from the middle of its
        // circle. In a box from 0 to 10 with radius 2, the point (5, 1) gives (-3, 1) and so a
        // distance of -1, while the corner (0, 0) gives about 0.83, as the rounding cuts it off.
        const Vector2 outside = glm::abs(p - (min + max) * 0.5f) - (max - min) * 0.5f + Vector2(r, r);
        return glm::length(glm::max(outside, Vector2(0, 0))) + std::min(std::max(outside.x, outside.y), 0.f) - r;
    }
    // How much of the pixel around p lies inside.
    float Covers(Vector2 p) const { return std::clamp(0.5f - Distance(p) * DENSITY, 0.f, 1.f); }
    // Covers counts distances in pixels with it, so an edge fades over one pixel, half a unit.
    static constexpr float DENSITY = 2;  // pixels a unit, so that large screens show sharp edges too
};

// A picture that stretches in its middle, around a box with so much room on each side.
template <class ColorAt>
std::shared_ptr<Picture> MakeStretching(const GroundShape& shape, Vector4 outset, const ColorAt& colorAt) {
    constexpr float MIDDLE = 8;
    const float corner = std::ceil(shape.radius), side = 2 * corner + MIDDLE;
    // outset is the room at the left, bottom, right and top. Radius 22 and edge 5 make a box 52
    // wide and 57 high, and the room comes on top of that.
    const Vector2 min(outset.x, outset.y), size = Vector2(side, side + shape.edge) + min + Vector2(outset.z, outset.w);
    const Box box{min, min + Vector2(side, side + shape.edge), shape.radius};
    auto picture = Make<Picture>(CeilToInteger(size.x * Box::DENSITY), CeilToInteger(size.y * Box::DENSITY));
    for (int y = 0; y < picture->Height(); ++y)
        for (int x = 0; x < picture->Width(); ++x) picture->SetPixel(x, y, colorAt(box, (Vector2(x, y) + 0.5f) / Box::DENSITY));
    picture->density = Box::DENSITY;
    picture->outset = outset * Box::DENSITY;
    // Only MIDDLE is left to stretch; room, corners and the edge at the foot keep their size. With
    // radius 22, edge 5 and 14 units of room below, the lower border is 41 units or 82 pixels.
    picture->border = (outset + Vector4(corner, corner + shape.edge, corner, corner)) * Box::DENSITY;
    picture->Apply();
    return picture;
}

std::shared_ptr<Picture> MakeFace(const GroundShape& s) {
    const float drop = s.shadow * 0.4f;  // the light comes from above
    // The shadow is moved down, so the room is too: a shadow of 10 gets 14 below and 6 above.
    return MakeStretching(s, {s.shadow, s.shadow + drop, s.shadow, s.shadow - drop}, [&](const Box& box, Vector2 p) {
        // face leaves out the edge at the foot, and below also leaves out the top 2.5 units of the
        // face. The strip between the two becomes the line along the upper rim.
        const Box face{box.min + Vector2(0, s.edge), box.max, box.radius}, below{face.min, face.max - Vector2(0, 2.5f), box.radius};
        const float foot = std::clamp((face.max.y - p.y) / (face.max.y - face.min.y), 0.f, 1.f);
        const float onFace = face.Covers(p), belowRim = std::min(below.Covers(p), onFace), surface = 1 - s.gloss * foot;
        // Laid over one another from the back: the edge, the face with its line, then the surface,
        // each by its share of the pixel.
        float shade = s.edgeShade + ((s.isSunk ? 0.86f : 1) - s.edgeShade) * onFace;
        shade += ((s.isSunk ? 1 : surface * (s.edge > 0 ? 0.98f : 1)) - shade) * belowRim;  // a light line, or the shade of a sunk one
        const float whole = box.Covers(p);
        // Full under the moved box and gone at a distance of s.shadow. Halfway out it is 0.5,
        // which squared and times 0.3 leaves an alpha of 0.075.
        const float away = s.shadow > 0 ? std::clamp(1 - box.Distance(p + Vector2(0, drop)) / s.shadow, 0.f, 1.f) : 0;
        // The shadow is black and shows only where the box doesn't cover the pixel. Dividing by
        // alpha keeps the colour free of it: half covered over full shadow, alpha is 0.65 and
        // light is shade * 0.5 / 0.65.
        const float alpha = whole + 0.3f * away * away * (1 - whole), light = alpha > 0 ? shade * whole / alpha : 0;
        return Color(light, light, light, alpha);
    });
}

// The line lies outside the box, and a little over its edge, where both are half clear.
std::shared_ptr<Picture> MakeRim(const GroundShape& s) {
    return MakeStretching(s, Vector4(s.rim), [&](const Box& box, Vector2 p) {
        // The radii grow and shrink along with the boxes, so the corners keep the same middles and
        // the line is equally wide all round.
        const Box outer{box.min - s.rim, box.max + s.rim, box.radius + s.rim}, inner{box.min + 0.7f, box.max - 0.7f, box.radius - 0.7f};
        return Color(1, 1, 1, outer.Covers(p) * (1 - inner.Covers(p)));
    });
}

std::shared_ptr<Picture> MakeCheck() {
    constexpr int SIZE = 48;
    auto picture = Make<Picture>(SIZE, SIZE);
    const auto distance = [](Vector2 p, Vector2 a, Vector2 b) {
        // The nearest point of the stroke as a share of its length; the clamp stops at its ends
        // and so rounds them. a and b must differ.
        const float along = std::clamp(glm::dot(p - a, b - a) / glm::dot(b - a, b - a), 0.f, 1.f);
        return glm::length(p - a - (b - a) * along);
    };
    for (int y = 0; y < SIZE; ++y)
        for (int x = 0; x < SIZE; ++x) {
            const Vector2 p(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f);
            const float away = std::min(distance(p, {9, 25}, {19, 13}), distance(p, {19, 13}, {39, 36}));
            // Solid up to 4 pixels from the strokes and clear from 5 on, which leaves a soft edge.
            picture->SetPixel(x, y, {1, 1, 1, std::clamp(5.f - away, 0.f, 1.f)});
        }
    picture->Apply();
    return picture;
}

template <class MakePicture>
std::shared_ptr<Picture> Cached(const std::string& name, MakePicture make) {
    // A new name gives an empty entry, which means not painted yet. make must not reach
    // Theme::Set, as that clears the map this reference points into.
    auto& picture = state->pictures[name];
    if (!picture) picture = make();
    return picture;
}

}  // namespace

const Theme& Theme::Current() {
    // A missing file counts as empty text and leaves the defaults. Set marks them as chosen, so
    // the file isn't tried again.
    if (!state->isChosen) Set(Read(Assets::ReadFile("UI/Theme.txt").value_or("")));
    return state->theme;
}

// "radius=22 edge=5"; what it does not name stays.
static bool ReadShape(std::string_view text, GroundShape& shape) {
    for (const std::string& word : Split(text, " ")) {
        // Without an equals sign the whole word is the name and the value is empty. Words before
        // an unreadable one have already changed the shape.
        const size_t equals = std::min(word.find('='), word.size());
        const Field* const field = TypeOf<GroundShape>().FindField(word.substr(0, equals));
        if (!word.empty() &&
            (!field || !ParseValue(std::string_view(word).substr(std::min(equals + 1, word.size())), *field->codec, field->In(&shape))))
            return false;
    }
    return true;
}

static bool ReadLine(std::string_view name, std::string_view value, Theme& theme) {
    // "color sky" has the kind "color" and the own name "sky". A name without a blank, such as
    // "spacing", leaves own empty and is looked up as a field of the theme.
    const size_t blank = std::min(name.find(' '), name.size());
    const std::string_view kind = name.substr(0, blank);
    const std::string own(Trim(name.substr(blank)));
    if (kind == "color") return !own.empty() && ParseValue(value, codec<Color>, &theme.colors[own]);
    // A second line for the same shape goes on from what the first one set.
    if (kind == "shape") return !own.empty() && ReadShape(value, theme.shapes[own]);
    if (kind == "look") return !own.empty() && (theme.looks[own] = value, true);
    const Field* const field = TypeOf<Theme>().FindField(name);
    return field && ParseValue(value, *field->codec, field->In(&theme));
}

Theme Theme::Read(std::string_view text) {
    Theme theme;
    int number = 0;
    for (const std::string& line : Split(text, "\n")) {
        // Counted before blank lines and remarks are skipped, so that the log names the line's
        // place in the whole text.
        ++number;
        if (Trim(line).empty() || line.starts_with("//")) continue;
        // Only the first equals sign divides the line; those in a shape's value, as in "radius=22
        // edge=5", stay for ReadShape.
        const size_t equals = line.find('=');
        if (equals == line.npos ||
            !ReadLine(Trim(std::string_view(line).substr(0, equals)), Trim(std::string_view(line).substr(equals + 1)), theme))
            LogError("the theme's line " + ToText(number) + " can't be read: " + line);
    }
    return theme;
}

void Theme::Set(Theme theme) {
    state->theme = std::move(theme);
    state->isChosen = true;
    // These were made from the old theme. Whoever still holds one keeps it alive through its
    // shared pointer.
    state->pictures.clear();
    state->font = nullptr;
}

std::optional<Color> Theme::FindColor(std::string_view name) const {
    const size_t slash = std::min(name.find('/'), name.size());
    const std::string own(name.substr(0, slash));
    // What follows the slash is a percentage of the colour's own alpha: "accent/50" halves it.
    // Without a slash it is 100, and an unreadable number means no colour.
    const auto percent = slash < name.size() ? ParseNumber<float>(name.substr(slash + 1)) : 100;
    const auto named = colors.find(own);
    const Field* const field = TypeOf<Theme>().FindField(own + "Color");
    if (!percent || (named == colors.end() && !field)) return std::nullopt;
    // A colour named in the text goes before the field of that name, such as accentColor for
    // "accent". The cast doesn't check, so a reflected field whose name ends in Color must be a
    // Color.
    const Color found = named != colors.end() ? named->second : *static_cast<const Color*>(field->In(this));
    return found.WithAlpha(found.a * *percent / 100);
}

std::shared_ptr<Picture> Theme::ShapePicture(std::string_view shape) const {
    const auto found = shapes.find(shape);
    return found == shapes.end() ? nullptr : Cached(found->first, [&] { return MakeFace(found->second); });
}
std::shared_ptr<Picture> Theme::RimPicture(std::string_view shape) const {
    // The key's ending keeps the rim apart from the face of the same shape. An unknown shape, or
    // one without a rim, gives null.
    const auto found = shapes.find(shape);
    return found == shapes.end() || found->second.rim <= 0 ? nullptr
                                                           : Cached(found->first + " rim", [&] { return MakeRim(found->second); });
}
std::shared_ptr<Picture> Theme::CheckPicture() const { return Cached("check", MakeCheck); }

std::shared_ptr<Font> Theme::LoadFont() const {
    auto& loaded = state->font;
    if (loaded) return loaded;
    loaded = Assets::Load<Font>(font);
    // A font with fallbacks of its own keeps just those. One that failed to load stays null, so
    // the next call tries again.
    if (!loaded || !loaded->fallbacks.empty()) return loaded;
    for (const std::string& fallback : fallbackFonts)
        if (auto other = Assets::Load<Font>(fallback)) loaded->fallbacks.push_back(std::move(other));
    return loaded;
}

std::string Theme::Caption(std::string_view fieldName) {
    // Words that only say what kind of element it is.
    static const std::set<std::string, std::less<>> KINDS{"btn",    "button", "txt",  "text",  "lbl",  "label", "img",    "image", "icon",
                                                          "toggle", "slider", "rect", "field", "view", "group", "parent", "input", "ui"};
    std::vector<std::string> words;
    bool startsWord = true;
    for (size_t i = 0; i < fieldName.size(); ++i) {
        const char c = fieldName[i];
        if (c == '_' || c == ' ' || c == '*') {
            startsWord = true;
            continue;
        }
        // A capital after a capital starts no new word, so "shopUI" becomes "shop" and "UI", not
        // "U" and "I".
        const bool isCapital = c >= 'A' && c <= 'Z', followsCapital = i > 0 && fieldName[i - 1] >= 'A' && fieldName[i - 1] <= 'Z';
        if (startsWord || (isCapital && !followsCapital)) words.emplace_back();
        words.back() += c;
        startsWord = false;
    }
    std::vector<std::string> said;
    for (std::string& word : words) {
        const bool says = !KINDS.contains(ToLower(word));
        word[0] = ToUpper(std::string_view(word).substr(0, 1))[0];
        if (says) said.push_back(word);
    }
    // "btnBuyTicket" becomes "Buy Ticket". If nothing but kinds is left, as in "iconButton", all
    // words are kept rather than giving an empty caption.
    return Join(said.empty() ? words : said, " ");
}

}  // namespace engine
