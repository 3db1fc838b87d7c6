/*
 * Looks over a view that is laid out and lists what a player would find broken: texts that don't
 * fit or can't be read, buttons that are small or covered, pictures out of shape, things off the
 * screen and lists without content. Finder walks the tree once and notes what is seen as pieces,
 * from back to front. It then marks the pieces that are wholly covered, and only after that judges
 * the rest one by one, in pairs and by list. World sizes are divided by the canvas's scale, or the
 * limits multiplied by it, before the two are compared.
 */
#include "tests/game/ViewManager/ScreenFaults.h"

#include <algorithm>
#include <cmath>
#include <optional>

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/L10N/SelectLanguageButton.h"

namespace Kelvane::Orvo {
namespace {

using engine::Rect;
using engine::SceneObject;
using engine::Vector2;

constexpr float READABLE = 14;     // units: the height of letters that can be read on a phone
constexpr float FINGER = 44;       // units: the least side of what is touched
// Used as it is within a label's own layout, and times `unit` for places on the screen.
constexpr float TOLERANCE = 2.5f;  // units
constexpr float SHELF = 150;       // units: an empty list that is smaller is just a bare shelf
// What players write, or what stands for one thing in all languages.
constexpr std::string_view WRITTEN_BY_PLAYERS[]{"playerName",    "playerNameLabel", "txtCorpName", "txtCorpDescription",
                                                "txtChatSender", "txtChatMessage",  "playerId",    "version"};

// Rectangles that don't meet give one of no size, not of negative size: 0 to 10 and 20 to 30 give
// 20 to 20.
Rect Common(const Rect& a, const Rect& b) {
    const Vector2 min = glm::max(a.Min(), b.Min());
    return Rect::FromCorners(min, glm::max(glm::min(a.Max(), b.Max()), min));
}
Rect Grown(const Rect& r, float by) { return Rect::FromCorners(r.Min() - by, r.Max() + by); }
// Edges that touch still count as inside.
bool Holds(const Rect& outer, const Rect& inner) {
    return inner.Min().x >= outer.Min().x && inner.Min().y >= outer.Min().y && inner.Max().x <= outer.Max().x &&
           inner.Max().y <= outer.Max().y;
}
// An object counts as below itself, and the callers rely on that.
bool IsBelow(const SceneObject& object, const SceneObject& above) {
    for (const SceneObject* o = &object; o; o = o->Parent())
        if (o == &above) return true;
    return false;
}

// One thing that is seen, in the order in which they lie on each other.
struct Piece {
    // Filled in by `add` in Visit, together with alpha, window and the first two flags.
    const SceneObject* object;
    Rect box;  // on the screen; of a text: its letters
    // Visit sets just one of label, button and image, so an object with a picture and a button
    // gives two pieces.
    const engine::Label* label = nullptr;
    const engine::Selectable* button = nullptr;
    const engine::Image* image = nullptr;
    // The product of the groups around it. The alpha of its own colour is not in it and has to be
    // multiplied in.
    float alpha = 1;
    std::optional<Rect> window;  // of a list or a mask around it
    // Set for what lies in a mask within a scroll view. The player can move it, so being cut off
    // or half covered is no fault there.
    bool isInList = false;
    bool isTurned = false;  // then its box is larger than what is seen of it
    bool isHidden = false;
};

// Serves for one Find, which moves the faults out. It keeps references to the measure and the
// view, so both have to outlive it.
class Finder {
public:
    // The nearest canvas at or above the view gives the scale. Without one a unit of the layout is
    // taken as one of the world.
    Finder(const ScreenMeasure& measure, const SceneObject& view) : measure(measure), view(view) {
        for (const SceneObject* o = &view; o; o = o->Parent())
            if (const auto* const canvas = o->Get<engine::Canvas>()) {
                unit = canvas->ScaleFactor();
                break;
            }
    }
    std::vector<ScreenFault> Find() {
        Visit(view, 1, std::nullopt, false);
        // All hiding comes before any judging, since the judges of pairs, colours and lists skip
        // hidden pieces wherever they lie.
        for (size_t i = 0; i < pieces.size(); ++i) HideWhatLiesBelow(i);
        for (const Piece& piece : pieces) {
            if (piece.isHidden) continue;
            if (piece.label) JudgeText(piece);
            if (piece.button) JudgeButton(piece);
            if (piece.image) JudgePicture(piece);
            if (piece.label || piece.button) JudgePlace(piece);
        }
        // What follows the park moves about with it, so overlaps are not judged there, and
        // JudgePlace does not ask it to stay on the screen.
        if (!measure.followsPark) JudgeNeighbours();
        JudgeLists();
        // std::unique drops only equal neighbours, so the faults have to be sorted first. Rows of
        // a list with equal names and equal faults become one entry.
        std::sort(faults.begin(), faults.end());
        faults.erase(std::unique(faults.begin(), faults.end()), faults.end());
        // A member is not moved by a plain return, it would be copied.
        return std::move(faults);
    }

private:
    // ---- What there is
    void Visit(const SceneObject& object, float alpha, std::optional<Rect> window, bool isInList) {
        // Alpha, window and isInList are copies, so what is changed here holds for this object and
        // its children but not for its siblings. Each return below leaves out the whole branch.
        const engine::RectTransform* const rect = object.Rect();
        if (!object.IsActive() || !rect) return;
        if (const auto* const group = object.Get<engine::CanvasGroup>(); group && group->IsEnabled()) alpha *= group->Alpha();
        if (const auto* const canvas = object.Get<engine::Canvas>(); canvas && !canvas->IsEnabled()) return;
        // Nearly clear or shrunk to almost nothing is not seen. Two groups of 0.2 within each
        // other give 0.04 and are left out.
        if (alpha < 0.05f || object.WorldScale().x < 0.05f * unit) return;
        const Rect box = rect->WorldRect();
        const auto add = [&](Piece piece) {
            piece.object = &object;
            piece.alpha = alpha;
            piece.window = window;
            piece.isInList = isInList;
            // Where the object's own x axis points in the world. Rising more than one in five,
            // about 11 degrees, counts as turned; half a turn does not, since the box stays the
            // same.
            const Vector2 way(object.PointToWorld({1, 0, 0}) - object.PointToWorld({0, 0, 0}));
            piece.isTurned = std::abs(way.y) > 0.2f * std::abs(way.x);
            // What lies wholly outside its mask is not seen and never becomes a piece.
            if (!window || window->Overlaps(piece.box)) pieces.push_back(piece);
        };
        for (const auto& component : object.Components()) {
            if (!component->IsEnabled()) continue;
            if (const auto* const label = dynamic_cast<const engine::Label*>(component.get());
                label && alpha * label->GetColor().a > 0.05f) {
                // A text takes the box of its letters and not of its field, so a wide field with a
                // short word does not seem to run into its neighbours.
                if (const auto letters = Letters(*label)) add({.object = {}, .box = *letters, .label = label});
            } else if (const auto* const image = dynamic_cast<const engine::Image*>(component.get());
                       image && image->GetColor().a * alpha > 0.05f)
                add({.object = {}, .box = box, .image = image});
            else if (const auto* const button = dynamic_cast<const engine::Selectable*>(component.get());
                     button && button->IsInteractable())
                add({.object = {}, .box = box, .button = button});
        }
        JudgeRoom(object, *rect);
        // The mask cuts the children and not the object itself, so the window is narrowed only
        // after the object's own pieces are noted. Masks within masks leave what they have in
        // common.
        if (object.Get<engine::RectMask>()) {
            window = window ? Common(*window, box) : box;
            isInList |= object.GetAbove<engine::ScrollView>() != nullptr;
        }
        // Children come after their parent and later siblings after earlier ones, which gives
        // `pieces` its order from back to front.
        for (const SceneObject* const child : object.Children()) Visit(*child, alpha, window, isInList);
    }

