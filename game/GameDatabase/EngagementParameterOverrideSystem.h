#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/Core/Start/Manager.h"
#include "game/GameDatabase/TableRows.h"

namespace Kelvane::Orvo {

// One row of one table, to be replaced for this player.
struct DatabaseOverrideRequest {
    REFLECTED;
    std::string tableName;  // the entry key, just as the table is asked for
    std::string key;        // the main key of the row, named in its REFLECT_ROW
    int32_t priority = 0;   // the highest one counts
    std::string row;        // the JSON text of the whole new row
};
struct DatabaseOverrideRequests {
    REFLECTED;
    std::vector<DatabaseOverrideRequest> requests;
};

// The rows that are replaced for this player until the next login. The replacements are read when they are asked for.
class EngagementParameterOverrideSystem : public engine::Object, public Manager<EngagementParameterOverrideSystem> {
public:
    void AddOverrideRequest(const DatabaseOverrideRequest& request);
    void AddOverrideRequests(const DatabaseOverrideRequests& requests);
    static std::optional<DatabaseOverrideRequests> TryGetOverrideRequestFromJson(std::string_view jsonString) {
        return ReadRequests<DatabaseOverrideRequests>(jsonString);
    }
    // Requests of any kind from the engagement service. None, with an error line, when any part of the text does not fit.
    template <class T>
    static std::optional<T> ReadRequests(std::string_view jsonString) {
        std::optional<T> requests(std::in_place);
        if (!ReadRequests(jsonString, engine::TypeOf<T>(), &*requests)) requests.reset();
        return requests;
    }

    bool HasOverrides(std::string_view tableName) const { return overridenTables.contains(tableName); }
    // False, with an empty row, when nothing replaces it. A replacement that can't be read counts as none, with an error line.
    template <class T>
    bool TryGetOverrideData(std::string_view tableName, std::string_view key, T& dataRetrieved) const {
        const auto found = std::static_pointer_cast<T>(FindOverride(RowKind::Of<T>(), tableName, key));
        dataRetrieved = found ? *found : T();
        return found != nullptr;
    }
    std::shared_ptr<void> FindOverride(const RowKind& kind, std::string_view tableName, std::string_view key) const;
    void Dispose() { overridenTables.clear(); }

private:
    static bool ReadRequests(std::string_view jsonString, const engine::Type& type, void* requests);

    // The requests for each row of a table, the one that counts first.
    using DatabaseTableOverride = std::map<std::string, std::vector<DatabaseOverrideRequest>, std::less<>>;
    std::map<std::string, DatabaseTableOverride, std::less<>> overridenTables;
};

}  // namespace Kelvane::Orvo
