/*
 * Fills records and lists in memory from JSON text, guided by the codecs that describe their
 * types. Read makes two passes: Checker walks the whole text and stops at bad JSON before anything
 * is changed, then Filler walks it again and stores the values. Filler leaves out most bounds and
 * syntax checks because the first pass made them, so whatever Checker accepts Filler must be able
 * to walk. A value of the wrong kind is skipped and noted as a problem, and reading goes on; only
 * bad JSON or a record's refusal makes the answer false.
 */
#include <charconv>

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/records/Reflect.h"
#include "engine/records/Values.h"

namespace engine {
namespace {

// Checker enforces it, and it bounds the recursion of both passes. The outermost value has depth
// 0, so 100 brackets may be open at once and the next one fails.
constexpr int DEEPEST = 100;       // lists and records inside one another
constexpr size_t MOST_LINES = 50;  // what a report holds of each kind

bool IsSpace(char c) { return c == ' ' || c == '\n' || c == '\r' || c == '\t'; }
// Characters below '0' wrap round to large numbers, so one comparison checks both ends: '/'
// becomes 255.
bool IsFigure(char c) { return static_cast<unsigned char>(c - '0') < 10; }

// The first byte from `at` on that ends a run of plain text: a quote, a backslash and, where ALL is set, control characters and what
// is not ASCII. Eight bytes a step; in each sum below the lowest marked byte is exact.
template <bool ALL>
const char* SkipPlain(const char* at, const char* end) {
    // The first character must be the lowest byte of the number, or counting zeros from the low
    // end would find the wrong one.
    static_assert(std::endian::native == std::endian::little);
    constexpr uint64_t ONES = 0x0101010101010101, TOPS = 0x8080808080808080;
    for (; end - at >= 8; at += 8) {
        uint64_t bytes;
        std::memcpy(&bytes, at, 8);
        // A byte equal to the one sought becomes 0 here. Subtracting 1 from it then sets its top
        // bit, and `& ~` drops bytes whose top bit was set beforehand. A borrow can only disturb
        // bytes above a true hit.
        const uint64_t quote = bytes ^ ONES * '"', backslash = bytes ^ ONES * '\\';
        uint64_t found = ((quote - ONES) & ~quote) | ((backslash - ONES) & ~backslash);
        // Subtracting 0x20 sets the top bit of control characters, and the bytes themselves bring
        // the top bit of what is not ASCII.
        if constexpr (ALL) found |= (bytes - ONES * 0x20) | bytes;
        // Only top bits remain. A quote as the third character leaves bit 23 as the lowest, and 23
        // / 8 is 2, its distance from `at`.
        if (found &= TOPS) return at + std::countr_zero(found) / 8;
    }
    while (at < end && *at != '"' && *at != '\\' && !(ALL && static_cast<signed char>(*at) < 0x20)) ++at;
    return at;
}

// "line 7: ", and for the rows of a list, counted from 1, "row 3, line 7: ".
std::string Place(std::string_view text, const char* place, int64_t row = 0) {
    // Counts the line ends before `place`, which must therefore point into `text`.
    const std::string line = "line " + ToText(1 + std::count(text.data(), place, '\n')) + ": ";
    return row ? "row " + ToText(row) + ", " + line : line;
}

// Looks whether a text is good JSON as a whole, so that what fills the records need not ask again.
class Checker {
public:
    Checker(const char* b, const char* e) : at(b), end(e) {}

    // Says why not, or nothing; then `at` is the place. A list may come without its brackets.
    const char* Check(bool bracketed) {
        // Without brackets the items start at depth 1, as if the bracket had been there, so rows
        // and depth count alike in both forms. An empty text is then a good, empty list.
        if (bracketed || at != end) Value(bracketed ? 0 : 1);
        for (Space(); !bracketed && !wrong && at != end; Space()) {
            if (!Take(',')) Fail("a comma is missing");
            Space();
            Value(1);
        }
        if (!wrong && at != end) Fail("there is more text behind the end");
        return wrong;
    }
    const char* at;
    int64_t row = 0;  // of a list, the last one looked at

private:
    void Space() {
        while (at != end && IsSpace(*at)) ++at;
    }
    bool Take(char c) {
        if (at == end || *at != c) return false;
        ++at;
        return true;
    }
    void Fail(const char* why) {
        // The first reason stays, since later ones may only follow from it.
        if (!wrong) wrong = why;
    }

