#include "game/Backend/UserDataCache.h"

#include <map>

#include "engine/core/Format.h"
#include "engine/core/PerRun.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/GameServiceFacade.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/PlayerBasicInfoSaveData.h"
#include "game/Corporations/ZelCorpUtils.h"
#include "game/SaveManager/Compression.h"
#include "services/PlayFab/PlayFabRecords.h"

namespace Kelvane::Orvo {
namespace {

engine::PerRun<std::map<std::string, UserDataCache::Record>> userDataCache;

void Fail(ServerError serverError, const engine::Callback<ServerError>& onFail) {
    const std::string message =
        engine::Format("[UserDataCache] Received PlayFab result even when not connected: result = {0}", static_cast<int32_t>(serverError));
    engine::Log(message);
    AnalyticsEvent::PlayfabCallFailure(OnlineCall::GetUserData, nullptr, message);
    onFail(serverError);
}

}  // namespace

void UserDataCache::FetchUserData(const std::string& playerID, engine::Callback<const std::string&, const Record&> onSuccess,
                                  engine::Callback<ServerError> onFail) {
    const auto succeeded = [onSuccess, onFail](const std::string& id, const DataEntries& entries) {
        const auto entry = entries.find(PlayerBasicInfo::PLAYER_BASIC_INFO_KEY_PLAYFAB);
        const auto record = engine::Make<PlayerBasicInfoSaveData>();
        if (entry == entries.end() || !record->FromJson(Compression::DecompressSaveFileString(entry->second)))
            return Fail(ServerError::CouldNotGetEntryError, onFail);
        Add(id, record);
        AnalyticsWrapper::SendOnlineResponse(
            OnlineCall::GetUserData, true,
            engine::Format("[UserDataCache] - successfully loaded User Data- of user {0} and playerInfo {1}", id, record->ToJson()));
        onSuccess(id, record);
    };
    const auto failed = [onFail](ServerError serverError, const services::PlayFabError&) { Fail(serverError, onFail); };
    const PlayerBasicInfo* const owner = PlayerBasicInfo::Instance();  // lives for the run
    GameServiceFacade::GetCloudUserDataset(playerID, {PlayerBasicInfo::PLAYER_BASIC_INFO_KEY_PLAYFAB}, {owner, succeeded}, {owner, failed},
                                           ZelCorpUtils::UserDataRequestDelay());
}

bool UserDataCache::IsUserDataLoaded(const std::string& playerID) { return userDataCache->contains(playerID); }
UserDataCache::Record UserDataCache::GetUserDataFromCache(const std::string& playerID) {
    const auto found = userDataCache->find(playerID);
    return found == userDataCache->end() ? nullptr : found->second;
}
void UserDataCache::Add(const std::string& playerID, Record record) { (*userDataCache)[playerID] = std::move(record); }

}  // namespace Kelvane::Orvo
