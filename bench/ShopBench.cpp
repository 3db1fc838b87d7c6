/*
 * Opens the shop with all packs forced onto one tab and reports three times: opening it, the
 * longest frame while the packs come in, and the average frame while the list scrolls. The changed
 * packs come from a provider that takes the place of the online data, so it must be set before the
 * shop opens. All times are the thread's own, not those on the wall.
 */
#include <algorithm>
#include <stdexcept>
#include <string>

#include "bench/Bench.h"
#include "bench/OpenPark.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/ScrollView.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/ShopButton.h"
#include "game/Shop/Views/ShopView.h"
#include "game/ViewManager/ViewManager.h"

using namespace Kelvane::Orvo;

namespace {

// All packs on sale at once, and on one tab.
struct OneTab final : IGameDataProvider {
    explicit OneTab(const TableRows<ShopPack>& table) {
        // Works on a copy, so the rows of the table passed in stay as they are. Each change below
        // lifts one condition that could keep a pack off the tab.
        std::vector<ShopPack> all(table.begin(), table.end());
        for (ShopPack& pack : all) {
            pack.isActive = true;
            pack.activeIntervals.clear();
            pack.duration = 0;
            pack.parentPack.clear();
            pack.seasonal = FilterEnum::None;
            pack.feature = FeatureEnum::None;
            pack.parkContext = ShopParkContextEnum::All;
            pack.shopCategory = ShopCategoryEnum::CardsPack;
            if (pack.priceType != CurrencyTypeEnum::Dollar) pack.priceType = CurrencyTypeEnum::Ticket;  // also of those that are only given
        }
        packs = std::make_shared<const std::vector<ShopPack>>(std::move(all));
    }
    // Answers for the pack table alone and gives null for any other kind. The pointer handed out
    // shares ownership, so the rows outlive the provider if someone still holds them.
    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view) override {
        return kind.type.name == "ShopPack" ? packs : nullptr;
    }
    std::shared_ptr<const std::vector<ShopPack>> packs;
};

void OpeningTheShop() {
    bench::OpenPark park;
    Account::Instance()->playerLevel = 50;
    // The argument is built first, so the packs are read from the provider before this one is set.
    SystemManager::Instance()->SetOnlineGameData(
        std::make_shared<OneTab>(SystemManager::Instance()->GameDataProvider().GetInstances<ShopPack>()));
    park.Pass(3);
    const auto report = [](const char* name, double took, double goal, size_t packs) {
        bench::ReportTime(name, goal, took, ", " + std::to_string(packs) + " packs");
    };
    // Opening covers the call and the first frame after it; the five frames that follow are judged
    // by their longest.
    const double before = bench::ThreadSeconds();
    Shop::OpenShopUi(ShopCategoryEnum::CardsPack);
    park.Frame();
    const double opening = bench::ThreadSeconds() - before;
    const std::vector<double> filling = park.Pass(5);
    const ShopView* const shop = ViewManager::Instance().GetActiveView<ShopView>(View::ShopView);
    if (!shop) throw std::runtime_error("the shop does not open");
    const size_t packs = shop->Host().GetAllBelow<ShopButton>().size();
    report("opening the shop", opening, 0.06, packs);
    report("the longest frame while its packs come", std::ranges::max(filling), 0.016, packs);

    // The shop may have several scroll views. The one wanted has a pack's button below it, and if
    // more than one does, the last one counts.
    engine::ScrollView* list = nullptr;
    for (engine::ScrollView* const view : shop->Host().GetAllBelow<engine::ScrollView>())
        if (view->Host().GetBelow<ShopButton>()) list = view;
    // Without such a list the first two reports stand and the scrolling is left out.
    if (!list) return;
    double all = 0;
    constexpr int FRAMES = 200;
    for (int i = 0; i < FRAMES; ++i) {
        // Goes from 0 to 199 / 200 = 0.995 in even steps. Setting the position lies before the
        // clock starts, so only the frame that follows from it is timed.
        list->SetNormalizedPosition({static_cast<float>(i) / FRAMES, 0});
        const double begin = bench::ThreadSeconds();
        park.Frame();
        all += bench::ThreadSeconds() - begin;
    }
    report("a frame while it scrolls", all / FRAMES, 0.002, packs);
}
const bench::Bench entry("Shop", OpeningTheShop);

}  // namespace
