#pragma once
#include <memory>
#include <string>
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/Shop/ShopTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class MainHudInfoBar;
class RowList;
class ShopPromo;
struct ShopPack;

// The shop: a tab for each kind of packs that are on sale, the packs of the chosen one, the player's money, and banners above. It keeps
// itself up to date while packs are bought and offers end. Shop::OpenShopUi opens it.
class ShopView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    // What it opens with.
    struct Opening {
        ShopCategoryEnum category{};  // None: the first tab. While a lesson runs it is always that of the cards
        std::string packId;           // its tab comes first, if it is on sale
        bool operator==(const Opening&) const = default;
    };

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;                           // an Opening; anything else refreshes it
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // ShopEvent, SeasonUpdated
    void SetSelectedCategory(ShopCategoryEnum category);
    ShopCategoryEnum GetSelectedCategory() const { return selectedShopCategory; }
    void UI_OpenWebStore();
    void CloseUi();

private:
    void OnBackButtonPressedCallBack() override { CloseUi(); }
    void OnUpdate() override;
    void Refresh();
    void ShowTabs();             // each has a tag by which lessons find it: "ShopTab/Cards", "ShopTab/Offers", ...
    engine::Task<> ShowPacks();  // one a frame
    static std::string GetTabTag(ShopCategoryEnum category);

    RowList* tabs = nullptr;                       // of CategoryButton
    RowList* packs = nullptr;                      // of ShopButton
    engine::SceneObject* webShopBanner = nullptr;  // or the banners
    ShopPromo* shopPromo = nullptr;
    engine::SceneObject* VIPGroup = nullptr;  // on the subscription's tab: what it brings
    MainHudInfoBar *coinsBar = nullptr, *aquaCoinsBar = nullptr, *heartsBar = nullptr,
                   *ticketsBar = nullptr;  // they follow the wallet themselves

    std::vector<std::shared_ptr<const ShopPack>> offered;
    std::vector<ShopCategoryEnum> categories;  // of the tabs
    ShopCategoryEnum selectedShopCategory{};
    ShopCategoryEnum wayBack{};  // the tab from which the player went to buy what was missing
    std::string wantedPack;
    bool isOld = false;
    engine::TaskHandle showing;
};

VIEW_ID(ShopView)

}  // namespace Kelvane::Orvo
