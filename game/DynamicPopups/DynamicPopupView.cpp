/*
 * Fills the pop-up screen from the row that the request names and reports the player's answer.
 * UpdateView keeps the name and the callback of the request, because the buttons need them later.
 * Closing and accepting both go through Leave, which closes the screen and then tells by
 * OnViewClosed whether the next pop-up may follow.
 */
#include "game/DynamicPopups/DynamicPopupView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/HUD/MainHUDViewTypes.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(DynamicPopupView, title, background, topBar, sideBar, subtitleBar, bottomBar, brisella, topText, sideText, subtitleText, bottomText,
        closeButton, bottomButton)
REFLECT_BASE(DynamicPopupView, BaseView)
REFLECT_OPERATIONS(DynamicPopupView, UI_CloseButton, UI_Accept)

static void SetBar(engine::SceneObject* bar, engine::Label* label, bool isShown, const std::string& key) {
    SetShown(bar, isShown);
    // The flag alone decides whether the bar shows. An empty key hides nothing: the label keeps
    // the text it has.
    if (!key.empty()) SetText(label, Localized(key));
}

void DynamicPopupView::UpdateView(const engine::Data& data) {
    const auto* const request = data.Need<DynamicPopupSystem::Request>();
    const DynamicPopupSystem* const popups = DynamicPopupSystem::Instance();
    const DynamicPopupInfo* const info = request && popups ? popups->GetPopupInfo(request->popupName) : nullptr;
    if (!info) return;
    popupName = request->popupName;
    onAccepted = request->onAccepted;
    const auto& rows = popups->DynamicPopupDataList();
    // The title stands in the row that says when the pop-up comes, not in its info. The first row
    // of that name counts, and without a title there the label stays as it is.
    const auto row = std::ranges::find(rows, popupName, &DynamicPopupData::popupName);
    if (row != rows.end() && !row->title.empty()) SetText(title, Localized(row->title));
    if (background) background->SetPicture(info->GetSprite());
    SetBar(topBar, topText, info->showTopBar, info->textTopLocLine);
    SetBar(sideBar, sideText, info->showSideBar, info->textSideLocLine);
    SetBar(subtitleBar, subtitleText, info->showSubtitleBar, info->textSubtitleBarLocLine);
    SetBar(bottomBar, bottomText, info->showBottomBar, info->textBottomLocLine);
    SetShown(brisella, info->shouldBrisellaAppear);
    SetShown(closeButton, info->shouldCloseButtonAppear);
    if (bottomButton) SetText(bottomButton->Host().GetBelow<engine::Label>(), Localized(info->textButtonActionLocLine));
}

void DynamicPopupView::CloseView() {
    DynamicPopupSystem::ReportAnswer(popupName, false);
    Leave(true);
}

void DynamicPopupView::UI_Accept() {
    DynamicPopupSystem::ReportAnswer(popupName, true);
    const DynamicPopupInfo* const info =
        DynamicPopupSystem::HasInstance() ? DynamicPopupSystem::Instance()->GetPopupInfo(popupName) : nullptr;
    // Settled before Leave, which has to pass it on: with a link the event carries false and the
    // next pop-up waits, without one it carries true.
    const bool leadsOn = info && HasLink(info->buttonAction);
    Leave(!leadsOn);
    onAccepted();
    if (leadsOn) Follow(*info);
}

void DynamicPopupView::Leave(bool showsNextPopup) {
    if (ModalPanelsManager* const popups = ModalPanelsManager::Instance())
        popups->CloseDisplay(View::DynamicPopupView);
    else
        Close();
    EventSystem::Dispatch<DynamicPopupEvent::OnViewClosed>(showsNextPopup);
}

}  // namespace Kelvane::Orvo
