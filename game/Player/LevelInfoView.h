#pragma once
#include <cstdint>
#include <memory>

#include "game/Core/Events/IEventObserver.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Image;
class Label;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class LevelContent;

// A player level with all that it brings. It opens with the next one; what is still to come is grey.
class LevelInfoView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    static void AddAppropriateViewBasedOnPlayerLevel();  // prestige levels have a page of their own

    void RefreshDisplay();

    void UI_InfoButton();  // what the next prestige levels bring
    void UI_EditPlayerName();
    void UI_CloseView() { Close(); }

    using BaseView::TransitionIn;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void UpdateView(const engine::Data& data) override;  // the level
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void ShowExperience();

    engine::Label *playerNameLabel = nullptr, *xpLabel = nullptr, *totalXPLabel = nullptr, *levelRightLabel = nullptr;
    engine::Image *xpBar = nullptr, *levelStarRightIcon = nullptr, *levelStarRightLockIcon = nullptr;
    std::shared_ptr<engine::Picture> iconStar, iconVIP;
    engine::Button *buttonEditNickname = nullptr, *infoButton = nullptr;
    LevelContent* centerContent = nullptr;

    int32_t displayedLevel = 1;
};

VIEW_ID(LevelView)
VIEW_ID(LevelViewPrestige)

}  // namespace Kelvane::Orvo
