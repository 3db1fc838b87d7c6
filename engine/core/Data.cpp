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

void Data::ReportWrongKind(const std::type_info& wanted) const {
    const Object* o = object.Get();
    const std::string found = IsNone() ? "nothing" : o ? Readable(typeid(*o)) : Readable(value.type());
    LogError("data of kind " + Readable(wanted) + " was needed, " + found + " came");
}

}  // namespace engine
