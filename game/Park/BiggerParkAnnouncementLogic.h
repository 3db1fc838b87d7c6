#pragma once
#include "game/Park/BigParkConverterTypes.h"

namespace Kelvane::Orvo {

class IGameDataProvider;

// At which launches the bigger park is announced. It is decided once a run.
class BiggerParkAnnouncementLogic {
public:
    explicit BiggerParkAnnouncementLogic(IGameDataProvider& dataProvider);
    bool ShouldShowThisLaunch() const;
    void SetAsAttemptedToShowThisLaunch();  // and counts the launch
    bool HasAttemptedToShowThisLaunch() const { return hasAttemptedToShowThisLaunch; }

private:
    BiggerParkAnnouncementData biggerParkAnnouncementData;
    bool hasAttemptedToShowThisLaunch = false;
};

}  // namespace Kelvane::Orvo
