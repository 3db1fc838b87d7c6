/*
 * Builds the experts' screen from two templates, one copied for each slot and one for each expert,
 * and keeps the copies up to date. TransitionIn registers for events, fills both pages and then
 * applies the opening parameters; from then on HandleEvent refreshes what is shown, until
 * TransitionOut unregisters. The state itself stays in ExpertsManager: a slot on the screen holds
 * only an index into the manager's slots, and a card is found by its expert's ID. So the updates
 * can be repeated at will, but they need the manager to exist.
 */
#include "game/Cardulum/Experts/ParkExpertsView.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Experts/ExpertSlot.h"
#include "game/Cardulum/Experts/ExpertsDetails.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Experts/ParkExpertHelpPanelDatabase.h"
#include "game/Cardulum/Experts/ParkExpertsCardUI.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/MainHudInfoBar.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Player/Wallet.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Shop/ShopTypes.h"
#include "game/Shop/Views/ShopView.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/HelpPanel.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::ParkExpertsView, backButton, infoButton, shopButton, mainTab, collectionTab, coinBar, ticketBar, mainScreenContainer,
        slotTemplate, collectionContainer, collectionCardTemplate, details, gift)
REFLECT_BASE(Kelvane::Orvo::ParkExpertsView, Kelvane::Orvo::BaseView)

namespace Kelvane::Orvo {

void ParkExpertsView::Open(const OpeningParameters& parameters) {
    const auto requirements = RequirementPerFeatureManager::Instance();
    // Without one of these managers nothing opens and no message comes; only a level that is too
    // low gets the warning.
    if (!requirements || !ExpertsManager::HasInstance()) return;
    if (Account::GetPlayerLevel() < requirements->GetParkExpertsPlayerLevelRequirementUnlock())
        return GameWarningMessageView::ShowGameWarningLocalizedMessage("view__parkexperts__levelUnlock", GameWarningMessageType::Normal);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ParkExpertsView, .viewParameters = parameters});
}

// ---- Opening and closing

bool ParkExpertsView::TransitionIn(const engine::Data& data) {
    const auto* const given = data.As<OpeningParameters>();
    // Data of another type, or none, gives the defaults: the main page, no expert's details and no
    // help.
    const OpeningParameters parameters = given ? *given : OpeningParameters{};
    EventSystem::Register<ParkExpertsEventsEnum, UIEvent>(this);
    InitButton(backButton, {this, &ParkExpertsView::Close});
    InitButton(infoButton, {this, &ParkExpertsView::ShowHelp});
    InitButton(shopButton, {this, [] { Wallet::GotoShopView(ShopCategoryEnum::ParkExperts); }});
    mainTab->SetOnSelectCategory({this, [this] { GoToMode(ParkExpertsViewMode::MainScreen); }});
    collectionTab->SetOnSelectCategory({this, [this] { GoToMode(ParkExpertsViewMode::Collection); }});
    SetShown(shopButton, ViewManager::Instance().IsRegistered(View::ShopView));
    SetShown(gift, RewardVideosManager::Instance().CanPlayVideos());
    // Hidden before the parameters are applied, since OpenParkExpertsInfoPanel below may show it
    // again.
    SetShown(details, false);
    for (MainHudInfoBar* const bar : {coinBar, ticketBar})
        if (bar) bar->RefreshCurrenciesIfNeeded();
    ShowSlots();
    ShowCollection();
    UpdateExpertsBadge();
    GoToMode(parameters.viewMode);
    if (parameters.expertId != ExpertIdEnum::None) OpenParkExpertsInfoPanel(parameters.expertId);
    if (parameters.openHelpPanel) ShowHelp();
    return BaseView::TransitionIn(data);
}

void ParkExpertsView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Ends the registration made in TransitionIn before the base class takes the view away.
    EventSystem::UnregisterFromAll(this);
    MainHUDView::RefreshExpertRedBadge();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void ParkExpertsView::ShowHelp() {
    ParkExpertHelpPanelDatabase pages;
    pages.InitializeDatabase(SystemManager::Instance()->GameDataProvider());
    HelpPanelConfiguration configuration;
    // Text and image are added in pairs, so the same index in both lists means the same page.
    for (const ParkExpertHelpPanelInfo& page : pages.GetParkExpertsHelpPanelInfo()) {
        configuration.localizationKeys.push_back(page.textLoc);
        configuration.spritesResourcePath.push_back(page.imageID);
    }
    HelpPanel::ShowHelpPanel(configuration);
}

// A pack opened over the screen may have brought an expert, and a new level unlocks some.
void ParkExpertsView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    const bool mayBringCards =
        gameEvent == UIEvent::OpenPackEnded || gameEvent == UIEvent::PurchaseRecapEnded || gameEvent == UIEvent::AddLevelEvent;
    // The view is registered for the whole of UIEvent, of which only the three above matter here;
    // events of the experts themselves pass without exception.
    if (!gameEvent.Is<ParkExpertsEventsEnum>() && !mayBringCards) return;
    UpdateSlotsVisuals();
    // UpdateCollectionCard only looks the ID up and leaves the map as it is, so it may be called
    // while this loop goes over it.
    for (const auto& [id, card] : collection) UpdateCollectionCard(id);
    UpdateExpertsBadge();
    if (details && details->Host().IsActive()) details->UpdateVisuals();
}

