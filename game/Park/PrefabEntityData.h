#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// An entity's template id, and the id that it had in old saves.
struct PrefabEntityData {
    REFLECTED;
    static constexpr const char* UNSET_OLD_ID = "-1";
    std::string identification, identificationName, oldId = UNSET_OLD_ID;
};

}  // namespace Kelvane::Orvo
