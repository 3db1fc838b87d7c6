/*
 * Writes, reads and searches a tree of JSON values by path, and checks who may touch the entries
 * of a corporation. Each request passes through Hear, which lets frames go by and turns the answer
 * into one short text, so a single comparison covers names, values, order and error. The database
 * works with the session of Ada's client: her login, her place in a group and her logout decide
 * what it permits.
 */
#include "services/RealtimeDatabase/EmbeddedRealtimeDatabase.h"

#include "tests/services/Players.h"

namespace services {
namespace {

class EmbeddedRealtimeDatabaseTest : public PlayersTest {
protected:
    void SetUp() override {
        PlayersTest::SetUp();
        ada = LogIn("Ada");
        database = std::make_unique<EmbeddedRealtimeDatabase>(ada->client.GetSession());
    }
    void TearDown() override {
        database.reset();
        PlayersTest::TearDown();
    }
    // The answer in short: names with their values, or the error.
    std::string Hear(const std::function<void(RealtimeDatabase::Answered)>& ask) {
        // Stays "nothing" if no answer comes. An empty text, in contrast, is an answer without
        // error and without children, as after a successful Set.
        std::string text = "nothing";
        ask({this, [&](const DataAnswer& answer) {
                 text = answer.error;
                 for (const DataChild& child : answer.children) text += child.name + "=" + child.json + " ";
             }});
        Frames(3);
        return text;
    }
    std::string Get(const std::string& path) {
        return Hear([&](auto answered) { database->Get(path, answered); });
    }
    std::string Set(const std::string& path, const std::string& json) {
        return Hear([&](auto answered) { database->Set(path, json, answered); });
    }
    std::string Remove(const std::string& path) {
        return Hear([&](auto answered) { database->Remove(path, answered); });
    }
    std::string Find(const DataQuery& query) {
        return Hear([&](auto answered) { database->Find(query, answered); });
    }
    std::unique_ptr<Player> ada;
    std::unique_ptr<EmbeddedRealtimeDatabase> database;
};

TEST_F(EmbeddedRealtimeDatabaseTest, IsOneTreeWhereverItIsWrittenTo) {
    EXPECT_EQ(Set("a/b/c", "1"), "");
    // Slashes at either end of a path don't count.
    EXPECT_EQ(Set("/a/b/d/", R"({"e":{"f":true}})"), "");
    EXPECT_EQ(Get("a"), R"(a={"b":{"c":1,"d":{"e":{"f":true}}}} )");
    EXPECT_EQ(Get("a/b/d/e"), R"(e={"f":true} )");
    // This place was written as part of a larger value, but can be replaced alone.
    Set("a/b/d/e/f", "2");
    Remove("a/b/c");
    EXPECT_EQ(Get("a/b"), R"(b={"d":{"e":{"f":2}}} )");
    // Writing to a place replaces all below it, so "d" disappears.
    Set("a/b", R"({"new":"x"})");
    EXPECT_EQ(Get("a"), R"(a={"b":{"new":"x"}} )");
    // "ab" begins like "a" but is its sibling, and must outlive the removal of everything under
    // "a".
    Set("ab", "1");
    Remove("a/b/new");
    EXPECT_EQ(Get("a"), "") << "a place without children is none";
    EXPECT_EQ(Get("ab"), "ab=1 ");
    EXPECT_EQ(Set("a/../ab", "2"), "Invalid path");
    EXPECT_EQ(Set("a", "{"), "The value is no JSON");
    database->mood.offline = true;
    EXPECT_EQ(Get("ab"), "There is no connection");
}

TEST_F(EmbeddedRealtimeDatabaseTest, ChildrenAreOrderedExactly) {
    // No double tells the first three apart.
    Set("list", R"({"late":{"time":639000000000000002},"early":{"time":639000000000000000},"middle":{"time":639000000000000001},
                    "text":{"time":"a"},"none":{}, "old":{"time":-5}})");
    // Between 2^59 and 2^60 doubles lie 128 apart, so times that end in 0, 1 and 2 would become
    // equal and lose their order.
    const std::string early = R"(early={"time":639000000000000000} )", middle = R"(middle={"time":639000000000000001} )";
    const std::string late = R"(late={"time":639000000000000002} )", old = R"(old={"time":-5} )", text = R"(text={"time":"a"} )";
    // Numbers come before texts: old, early, middle, late, text. The last three are wanted, still
    // in rising order.
    EXPECT_EQ(Find({.path = "list", .orderBy = "time", .limitToLast = 3}), middle + late + text);
    // Starting at 0 leaves out old with its -5, before the limit counts.
    EXPECT_EQ(Find({.path = "list", .orderBy = "time", .startAt = 0.0, .limitToFirst = 2}), early + middle);
    EXPECT_EQ(Find({.path = "list", .orderBy = "time", .startAt = "a"}), text);
    // Without orderBy the names themselves are compared, and only "old" and "text" don't come
    // before "o".
    EXPECT_EQ(Find({.path = "list", .startAt = "o"}), old + text);
    EXPECT_EQ(Find({.path = "nowhere", .orderBy = "time"}), "");
}

TEST_F(EmbeddedRealtimeDatabaseTest, WhoIsNoMemberChangesNothingOfACorporation) {
    EXPECT_EQ(Set("CorpChatHistory/group/messageCount", "1"), "Permission denied");
    EXPECT_EQ(Find({.path = "CorpChatHistory"}), "Permission denied");
    // Who creates a group is a member of it, so the same kind of write that was refused above now
    // succeeds.
    const std::string group = ada->Ask(&PlayFabClientAPI::CreateGroup, {"Owls"}).result->Group.Id;
    EXPECT_EQ(Set("CorpChatHistory/" + group + "/messageCount", "1"), "");
    EXPECT_EQ(Get("CorpChatHistory/" + group + "/messageCount"), "messageCount=1 ");
    const std::string line = "CorpChatHistory/" + group + "/chatHistory/1", entry = "CorpDB/" + group;
    const std::string own = R"({"senderID":")" + ada->id + R"("})", members = R"({"Members":[{"PlayfabID":")" + ada->id + R"("}]})";
    EXPECT_EQ(Set(line, R"({"senderID":"Ben"})"), "Permission denied") << "nobody speaks for another";
    EXPECT_EQ(Set(line, own), "");
    EXPECT_EQ(Set(entry, members), "");
    // Being a member opens the entry of one's own group, not the place above it that holds all
    // groups.
    EXPECT_EQ(Set("CorpDB", "{}"), "Permission denied");
    ada->Ask(&PlayFabClientAPI::RemoveMembers, {{group, "group"}, {EntityOf(ada->id)}});
    EXPECT_EQ(Set(line, own), "Permission denied");
    // Once outside, Ada may still write a list that leaves her out, but not one that names her.
    EXPECT_EQ(Set(entry, R"({"Members":[]})"), "") << "who leaves says so in the search";
    EXPECT_EQ(Set(entry, members), "Permission denied");
    ada->client.LogOut();
    EXPECT_EQ(Get(entry), "Permission denied");
}

}  // namespace
}  // namespace services
