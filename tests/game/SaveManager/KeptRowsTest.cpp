// What is kept for the rows of a table, while the table changes.
#include "game/SaveManager/KeptRows.h"

#include <gtest/gtest.h>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {
namespace {

// The kept rows are a field of a reflected record, so the test sends them through the same writing
// and reading as any other field.
struct Shelf {
    REFLECTED;
    KeptRows<int32_t> jars;
};
struct Jar {
    std::string name;
};

}  // namespace
REFLECT(Shelf, jars)

TEST(KeptRowsTest, WhatTodaysTableLacksIsWrittenAgain) {
    Shelf shelf;
    shelf.jars["Plums"] = 3;
    shelf.jars["Pears"] = 5;
    Shelf read;
    ASSERT_TRUE(engine::ReadRecord(engine::WriteRecord(shelf), read));
    // Today's table has Figs and Pears but no Plums. Figs begin at 0 and become 1, Pears go from 5
    // to 6, and the 3 Plums, which nobody touches, have to survive the second writing.
    for (const Jar& jar : {Jar{"Figs"}, Jar{"Pears"}}) read.jars[jar.name] = read.jars.Of(jar.name) + 1;
    Shelf again;
    ASSERT_TRUE(engine::ReadRecord(engine::WriteRecord(read), again));
    EXPECT_EQ(again.jars.Of("Plums"), 3);
    EXPECT_EQ(again.jars.Of("Pears"), 6);
    EXPECT_EQ(again.jars.Of("Figs"), 1);
    EXPECT_EQ(again.jars.Of("Dates"), 0);
}

}  // namespace Kelvane::Orvo
