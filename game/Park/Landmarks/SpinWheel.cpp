/*
 * Builds a wheel of prizes from the tables, draws from it by weight and hands out what was won.
 * Slots and slotWeights run in parallel, so an index means the same prize in both. A spin goes
 * through GetRandomReward, which pays, gives the prize and marks its slot, and then
 * GiveRandomReward, which shows what lastPrize noted. Load rebuilds the weights from the tables
 * and the used slots, since the record does not contain them.
 */
#include "game/Park/Landmarks/SpinWheel.h"

#include <algorithm>
#include <numeric>
#include <utility>

#include "engine/core/Numbers.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Core/Time/TimeManager.h"
#include "game/HUD/CurrencyCelebrationData.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Landmarks/LandmarksSaveData.h"
#include "game/Park/Landmarks/SpinWheelData.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/Scenario/ScenarioData.h"
#include "game/Seasonal/SeasonalManager.h"

namespace Kelvane::Orvo {

namespace {

constexpr const char* CARD_PACK = "CardPack_03";
constexpr int32_t MOST_DRAWS_FOR_ANOTHER_CARD = 1000, DEFAULT_TICKETS = 60;

// The first whose running total lies above the drawn number. Nothing weighs anything: the end.
template <class Rows, class Weight>
auto DrawWeighted(const Rows& rows, Weight weightOf) {
    double total = 0;
    for (const auto& row : rows) total += static_cast<double>(weightOf(row));
    // With weights 20, 30 and 50 and a draw of 35, the first row leaves 15, which is below 30, so
    // the second row is taken. A row of weight 0 is passed over, because what is left of the draw
    // does not fall below 0.
    double drawn = RandomNumberGenerator::Range(0., total);
    for (auto row = rows.begin(); row != rows.end(); ++row) {
        const auto weight = static_cast<double>(weightOf(*row));
        if (drawn < weight) return row;
        drawn -= weight;
    }
    return rows.end();
}

int32_t GetCopies(int32_t amount) {
    CardPack pack;
    pack.pLevelScale = true;
    // Scales by the player's level, but a prize has at least one copy: 4 at a multiplier of 1.25
    // gives 5, and 1 at 0.3 would round to 0 and becomes 1.
    return std::max(1, engine::RoundToInteger(static_cast<float>(amount) * PlayerLevel::GetCardAmountMultiplierForPlayerLevel(&pack, -1)));
}

bool IsExcluded(const BaseCardData& card) { return card.excludeFromLandmarks; }

// The zone is subtracted, so an offset of minus two hours turns 10:00 into 12:00. Both the end of
// the day and the test for it use this clock.
engine::DateTime LocalNow() { return TimeManager::Instance().GetDateTime() - TimeManager::Instance().GetTimeZone(); }

}  // namespace

// ---- Its record

// What is beyond these was not made by the game.
static bool IsPossible(RewardEnum reward, float value) {
    // The limits themselves are excluded: 9999 copies of a card pass, 10000 do not. Coins have no
    // limit here, as their amount follows the entrance's storage.
    switch (reward) {
        case RewardEnum::Card:
            return value < 10000;
        case RewardEnum::NewCard:
        case RewardEnum::Heart:
        case RewardEnum::Ticket:
            return value < 1000;
        case RewardEnum::CardPack:
        case RewardEnum::CardPackSpecial:
            return value < 10;
        default:
            return true;
    }
}

void SpinWheel::Load(const SpinWheelSaveData& record) {
    slots.clear();
    slotWeights.clear();
    const auto& rows = wheelData->SlotData();
    for (const SpinWheelSlotData& row : rows) slotWeights.push_back(static_cast<float>(row.weight));
    const size_t count = rows.size();
    // A different number of rows means the table has changed, and the wheel stays empty, which
    // IsWheelCompleted reports as completed. The list of rewards is left out of this test because
    // a missing entry takes its type from the table.
    if (record.slotValues.size() != count || record.slotIdentificationNames.size() != count || record.slotIsUsed.size() != count) return;
    for (size_t i = 0; i < count; ++i) {
        const RewardEnum reward = i < record.slotRewards.size() ? record.slotRewards[i] : rows[i].type;
        // One impossible value drops the whole wheel, not just its slot.
        if (!IsPossible(reward, record.slotValues[i])) return slots.clear();
        slots.push_back(WithPrize({false, record.slotValues[i], record.slotIdentificationNames[i], reward}));
        if (reward == RewardEnum::CardPackSpecial) specialPackIdentificationName = slots.back().identificationName;
    }
    // Replays the wins to get the weights back. The order of winning is not recorded and does not
    // matter when the table's weights add up to 100, because each step scales the rest to 100
    // again.
    for (size_t i = 0; i < count; ++i)
        if (record.slotIsUsed[i]) BalanceRewardsWeight(i);
    dayEndsInTime = engine::ParseDate(record.dayEndsInTime).value_or(engine::DateTime());
}

SpinWheelSaveData SpinWheel::GetRecord() const {
    SpinWheelSaveData record;
    for (const SpinWheelSlot& slot : slots) {
        record.slotRewards.push_back(slot.rewardType);
        record.slotValues.push_back(slot.value);
        record.slotIdentificationNames.push_back(slot.identificationName);
        record.slotIsUsed.push_back(slot.isUsed);
    }
    record.dayEndsInTime = engine::ToText(dayEndsInTime);
    return record;
}

// ---- The wheel

int32_t SpinWheel::NumberSlotsUsed() const { return static_cast<int32_t>(std::ranges::count(slots, true, &SpinWheelSlot::isUsed)); }
bool SpinWheel::ShouldGenerateDailyWheel() const { return dayEndsInTime < LocalNow(); }
void SpinWheel::UpdateNextWheelRefreshTime() { dayEndsInTime = LocalNow() + GetWheelRefreshIn(); }
// At 22:30 this gives an hour and a half, which added to the present time is midnight.
engine::TimeSpan SpinWheel::GetWheelRefreshIn() const { return LocalNow().Date() + engine::TimeSpan::FromDays(1) - LocalNow(); }

// Leaves dayEndsInTime alone, so setting the next refresh is up to the caller.
void SpinWheel::GenerateWheel() {
    slots.clear();
    slotWeights.clear();
    // Shared by all rows, so that a card drawn from the player's own avoids those already on the
    // wheel.
    std::vector<std::string> cardsAlreadyPicked;
    for (const SpinWheelSlotData& row : wheelData->SlotData()) {
        slots.push_back(WithPrize(CreateSlot(row, cardsAlreadyPicked)));
        slotWeights.push_back(static_cast<float>(row.weight));
    }
    Save();
}

SpinWheelSlot SpinWheel::CreateSlot(const SpinWheelSlotData& row, std::vector<std::string>& cardsAlreadyPicked) {
    SpinWheelSlot slot{.rewardType = row.type};
    const auto putCard = [&](const std::shared_ptr<BaseCardData>& card, int32_t copies) {
        slot.identificationName = card->identificationName;
        slot.value = static_cast<float>(copies);
        cardsAlreadyPicked.push_back(card->identificationName);
        return slot;
    };
    switch (row.type) {
        case RewardEnum::Coins: {
            const Park* const park = Park::Instance();
            // The table's value is a percentage of what the entrance can store: 15 with a storage
            // of 2000 makes 300 coins.
            slot.value = park ? static_cast<float>(park->GetParkEntrance().GetStorageAmount() * row.value / 100) : 0;
            return slot;
        }
        case RewardEnum::Ticket:
        case RewardEnum::Heart:
        case RewardEnum::FlagToken:
            slot.value = static_cast<float>(row.value);
            return slot;
        case RewardEnum::Card:
        case RewardEnum::NewCard: {
            // Drawn for a new card as well, since that row may have to fall back on a card the
            // player owns.
            const CardRarityEnum rarity = GetRandomRarity();
            const SpinWheelCardDropRateData* const dropRate = wheelData->GetCardDropRateData(rarity);
            const auto known = [&] { return GetRandomCard(rarity, cardsAlreadyPicked); };
            const auto unknown = [] { return CardDatabase::GetWeightedRandomCardNotOwn(nullptr, nullptr, &IsExcluded); };
            const bool wantsNew = row.type == RewardEnum::NewCard;
            // The row's own wish comes first and the other kind is the fallback, so a player who
            // lacks no card still gets copies of a known one. A new card comes as a single copy, a
            // known one in the scaled amount. If both fail, the slot stays nameless and WithPrize
            // turns it into tickets.
            if (const auto card = wantsNew ? unknown() : known())
                return putCard(card, wantsNew ? 1 : GetCopies(dropRate ? dropRate->amount : 1));
            if (const auto card = wantsNew ? known() : unknown())
                return putCard(card, wantsNew ? GetCopies(dropRate ? dropRate->amount : 1) : 1);
            return slot;
        }
        case RewardEnum::CardPack:
            slot.identificationName = CARD_PACK;
            slot.value = 1;
            return slot;
        case RewardEnum::CardPackSpecial:
            slot.identificationName = specialPackIdentificationName = GetRandomSpecialPackName();
            slot.value = 1;
            return slot;
        case RewardEnum::AquaCoins:
            slot.value = GetAquaCoinsAmount();
            return slot;
        default:
            return slot;
    }
}

SpinWheelSlot SpinWheel::WithPrize(SpinWheelSlot slot) const {
    // Currencies pass without a name, and the rest must be found as a card or a pack. This guards
    // new slots as well as loaded ones, whose card may have left the database since.
    if (Reward::CurrencyOf(slot.rewardType) != CurrencyTypeEnum::None ||
        CardDatabase::GetCardByIdentificationName(slot.identificationName) || CardPack::GetCardPackOfPackId(slot.identificationName))
        return slot;
    const auto& rows = wheelData->SlotData();
    const auto tickets = std::ranges::find(rows, RewardEnum::Ticket, &SpinWheelSlotData::type);
    return {.value = static_cast<float>(tickets == rows.end() ? DEFAULT_TICKETS : tickets->value), .rewardType = RewardEnum::Ticket};
}

std::shared_ptr<BaseCardData> SpinWheel::GetRandomCard(CardRarityEnum rarity, const std::vector<std::string>& cardsAlreadyPicked) const {
    std::shared_ptr<BaseCardData> card;
    // The limit keeps a rarity with too few owned cards from looping forever. After the last try
    // the repeated card is returned all the same, and a null card ends the search at once.
    for (int32_t tries = 0; tries < MOST_DRAWS_FOR_ANOTHER_CARD; ++tries) {
        card = CardDatabase::GetWeightedRandomCardOfRarity(rarity, nullptr, nullptr, {.forceOwned = true, .shouldExclude = &IsExcluded});
        if (!card || std::ranges::find(cardsAlreadyPicked, card->identificationName) == cardsAlreadyPicked.end()) break;
    }
    return card;
}
CardRarityEnum SpinWheel::GetRandomRarity() const {
    const auto row = DrawWeighted(wheelData->dropRateData, [](const auto& r) { return r.weight; });
    return row == wheelData->dropRateData.end() ? CardRarityEnum::Common : row->rarity;
}
std::string SpinWheel::GetRandomSpecialPackName() const {
    const FilterEnum season = SeasonalManager::Instance()->CurrentSeason();
    // Packs of another season weigh 0 and so cannot be drawn. If none is left, the name is empty.
    const auto row = DrawWeighted(
        wheelData->packData, [season](const auto& r) { return r.seasonal == FilterEnum::None || r.seasonal == season ? r.weight : 0; });
    return row == wheelData->packData.end() ? std::string() : row->identificationName;
}
float SpinWheel::GetAquaCoinsAmount() const {
    const PlayerBasicInfo* const player = PlayerBasicInfo::Instance();
    const uint64_t value = player ? player->WaterParkValue : 0;
    float amount = 0;
    // The last tier reached wins, so the rows must ascend. With thresholds of 0, 50 and 200 after
    // multiplying, a park worth 120 gets the second amount. The first tier applies even to a park
    // below it, and a negative minimum is raised to 0 before the cast, which would otherwise make
    // it huge.
    for (const SpinWheelSlotAquaCoins& tier : wheelData->aquaCoinsTiers)  // from the poorest park up
        if (amount == 0 || static_cast<uint64_t>(std::max(0, tier.minParkValue)) * ScenarioMedalsValue::ParkValueMultiplier <= value)
            amount = static_cast<float>(tier.articleAmount);
    return amount;
}

// ---- A spin

size_t SpinWheel::DrawSlot() const {
    const auto drawn = DrawWeighted(slotWeights, [](float weight) { return weight; });
    if (drawn != slotWeights.end()) return static_cast<size_t>(drawn - slotWeights.begin());
    // With every slot used this is one past the end, so a spin needs a wheel that is not
    // completed.
    return static_cast<size_t>(std::ranges::find(slots, false, &SpinWheelSlot::isUsed) - slots.begin());  // the others weigh nothing
}

void SpinWheel::BalanceRewardsWeight(size_t index) {
    slots[index].isUsed = true;
    // Of the weights 20, 30 and 50 the last is won: 50 remain, and the others become 40 and 60,
    // again 100 together. After the final prize nothing remains, and the test avoids dividing by
    // zero.
    const float rest = 100 - std::exchange(slotWeights[index], 0.f);
    for (float& weight : slotWeights) weight = rest > 0 ? weight * 100 / rest : 0;
}

std::shared_ptr<CardPack> SpinWheel::GenerateCardPark(const SpinWheelSlot& slot) const {
    if (slot.rewardType == RewardEnum::CardPack || slot.rewardType == RewardEnum::CardPackSpecial) {
        const auto row = CardPack::GetCardPackOfPackId(slot.identificationName);
        return row ? CardPack::CreateCardPack(row) : nullptr;
    }
    // Single cards are wrapped in a pack of their own, with the slot's value as the number of
    // copies, so that both kinds are opened and shown the same way.
    const auto card = CardDatabase::GetCardByIdentificationName(slot.identificationName);
    if (!card) return nullptr;
    const auto pack = engine::Make<CardPack>();
    pack->identificationName = "casino";
    pack->AddCard(card, engine::RoundToInteger(slot.value));
    return pack;
}

std::optional<size_t> SpinWheel::GetRandomReward() {
    std::optional<size_t> won;
    // The result stays empty unless Buy runs this function. The save comes last, so that it covers
    // the prize and the used slot together.
    Wallet::Instance()->Buy({GetPrice()}, [&] {
        won = DrawSlot();
        GivePrize(slots[*won]);
        BalanceRewardsWeight(*won);
        Save();
    });
    return won;
}

void SpinWheel::GivePrize(const SpinWheelSlot& slot) {
    Wallet& wallet = *Wallet::Instance();
    lastPrize.emplace();
    lastPrize->currency = Reward::CurrencyOf(slot.rewardType);
    if (lastPrize->currency != CurrencyTypeEnum::None) {
        // Read before the currency is added, because the celebration later counts up from it. The
        // change event is held back for the same reason: the counter should move only when the
        // prize flies there.
        lastPrize->amountBefore = wallet.GetCurrencyOfType(lastPrize->currency);
        wallet.AddCurrencyOfType(lastPrize->currency, engine::RoundToInteger<uint64_t>(slot.value), {.firesCurrencyChangedEvent = false});
    } else if ((lastPrize->packToOpen = GenerateCardPark(slot))) {
        const bool isShopPack = slot.rewardType == RewardEnum::CardPack || slot.rewardType == RewardEnum::CardPackSpecial;
        lastPrize->packToOpen->OpenPack(isShopPack, *CardInventory::Instance());  // single cards do not count for missions
    }
}

engine::Task<> SpinWheel::GiveRandomReward(engine::Vector3 from) {
    if (!lastPrize) co_return;
    // Emptied before the first wait, so a second call shows nothing twice. The local copy also
    // keeps the pack alive while its ceremony runs.
    const Prize prize = *std::exchange(lastPrize, std::nullopt);
    if (MainHUDView* const hud = MainHUDView::Instance(); hud && prize.currency != CurrencyTypeEnum::None)
        hud->StartCurrencyCelebration({{prize.currency, from, prize.amountBefore}});
    if (!prize.packToOpen) co_return;
    CardInventory::StartOpenPackCeremony(prize.packToOpen);
    auto ceremony = CardCeremonies::Instance().UntilOver();
    co_await ceremony;
}

}  // namespace Kelvane::Orvo
