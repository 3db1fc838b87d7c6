/*
 * Reads tables from JSON files and keeps them by row type and normalized path. The file reader is
 * called only when the pair isn't known yet, and what Read makes of the text is shared by later
 * callers.
 */
#include "game/GameDatabase/QuelmResourceProvider.h"

#include "engine/core/Log.h"
#include "game/Analytics/AnalyticsWrapper.h"

namespace Kelvane::Orvo {

static std::shared_ptr<const void> Read(const RowKind& kind, const std::string& path, const std::string& text) {
    const std::string file = path + ".json";
    std::shared_ptr<void> rows = kind.copyList(nullptr);
    engine::ReadReport report;
    const bool good = engine::ReadList(text, kind.list, rows.get(), &report);
    // Single bad values don't cost the table: it is still returned as long as ReadList succeeds.
    for (const std::string& problem : report.problems) engine::LogError("A value in " + file + " was left out, " + problem);
    if (good) return rows;

    engine::LogError("The table " + file + " can't be read, " + report.error);
    AnalyticsWrapper::SendGameError(GameErrorCode::Database,
                                    "Invalid data from Json file: \nFile path: " + path + " \nFile content: " + text + " \n");
    return nullptr;
}

std::shared_ptr<const void> QuelmResourceProvider::FindTable(const RowKind& kind, std::string_view dataKey) {
    std::string path = GameDatabaseList::GetNormalizedEntryKey(dataKey);
    // The type is part of the key because the kept pointer is untyped: one file read as two row
    // types needs two lists.
    const auto known = tables.find({&kind.type, path});
    if (known != tables.end()) return known->second;
    const std::optional<std::string> text = readFile(path + ".json");
    // Failures are not kept, so a missing or broken file is read again on the next request.
    if (!text) return nullptr;
    auto rows = Read(kind, path, *text);
    if (rows) tables.emplace(std::pair(&kind.type, std::move(path)), rows);
    return rows;
}

}  // namespace Kelvane::Orvo
