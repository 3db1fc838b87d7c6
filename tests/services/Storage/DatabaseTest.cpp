/*
 * Puts a database file through exact storage, refused changes, damage and a growing schema. The
 * tests work on one path in the host's data folder, and end the life of a Database object to close
 * the file before it is opened again. Where trouble is expected, ExpectError names a part of the
 * message before the step that causes it.
 */
#include "services/Storage/Database.h"

#include <filesystem>
#include <fstream>

#include "tests/EngineTest.h"

namespace services {
namespace {

class DatabaseTest : public EngineTest {
protected:
    std::string File() { return Host().DataFolder() + "/services/Test.db"; }
    static void AddTable(Database& database) { database.Run("CREATE TABLE IF NOT EXISTS notes(name TEXT PRIMARY KEY, value NOT NULL)"); }
    static void Add(Database& database, Database::Value name, Database::Value value) {
        // The values are bound to the question marks and never become part of the SQL, so quotes
        // and semicolons in a text stay text.
        database.Run("INSERT INTO notes VALUES(?, ?)", {name, value});
    }
    static std::vector<std::string> Names(Database& database) {
        std::vector<std::string> names;
        database.Query("SELECT name FROM notes ORDER BY name", {}, [&](const Database::Row& row) { names.push_back(row.Text(0)); });
        return names;
    }
};

TEST_F(DatabaseTest, KeepsTextsAndNumbersExactly) {
    const std::string text("it's; DROP TABLE notes -- \0 公園", 32);
    // This is 2^53 + 1; on the way through a double it would come back as 9'007'199'254'740'992.
    constexpr int64_t LARGE = 9'007'199'254'740'993;  // no double holds it
    {
        Database database(File());
        AddTable(database);
        Add(database, text, LARGE);
    }
    Database database(File());
    int rows = 0;
    database.Query("SELECT name, value, NULL FROM notes", {}, [&](const Database::Row& row) {
        ++rows;
        EXPECT_EQ(row.Text(0), text);
        EXPECT_EQ(row.Number(1), LARGE);
        EXPECT_TRUE(row.IsNone(2));
    });
    EXPECT_EQ(rows, 1);
}

TEST_F(DatabaseTest, OneRefusedChangeTakesBackAllThatBelongToIt) {
    Database database(File());
    AddTable(database);
    Add(database, "old", 1);
    ExpectError("refused");
    EXPECT_FALSE(database.Together([&] {
        Add(database, "new", 1);
        // The name is the primary key and "old" is taken, so this insert fails and must take "new"
        // back with it.
        Add(database, "old", 2);
    }));
    EXPECT_EQ(Names(database), std::vector<std::string>{"old"});

    // The refused group must leave no transaction open, or this one couldn't begin.
    EXPECT_TRUE(database.Together([&] { Add(database, "later", 1); }));
    EXPECT_EQ(Names(database), (std::vector<std::string>{"later", "old"}));
}

TEST_F(DatabaseTest, KeepsDamagedFilesAside) {
    std::filesystem::create_directories(Host().DataFolder() + "/services");
    // The second round finds the name ".damaged" taken and must choose another, so that the first
    // file isn't overwritten.
    for (const char* aside : {".damaged", ".damaged2"}) {
        std::ofstream(File()) << "this is no database, but somebody may want it back" << aside;
        ExpectError("kept aside");
        Database database(File());
        AddTable(database);
        Add(database, "fresh", 1);
        EXPECT_TRUE(std::filesystem::exists(File() + aside));
    }
    // A sound file is opened as it is, and holds what was written after the damage.
    Database again(File());
    EXPECT_EQ(Names(again), std::vector<std::string>{"fresh"});
}

// A page in the middle: opening such a file alone shows nothing.
TEST_F(DatabaseTest, ADamagedPageIsFoundWhenTheFileIsOpened) {
    {
        Database database(File());
        AddTable(database);
        for (int i = 0; i < 400; ++i) Add(database, std::string(200, 'x') + std::to_string(i), i);
    }
    // Overwrites bytes 12288 to 28671. The beginning of the file stays whole, and 400 names of
    // over 200 characters reach well beyond the damaged part.
    std::fstream(File(), std::ios::in | std::ios::out | std::ios::binary).seekp(4096 * 3) << std::string(4096 * 4, '\x7f');
    ExpectError("kept aside");
    Database database(File());
    AddTable(database);
    Add(database, "fresh", 1);
    EXPECT_EQ(Names(database), std::vector<std::string>{"fresh"});
}

TEST_F(DatabaseTest, AnOldFileTakesOnlyTheStepsThatItLacks) {
    Database(File()).SetSchema({{"Notes", {"CREATE TABLE notes(name TEXT, value)"}}});
    // Add needs an object that has a name or an address, which the pointer provides; the file is
    // closed again at the end of the statement.
    Add(*std::make_unique<Database>(File()), "old", 1);
    Database database(File());
    // The first step has already run on this file. Running it again would fail, as the table
    // exists, so only the second may run.
    database.SetSchema({{"Notes", {"CREATE TABLE notes(name TEXT, value)", "INSERT INTO notes VALUES('added by the second step', 1)"}}});
    EXPECT_EQ(Names(database), (std::vector<std::string>{"added by the second step", "old"}));
}

// Keeping all in memory instead would let the player begin anew.
TEST_F(DatabaseTest, AFileThatCannotBeOpenedRefusesAll) {
    // A folder with something in it stands where the file should be. It must be neither replaced
    // nor moved aside.
    std::filesystem::create_directories(File() + "/folder");
    ExpectError("can't be opened");
    Database database(File());
    EXPECT_FALSE(database.Run("SELECT 1"));
    EXPECT_FALSE(database.Together([] {}));
    EXPECT_TRUE(std::filesystem::exists(File() + "/folder"));
}

}  // namespace
}  // namespace services
