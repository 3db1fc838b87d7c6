/*
 * Lets the player repaint an entity of the park or give it a skin. Open asks for the view and
 * hands over the entity, UpdateView receives it, and Customize builds the cards and then the tabs.
 * Tabs set currentFilter for a coaster and currentCustomizationMode for anything else; ShowTabs,
 * ShowCards, ShowParts and MarkChosenCard then draw from these two and currentSelectedPart. A
 * chosen card is applied to the entity at once and a save requested, so closing the screen has
 * nothing left to confirm. TransitionOut ends the colour mode and lets the trains run again.
 */
#include "game/ParkEditor/ColorSelectionHUDView.h"

#include <algorithm>

#include "engine/render/Picture.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/CoasterBuilder/Editor/CoasterEditorCamera.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/ColorCustomizableComponent.h"
#include "game/L10N/Localization.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/FireworkEmitters.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/EntitySelection.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/ColorPartButton.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

REFLECT(Kelvane::Orvo::ColorSelectionHUDView, categoryButtons, categoryFilters, defaultFeedbackSprite, customFeedbackSprite, parts,
        scrollList, cardTemplate, defaultDataButton)
REFLECT_BASE(Kelvane::Orvo::ColorSelectionHUDView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ColorSelectionHUDView, UI_CancelButton)

namespace Kelvane::Orvo {
namespace {

// The place of a name is also the number that UI_SelectFilter casts to CoasterColorPartFilters or
// CustomizationMode, so the order has to follow those enums.
constexpr const char* COASTER_TABS[] = {"enum__card_type__track_modifier", "enum__card_type__train", "enum__card_type__station"};
constexpr const char* MODE_TABS[] = {"enum__card_type__color", "enum__card_type__skin"};
constexpr const char* PARTS[] = {"enum__color_part__Main", "enum__color_part__Secondairy", "enum__color_part__Detail"};
// Needs as many names as PARTS, whose length alone bounds the loop in ShowParts.
constexpr const char* TRACK_PARTS[] = {"enum__color_part__Spine", "enum__color_part__Rails", "enum__color_part__Support"};

bool IsCoaster(const ParkEntity& entity) { return entity.HasBrick(CoasterBrick::TYPE); }
FireworkEmitters* FireworksOf(const ParkEntity* entity) {
    const ParkEntityComponent* const looks = entity ? entity->GetComponent() : nullptr;
    return looks ? looks->Fireworks() : nullptr;
}

}  // namespace

void ColorSelectionHUDView::Open(ParkEntity& parkEntity) {
    // LookAtPart focuses whatever is selected and not currentParkEntity, so the selection has to
    // be this entity before the view is built.
    ParkEditor::Instance()->Selection().SetCurrentParkEntity(parkEntity);
    EventSystem::Dispatch<GameStateEvent::ColorVariationState>();
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {.viewID = View::ColorVariationSelectionHUDView,
         .viewParameters = ColorSelectionViewCommandObject{ColorSelectionViewCommand::InitializeView, &parkEntity}});
}

// ---- Opening and closing

void ColorSelectionHUDView::TransitionIn() {
    // The index of a button is the part it stands for, and i is caught by value since the tap
    // comes long after the loop.
    for (size_t i = 0; i < categoryButtons.size(); ++i)
        InitButton(categoryButtons[i]->Host().Get<engine::Button>(),
                   {this, [this, i] { UI_SelectColorPart(static_cast<EntityColorParts>(i)); }});
    for (size_t i = 0; i < categoryFilters.size(); ++i)
        categoryFilters[i]->SetOnSelectCategory({this, [this, i] { UI_SelectFilter(static_cast<int32_t>(i)); }});
    if (cardTemplate) cardTemplate->Host().SetActive(false);
    EventSystem::Register<UIEvent>(this);
    BaseView::TransitionIn();
}

