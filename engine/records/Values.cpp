#include "engine/records/Values.h"

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"

namespace engine {

template <class T>
static T Load(const void* value) {
    T number;
    std::memcpy(&number, value, sizeof number);
    return number;
}
template <class T>
static bool Store(void* value, int64_t number, bool negative) {
    const T stored = static_cast<T>(number);
    if (static_cast<int64_t>(stored) != number || (stored < T{0}) != negative) return false;
    std::memcpy(value, &stored, sizeof stored);
    return true;
}

int64_t LoadInteger(const Codec& codec, const void* value) {
    switch (codec.size) {
        case 1:
            return codec.isSigned ? Load<int8_t>(value) : Load<uint8_t>(value);
        case 2:
            return codec.isSigned ? Load<int16_t>(value) : Load<uint16_t>(value);
        case 4:
            return codec.isSigned ? Load<int32_t>(value) : int64_t{Load<uint32_t>(value)};
        default:
            return Load<int64_t>(value);
    }
}

bool StoreInteger(const Codec& codec, void* value, int64_t number, bool negative) {
    switch (codec.size) {
        case 1:
            return codec.isSigned ? Store<int8_t>(value, number, negative) : Store<uint8_t>(value, number, negative);
        case 2:
            return codec.isSigned ? Store<int16_t>(value, number, negative) : Store<uint16_t>(value, number, negative);
        case 4:
            return codec.isSigned ? Store<int32_t>(value, number, negative) : Store<uint32_t>(value, number, negative);
        default:
            return codec.isSigned ? Store<int64_t>(value, number, negative) : Store<uint64_t>(value, number, negative);
    }
}

std::string_view PartName(const Codec& codec, size_t index) {
    static constexpr std::string_view RECT[] = {"x", "y", "width", "height"};
    return codec.parts == "rect" ? RECT[index] : codec.parts.substr(index, 1);
}

// ---- Values as people write them

static bool ParseInteger(std::string_view text, const Codec& codec, void* value) {
    if (codec.kind == Kind::Enumeration) {
        const auto member = codec.enumeration().Parse(text);
        return member && codec.enumeration().Has(*member) && StoreInteger(codec, value, *member, codec.isSigned && *member < 0);
    }
    if (const auto number = ParseNumber<int64_t>(text)) return StoreInteger(codec, value, *number, *number < 0);
    const auto large = ParseNumber<uint64_t>(text);
    return large && StoreInteger(codec, value, static_cast<int64_t>(*large), false);
}

static bool ParseFloats(std::string_view text, const Codec& codec, float* values) {
    if (codec.parts == "rgba" && Trim(text).starts_with('#')) {
        const auto color = ParseColor(Trim(text));
        if (color) std::memcpy(values, &*color, sizeof *color);
        return color.has_value();
    }
    const std::vector<std::string> parts = Split(text, ",");
    const size_t count = codec.size / sizeof(float);
    if (parts.size() != count && !(codec.parts == "rgba" && parts.size() == 3)) return false;
    std::array<float, 4> read{0, 0, 0, 1};
    for (size_t i = 0; i < parts.size(); ++i) {
        const auto number = ParseNumber<float>(parts[i]);
        if (!number) return false;
        read[i] = *number;
    }
    std::copy_n(read.begin(), count, values);
    return true;
}

static bool ParseItems(std::string_view text, const Codec& codec, void* value) {
    const bool haveCommas = codec.items && codec.items->item->kind == Kind::Floats;
    const std::vector<std::string> parts = Trim(text).empty() ? std::vector<std::string>() : Split(text, haveCommas ? ";" : ",");
    if (codec.kind == Kind::Flags) {
        std::vector<bool> flags;
        for (const std::string& part : parts) {
            bool flag;
            if (!ParseValue(part, engine::codec<bool>, &flag)) return false;
            flags.push_back(flag);
        }
        *static_cast<std::vector<bool>*>(value) = flags;
        return true;
    }
    const ItemAccess& items = *codec.items;
    if (items.clear)
        items.clear(value);
    else if (parts.size() != items.count(value))
        return false;
    for (size_t i = 0; i < parts.size(); ++i)
        if (!ParseValue(Trim(parts[i]), *items.item, items.add ? items.add(value) : items.at(value, i))) return false;
    return true;
}

// One part for all fields, or each for as many of them: "8" and "12,8" are a padding too.
static bool ParseFields(std::string_view text, const Codec& codec, void* record) {
    const std::vector<Field>& fields = codec.record().fields;
    const std::vector<std::string> parts = Split(text, ",");
    if (parts.size() > fields.size() || fields.size() % parts.size() != 0) return false;
    const size_t share = fields.size() / parts.size();
    for (size_t i = 0; i < fields.size(); ++i)
        if (!ParseValue(Trim(parts[i / share]), *fields[i].codec, fields[i].In(record))) return false;
    return true;
}

bool ParseValue(std::string_view text, const Codec& codec, void* value) {
    switch (codec.kind) {
        case Kind::Flag:
            if (Trim(text) != "true" && Trim(text) != "false") return false;
            *static_cast<bool*>(value) = Trim(text) == "true";
            return true;
        case Kind::Integer:
        case Kind::Enumeration:
            return ParseInteger(text, codec, value);
        case Kind::Float:
            if (codec.size == sizeof(float)) {
                const auto number = ParseNumber<float>(text);
                if (number) *static_cast<float*>(value) = *number;
                return number.has_value();
            } else {
                const auto number = ParseNumber<double>(text);
                if (number) *static_cast<double*>(value) = *number;
                return number.has_value();
            }
        case Kind::Text:
            if (text.size() > 1 && text.front() == '"' && text.back() == '"') text = text.substr(1, text.size() - 2);
            *static_cast<std::string*>(value) = text;
            return true;
        case Kind::Floats:
            return ParseFloats(text, codec, static_cast<float*>(value));
        case Kind::List:
        case Kind::Array:
        case Kind::Flags:
            return ParseItems(text, codec, value);
        case Kind::Holder:
            codec.items->clear(value);
            return ParseValue(text, *codec.items->item, codec.items->add(value));
        case Kind::Record:
            return ParseFields(text, codec, value);
        case Kind::Map:
        case Kind::Link:
            return false;
    }
    return false;
}

bool ParseArgument(std::string_view text, const Codec& codec, Argument& argument) {
    switch (codec.kind) {
        case Kind::Flag: {
            bool flag;
            if (!ParseValue(text, codec, &flag)) return false;
            argument.integer = flag;
            return true;
        }
        case Kind::Integer:
        case Kind::Enumeration: {
            int64_t number = 0;
            if (!ParseInteger(text, codec, &number)) return false;
            argument.integer = LoadInteger(codec, &number);
            return true;
        }
        case Kind::Float:
            return ParseValue(text, engine::codec<double>, &argument.number);
        case Kind::Text:
            return ParseValue(text, codec, &argument.text);
        default:
            return false;
    }
}

// ---- Copies

static void CopyItems(const Codec& codec, const void* from, void* to) {
    const ItemAccess& items = *codec.items;
    if (items.clear) items.clear(to);
    const size_t count = items.count(from);
    for (size_t i = 0; i < count; ++i)
        CopyValue(*items.item, items.at(const_cast<void*>(from), i), items.add ? items.add(to) : items.at(to, i));
}

void CopyValue(const Codec& codec, const void* from, void* to) {
    if (from == to) return;
    if (codec.link) {
        codec.link->set(to, codec.link->get(from));
        return;
    }
    switch (codec.kind) {
        case Kind::Text:
            *static_cast<std::string*>(to) = *static_cast<const std::string*>(from);
            break;
        case Kind::Flags:
            *static_cast<std::vector<bool>*>(to) = *static_cast<const std::vector<bool>*>(from);
            break;
        case Kind::Record:
            for (const Field& field : codec.record().fields) CopyValue(*field.codec, field.In(from), field.In(to));
            break;
        case Kind::List:
        case Kind::Array:
        case Kind::Holder:
            CopyItems(codec, from, to);
            break;
        case Kind::Map:
            codec.map->copy(from, to);
            break;
        default:
            std::memcpy(to, from, codec.size);
    }
}

}  // namespace engine
