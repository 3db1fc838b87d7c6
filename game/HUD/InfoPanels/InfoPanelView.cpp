/*
 * Shows one of four panels for a selected park entity or for the park entrance, and keeps it as
 * the current one until the view goes. The static openers wrap a command in a struct and hand it
 * to the ViewManager; UpdateView unpacks it and ends in Show, which swaps the panels, or in a
 * refresh or removal. Button presses go to the current panel first and then remove the view, and a
 * set of game events removes it too. TransitionOut does the closing and disposing of the panel, so
 * Remove itself only asks the ViewManager.
 */
#include "game/HUD/InfoPanels/InfoPanelView.h"

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/HUD/InfoPanels/EntityInfoPanel.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/InfoPanels/InfoPanelCollectableEntities.h"
#include "game/HUD/InfoPanels/InfoPanelParkEntrance.h"
#include "game/HUD/InfoPanels/InfoPanelProps.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Simulation/MarketingCampaignsManagerTypes.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(InfoPanelView, infoPanel, infoPanelLarge, infoPanelParkEntrance, infoPanelProps, locatorArrows)
REFLECT_BASE(InfoPanelView, BaseView)
REFLECT_OPERATIONS(InfoPanelView, Remove, UI_MoveButtonPressed, UI_ColorSelectionButton, UI_MiniGameButton, UI_LocatorArrowPressed)

// ---- For those who open it

void InfoPanelView::Open(ParkEntity& parkEntity, bool showLocatorArrows) {
    ViewManager::Instance().AddOrUpdateView(View::InfoPanel,
                                            InfoPanelViewCommandStruct{InfoPanelViewCommand::INITIALIZE, &parkEntity, showLocatorArrows});
}
void InfoPanelView::OpenForParkEntrance() {
    ViewManager::Instance().AddOrUpdateView(View::InfoPanel, InfoPanelViewCommandStruct{InfoPanelViewCommand::SHOW_PARK_ENTRANCE});
}
void InfoPanelView::RefreshIfOpen() {
    if (auto* const view = ViewManager::Instance().GetActiveView<InfoPanelView>(View::InfoPanel)) view->RefreshInfoPanel();
}
void InfoPanelView::CloseIfOpen() {
    if (auto* const view = ViewManager::Instance().GetActiveView<InfoPanelView>(View::InfoPanel)) view->Remove();
}

// ---- Its panels

void InfoPanelView::UpdateView(const engine::Data& data) {
    const auto* const order = data.As<InfoPanelViewCommandStruct>();
    // Data of another type is ignored, and the current panel stays as it is.
    if (!order) return;
    switch (order->command) {
        case InfoPanelViewCommand::INITIALIZE:
            return ShowEntity(order->parkEntity.Get(), order->showLocatorArrows);
        case InfoPanelViewCommand::REFRESH_VIEW:
            return RefreshInfoPanel();
        case InfoPanelViewCommand::SHOW_PARK_ENTRANCE:
            return Show(infoPanelParkEntrance, false);
        case InfoPanelViewCommand::CLOSE_VIEW:
            return Remove();
    }
}

void InfoPanelView::ShowEntity(ParkEntity* entity, bool showLocatorArrows) {
    // No entity, or a card without a panel, still goes through Show with none: the panel before it
    // closes and is hidden, and the method stops there.
    InfoPanel* const panel = entity ? PanelFor(*entity) : nullptr;
    Show(panel, showLocatorArrows);
    if (!panel) return;
    panel->SetParkEntity(*entity);
    // The tutorial event goes out for ride cards alone, and after the panel has its entity, so
    // that a listener finds it filled.
    if (dynamic_cast<const RideData*>(entity->card.get())) EventSystem::Dispatch<TutorialEvent::Tutorial>("OpenRideInfoPanel");
}

void InfoPanelView::Show(InfoPanel* panel, bool showLocatorArrows) {
    // The same panel is not closed when it goes from one entity to the next; it simply gets the
    // new one from SetParkEntity. A different panel is closed first, while it is still the current
    // one.
    if (currentActiveInfoPanel && currentActiveInfoPanel.Get() != panel) currentActiveInfoPanel->CloseInfoPanel();
    currentActiveInfoPanel = panel;
    // All the panels are set, not just the old and the new one, so at most one is visible whatever
    // was shown before.
    for (InfoPanel* const each : std::initializer_list<InfoPanel*>{infoPanel, infoPanelLarge, infoPanelProps, infoPanelParkEntrance})
        SetShown(each, each == panel);
    SetShown(locatorArrows, showLocatorArrows);
    SoundManager::Play(&SoundBank::PopupOpen);  // also when it goes on to another building
}

