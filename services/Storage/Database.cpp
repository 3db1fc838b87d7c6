/*
 * Keeps one SQLite connection and runs bound statements on it, with the prepared ones cached by
 * their SQL text. Opening checks the pages and moves a damaged file aside before a new one is
 * begun. Query counts refusals, and Together compares that count before and after its work to
 * choose between commit and rollback. Damage found by a running statement is just noted; Together
 * swaps the file once its transaction is over and builds the tables again.
 */
#include "services/Storage/Database.h"

#include <sqlite3.h>

#include <filesystem>
#include <memory>
#include <utility>

#include "engine/core/Log.h"

namespace services {

Database::Database(const std::string& f) : file(f) {
    int result = Open();
    // Any other error leaves the file where it is: the constructor logs it and closes, and Query
    // then refuses each statement for want of a connection.
    if (result == SQLITE_NOTADB || result == SQLITE_CORRUPT) {
        KeepAside();
        result = Open();
    }
    if (result == SQLITE_OK) return;
    engine::LogError("the services' database can't be opened: " + file + ": " + sqlite3_errstr(result));
    Close();
}

Database::~Database() { Close(); }

void Database::Close() {
    // SQLite won't close a connection that still has prepared statements, so these go first.
    for (const auto& [sql, statement] : statements) sqlite3_finalize(statement);
    statements.clear();
    sqlite3_close(connection);
    connection = nullptr;
}

int Database::Open() {
    Close();
    if (!file.empty()) {
        std::error_code error;
        std::filesystem::create_directories(std::filesystem::path(file).parent_path(), error);
    }
    const int result = sqlite3_open(file.empty() ? ":memory:" : file.c_str(), &connection);
    if (result != SQLITE_OK) return result;
    sqlite3_busy_timeout(connection, 2000);
    // The first statement that reads the file finds out whether it is one of ours.
    const int setUp =
        sqlite3_exec(connection, "PRAGMA journal_mode=WAL; PRAGMA synchronous=NORMAL; PRAGMA foreign_keys=ON;", nullptr, nullptr, nullptr);
    return setUp == SQLITE_OK ? CheckPages() : setUp;
}

// A damaged page would refuse whatever lies on it at every start.
int Database::CheckPages() {
    std::string verdict;
    const auto take = [](void* to, int, char** values, char**) {
        if (static_cast<std::string*>(to)->empty() && values[0]) *static_cast<std::string*>(to) = values[0];
        return 0;
    };
    const int result = sqlite3_exec(connection, "PRAGMA quick_check(1)", take, &verdict, nullptr);
    return result == SQLITE_OK && verdict != "ok" ? SQLITE_CORRUPT : result;
}

void Database::KeepAside() {
    Close();
    std::error_code error;
    std::string aside = file + ".damaged";
    for (int n = 2; std::filesystem::exists(aside, error); ++n) aside = file + ".damaged" + std::to_string(n);
    std::filesystem::rename(file, aside, error);
    // The log belongs to the old pages. Left behind, it would lie beside the new file under the
    // name that SQLite looks for.
    for (const char* part : {"-wal", "-shm"}) std::filesystem::rename(file + part, aside + part, error);
    engine::LogError("the services' database is damaged and was kept aside: " + aside);
}

// ---- Tables

void Database::SetSchema(Schema parts) {
    schema = std::move(parts);
    BringUpToDate();
}

void Database::BringUpToDate() {
    // In one piece: another process may be about to do the same.
    Together([&] {
        Run("CREATE TABLE IF NOT EXISTS schemaSteps(part TEXT PRIMARY KEY, known INTEGER NOT NULL)");
        for (const auto& [part, steps] : schema) {
            size_t known = 0;
            Query("SELECT known FROM schemaSteps WHERE part=?", {part},
                  [&](const Row& row) { known = static_cast<size_t>(row.Number(0)); });
            // Steps are told apart by position alone, so new ones may only go at the end: with 1
            // known of 3, steps[1] and steps[2] run and 3 is stored.
            if (known >= steps.size()) continue;
            for (size_t i = known; i < steps.size(); ++i) Run(steps[i]);
            Run("INSERT OR REPLACE INTO schemaSteps VALUES(?, ?)", {part, static_cast<int64_t>(steps.size())});
        }
    });
}

// ---- Statements

bool Database::Together(const std::function<void()>& work) {
    const int refusalsBefore = refusals;
    const auto takeBack = [&] {
        // SQLite ends a transaction by itself after some errors, and then a ROLLBACK would be one
        // more refusal.
        if (connection && !sqlite3_get_autocommit(connection)) Run("ROLLBACK");
    };
    Run("BEGIN IMMEDIATE");
    try {
        work();
    } catch (...) {
        takeBack();
        throw;
    }
    const bool isKept = refusals == refusalsBefore && Run("COMMIT");
    if (!isKept) takeBack();
    // The mark is cleared first, because BringUpToDate comes back into Together. Query can't swap
    // the file itself: its statement, and perhaps an outer one, is still in use.
    if (std::exchange(isDamaged, false) && !file.empty()) {
        KeepAside();
        if (Open() == SQLITE_OK) BringUpToDate();
    }
    return isKept;
}

bool Database::Run(const char* sql, std::initializer_list<Value> values) {
    return Query(sql, values, [](const Row&) {});
}

bool Database::Query(const char* sql, std::initializer_list<Value> values, const std::function<void(const Row&)>& eachRow) {
    if (!connection) {
        ++refusals;
        return false;
    }
    // One that runs again inside its own rows gets a second.
    auto known = statements.extract(sql);
    sqlite3_stmt* statement = known ? known.mapped() : nullptr;
    int result = known ? SQLITE_OK : sqlite3_prepare_v2(connection, sql, -1, &statement, nullptr);
    const auto putBack = [&](sqlite3_stmt* used) {
        sqlite3_reset(used);
        sqlite3_clear_bindings(used);
        // When the same SQL runs inside its own rows, the inner statement returns first and takes
        // the place in the map; the outer one finds it filled and is finalized.
        if (!statements.emplace(sql, used).second) sqlite3_finalize(used);
    };
    // A failed prepare leaves a null pointer, for which unique_ptr skips putBack.
    const std::unique_ptr<sqlite3_stmt, decltype(putBack)> running(statement, putBack);  // also when `eachRow` throws
    int index = 0;
    for (const Value& value : values) {
        ++index;
        if (value.text)
            sqlite3_bind_text(statement, index, value.text->data(), static_cast<int>(value.text->size()), SQLITE_TRANSIENT);
        else
            sqlite3_bind_int64(statement, index, value.number);
    }
    if (result == SQLITE_OK)
        while ((result = sqlite3_step(statement)) == SQLITE_ROW) eachRow(Row(statement));
    if (result != SQLITE_DONE) {
        ++refusals;
        isDamaged |= result == SQLITE_CORRUPT || result == SQLITE_NOTADB;
        engine::LogError(std::string("the services' database refused a statement: ") + sqlite3_errmsg(connection));
    }
    return result == SQLITE_DONE;
}

std::string Database::Row::Text(int column) const {
    const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, column));
    // The byte count is asked for after the text, as it is that of the converted value. A text
    // with a zero byte in it keeps its full length.
    return text ? std::string(text, static_cast<size_t>(sqlite3_column_bytes(statement, column))) : std::string();
}
int64_t Database::Row::Number(int column) const { return sqlite3_column_int64(statement, column); }
bool Database::Row::IsNone(int column) const { return sqlite3_column_type(statement, column) == SQLITE_NULL; }

}  // namespace services
