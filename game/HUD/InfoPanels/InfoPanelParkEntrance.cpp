/*
 * Shows the park entrance: ticket price, waiting cash and the button for the fireworks. Price and
 * cash are read from and written to the park's single ParkEntrance, while the simulation supplies
 * the usual price and the guests' verdict. OnEnabled subscribes to park editor events and fills
 * the panel, and OnDisabled ends the subscription. The progress image over the fireworks button is
 * worked out apart from the price, from player level, feature state and cooldown.
 */
#include "game/HUD/InfoPanels/InfoPanelParkEntrance.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/InfoPanels/InfoPanelStatsPanel.h"
#include "game/L10N/Localization.h"
#include "game/Park/Landmarks/FireworkShowView.h"
#include "game/Park/Landmarks/FireworksShow.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/SimulationManager.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(InfoPanelParkEntrance, fireworkShow, fireworkShowProgressBackground)
REFLECT_BASE(InfoPanelParkEntrance, InfoPanelCollectable)
REFLECT_OPERATIONS(InfoPanelParkEntrance, UI_StartFireworkShow)

static ParkEntrance& Entrance() { return Park::Instance()->GetParkEntrance(); }

void InfoPanelParkEntrance::OnEnabled() {
    // Without a park there is no entrance to read, and the refresh below would reach for it.
    if (!Park::Instance()) return;
    EventSystem::Register<ParkEditorEvent>(this);
    SetShown(fireworkShow, SystemManager::IsPlayingMainPark() && ViewManager::Instance().IsRegistered(View::FireworkShowView) &&
                               RewardVideosManager::Instance().CanPlayVideos());
    SetShown(priceTuningButton, ScenarioManager::CanChangeEntitiesPrice());
    RefreshInfoPanel();
    // Called here directly so that the fireworks image is right from the moment the panel appears.
    UpdateAdditionalValues();
}
void InfoPanelParkEntrance::OnDisabled() { EventSystem::Unregister<ParkEditorEvent>(this); }
void InfoPanelParkEntrance::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Once the presimulation has finished, the values on show may be out of date, so they are read
    // anew.
    if (gameEvent == ParkEditorEvent::PresimFinished) RefreshInfoPanel();
}
void InfoPanelParkEntrance::RefreshInfoPanel() {
    SetText(levelText, std::to_string(Account::GetPlayerLevel()));
    InfoPanelCollectable::RefreshInfoPanel();
    RefreshDetailedStatsValues();
}
// The stats panel keeps this text and reuses it in its own periodic refresh, so a new verdict
// reaches it only through another call.
void InfoPanelParkEntrance::ShowStats() { statsPanel->ShowParkEntrance(GetPriceQualityText()); }

// ---- The price

int32_t InfoPanelParkEntrance::CurrentPrice() const { return Entrance().GetCurrentPrice(); }
int32_t InfoPanelParkEntrance::MaxPricingAllowed() const {
    const float usual = SimulationManager::Instance()->GetParkValues().parkEntranceDefaultPrice;
    // Three times the usual price, rounded down, but at least the present price. With a usual
    // price of 7.5 the limit is 22; if the ticket already costs 30, the limit is 30, so the
    // present price stays within range.
    return std::max(CurrentPrice(), engine::FloorToInteger(3 * usual));
}
EntrancePriceBonusTypeEnum InfoPanelParkEntrance::GetPriceQuality() const {
    // Asks about the temporary price, so the verdict follows the player's choice before it is
    // applied.
    return SimulationManager::Instance()->GetEntrancePriceBonusStatus(temporaryPrice);
}
bool InfoPanelParkEntrance::ApplyNewPricing() {
    // False tells the caller that nothing was changed, and the entrance is not written to.
    if (temporaryPrice == CurrentPrice()) return false;
    Entrance().SetCurrentPrice(temporaryPrice);
    return true;
}

// ---- The cash

InfoPanelCollectable::Till InfoPanelParkEntrance::GetTill() const { return {Entrance().Cash(), Entrance().GetStorageAmount()}; }
void InfoPanelParkEntrance::CollectCash() { Entrance().CollectCash(true); }

// ---- The fireworks

static bool HasFireworks() {
    // Both conditions are needed: the player's level must reach the one that unlocks the heart
    // currency, and the feature must be active.
    return Account::GetPlayerLevel() >= MarketingCampaignsManager::GetLevelToUnlockHeartCurrency() &&
           FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::Entrance_FireworksShow);
}

void InfoPanelParkEntrance::UpdateAdditionalValues() {
    if (!fireworkShowProgressBackground) return;
    const LandmarksManager* const landmarks = LandmarksManager::Instance();
    // A share of 1 covers the button fully, 0 leaves it clear. It is 0 only if landmarks exists,
    // which is why the pointer can be used below without another test.
    float share = HasFireworks() && landmarks ? 0 : 1;
    if (share == 0 && landmarks->GetFireworksShow().IsFireworksShowOnCooldown()) {
        const auto row = SystemManager::Instance()->GameDataProvider().GetInstance<FireworkShowData>();
        const double minutes = landmarks->GetFireworksShow().GetFireworksShowCooldownTime().TotalMinutes();
        // The cooldown in the data counts in minutes: 15 minutes against a cooldown of 60 fill a
        // quarter. The clamp keeps the image between 0 and 1, and a missing row or a cooldown of
        // zero gives 1 instead of a division by zero.
        share = row && row->cooldown > 0 ? static_cast<float>(std::clamp(minutes / row->cooldown, 0., 1.)) : 1;
    }
    fireworkShowProgressBackground->SetFillAmount(share);
}

void InfoPanelParkEntrance::UI_StartFireworkShow() {
    if (!FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::Entrance_FireworksShow))
        return FeatureStateManager::DisplayUnavailableFeatureErrorMessage();
    // The feature is known to be active at this point, so only a player level that is too low can
    // lead to this message.
    if (!HasFireworks())
        return GameWarningMessageView::ShowGameWarningLocalizedMessage("view__firework_landmark__error", GameWarningMessageType::Normal);
    ViewManager::Instance().RemoveView(View::InfoPanel);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::FireworkShowView});
}

}  // namespace Kelvane::Orvo
