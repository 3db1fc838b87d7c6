// What the account, the title data and the features do in the start-up's steps.
#include "engine/core/Text.h"
#include "engine/resources/Assets.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudScriptRevision.h"
#include "game/Backend/GameServiceFacade.h"
#include "game/Backend/MaintenancePopupSystem.h"
#include "game/Backend/PlayFabDatabaseWrapper.h"
#include "game/Backend/PlayFabRequestDispatcher.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Backend/TitleDataManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Device/DeviceSystem.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SecretManager.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Core/Time/DateUtils.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/Park/BigParkConverter.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/SaveManager/SaveManager.h"
#include "game/SaveManager/SaveMetadata.h"
#include "game/Social/ProfanityManager.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {
namespace {

using Next = engine::Callback<>;
using Progress = engine::Callback<float>;

constexpr float SECONDS_BETWEEN_REQUESTS = 0.4f, SECONDS_BETWEEN_UPDATES = 0.2f;

// The constant is there so that StartUp::Add gets called during static initialization, which hands
// the action over for later. The other constants below register their actions and steps in the
// same way.
const bool construction = StartUp::Add(StartUpMoment::Construction, 20, [](SystemManager&) {
    SecretManager::Initialize(engine::Assets::ReadFile("Settings/Secrets.json").value_or(""));
    TitleDataManager::Create();
    // The popup system receives the panels manager on creation and asks it later whether a panel
    // is displayed, so that manager has to exist by now.
    MaintenancePopupSystem::Create(ModalPanelsManager::Instance());
});
const bool initialization = StartUp::Add(StartUpMoment::Initialization, 20,
                                         [](SystemManager&) { SocialPlatformsManager::Instance()->Initialize(SaveManager::Instance()); });

const bool revisions = StartUp::Add(LoadingStepId::InitializeCloudScriptRevision, 1, [](SystemManager&) {
    const auto text = engine::Assets::ReadFile("CloudScriptRevisionData.json");
    // Without the file not even the default is set, and the revisions stay as they were.
    if (!text) return;
    // The default goes first because the next call changes nothing when no row fits; the default
    // then remains in force.
    CloudScriptRevision::InitializeDefaultRevision();
    CloudScriptRevision::RetrieveCloudScriptRevision(*text);
});

const bool connection = StartUp::SetStep(LoadingStepId::InitializeOnlineConnection, [](SystemManager&, Next next, Progress onProgress) {
    // Installed before the social network starts, since the facade refuses calls while it has no
    // wrapper. If the step runs again, a new wrapper and dispatcher take the place of the old
    // ones.
    GameServiceFacade::SetCloudDatabaseWrapper(
        engine::Make<PlayFabDatabaseWrapper>(engine::Make<PlayFabRequestDispatcher>(SECONDS_BETWEEN_REQUESTS, SECONDS_BETWEEN_UPDATES)));
    onProgress(0.1f);
    engine::StartTask(SocialPlatformsManager::Instance()->InitializeSocialNetwork(std::move(next), std::move(onProgress)));
});

const bool titleData = StartUp::SetStep(LoadingStepId::InitializeGameDatabase, [](SystemManager& system, Next next, Progress onProgress) {
    // Copies `next` and `onProgress`, because the answer may come after this function has returned
    // and its parameters are gone.
    const auto succeeded = [=] {
        onProgress(1);
        next();
    };
    // The start can't do without these keys, so a failure closes the game and `next` isn't run.
    // The captured reference is to the manager itself, not to a local, and so outlasts this
    // function.
    const auto failed = [&system](const std::string& error) {
        DebugTools::LogError("Could not obtain Information keys: " + error);
        system.CloseGame("error_title_data_problem", "LoadInformationKeys");
    };
    TitleDataManager::Instance()->LoadInformationKeys({&system, succeeded}, {&system, failed});
});

const bool maintenance = StartUp::SetStep(LoadingStepId::FetchMaintenanceInfo, [](SystemManager&, Next next, Progress onProgress) {
    MaintenancePopupSystem::Instance()->FetchMaintenanceInfoAsync(std::move(next), std::move(onProgress));
});
// Relies on the fetch step having run: before a first answer the flag is false, and a closed game
// would be let through.
const bool pause = StartUp::SetStep(LoadingStepId::CheckMaintenanceInfo, [](SystemManager&, Next next, Progress onProgress) {
    const bool isClosed = MaintenancePopupSystem::Instance()->IsGameInMaintenance();
    // The loading view may not be the active one; then only the indicator is left alone, and the
    // decision below is the same.
    if (auto* const screen = ViewManager::Instance().GetActiveView<InterstitialLoadingView>(View::InterstitialLoadingView))
        screen->SetLoadingIndicatorActive(!isClosed);
    // Returning without `next` holds the loading at this step, and the reload begun by StopStart
    // is the way out. Running `next` as well would load the game behind the notice.
    if (isClosed) return MaintenancePopupSystem::Instance()->StopStart();
    onProgress(1);
    next();
});

// ---- What the backend knows of the player

using services::PlayFabError;

void ReportMissingProfile(const std::string& message) {
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, message);
    DebugTools::LogError(message);
}

