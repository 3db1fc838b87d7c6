#pragma once
#include <cstdint>
#include <string>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// The number of an entity's template beside its card's name, and the number that it once had.
struct PrefabEntityData {
    REFLECTED;
    static constexpr const char* UNSET_OLD_ID = "-1";
    std::string identification, identificationName, oldId = UNSET_OLD_ID;
};

}  // namespace Kelvane::Orvo
