/*
 * Defines the ids by which loading steps are found and name their dependencies. Their order here
 * doesn't set the order of execution.
 */
#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The steps of the start-up.
enum class LoadingStepId : int32_t {
    // Numbering starts here at 0 and there is no None, so a zero-initialized id means this step.
    InitializeCloudScriptRevision,
    CheckInternetConnection,
    InitializeQuelmServices,
    WaitForAFewSeconds,
    RequestPermissions,
    RequestPushNotificationsAuthorization,
    SetupSession,
    InitializeOnlineConnection,
    TimeManagerConnect,
    InitializeGameDatabase,
    FetchMaintenanceInfo,
    CheckMaintenanceInfo,
    StartSaveManager,
    LoadAndSetDebugTimeShift,
    InitializeOnlineConnectionDependentSystems,
    InitializeGameDatabaseOnlineProviders,
    InitializeFeatureStateManager,
    InitializeFeatureStateManagerDependentSystems,
    InitializeCorporations,
    InitializeGameDatabaseDependentSystems,
    CheckSaveValidity,
    InitializeStore
};

}  // namespace Kelvane::Orvo
