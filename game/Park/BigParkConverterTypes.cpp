/*
 * Registers the conversion steps and the announcement conditions for reflection, and ties the
 * conditions to a table whose name differs from that of their type.
 */
#include "game/Park/BigParkConverterTypes.h"

REFLECT_ENUM(Kelvane::Orvo::ConversionStep, Unset, NotStarted, LoadingPreview, PreviewLoaded, PreviewCompleted, SavingCurrentParkData,
             UpgradingParkData, Completed, Failed, PreviewFailed, SavingCurrentParkDataFailed, BigParkLocallySaved,
             PlayerBasicInfoSaveFailed, UploadSaveFailed, Unrecoverable)
REFLECT(Kelvane::Orvo::BiggerParkAnnouncementData, firstLaunches, everyLaunchAfter)
REFLECT_ROW(Kelvane::Orvo::BiggerParkAnnouncementData, .table = "BiggerParkAnnouncementConditions")
