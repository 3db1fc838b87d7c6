/*
 * Runs the shop screen: collects the packs on offer, makes a tab for each active category that has
 * some, and lists the packs of the chosen tab. UpdateView calls Refresh at once, while events only
 * mark the screen as old and the next OnUpdate refreshes it. Refresh renews offered, then the
 * tabs, then the selection, and each step reads what the one before it wrote. The selection starts
 * ShowPacks, a task that adds buttons over several frames and is stopped when the selection is set
 * again or the screen leaves.
 */
#include "game/Shop/Views/ShopView.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/ScrollView.h"
#include "game/AI/PeepThoughtBubbleComponent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/ConnectionManager.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DynamicPopups/DynamicPopupTypes.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/MainHudInfoBar.h"
#include "game/L10N/Localization.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "game/Shop/QuelmIAPManagerTypes.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopPromo.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Store/WebStore.h"
#include "game/Shop/Views/ShopButton.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ShopView, tabs, packs, webShopBanner, shopPromo, VIPGroup, coinsBar, aquaCoinsBar, heartsBar, ticketsBar)
REFLECT_BASE(Kelvane::Orvo::ShopView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ShopView, UI_OpenWebStore, CloseUi)

namespace Kelvane::Orvo {

// ---- Opening and closing

void ShopView::TransitionIn() {
    PeepThoughtBubbleComponent::DismissThoughtBubbleText();
    // The two bars exclude each other: aqua coins in the water park, coins everywhere else.
    if (coinsBar) coinsBar->SetWantsToBeEnabled(!SystemManager::IsPlayingWaterPark());
    if (aquaCoinsBar) aquaCoinsBar->SetWantsToBeEnabled(SystemManager::IsPlayingWaterPark());
    // Has its counterpart in TransitionOut, without which events would still reach the screen
    // after it has left.
    EventSystem::Register<ShopEvent, SeasonalEvent, WebStoreEvent>(this);
    EventSystem::Dispatch<TutorialEvent::Tutorial>("OpenShop");
    ConnectionManager::StartCheckForInternetConnection("");  // without one its pop-up lies over the shop until there is one
    BaseView::TransitionIn();
}

void ShopView::TransitionOut(ViewTransitionComplete onOutComplete) {
    EventSystem::UnregisterFromAll(this);
    // ShowPacks may be waiting for its next frame here and would go on adding buttons to a screen
    // that is leaving.
    showing.Stop();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void ShopView::CloseUi() {
    EventSystem::Dispatch<DynamicPopupEvent::OnViewClosed>(true);
    Shop::CloseShopUi();
}

void ShopView::UI_OpenWebStore() {
    if (SystemManager::Instance()->IsWebStoreFunctional()) return WebStore::Instance()->OpenShop();
    EventSystem::Dispatch<WebStoreEvent::ErrorHandled>(WebStoreErrorData{Localized("xsolla_error"), ""});
}

// ---- What it shows

void ShopView::UpdateView(const engine::Data& data) {
    if (const Opening* const opening = data.As<Opening>()) {
        // Tabs exist only once the shop has been filled, so this is an opening on top of an
        // earlier one. From the cards' tab to an Opening for Coins, wayBack becomes CardsPack, and
        // PackReceived leads back there.
        if (!categories.empty()) wayBack = selectedShopCategory;  // something was missing for a pack
        wantedPack = opening->packId;
        selectedShopCategory = opening->category;
        const auto pack = wantedPack.empty() ? nullptr : Shop::GetShopPackOfId(wantedPack);
        // A pack on sale overrules the category in the Opening; otherwise that category stands.
        if (pack && Shop::Instance()->ShouldShowPack(*pack)) selectedShopCategory = pack->shopCategory;
    }
    Refresh();
}

void ShopView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Only a mark, so that several events between two updates cost one Refresh.
    isOld = true;
    // The exchange clears wayBack, so the return happens once and later purchases leave the player
    // on the tab. The Refresh that follows makes the change visible.
    if (gameEvent == ShopEvent::PackReceived && wayBack != ShopCategoryEnum::None)
        selectedShopCategory = std::exchange(wayBack, ShopCategoryEnum::None);
}

void ShopView::OnUpdate() {
    // The mark is cleared before the work: an event that comes during Refresh sets it again and is
    // handled in the next update.
    if (std::exchange(isOld, false)) Refresh();
}

void ShopView::Refresh() {
    offered = Shop::Instance()->GetShopPacks();
    SetShown(webShopBanner, SystemManager::Instance()->IsWebStoreBannerVisible());
    ShowTabs();
    SetSelectedCategory(selectedShopCategory);
}

static bool HasPacks(const std::vector<std::shared_ptr<const ShopPack>>& packs, ShopCategoryEnum category) {
    return std::ranges::find(packs, category, [](const auto& pack) { return pack->shopCategory; }) != packs.end();
}

void ShopView::ShowTabs() {
    // Runs parallel to the tab buttons: the same index means the same tab in both.
    // SetSelectedCategory relies on this.
    categories.clear();
    std::vector<ShopCategory> shown;
    for (const ShopCategory& row : SystemManager::Instance()->GameDataProvider().GetInstances<ShopCategory>())
        if (row.isActive && FeatureStateManager::Instance().IsFeatureActive(row.feature) && HasPacks(offered, row.shopCategory))
            shown.push_back(row);
    const auto buttons = tabs ? tabs->Resize<CategoryButton>(shown.size()) : std::vector<CategoryButton*>();
    for (size_t i = 0; i < shown.size(); ++i) {
        const ShopCategoryEnum category = shown[i].shopCategory;
        // Added before the test for a button, so a category can be selected even where the
        // template has no tabs.
        categories.push_back(category);
        if (i >= buttons.size()) continue;
        buttons[i]->Host().SetTag(GetTabTag(category));
        buttons[i]->SetName(Localized(shown[i].displayName));
        buttons[i]->SetImage(engine::Assets::Load<engine::Picture>(shown[i].iconPath));
        // The category is captured by value, as the local rows are gone by the time the tab is
        // pressed.
        buttons[i]->SetOnSelectCategory({this, [this, category] { SetSelectedCategory(category); }});
    }
}

std::string ShopView::GetTabTag(ShopCategoryEnum category) {
    // These two tags differ from the category's own text. Lessons find tabs by the tag, so
    // changing one here means changing it there too.
    if (category == ShopCategoryEnum::CardsPack) return "ShopTab/Cards";
    if (category == ShopCategoryEnum::Misc) return "ShopTab/Special";
    return "ShopTab/" + engine::ToText(category);
}

void ShopView::SetSelectedCategory(ShopCategoryEnum category) {
    // A category without a tab gives way to the cards if they are on offer, else to the first tab.
    // None goes straight to the first tab. With no tabs at all the category stays as it is.
    if (std::ranges::find(categories, category) == categories.end() && !categories.empty()) {
        const bool hasCards = HasPacks(offered, ShopCategoryEnum::CardsPack) && category != ShopCategoryEnum::None;
        category = hasCards ? ShopCategoryEnum::CardsPack : categories.front();
    }
    // The exchange stores the new category and compares the old one. UpdateView may have stored it
    // already, so the comparison alone would miss an opening; the test for a running task lets
    // that one be reported.
    if (std::exchange(selectedShopCategory, category) != category || !showing.IsRunning())
        AnalyticsWrapper::SendEvent("checkStore",
                                    {{"storeTab", category}, {"storeParkContext", SystemManager::Instance()->CurrentGameStatus()}});
    const auto buttons = tabs ? tabs->Rows<CategoryButton>() : std::vector<CategoryButton*>();
    for (size_t i = 0; i < buttons.size(); ++i) {
        // at() throws if there are more rows than categories, so ShowTabs must have run for the
        // present rows.
        buttons[i]->Refresh(categories.at(i) == category, false);
        if (auto* const scroll = categories.at(i) == category ? tabs->Host().Get<engine::ScrollView>() : nullptr)
            scroll->Reveal(*buttons[i]->Host().Rect());
    }
    SetShown(VIPGroup, category == ShopCategoryEnum::VIP);
    if (shopPromo) shopPromo->RefreshPromotionPanel();
    // Comes after the promotion's own refresh, so that the web store's banner has the last word.
    if (shopPromo && SystemManager::Instance()->IsWebStoreBannerVisible()) shopPromo->SetWantsToBeEnabled(false);
    // Two of these tasks at once would both add buttons to the same list.
    showing.Stop();
    showing = StartTask(ShowPacks());
}

// Buttons that are there already are filled anew, others come one a frame. The pack that the player came for is the first.
engine::Task<> ShopView::ShowPacks() {
    std::vector<std::shared_ptr<const ShopPack>> shown;
    // The wanted pack goes to the front and the others keep their order: A, B, C with C wanted
    // becomes C, A, B.
    for (const auto& pack : offered)
        if (pack->shopCategory == selectedShopCategory)
            shown.insert(pack->identificationName == wantedPack ? shown.begin() : shown.end(), pack);
    if (!packs) co_return;
    // With 10 packs and 4 buttons, the 4 are refilled at once and 6 more follow, one a frame. With
    // 3 packs the list shrinks to 3 and nothing is added.
    const auto buttons = packs->Resize<ShopButton>(std::min(shown.size(), packs->Rows<ShopButton>().size()));
    for (size_t i = 0; i < buttons.size(); ++i) buttons[i]->Show(shown[i]);
    for (size_t i = buttons.size(); i < shown.size(); ++i) {
        if (ShopButton* const button = packs->Add<ShopButton>()) button->Show(shown[i]);
        co_await engine::NextFrame();
    }
}

}  // namespace Kelvane::Orvo
