#pragma once
#include <string>
#include <vector>

#include "engine/core/Reply.h"

namespace services {
struct DataQuery;
}

namespace Kelvane::Orvo {

// The realtime database, one tree of JSON that all players share: what is read from it may have been written by anybody. A question that
// has no answer after 20 seconds has failed. The first answer and the first failure of a run are reported. Failures tell why.
class RealtimeData {
public:
    static void Get(const std::string& path,
                    engine::Reply<const std::string&, const std::string&> reply);  // its JSON; empty: there is nothing
    static void Find(const services::DataQuery& query, engine::Reply<const std::vector<std::string>&, const std::string&> reply);
    static void Set(const std::string& path, const std::string& json, engine::Reply<void, const std::string&> reply = {});
    static void Remove(const std::string& path, engine::Reply<void, const std::string&> reply = {});
    static void RemoveFound(const services::DataQuery& query);  // such as the oldest lines of a chat
};

}  // namespace Kelvane::Orvo
