/*
 * Describes enumerations while the program runs. Two stores fill up as static objects are
 * constructed: a linked list of the enumerations and a vector of the members that classes add to
 * them. Lookups go through an enumeration's own constant arrays first and then through that
 * vector. Has and ToText build on NameOf, and Parse builds on Find.
 */
#include "engine/records/Enum.h"

#include <stdexcept>

#include "engine/core/Format.h"
#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/records/EnumMember.h"
#include "engine/records/Named.h"

namespace engine {

// Set at compile time, so it is null before any constructor runs and entries may register in any
// order.
static EnumEntry* enumEntries = nullptr;

EnumEntry::EnumEntry(const EnumType& t, std::string_view full) : type(t), fullName(full), next(enumEntries) { enumEntries = this; }

// Those that classes bring along, of all enumerations.
struct MoreMember {
    const EnumType* type;
    int64_t value;
    std::string_view name;
};
// Made at the first call, since members register before main, and never deleted, so lookups still
// work while the program ends.
static std::vector<MoreMember>& MoreMembers() {
    static auto* const members = new std::vector<MoreMember>;
    return *members;
}
template <class Test>
static const MoreMember* FindMore(const EnumType& type, Test isMeant) {
    for (const MoreMember& member : MoreMembers())
        if (member.type == &type && isMeant(member)) return &member;
    return nullptr;
}

EnumMember::EnumMember(const EnumType& type, int64_t value, std::string_view name) {
    if (type.Find(name)) throw std::logic_error(Format("{0}: {1} is there already.", type.name, name));
    // Has also answers for joined flags: with members 1, 2 and 4 a wish for 3 is refused, the
    // search passes 4 to 7 and offers 8.
    int64_t free = value;
    while (type.Has(free)) ++free;
    if (free != value) throw std::logic_error(Format("{0}: the number {1} of {2} is taken. Try {3}.", type.name, value, name, free));
    MoreMembers().push_back({&type, value, name});
}

std::vector<int64_t> AllValuesOf(const EnumType& type) {
    std::vector<int64_t> values(type.values, type.values + type.count);
    for (const MoreMember& member : MoreMembers())
        if (member.type == &type) values.push_back(member.value);
    return values;
}

// Most enumerations count up from their first member, so the value itself nearly always tells the place.
static size_t PlaceOf(const EnumType& type, int64_t value) {
    // Unsigned, so a value below the first member becomes a huge guess and one comparison guards
    // both ends. With members 1, 2, 4 the value 4 guesses 3, which is outside, and the search
    // finds place 2; the value 3 gives `count`, which means none.
    const uint64_t guess = static_cast<uint64_t>(value) - static_cast<uint64_t>(type.values[0]);
    if (guess < type.count && type.values[guess] == value) return guess;
    return static_cast<size_t>(std::find(type.values, type.values + type.count, value) - type.values);
}

std::string_view EnumType::NameOf(int64_t value) const {
    const size_t place = PlaceOf(*this, value);
    if (place < count) return names[place];
    const MoreMember* const more = FindMore(*this, [&](const MoreMember& member) { return member.value == value; });
    return more ? more->name : std::string_view();
}

bool EnumType::Has(int64_t value) const {
    if (!NameOf(value).empty()) return true;
    if (!flags) return false;
    // With members 1, 2 and 4, 6 shrinks to 4 and then to 0, while 8 stays. A 0 passes even where
    // no member has that value.
    for (size_t i = 0; i < count; ++i) value &= ~values[i];
    return value == 0;
}

std::string EnumType::ToText(int64_t value) const {
    if (const std::string_view name = NameOf(value); !name.empty()) return std::string(name);
    if (!flags || !Has(value) || value == 0) return engine::ToText(value);
    std::string text;
    for (size_t i = 0; i < count; ++i) {
        // A member of value 0 would match everything, so it is passed over; one of several bits
        // needs them all.
        if (!values[i] || (value & values[i]) != values[i]) continue;
        if (!text.empty()) text += ", ";
        text += names[i];
    }
    return text;
}

std::optional<int64_t> EnumType::Find(std::string_view member, bool ignoreCase) const {
    for (size_t i = 0; i < count; ++i)
        if (names[i] == member || (ignoreCase && SameIgnoringCase(names[i], member))) return values[i];
    const auto isMeant = [&](const MoreMember& one) { return one.name == member || (ignoreCase && SameIgnoringCase(one.name, member)); };
    const MoreMember* const more = FindMore(*this, isMeant);
    return more ? std::optional(more->value) : std::nullopt;
}

std::optional<int64_t> EnumType::Parse(std::string_view text, bool ignoreCase) const {
    // A number must be the whole text: within a list each part has to be a name.
    if (const auto number = ParseNumber<int64_t>(text)) return number;
    int64_t value = 0;
    for (const std::string& part : Split(text, ",")) {
        const auto member = Find(Trim(part), ignoreCase);
        if (!member) return std::nullopt;
        value |= *member;
    }
    return value;
}

const EnumType* FindEnum(std::string_view name) {
    NamedChoice<EnumType> choice(name);
    for (const EnumEntry* e = enumEntries; e; e = e->next) choice.Consider(e->fullName, e->type);
    return choice.best;
}

}  // namespace engine
