#pragma once
#include <functional>
#include <memory>

#include "engine/records/Json.h"
#include "services/RealtimeDatabase/RealtimeDatabase.h"
#include "services/ServiceMood.h"

namespace services {

class Database;
struct Session;

// In the file of the game's backend. Whoever has logged in there may read and write, but a corporation's chat is its members' alone, and so
// is writing its entry in the search. Nobody adds lines to a chat in another's name.
class EmbeddedRealtimeDatabase final : public RealtimeDatabase {
public:
    explicit EmbeddedRealtimeDatabase(std::shared_ptr<Session> s) : session(std::move(s)) {}
    ServiceMood mood;

    void Get(const std::string& path, Answered answered) override;
    void Find(const DataQuery& query, Answered answered) override;
    void Set(const std::string& path, const std::string& json, Answered answered) override;
    void Remove(const std::string& path, Answered answered) override;

private:
    using May = std::function<bool(Database&, const std::string& player, const std::string& path)>;
    void Serve(const std::string& path, Answered answered, May may, std::function<void(DataAnswer&)> work);
    void Change(const std::string& path, const std::optional<engine::Json>& value, Answered answered);

    std::shared_ptr<Session> session;
};

}  // namespace services
