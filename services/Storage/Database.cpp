#include "services/Storage/Database.h"

#include <sqlite3.h>

#include <filesystem>

#include "engine/core/Log.h"

namespace services {

Database::Database(const std::string& file) {
    int result = Open(file);
    if (result == SQLITE_NOTADB || result == SQLITE_CORRUPT) {
        std::error_code error;
        std::string aside = file + ".damaged";
        for (int n = 2; std::filesystem::exists(aside, error); ++n) aside = file + ".damaged" + std::to_string(n);
        std::filesystem::rename(file, aside, error);
        engine::LogError("the services' database is damaged and was kept aside: " + aside);
        result = Open(file);
    }
    if (result == SQLITE_OK) return;
    engine::LogError("the services' database can't be opened, so they forget all at the end of this run: " + file + ": " +
                     sqlite3_errstr(result));
    Open("");
}

Database::~Database() { sqlite3_close(connection); }

int Database::Open(const std::string& file) {
    sqlite3_close(connection);
    connection = nullptr;
    if (!file.empty()) {
        std::error_code error;
        std::filesystem::create_directories(std::filesystem::path(file).parent_path(), error);
    }
    const int result = sqlite3_open(file.empty() ? ":memory:" : file.c_str(), &connection);
    if (result != SQLITE_OK) return result;
    sqlite3_busy_timeout(connection, 2000);
    // The first statement that reads the file finds out whether it is one of ours.
    return sqlite3_exec(connection, "PRAGMA journal_mode=WAL; PRAGMA synchronous=NORMAL; PRAGMA foreign_keys=ON;", nullptr, nullptr,
                        nullptr);
}

void Database::Begin() {
    refusalsAtBegin = refusals;
    Run("BEGIN IMMEDIATE");
}

bool Database::Commit() {
    if (refusals == refusalsAtBegin && Run("COMMIT")) return true;
    if (!sqlite3_get_autocommit(connection)) Run("ROLLBACK");
    return false;
}

bool Database::Run(const char* sql, std::initializer_list<Value> values) {
    return Query(sql, values, [](const Row&) {});
}

bool Database::Query(const char* sql, std::initializer_list<Value> values, const std::function<void(const Row&)>& eachRow) {
    sqlite3_stmt* statement = nullptr;
    int result = sqlite3_prepare_v2(connection, sql, -1, &statement, nullptr);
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
        engine::LogError(std::string("the services' database refused a statement: ") + sqlite3_errmsg(connection));
    }
    sqlite3_finalize(statement);
    return result == SQLITE_DONE;
}

std::string Database::Row::Text(int column) const {
    const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, column));
    return text ? std::string(text, static_cast<size_t>(sqlite3_column_bytes(statement, column))) : std::string();
}
int64_t Database::Row::Number(int column) const { return sqlite3_column_int64(statement, column); }
bool Database::Row::IsNone(int column) const { return sqlite3_column_type(statement, column) == SQLITE_NULL; }

}  // namespace services