InfoPanel* InfoPanelView::PanelFor(const ParkEntity& entity) const {
    const BaseCardData* const card = entity.card.get();
    // The entity must have a card here, as its type is read without a check.
    switch (card->cardType) {
        case CardTypeEnum::BYO:
        case CardTypeEnum::FlatRide:
        case CardTypeEnum::Resto:
        case CardTypeEnum::Shop:
        case CardTypeEnum::Station:
            return infoPanelLarge;
        case CardTypeEnum::Prop:
        case CardTypeEnum::Utilities:
            // For these two types the class of the card decides as well: a Utilities card that is
            // a PhotoBoothData gets the props panel, another Utilities card gets infoPanel.
            if (dynamic_cast<const PropData*>(card) || dynamic_cast<const PhotoBoothData*>(card)) return infoPanelProps;
            return infoPanel;
        default:
            return nullptr;
    }
}

void InfoPanelView::RefreshInfoPanel() {
    if (currentActiveInfoPanel) currentActiveInfoPanel->RefreshInfoPanel();
}

// ---- The player goes on

void InfoPanelView::UI_MoveButtonPressed() {
    // The panel has to act before Remove, because TransitionOut forgets it. The two buttons below
    // keep the same order.
    if (currentActiveInfoPanel) currentActiveInfoPanel->MoveEntityButtonPressed();
    Remove();
}
void InfoPanelView::UI_ColorSelectionButton() {
    if (currentActiveInfoPanel) currentActiveInfoPanel->ColorSelectionButtonPressed();
    Remove();
}
void InfoPanelView::UI_MiniGameButton() {
    if (currentActiveInfoPanel) currentActiveInfoPanel->MiniGameButtonPressed();
    Remove();
}
// Unlike the buttons above, this leaves the view open and just announces the direction.
void InfoPanelView::UI_LocatorArrowPressed(bool isNext) { EventSystem::Dispatch<UIEvent::ItemsLocatorArrowPressed>(isNext); }

// ---- Its life

void InfoPanelView::TransitionIn() {
    // Undone by UnregisterFromAll in TransitionOut.
    EventSystem::Register<GameStateEvent, UIEvent>(this);
    EventSystem::Dispatch<CampaignBoostEvents::OnCloseMarketingCampaignFeedBack>();
    BaseView::TransitionIn();
}

void InfoPanelView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Each of these events means that another screen or mode takes over.
    const bool turnsAway = gameEvent == GameStateEvent::TerraformEditorState || gameEvent == UIEvent::BuildButtonPressed ||
                           gameEvent == UIEvent::OpenPackPressed || gameEvent == UIEvent::PurchaseRecapStarted ||
                           gameEvent == UIEvent::GiftRecapStarted || gameEvent == UIEvent::MainHUDUIButtonPressed ||
                           gameEvent == UIEvent::CardUpgradePressed;
    if (turnsAway) Remove();
}

void InfoPanelView::OnBackButtonPressedCallBack() {
    // The first press may close only the details inside the panel; when CloseDetails had none to
    // close, the view itself goes.
    if (!currentActiveInfoPanel || !currentActiveInfoPanel->CloseDetails()) Remove();
}
void InfoPanelView::Remove() { ViewManager::Instance().RemoveView(viewID()); }

// A price that was changed counts.
void InfoPanelView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Comes first, so that events raised while the panel closes no longer reach HandleEvent and
    // ask for another removal.
    EventSystem::UnregisterFromAll(this);
    if (currentActiveInfoPanel) {
        currentActiveInfoPanel->CloseInfoPanel();
        currentActiveInfoPanel->Dispose();
    }
    // From here a late refresh or button press finds no panel and passes it by.
    currentActiveInfoPanel = nullptr;
    BaseView::TransitionOut(std::move(onOutComplete));
}

}  // namespace Kelvane::Orvo
