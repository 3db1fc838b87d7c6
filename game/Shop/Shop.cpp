/*
 * Decides which packs the player can see and buy now, writes their prices, and hands them over.
 * The rules build on each other: IsSoldHere looks at platform and park, IsAvailable adds dates,
 * level, season and feature, IsOnSale adds past purchases, offers and special conditions, and
 * ShouldShowPack hides a pack while one that names it as parent is on sale. Giving goes through
 * CanGive and GivePack to the pack's reward, and NotePackGiven records it. The purchase dates that
 * Load reads feed back into those rules.
 */
#include "game/Shop/Shop.h"

#include <algorithm>
#include <optional>
#include <utility>

#include "game/Analytics/AnalyticsTypes.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Now.h"
#include "game/Engagement/EngagementHandler.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/SaveManager/SaveFields.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/OfferwallManager.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/ShopSaveData.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/SpecialPacks.h"
#include "game/Shop/Store/QuelmIAPManager.h"
#include "game/Shop/Views/ShopView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

static const bool made = ParkStartUp::Add(
    ParkStage::Systems, 90, Parks::All, [](ParkManager&) { Shop::Create()->Load(); }, [] { Shop::Instance()->Dispose(); });

static TableRows<ShopPack> Packs() { return SystemManager::Instance()->StaticGameDataProvider().GetInstances<ShopPack>(); }

void Shop::Load() {
    offers = engine::Make<ShopOffers>(*this);
    if (const auto record = ShopSaveData::LoadSaveData()) {
        ReadPurchases(*record);
        offers->Load(*record);
    }
    // Older versions kept there what was bought there.
    if (const auto old = ShopSaveData::LoadSaveData(false, WATER_PARK_SAVE_FOLDER_PATH)) ReadPurchases(*old);
    if (const auto old = Account::Instance()->TryGetLegacyDay0Offer()) offers->Begin(ShopOffers::FIRST_DAY, old);
    // Comes last, because it asks which packs were bought, and both records have to be read for
    // that.
    GiveNewColors();
}

void Shop::ReadPurchases(const ShopSaveData& record) {
    for (size_t i = 0; i < record.purchasedPack.size(); ++i) {
        const std::string& id = record.purchasedPack[i];
        // A date that can't be read becomes a default DateTime, so the pack still counts as
        // bought, only without a useful date.
        const auto date = JsonUtilityX::String2DateTime(EntryOf(record.purchasedPacksDates, i));
        // emplace keeps an entry that is already there. The record read first therefore wins over
        // the water park's old one, and order holds each id once.
        if (purchasedPacks.emplace(id, date.value_or(engine::DateTime())).second) order.push_back(id);
    }
}

std::shared_ptr<const ShopPack> Shop::GetShopPackOfId(const std::string& id) {
    const auto packs = Packs();
    const auto found = std::ranges::find(packs, id, &ShopPack::identificationName);
    // Null for an id that no row has. The position in the table is turned into an index, since Row
    // is what hands out the shared pointer: the third pack is Row(2).
    return found == packs.end() ? nullptr : packs.Row(static_cast<size_t>(found - packs.begin()));
}

bool Shop::IsSoldHere(const ShopPack& pack) {
    using enum ShopParkContextEnum;
    if (pack.devicePlatform == DevicePlatformEnum::IOS) return false;
    // A scenario takes every context but the main and the water park, while the water park takes
    // only its own and All. A pack for All thus passes in each of the three branches, and one for
    // WaterPark only in the last named.
    if (SystemManager::IsPlayingScenario()) return pack.parkContext != MainPark && pack.parkContext != WaterPark;
    if (SystemManager::IsPlayingWaterPark()) return pack.parkContext == WaterPark || pack.parkContext == All;
    return pack.parkContext != WaterPark && pack.parkContext != ScenarioPark;
}

// The holiday's bundle has two prices, and each player sees one of them.
static bool IsOtherPrice(const ShopPack& pack) {
    // Without the handler showsA is false: A is then the other price and hidden, and B is sold.
    // Packs that are neither of the two are not touched by this.
    const bool showsA = EngagementHandler::HasInstance() && EngagementHandler::Instance()->IsCanadaDayPriceAActive;
    return pack.identificationName ==
           (showsA ? EngagementHandler::AB_TEST_CANADA_DAY_BUNDLE_B : EngagementHandler::AB_TEST_CANADA_DAY_BUNDLE_A);
}

