/*
 * Keeps the replacement rows for this player, by table and then by row key, and hands out the
 * strongest one on request. Adding a request sorts it in by priority but leaves its row as text;
 * FindOverride parses that text on each call, so a bad row shows up there and not when it is
 * added. Reading the requests and reading a row share one rule: a single value that doesn't fit
 * spoils the whole.
 */
#include "game/GameDatabase/EngagementParameterOverrideSystem.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/core/Text.h"

REFLECT(Kelvane::Orvo::DatabaseOverrideRequest, tableName, key, priority, row)
REFLECT(Kelvane::Orvo::DatabaseOverrideRequests, requests)

namespace Kelvane::Orvo {

static void LogBadText(std::string_view json, std::string_view details = {}) {
    std::string line = "JSON Conversion failed (json: \"" + std::string(json) + "\"";
    if (!details.empty()) line.append(", Details: ").append(details);
    engine::LogError(line + ".");
}

void EngagementParameterOverrideSystem::AddOverrideRequest(const DatabaseOverrideRequest& request) {
    // Creates the table's entry if need be, so HasOverrides is true from here on, even if the row
    // later proves unreadable.
    auto& requests = overridenTables[request.tableName][request.key];
    const auto weaker = [](const DatabaseOverrideRequest& a, const DatabaseOverrideRequest& b) { return a.priority > b.priority; };
    // Keeps the list in falling priority, with equals in the order of their arrival. Into 5, 3, a
    // new 4 goes between them, and a new 5 goes behind the old one, which still counts.
    requests.insert(std::upper_bound(requests.begin(), requests.end(), request, weaker), request);
}

void EngagementParameterOverrideSystem::AddOverrideRequests(const DatabaseOverrideRequests& requests) {
    for (const DatabaseOverrideRequest& request : requests.requests) AddOverrideRequest(request);
}

bool EngagementParameterOverrideSystem::ReadRequests(std::string_view jsonString, const engine::Type& type, void* requests) {
    engine::ReadReport report;
    if (engine::ReadRecord(jsonString, type, requests, &report) && report.problems.empty()) return true;
    const std::string_view text = engine::Trim(jsonString);
    if (text.empty() || text == "null")
        LogBadText(jsonString);
    else
        LogBadText(jsonString, report.problems.empty() ? report.error : report.problems.front());
    return false;
}

std::shared_ptr<void> EngagementParameterOverrideSystem::FindOverride(const RowKind& kind, std::string_view tableName,
                                                                      std::string_view key) const {
    const auto table = overridenTables.find(tableName);
    if (table == overridenTables.end()) return nullptr;
    const auto requests = table->second.find(key);
    if (requests == table->second.end()) return nullptr;
    // The front request is the one tried. If its row can't be read, those behind it are not asked
    // and the answer is none.
    const std::string& text = requests->second.front().row;
    // The kind supplies both the new row and the type that fills it. TryGetOverrideData casts the
    // result back to its own T, so both must come from the same kind.
    std::shared_ptr<void> row = kind.makeRow();
    engine::ReadReport report;
    // A value that does not fit would blank a good one, so it spoils the whole row.
    if (engine::ReadRecord(text, kind.type, row.get(), &report) && report.problems.empty()) return row;
    LogBadText(text, report.problems.empty() ? "" : report.problems.front());
    return nullptr;
}

}  // namespace Kelvane::Orvo
