#pragma once
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "game/Backend/ServerError.h"

namespace Kelvane::Orvo {

struct PlayerBasicInfoSaveData;

// What other players publish of themselves, as it was last fetched.
class UserDataCache {
public:
    using Record = std::shared_ptr<const PlayerBasicInfoSaveData>;
    // All who ask for one player meanwhile share the answer.
    static void FetchUserData(const std::string& playerID, engine::Callback<const std::string&, const Record&> onSuccess,
                              engine::Callback<ServerError> onFail);
    static bool IsWorthAsking(const std::string& playerID);           // not within some minutes after an answer
    static Record GetUserDataFromCache(const std::string& playerID);  // the last one known, or none
    static void Add(const std::string& playerID, Record record);
};

}  // namespace Kelvane::Orvo
