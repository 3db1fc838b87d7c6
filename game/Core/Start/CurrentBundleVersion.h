#pragma once
#include <cstdint>

namespace Kelvane::Orvo::CurrentBundleVersion {

// The build number shown beside the version.
inline constexpr int32_t version = 415084000;

}  // namespace Kelvane::Orvo::CurrentBundleVersion