    void Value(int depth) {
        // Depth 1 is an item of the outermost list. In a record it is a member, and there Read
        // leaves the row out.
        if (depth == 1) ++row;
        if (at == end) return Fail("the text ends too early");
        switch (*at) {
            case '{':
                return Items(depth, '}', true);
            case '[':
                return Items(depth, ']', false);
            case '"':
                return Text();
            case 't':
                return Word("true");
            case 'f':
                return Word("false");
            case 'n':
                return Word("null");
            default:
                return Number();
        }
    }
    void Items(int depth, char close, bool named) {
        if (depth == DEEPEST) return Fail("lists and records stand too deep in one another");
        ++at;
        Space();
        // Only here may the closing bracket follow at once. After a comma a value or name must
        // come, so [1,] fails.
        if (Take(close)) return;
        for (;;) {
            if (named) {
                if (at == end || *at != '"') return Fail("a name in quotes is missing");
                Text();
                Space();
                if (!wrong && !Take(':')) return Fail("a colon is missing");
                Space();
            }
            Value(depth + 1);
            if (wrong) return;
            Space();
            if (Take(close)) return;
            if (!Take(',')) return Fail(at == end ? "the text ends too early" : "a comma or closing bracket is missing");
            Space();
        }
    }
    void Word(std::string_view word) {
        // Looks at the beginning only; in "truex" the x is refused by the caller, which expects a
        // comma, a bracket or the end.
        if (!std::string_view(at, static_cast<size_t>(end - at)).starts_with(word)) return Fail("this is no value");
        at += word.size();
    }
    bool Figures() {
        const char* const start = at;
        while (at != end && IsFigure(*at)) ++at;
        return at != start;
    }
    void Number() {
        const char* const start = at;
        Take('-');
        if (at == end || (!IsFigure(*at) && at == start)) return Fail("this is no value");
        // A leading 0 stands alone: 012 stops behind the 0, and the figure that follows makes it
        // no number. A point or an e needs figures behind it, so 1. and 1e+ fail too.
        const bool good = (Take('0') || Figures()) && (!Take('.') || Figures()) && ((!Take('e') && !Take('E')) || Exponent());
        if (!good || (at != end && IsFigure(*at))) Fail("this is no number");
    }
    // The sign may be missing, hence the `true`; the figures may not.
    bool Exponent() { return (Take('+') || Take('-') || true) && Figures(); }
    void Text() {
        // Plain stretches are jumped over, so the loop body sees only quotes, backslashes, control
        // characters and what is not ASCII.
        for (++at; (at = SkipPlain<true>(at, end)) != end;) {
            const char c = *at;
            if (c == '"') {
                ++at;
                return;
            }
            if (c == '\\') {
                if (!Escape()) return Fail("this backslash says nothing");
            } else if (!WideCharacter()) {
                return Fail(static_cast<unsigned char>(c) < 0x20 ? "a line end or control character stands in a text" : "this is no UTF-8");
            }
        }
        Fail("a text has no closing quote");
    }
    bool Escape() {
        if (end - at < 2) return false;
        const char kind = at[1];
        at += 2;
        // strchr also finds the zero that ends its list, so a zero byte behind the backslash has
        // to be refused separately.
        if (kind != 'u') return std::strchr("\"\\/bfnrt", kind) && kind;
        // Only the four figures are checked. Half of a surrogate pair passes here and is dealt
        // with by Filler's Escape.
        for (int i = 0; i < 4; ++i, ++at)
            if (at == end || !std::isxdigit(static_cast<unsigned char>(*at))) return false;
        return true;
    }
    bool WideCharacter() {
        // A character of UTF-8 has at most four bytes, and fewer may be left.
        const std::string_view rest(at, static_cast<size_t>(std::min<std::ptrdiff_t>(end - at, 4)));
        size_t length = 0;
        const char32_t c = NextCharacter(rest, length);
        // EF BF BD is U+FFFD properly written, so a text that holds this character is still good.
        if (c < 0x20 || (c == UNREADABLE && !rest.starts_with("\xEF\xBF\xBD"))) return false;
        at += length;
        return true;
    }

