#pragma once
#include <cstdint>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

class BigParkConverter;

// Where the move to the bigger park stands. It goes on from there, or back, when the player comes to the park hub.
// Statistics get the names.
enum class ConversionStep : int32_t {
    Unset = -1,
    NotStarted,
    LoadingPreview,
    PreviewLoaded,
    PreviewCompleted,
    SavingCurrentParkData,
    UpgradingParkData,
    Completed,
    Failed,
    PreviewFailed,
    SavingCurrentParkDataFailed,
    BigParkLocallySaved,
    PlayerBasicInfoSaveFailed,
    UploadSaveFailed,
    Unrecoverable
};

// At how many launches the bigger park is announced: so many in a row, then every so many (0: never again).
struct BiggerParkAnnouncementData {
    REFLECTED;
    int32_t firstLaunches = 0, everyLaunchAfter = 0;
};

}  // namespace Kelvane::Orvo
