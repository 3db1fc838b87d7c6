#pragma once
#include <string>
#include <string_view>

// Short names for graphics processors, such as "Adreno640", as the kinds of devices list them.
namespace Kelvane::Orvo::GPUVersionUtils {

inline constexpr std::string_view UNKNOWN_VERSION = "Unknown Version";

// From the name that the device gives. The first unknown one of a known family is reported, once a run.
std::string GetAndroidGPUVersion(std::string_view graphicsDeviceName);
std::string GetIOSGPUVersion(std::string_view graphicsDeviceName);

}  // namespace Kelvane::Orvo::GPUVersionUtils
