#pragma once
#include <string>
#include <variant>
#include <vector>

#include "engine/core/Callback.h"
#include "services/Installed.h"

namespace services {

// Which children of a place are wanted, and in which order.
struct DataQuery {
    std::string path;                                           // names with "/" between them
    std::string orderBy;                                        // a child that each of them has; empty: their own names
    std::variant<std::monostate, double, std::string> startAt;  // leaves out those before this value
    int limitToFirst = 0, limitToLast = 0;                      // 0: no limit
};
struct DataChild {
    std::string name, json;
};
struct DataAnswer {
    enum class Status { Succeeded, Failed, Cancelled };
    Status status = Status::Succeeded;
    std::string error;
    std::vector<DataChild> children;  // in the order asked for; empty for a change
};

// The realtime database: one tree of JSON for all players. Each operation is answered once, on a later frame.
class RealtimeDatabase : public Installed<RealtimeDatabase> {
public:
    using Answered = engine::Callback<const DataAnswer&>;
    // The value at a path, as the only child; none where there is nothing.
    virtual void Get(const std::string& path, Answered answered) = 0;
    virtual void Find(const DataQuery& query, Answered answered) = 0;
    virtual void Set(const std::string& path, const std::string& json, Answered answered) = 0;  // in place of all that was there
    virtual void Remove(const std::string& path, Answered answered) = 0;
};

}  // namespace services
