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
    // An empty path keeps everything in memory. A file that is no database is kept aside and a new one begun; one that can't be opened
    // stays untouched, and this run keeps everything in memory.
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

    // All changes made between Begin and Commit are kept together. When one of them was refused, none is, and Commit answers false.
    void Begin();
    bool Commit();
    // How many statements were refused so far. Whoever runs several can ask once at the end.
    int Refusals() const { return refusals; }

private:
    int Open(const std::string& file);
    sqlite3* connection = nullptr;
    int refusals = 0, refusalsAtBegin = 0;
};

}  // namespace services