    // What a row or a column holds, and has no room for.
    void JudgeRoom(const SceneObject& object, const engine::RectTransform& rect) {
        // Judges only what a parent with a layout has placed. The view itself, objects that opt
        // out of the layout and those with fewer than two components and children together are
        // passed over.
        const engine::RectTransform* const parent = rect.ParentRect();
        if (&object == &view || object.Components().size() + object.ChildCount() < 2 || !parent || !parent->GetParts().layout ||
            rect.GetParts().ignoresLayout)
            return;
        const Rect inner = rect.WorldRect(), outer = parent->WorldRect();
        // The larger overhang of the two sides, negative where there is room left. A row from 0 to
        // 100 and a child from 20 to 110 give max(-20, 10), so 10 at a unit of 1.
        const float wide = std::max(outer.x - inner.x, inner.Max().x - outer.Max().x) / unit,
                    high = std::max(outer.y - inner.y, inner.Max().y - outer.Max().y) / unit;
        if (std::max(wide, high) > 4)
            faults.push_back({NameOf(object), "sticks out of what holds it by " + Round(wide) + " x " + Round(high)});
    }

    // Repeats the label's own settings, so that the text is measured as it is drawn. A label
    // without a font takes the theme's.
    static engine::TextStyle StyleOf(const engine::Label& label) {
        engine::TextStyle style;
        style.font = label.GetFont() ? label.GetFont() : engine::Theme::Current().LoadFont();
        style.size = label.FontSize();
        style.bold = label.IsBold();
        style.anchor = label.Alignment();
        style.wraps = label.Wraps();
        style.rich = dynamic_cast<const engine::RichText*>(&label);
        style.shrinksTo = label.SmallestFontSize();
        if (label.Outline() > 0) style.blankWidth = 1.6f;
        return style;
    }
    // Where the letters really stand; none for a text of blanks.
    std::optional<Rect> Letters(const engine::Label& label) const {
        const auto& rect = *label.Rect();
        const Rect box = rect.GetRect(), world = rect.WorldRect();
        if (label.GetText().empty()) return std::nullopt;
        // Starts the wrong way round. If no run has corners, min stays above max, and the text has
        // no letters.
        Vector2 min(1e9f), max(-1e9f);
        for (const auto& run : engine::LayOutText(label.GetText(), StyleOf(label), box.Size()).runs)
            for (const auto& corner : run.corners) min = glm::min(min, corner.position), max = glm::max(max, corner.position);
        if (min.x > max.x) return std::nullopt;
        // Corners are counted from the corner of the field in its own units, and this takes them
        // to the world. A field without area can't be divided by, so the canvas's scale stands in.
        const Vector2 scale = box.width > 0 && box.height > 0 ? world.Size() / box.Size() : Vector2(unit);
        return Rect::FromCorners(world.Min() + min * scale, world.Min() + max * scale);
    }

