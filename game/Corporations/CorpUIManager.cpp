/*
 * Leads the player to the corporation screens and clears away those that joining or leaving has
 * outdated. OpenCorp checks the level and starts the task LoadAndShow, which loads the player's
 * corporation behind a loading overlay and ends in one of three ways: the corporation's page, what
 * there is for a player without one, or a message with the reason for a failure. OnJoined and
 * OnLeft close views first and then tell the player what has happened. Nothing is kept here
 * between calls; the state lies with the managers and views.
 */
#include "game/Corporations/CorpUIManager.h"

#include <optional>

#include "game/Core/Events/EventSystem.h"
#include "game/Corporations/CorpQuestions.h"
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

void Close(std::initializer_list<int32_t> views) {
    for (const int32_t view : views) ModalPanelsManager::Instance()->CloseDisplay(view);
}

void OnInvitations(const std::vector<CorporationPointer>& invitations) {
    if (!invitations.empty()) ViewCorpInvitesView::Show(invitations);
}

// Only the first application is shown, however many there are. Without one, the dialog opens at
// once while the invitations are still being asked for; OnInvitations shows them when they arrive,
// and an empty list leaves the dialog alone.
void ShowApplications(const std::vector<GroupApplicationData>& applications) {
    if (!applications.empty()) return CorpApplicationPendingView::Show(applications.front());
    CorpUIManager::CreateOrJoinCorp();
    CorpMembership::GetInvitations({{CorporationManager::Instance(), &OnInvitations}, {}});
}

engine::Task<> LoadAndShow(CorporationManager&, CorpTab tab) {
    std::optional<LoadingOverlay> overlay(std::in_place);
    const Question<CorporationPointer> own([](auto done, auto failed) { CorpMembership::LoadOwn({done, failed}); });
    co_await own;
    // Success with a null pointer means that the player is in no corporation; a failed question
    // must not be taken for that.
    if (own.HasSucceeded() && !own.SuccessResult()) {
        const Question<std::vector<GroupApplicationData>> applications([](auto done, auto failed) {
            CorpMembership::GetOwnApplications({done, failed});
        });
        co_await applications;
        overlay.reset();
        if (!applications.HasSucceeded()) co_return CorpRefusals::Show(WhyFailed(applications));
        co_return ShowApplications(applications.SuccessResult());
    }
    // The overlay goes before anything else is shown. Past the next line the answer holds a
    // corporation, as the null case has returned above, so it can be dereferenced.
    overlay.reset();
    if (!own.HasSucceeded()) co_return CorpRefusals::Show(WhyFailed(own));
    ViewCorpView::Show({own.SuccessResult()->groupId, tab});
}

}  // namespace

void CorpUIManager::OpenCorp(CorpTab tab) {
    ViewManager& views = ViewManager::Instance();
    views.CloseIfOpen(View::InfoPanel);
    views.CloseIfOpen(View::PeepView);
    if (!CorporationManager::AreCorporationsUnlocked()) return CorpRefusals::Show(CorpRefusal::LevelTooLow);
    engine::StartTask(LoadAndShow(*CorporationManager::Instance(), tab));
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
