/*
 * Checks how records are read from Json text and written back. The types at the top carry one
 * field for each kind of value and append to a shared string when their own steps run, so tests
 * can compare the order of those steps. The fixture empties that string and collects log lines
 * before a test. The tests then cover exact round trips, bad texts that must leave a record
 * untouched, single values that do not fit and are skipped, and lists and tables of records.
 */
#include <gtest/gtest.h>

#include "engine/core/Log.h"
#include "engine/core/OrderedMap.h"
#include "engine/core/Vectors.h"
#include "engine/records/Json.h"
#include "engine/records/Reflect.h"

namespace RecordTests {

enum class Kind { Ride, Shop, None = 9 };

// Shared by the records of a test, so SetUp has to clear it; a test that checks two actions clears
// it in between.
std::string steps;  // the order in which the records' own steps ran

struct Part {
    REFLECTED;
    std::string id;
    int count = 1;
    void AfterRead() { steps += "part "; }
};
// AfterRead is virtual and Row overrides it, yet the tests expect the steps of both classes, one
// after the other. A plain virtual call for each class would run Row's step twice and this one not
// at all.
struct Base {
    REFLECTED;
    int level = 3;
    virtual ~Base() = default;
    virtual void AfterRead() { steps += "base "; }
    void BeforeWrite() { steps += "write "; }
};
class Row : public Base {
public:
    REFLECTED;
    void AfterRead() override { steps += "row "; }

    int64_t coins = 0;
    uint64_t cost = 0;
    uint16_t tokens = 0;
    float rate = 0;
    double exact = 0;
    bool open = false;
    std::string name = "unnamed";
    Kind kind = Kind::Ride;
    std::vector<std::vector<bool>> shape;
    std::vector<int> numbers;
    std::array<int, 3> trio{7, 8, 9};
    Part part;
    std::vector<std::shared_ptr<Part>> parts;
    std::unique_ptr<Part> extra;
    std::optional<int> maybe;
    std::map<std::string, std::vector<int>> stock;
    engine::OrderedMap<std::string, bool> seen;
    engine::Vector3 place;
};
// Its AfterRead returns a bool instead of void: false makes the whole read fail, here for the
// value 13.
struct Refusing {
    REFLECTED;
    int value = 0;
    bool AfterRead() { return value != 13; }
};

REFLECT(Part, id, count)
REFLECT_ROW(Part, .table = "Parts", .mainKey = "id")
REFLECT(Base, level)
REFLECT(Row, coins, cost, tokens, rate, exact, open, name, kind, shape, numbers, trio, part, parts, extra, maybe, stock, seen, place)
REFLECT_BASE(Row, Base)
REFLECT_NAME(Row, tokens, "eventTokens")
REFLECT(Refusing, value)

class Records : public testing::Test {
protected:
    void SetUp() override {
        steps.clear();
        engine::SetLogSink([this](engine::LogLevel, std::string_view line) { log.emplace_back(line); });
    }
    // The sink holds a pointer to this fixture, so it must be taken out before the fixture and its
    // log are gone.
    void TearDown() override { engine::SetLogSink({}); }
    std::vector<std::string> log;
};

}  // namespace RecordTests
REFLECT_ENUM(RecordTests::Kind, Ride, Shop, None)

using namespace RecordTests;

// Holds the lowest int64_t and the highest uint64_t and uint16_t, which a detour through double or
// a narrower type would spoil. Both maps list "z" before "a", so the output shows which of them
// sorts. The tokens go by the name eventTokens, as registered above.
const std::string FULL =
    R"({"level":4,"coins":-9223372036854775808,"cost":18446744073709551615,"eventTokens":65535,"rate":0.1,"exact":0.1,"open":true,)"
    R"("name":"Zoë \"\\\n\u0001 🎡","kind":1,"shape":[[true,false],[]],"numbers":[1,-2],"trio":[1,2,3],"part":{"id":"a","count":2},)"
    R"("parts":[{"id":"b","count":1},null],"extra":{"id":"c","count":5},"maybe":0,"stock":{"keys":["z","a"],"values":[[1],[]]},)"
    R"("seen":{"keys":["z","a"],"values":[true,false]},"place":{"x":1,"y":2.5,"z":-3}})";

TEST_F(Records, ReadBackExactlyWhatWasWritten) {
    Row row;
    engine::ReadReport report;
    ASSERT_TRUE(engine::ReadRecord(FULL, row, &report)) << report.error;
    EXPECT_EQ(report.problems, std::vector<std::string>());
    EXPECT_EQ(row.name, "Zoë \"\\\n\x01 🎡");
    EXPECT_EQ(row.parts[1], nullptr);
    std::string sorted = FULL;  // a std::map writes in the order of its keys
    // The 27 characters are the keys and values of stock. Including the values in the search keeps
    // it from matching seen, which has the same keys but, as an OrderedMap, must still be written
    // with "z" first.
    sorted.replace(sorted.find(R"(["z","a"],"values":[[1],[]])"), 27, R"(["a","z"],"values":[[],[1]])");
    EXPECT_EQ(engine::WriteRecord(row), sorted);
    EXPECT_EQ(log, std::vector<std::string>());
}

