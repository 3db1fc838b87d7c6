/*
 * Keeps the price of a building and the cash that gathers in its till until someone collects it.
 * GetFlow works out what the building earns now, and Settle passes that to the till whenever
 * price, storage or state may have changed. While a saved collect date is waiting, the park is
 * still opening and Settle does nothing; ParkEntered takes that date away, credits the time since
 * and lets normal running begin. After that, lastCashCollectDateTime is set while the building is
 * earning ground, and is cleared with the till when the building breaks or loses its way to the
 * entrance.
 */
#include "game/Park/Bricks/CollectableBrick.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/core/DateTime.h"
#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/HUD/ParkEntityIconMarkerTypes.h"
#include "game/Park/Bricks/BasicBrick.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Bricks/CollectorBoothBrick.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/Bricks/RevenueBoostBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/Park/Park.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkEarnings.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Simulation/RevenueCalculator.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<CollectableBrick>();

REFLECT(CollectableBrick, till)

// ---- Its price

static bool IsForcedToBeFree(const ParkEntity& entity) {
    // An entity without a card counts as type None, so it is never forced to be free.
    const CardTypeEnum type = entity.card ? entity.card->cardType : CardTypeEnum::None;
    return (type == CardTypeEnum::FlatRide || type == CardTypeEnum::BYO) && ScenarioManager::ForceFreeRides();
}

// GetDefaultPrice reads the card and the entity through the base, which is already built at this
// point.
CollectableBrick::CollectableBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card)
    : Brick(entity, std::move(card)), currentPrice(IsForcedToBeFree(entity) ? 0 : GetDefaultPrice()) {}

// In a challenge the price reads as 0, but the stored one is kept and counts again afterwards.
int32_t CollectableBrick::CurrentPrice() const { return SystemManager::IsInCorpChallenge() ? 0 : currentPrice; }

void CollectableBrick::SetCurrentPrice(int32_t price) {
    if (price < 0) return;
    // What was earned at the old price is paid out before the price drops to 0. The till is
    // settled after the new price is in place, since GetFlow reads it.
    if (price == 0) CollectCash(true);
    currentPrice = price;
    Settle();
    if (auto* const basic = Entity().GetBrick<BasicBrick>()) basic->SetPresimulationValueDirty();
}

int32_t CollectableBrick::GetDefaultPrice() const {
    // A coaster is priced by the average level of its parts. If that gives nothing above 0, the
    // price falls back to this brick's own card and its level, and to 0 if that card has no price
    // either.
    if (const auto* const coaster = dynamic_cast<const BaseCoasterData*>(Entity().card.get()))
        if (const int32_t price = coaster->DefaultPrice(coaster->GetAverageCoasterLevel()); price > 0) return price;
    const auto* const building = dynamic_cast<const CollectiblePEData*>(card.get());
    return building ? building->DefaultPrice(card->GetLevel()) : 0;
}
void CollectableBrick::ResetPriceToDefault() { SetCurrentPrice(GetDefaultPrice()); }

int32_t CollectableBrick::GetPriceDifference(int32_t price) const {
    if (IsForcedToBeFree(Entity())) return 0;
    // A price of 65 against a default of 50 gives 15, and 40 gives -10. A price of 0 has a fixed
    // value of its own, so it doesn't depend on how dear the default is.
    return price == 0 ? ParkConstants::FORCE_ZERO_TO_VERY_CHEAP : price - GetDefaultPrice();
}

int32_t CollectableBrick::GetHourlyRevenue() const {
    const auto* const basic = Entity().GetBrick<BasicBrick>();
    // This uses the stored price, not CurrentPrice, so a challenge doesn't turn it to 0.
    return basic ? RevenueCalculator::GetHourlyRevenue(*basic, static_cast<float>(currentPrice)) : 0;
}

std::optional<int32_t> CollectableBrick::FindStat(StatEnum stat, int32_t) const {
    if (stat == StatEnum::Revenue) return GetHourlyRevenue();
    if (stat != StatEnum::QualityPrice) return {};
    // The test is on CurrentPrice, so a challenge and a forced free ride get the value for free as
    // well; GetPriceDifference alone would give 0 for the forced one.
    const int32_t difference = CurrentPrice() == 0 ? ParkConstants::FORCE_ZERO_TO_VERY_CHEAP : GetPriceDifference();
    const auto bonus = SimulationParameters::GetRidePriceBonus(static_cast<float>(difference));
    return bonus ? std::optional(static_cast<int32_t>(bonus->status)) : std::nullopt;
}

// ---- The cash

Till::Flow CollectableBrick::GetFlow() const {
    const auto* const basic = Entity().GetBrick<BasicBrick>();
    const double storage = Entity().GetStatValue(StatEnum::Storage);
    // A building that earns nothing still tells its storage. During the tutorial the flow stands
    // still, so the amount set by FillCash doesn't grow before it is collected.
    if (!basic || isRunningTutorial || CurrentPrice() == 0 || !Entity().IsOpen()) return {.storage = storage};
    const double help = RevenueCalculator::GetHelp(Entity());  // campaigns are added for the time in which they run
    const BuildingSimulation& simulation = basic->GetSimulation();
    // The help applies to both flows, with campaigns and without: a help of 1.5 turns 10 and 8
    // into 15 and 12.
    return {help * simulation.cashFlowPresimulation, help * simulation.cashFlowWithoutCampaigns, storage};
}

