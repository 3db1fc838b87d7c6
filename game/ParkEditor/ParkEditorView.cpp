/*
 * Drives the buttons and texts around the entity that is being placed or edited. UpdateView keeps
 * the latest command object as the state that the rest reads: ShowEntity picks the buttons that
 * fit, FindOutAboutMore works out whether another of the same card may follow, and ShowVerdict
 * then says whether the spot will do. Taps go the other way, as events for the editor, and the
 * view closes itself once a command comes without an entity. It can also hide other buildings for
 * a free view of the ground.
 */
#include "game/ParkEditor/ParkEditorView.h"

#include <algorithm>
#include <utility>

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/BaseCardUI.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/InfoPanels/EntityInfoPanel.h"
#include "game/L10N/Localization.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/Park/ParkDatabase.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Simulation/InfluenceSystem.h"
#include "game/UI/Widgets/CyclingButton.h"
#include "game/UI/Widgets/ShowTextOnButtonClick.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameDialogView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(VisibilityButtonConfiguration, cardType, isHidable)
REFLECT_ROW(VisibilityButtonConfiguration, .table = "VisibilityButtonConfiguration")
REFLECT(ParkEditorView, headerText, headerBackground, verdictText, confirmButton, confirmButtonDisabler, confirmImage, validateGreen,
        validateYellow, cancelButton, rotateButton, placeMoreButton, placeMoreButtonDisabler, placeMoreText, storeButton, sellButton,
        colorButton, visibilityButton, influenceToggleButton, hudElementsTransform)
REFLECT_BASE(ParkEditorView, BaseView)

namespace {

constexpr float VIEW_HIDE_ANIMATION_TIME = 0.25f;
// These are localization keys, not texts. ShowVerdict puts the one for the label through Localized
// but hands the button disablers the bare key.
constexpr const char *INVALID_PLACEMENT = "park_editor__error__cant_place",
                     *UNSAFE_PLACEMENT = "view__coaster_builder__error__station_safe_zone",
                     *NO_MORE_STORED = "park_editor__error__no_stored", *PARK_IS_FULL = "park_editor__error__max_entities_reached",
                     *COVERS_PATH = "view__park_editor_placement_confirmation_text", *NO_PATH = "park_editor__no_path_yet",
                     *RED_PATHS = "park_editor__red_paths", *NEED_TO_UPGRADE = "view__error__grey_button__upgrade_to_place_more",
                     *NO_MORE_INSTANCE = "view__error__grey_button__no_instance_remaining";

bool IsInEditMode() { return ParkEditor::GetCurrentParkState() == ParkState::EditorMode; }

// The title is a key and is localized here, while the message must come ready, since a caller may
// first format a sum into it. Only a yes gets a callback.
void Ask(const char* title, std::string message, GameDialog::AcceptCallback onYes, bool hasCheckbox = false) {
    const auto dialog = engine::Make<GameDialog>(std::move(message));
    dialog->title = Localized(title);
    dialog->acceptButtonString = Localized("generic__yes");
    dialog->acceptButtonCallback = std::move(onYes);
    dialog->checkboxEnabled = hasCheckbox;
    ModalPanelsManager::Instance()->RequestImmediateDisplay({View::GameDialogView, dialog});
}

}  // namespace

// ---- Opening and closing

void ParkEditorView::TransitionIn() {
    InitButton(confirmButton, {this, &ParkEditorView::UI_ConfirmButton});
    InitButton(cancelButton, {this, &ParkEditorView::UI_CancelButton});
    InitButton(rotateButton, {this, &ParkEditorView::UI_RotateButton});
    InitButton(placeMoreButton, {this, &ParkEditorView::UI_BuildMoreButton});
    InitButton(storeButton, {this, &ParkEditorView::UI_DeleteButton});
    InitButton(sellButton, {this, &ParkEditorView::UI_SellButton});
    InitButton(colorButton, {this, &ParkEditorView::UI_ColorSelectionButton});
    InitButton(visibilityButton, {this, &ParkEditorView::UI_VisibilityButton});
    for (const VisibilityButtonConfiguration& row :
         SystemManager::Instance()->GameDataProvider().GetInstances<VisibilityButtonConfiguration>())
        if (row.isHidable) hidableEntitiesCardTypes.push_back(row.cardType);
    // Out of sight at once, with no slide, so that the first command with an entity can slide the
    // HUD in.
    slide.SetHidden(hudElementsTransform, true, 0);
    BaseView::TransitionIn();
}

