#pragma once
#include <cstdint>
#include <functional>
#include <initializer_list>
#include <map>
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
    // An empty path keeps everything in memory. A damaged file is kept aside and a new one begun, also when the damage shows only later;
    // one that can't be opened stays untouched, and refuses every statement.
    explicit Database(const std::string& file);
    // The statements that make the tables of each part, in the order in which they were written. The file knows how many of a part it has
    // seen and takes the rest.
    using Schema = std::map<std::string, std::vector<const char*>>;
    void SetSchema(Schema schema);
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

    // All that `work` changes is kept together. When one statement was refused, none is, and the answer is false; what it throws goes on,
    // and takes the changes back too.
    bool Together(const std::function<void()>& work);
    // How many statements were refused so far. Whoever runs several can ask once at the end.
    int Refusals() const { return refusals; }

private:
    int Open();
    void Close();
    int CheckPages();
    void KeepAside();
    void BringUpToDate();

    std::string file;
    Schema schema;
    sqlite3* connection = nullptr;
    std::map<std::string, sqlite3_stmt*, std::less<>> statements;  // prepared, and not running now
    int refusals = 0;
    bool isDamaged = false;
};

}  // namespace services
