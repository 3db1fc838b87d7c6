// The steps of the loading graph that belong to no subsystem.
#include "engine/resources/Assets.h"
#include "game/Core/Device/DeviceSystem.h"
#include "game/Core/Start/ConnectionManager.h"
#include "game/Core/Start/LoadingManager.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/ITimeShifter.h"
#include "game/Core/Time/TimeManager.h"
#include "game/GameDatabase/Settings.h"
#include "game/L10N/Localization.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/Loading/SplashView.h"
#include "game/SaveManager/SaveManager.h"
#include "game/SaveManager/SessionSaveData.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {
namespace {

using Next = engine::Callback<>;
using Progress = engine::Callback<float>;

// The full progress is reported before next, since next hands over to whatever follows this step.
void Complete(const Next& next, const Progress& onProgress) {
    onProgress(1);
    next();
}

// The splash has its time, then the loading screen covers the game until a scene stands.
engine::Task<> WaitForSplashAndCheckInternetConnection(SystemManager* system, Next next, Progress onProgress) {
    // The values mark the stages of this step: 0.1 while the splash is shown, 0.5 from then until
    // the connection stands, 1 from Complete.
    onProgress(0.1f);
    while (ViewManager::Instance().IsActiveView(View::SplashView)) co_await engine::NextFrame();
    onProgress(0.5f);
    const auto session = SessionSaveData::LoadSaveData();
    // A first choice, made before the save manager has started, so that the loading screen below
    // has a place to show. It is settled again in InitializeGameDatabaseDependentSystems.
    system->StartAt(session ? session->LastLoginLocation : GameStatusEnum::MainPark);
    InterstitialLoadingView::Open(system->CurrentGameStatus(), FilterEnum::None);
    if (system->HasSufficientMemoryQuitIfNot()) co_return;
    auto connection = ConnectionManager::ObtainInternetConnectionOrClose("error_no_internet_connection");
    // next is called only after this wait, so the steps that depend on this one don't begin
    // without its outcome.
    co_await connection;
    Complete(next, onProgress);
}
// The constant exists for its initializer, which enters the step while the program's statics are
// set up. Both callbacks are moved into the task, because the lambda returns long before the task
// is done.
const bool connection = StartUp::SetStep(LoadingStepId::CheckInternetConnection, [](SystemManager& system, Next next, Progress onProgress) {
    engine::StartTask(WaitForSplashAndCheckInternetConnection(&system, std::move(next), std::move(onProgress)));
});

engine::Task<> WaitAMoment(Next next, Progress onProgress) {
    // The wait is of zero seconds, whatever the step's id says.
    co_await engine::RealSeconds(0);
    Complete(next, onProgress);
}
const bool moment = StartUp::SetStep(LoadingStepId::WaitForAFewSeconds, [](SystemManager&, Next next, Progress onProgress) {
    engine::StartTask(WaitAMoment(std::move(next), std::move(onProgress)));
});

const bool session = StartUp::SetStep(LoadingStepId::SetupSession, [](SystemManager& system, Next next, Progress onProgress) {
    // The device system must be owned before the next line, which reaches it through Instance().
    DeviceSystem::Own(engine::Make<AndroidSystem>());
    // Captures by copy, since the answer may come after this lambda has returned and its
    // parameters are gone.
    DeviceSystem::Instance()->Initialize({&system, [=] { Complete(next, onProgress); }});
});

// The clock closes the game itself when the backend's time can't be had.
engine::Task<> WaitForClock(Next next, Progress onProgress) {
    // Initialize only sets the clock going; the loop then looks once a frame until it is online,
    // and has no time limit of its own.
    TimeManager::Instance().Initialize(ITimeShifter::Instance());
    while (!TimeManager::Instance().IsOnline()) co_await engine::NextFrame();
    Complete(next, onProgress);
}
const bool clock = StartUp::SetStep(LoadingStepId::TimeManagerConnect, [](SystemManager&, Next next, Progress onProgress) {
    engine::StartTask(WaitForClock(std::move(next), std::move(onProgress)));
});

const bool saves = StartUp::SetStep(LoadingStepId::StartSaveManager, [](SystemManager& system, Next next, Progress onProgress) {
    // The player's settings decide where the saves come from, so they have to be readable before
    // this step runs.
    const bool shouldUseLocalSaves = Settings::Instance()->GetUserSettingsData().ShouldUseLocalSaves();
    SaveManager::Instance()->Start(shouldUseLocalSaves, {&system, [=] { Complete(next, onProgress); }});
});

// With the saves at hand the place counts that the player was in last; a corporation's challenge is not gone on with.
const bool place = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 4, [](SystemManager& system) {
    // Loaded anew rather than taken from the first step, because the session may have changed
    // since the saves were started.
    const auto session = SessionSaveData::LoadSaveData();
    const GameStatusEnum last = session ? session->LastLoginLocation : GameStatusEnum::MainPark;
    // LoadAppropriateParkScene has the same rule for challenges; whoever changes one has to change
    // the other.
    system.SetCurrentGameStatus(last == GameStatusEnum::CorpChallenge ? GameStatusEnum::MainPark : last);
});

}  // namespace
}  // namespace Kelvane::Orvo