void CollectableBrick::Settle() {
    if (!savedLastCashCollectDateTime) till.Settle(GetFlow());  // else the park is still opening
}

void CollectableBrick::TimePassed() {
    // Without a collect date the building isn't earning, so there is nothing to settle and no wear
    // to check.
    if (savedLastCashCollectDateTime || !lastCashCollectDateTime) return;
    Settle();
    if (auto* const breakable = Entity().GetBrick<BreakableBrick>()) breakable->CheckIfBroken(true);
}

// What was earned since the record. A ride that was broken has no date in it, and comes back broken.
void CollectableBrick::ParkEntered() {
    // Taking the date out is what lifts the guard in Settle and EntityAvailabilityStatusChanged,
    // so it has to happen before either is called below.
    const std::optional<std::string> saved = std::exchange(savedLastCashCollectDateTime, {});
    if (!saved) return;
    const std::optional<engine::DateTime> collected = engine::ParseDate(*saved);
    auto* const breakable = Entity().GetBrick<BreakableBrick>();
    if (!collected) {
        // Without a usable date, a connected building that can break is broken again, and one that
        // can't starts a new period from now. One that isn't connected stays idle.
        if (Entity().ConnectedToEntrance()) breakable ? breakable->BreakRide(false) : ResetControlTimeMembers();
        return;
    }
    lastCashCollectDateTime = std::min(*collected, TimeManager::Instance().GetDateTime());  // the clock may have been moved back
    if (!till.CreditedUntil()) till.Open(*lastCashCollectDateTime, GetFlow());              // older records have the date alone
    // The time away is credited first, so that the next call can still pay it out if the building
    // has lost its connection.
    Settle();
    EntityAvailabilityStatusChanged();  // its way may be gone
    Entity().RefreshMarker();
    if (breakable) breakable->CheckIfBroken(false);
}

void CollectableBrick::EntityAvailabilityStatusChanged() {
    if (savedLastCashCollectDateTime) return;  // the park is still opening
    const auto* const breakable = Entity().GetBrick<BreakableBrick>();
    const bool isBroken = breakable && breakable->IsBroken();
    if (Entity().ConnectedToEntrance() && !isBroken) {
        // A building that is already earning keeps its date and its till; only one that was idle
        // starts anew.
        if (!lastCashCollectDateTime) ResetControlTimeMembers();
        return;
    }
    // Losing the way to the entrance pays out what was earned, but a broken ride loses it, since
    // the till is emptied right after.
    if (!isBroken) CollectCash(true);
    till = {};
    lastCashCollectDateTime = {};
}

uint64_t CollectableBrick::CollectCash(bool playVFX, bool shouldDelayLerp) {
    const auto* const breakable = Entity().GetBrick<BreakableBrick>();
    if (breakable && breakable->IsBroken()) return 0;
    // The till is emptied inside this callback, which ParkEarnings::Collect is given along with
    // what to show for it.
    const auto empty = [this] {
        const uint64_t cash = till.Take();
        // The flag is cleared before Settle runs, because GetFlow gives no flow while it is set.
        // This is how earning starts again after the tutorial's cash was taken.
        if (std::exchange(isRunningTutorial, false)) Settle();
        // Collecting from an empty till leaves the date as it was.
        if (cash > 0) lastCashCollectDateTime = TimeManager::Instance().GetDateTime();
        return cash;
    };
    const uint64_t amount = ParkEarnings::Collect({.building = &Entity(), .sparks = playVFX, .isCountedLater = shouldDelayLerp}, empty);
    if (amount > 0) Entity().RefreshMarker();
    return amount;
}

CollectableBrick::CollectStatus CollectableBrick::IsFilledToCollect() const {
    const int32_t storage = Entity().GetStatValue(StatEnum::Storage);
    const double cash = Cash();
    if (cash >= storage) return CollectStatus::Full;
    // With a storage of 1000 and a fill value of 0.25, 250 is not yet enough, 251 can be
    // collected, and 1000 is full.
    const double enough = std::floor(static_cast<double>(SimulationParameters::GetFillToCollectValue(Entity().Level())) * storage);
    return cash > enough ? CollectStatus::Collectable : CollectStatus::NotCollectable;
}

