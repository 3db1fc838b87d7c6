#include "services/Storage/Database.h"

#include <sqlite3.h>

#include <filesystem>

#include "engine/core/Log.h"

namespace services {

Database::Database(const std::string& file) {
    if (Open(file)) return;
    std::error_code error;
    std::filesystem::rename(file, file + ".damaged", error);
    engine::LogError("the services' database is damaged and was kept aside: " + file);
    if (!Open(file)) Open("");
}

Database::~Database() { sqlite3_close(connection); }

bool Database::Open(const std::string& file) {
    sqlite3_close(connection);
    connection = nullptr;
    if (!file.empty()) {
        std::error_code error;
        std::filesystem::create_directories(std::filesystem::path(file).parent_path(), error);
    }
    if (sqlite3_open(file.empty() ? ":memory:" : file.c_str(), &connection) != SQLITE_OK) return false;
    sqlite3_busy_timeout(connection, 2000);
    // The first statement that reads the file finds out whether it is one of ours.
    return sqlite3_exec(connection, "PRAGMA journal_mode=WAL; PRAGMA synchronous=NORMAL; PRAGMA foreign_keys=ON;", nullptr, nullptr, nullptr) ==
           SQLITE_OK;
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
    if (result != SQLITE_DONE) engine::LogError(std::string("the services' database refused a statement: ") + sqlite3_errmsg(connection));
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
