/*
 * Sets the price of a casino spin and decides whether it can be paid. The slots already used
 * determine both currency and cost, so the price follows the wheel's progress without a counter of
 * its own.
 */
#include "game/Park/Landmarks/CasinoWheel.h"

#include "game/Park/Landmarks/CasinoLandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

CasinoWheel::CasinoWheel() : SpinWheel(LandmarkDatabase::GetCasinoLandmarkData()) {}

int32_t CasinoWheel::SpinCost() const {
    const SpinWheelGeneralData& costs = WheelData().generalData;
    // The first ticket spin comes with one slot used and costs the plain ticketCost. With a cost
    // of 10 and an increment of 5, the next ones cost 15 and 20.
    return CostsHearts() ? costs.heartCost : costs.ticketCost + costs.ticketIncrement * (NumberSlotsUsed() - 1);
}

bool CasinoWheel::CanSpin() const {
    if (IsWheelCompleted()) return false;
    const auto [currency, cost] = GetPrice();
    if (Wallet::Instance()->HasEnough(currency, cost, Wallet::IfShort::OfferMore)) return true;
    // The warning is for missing hearts alone; for either currency the wallet is asked to offer
    // more.
    if (currency == CurrencyTypeEnum::Heart)
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__casino_landmark__error__not_enough_heart",
                                                                GameWarningMessageType::Error);
    return false;
}
Price CasinoWheel::GetPrice() const {
    return {CostsHearts() ? CurrencyTypeEnum::Heart : CurrencyTypeEnum::Ticket, static_cast<uint64_t>(SpinCost())};
}

void CasinoWheel::Save() { LandmarksManager::Instance()->SaveLandmarks(); }

}  // namespace Kelvane::Orvo