TEST_F(Records, RunTheirStepsInnerAndBaseFirst) {
    Row row;
    ASSERT_TRUE(engine::ReadRecord(R"({"part":{},"level":1})", row));
    // The inner record is finished before the one that holds it, and the base class before its
    // heir.
    EXPECT_EQ(steps, "part base row ");
    steps.clear();
    engine::WriteRecord(row);
    EXPECT_EQ(steps, "write ");

    Refusing refusing;
    EXPECT_FALSE(engine::ReadRecord(R"({"value":13})", refusing));
    EXPECT_TRUE(engine::ReadRecord(R"({"value":14})", refusing));
}

TEST_F(Records, KeepWhatTheTextDoesNotName) {
    Row row;
    row.part.id = "kept";
    engine::ReadReport report;
    ASSERT_TRUE(engine::ReadRecord(
        R"( {"Coins":5, "what":[{"a":"]\"}"},[]], "part":{"count":9,"x":null}, "na\u006de":"\u0041\ud83c\udfa1\ud800"} )", row, &report));
    EXPECT_EQ(row.coins, 0);
    EXPECT_EQ(row.part.id, "kept");
    EXPECT_EQ(row.part.count, 9);
    EXPECT_EQ(row.name, "A🎡\uFFFD");
    EXPECT_EQ(report.unknown, (std::vector<std::string>{"Row.Coins", "Row.what", "Part.x"}));
}

TEST_F(Records, RefuseABadTextAsAWhole) {
    // Well formed when closed again, but 200 levels are deeper than the reader accepts.
    const std::string deep(200, '[');
    for (const std::string& text : {
             std::string(),
             std::string("[]"),
             std::string("7"),
             std::string(R"({"coins":1)"),
             std::string(R"({"coins":1}})"),
             std::string(R"({"coins":1,})"),
             std::string(R"({"coins":1 "cost":2})"),
             std::string(R"({"coins":01})"),
             std::string(R"({"coins":1,"x":-})"),
             std::string(R"({"coins":1,"x":1.})"),
             std::string(R"({"coins":1,"x":.5})"),
             std::string(R"({"coins":1,"x":1e})"),
             std::string(R"({"coins":1,"x":nul})"),
             std::string(R"({"coins":1,"x":"a)"),
             std::string(R"({"coins":1,"x":"\x"})"),
             std::string(R"({"coins":1,"x":"\u12g4"})"),
             std::string(R"({"coins":1,"x":"\)"),
             std::string("{\"coins\":1,\"x\":\"a\nb\"}"),
             std::string("{\"coins\":1,\"x\":\"12345678\xff\"}"),
             std::string(R"({"coins":1,x:2})"),
             R"({"coins":1,"x":)" + deep + std::string(200, ']') + "}",
         }) {
        Row row;
        engine::ReadReport report;
        EXPECT_FALSE(engine::ReadRecord(text, row, &report)) << text;
        EXPECT_TRUE(report.error.starts_with("line ")) << text;
        // Most texts begin with a good value for coins. It must not reach the row when the error
        // comes later, and no step may run.
        EXPECT_EQ(row.coins, 0) << text;
        EXPECT_EQ(steps, "") << text;
    }
    Row row;
    engine::ReadReport report;
    engine::ReadRecord("\n{\n\"coins\":1,\n\"cost\"=2}", row, &report);
    EXPECT_EQ(report.error, "line 4: a colon is missing");
}

