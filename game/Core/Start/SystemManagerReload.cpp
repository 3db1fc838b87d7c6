// The one way to load the whole game again, from a park, from the map and from between them. It asks nobody: what the screens show is the
// player's already.
#include "engine/core/Clock.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/Manager.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/Park/BigParkConverter.h"
#include "game/Park/ParkManager.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/SaveManager/SaveManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr float SECONDS_TO_READ = 5;

engine::PerRun<bool> hasLoaded;
const bool loaded = StartUp::Add(StartUpMoment::AllStepsDone, 99, [](SystemManager&) { hasLoaded = true; });

// Hears that the player was away for long, or has played elsewhere meanwhile.
class LongAbsence final : public engine::Object, public Manager<LongAbsence>, public IEventObserver {
public:
    LongAbsence() { EventSystem::Register<GameStateEvent>(this); }
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override {
        if (gameEvent == GameStateEvent::ShouldReloadPark) SystemManager::Instance()->ReloadGame();
        // The first start loads everything anyway, and a park that is being converted is saved in steps.
        if (gameEvent == GameStateEvent::ReloadParkRequested && *hasLoaded && !welcome.IsRunning() && BigParkConverter::CanReloadPark())
            welcome = engine::StartTask(WelcomeBack(Reason(gameEvent.Need<GameStateEvent::ReloadParkRequested>(data))));
    }
    void End() { welcome.Stop(); }

private:
    static std::string Reason(const std::string* key) {
        return key ? Localized(*key) : engine::Format(Localized("popup_reload_game"), TimeManager::GetForceReloadDeltaTimeInMinutes());
    }
    // The dialog has no button, and nothing opens on top of it.
    engine::Task<> WelcomeBack(std::string reason) {
        if (ParkEditor* const editor = ParkEditor::Instance()) editor->StopEditing();
        ModalPanelsManager::Instance()->LeavePark();
        const auto dialog = engine::Make<GameDialog>();
        dialog->title = Localized("popup_reload_game_title");
        dialog->message = reason;
        dialog->closeButtonEnabled = false;
        dialog->Show(View::ForceReloadView, true);
        {
            const LoadingOverlay overlay;
            co_await engine::RealSeconds(SECONDS_TO_READ);
        }
        SystemManager::Instance()->ReloadGame();
    }

    engine::TaskHandle welcome;
};
const bool made = StartUp::Add(StartUpMoment::Construction, 30, [](SystemManager&) { LongAbsence::Create(); });

}  // namespace

void SystemManager::ReloadGame() {
    LongAbsence::Instance()->End();
    ModalPanelsManager::Instance()->LeavePark();
    ParkHubManager::Leave();
    ParkManager::CleanCurrentPark(
        {this, [this] {
             SaveManager::Instance()->WriteQueue();  // while all still may
             EventSystem::Dispatch<GameStateEvent::ParkLoading>(nullptr, {this, &SystemManager::ReloadGameToParkHub});
         }});
}

void SystemManager::ReloadGameToParkHub() {
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "ReloadGameToParkHub");
    StartUp::Run(StartUpMoment::Reload, *this);
    SaveManager& saves = *SaveManager::Instance();
    saves.PreventSaves(true);  // they are allowed, as at the first start
    saves.WriteQueue();
    EndLifetime(Lifetime::Login);
    BeginLifetime(Lifetime::Login);
    saves.Stop();
    StartLoading(*hasLoaded ? StartUp::MakeShortenedGraph(*this) : StartUp::MakeGraph(*this));
}

}  // namespace Kelvane::Orvo
