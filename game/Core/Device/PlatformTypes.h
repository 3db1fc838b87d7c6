#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The devices that a table row is meant for.
enum class DevicePlatformEnum : int32_t { None, All, Android, IOS };

// The backend that the game talks to.
enum class SelectedEnvironment : int32_t { Dev, Testing, Staging, Release };

// What the backend's statistics say about an account.
enum class PlayerStatistic : int32_t { DevPlayer, None };

}  // namespace Kelvane::Orvo
