#pragma once
// The names of an enumeration's members. REFLECT_ENUM stands once, in the .cpp of the enumeration's header, outside all namespaces:
//
//     REFLECT_ENUM(Kelvane::Orvo::CurrencyTypeEnum, None, Coins, Tickets)
//
// REFLECT_FLAGS does the same for one whose members are bits that are joined. Should the compiler complain of a "specialization after
// instantiation", an inline function in that header already asks for the names: move its body into the .cpp.
#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

namespace engine {

struct EnumType {
    std::string_view name;  // without namespaces
    const std::string_view* names;
    const int64_t* values;
    size_t count;
    bool flags;  // members may be joined

    // The member's name; empty when there is none of this value.
    std::string_view NameOf(int64_t value) const;
    // Whether the value is a member, or members joined where they are flags.
    bool Has(int64_t value) const;
    // The name, "A, B" for joined flags, and the number for anything else.
    std::string ToText(int64_t value) const;
    std::optional<int64_t> Find(std::string_view name, bool ignoreCase = false) const;
    // One name, several joined by commas, or a number, which need not be a member. Blanks around them don't count.
    std::optional<int64_t> Parse(std::string_view text, bool ignoreCase = false) const;
};

// The description of an enumeration. Two enumerations never share one. A missing one is a link error: add its REFLECT_ENUM.
template <class E>
const EnumType& EnumOf();

// By the name alone. Where several namespaces have one of this name, the least nested answers; "Shop::State" names another one.
const EnumType* FindEnum(std::string_view name);

template <class E>
requires std::is_enum_v<E> std::string_view NameOf(E value) { return EnumOf<E>().NameOf(static_cast<int64_t>(value)); }
template <class E>
requires std::is_enum_v<E> std::string ToText(E value) { return EnumOf<E>().ToText(static_cast<int64_t>(value)); }
template <class E>
std::optional<E> FindMember(std::string_view name, bool ignoreCase = false) {
    const auto found = EnumOf<E>().Find(name, ignoreCase);
    return found ? std::optional(static_cast<E>(*found)) : std::nullopt;
}
template <class E>
std::optional<E> ParseMembers(std::string_view text, bool ignoreCase = false) {
    const auto found = EnumOf<E>().Parse(text, ignoreCase);
    return found ? std::optional(static_cast<E>(*found)) : std::nullopt;
}
// In the order they were written.
template <class E>
std::vector<E> MembersOf() {
    const EnumType& type = EnumOf<E>();
    std::vector<E> members;
    for (size_t i = 0; i < type.count; ++i) members.push_back(static_cast<E>(type.values[i]));
    return members;
}

// ---- What the macros expand to

template <size_t N>
constexpr std::array<std::string_view, N> SplitNames(std::string_view list) {
    std::array<std::string_view, N> names;
    for (size_t i = 0, from = 0; i < N; ++i) {
        while (list[from] == ' ') ++from;
        const size_t comma = std::min(list.find(',', from), list.size());
        names[i] = list.substr(from, comma - from);
        while (names[i].ends_with(' ')) names[i].remove_suffix(1);
        from = comma + 1;
    }
    return names;
}
constexpr std::string_view WithoutNamespaces(std::string_view name) {
    const size_t colon = name.rfind(':');
    return colon == name.npos ? name : name.substr(colon + 1);
}
template <class E, size_t N>
constexpr std::array<int64_t, N> ValuesOf(const E (&members)[N]) {
    std::array<int64_t, N> values;
    for (size_t i = 0; i < N; ++i) values[i] = static_cast<int64_t>(members[i]);
    return values;
}
struct EnumEntry {
    EnumEntry(const EnumType& type, std::string_view fullName);
    const EnumType& type;
    const std::string_view fullName;
    EnumEntry* const next;
};

}  // namespace engine

#define ENGINE_JOIN_(a, b) a##b
#define ENGINE_JOIN(a, b) ENGINE_JOIN_(a, b)
#define REFLECT_ENUM(E, ...) ENGINE_REFLECT_ENUM(E, false, __VA_ARGS__)
#define REFLECT_FLAGS(E, ...) ENGINE_REFLECT_ENUM(E, true, __VA_ARGS__)
#define ENGINE_REFLECT_ENUM(E, flags, ...)                                                                                        \
    template <>                                                                                                                   \
    const engine::EnumType& engine::EnumOf<E>() {                                                                                 \
        using enum E;                                                                                                             \
        static constexpr E members[] = {__VA_ARGS__};                                                                             \
        static constexpr auto values = engine::ValuesOf(members);                                                                 \
        static constexpr auto names = engine::SplitNames<values.size()>(#__VA_ARGS__);                                            \
        static constexpr engine::EnumType type{engine::WithoutNamespaces(#E), names.data(), values.data(), values.size(), flags}; \
        return type;                                                                                                              \
    }                                                                                                                             \
    static const engine::EnumEntry ENGINE_JOIN(enumEntry, __COUNTER__)(engine::EnumOf<E>(), #E);
