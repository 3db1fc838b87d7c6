/*
 * Declares the loading view with its fixed times, what it is opened with, and the state that its
 * methods share. The screen parts are bare pointers that start as null and are listed for
 * reflection, so code that uses them must expect null. Progress comes in from outside, while the
 * tips run on a countdown of the view's own, which each step to another tip sets back.
 */
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/render/Picture.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/GameStatusEnum.h"
#include "game/Loading/LoadingScreenEnum.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
class Slider;
}  // namespace engine

namespace Kelvane::Orvo {

// Covers the game while a park loads: a picture of where the player goes, the progress, and tips to read meanwhile.
class InterstitialLoadingView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    static constexpr float MAX_OPACITY = 1, TIME_BETWEEN_TIPS_IN_SECONDS = 5, SEASONAL_IMAGE_FADE_IN_DURATION_IN_SECONDS = 0.5f;
    static constexpr float FADE_OUT_SECONDS = 0.5f;
    // RefreshPlayerId() writes this text and also recognises it as one to replace.
    static constexpr const char* PLAYER_ID_NOT_CONNECTED_YET = "not connected yet";
    struct OpeningParameters {
        GameStatusEnum gameStatus{};
        FilterEnum season{};  // None: no season
    };

    // Where one load follows another, the open one goes on, with the picture of the new place.
    static InterstitialLoadingView* Open(GameStatusEnum gameStatus, FilterEnum season);
    void SetLoadingIndicatorActive(bool active);
    void SetLoadingPercentage(float percentage);  // 0 to 1
    void UI_MoveNext() { MoveTip(1); }
    void UI_MovePrevious() { MoveTip(-1); }

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnCreated() override;
    void OnUpdate() override;

private:
    // Does nothing, so that the back button can't leave a load that still runs.
    void OnBackButtonPressedCallBack() override {}
    void SetBackground(const OpeningParameters& parameters);
    void UpdateBackground(FilterEnum season);
    std::shared_ptr<engine::Picture> GetBackgroundFromContext(FilterEnum season) const;
    void StartTips();
    void MoveTip(int step);
    void RefreshPlayerId();
    engine::Task<> FadeOut(ViewTransitionComplete onOutComplete);

    engine::Image* loadingScreenBackgroundImage = nullptr;
    engine::Image* loadingScreenBackgroundImageWithFadeIn = nullptr;
    engine::Label* tipMessage = nullptr;
    engine::Slider* loadingBar = nullptr;
    engine::Label* playerId = nullptr;
    engine::Label* playerIdLabel = nullptr;
    engine::SceneObject* arrows = nullptr;
    engine::SceneObject* loadingIndicator = nullptr;
    // The first three are listed for reflection; shown is the picture chosen last.
    std::shared_ptr<engine::Picture> defaultLoadingScreenSprite, waterParkLoadingScreenSprite, scenariosLoadingScreenSprite, shown;

    // Decides both the picture and the tips, so it must be set before either is chosen.
    LoadingScreenEnum loadingScreen = LoadingScreenEnum::None;
    // Translated texts, not keys, in the order that StartTips() shuffled them into.
    std::vector<std::string> shuffledTipsList;
    int currentTipIndex = 0;
    // In seconds. Below 0, OnUpdate() moves on to the next tip.
    float timeUntilNextTip = 0;
    // False until StartTips() has run; before that OnUpdate() counts no time.
    bool showRandomTips = false;
};

VIEW_ID(InterstitialLoadingView)

}  // namespace Kelvane::Orvo
