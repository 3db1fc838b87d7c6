/*
 * Words the error lines for table rows that are repeated or missing. A missing one is also sent to
 * analytics, a repeated one is only logged.
 */
#include "game/GameDatabase/TableFaults.h"

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"

namespace Kelvane::Orvo {

void TableFaults::ReportRepeated(std::string_view table, size_t row, std::string_view key) {
    // Rows are counted from 1 in the message: index 0 is printed as row 1.
    DebugTools::LogError("{0}.json, row {1}: {2} has a row already; the first one counts", table, row + 1, key);
}

void TableFaults::ReportMissing(std::string_view table) {
    const std::string message = engine::Format("{0}.json, row 1: is missing; zeros take its place", table);
    DebugTools::LogError(message);
    AnalyticsWrapper::SendGameError(GameErrorCode::Database, message);
}

}  // namespace Kelvane::Orvo
