/*
 * Keeps five card offers, draws new ones when their time is up and sells copies of them. LoadMall
 * restores the offers, and Refresh has to run before they are shown, since it replaces the expired
 * ones. Offers, reroll count and the two end dates are the shared state: Generate fills an offer,
 * Purchase raises its count, and GetCost derives the price from that count. Changes are stored
 * through LandmarksManager::SaveLandmarks, whose write collects them with WriteTo.
 */
#include "game/Park/Landmarks/Mall.h"

#include <algorithm>

#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/RandomNumberGenerator.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/LandmarksSaveData.h"
#include "game/Park/Landmarks/MallView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/DoubleReward.h"
#include "game/Sound/CardSounds.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

void Mall::OpenMall() {
    EventSystem::Dispatch<UIEvent::MainHUDUIButtonPressed>();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::MallView});
}

// ---- Its record

bool Mall::LoadMall(const LandmarksSaveData& record) {
    std::vector<std::string> cards = record.mallCards;
    std::vector<int32_t> purchases = record.mallCostIndexes;
    std::string dayEnd = record.mallDayEndsInTime, weekEnd = record.mallDoubleRewardEventInTime;
    rerolls = record.mallRerollCostIndexes;
    bool hasChanged = false;
    // If the mall's own file is still there and loads, its values win over those of the landmarks'
    // record. The result is then true, so that they get saved in their new place.
    if (SaveManager::Instance()->DoesFileExist(FILENAME_MALL)) {
        MallSaveData old;
        if (MallSaveData::LoadSaveData(old)) {
            cards = old.cards, purchases = old.costIndexes, rerolls = old.rerollCostIndexes;
            dayEnd = old.dayEndsInTime, weekEnd = old.doubleRewardEventInTime;
            hasChanged = true;
        }
        old.Delete();
    }
    dayEndsInTime = engine::ParseDate(dayEnd).value_or(engine::DateTime());
    doubleRewardEventInTime = engine::ParseDate(weekEnd).value_or(engine::DateTime());
    // Cards are taken over all or not at all: with a count other than five every offer stays empty
    // and is drawn below. Purchases may be fewer. With five cards and purchases {2, -1} the counts
    // become 2, 0, 0, 0, 0.
    for (size_t i = 0; i < offers.size() && cards.size() == offers.size(); ++i)
        offers[i] = {cards[i], i < purchases.size() ? std::max(0, purchases[i]) : 0};

    CardPack others;
    for (int32_t slot = 0; slot < SLOT_COUNT; ++slot) {
        // Null also for a saved id that the database no longer finds, so such a slot gets a new
        // card.
        if (const auto card = GetCard(slot)) {
            others.AddCard(card, 1);
            continue;
        }
        Generate(slot, others);
        hasChanged = true;
    }
    return hasChanged;
}

void Mall::WriteTo(LandmarksSaveData& record) const {
    record.mallCards.clear();
    record.mallCostIndexes.clear();
    // Empty offers are written too. The position is the slot number, and LoadMall accepts only a
    // full list.
    for (const Offer& offer : offers) {
        record.mallCards.push_back(offer.cardId);
        record.mallCostIndexes.push_back(offer.purchases);
    }
    record.mallRerollCostIndexes = rerolls;
    record.mallDayEndsInTime = engine::ToText(dayEndsInTime);
    record.mallDoubleRewardEventInTime = engine::ToText(doubleRewardEventInTime);
}

// ---- Drawing cards

class Mall::WeightedRandomSlot {
public:
    struct Entry {
        CardRarityEnum rarity = CardRarityEnum::Common;
        bool isSeasonal = false;
        float weight = 0;
    };
    void AddEntry(CardRarityEnum rarity, float weight, bool isSeasonal) {
        // A weight of zero must stay out: a draw of exactly 0 would otherwise pick it in
        // GetRandom, as 0 - 0 <= 0.
        if (weight > 0) entries.push_back({rarity, isSeasonal, weight});
    }
    // Walks along the weights until the drawn number is used up. With weights 70, 20 and 10 a draw
    // of 85 leaves 15 after the first and -5 after the second, so the second is returned. The
    // weights need not add up to 100.
    Entry GetRandom() const {
        float total = 0;
        for (const Entry& entry : entries) total += entry.weight;
        float drawn = RandomNumberGenerator::Range(0.f, total);
        for (const Entry& entry : entries)
            if ((drawn -= entry.weight) <= 0) return entry;
        // Reached without entries, or when rounding leaves a small rest: a common card out of
        // season.
        return {};
    }

private:
    std::vector<Entry> entries;
};

