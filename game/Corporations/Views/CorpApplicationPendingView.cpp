/*
 * Shows an applicant how many hours their application still has, and lets them withdraw it. Show
 * sends the application along as the view's data; UpdateView keeps it, hides the content and loads
 * the corporation, and Describe writes the text and reveals the content once the answer is there.
 * Withdrawing closes this screen and goes on to the choice between founding and joining.
 */
#include "game/Corporations/Views/CorpApplicationPendingView.h"

#include <cmath>

#include "engine/core/Numbers.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/Time/TimeUtils.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpApplicationPendingView, panelContent, txtProcessingRequest, cancelButton)
REFLECT_BASE(CorpApplicationPendingView, CorpView)
REFLECT_OPERATIONS(CorpApplicationPendingView, UI_CancelRequest)

void CorpApplicationPendingView::Show(const GroupApplicationData& application) {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpApplicationPendingView, .viewParameters = application});
}

void CorpApplicationPendingView::UpdateView(const engine::Data& data) {
    application = data.Or(GroupApplicationData());
    SetShown(panelContent, false);
    CorpMembership::Load(application.groupID, Ask<const CorporationPointer&>({this, &CorpApplicationPendingView::Describe}));
}

void CorpApplicationPendingView::Describe(const CorporationPointer& corporation) {
    // The lapse is negated so that time still to come is positive; without a value it counts as
    // zero. A started hour counts as a whole one and a past expiry gives 0: 1.2 hours left show as
    // 2, -3 as 0.
    const engine::TimeSpan left = -TimeUtils::GetTimeLapse(application.expirationTime).value_or(engine::TimeSpan());
    const auto hours = engine::ToInteger<int32_t>(std::ceil(std::max(0.0, left.TotalHours())));
    SetText(txtProcessingRequest, Localization::Instance()->GetFormatted("view__clan__pending", corporation->data.CorpName, hours));
    SetShown(panelContent, true);
}

void CorpApplicationPendingView::UI_CancelRequest() {
    const auto cancelled = [this] {
        Tell("view__clan__message__request_cancelled");
        UI_CloseView();
        CorpUIManager::CreateOrJoinCorp();
    };
    CorpMembership::CancelApplication(application.groupID, Ask({this, cancelled}));
}

}  // namespace Kelvane::Orvo
