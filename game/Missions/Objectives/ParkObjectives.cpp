/*
 * Enters the kinds of objectives about the state of the park and about what waits to be done in
 * it. Those of the first group measure a total: where their draw functions find a target, they set
 * it above the present total, from which the counter starts. Those of the second group count
 * events, and their targets go by how many such steps are possible now. Much of this is worked out
 * from what the player's coins could still buy.
 */
#include <algorithm>
#include <cmath>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/L10N/Localization.h"
#include "game/Missions/CardPurchases.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Missions/MissionManager.h"
#include "game/Missions/ObjectiveTargets.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Wallet.h"
#include "game/Shop/DailyReward.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Simulation/SimulationManager.h"
#include "game/Social/Gifts/PlayerGiftingInfo.h"

namespace Kelvane::Orvo {

using Targets = ObjectiveTargets;
using Kind = ObjectiveKind;

static int32_t Level() { return Account::GetPlayerLevel(); }

static LandmarksManager& Landmarks() { return *LandmarksManager::Instance(); }

using P = MissionParametersEnum;

static constexpr P TYPES[]{P::Any, P::FlatRide, P::Shop, P::Resto};

static std::string AsParkValue(uint64_t amount) { return Localization::Instance()->StringFormatFloorParkValue(amount); }

static uint64_t GetParkValue(const MissionTable&, const Objective&) {
    return SimulationManager::Instance()->GetParkValues().currentParkValue;
}

static uint64_t GetPeepCount(const MissionTable&, const Objective&) {
    return static_cast<uint64_t>(std::max(0, ParkManager::GetCurrentPeepCount()));
}

// An empty park is content with itself.
static uint64_t GetSatisfaction(const MissionTable&, const Objective&) {
    const bool hasGuests = SimulationManager::Instance()->GetPeepsInThePark() > 0;
    // With 0 for an empty park, only one with guests can reach a target.
    return hasGuests ? static_cast<uint64_t>(std::max(0, SimulationManager::GetPeepsSatisfaction())) : 0;
}

static uint64_t GetLevel(const MissionTable&, const Objective&) { return static_cast<uint64_t>(Level()); }

static uint64_t GetItemCount(const MissionTable&, const Objective&) {
    return static_cast<uint64_t>(Park::Instance()->GetTotalParkEntitiesAmount());
}

// So much more than there is now, if that is worth a mission.
static void DrawMore(const MissionTable& row, Objective& objective, uint64_t now, uint64_t more) {
    // With 40 now, 12 more possible and a range of 5 to 20, the target is 52 and the counter
    // starts at 40. The range limits the increase, not the total.
    Targets::DrawUpTo(row, objective, more);
    if (more > 0 && objective.IsValid()) objective.objective1 += now;
    objective.counter1 = now;
}

// Gives two different things: the number of plots that the coins are enough for, one after the
// other, or the price of all locked plots open at the player's level.
static uint64_t GetExpansionsCost(bool isAffordable) {
    uint64_t coins = Wallet::Instance()->GetSoftCurrency(), sum = 0;
    for (const auto& land : ParkExpansionManager::Instance()->GetParkExpansions()) {
        if (!land || !land->IsLocked() || !land->IsRequiredLevelToBuy() ||
            (isAffordable && (!land->IsPurchasable() || land->CostToPurchase() > coins)))
            continue;
        // With 500 coins and prices of 200, 400 and 300, the number is 2, as the first and the
        // third use up the coins. The sum for the same plots is 900, and there min keeps the coins
        // from going below 0.
        coins -= std::min(coins, land->CostToPurchase());
        sum += isAffordable ? 1 : land->CostToPurchase();
    }
    return sum;
}

static void DrawParkValue(const MissionTable& row, Objective& objective) {
    // For this kind the row's range is in per cent of an hour's revenue.
    const uint64_t now = GetParkValue(row, objective), hour = Targets::GetHourlyRevenue();
    const auto isNoTrophy = [](const BaseCardData& card) { return card.achievementUnlock.empty(); };
    // Coins count only as far as there is something to spend them on.
    const uint64_t spendable =
        std::min(CardPurchases::Of(isNoTrophy).Cost() + GetExpansionsCost(false), Wallet::Instance()->GetSoftCurrency());
    // With a value of 12345, 2000 an hour, a range of 50 to 200 and coins enough, 4000 come on
    // top: 16345, cut to 16300. The gain of 3955 is above the minimum of 1000, so this becomes the
    // target.
    const uint64_t target = Targets::DropPrecision(now + std::min(spendable, hour * Targets::GetMax(row, objective) / 100));
    objective.counter1 = now;
    // Dropping digits can take the target below the present value, as 12365 becomes 12300; the
    // first check keeps the subtraction from wrapping round.
    if (target > now && target - now >= hour * Targets::GetMin(row, objective) / 100) objective.objective1 = target;
}

// As many more guests as the rooms that the player could build would bring.
static void DrawPeepCount(const MissionTable& row, Objective& objective) {
    const uint64_t now = GetPeepCount(row, objective);
    const float capacity = Park::Instance()->GetParkStatistics().GetCurrentParkCapacity();
    float possible = 0;
    const auto affordable = CardPurchases::Of([](const BaseCardData&) { return true; }).UpTo(Wallet::Instance()->GetSoftCurrency());
    for (const CardPurchase& purchase : affordable.All()) {
        const BaseCardData& card = *purchase.card->entityData;
        int32_t room = 0, roomAfter = 0;
        if (!card.TryGetStatValue(StatEnum::MaxCapacity, purchase.level, room)) continue;
        // A new building brings all of its room, an upgrade only the difference, times the placing
        // number: from 10 to 14 with a number of 3 makes 12.
        if (purchase.kind == CardPurchase::Kind::Building)
            possible += static_cast<float>(room);
        else if (card.TryGetStatValue(StatEnum::MaxCapacity, purchase.level + 1, roomAfter))
            possible += static_cast<float>((roomAfter - room) * purchase.card->GetPlacingNumber());
    }
    // New places are taken to fill like the present ones: 80 guests at a capacity of 100 and 50
    // more places make 40 more guests. Without any capacity there is no such ratio, and no target.
    if (capacity > 0)
        DrawMore(row, objective, now,
                 engine::ToInteger<uint64_t>(std::ceil(std::max(0.0f, static_cast<float>(now) / capacity * possible))));
}

static void DrawSatisfaction(const MissionTable& row, Objective& objective) {
    const uint64_t now = GetSatisfaction(row, objective);
    // Here the second range is the rise in per cent, and the 1 on top includes its upper end.
    const auto more = static_cast<uint64_t>(std::max(0, RandomNumberGenerator::Range(row.minObjective2, row.maxObjective2 + 1)));
    // At 70, with a rise of 10 and a maximum of 75, the target is 75. Whoever has 75 already gets
    // none, as it must exceed what is there.
    const uint64_t target = std::max(std::min(now + more, Targets::GetMax(row, objective)), Targets::GetMin(row, objective));
    objective.counter1 = now;
    if (target > now) objective.objective1 = target;
}

// The next level, if missions, the challenge and upgrades could bring it.
static void DrawPlayerLevel(const MissionTable& row, Objective& objective) {
    const Account& account = *Account::Instance();
    const int64_t needed = PlayerLevel::GetXpNeeded(Level());
    int64_t xp = account.PlayerXP();
    objective.counter1 = static_cast<uint64_t>(Level());
    // The minimum is a share of the experience that the level needs: with 2000 needed and a
    // minimum of 50, nobody below 1000 gets this mission. Multiplying both sides avoids the
    // rounding of a division.
    if (Level() >= PlayerLevel::GetMaxPlayerLevel() || xp * 100 < needed * static_cast<int64_t>(Targets::GetMin(row, objective))) return;
    // From here on xp is an estimate in a local copy: what could be claimed or bought at once is
    // added, but the account stays as it is.
    if (const MissionManager* const missions = MissionManager::Instance())
        for (const auto& mission : missions->Missions())
            if (mission && mission->IsClaimable()) xp += missions->GetReward(*mission).xp;
    const ChallengeManager* const challenges = ChallengeManager::Instance();
    if (challenges && challenges->State() == ChallengeState::Resolved) xp += challenges->GetCurrentChallenge()->rewardXp;
    const auto affordable = CardPurchases::Of([](const BaseCardData&) { return true; }).UpTo(Wallet::Instance()->GetSoftCurrency());
    for (const CardPurchase& purchase : affordable.All())
        if (purchase.kind == CardPurchase::Kind::Upgrade) xp += purchase.card->entityData->GetXpGiven(purchase.level);
    // The target is the next level only, however much xp there would be.
    if (xp >= needed) objective.objective1 = objective.counter1 + 1;
}

// Rides, shops and restaurants that satisfy, and rides that are decorated, to so many per cent. The second number of the objective says
// how many.
static std::vector<int32_t> GetStats(StatEnum stat, const std::string& param) {
    std::vector<int32_t> values;
    const Park& park = *Park::Instance();
    for (const auto& entity : stat == StatEnum::Satisfaction ? park.GetAllCollectableEntities() : park.GetAllRides())
        if (int32_t value = 0; entity->card && Targets::Matches(*entity->card, param) && entity->TryGetStatValue(stat, value))
            values.push_back(value);
    // DrawGoodOnes relies on this ascending order to find the worst ones.
    std::ranges::sort(values);
    return values;
}

template <StatEnum STAT>
static uint64_t CountGoodOnes(const MissionTable&, const Objective& objective) {
    const auto isGood = [&](int32_t value) { return value >= static_cast<int32_t>(objective.objective2); };
    return static_cast<uint64_t>(std::ranges::count_if(GetStats(STAT, objective.param), isGood));
}

// A little more than what the best of the worst ones has: then these have still to be improved.
template <StatEnum STAT>
static void DrawGoodOnes(const MissionTable& row, Objective& objective) {
    auto values = GetStats(STAT, objective.param);
    std::erase_if(values, [&](int32_t value) { return value >= row.maxObjective2; });
    // Has to come before the clamp, whose upper bound must not be below 1.
    if (values.empty()) return;
    const size_t wanted = std::clamp<size_t>(Targets::GetMax(row, objective), 1, values.size());
    // Take values of 40, 55, 70 and 95, at most 3 wanted, a step of 5 and a limit of 90. 95 is
    // out, the third worst has 70, and so the mark is 75. One is good already and 3 are bad, so
    // DrawMore asks for 4 and starts at 1.
    objective.objective2 = static_cast<uint64_t>(std::clamp(values[wanted - 1] + row.minObjective2, 0, row.maxObjective2));
    const auto isBad = [&](int32_t value) { return value < static_cast<int32_t>(objective.objective2); };
    // Both counts compare with objective2, so the mark has to be set before.
    DrawMore(row, objective, CountGoodOnes<STAT>(row, objective), static_cast<uint64_t>(std::ranges::count_if(values, isBad)));
}

static const char* const SATISFY = "mission__satisfy__";

// Each of these has a measure and names no other event, so the event of its own name only says
// when to look.
static const bool shown[]{
    Kind::Add(ObjectiveEnum::ParkValue, {.draw = &DrawParkValue, .measure = &GetParkValue, .format = &AsParkValue}),
    Kind::Add(ObjectiveEnum::PeepCount, {.draw = &DrawPeepCount, .measure = &GetPeepCount}),
    Kind::Add(ObjectiveEnum::PeepSatisfaction, {.draw = &DrawSatisfaction, .measure = &GetSatisfaction, .isPercentage = true}),
    Kind::Add(ObjectiveEnum::PlayerLevel, {.draw = &DrawPlayerLevel, .measure = &GetLevel}),
    Kind::Add(ObjectiveEnum::ItemPlaced, {.draw =
                                              [](const MissionTable& row, Objective& o) {
                                                  DrawMore(row, o, GetItemCount(row, o),
                                                           CardPurchases::CountAffordable(CardPurchase::Kind::Building, ""));
                                              },
                                          .measure = &GetItemCount}),
    Kind::Add(ObjectiveEnum::BuildingSatisfaction, {.draw = &Targets::DrawForAnyOf<&DrawGoodOnes<StatEnum::Satisfaction>, TYPES>,
                                                    .measure = &CountGoodOnes<StatEnum::Satisfaction>,
                                                    .getTextKey = &Targets::GetKeyForCards<SATISFY>}),
    Kind::Add(ObjectiveEnum::DecorationValue,
              {.draw = &DrawGoodOnes<StatEnum::DecorationInfluence>, .measure = &CountGoodOnes<StatEnum::DecorationInfluence>}),
};

// ---- What waits to be done in it

static void FillSpecificTill(Mission& mission) {
    const std::string& id = mission.Row().setSpecific;
    const auto found = id.empty() ? ParkEntityList() : Park::Instance()->GetParkEntitiesById(id);
    // Fills the till of the first building with the row's id, so that there is something to
    // collect right away. Without an id, such a building or a till in it, nothing happens.
    if (auto* const cashRegister = found.empty() ? nullptr : found.front()->GetBrick<CollectableBrick>()) cashRegister->FillCash();
}

static uint64_t GetBrokenRides() {
    return static_cast<uint64_t>(std::ranges::count_if(Park::Instance()->GetAllRides(), [](const auto& ride) {
        const auto* const brick = ride->template GetBrick<BreakableBrick>();
        return brick && brick->IsBroken();
    }));
}

static uint64_t GetOpenablePacks() {
    uint64_t packs = RewardVideosManager::Instance().CanPlayVideos();
    // A daily reward that is due in less than half a minute counts as there already.
    packs += DailyReward::GetNextRewardTimeSpan() < engine::TimeSpan::FromMinutes(0.5);
    if (const MissionManager* const missions = MissionManager::Instance())
        for (const auto& mission : missions->Missions())
            if (mission && mission->IsClaimable() && missions->GetReward(*mission).HasCards())
                packs += missions->GetReward(*mission).cardPacks.size();
    const ChallengeManager* const challenges = ChallengeManager::Instance();
    // Adds 1 at most, whereas a mission above adds the number of its packs.
    packs += challenges && challenges->State() == ChallengeState::Resolved && challenges->GetCurrentChallenge()->GetReward().HasCards();
    const auto forTickets = Shop::GetShopPackOfId("CardPack_02");
    // A price below 1 is left out, since the next line divides by it: 250 tickets at a price of
    // 100 make 2 packs.
    if (forTickets && forTickets->priceType == CurrencyTypeEnum::Ticket && forTickets->price >= 1)
        packs += Wallet::Instance()->GetHardCurrency() / static_cast<uint64_t>(forTickets->price);
    return packs;
}

// Each copy makes the next one dearer, so a price of 0 never ends: it counts once.
static uint64_t GetMallCards() {
    const Mall& mall = Landmarks().GetMall();
    uint64_t coins = Wallet::Instance()->GetSoftCurrency(), count = 0;
    if (Level() < LandmarkDatabase::GetMallOtherVariables().unlockLevel) return 0;
    for (int32_t slot = 0; slot < Mall::SLOT_COUNT; ++slot) {
        const auto card = mall.GetCard(slot);
        const auto prices = card ? LandmarkDatabase::GetMallCost(card->cardRarity) : nullptr;
        if (!prices || mall.GetCostType(slot) != CurrencyTypeEnum::Coin) continue;
        // All slots share the same coins. With 400 of them, a cost of 100 and an increment of 50,
        // this buys at 100 and 150, stops at 200, and leaves 150 for the next slot.
        for (auto cost = mall.GetCost(slot); cost >= 0 && static_cast<uint64_t>(cost) <= coins; cost += prices->coinsIncrement) {
            coins -= static_cast<uint64_t>(cost), ++count;
            if (prices->coinsIncrement <= 0) break;
        }
    }
    return count;
}

static bool HasCardToTrade() {
    if (Level() < LandmarkDatabase::GetTradingFairUnlockLevel()) return false;
    return std::ranges::any_of(CardInventory::Instance()->Cards(), [](const auto& owned) {
        const auto trade = LandmarkDatabase::GetTradingFairData(owned->entityData->cardRarity);
        // A trade that gives a Special card no longer counts once the player owns all of those
        // asked for here.
        return trade && owned->CanTradeCard(trade->amountGiven) &&
               (trade->rarityOutput != CardRarityEnum::Special ||
                !CardInventory::Instance()->IsOwningAllCardsFromRarity(CardRarityEnum::Special, true, FilterEnum::Ombrel));
    });
}

static uint64_t GetTills() { return 1 + Park::Instance()->GetAllCollectableEntities().size(); }  // with the entrance

static uint64_t GetGiftableFriends() { return static_cast<uint64_t>(std::max(0, PlayerGiftingInfo::CountGiftableFriends())); }

static uint64_t GetAffordableLand() { return GetExpansionsCost(true); }

// DrawUsual is for what can be done at any time and gives at least the minimum; DrawPossible and
// DrawIf may leave the mission without a target. With neither count nor measure, the amount of
// each step is added.
static const bool waiting[]{
    Kind::Add(ObjectiveEnum::CollectBuilding, {.draw = &Targets::DrawUsual<GetTills>, .begin = &FillSpecificTill}),
    Kind::Add(ObjectiveEnum::FixRide, {.draw = &Targets::DrawPossible<GetBrokenRides>}),
    Kind::Add(ObjectiveEnum::Expand, {.draw = &Targets::DrawPossible<GetAffordableLand>}),
    Kind::Add(ObjectiveEnum::OpenPack, {.draw = &Targets::DrawUsual<GetOpenablePacks>}),
    Kind::Add(ObjectiveEnum::Mall, {.draw = &Targets::DrawPossible<GetMallCards>}),
    Kind::Add(ObjectiveEnum::Send, {.draw = &Targets::DrawPossible<GetGiftableFriends>}),
    Kind::Add(ObjectiveEnum::TradingFair, {.draw = &Targets::DrawIf<HasCardToTrade>}),
};

}  // namespace Kelvane::Orvo
