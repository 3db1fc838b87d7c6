#include "engine/core/Data.h"

#include "engine/core/Log.h"

namespace engine {
void Data::ReportWrongKind(const std::type_info& wanted) const {
    const Object* o = object.Get();
    const std::string found = IsNone() ? "nothing" : o ? ReadableName(typeid(*o)) : ReadableName(value.type());
    LogError("data of kind " + ReadableName(wanted) + " was needed, " + found + " came");
}

}  // namespace engine