void ColorSelectionHUDView::UpdateView(const engine::Data& data) {
    const auto* const command = data.As<ColorSelectionViewCommandObject>();
    if (!command || !command->parkEntity) return;
    if (command->type == ColorSelectionViewCommand::InitializeView) return Customize(*command->parkEntity);
    // Other commands concern the view only if they name the entity being painted. The tabs then
    // start over from their first choice, while the cards stay as built.
    if (command->parkEntity.Get() == currentParkEntity.Get()) BuildTabs();
}

// Some may have come from the shop above. All stay in their places.
void ColorSelectionHUDView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent != UIEvent::OpenPackEnded || !currentParkEntity) return;
    for (const auto* const list : {&colorCards, &skinCards})
        for (BuildMenuCardUI* const card : *list) card->UpdateCard();
    MarkChosenCard();
}

void ColorSelectionHUDView::Customize(ParkEntity& parkEntity) {
    currentParkEntity = &parkEntity;
    parkEntity.StopHighlightAnimation();
    parkEntity.StartColorVariationMode();
    if (defaultDataButton) defaultDataButton->InitializeDefaultColor(parkEntity, currentFilter);
    // The cards come first: BuildTabs offers the skin tab only if skinCards has any, and goes on
    // to show and mark the cards of both lists.
    BuildCards();
    BuildTabs();
    PauseTrains(true);
}

void ColorSelectionHUDView::OnBackButtonPressedCallBack() {
    if (!ViewManager::Instance().IsOverlayOpen()) UI_CancelButton();  // else it closes what lies above
}
void ColorSelectionHUDView::UI_CancelButton() {
    // SelectColorCard sets the flag. The number sent is that of colours owned in the whole
    // catalogue, not of those on this entity.
    if (shouldSendEvent && currentParkEntity)
        AnalyticsWrapper::SendEvent(
            "colorCustomization",
            {{"customizationBuilding", currentParkEntity->card->identificationName},
             {"customizationColors", static_cast<int32_t>(std::ranges::count_if(CardDatabase::Catalogue().colorDatabase,
                                                                                [](const auto& card) { return card->IsCardOwned(); }))}});
    Close();
    if (ParkEditor::HasInstance()) ParkEditor::Instance()->ReturnToPark();
}

void ColorSelectionHUDView::TransitionOut(ViewTransitionComplete onOutComplete) {
    EventSystem::UnregisterFromAll(this);
    // The entity may have been disposed of while the screen was open. PauseTrains reads it without
    // a test and so has to stay inside this one.
    if (currentParkEntity && !currentParkEntity->IsDisposed()) {
        currentParkEntity->ExitColorVariationMode();
        PauseTrains(false);
    }
    EventSystem::Dispatch<GameStateEvent::QuitColorVariationState>();
    BaseView::TransitionOut(std::move(onOutComplete));
}

// They stop for the look, and the first one stays to be seen.
void ColorSelectionHUDView::PauseTrains(bool isPaused) {
    // Null for whatever is no coaster. One that is not open or not connected to the entrance is
    // left alone too.
    auto* const coaster = currentParkEntity->GetBrick<CoasterBrick>();
    if (coaster && currentParkEntity->IsOpen() && currentParkEntity->ConnectedToEntrance()) coaster->SetTrainPaused(isPaused, isPaused);
}

// ---- Cards: first the player's own, then those within reach

BuildMenuCardUI& ColorSelectionHUDView::AddCard(const std::shared_ptr<BaseCardData>& card) {
    // The copy goes under the same parent as the template, which was switched off in TransitionIn.
    // colorCards and skinCards keep plain pointers, and BuildCards destroys the widgets behind
    // them.
    engine::SceneObject& copy = engine::SceneObject::Copy(cardTemplate->Host(), cardTemplate->Host().Parent());
    copy.SetActive(true);
    BuildMenuCardUI& widget = *copy.Get<BuildMenuCardUI>();
    widget.Initialize(card);
    return widget;
}

