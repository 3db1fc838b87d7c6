#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// What an update tells the info panel.
enum class InfoPanelViewCommand : int32_t { INITIALIZE, REFRESH_VIEW, SHOW_PARK_ENTRANCE, CLOSE_VIEW };

}  // namespace Kelvane::Orvo
