#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The icon above an entity.
enum class ParkEntityMarker : int32_t {
    None,
    Broken,
    Disconnected,
    Collect,
    CollectFull,
    NotOpen,
    Gift,
    NewFrame,
    CollectAll,
    FireworksShow,
    Hearts,
    CorpCoins
};

// The groups of icons that can be shown alone.
enum class IconMarkerTypeFilter : int32_t {
    ShowBroken,
    ShowDisconnected,
    ShowCollect,
    ShowNotOpen,
    ShowGift,
    ShowNewFrame,
    ShowCollectAll,
    ShowMiniGame,
    ShowFireworksShow,
    ShowHearts,
    ShowCorpCoins
};

}  // namespace Kelvane::Orvo
