
/*
 * Fills in a card that things can be built from and passes the build on. ShowCard lets the base
 * class set the card up, then adds the model preview, the count of placed copies and what the
 * player still lacks. Building goes by events: BuildEntity addresses the park editor, or hands
 * over to BuildCoasterPart when allowBuildCoasterPart is set. Neither asks CanBuild, so a caller
 * has to do that first. The card is read from the inherited entity, which must be set before
 * anything is shown.
 */
#include "game/Cardulum/Views/MainCardUI.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CoasterPartData.h"
#include "game/Cardulum/Views/CardModelPreview.h"
#include "game/CoasterBuilder/Editor/CoasterEditorTypes.h"
#include "game/CoasterBuilder/Track/CoasterTrackManipulator.h"
#include "game/CoasterBuilder/Views/BlueprintsSelectionView.h"
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/L10N/Localization.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/CasinoView.h"
#include "game/Park/Landmarks/MallView.h"
#include "game/ParkEditor/ParkEditorEventData.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::MainCardUI, placingLimitationGroup, placingLimitationLabel, lockImage, findTheCard, LvlXReq, incomplete,
        blueprintMarker, greenCheckmark)
REFLECT_BASE(Kelvane::Orvo::MainCardUI, Kelvane::Orvo::BaseCardUI)