    const char* const end;
    const char* wrong = nullptr;
};

// Fills records from a text that was found good.
class Filler {
public:
    // `text` is the part of `whole` that holds the value.
    Filler(std::string_view whole, std::string_view text, ReadReport& r, bool unknown)
        : all(whole), at(text.data()), end(text.data() + text.size()), report(r), listUnknown(unknown) {}

    // Answers whether the value fits; one that does not is skipped and changes nothing.
    bool Value(const Codec& c, void* to) {
        const char first = *at;
        if (first == 'n') return None(c, to);
        switch (c.kind) {
            case Kind::Flag:
                return first == 't' || first == 'f' ? Flag(*static_cast<bool*>(to)) : Unfit();
            case Kind::Integer:
            case Kind::Enumeration:
                return IsNumber(first) ? Integer(c, to) : Unfit();
            case Kind::Float:
                if (!IsNumber(first)) return Unfit();
                return c.size == sizeof(float) ? Float(*static_cast<float*>(to)) : Float(*static_cast<double*>(to));
            case Kind::Text:
                return first == '"' ? Text(*static_cast<std::string*>(to)) : Unfit();
            case Kind::Floats:
                return first == '{' ? Floats(c, static_cast<float*>(to)) : Unfit();
            case Kind::Record:
                return first == '{' ? Record(c.record(), to) : Unfit();
            case Kind::List:
                return first == '[' ? List(*c.items, to) : Unfit();
            case Kind::Array:
                return first == '[' ? Array(c, to) : Unfit();
            case Kind::Flags:
                return first == '[' ? Flags(*static_cast<std::vector<bool>*>(to)) : Unfit();
            case Kind::Holder:
                // Not tested here, because the codec of the held value decides what may stand
                // there.
                return Holder(*c.items, to);
            case Kind::Map:
                return first == '{' ? Map(*c.map, to) : Unfit();
            case Kind::Link:
                return Unfit();
        }
        return Unfit();
    }

    bool Record(const Type& type, void* record) {
        // Both are put back at the end, so that problems found after an inner record name the
        // outer one's field again.
        const Type* const outerType = std::exchange(currentType, &type);
        const Field* const outerField = currentField;
        size_t next = 0;  // fields mostly stand in their order
        Members([&](std::string_view name) {
            const size_t count = type.fields.size();
            // The search starts behind the field found last and goes round once at most. With
            // fields A, B, C and a text that gives C and then A, C takes three comparisons, then
            // `next` wraps to 0 and A takes one. Fields that the text leaves out keep their
            // values.
            for (size_t i = 0; i < count; ++i, ++next) {
                if (next >= count) next = 0;
                const Field& field = type.fields[next];
                if (field.jsonName != name) continue;
                ++next;
                currentField = &field;
                Value(*field.codec, field.In(record));
                return;
            }
            if (listUnknown) Unknown(type, name);
            Skip();
        });
        currentType = outerType;
        currentField = outerField;
        // Runs when all members are in, and for inner records before the outer one. A refusal
        // doesn't stop the reading, but the error it leaves makes Read answer false.
        for (const auto& [step, offset] : type.afterRead)
            if (!step(static_cast<char*>(record) + offset))
                report.error = Place(all, at, row) + std::string(type.name) + " refuses what was read";
        return true;
    }

    // The list that the whole text is.
    void Rows(const ItemAccess& items, void* list, bool bracketed) {
        items.clear(list);
        // Steps over the bracket, if there is one.
        at += bracketed;
        Items([&] {
            ++row;
            // The item is added before it is read, so one that doesn't fit still has its place and
            // later rows keep their numbers.
            Value(*items.item, items.add(list));
        });
    }

private:
    static bool IsNumber(char c) { return IsFigure(c) || c == '-'; }
    void Space() {
        while (at != end && IsSpace(*at)) ++at;
    }