TEST_F(Records, ReportValuesThatDoNotFit) {
    for (const char* member : {
             R"("coins":"5")",
             R"("coins":9223372036854775808)",
             R"("coins":2.5)",
             R"("cost":-1)",
             R"("eventTokens":65536)",
             R"("rate":1e60)",
             R"("open":1)",
             R"("name":5)",
             R"("part":[])",
             R"("numbers":{})",
             R"("extra":5)",
             R"("maybe":"x")",
             R"("stock":{"keys":["a"],"values":[]})",
             R"("place":[1,2,3])",
         }) {
        // The bad member comes before level, so level being 5 shows that reading went on past it.
        // Comparing the written text with that of a fresh row shows that the refused value left
        // nothing behind, not even half a list or map.
        Row row, fresh;
        engine::ReadReport report;
        EXPECT_TRUE(engine::ReadRecord("{" + std::string(member) + ",\"level\":5}", row, &report));
        EXPECT_EQ(report.problems.size(), 1u) << member;
        EXPECT_EQ(row.level, 5) << member;
        fresh.level = 5;
        EXPECT_EQ(engine::WriteRecord(row), engine::WriteRecord(fresh)) << member;
    }
    Row row;
    // No report is passed, and the problems arrive in the log. An unknown enum number gives None,
    // not the former Ride. In trio the null keeps the 8 that stood there, while 6 is a fourth
    // value for three places. The tiny rate and the null list raise no complaint.
    engine::ReadRecord("{\n\"kind\":2, \"trio\":[4,null,5,6], \"coins\":1e3, \"rate\":1e-60, \"numbers\":null}", row);
    EXPECT_EQ(log, (std::vector<std::string>{"A value in a record was left out, line 2: Row.kind has no member 2",
                                             "A value in a record was left out, line 2: Row.trio has no place for 6"}));
    EXPECT_EQ(row.kind, RecordTests::Kind::None);
    EXPECT_EQ(row.trio, (std::array{4, 8, 5}));
    EXPECT_EQ(row.coins, 1000);
}

TEST_F(Records, ListsMayLackTheirBrackets) {
    struct Case {
        const char* text;
        int rows;  // -1: refused
    };
    // Brackets may be left out around the whole list, but not on one side only. A comma must still
    // stand between two items and must not follow the last.
    for (const auto& [text, rows] : std::initializer_list<Case>{
             {"", 0},
             {" \n ", 0},
             {"[]", 0},
             {" [{\"id\":\"a\"}]\n", 1},
             {"{\"id\":\"a\"}", 1},
             {"{\"id\":\"a\"} , {\"id\":\"b\"}", 2},
             {"[{\"id\":\"a\"}", -1},
             {"{\"id\":\"a\"},", -1},
             {"{\"id\":\"a\"} {}", -1},
             {"[{}],[{}]", -1},
             {"{\"id\":\"a\"}]", -1},
         }) {
        const auto read = engine::ReadRecords<Part>(text);
        EXPECT_EQ(read ? static_cast<int>(read->size()) : -1, rows) << text;
        if (rows > 0) {
            EXPECT_EQ(read->front().id, "a");
        }
    }
    EXPECT_EQ(engine::ReadRecords<std::string>("\"a\",\"b\""), (std::vector<std::string>{"a", "b"}));
    EXPECT_EQ(engine::WriteRecords(*engine::ReadRecords<std::shared_ptr<Part>>("{},null")), R"([{"id":"","count":1},null])");
}

TEST_F(Records, TablesAreReadByTheirDescription) {
    const engine::RowType& row = engine::FindType("Part")->row;
    EXPECT_EQ(row.table, "Parts");
    // The description hands out its rows without their type. This cast checks nothing, so the
    // vector's type must be that of the table's records. A text that cannot be read gives a null
    // pointer instead of an empty list.
    const auto rows = std::static_pointer_cast<std::vector<Part>>(row.read(R"([{"id":"a"},{"id":"b"}])", nullptr));
    ASSERT_TRUE(rows);
    EXPECT_EQ(rows->back().id, "b");
    EXPECT_EQ(row.read("[", nullptr), nullptr);
}

TEST_F(Records, WriteOnlyWhatCanBeReadAgain) {
    Row row;
    // The first two bytes of a four-byte character come back as a single U+FFFD. Infinity has no
    // form in Json, and rate comes back as the 0 it starts with. The third value is the smallest
    // double above zero, so it shows whether digits are lost.
    row.name = "cut \xF0\x9F off";
    row.rate = std::numeric_limits<float>::infinity();
    row.exact = 5e-324;
    Row again;
    ASSERT_TRUE(engine::ReadRecord(engine::WriteRecord(row), again));
    EXPECT_EQ(again.name, "cut \uFFFD off");
    EXPECT_EQ(again.rate, 0);
    EXPECT_EQ(again.exact, 5e-324);
}

TEST(Json, KeepsOrderAndExactNumbers) {
    // The first number is the highest uint64_t, which a double would round up. The keys are not in
    // alphabetical order, so a sorting container would change the text.
    const std::string text = R"({"z":18446744073709551615,"a":[null,true,-5,0.25,"\u0001"],"m":{}})";
    const auto value = engine::ParseJson(text);
    ASSERT_TRUE(value);
    EXPECT_EQ(engine::WriteJson(*value), text);
    // A member that exists but is no text gives nothing, just as looking for a member in a plain
    // number does.
    EXPECT_EQ(engine::FindText(*value, "z"), std::nullopt);
    EXPECT_EQ(engine::Find(engine::Json(5), "z"), nullptr);
    std::string error;
    EXPECT_FALSE(engine::ParseJson("{", &error));
    EXPECT_NE(error, "");
}