Mall::WeightedRandomSlot Mall::DetermineSlotProbability(int32_t slot) {
    WeightedRandomSlot weights;
    const auto row = LandmarkDatabase::GetMallDropChance(slot);
    if (!row) return weights;
    weights.AddEntry(CardRarityEnum::Common, row->commonPercentage, false);
    weights.AddEntry(CardRarityEnum::Rare, row->rarePercentage, false);
    weights.AddEntry(CardRarityEnum::Epic, row->epicPercentage, false);
    weights.AddEntry(CardRarityEnum::Legendary, row->legendaryPercentage, false);
    // Outside a season the seasonal weights are absent, and the others share the whole chance,
    // because GetRandom divides by what was added.
    if (SeasonalManager::Instance()->CurrentSeason() == FilterEnum::None) return weights;
    weights.AddEntry(CardRarityEnum::Common, row->seasonCommonPercentage, true);
    weights.AddEntry(CardRarityEnum::Rare, row->seasonRarePercentage, true);
    weights.AddEntry(CardRarityEnum::Epic, row->seasonEpicPercentage, true);
    weights.AddEntry(CardRarityEnum::Legendary, row->seasonLegendaryPercentage, true);
    return weights;
}

// Without a card of the season any other does. A slot for which there is none at all is drawn again at the next visit.
void Mall::Generate(int32_t slot, CardPack& others) {
    const WeightedRandomSlot::Entry drawn = DetermineSlotProbability(slot).GetRandom();
    // Both tries use the rarity already drawn, so falling back from the season doesn't change it.
    const auto draw = [&](FilterEnum season) {
        const std::vector<FilterEnum> seasons{season};
        return CardDatabase::GetWeightedRandomCardOfRarity(
            drawn.rarity, nullptr, &others,
            {.seasonalFilters = &seasons,
             .upgradableFilter = true,
             .prioritizeUpgradableCards = true,
             .shouldExclude = [](const BaseCardData& card) { return card.excludeFromLandmarks; }});
    };
    std::shared_ptr<BaseCardData> card;
    if (drawn.isSeasonal) card = draw(SeasonalManager::Instance()->CurrentSeason());
    if (!card) card = draw(FilterEnum::None);
    // Replaces the whole offer, which puts purchases back to 0 and the price back to its base.
    offers[static_cast<size_t>(slot)] = {card ? card->identificationName : std::string()};
    // The caller's later slots then know about this card as well.
    if (card) others.AddCard(card, 1);
}

// The old cards don't come again at once.
void Mall::GenerateDay() {
    CardPack others;
    for (int32_t slot = 0; slot < SLOT_COUNT; ++slot)
        if (const auto card = GetCard(slot)) others.AddCard(card, 1);
    // Stops before the weekend slot, whose card stays but was added above, so the new ones are
    // drawn with it in view.
    for (int32_t slot = 0; slot < WEEK_CARD_INDEX; ++slot) Generate(slot, others);
}
void Mall::GenerateWeek() {
    const auto end = DoubleReward::Instance()->TryGetDoubleRewardDateTime(Now(), false);
    // Without a date the old card and the old end stay, and Refresh sees from the unchanged end
    // that nothing was drawn.
    if (!end) return;
    doubleRewardEventInTime = *end;
    CardPack others;
    for (int32_t slot = 0; slot < SLOT_COUNT; ++slot)
        if (const auto card = GetCard(slot)) others.AddCard(card, 1);
    Generate(WEEK_CARD_INDEX, others);
}

