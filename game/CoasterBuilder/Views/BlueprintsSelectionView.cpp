/*
 * Lets the player try blueprints on a coaster, keep one, or save the coaster's own track. Whether
 * a blueprint is on trial is not stored here but read from the track through HasChanged, and the
 * buttons, the camera and the closing all follow from it. Closing the screen undoes a trial,
 * except after UI_Accept, which first lets go of the coaster. Refresh brings the buttons and the
 * card list in line with the chosen category and the trial. Messages to the player wait in a queue
 * that one task works off.
 */
#include "game/CoasterBuilder/Views/BlueprintsSelectionView.h"

#include <algorithm>
#include <functional>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/CoasterBuilder/Editor/CoasterEditorCamera.h"
#include "game/CoasterBuilder/Track/CoasterTrack.h"
#include "game/CoasterBuilder/Track/CoasterTrackManipulator.h"
#include "game/CoasterBuilder/Views/BlueprintSlotSelectionView.h"
#include "game/CoasterBuilder/Views/SaveBlueprintPopupView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/BuildMenu/CardListPanel.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::BlueprintsSelectionView, saveButton, acceptButton, closeButton, customSlot, basicCategoryButton,
        customCategoryButton, suggestedActionText, cardList)
REFLECT_BASE(Kelvane::Orvo::BlueprintsSelectionView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::BlueprintsSelectionView, UI_SaveBlueprint, UI_Accept, UI_Cancel, UI_ShowEmptySlotMessage)

namespace Kelvane::Orvo {

static constexpr float MESSAGE_TIME = 3;

// False as well when there is no coaster, no brick or no track, so callers may look at
// blueprintOnTrial without further checks once it is true.
bool BlueprintsSelectionView::HasChanged() const {
    const auto* const coaster = coasterEntity ? coasterEntity->GetBrick<CoasterBrick>() : nullptr;
    return coaster && coaster->track && coaster->track->blueprintOnTrial;
}

// Searches the whole catalogue, premade and custom blueprints alike, and leaves the choice to
// `isWanted`.
static bool HasBlueprint(CoasterTypeEnum coasterType, const std::function<bool(const BlueprintCoasterData&)>& isWanted) {
    return std::ranges::any_of(CardDatabase::Catalogue().blueprintCoasterDatabase,
                               [&](const auto& card) { return card->coasterType == coasterType && isWanted(*card); });
}
bool BlueprintsSelectionView::HasAPremadeBlueprint(CoasterTypeEnum coasterType) {
    return HasBlueprint(coasterType, &BlueprintCoasterData::IsPremadeCoaster);
}

// ---- Opening and closing

bool BlueprintsSelectionView::TransitionIn(const engine::Data& data) {
    coasterEntity = data.As<ParkEntity>();
    // Comes before the events, so a refused opening tells nobody that blueprints are being chosen.
    if (!coasterEntity) return Refuse();
    EventSystem::Dispatch<GameStateEvent::BlueprintSelectionState>(engine::Shared(coasterEntity.Get()));
    // Undone in TransitionOut.
    EventSystem::Register<TutorialRequest>(this);
    const bool hasPremade = HasAPremadeBlueprint(coasterEntity->card->GetCoasterType());
    if (basicCategoryButton)
        basicCategoryButton->SetOnSelectCategory({this, [this] { SetCategoryAndRefresh(SelectedCategoryEnum::Basic); }});
    if (customCategoryButton)
        customCategoryButton->SetOnSelectCategory({this, [this] { SetCategoryAndRefresh(SelectedCategoryEnum::Custom); }});
    // Without premade blueprints for this type the basic category would be empty, so its button is
    // hidden.
    SetShown(basicCategoryButton, hasPremade);
    SetShown(suggestedActionText, false);
    // HasChanged has to come first, as the rest reaches through the brick and the track to the
    // blueprint.
    const bool triesOwn = HasChanged() && coasterEntity->GetBrick<CoasterBrick>()->track->blueprintOnTrial->IsCustomCoaster();
    // Opens where the player's choice is: a custom blueprint on trial opens Custom even if there
    // are premade ones. Without premade ones it is always Custom.
    SetCategoryAndRefresh(hasPremade && !triesOwn ? SelectedCategoryEnum::Basic : SelectedCategoryEnum::Custom);
    return BaseView::TransitionIn(data);
}

void BlueprintsSelectionView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Before the events and the reset below, so this view no longer hears them while it closes.
    EventSystem::UnregisterFromAll(this);
    if (HasChanged()) CoasterTrackManipulator::ResetCoasterTrackToPreviousVersion(*coasterEntity);  // whoever closes it ends the trial
    EventSystem::Dispatch<GameStateEvent::QuitBlueprintSelectionState>();
    BaseView::TransitionOut(std::move(onOutComplete));
}

// Trying a blueprint changes the track, so the buttons are refreshed and the whole coaster is
// brought into sight again.
void BlueprintsSelectionView::UpdateView(const engine::Data&) {
    // The share of the screen that the camera is told to leave to the cards.
    constexpr float COVERED_BY_CARDS = 0.45f;
    Refresh();
    if (HasChanged()) CoasterEditorCamera::ShowWhole(*coasterEntity, COVERED_BY_CARDS);
}

// The tutorial wants a blueprint to be chosen.
void BlueprintsSelectionView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // While the tutorial forces a choice, the close button does not react; the second event gives
    // it back.
    if (closeButton && gameEvent == TutorialRequest::BuildMenu_ForceBuildingSpecificEntity) closeButton->SetInteractable(false);
    if (closeButton && gameEvent == TutorialRequest::BuildMenu_ClearForcedEntity) closeButton->SetInteractable(true);
}

