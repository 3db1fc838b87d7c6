#pragma once
#include <memory>
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/ParkEditor/ColorSelectionHUDViewTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Picture;
class ScrollView;
}  // namespace engine

namespace Kelvane::Orvo {

class BuildMenuCardUI;
class CategoryButton;
class ColorPartButton;
class ParkEntity;
struct BaseCardData;

// What opens the colour selection, or tells it that the entity has other parts now.
struct ColorSelectionViewCommandObject {
    ColorSelectionViewCommand type{};
    engine::Ref<ParkEntity> parkEntity;
};

// Gives a placed entity other colours by colour cards, part by part, or dresses it in a skin. Each choice is seen at once; the park is
// saved when the screen closes.
class ColorSelectionHUDView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    static void Open(ParkEntity& parkEntity);  // one that stands in the park

    void UI_CancelButton();
    void UI_SelectColorPart(EntityColorParts part);
    void UI_SelectFilter(int32_t value);  // a part of a coaster, or for other entities a CustomizationMode
    // The entity's own card gives its own colour or look back.
    void SelectColorCard(const std::shared_ptr<BaseCardData>& card);
    void SelectSkinCard(const std::shared_ptr<BaseCardData>& card);

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // a ColorSelectionViewCommandObject
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnBackButtonPressedCallBack() override;
    void Customize(ParkEntity& parkEntity);
    void BuildCards();
    BuildMenuCardUI& AddCard(const std::shared_ptr<BaseCardData>& card);
    void BuildTabs();
    void ShowTabs();
    void LookAtPart() const;  // of a coaster
    void ShowParts();
    void ShowCards();
    void MarkChosenCard();
    void PauseTrains(bool isPaused);

    std::vector<ColorPartButton*> categoryButtons;  // main, secondary, detail
    std::vector<CategoryButton*> categoryFilters;   // a coaster's parts, or colours and skins
    std::shared_ptr<engine::Picture> defaultFeedbackSprite, customFeedbackSprite;
    engine::SceneObject* parts = nullptr;
    engine::ScrollView* scrollList = nullptr;
    BuildMenuCardUI* cardTemplate = nullptr;
    BuildMenuCardUI* defaultDataButton = nullptr;

    engine::Ref<ParkEntity> currentParkEntity;
    std::vector<BuildMenuCardUI*> colorCards, skinCards;
    EntityColorParts currentSelectedPart = EntityColorParts::Main;
    CoasterColorPartFilters currentFilter = CoasterColorPartFilters::None;
    CustomizationMode currentCustomizationMode = CustomizationMode::Color;
    bool shouldSendEvent = false;
};

VIEW_ID(ColorVariationSelectionHUDView)

}  // namespace Kelvane::Orvo
