// What a tap on an icon of the park does.
#include "engine/scene/SceneObject.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkEntityIconMarker.h"
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"
#include "game/HUD/PeepView.h"
#include "game/HUD/UIFeedbackView.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Bricks/InfluenceBrick.h"
#include "game/Park/Bricks/TimerBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Landmarks/FireworkShowView.h"
#include "game/Park/Park.h"
#include "game/Park/ParkEntrance.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Player/SessionReports.h"
#include "game/Player/Wallet.h"
#include "game/Social/PhotoBooth/PictureFrames.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {

void ParkEntityIconMarker::UI_IconMarkerButtonPressed() {
    if (ParkExpansionIconMarkerManager::HasInstance()) ParkExpansionIconMarkerManager::CloseCurrentlyOpenedIconMarker();
    if (ParkEntity* const entity = parkEntity.Get())
        TapOnEntity(*entity);
    else if (Park::Instance())
        TapOnEntrance(Park::Instance()->GetParkEntrance());
}

void ParkEntityIconMarker::TapOnEntrance(ParkEntrance& entrance) {
    const Marker tapped = currentMarker;
    SetMarker(Marker::None);
    if (tapped == Marker::FireworksShow) {
        PeepView::CloseView();
        return ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::FireworkShowView});
    }
    entrance.CollectCash(true);
    entrance.UpdateSecondaryIconMarkers();  // the fireworks may have waited behind the cash
}

void ParkEntityIconMarker::TapOnEntity(ParkEntity& entity) {
    switch (currentMarker) {
        case Marker::Collect:
        case Marker::CollectFull:
            if (auto* const cashRegister = entity.GetBrick<CollectableBrick>()) cashRegister->CollectCash(true);
            if (TutorialManager::IsSequenceCompleted(1005) && !TutorialManager::IsSequenceCompleted(10052))
                EventSystem::Dispatch<TutorialEvent::Tutorial>("ClaimCollectMission");
            return SetMarker(Marker::None);
        case Marker::CollectAll:
            return CollectCollectorBooth(entity);
        case Marker::Broken:
            if (auto* const breakable = entity.GetBrick<BreakableBrick>()) breakable->Repair();
            return entity.RefreshMarker();  // it may have more to tell
        case Marker::Hearts:
        case Marker::CorpCoins:
            return TimerBrick::CollectCurrencyIfPossible(entity);
        case Marker::Disconnected:
        case Marker::NotOpen:
            return EventSystem::Dispatch<ParkEditorEvent::ParkEntitySelected>(engine::Shared(&entity));
        case Marker::NewFrame:
            return PictureFrames::Instance()->OnNewFrameBubbleTapped();
        default:
            return;
    }
}

// One sum and one count for all buildings around it.
void ParkEntityIconMarker::CollectCollectorBooth(ParkEntity& collectorBooth) {
    const uint64_t before = Wallet::Instance()->GetCurrencyOfType(Wallet::GetParkCurrency());
    uint64_t sum = 0;
    if (const auto* const influence = collectorBooth.GetBrick<InfluenceBrick>())
        for (const auto& entity : influence->GetListOfInfluencedEntities())
            if (auto* const cashRegister = entity->GetBrick<CollectableBrick>()) sum += cashRegister->CollectCash(false, true);
    if (sum) {
        ShowCollectorVFX(collectorBooth, before, sum);
        AnalyticsWrapper::SendEvent("collectorBuildingCollected", {{"collectorVIPStatus", SessionReports::GetVIPStatus()},
                                                                   {"collectorPlayerLevel", Account::GetPlayerLevel()}});
    }
    ParkEntitiesIconMarkerManager::UpdateAndShowParkEntityIconMarker(collectorBooth, Marker::None);
    collectorBooth.RefreshMarker();
}

void ParkEntityIconMarker::ShowCollectorVFX(ParkEntity& collectorBooth, uint64_t before, uint64_t sum) {
    const CurrencyTypeEnum currency = Wallet::GetParkCurrency();
    UIFeedbackView::AddCoinsCollectedUIElement(collectorBooth.GetPositionForIconMarker(), sum, true);
    collectorBooth.PlayCollectVFX(currency);
    if (ParkEntityComponent* const component = collectorBooth.GetComponent()) component->ResetCollectorBubbleDelay();
    if (MainHUDView* const hud = MainHUDView::Instance())
        hud->StartRefreshLerpCurrencyOfType(currency, before, Wallet::Instance()->GetCurrencyOfType(currency), CountWait::LongWait);
}

}  // namespace Kelvane::Orvo