    // What is covered as a whole by the ground of something in front of it is not meant to be seen.
    void HideWhatLiesBelow(size_t index) {
        const Piece& ground = pieces[index];
        // Only something nearly solid can hide what is behind it, counting both the groups around
        // it and its own colour.
        if (!ground.image || ground.alpha * ground.image->GetColor().a < 0.9f) return;
        const auto& picture = ground.image->GetPicture();
        // A picture without borders has to be solid itself, since an icon with clear corners lets
        // things show through. A plain colour or a picture with borders is taken as solid.
        if (picture && picture->border == engine::Vector4(0) && !FillsItself(*picture)) return;
        for (size_t i = 0; i < index; ++i) {
            Piece& piece = pieces[i];
            // A ground that belongs to the piece's object, such as the picture on a button, does
            // not hide it. The box is grown by 1 so that rounding at the edges does not matter.
            if (!piece.isHidden && !IsBelow(*ground.object, *piece.object) && Holds(Grown(Seen(ground), 1), Seen(piece)))
                piece.isHidden = true;
        }
    }
    static bool FillsItself(const engine::Picture& picture) {
        // Looks at the four corners and the middle only, so round corners are enough to make it
        // false.
        const int w = picture.Width() - 1, h = picture.Height() - 1;
        return std::min({picture.Pixel(0, 0).a, picture.Pixel(w, 0).a, picture.Pixel(0, h).a, picture.Pixel(w, h).a,
                         picture.Pixel(w / 2, h / 2).a}) > 0.9f;
    }
    static Rect Seen(const Piece& piece) {
        Rect box = piece.box;
        // Taken as filling from the left: at 0.5 a box 200 wide is seen for its first 100.
        if (piece.image) box.width *= piece.image->FillAmount();  // a gauge
        return piece.window ? Common(*piece.window, box) : box;
    }