bool Shop::IsAvailable(const ShopPack& pack) const {
    // Within one of its periods the table's target state decides alone, and can also switch a pack
    // off. Outside of them its own flag or a running offer is enough.
    const bool isActive = pack.GetPeriod(Now()) ? pack.targetStateWithinDates : pack.isActive || offers->IsRunning(pack);
    return isActive && IsSoldHere(pack) && !IsOtherPrice(pack) && Account::GetPlayerLevel() >= pack.levelUnlock &&
           (pack.seasonal == FilterEnum::None || pack.seasonal == SeasonalManager::Instance()->CurrentSeason()) &&
           FeatureStateManager::Instance().IsFeatureActive(pack.feature);
}

// A pack of colours is sold as long as the player lacks as many as it promises.
static bool HasNewColors(const ShopPack& pack) {
    const auto cards = pack.HasCards() ? CardPack::GetCardPackOfPackId(pack.articlePack) : nullptr;
    // Packs without cards, or without a promised number of colours, are not limited here.
    if (!cards || cards->forcedColor <= 0) return true;
    const auto isNew = [&](const auto& card) {
        return card->cardType == CardTypeEnum::Color && CardDatabase::IsInclude(card, cards.get());
    };
    // A pack that promises 10 colours stays on sale with 10 matching cards and goes with 9.
    return std::ranges::count_if(CardDatabase::Catalogue().allCardDatabase, isNew) >= cards->forcedColor;
}

bool Shop::IsOnSale(const ShopPack& pack) const {
    const bool needsOffer = pack.duration > 0 && pack.seasonal == FilterEnum::None;  // those of a season run as long as it does
    // Null for ordinary packs; a special one brings a condition of its own.
    const SpecialPack* const special = SpecialPacks::Find(pack.identificationName);
    return IsAvailable(pack) && !WasPackPurchased(pack) && (!needsOffer || offers->IsRunning(pack)) && HasNewColors(pack) &&
           (!special || special->canGive()) &&
           (pack.priceType != CurrencyTypeEnum::OfferwallTapJoy ||
            (OfferwallManager::HasInstance() && OfferwallManager::Instance()->IsReady()));
}

// If B names A as its parent, A is hidden while B is on sale and returns once B is bought or over.
// A pack that names itself doesn't hide itself. The test on the child is IsOnSale and not
// ShouldShowPack, so in a chain A, B, C with C on sale, A stays hidden although B is hidden too.
bool Shop::ShouldShowPack(const ShopPack& pack) const {
    if (!IsOnSale(pack)) return false;
    return std::ranges::none_of(Packs(), [&](const ShopPack& other) {
        return other.parentPack == pack.identificationName && other.parentPack != other.identificationName && IsOnSale(other);
    });
}

std::vector<std::shared_ptr<const ShopPack>> Shop::GetShopPacks() const {
    offers->GetProgressionPack();  // its turn may have come
    std::vector<std::shared_ptr<const ShopPack>> shown;
    const auto packs = Packs();
    for (size_t i = 0; i < packs.size(); ++i)
        if (ShouldShowPack(packs[i])) shown.push_back(packs.Row(i));
    return shown;
}

// Tells whether an earlier purchase still stands in the way of a new one. Packs that aren't
// one-time never count as purchased here, whatever the record says; IsPackPurchased answers from
// the record alone.
bool Shop::WasPackPurchased(const ShopPack& pack) const {
    const auto bought = purchasedPacks.find(pack.identificationName);
    if (!pack.oneTime || bought == purchasedPacks.end()) return false;
    const SeasonalManager& seasons = *SeasonalManager::Instance();
    // A purchase from before the current season began doesn't count, so the pack can be sold once
    // more when its season returns.
    if (pack.seasonal != FilterEnum::None) return seasons.Current().season == pack.seasonal && bought->second >= seasons.Current().begin;
    if (pack.activeIntervals.empty()) return true;
    const auto period = pack.GetPeriod(Now());
    // Only a purchase within the period that runs now counts. Bought in the first of two periods,
    // the pack is on offer again in the second; between them there is no period, and the answer is
    // false.
    return period && DateUtils::IsDateWithinDates(bought->second, period->startDate, period->endDate);
}

std::optional<engine::DateTime> Shop::GetOfferEnd(const ShopPack& pack) const {
    if (const auto end = offers->GetEnd(pack)) return end;
    const auto period = pack.showCountdown ? pack.GetPeriod(Now()) : std::nullopt;
    if (!period) return {};
    // The last day counts in full: a period that ends on the 10th gives the start of the 11th.
    return period->endDate.Date() + engine::TimeSpan::FromDays(1);
}

