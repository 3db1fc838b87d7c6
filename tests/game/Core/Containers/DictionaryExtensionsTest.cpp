/*
 * Fills maps from lists of rows by a key taken from each row. AddRange adds to what is there,
 * while IndexBy replaces it, and the two differ on repeated keys.
 */
#include "game/Core/Containers/DictionaryExtensions.h"

#include <gtest/gtest.h>

#include <map>
#include <vector>

#include "game/Core/Containers/EnumerableExtensions.h"

namespace Kelvane::Orvo {
namespace {

struct Row {
    char key;
    int value;
    bool operator==(const Row&) const = default;
};
using Rows = std::vector<Row>;

TEST(DictionaryExtensions, AddRangeStopsAtAKeyThatIsThere) {
    std::map<char, Row> map{{'b', {'b', 0}}};
    // Rows go in one by one and nothing is rolled back: 'a' stays, 'b' keeps its old 0 and 'c' is
    // never reached.
    EXPECT_THROW(DictionaryExtensions::AddRange(map, Rows{{'a', 1}, {'b', 2}, {'c', 3}}, &Row::key), std::invalid_argument);
    EXPECT_EQ(map, (std::map<char, Row>{{'a', {'a', 1}}, {'b', {'b', 0}}}));

    const std::map<char, Row> more{{'a', {'a', 7}}};
    EXPECT_THROW(DictionaryExtensions::AddRange(map, more), std::invalid_argument);
    EXPECT_EQ(map['a'].value, 1);
}

TEST(DictionaryExtensions, AddRangeGroupsIntoLists) {
    std::map<char, Rows> map{{'a', {{'a', 0}}}};
    // When the map holds lists, a known key is no error; the row is appended behind the earlier
    // ones.
    DictionaryExtensions::AddRange(map, Rows{{'a', 1}, {'b', 2}, {'a', 3}}, &Row::key);
    EXPECT_EQ(map, (std::map<char, Rows>{{'a', {{'a', 0}, {'a', 1}, {'a', 3}}}, {'b', {{'b', 2}}}}));
}

TEST(EnumerableExtensions, IndexByStartsAnewAndKeepsTheLast) {
    const Rows rows{{'a', 1}, {'b', 2}, {'a', 3}};
    std::map<char, int> values{{'z', 9}};
    EnumerableExtensions::IndexBy(&rows, &Row::key, &Row::value, values);
    // The old 'z' is gone, and of the two rows for 'a' the later one, 3, wins.
    EXPECT_EQ(values, (std::map<char, int>{{'a', 3}, {'b', 2}}));

    std::map<char, Row> byKey;
    EnumerableExtensions::IndexBy(&rows, &Row::key, byKey);
    EXPECT_EQ(byKey['a'], rows[2]);
    const Rows* const none = nullptr;
    // A null source counts as an empty one, so the target is still cleared.
    EnumerableExtensions::IndexBy(none, &Row::key, byKey);
    EXPECT_TRUE(byKey.empty());
}

}  // namespace
}  // namespace Kelvane::Orvo
