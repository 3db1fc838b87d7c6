#pragma once
#include <cstdint>
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/ViewManager/BaseView.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

class CategoryButton;
class SpinWheelPanel;

// The casino's screen: a tab for each wheel, of which there is one now.
class CasinoView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // the number of a tab
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void UI_CloseCasinoView() { Close(); }
    void ShowHelpPanel();

private:
    void OnBackButtonPressedCallBack() override { UI_CloseCasinoView(); }
    void SelectTab(int32_t tabIndex);

    engine::SceneObject* tabsContainer = nullptr;
    std::vector<CategoryButton*> categoryButtons;  // one for each panel
    std::vector<SpinWheelPanel*> panels;
    engine::Button* helpButton = nullptr;
    int32_t selectedTab = -1;
};

}  // namespace Kelvane::Orvo
