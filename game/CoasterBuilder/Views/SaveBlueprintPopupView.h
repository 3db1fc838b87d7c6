#pragma once
#include <cstdint>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
class ScrollView;
}  // namespace engine

namespace Kelvane::Orvo {

class CoasterRecipeElement;
class ParkEntity;
struct BaseCardData;
struct CoasterSaveData;

// One of the two designs that the pop-up compares.
class BlueprintDesignUI final : public engine::Component {
public:
    REFLECTED;
    void Show(const CoasterSaveData& record, const BaseCardData& coaster);

private:
    void ShowRecipe(const CoasterSaveData& record);

    engine::Label* excitementValue = nullptr;
    engine::Label* excitementRating = nullptr;
    engine::Label* intensityValue = nullptr;
    engine::Label* intensityRating = nullptr;
    engine::Label* nauseaValue = nullptr;
    engine::Label* nauseaRating = nullptr;
    engine::Label* coasterTypeText = nullptr;
    engine::Image* coasterTypeIcon = nullptr;
    engine::Label* creationTime = nullptr;          // not for the present design
    CoasterRecipeElement* recipeElement = nullptr;  // one for each card built into it
    engine::ScrollView* categoryScroll = nullptr;
};

// Keeps a coaster's design in a blueprint slot. Where that holds one already, it asks first whether this shall take its place.
class SaveBlueprintPopupView final : public BaseView {
public:
    REFLECTED;
    struct BlueprintSavingInfo {
        engine::Ref<ParkEntity> coasterEntity;
        int32_t blueprintSlot = 0;
        bool operator==(const BlueprintSavingInfo&) const = default;
    };

    static void SaveOrAsk(const BlueprintSavingInfo& info);

    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;
    void UI_SaveCurrentDesign();
    void UI_CloseButtonTapped();

private:
    void OnBackButtonPressedCallBack() override { UI_CloseButtonTapped(); }

    BlueprintDesignUI* currentDesign = nullptr;
    BlueprintDesignUI* savedDesign = nullptr;

    BlueprintSavingInfo info;
};

VIEW_ID(SaveBlueprintPopupView)

}  // namespace Kelvane::Orvo