void ParkEditorView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Hidden buildings belong to the park, not to this view, and would stay hidden after it has
    // closed.
    SetAllRidesVisibility(true);
    BaseView::TransitionOut(std::move(onOutComplete));
}

// ---- What it is told

void ParkEditorView::UpdateView(const engine::Data& data) {
    const auto* const command = data.As<ParkEditorViewCommandObject>();
    if (!command) return;
    // Stored before the checks, so that even a command without an entity replaces the old one. A
    // dialog that is still open then finds nothing in hand, and IfStillInHand drops its answer.
    const ParkEditorViewCommandObject before = std::exchange(parkEntityEditorViewCommand, *command);
    const ParkEntity* const entity = command->parkEntity.Get();
    if (!entity) return Close();
    if (before.parkEntity.Get() != entity) SetAllRidesVisibility(true);
    // A mere verdict must not reach ShowEntity, which reads the type to tell new from existing.
    // With UpdatePlacementValidity a new entity would pass for an existing one: it would get a
    // store button, and FindOutAboutMore would count 0 in hand instead of 1.
    if (command->type != ParkEditorViewCommand::UpdatePlacementValidity) ShowEntity();
    ShowVerdict();
    slide.SetHidden(hudElementsTransform, command->shouldHidePanel, VIEW_HIDE_ANIMATION_TIME);
}

void ParkEditorView::ShowEntity() {
    ParkEntity& entity = *parkEntityEditorViewCommand.parkEntity;
    const ParkEditorViewCommand type = parkEntityEditorViewCommand.type;
    const bool isNew = type == ParkEditorViewCommand::CreatingNewParkEntity,
               isCoaster = type == ParkEditorViewCommand::EditingExistingCoaster;
    // canBoxEntity counts for existing coasters only. A new entity can't be boxed, and any other
    // existing one can, whatever the flag says.
    const bool canBox = !isNew && (!isCoaster || parkEntityEditorViewCommand.canBoxEntity);
    SetText(headerText, entity.GetParkEntityName());
    if (headerBackground) headerBackground->SetColor(BaseCardUI::GetRarityColor(entity.card->cardRarity));
    SetShown(storeButton, canBox);
    // Something that costs nothing to place can be stored but not sold; an existing coaster is
    // offered for sale whatever this cost is.
    SetShown(sellButton, canBox && (isCoaster || entity.GetPlacingCost(false) > 0));
    SetShown(colorButton, !isNew && entity.card->isColorCustomizable);
    SetShown(visibilityButton, !hidableEntitiesCardTypes.empty());
    SetShown(influenceToggleButton, false);
    if (influenceToggleButton)
        EntityInfoPanel::InitializeInfluenceTogglingButton(entity, *influenceToggleButton);  // shown where there is one
    SetShown(placeMoreButton, !isCoaster && entity.card->HasLevel());
    FindOutAboutMore();
}

// The new one itself still lies in the box, or doesn't count as placed.
void ParkEditorView::FindOutAboutMore() {
    const BaseCardData& card = *parkEntityEditorViewCommand.parkEntity->card;
    const int32_t inHand = parkEntityEditorViewCommand.type == ParkEditorViewCommand::CreatingNewParkEntity ? 1 : 0;
    const int32_t boxed = CardInventory::Instance()->GetParkEntityAmountAvailableFromBox(card.identificationName);
    const OwnedCard::Limits limits = card.ownedCard ? card.ownedCard->GetPlacingLimitations() : OwnedCard::Limits{};
    isParkFull = inHand + Park::Instance()->GetTotalParkEntitiesAmount() >= ParkDatabase::MaxNumberOfEntities();
    // A new entity with 1 left in the box uses that one up: 1 - 1 = 0, so no more can follow. With
    // 2 in the box, or with 1 while an existing entity is edited, the result is 1 and another can.
    canBuildMore = boxed - inHand >= 1;
    // Buying is the second choice, for when the box has nothing left. It needs an owned card, and
    // the limit is tested with the new entity in hand taken into account.
    canBuyMore = !IsInEditMode() && !canBuildMore && card.ownedCard && !card.ownedCard->IsAtPlacingLimit(inHand);
    canUpgradeMore = !canBuyMore && limits[1] > limits[0];
    SetText(placeMoreText, Localized(canBuildMore || IsInEditMode() ? "view__placement_menu__button__place_more"
                                                                    : "view__placement_menu__button__buy_more"));
}