    // ---- Texts
    void JudgeText(const Piece& piece) {
        const engine::Label& label = *piece.label;
        const std::string& text = label.GetText();
        const Vector2 room = label.Rect()->GetRect().Size();
        const engine::TextStyle style = StyleOf(label);
        // Laid out in the label's own units, so its size can be compared with the room directly.
        const engine::TextLayout set = engine::LayOutText(text, style, room);
        // What is typed scrolls within its field, so its size and its line breaks are not judged.
        const bool isTyped = label.Host().GetAbove<engine::InputField>() != nullptr;
        // How large the label's units are in those of the canvas. A room of 200 that is 300 wide
        // in the world at a unit of 3 gives 0.5, so letters of size 24 count as 12 and are too
        // small.
        const float scale = room.x > 0 ? label.Rect()->WorldRect().width / room.x / unit : 1;
        if (!isTyped && (room.x <= 1 || room.y <= 1))
            Say(piece, "has no room for \"" + text + "\"");
        else if (!isTyped && set.size.x > room.x + TOLERANCE)
            Say(piece, "is " + Round(set.size.x - room.x) + " too wide: \"" + text + "\"");
        else if (!isTyped && set.size.y > room.y * 1.15f + TOLERANCE)
            Say(piece, "is " + Round(set.size.y - room.y) + " too high: \"" + text + "\"");
        // Takes the size after shrinking, since a text may fit only because it has become too
        // small to read.
        if (set.fontSize * scale < READABLE - 0.01f) Say(piece, "is hard to read at " + Round(set.fontSize * scale) + ": \"" + text + "\"");
        if (style.wraps && !isTyped) JudgeWords(piece, style, set.fontSize, room.x);
        JudgeLanguage(piece, text, *style.font);
        JudgeSeason(piece, text);
        JudgeColor(piece);
    }
    // Also gets the path of a picture from JudgePicture, so a sign is looked for in both texts and
    // file names.
    void JudgeSeason(const Piece& piece, std::string_view shown) {
        for (const std::string& sign : measure.signsOfOtherSeasons)
            if (shown.find(sign) != shown.npos) Say(piece, "is of another season: " + std::string(shown));
    }
    // How bright a colour looks to the eye, from 0.05 for black to 1.05 for white. The 0.05 keeps
    // the ratio in JudgeColor finite against black.
    static float Light(const engine::Color& c) {
        return 0.05f + 0.2126f * std::pow(c.r, 2.2f) + 0.7152f * std::pow(c.g, 2.2f) + 0.0722f * std::pow(c.b, 2.2f);
    }
    // Letters as light as what they stand on.
    void JudgeColor(const Piece& piece) {
        // An outline sets the letters off by itself, and faint letters are not judged.
        if (piece.label->Outline() > 0 || piece.label->GetColor().a < 0.5f) return;
        engine::Color below(0, 0, 0, 0);
        // Walks back from the piece to the first one, so the piece has to be an element of
        // `pieces` and not a copy. It stops when the grounds found so far are nearly solid.
        for (const Piece* ground = &piece; ground-- != pieces.data() && below.a < 0.9f;)
            if (ground->image && !ground->isHidden && Holds(Grown(Seen(*ground), 2), Seen(piece))) {
                const engine::Color color = ColorAt(*ground, piece.box.Center());
                // Mixed from front to back: each ground adds only what those before it let
                // through. One of 0.5 over a solid one gives them half each.
                const float share = color.a * (1 - below.a);
                below = {below.r + color.r * share, below.g + color.g * share, below.b + color.b * share, below.a + share};
            }
        if (below.a < 0.9f) return;  // the park is seen behind it
        const float light = Light(piece.label->GetColor()), ground = Light(below);
        // White letters have 1.05. On a ground of 0.7 the ratio is 1.5, which is too little; on
        // one of 0.5 it is 2.1 and passes.
        if (std::max(light, ground) < 1.7f * std::min(light, ground))
            Say(piece, "hardly differs from what it stands on: \"" + piece.label->GetText() + "\"");
    }
    static engine::Color ColorAt(const Piece& piece, Vector2 place) {
        const auto& picture = piece.image->GetPicture();
        const engine::Color tint = piece.image->GetColor().WithAlpha(piece.image->GetColor().a * piece.alpha);
        if (!picture) return tint;
        // A picture with borders is stretched unevenly, so its middle pixel stands for the whole
        // ground.
        const bool stretches = picture->border != engine::Vector4(0);
        const Vector2 share = stretches ? Vector2(0.5f) : glm::clamp((place - piece.box.Min()) / piece.box.Size(), Vector2(0), Vector2(1));
        // Rows of a picture count from the top while the world's y grows upwards, so y is turned
        // round.
        return tint * picture->Pixel(engine::ToInteger(share.x * static_cast<float>(picture->Width() - 1)),
                                     engine::ToInteger((1 - share.y) * static_cast<float>(picture->Height() - 1)));
    }
    // A word wider than its field is broken anywhere.
    void JudgeWords(const Piece& piece, engine::TextStyle style, float size, float room) {
        // Measured at the size the whole text ended up with. Shrinking is switched off, or a long
        // word could seem to fit by getting smaller.
        style.size = size;
        style.shrinksTo = 0;
        for (const std::string& line : engine::Split(piece.label->GetText(), "\n"))
            for (const std::string& word : engine::Split(line, " "))
                if (IsLatin(word) && engine::MeasureText(word, style).x > room + 1) Say(piece, "breaks within \"" + word + "\"");
    }
    static bool IsLatin(std::string_view text) {
        // In UTF-8 a byte of 0xE3 or more begins a character from U+3000 on, such as kana or
        // Chinese. Greek, Cyrillic, dashes and bullets stay below it and pass as Latin here.
        return std::ranges::none_of(text, [](char c) { return static_cast<unsigned char>(c) >= 0xE3; });  // letters of three bytes and more
    }
    void JudgeLanguage(const Piece& piece, const std::string& text, const engine::Font& font) {
        // Signs of a text that was not looked up, or of a place for a value that was not filled.
        if (text.starts_with('@') || text.find("__") != text.npos || text.find("{0") != text.npos)
            Say(piece, "shows the key \"" + text + "\"");
        // Blanks and the zero-width space need no letter in the font. One missing character is
        // enough to report the text, and the language is then not judged further.
        for (const char16_t c : engine::ToUtf16(text))
            if (c > ' ' && c != 0x200B && !font.HasCharacter(c)) return Say(piece, "has no letter for a character of \"" + text + "\"");
        if (!measure.knowsNoLatin || !IsLatin(text) || std::ranges::count(WRITTEN_BY_PLAYERS, piece.object->Name()) > 0) return;
        if (piece.object->GetAbove<engine::InputField>() || piece.object->GetAbove<SelectLanguageButton>()) return;
        int letters = 0;
        bool isInTag = false;
        for (const char c : text) {
            if (c == '<') isInTag = true;
            // Counts small letters in a row, and anything else starts again from 0. "km" and "VIP"
            // pass, but "Open" has three and is reported. Tags are skipped, as their names are
            // Latin in each language.
            letters = !isInTag && std::islower(static_cast<unsigned char>(c)) ? letters + 1 : 0;
            if (c == '>') isInTag = false;
            if (letters >= 3) return Say(piece, "is in another language: \"" + text + "\"");
        }
    }

