/*
 * Keeps a start and, where known, an end for the offers that a moment in the player's game sets
 * off, and answers from these whether one still runs. New levels, the closed level screen and
 * received packs lead through HandleEvent to Begin or End, which change both maps and ask the shop
 * to save. A start stays after its offer has run out: that memory keeps BeginOnce from repeating
 * and lets the progression packs take turns. Two static registrations at the bottom bring the
 * first day's and the progression offers before the player.
 */
#include "game/Shop/ShopOffers.h"

#include <algorithm>

#include "engine/core/TimeZone.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Now.h"
#include "game/Engagement/Announcements.h"
#include "game/Engagement/EngagementHandler.h"
#include "game/Engagement/ParkArrival.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Player/LevelUpViewTypes.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopSaveData.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/BundleOfferView.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

ShopOffers::ShopOffers(Shop& shop) : shop(&shop) { EventSystem::Register<UIEvent, LevelUpViewEvent, ShopEvent>(this); }

void ShopOffers::Dispose() { EventSystem::UnregisterFromAll(this); }

// Dates that can't be parsed are skipped, so such a pack counts as never begun. The record's
// single fields are read after its lists and win where both name the same pack.
void ShopOffers::Load(const ShopSaveData& record) {
    const auto read = [this](const std::string& packId, const std::string& date) {
        if (const auto start = JsonUtilityX::String2DateTime(date)) starts[packId] = *start;
    };
    for (size_t i = 0; i < record.offerDurationPackKey.size(); ++i) read(record.offerDurationPackKey[i], record.offerDurationPackValue[i]);
    read(COASTERS_HALF_PRICE, record.coasterPackStart);
    read(LEVEL_UP, record.levelPackStart);
    read(record.currentThemePack, record.themePackStart);
    for (const auto& [packId, date] : record.offerEnds)
        if (const auto end = JsonUtilityX::String2DateTime(date)) ends[packId] = *end;
}

// Fixes the end at once from the duration of this moment: 120 minutes begun at 10:00 end at 12:00,
// even if the table says something else later. The old end goes first, so that a pack that isn't
// found keeps none from an earlier run.
void ShopOffers::Begin(const std::string& packId, std::optional<engine::DateTime> start) {
    starts[packId] = start.value_or(Now());
    ends.erase(packId);
    if (const auto pack = Shop::GetShopPackOfId(packId)) ends[packId] = starts[packId] + engine::TimeSpan::FromMinutes(pack->duration);
    shop->Save();
    EventSystem::Dispatch<ShopEvent::OffersChanged>();
}

// An offer that has run out still has its start here, so it doesn't begin again; a bought one lost
// its start in End and is caught by the purchase check.
void ShopOffers::BeginOnce(const std::string& packId) {
    if (!starts.contains(packId) && !Shop::IsPackPurchased(packId)) Begin(packId);
}

void ShopOffers::End(const std::string& packId) {
    ends.erase(packId);
    if (starts.erase(packId)) shop->Save();
}

// Without a recorded end it is worked out from the start and the pack's present duration. The last
// instant still counts as running.
std::optional<engine::DateTime> ShopOffers::GetEnd(const ShopPack& pack) const {
    const auto start = starts.find(pack.identificationName);
    if (start == starts.end()) return {};
    const auto promised = ends.find(pack.identificationName);
    const engine::DateTime end = promised == ends.end() ? start->second + engine::TimeSpan::FromMinutes(pack.duration) : promised->second;
    return end >= Now() ? std::optional(end) : std::nullopt;
}

static void TellThatOffersChanged() { EventSystem::Dispatch<ShopEvent::OffersChanged>(); }

void ShopOffers::CountTo(Countdown& countdown, engine::DateTime end) {
    // Removing first keeps the handler on the countdown once, however often the same one is set.
    // This is why it is a named function: a new lambda each time could not be found again.
    countdown.onOver.Remove(&TellThatOffersChanged);
    countdown.onOver.Add(&TellThatOffersChanged);
    countdown.CountTo(end);
}

// Asking can change state: if no pack runs, the chosen one begins here, which saves and dispatches
// OffersChanged. The loop looks through the whole list for a running pack before any new one may
// begin, which keeps it to one at a time.
std::shared_ptr<const ShopPack> ShopOffers::GetProgressionPack() {
    std::vector<std::shared_ptr<const ShopPack>> open;
    for (const char* const id : ShopSaveData::CARD_PACK_PROGRESSION) {
        const auto pack = Shop::GetShopPackOfId(id);
        if (!pack || !shop->IsAvailable(*pack) || Shop::IsPackPurchased(id)) continue;
        if (IsRunning(*pack)) return pack;
        open.push_back(pack);
    }
    // One that was never offered, else the one whose offer is the oldest.
    const auto next = std::ranges::min_element(open, {}, [this](const auto& pack) {
        // A pack without a start gets the default date and so sorts before those that have run.
        // Among equals min_element takes the first, which keeps the list's order: with A begun on
        // the 3rd and B and C never, B is next.
        const auto start = starts.find(pack->identificationName);
        return start == starts.end() ? engine::DateTime() : start->second;
    });
    if (next == open.end() || (starts.contains((*next)->identificationName) && !MayProgressionBeginAgain())) return nullptr;
    Begin((*next)->identificationName);
    return *next;
}