void Shop::OpenShopUi(ShopCategoryEnum category, const std::string& packId) {
    const auto requirements = RequirementPerFeatureManager::Instance();
    if (!HasInstance() || !requirements || Account::GetPlayerLevel() < requirements->GetShopLevelUnlock()) return;
    const engine::Data opening(ShopView::Opening{category, packId});
    // An open shop is only sent to the category and pack. This returns before the event below, so
    // it isn't counted as another opening.
    if (ViewManager::Instance().IsActiveView(View::ShopView)) return ViewManager::Instance().UpdateView(View::ShopView, opening);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ShopView, .viewParameters = opening});
    EventSystem::Dispatch<ConversionValuesEvents::OpenedStore>();
}

void Shop::CloseShopUi() { ModalPanelsManager::Instance()->CloseDisplay(View::ShopView); }

// ---- What packs cost

std::string Shop::GetPriceText(const ShopPack& pack) {
    const Localization& texts = *Localization::Instance();
    if (pack.priceType == CurrencyTypeEnum::OfferwallTapJoy) return Localized("tapjoy__card__message");
    if (pack.priceType != CurrencyTypeEnum::Dollar) return texts.StringFormatGameCurrency(static_cast<uint64_t>(pack.price));
    // The store's text is preferred, as it is in the currency the player pays. When it has none,
    // the table's number is written with a dollar sign behind it.
    const std::string price = QuelmIAPManager::Instance()->GetLocalizedPrice(pack.identificationName);
    return price.empty() ? texts.StringFormatGameCurrency(pack.price) + " $" : price;
}

std::string Shop::GetPastPriceText(const ShopPack& pack) {
    const Localization& texts = *Localization::Instance();
    const auto parent = pack.parentPack.empty() ? nullptr : GetShopPackOfId(pack.parentPack);
    // A dearer parent in the same currency serves as the former price and goes before pastPrice.
    // With a price of 5, a parent at 10 gives the parent's text; without a parent, a pastPrice of
    // 5 gives an empty text, since nothing was saved.
    if (parent && parent->priceType == pack.priceType && parent->price > pack.price) return GetPriceText(*parent);
    if (pack.pastPrice <= pack.price) return "";
    return pack.priceType == CurrencyTypeEnum::Dollar ? texts.StringFormatGameCurrencyWithSign(pack.pastPrice)
                                                      : texts.StringFormatGameCurrency(static_cast<uint64_t>(pack.pastPrice));
}

// ---- Packs of a kind

static bool HasCardsOf(const ShopPack& pack, FilterEnum filter) {
    // The pack's own season is enough, even if it has no cards.
    if (pack.seasonal != FilterEnum::None && pack.seasonal == filter) return true;
    const auto cards = pack.HasCards() ? CardPack::GetCardPackOfPackId(pack.articlePack) : nullptr;
    // None is turned away before the comparisons, as it would match cards whose season or theme is
    // None.
    if (!cards || filter == FilterEnum::None) return false;
    return cards->season == filter || cards->theme == filter || cards->filter == engine::NameOf(filter) ||
           (filter == FilterEnum::Color && cards->forcedColor > 0);
}

std::shared_ptr<const ShopPack> Shop::GetShopPackOfFilter(FilterEnum filter) const {
    const auto shown = GetShopPacks();
    // With several matches, the first in the table's order is taken.
    const auto found = std::ranges::find_if(shown, [filter](const auto& pack) { return HasCardsOf(*pack, filter); });
    return found == shown.end() ? nullptr : *found;
}

std::shared_ptr<const ShopPack> Shop::GetShopPackOfCard(const BaseCardData& card) const {
    const auto related = card.relatedShopPack.empty() ? nullptr : GetShopPackOfId(card.relatedShopPack);
    if (!related) return nullptr;
    const std::string& id = related->identificationName;
    const auto shown = GetShopPacks();
    // The related pack may itself be hidden, so its parent or one of its children can stand in for
    // it. Whichever of them is shown first in the table is returned.
    const auto found = std::ranges::find_if(shown, [&](const auto& pack) {
        return pack->identificationName == id || pack->identificationName == related->parentPack || pack->parentPack == id;
    });
    return found == shown.end() ? nullptr : *found;
}

// A season pass is known by its content: an offer of a season whose card pack forces exactly one
// card, of the type SeasonPass. It asks IsAvailable and not IsOnSale, so the pack is still found
// after the player has bought it.
std::shared_ptr<const ShopPack> Shop::GetSeasonPassPack() const {
    const auto isPass = [this](const ShopPack& pack) {
        if (pack.seasonal == FilterEnum::None || pack.shopCategory != ShopCategoryEnum::Offers || !IsAvailable(pack)) return false;
        const auto cards = CardPack::GetCardPackOfPackId(pack.articlePack);
        const auto card =
            cards && cards->forcedCardId.size() == 1 ? CardDatabase::GetCardByIdentificationName(cards->forcedCardId.front()) : nullptr;
        return card && card->cardType == CardTypeEnum::SeasonPass;
    };
    const auto packs = Packs();
    const auto found = std::ranges::find_if(packs, isPass);
    return found == packs.end() ? nullptr : packs.Row(static_cast<size_t>(found - packs.begin()));
}