    // ---- Buttons
    void JudgeButton(const Piece& piece) {
        const Vector2 size = piece.box.Size() / unit;
        // The shorter side counts, with half a unit for rounding, so 43.5 still passes. Input
        // fields may be lower.
        if (std::min(size.x, size.y) < FINGER - 0.5f && !dynamic_cast<const engine::InputField*>(piece.button))
            Say(piece, "is too small for a finger: " + Round(size.x) + " x " + Round(size.y));
        const Rect seen = Common(Seen(piece), measure.safeArea);
        if (piece.isInList || (IsClear(*piece.object) && piece.object->ChildCount() == 0))
            return;  // it is moved, or what lies on it takes its share
        // Too little of it is on the screen to have a middle that could be tapped.
        if (seen.width < 4 || seen.height < 4) return;
        // The first hit decides, since each way through the loop returns. No hit at all is no
        // fault here.
        for (const engine::Canvas::Hit& hit : engine::Canvas::HitsAt(seen.Center())) {
            if (IsBelow(hit.rect->Host(), *piece.object)) return;
            if (!IsBelow(hit.rect->Host(), view)) return;                   // another screen lies over it
            if (NameOf(hit.rect->Host()) == NameOf(*piece.object)) return;  // guests' thoughts pass before one another
            return Say(piece, "can't be touched in its middle, where " + NameOf(hit.rect->Host()) + " lies");
        }
    }

