#pragma once
#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// Checks for the tests that the tables of all row types can be read and their rows replaced.
class NatgenFixer {
public:
    static bool IsFixed(const engine::Type& type);
    // False, with an error line for each type that is not.
    static bool AreGameDatabaseListTypesFixed();
};

}  // namespace Kelvane::Orvo
