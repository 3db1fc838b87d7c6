// Sets texts in lines.
#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "engine/render/LetterPages.h"

namespace engine {
namespace {

PerRun<LetterPages> pages;

// Shares of the font's size.
constexpr float LINE_HEIGHT = 1.2f, BASELINE = 0.27f;  // above the line's lower edge
// Widths are divided by the size and multiplied again, so rounding alone could push the last word
// onto a new line.
constexpr float TOLERANCE = 0.01f;                     // a text fits into the size that it measured

// Sizes are relative, so shrinking the whole text leaves the pieces valid: a share of 1.5 is 30 in
// a text of 20 and 15 in one of 10.
struct Look {
    float size;  // share of the text's
    bool bold, italic;
    uint32_t color;
    bool operator==(const Look&) const = default;
};

// Letters that stay together on a line, or the blanks between them.
struct Piece {
    enum Kind { Letters, Blank, LineEnd } kind;
    Look look;
    bool mayBreakBefore;
    std::string text;
    const SetWord* word;
    float stretch = 1;
    // Needs `word`, which Cut fills in only once a piece's text is complete.
    float Width() const { return word->width * look.size * stretch; }
};

// `end` is one past the last piece. A LineEnd piece lies between two lines and belongs to neither.
struct Line {
    size_t first, end;  // pieces
    float width, height;
};

// ---- Where lines may break

bool IsEastAsian(char32_t c) {  // Chinese and Japanese; Korean is written with blanks
    return (c >= 0x2E80 && c <= 0x312F) || (c >= 0x3190 && c <= 0x9FFF) || (c >= 0xF900 && c <= 0xFAFF) || (c >= 0xFF01 && c <= 0xFF9F) ||
           (c >= 0x20000 && c <= 0x3FFFF);
}
bool MayNotBeginLine(char32_t c) {
    return std::u32string_view(
               U"、。，．・：；？！゛゜ヽヾゝゞ々ー’”）〕］｝〉》」』】〙〗〟｠»ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ%％,.:;?!)]}"
               U"…‥～")
               .find(c) != std::u32string_view::npos;
}
bool MayNotEndLine(char32_t c) {
    return std::u32string_view(U"‘“（〔［｛〈《「『【〘〖〝｟«([{$¥￥#").find(c) != std::u32string_view::npos;
}
// The bans come first, so 「 holds on to what follows and 。 to what precedes, even among characters
// that otherwise part anywhere. A hyphen lets go of a letter: "well-known" may part behind it.
bool MayBreakBetween(char32_t a, char32_t b) {
    if (MayNotEndLine(a) || MayNotBeginLine(b)) return false;
    return IsEastAsian(a) || IsEastAsian(b) || (a == U'-' && IsLetter(b));
}
// One that stands on the letter before it. More of them on one would reach into other lines.
bool IsAccent(char32_t c) { return (c >= 0x300 && c <= 0x36F) || (c >= 0x1AB0 && c <= 0x1AFF) || (c >= 0x1DC0 && c <= 0x1DFF); }
constexpr int MOST_ACCENTS = 2;
// No-break, narrow no-break and figure spaces. Cut treats them as letters, so no line ends there.
bool KeepsWordsTogether(char32_t c) { return c == 0xA0 || c == 0x202F || c == 0x2007; }

// ---- From the text to its pieces

// Follows the marks of rich texts: what they say holds until their end mark.
class Marks {
public:
    // The first entry is the text's own look. End never removes it, so Current has something to
    // return at all times.
    Marks(const TextStyle& s, const Look& look) : style(s), looks{{"", look}} {}
    const Look& Current() const { return looks.back().second; }

