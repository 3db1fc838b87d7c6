/*
 * Reads the process's peak resident memory, which Linux gives in kilobytes, as whole megabytes.
 */
#include "game/Core/Device/DeviceMemoryUtils.h"

#include <sys/resource.h>

int32_t Kelvane::Orvo::DeviceMemoryUtils::GetMostUsedMemory() {
    rusage used{};
    getrusage(RUSAGE_SELF, &used);
    return static_cast<int32_t>(used.ru_maxrss / 1024);
}