    // ---- Pictures
    void JudgePicture(const Piece& piece) {
        const engine::Image& image = *piece.image;
        const Vector2 size = piece.box.Size() / unit;
        if (image.GetPicture()) JudgeSeason(piece, image.GetPicture()->Path());
        // An image without a picture is drawn as a plain area, and untinted white is taken for one
        // that was forgotten. A mask needs its image only for the shape.
        if (!image.GetPicture() && image.GetColor() == engine::Color::WHITE && std::min(size.x, size.y) > 12 &&
            !piece.object->Get<engine::Mask>())
            return Say(piece, "is a white area without a picture");
        // Only a picture that is stretched to its box can lose its shape. Small ones are left out,
        // where a unit or two makes a large share.
        if (!image.GetPicture() || image.KeepsAspect() || image.Crops() || image.GetPicture()->border != engine::Vector4(0) ||
            std::min(size.x, size.y) < 20)
            return;
        const engine::Picture& picture = *image.GetPicture();
        if (picture.Path().ends_with("Rays") || picture.Path().ends_with("Glow")) return;  // they shine as far as there is room
        // The box's ratio of sides over the picture's. A square picture in a box of 120 x 100
        // gives 1.2 and is reported as 120 % as wide; up to 8 % is let pass.
        const float stretch = size.x / size.y * static_cast<float>(picture.Height()) / static_cast<float>(picture.Width());
        if (stretch > 1.08f || stretch < 0.92f) Say(piece, "shows its picture out of shape, " + Round(stretch * 100) + " % as wide");
    }

