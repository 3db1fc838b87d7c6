#include "game/Player/Settings/SettingsView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/CategoryButton.h"

namespace Kelvane::Orvo {

REFLECT(SettingsView, tabs, pages, credits, playerName, playerId, version, subscription, adConsentButton, deleteAccountButton,
        debugPanelButton, cameraSensitivity, cameraSensitivityText)
REFLECT_BASE(SettingsView, BaseView)
REFLECT_OPERATIONS(SettingsView, UI_ChangeName, UI_CopyPlayerId, UI_Help, UI_RestorePurchases, UI_ShowSubscription, UI_ChangeAdConsent,
                   UI_ShowPrivacy, UI_ShowTerms, UI_ShowCredits, UI_DeleteAccount, UI_OpenDebugPanel, UI_CloseView)

void SettingsView::UI_ChangeName() { NOT_BUILT_YET(""); }
void SettingsView::UI_CopyPlayerId() { NOT_BUILT_YET(""); }
void SettingsView::UI_Help() { NOT_BUILT_YET(""); }
void SettingsView::UI_RestorePurchases() { NOT_BUILT_YET(""); }
void SettingsView::UI_ShowSubscription() { NOT_BUILT_YET(""); }
void SettingsView::UI_ChangeAdConsent() { NOT_BUILT_YET(""); }
void SettingsView::UI_ShowPrivacy() { NOT_BUILT_YET(""); }
void SettingsView::UI_ShowTerms() { NOT_BUILT_YET(""); }
void SettingsView::UI_ShowCredits() { NOT_BUILT_YET(""); }
void SettingsView::UI_DeleteAccount() { NOT_BUILT_YET(""); }
void SettingsView::UI_OpenDebugPanel() { NOT_BUILT_YET(""); }
void SettingsView::TransitionIn() { NOT_BUILT_YET(""); }
void SettingsView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void SettingsView::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void SettingsView::OnBackButtonPressedCallBack() { NOT_BUILT_YET(""); }
void SettingsView::SelectTab(SettingsTab) { NOT_BUILT_YET(""); }
void SettingsView::ShowPlayer() { NOT_BUILT_YET(""); }
void SettingsView::SetCameraSensitivity(float) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
