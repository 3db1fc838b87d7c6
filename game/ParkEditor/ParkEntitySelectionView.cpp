/*
 * Runs the build menu, which narrows the cards down in three levels: category, sub-category and
 * filter. The choice lives in BuildMenuSelection, outside the view, so it outlasts a closed menu;
 * TransitionOut adds the scroll positions and the park's state, and TransitionIn decides how much
 * of this still holds. A tap on a strip goes through Choose to one of three setters, which change
 * the selection and call Refresh, and Refresh draws everything anew from it. A tutorial can lock
 * the setters and leave a single card open to the player.
 */
#include "game/ParkEditor/ParkEntitySelectionView.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Donations/CorpCardDonationView.h"
#include "game/L10N/Localization.h"
#include "game/Park/Landmarks/HeliportView.h"
#include "game/Park/Landmarks/LandmarkErrorUtils.h"
#include "game/Park/Landmarks/TradingFairView.h"
#include "game/ParkEditor/BuildMenu/BuildMenuSelection.h"
#include "game/ParkEditor/BuildMenu/CardListPanel.h"
#include "game/ParkEditor/BuildMenu/CategoryStrip.h"
#include "game/ParkEditor/BuildMenu/ParkEntitySelectionAnchorCard.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "game/Shop/IAPTriggerManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/UI/Widgets/ButtonUtils.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::ParkEntitySelectionView, categories, subCategories, filters, cards, anchorCard, backButton, closeButton,
        upgradeFilter, upgradeFilterOn, chooseTitle, modeTitle, smallCardSize, normalCardSize, LargeCardSize)
REFLECT_BASE(Kelvane::Orvo::ParkEntitySelectionView, Kelvane::Orvo::BaseView)

