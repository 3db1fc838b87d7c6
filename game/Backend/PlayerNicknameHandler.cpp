/*
 * Renames the player at the backend and cuts names from there down to what may be shown. The new
 * name reaches PlayerBasicInfo only in the success callback, so a refusal leaves the old one in
 * place.
 */
#include "game/Backend/PlayerNicknameHandler.h"

#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/GameServiceFacade.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "services/PlayFab/PlayFabRecords.h"

namespace Kelvane::Orvo {

std::string PlayerNicknameHandler::RemoveRandomIDFromNickname(std::string_view nicknameWithID) {
    const size_t separator = nicknameWithID.find(RANDOM_ID_SEPARATOR);
    // "Ana#1234" becomes "Ana", and a name without "#" comes back whole, as substr then gets npos.
    // One that starts with "#" is kept as it is, since cutting it would leave nothing to show.
    return std::string(separator == 0 ? nicknameWithID : nicknameWithID.substr(0, separator));
}

void PlayerNicknameHandler::SetNewNickname(const std::string& newNickname, engine::Reply<> reply) {
    PlayerBasicInfo* const player = PlayerBasicInfo::Instance();  // lives for the run
    const auto succeeded = [player, reply](const std::string& name) {
        player->SetPlayerName(name, true);
        AnalyticsWrapper::SendOnlineResponse(OnlineCall::SetNickname, true, "[PlayerNicknameHandler] - Set Nickname correctly");
        reply.Succeed();
    };
    const auto failed = [reply](const services::PlayFabError& error) {
        AnalyticsEvent::PlayfabCallFailure(OnlineCall::SetNickname, &error,
                                           "[PlayerNicknameHandler] Could not rename player. Error message: " + error.ErrorMessage);
        reply.Fail();
    };
    // "Ana" is sent as "Ana#".
    GameServiceFacade::UpdateCurrentPlayerDisplayName(newNickname + RANDOM_ID_SEPARATOR, {player, succeeded}, {player, failed});
}

}  // namespace Kelvane::Orvo