    // From behind the opening bracket to behind the closing one, or to the end of a text without brackets.
    template <class F>
    void Items(F item) {
        // Commas are stepped over without a question, since Checker has seen that they stand where
        // they should. `item` must consume exactly one value, or the loop loses its place.
        for (Space(); at != end && *at != ']'; Space()) {
            if (*at == ',') {
                ++at;
                Space();
            }
            item();
        }
        // At the end of a list without brackets there is nothing to step over.
        if (at != end) ++at;
    }
    template <class F>
    void Members(F member) {
        // Each call has its own, so the names of an inner record can't overwrite one that is still
        // in use outside.
        std::string unescaped;
        ++at;
        for (Space(); *at != '}'; Space()) {
            if (*at == ',') {
                ++at;
                Space();
            }
            const char* const start = at + 1;
            // A name without a backslash is used where it stands in the text. Otherwise Text
            // starts again from the opening quote, where `at` still is, and decodes it.
            const char* const stop = SkipPlain<false>(start, end);
            std::string_view name(start, static_cast<size_t>(stop - start));
            if (*stop == '"') {
                at = stop + 1;
            } else {
                Text(unescaped);
                name = unescaped;
            }
            Space();
            // The colon.
            ++at;
            Space();
            member(name);
        }
        ++at;
    }

    void Skip() {
        switch (*at) {
            case '{':
                return Members([this](std::string_view) { Skip(); });
            case '[':
                // Items expects to start behind the bracket, whereas Members steps over its own.
                return ++at, Items([this] { Skip(); });
            case '"':
                for (++at; *(at = SkipPlain<false>(at, end)) != '"';) at += 2;
                ++at;
                return;
            default:
                while (at != end && !IsSpace(*at) && *at != ',' && *at != '}' && *at != ']') ++at;
        }
    }
    // Skips a value that does not fit its field.
    bool Unfit(std::string_view why = "does not take") {
        const char* const start = at;
        Skip();
        // Comes after Skip, because a full report must not keep the value from being passed over.
        if (report.problems.size() == MOST_LINES) return false;
        std::string line = Place(all, start, row);
        if (currentField) line.append(currentType->name).append(".").append(currentField->name).append(" ");
        line.append(why).append(" ").append(FirstUnits({start, static_cast<size_t>(at - start)}, 60));
        report.problems.push_back(std::move(line));
        return false;
    }
    void Unknown(const Type& type, std::string_view name) {
        std::string full = std::string(type.name) + "." + std::string(name);
        // Each name is listed once, however many rows have it.
        if (report.unknown.size() < MOST_LINES && std::find(report.unknown.begin(), report.unknown.end(), full) == report.unknown.end())
            report.unknown.push_back(std::move(full));
    }

    // Nothing is set there: texts, lists and maps are empty, holders hold nothing, all else stays.
    bool None(const Codec& c, void* to) {
        at += 4;
        if (c.kind == Kind::Text) static_cast<std::string*>(to)->clear();
        if (c.kind == Kind::Flags) static_cast<std::vector<bool>*>(to)->clear();
        // Not every ItemAccess has a `clear`; where it is null, the items stay as they are.
        if (c.items && c.items->clear) c.items->clear(to);
        if (c.map)
            c.map->fill(
                to, [](void*, void*, void*) {}, nullptr);
        return true;
    }

    bool Flag(bool& to) {
        to = *at == 't';
        at += to ? 4 : 5;
        return true;
    }

