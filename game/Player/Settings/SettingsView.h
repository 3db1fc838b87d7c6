#pragma once
#include <cstdint>
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Image;
class Label;
class Slider;
}  // namespace engine

namespace Kelvane::Orvo {

class CategoryButton;

// The pages of the settings, in the order of their tabs.
enum class SettingsTab : int32_t { General, Tech, Languages, Notifications, CoasterCam };

// What the player sets on this device, and all that concerns their account: who they are, help, the subscription, the credits, and the way
// out. Every choice is a SettingButton and every network a SignInPanel, which look after themselves; so this only turns the pages.
class SettingsView final : public BaseView, public IEventObserver {
public:
    REFLECTED;
    void UI_ChangeName();
    void UI_CopyPlayerId() { CopyPlayerId(); }
    void UI_Help();
    void UI_RestorePurchases();
    void UI_ShowSubscription();  // its terms, and how it ends
    void UI_ChangeAdConsent();
    void UI_ShowPrivacy();
    void UI_ShowTerms();
    void UI_ShowCredits();
    void UI_DeleteAccount();
    void UI_OpenDebugPanel();
    void UI_CloseView() { Close(); }

    static void CopyPlayerId();  // and says so
    using BaseView::TransitionIn;
    void TransitionIn() override;  // on the first page
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // PlayerNicknameChanged

private:
    void OnBackButtonPressedCallBack() override;  // out of the credits, or of the view
    void SelectTab(SettingsTab tab);              // while it is locked, says from which level on it is there
    void ShowPlayer();
    void SetCameraSensitivity(float value);

    std::vector<engine::Ref<CategoryButton>> tabs;
    std::vector<engine::Ref<engine::SceneObject>> pages;
    engine::SceneObject* credits = nullptr;  // over the pages

    // ---- General
    engine::Label *playerName = nullptr, *playerId = nullptr, *version = nullptr;
    engine::Image* playerPicture = nullptr;       // by which others know them
    engine::SceneObject* subscription = nullptr;  // what only subscribers see
    engine::Button* adConsentButton = nullptr;    // where players may change their mind
    engine::Button* deleteAccountButton = nullptr;
    engine::Button* debugPanelButton = nullptr;  // in versions that no player gets
    // ---- The coasters' camera
    engine::Slider* cameraSensitivity = nullptr;
    engine::Label* cameraSensitivityText = nullptr;  // in percent of the middle
};

VIEW_ID(SettingsView)

}  // namespace Kelvane::Orvo