void BlueprintsSelectionView::SetCategoryAndRefresh(SelectedCategoryEnum category) {
    selectedCategory = category;
    Refresh();
}

void BlueprintsSelectionView::Refresh() {
    // UI_Accept empties coasterEntity, and a refresh after that has nothing to show.
    if (!coasterEntity) return;
    const bool isCustom = selectedCategory == SelectedCategoryEnum::Custom;
    // A custom card without save data is only an empty place and does not count as the player's
    // own.
    const bool hasOwn = HasBlueprint(coasterEntity->card->GetCoasterType(),
                                     [](const auto& card) { return card.IsCustomCoaster() && card.coasterSaveData; });
    if (basicCategoryButton) basicCategoryButton->Refresh(!isCustom, false);
    if (customCategoryButton) customCategoryButton->Refresh(isCustom, false);
    // There is something to accept only while a blueprint is on trial.
    SetShown(acceptButton, HasChanged());
    // During a trial the button only changes its look and can still be pressed; UI_SaveBlueprint
    // then explains itself with a message.
    if (saveButton) ButtonUtils::ShowOff(saveButton->Host(), HasChanged());  // pressed, it says why
    // Stands in for the cards in the custom category as long as the player has none for this type.
    SetShown(customSlot, isCustom && !hasOwn);
    if (!cardList) return;
    // Set before ShowCards, so the list already knows its coaster when it fills.
    cardList->parkEntity = coasterEntity;
    cardList->ShowCards({.category = CategoryEnum::Attraction,
                         .subCategory = SubCategoryEnum::Blueprint,
                         .filter = CoasterBrick::GetCoasterTypeFromEntity(*coasterEntity),
                         .showCustomBlueprint = isCustom});
}

// ---- Messages, one after the other

void BlueprintsSelectionView::EnqueueMessage(const std::string& key) {
    // The message on show stays in the queue until its time is up, so pressing a button again and
    // again does not repeat it.
    if (std::ranges::find(queuedMessages, key) != queuedMessages.end()) return;
    queuedMessages.push_back(key);
    // One task empties the whole queue, so a second is started only after the first has ended.
    if (!messages.IsRunning()) messages = StartTask(ShowMessages());
}
engine::Task<> BlueprintsSelectionView::ShowMessages() {
    while (!queuedMessages.empty()) {
        SetText(suggestedActionText, Localized(queuedMessages.front()));
        SetShown(suggestedActionText, true);
        co_await engine::Seconds(MESSAGE_TIME);
        // Removed only after the wait, which keeps EnqueueMessage aware of what is on show. New
        // keys go to the back, so the front is still the one shown. Two messages take 3 seconds
        // each, 6 in all.
        queuedMessages.pop_front();
    }
    SetShown(suggestedActionText, false);
}

// ---- Buttons

void BlueprintsSelectionView::UI_ShowEmptySlotMessage() { EnqueueMessage("view__save_blueprint__slot_incite"); }

void BlueprintsSelectionView::UI_SaveBlueprint() {
    if (!coasterEntity) return;
    // The order of the checks decides which message appears: a trial is named before a closed
    // coaster.
    if (HasChanged()) return EnqueueMessage("view__save_blueprint_error_validate_to_save");
    if (!coasterEntity->IsOpen()) return EnqueueMessage("view__save_blueprint_error_popup__message");
    // The main park has several slots, so the player picks one in another view. Elsewhere the
    // popup saves or asks by itself.
    if (SystemManager::IsPlayingMainPark())
        return ModalPanelsManager::Instance()->RequestImmediateDisplay(
            {.viewID = View::BlueprintSlotSelectionView, .viewParameters = engine::Data(engine::Shared(coasterEntity.Get()))});
    SaveBlueprintPopupView::SaveOrAsk({.coasterEntity = coasterEntity});
    // The button and the custom slot may look different after saving.
    Refresh();
}

// The coaster goes into the player's hand: with another track it may need another place.
void BlueprintsSelectionView::UI_Accept() {
    if (!coasterEntity || !HasChanged()) return;
    // Only premade blueprints are reported and count for achievements. This needs coasterEntity,
    // so it comes before that is emptied.
    if (const auto& blueprint = coasterEntity->GetBrick<CoasterBrick>()->track->blueprintOnTrial; blueprint->IsPremadeCoaster()) {
        AnalyticsWrapper::SendEvent("premadeBlueprintPlaced", {{"premadeBlueprintPlacedPlayerLevel", Account::GetPlayerLevel()}});
        AchievementManager::UpdateBlueprintAchievementsLists(blueprint->identificationName, blueprint->coasterType);
    }
    // Holds the coaster for the rest of this method, because the member is emptied next and the
    // event still needs it.
    const auto coaster = engine::Shared(coasterEntity.Get());
    // With it empty, HasChanged is false, so TransitionOut does not put the old track back.
    coasterEntity = nullptr;  // its trial goes on without this screen
    Close();
    CoasterEditorCamera::ShowWhole(*coaster);
    // Sent after closing, so building starts when this view has let go of the coaster. The flag
    // marks that its track is still a preview.
    EventSystem::Dispatch<ParkEditorEvent::BeginConstructionOnParkEntity>(
        ParkEntityConstructionEventParameter{.isPreviewingCoasterBlueprint = true, .parkEntityUnderConstruction = coaster});
}

void BlueprintsSelectionView::UI_Cancel() {
    // Closing puts the former track back if a blueprint is on trial; only then is the normal state
    // announced.
    Close();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>(false);
}

}  // namespace Kelvane::Orvo
