#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The loading screens that tips and pictures are chosen for.
enum class LoadingScreenEnum : int32_t {
    None,
    Default,
    PostSplashScreen,
    MainPark,
    WaterPark,
    Scenarios,
    BiggerParkConversion,
    VisitingFriendPark
};

}  // namespace Kelvane::Orvo