bool Mall::Refresh() {
    const bool hasDayExpired = dayEndsInTime < Now(), hasWeekExpired = doubleRewardEventInTime < Now();
    if (hasDayExpired) {
        dayEndsInTime = Now() + GetRerollEndsIn();
        // Also opens the rerolls for the day: below 0 GetRerollCost refuses them.
        rerolls = 0;
        GenerateDay();
    }
    const engine::DateTime oldWeek = doubleRewardEventInTime;
    // After the day's draw, so that the weekend card is compared with the new daily cards and not
    // the old ones.
    if (hasWeekExpired) GenerateWeek();
    if (!hasDayExpired && doubleRewardEventInTime == oldWeek) return false;
    SoundManager::Play(&SoundBank::FlippedCardCommonNew);
    LandmarksManager::Instance()->SaveLandmarks();
    return true;
}

engine::TimeSpan Mall::GetRerollEndsIn() const {
    const engine::DateTime local = Now() - TimeManager::Instance().GetTimeZone();
    // The time left in the local day: at 21:30 it is 2 hours 30 minutes, at exactly midnight a
    // full 24 hours. Refresh adds it to Now(), so the end is kept in the clock of Now().
    return local.Date() + engine::TimeSpan::FromDays(1) - local;
}

// ---- Offers

std::shared_ptr<BaseCardData> Mall::GetCard(int32_t slot) const {
    const std::string& id = offers.at(static_cast<size_t>(slot)).cardId;
    return id.empty() ? nullptr : CardDatabase::GetCardByIdentificationName(id);
}
CurrencyTypeEnum Mall::GetCostType(int32_t slot) const {
    const auto row = LandmarkDatabase::GetMallDropChance(slot);
    return row ? row->cost : CurrencyTypeEnum::None;
}
int32_t Mall::GetCost(int32_t slot) const {
    const auto card = GetCard(slot);
    const auto row = card ? LandmarkDatabase::GetMallCost(card->cardRarity) : nullptr;
    if (!row) return -1;
    const int32_t purchases = offers[static_cast<size_t>(slot)].purchases;
    // The price of the next copy. With coins 100, coinsIncrement 50 and two purchases it is 100 +
    // 2 * 50 = 200.
    switch (GetCostType(slot)) {
        case CurrencyTypeEnum::Coin:
            return row->coins + purchases * row->coinsIncrement;
        case CurrencyTypeEnum::Ticket:
            return row->ticket + purchases * row->ticketIncrement;
        case CurrencyTypeEnum::Heart:
            return row->heart + purchases * row->heartIncrement;
        default:
            return -1;
    }
}

bool Mall::Purchase(int32_t slot) {
    const auto refuse = [](const char* key) {
        GameWarningMessageView::ShowGameWarningLocalizedMessage(key, GameWarningMessageType::Error);
        return false;
    };
    const std::shared_ptr<BaseCardData> card = GetCard(slot);
    if (slot == WEEK_CARD_INDEX && !DoubleReward::Instance()->IsDoubleReward(Now())) return refuse("view__mall_landmark__week-end__error");
    if (card && card->GetRemainingStoredSum() < 1) return refuse("view__mall_landmark__maxed_out__error");
    const int32_t cost = GetCost(slot);
    // Has to precede the cast to unsigned, which would turn the -1 of GetCost into an enormous
    // price.
    if (!card || cost <= 0) return false;
    Wallet& wallet = *Wallet::Instance();
    const CurrencyTypeEnum currency = GetCostType(slot);
    const auto price = static_cast<uint64_t>(cost);
    // False in either case, as refuse returns false too. Only a lack of hearts adds a message
    // here.
    if (!wallet.HasEnough(currency, price, Wallet::IfShort::OfferMore))
        return currency == CurrencyTypeEnum::Heart && refuse("view__mall_landmark__appreciation__error");

    // Before the payment, so the balances reported are those the player had when buying.
    AnalyticsEvent::MallUsed(cost, currency, slot, *card, wallet.GetSoftCurrency(), wallet.GetHardCurrency(), wallet.GetHeartCurrency());
    wallet.Buy({{currency, price}}, [&] {
        // Makes the next copy dearer by one increment. The cost above was worked out before this.
        ++offers[static_cast<size_t>(slot)].purchases;
        GiveCard(card);
        LandmarksManager::Instance()->SaveLandmarks();
    });
    EventSystem::Dispatch<ObjectiveEnum::Mall>();
    const Localization& texts = *Localization::Instance();
    GameWarningMessageView::ShowGameWarningMessage(
        texts.GetFormatted("view__mall_landmark__confirm_purchase__white_error", texts.GetLocalizedString(card->locNameId)),
        GameWarningMessageType::Normal, 0);
    return true;
}