// Dates and spending are optional in the model. Where one is absent, the field keeps the default
// of a new profile.
SystemManager::PlayerProfile ReadProfile(const services::PlayerProfileModel& model) {
    SystemManager::PlayerProfile profile;
    profile.playerId = model.PlayerId;
    profile.playerName = model.DisplayName.empty() ? "N/A" : model.DisplayName;
    if (model.Created) profile.playfabIDCreatedDate = DateUtils::DateToString(*model.Created);
    if (model.LastLogin) profile.lastLoginTime = DateUtils::DateTimeToString(*model.LastLogin);
    // The backend counts in cents, so 1999 becomes 19.99. The conversion to float comes before the
    // division, which would otherwise cut the cents off.
    if (model.TotalValueToDateInUSD) profile.playerSpending = static_cast<float>(*model.TotalValueToDateInUSD) / 100;
    return profile;
}

// Coroutine is given one type for success and one for failure, while the callbacks of
// GetCloudUserDataset bring two values each. This struct and UserDataset bundle those pairs.
struct ServerRefusal {
    ServerError serverError;
    PlayFabError error;
};
struct UserDataset {
    std::string playerId;
    DataEntries entries;
};

// The profile only describes the player to the support: without it the game goes on with what is known.
engine::Task<> FetchProfileData(SystemManager* system, Next next, Progress onProgress) {
    // Copied before the first wait, so both requests and the fallback profile concern the same
    // player even if the account changes in between.
    const std::string playerId = PlayerBasicInfo::Instance()->PlayfabId();
    services::GetPlayerProfileRequest request;
    request.PlayFabId = playerId;
    Coroutine<services::GetPlayerProfileResult, PlayFabError> fetch(
        [&](auto onSuccess, auto onFailure) { services::PlayFabClientAPI::Instance().GetPlayerProfile(request, onSuccess, onFailure); });
    co_await fetch;
    onProgress(0.3f);
    SystemManager::PlayerProfile profile;
    // Set ahead of the result, so that a failed request still leaves a profile with its id. On
    // success ReadProfile replaces the whole profile, this id included.
    profile.playerId = playerId;
    if (fetch.HasSucceeded())
        profile = ReadProfile(fetch.SuccessResult().PlayerProfile);
    else
        ReportMissingProfile("[CustomerSupportManager] could not get player profile.\nDetails:\n" +
                             (fetch.HasThrown() ? fetch.ExceptionResult() : fetch.FailureResult().ErrorMessage));

    // The second request goes out even if the first failed, as it needs only the player id.
    Coroutine<UserDataset, ServerRefusal> fetchIds([&](auto onSuccess, auto onFailure) {
        GameServiceFacade::GetCloudUserDataset(playerId, {SaveMetadata::EARLIER_ACCOUNTS}, onSuccess, onFailure);
    });
    co_await fetchIds;
    onProgress(0.5f);
    // A call can end by success, by a reported failure or by an exception. The failure result is
    // read only when nothing was thrown, here as well as above.
    if (!fetchIds.HasSucceeded()) {
        ReportMissingProfile("[CustomerSupportManager] could not get user player data.\nDetails:\n" +
                             (fetchIds.HasThrown() ? fetchIds.ExceptionResult() : fetchIds.FailureResult().error.ErrorMessage));
    } else if (const auto ids = fetchIds.SuccessResult().entries.find(SaveMetadata::EARLIER_ACCOUNTS);
               ids != fetchIds.SuccessResult().entries.end()) {
        // The ids are stored as one text, so "A1,B2" gives two entries. A player without this key
        // is no error: the list simply stays as it is.
        profile.associatedPlayerIDs = engine::Split(ids->second, ",");
    }
    // Comes from the device and not from the backend. It has to follow ReadProfile, which would
    // overwrite it along with the rest.
    if (DeviceSystem::HasInstance()) profile.playerCountry = DeviceSystem::Instance()->CountryCode();
    // Handed over in one piece once filled, so nobody sees it half done between the two requests.
    // `next` comes after it, so what follows in the loading finds the profile in place, even after
    // failures.
    system->OnlineProfile = std::move(profile);
    onProgress(1);
    next();
}