// ---- Its two pages

void ParkExpertsView::GoToMode(ParkExpertsViewMode mode) {
    // One page is shown at a time; a mode other than MainScreen means the collection.
    const bool isMain = mode == ParkExpertsViewMode::MainScreen;
    SetShown(mainScreenContainer, isMain);
    SetShown(collectionContainer, !isMain);
    mainTab->Refresh(isMain, false);
    collectionTab->Refresh(!isMain, false);
}

void ParkExpertsView::ShowSlots() {
    SetShown(slotTemplate, false);
    for (size_t i = 0; i < ExpertsManager::Instance()->Slots().size(); ++i) {
        auto& slot = *engine::SceneObject::Copy(slotTemplate->Host(), slotTemplate->Host().Parent()).Get<ExpertSlot>();
        slot.Host().SetActive(true);
        // The index refers to the manager's list and stays right when UpdateSlotsVisuals sorts the
        // copies. It has to be set before that call, which reads it to find each slot.
        slot.Initialize(*this, static_cast<int32_t>(i));
        slots.emplace_back(&slot);
    }
    UpdateSlotsVisuals();
}

// Who ends first stands first, then the free places, then the locked ones.
void ParkExpertsView::UpdateSlotsVisuals() {
    const ExpertsManager& manager = *ExpertsManager::Instance();
    const auto slotOf = [&](const engine::Ref<ExpertSlot>& shown) -> const ParkExpertSlot& {
        return manager.Slots()[static_cast<size_t>(shown->SlotIndex())];
    };
    // Sorts only what is shown, never the manager's slots, whose indexes must hold. Being stable,
    // it leaves slots that compare as equal in the order they had, so they don't change places at
    // each refresh.
    std::ranges::stable_sort(slots, [&](const auto& a, const auto& b) { return manager.CompareSlot(slotOf(a), slotOf(b)); });
    // Each slot also learns the state of the one before it. For Available, Locked, Locked the
    // pairs of own and previous state are Available and Locked, Locked and Available, Locked and
    // Locked: the first locked slot differs from the second. The first slot of all gets Locked as
    // its previous state.
    SlotState previous = SlotState::Locked;
    for (const auto& shown : slots) {
        const ParkExpertSlot& slot = slotOf(shown);
        // Moving each to the end in sorted order leaves the siblings in that order; the gift is
        // moved after the loop and so stands behind all slots.
        shown->Host().SetAsLastSibling();
        shown->UpdateVisuals(
            slot.State, previous,
            {slot.DesignSlot.UnlockingCostCurrency, slot.DesignSlot.UnlockingCostAmount, slot.DesignSlot.UnlockingCostSprite});
        previous = slot.State;
    }
    if (gift) gift->SetAsLastSibling();
}

void ParkExpertsView::ShowCollection() {
    SetShown(collectionCardTemplate, false);
    for (const Expert& expert : ExpertsManager::Instance()->Experts()) {
        const ExpertIdEnum id = expert.ExpertCard->expertId;
        engine::SceneObject& object = engine::SceneObject::Copy(collectionCardTemplate->Host(), collectionCardTemplate->Host().Parent());
        object.SetActive(true);
        auto& card = *object.Get<BuildMenuCardUI>();
        // The callback keeps a copy of the ID, not the reference to the expert, and doesn't need
        // the card data it is handed.
        card.SetClickCallback({this, [this, id](const std::shared_ptr<BaseCardData>&) { OpenParkExpertsInfoPanel(id); }});
        // Entered before the update below, which finds the card through this map and would
        // otherwise do nothing.
        collection[id] = &card;
        UpdateCollectionCard(id);
    }
}
void ParkExpertsView::UpdateCollectionCard(ExpertIdEnum id) {
    const auto card = collection.find(id);
    // An ID without a card on the screen, or one whose card object is gone, is passed over.
    if (card == collection.end() || !card->second) return;
    card->second->Initialize(ExpertsManager::Instance()->GetExpertCardFromId(id));
    // The search includes inactive objects, so the state is set even on a part that is hidden at
    // the moment.
    if (auto* const state = card->second->Host().GetBelow<ParkExpertsCardUI>(engine::Inactive::Include)) state->SetExpert(id);
}

void ParkExpertsView::UpdateExpertsBadge() {
    collectionTab->UpdateRedBadgeUI(CardInventory::Instance()->GetUnseenCardCountOfType(CardTypeEnum::ParkExpert));
}

void ParkExpertsView::OpenParkExpertsInfoPanel(ExpertIdEnum id) {
    const auto card = ExpertsManager::Instance()->GetExpertCardFromId(id);
    if (!card || !details) return;
    // The order of the tests decides the answer: a locked card gets the warning even if it isn't
    // owned, an unlocked one that isn't owned leads to the shop, and only an owned one opens the
    // details.
    if (!card->IsUnlocked())
        return GameWarningMessageView::ShowGameWarningLocalizedMessage("card__build__error__card_locked", GameWarningMessageType::Warning);
    if (!card->IsCardOwned()) return Wallet::GotoShopForCard(card);
    details->Host().SetActive(true);
    details->SetExpert(id);
}

}  // namespace Kelvane::Orvo