    // ---- All together
    void JudgePlace(const Piece& piece) {
        const char* const kind = piece.label ? "the text " : "the button ";
        const float slack = TOLERANCE * unit;
        // Within a mask the mask's edge counts and not the screen's, so this branch returns either
        // way once something is cut.
        if (piece.window && !Holds(Grown(*piece.window, slack), piece.box)) {
            if (!piece.isInList && !piece.object->GetAbove<engine::InputField>()) Say(piece, kind + std::string("is cut off"));
            return;
        }
        if (measure.followsPark || piece.isInList || (piece.button && IsClear(*piece.object))) return;
        if (!Holds(Grown(measure.safeArea, slack), piece.box))
            Say(piece, kind + std::string("leaves the screen") + (piece.label ? ": \"" + piece.label->GetText() + "\"" : ""));
    }
    // The nearest control at or above the piece, or null. Two pieces with the same one are parts
    // of one button.
    static const SceneObject* ButtonOf(const Piece& piece) {
        for (const SceneObject* o = piece.object; o; o = o->Parent())
            if (o->Get<engine::Selectable>()) return o;
        return nullptr;
    }
    void JudgeNeighbours() {
        // The second index is larger, so each pair comes once and the second piece is the one in
        // front.
        for (size_t i = 0; i < pieces.size(); ++i)
            for (size_t j = i + 1; j < pieces.size(); ++j) JudgePair(pieces[i], pieces[j]);
    }
    void JudgePair(const Piece& below, const Piece& above) {
        // A picture behind something is just its ground. A turned piece has a box with empty
        // corners, which would overlap where nothing is seen.
        if (below.isHidden || above.isHidden || below.isTurned || above.isTurned || below.object == above.object || below.image) return;
        const Rect common = Common(Seen(below), Seen(above));
        const float slack = TOLERANCE * unit;
        if (common.width <= slack || common.height <= slack) return;
        if (below.isInList && !above.isInList) return;  // the player moves it
        // A picture in front matters only to a text. Buttons covered by one are found by the touch
        // in JudgeButton.
        if (above.image) {
            if (below.label && !IsBelow(*below.object, *above.object) && Covers(above, common, below.box))
                Say(below, "is covered by " + NameOf(*above.object) + ": \"" + below.label->GetText() + "\"");
            return;
        }
        if (below.label && above.label)
            return Say(below, "\"" + below.label->GetText() + "\" runs into \"" + above.label->GetText() + "\"");
        if (ButtonOf(below) == ButtonOf(above) || (below.button && IsClear(*below.object))) return;  // the whole area below is one button
        // Less than a fifth of the lower button is its edge, where a badge or a label may lie: 10
        // x 40 on a button of 100 x 40 is a tenth and passes.
        const bool isOnItsEdge = below.button && common.width * common.height < 0.2f * below.box.width * below.box.height;
        if (below.button && above.button) {
            if (!IsBelow(*above.object, *below.object) && !isOnItsEdge) Say(below, "lies partly below the button " + NameOf(*above.object));
        } else if (below.button && above.label) {
            if (!IsBelow(*above.object, *below.object) && !isOnItsEdge)
                Say(below, "lies below the text \"" + above.label->GetText() + "\"");
        } else if (below.label && above.button && !IsBelow(*below.object, *above.object) && !IsClear(*above.object))
            Say(below, "\"" + below.label->GetText() + "\" lies below the button " + NameOf(*above.object));
    }
    // Without an image, or with one that can't be seen, a control is only an area for touches, and
    // nothing seems to overlap it.
    static bool IsClear(const SceneObject& object) {
        const auto* const image = object.Get<engine::Image>();
        return !image || image->GetColor().a < 0.1f;
    }
    // Whether the picture really hides some of it: its corners may be clear.
    bool Covers(const Piece& piece, const Rect& common, const Rect& text) const {
        const engine::Image& image = *piece.image;
        // A picture that is half clear, or that touches less than 3 % of the letters' area, leaves
        // the text readable.
        if (piece.alpha * image.GetColor().a < 0.85f || common.width * common.height < 0.03f * text.width * text.height) return false;
        // A thin bar within the height of the letters strikes them out on purpose and does not
        // cover them.
        const bool isCrossedOut = common.height < text.height / 4 && common.y > text.y && common.Max().y < text.Max().y;
        if (isCrossedOut) return false;
        const auto& picture = image.GetPicture();
        if (!picture || picture->border != engine::Vector4(0)) return true;
        Vector2 size = piece.box.Size();
        // Such a picture is smaller than its box and centred in it. One of 100 x 100 in a box of
        // 300 x 100 covers just the middle third.
        if (image.KeepsAspect()) {
            const Vector2 pixels(picture->Width(), picture->Height());
            size = pixels * std::min(size.x / pixels.x, size.y / pixels.y);
        }
        const Rect shown = Rect::FromCorners(piece.box.Center() - size * 0.5f, piece.box.Center() + size * 0.5f);
        int solid = 0;
        // Looks at 25 points, the centres of a grid of 5 x 5 over the common area: i % 5 is the
        // column and i / 5 the row.
        for (int i = 0; i < 25; ++i) {
            const Vector2 at =
                common.Min() + common.Size() * Vector2(static_cast<float>(i % 5) + 0.5f, static_cast<float>(i / 5) + 0.5f) / 5.f;
            const Vector2 share = (at - shown.Min()) / shown.Size();
            // Points beside the picture hide nothing. A share of 1 is left out as well, since it
            // would lead past the last column.
            if (std::min(share.x, share.y) < 0 || std::max(share.x, share.y) >= 1) continue;
            solid += picture
                         ->Pixel(engine::ToInteger(share.x * static_cast<float>(picture->Width())),
                                 engine::ToInteger((1 - share.y) * static_cast<float>(picture->Height() - 1)))
                         .a > 0.5f;
        }
        // At least 9 of the 25 points, about a third, have to be solid.
        return solid > 8;
    }

