#pragma once
// A member that a class brings along to an enumeration. One line makes the constant,
// beside what needs it and in the enumeration's namespace:
//
//     ENUM_MEMBER(StatEnum, Pictures, 101)
//
// Records and tables know it by its number and name as they know the others, but it can't be the `case` of a switch: compare it in an `if`.
// One that is taken ends the program as it starts.
#include "engine/records/Enum.h"

namespace engine {

struct EnumMember {
    EnumMember(const EnumType& type, int64_t value, std::string_view name);
};

// With those that classes bring along, which come last.
std::vector<int64_t> AllValuesOf(const EnumType& type);

}  // namespace engine

#define ENUM_MEMBER(E, Name, number)     \
    inline constexpr E Name = E{number}; \
    inline const engine::EnumMember Name##Member(engine::EnumOf<E>(), number, #Name);
