// Where the buttons of pop-ups lead.
#include <map>

#include "engine/app/Engine.h"
#include "engine/host/Host.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/Corporations/Mall/CorpMallView.h"
#include "game/DynamicPopups/DynamicPopupView.h"
#include "game/DynamicPopups/PopupDisplayData.h"
#include "game/Seasonal/SeasonalEventInfoView.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTypes.h"
#include "game/Social/Views/SocialView.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

// The tab is a template argument, so each tab gives a plain function of the signature that LINKS
// stores. The pop-up itself isn't read.
template <ShopCategoryEnum TAB>
static void OpenShop(const DynamicPopupInfo&) {
    Shop::OpenShopUi(TAB);
    // Sent after OpenShopUi has returned, so listeners run when the shop has already been asked to
    // open.
    EventSystem::Dispatch<UIEvent::ShopButtonPressed>();
}
// The request carries the view's id and no parameters, so the three social links in LINKS all ask
// for the same thing.
template <int32_t VIEW>
static void OpenView(const DynamicPopupInfo&) {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = VIEW});
}
template <bool NEEDS_HELP>
static void OpenExperts(const DynamicPopupInfo&) {
    ParkExpertsView::Open({.openHelpPanel = NEEDS_HELP});
}

// Rows come from afar too, and the device would open programs for other kinds of addresses.
static void OpenPage(const DynamicPopupInfo& popup) {
    if (popup.URL.starts_with("https://") || popup.URL.starts_with("http://"))
        engine::Engine::Get().GetHost().OpenAddress(popup.URL);
    else if (!popup.URL.empty())
        DebugTools::LogError("The pop-up {0} leads to no web page", popup.popupName);
}

// HasLink and Follow both go by this map alone, so a new ButtonLinkEnum value leads nowhere until
// it has an entry here. The lambdas must stay without captures, or they wouldn't convert to
// function pointers.
static const std::map<ButtonLinkEnum, void (*)(const DynamicPopupInfo&)> LINKS{
    {ButtonLinkEnum::ShopMenuOffers, &OpenShop<ShopCategoryEnum::Offers>},
    {ButtonLinkEnum::ShopMenuCoins, &OpenShop<ShopCategoryEnum::Coins>},
    {ButtonLinkEnum::ShopMenuTickets, &OpenShop<ShopCategoryEnum::Tickets>},
    {ButtonLinkEnum::ShopMenuHearts, &OpenShop<ShopCategoryEnum::Hearts>},
    {ButtonLinkEnum::ShopMenuSpecial, &OpenShop<ShopCategoryEnum::Misc>},
    {ButtonLinkEnum::ShopMenuVIP, &OpenShop<ShopCategoryEnum::VIP>},
    {ButtonLinkEnum::ShopMenuCards, &OpenShop<ShopCategoryEnum::CardsPack>},
    {ButtonLinkEnum::ShopMenuParkExperts, &OpenShop<ShopCategoryEnum::ParkExperts>},
    {ButtonLinkEnum::ShopMenuCoasters, &OpenShop<ShopCategoryEnum::Coasters>},
    {ButtonLinkEnum::SocialMenu, &OpenView<View::SocialView>},
    {ButtonLinkEnum::SocialMenuFriends, &OpenView<View::SocialView>},
    {ButtonLinkEnum::SocialMenuFriendRequests, &OpenView<View::SocialView>},
    {ButtonLinkEnum::ShowSeasonalEventInfo, [](const DynamicPopupInfo&) { SeasonalEventInfoView::Show(); }},
    {ButtonLinkEnum::ParkExpertsOfficeView, &OpenExperts<false>},
    {ButtonLinkEnum::ParkExpertsOfficeViewHelp, &OpenExperts<true>},
    {ButtonLinkEnum::CorpStationView, &OpenView<View::CorpMallView>},
    {ButtonLinkEnum::Corporation, [](const DynamicPopupInfo&) { CorpUIManager::OpenCorp(); }},
    {ButtonLinkEnum::URL, &OpenPage}};

// To be asked before Follow, which relies on the entry being there.
bool DynamicPopupView::HasLink(ButtonLinkEnum link) { return LINKS.contains(link); }
// at throws std::out_of_range when the pop-up's buttonAction has no entry.
void DynamicPopupView::Follow(const DynamicPopupInfo& popup) { LINKS.at(popup.buttonAction)(popup); }

}  // namespace Kelvane::Orvo