    // A word for the whole screen.
    bool IsInTheMiddle(const Piece& piece) const {
        // The distance from the middle as a share of the screen. Up to 0.3 in both directions
        // counts, unless the text is in a list or on a button.
        const Vector2 way = glm::abs(piece.box.Center() - measure.safeArea.Center()) / measure.safeArea.Size();
        return std::max(way.x, way.y) < 0.3f && !piece.isInList && !ButtonOf(piece);
    }
    // A list shows something, or a text in its place.
    void JudgeLists() {
        for (const engine::ScrollView* const list : view.GetAllBelow<engine::ScrollView>()) {
            if (!list->Host().IsActiveInScene()) continue;
            const Rect window = list->Rect()->WorldRect();
            // Content is any text in the list or an image with a picture; a plain colour doesn't
            // count. Outside the list only a text helps, if it stands over the list or in the
            // middle of the screen. The grounds of the list and of the view prove nothing and are
            // left out.
            const bool isEmpty = std::ranges::none_of(pieces, [&](const Piece& piece) {
                return !piece.isHidden && (piece.label || piece.image) && piece.object != &list->Host() && piece.object != &view &&
                       Seen(piece).width > 4 &&
                       (IsBelow(*piece.object, list->Host())
                            ? !piece.image || piece.image->GetPicture() != nullptr
                            : piece.label && (window.Contains(piece.box.Center()) || IsInTheMiddle(piece)));
            });
            if (isEmpty && std::min(window.width, window.height) > SHELF * unit)
                faults.push_back({NameOf(list->Host()), "is an empty list without a word"});
        }
    }

    // ---- Saying it
    static std::string Round(float number) { return engine::ToText(engine::ToInteger(std::round(number))); }
    // The path from the view down to the object, without the view's own name. "Viewport" and
    // "Content" are left out, so "List/Viewport/Content/Row" becomes "List/Row".
    std::string NameOf(const SceneObject& object) const {
        std::string name;
        for (const SceneObject* o = &object; o && o != &view; o = o->Parent())
            if (o->Name() != "Viewport" && o->Name() != "Content") name = o->Name() + (name.empty() ? "" : "/" + name);
        return name.empty() ? "the view" : name;
    }
    void Say(const Piece& piece, std::string what) {
        // A text may have several lines, but a fault has to stay on one.
        std::replace(what.begin(), what.end(), '\n', ' ');
        faults.push_back({NameOf(*piece.object), std::move(what)});
    }

    const ScreenMeasure& measure;
    const SceneObject& view;
    // World units for each unit of the canvas's layout.
    float unit = 1;
    // From back to front. Hiding, colours and pairs all read the order as depth, so it must not be
    // sorted or thinned out.
    std::vector<Piece> pieces;
    std::vector<ScreenFault> faults;
};

}  // namespace

// A new Finder for each call, so nothing is carried over from one view to the next.
std::vector<ScreenFault> ScreenMeasure::Find(const engine::SceneObject& view) const { return Finder(*this, view).Find(); }

}  // namespace Kelvane::Orvo