void ColorSelectionHUDView::BuildCards() {
    for (const auto* const list : {&colorCards, &skinCards})
        for (BuildMenuCardUI* const card : *list) card->Host().Destroy();
    colorCards.clear();
    skinCards.clear();
    if (!cardTemplate) return;

    CardList<ColorData> colors;
    const SeasonalManager* const seasons = SeasonalManager::Instance();
    // A seasonal colour that is not owned appears only in its own season; an owned one stays in
    // the list all year.
    for (const auto& card : CardDatabase::Catalogue().colorDatabase)
        if (card->IsCardOwned() || card->seasonal == FilterEnum::None || (seasons && seasons->CurrentSeason() == card->seasonal))
            colors.push_back(card);
    // Owned cards get 0, those the player's level allows 1, the rest 2. At level 10 an owned card
    // for level 12 gets 0, an unowned one for level 8 gets 1 and one for level 12 gets 2. The sort
    // is stable, so the order of the catalogue holds within a group.
    std::ranges::stable_sort(colors, {}, [](const auto& card) {
        return card->IsCardOwned() ? 0 : card->levelUnlock <= Account::GetPlayerLevel() ? 1 : 2;
    });
    for (const auto& card : colors) {
        colorCards.push_back(&AddCard(card));
        colorCards.back()->SetClickCallback({this, &ColorSelectionHUDView::SelectColorCard});
    }

    CardList<SkinData> owned, unlocked, locked;
    // Leaving here keeps skinCards empty, and with it BuildTabs hides the skin tab.
    if (!SystemManager::IsPlayingMainPark() || !CardDatabase::TryGetSkinCardsByStateForEntity(*currentParkEntity, owned, unlocked, locked))
        return;
    for (const auto* const list : {&owned, &unlocked, &locked})
        for (const auto& card : *list) {
            skinCards.push_back(&AddCard(card));
            skinCards.back()->SetClickCallback({this, &ColorSelectionHUDView::SelectSkinCard});
        }
}

void ColorSelectionHUDView::ShowCards() {
    const bool isColor = currentCustomizationMode == CustomizationMode::Color;
    for (BuildMenuCardUI* const card : colorCards) card->Host().SetActive(isColor);
    for (BuildMenuCardUI* const card : skinCards) card->Host().SetActive(!isColor);
    SetShown(parts, isColor);
    if (!defaultDataButton) return;
    // One button serves both modes, so its callback is exchanged along with its icon.
    if (isColor) {
        defaultDataButton->SetClickCallback({this, &ColorSelectionHUDView::SelectColorCard});
        defaultDataButton->RefreshDefaultColorIcon(*currentParkEntity, currentFilter);
    } else {
        defaultDataButton->SetClickCallback({this, &ColorSelectionHUDView::SelectSkinCard});
        defaultDataButton->RefreshDefaultSkinIcon(*currentParkEntity);
    }
}

// The one that the entity wears where the player looks.
void ColorSelectionHUDView::MarkChosenCard() {
    const auto mark = [](const auto& cards, const auto& isChosen) {
        // Stops at the first match and answers whether there was one, which decides at the end if
        // the default button gets the mark.
        const auto found = std::ranges::find_if(cards, [&](const BuildMenuCardUI* card) { return isChosen(*card->Entity()); });
        if (found != cards.end()) (*found)->SetGreenCheckmarkVisibility();
        return found != cards.end();
    };
    const auto part = static_cast<size_t>(currentSelectedPart);
    bool isCard = false;
    if (currentCustomizationMode == CustomizationMode::Skin) {
        isCard =
            mark(skinCards, [&](const BaseCardData& card) { return card.identificationName == currentParkEntity->GetAppliedSkin().id; });
    } else if (const FireworkEmitters* const sparks = FireworksOf(currentParkEntity.Get())) {
        // Fireworks may have fewer colours than there are parts; such a part gets no mark, not
        // even on the default button.
        if (part >= sparks->CustomParticlesColors().size()) return;
        const engine::Color color = sparks->CustomParticlesColors()[part];
        // Here the colour itself is compared and not an id. The default is ruled out first: a card
        // of the very same colour would otherwise take the mark from the default button.
        isCard = color != sparks->CustomParticlesDefaultsColors()[part] &&
                 mark(colorCards, [&](const BaseCardData& card) { return static_cast<const ColorData&>(card).GetCardColor() == color; });
    } else if (const ParkEntityComponent* const looks = currentParkEntity->GetComponent()) {
        const std::string id = looks->Colors().GetCustomColorId(currentSelectedPart, currentFilter);
        isCard = mark(colorCards, [&](const BaseCardData& card) { return card.identificationName == id; });
    }
    if (!isCard && defaultDataButton) defaultDataButton->SetGreenCheckmarkVisibility();
}

