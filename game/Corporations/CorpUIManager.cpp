#include "game/Corporations/CorpUIManager.h"

#include "game/Core/Events/EventSystem.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/Mall/CorpMallView.h"
#include "game/Corporations/Views/ChooseNewCEOView.h"
#include "game/Corporations/Views/CorpApplicationPendingView.h"
#include "game/Corporations/Views/CorpCreateOrJoinDialogView.h"
#include "game/Corporations/Views/CorpSearchView.h"
#include "game/Corporations/Views/ViewCorpInvitesView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/PeepView.h"
#include "game/L10N/Localization.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

void Uncover() { ViewManager::Instance().RemoveView(View::OverlayLoadingView); }

void OnRefused(CorpRefusal why) {
    Uncover();
    CorpRefusals::Show(why);
}

void Close(std::initializer_list<int32_t> views) {
    for (const int32_t view : views) ModalPanelsManager::Instance()->CloseDisplay(view);
}

void OnInvitations(const std::vector<CorporationPointer>& invitations) {
    if (!invitations.empty()) ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::ViewCorpInvitesView});
}

void OnApplications(const std::vector<GroupApplicationData>& applications) {
    Uncover();
    if (!applications.empty()) return CorpApplicationPendingView::Show(applications.front());
    CorpUIManager::CreateOrJoinCorp();
    CorpMembership::GetInvitations({{CorporationManager::Instance(), &OnInvitations}, {}});
}

void OnLoaded(const CorporationPointer& own, CorpTab tab) {
    CorporationManager* const corporations = CorporationManager::Instance();
    if (!own) return CorpMembership::GetOwnApplications({{corporations, &OnApplications}, {corporations, &OnRefused}});
    Uncover();
    ViewCorpView::Show({own->groupId, tab});
}

}  // namespace

void CorpUIManager::OpenCorp(CorpTab tab) {
    ViewManager& views = ViewManager::Instance();
    views.RemoveView(View::InfoPanel);
    views.RemoveView(View::PeepView);
    if (!CorporationManager::AreCorporationsUnlocked()) return CorpRefusals::Show(CorpRefusal::LevelTooLow);
    views.AddOrUpdateView(View::OverlayLoadingView, {});
    CorporationManager* const corporations = CorporationManager::Instance();
    const auto loaded = [tab](const CorporationPointer& own) { OnLoaded(own, tab); };
    CorpMembership::LoadOwn({{corporations, loaded}, {corporations, &OnRefused}});
}

void CorpUIManager::OpenCorpMall() { ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpMallView}); }

void CorpUIManager::CreateOrJoinCorp() {
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::CorpCreateOrJoinDialogView});
}

void CorpUIManager::OnJoined(CorpMembership::Joined how) {
    const bool isMember = how == CorpMembership::Joined::AsMember;
    Close({View::ViewCorpView, View::CorpSearchView, View::ViewCorpInvitesView, View::CorpCreateOrJoinDialogView});
    GameWarningMessageView::ShowGameWarningLocalizedMessage(
        isMember ? "view__clan__message__invite_accepted" : "view__clan__tooltip__application_pending", GameWarningMessageType::Normal);
    if (isMember) EventSystem::Dispatch<TutorialEvent::Tutorial>("PlayerJoinedACorp");
}

void CorpUIManager::OnLeft(const std::string& corporationName) {
    Close({View::ViewCorpView, View::ChooseNewCEOView});
    GameWarningMessageView::ShowGameWarningMessage(
        Localization::Instance()->GetFormatted("view__clan__message__left_corp", corporationName), GameWarningMessageType::Normal);
    CreateOrJoinCorp();
}

}  // namespace Kelvane::Orvo
