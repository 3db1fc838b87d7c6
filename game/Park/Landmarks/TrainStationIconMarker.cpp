/*
 * Drives the bubble over the train station, which offers the guest train for hearts and then
 * counts down its time. UpdateBubbleVisibilities sets the offer with its price, boosts and full
 * duration, and OnUpdate takes over the timer label while a train is sent. The two share
 * isWarningOn, which lets the red warning and the opening of the bubble happen once for a train.
 */
#include "game/Park/Landmarks/TrainStationIconMarker.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(TrainStationIconMarker, sendTrainButtonGameObject, boostCostText, peepsBoostText, timerText, questionLabelText, redWarningColor)
REFLECT_BASE(TrainStationIconMarker, LandmarkIconMarker)
REFLECT_OPERATIONS(TrainStationIconMarker, UI_OnSendTrainStation)

int32_t TrainStationIconMarker::GetUnlockLevel() const { return MarketingCampaignsManager::GetLevelToUnlockTrainStation(); }

void TrainStationIconMarker::UpdateBubbleVisibilities() {
    LandmarkIconMarker::UpdateBubbleVisibilities();
    const auto train = SimulationParameters::GetPeepTrainBoostValue();
    const Localization& texts = *Localization::Instance();
    const bool isSent = MarketingCampaignsManager::Instance()->IsTrainStationSent();
    SetShown(sendTrainButtonGameObject, !isSent);
    SetShown(questionLabelText, !isSent);
    SetText(boostCostText, std::to_string(train->boostCost));
    ShowHeartPrice(sendTrainButtonGameObject, train->boostCost);
    // The boosts are stored as fractions, so 0.25 is passed on as 25 percent.
    SetText(peepsBoostText, texts.GetFormatted("view__marketing_hud__peeps_bonus", train->peepBoost * 100, train->coinBoost * 100));
    if (isSent) return;
    // The duration is in hours: 2 becomes 7200 seconds. This is reached only when no train is
    // sent, so it can't overwrite the countdown.
    SetText(timerText, texts.StringFormatSeconds(train->boostDuration * 3600.));
    if (timerText && std::exchange(isWarningOn, false)) timerText->SetColor(engine::Color::WHITE);
}

void TrainStationIconMarker::OnUpdate() {
    LandmarkIconMarker::OnUpdate();
    MarketingCampaignsManager& campaigns = *MarketingCampaignsManager::Instance();
    if (!campaigns.IsTrainStationSent()) return;
    const auto left = campaigns.GetNextTrainStationCampaignTime();
    // Without a time, or when it has run out, the label keeps its last text.
    if (!left || *left <= engine::TimeSpan()) return;
    SetText(timerText, Localization::Instance()->StringFormatSeconds(left->TotalSeconds()));
    // With a redWarning of 5, nothing happens at 5.5 minutes left. At 5 the label turns red and
    // the bubble opens, and the flag then keeps it from being reopened each frame if the player
    // closes it.
    if (isWarningOn || left->TotalMinutes() > SimulationParameters::GetPeepTrainBoostValue()->redWarning) return;
    isWarningOn = true;
    if (timerText) timerText->SetColor(redWarningColor);
    OpenLandmarkBubble();
}

void TrainStationIconMarker::UI_OnSendTrainStation() {
    const auto cost = static_cast<uint64_t>(SimulationParameters::GetPeepTrainBoostValue()->boostCost);
    // The campaign starts from the purchase's callback, and a purchase that is turned down shows
    // the message instead.
    if (!Wallet::Instance()->Buy({{CurrencyTypeEnum::Heart, cost}},
                                 [] { MarketingCampaignsManager::Instance()->StartTrainStationCampaign(); }))
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__peep_station__error_message", GameWarningMessageType::Error);
}

}  // namespace Kelvane::Orvo