// ---- Tabs and parts

void ColorSelectionHUDView::BuildTabs() {
    const ParkEntity& entity = *currentParkEntity;
    if (IsCoaster(entity)) {
        currentFilter = entity.IsOpen() ? CoasterColorPartFilters::Track : CoasterColorPartFilters::Station;
        // In the order of COASTER_TABS. An open coaster without a link to the entrance gets track
        // and station but no train; one that is not open gets the station alone.
        const bool isThere[] = {entity.IsOpen(), entity.IsOpen() && entity.ConnectedToEntrance(), true};
        for (size_t i = 0; i < categoryFilters.size() && i < std::size(isThere); ++i) {
            SetShown(categoryFilters[i], isThere[i]);
            categoryFilters[i]->SetName(Localized(COASTER_TABS[i]));
        }
    } else {
        currentFilter = CoasterColorPartFilters::None;
        currentCustomizationMode = CustomizationMode::Color;
        for (size_t i = 0; i < categoryFilters.size(); ++i) {
            // Tab 0 is colour and tab 1 skin; a third button serves coasters only and is hidden
            // here.
            SetShown(categoryFilters[i], i == 0 || (i == 1 && !skinCards.empty()));
            if (i < std::size(MODE_TABS)) categoryFilters[i]->SetName(Localized(MODE_TABS[i]));
        }
    }
    ShowTabs();
}

void ColorSelectionHUDView::ShowTabs() {
    const auto chosen = IsCoaster(*currentParkEntity) ? static_cast<size_t>(currentFilter) : static_cast<size_t>(currentCustomizationMode);
    for (size_t i = 0; i < categoryFilters.size(); ++i) categoryFilters[i]->Refresh(i == chosen, false);
    if (IsCoaster(*currentParkEntity)) LookAtPart();
    // Has to precede the three calls below, as ShowParts and MarkChosenCard read it. Each change
    // of tab therefore starts at the main part.
    currentSelectedPart = EntityColorParts::Main;
    ShowCards();
    ShowParts();
    MarkChosenCard();
}

// The track leads far away from its station.
void ColorSelectionHUDView::LookAtPart() const {
    constexpr float COVERED_BY_CARDS = 0.4f;
    if (currentFilter == CoasterColorPartFilters::Track)
        CoasterEditorCamera::ShowWhole(*currentParkEntity, COVERED_BY_CARDS);
    else
        ParkEditor::Instance()->Selection().FocusSelectedEntityInColorMode();
}

void ColorSelectionHUDView::ShowParts() {
    const FireworkEmitters* const sparks = FireworksOf(currentParkEntity.Get());
    const ParkEntityComponent* const looks = currentParkEntity->GetComponent();
    const auto& titles = currentFilter == CoasterColorPartFilters::Track ? TRACK_PARTS : PARTS;
    for (size_t i = 0; i < categoryButtons.size() && i < std::size(PARTS); ++i) {
        const auto part = static_cast<EntityColorParts>(i);
        ColorPartButton& button = *categoryButtons[i];
        button.SetColorPartInformation(titles[i], part, nullptr);
        button.Refresh(part == currentSelectedPart, false);
        // A part beyond the colours of the fireworks falls through to the ordinary colours of the
        // entity.
        if (sparks && i < sparks->CustomParticlesColors().size())
            button.SetColorFeedback(customFeedbackSprite, sparks->CustomParticlesColors()[i]);
        else if (looks)
            button.SetColorFeedback(looks->Colors().IsDefaultColor(part, currentFilter) ? defaultFeedbackSprite : customFeedbackSprite,
                                    looks->Colors().GetCustomColor(part, currentFilter));
    }
}

