/*
 * Builds the game's managers in a fixed order and leads from there to the first scene. The
 * constructor sets up events, saves and game data; InitializeAsync adds managers that need this
 * data and starts the loading graph, whose completion starts FinishLoading, where the way to the
 * scene begins. At each stage StartUp::Run lets the subsystems do their own part. The destructor
 * ends the lifetimes that the constructor began.
 */
#include "game/Core/Start/SystemManager.h"

#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/core/PerRun.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/ApplicationStateMonitor.h"
#include "game/Core/Start/ConnectionManager.h"
#include "game/Core/Start/DeepLinkManager.h"
#include "game/Core/Start/LoadingManager.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Time/TimeManager.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/GameDatabase/EngagementParameterOverrideSystem.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizedFonts.h"
#include "game/Loading/LoadingBar.h"
#include "game/SaveManager/BackupManager.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Shop/QuelmIAPManagerTypes.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ModalPanelRegister.h"
#include "game/ViewManager/ModalPanelsManager.h"

namespace Kelvane::Orvo {
namespace {

engine::PerRun<engine::Ref<SystemManager>> instance;

std::vector<EventSystem::EventTypeAndShortenedName> AccessibleEvents() {
    std::vector<EventSystem::EventTypeAndShortenedName> events;
    for (const char* name : SystemManager::DESIGN_ACCESSIBLE_EVENTS) {
        const EventType type = engine::FindEnum(name);
        // A name without an enumeration is logged and left out, so the other events can still be
        // used.
        if (type)
            events.push_back({type, name});
        else
            DebugTools::LogError(std::string("There is no event enumeration ") + name);
    }
    return events;
}

}  // namespace

// clang-format off
const std::array<const char*, 40> SystemManager::DESIGN_ACCESSIBLE_EVENTS{
    "AchievementEvents", "AnimationStatus", "ApplicationStateEvent", "CameraEvent", "CampaignBoostEvents", "CardInventoryEvent",
    "CoasterBuildingEvent", "ConversionValuesEvents", "CorporationEvent", "DynamicPopupEvent", "GameEngagement", "GameplayEvent",
    "GameStateEvent", "InfluenceSystemEvent", "LandmarksEvents", "LevelUpViewEvent", "LoadingEvents", "LocalizationEvent",
    "MailboxEvent", "MiniGameEventEvent", "MiniGamesEvents", "MiniGamesUIEvent", "NatureEvents", "NotificationEvent",
    "ObjectiveEnum", "ParkEditorEvent", "ParkEntitySelectionViewEvent", "ParkExpertsEventsEnum", "ParkSwitchingEvents",
    "PictureFrameUnlockEvents", "SeasonalEvent", "SeasonalMiniGameEvent", "SeasonalViewEvent",
    "TerraformEditorEvent", "TutorialEvent", "TutorialRequest", "TutorialRewardEvent", "UIEvent", "WebStoreEvent", "WalletEvents"};
// clang-format on

engine::Found<SystemManager> SystemManager::Instance() { return instance->Get(); }

// The instance is set first, so that whatever the calls below lead to can already ask for it.
SystemManager::SystemManager() {
    *instance = this;
    // Both lifetimes begin before the first Create, since a manager can't join one that is marked
    // as ended.
    BeginLifetime(Lifetime::Run);
    BeginLifetime(Lifetime::Login);
    EventSystem::Create(AccessibleEvents());
    DeepLinkManager::Create();
    engine::Files& files = engine::Engine::Get().GetHost().DataFiles();
    // The backup and social managers are arguments, so both are made before the SaveManager. C++
    // leaves open which of the two comes first, so neither may count on the other.
    SaveManager::Create(files, BackupManager::Create(files, "BackupFolder"), SocialPlatformsManager::Create(),
                        engine::Callback<>{this, &SystemManager::ShowRestartDialog}, "SaveFolder", "FriendSaveFolder", "fb");
    ScenarioManager::Create();
    ModalPanelsManager::Create();
    BuildProviders();
    // Has to follow BuildProviders, because the works of this moment may ask for game data.
    StartUp::Run(StartUpMoment::Construction, *this);
    EventSystem::Register<TutorialRewardEvent, WebStoreEvent>(this);
    // Whatever way the game ends or goes to the background, what waits to be saved is written first.
    engine::Engine::Get().closing.Add({this, [] { SaveManager::Instance()->WriteQueue(); }});
    engine::Engine::Get().farewell = [] { return SaveManager::UploadBeforeTheEnd(); };
}

SystemManager::~SystemManager() {
    if (Instance()) return;  // a new run has begun already
    // The player's managers go first, while those of the whole run are still there for them.
    EndLifetime(Lifetime::Login);
    EndLifetime(Lifetime::Run);
}

// The end of loading is told through the callback in StartLoading, so a caller can't take the
// scene as chosen when this returns.
void SystemManager::InitializeAsync(const ModalPanelRegister& panels, std::shared_ptr<LocalizedFonts> fonts) {
    Localization::Create(embeddedProvider, staticGameDataProvider, EngagementParameterOverrideSystem::Instance(), std::move(fonts))
        ->Initialize();
    AnalyticsWrapper::Create(staticGameDataProvider);
    ApplicationStateMonitor::Initialize({&ConnectionManager::Initialize},
                                        {this,
                                         [] {
                                             ConnectionManager::Shutdown();
                                             SaveManager::Instance()->WriteQueue();
                                         }},
                                        {});
    ModalPanelsManager::Instance()->Initialize(GameDataProvider(), panels.GetAssociations());
    SaveManager::Instance()->Initialize();
    // The managers made above are there for these works, but no step of the loading graph has run
    // yet.
    StartUp::Run(StartUpMoment::Initialization, *this);
    InitializeDiagnosticHandler();

    TimeManager::Create();
    StartLoading(StartUp::MakeGraph(*this));
}

void SystemManager::StartLoading(std::shared_ptr<LoadingManager> graph) {
    LoadingBar::StartProgress();
    // Kept in the member so that the graph lives on after this call; the one from an earlier
    // loading is released here.
    loadingManager = std::move(graph);
    // FinishLoading is a coroutine, so it is started as a task instead of being called like a
    // plain function.
    loadingManager->Start({this, [this] { engine::StartTask(FinishLoading()); }},
                          {this, [](float progress) { LoadingBar::Progress(LoadingBarStep::SystemManagerInit, progress); }});
}

engine::Task<> SystemManager::FinishLoading() {
    // First of all, so that whatever these works make is there before the deep links start and a
    // scene is chosen.
    StartUp::Run(StartUpMoment::AllStepsDone, *this);
    LoadingBar::SetStepAsComplete(LoadingBarStep::SystemManagerInit);
    DeepLinkManager::Instance()->Start();
    EventSystem::Dispatch<LoadingEvents::SetQuality>();
    co_await engine::NextFrame();
    // After a visit the friend's saves are deleted before the next scene is chosen.
    if (IsBackFromVisiting()) SaveManager::Instance()->DeleteFriendSaves();
    LoadAppropriateParkScene();
}

}  // namespace Kelvane::Orvo