namespace Kelvane::Orvo {
namespace {

BuildMenuSelection& Selection() { return BuildMenuSelection::Instance(); }

// Of corporations: their tabs of cards are there for those who take part, and those of filters for all who have the feature.
bool IsForPlayer(const BuildMenuFilter& row) {
    return !row.isAvailableToBetaPlayers || (CorporationManager::IsCorpFeatureActive() &&
                                             (row.filter != FilterEnum::None || CorporationManager::IsGroupBetaAvailableForPlayer()));
}

// The tabs of one strip. Colours are no buildings that could lie in the box.
std::vector<BuildMenuFilter> GetRows(bool (*isOfStrip)(const BuildMenuFilter& row)) {
    // isOfStrip is a plain function pointer, so the callers' lambdas can't capture and read the
    // choice from Selection() instead. The rows keep the catalogue's order, which decides what
    // ComputeDefaultFilter and UI_ToggleFilterUpgrade take as the first.
    const bool isInEditor = ParkEditor::GetCurrentParkState() == ParkState::EditorMode;
    std::vector<BuildMenuFilter> rows;
    for (const BuildMenuFilter& row : CardDatabase::Catalogue().buildMenuFilterDatabase)
        if (row.isActive && IsForPlayer(row) && isOfStrip(row) && !(isInEditor && row.subCategory == SubCategoryEnum::Color))
            rows.push_back(row.ForButton());
    return rows;
}
// Looks at the cards themselves: a filter with nothing but BYO cards and cards that aren't
// showable counts as empty. CardDatabase::IsFilterEmpty, used further down, is a separate test.
bool IsFilterEmpty(const BuildMenuFilter& row) {
    return std::ranges::none_of(CardDatabase::GetCardsByCat(row.category, row.subCategory, row.filter),
                                [](const auto& card) { return card->cardType != CardTypeEnum::BYO && CardDatabase::IsShowable(*card); });
}
std::vector<BuildMenuFilter> GetFilterRows() {
    auto rows = GetRows([](const BuildMenuFilter& row) {
        return row.category == Selection().category && row.subCategory == Selection().subCategory && row.filter != FilterEnum::None;
    });
    // A filter goes for either of two reasons: it has no card to show, or the database wants it
    // hidden while empty and finds it so. One that the database finds empty but doesn't want
    // hidden can stay as a tab, which is why ComputeDefaultFilter still looks for a filled one.
    std::erase_if(rows, [](const BuildMenuFilter& row) {
        return IsFilterEmpty(row) || (CardDatabase::IsFilterToHide(row.category, row.subCategory, row.filter) &&
                                      CardDatabase::IsFilterEmpty(row.category, row.subCategory, row.filter));
    });
    return rows;
}

}  // namespace

// ---- What also works while it is closed

bool ParkEntitySelectionView::IsIncluded(const BaseCardData& card) { return BuildMenuCards::IsIncluded(card); }
void ParkEntitySelectionView::SetNeedCardsReorderingNextTime() {}  // the order is found anew each time
void ParkEntitySelectionView::SetNeedRedBadgesComputationNextTime() { BuildMenuCards::RecountRedBadges(); }
void ParkEntitySelectionView::AddRedBadges(const BaseCardData& card, int count) { BuildMenuCards::AddRedBadges(card, count); }

void ParkEntitySelectionView::OpenAt(CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter) {
    // From the edit HUD the menu is opened by that HUD's own button; the test below asks for it
    // only if it isn't active after that.
    if (auto* const editMode = ViewManager::Instance().GetActiveView<EditModeHUDView>(View::EditModeHUDView)) editMode->UI_BuildButton();
    if (!ViewManager::Instance().IsActiveView(View::ParkEntitySelectionHUDView))
        ModalPanelsManager::Instance()->RequestImmediateDisplay({View::ParkEntitySelectionHUDView});
    auto* const menu = ViewManager::Instance().GetActiveView<ParkEntitySelectionView>(View::ParkEntitySelectionHUDView);
    if (!menu) return;
    // From the top down, because SetCategory and SetSubCategory clear the levels below them: a
    // filter set first would be lost again. With a sub-category but no filter given,
    // ComputeDefaultFilter picks one. The false says that the tab isn't empty, so no error is
    // shown.
    menu->SetCategory(category, false);
    if (subCategory != SubCategoryEnum::None) menu->SetSubCategory(subCategory, false);
    if (filter != FilterEnum::None) menu->SetFilter(filter, false);
}
// Finds the open menu itself and needs no view from the caller, so HandleEvent can put it off by a
// frame even though the menu may have closed by then.
void ParkEntitySelectionView::RefreshIfOpen() {
    SetNeedRedBadgesComputationNextTime();
    if (auto* const menu = ViewManager::Instance().GetActiveView<ParkEntitySelectionView>(View::ParkEntitySelectionHUDView))
        menu->Refresh(true);
}

void ParkEntitySelectionView::RevertParkToNormalState() {
    ModalPanelsManager& panels = *ModalPanelsManager::Instance();
    const ParkState state = ParkEditor::GetCurrentParkState();
    // Edit mode is not left: its own HUD comes back, and NormalGameState isn't raised.
    if (state == ParkState::EditorMode) return panels.RequestImmediateDisplay({View::EditModeHUDView});
    if (state == ParkState::CorpCardTradingMode) panels.CloseDisplay(View::CorpCardDonationView);
    if (state == ParkState::HeliportLandmarkMode) panels.CloseDisplay(View::HeliportView);
    if (state == ParkState::FairLandmarkMode) panels.CloseDisplay(View::TradingFairView);
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
}

// ---- Opening and closing

void ParkEntitySelectionView::OnCreated() {
    EventSystem::Register<TutorialRequest, SeasonalEvent>(this);
    // All three share one handler; Choose tells from the filled fields of the row which level was
    // tapped.
    for (CategoryStrip* const strip : {categories, subCategories, filters})
        strip->Initialize({this, [this](const BuildMenuFilter& row, bool isEmpty) { Choose(row, isEmpty); }});
    InitButton(backButton, {this, &ParkEntitySelectionView::UI_BackButton});
    InitButton(closeButton, {this, &ParkEntitySelectionView::UI_CancelButton});
    InitButton(upgradeFilter, {this, &ParkEntitySelectionView::UI_ToggleFilterUpgrade});
}
void ParkEntitySelectionView::OnDestroyed() {
    EventSystem::UnregisterFromAll(this);
    // The forced card is held by BuildMenuCardUI and not by this view, so it has to be released
    // here or it would outlive the menu.
    BuildMenuCardUI::ForceEntityToBuild({});
}

void ParkEntitySelectionView::TransitionIn() {
    const auto requirements = RequirementPerFeatureManager::Instance();
    BuildMenuSelection& selection = Selection();
    const ParkState state = ParkEditor::GetCurrentParkState();
    // The remembered choice holds only for the park state in which the menu was closed: left in
    // RegularMode and reopened in EditorMode, it starts over.
    if (state != selection.lastState) selection.Reset();
    if (requirements && Account::GetPlayerLevel() < requirements->GetBuildMenuMemoryLevelUnlock())
        selection.category = {}, selection.subCategory = {};
    // ShowModeLook hides the switch for this filter in the modes that have a title, so one left on
    // from building couldn't be turned off there.
    if (state != ParkState::RegularMode && state != ParkState::None) selection.filterUpgrade = false;

    ApplyCardSize();
    ShowModeLook();
    BaseView::TransitionIn();
    // Taken before Refresh and put back after it, once the lists are filled for the selection that
    // the positions belong to.
    const float cardsAt = selection.cardListPosition, stripAt = selection.subCategoryScrollPosition;
    Refresh();
    cards->SetScrollPosition(cardsAt);
    subCategories->SetScrollPosition(stripAt);
}

void ParkEntitySelectionView::TransitionOut(ViewTransitionComplete onOutComplete) {
    BuildMenuSelection& selection = Selection();
    selection.lastState = ParkEditor::GetCurrentParkState();
    selection.cardListPosition = cards->GetScrollPosition();
    selection.subCategoryScrollPosition = subCategories->GetScrollPosition();
    SetNeedRedBadgesComputationNextTime();
    BaseView::TransitionOut(std::move(onOutComplete));
    EventSystem::Dispatch<ParkEntitySelectionViewEvent::Closed>();
}

void ParkEntitySelectionView::UI_CancelButton() {
    Close();
    RevertParkToNormalState();
    if (SystemManager::IsPlayingMainPark() && IAPTriggerManager::AreTriggerConditionsMet(IAPTriggerManager::MISSED_SEASON))
        IAPTriggerManager::DisplayPurchasePopup(IAPTriggerManager::MISSED_SEASON);
}

void ParkEntitySelectionView::ApplyCardSize() {
    const CardSize size = Account::Instance() ? Account::Instance()->GetRecord().cardSize : CardSize::Normal;
    cards->SetCardScale(size == CardSize::Small ? smallCardSize : size == CardSize::Large ? LargeCardSize : normalCardSize);
}

// Says for what else a card is to be chosen.
void ParkEntitySelectionView::ShowModeLook() {
    const ParkState state = ParkEditor::GetCurrentParkState();
    // An empty title stands for plain building, and the lines below use it as a flag. A state that
    // isn't listed, such as CasinoLandmarkMode, therefore gets the same look as RegularMode.
    const char* const title = state == ParkState::EditorMode             ? "view__build_menu__from_box"
                              : state == ParkState::FairLandmarkMode     ? "view__build_menu__to_trade"
                              : state == ParkState::HeliportLandmarkMode ? "view__build_menu__to_order"
                              : state == ParkState::CorpCardTradingMode  ? "view__build_menu__to_ask"
                                                                         : "";
    SetTextOrHide(modeTitle, *title ? Localized(title) : std::string());
    SetText(chooseTitle, Localized(*title ? "landmark__choose" : "view__build_menu__choose"));
    SetShown(upgradeFilter, !*title);
    SetShown(closeButton, state != ParkState::CorpCardTradingMode);  // the banner above it has one
}

// ---- What it shows

void ParkEntitySelectionView::ComputeDefaultFilter() {
    BuildMenuSelection& selection = Selection();
    if (selection.category == CategoryEnum::None) {
        const auto rows = GetRows([](const BuildMenuFilter& row) { return row.subCategory == SubCategoryEnum::None; });
        if (!rows.empty()) selection.category = rows.front().category;
        selection.subCategory = {};
        selection.filter = {};
    }
    if (selection.subCategory == SubCategoryEnum::None || selection.filter != FilterEnum::None) return;
    const auto rows = GetFilterRows();
    // Takes the first filter that holds something. If an empty one is followed by two filled ones,
    // the second of the three is chosen; if all are empty it is the first, so that a tab is still
    // open; with no rows the filter stays None.
    const auto first = std::ranges::find_if(
        rows, [](const BuildMenuFilter& row) { return !CardDatabase::IsFilterEmpty(row.category, row.subCategory, row.filter); });
    if (!rows.empty()) selection.filter = (first == rows.end() ? rows.front() : *first).filter;
}

void ParkEntitySelectionView::Refresh(bool withoutDelay) {
    // Has to come first, because the steps after it read the selection and expect the defaults to
    // be filled in.
    ComputeDefaultFilter();
    ShowStrips();
    RefreshAnchorCard();
    ShowCards(withoutDelay);
    SetShown(upgradeFilterOn, Selection().filterUpgrade);
    // Asked on each Refresh, so the event is raised again whenever the coaster tab is redrawn
    // between the end of sequence 8001 and the end of 8002.
    if (Selection().subCategory == SubCategoryEnum::Coaster && TutorialManager::IsSequenceCompleted(8001) &&
        !TutorialManager::IsSequenceCompleted(8002))
        EventSystem::Dispatch<TutorialEvent::Tutorial>("StationPlacement");
}

void ParkEntitySelectionView::ShowStrips() {
    // An open sub-category parts the two looks of the menu: with one, there are filters, cards and
    // the back button; without, the strip of sub-categories and the request to choose.
    const bool hasFilters = Selection().subCategory != SubCategoryEnum::None;
    SetShown(subCategories, !hasFilters);
    SetShown(filters, hasFilters);
    SetShown(backButton, hasFilters);
    SetShown(cards, hasFilters);
    SetShown(chooseTitle, !hasFilters);
    categories->Show(GetRows([](const BuildMenuFilter& row) { return row.subCategory == SubCategoryEnum::None; }));
    if (hasFilters) return filters->Show(GetFilterRows());
    subCategories->Show(GetRows([](const BuildMenuFilter& row) {
        return row.category == Selection().category && row.subCategory != SubCategoryEnum::None && row.filter == FilterEnum::None;
    }));
}

void ParkEntitySelectionView::ShowCards(bool withoutDelay) {
    const BuildMenuSelection& selection = Selection();
    using Arrival = CardListPanel::Arrival;
    // AtOnce is for callers that need the cards straight away, as ForceEntityToBuild does to
    // scroll to one. This also runs with no sub-category open, while ShowStrips keeps the panel
    // hidden.
    cards->ShowCards({selection.category, selection.subCategory, selection.filter, selection.filterUpgrade},
                     withoutDelay ? Arrival::AtOnce : Arrival::OneByOne);
}

// Beside collections of the main park that are rewarded with a fence.
void ParkEntitySelectionView::RefreshAnchorCard() {
    if (!anchorCard) return;
    const BuildMenuSelection& selection = Selection();
    const ParkState state = ParkEditor::GetCurrentParkState();
    const bool isForLandmark =
        state == ParkState::FairLandmarkMode || state == ParkState::HeliportLandmarkMode || state == ParkState::CorpCardTradingMode;
    const bool isShown = SystemManager::IsMainPark() && !isForLandmark && selection.filter != FilterEnum::None &&
                         selection.category != CategoryEnum::Attraction && selection.subCategory != SubCategoryEnum::Compound &&
                         anchorCard->HasFence(selection.filter);
    SetShown(anchorCard, isShown);
    if (isShown) anchorCard->Show(selection.category, selection.subCategory, selection.filter);
}

// ---- Choosing

void ParkEntitySelectionView::Choose(const BuildMenuFilter& row, bool isEmpty) {
    // In a scenario an empty tab gives one message whatever its level. Elsewhere isEmpty travels
    // on, and the setter for that level shows its own error.
    if (isEmpty && SystemManager::IsPlayingScenario())
        return GameWarningMessageView::ShowGameWarningLocalizedMessage("view__park_editor__error__no_items",
                                                                       GameWarningMessageType::Normal);
    // The deepest level is tested first, since a filter's row also carries its category and
    // sub-category. The other way round, a tap on a filter under Coaster would be taken for one on
    // its category and lead back to the top.
    if (row.filter != FilterEnum::None) return SetFilter(row.filter, isEmpty);
    if (row.subCategory != SubCategoryEnum::None) return SetSubCategory(row.subCategory, isEmpty);
    SetCategory(row.category, isEmpty);
}

static void TellLandmark(SelectionViewUIType what) {
    const ParkState state = ParkEditor::GetCurrentParkState();
    if (state == ParkState::FairLandmarkMode) ViewManager::Instance().UpdateView(View::TradingFairView, what);
    if (state == ParkState::HeliportLandmarkMode) ViewManager::Instance().UpdateView(View::HeliportView, what);
}

void ParkEntitySelectionView::SetCategory(CategoryEnum category, bool isEmpty) {
    // The lock lies in the three setters, so it holds for taps, Back and calls from outside alike.
    if (isForcedToBuildSpecificEntity) return;
    if (isEmpty) return LandmarkErrorUtils::DisplayInvalidMenuCategoryError(category);
    BuildMenuSelection& selection = Selection();
    // The same category counts as a change while a sub-category is open; UI_BackButton relies on
    // that to get back to the tabs.
    if (category == selection.category && selection.subCategory == SubCategoryEnum::None) return;
    TellLandmark(SelectionViewUIType::NotShowingCards);
    selection.category = category;
    selection.subCategory = {};
    selection.filter = {};
    Refresh();
}
void ParkEntitySelectionView::SetSubCategory(SubCategoryEnum subCategory, bool isEmpty) {
    if (isForcedToBuildSpecificEntity) return;
    if (isEmpty) return LandmarkErrorUtils::DisplayInvalidMenuSubCategoryError(subCategory);
    if (subCategory == Selection().subCategory) return;
    TellLandmark(SelectionViewUIType::ShowingCards);
    Selection().subCategory = subCategory;
    // Cleared so that ComputeDefaultFilter, run by Refresh, picks one from the new sub-category;
    // the old filter might not exist there.
    Selection().filter = {};
    Refresh();
}
void ParkEntitySelectionView::SetFilter(FilterEnum filter, bool isEmpty) {
    if (isForcedToBuildSpecificEntity) return;
    if (isEmpty) return LandmarkErrorUtils::DisplayInvalidMenuFilterError(filter);
    if (filter == Selection().filter) return;
    Selection().filter = filter;
    Refresh();
}
// Choosing the open category anew clears both lower levels, so Back goes from the cards to the
// sub-categories in one step and doesn't stop at the filters.
void ParkEntitySelectionView::UI_BackButton() { SetCategory(Selection().category, false); }
void ParkEntitySelectionView::OnBackButtonPressedCallBack() {
    Selection().subCategory == SubCategoryEnum::None ? UI_CancelButton() : UI_BackButton();
}

void ParkEntitySelectionView::UI_ToggleFilterUpgrade() {
    if (isForcedToBuildSpecificEntity) return;
    BuildMenuSelection& selection = Selection();
    selection.filterUpgrade = !selection.filterUpgrade;
    // Where there is nothing to upgrade, the first shelf opens that has something.
    if (selection.filterUpgrade && BuildMenuCards::GetRedBadgeCount(selection.category, selection.subCategory, selection.filter) == 0) {
        const auto shelves = GetRows([](const BuildMenuFilter& row) {
            return row.filter != FilterEnum::None && BuildMenuCards::GetRedBadgeCount(row.category, row.subCategory, row.filter) > 0;
        });
        // With no shelf to offer, the current one stays open and the upgrade filter stays on.
        if (!shelves.empty()) {
            // Set directly and all together: by way of the setters, each step would refresh the
            // menu and the upper ones would clear the levels below.
            selection.category = shelves.front().category;
            selection.subCategory = shelves.front().subCategory;
            selection.filter = shelves.front().filter;
        }
    }
    Refresh();
}

// ---- From outside

void ParkEntitySelectionView::UpdateView(const engine::Data& data) {
    const auto* const update = data.As<SelectionViewUpdate>();
    if (!update) return;
    switch (update->type) {
        case SelectionViewUpdateType::RefreshSelectionList:
            return Refresh();
        case SelectionViewUpdateType::RefreshSelectionListImmediate:
            return Refresh(true);
        case SelectionViewUpdateType::SetCategory:
            return SetCategory(update->category, update->isEmpty);
        case SelectionViewUpdateType::SetSubCategory:
            return SetSubCategory(update->subCategory, update->isEmpty);
        case SelectionViewUpdateType::SetFilter:
            return SetFilter(update->filter, update->isEmpty);
        case SelectionViewUpdateType::None:
            return;
    }
}

void ParkEntitySelectionView::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    if (const auto* const card = gameEvent.Need<TutorialRequest::BuildMenu_ForceBuildingSpecificEntity>(data)) ForceEntityToBuild(*card);
    if (gameEvent == TutorialRequest::BuildMenu_ClearForcedEntity) ForceEntityToBuild({});
    // The cards hear it after this.
    if (gameEvent == SeasonalEvent::SeasonUpdated) CoroutineRunner::RunAfterFrames(1, {&ParkEntitySelectionView::RefreshIfOpen});
}

