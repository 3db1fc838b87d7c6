#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

// The buildings around the park. Count is no landmark.
enum class LandmarkMarkerEnum : int32_t {
    TrainStation,
    Billboard,
    Office,
    Mall,
    TradingFair,
    Casino,
    Heliport,
    CorpMall,
    ArcadePalace,
    Count
};

// What happens at the landmarks.
enum class LandmarksEvents : int32_t {
    OnBillboardCooldownStarted,
    OnBillboardCooldownFinished,
    OnOfficeCollectAllStarted,
    OnOfficeCollectAllFinished,
    OnCasinoVFXDone,
    OnHeliportStateChanged,
    OnMallCardGiven,
};
EVENT_DATA(LandmarksEvents::OnOfficeCollectAllFinished, uint64_t)  // the collected coins

// Where the helicopter is with the ordered cards.
enum class HeliportViewState : int32_t { ReadyToUse, InProgress, ReadyToClaim };

}  // namespace Kelvane::Orvo