    bool Integer(const Codec& c, void* to) {
        const bool negative = *at == '-';
        int64_t number = 0;
        std::from_chars_result read;
        if (negative) {
            read = std::from_chars(at, end, number);
        } else {
            uint64_t positive = 0;
            // Read without a sign so that the upper half of the 64-bit range is not lost.
            // 18446744073709551615 becomes -1 in `number`, which is right only for an unsigned
            // field of 8 bytes; for others the next line makes it out of range.
            read = std::from_chars(at, end, positive);
            number = static_cast<int64_t>(positive);
            if (number < 0 && (c.size < 8 || c.isSigned)) read.ec = std::errc::result_out_of_range;
        }
        if (read.ptr != end && (*read.ptr == '.' || *read.ptr == 'e' || *read.ptr == 'E')) {
            // A whole number may be written as 5.0 or 1e3, as far as a double is exact.
            double value = 0;
            // Replaces the first result, error included. 1e3 gives 1000, 1.5 differs from its
            // whole part and is refused, and so is 1e16, which is above the limit.
            read = std::from_chars(at, end, value);
            number = ToInteger<int64_t>(value);
            if (static_cast<double>(number) != value || std::abs(value) > 9e15) return Unfit();
        }
        if (read.ec != std::errc()) return Unfit();
        if (c.kind == Kind::Enumeration && !c.enumeration().Has(number)) {
            // A number without a member sets None where the enumeration has one; otherwise the
            // field keeps its value. Either way it is reported.
            if (const auto none = c.enumeration().Find("None")) StoreInteger(c, to, *none, c.isSigned && *none < 0);
            return Unfit("has no member");
        }
        // -0 does not count as negative, so unsigned fields take it as well.
        if (!StoreInteger(c, to, number, negative && number != 0)) return Unfit();
        at = read.ptr;
        return true;
    }

    template <class T>
    bool Float(T& to) {
        T value = 0;
        const auto [stop, error] = std::from_chars(at, end, value);
        // from_chars gives the same error for 1e-60 and 1e60 in a float and leaves `value` alone,
        // so the number is parsed again to tell them apart.
        if (error != std::errc()) {
            const auto small = ParseNumber<T>({at, static_cast<size_t>(stop - at)});  // one too small to hold is 0
            if (!small) return Unfit();
            value = *small;
        }
        to = value;
        at = stop;
        return true;
    }

    bool Text(std::string& to) {
        const char* start = ++at;
        at = SkipPlain<false>(at, end);
        to.assign(start, at);
        // SkipPlain stopped at a quote or a backslash, so anything but a quote is an escape. For
        // a\nb the text grows from a, to a with a line end, to the whole.
        while (*at != '"') {
            Escape(to);
            start = at;
            at = SkipPlain<false>(at, end);
            to.append(start, at);
        }
        ++at;
        return true;
    }
    void Escape(std::string& to) {
        const char kind = at[1];
        at += 2;
        if (kind != 'u') {
            static constexpr std::string_view LETTERS = "nrtbf", MEANT = "\n\r\t\b\f";
            const size_t i = LETTERS.find(kind);
            // A quote, a backslash and a slash are not in the list and stand for themselves.
            to += i == LETTERS.npos ? kind : MEANT[i];
            return;
        }
        char32_t c = Unit();
        // Characters above U+FFFF are written as two units. D83D and DE00 give 0x10000 + 0xF400 +
        // 0x200, which is U+1F600.
        if (c >= 0xD800 && c < 0xDC00 && at[0] == '\\' && at[1] == 'u') {
            const char* const second = at;
            at += 2;
            const char32_t low = Unit();
            if (low >= 0xDC00 && low < 0xE000)
                c = 0x10000 + ((c - 0xD800) << 10) + (low - 0xDC00);
            else
                at = second;
        }
        AppendCharacter(to, c >= 0xD800 && c < 0xE000 ? UNREADABLE : c);
    }
    char32_t Unit() {
        uint32_t unit = 0;
        // Checker has made sure of the four figures, so the result needs no test.
        std::from_chars(at, at + 4, unit, 16);
        at += 4;
        return unit;
    }

