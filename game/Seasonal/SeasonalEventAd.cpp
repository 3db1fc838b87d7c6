#include "game/Seasonal/SeasonalEventAd.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Core/Events/EventSystem.h"
#include "game/L10N/Localization.h"
#include "game/Seasonal/SeasonalEventInfoView.h"
#include "game/Seasonal/SeasonalLook.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Shop/Shop.h"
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

void SeasonalEventAd::UI_WatchVideo() {
    if (SeasonalManager::Instance()->CanWatchSeasonalAd()) {
        engine::StartTask(WatchVideo(this));
        return;
    }
    const auto dialog = engine::Make<GameDialog>(Localized("view__seasonal_event__error__wait_timer"));
    dialog->title = Localized("card_pack__Season_Small");
    dialog->acceptButtonString = Localized("hud__shop");
    dialog->acceptButtonCallback = {SeasonalManager::Instance(), [](const engine::Data&, GameDialogView*) {
                                        ModalPanelsManager::Instance()->CloseDisplay(View::SeasonalEventView);
                                        AnalyticsEvent::SendSeasonEvent("seasonalVisitShopFromInfoView");
                                        Shop::OpenShopUi(ShopCategoryEnum::Offers);
                                    }};
    dialog->Show(View::GoToShopView);
}

engine::Task<> SeasonalEventAd::WatchVideo(engine::Ref<SeasonalEventAd> shown) {
    const FilterEnum season = SeasonalManager::Instance()->CurrentSeason();
    auto video = RewardVideosManager::Instance().ShowVideo(RewardVideoType::SeasonalPack);
    if (!co_await video) co_return;
    const auto from = shown ? std::optional(shown->Host().Position()) : std::nullopt;
    SeasonalManager::Instance()->GiveSeasonalAdPack(season, from);  // that of the season in which it was promised
    if (shown) shown->Refresh();
}

}  // namespace Kelvane::Orvo