// A booth collects for its neighbours, so they don't call, and a touch on them only selects.
ParkEntityMarker CollectableBrick::GetSign() const {
    const CollectStatus status = IsFilledToCollect();
    if (status == CollectStatus::NotCollectable || IsInfluencedByCollectorBooth()) return ParkEntityMarker::None;
    return status == CollectStatus::Full ? ParkEntityMarker::CollectFull : ParkEntityMarker::Collect;
}
// False means that a touch had nothing to collect. The other ways return true even when the till
// was empty, and a building that is sold or boxed gives its cash without sparks.
bool CollectableBrick::Give(Taking how) {
    if (how == Taking::ByTouch && GetSign() == ParkEntityMarker::None) return false;
    const uint64_t amount = CollectCash(how != Taking::Sold && how != Taking::Boxed);
    if (how == Taking::BySign && amount > 0 && TutorialManager::IsSequenceCompleted(1005) && !TutorialManager::IsSequenceCompleted(10052))
        EventSystem::Dispatch<TutorialEvent::Tutorial>("ClaimCollectMission");
    return true;
}

void CollectableBrick::FillCash() {
    // A broken building pays nothing in CollectCash, so it is repaired before it is filled.
    if (auto* const breakable = Entity().GetBrick<BreakableBrick>()) breakable->Repair();
    const int32_t storage = Entity().GetStatValue(StatEnum::Storage);
    if (storage <= 0) return;
    // The extra 1 lifts the cash just over the limit in IsFilledToCollect: a storage of 1000 and a
    // fill value of 0.25 give 251. It never goes beyond the storage.
    till.Fill(std::min<double>(static_cast<double>(SimulationParameters::GetFillToCollectValue(Entity().Level())) * storage + 1, storage));
    isRunningTutorial = true;
    // With the flag set, this hands the till a flow of nothing, so the amount stays put.
    Settle();
    Entity().RefreshMarker();
    if (Park* const park = Park::Instance()) park->RequestSave();
}

void CollectableBrick::ResetControlTimeMembers() {
    lastCashCollectDateTime = TimeManager::Instance().GetDateTime();
    // The date and the till start from the same moment, so no time is credited twice or left out.
    till.Open(*lastCashCollectDateTime, GetFlow());
}

// ---- What those around it do for it

bool CollectableBrick::IsInfluencedByInfoBooth() const {
    int32_t booths = 0;
    return Entity().TryGetStatValue(StatEnum::InfoBoothInfluenceCount, booths) && booths > 0;
}
bool CollectableBrick::IsInfluencedByCollectorBooth() const {
    return !InfluenceBrick::GetInfluencersOf(Entity(), CollectorBoothBrick::TYPE).empty();
}
float CollectableBrick::ThemeRevenueBoost() const {
    int32_t percent = 0;
    // Boosters add up instead of multiplying: 10 and 25 percent give 0.35.
    for (const ParkEntity* const booster : InfluenceBrick::GetInfluencersOf(Entity(), RevenueBoostBrick::TYPE))
        percent += booster->GetBrick<RevenueBoostBrick>()->GetRevenue(booster->Level());
    return static_cast<float>(percent) / 100;
}

bool CollectableBrick::CanBeAffectedByThemedOrTypeBonus(const ParkEntity& influencingEntity) const {
    const BaseCardData& influencer = *influencingEntity.card;
    const FilterEnum theme = influencer.CardSeasonOrTheme();
    const ParkEntity::Skin &skin = Entity().GetAppliedSkin(), &otherSkin = influencingEntity.GetAppliedSkin();
    const bool skinMatches = theme == skin.theme || theme == skin.season;
    const bool themeMatches =
        theme == Entity().card->CardSeasonOrTheme() && otherSkin.theme == FilterEnum::None && otherSkin.season == FilterEnum::None;
    // The two conditions are independent, and an influencer must pass each one that its card has.
    // A card with neither of them affects the building whatever its theme or type.
    if (influencer.IsSeasonalBasedRevenueBonus() && !skinMatches && !themeMatches) return false;
    return !influencer.HasTypeSpecificRevenueBonus() || influencer.GetSpecificBonusAffectedCardType() == Entity().card->cardType;
}

// ---- Its record

void CollectableBrick::LoadDatafromSaveData(const ParkEntitySaveData& record) {
    // From here until ParkEntered the date is only held as text, which keeps the till from being
    // settled too early.
    savedLastCashCollectDateTime = record.lastCashCollectDateTimeString;
    // A forced free ride ignores the price in its record.
    currentPrice = IsForcedToBeFree(Entity()) ? 0 : record.currentPrice;
}
void CollectableBrick::WriteTo(ParkEntitySaveData& record) const {
    record.currentPrice = currentPrice;
    // If the park is saved while it is still opening, the date that was loaded is written back
    // unchanged, so the time away isn't lost. A building that isn't earning is written without a
    // date.
    record.lastCashCollectDateTimeString = savedLastCashCollectDateTime ? *savedLastCashCollectDateTime
                                           : lastCashCollectDateTime    ? engine::ToText(*lastCashCollectDateTime)
                                                                        : std::string();
}
void CollectableBrick::CardUpgraded() {
    // The reset already settles through SetCurrentPrice; the call below is for the case where the
    // price is kept.
    if (!ScenarioManager::CanChangeEntitiesPrice()) ResetPriceToDefault();  // elsewhere the player's price stays
    Settle();                                                               // there may be more room
}

}  // namespace Kelvane::Orvo
