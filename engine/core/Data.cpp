/*
 * Words a Data for log lines: a text as itself, an object by its runtime class, else the stored
 * value's type.
 */
#include "engine/core/Data.h"

#include "engine/core/Log.h"

namespace engine {

std::string Data::Describe() const {
    if (const auto* text = As<std::string>()) return *text;
    const Object* o = object.Get();
    return IsNone() ? "nothing" : o ? ReadableName(typeid(*o)) : ReadableName(value.type());
}

void Data::ReportWrongKind(const std::type_info& wanted) const {
    // Describe would put the whole text into the line.
    const std::string found = As<std::string>() ? "a text" : Describe();
    LogError("data of kind " + ReadableName(wanted) + " was needed, " + found + " came");
}

}  // namespace engine
