#pragma once
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "services/PlayFab/PlayFabRecords.h"

namespace Kelvane::Orvo {

// Carries texts by key between the device and the player's data at the backend, where each is public or private. It keeps the pace and the
// size that the backend allows, and tries again what failed. What waits to be uploaded is staged here until it has arrived.
class OnlineStorage final : public engine::Object {
public:
    using Entries = std::map<std::string, std::string>;
    using UserData = std::map<std::string, services::UserDataRecord>;

    static constexpr size_t PACK_SIZE = 10;  // keys that one update may touch
    static constexpr int MAX_RETRIES_COUNT = 3;
    static constexpr float PLAYFABSAVE_DELAY = 1;  // seconds before every update

    Entries playfabPublicData, playfabPrivateData, playfabMetaData;
    std::set<std::string> goneKeys;  // of files that were deleted here
    bool HasStaged() const { return !playfabPublicData.empty() || !playfabPrivateData.empty() || !goneKeys.empty(); }
    void ForgetStaged();
    bool isInHaste = false;  // the game ends: no pauses, and what fails has failed
    // Forgets what waits under these keys.
    void DropStaged(const std::vector<std::string>& keys);

    // All of a player's data; of this one when the id is empty. None when it can't be had after that many more tries.
    engine::Task<std::optional<UserData>> GetPlayfabUserData(int numberOfTries, std::string userPlayfabID);

    // All of these answer whether it went through. One update at a time is under way, whoever asks. They belong to the account that is
    // logged in when they begin: after another login what is left of them has failed.
    engine::Task<bool> SetPlayfabUserDataSafe(Entries playfabData, std::vector<std::string> keysToRemove, bool isPrivate);
    // In packs. Those that arrived before one failed for good stay at the backend.
    engine::Task<bool> UploadEntries(Entries entries, bool isPrivate);
    engine::Task<bool> DeleteKeys(std::vector<std::string> keysToRemove);
    // Everything that the player has at the backend. The error is that of the backend, or says why nothing was asked of it.
    engine::Task<std::optional<services::PlayFabError>> DeleteServerPlayerData();

    // Takes the first entries out of `dict`.
    static Entries SplitPack(Entries& dict, size_t packCount);

private:
    engine::Task<bool> SetPlayfabUserData(Entries playfabData, std::vector<std::string> keysToRemove, bool isPrivate);

    std::shared_ptr<bool> isUploadingData = std::make_shared<bool>(false);
};

// Takes a flag for as long as it lives, also when the task that holds it is dropped.
class TakenFlag {
public:
    explicit TakenFlag(std::shared_ptr<bool> f) : flag(std::move(f)) { *flag = true; }
    ~TakenFlag() { *flag = false; }
    TakenFlag(const TakenFlag&) = delete;
    TakenFlag& operator=(const TakenFlag&) = delete;

private:
    std::shared_ptr<bool> flag;
};

}  // namespace Kelvane::Orvo
