/*
 * Fills a pop-up with the cards that suit one coaster. OpenView packs the coaster and the kind of
 * card into a Choice, and UpdateView reads it back from the view's data. From the kind follow the
 * heading and the card database. AddPart then sifts the cards by coaster type and season, and
 * AddCard makes a widget from the template for each one that passes. Closing, by button or back
 * key, goes through CloseView, while the builder's own panels return in TransitionOut.
 */
#include "game/CoasterBuilder/Views/SpecialInsertSelectionView.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/CoasterBuilder/Views/CoasterBuildingView.h"
#include "game/CoasterBuilder/Views/CoasterNodeEditorView.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::SpecialInsertSelectionView, title, titlePicture, listContentParent, listContent, buildCard)
REFLECT_BASE(Kelvane::Orvo::SpecialInsertSelectionView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::SpecialInsertSelectionView, UI_CloseView)

namespace Kelvane::Orvo {

void SpecialInsertSelectionView::OpenView(ParkEntity& coaster, ViewCardType viewCardType) {
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {.viewID = View::SpecialInsertSelectionView, .viewParameters = Choice{&coaster, viewCardType}});
}

// Updates the widgets that are in the list already. It neither adds nor removes any, so a card
// that was left out when the list was filled stays out until the view is filled again.
void SpecialInsertSelectionView::RefreshView() {
    auto* const view = ViewManager::Instance().GetActiveView<SpecialInsertSelectionView>(View::SpecialInsertSelectionView);
    if (!view || !view->listContent) return;
    for (auto* const card : view->listContent->GetAllBelow<BuildMenuCardUI>()) card->UpdateCard();
}

void SpecialInsertSelectionView::CloseView() { ModalPanelsManager::Instance()->CloseDisplay(View::SpecialInsertSelectionView); }
void SpecialInsertSelectionView::OnBackButtonPressedCallBack() { CloseView(); }

// Also when a card was taken: the buttons had made room for the cards.
void SpecialInsertSelectionView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // These three calls come before the base class takes over, so the builder's controls return as
    // the transition starts and not when onOutComplete is called.
    CoasterBuildingView::OpenButtonsPanel();
    CoasterBuildingView::OpenSuggestedActionText();
    CoasterNodeEditorView::TurnOnNodeWidgets();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void SpecialInsertSelectionView::UpdateView(const engine::Data& data) {
    const auto* const choice = data.As<Choice>();
    // Data of another kind, or a coaster that is gone, leaves the view as it was.
    if (!choice || !choice->coaster) return;
    // The rows stand in the order of ViewCardType, whose value is the index: TRAIN_MODIFIERS is 1
    // and gets "coaster__train" with the picture "Train". A new kind needs its row at the same
    // place.
    constexpr std::pair<const char*, const char*> TITLES[] = {
        {"coaster__drag_part", "Loop"}, {"coaster__train", "Train"}, {"coaster__station", "Station"}};
    const auto& [text, picture] = TITLES[static_cast<size_t>(choice->viewCardType)];
    SetText(title, Localized(text));
    if (titlePicture) titlePicture->SetPicture(engine::Assets::Load<engine::Picture>(std::string("UI/Pictures/") + picture));
    const CoasterBrick& brick = *choice->coaster->GetBrick<CoasterBrick>();
    const CardCatalogue& cards = CardDatabase::Catalogue();
    if (choice->viewCardType == ViewCardType::TRAIN_MODIFIERS) {
        // The coaster's basic train leads the list and goes straight to AddCard, past the checks
        // of type and season. It bears the tick while no modifier is fitted; otherwise the tick
        // goes to the modifier that equals the brick's own.
        AddCard(brick.baseCoasterData->train, !brick.HasTrainModifier());
        for (const auto& card : cards.coasterTrainModifierDatabase) AddPart(brick, card, card == brick.GetCoasterTrainModifierData());
    } else if (choice->viewCardType == ViewCardType::STATION_MODIFIERS) {
        AddCard(brick.baseCoasterData->station, !brick.HasStationModifier());
        for (const auto& card : cards.coasterStationModifierDatabase) AddPart(brick, card, card == brick.GetCoasterStationModifierData());
    } else {
        const bool isForLesson = TutorialManager::IsWaitingFor("WaitInsertMenu") || TutorialManager::IsWaitingFor("DragSpecialInsert");
        for (const auto& card : cards.coasterSpecialInsertDatabase) {
            // In the lesson only owned cards count, and the first that AddPart accepts ends the
            // loop. With an unowned card, an owned one for another coaster type and an owned one
            // that fits, the first is skipped, the second refused and the third shown alone.
            if (isForLesson && !card->IsCardOwned()) continue;
            if (AddPart(brick, card, false) && isForLesson) break;  // it needs one only
        }
    }
}

// Those of other seasons only when the player has them.
bool SpecialInsertSelectionView::AddPart(const CoasterBrick& brick, const std::shared_ptr<BaseCardData>& card, bool isChosen) {
    const bool isOfType = card->GetCoasterType() == brick.baseCoasterData->coasterType;
    if (!isOfType || (card->IsOutOfSeason() && !card->IsCardOwned())) return false;
    AddCard(card, isChosen);
    // Tells that the card passed the checks, even if AddCard had no template or list to show it
    // with.
    return true;
}

void SpecialInsertSelectionView::AddCard(const std::shared_ptr<BaseCardData>& card, bool isChosen) {
    if (!card || !buildCard || !listContent) return;
    auto* const shown = buildCard->Instantiate(listContent).GetBelow<BuildMenuCardUI>(engine::Inactive::Include);
    if (!shown) return;
    // Set ahead of Initialize, so that they hold already while the card is being set up.
    shown->allowBuildCoasterPart = shown->isDraggable = shown->isAmongItsKind = true;
    shown->Initialize(card);
    if (isChosen) shown->EnableGreenCheckmark();
}

}  // namespace Kelvane::Orvo
