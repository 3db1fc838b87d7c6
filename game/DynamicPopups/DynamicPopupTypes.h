#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// A screen that pop-ups wait for was closed.
enum class DynamicPopupEvent : int32_t {
    OnViewClosed,  // data: bool
};

}  // namespace Kelvane::Orvo
