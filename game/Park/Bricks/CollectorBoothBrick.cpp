/*
 * Empties the registers of all entities that the booth's InfluenceBrick reaches, so that entity
 * needs an InfluenceBrick too. TimePassed raises isCalling, GetSign answers a marker from it, and
 * Rest lowers it and sets the earliest time of the next call. Give collects, rests and then shows
 * one sum for all registers.
 */
#include "game/Park/Bricks/CollectorBoothBrick.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/ParkEntityIconMarkerTypes.h"
#include "game/HUD/UIFeedbackView.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/ParkDatabase.h"
#include "game/Player/Account.h"
#include "game/Player/SessionReports.h"
#include "game/Player/Wallet.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<CollectorBoothBrick>();

bool CollectorBoothBrick::HasEarningNeighbours() const {
    // A connected neighbour with a price above 0 is enough. What its register holds at the moment
    // isn't looked at.
    return std::ranges::any_of(Entity().GetBrick<InfluenceBrick>()->GetListOfInfluencedEntities(), [](const auto& entity) {
        const auto* const cashRegister = entity->template GetBrick<CollectableBrick>();
        return cashRegister && entity->ConnectedToEntrance() && cashRegister->CurrentPrice() > 0;
    });
}

void CollectorBoothBrick::TimePassed() {
    // Once raised, the flag stays up until Rest, even if the neighbours stop earning meanwhile.
    if (!isCalling && engine::Clock::Time() >= nextCall) isCalling = Entity().ConnectedToEntrance() && HasEarningNeighbours();
}
ParkEntityMarker CollectorBoothBrick::GetSign() const { return isCalling ? ParkEntityMarker::CollectAll : ParkEntityMarker::None; }
void CollectorBoothBrick::Rest() {
    isCalling = false;
    // With a delay of 300, a rest at 1000 allows the next call from 1300 on.
    nextCall = engine::Clock::Time() + ParkDatabase::CollectorBubbleDelay();
    Entity().RefreshMarker();
}

// One sum and one count for all.
bool CollectorBoothBrick::Give(Taking) {
    if (!Entity().ConnectedToEntrance()) return false;
    // Read before the loop, because CollectCash has already changed the wallet when it returns.
    // With 500 in the wallet and registers of 20 and 30, the HUD counts from 500 to 550.
    const uint64_t before = Wallet::Instance()->GetCurrencyOfType(Wallet::GetParkCurrency());
    uint64_t sum = 0;
    for (const auto& entity : Entity().GetBrick<InfluenceBrick>()->GetListOfInfluencedEntities())
        if (auto* const cashRegister = entity->GetBrick<CollectableBrick>()) sum += cashRegister->CollectCash(false, true);
    // Also when nothing came in, so that the sign goes away.
    Rest();
    if (sum) ShowWhatCameIn(before, sum);
    return false;
}

void CollectorBoothBrick::ShowWhatCameIn(uint64_t before, uint64_t sum) const {
    const CurrencyTypeEnum currency = Wallet::GetParkCurrency();
    UIFeedbackView::AddCoinsCollectedUIElement(Entity().GetPositionForIconMarker(), sum, true);
    Entity().PlayCollectVFX(currency);
    if (MainHUDView* const hud = MainHUDView::Instance())
        hud->StartRefreshLerpCurrencyOfType(currency, before, Wallet::Instance()->GetCurrencyOfType(currency), CountWait::LongWait);
    AnalyticsWrapper::SendEvent("collectorBuildingCollected", {{"collectorVIPStatus", SessionReports::GetVIPStatus()},
                                                               {"collectorPlayerLevel", Account::GetPlayerLevel()}});
}

}  // namespace Kelvane::Orvo