    bool Floats(const Codec& c, float* to) {
        Members([&](std::string_view name) {
            // The size tells the number of parts: 12 bytes hold three. Parts that the text doesn't
            // name keep their values.
            for (size_t i = 0; i < c.size / sizeof(float); ++i)
                if (PartName(c, i) == name) {
                    Value(codec<float>, to + i);
                    return;
                }
            Skip();
        });
        return true;
    }
    bool List(const ItemAccess& items, void* list) {
        items.clear(list);
        ++at;
        Items([&] { Value(*items.item, items.add(list)); });
        return true;
    }
    bool Array(const Codec& c, void* to) {
        size_t i = 0;
        ++at;
        // Items beyond the last place are reported and skipped; where the text has too few, the
        // remaining places stay as they were. `i` also moves on for an item that doesn't fit, so
        // the others keep their positions.
        Items([&] { i < c.items->count(to) ? Value(*c.items->item, c.items->at(to, i++)) : Unfit("has no place for"); });
        return true;
    }
    bool Flags(std::vector<bool>& to) {
        to.clear();
        ++at;
        Items([&] {
            // A bit of a vector<bool> has no address, so each flag is read into a variable first.
            // One that doesn't fit counts as false.
            bool flag = false;
            Value(codec<bool>, &flag);
            to.push_back(flag);
        });
        return true;
    }
    bool Holder(const ItemAccess& items, void* to) {
        // What is held already is read into in place, so a record there keeps the fields that the
        // text leaves out. An empty holder gets a new value, which is taken out again if the text
        // doesn't fit.
        if (items.count(to)) return Value(*items.item, items.at(to, 0));
        const bool fits = Value(*items.item, items.add(to));
        if (!fits) items.clear(to);
        return fits;
    }
    bool Map(const MapAccess& map, void* to) {
        // `fill` takes a plain function and a pointer, so the lambda can't capture anything and
        // gets what it needs through this.
        struct Context {
            Filler& filler;
            const MapAccess& map;
        } context{*this, map};
        const char* const start = at;
        const bool equal = map.fill(
            to,
            [](void* context, void* keys, void* values) {
                auto& [filler, lists] = *static_cast<Context*>(context);
                filler.Members([&](std::string_view name) {
                    // A map is written as two lists of equal length, {"keys": [1, 2], "values":
                    // ["a", "b"]}, and the two may come in either order.
                    if (name == "keys")
                        filler.Value(*lists.keys, keys);
                    else if (name == "values")
                        filler.Value(*lists.values, values);
                    else
                        filler.Skip();
                });
            },
            &context);
        if (equal) return true;
        // Back to the opening brace, so that Unfit skips and quotes the whole map.
        at = start;
        return Unfit("needs as many values as keys:");
    }

    const std::string_view all;
    const char* at;
    const char* const end;
    ReadReport& report;
    const bool listUnknown;
    int64_t row = 0;  // these are for the report
    const Type* currentType = nullptr;
    // Null until the first field of a record is reached. Whenever it is set, currentType is set
    // too, and Unfit relies on that.
    const Field* currentField = nullptr;
};

// `fill` runs only for a good text. `bracketed`: it is one value, not the items of a list.
template <class F>
bool Read(std::string_view whole, std::string_view text, bool isList, bool bracketed, ReadReport* wanted, F fill) {
    // Stands in when the caller wants no report, so Filler can always write to one. The problems
    // are then logged, and unknown names are not collected.
    ReadReport own;
    ReadReport& report = wanted ? *wanted : own;
    report = {};
    Checker checker(text.data(), text.data() + text.size());
    if (const char* why = checker.Check(bracketed)) {
        // Places are counted in the whole text, not the trimmed one, so blank lines in front don't
        // shift the line numbers.
        report.error = Place(whole, checker.at, isList ? checker.row : 0) + why;
        return false;
    }
    fill(Filler(whole, text, report, wanted));
    if (!wanted)
        for (const std::string& problem : report.problems) LogError("A value in a record was left out, " + problem);
    return report.error.empty();
}

}  // namespace

bool ReadRecord(std::string_view text, const Type& type, void* record, ReadReport* report) {
    const std::string_view trimmed = Trim(text);
    if (!trimmed.starts_with('{')) {
        if (report) *report = {Place(text, trimmed.data()) + "a record starts with {", {}, {}};
        return false;
    }
    return Read(text, trimmed, false, true, report, [&](Filler filler) { filler.Record(type, record); });
}

bool ReadList(std::string_view text, const Codec& list, void* to, ReadReport* report) {
    const std::string_view trimmed = Trim(text);
    // Both ends are looked at because the first item may itself be a list: [1, 2], 3 starts with a
    // bracket but is a list without its own.
    const bool bracketed = trimmed.starts_with('[') && trimmed.ends_with(']');
    return Read(text, trimmed, true, bracketed, report, [&](Filler filler) { filler.Rows(*list.items, to, bracketed); });
}

}  // namespace engine
