#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// Why the backend or a group refused. It may hold other values too, such as a status of the web.
enum class ServerError : int32_t {
    PlayerIsPartOfAnotherGroup = 1100,
    GroupIsFullError = 1101,
    GroupNameNotAvailable = 1102,
    InvalidGroupID = 1103,
    GroupInvitationNotFound = 1104,
    PlayerIsPartOfYourGroup = 1105,
    CannotDonateToSelf = 1200,
    RequestExpired = 1201,
    PlayfabAPICallError = 1001,
    PlayfabCloudScriptCallError = 1002,
    CouldNotGetEntryError = 1003,
    UnknownError = -1,
};

}  // namespace Kelvane::Orvo
