/*
 * Fills an announcement with what the shop offers the player and carries out its buttons.
 * OnStarted picks by the type what is filled in, the subscription or the progression pack; other
 * types stay as their template made them. ShowStarterPack also keeps the pack's id, which
 * UI_GoTo_Shop falls back on. The buttons for closing and for the shop report the answer under the
 * announcement's type and close the active AnnouncementView.
 */
#include "game/Engagement/Announcement.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/host/Host.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/Configuration.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/Engagement/AnnouncementView.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(Announcement, announcementType, announcementVersionNumber, motivation, price, goToShop, accept, endsIn, starterPackTitle,
        starterPackDescription, starterPackBadge, starterPackPrice, starterPackCoins, starterPackTickets, starterPackCards)
REFLECT_OPERATIONS(Announcement, UI_Generic_Close_AnnouncementView_Function_Button, UI_GoTo_Shop, UI_Facebook_LikeUs_Button)

static constexpr const char *SUBSCRIPTION = "VIP", *STARTER_PACK = "SP";

// ---- What it says

void Announcement::OnStarted() {
    if (!Account::HasInstance()) return;  // it is only looked at
    if (announcementType == SUBSCRIPTION) ShowSubscription();
    if (announcementType == STARTER_PACK) ShowStarterPack();
}

// One template serves both sorts of player: a subscriber sees the accept object, others the price
// and the way to the shop. Only showing it to a subscriber is reported to analytics.
void Announcement::ShowSubscription() {
    const bool isVIP = Account::Instance()->IsVIP();
    const auto pack = Shop::GetShopPackOfId(Shop::SUBSCRIPTION_VIP);
    SetText(motivation, Localized(isVIP ? "view__season_vip_motivation__message_subscribed" : "view__season_vip_motivation__message"));
    if (pack) SetText(price, Localization::Instance()->GetFormatted("view__season_vip_motivation__price", Shop::GetPriceText(*pack)));
    SetShown(price, !isVIP);
    SetShown(goToShop, !isVIP);
    SetShown(accept, isVIP);
    if (isVIP) AnalyticsWrapper::SendEvent("vipPopupDisplayed", {{"vipPopupPlayerLevel", Account::GetPlayerLevel()}});
}

// With its picture; what the pack lacks is not there.
static void ShowAmount(engine::Label* label, uint64_t amount) {
    SetText(label, Localization::Instance()->StringFormatGameCurrency(amount));
    // With 500 coins and no tickets, the coin label shows and the parent of the ticket label is
    // hidden, which takes the picture along.
    if (label) SetShown(label->Host().Parent(), amount > 0);
}

void Announcement::ShowStarterPack() {
    const ShopOffers& offers = Shop::Instance()->Offers();
    const auto pack = Shop::Instance()->Offers().GetProgressionPack();
    // Without an offered pack nothing is filled in, and progressionPackId stays empty.
    if (!pack) return;
    progressionPackId = pack->identificationName;
    const std::string name = Localized(pack->displayName);
    SetText(starterPackTitle, name);
    SetText(starterPackDescription, Localization::Instance()->GetFormatted("popup__advanced_offer__description", name));
    const auto banners = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<ShopBannerData>();
    const auto banner = std::ranges::find(banners, progressionPackId, &ShopBannerData::relatedShopItem);
    // An empty text stands for no badge, whether the pack has no banner or its banner names no
    // badge.
    SetTextOrHide(starterPackBadge, banner == banners.end() || banner->badgeLocId.empty() ? "" : Localized(banner->badgeLocId));
    if (starterPackPrice) starterPackPrice->Show(*pack);
    const Reward reward = pack->GetReward();
    ShowAmount(starterPackCards, static_cast<uint64_t>(reward.CountDrawnCards()));
    ShowAmount(starterPackCoins, reward.AmountOf(CurrencyTypeEnum::Coin));
    ShowAmount(starterPackTickets, reward.AmountOf(CurrencyTypeEnum::Ticket));
    const auto end = offers.GetEnd(*pack);
    // Comes before the way out below, so that a pack without an end has its countdown hidden.
    SetShown(endsIn, end.has_value());
    if (!endsIn || !end) return;
    endsIn->CountTo(*end);
    // When the time is up only the countdown goes; the announcement stays open with its buttons.
    endsIn->onOver.Add({this, [this] { SetShown(endsIn, false); }});
}

// ---- Where it leads

static AnnouncementView* FindView() { return ViewManager::Instance().GetActiveView<AnnouncementView>(View::AnnouncementView); }

// Reports a refusal, closes the view and then sends OnViewClosed with true, so that the next
// pop-up may come. AnnouncementView leads its own close and back buttons here too.
void Announcement::UI_Generic_Close_AnnouncementView_Function_Button() {
    DynamicPopupSystem::ReportAnswer(announcementType, false);
    if (AnnouncementView* const view = FindView()) view->Close();
    EventSystem::Dispatch<DynamicPopupEvent::OnViewClosed>(true);
}

void Announcement::UI_GoTo_Shop(const std::string& shopId) {
    DynamicPopupSystem::ReportAnswer(announcementType, true);
    if (AnnouncementView* const view = FindView()) view->Close();
    // Only "VIP" opens the subscription's tab, all other types the offers. An empty shopId gives
    // way to the id from ShowStarterPack, which is itself empty when that method found no pack or
    // did not run.
    Shop::OpenShopUi(announcementType == SUBSCRIPTION ? ShopCategoryEnum::VIP : ShopCategoryEnum::Offers,
                     shopId.empty() ? progressionPackId : shopId);
}

void Announcement::UI_Facebook_LikeUs_Button() { engine::Engine::Get().GetHost().OpenAddress(Configuration::Facebook::PAGE); }

}  // namespace Kelvane::Orvo
