/*
 * Works out the coins in a till when they are asked for, from a balance, the date it was credited
 * until and an hourly flow. AsOfNow brings a copy up to the present; readers use the copy, while
 * Settle writes it back. Until Open sets a date, no time is credited.
 */
#include "game/Park/Bricks/Till.h"

#include <algorithm>
#include <cmath>

#include "game/Core/Time/TimeManager.h"
#include "game/Simulation/MarketingCampaignsManager.h"

REFLECT(Kelvane::Orvo::Till::Flow, perHour, withoutCampaigns, storage)
REFLECT(Kelvane::Orvo::Till, cash, flow, creditedUntil, fullSince)

namespace Kelvane::Orvo {

static std::optional<engine::DateTime> ToDate(int64_t ticks) {
    return ticks > 0 ? std::optional(engine::DateTime::FromTicks(ticks)) : std::nullopt;
}

std::optional<engine::DateTime> Till::FullSince() const { return ToDate(AsOfNow().fullSince); }
std::optional<engine::DateTime> Till::FullAt() const {
    const Till now = AsOfNow();
    if (now.fullSince > 0 || !(flow.perHour > 0) || !(flow.storage > 0)) return ToDate(now.fullSince);
    // With 40 of 100 coins and 20 an hour it is full in 3 hours.
    return engine::DateTime::FromTicks(now.creditedUntil) + engine::TimeSpan::FromHours((flow.storage - now.cash) / flow.perHour);
}
std::optional<engine::DateTime> Till::CreditedUntil() const { return ToDate(creditedUntil); }

// After the clock was put back it goes on from the new time. When it became full counts too, since rides break from then on.
Till Till::AsOfNow() const {
    Till now = *this;
    if (creditedUntil == 0) return now;
    const engine::DateTime since = engine::DateTime::FromTicks(creditedUntil), time = TimeManager::Instance().GetDateTime();
    now.creditedUntil = time.Ticks();
    // A full date never lies after the present, and 0 stays 0.
    now.fullSince = std::min(fullSince, now.creditedUntil);
    if (since >= time || cash >= flow.storage) return now;
    const MarketingCampaignsManager* const campaigns = MarketingCampaignsManager::Instance();
    const double perHour = campaigns ? campaigns->GetBoostedCashFlow(since, flow.perHour, flow.withoutCampaigns) : flow.perHour;
    if (!(perHour > 0)) return now;
    now.cash += perHour * (time - since).TotalHours();
    if (now.cash < flow.storage) return now;
    // The surplus tells how long ago it became full: 130 coins for a storage of 100 at 20 an hour
    // means 1.5 hours ago.
    now.fullSince = (time - engine::TimeSpan::FromHours((now.cash - flow.storage) / perHour)).Ticks();
    now.cash = flow.storage;
    return now;
}

void Till::Open(engine::DateTime since, const Flow& newFlow) {
    creditedUntil = since.Ticks();
    fullSince = 0;
    flow = newFlow;
}

// A larger storage has room again, and earns on from now.
void Till::Settle(const Flow& newFlow) {
    if (creditedUntil == 0) return;
    *this = AsOfNow();
    flow = newFlow;
    if (flow.storage <= 0 || cash < flow.storage)
        fullSince = 0;
    else if (fullSince == 0)
        fullSince = creditedUntil;
}

uint64_t Till::Take() {
    // Settling with the same flow just credits the time until now.
    Settle(flow);
    const double coins = std::floor(std::max(0., cash));
    // The fraction stays: of 12.7 coins 12 are taken and 0.7 remain.
    cash -= coins;
    if (coins > 0) fullSince = 0;
    return static_cast<uint64_t>(coins);
}

void Till::Fill(double newCash) {
    // The time before is settled first, so that it is not credited on top of the new amount.
    Settle(flow);
    cash = newCash;
}

}  // namespace Kelvane::Orvo
