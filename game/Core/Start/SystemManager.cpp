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
        if (type)
            events.push_back({type, name});
        else
            DebugTools::LogError(std::string("There is no event enumeration ") + name);
    }
    return events;
}

}  // namespace

// clang-format off
const std::array<const char*, 41> SystemManager::DESIGN_ACCESSIBLE_EVENTS{
    "AchievementEvents", "AnimationStatus", "ApplicationStateEvent", "CameraEvent", "CampaignBoostEvents", "CardInventoryEvent",
    "CoasterBuildingEvent", "ConversionValuesEvents", "CorporationEvent", "DynamicPopupEvent", "GameEngagement", "GameplayEvent",
    "GameStateEvent", "InfluenceSystemEvent", "LandmarksEvents", "LevelUpViewEvent", "LoadingEvents", "LocalizationEvent",
    "MailboxEvent", "MiniGameEventEvent", "MiniGamesEvents", "MiniGamesUIEvent", "NatureEvents", "NotificationEvent",
    "ObjectiveEnum", "ParkEditorEvent", "ParkEntitySelectionViewEvent", "ParkExpertsEventsEnum", "ParkSwitchingEvents",
    "PictureFrameUnlockEvents", "SeasonalEvent", "SeasonalMiniGameEvent", "SeasonalViewEvent", "SocialEvent",
    "TerraformEditorEvent", "TutorialEvent", "TutorialRequest", "TutorialRewardEvent", "UIEvent", "WebStoreEvent", "WalletEvents"};
// clang-format on

SystemManager* SystemManager::Instance() { return instance->Get(); }

SystemManager::SystemManager() {
    *instance = this;
    eventSystem = EventSystem::Create(AccessibleEvents());
    deepLinkManager = engine::Make<DeepLinkManager>();
    socialPlatformsManager = engine::Make<SocialPlatformsManager>();
    engine::Files& files = engine::Engine::Get().GetHost().DataFiles();
    backupManager = engine::Make<BackupManager>(files, "BackupFolder");
    saveManager =
        engine::Make<SaveManager>(files, backupManager, socialPlatformsManager, engine::Callback<>{this, &SystemManager::ShowRestartDialog},
                                  "SaveFolder", "FriendSaveFolder", "fb");
    scenarioManager = engine::Make<ScenarioManager>();
    modalPanelsManager = engine::Make<ModalPanelsManager>();
    BuildProviders();
    StartUp::Run(StartUpMoment::Construction, *this);
    EventSystem::Register<TutorialRewardEvent, WebStoreEvent>(this);
    // Whatever way the game ends or goes to the background, what waits to be saved is written first.
    engine::Engine::Get().closing.Add({this, [this] { saveManager->WriteQueue(); }});
}

SystemManager::~SystemManager() = default;

void SystemManager::InitializeAsync(const ModalPanelRegister& panels, std::shared_ptr<LocalizedFonts> fonts) {
    localization =
        engine::Make<Localization>(embeddedProvider, staticGameDataProvider, engagementParameterOverrideSystem, std::move(fonts));
    localization->Initialize();
    analyticsWrapper = engine::Make<AnalyticsWrapper>(staticGameDataProvider);
    ApplicationStateMonitor::Initialize({&ConnectionManager::Initialize},
                                        {this,
                                         [this] {
                                             ConnectionManager::Shutdown();
                                             saveManager->WriteQueue();
                                         }},
                                        {});
    modalPanelsManager->Initialize(GameDataProvider(), panels.GetAssociations());
    saveManager->Initialize();
    StartUp::Run(StartUpMoment::Initialization, *this);
    InitializeDiagnosticHandler();

    timeManager = TimeManager::Create();
    StartLoading(StartUp::MakeGraph(*this));
}

void SystemManager::StartLoading(std::shared_ptr<LoadingManager> graph) {
    LoadingBar::StartProgress();
    loadingManager = std::move(graph);
    loadingManager->Start({this, [this] { engine::StartTask(FinishLoading()); }},
                          {this, [](float progress) { LoadingBar::Progress(LoadingBarStep::SystemManagerInit, progress); }});
}

engine::Task<> SystemManager::FinishLoading() {
    StartUp::Run(StartUpMoment::AllStepsDone, *this);
    LoadingBar::SetStepAsComplete(LoadingBarStep::SystemManagerInit);
    deepLinkManager->Start();
    EventSystem::Dispatch(LoadingEvents::SetQuality);
    co_await engine::NextFrame();
    if (IsBackFromVisiting()) saveManager->DeleteFriendSaves();
    LoadAppropriateParkScene();
}

}  // namespace Kelvane::Orvo