void Mall::GiveCard(const std::shared_ptr<BaseCardData>& card) {
    // A single card is given as a pack of one, so it enters the inventory by way of OpenPack.
    CardPack pack;
    pack.identificationName = "MallCard";
    pack.AddCard(card, 1);
    pack.OpenPack(false, *CardInventory::Instance());
    PlayCardSound(card->cardRarity);
    EventSystem::Dispatch<LandmarksEvents::OnMallCardGiven>();
}

// ---- New cards for tickets

int32_t Mall::GetRerollCost() const {
    const MallOtherVariables& row = LandmarkDatabase::GetMallOtherVariables();
    // With a base of 5, an increment of 3 and two rerolls today the next costs 5 + 2 * 3 = 11. A
    // base of 0 or less turns rerolls off.
    return rerolls < 0 || row.rerollTicketCost <= 0 ? -1 : row.rerollTicketCost + rerolls * row.rerollIncrement;
}

// With what nobody wanted.
void Mall::ReportRefresh(int32_t cost) const {
    // One name for each daily slot, used as a prefix: slot 0 reports mallFirstSlotRarity,
    // mallFirstSlotType and mallFirstSlotBought.
    static constexpr const char* SLOTS[WEEK_CARD_INDEX] = {"mallFirstSlot", "mallSecondSlot", "mallThirdSlot", "mallFourthSlot"};
    AnalyticsPayload report{{"mallRefreshPlayerLevel", Account::GetPlayerLevel()}, {"mallRefreshCost", cost}};
    for (int32_t slot = 0; slot < WEEK_CARD_INDEX; ++slot) {
        const auto card = GetCard(slot);
        const std::string name = SLOTS[slot];
        report[name + "Rarity"] = card ? card->cardRarity : CardRarityEnum::None;
        report[name + "Type"] = card ? card->cardType : CardTypeEnum::None;
        report[name + "Bought"] = offers[static_cast<size_t>(slot)].purchases;
    }
    AnalyticsWrapper::SendEvent("mallLandmarkRefreshed", report);
}

void Mall::RerollConfirmation(engine::Callback<bool> onAnswer) {
    const int32_t cost = GetRerollCost();
    // The caller hears false at once when there is no reroll today or the tickets are short, and
    // no dialog opens.
    if (cost <= 0 || !Wallet::Instance()->HasEnough(CurrencyTypeEnum::Ticket, static_cast<uint64_t>(cost), Wallet::IfShort::OfferMore))
        return (void)onAnswer(false);
    const auto question =
        GameDialog::Notice("view__mall_landmark__confirm_reroll_title", "view__mall_landmark__confirm_reroll_message",
                           {this,
                            [this, cost, onAnswer](const engine::Data&, GameDialogView*) {
                                // The cost is captured by value, so the player pays the price that
                                // the dialog showed.
                                onAnswer(Wallet::Instance()->Buy({{CurrencyTypeEnum::Ticket, static_cast<uint64_t>(cost)}}, [&] {
                                    // Must run before GenerateDay, which overwrites the cards and
                                    // purchase counts being reported.
                                    ReportRefresh(cost);
                                    ++rerolls;
                                    // The end of the day is left alone, so bought cards also give
                                    // way at the coming midnight.
                                    GenerateDay();
                                    SoundManager::Play(&SoundBank::FlippedCardCommonNew);
                                    LandmarksManager::Instance()->SaveLandmarks();
                                }));
                            }},
                           "view__mall_landmark__refresh__button");
    question->closeButtonEnabled = question->ticketIconEnabled = true;
    question->cost = Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(cost));
    question->Show();
}

}  // namespace Kelvane::Orvo
