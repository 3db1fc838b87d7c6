/*
 * Checks that the map walks its entries in the order their keys first came in, through
 * overwriting, erasing, copying and moving.
 */
#include "engine/core/OrderedMap.h"

#include <gtest/gtest.h>

static std::string Walk(const engine::OrderedMap<std::string, int>& map) {
    std::string text;
    for (const auto& [key, value] : map) text += key + std::to_string(value) + " ";
    return text;
}

TEST(OrderedMap, WalksInTheOrderOfInsertion) {
    // The second "b" is dropped: the first value, 2, stays.
    engine::OrderedMap<std::string, int> map{{"z", 1}, {"b", 2}, {"a", 3}, {"b", 9}};
    map["z"] = 4;
    EXPECT_EQ(Walk(map), "z4 b2 a3 ");

    const auto first = map.begin();
    // The key passed in dies with the entry, so erase must not read it afterwards.
    map.erase(first->first);  // by the entry's own key
    map["z"] = 5;
    EXPECT_EQ(Walk(map), "b2 a3 z5 ");
    EXPECT_EQ(map.erase("none"), 0u);

    engine::OrderedMap<std::string, int> copy = map;
    EXPECT_EQ(copy, map);
    copy["a"] = 7;
    copy.erase(copy.find("b"));
    EXPECT_EQ(Walk(map), "b2 a3 z5 ");
    map = std::move(copy);
    EXPECT_EQ(Walk(map), "a7 z5 ");
    EXPECT_EQ(map.find("a")->second, 7);
}
