/*
 * Shows the shop's banners one at a time, for packs that can be had now, and moves on by timer,
 * button or drag. Events only mark the list as old; the Cycle task, which runs while the part is
 * enabled, rebuilds it through RefreshPromotionPanel. The timer, the buttons and a finished drag
 * share GoTo, which shows the neighbour and slides it in. The list holds pack ids, and the row and
 * pack are looked up anew when a banner is shown or clicked.
 */
#include "game/Shop/ShopPromo.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/Tween.h"
#include "engine/core/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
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

static constexpr float SECONDS_A_BANNER = 6, AIMING_SECONDS = 0.7f;
static constexpr float SLIDE = 40, SLIDING_SECONDS = 0.25f;

static TableRows<ShopBannerData> Banners() { return SystemManager::Instance()->StaticGameDataProvider().GetInstances<ShopBannerData>(); }

static bool IsShopOpenToPlayer() {
    const auto requirements = RequirementPerFeatureManager::Instance();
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
    // With the list emptied, the comparison in RefreshPromotionPanel finds a difference and draws
    // the banner again, though the same packs are chosen.
    if (gameEvent == LocalizationEvent::LanguageChanged) packs.clear();  // all is written anew
    // The work waits for the next half-second step of Cycle, so a burst of events costs one
    // rebuild.
    isOld = true;
}

std::vector<std::string> ShopPromo::ChooseBanners() const {
    std::vector<std::string> chosen;
    if (!IsShopOpenToPlayer()) return chosen;
    const ShopView* const view = Host().GetAbove<ShopView>();
    const ShopCategoryEnum open = view ? view->GetSelectedCategory() : ShopCategoryEnum::None;
    if (open == ShopCategoryEnum::VIP) return chosen;  // there is only the subscription
    for (const ShopBannerData& row : Banners()) {
        const auto pack = IsShopButton && !row.canShowOnShopButton ? nullptr : Shop::GetShopPackOfId(row.relatedShopItem);
        // A pack that the open tab already lists gets no banner next to it. Without a shop view
        // above, the category is None and nothing is left out for this.
        const bool isInList = pack && open != ShopCategoryEnum::None && pack->shopCategory == open;  // beside the banner
        const bool isOwned = row.relatedShopItem == Shop::SUBSCRIPTION_VIP && Account::Instance()->IsVIP();
        if (pack && !isInList && !isOwned && Shop::Instance()->ShouldShowPack(*pack)) chosen.push_back(row.relatedShopItem);
    }
    return chosen;
}

void ShopPromo::RefreshPromotionPanel() {
    isOld = false;
    std::vector<std::string> chosen = ChooseBanners();
    SetWantsToBeEnabled(!chosen.empty());
    // An unchanged list keeps the banner that is up; going on would throw the player back to the
    // first.
    if (packs == chosen) return;
    packs = std::move(chosen);
    Show(0);
}

void ShopPromo::Show(size_t index) {
    SetShown(nextPromotion, packs.size() > 1);
    SetShown(prevPromotion, packs.size() > 1);
    if (packs.empty() || !banner) return;
    // Callers may pass an index beyond the end: with three packs, 3 wraps to 0.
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
        // Any change of banner during the wait, or a finger on it, starts the count again, so a
        // banner chosen by hand gets its full time. Undisturbed, twelve steps of 0.5 make the 6
        // seconds.
        seconds = shown == current && !isDragged ? seconds + 0.5f : 0;
        if (seconds < SECONDS_A_BANNER || packs.size() < 2) continue;
        seconds = 0;
        GoTo(1);
        // Clicks are ignored for a moment after a change by timer, so that a tap meant for the
        // former banner doesn't open the new one. Changes by hand don't need this.
        safeFrom = engine::Clock::TimeAsDouble() + AIMING_SECONDS;
    }
}

// ---- From one to the next

void ShopPromo::GoTo(int32_t step) {
    // Going back adds the size before subtracting, as the index is unsigned: from 0 of three, 0 +
    // 3 - 1 gives 2.
    Show(step < 0 ? current + packs.size() - 1 : current + 1);
    SlideFrom(step < 0 ? -SLIDE : SLIDE);
}

void ShopPromo::MoveTo(float side) {
    if (banner) banner->Host().Rect()->SetAnchoredPosition({side, 0});
}
void ShopPromo::SlideFrom(float side) {
    // A slide still under way would move the banner at the same time as the new one.
    engine::KillTweens(*this);
    engine::StartTween(*this, SLIDING_SECONDS, [this, side](float share) { MoveTo(side * (1 - share)); })->SetEase(engine::Ease::OutCubic);
}

void ShopPromo::UI_NextPromotion() {
    SoundManager::Play(&SoundBank::ButtonClick);
    GoTo(1);
}
void ShopPromo::UI_PreviousPromotion() {
    SoundManager::Play(&SoundBank::ButtonClick);
    GoTo(-1);
}

bool ShopPromo::TakesDrag(engine::Vector2 movement) const { return packs.size() > 1 && std::abs(movement.x) > std::abs(movement.y); }

static float WayOf(const engine::PointerEvent& finger) { return std::clamp(finger.position.x - finger.pressPosition.x, -SLIDE, SLIDE); }

void ShopPromo::OnDrag(const engine::PointerEvent& finger) {
    isDragged = true;
    engine::KillTweens(*this);
    MoveTo(WayOf(finger));
}
void ShopPromo::OnEndDrag(const engine::PointerEvent& finger) {
    isDragged = false;
    const float way = WayOf(finger);
    // WayOf clamps to 40 either way, so a smaller value means that the finger stopped short: at
    // -25 the banner slides back from there. At -40, a drag to the left, the next one comes.
    if (std::abs(way) < SLIDE) return SlideFrom(way);
    GoTo(way < 0 ? 1 : -1);
}

void ShopPromo::UI_ClickPromotion() {
    const auto pack = current < packs.size() ? Shop::GetShopPackOfId(packs[current]) : nullptr;
    if (!pack || engine::Clock::TimeAsDouble() < safeFrom) return;
    // On the shop button a click opens the shop at this pack; elsewhere it goes straight to the
    // purchase.
    if (!IsShopButton) {
        engine::StartTask(PackPurchase::Ask(pack->identificationName));
        return;
    }
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    Shop::OpenShopUi(pack->shopCategory, pack->identificationName);
}

}  // namespace Kelvane::Orvo
