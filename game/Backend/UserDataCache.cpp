/*
 * Fetches the record that a player publishes from the cloud and keeps the latest one per player ID
 * in memory. FetchUserData gathers callers in `askers`, and only the first for a player sends a
 * request. The reply is unpacked and parsed, stored through Add, and then handed to all who wait;
 * whatever goes wrong ends in Fail, which empties the same list. IsWorthAsking reads the times
 * that the replies leave in `lastAnswers`. FetchUserData does not consult it, so callers have to
 * ask it first.
 */
#include "game/Backend/UserDataCache.h"

#include <map>
#include <utility>
#include <vector>

#include "engine/core/Clock.h"
#include "engine/core/Format.h"
#include "engine/core/PerRun.h"
#include "engine/core/Reply.h"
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

// Who has just begun to play publishes nothing yet, and will do so soon. What others publish changes while they play.
constexpr double ASK_AGAIN_SECONDS = 5 * 60;
// By player ID, the unscaled clock time in seconds of the last reply. A failed request leaves no
// entry.
engine::PerRun<std::map<std::string, double>> lastAnswers;

// One question for all who ask for the same player meanwhile.
struct Asker {
    engine::Callback<const std::string&, const UserDataCache::Record&> onSuccess;
    engine::Callback<ServerError> onFail;
};
engine::PerRun<std::map<std::string, std::vector<Asker>>> askers;

void Fail(ServerError serverError, const std::string& playerID) {
    const std::string message =
        engine::Format("[UserDataCache] Received PlayFab result even when not connected: result = {0}", static_cast<int32_t>(serverError));
    engine::Log(message);
    AnalyticsEvent::PlayfabCallFailure(OnlineCall::GetUserData, nullptr, message);
    // The list is taken out of the map before anyone is called. An asker may thus ask again from
    // its callback: it finds an empty list and sends a new request.
    for (const Asker& asker : std::exchange((*askers)[playerID], {})) asker.onFail(serverError);
}

}  // namespace

void UserDataCache::FetchUserData(const std::string& playerID, engine::Callback<const std::string&, const Record&> onSuccess,
                                  engine::Callback<ServerError> onFail) {
    std::vector<Asker>& waiting = (*askers)[playerID];
    waiting.push_back({std::move(onSuccess), std::move(onFail)});
    // More than one entry means that a request is already under way, and its answer will serve
    // this caller too. The list must therefore be emptied on success and on failure alike, or this
    // player could not be asked for again.
    if (waiting.size() > 1) return;
    const auto succeeded = [playerID](const DataEntries& entries) {
        (*lastAnswers)[playerID] = engine::Clock::UnscaledTime();
        // The time was noted before this check, so a reply without a readable record also counts
        // as an answer and holds off the next question.
        const auto entry = entries.find(PlayerBasicInfo::PLAYER_BASIC_INFO_KEY_PLAYFAB);
        const auto record = engine::Make<PlayerBasicInfoSaveData>();
        if (entry == entries.end() || !record->FromJson(Compression::DecompressSaveFileString(entry->second)))
            return Fail(ServerError::CouldNotGetEntryError, playerID);
        // Stored before the askers hear of it, so that GetUserDataFromCache already gives them the
        // new record.
        Add(playerID, record);
        AnalyticsWrapper::SendOnlineResponse(OnlineCall::GetUserData, true,  // without the record: its name is somebody's own
                                             "[UserDataCache] - successfully loaded User Data- of user " + playerID);
        for (const Asker& asker : std::exchange((*askers)[playerID], {})) asker.onSuccess(playerID, record);
    };
    const auto failed = [playerID](ServerError serverError) { Fail(serverError, playerID); };
    const PlayerBasicInfo* const owner = PlayerBasicInfo::Instance();  // lives for the run
    const engine::Reply<const DataEntries&, ServerError> reply({owner, succeeded}, {owner, failed});
    GameServiceFacade::GetCloudUserDataset(playerID, {PlayerBasicInfo::PLAYER_BASIC_INFO_KEY_PLAYFAB},
                                           {owner, [reply](const std::string&, const DataEntries& entries) { reply.Succeed(entries); }},
                                           {owner, [reply](ServerError why, const services::PlayFabError&) { reply.Fail(why); }},
                                           ZelCorpUtils::UserDataRequestDelay());
}

bool UserDataCache::IsWorthAsking(const std::string& playerID) {
    const auto last = lastAnswers->find(playerID);
    // With an answer at second 100, asking is worthwhile again after second 400, not at 400
    // itself. An ID without an answer may be asked for at once.
    return last == lastAnswers->end() || engine::Clock::UnscaledTime() > last->second + ASK_AGAIN_SECONDS;
}
UserDataCache::Record UserDataCache::GetUserDataFromCache(const std::string& playerID) {
    const auto found = userDataCache->find(playerID);
    // Looked up with find, since operator[] would leave an empty record behind for each unknown
    // ID.
    return found == userDataCache->end() ? nullptr : found->second;
}
void UserDataCache::Add(const std::string& playerID, Record record) { (*userDataCache)[playerID] = std::move(record); }

}  // namespace Kelvane::Orvo
