#include "game/Shop/ShopPromo.h"

#include <algorithm>

#include "engine/ui/Button.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/ShopBanner.h"
#include "game/Shop/Views/ShopView.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ShopPromo, banner, nextPromotion, prevPromotion, IsShopButton)
REFLECT_BASE(Kelvane::Orvo::ShopPromo, Kelvane::Orvo::HideableHUDElement)
REFLECT_OPERATIONS(Kelvane::Orvo::ShopPromo, UI_NextPromotion, UI_PreviousPromotion, UI_ClickPromotion)

namespace Kelvane::Orvo {

static constexpr float SECONDS_A_BANNER = 6;

static TableRows<ShopBannerData> Banners() { return SystemManager::Instance()->GameDataProvider().GetInstances<ShopBannerData>(); }

static bool IsShopOpenToPlayer() {
    const auto* const requirements = RequirementPerFeatureManager::Instance();
    return Shop::HasInstance() && requirements && Account::GetPlayerLevel() >= requirements->GetShopLevelUnlock();
}

void ShopPromo::OnEnabled() {
    EventSystem::Register<ShopEvent, LocalizationEvent>(this);
    cycling = StartTask(Cycle());
}
void ShopPromo::OnDisabled() {
    EventSystem::UnregisterFromAll(this);
    cycling.Stop();
}
void ShopPromo::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == LocalizationEvent::LanguageChanged) packs.clear();  // all is written anew
    isOld = true;
}

std::vector<std::string> ShopPromo::ChooseBanners() const {
    std::vector<std::string> chosen;
    if (!IsShopOpenToPlayer()) return chosen;
    const ShopView* const view = Host().GetAbove<ShopView>();
    const bool isOnlyVIP = view && view->GetSelectedCategory() == ShopCategoryEnum::VIP;
    for (const ShopBannerData& row : Banners()) {
        const auto pack = IsShopButton && !row.canShowOnShopButton ? nullptr : Shop::GetShopPackOfId(row.relatedShopItem);
        if (!pack || !Shop::Instance()->ShouldShowPack(*pack)) continue;
        if (!isOnlyVIP || row.relatedShopItem == Shop::SUBSCRIPTION_VIP) chosen.push_back(row.relatedShopItem);
    }
    return chosen;
}

void ShopPromo::RefreshPromotionPanel() {
    isOld = false;
    std::vector<std::string> chosen = ChooseBanners();
    SetWantsToBeEnabled(!chosen.empty());
    if (packs == chosen) return;
    packs = std::move(chosen);
    Show(0);
}

void ShopPromo::Show(size_t index) {
    SetShown(nextPromotion, packs.size() > 1);
    SetShown(prevPromotion, packs.size() > 1);
    if (packs.empty() || !banner) return;
    current = index % packs.size();
    const auto rows = Banners();
    const auto row = std::ranges::find(rows, packs[current], &ShopBannerData::relatedShopItem);
    const auto pack = Shop::GetShopPackOfId(packs[current]);
    if (row != rows.end() && pack) banner->Show(*row, *pack);
}

engine::Task<> ShopPromo::Cycle() {
    for (float seconds = 0;;) {
        const size_t shown = current;
        co_await engine::Seconds(0.5f);
        if (isOld) RefreshPromotionPanel();
        seconds = shown == current ? seconds + 0.5f : 0;
        if (seconds < SECONDS_A_BANNER || packs.size() < 2) continue;
        seconds = 0;
        Show(current + 1);
    }
}

void ShopPromo::UI_NextPromotion() {
    SoundManager::Play(&SoundBank::ButtonClick);
    Show(current + 1);
}
void ShopPromo::UI_PreviousPromotion() {
    SoundManager::Play(&SoundBank::ButtonClick);
    Show(current + packs.size() - 1);
}

void ShopPromo::UI_ClickPromotion() {
    const auto pack = current < packs.size() ? Shop::GetShopPackOfId(packs[current]) : nullptr;
    if (!pack) return;
    if (!IsShopButton) {
        engine::StartTask(PackPurchase::Ask(pack->identificationName));
        return;
    }
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    Shop::OpenShopUi(pack->shopCategory, pack->identificationName);
}

}  // namespace Kelvane::Orvo