    // Takes the mark at `at` and moves behind it; false for what is none, which is shown as it stands.
    bool Take(std::string_view text, size_t& at) {
        // For <color="red"> the name is color and the value red, without its quotes; </color>
        // gives the same name with `ends` set.
        const size_t end = text.find('>', at);
        if (text[at] != '<' || end == text.npos) return false;
        std::string_view mark = text.substr(at + 1, end - at - 1);
        const bool ends = mark.starts_with('/');
        if (ends) mark.remove_prefix(1);
        const size_t sign = mark.find('=');
        const std::string_view name = mark.substr(0, sign);
        std::string_view value = sign == mark.npos ? std::string_view() : mark.substr(sign + 1);
        if (value.size() >= 2 && value.front() == '"' && value.back() == '"') value = value.substr(1, value.size() - 2);
        // Leaves before `at` moves, so the caller goes on to show the "<" as a character.
        if (name != "b" && name != "i" && name != "color" && name != "size") return false;
        at = end + 1;
        if (ends)
            End(name);
        else
            Begin(name, value);
        return true;
    }

private:
    void Begin(std::string_view name, std::string_view value) {
        Look look = Current();
        if (name == "b") look.bold = true;
        if (name == "i") look.italic = true;
        if (name == "size") {
            // A mark of 30 at 2 pixels per unit in a text of size 40 gives 60 / 40 = 1.5.
            // Unreadable, zero and negative sizes change nothing.
            const float size = ParseNumber<float>(value).value_or(0) * style.pixelsPerUnit;
            if (size > 0) look.size = std::min(size / style.size, 16.f);
        }
        // The text's own alpha still counts, so marked words fade along with the rest.
        if (name == "color")
            if (const auto color = ParseColor(value)) look.color = PackColor(color->WithAlpha(color->a * style.color.a));
        // Added even if the value could not be read, so that the end mark finds this entry and not
        // one further out.
        looks.emplace_back(name, look);
    }
    // Marks may be ended out of order: those begun later go on.
    void End(std::string_view name) {
        // Looks for the latest mark of that name; an end mark without a beginning has no effect.
        size_t i = looks.size();
        while (i > 1 && looks[i - 1].first != name) --i;
        if (i <= 1) return;
        // In <b><i></b> the entry of i had copied bold from b and now gets back what held before
        // b. With a second <b> around it, bold remains.
        for (size_t later = i; later < looks.size(); ++later) {
            Look& look = looks[later].second;
            const Look& before = looks[i - 2].second;
            if (name == "b") look.bold = before.bold;
            if (name == "i") look.italic = before.italic;
            if (name == "size" && looks[later].first != "size") look.size = before.size;
            if (name == "color" && looks[later].first != "color") look.color = before.color;
        }
        looks.erase(looks.begin() + static_cast<ptrdiff_t>(i) - 1);
    }

