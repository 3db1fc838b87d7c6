/*
 * Fills the row of mini-game panels and keeps it in step with the cards the player gains and with
 * the weekly event. TransitionIn builds the panels, draws the event and registers for UI events;
 * TransitionOut ends that registration. A press goes through OnPressed, where the state of the
 * ride decides between playing and the way to what is missing. The teddy bears come in two steps:
 * ShowEvent shows zero and asks the leaderboard, and the answer shows the real count.
 */
#include "game/MiniGames/MiniGamesSelectionView.h"

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHudInfoBar.h"
#include "game/MiniGames/Event/MiniGameEventLeaderboardView.h"
#include "game/MiniGames/Event/MiniGameEventManager.h"
#include "game/MiniGames/MiniGamePanel.h"
#include "game/MiniGames/MiniGamesSelectionViewTypes.h"
#include "game/Player/Wallet.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/HelpPanel.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(MiniGamesSelectionView, coinBar, ticketBar, miniGames, eventPromotion, eventTimer, teddyCount)
REFLECT_BASE(MiniGamesSelectionView, BaseView)
REFLECT_OPERATIONS(MiniGamesSelectionView, UI_OpenLeaderboard, UI_ShowHelp, UI_CloseView)

void MiniGamesSelectionView::TransitionIn() {
    BaseView::TransitionIn();
    // Without the list the subscriptions below are skipped too, so ShowEvent, which needs the
    // list, isn't reached from here.
    if (!miniGames) return;
    const auto panels = miniGames->Resize<MiniGamePanel>(MiniGamesManager::GAMES.size());
    for (size_t i = 0; i < panels.size(); ++i) {
        panels[i]->Show(MiniGamesManager::GAMES[i]);
        panels[i]->onPressed = {this, &MiniGamesSelectionView::OnPressed};
    }
    if (MiniGameEventManager* const event = MiniGameEventManager::Instance())
        event->onChanged.Add({this, &MiniGamesSelectionView::ShowEvent});
    // Draws the present state at once instead of waiting for the next change.
    ShowEvent();
    EventSystem::Register<UIEvent>(this);
}

// A ride's card may have come from the shop above.
void MiniGamesSelectionView::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent != UIEvent::OpenPackEnded || !miniGames) return;
    for (MiniGamePanel* const panel : miniGames->Rows<MiniGamePanel>()) panel->Show(panel->Game());
}

// Data that isn't a MiniGameTypeEnum changes nothing; the view then opens without drawing the eye
// to a panel.
void MiniGamesSelectionView::UpdateView(const engine::Data& data) {
    const auto* const wanted = data.As<MiniGameTypeEnum>();
    if (!wanted || !miniGames) return;
    for (const MiniGamePanel* const panel : miniGames->Rows<MiniGamePanel>())
        if (panel->Game() == *wanted) engine::PunchScale(panel->Host(), engine::Vector3(0.08f), 0.6f, 3);
}

void MiniGamesSelectionView::TransitionOut(ViewTransitionComplete onOutComplete) {
    EventSystem::UnregisterFromAll(this);
    EventSystem::Dispatch<MiniGamesUIEvent::ArcadePalaceClosed>();
    BaseView::TransitionOut(std::move(onOutComplete));
}

void MiniGamesSelectionView::OnPressed(MiniGamePanel& panel) {
    const MiniGameTypeEnum game = panel.Game();
    const auto ride = MiniGamesManager::GetRide(game);
    switch (MiniGamesManager::GetRideState(game)) {
        case MiniGamesManager::RideState::NotOwned:
            return Wallet::GotoShopForCard(ride);
        case MiniGamesManager::RideState::InBox:
        case MiniGamesManager::RideState::NotPlaced:
            return ParkEntityInfoView::Show(
                {.cardData = CardDatabase::GetCardByIdentificationName(ride->identificationName), .allowUpgrade = true});
        case MiniGamesManager::RideState::NotConnected:
            Close();
            return EventSystem::Dispatch<UIEvent::ItemsLocatorPressed>(ride->identificationName);
        // Both Ready and Locked arrive here. TryPlay refuses a ride that isn't ready and tells the
        // player why, so the screen stays open then, as it does when the money is short.
        default:
            if (MiniGamesManager::Instance()->TryPlay(game)) Close();
    }
}

void MiniGamesSelectionView::ShowEvent() {
    const MiniGameEventManager* const event = MiniGameEventManager::Instance();
    const bool isOpen = event && event->HasAnActiveEvent();
    SetShown(eventPromotion, isOpen);
    // Clears the count of an earlier event, and stands until the leaderboard answers. Without an
    // open event it stays at zero.
    ShowTeddyBears(0);
    if (!isOpen) return;
    if (eventTimer) eventTimer->CountTo(event->GetEnd());
    const auto told = [this](const Leaderboard& around) {
        // A player who isn't among the entries has no score there yet, which counts as zero.
        const LeaderboardEntry* const own = around.Find(SocialPlatformsManager::GetPlayerPlayfabId());
        ShowTeddyBears(own ? own->score : 0);
    };
    event->AskAroundPlayer(MiniGameEventManager::Week::Current, {{this, told}, {}});
}

// Expects miniGames to be set, which TransitionIn has checked before it first calls ShowEvent.
// Each panel gets the same count; the flag before it tells whether its game is a featured one.
void MiniGamesSelectionView::ShowTeddyBears(int32_t count) {
    const MiniGameEventManager* const event = MiniGameEventManager::Instance();
    SetText(teddyCount, std::to_string(count));
    for (MiniGamePanel* const panel : miniGames->Rows<MiniGamePanel>())
        panel->ShowEvent(event && event->IsMiniGameSelected(panel->Game()), count);
}

void MiniGamesSelectionView::UI_OpenLeaderboard() {
    Close();
    MiniGameEventLeaderboardView::Open();  // which leads back here
}
void MiniGamesSelectionView::UI_ShowHelp() {
    HelpPanel::ShowHelpPanel(HelpPanel::InitHelpPanel<MiniGamesHelpPanelInfo>(SystemManager::Instance()->GameDataProvider(), nullptr,
                                                                              View::MinigamesSelectionView));
}
void MiniGamesSelectionView::UI_CloseView() { Close(); }

}  // namespace Kelvane::Orvo
