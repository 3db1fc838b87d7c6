#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "game/DynamicPopups/DynamicPopupTypes.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

struct DynamicPopupInfo;

// The general pop-up of the game data: a picture with up to four texts, and a button that leads somewhere. It opens with a
// DynamicPopupSystem::Request.
class DynamicPopupView final : public BaseView {
public:
    REFLECTED;
    void UpdateView(const engine::Data& data) override;
    void UI_CloseButton() { CloseView(); }
    void UI_Accept();  // closes it, calls who had asked for it, then goes where the button leads
    void CloseView();

protected:
    void OnBackButtonPressedCallBack() override { CloseView(); }

private:
    void Leave(bool showsNextPopup);
    // ---- Where its button leads: DynamicPopupLinks.cpp
    static bool HasLink(ButtonLinkEnum link);
    static void Follow(const DynamicPopupInfo& popup);

    engine::Label* title = nullptr;
    engine::Image* background = nullptr;
    engine::SceneObject *topBar = nullptr, *sideBar = nullptr, *subtitleBar = nullptr, *bottomBar = nullptr, *brisella = nullptr;
    engine::Label *topText = nullptr, *sideText = nullptr, *subtitleText = nullptr, *bottomText = nullptr;
    engine::Button *closeButton = nullptr, *bottomButton = nullptr;

    std::string popupName;
    engine::Callback<> onAccepted;
};

VIEW_ID(DynamicPopupView)

}  // namespace Kelvane::Orvo