    const TextStyle& style;
    std::vector<std::pair<std::string, Look>> looks;
};

// Starts a new piece wherever the kind or look changes or a line may break, so that BreakLines
// needs nothing but widths and flags.
std::vector<Piece> Cut(std::string_view text, const TextStyle& style) {
    std::vector<Piece> pieces;
    Marks marks(style, {1, style.bold, style.italic, PackColor(style.color)});
    char32_t before = 0;
    int accents = 0;
    for (size_t at = 0; at < text.size();) {
        if (style.rich && marks.Take(text, at)) continue;
        const size_t start = at;
        const char32_t c = NextCharacter(text, at);
        // Any other character resets the count, so only the third accent in a row and those after
        // it are dropped.
        accents = IsAccent(c) ? accents + 1 : 0;
        if (accents > MOST_ACCENTS || (c > 0xFF && !IsBlank(c) && !style.font->HasCharacter(c))) continue;  // players write anything
        // Dropping '\r' makes "\r\n" a single line end.
        if (c == '\r' || (c < 32 && c != '\n' && c != '\t') || c == 0xFEFF || c == 0x200B) continue;
        const auto kind = c == '\n' ? Piece::LineEnd : IsBlank(c) && !KeepsWordsTogether(c) ? Piece::Blank : Piece::Letters;
        // The start of the text counts as after a blank. In "5 %" neither the blank nor the % may
        // begin a line, so all three pieces move together.
        const bool afterBlank = pieces.empty() || pieces.back().kind != Piece::Letters;
        const bool mayBreak =
            kind == Piece::Letters && (afterBlank ? !MayNotBeginLine(c) : MayBreakBetween(before, c));  // "5 %", « Quoi ? »
        const Look& look = marks.Current();
        // A line end has a piece of its own each time, so two in a row leave an empty line between
        // them.
        if (pieces.empty() || kind == Piece::LineEnd || pieces.back().kind != kind || mayBreak || pieces.back().look != look)
            pieces.push_back({kind, look, mayBreak, {}, nullptr, kind == Piece::Blank ? style.blankWidth : 1});
        // Tabs and other blanks all become a plain space, stretched by the style's blankWidth.
        if (kind == Piece::Blank)
            pieces.back().text += ' ';
        else if (kind == Piece::Letters)
            pieces.back().text += text.substr(start, at - start);
        before = c;
    }
    // Only now are the texts complete. Size and italics are no part of the lookup; Width scales by
    // the one, and Setter passes on the other.
    for (Piece& piece : pieces) piece.word = &style.font->GetFaces().Word(*style.font, piece.text, piece.look.bold);
    return pieces;
}

// ---- From the pieces to lines; lengths are shares of the text's size

std::vector<Line> BreakLines(const std::vector<Piece>& pieces, float width) {
    // Fills each line as far as it goes, remembering the last place where it may break, and
    // returns there when a piece goes over the edge.
    std::vector<Line> lines;
    size_t first = 0;
    const auto close = [&](size_t end) {
        // A line with nothing but its line end takes its height from that piece's look.
        Line line{first, end, 0, end < pieces.size() && end == first ? pieces[end].look.size : 0};
        float blanks = 0;  // those at the end don't count
        for (size_t i = first; i < end; ++i) {
            line.height = std::max(line.height, pieces[i].look.size);
            blanks += pieces[i].Width();
            // Every width goes into `blanks` first, and letters move the sum to the line. In "a b
            // " the last blank is therefore never counted, while the one between is.
            if (pieces[i].kind == Piece::Letters) line.width += std::exchange(blanks, 0.f);
        }
        line.height = LINE_HEIGHT * (line.height > 0 ? line.height : 1);
        lines.push_back(line);
    };
    float used = 0;
    size_t lastBreak = 0;
    for (size_t i = 0; i < pieces.size(); ++i) {
        const Piece& piece = pieces[i];
        if (piece.kind == Piece::LineEnd) {
            close(i);
            // If this was the last piece, the final close still adds an empty line.
            first = lastBreak = i + 1;
            used = 0;
            continue;
        }
        if (piece.mayBreakBefore) lastBreak = i;
        used += piece.Width();
        // Blanks may hang over the edge. Without a break since the line's start, the piece stays
        // and the line grows too wide.
        if (piece.kind == Piece::Blank || used <= width || lastBreak <= first) continue;
        close(lastBreak);
        first = lastBreak;
        used = 0;
        // Several pieces may move down at once, so their widths are added up afresh.
        for (size_t j = first; j <= i; ++j) used += pieces[j].Width();
    }
    close(pieces.size());
    return lines;
}

Vector2 SizeOf(const std::vector<Line>& lines) {
    Vector2 size(0, 0);
    for (const Line& line : lines) size = {std::max(size.x, line.width), size.y + line.height};
    return size;
}

// Words wider than the line, letter by letter.
void CutWideWords(std::vector<Piece>& pieces, const TextStyle& style, float width) {
    std::vector<Piece> cut;
    for (Piece& piece : pieces) {
        if (piece.kind != Piece::Letters || piece.Width() <= width) {
            cut.push_back(std::move(piece));
            continue;
        }
        for (size_t at = 0; at < piece.text.size();) {
            const size_t start = at;
            NextCharacter(piece.text, at);
            // Each may begin a line, even a character that otherwise must not, since the word fits
            // on no line whole.
            Piece letter{piece.kind, piece.look, true, piece.text.substr(start, at - start), nullptr};
            letter.word = &style.font->GetFaces().Word(*style.font, letter.text, letter.look.bold);
            cut.push_back(std::move(letter));
        }
    }
    pieces = std::move(cut);
}

struct SetText {
    std::vector<Piece> pieces;
    std::vector<Line> lines;
    float size = 0;  // of the font
};

// Finds the size first, then cuts words that are still too wide, then breaks the lines for good.
// No text, no font or a size that isn't above zero gives no lines at all.
SetText Set(std::string_view text, const TextStyle& style, Vector2 box) {
    SetText set;
    set.size = style.size;
    if (text.empty() || !style.font || !(style.size > 0)) return set;
    // Stands before Cut, because the pieces keep pointers to the font's words until the text is
    // laid out.
    style.font->GetFaces().ForgetOldWords(*style.font);
    set.pieces = Cut(text, style);
    const float endless = std::numeric_limits<float>::infinity();
    // A box 100 wide is 5 shares at size 20 and 10 at size 10, so trying another size needs no new
    // measuring. A width of 0 or less sets no limit.
    const auto widthAt = [&](float size) { return box.x > 0 ? (box.x + TOLERANCE) / size : endless; };
    const auto breakAt = [&](float size) { set.lines = BreakLines(set.pieces, style.wraps ? widthAt(size) : endless); };
    // Leaves the lines of the size just tried in `set`, which is why breakAt runs once more at the
    // end.
    const auto fitsAt = [&](float size) {
        breakAt(size);
        const Vector2 needs = SizeOf(set.lines);
        return needs.x <= widthAt(size) && (box.y <= 0 || needs.y * size <= box.y + TOLERANCE);
    };
    if (style.shrinksTo > 0 && style.shrinksTo < style.size && !fitsAt(style.size)) {
        // The largest whole size that fits.
        int fits = CeilToInteger(style.shrinksTo), tooLarge = std::max(CeilToInteger(style.size), fits + 1);
        // From 10 to 20, if 16 is the largest that fits: 15 fits, 17 doesn't, 16 does, and the gap
        // is 1. The lower end itself is never tried, so a text may still be too large there.
        while (tooLarge - fits > 1) {
            const int middle = (fits + tooLarge) / 2;
            (fitsAt(static_cast<float>(middle)) ? fits : tooLarge) = middle;
        }
        // Rounding up may pass the style's own size: 12.2 to 12.5 starts from 13.
        set.size = std::min(static_cast<float>(fits), style.size);
    }
    // After the search, so that a long word makes the text shrink before it is cut.
    if (style.wraps && box.x > 0) CutWideWords(set.pieces, style, widthAt(set.size));
    breakAt(set.size);
    return set;
}

// ---- From the lines to quads

class Setter {
public:
    explicit Setter(TextLayout& l) : layout(l) {}