void ParkEditorView::ShowVerdict() {
    const ParkEditorViewCommandObject& command = parkEntityEditorViewCommand;
    if (confirmImage) confirmImage->SetPicture(command.isOverWalkablePath ? validateYellow : validateGreen);
    // Means something only if canStay is false. An invalid spot outranks an unsafe one: with both
    // flags false the message is INVALID_PLACEMENT, and only a valid but unsafe spot gives
    // UNSAFE_PLACEMENT.
    const char* const problem = command.placementValidity ? UNSAFE_PLACEMENT : INVALID_PLACEMENT;
    const bool canStay = command.placementValidity && command.placementSafety;
    // The first match wins, from what forbids the spot down to mere hints. A valid and safe spot
    // over a path gives COVERS_PATH, yet the confirm button stays on, as that depends on canStay
    // alone.
    const char* const verdict = !canStay                                            ? problem
                                : command.isOverWalkablePath                        ? COVERS_PATH
                                : !command.isBesidePath                             ? NO_PATH
                                : InfluenceSystem::Instance()->HasPathsOutOfReach() ? RED_PATHS
                                                                                    : nullptr;
    SetTextOrHide(verdictText, !verdict || command.shouldHidePanel ? std::string() : Localized(verdict));
    if (confirmButtonDisabler) {
        confirmButtonDisabler->SetMessage(problem);
        confirmButtonDisabler->SwitchButtonEffect(canStay);
    }
    if (!placeMoreButtonDisabler) return;
    placeMoreButtonDisabler->SetMessage(isParkFull                   ? PARK_IS_FULL
                                        : !command.placementValidity ? INVALID_PLACEMENT
                                        : IsInEditMode()             ? NO_MORE_STORED
                                        : canUpgradeMore             ? NEED_TO_UPGRADE
                                                                     : NO_MORE_INSTANCE);
    placeMoreButtonDisabler->SwitchButtonEffect(!isParkFull && command.placementValidity && (canBuildMore || canBuyMore));
}

// ---- Its buttons. The editor ends the edit, and tells this screen then; so it stays where an edit can't end.

void ParkEditorView::UI_ConfirmButton() {
    AskAboutPath([] { EventSystem::Dispatch<ParkEditorEvent::ConfirmButtonPressed>(); });
}
// Takes a plain function, so the actions passed in can't capture anything and must ask the editor
// for what they need when they run. That may be long after the tap, once the dialog is answered.
void ParkEditorView::AskAboutPath(void (*place)()) {
    SetAllRidesVisibility(true);
    if (!parkEntityEditorViewCommand.isOverWalkablePath || Account::Instance()->GetRecord().hasDismissedBuildOnPathWarningsForTheDay)
        return place();
    const auto confirm = IfStillInHand(place);
    Ask("view__park_editor_placement_confirmation_title", Localized("view__park_editor_placement_confirmation_text"),
        {this,
         [confirm](const engine::Data& data, GameDialogView* view) {
             // The tick is kept only with a yes, as no other answer has a callback. It is saved
             // before confirm runs, so it counts even if the entity is no longer in hand.
             if (view && view->IsCheckboxToggleOn())
                 Account::Instance()->Set(&AccountSaveData::hasDismissedBuildOnPathWarningsForTheDay, true);
             confirm(data, view);
         }},
        true);
}
void ParkEditorView::OnBackButtonPressedCallBack() {
    if (!ViewManager::Instance().IsOverlayOpen()) UI_CancelButton();  // else it closes what lies above
}
void ParkEditorView::UI_CancelButton() {
    SetAllRidesVisibility(true);
    EventSystem::Dispatch<ParkEditorEvent::CancelButtonPressed>();
}
void ParkEditorView::UI_RotateButton() { EventSystem::Dispatch<ParkEditorEvent::RotateButtonPressed>(); }

