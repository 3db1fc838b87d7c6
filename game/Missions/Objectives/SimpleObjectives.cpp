/*
 * Enters mission objectives with ObjectiveKind::Add while static variables are being initialised.
 * Draw functions choose the target and leave it in objective1, count says how much one step adds,
 * and isDone looks at the park itself. The small predicates ahead of the tables become template
 * arguments of DrawIf and read the player's level and the state of landmarks, campaigns or mini
 * games at that moment. Coin targets are measured against hourly revenue, heart targets against
 * the wallet.
 */
#include <algorithm>

#include "game/Cardulum/Cards/CardInventory.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/Missions/MissionTables.h"
#include "game/Missions/MissionTypes.h"
#include "game/Missions/Objective.h"
#include "game/Missions/ObjectiveTargets.h"
#include "game/Park/Landmarks/CasinoWheel.h"
#include "game/Park/Landmarks/Heliport.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/MarketingCampaignsManager.h"

namespace Kelvane::Orvo {

using Targets = ObjectiveTargets;
using Kind = ObjectiveKind;

static int32_t Level() { return Account::GetPlayerLevel(); }

static LandmarksManager& Landmarks() { return *LandmarksManager::Instance(); }

static MarketingCampaignsManager& Campaigns() { return *MarketingCampaignsManager::Instance(); }

// The day's wheel comes when the player looks at it.
static bool CanSpin() {
    const CasinoWheel& wheel = Landmarks().GetCasinoWheel();
    // An empty wheel, or one due to be replaced for the day, counts as fresh, so that
    // IsWheelCompleted, which would speak of the old one, cannot rule it out.
    const bool isNew = wheel.Slots().empty() || wheel.ShouldGenerateDailyWheel();
    // A negative cost becomes 0 before the cast. Without this, -1 would turn into
    // 18446744073709551615 and no wallet would have enough.
    const auto cost = static_cast<uint64_t>(std::max(0, wheel.SpinCost()));
    return Level() >= LandmarkDatabase::CasinoGeneralData().unlockLevel && (isNew || !wheel.IsWheelCompleted()) &&
           Wallet::Instance()->HasEnough(wheel.CostsHearts() ? CurrencyTypeEnum::Heart : CurrencyTypeEnum::Ticket, cost);
}

static bool CanFly() {
    return Level() >= LandmarkDatabase::GetHeliportData().unlockLevel &&
           Landmarks().GetHeliport().CurrentState() == HeliportViewState::ReadyToUse;
}

static bool CanAdvertise() {
    return Level() >= MarketingCampaignsManager::GetLevelToUnlockMarketing() &&
           Campaigns().CurrentMarketingState() == MarketingCampaignState::None;
}

static bool CanCallTrain() {
    return Level() >= MarketingCampaignsManager::GetLevelToUnlockTrainStation() && !Campaigns().IsTrainStationSent();
}

static bool HasOffice() { return Level() >= LandmarkDatabase::GetOfficeData().levelUnlock; }

static bool CanPlay() {
    return MiniGamesManager::HasInstance() && std::ranges::any_of(MiniGamesManager::GAMES, [](MiniGameTypeEnum game) {
               return MiniGamesManager::GetRideState(game) == MiniGamesManager::RideState::Ready;
           });
}

static bool HasColors() { return CardInventory::Instance()->GetNumberOfColorCardsOwned() > 0; }

// Painting the same building twice in a row counts once.
static uint64_t CountColor(const MissionTable&, Objective& objective, const ObjectiveStep& step) {
    // exchange stores the new subject and hands back the former one, and the comparison becomes 0
    // or 1. Buildings A, A, B, A after some other one count 1, 0, 1, 1, since only the last one is
    // remembered.
    return std::exchange(objective.param, step.subject) != step.subject;
}

static bool IsConnected(const MissionTable& row, const Objective&) {
    // Several entities may share the id, and one with a way to the entrance suffices. If none is
    // found, any_of over nothing gives false.
    const auto found = Park::Instance()->GetParkEntitiesById(row.setSpecific);
    return std::ranges::any_of(found, [](const auto& entity) { return entity->ConnectedToEntrance(); });
}

static const bool simple[]{
    Kind::Add(ObjectiveEnum::Tap, {.draw = &Targets::DrawInRange}),
    Kind::Add(ObjectiveEnum::CompleteMiniGame, {.draw = &Targets::DrawIf<CanPlay>}),
    Kind::Add(ObjectiveEnum::Casino, {.draw = &Targets::DrawIf<CanSpin>}),
    Kind::Add(ObjectiveEnum::Helicopter, {.draw = &Targets::DrawIf<CanFly>}),
    Kind::Add(ObjectiveEnum::Marketing, {.draw = &Targets::DrawIf<CanAdvertise>}),
    Kind::Add(ObjectiveEnum::PeepTrain, {.draw = &Targets::DrawIf<CanCallTrain>}),
    Kind::Add(ObjectiveEnum::Office, {.draw = &Targets::DrawIf<HasOffice>}),
    Kind::Add(ObjectiveEnum::Color, {.draw = &Targets::DrawIf<HasColors>, .count = &CountColor}),
    Kind::Add(ObjectiveEnum::ConnectPath, {.isDone = &IsConnected}),  // only about one building, or in a lesson
    // Ranges in per cent of what the park earns in an hour
    Kind::Add(
        ObjectiveEnum::GatherCoins,
        {.draw = [](const MissionTable& row,
                    Objective& o) { o.objective1 = Targets::DropPrecision(Targets::GetHourlyRevenue() * Targets::GetMax(row, o) / 100); }}),
    Kind::Add(ObjectiveEnum::SpendCoins, {.draw =
                                              [](const MissionTable& row, Objective& o) {
                                                  // Example: an hour earns 1000 and the range is 20 to
                                                  // 50 per cent, so most is 500 and the least is 200.
                                                  // With 300 coins in the wallet the target is 300;
                                                  // with 150 objective1 is left as it was.
                                                  const uint64_t hour = Targets::GetHourlyRevenue();
                                                  // Multiplied before divided: in whole numbers 50 /
                                                  // 100 would already be 0.
                                                  const uint64_t most = hour * Targets::GetMax(row, o) / 100;
                                                  // A row with days is not capped by what the wallet
                                                  // holds now.
                                                  const uint64_t target =
                                                      Targets::HasDays(row) ? most : std::min(most, Wallet::Instance()->GetSoftCurrency());
                                                  if (target >= hour * Targets::GetMin(row, o) / 100)
                                                      o.objective1 = Targets::DropPrecision(target);
                                              }}),
};

// The limit given to DrawUpTo is what the wallet holds now, rounded down for the row; GatherHearts
// uses it just as SpendHearts does.
static void DrawHearts(const MissionTable& row, Objective& objective) {
    Targets::DrawUpTo(row, objective, Targets::RoundDown(row, Wallet::Instance()->GetHeartCurrency()));
}

static const bool hearts[]{Kind::Add(ObjectiveEnum::GatherHearts, {.draw = &DrawHearts}),
                           Kind::Add(ObjectiveEnum::SpendHearts, {.draw = &DrawHearts})};

}  // namespace Kelvane::Orvo