// The card lies on its open shelf, and the tutorial points at it.
void ParkEntitySelectionView::ForceEntityToBuild(const std::string& card) {
    // An empty name lifts the lock. It leaves the selection alone, so the menu stays on the shelf
    // that is open.
    if (const auto offered = card.empty() ? nullptr : CardDatabase::GetCardByIdentificationName(card)) {
        BuildMenuSelection& selection = Selection();
        // Written directly, since the setters do nothing while an earlier card is still forced.
        selection.category = offered->category;
        selection.subCategory = offered->subCategory;
        selection.filter = offered->filter;
        // Without delay, so that the card is already in the list when ScrollToCard looks for it.
        Refresh(true);
    }
    isForcedToBuildSpecificEntity = !card.empty();
    BuildMenuCardUI::ForceEntityToBuild(card);
    BuildMenuCardUI* const shown = card.empty() ? nullptr : cards->ScrollToCard(card);
    cards->SetScrollable(!isForcedToBuildSpecificEntity);
    // The card list is switched off as a whole along with the tabs. The close button isn't among
    // these, and UI_CancelButton doesn't test the lock, so the menu can still be left.
    for (const engine::Component* const choice :
         std::initializer_list<const engine::Component*>{categories, subCategories, filters, backButton, upgradeFilter, cards})
        ButtonUtils::ShowOff(choice->Host(), isForcedToBuildSpecificEntity);
    if (!shown) return;
    // Must follow the loop, which has just switched off the panel that holds this card.
    ButtonUtils::ShowOff(shown->Host(), false);
    EventSystem::Dispatch<TutorialRequest::BuildMenu_SendCardUITransform>(shown->Rect());
}

}  // namespace Kelvane::Orvo