const bool information = StartUp::Add(LoadingStepId::InitializeOnlineConnectionDependentSystems, 1,
                                      [](SystemManager&) { SocialPlatformsManager::Instance()->playerBasicInfo->LoadPlayerBasicInfo(); });
const bool news = StartUp::Add(LoadingStepId::InitializeOnlineConnectionDependentSystems, 8, [](SystemManager&) {
    SocialPlatformsManager::Instance()->InitializeAnalytics();
    SocialPlatformsManager::Instance()->GetTitleNews();
});
const bool profile =
    StartUp::SetStep(LoadingStepId::InitializeOnlineConnectionDependentSystems, [](SystemManager& system, Next next, Progress onProgress) {
        // Run as a task because it waits for two answers. The callbacks are moved into the task's
        // own parameters, where they outlast this function.
        engine::StartTask(FetchProfileData(&system, std::move(next), std::move(onProgress)));
    });

// ---- Features

const bool features = StartUp::Add(LoadingStepId::InitializeFeatureStateManager, 1, [](SystemManager&) {
    // This provider lives only as long as this action, so the feature manager must not hold on to
    // it after Initialize returns.
    EmbeddedProvider embeddedTables;
    FeatureStateManager::Instance().Initialize(embeddedTables, TitleDataManager::Instance()->FeatureStates());
});
const bool profanity = StartUp::Add(LoadingStepId::InitializeFeatureStateManagerDependentSystems, 1, [](SystemManager&) {
    // The choice depends on the feature states, so they have to be initialized before this runs.
    // Either way a finder is installed, and code that uses it needn't ask about the feature
    // itself.
    if (FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::ProfanityFilter))
        IProfanityFinder::Own(engine::Make<ProfanityManager>());
    else
        IProfanityFinder::Own(engine::Make<DisabledProfanityManager>());
    // Both kinds go through the same call with the same path, so a new kind of finder has to
    // accept it too.
    IProfanityFinder::Instance()->Initialize("Profanity/BWF");
});
const bool requirements = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 2, [](SystemManager& system) {
    // The manager takes the static game data as it is set up, so that provider has to be ready by
    // this step.
    RequirementPerFeatureManager::Create()->Initialize(system.StaticGameDataProvider());
    // Switched on without asking the feature manager, unlike the profanity filter above.
    BigParkConverter::SetIsFeatureActive(true);
});

}  // namespace
}  // namespace Kelvane::Orvo