    void Add(const Piece& piece, Vector2 pen) {
        const float size = layout.fontSize * piece.look.size;
        for (const SetLetter& letter : piece.word->letters) {
            const LetterShape& shape = pages->Find(letter, size, piece.look.italic);
            // A letter without a page draws nothing but still moves the pen.
            if (shape.page) Add(shape, pen + letter.offset * size, piece.look.color);
            pen.x += letter.advance * size;
        }
    }

private:
    void Add(const LetterShape& shape, Vector2 pen, uint32_t color) {
        // Rounds to the nearest whole position, 10.4 to 10 and 10.5 to 11. The pen itself isn't
        // rounded, so the errors don't add up.
        const Vector2 min = glm::floor(pen + 0.5f) + Vector2(shape.left, shape.bottom), max = min + Vector2(shape.width, shape.height);
        constexpr float PAGE = LetterPages::PAGE_SIZE;
        const Vector2 uvMin = Vector2(shape.x, shape.y) / PAGE, uvMax = uvMin + Vector2(shape.width, shape.height) / PAGE;
        auto& corners = CornersOn(shape.page);
        corners.push_back({min, uvMin, color});
        corners.push_back({{min.x, max.y}, {uvMin.x, uvMax.y}, color});
        corners.push_back({max, uvMax, color});
        corners.push_back({{max.x, min.y}, {uvMax.x, uvMin.y}, color});
    }
    // One run for each page. The reference holds only until the next new run, which may move the
    // others.
    std::vector<PaintVertex>& CornersOn(const std::shared_ptr<Picture>& page) {
        for (TextLayout::Run& run : layout.runs)
            if (run.picture == page) return run.corners;
        return layout.runs.emplace_back(TextLayout::Run{{}, page}).corners;
    }
    TextLayout& layout;
};

}  // namespace

TextLayout LayOutText(std::string_view text, const TextStyle& style, Vector2 box) {
    const SetText set = Set(text, style, box);
    TextLayout layout;
    layout.fontSize = set.size;
    layout.size = SizeOf(set.lines) * set.size;
    // Anchors count row by row from the top left: 5 is column 2 and row 1, so right and in the
    // middle.
    const int column = static_cast<int>(style.anchor) % 3, row = static_cast<int>(style.anchor) / 3;
    // Heights grow upwards. A text 40 high in a box of 100 starts at 100, 70 or 40 for the three
    // rows.
    float top = box.y - (box.y - layout.size.y) * static_cast<float>(row) / 2;
    Setter setter(layout);
    for (const Line& line : set.lines) {
        const float height = line.height * set.size;
        // The height already contains LINE_HEIGHT, so the division takes it out: a line of 24 has
        // its baseline 5.4 above its lower edge.
        Vector2 pen((box.x - line.width * set.size) * static_cast<float>(column) / 2, top - height + height * BASELINE / LINE_HEIGHT);
        for (size_t i = line.first; i < line.end; ++i) {
            setter.Add(set.pieces[i], pen);
            // Moves by the piece's width and not by its letters, as only the width knows how far
            // blanks are stretched.
            pen.x += set.pieces[i].Width() * set.size;
        }
        top -= height;
    }
    return layout;
}

// A height of 0 sets no limit, so only the width can make the text shrink here.
Vector2 MeasureText(std::string_view text, const TextStyle& style, float width) {
    const SetText set = Set(text, style, {width, 0});
    return SizeOf(set.lines) * set.size;
}

}  // namespace engine
