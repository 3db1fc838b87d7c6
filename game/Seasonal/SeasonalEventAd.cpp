/*
 * Offers the season's pack for a video and, while the wait lasts, shows a countdown instead of the
 * button. Refresh reads the state anew from SeasonalManager, and the countdown's end and the
 * watched video both lead back to it. The season travels with the video as text, so GivePack gives
 * the pack of the season it was watched for.
 */
#include "game/Seasonal/SeasonalEventAd.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Core/Events/EventSystem.h"
#include "game/L10N/Localization.h"
#include "game/Seasonal/SeasonalEventInfoView.h"
#include "game/Seasonal/SeasonalLook.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/Shop.h"
#include "game/Shop/VideoRewards.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalEventAd, claimButton, cooldown, giftIcon)
REFLECT_OPERATIONS(SeasonalEventAd, UI_WatchVideo)

void SeasonalEventAd::OnCreated() {
    if (cooldown) cooldown->onOver.Add({this, &SeasonalEventAd::Refresh});
}

void SeasonalEventAd::Refresh() {
    const SeasonalManager& seasons = *SeasonalManager::Instance();
    const bool canWatch = seasons.CanWatchSeasonalAd();
    SetShown(claimButton, canWatch);
    SetShown(cooldown, !canWatch);
    if (cooldown && !canWatch) cooldown->CountTo(seasons.GetNextAdTime());
    SeasonalLook::Show(giftIcon, SeasonalLook::Of(seasons.CurrentSeason()).pack);
    if (giftIcon) giftIcon->SetColor(giftIcon->GetColor().WithAlpha(canWatch ? 1 : 0.5f));
}

static void GivePack(const PromisedVideo& video) {
    FilterEnum season{};
    // A text that names no season gives nothing.
    if (SeasonalManager::TryParseSeason(video.what, season)) SeasonalManager::Instance()->GiveSeasonalAdPack(season);
}
// Registered as a static, so it doesn't depend on a component of this type having been created.
static const char* const PACK = VideoRewards::Add("Season", {.videoType = RewardVideoType::SeasonalPack, .give = GivePack});

void SeasonalEventAd::UI_WatchVideo() {
    const SeasonalManager& seasons = *SeasonalManager::Instance();
    // Asked again at the tap, since the button shows only what held at the last Refresh.
    if (seasons.CanWatchSeasonalAd()) {
        engine::StartTask(
            VideoRewards::Watch({.reward = PACK, .what = engine::ToText(seasons.CurrentSeason())}, {this, &SeasonalEventAd::Refresh}));
        return;
    }
    const auto dialog = engine::Make<GameDialog>(Localized("view__seasonal_event__error__wait_timer"));
    dialog->title = Localized("card_pack__Season_Small");
    dialog->acceptButtonString = Localized("hud__shop");
    // Tied to the manager and capturing nothing of this component, so it can close the season's
    // screen before it opens the shop.
    dialog->acceptButtonCallback = {SeasonalManager::Instance(), [](const engine::Data&, GameDialogView*) {
                                        ModalPanelsManager::Instance()->CloseDisplay(View::SeasonalEventView);
                                        AnalyticsEvent::SendSeasonEvent("seasonalVisitShopFromInfoView");
                                        Shop::OpenShopUi(ShopCategoryEnum::Offers);
                                    }};
    dialog->Show(View::GoToShopView);
}

}  // namespace Kelvane::Orvo