void ColorSelectionHUDView::UI_SelectFilter(int32_t value) {
    if (!currentParkEntity) return;
    const bool isCoaster = IsCoaster(*currentParkEntity);
    // The colour tutorial keeps the player on the colour cards; coasters have no skin tab, so the
    // same number there means the train and passes.
    if (!isCoaster && static_cast<CustomizationMode>(value) == CustomizationMode::Skin && TutorialManager::IsInColorTutorialSequence())
        return;
    // A tap on the open tab must not reach ShowTabs, which would throw the chosen part back to
    // Main.
    if (value == (isCoaster ? static_cast<int32_t>(currentFilter) : static_cast<int32_t>(currentCustomizationMode))) return;
    if (isCoaster)
        currentFilter = static_cast<CoasterColorPartFilters>(value);
    else
        currentCustomizationMode = static_cast<CustomizationMode>(value);
    ShowTabs();
}
void ColorSelectionHUDView::UI_SelectColorPart(EntityColorParts part) {
    if (!currentParkEntity || part == currentSelectedPart) return;
    SoundManager::Play(&SoundBank::TabSelect);
    currentSelectedPart = part;
    // The cards are the same for all parts, so only the feedback on the buttons and the mark move.
    ShowParts();
    MarkChosenCard();
}

// ---- A choice

void ColorSelectionHUDView::SelectColorCard(const std::shared_ptr<BaseCardData>& card) {
    const ParkEntityComponent* const looks = currentParkEntity ? currentParkEntity->GetComponent() : nullptr;
    if (!looks) return;
    // Null for anything but a colour card, which from here on means back to the default.
    const auto* const color = dynamic_cast<const ColorData*>(card.get());
    const auto part = static_cast<size_t>(currentSelectedPart);
    if (FireworkEmitters* const sparks = looks->Fireworks()) {
        if (part >= sparks->CustomParticlesDefaultsColors().size()) return;
        sparks->SetCustomParticlesColors(color ? color->GetCardColor() : sparks->CustomParticlesDefaultsColors()[part], part);
        sparks->SaveCustomProp();
    } else {
        ColorCustomizableComponent& colors = looks->Colors();
        const std::string id = color ? color->identificationName : std::string();
        // Compared before the new id is set below, so that choosing the colour already worn does
        // not count for the objective.
        if (colors.GetCustomColorId(currentSelectedPart, currentFilter) != id)
            EventSystem::Dispatch<ObjectiveEnum::Color>(std::to_string(currentParkEntity->UniqueId()));
        colors.SetCustomColorId(currentSelectedPart, currentFilter, id);
        shouldSendEvent |= color != nullptr;
    }
    Park::Instance()->RequestSave();  // now: the game may end before this screen closes
    ShowParts();
    TutorialManager::FinishStepWaitingFor("WaitChangeColor");
}

void ColorSelectionHUDView::SelectSkinCard(const std::shared_ptr<BaseCardData>& card) {
    if (!currentParkEntity) return;
    // A card of any other type means taking the skin off. It is read without a null test, so the
    // caller has to hand one over.
    if (card->cardType == CardTypeEnum::Skin)
        currentParkEntity->ApplySkinWithDefaultColors({card->identificationName, card->theme, card->seasonal});
    else
        currentParkEntity->RemoveSkin();
    Park::Instance()->RequestSave();
}

}  // namespace Kelvane::Orvo
