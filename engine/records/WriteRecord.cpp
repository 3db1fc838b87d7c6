/*
 * Turns a record or a single value into compact JSON by walking the codecs that describe its type.
 * Writer::Value picks the form by the codec's kind and calls itself for items and held values,
 * while Record goes through a type's fields and hands them back to Value; both append to the one
 * string json. Objects and packed flags put a comma behind each entry and let EndList swap the
 * last one for the bracket. Links are written as null, so what they point to is not followed.
 */
#include <charconv>

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/records/JsonText.h"
#include "engine/records/Reflect.h"
#include "engine/records/Values.h"

namespace engine {

// Copies runs of plain bytes in one go and stops for quotes, backslashes, control characters and
// bytes from 0x80 on.
void AppendJsonText(std::string& json, std::string_view text) {
    json += '"';
    for (size_t at = 0; at < text.size();) {
        size_t plain = at;
        // One comparison covers both ends of the range: bytes 0x20 to 0x7f give 0 to 0x5f, while a
        // tab (0x09) wraps round to 0xe9 and 0x80 gives 0x60, so both end the run.
        while (plain < text.size() && static_cast<unsigned char>(text[plain] - 0x20) < 0x60 && text[plain] != '"' && text[plain] != '\\')
            ++plain;
        json.append(text, at, plain - at);
        if ((at = plain) == text.size()) break;
        // Moves `at` past the character, which is what carries the loop on after a byte that is
        // not plain.
        const char32_t c = NextCharacter(text, at);
        if (c >= 0x20 && c != '"' && c != '\\') {
            AppendCharacter(json, c);
            continue;
        }
        json += '\\';
        // The two strings match by position: a newline stands at index 2 of the first, and index 2
        // of the second is n.
        static constexpr std::string_view SPECIAL = "\"\\\n\r\t\b\f", LETTERS = "\"\\nrtbf";
        if (const size_t i = SPECIAL.find(static_cast<char>(c)); i != SPECIAL.npos) {
            json += LETTERS[i];
        } else {
            json += c < 0x10 ? "u000" : "u001";
            json += "0123456789abcdef"[c & 15];
        }
    }
    json += '"';
}

// JSON has no way to write infinity or NaN, so null stands for them.
void AppendJsonNumber(std::string& json, float number) { json += std::isfinite(number) ? ToText(number) : "null"; }
void AppendJsonNumber(std::string& json, double number) { json += std::isfinite(number) ? ToText(number) : "null"; }

namespace {

class Writer {
public:
    std::string json;

    void Value(const Codec& c, const void* value) {
        switch (c.kind) {
            case Kind::Flag:
                json += *static_cast<const bool*>(value) ? "true" : "false";
                break;
            case Kind::Integer:
            case Kind::Enumeration:
                Integer(c, value);
                break;
            case Kind::Float:
                c.size == sizeof(float) ? AppendJsonNumber(json, *static_cast<const float*>(value))
                                        : AppendJsonNumber(json, *static_cast<const double*>(value));
                break;
            case Kind::Text:
                AppendJsonText(json, *static_cast<const std::string*>(value));
                break;
            case Kind::Floats:
                Floats(c, static_cast<const float*>(value));
                break;
            case Kind::Record:
                Record(c.record(), const_cast<void*>(value));
                break;
            case Kind::List:
            case Kind::Array: {
                json += '[';
                const size_t count = c.items->count(value);
                for (size_t i = 0; i < count; ++i) {
                    if (i) json += ',';
                    Value(*c.items->item, c.items->at(const_cast<void*>(value), i));
                }
                json += ']';
                break;
            }
            // A std::vector<bool> packs its flags and has no bool to point to, so its items can't
            // be reached by address as those of other lists are.
            case Kind::Flags: {
                json += '[';
                for (const bool flag : *static_cast<const std::vector<bool>*>(value)) json += flag ? "true," : "false,";
                EndList(']');
                break;
            }
            case Kind::Holder:
                if (c.items->count(value))
                    Value(*c.items->item, c.items->at(const_cast<void*>(value), 0));
                else
                    json += "null";
                break;
            case Kind::Map:
                Map(*c.map, value);
                break;
            case Kind::Link:
                json += "null";
                break;
        }
    }

    void Record(const Type& type, void* record) {
        // Must come before the fields are read. Nested records get their steps too, since Value
        // comes back here for them.
        for (const auto& [step, offset] : type.beforeWrite) step(static_cast<char*>(record) + offset);
        json += '{';
        for (const Field& field : type.fields) {
            AppendJsonText(json, field.jsonName);
            json += ':';
            Value(*field.codec, field.In(record));
            json += ',';
        }
        EndList('}');
    }

private:
    // In place of the comma behind the last item.
    void EndList(char bracket) {
        // With no items the text still ends in the opening bracket, so the closing one is
        // appended: "[" becomes "[]", but "[true," becomes "[true]".
        if (json.back() == ',')
            json.back() = bracket;
        else
            json += bracket;
    }
    void Integer(const Codec& c, const void* value) {
        const int64_t number = LoadInteger(c, value);
        // The longest 64-bit numbers take 20 characters, sign included, so to_chars has room
        // enough. For an unsigned type the bits of -1 are written as 18446744073709551615.
        char buffer[24];
        const auto end = c.isSigned ? std::to_chars(buffer, std::end(buffer), number)
                                    : std::to_chars(buffer, std::end(buffer), static_cast<uint64_t>(number));
        json.append(buffer, end.ptr);
    }
    void Floats(const Codec& c, const float* values) {
        json += '{';
        for (size_t i = 0; i < c.size / sizeof(float); ++i) {
            AppendJsonText(json, PartName(c, i));
            json += ':';
            AppendJsonNumber(json, values[i]);
            json += ',';
        }
        EndList('}');
    }
    void Map(const MapAccess& map, const void* value) {
        struct Context {
            Writer& writer;
            const MapAccess& map;
        } context{*this, map};
        // Keys go through Value like anything else and need not be text, so a map becomes two
        // lists matched by position. This relies on map.each visiting the entries in the same
        // order both times.
        json += "{\"keys\":[";
        map.each(
            value,
            [](void* c, const void* key, const void*) {
                static_cast<Context*>(c)->writer.Value(*static_cast<Context*>(c)->map.key, key);
                static_cast<Context*>(c)->writer.json += ',';
            },
            &context);
        EndList(']');
        json += ",\"values\":[";
        map.each(
            value,
            [](void* c, const void*, const void* item) {
                static_cast<Context*>(c)->writer.Value(*static_cast<Context*>(c)->map.value, item);
                static_cast<Context*>(c)->writer.json += ',';
            },
            &context);
        EndList(']');
        json += '}';
    }
};

}  // namespace

std::string WriteRecord(const Type& type, const void* record) {
    Writer writer;
    writer.Record(type, const_cast<void*>(record));  // BeforeWrite may fill the fields that are there for writing alone
    // A plain return would copy this member; the move hands its buffer over.
    return std::move(writer.json);
}

std::string WriteValue(const Codec& c, const void* value) {
    Writer writer;
    writer.Value(c, value);
    return std::move(writer.json);
}

}  // namespace engine
