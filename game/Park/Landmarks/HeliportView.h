/*
 * Declares the heliport's screen, a view that also observes events. The UI_ methods are its
 * buttons' operations, and the pointers are its widgets in three groups, of which
 * InitializeHeliport shows one at a time.
 */
#pragma once
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Label;
class RectTransform;
}  // namespace engine

namespace Kelvane::Orvo {

class BuildMenuCardUI;

// The heliport's screen: the rules, from which the build menu leads to an order, then the flight, then the cards to be claimed.
class HeliportView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

    void UI_ChooseCard();
    void UI_SpeedUp();
    void UI_ClaimCard();
    void UI_CloseButton();

private:
    // The back button does the same as the close button, so the normal game state is restored
    // either way.
    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }
    void InitializeHeliport();
    engine::Task<> ShowTimeLeft();

    // Shown while an order can be made, and hidden as long as the build menu is in its place.
    engine::RectTransform* rulesBackgroundTransform = nullptr;
    engine::Label *commonCardAmount = nullptr, *commonCost = nullptr;
    engine::Label *rareCardAmount = nullptr, *rareCost = nullptr;
    engine::Label *epicCardAmount = nullptr, *epicCost = nullptr;
    engine::Label* ruleDetails = nullptr;

    // Shown during a flight.
    engine::SceneObject* inProgressCardGroup = nullptr;
    engine::Button *speedUpButton = nullptr, *closeButton = nullptr;
    engine::Label *titleText = nullptr, *timeLeftText = nullptr, *timerText = nullptr, *detailText = nullptr, *speedCostText = nullptr,
                  *speedLabelText = nullptr;
    BuildMenuCardUI* cardButton = nullptr;

    // Shown once the helicopter is back, until the cards are claimed.
    engine::SceneObject* claimCardGroup = nullptr;
    engine::Label *titleClaimText = nullptr, *claimButtonText = nullptr;
    BuildMenuCardUI* cardClaimData = nullptr;

    // The countdown of ShowTimeLeft. It runs only during a flight, at most once, and is stopped
    // when the screen goes.
    engine::TaskHandle timer;
};

VIEW_ID(HeliportView)

}  // namespace Kelvane::Orvo
