#pragma once
#include <memory>

#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/GameDialog.h"

namespace engine {
class Image;
class Label;
class Scrollbar;
class Toggle;
}  // namespace engine

namespace Kelvane::Orvo {

// The general dialog: shows a GameDialog and calls its callbacks, each at most once. A template may lack any of its elements.
class GameDialogView : public BaseView {
public:
    REFLECTED;
    static constexpr float MESSAGE_HEIGHT = 445;  // without an accept button below it

    GameDialogView() : GameDialogView(View::GameDialogView) {}
    bool IsCheckboxToggleOn() const { return dialog && dialog->checkboxEnabled && isCheckboxToggleOn; }

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;

protected:
    explicit GameDialogView(int32_t viewId) : viewId(viewId) {}
    void OnBackButtonPressedAction() override;
    void OnBackButtonPressedCallBack() override;
    virtual void AcceptDialog();
    virtual void CloseDialog();
    void ToggleCheckMark(bool isOn);

    std::shared_ptr<GameDialog> dialog;

private:
    void ShowTexts();
    void ShowPrice();
    void ShowButtons();
    engine::Task<> ScrollToTop();

    engine::Label* title = nullptr;
    engine::Label* message = nullptr;
    engine::Label* cost = nullptr;
    engine::Button* closeButton = nullptr;
    engine::Button* acceptButton = nullptr;
    engine::SceneObject* buttonIconsGroup = nullptr;
    engine::Image* ticket = nullptr;
    engine::Image* heart = nullptr;
    engine::Image* coin = nullptr;
    engine::Scrollbar* scrollbar = nullptr;
    engine::SceneObject* checkboxGroup = nullptr;
    engine::Toggle* checkbox = nullptr;
    engine::Image* checkMarkImage = nullptr;
    int32_t viewId;
    bool isCheckboxToggleOn = false;
};

// The same dialog under another name, so that it can stand above the first.
class GameOverDialogView final : public GameDialogView {
public:
    REFLECTED;
    GameOverDialogView() : GameDialogView(View::GameOverDialogView) {}
};

}  // namespace Kelvane::Orvo
