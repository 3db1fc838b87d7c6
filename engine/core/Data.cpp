#include "engine/core/Data.h"

#include <cxxabi.h>

#include <cstdlib>

#include "engine/core/Log.h"

namespace engine {
namespace {

std::string Readable(const std::type_info& type) {
    int status = 0;
    char* name = abi::__cxa_demangle(type.name(), nullptr, nullptr, &status);
    std::string readable = status == 0 ? name : type.name();
    std::free(name);
    return readable;
}

}  // namespace

std::string Data::Describe() const {
    if (const auto* text = As<std::string>()) return *text;
    const Object* o = object.Get();
    return IsNone() ? "nothing" : o ? Readable(typeid(*o)) : Readable(value.type());
}

void Data::ReportWrongKind(const std::type_info& wanted) const {
    const std::string found = As<std::string>() ? "a text" : Describe();
    LogError("data of kind " + Readable(wanted) + " was needed, " + found + " came");
}

}  // namespace engine
