#pragma once
#include <cstdint>
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/ParkEditor/HudSlide.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
class RectTransform;
}  // namespace engine

namespace Kelvane::Orvo {

class FenceMenu;
class GenericCategoryToggle;
class TerraformFenceButton;
struct PaintedPaths;

// The tools with which the player paints paths, fences and grass. It makes room while a finger paints.
class TerraformToolSelectionView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    enum class TerraformTools : int32_t { Path, Fence, Grass, Camera };

    static bool CanBeClosed();
    static void SetCanBeClosed(bool canBeClosed);  // the tutorial keeps it open for its lessons

    void UI_ToolPressed(TerraformTools tool);  // a second press opens the menu of its types, or closes it
    void UI_PathTypeSelected(TerraformFenceButton& button);
    void UI_FenceTypeSelected(TerraformFenceButton& button);
    void UI_CancelButton();

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnBackButtonPressedCallBack() override;
    void SelectTool(TerraformTools tool);
    void ShowTypes();
    void ShowWaterParkTools();
    void CloseMenus();
    void ShowPathCount(const PaintedPaths& more);  // than guests know of
    engine::Task<> ShowToggles();

    GenericCategoryToggle* paintPathToggle = nullptr;
    GenericCategoryToggle* fenceToggle = nullptr;
    GenericCategoryToggle* paintGrassToggle = nullptr;
    GenericCategoryToggle* cameraToggle = nullptr;
    std::vector<GenericCategoryToggle*> toggles;  // in the order in which they appear
    FenceMenu* pathMenu = nullptr;
    FenceMenu* fenceMenu = nullptr;
    engine::SceneObject* limit = nullptr;
    engine::Label* placingPathLimitationText = nullptr;  // of a scenario that allows only so many
    engine::Image* lockImage = nullptr;                  // fences come with a level
    engine::Button* closeButton = nullptr;
    engine::RectTransform* hudElementsTransform = nullptr;

    TerraformTools currentSelectedTool = TerraformTools::Path;
    int32_t pathLimitation = -1;
    bool isShowingChoice = false;  // toggles that the code switches are no presses
    HudSlide slide;
};

VIEW_ID(TerraformToolSelectionHUDView)

}  // namespace Kelvane::Orvo
