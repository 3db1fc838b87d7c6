/*
 * Shows a single expert over the experts' screen and passes the player's choices on to
 * ExpertsManager. SetExpert opens it: it stores the id, then UpdateExpert fills in the texts and
 * UpdateVisuals what depends on level, state and time. The arrows end in SetExpert too, so a
 * neighbour is shown in the same way. Between calls just the id and the display mode are
 * remembered, and the rest is asked of the manager again. The id must be one that the manager
 * knows, since the card found by it is used at once.
 */
#include "game/Cardulum/Experts/ExpertsDetails.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Experts/ParkExpertsCardUI.h"
#include "game/Cardulum/Experts/ParkExpertsView.h"
#include "game/Cardulum/Views/BigCardUI.h"
#include "game/Cardulum/Views/CardStatsUI.h"
#include "game/Cardulum/Views/CardUpgradeRow.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ExpertsDetails, backButton, leftArrow, rightArrow, displayModeButton, typeText, rarityText, rarityBack, description,
        information, statsContainer, descriptionContainer, bigCard, bigCardStats, upgradeRow, hireButton, hireCost, wakeUpButton,
        wakeUpCost, cancelButton)

namespace Kelvane::Orvo {

void ExpertsDetails::OnCreated() {
    // A part that is null is passed over, so a panel without one of these buttons still gets the
    // others wired.
    const auto onClick = [](engine::Button* button, engine::Callback<> callback) {
        if (button) button->OnClick().Add(std::move(callback));
    };
    onClick(backButton, {this, &ExpertsDetails::Hide});
    onClick(leftArrow, {this, [this] { ShowNeighbour(-1); }});
    onClick(rightArrow, {this, [this] { ShowNeighbour(1); }});
    // isDescribing is read at the click, not here, so one button can switch both ways.
    onClick(displayModeButton,
            {this, [this] { UpdateDisplayedInfo(isDescribing ? DisplayMode::StatsMode : DisplayMode::DescriptionMode); }});
    onClick(hireButton, {this, &ExpertsDetails::Hire});
    onClick(wakeUpButton, {this, &ExpertsDetails::WakeUp});
    onClick(cancelButton, {this, &ExpertsDetails::AskToCancelContract});
    if (upgradeRow) upgradeRow->onUpgraded = {this, &ExpertsDetails::OnUpgraded};
}

void ExpertsDetails::Hide() { Host().SetActive(false); }

void ExpertsDetails::SetExpert(ExpertIdEnum id) {
    // Must be set before the two updates, which find the card by it.
    expert = id;
    Host().SetActive(true);
    UpdateExpert();
    UpdateVisuals();
}

void ExpertsDetails::UpdateExpert() {
    const std::shared_ptr<ParkExpert> card = ExpertsManager::Instance()->GetExpertCardFromId(expert);
    // Marked before the collection card and the badge are updated, so that both can already count
    // this expert as seen.
    Account::Instance()->MarkAsSeen(card->identificationName);
    View().UpdateCollectionCard(expert);
    View().UpdateExpertsBadge();
    SetText(typeText, Localized(card->locTypeId));
    SetText(description, Localized(card->locDescId));
    // Not every expert has this text; an empty one also clears what the previous expert left.
    SetText(information, card->locInfoId.empty() ? std::string() : Localized(card->locInfoId));
    SetText(rarityText, Localization::Instance()->GetLocalizedStringFromEnum<CardRarityToLocKey>(card->cardRarity));
    if (rarityBack) rarityBack->SetColor(BaseCardUI::GetRarityColor(card->cardRarity));
    // Each expert opens with the stats, whichever mode the last one was left in.
    UpdateDisplayedInfo(DisplayMode::StatsMode);
}

void ExpertsDetails::UpdateVisuals() {
    const ExpertsManager& manager = *ExpertsManager::Instance();
    const Expert& shown = *manager.GetExpertFromId(expert);
    // State and wake-up price are worked out from the same moment, so that they fit together.
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    const ExpertState state = manager.GetState(shown, now);
    bigCard->Initialize(shown.ExpertCard);
    if (auto* const work = bigCard->Host().GetBelow<ParkExpertsCardUI>(engine::Inactive::Include)) work->SetExpert(expert);
    if (bigCardStats) bigCardStats->Initialize();
    if (upgradeRow) upgradeRow->InitUpgradeRelatedElements(shown.ExpertCard);
    // An owned idle expert gets the hire button, a resting one the wake-up button and a working
    // one the cancel button. An idle expert that isn't owned gets none of them.
    SetShown(hireButton, manager.IsExpertAvailable(expert));
    SetShown(wakeUpButton, state == ExpertState::Cooldown);
    SetShown(cancelButton, state == ExpertState::Active);
    SetText(hireCost, std::to_string(shown.ExpertCard->ActivationCost()));
    SetText(wakeUpCost, std::to_string(manager.GetExpertWakeupCost(shown, now).amount));
    // With a single owned expert the arrows would only lead back to it.
    const bool hasNeighbours = manager.GetAcquiredExpertsCount() > 1;
    SetShown(leftArrow, hasNeighbours);
    SetShown(rightArrow, hasNeighbours);
}

void ExpertsDetails::UpdateDisplayedInfo(DisplayMode mode) {
    isDescribing = mode == DisplayMode::DescriptionMode;
    SetShown(statsContainer, !isDescribing);
    SetShown(descriptionContainer, isDescribing);
    // Without a description there is nothing to switch to, so the button goes.
    SetShown(displayModeButton, !ExpertsManager::Instance()->GetExpertCardFromId(expert)->locDescId.empty());
}

void ExpertsDetails::ShowNeighbour(int32_t step) {
    const std::vector<Expert>& all = ExpertsManager::Instance()->Experts();
    const auto count = static_cast<int32_t>(all.size());
    auto index =
        static_cast<int32_t>(std::ranges::find(all, expert, [](const Expert& one) { return one.ExpertCard->expertId; }) - all.begin());
    // Looks at no more than count experts, so the search ends even if no other is owned: after a
    // full circle it stands at the expert it began with.
    for (int32_t i = 0; i < count; ++i) {
        // Adding count keeps the index from going below zero: of 5 experts, a step of -1 from
        // index 0 gives (0 - 1 + 5) % 5 = 4.
        index = (index + step + count) % count;
        if (all[static_cast<size_t>(index)].ExpertCard->IsCardOwned()) break;
    }
    SetExpert(all[static_cast<size_t>(index)].ExpertCard->expertId);
}

// ---- What the player does with them. Each change is told to the whole screen by its event.

void ExpertsDetails::Hire() {
    // Asked beforehand because TryToHire just returns false without a free slot, and the player
    // should learn the reason.
    if (!ExpertsManager::Instance()->HasAvailableSlot())
        return GameWarningMessageView::ShowGameWarningLocalizedMessage("park_experts__ui_no_slot_available_message",
                                                                       GameWarningMessageType::Normal);
    ExpertsManager::Instance()->TryToHire(expert);  // short of tickets, the shop is offered
    Hide();
    View().GoToMode(ParkExpertsViewMode::MainScreen);
}

void ExpertsDetails::OnUpgraded(const std::shared_ptr<OwnedCard>& card) {
    CardInventory::StartUpgradeCardCeremony(card);
    View().UpdateCollectionCard(expert);
    EventSystem::Dispatch<UIEvent::CardUpgradePressed>();
    // Comes last, as costs and stats follow from the new level.
    UpdateVisuals();
}

// Nothing is redrawn here: the manager tells of the new state by its event when it next looks at
// the dates.
void ExpertsDetails::WakeUp() { ExpertsManager::Instance()->TryToWakeUp(expert); }

void ExpertsDetails::AskToCancelContract() {
    const auto dialog = engine::Make<GameDialog>(Localized("park_experts__ui_cancel_contract_confirmation"));
    dialog->title = Localized("park_experts__ui_cancel_contract");
    dialog->acceptButtonString = Localized("generic__yes");
    // The contract may run out while the dialog is open. TryToUnHire then finds no slot and
    // returns false, and the panel stays.
    dialog->acceptButtonCallback = {this, [this](const engine::Data&, GameDialogView*) {
                                        if (ExpertsManager::Instance()->TryToUnHire(expert)) Hide();
                                    }};
    dialog->Show();
}

// Looked up through the parents at each call, so this component has to lie below the experts'
// screen.
ParkExpertsView& ExpertsDetails::View() const { return *Host().GetAbove<ParkExpertsView>(); }

}  // namespace Kelvane::Orvo
