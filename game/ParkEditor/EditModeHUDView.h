#pragma once
#include <vector>

#include "engine/core/Vectors.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class BadgeCounter;
class GenericCategoryToggle;

// The buttons of the edit mode: what is shown, what a tap does, and the way out. Its stay is an EditMode, which outlives this screen.
class EditModeHUDView final : public BaseView {
public:
    REFLECTED;
    static constexpr engine::Color BLUE{0.15f, 0.33f, 0.59f, 1};  // of the land around the park meanwhile
    static engine::Color GetViewTintingColor() { return BLUE; }

    void UI_TapTypeButton(bool isOn);  // off: a tap puts a building into the box
    void UI_FilterButton(CardTypeEnum kind, bool isOn);
    void UI_BuildButton();
    void UI_TerraformButton();
    void UI_RemoveAllButton();
    void UI_QuitMode();  // with a question when the box is not empty

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // the box has changed

private:
    void OnBackButtonPressedCallBack() override;
    void RemoveAll();

    engine::SceneObject* hudElements = nullptr;
    GenericCategoryToggle* tapTypeToggle = nullptr;
    GenericCategoryToggle* coastersFilterToggle = nullptr;
    GenericCategoryToggle* flatRidesFilterToggle = nullptr;
    GenericCategoryToggle* decorationsFilterToggle = nullptr;
    GenericCategoryToggle* utilitiesFilterToggle = nullptr;
    GenericCategoryToggle* shopsFilterToggle = nullptr;
    GenericCategoryToggle* restosFilterToggle = nullptr;
    engine::Button* terraformingButton = nullptr;
    engine::Button* buildButton = nullptr;
    engine::Button* removeAllButton = nullptr;
    engine::Button* exitButton = nullptr;
    engine::Label* infoText = nullptr;
    BadgeCounter* mainRedBadge = nullptr;
};

VIEW_ID(EditModeHUDView)

}  // namespace Kelvane::Orvo