void ParkEditorView::UI_BuildMoreButton() {
    if (!parkEntityEditorViewCommand.parkEntity) return;
    SetAllRidesVisibility(true);
    // Holds a share of its own in the card: the event may bring a new command, and with it another
    // entity or none, while the card is still in use.
    const std::shared_ptr<BaseCardData> card = parkEntityEditorViewCommand.parkEntity->card;
    if (canBuildMore) return EventSystem::Dispatch<ParkEditorEvent::BuildMoreButtonPressed>(card);
    EventSystem::Dispatch<ParkEditorEvent::BuyMoreButtonPressed>(card);
}

GameDialog::AcceptCallback ParkEditorView::IfStillInHand(void (*action)()) const {
    return {this, [this, action, asked = parkEntityEditorViewCommand.parkEntity](const engine::Data&, GameDialogView*) {
                // The edit may end or pass to another entity while the dialog is open. Two empty
                // references would compare as equal, so asked is tested as well: with the entity
                // gone and the edit over, nothing happens.
                if (asked && asked.Get() == parkEntityEditorViewCommand.parkEntity.Get()) action();
            }};
}
void ParkEditorView::UI_DeleteButton() {
    SetAllRidesVisibility(true);
    Ask("park_editor__dialog__confirm_to_store_title", Localized("park_editor__dialog__confirm_to_store_text"),
        IfStillInHand([] { EventSystem::Dispatch<ParkEditorEvent::DeleteButtonPressed>(); }));
}
void ParkEditorView::UI_SellButton() {
    if (!parkEntityEditorViewCommand.parkEntity) return;
    SetAllRidesVisibility(true);
    const uint64_t refund = parkEntityEditorViewCommand.parkEntity->GetRefundAmount();
    // The question is built around the sum to be paid back, so with none the sale goes ahead at
    // once.
    if (refund == 0) return EventSystem::Dispatch<ParkEditorEvent::SellButtonPressed>();
    const char* const text = SystemManager::IsPlayingWaterPark() ? "park_editor__dialog__confirm_to_sell_text_waterpark"
                                                                 : "park_editor__dialog__confirm_to_sell_text";
    Ask("park_editor__dialog__confirm_to_sell_title",
        engine::Format(Localized(text), Localization::Instance()->StringFormatGameCurrency(refund)),
        IfStillInHand([] { EventSystem::Dispatch<ParkEditorEvent::SellButtonPressed>(); }));
}

// It stays where the player has put it, with the track that it may have on trial.
void ParkEditorView::UI_ColorSelectionButton() {
    // This button confirms the placement too, so it obeys the same bar as the confirm button and
    // shows that one's message.
    if (confirmButtonDisabler && confirmButtonDisabler->IsButtonOff()) return confirmButtonDisabler->ShowMessage();
    AskAboutPath([] {
        const EntityPlacement& placement = ParkEditor::Instance()->Placement();
        // Fetched before the event, because confirming can end the edit and leave the placement
        // with nothing in hand. It is tested only afterwards, since the entity may be gone by
        // then.
        const engine::Ref<ParkEntity> entity = placement.CurrentParkEntity();
        EventSystem::Dispatch<ParkEditorEvent::ConfirmButtonPressed>();
        if (entity && !placement.InConstructionMode()) ColorSelectionHUDView::Open(*entity);
    });
}

// ---- A free view of the ground

void ParkEditorView::UI_VisibilityButton() { SetAllRidesVisibility(!isRideVisible); }
// Cheap to call when nothing changes: isRideVisible remembers the last state, so handlers can ask
// for visible buildings without checking first.
void ParkEditorView::SetAllRidesVisibility(bool visible) {
    if (std::exchange(isRideVisible, visible) == visible || !Park::Instance()) return;
    // The entity in hand is passed over, so it stays in sight while the others disappear. Only the
    // parent of the visuals is switched; the entities remain in the park.
    for (const CardTypeEnum kind : hidableEntitiesCardTypes)
        for (const auto& entity : Park::Instance()->GetParkEntitiesByType(kind))
            if (const ParkEntityComponent* const looks = entity->GetComponent();
                looks && entity.get() != parkEntityEditorViewCommand.parkEntity.Get())
                looks->GetVisualComponentsParent().SetActive(visible);
}

}  // namespace Kelvane::Orvo
