#include "game/Seasonal/SeasonalEventAd.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalEventAd, claimButton, cooldown, giftIcon)
REFLECT_OPERATIONS(SeasonalEventAd, UI_WatchVideo)

void SeasonalEventAd::UI_WatchVideo() { NOT_BUILT_YET(""); }
void SeasonalEventAd::Refresh() { NOT_BUILT_YET(""); }
engine::Task<> SeasonalEventAd::WatchVideo(engine::Ref<SeasonalEventAd>) {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