namespace Kelvane::Orvo {

void MainCardUI::ShowCard(const CardShowing& how) {
    BaseCardUI::ShowCard(how);
    // The old preview is let go before a new one is made, so a card without a model doesn't keep
    // the preview of the card shown before.
    preview = nullptr;
    if (how.canUse3DRendering && parkEntityIcon && CardModelPreview::IsUsedBy(*entity))
        preview = engine::Make<CardModelPreview>(*entity, *parkEntityIcon);
    const auto* const blueprint = dynamic_cast<const BlueprintCoasterData*>(entity.get());
    SetShown(blueprintMarker, blueprint && blueprint->IsCustomCoaster());
    // Showing a card anew clears its checkmark, so EnableGreenCheckmark or
    // SetGreenCheckmarkVisibility has to come afterwards.
    SetShown(greenCheckmark, false);
    ShowPlacingLimitation(how.level);
    ShowWhatIsMissing();
}
void MainCardUI::OnDisabled() { preview = nullptr; }

// A station comes with its coaster, on whose card they are counted.
void MainCardUI::ShowPlacingLimitation(int32_t atLevel) {
    const bool isStation = dynamic_cast<const CoasterStationData*>(entity.get()) != nullptr;
    // A limit of 0 hides the count, which is how stations go without one. With a limit of 3, two
    // placed copies read "2/3" in white and three read "3/3" in a reddish colour, unless the card
    // is greyed out.
    const int32_t limit = isStation ? 0 : GetPlacingLimitations(atLevel)[0], placed = GetPlacingNumber();
    SetShown(placingLimitationGroup, limit > 0);
    SetShown(placingLimitationLabel, limit > 0);
    if (!placingLimitationLabel || limit <= 0) return;
    placingLimitationLabel->SetText(engine::Format("{0}/{1}", placed, limit));
    const bool isFull = placed >= limit && !shouldGreyedOutCard;
    placingLimitationLabel->SetColor(isFull ? engine::Color{1, 0.62f, 0.57f, 1} : engine::Color::WHITE);
}

// At most one thing is said.
void MainCardUI::ShowWhatIsMissing() {
    // While not owned, these cards show the lock picture, but neither the level text nor the
    // advice to find the card.
    const bool isWon = !entity->HasLevel() && (IsAchievementCard() || entity->identificationName == "Utilities_PhotoBooth");
    const auto* const coaster = dynamic_cast<const BaseCoasterData*>(entity.get());
    // A lock outranks missing parts: the count of a coaster's parts is shown only once the coaster
    // is no longer locked.
    const bool isIncomplete = coaster && coaster->IsCoasterIncompleted(), isLocked = !ownedCard && IsLocked();
    SetShown(lockImage, !ownedCard && (isLocked || isWon));
    SetShown(LvlXReq, isLocked && !isWon);
    SetShown(findTheCard, !ownedCard && !isLocked && !isWon && !isIncomplete);
    SetShown(incomplete, isIncomplete && !isLocked);
    const bool hasPrice = entity->cardType != CardTypeEnum::Color && entity->cardType != CardTypeEnum::Skin;
    // This line only hides. With no coaster parts missing, it leaves the collection display alone
    // for an owned card outside the build menu, an owned colour or skin, and an unowned card that
    // is won.
    if (isIncomplete || (ownedCard ? inBuildMenu && hasPrice : !isWon)) SetShown(collection, false);  // its price stands there

    const Localization& texts = *Localization::Instance();
    SetText(LvlXReq, GetUnlockText(*entity));
    if (isIncomplete)
        SetText(incomplete,
                texts.GetFormatted("card__collection", coaster->GetOwnedSubCards(), static_cast<int32_t>(coaster->recipe.size())));
    const ViewManager& views = ViewManager::Instance();
    // ParkEntityInfoView sets reopenMallOnClose for a card with a place in the mall, so that card
    // counts as on offer even if neither view is the active one.
    const bool isOnOffer = reopenMallOnClose || views.IsActiveView(View::MallView) || views.IsActiveView(View::CasinoView);
    SetText(findTheCard, Localized(isOnOffer ? "view__mall_landmark__new_card" : "view__park_entity_selection__find_the_card"));
    if (isOnOffer) SetLook(parkEntityIcon, PictureLook::Full);
    // This comes after the full look on purpose: an unlocked coaster with missing parts turns gray
    // even when it is on offer.
    if (isIncomplete && !isLocked) SetLook(parkEntityIcon, PictureLook::Gray);
}

void MainCardUI::InitializeCoasterBlueprintPEButtonData(const BlueprintCoasterData& blueprint, bool isOpeningCard) {
    BaseCardUI::InitializeCoasterBlueprintPEButtonData(blueprint, isOpeningCard);
    SetShown(incomplete, false);
    SetShown(lockImage, false);
    SetShown(placingLimitationGroup, false);
    SetShown(placingLimitationLabel, false);
    if (!blueprint.coasterSaveData) return;
    // Only a premade design can be locked or wait to be found. Any other blueprint shows neither
    // text.
    const bool isDesigned = blueprint.IsPremadeCoaster(), isLocked = isDesigned && !ownedCard && IsLocked();
    SetShown(LvlXReq, isLocked);
    SetShown(findTheCard, isDesigned && !ownedCard && !isLocked && HasLongEnoughBaseTrack(blueprint));
}

// ---- Building

CardOffer MainCardUI::Offer() const { return {entity, inBuildMenu, allowBuildCoasterPart, isDefaultColorCard}; }

bool MainCardUI::CanBuild(bool toBuild, bool silent) const {
    const BuildRefusal refusal = FindBuildRefusal(Offer(), toBuild);
    if (refusal != BuildRefusal::None && !silent) ExplainBuildRefusal(refusal, Offer());
    return refusal == BuildRefusal::None;
}

// The card stands on a floor below the editor, so it asks by events.
void MainCardUI::BuildEntity(std::optional<engine::Vector2> dragPosition, bool reopenMiniGameOnClose) {
    // Coaster parts go their own way, where the drag position and the mini-game flag play no role.
    if (allowBuildCoasterPart) return BuildCoasterPart();
    const std::shared_ptr<BaseCardData> card = entity;  // the menu goes, and this with it
    ModalPanelsManager::Instance()->CloseDisplay(View::ParkEntitySelectionHUDView);
    EventSystem::Dispatch<GameStateEvent::EntityBuildingState>();
    if (dragPosition)
        EventSystem::Dispatch<ParkEditorEvent::DragBuildingNewParkEntity>(DragBuildingNewParkEntityCommandStruct{card, *dragPosition});
    else
        EventSystem::Dispatch<ParkEditorEvent::BuildingNewParkEntity>(BuildingNewParkEntityCommandStruct{card, reopenMiniGameOnClose});
}

void MainCardUI::BuildCoasterPart() {
    // Whatever is neither a special insert nor a train or train modifier is announced as a station
    // modifier, so another kind of part needs its own branch before the last one. The view closes
    // after entity has been read.
    if (const auto insert = std::dynamic_pointer_cast<CoasterSpecialInsertData>(entity))
        EventSystem::Dispatch<CoasterBuildingEvent::AddSpecialInsert>(insert);
    else if (std::dynamic_pointer_cast<CoasterTrainData>(entity) || std::dynamic_pointer_cast<CoasterTrainModifierData>(entity))
        EventSystem::Dispatch<CoasterBuildingEvent::ChangeTrainModifier>(entity);
    else
        EventSystem::Dispatch<CoasterBuildingEvent::ChangeStationModifier>(entity);
    ModalPanelsManager::Instance()->CloseDisplay(View::SpecialInsertSelectionView);
}

void MainCardUI::UI_ApplyBlueprint() {
    const auto blueprint = std::dynamic_pointer_cast<BlueprintCoasterData>(entity);
    const auto coaster = parkEntity ? engine::Shared(parkEntity.Get()) : nullptr;
    // Without a blueprint, a coaster or leave to lay the track, nothing happens and nothing is
    // said here. The two local pointers hold blueprint and coaster while the view closes and opens
    // again.
    if (!blueprint || !coaster || !MayLayTrackOf(*blueprint, *coaster)) return;
    SoundManager::Play(&SoundBank::CardSlide);
    ModalPanelsManager::Instance()->CloseDisplay(View::BlueprintsSelectionView);  // it opens anew, with the way to keep the track
    CoasterTrackManipulator::ReplaceCoasterTrackWithCustomBlueprint(*coaster, blueprint);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({View::BlueprintsSelectionView, coaster});
    TutorialManager::FinishStepWaitingFor("DragAndDropSnail");
}

// ---- The chosen one

void MainCardUI::SetGreenCheckmarkVisibility() {
    const engine::SceneObject* const list = Host().Parent();
    // Cards are compared by address, so two cards for the same entity don't share the mark. A card
    // without a parent marks only itself.
    for (const MainCardUI* const card : list ? list->GetAllBelow<MainCardUI>() : std::vector<MainCardUI*>{this})
        SetShown(card->greenCheckmark, card == this);
}
void MainCardUI::EnableGreenCheckmark() { SetShown(greenCheckmark, true); }
bool MainCardUI::HasGreenCheckmark() const { return greenCheckmark && greenCheckmark->Host().IsActive(); }

}  // namespace Kelvane::Orvo