// ---- What was bought

bool Shop::IsPackPurchased(const std::string& packId) { return HasInstance() && Instance()->purchasedPacks.contains(packId); }

void Shop::AddPurchasedPack(const std::string& packId) {
    if (!HasInstance()) return;
    Shop& shop = *Instance();
    // Buying again moves the date but adds no second entry to order. WasPackPurchased needs the
    // latest date to tell the current season or period from an earlier one.
    if (!shop.purchasedPacks.contains(packId)) shop.order.push_back(packId);
    shop.purchasedPacks[packId] = Now();
    shop.Save();
}

// Asks whether the pack fits this park, not whether it is on sale, so a paid pack still arrives
// after its offer has ended. Rewards skip the park test, but their content has to be givable as
// well.
bool Shop::CanGive(const ShopPack& pack, RewardOrigin origin) {
    return HasInstance() && (origin == RewardOrigin::Reward || IsSoldHere(pack)) && pack.GetReward().CanBeGiven();
}

// False means that nothing was given, on which PurchaseDelivery relies to keep a pack open.
bool Shop::GivePack(const ShopPack& pack, RewardOrigin origin) {
    if (!CanGive(pack, origin)) return false;
    pack.GetReward().Give(origin);
    return true;
}
void Shop::NotePackGiven(const std::string& packId) {
    // Recorded before the event goes out, so whoever hears it already finds the pack among those
    // bought.
    AddPurchasedPack(packId);
    if (const SpecialPack* const special = SpecialPacks::Find(packId)) special->give();
    EventSystem::Dispatch<ShopEvent::PackReceived>(packId);
}

void Shop::RecoverPurchasedInventoryItem(const services::ItemInstance& item) {
    const auto* const product = QuelmIAPManager::Instance()->GetProduct(item.ItemId);
    // An item may carry the store's product id, which is translated into the pack's; an id without
    // a product is taken as the pack's own.
    const std::string packId = product ? product->id : item.ItemId;
    if (!GetShopPackOfId(packId)) return;                            // it stays where it is
    if (PurchaseDelivery::Instance()->IsWaitingFor(packId)) return;  // the store brings the same purchase, and its copy goes with it
    // The item is consumed only when the delivery settles, and stays in the inventory until then.
    // Its id is copied, because the callback can run long after item is gone. The same id serves
    // as the transaction, so an item that is brought again is recognised.
    const auto settle = [id = item.ItemInstanceId] { services::PlayFabClientAPI::Instance().ConsumeItem({.ItemInstanceId = id}, {}, {}); };
    PurchaseDelivery::Deliver({.transactionId = item.ItemInstanceId, .packId = packId, .settle = {PurchaseDelivery::Instance(), settle}});
}

void Shop::GiveNewColors() {
    constexpr const char* WITH_ALL_COLORS[] = {CardPack::PACK_COLORS, CardPack::PACK_COLORS_50OFF, "Gift_Admin_Colors_Pack"};
    const auto row = CardPack::GetCardPackOfPackId(CardPack::PACK_COLORS);
    // Whoever once bought one of these three packs also gets the colours that were added later.
    // Without the card pack's row or an inventory nothing can be worked out, and the next Load
    // tries again.
    if (!row || !CardInventory::HasInstance() || std::ranges::none_of(WITH_ALL_COLORS, &Shop::IsPackPurchased)) return;
    // A pack made up for this moment, with one of each colour that the player lacks and the
    // colours' row includes. Once they are all owned it stays empty and isn't opened, so running
    // this at every Load gives nothing twice.
    const auto pack = engine::Make<CardPack>();
    pack->identificationName = "ownFutureColors";
    for (const auto& color : CardDatabase::Catalogue().colorDatabase)
        if (!color->IsCardOwned() && CardDatabase::IsInclude(color, row.get())) pack->AddCard(color, 1);
    if (pack->GetCardsCount() > 0) pack->OpenPack(false, *CardInventory::Instance());
}

void Shop::WriteRecord() { ShopSaveData::CreateSaveDataObject(*this)->Save(); }

Shop::Shop() = default;
void Shop::Dispose() {
    offers->Dispose();
    save.Finish();
}

}  // namespace Kelvane::Orvo