// Goes by the player's local weekday, and each start in the list must be more than seven days old.
// With packs begun 10 and 5 days ago the answer is no, because of the second.
bool ShopOffers::MayProgressionBeginAgain() const {
    using enum engine::DayOfWeek;
    const engine::DayOfWeek today = engine::TimeZone::Local().ToLocal(Now()).GetDayOfWeek();
    if (today == Friday || today == Saturday || today == Sunday) return false;
    return std::ranges::all_of(ShopSaveData::CARD_PACK_PROGRESSION, [this](const char* id) {
        const auto start = starts.find(id);
        return start == starts.end() || Now() - start->second > engine::TimeSpan::FromDays(7);
    });
}

void ShopOffers::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const int32_t* const level = gameEvent.Need<UIEvent::AddLevelEvent>(data)) OnNewLevel(*level);
    if (gameEvent == LevelUpViewEvent::Closed) {
        const auto row = SystemManager::Instance()->StaticGameDataProvider().GetInstance<DayZeroOfferConditionData>();
        // The level must match the row exactly, so closing the screen of a later level doesn't
        // begin this offer again.
        if (!row || Account::GetPlayerLevel() != row->level || !Shop::GetShopPackOfId(FIRST_DAY)) return;
        Begin(FIRST_DAY);
        ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::Day0StarterAllInOneView});
    }
    const std::string* const pack = gameEvent.Need<ShopEvent::PackReceived>(data);
    if (!pack) return;
    // Takes the received pack's offer away before a following bundle begins. Begin is used below
    // rather than BeginOnce, so the following one starts afresh even if it ran before.
    End(*pack);
    constexpr std::pair<const char*, const char*> FOLLOWING[] = {
        {"Bundle_Day0Offer_OptionA_Collector", "Bundle_Day0Offer_OptionA_PowerDesigner"},
        {"Bundle_Day0Offer_OptionA_Designer", "Bundle_Day0Offer_OptionA_CollectorPower"},
        {"Bundle_Day0Offer_OptionA_Power", "Bundle_Day0Offer_OptionA_CollectorDesigner"}};
    for (const auto& [bought, following] : FOLLOWING)
        if (*pack == bought) Begin(following);
}

void ShopOffers::OnNewLevel(int32_t level) {
    const auto begin = [this, level](const char* id) {  // also where it is not sold: the player comes home
        if (const auto pack = Shop::GetShopPackOfId(id); pack && pack->isActive && level >= pack->levelUnlock) Begin(id);
    };
    // This one restarts at every new level from the pack's own unlock level on, while the coaster
    // pack below needs a coaster that unlocks at exactly this level.
    begin(LEVEL_UP);
    if (level == RequirementPerFeatureManager::Instance()->GetFreeCardPackLevelUnlock())  // the first free pack is there at once
        Account::Instance()->SetDate(&AccountSaveData::lastDailyRewardDateTime, engine::DateTime());
    const auto& coasters = CardDatabase::Catalogue().coasterDatabase;
    if (std::ranges::any_of(coasters, [level](const auto& coaster) { return coaster->levelUnlock == level; })) begin(COASTERS_HALF_PRICE);
}

// ---- What the player is told of offers

static const bool firstDay = ParkArrival::Add(ArrivalTurn::FirstDayOffer, Parks::Played, [] {
    const EngagementHandler* const offers = EngagementHandler::Instance();
    if (!offers || !Shop::HasInstance() || (!offers->IsDayZeroTripleBundleActive && !offers->IsDayZeroAllInOneBundleActive)) return false;
    const auto isOffered = [](const char* id) {
        // Has to come before the question below, since ShouldShowPack also looks at the pack's
        // offer.
        Shop::Instance()->Offers().BeginOnce(id);
        const auto pack = Shop::GetShopPackOfId(id);
        return pack && Shop::Instance()->ShouldShowPack(*pack);
    };
    // Counts instead of stopping at the first hit, because isOffered also begins the offers:
    // any_of would leave the later choices without a start.
    const bool isAnyLeft = offers->IsDayZeroTripleBundleActive ? std::ranges::count_if(ShopOffers::FIRST_DAY_CHOICE, isOffered) > 0
                                                               : isOffered(ShopOffers::FIRST_DAY);
    if (!isAnyLeft) return false;
    ModalPanelsManager::Instance()->RequestDisplay(
        {.viewID = offers->IsDayZeroTripleBundleActive ? View::Day0StarterView : View::Day0StarterAllInOneView});
    return true;
});

// Each pack of the player's progress once.
static const bool starterPack = Announcements::Add("SP", 40, [](bool) -> std::string {
    // The park is checked first, since GetProgressionPack may begin an offer just by being asked.
    const auto pack = SystemManager::IsPlayingMainPark() && Shop::HasInstance() ? Shop::Instance()->Offers().GetProgressionPack() : nullptr;
    if (!pack) return "";
    const auto& all = ShopSaveData::CARD_PACK_PROGRESSION;
    const auto place = static_cast<int32_t>(std::ranges::find(all, pack->identificationName) - all.begin());
    // The record holds the first place not yet announced. After the pack at place 2 it becomes 3,
    // so places 0 to 2 stay silent from then on, also when their offers run a second time.
    if (place < Account::Instance()->GetRecord().nextProgressionPack) return "";
    Account::Instance()->SetNextProgressionPack(place + 1);
    return "Announcements/StarterPack";
});

}  // namespace Kelvane::Orvo
