/*
 * Registers the names of the start-up steps for reflection.
 */
#include "game/Core/Start/LoadingManagerTypes.h"

#include "engine/records/Enum.h"

// LoadingManager looks these names up when it logs a missing dependency, so a step added to the
// header belongs here too.
REFLECT_ENUM(Kelvane::Orvo::LoadingStepId, InitializeCloudScriptRevision, CheckInternetConnection, InitializeQuelmServices,
             WaitForAFewSeconds, RequestPermissions, RequestPushNotificationsAuthorization, SetupSession, InitializeOnlineConnection,
             TimeManagerConnect, InitializeGameDatabase, FetchMaintenanceInfo, CheckMaintenanceInfo, StartSaveManager,
             LoadAndSetDebugTimeShift, InitializeOnlineConnectionDependentSystems, InitializeGameDatabaseOnlineProviders,
             InitializeFeatureStateManager, InitializeFeatureStateManagerDependentSystems, InitializeCorporations,
             InitializeGameDatabaseDependentSystems, CheckSaveValidity, InitializeStore)
