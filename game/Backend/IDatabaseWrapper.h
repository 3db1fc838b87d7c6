#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/core/Callback.h"

namespace Kelvane::Orvo {

// Why a query to the realtime database brought nothing, and what it asked for.
struct FirebaseError {
    bool IsCancelled = false, IsFaulted = false;
    std::string Exception, Status, Result, Table, Key, GroupName;
    double Value = 0;
};

// The realtime database, a tree of JSON values by name. Values are raw JSON texts.
class IDatabaseWrapper : public engine::Object {
public:
    using Failure = engine::Callback<const FirebaseError&>;
    using Texts = engine::Callback<const std::vector<std::string>&>;

    virtual void Initialize() = 0;
    virtual void FetchData(const std::string& table, const std::string& key, engine::Callback<const std::string&> onSuccess,
                           Failure onFail) = 0;
    virtual void SaveData(const std::string& table, const std::string& key, const std::string& data) = 0;
    virtual void DeleteData(const std::string& table, const std::string& key) = 0;
    // The children of the table ordered by their own child `key`, from this value on.
    virtual void FetchDataByValue(const std::string& table, const std::string& key, double value, int32_t limit, Texts onSuccess,
                                  Failure onFail) = 0;
    virtual void FetchDataByName(const std::string& table, const std::string& key, const std::string& name, int32_t limit, Texts onSuccess,
                                 Failure onFail) = 0;
    virtual void FetchLatestData(const std::string& path, const std::string& key, int32_t limit, Texts onSuccess, Failure onFail) = 0;
    virtual void DeleteEarliestData(const std::string& path, const std::string& key, int32_t limit, engine::Callback<> onSuccess,
                                    Failure onFail) = 0;
};

}  // namespace Kelvane::Orvo
