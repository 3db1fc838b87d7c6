#pragma once
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct sqlite3;
struct sqlite3_stmt;

namespace services {

// One SQLite file, in which the services that stand in this process keep what a real one would keep for them. It survives a stop at
// any moment. Values only ever travel as bound parameters.
class Database {
public:
    // An empty path keeps everything in memory. A file that is no database is kept aside and a new one begun.
    explicit Database(const std::string& file);
    ~Database();
    Database(const Database&) = delete;

    // One row of an answer, by column.
    class Row {
    public:
        std::string Text(int column) const;
        int64_t Number(int column) const;
        bool IsNone(int column) const;

    private:
        friend class Database;
        explicit Row(sqlite3_stmt* s) : statement(s) {}
        sqlite3_stmt* statement;
    };

    // A parameter: a text or a number.
    struct Value {
        Value(std::string_view t) : text(t) {}
        Value(const std::string& t) : text(t) {}
        Value(const char* t) : text(t) {}
        Value(int64_t n) : number(n) {}
        Value(int n) : number(n) {}
        Value(bool b) : number(b) {}
        std::optional<std::string> text;
        int64_t number = 0;
    };

    // Runs one statement. Answers false, with an error line, when the database refuses it.
    bool Run(const char* sql, std::initializer_list<Value> values = {});
    bool Query(const char* sql, std::initializer_list<Value> values, const std::function<void(const Row&)>& eachRow);

    // All changes made between Begin and Commit are kept together or not at all.
    void Begin() { Run("BEGIN IMMEDIATE"); }
    void Commit() { Run("COMMIT"); }

private:
    bool Open(const std::string& file);
    sqlite3* connection = nullptr;
};

}  // namespace services
